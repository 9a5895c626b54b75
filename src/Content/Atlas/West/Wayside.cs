using World;

namespace Atlas;

/// <summary>What travellers meet on the western roads.</summary>
public static class Wayside
{
    static readonly Vector3 Wood = Colour.Of(0xB98A5C), Dark = Colour.Of(0x8A6040), Lime = Byzantine.Lime, Stone = Byzantine.Stone;

    /// <summary>The horse that ended a war, left standing on the beach; looks to -x.</summary>
    public static Part Horse()
    {
        var m = new Part("wooden_horse_statue", Class.Obstacle) { Near = 1500 };
        Vector3 P(float x, float y, float z = 0) => new(x, y, z);
        m.Block(Stuff.Wood, P(0, 9), Dark, 0, new(58, 0, 25), new(58, 6, 25));
        for (int i = -5; i <= 5; i++)
            m.Bar(Stuff.Wood, Wood * (0.9f + 0.05f * (i & 3)), P(i * 10.4f, 15.8f, -27), P(i * 10.4f, 15.8f, 27), 9.4f, 1.6f);
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Wood, Dark * 1.1f, 16, [
                P(x * 42, 9, z * 26), P(x * 42, 9, z * 26.1f), P(x * 42, 9, z * 30.9f), P(x * 42, 9, z * 31)
            ], k => new(k is > 0.1f and < 0.9f ? 11 : 0.1f), 30);
            m.Add(Stuff.Plain, Shapes.Lump(P(x * 42, 9, z * 31), new(3), 8, 5, 0, 1, Colour.Of(0x5A5654)), 70);
            float lean = x < 0 ? -5 : 6;   // legs: thigh, knee, hoof
            m.Sweep(Stuff.Wood, Wood, 7, [
                P(x * 26, 62, z * 12), P(x * 28 + lean * 0.4f, 40, z * 14), P(x * 28 + lean, 17, z * 14)
            ], k => new(8.5f - 4.4f * k), 50);
            m.Block(Stuff.Wood, P(x * 28 + lean, 16, z * 14), Dark, 0, new(5, 0, 5), new(4.4f, 5, 4.4f));
        }
        // a barrel of planks, hooped with rope
        Vector2 Girth(float k) => new Vector2(15, 17.5f) * (0.74f + 0.36f * MathF.Sin(MathF.PI * (0.12f + 0.80f * k)));
        m.Sweep(Stuff.Wood, Wood, 16, [.. Enumerable.Range(0, 9).Select(i => P(-40 + i * 10, 68 + 2 * MathF.Cos(i * 0.8f)))], Girth, 24,
            Vector3.UnitZ, (u, v) => Wood * (0.82f + 0.3f * Noise.Hash((int)(u * 16), (int)(v * 3), 4)));
        foreach (float x in new[] { -40f, 40 }) m.Add(Stuff.Wood, Shapes.Lump(P(x, 69), new(6, 14.6f, 12.6f), 12, 8, 0, 1, Wood * 0.95f), 40);
        foreach (float x in new[] { -26f, -4, 18 })
            m.Sweep(Stuff.Cloth, Colour.Of(0xD9C08C), 16, [P(x - 1.6f, 68.5f), P(x + 1.6f, 68.5f)],
                _ => Girth((x + 40) / 80) * 1.035f, 60, Vector3.UnitZ);
        // neck, head, ears, mane of boards, tail
        m.Sweep(Stuff.Wood, Wood * 1.04f, 9, [P(-32, 70), P(-48, 92), P(-56, 112), P(-60, 122)],
            k => new(9.5f - 3 * k, 14 - 6.5f * k), 30, Vector3.UnitZ);
        m.Sweep(Stuff.Wood, Wood * 0.98f, 8, [P(-53, 122), P(-66, 117), P(-79, 106), P(-83, 102)],
            k => new(6.6f - 2.4f * k, 8 - 3 * k), 30, Vector3.UnitZ);
        m.Add(Stuff.Wood, Shapes.Lump(P(-83, 101.6f), new(4.4f, 4.8f, 4.4f), 8, 6, 0, 1, Dark), 40);
        foreach (int z in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Wood, Dark, 4, [P(-56, 127, z * 4), P(-55, 138, z * 5.5f)], k => new(2.6f * (1.04f - k)), 40);
            m.Add(Stuff.Gold, Shapes.Lump(P(-66, 118.5f, z * 6.3f), new(1.8f, 1.8f, 0.8f), 8, 5, 0, 1, Colour.Of(0xE6B85C)), 60);
        }
        for (int i = 0; i < 9; i++)
        {
            float k = i / 8f;
            var p = Vector3.Lerp(P(-20, 84), P(-52, 130), k) + P(-4 * MathF.Sin(k * 3), 5 * MathF.Sin(k * 3));
            m.Bar(Stuff.Wood, i % 2 == 0 ? Colour.Of(0xA8432E) : Dark, p, p + P(9, 6), 2.4f, 6);
        }
        for (int i = -1; i <= 1; i++)
            m.Sweep(Stuff.Cloth, Colour.Of(0xB5875A), 5, [P(44, 76, i * 3), P(56, 70, i * 5), P(60, 48, i * 6), P(57, 32, i * 5)],
                k => new(2.6f - 2 * k), 70);
        // the hatch is open, the ladder still hangs
        m.Flat(Stuff.Plain, P(6, 60, -19.2f), new(14, 0, 0), new(0, 15, 1.2f), Colour.Of(0x241A16));
        m.Flat(Stuff.Wood, P(6, 59, -19.6f), new(14, 0, 0), new(0, -13, -7), Wood * 0.9f);
        m.Place(Den.Ladder(46), new(13, 16, -24));
        return m;
    }

    /// <summary>A coaching inn: arcade to the road, a wing, a yard with a low wall, lamps at the door.</summary>
    public static Part Inn()
    {
        var m = new Part("wayside_inn_bldg") { Near = 900 };
        m.Place(new Villa(96, 54, 2) { Arcade = true, Seed = 2, Walls = Colour.Of(0xFAE6C8) }.Build(), default);
        m.Place(new Villa(62, 48, 2) { Seed = 5, Walls = Lime }.Build(), new(74, 0, 29), MathF.PI / 2);
        m.Place(Western.Turret(13, 74, Lime), new(-58, 0, 18));
        m.Block(Stuff.Stone, new(0, -22, 4), Stone * 0.94f, 0, new(52, 0, 32), new(50, 22.5f, 30));
        m.Bar(Stuff.Wood, Dark, new(-34, 46, -28), new(-34, 46, -44), 1.4f, 1.4f);
        Vector3 At(float u, float v) => new(-34 + 0.5f * MathF.Sin(v * 5), 28 + v * 17, -43 + u * 14);
        m.Add(Stuff.Cloth, Shapes.Sheet(3, 6, At, Colour.Of(0x2F7F8C)), 80);
        foreach (int side in new[] { -1, 1 })   // read from both ends of the road
            ShopSign.Paint(m, ShopSign.Jug, (a, b) => At(0.5f + side * a * 0.40f, 0.5f + b * 0.33f), new(side, 0, 0));
        foreach (int x in new[] { -1, 1 })
        {
            m.Place(Den.Lantern(), new(x * 13, 27, -29), 0, 1.35f);
            m.Place(Western.Tub(x + 1), new(x * 30, 0, -36));
        }
        return m;
    }

    /// <summary>A stone that counts the miles to the town.</summary>
    public static Part Milestone()
    {
        var m = new Part("mile_pillar", Class.Obstacle);
        m.Block(Stuff.Stone, new(0, -4, 0), Stone * 0.9f, 0.6f, new(4.6f, 0, 4.6f), new(4.6f, 7, 4.6f), new(3.6f, 8, 3.6f));
        m.Lathe(Stuff.Stone, new(0, 3, 0), Stone, 9, 50, new(2.9f, 0), new(2.6f, 14), new(1.6f, 16), new(0, 16.6f));
        m.Lathe(Stuff.Plain, new(0, 12, 0), Colour.Of(0xB8553C), 9, 50, new(2.8f, 0), new(2.75f, 1.6f));
        return m;
    }

    /// <summary>What fire left of a city wall: a stump of large blocks, 80 long.</summary>
    public static Part BurntWall(int seed)
    {
        var m = new Part("burnt_parapet", Class.Obstacle) { Near = 1100, Shade = 40 };
        var random = new Random(seed);
        var c = Colour.Of(0xD2BFA0);
        float top = random.Next(30, 46f);
        List<(float From, float To)> below = [(-60, 60)];
        for (int course = 0; course < 5; course++)
        {
            List<(float From, float To)> laid = [];
            for (float x = -40 - course % 2 * 6; x < 38;)
            {
                float w = random.Next(12, 19f), ragged = top * (0.55f + 0.75f * Noise.Smooth(x / 17 + 30, seed, 0, 4));
                bool Rests(float at) => below.Any(b => b.From < at && at < b.To);
                if (course * 10 < ragged && Rests(x + w * 0.2f) && Rests(x + w * 0.8f))
                {
                    m.Block(Stuff.Stone, new(x + w / 2, course * 10 - 6, random.Next(-0.8f, 0.8f)),
                        c * random.Next(0.78f, 1.06f) * (course > 2 ? 0.86f : 1), 0.8f, new(w / 2, 0, 10), new(w / 2, 10, 9.8f));   // no sky between
                    laid.Add((x, x + w));
                }
                x += w;
            }
            below = laid;
        }
        return m;
    }
}
