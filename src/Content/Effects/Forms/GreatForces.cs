/*
 * Builds the largest elemental effects as sequences of Emitter values. Each public method is an
 * iterator that takes its colours from a Palette and yields its layers one by one, so nothing is
 * made until a caller enumerates it. The methods share no state and can be called in any order.
 * Within a method the timing lies in the delay and life of each layer, not in the order of the
 * yields, and constants such as breaks, strikes and lands tie many layers to one moment. Key times
 * are fractions of a layer's life, so changing a life moves all its keys.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>What the elements do at their greatest. Everything starts on the ground in the middle of what it reaches.</summary>
static class GreatForces
{
    /// <summary>Ice grows outwards in rings until all is winter, and breaks.</summary>
    public static IEnumerable<Emitter> IceAge(Palette p)
    {
        // The moment of breaking, on the same clock as the delays below. The ground layers, the
        // lives of the rings and the final burst derive from it, while the falling frost and the
        // glints keep fixed times and must be moved by hand if this changes.
        const float breaks = 2.15f;
        Tone ice = p.Main.To(p.Deep, 0.25f);
        yield return Floor("glow", breaks + 0.5f, Swell(p.Deep, p.Mist, 0.6f), Grow(30, 92), 0.3f).Painted();
        // With a life of 2.55 the 0.86 key falls at about 2.19, so the frost on the ground holds
        // until just after the break and only then fades.
        yield return Floor("frost", breaks + 0.4f, Colours((0, p.Hot, 0), (0.05f, p.Hot, 0.7f), (0.86f, p.Mist, 0.5f), (1, p.Mist, 0)),
            Sizes((0, 14, 14), (0.35f, 78, 78), (1, 84, 84)), 0.4f).Painted();
        for (int ring = 0; ring < 3; ring++)
        {
            // Rings start at 0.04, 0.28 and 0.52, and life makes up the difference, so that they
            // all end together at breaks + 0.12. Widths come out as 11, 24 and 36, heights as 31,
            // 35 and 28.
            float at = 0.04f + 0.24f * ring, life = breaks - at + 0.12f, wide = ring == 0 ? 11 : 12 + 12f * ring, high = ring == 0 ? 31
                : 42 - 7f * ring;
            // The ice shoots up past its height, then settles: ring 1 reaches 37.8 at 0.09 of its
            // life and stands at 35 from 0.13. The key at 0.95 lies close to breaks, so it holds
            // its shape until then.
            var grows = Solid((0, wide * 0.7f, 1, wide * 0.7f), (0.09f, wide, high * 1.08f, wide), (0.13f, wide, high, wide),
                (0.95f, wide, high, wide), (1, wide * 1.05f, high * 0.8f, wide * 1.05f));
            string mesh = ring == 0 ? "crystals" : "peaks";
            // Two layers of the same mesh share grows, life, delay and RotY; if one of these
            // differed, they would come apart. The turn of 50 for each ring keeps the two rings of
            // peaks from lining up.
            yield return Shape(mesh, "white", life, Colours((0, ice, 0.85f), (0.94f, ice, 0.8f), (1, p.Hot, 0)), grows, 0, at).Painted()
                with { RotY = 50 * ring };
            yield return Shape(mesh, "white", life, Colours((0, p.Hot, 1), (0.2f, p.Main, 0.45f), (0.94f, p.Main, 0.4f), (1, p.Hot, 0)), grows, 0, at)
                with { RotY = 50 * ring };
            yield return Floor("shock", 0.5f, Flash(p.Hot, p.Main, 0.9f), Grow(wide, wide * 2.9f), 0.6f, at).Hot();
            yield return Throw("smoke", 11, 0, 0, 0, 1.3f, Puff(p.Mist, 0.55f), Grow(6, 15), 3, at).OnRing(wide * 0.9f, wide * 1.2f).Painted().Film()
                with { Vel = new(0, 4, 0) };
        }
        // Starts around a height of 34 and sinks 22 a second for 1.2 seconds, about 26 in all, so
        // most of the fall is seen before a flake fades.
        yield return Throw("frost", 14, 0, 0, 0, 1.2f, Ember(p.Hot, p.Main, 1, 0.6f), Sizes((0, 1.5f, 1.5f), (0.3f, 4, 4), (1, 3, 3)), 0, 0.4f)
            .Within(34, 10, 34).Hot() with { Pos = new(0, 34, 0), Vel = new(0, -22, 0), RotVel = 90, EmitLife = 1.3f };
        yield return Throw("glint", 14, 0, 0, 0, 0.5f, Swell(p.Hot, p.Main, 1), Sizes((0, 1, 1), (0.5f, 6, 6), (1, 1, 1)), 0, 0.5f).Within(26, 12, 26)
            .Hot() with { Pos = new(0, 12, 0), EmitLife = 1.5f };
        // It breaks.
        yield return Flare("frost", 0.4f, Flash(p.Hot, p.Main, 0.8f), Grow(20, 64), 14, breaks).Hot();
        yield return Floor("ring", 0.6f, Flash(p.Hot, p.Main, 1), Grow(20, 100), 0.7f, breaks).Hot();
        // The same burst of shards from two heights, so that the ice breaks along its height and
        // not just at its foot.
        foreach (float y in new[] { 5f, 15f })
            yield return Streaks("shard", 14, 26, 72, 360, 0.7f, Colours((0, p.Hot, 1), (0.6f, p.Main.To(p.Hot, 0.5f), 1), (0.87f, p.Main, 0.8f),
                (1, p.Main, 0)), Sizes((0, 3, 7), (0.15f, 5, 13), (1, 3, 8)), y, breaks).Within(22, 4, 22).Painted().Fall(40);
        yield return Throw("smoke", 12, 10, 34, 360, 0.9f, Puff(p.Mist, 0.6f), Grow(8, 20), 6, breaks).Within(18, 3, 18).Painted().Film().Drag();
    }

    /// <summary>Clouds gather, and a column of lightning stands between them and the ground.</summary>
    public static IEnumerable<Emitter> Thunder(Palette p)
    {
        // The column stands from strikes to ends, a life of 1.33. Moving either constant stretches
        // the column and its sparks, but the eight bolts keep their own spacing of 0.145, the last
        // starting at 1.435.
        const float strikes = 0.42f, ends = 1.75f, high = 64;
        yield return Floor("glow", ends + 0.4f, Swell(p.Mist, p.Mist, 0.9f), Grow(34, 76), 0.3f).Painted();
        yield return Floor("rune", ends, Swell(p.Main, p.Deep, 0.9f), Sizes((0, 50, 50), (0.2f, 34, 34), (1, 38, 38)), 0.4f, 0, 120).Hot();
        for (int k = 0; k < 2; k++)
            yield return Throw("smoke", 13, 0, 0, 0, 1.9f, Puff(p.Mist.To(p.Main, 0.12f + 0.1f * k), 0.9f), Grow(13, 26), 41 + 4 * k, 0.04f * k)
                .OnRing(5, 30 - 8 * k).Painted().Film() with { EmitLife = 0.25f };
        yield return Flare("arc", 0.35f, Flash(p.Hot, p.Main, 1), Grow(30, 52), 42, 0.12f).Hot().Flicker(2, 2, 20);
        // The column
        yield return Flare("streak", ends - strikes, Colours((0, p.Hot, 0), (0.06f, p.Hot, 1), (0.5f, p.Main.To(p.Hot, 0.5f), 0.9f),
            (0.87f, p.Main, 0.7f), (1, p.Deep, 0)), Sizes((0, 30, high * 1.7f), (0.15f, 20, high * 1.7f), (0.85f, 16, high * 1.7f),
            (1, 2, high * 1.7f)), high * 0.42f, strikes).Standing().Hot();
        // An inner and an outer tube turn against each other. Each comes in at twice its width,
        // closes to it within 0.08 of its life and thins to 0.5 at the end.
        foreach (var (wide, spin) in new[] { (4.2f, 300f), (8.5f, -220f) })
            yield return Shape("tube", "beam", ends - strikes, Colours((0, p.Hot, 1), (0.5f, p.Main, 1), (0.87f, p.Main, 0.7f), (1, p.Deep, 0)),
                Solid((0, wide * 2, high, wide * 2), (0.08f, wide, high, wide), (0.85f, wide, high, wide), (1, 0.5f, high, 0.5f)), 0, strikes, spin)
                .Sliding().Hot();
        for (int k = 0; k < 8; k++)
        {
            // The first bolt hits the middle, the others cycle through distances of 15.5, 22 and
            // 9. The step of 2.4 radians, about 137.5 degrees, spreads the hits around the circle
            // without a visible order.
            float at = strikes + 0.145f * k, far = k == 0 ? 0 : 9 + 6.5f * (k % 3);
            var (sin, cos) = MathF.SinCos(k * 2.4f);
            // Bolt is given no delay here, so it is set on the result. It must stay equal to the
            // delay of the arc and ball below, which mark the same spot on the ground.
            yield return ElementHits.Bolt(p, 0.3f, 26, 84, 22).At(cos * far, 41, sin * far) with { Delay = at };
            yield return Floor("arc", 0.4f, Flash(p.Hot, p.Main, 1), Grow(12, 27), 0, at).At(cos * far, 0.5f, sin * far).Hot().Flicker(2, 2, 16);
            if (k % 2 == 1) yield return Flare("ball", 0.22f, Flash(p.Hot, p.Main, 1), Grow(8, 18), 0, at).At(cos * far, 2, sin * far).Hot();
        }
        foreach (var e in Impact(p, 1.6f, strikes)) yield return e;
        for (int k = 0; k < 3; k++) yield return Floor("shock", 0.5f, Flash(p.Hot, p.Main, 0.9f), Grow(14, 74), 0.6f, strikes + 0.35f * k).Hot();
        // EmitLife is 1.13, which stops new sparks 0.2 before the column ends; the last ones,
        // living 0.5, outlast it a little.
        yield return Streaks("spark", 14, 26, 60, 120, 0.5f, Flash(p.Hot, p.Main, 1), Sizes((0, 1, 4.5f), (1, 0.4f, 1.5f)), 1, strikes).OnRing(0, 12)
            .Hot().Fall(90) with { EmitLife = ends - strikes - 0.2f };
    }

    /// <summary>A bird of fire rises out of a burning ring and spreads its wings.</summary>
    public static IEnumerable<Emitter> Phoenix(Palette p)
    {
        // The bird starts at rises and lives for flies, so it is gone at 2.3, shortly before the
        // glow on the ground at 2.4.
        const float rises = 0.3f, flies = 2;
        yield return Floor("glow", 2.4f, Swell(p.Deep, p.Mist, 0.75f), Grow(30, 72), 0.3f).Painted();
        yield return Floor("rune", 1.9f, Swell(p.Main.To(p.Hot, 0.3f), p.Deep, 1), Sizes((0, 10, 10), (0.14f, 42, 42), (1, 46, 46)), 0.4f, 0, 80)
            .Hot();
        for (int k = 0; k < 3; k++)
        {
            // Rings of flame at 12, 19 and 26, each lit 0.08 after the one inside it, so the fire
            // spreads outwards.
            float far = 12 + 7 * k;
            yield return Throw("flame", 14, 0, 0, 0, 0.8f, Blaze(p), Sizes((0, 7, 6), (0.35f, 10, 17 - 2 * k), (1, 6, 16)), 7, 0.08f * k)
                .OnRing(far - 1, far + 1).Lit(k != 1).Film().Standing() with { RotY = 25 * k, Vel = new(0, 5, 0), EmitLife = 0.75f };
        }
        foreach (var e in Impact(p, 1.3f, rises)) yield return e;
        // Its wings beat while it climbs.
        ScaleKey[] beats = Sizes((0, 8, 14), (0.14f, 46, 54), (0.26f, 38, 56), (0.4f, 54, 56), (0.54f, 42, 58), (0.68f, 58, 58), (0.82f, 46, 60),
            (1, 66, 64));
        // The layers of the bird are built from the same beats, so they flap in step. A beat is
        // only a change of width, such as 46, 38, 54, while the height hardly moves. This darker
        // layer is 1.07 times as large and shows as a rim around the bright one.
        yield return Bird("phoenix", Held(p.Deep, 0.95f), Grown(beats, 1.07f)).Painted();
        yield return Bird("phoenix", Colours((0, p.Hot, 0), (0.1f, p.Hot, 1), (0.5f, p.Main.To(p.Hot, 0.4f), 1), (0.87f, p.Main, 0.8f),
            (1, p.Deep, 0)), beats).Hot();
        yield return Bird("glow", Swell(p.Main, p.Deep, 0.6f), Grown(beats, 1.25f));
        // These sources do not climb with the bird: they stay at heights 20 and 27, on its path,
        // and trail fire for 1.1 seconds.
        for (int k = 0; k < 2; k++)
            yield return Streaks("flame", 14, 4, 12, 50, 0.6f, Blaze(p), Sizes((0, 4, 5), (0.4f, 7, 11), (1, 3, 10)), 0, rises + 0.15f + 0.05f * k)
                .Within(17, 4, 4).Hot().Film() with { Pos = new(0, 20 + 7 * k, 0), EmitLife = 1.1f };
        yield return Streaks("spark", 14, 22, 50, 60, 1.1f, Ember(p.Hot, p.Main), Sizes((0, 1.1f, 3.4f), (1, 0.4f, 1)), 4, rises).OnRing(2, 18).Hot()
            with { EmitLife = 1.3f };
        yield return Throw("feather", 12, 2, 8, 120, 1.6f, Leaving(p), Sizes((0, 2.5f, 2.5f), (1, 4, 4)), 0, 0.9f).Within(20, 6, 10).Fall(12)
            .Painted() with { Pos = new(0, 32, 0), RotVel = 90, EmitLife = 0.7f };
        yield return Floor("ring", 0.7f, Flash(p.Hot, p.Main, 1), Grow(20, 92), 0.6f, rises + 0.1f).Hot();

        // Gives all layers of the bird one life, delay, height and speed, without which they would
        // drift apart. At 10 a second for 2 seconds it climbs from 14 to 34.
        static Emitter Bird(string picture, ColorKey[] colour, ScaleKey[] size) =>
            Flare(picture, flies, colour, size, 14, rises).Standing() with { Vel = new(0, 10, 0) };
        // Scales width and height but keeps the key times, so that a grown copy beats in time with
        // its source.
        static ScaleKey[] Grown(ScaleKey[] keys, float by) => [.. keys.Select(k => k with { X = k.X * by, Y = k.Y * by })];
    }

    /// <summary>A flower of water opens, a fountain stands in it, and its rain falls on all around.</summary>
    public static IEnumerable<Emitter> WaterLily(Palette p)
    {
        const float time = 3;
        yield return Floor("glow", time, Swell(p.Deep, p.Mist, 0.6f), Grow(30, 72), 0.3f).Painted();
        yield return Floor("rune", time, Swell(p.Hot.To(p.Main, 0.4f), p.Main, 0.9f), Sizes((0, 10, 10), (0.2f, 48, 48), (1, 52, 52)), 0.4f, 0, 25)
            .Hot();
        yield return Floor("ring", time / 4, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 8, 8), (1, 70, 70)), 0.6f).Hot() with { LoopEmit = true };
        // First a narrow bud, 8 wide and 24 high, then a flat open flower, 24 wide and 17 high,
        // which sinks to 6 as it fades. Both lotus layers use it, the second lifted by 0.1.
        var opens = Solid((0, 2, 2, 2), (0.1f, 8, 24, 8), (0.3f, 24, 17, 24), (0.6f, 27, 15, 27), (0.9f, 28, 14, 28), (1, 30, 6, 30));
        yield return Shape("lotus", "white", time, Colours((0, p.Main, 0), (0.08f, p.Main.To(p.Deep, 0.35f), 0.9f),
            (0.87f, p.Main.To(p.Deep, 0.35f), 0.75f), (1, p.Deep, 0)), opens, 0.4f, 0, 10).Painted();
        yield return Shape("lotus", "white", time, Colours((0, p.Hot, 0), (0.08f, p.Main, 0.5f), (0.87f, p.Main, 0.4f), (1, p.Main, 0)), opens, 0.5f,
            0, 10).Hot();
        // Starts at 0.3 and lives 2.4, so the fountain is gone at 2.7, before the flower closes at
        // 3.
        yield return Shape("tube", "beam", time * 0.8f, Swell(p.Hot, p.Main, 0.9f),
            Solid((0, 2, 6, 2), (0.2f, 4.5f, 46, 4.5f), (0.8f, 4, 50, 4), (1, 0.5f, 54, 0.5f)), 0, 0.3f, 70).Sliding().Hot();
        // Each twist lives 0.95 but the next starts after 0.55, so they overlap by 0.4 and the
        // climb has no gap.
        for (int k = 0; k < 3; k++)
            yield return Shape("helix", "sweep", 0.95f, Swell(p.Hot, p.Main, 1), Solid((0, 9, 26, 9), (1, 6, 42, 6)), 2, 0.4f + 0.55f * k).Sliding()
                .Hot() with { RotY = 130 * k };
        for (int k = 0; k < 3; k++)   // up and out, and down again
            yield return Streaks("drop", 14, 44, 62, 44, 1.25f, Colours((0, p.Hot, 1), (0.6f, p.Main.To(p.Hot, 0.5f), 1), (0.87f, p.Main, 0.9f),
                (1, p.Main, 0)), Sizes((0, 1.6f, 2.6f), (1, 1.8f, 3.2f)), 6, 0.45f + 0.1f * k).Painted()
                with { ConeForce = new(-96, -66, 30), EmitLife = 1.2f };
        yield return Throw("glint", 14, 4, 12, 30, 1.1f, Ember(p.Hot, p.Main),
            Sizes((0, 0.6f, 0.6f), (0.3f, 5, 5), (0.6f, 2, 2), (0.8f, 4, 4), (1, 0.3f, 0.3f)), 2, 0.4f).OnRing(6, 26, 10).Hot()
            with { EmitLife = 1.7f };
        yield return Throw("petal", 10, 1, 4, 100, 1.9f, Held(p.Hot, 1), Sizes((0, 1.4f, 1.4f), (1, 2.2f, 2.2f)), 0, 0.8f).Within(24, 6, 24).Fall(9)
            .Painted() with { Pos = new(0, 30, 0), RotVel = 80, EmitLife = 0.4f };
    }

    /// <summary>A star falls out of the sky and leaves a burning crater.</summary>
    public static IEnumerable<Emitter> FallingStar(Palette p, Palette earth)
    {
        const float lands = 0.9f, crater = 46;
        // The speed that carries the star from its start to the middle in exactly lands: about
        // (51, -116, -29) a second. Move the start freely, and the star still arrives on time.
        Vector3 from = new(-46, 104, 26), way = -from / lands;
        yield return Floor("glow", lands, Colours((0, p.Mist, 0), (0.9f, p.Mist, 1), (1, p.Mist, 0)), Sizes((0, 14, 14), (1, 70, 70)), 0.3f)
            .Painted();
        yield return Floor("disc", lands, Colours((0, p.Main, 0), (0.2f, p.Main, 0.35f), (0.9f, p.Main, 0.7f), (1, p.Hot, 0)), Sizes((0, 62, 62)),
            0.45f, 0, 30).Hot();
        // Closes from 84 to 12 while the star falls, so it reaches its smallest at the impact.
        yield return Floor("ring", lands, Colours((0, p.Main, 0), (0.2f, p.Main, 1), (0.9f, p.Hot, 1), (1, p.Hot, 0)),
            Sizes((0, 84, 84), (1, 12, 12)), 0.5f).Hot();
        yield return Star("glow", p.Deep, 0.8f, 50, 60).Painted();
        yield return Star("comet", p.Main, 1, 44, 100).Hot();
        yield return Star("comet", p.Hot, 1, 24, 62).Hot();
        yield return Star("rock_a", p.Mist.To(p.Deep, 0.5f), 1, 15, 15).Painted();
        for (int k = 1; k < 8; k++)   // what it leaves in the air
        {
            // The same straight line and clock as the star: puff k appears at k / 8 of the way
            // when the star passes. For k = 4 that is (-23, 56, 13) at 0.45, with the same lift of
            // 4 that Star uses.
            var at = from * (1 - k / 8f);
            yield return Throw("smoke", 3, 1, 5, 360, 1.1f, Puff(p.Mist, 0.7f), Grow(8, 20), 0, lands * k / 8).At(at.X, at.Y + 4, at.Z).Painted()
                .Film();
        }
        // It lands.
        foreach (var e in Impact(p, 2.1f, lands)) yield return e;
        yield return Flare("rays", 0.4f, Flash(p.Hot, p.Main, 0.9f), Grow(30, 92), 14, lands);
        yield return Floor("rift", 2, Colours((0, p.Main, 1), (0.5f, p.Main, 1), (0.87f, p.Deep, 0.9f), (1, p.Deep, 0)), Grow(20, crater), 0.5f,
            lands).Painted();
        // The broken ground takes its colour from earth, as do the flying rocks; the rest of the
        // effect uses p.
        yield return Shape("plates", "stone", 1.9f, Colours((0, earth.Main, 1), (0.9f, earth.Main, 1), (1, earth.Deep, 0)),
            Solid((0, 16, 1, 16), (0.06f, 25, 22, 25), (0.1f, 25, 18, 25), (0.85f, 25, 17, 25), (1, 25, 2, 25)), 0, lands + 0.02f).Painted();
        // From a fast, narrow jet (26 to 58, cone 60) to a slow, wide one (16 to 40, cone 160),
        // which together fill the blast.
        for (int k = 0; k < 3; k++)
            yield return Streaks("flame", 14, 26 - 5 * k, 58 - 9 * k, 60 + 50 * k, 0.85f, Blaze(p), Sizes((0, 9, 10), (0.3f, 19, 26), (1, 14, 24)), 4,
                lands + 0.03f * k).Lit(k != 1).Film().Drag();
        for (int k = 0; k < 2; k++)
            yield return Throw("flame", 12, 0, 0, 0, 0.85f, Blaze(p), Sizes((0, 5, 5), (0.35f, 9, 13), (1, 5, 12)), 6, lands + 0.3f)
                .OnRing(3 + 12 * k, 13 + 10 * k).Hot().Film().Standing() with { Vel = new(0, 4, 0), EmitLife = 0.9f };
        foreach (string rock in new[] { "rock_a", "rock_b" })
            yield return Throw(rock, 12, 40, 86, 100, 1.1f, Debris(earth), Sizes((0, 6, 6), (1, 4, 4)), 3, lands).Painted().Fall(125)
                with { RotVel = 420 };
        yield return Throw("smoke", 13, 20, 46, 172, 1.5f, Puff(p.Mist, 0.8f), Grow(12, 30), 4, lands + 0.05f).Painted().Film().Drag();
        yield return Floor("ring", 0.7f, Flash(p.Hot, p.Main, 1), Grow(24, 118), 0.7f, lands).Hot();

        // Each layer flies from the same point at the same speed and lives just until lands, so
        // the layers stay together and vanish as the impact takes over. A single size key keeps
        // the size constant.
        Emitter Star(string picture, Tone tone, float alpha, float wide, float tall) =>
            Flare(picture, lands, Colours((0, tone, 0), (0.15f, tone, alpha), (1, tone, alpha)), Sizes((0, wide, tall)))
            .At(from.X, from.Y + 4, from.Z) with
        {
            Billboard = false, Vbillboard = true, Vel = way
        };
    }
}
