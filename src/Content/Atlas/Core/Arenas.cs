using GameData;
using World;

namespace Atlas;

/// <summary>Where great bosses are met: a ring that one knows from afar, and nothing within it to stumble over.</summary>
static class Arenas
{
    const float Room = 128, Ring = 152;
    static readonly Vector3 Bone = Colour.Of(0xDCD0B0), Ice = Colour.Of(0xB4E0F6), Steel = Colour.Of(0xBDB8AC), Gold = Colour.Of(0xD09A3C);

    /// <param name="site">The place before anything grows there.</param>
    /// <param name="city">Whose bosses live there.</param>
    /// <param name="middle">Where the place's own 0, 0 lies in the game.</param>
    public static void Build(Site site, int city, Vector2 middle = default)
    {
        foreach (var lair in Lair.All.Where(lair => lair.City == city))
        {
            var at = new Vector2(lair.Home.X, lair.Home.Z) - middle;
            Dress(site, lair.Boss, at);
            site.Keep(at.X, at.Y, Room);
        }
    }

    static void Dress(Site site, int boss, Vector2 at)
    {
        switch (boss)
        {
            case 1954:
                Around(site, at, 11, 1, Stake());
                break;
            case 1290:
                Around(site, at, 12, 1, Post(), Den.Brazier(1.7f, 3));
                One(site, at, Gate(), 0, 1);
                break;
            case 1983:
                One(site, at, Western.Ship(190, 3, 1).Named("stranded_hull_pillar", Class.Obstacle), 0.25f, 9);
                Around(site, at, 10, 1, Sprout(1), Sprout(2));
                break;
            case 1982:
                Around(site, at, 15, 0.24f, Sword());
                break;
            case 2002:
                Pool(site, at);
                break;
            case 3810:
                Around(site, at, 10, 1, Den.Brazier(2.2f, 1), Obelisk());
                break;
        }
    }

    /// <summary>In turn; ways stay open.</summary>
    /// <param name="lean">How far they may stand askew.</param>
    static void Around(Site site, Vector2 at, int count, float lean, params Part[] parts)
    {
        for (int i = 0; i < count; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / count, odd = Noise.Hash(i, count, 7) - 0.5f, x = at.X + MathF.Cos(a) * (Ring + 16 * odd),
                z = at.Y + MathF.Sin(a) * (Ring + 16 * odd);
            if (site.Ways.Near(x, z).Away < 22 || site.WaterOver(x, z) > -3) continue;
            var turn = lean < 1 ? Matrix4x4.CreateFromYawPitchRoll(odd * 6, lean * odd * 2, lean * (Noise.Hash(i, count, 8) - 0.5f) * 2)
                : Matrix4x4.CreateRotationY(MathF.PI / 2 - a);   // they face the middle
            site.Pose(parts[i % parts.Length], Matrix4x4.CreateScale(0.92f + 0.24f * Noise.Hash(i, count, 9)) * turn
                * Matrix4x4.CreateTranslation(x, site.Land.On(x, z) - 1, z));
            site.Keep(x, z, 18);
        }
    }

    /// <summary>One great thing in the north, where whoever comes from the south sees it behind the boss.</summary>
    static void One(Site site, Vector2 at, Part part, float yaw, float sink)
    {
        float x = at.X, z = at.Y + Ring + 34;
        site.Put(part, x, z, yaw, 1, sink);
        site.Keep(x, z, 70);
    }

    /// <summary>A tiger's skin on a pole.</summary>
    static Part Stake()
    {
        var m = new Part("pelt_pillar", Class.Obstacle) { Near = 900 };
        var wood = Colour.Of(0x6E4A32);
        m.Peg(Stuff.Wood, wood, new(0, -6, 0), new(0, 62, 0), 2.4f, 6);
        m.Bar(Stuff.Wood, wood, new(-15, 50, 0), new(15, 50, 0), 2.4f, 2.4f);
        for (int i = 0; i < 9; i++)
        {
            float half = 13 - 0.7f * i, y = 49 - 4 * (i + 1);
            var hue = i % 2 == 0 ? Colour.Of(0xE0DCD4) : Colour.Of(0x2C2426);
            m.Flat(Stuff.Cloth, new(-half, y, -1.8f), new(2 * half, 0, 0), new(0, 4, 0), hue);
            m.Flat(Stuff.Cloth, new(half, y, 1.8f), new(-2 * half, 0, 0), new(0, 4, 0), hue);
        }
        m.Add(Stuff.Plaster, Shapes.Lump(new(0, 65, -1), new(5.5f, 5, 6.5f), 9, 7, 0.1f, 3, Bone), 60);
        foreach (int x in new[] { -1, 1 }) m.Peg(Stuff.Cloth, Colour.Of(0xB02A22), new(x * 14, 50, 0), new(x * 15, 26, 0), 0.9f, 4);
        return m;
    }

    /// <summary>A broken column with a chain that held something.</summary>
    static Part Post()
    {
        var m = new Part("chained_pillar", Class.Obstacle) { Near = 900 };
        var stone = Colour.Of(0x6E6660);
        m.Block(Stuff.Stone, default, stone, 2, new(10, -6, 10), new(10, 6, 10), new(7, 9, 7), new(6.4f, 46, 6.4f), new(5, 52, 5.6f));
        m.Lathe(Stuff.Stone, new(0, 30, 0), Colour.Of(0x2E3036), 10, 30, new(8, 0), new(8, 4));
        m.Rope(new(0, 32, -8), new(0, 1, -40), 6, 1.5f, 6, Colour.Of(0x3A3C42));
        return m;
    }

