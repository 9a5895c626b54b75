namespace World;

/// <summary>
/// One roof for every style: hipped, half-hipped (Hip below 1), gabled (Hip 0), pointed (equal sides) or a skirt around a storey (Cut below 1).
/// </summary>
public sealed record Roof(float Width, float Depth, float Height)
{
    public float Hip = 0.5f, Cut = 1, Lift = 6, Sag = 0.5f, Thick = 1.6f, Under = 0.35f;
    public float Finial = 1;
    public int Columns = 10, Rows = 4;
    public Vector3 Tiles = Colour.Of(0x8FA0AA), Ridge = Colour.Of(0x98A4AA), Wood = Colour.Of(0x9C4A34), Gable = Colour.Of(0xB4513A);
    public Stuff Cover = Stuff.Tile;
    public bool Gabled = true, Ends = true;   // curled ridge ends and round tile ends

    float Rise(float t) => Height * float.Lerp(t, t * t, Sag);
    float HalfWidth(float t) => Width - Depth * MathF.Min(t, Hip);

    /// <summary>Height of the roof above its eaves, a given way in.</summary>
    public float HeightAt(float inward) => Rise(inward / Depth);

    Vector3 Curl(Vector3 p, float corner, float t)
    {
        float k = MathF.Pow(MathF.Abs(corner), 4) * MathF.Pow(1 - MathF.Min(t * 1.3f, 1), 2) * Lift;
        return p + new Vector3(MathF.Sign(p.X) * k * 0.35f, k, MathF.Sign(p.Z) * k * 0.35f);
    }

    Vector3 Front(float u, float t) => Curl(new(u * HalfWidth(t), Rise(t), -Depth * (1 - t)), u, t);
    Vector3 Side(float u, float t) => Curl(new(Width - Depth * t, Rise(t), u * Depth * (1 - t)), u, t);

    /// <summary>What lies under the tiles ends at the gables, or its edge would be a dark line across them.</summary>
    Vector3 Inside(Vector3 p, float t) =>
        t < Hip || Hip >= 1 || Cut < 1 || !Gabled ? p : p with { X = Math.Clamp(p.X, -GableAt, GableAt) };
    float GableAt => HalfWidth(1) - 0.7f;

    public void Build(Part m, Vector3 eaves)
    {
        float slope = MathF.Sqrt(Depth * Depth + Height * Height), inset = 1.5f / Depth,
            sideTop = Math.Min(Cut, Hip < 1 && Hip > 0 ? Hip + inset : Hip);
        var drop = new Vector3(0, -Thick, 0);
        for (int turn = 0; turn < 4; turn++)
        {
            bool front = turn % 2 == 0;
            if (!front && Hip <= 0) continue;
            var pose = Matrix4x4.CreateRotationY(turn < 2 ? 0 : MathF.PI) * Matrix4x4.CreateTranslation(eaves);
            Func<float, float, Vector3> at = front ? Front : Side;
            float top = front ? Cut : sideTop;
            int columns = front ? Columns : Math.Max(4, (int)(Columns * Depth / Width));
            float Run(Vector3 p) => front ? p.X : p.Z;
            int rows = Math.Max(2, (int)MathF.Ceiling(Rows * top));
            // rows closer together near the eaves, where the curve is
            m.Add(Cover, Shapes.Sheet(columns, rows, (u, v) => at(u * 2 - 1, v * top), Tiles,
                (u, v) => new(Run(at(u * 2 - 1, v * top)), v * top * slope), (_, v) => Tiles * (0.90f + 0.14f * v * top)), 40, pose);
            m.Add(Ends ? Stuff.TileEnds : Stuff.Wood, Shapes.Sheet(columns, 1, (u, v) => at(u * 2 - 1, 0) + drop * (1 - v), Ends ? Tiles : Wood,
                (u, v) => new(Run(at(u * 2 - 1, 0)), v * 26 / 7f * 0.98f)), 40, pose);
            float under = MathF.Min(Under, top);
            // the underside meets the wall in a level line, though the eaves rise at the corners
            Vector3 Below(float u, float v)
            {
                var p = Inside(at(u * 2 - 1, (1 - v) * under), (1 - v) * under) + drop;
                return v == 0 ? p with { Y = Rise(under) - Thick } : p;
            }
            // one that reaches the ridge follows the tiles, or it would come out above them
            m.Add(Stuff.Rafters, Shapes.Sheet(columns, under < 1 ? 1 : rows, Below, Wood, (u, v) => new(Run(Below(u, v)), v * 10)), 40, pose);
        }
        float inner = MathF.Min(Under, Cut);
        var corner = Inside(Front(1, inner), inner);   // a ceiling closes it: who stands below would see the sky
        m.Flat(Stuff.Rafters, eaves + new Vector3(-corner.X, Rise(inner) - Thick, -corner.Z), new(corner.X * 2, 0, 0), new(0, 0, corner.Z * 2), Wood);
        if (Cut >= 1) TopRidge(m, eaves);
        float end = Cut < 1 ? Cut : MathF.Min(Hip, 1);
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
        {
            var mirror = new Vector3(x, 1, -z);
            if (Hip > 0)
            {
                var path = new List<Vector3>();
                int steps = Cut < 1 ? 2 : 4;
                for (int i = 0; i <= steps; i++) path.Add(eaves + Front(1, end * (1 - i / (float)steps)) * mirror + new Vector3(0, 0.5f, 0));
                if (Ends && Lift > 0)
                {
                    var tip = path[^1];
                    path.Add(tip + new Vector3(x * 1.6f, 2.4f, z * 1.6f));
                }
                if (!Ends) path.Add(Beyond(path[^2], path[^1]));
                m.Sweep(Stuff.Ridge, Ridge, 3, [.. path], k => new Vector2(1.15f, 1.5f) * (k < 0.95f ? 1 : Ends ? 0.3f : Shut), 70,
                    turn: -z * MathF.PI / 2, lies: steps);
            }
            if (Hip < 1 && Cut >= 1)
            {
                int steps = Hip > 0 ? 2 : Rows;   // as the tiles bend
                var path = new Vector3[steps + 3];
                for (int i = 0; i <= steps; i++)
                    path[i + 1] = eaves + Front(1, float.Lerp(Hip, 1, i / (float)steps)) * mirror + new Vector3(0, 0.6f, 0);
                path[0] = Beyond(path[2], path[1]);
                path[^1] = Beyond(path[^3], path[^2]);
                m.Sweep(Stuff.Ridge, Ridge, 3, path, k => new Vector2(1.3f, 1.5f) * (k is > 0.01f and < 0.99f ? 1 : Shut), 70,
                    turn: z * MathF.PI / 2);
                if (Hip <= 0) m.Add(Stuff.Wood, Shapes.Sheet(steps, 1, (u, v) =>   // a board closes the gap between tiles and rafters
                    eaves + Front(1, x == z ? 1 - u : u) * mirror + drop * (1.3f * (1 - v)) + new Vector3(x * 0.1f, 0, 0), Wood), 40);
                if (Hip <= 0 && Gabled && Lift > 0) m.Add(Stuff.Wood, Shapes.Sheet(steps, 1, (u, v) =>   // one leads from its lower edge to the gable
                {
                    float t = x == z ? 1 - u : u;
                    return eaves + (v == 0 ? Inside(Front(1, t), t) : Front(1, t)) * mirror + drop * 1.3f;
                }, Wood), 40);
            }
        }
        if (Hip >= 1 || Cut < 1 || !Gabled) return;
        var (across, up) = Hip > 0 ? (2, 3) : (Lift > 0 ? 12 : 2 * Rows, 1);
        foreach (int x in new[] { -1, 1 })
            m.Add(Hip > 0 ? Stuff.Wood : Stuff.Plaster, Shapes.Sheet(across, up, AtGable, Gable,
                (u, v) => new(AtGable(u, v).Z, AtGable(u, v).Y)), 40,   // so the boards stand upright
                Matrix4x4.CreateRotationY(x > 0 ? 0 : MathF.PI) * Matrix4x4.CreateTranslation(eaves));
    }

