namespace World;

/// <summary>Grey stone, slates and jade of the mountain town.</summary>
public static class Highland
{
    public static readonly Vector3 Stone = Colour.Of(0xB9BCC0), Green = Colour.Of(0x6CC298), Deep = Colour.Of(0x3F946F), Wood = Colour.Of(0x7A4C36),
        Gold = Colour.Of(0xE8BC62), Slates = Colour.Of(0x9AA8B6);

    public const float FlagsNear = 230;   // from where on nobody can tell one flag from the next

    public static readonly Vector3[] Flags =
    [
        Colour.Of(0x3E7FC0), Colour.Of(0xF6F3E6), Colour.Of(0xD2432E), Colour.Of(0x4E9E58), Colour.Of(0xF0BE3A)
    ];

    /// <summary>
    /// A closed ring seen from the front; the profile is (way out from its middle line, way to the back), to the right as seen along the ring.
    /// </summary>
    static void Hoop(Part m, Stuff stuff, Vector3 centre, float r, Vector3 colour, int sides, float from, float to, params Vector2[] profile) =>
        m.Add(stuff, Shapes.Sheet(sides, profile.Length - 1, (u, v) =>
    {
        var p = profile[(int)MathF.Round(v * (profile.Length - 1))];
        float a = float.Lerp(to, from, u);
        return centre + new Vector3(MathF.Cos(a) * (r + p.X), MathF.Sin(a) * (r + p.X), p.Y);
    }, colour, null, (u, _) => colour * (0.90f + 0.20f * MathF.Sin(float.Lerp(to, from, u)))), 32);