    /// <summary>The door that the ruins were built to shut.</summary>
    static Part Gate()
    {
        var m = new Part("underworld_pillar_bldg", Class.Obstacle) { Near = 1600 };
        Vector3 black = Colour.Of(0x4A4446);
        foreach (int x in new[] { -1, 1 })
            m.Block(Stuff.Stone, new(x * 42, 0, 0), black, 3, new(17, -8, 15), new(17, 10, 15), new(13, 14, 12), new(11.5f, 92, 11), new(15, 98, 14),
                new(15, 106, 14));
        m.Block(Stuff.Stone, new(0, 104, 0), black, 3, new(66, 0, 13), new(66, 14, 13), new(52, 22, 10), new(14, 36, 7));
        foreach (int side in new[] { -1, 1 }) m.Add(Stuff.Lamp, Shapes.Sheet(9, 60, (u, v) => In(u, v, side), black, paint: Burning), 60);
        return m;

        // From the frame a whirl of fire leads inwards, from both sides
        static Vector3 In(float u, float v, int side)
        {
            var (sin, cos) = MathF.SinCos(v * MathF.Tau);
            float frame = MathF.Min(31 / MathF.Max(MathF.Abs(cos), 0.01f), 52 / MathF.Max(MathF.Abs(sin), 0.01f));
            return new(-side * cos * frame * u, 52 + sin * frame * u, side * 9 * u);
        }

        static Vector3 Burning(float u, float v)
        {
            float deep = Math.Clamp(u + 0.16f * MathF.Sin(5 * v * MathF.Tau + 8 * u) + 0.05f * MathF.Sin(13 * v * MathF.Tau - 6 * u), 0, 1);
            var (hot, ember, dark) = (Colour.Of(0xFFD070), Colour.Of(0xD8481C), Colour.Of(0x221014));
            return deep < 0.35f ? Vector3.Lerp(hot, ember, deep / 0.35f) : Vector3.Lerp(ember, dark, MathF.Min((deep - 0.35f) / 0.5f, 1));
        }
    }

    static Part Sword()
    {
        var m = new Part("stuck_sword_pillar", Class.Obstacle) { Near = 1200 };
        m.Block(Stuff.Slate, default, Steel, 0, new(3, -16, 0.8f), new(5.6f, 2, 1.5f), new(7, 50, 1.9f));
        m.Block(Stuff.Gold, new(0, 50, 0), Gold, 1, new(15, 0, 3), new(17, 2, 3.4f), new(15, 5, 3));
        m.Peg(Stuff.Wood, Colour.Of(0x4A3020), new(0, 54, 0), new(0, 72, 0), 2.3f, 6);
        m.Add(Stuff.Gold, Shapes.Lump(new(0, 74, 0), new(3.8f, 3.8f, 3.8f), 8, 6, 0, 1, Gold), 60);
        return m;
    }

    /// <summary>A spring that froze while it ran.</summary>
    static void Pool(Site site, Vector2 at)
    {
        const float r = 74;
        Vector3 On(float u, float v)
        {
            float a = v * MathF.Tau, far = u * r * (0.88f + 0.12f * MathF.Sin(a * 3 + 1)), x = at.X + MathF.Cos(a) * far,
                z = at.Y + MathF.Sin(a) * far;
            return new(x, site.Land.On(x, z) + 0.45f, z);
        }
        site.Lay("ice_floor", Class.Floor).Add(Stuff.Jade, Shapes.Sheet(6, 40, On, Ice, (u, v) => new(On(u, v).X, On(u, v).Z),
            (u, _) => Vector3.Lerp(Colour.Of(0x8CCBEC), Colour.Of(0xE6F4FC), u * u)), 60);
    }

    static Part Obelisk()
    {
        var m = new Part("black_obelisk_pillar", Class.Obstacle) { Near = 1200 };
        m.Block(Stuff.Slate, default, Colour.Of(0x4A3E42), 2, new(12, -8, 12), new(10, 20, 10), new(6, 78, 6), new(1, 92, 1));
        for (int i = 0; i < 4; i++) m.Bar(Stuff.Lamp, Colour.Of(0xFF8A30), new(-4 + i % 2 * 5, 16 + i * 13, -10 + i * 1.1f),
            new(3 - i % 2 * 5, 24 + i * 13, -9.2f + i * 1.1f), 1.6f, 1.2f);
        return m;
    }

    /// <summary>What has grown out of a deck.</summary>
    static Part Sprout(int seed)
    {
        var m = new Part("overgrown_mast_pillar", Class.Obstacle) { Near = 900 };
        m.Peg(Stuff.Wood, Colour.Of(0x6A5238), new(0, -6, 0), new(3, 58, 2), 2.6f, 6);
        m.Sweep(Stuff.Bark, Colour.Of(0x4E7A3A), 5, [.. Enumerable.Range(0, 15).Select(i =>
            new Vector3(MathF.Cos(i * 0.9f + seed) * 3.4f + i * 0.2f, i * 4, MathF.Sin(i * 0.9f + seed) * 3.4f + i * 0.14f))], k
                => new Vector2(1.3f - 0.8f * k));
        for (int i = 0; i < 16; i++)
        {
            float a = i * 2.4f + seed, y = 6 + i * 3.3f;
            m.Add(Stuff.Plain, Shapes.Lump(new(MathF.Cos(a) * 5 + y * 0.05f, y, MathF.Sin(a) * 5), new(3.4f, 1.6f, 3.4f), 5, 4, 0.3f, i,
                Vector3.Lerp(Colour.Of(0x3E7A34), Colour.Of(0x8CC45A), i % 4 / 3f)), 60);
        }
        return m;
    }
}