    Vector3 AtGable(float u, float v)
    {
        if (Hip <= 0) return WholeGable(u, v);
        float t = float.Lerp(Hip, 1, v * 0.98f);
        return new(GableAt, Rise(t) + 0.1f, (u * 2 - 1) * Depth * (1 - t));
    }

    /// <summary>From the top of the wall, beside it from the line to the corner of the eaves, up to the tiles.</summary>
    Vector3 WholeGable(float u, float v)
    {
        float t = 1 - MathF.Abs(u * 2 - 1), low = float.Lerp(MathF.Max(0, Lift - Thick), 0.1f, MathF.Min(t / Under, 1));
        var tile = Front(1, t);
        return new(GableAt, float.Lerp(low, tile.Y, v), u < 0.5f ? tile.Z : -tile.Z);
    }

    const float Shut = 0.01f;   // so thin is the end of a ridge, a hair beyond its last tile: nobody looks into it

    static Vector3 Beyond(Vector3 from, Vector3 to) => to + (to - from) * 0.002f;

    void TopRidge(Part m, Vector3 eaves)
    {
        float half = HalfWidth(1);
        var top = eaves + new Vector3(0, Height + 0.8f, 0);
        if (half < 4)
        {
            m.Lathe(Stuff.Gold, top - Vector3.UnitY, Colour.Of(0xD9A94A), 8, 60,
                [.. new Vector2[] { new(3.2f, 0), new(2.2f, 2), new(3, 4.5f), new(2.2f, 7), new(0.8f, 8.5f), new(0, 12) }.Select(p => p * Finial)]);
            return;
        }
        if (!Ends)
        {
            float tall = 0.9f + 0.93f * Height / Depth * (1 + Sag / 2);   // its lower edges touch both slopes
            var crest = top + new Vector3(0, 0.6f - tall, 0);
            m.Sweep(Stuff.Ridge, Ridge, 3, [crest - half * Vector3.UnitX, crest + half * Vector3.UnitX], _ => new(1.6f, tall), 60, Vector3.UnitZ,
                turn: MathF.PI / 2);
            return;
        }
        float s = MathF.Min(1.25f, half / 22);
        Vector3[] path =
        [
            new(-half + 3.4f * s, 7.4f * s, 0), new(-half + 0.2f * s, 7.0f * s, 0), new(-half - 1.6f * s, 4.2f * s, 0), new(-half + 0.8f, 1.2f, 0),
            new(half - 0.8f, 1.2f, 0), new(half + 1.6f * s, 4.2f * s, 0), new(half - 0.2f * s, 7.0f * s, 0), new(half - 3.4f * s, 7.4f * s, 0)
        ];
        m.Sweep(Stuff.Ridge, Ridge, 4, path.Select(p => p + top).ToArray(), k => new Vector2(1.5f, 2.6f) * (k is < 0.05f or > 0.95f ? 0.2f
            : k is < 0.15f or > 0.85f ? 0.62f : k is < 0.28f or > 0.72f ? 0.9f : 1), 60, Vector3.UnitZ, turn: MathF.PI / 4);
    }
}