    /// <summary>The great jade gate: a ring as high as a tower, standing in a stone cradle between two halls; the road runs through it.</summary>
    public static Part JadeGate(float r = 66, float thick = 17)
    {
        var m = new Part("jade_gatehouse_bldg", Class.Solid);
        float y = r - 10, d = 11;
        const int sides = 56;
        var c = new Vector3(0, y, 0);
        Vector2[] body =
        [
            new(-thick, d * 0.55f), new(-thick, -d * 0.55f), new(-thick + 3, -d), new(-thick + 7, -d), new(-thick + 8, -d + 2.2f),
            new(thick - 8, -d + 2.2f), new(thick - 7, -d), new(thick - 3, -d), new(thick, -d * 0.55f), new(thick, d * 0.55f), new(thick - 3, d),
            new(thick - 7, d), new(thick - 8, d - 2.2f), new(-thick + 8, d - 2.2f), new(-thick + 7, d), new(-thick + 3, d), new(-thick, d * 0.55f)
        ];
        Hoop(m, Stuff.Jade, c, r, Green, sides, 0, MathF.Tau, body);   // light above, deep green below
        foreach (int f in new[] { -1, 1 }) foreach (float q in new[] { -thick + 5, thick - 5 })
            Hoop(m, Stuff.Gold, c, r, Gold, sides, 0, MathF.Tau, f < 0 ? [
                new(q - 1.1f, -d), new(q - 0.8f, -d - 0.9f), new(q + 0.8f, -d - 0.9f), new(q + 1.1f, -d)
            ] : [new(q + 1.1f, d), new(q + 0.8f, d + 0.9f), new(q - 0.8f, d + 0.9f), new(q - 1.1f, d)]);
        for (int i = 0; i < 36; i++)   // carved grain: bosses in two rings, and eight curls of cloud
        {
            float a = (i + 0.5f) * MathF.Tau / 36;
            var dir = new Vector3(MathF.Cos(a), MathF.Sin(a), 0);
            foreach (int z in new[] { -1, 1 })
                m.Add(Stuff.Jade, Shapes.Lump(c + dir * (r + (i % 2 * 2 - 1) * 4.2f) + new Vector3(0, 0, z * (d - 2)), new(2.9f, 2.9f, 2), 6, 4, 0, 1,
                    Green * 1.16f), 90);
        }
        // crest on top: a gilded flame of jade, and horns to both sides
        m.Lathe(Stuff.Gold, c + new Vector3(0, r + thick - 1, 0), Gold, 10, 60, new(9, 0), new(7, 2.5f), new(4, 4), new(6, 7));
        m.Lathe(Stuff.Jade, c + new Vector3(0, r + thick + 6, 0), Green * 1.2f, 10, 70, new(4, 0), new(7.4f, 5), new(7, 10), new(3, 18), new(0, 27));
        foreach (int x in new[] { -1, 1 }) for (int i = 1; i < 4; i++)   // smaller flames down both sides
        {
            float a = x * i * 0.235f, q = r + thick, size = 0.86f - i * 0.15f;
            var flame = new Part();
            flame.Lathe(Stuff.Gold, new(0, -1, 0), Gold, 8, 60, new Vector2(6, 0) * size, new Vector2(4, 4) * size);
            flame.Lathe(Stuff.Jade, new(0, 2 * size, 0), Green * 1.15f, 9, 70, new Vector2(3.6f, 0) * size, new Vector2(6, 5) * size,
                new Vector2(5, 10) * size, new Vector2(2, 17) * size, new Vector2(0, 24) * size);
            m.Join(flame, Matrix4x4.CreateRotationZ(-a) * Matrix4x4.CreateTranslation(c + new Vector3(MathF.Sin(a) * q, MathF.Cos(a) * q, 0)));
        }
        // cradle of stone on both sides, with a hall on each
        foreach (int x in new[] { -1, 1 })
        {
            float bx = x * (r + thick + 18), h = 62;
            m.Walls(Stuff.Drystone, new(bx, 0, 0), new(29, 25), 0, 14, Stone * 0.88f, Stone * 1.08f, new(-3, -9), new(-2, 4), new(2, h * 0.5f),
                new(4, h), new(1.5f, h + 1), new(1.5f, h + 4), new(8, h + 4));
            m.Floor(Stuff.Paving, new(bx, h + 3.9f, 0), new(26, 22), Stone, 18);
            foreach (int z in new[] { -1, 1 })
            {
                var face = new Part();
                face.Open(Opening.TimberWindow, new(0, 34, -22.6f), 14, 16);
                face.Block(Stuff.Jade, new(0, 11, -23.5f), Green, 0.8f, new(17, 0, 3.4f), new(17, 15, 3.4f), new(16, 16, 2.6f));
                for (int i = 0; i < 5; i++)
                    face.Add(Stuff.Gold, Shapes.Lump(new(-12 + i * 6, 18.5f, -27), new(1.9f, 1.9f, 0.8f), 6, 4, 0, 1, Gold), 90);
                m.Join(face, Matrix4x4.CreateRotationY(z < 0 ? 0 : MathF.PI) * Matrix4x4.CreateTranslation(bx, 0, 0));
            }
            m.Place(new Hall(2, 2)
            {
                Bay = 19, Base = 0, Wall = 25, Hip = 1, Eaves = 13, Lift = 8, Pillars = Colour.Of(0x8C3E2C), Tiles = Colour.Of(0x5FA088), Wood = Wood
            }.Build(), new(bx, h + 4, 0));
            m.Block(Stuff.Stone, new(x * (r * 0.74f), 0, 0), Stone * 1.05f, 2, new(17, -8, 20), new(17, 12, 20), new(14, 15, 17),
                new(13, 27, 15), new(9, 30, 13));
        }
        return m;
    }

