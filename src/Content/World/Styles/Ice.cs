/*
 * Models ice props for a winter scene: crystals, a pillar, a frozen waterfall, a throne and a
 * lantern. Every public method starts a new Part, adds geometry to it around a local origin with
 * the ground near y 0, and returns it. Spike and Drift are the shared pieces and append to the
 * Part they are given. Where a seed is taken, it varies the shape through Noise.
 */
namespace World;

/// <summary>What cold builds when nobody stops it: crystals, falls that hang still, and the court of somebody who likes it so.</summary>
public static class Ice
{
    // The picture of jade is green: blue must be laid on thickly.
    public static readonly Vector3 Pale = new(1.02f, 0.98f, 1.28f), Clear = new(0.62f, 0.76f, 1.22f), Deep = new(0.26f, 0.42f, 0.92f),
        Snow = Colour.Of(0xC2D0E2);

    /// <summary>
    /// The length of way is the length of the crystal, not just its direction. The radius shrinks
    /// slowly up to 0.9 of the way, then drops to 3% for the point. The reference axis changes with
    /// the lean, so that it does not lie parallel to the spike.
    /// </summary>
    static void Spike(Part m, Vector3 foot, Vector3 way, float r) => m.Sweep(Stuff.Jade, Clear, 6,
        [foot, foot + way * 0.36f, foot + way * 0.72f, foot + way],
        k => new(r * (k > 0.9f ? 0.03f : 1 - 0.24f * k)), 20, MathF.Abs(way.X) > way.Y ? Vector3.UnitY : Vector3.UnitX,
        (_, k) => Vector3.Lerp(Deep, Pale, Step(0, 0.9f, k)));

    static void Drift(Part m, Vector3 at, float wide, float high, int seed) =>
        m.Add(Stuff.Plaster, Shapes.Lump(at, new(wide, high, wide * 0.86f), 11, 6, 0.3f, seed, Snow), 80);

    /// <summary>Crystals that grew out of one crack.</summary>
    public static Part Cluster(int seed)
    {
        var m = new Part("ice_rock", Class.Obstacle) { Shade = 26, Near = 700 };
        for (int i = 0; i < 7; i++)
        {
            // Crystal 0 is the tall, nearly upright middle one. Steps of 2.4 radians, about 137
            // degrees, spread the others round it.
            float a = i * 2.4f + seed, lean = i == 0 ? 0.08f : 0.30f + 0.34f * Noise.Hash(i, seed, 2),
                high = (i == 0 ? 62 : 26 + 24 * Noise.Hash(i, seed, 3));
            Vector3 side = new(MathF.Cos(a), 0, MathF.Sin(a));
            // The foot is sunk 8 below the ground and the length grows by 8 to make up for it: the
            // middle crystal is 70 long, and its tip comes to about 62.
            Spike(m, side * (i == 0 ? 0 : 7) - new Vector3(0, 8, 0), Vector3.Normalize(Vector3.UnitY + side * lean) * (high + 8), 4 + high * 0.085f);
        }
        Drift(m, new(3, -3, 2), 21, 8, seed);
        return m;
    }

