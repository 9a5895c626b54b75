namespace World;

/// <summary>Plaster, tiles and ships of the western ports.</summary>
public static class Western
{
    static readonly Vector3 Gold = Colour.Of(0xE6B85C), Timber = Colour.Of(0xA87850);

    public static void Dome(Part m, Vector3 foot, float r, Vector3 colour, Vector3 walls, bool drum = true)
    {
        float y = 0;
        int sides = 16;
        if (drum)
        {
            y = r * 0.42f;
            m.Lathe(Stuff.Plaster, foot, walls, sides, 30, new(r, 0), new(r, y), new(r * 1.07f, y + 0.6f), new(r * 1.07f, y + 2));
            for (int i = 0; i < 8; i++)
            {
                float a = (i + 0.5f) * MathF.Tau / 8;
                var o = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
                var s = new Vector3(-o.Z, 0, o.X);
                m.Hang(Casement.Tall, foot + o * (r + 0.35f) + new Vector3(0, y * 0.05f, 0), y * 0.92f, s);
            }
            y += 2;
        }
        var rings = new Vector2[8];
        for (int i = 0; i < 8; i++)
        {
            float a = i / 7f * MathF.PI / 2;
            rings[i] = new(MathF.Max(MathF.Cos(a) * r * 1.02f, 0.05f), y + MathF.Sin(a) * r * 0.98f);
        }
        m.Lathe(Stuff.Ridge, foot, colour, sides, 60, rings);
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.Tau / 8;
            m.Sweep(Stuff.Plain, colour * 1.12f, 3, rings.Select(p => foot + new Vector3(MathF.Cos(a) * p.X, p.Y + 0.2f, MathF.Sin(a) * p.X))
                .ToArray(), k => new Vector2(r * 0.035f), 60);
        }
        m.Lathe(Stuff.Gold, foot + new Vector3(0, y + r * 0.97f, 0), Gold, 7, 60, new(r * 0.13f, 0), new(r * 0.10f, r * 0.08f),
            new(r * 0.15f, r * 0.17f), new(r * 0.03f, r * 0.28f), new(0.02f, r * 0.55f));
    }

    /// <summary>Slim tower with a belfry of arches and a small dome or a tiled point.</summary>
    public static Part BellTower(float half = 15, float height = 120)
    {
        var m = new Part("bell_tower_bldg", Class.Solid);
        var walls = Colour.Of(0xFAF0DD);
        var stone = Colour.Of(0xE4D2B2);
        m.Block(Stuff.Plaster, Vector3.Zero, walls, 0, new(half, -10, half), new(half, height * 0.5f, half), new(half, height, half));
        foreach (float y in new[] { 0, height * 0.5f, height })
            m.Block(Stuff.Stone, new(0, y, 0), stone, 0, new(half + 1.4f, 0, half + 1.4f), new(half + 1.8f, 2.4f, half + 1.8f),
                new(half, 3.4f, half));
        for (int side = 0; side < 4; side++)
        {
            var part = new Part();
            part.ArchedWall(Stuff.Plaster, new(0, height + 3, -half + 1.5f), walls, half * 2, 26, 3, half * 0.5f, 11, 7, 1, stone);
            for (int i = 0; i < 3; i++) part.Hang(Casement.Tall, new(0, 18 + i * 32, -half - 0.3f), 14);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        m.Lathe(Stuff.Gold, new(0, height + 12, 0), Gold, 10, 60, new(6, 0), new(4.6f, 2), new(3.6f, 6), new(2, 8.5f), new(0, 9));
        m.Block(Stuff.Stone, new(0, height + 29, 0), stone, 0, new(half + 2, 0, half + 2), new(half + 2.4f, 2.4f, half + 2.4f),
            new(half - 1, 3, half - 1));
        Dome(m, new(0, height + 32, 0), half * 0.82f, Colour.Of(0xE2835A), walls, false);
        return m;
    }

    /// <summary>A sailing ship, bow towards +x, waterline at y 0.</summary>
    public static Part Ship(float length = 150, int masts = 2, int hue = 0)
    {
        var m = new Part("sailing_hull", Class.Obstacle);
        float beam = length * 0.13f, deck = length * 0.085f;
        var hull = Timber * 0.92f;
        Vector3[] stripes = [Colour.Of(0xC24B36), Colour.Of(0x2F7F8C), Colour.Of(0xD9A23E)];
        var sail = Colour.Of(0xF7EBD0);
        // full at the stern, sharp at the bow
        float Half(float t) => beam * MathF.Pow(MathF.Max(0.002f, MathF.Sin(MathF.PI * Math.Clamp(0.16f + t * 0.84f, 0, 1))), 0.62f);
        float Sheer(float t) => deck * (1 + 1.25f * MathF.Pow(MathF.Abs(t * 2 - 0.86f), 2.6f));
        Vector3 Skin(float t, float v, int side)
        {
            float y = float.Lerp(-deck * 0.8f, Sheer(t), v), round = MathF.Pow(v, 0.42f);
            return new((t - 0.5f) * length + (v - 0.5f) * length * 0.12f * Step(0.7f, 1, t), y, side * Half(t) * round * (1 + 0.06f * v));
        }
        foreach (int side in new[] { -1, 1 })
        {
            m.Add(Stuff.Wood, Shapes.Sheet(14, 5, (u, v) => Skin(side < 0 ? u : 1 - u, v, side), hull, (u, v) => new(v * deck * 2.6f, u * length),
                (u, v) => v > 0.9f ? stripes[hue] : hull * (0.75f + 0.4f * v)), 60);
            m.Sweep(Stuff.Wood, Timber * 1.15f, 4, Enumerable.Range(0, 13).Select(i => Skin(i / 12f, 1, side)).ToArray(), _ => new(0.9f, 0.9f), 60,
                turn: MathF.PI / 4);
            m.Add(Stuff.Wood, Shapes.Sheet(12, 1, (u, v) =>
            {
                float t = side < 0 ? 1 - u : u;
                return Skin(t, float.Lerp(1, 0.72f, v), side) * new Vector3(1, 1, 0.96f);
            }, Timber), 60);
        }
        m.Add(Stuff.Wood, Shapes.Sheet(12, 2, (u, v) =>
        {
            var p = Skin(u, 0.72f, 1);
            return p with { Z = p.Z * (v * 2 - 1) };
        }, Timber * 1.1f, (u, v) => new(v * beam * 2, u * length)), 60);
        m.Add(Stuff.Wood, Shapes.Sheet(4, 4, (u, v) =>
        {
            var p = Skin(0, v, 1);
            return p with { Z = p.Z * (1 - u * 2) };
        }, Timber * 0.95f), 40);
        m.Block(Stuff.Wood, new(-length * 0.40f, Sheer(0.1f) * 0.7f, 0), Timber, 1, new(length * 0.09f, 0, beam * 0.62f),
            new(length * 0.09f, deck * 0.9f, beam * 0.66f), new(length * 0.085f, deck, beam * 0.6f));
        m.Sweep(Stuff.Wood, Timber, 5, [new(length * 0.46f, Sheer(0.95f), 0), new(length * 0.68f, Sheer(1) * 1.35f, 0)], k => new(1.4f - k), 80);
        for (int i = 0; i < masts; i++)
        {
            float x = length * (masts == 1 ? 0.02f : i == 0 ? -0.14f : 0.2f), high = length * (i == 0 ? 0.72f : 0.62f);
            m.Sweep(Stuff.Wood, Timber * 0.9f, 6, [new(x, 0, 0), new(x, high, 0)], k => new(1.9f - k * 1.1f), 80);
            foreach (var (low, top, wide) in new[] { (0.24f, 0.58f, 1.55f), (0.60f, 0.88f, 1.1f) })
            {
                float y0 = high * low, y1 = high * top, w = beam * wide;
                m.Bar(Stuff.Wood, Timber * 0.85f, new(x + 1.5f, y1, -w * 0.95f), new(x + 1.5f, y1, w * 0.95f), 1.1f, 1.1f);
                Vector3 Sail(float u, float v) =>
                    new(x + 2 + length * 0.075f * MathF.Sin(v * MathF.PI * 0.92f + 0.1f) * (0.55f + 0.45f * MathF.Sin(u * MathF.PI)),
                    float.Lerp(y0, y1, v) - 1.6f * MathF.Sin(u * MathF.PI) * (1 - v), (0.5f - u) * 2 * w * (1.08f - 0.14f * v));
                for (int k = 0; k < 3; k++)   // three widths of cloth, the middle one dyed on the great sail
                {
                    var cloth = k == 1 && low < 0.3f ? Vector3.Lerp(sail, stripes[hue], 0.8f) : sail;
                    m.Add(Stuff.Cloth, Shapes.Sheet(2, 5, (u, v) => Sail((k + u) / 3, v), cloth, null, (_, v) => cloth * (0.88f + 0.12f * v)), 80);
                }
            }
            foreach (int side in new[] { -1, 1 }) foreach (float back in new[] { -0.07f, 0.04f })
                m.Sweep(Stuff.Plain, Colour.Of(0x6B543E), 3, [new(x + back * length, Sheer(0.5f), side * beam), new(x, high * 0.86f, 0)],
                    _ => new(0.42f), 90);
            m.Add(Stuff.Cloth, Shapes.Sheet(5, 1,
                (u, v) => new(x - u * 16, high + 1 - 4 * u + v * (5.5f - 4.5f * u) + MathF.Sin(u * 5), MathF.Sin(u * 6) * 1.6f), stripes[hue]), 80);
        }
        return m;
    }

    /// <summary>Square stair tower with a small dome; stands beside larger buildings.</summary>
    public static Part Turret(float half, float height, Vector3 walls)
    {
        var m = new Part("turret_bldg", Class.Solid);
        m.Block(Stuff.Plaster, Vector3.Zero, walls, 0, new(half, -4, half), new(half, height * 0.5f, half), new(half, height, half));
        foreach (float y in new[] { 0, height * 0.5f, height - 2 })
            m.Block(Stuff.Stone, new(0, y, 0), Colour.Of(0xE4D2B2), 0, new(half + 0.8f, 0, half + 0.8f), new(half + 1.4f, 1.6f, half + 1.4f),
                new(half, 2.4f, half));
        for (int side = 0; side < 4; side++)
        {
            var part = new Part();
            foreach (float y in new[] { height * 0.14f, height * 0.62f }) part.Hang(Casement.Tall, new(0, y, -half - 0.3f), 18);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        Dome(m, new(0, height, 0), half * 0.9f, Colour.Of(0x7DB4BC), walls);
        return m;
    }

    /// <summary>Iron post with a glass lantern.</summary>
    public static Part StreetLamp()
    {
        var m = new Part("iron_lamp", Class.Obstacle);
        var iron = Colour.Of(0x3F5A58);
        m.Lathe(Stuff.Plain, Vector3.Zero, iron, 8, 50, new(2.8f, 0), new(2.6f, 1.6f), new(1.3f, 3), new(0.9f, 10), new(1.3f, 11), new(0.7f, 12),
            new(0.6f, 33), new(1.6f, 34.5f), new(1.6f, 35));
        m.Place(Lantern(), new(0, 35, 0));
        return m;
    }

    /// <summary>Glass between iron ribs under an iron cap; its foot is at 0.</summary>
    public static Part Lantern()
    {
        var m = new Part("iron_lantern", Class.Obstacle);
        var iron = Colour.Of(0x3F5A58);
        m.Lathe(Stuff.Paper, Vector3.Zero, Colour.Of(0xF6E7C4), 6, 20, new(1.5f, 0), new(2.5f, 5));
        m.Lathe(Stuff.Plain, new(0, 5, 0), iron, 6, 30, new(2.9f, 0), new(2.7f, 0.7f), new(0.8f, 2.6f), new(0.7f, 3.4f), new(0, 4.6f));
        foreach (int i in Enumerable.Range(0, 6))
        {
            float a = (i + 0.5f) * MathF.Tau / 6;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            m.Bar(Stuff.Plain, iron, d * 1.55f, d * 2.6f + new Vector3(0, 5, 0), 0.35f, 0.35f);
        }
        m.Lamps.Add(new(0, -3, 0));   // below its glass, which would shade the ground
        m.Lanterns.Add(new(0, 3, 0));
        return m;
    }

    /// <summary>A stone tub with a flowering shrub.</summary>
    public static Part Tub(int seed)
    {
        var m = new Part("planted_barrel", Class.Obstacle);
        m.Lathe(Stuff.Stone, Vector3.Zero, Colour.Of(0xE9D6B6), 9, 50, new(3.4f, 0), new(4.6f, 5), new(5.2f, 5.4f), new(5.2f, 6.6f),
            new(4.2f, 6.6f), new(0, 6));
        m.Place(Plants.Bush(seed, seed % 2 == 0 ? Colour.Of(0xFF8FA6) : Colour.Of(0xFFC46B), Colour.Of(0x6C9448), 5.6f, blossoms: true),
            new Vector3(0, 6, 0));
        return m;
    }

    public static Part Barrel()
    {
        var m = new Part("barrel", Class.Obstacle);
        m.Lathe(Stuff.Wood, Vector3.Zero, Timber * 1.1f, 9, 50, new(2.8f, 0), new(3.6f, 3), new(3.6f, 6), new(2.8f, 9), new(2.5f, 9), new(0, 8.7f));
        foreach (float y in new[] { 2.2f, 6f })
            m.Lathe(Stuff.Plain, new(0, y, 0), Colour.Of(0x6F6A66), 9, 50, new(3.55f, 0), new(3.72f, 0.1f), new(3.72f, 0.9f), new(3.5f, 1));
        return m;
    }

    public static Part Crate(float s = 5)
    {
        var m = new Part("crate", Class.Obstacle);
        m.Block(Stuff.Wood, Vector3.Zero, Timber * 1.2f, 0, new(s, 0, s), new(s, s * 1.6f, s));   // ends under the lid
        foreach (float y in new[] { 0, s * 1.5f })
            m.Block(Stuff.Wood, new(0, y, 0), Timber, 0, new(s + 0.4f, 0, s + 0.4f), new(s + 0.4f, s * 0.3f, s + 0.4f));
        return m;
    }

    /// <summary>Column on steps with a gilded globe.</summary>
    public static Part Column(float height = 84)
    {
        var m = new Part("square_column", Class.Obstacle);
        var stone = Colour.Of(0xF0E4CC);
        for (int i = 0; i < 3; i++)
            m.Lathe(Stuff.Stone, new(0, i * 3.2f, 0), stone * (0.95f + i * 0.03f), 8, 20, new(26 - i * 5, -1), new(26 - i * 5, 2.6f),
                new(25.3f - i * 5, 3.2f), new(10, 3.2f));
        m.Block(Stuff.Stone, new(0, 9.6f, 0), stone, 0.8f, new(9.5f, 0, 9.5f), new(9.5f, 2, 9.5f), new(8, 3, 8), new(8, 15, 8),
            new(9.6f, 16.5f, 9.6f), new(9.6f, 18.5f, 9.6f), new(6, 19, 6));
        m.Lathe(Stuff.Stone, new(0, 28.6f, 0), stone, 14, 60, new(6.4f, 0), new(6.6f, 1.6f), new(5.2f, 2.6f), new(5.1f, height * 0.35f),
            new(4.2f, height * 0.72f), new(4.2f, height * 0.73f), new(6.6f, height * 0.80f), new(7.2f, height * 0.82f), new(7.2f, height * 0.85f),
            new(0, height * 0.86f));
        m.Add(Stuff.Gold, Shapes.Lump(new(0, 28.6f + height * 0.86f + 5, 0), new(5.4f), 14, 9, 0, 0, Gold), 90);
        m.Lathe(Stuff.Gold, new(0, 28.6f + height * 0.86f + 10, 0), Gold, 6, 60, new(0.9f, 0), new(0.5f, 4), new(1.6f, 5), new(0, 10));
        return m;
    }
}