    /// <summary>Tall watch tower of the mountains: leaning walls, slits, a timber lookout under a slate point.</summary>
    public static Part Tower(float half = 15, float height = 130)
    {
        var m = new Part("watch_tower_bldg", Class.Solid);
        float t = 0.045f;
        m.Walls(Stuff.Drystone, Vector3.Zero, new(half), 0, 13, Stone * 0.82f, Stone * 1.05f, new(-2, -12), new(0, 1), new(height * 0.25f * t,
            height * 0.25f), new(height * 0.5f * t, height * 0.5f), new(height * 0.75f * t, height * 0.75f), new(height * t, height));
        float w = half - height * t;
        for (int side = 0; side < 4; side++)
        {
            var part = new Part();
            foreach (float y in new[] { 0.3f, 0.56f, 0.8f }) part.Open(Opening.Slit, new(0, height * y, -half + height * y * t - 0.2f), 9, 13);
            if (side == 0) part.Open(Opening.TimberDoor, new(0, 0, -half - 0.2f), 15, 20);
            part.Flat(Stuff.Wood, new(-w - 3, height, -w - 3), new(w * 2 + 6, 0, 0), new(0, 6, 0), Wood);
            part.Flat(Stuff.Wood, new(-w - 1, height + 6, -w - 1), new(w * 2 + 2, 0, 0), new(0, 12, 0), Colour.Of(0x2C2220));
            for (int i = 0; i < 4; i++)
                part.Bar(Stuff.Wood, Wood * 1.2f, new(-w - 2.6f + i * (w + 2.6f) * 2 / 3, height, -w - 3),
                    new(-w - 2.6f + i * (w + 2.6f) * 2 / 3, height + 19, -w - 3), 1.5f, 1.5f);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        m.Add(Stuff.Wood, Shapes.Sheet(1, 1, (u, v) => new((1 - u * 2) * (w + 3), height, (v * 2 - 1) * (w + 3)), Wood * 0.6f), 30);
        new Roof(w + 10, w + 10, w * 1.0f + 8)
        {
            Hip = 1, Lift = 4, Sag = 0.45f, Ends = false, Cover = Stuff.Slate, Tiles = Slates, Ridge = Slates * 1.1f, Wood = Wood, Columns = 6,
            Thick = 1.8f, Finial = 0.7f
        }.Build(m, new(0, height + 17, 0));
        return m;
    }

    /// <summary>A retaining wall along x with a coping; the terrace lies behind it at the given height.</summary>
    public static void Terrace(Part m, float x0, float x1, float z, float low, float high, int seed = 0)
    {
        int columns = Math.Max(1, (int)((x1 - x0) / 16));
        m.Add(Stuff.Drystone, Shapes.Sheet(columns, 3, (u, v) => new(float.Lerp(x0, x1, u), float.Lerp(low - 7, high + 1, v),
            z - (1 - v) * 4 + 1.2f * Noise.Smooth(u * columns * 0.7f, v * 3, 0, seed)), Stone, null, (_, v) => Stone * (0.80f + 0.24f * v)), 40);
        m.Add(Stuff.Paving, Shapes.Sheet(columns, 2, (u, v) => new(float.Lerp(x0, x1, u), high + 1, z + v * 26), Stone * 1.02f), 20);
        m.Bar(Stuff.Stone, Stone * 1.1f, new(x0, high + 2.4f, z + 1.5f), new(x1, high + 2.4f, z + 1.5f), 5, 4.4f);
        for (int i = 0, n = Math.Max(1, (int)((x1 - x0) / 46)); i <= n; i++)
            m.Block(Stuff.Stone, new(float.Lerp(x0 + 3, x1 - 3, (float)i / n), high + 1, z + 1.5f), Stone * 1.06f, 0.6f, new(3.4f, 0, 3.4f),
                new(3.4f, 8, 3.4f), new(4, 8.6f, 4), new(4, 10, 4), new(1.4f, 12, 1.4f));
    }

    /// <summary>Where a terrace stands higher than the stair beside it: a wall along x that looks to the middle, paved behind its edge.</summary>
    public static void Flank(Part m, float x, float from, float to, Func<float, float> low, float high)
    {
        int side = MathF.Sign(x), columns = Math.Max(1, (int)((to - from) / 12));
        Vector3 At(float u, float v)
        {
            float z = float.Lerp(from - (1 - v) * 4, to, side < 0 ? u : 1 - u);   // the terrace's own wall leans back
            return new(x, float.Lerp(low(z), high + 1, v), z);
        }
        m.Add(Stuff.Drystone, Shapes.Sheet(columns, 2, At, Stone, (u, v) => new(At(u, v).Z, At(u, v).Y), (_, v) => Stone * (0.80f + 0.24f * v)), 40);
        m.Add(Stuff.Paving, Shapes.Sheet(1, columns, (u, v) =>
            new(x + (side < 0 ? u - 1 : u) * 12, high + 1, float.Lerp(from, to, v)), Stone * 1.02f), 20);
        m.Bar(Stuff.Stone, Stone * 1.1f, new(x + side * 1.5f, high + 2.4f, from), new(x + side * 1.5f, high + 2.4f, to), 5, 4.4f);
    }

    /// <summary>A pole with lines of small flags from its top to the ground; none where people stand around it.</summary>
    public static Part FlagPole(float height = 78, int lines = 5, bool far = false)
    {
        var m = new Part("flag_banner", Class.Obstacle) { Near = FlagsNear, Far = far ? null : () => FlagPole(height, lines, true) };
        m.Block(Stuff.Drystone, Vector3.Zero, Stone, 1, new(7, -3, 7), new(6, 7, 6), new(4, 9, 4));
        m.Lathe(Stuff.Wood, new(0, 6, 0), Wood, 6, 80, new(1.2f, 0), new(0.7f, height - 6));
        m.Lathe(Stuff.Gold, new(0, height, 0), Gold, 7, 60, new(1, 0), new(2.2f, 2), new(0, 7));
        for (int i = 0; i < lines; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.256f);
            Vector3 top = new(0, height - 2, 0), peg = new(cos * height * 0.62f, 2, sin * height * 0.62f);
            // small flags with gaps would be a row of dots
            m.FlagLine(top, peg, 4, Flags, far ? 7.6f : 4.6f, far ? 0 : 1.4f, i);
            m.Lathe(Stuff.Wood, peg with { Y = -16 }, Wood, 5, 80, new(0.7f, 0), new(0.5f, 20));   // reaches the ground where it falls away
        }
        return m;
    }