    /// <summary>A tower of ice, as straight as a candle.</summary>
    public static Part Spire(float high, int seed)
    {
        var m = new Part("ice_pillar", Class.Obstacle) { Near = 1800, Shade = high * 0.16f, Far = null };
        float r = high * 0.085f;
        m.Lathe(Stuff.Jade, new(0, -14, 0), Clear, 6, 20, new(r * 1.25f, 0), new(r, high * 0.2f), new(r * 0.84f, high * 0.72f), new(0, high + 14));
        // The gradient is written by reference into the stored vertices. This must come before the
        // side spikes: they go into Jade too, and their own foot-to-tip colours would be
        // overwritten.
        foreach (ref var v in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m[Stuff.Jade].Vertices))
            v.Colour = new(Vector3.Lerp(Deep, Pale, Step(0, high, v.Position.Y)), 1);
        for (int i = 0; i < 5; i++)
        {
            float a = i * MathF.Tau / 5 + seed, tall = high * (0.22f + 0.3f * Noise.Hash(i, seed, 4));
            Vector3 side = new(MathF.Cos(a), 0, MathF.Sin(a));
            Spike(m, side * r * 1.15f - new Vector3(0, 12, 0), Vector3.Normalize(Vector3.UnitY + side * 0.16f) * (tall + 12), r * 0.44f);
        }
        Drift(m, new(0, -4, 0), r * 2.1f, 10, seed);
        return m;
    }

    /// <summary>A waterfall that stopped in one night: pipes of ice in rows, the lower ones before the upper. It looks to -z.</summary>
    public static Part Fall(float wide, float high, int seed)
    {
        var m = new Part("frozen_fall_rock", Class.Obstacle) { Near = 2600, Shade = 0 };
        const int tiers = 3;
        for (int tier = 0; tier < tiers; tier++)
        {
            // Tier 0 is the top one. With high 300 the tiers start at 300, 200 and 100; each lower
            // one is wider and stands 24 further towards -z.
            float top = high * (tiers - tier) / tiers, half = wide * (0.28f + 0.10f * tier), out1 = tier * 24f,
                aside = wide * 0.09f * MathF.Sin(tier * 2.3f + seed);
            m.Add(Stuff.Jade, Shapes.Sheet(44, 9, (u, v) =>
            {
                // u crosses fifteen pipes. The hash of the pipe's number shifts its phase and sets
                // its drip, so breadths and lengths differ. Max keeps rounding at the edges from
                // giving the root a negative number.
                float pipe = MathF.Abs(MathF.Sin((u * 15 + 0.6f * Noise.Hash((int)(u * 15), seed, tier)) * MathF.PI)),
                    x = (u * 2 - 1) * half * (0.94f + 0.22f * Noise.Layers(u * 3 + 20, v * 2 + tier + 20, 2, 0, seed)),
                    drip = 0.34f * high / tiers * Noise.Hash((int)(u * 15), seed + 3, tier),
                        round = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(u * 2 - 1, 2)));
                // v climbs from the lower edge to the top. The lowest tier runs 16 into the
                // ground; the others hang past the next tier's top by drip.
                float y = float.Lerp(tier == tiers - 1 ? -16 : top - high / tiers - drip, top, v);
                float bulge = (16 + 12 * (1 - v)) * MathF.Sqrt(pipe) * Step(1, 0.8f, v) + 40 * round * (1 - 0.4f * v);
                return new(x + aside, y, -out1 - bulge);
            }, Clear, (u, v) => new(u * wide * 0.5f, v * high * 0.14f), (u, v) =>
                Vector3.Lerp(Deep, Pale, Math.Clamp(0.25f + 0.55f * MathF.Abs(MathF.Sin(u * 15 * MathF.PI)) + 0.3f * v, 0, 1))), 40);
            m.Add(Stuff.Plaster, Shapes.Lump(new(aside, top - 2, -out1 - 6), new(half * 0.94f, 8, 34), 14, 5, 0.5f, seed + tier, Snow), 80);
        }
        for (int i = 0; i < 7; i++) Drift(m, new((i - 3) * wide * 0.14f, -6, -94 - 14 * MathF.Cos(i * 2)), 30 + 9 * Noise.Hash(i, seed, 5), 17, i);
        return m;
    }

    /// <summary>The seat of the lady of the ice, on steps that nobody swept; behind it her crown. It looks to -z.</summary>
    public static Part Seat()
    {
        var m = new Part("ice_throne_statue", Class.Obstacle) { Near = 2400, Shade = 120 };
        // The tops come at 1, 12, 23, 34 and 45, and the seat begins at 45. The fronts retreat by
        // 15 a step, while the backs stay almost in line.
        for (int i = 0; i < 5; i++)
            m.Block(Stuff.Jade, new(0, i * 11 - 10, i * 8), Vector3.Lerp(Deep, Clear, 0.3f + 0.15f * i), 2,
                new(88 - i * 13, i == 0 ? -14 : 0, 58 - i * 7),
                new(87 - i * 13, 11, 57 - i * 7));
        m.Block(Stuff.Jade, new(0, 45, 38), Clear, 2, new(24, 0, 18), new(23, 17, 17));
        m.Block(Stuff.Jade, new(0, 45, 57), Pale, 2, new(27, 0, 6), new(22, 70, 5), new(6, 104, 3));
        foreach (int x in new[] { -1, 1 })
        {
            m.Block(Stuff.Jade, new(x * 27, 45, 38), Pale, 1.5f, new(5, 0, 18), new(4.4f, 30, 17));
            for (int i = 0; i < 6; i++)
            {
                float a = 0.2f + i * 0.24f, length = 176 - i * 18;
                Spike(m, new(x * (12 + i * 8), 36, 70), new Vector3(x * MathF.Sin(a), MathF.Cos(a), 0.1f) * length, 9 - 0.8f * i);
            }
            for (int i = 0; i < 3; i++) Spike(m, new(x * (74 + i * 9), -8, -20 + i * 26), new(x * (5 + i * 4), 50 + 15 * i, 0), 7);
        }
        Spike(m, new(0, 60, 74), new(0, 172, 8), 12);
        m.Lamps.Add(new(0, 70, -6));
        return m;
    }

    /// <summary>A lantern that burns cold.</summary>
    public static Part Light()
    {
        var m = new Part("ice_lamp", Class.Obstacle) { Shade = 9, Seen = 2400 };
        for (int i = 0; i < 4; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / 4 + 0.4f);
            Spike(m, new(x * 5, -5, z * 5), new(x * 3, 27 + 4 * (i % 2), z * 3), 2.6f);
        }
        // The flames get a Part of their own, so that the blue tint colours them and leaves the
        // ice alone.
        var fire = new Part();
        Den.Flames(fire, new(0, 17, 0), 6.6f, 3);
        m.Join(fire.Tinted(new(0.18f, 0.8f, 5)), Matrix4x4.Identity);
        m.Lamps.Add(new(0, 28, 0));
        return m;
    }
}
