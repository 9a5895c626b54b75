using World;

namespace Atlas;

/// <summary>Rock and ruins of the dry lands along the road.</summary>
public static class Desert
{
    static readonly Vector3 Red = Colour.Of(0xC4764E), Pale = Colour.Of(0xEFB083), Bed = Colour.Of(0x9C4E38);

    /// <summary>A table mountain that stands alone.</summary>
    public static Part Mesa(int seed, float r, float height, Vector3? low = null, Vector3? high = null)
    {
        var m = new Part("rock_mesa", Class.Obstacle) { Near = 2200, Shade = r * 1.25f, Dark = 0.4f };
        const int n = 18, fine = 3;   // stones at its foot; pieces of the line between two of them, for round corners
        Vector2 At(float i)
        {
            float Far(int k) => Noise.Hash(k % n, seed, 7);
            int k = (int)i;
            float a = i % n * MathF.Tau / n, q = r * (0.74f + 0.52f * float.Lerp(Far(k), Far(k + 1), Step(0, 1, i - k)));
            return new(MathF.Cos(a) * q * 1.2f, MathF.Sin(a) * q);
        }
        new Cliff([.. Enumerable.Range(0, n * fine + 1).Select(i => At(i % (n * fine) / (float)fine))], height)
        {
            Cell = 20, Rows = 12, Seed = seed, Span = 3 * fine, Back = r * 0.9f, Bulge = 20, Blocks = 8, Ledges = 8, Low = low ?? Red,
            High = high ?? Pale, Bed = Bed, Foot = -26
        }.Build(m);
        for (int i = 0; i < n; i++)
        {
            var p = At(i) * 1.12f;
            m.Place(Rocks.Stone(i, low ?? Red * 1.1f, moss: 0), new(p.X, -5, p.Y), i, 1.6f + 2.6f * Noise.Hash(i, seed, 8));
        }
        return m;
    }

    /// <summary>Wind has cut a window into a wall of rock; the road goes through.</summary>
    public static Part Window(float wide = 260, float high = 200)
    {
        var m = new Part("rock_window", Class.Obstacle) { Near = 2600, Shade = 0 };
        const int around = 20, along = 34;
        Vector3 At(float u, float v)
        {
            // a ring of rock around the opening: thin above, broad and buttressed at its feet
            float a = MathF.PI * (1 - u), t = v * MathF.Tau, side = MathF.Abs(MathF.Cos(a)),
                up = MathF.Max(0, MathF.Sin(a));   // rounding puts one foot a little below 0, which has no root
            var spine = new Vector3(MathF.Cos(a) * wide * (0.46f + 0.12f * side), MathF.Sqrt(up) * high - 24, 18 * MathF.Sin(u * 5));
            float outer = MathF.Max(0, MathF.Cos(t)), rough = Noise.Layers(u * 7 + 20, MathF.Cos(t) * 1.6f + 20, 4, 0, 6),
                reach = 24 + 20 * rough + outer * (22 + 96 * MathF.Pow(side, 1.6f) * (0.6f + rough));
            var p = spine + new Vector3(MathF.Cos(a), up * 0.8f, 0) * (MathF.Cos(t) * reach)
                + new Vector3(0, 0, MathF.Sin(t) * (30 + 22 * side + 34 * (rough - 0.4f)));
            int bed1 = (int)MathF.Floor(p.Y / 17);
            float ledge = (Noise.Hash(bed1, 3, 8) - 0.5f) * 15;
            p.X += MathF.Sign(p.X) * ledge * outer;
            p.Z += MathF.Sign(p.Z) * ledge * 0.8f;
            return p;
        }
        // its beds lie level through both feet and the span
        m.Add(Stuff.Strata, Shapes.Sheet(along, around, At, Red, (u, v) => new(v * 330 - MathF.Cos(MathF.PI * u) * wide / 2, At(u, v).Y),
            (u, v) => Vector3.Lerp(Red, Pale, Step(0, 1, MathF.Sin(MathF.PI * u)))), 34);
        foreach (int x in new[] { -1, 1 }) for (int i = 0; i < 10; i++)
            m.Place(Rocks.Stone(i, Red * 1.1f, moss: 0), new(x * (wide * 0.6f + 50) + 96 * MathF.Cos(i * 2.4f), -3, 74 * MathF.Sin(i * 2.4f)), i,
                1.6f + 0.5f * (i % 4));
        return m;
    }