    public static Part Cairn(int seed)
    {
        var m = new Part("rock_cairn", Class.Obstacle);
        float y = 0;
        for (int i = 0; i < 5; i++)
        {
            float s = 4.2f - i * 0.75f;
            m.Add(Stuff.Rock, Shapes.Lump(new(Noise.Hash(i, seed) - 0.5f, y + s * 0.4f, 0), new(s, s * 0.48f, s * 0.9f), 7, 4, 0.25f, seed + i,
                Colour.Of(0xC4C6C8)), 60);
            y += s * 0.8f;
        }
        return m;
    }

    /// <summary>Lamp on a stone post with a jade cap.</summary>
    public static Part Lamp()
    {
        var m = new Part("jade_lamp", Class.Obstacle);
        m.Block(Stuff.Stone, Vector3.Zero, Stone, 0.6f, new(4, -2, 4), new(4, 3, 4), new(2.2f, 4, 2.2f), new(1.9f, 18, 1.9f), new(3.6f, 20, 3.6f));
        m.Block(Stuff.Pane, new(0, 20, 0), Colour.Of(0xF6DFA8), 0, new(2.4f, 0, 2.4f), new(2.6f, 5, 2.6f));
        new Roof(6, 6, 4.5f)
        {
            Hip = 1, Lift = 1.4f, Ends = false, Cover = Stuff.Jade, Tiles = Green, Ridge = Deep, Columns = 4, Rows = 2, Thick = 0.8f, Finial = 0.32f
        }.Build(m, new(0, 25, 0));
        m.Lamps.Add(new(0, 22, -5));
        m.Lanterns.Add(new(0, 22.5f, 0));
        return m;
    }
}
