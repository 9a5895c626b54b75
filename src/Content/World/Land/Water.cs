namespace World;

/// <summary>A still or flowing surface: clear at the shore, deep in the middle.</summary>
public sealed record Water(string Name, float Level, Area Area)
{
    const float Puddle = 5;   // a hollow less deep has no water of its own

    public Vector3 Deep = Colour.Of(0x2F7F8C), Shallow = Colour.Of(0x8FC6B4);
    public float Clear = 14, Cell = 24, Cover = 0.93f, Foam = 1;
    public Area Hole;   // left out, where a finer surface lies
    public bool Mirrors, Hills;
    public Area? Around;   // Hills: the land too; what stands there hangs below the surface, upside down (its own area if not said)
    public Part Surface = new();

    /// <summary>Lays the surface wherever deep water reaches: over a hollow behind the shore it would hang like a veil.</summary>
    public Water Fill(Land land)
    {
        int nx = (int)((Area.X1 - Area.X0) / Cell), nz = (int)((Area.Z1 - Area.Z0) / Cell), row = nx + 1;
        var mesh = Surface[Stuff.Deep];
        var depth = new float[row * (nz + 1)];
        for (int j = 0; j <= nz; j++) for (int i = 0; i <= nx; i++)
        {
            float x = Area.X0 + i * Cell, z = Area.Z0 + j * Cell, d = depth[j * row + i] = Level - land.On(x, z),
                foam = Foam * Step(4.5f, 1.2f, MathF.Abs(d - 0.8f)) * 0.5f;
            var c = Vector3.Lerp(Vector3.Lerp(Shallow, Deep, Step(0, Clear * 2.2f, d)), Vector3.One, foam);
            mesh.Add(new(x, Level, z), Vector3.UnitY, new(c, Cover * Step(-2.5f, Clear, d) * 0.85f + 0.12f), new(x / 120, z / 120));
        }
        var wet = Spread(depth, row);
        for (int j = 0; j < nz; j++) for (int i = 0; i < nx; i++)
        {
            int a = j * row + i;
            if (!wet[a] && !wet[a + 1] && !wet[a + row] && !wet[a + row + 1]) continue;
            if (Hole.Has(Area.X0 + (i + 0.5f) * Cell, Area.Z0 + (j + 0.5f) * Cell)) continue;
            mesh.Quad(a, a + row, a + row + 1, a + 1);
        }
        return this;
    }

    static bool[] Spread(float[] depth, int row)
    {
        var wet = new bool[depth.Length];
        Stack<int> next = new(Enumerable.Range(0, depth.Length).Where(i => depth[i] > Puddle));
        while (next.TryPop(out int at))
        {
            if (wet[at] || depth[at] < 0) continue;
            wet[at] = true;
            for (int i = at - row; i <= at + row; i += row)
                for (int k = i - 1; k <= i + 1; k++) if (k >= 0 && k < depth.Length && Math.Abs(k % row - at % row) < 2) next.Push(k);
        }
        return wet;
    }

    /// <summary>Running water that follows the bed of a brook.</summary>
    public static Water Brook(string name, Ways.Way brook, Vector3 middle, Vector3 edge)
    {
        var water = new Water(name, -999, default);
        var mesh = water.Surface[Stuff.Deep];
        for (int i = 0; i < brook.Points.Length; i++)
        {
            var along = Vector2.Normalize(brook.Points[Math.Min(i + 1, brook.Points.Length - 1)] - brook.Points[Math.Max(i - 1, 0)]);
            var side = new Vector2(-along.Y, along.X) * (brook.Width + 8);
            for (int k = -1; k <= 1; k++)
            {
                var p = brook.Points[i] + side * k;
                mesh.Add(new(p.X, brook.Heights[i] - 3.4f, p.Y), Vector3.UnitY, new(k == 0 ? middle : edge, k == 0 ? 0.85f : 0.5f),
                    new(k * 0.3f, i * 0.13f));
            }
        }
        for (int i = 0; i + 1 < brook.Points.Length; i++) for (int k = 0; k < 2; k++)
        {
            int a = i * 3 + k;
            mesh.Quad(a, a + 1, a + 4, a + 3);
        }
        return water;
    }
}