    /// <summary>Six-sided pillars of black stone, broken off at different heights.</summary>
    public static Part Basalt(int seed, float r = 60)
    {
        var m = new Part("black_rock_pillar", Class.Obstacle) { Near = 900, Shade = r };
        var c = Colour.Of(0x6E6866);
        const float step = 15;
        for (int j = -4; j <= 4; j++) for (int i = -4; i <= 4; i++)
        {
            float x = (i + j % 2 * 0.5f) * step, z = j * step * 0.866f, far = new Vector2(x, z).Length() / r;
            if (far > 1) continue;
            float high = (1 - far * far) * r * (1.25f + 0.5f * Noise.Hash(i, j, seed)) + 8 * Noise.Hash(i, j, seed + 1);
            var tone = c * (0.82f + 0.34f * Noise.Hash(i, j, seed + 2));
            const float deep = 34;   // none hangs in the air on a slope
            m.Lathe(Stuff.Rock, new(x, -deep, z), tone, 6, 20, new(step * 0.56f, 0), new(step * 0.55f, high + deep), new(0, high + deep + 1));
        }
        return m;
    }

    /// <summary>Small stones as the wind leaves them, low enough to walk over.</summary>
    public static Part Gravel(int seed, Vector3 colour)
    {
        var m = new Part("fx_grit", Class.Soft);
        for (int i = 0; i < 11; i++)
        {
            float a = i * 2.4f + seed, r = 30 * MathF.Sqrt(i / 11f), size = 1.1f + 3.4f * MathF.Pow(Noise.Hash(i, seed, 12), 3);
            m.Place(Rocks.Hewn(seed * 11 + i, new(size, size * 0.6f, size * 0.8f), colour * (0.8f + 0.4f * Noise.Hash(i, seed, 13)), 0, 6, 3, 5),
                new(MathF.Cos(a) * r, size * 0.15f, MathF.Sin(a) * r));
        }
        return m;
    }

    /// <summary>The observatory of a star-loving king: a round wall, half fallen, and the great arc on which he measured the sky.</summary>
    public static Part Observatory()
    {
        const float r = 114, from = 0.7875f * MathF.Tau, round = 0.925f * MathF.Tau,   // around, but for the gate
            tall = 13;   // a course: nobody could step up so high
        const int stones = 38;
        var m = new Part("star_hall_bldg") { Near = 1800, Shade = 150 };
        for (int course = 0; course < 5; course++) for (int i = 0; i < stones; i++)
        {
            float u = (i + 0.25f + course % 2 * 0.5f) / stones, a = from + u * round, foot = course * tall - 8,
                top = 60 * (0.16f + 1.1f * Noise.Layers(u * 7 + 20, 3, 3, 0, 4));
            if (foot + 5 > top) continue;
            var stone = Weathered(i, course, round * r / stones, tall, 6.4f - 0.3f * course);
            float away = r + 1.6f * (Noise.Hash(i, course, 31) - 0.5f);
            m.Join(stone, Matrix4x4.CreateRotationY(-a - MathF.PI / 2) * Matrix4x4.CreateTranslation(MathF.Cos(a) * away, foot, MathF.Sin(a) * away));
        }
        for (int i = 0; i < 16; i++)   // what fell lies at its foot
        {
            float a = from + round * (i + Noise.Hash(i, 32)) / 16, far = r + (i % 2 * 2 - 1) * (14 + 12 * Noise.Hash(i, 33));
            m.Place(Weathered(i, 9, 15, 9, 6), new(MathF.Cos(a) * far, -3.5f, MathF.Sin(a) * far), i * 2.4f);
        }
        var arc = new Part();
        foreach (int x in new[] { -1, 1 })   // two cheeks of the arc, a stair of marble between
        {
            arc.Add(Stuff.Brick, Shapes.Sheet(20, 1, (u, v) =>
            {
                float a = (x > 0 ? u : 1 - u) * 1.42f;
                return new(x * 13, v == 0 ? -14 : 168 - MathF.Cos(a) * 170, -92 + MathF.Sin(a) * 172);
            }, Turquoise.Brick * 0.8f), 30);
            for (int course = 0; course < 12; course++)
            {
                float y = course * tall - 8, under = 172 * MathF.Sqrt(1 - MathF.Pow(MathF.Min((168 - tall - y) / 170, 1), 2)) - 92, end = 78;
                for (int i = 0; end - under > 4; i++)
                {
                    float length = MathF.Min(12 + 9 * Noise.Hash(i, course, 34), end - under);
                    arc.Place(Weathered(i, course, length, tall, 3), new(x * 13.4f, y, end - length / 2), MathF.PI / 2);
                    end -= length;
                }
            }
            arc.Sweep(Stuff.Stone, Colour.Of(0xF6EBD4), 4, [.. Enumerable.Range(0, 21)
                .Select(i => new Vector3(x * 13, 170 - MathF.Cos(i / 20f * 1.42f) * 170, -92 + MathF.Sin(i / 20f * 1.42f) * 172))], _ => new(4.4f, 3),
                50, Vector3.UnitX, turn: MathF.PI / 4);
        }
        arc.Add(Stuff.Chequer,
            Shapes.Sheet(1, 20, (u, v) => new((u - 0.5f) * 22, 166 - MathF.Cos(v * 1.42f) * 168, -92 + MathF.Sin(v * 1.42f) * 172), Vector3.One), 30);
        arc.Flat(Stuff.Brick, new(15, -14, 78), new(-30, 0, 0), new(0, 157, 0), Turquoise.Brick * 0.95f, 2, 5);
        m.Place(arc, default, MathF.PI / 2);
        m.Place(new Portal(58, 66) { Deep = 16, Through = true }.Build(), new(0, 0, -r + 4));
        return m;
    }

