namespace Atlas;

/// <summary>Bakes the walking grid from the finished solid things: every cell is stood on, every border between two cells is walked across.</summary>
public sealed class GridBaker(Solids solids, Grid grid, Func<float, float, float?> water)
{
    const float Body = 2.6f, Corner = 4.2f, Tight = 11, Steep = 0.82f;   // things nearer than Tight make a cell dear
    readonly float[] _heights = new float[grid.Wide * grid.Deep];
    readonly float[] _slopes = new float[grid.Wide * grid.Deep];   // 1 where the ground is level
    readonly bool[] _lonely = new bool[grid.Wide * grid.Deep];   // nothing but land for a cell around

    public Grid Bake(Vector3 spawn)
    {
        Rows(Stand);
        Mend();
        Reach(spawn);
        Rows(Price);
        return grid;
    }

    void Rows(Action<Footing, int, int> each) => Parallel.For(0, grid.Deep, () => new Footing(solids, grid), (z, _, feet) =>
    {
        for (int x = 0; x < grid.Wide; x++)
        {
            var p = grid.Middle(x, z);
            var middle = new Vector2(p.X, p.Z);
            feet.Probe.LookAround(middle - new Vector2(grid.Cell + 0.1f), middle + new Vector2(2 * grid.Cell));   // the next cells are walked to
            each(feet, x, z);
        }
        return feet;
    }, _ => { });

    readonly ThreadLocal<Hit[]> _hits = new(() => new Hit[32]);

    /// <summary>A cell is good if one can stand in its middle and in at least three of its corners.</summary>
    void Stand(Footing feet, int x, int z)
    {
        int i = x + z * grid.Wide;
        var p = grid.Middle(x, z);
        float land = feet.Height(p.X, p.Z, 0, true), y = land;
        byte flag = Grid.Open;
        var (level, deep) = Over(feet, p);
        Vector3 side = new(grid.Cell, 400, grid.Cell);
        _lonely[i] = !feet.Probe.Anything(p with { Y = land } - side, p with { Y = land } + side);
        if (!_lonely[i])
        {
            y = Surface(feet, p.X, p.Z, land, level, out bool bridge);
            if (bridge) flag = Grid.Bridge;
            if (feet.Blocked(p with { Y = y }, Body)) flag = Grid.Shut;
            int tight = 0;
            for (int k = 0; k < 4 && flag == Grid.Open; k++)
            {
                float cx = p.X + (k % 2 * 2 - 1) * Corner, cz = p.Z + (k / 2 * 2 - 1) * Corner;
                if (feet.Blocked(new(cx, Surface(feet, cx, cz, feet.Height(cx, cz, 0, true), level, out _), cz), Body)) tight++;
            }
            if (tight > 0) flag = tight > 1 ? Grid.Shut : Grid.Dear;
        }
        if (flag != Grid.Bridge && (deep || level > y + 4.2f || (_slopes[i] = Slope(feet, p, y)) < 0.5f)) flag = Grid.Shut;
        if (level is { } high) grid.Waters[i] = (short)MathF.Round(high);
        _heights[i] = y;
        grid.Heights[i] = (short)Math.Clamp(MathF.Round(y), -19999, 19999);
        grid.Flags[i] = flag;
    }

    /// <summary>Where the feet would be: on a deck, on a floor with room for the head, or on the land.</summary>
    float Surface(Footing feet, float x, float z, float land, float? level, out bool bridge)
    {
        float over = MathF.Max(land, level ?? -9999);
        var found = _hits.Value!;
        int n = feet.Probe.Ray(new(x, over + 60, z), -Vector3.UnitY, over - land + 80, found);
        bridge = false;
        for (int k = 0; k < n; k++)
        {
            var h = found[k];
            if (h.Solid.Kind == SolidKind.Terrain) break;
            if (h.Solid.Kind == SolidKind.Bridge && h.Normal.Y >= 0.5f && h.Point.Y < over + 45 && feet.Headroom(h.Point, 10))
            {
                bridge = true;
                return h.Point.Y;
            }
            if (h.Solid.Kind == SolidKind.None && h.Normal.Y >= 0.5f && h.Point.Y <= land + (SolidNames.Flat(h.Solid.Name) ? 40 : 12.5f)
                && feet.Headroom(h.Point, 9.5f))
                return h.Point.Y;
        }
        return land;
    }

    /// <summary>The water over a cell, and whether it is too deep to wade anywhere in it: even a narrow brook leaves no gap.</summary>
    (float? Level, bool Deep) Over(Footing feet, Vector3 p)
    {
        var level = water(p.X, p.Z);
        bool deep = false;
        for (int k = 0; k < 9 && !deep; k++)
        {
            float x = p.X + (k % 3 - 1) * 5, z = p.Z + (k / 3 - 1) * 5;
            if (water(x, z) is not { } here || here < feet.Height(x, z, 0, true) + 4.8f) continue;
            level ??= here;
            deep = true;
        }
        return (level, deep);
    }