    /// <summary>A stone of a wall that has stood in the wind for a thousand years: no two are equally long, dark and worn.</summary>
    static Part Weathered(int i, int course, float length, float high, float half)
    {
        float Chance(int topic) => Noise.Hash(i, course, topic);
        var m = new Part();
        float wide = length / 2 - 0.25f - 0.5f * Chance(21), worn = 0.5f + 1.3f * Chance(22), deep = half - 0.9f * Chance(23);
        var colour = Vector3.Lerp(Turquoise.Brick, Red * 1.25f, 0.5f * Chance(24)) * (0.74f + 0.34f * Chance(25));
        m.Block(Stuff.Rock, default, colour, worn, new(wide - 0.4f, 0, deep - 0.4f), new(wide, worn, deep), new(wide, high - worn - 0.3f, deep),
            new(wide - worn, high - 0.3f, deep - worn));
        return m;
    }

    /// <summary>A crossing of the bazaar: four wide arches, one great dome, small ones around.</summary>
    public static Part Bazaar(float half = 62)
    {
        var m = new Part("bazaar_hall_bldg") { Near = 1100, Shade = 20, Closed = true };
        var brick = Turquoise.Brick;
        for (int side = 0; side < 4; side++)
        {
            var part = new Part();
            part.ArchedWall(Stuff.Brick, new(0, -4, -half), brick, half * 2, 66, 12, 28, 36, 10, 0.8f, null, 0.2f);
            Turquoise.Band(part, new(-half, 54, -half - 6.4f), new(half * 2, 0, 0), 7);
            foreach (int x in new[] { -1, 1 }) part.Open(Opening.Niche, new(x * 45, 4, -half - 6.3f), 20, 30);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        m.Block(Stuff.Brick, new(0, 62, 0), brick * 1.04f, 0, new(half + 6, 0, half + 6), new(half + 6, 6, half + 6));
        m.Place(Turquoise.Dome(40, 18), new(0, 66, 0));
        Vector2[] vault = [new(36, 62), new(36, 80), new(34, 92), new(28, 104), new(18, 113), new(7, 118), new(0, 119)];   // seen from inside
        m.Add(Stuff.Brick, Shapes.Sheet(32, vault.Length, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(-u * MathF.Tau);
            int ring = (int)MathF.Round(v * vault.Length);
            var p = ring > 0 ? vault[ring - 1] : new(half / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)), 62);
            return new(cos * p.X, p.Y, sin * p.X);
        }, brick * 0.92f), 60);
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
            m.Place(Turquoise.Dome(13, 7, Turquoise.Dome2, 10), new(x * 48, 66, z * 48));
        return m;
    }

    /// <summary>What the sand left of something very large: ribs that reach into the sky, a horned skull half sunk. Looks to -z.</summary>
    public static Part Bones()
    {
        var m = new Part("giant_rib_pillar", Class.Obstacle) { Near = 1500, Shade = 0 };
        Vector3 bone = Colour.Of(0xDCC9A6), dark = Colour.Of(0x1E1614);
        float Back(float z) => 14 * MathF.Sin(z / 70);
        void Ball(float x, float y, float z, float a, float b, float c, float rough = 0.12f, Vector3? hue = null) =>
            m.Add(Stuff.Plaster, Shapes.Lump(new(x, y, z), new(a, b, c), 12, 8, rough, (int)(x + z), hue ?? bone), 60);
        for (int i = 0; i < 9; i++)
        {
            float z = -110 + i * 36, big = 0.42f + 0.62f * MathF.Sin(MathF.PI * (0.20f + 0.72f * i / 8));
            Ball(Back(z), 6 * big, z, 15 * big, 12 * big, 13);
            Ball(Back(z), 18 * big, z + 3, 4 * big, 12 * big, 6);
            foreach (int x in new[] { -1, 1 })
            {
                float whole = (i * 3 + x) % 5 == 0 ? 0.5f : 1;   // some are broken
                m.Sweep(Stuff.Plaster, bone, 7, [.. Enumerable.Range(0, 9).Select(k =>
                {
                    float a = k / 8f * 2.75f * whole;
                    return new Vector3(Back(z) + x * MathF.Sin(a) * 66 * big, (1 - MathF.Cos(a)) * 62 * big, z + 9 * a);
                })], k => new Vector2(9.5f - 6.5f * k * whole, 7 - 4.6f * k * whole) * big, 60, Vector3.UnitZ, cut: whole < 1);
            }
        }
        // skull: brow, cheeks, a long snout with teeth, horns
        Ball(0, 24, -176, 31, 25, 34);
        Ball(0, 15, -212, 23, 17, 30);
        Ball(0, 10, -244, 17, 12, 20);
        Ball(0, 15, -260, 8, 6, 7);
        foreach (int x in new[] { -1, 1 })
        {
            Ball(x * 22, 34, -196, 10, 6, 15);
            Ball(x * 23, 23, -200, 7.5f, 7.5f, 9, 0, dark);
            Ball(x * 24, 10, -188, 9, 9, 18);
            Ball(x * 6, 17, -262, 2.6f, 2.4f, 3, 0, dark);
            for (int i = 0; i < 7; i++)
                m.Sweep(Stuff.Plaster, bone, 5, [
                    new(x * (19 - i * 1.5f), 4, -210 - i * 7.5f), new(x * (20 - i * 1.5f), -9, -212 - i * 7.5f)
                ], k => new(3.4f * (1.02f - k)), 60);
            m.Sweep(Stuff.Plaster, bone * 0.94f, 8, [
                new(x * 22, 36, -164), new(x * 46, 52, -150), new(x * 64, 78, -158), new(x * 66, 104, -180)
            ], k => new(9.5f * (1.03f - k)), 60);
        }
        return m;
    }

    /// <summary>The gate of a lost city, sunk to its shoulders and leaning.</summary>
    public static Part SunkenGate()
    {
        var m = new Part("sunken_door_pillar", Class.Obstacle) { Shade = 90 };
        m.Join(Oasis.Gate(26, 128),
            Matrix4x4.CreateScale(1.7f) * Matrix4x4.CreateFromYawPitchRoll(0, 0.05f, 0.07f) * Matrix4x4.CreateTranslation(0, -62, 0));
        for (int i = 0; i < 14; i++)
            m.Place(Rocks.Stone(i, Oasis.Rampart * 0.96f, moss: 0), new(-190 + i * 29, -2, -60 - 30 * Noise.Hash(i, 2)), i,
                0.7f + 1.1f * Noise.Hash(i, 3));
        return m;
    }

    /// <summary>A column that the wind has not yet brought down.</summary>
    public static Part Leaning(int seed)
    {
        var m = new Part("leaning_column", Class.Obstacle);
        var column = Rural.Column(seed, 118, seed % 3 != 1).Tinted(new(1, 0.84f, 0.66f));
        column.Meshes.Remove(Stuff.Foliage);   // no ivy in the desert
        m.Join(column,
            Matrix4x4.CreateScale(1.25f) * Matrix4x4.CreateFromYawPitchRoll(seed, 0.05f + 0.09f * Noise.Hash(seed, 6), 0));
        return m;
    }

    /// <summary>A river stone of jade as large as a man, polished by the water.</summary>
    public static Part Jade(int seed, Vector3 hue)
    {
        var m = new Part("jade_boulder", Class.Obstacle) { Seen = 1600, Shade = 14 };
        m.Add(Stuff.Jade, Shapes.Lump(new(0, 5, 0), new(11, 8.5f, 9), 14, 9, 0.32f, seed, hue), 80);
        return m;
    }
}