    static float Slope(Footing feet, Vector3 p, float y)
    {
        float H(float x, float z) => feet.Height(x, z, y, true);
        const float r = 5;
        return Vector3.Normalize(new(H(p.X - r, p.Z) - H(p.X + r, p.Z), 2 * r, H(p.X, p.Z - r) - H(p.X, p.Z + r))).Y;
    }

    /// <summary>
    /// Where a border between two good cells cannot be crossed, the worse of them is shut: a way found on the grid can then be walked.
    /// </summary>
    void Mend()
    {
        var shut = new System.Collections.Concurrent.ConcurrentBag<int>();
        Rows((feet, x, z) =>
        {
            int a = x + z * grid.Wide;
            if (grid.Flags[a] == Grid.Shut) return;
            foreach (int b in new[] { x + 1 < grid.Wide ? a + 1 : -1, z + 1 < grid.Deep ? a + grid.Wide : -1 })
            {
                if (b < 0 || grid.Flags[b] == Grid.Shut || MathF.Abs(_heights[a] - _heights[b]) < 6 && IsBare(feet, a, b)) continue;
                if (Crosses(feet, a, b) && Crosses(feet, b, a)) continue;
                shut.Add(grid.Flags[a] == Grid.Bridge && grid.Flags[b] != Grid.Bridge
                    || grid.Flags[a] == grid.Flags[b] && Rough(a) < Rough(b) ? b : a);
            }
        });
        foreach (int i in shut) grid.Flags[i] = Grid.Shut;
    }

    /// <summary>Whether nothing but land lies between the middles of two cells.</summary>
    bool IsBare(Footing feet, int a, int b)
    {
        if (_lonely[a] && _lonely[b]) return true;
        Vector3 from = Middle(a), to = Middle(b), room = new(Corner, 400, Corner);
        return !feet.Probe.Anything(Vector3.Min(from, to) - room, Vector3.Max(from, to) + room);
    }

    Vector3 Middle(int i) => grid.Middle(i % grid.Wide, i / grid.Wide) with { Y = _heights[i] };

    float Rough(int i)
    {
        float sum = 0;
        foreach (int d in new[] { -1, 1, -grid.Wide, grid.Wide })
            if (i + d >= 0 && i + d < _heights.Length) sum += MathF.Abs(_heights[i + d] - _heights[i]);
        return sum;
    }

    bool Crosses(Footing feet, int a, int b)
    {
        Vector3 from = Middle(a), to = Middle(b), at = from;
        for (int k = 1; k <= 6; k++)
        {
            var p = Vector3.Lerp(from, to, k / 6f);
            if (!feet.Step(at, p.X, p.Z, out float y, out _)) return false;
            p.Y = y;
            if (!_lonely[a] && !feet.Passes(at, p, 1.9f)) return false;
            at = p;
        }
        return MathF.Abs(at.Y - to.Y) < 5;
    }

    /// <summary>What no way leads to is shut: the insides of houses, tops of walls, islands.</summary>
    void Reach(Vector3 spawn)
    {
        var (sx, sz) = grid.At(spawn.X, spawn.Z);
        if (grid.Nearest(sx, sz, 6) is not { } s)
        {
            Array.Clear(grid.Flags);
            return;
        }
        var seen = new bool[grid.Flags.Length];
        var next = new Queue<int>([s.X + s.Z * grid.Wide]);
        seen[next.Peek()] = true;
        while (next.TryDequeue(out int at)) foreach (var (dx, dz) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
        {
            int x = at % grid.Wide + dx, z = at / grid.Wide + dz, i = x + z * grid.Wide;
            if (!grid.Has(x, z) || seen[i] || grid.Flags[i] == Grid.Shut) continue;
            seen[i] = true;
            next.Enqueue(i);
        }
        for (int i = 0; i < seen.Length; i++) if (!seen[i]) grid.Flags[i] = Grid.Shut;
    }

    /// <summary>Edges, slopes and narrow places cost more.</summary>
    void Price(Footing feet, int x, int z)
    {
        int i = x + z * grid.Wide;
        if (grid.Flags[i] != Grid.Open) return;
        bool edge = false;
        for (int dz = -1; dz <= 1; dz++) for (int dx = -1; dx <= 1; dx++)
            edge |= grid.Has(x + dx, z + dz) && grid.Flags[x + dx + (z + dz) * grid.Wide] == Grid.Shut;
        var p = grid.Middle(x, z) with { Y = _heights[i] };
        if (edge || _slopes[i] < Steep || !_lonely[i] && feet.Blocked(p, Tight)) grid.Flags[i] = Grid.Dear;
    }
}
