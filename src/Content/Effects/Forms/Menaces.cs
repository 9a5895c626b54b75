/*
 * Stages boss attacks as short timelines: early emitters announce or gather, delayed ones strike
 * and throw up dust. Roar, Gale, Sandstorm, Spikes and Eruption time their blow by Lands, while
 * Rock and Shattered use a moment of their own and Paw strikes at once. Hail shows just the
 * falling block, and Shattered is the hit that goes with it. Paw, Rock, Eruption and Shattered
 * build on Kit.Impact. Numbers multiplied by reach or size grow with the attack; plain numbers do
 * not, so extreme values change the proportions.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>What the great bosses do, to be read from afar. Whatever starts on the ground breaks out as soon as the blow lands.</summary>
static class Menaces
{
    /// <summary>
    /// A new value moves the blow in every method that counts from it, but emitters with no delay
    /// or a fixed one stay where they are.
    /// </summary>
    const float Lands = 0.24f;   // seconds after the boss began

    /// <summary>A roar that is seen: rings run out from the mouth and over the ground.</summary>
    public static IEnumerable<Emitter> Roar(Palette p, float reach, string mark, float high = 20)
    {
        for (int k = 0; k < 3; k++)
        {
            // Gives 0.16, 0.25 and 0.34 s, so the rings start on both sides of the blow at 0.24.
            // The facing ring and the ground ring of a pass share the moment and leave as one
            // wave.
            float at = Lands - 0.08f + 0.09f * k;
            yield return Flare("shock", 0.34f, Flash(p.Hot, p.Main, 0.45f), Grow(10, reach * 1.7f), high, at).Hot();
            yield return Floor("shock", 0.4f, Flash(p.Hot, p.Main, 1), Grow(14, reach * 2.3f), 0.7f, at).Hot();
        }
        foreach (var (tone, paint) in new[] { (p.Deep, true), (p.Hot, false) })
            yield return Flare(mark, 0.52f, Flash(tone, p.Main, 1), Sizes((0, 18, 18), (0.2f, reach * 1.4f, reach * 1.4f),
                (1, reach * 1.5f, reach * 1.5f)),
                high, Lands - 0.05f).Lit(!paint);
        yield return Streaks("streak", 14, 60, 130, 360, 0.4f, Flash(p.Hot, p.Main, 1), Sizes((0, 2, 10), (0.4f, 3, 24), (1, 0.5f, 12)), high, Lands)
            .Hot();
        yield return Throw("smoke", 13, 30, 62, 170, 0.5f, Puff(p.Mist, 0.7f), Grow(8, 22), 3, Lands - 0.05f).Painted().Film().Drag();
    }

    /// <summary>Something evil gathers before a mouth and is about to fly.</summary>
    public static IEnumerable<Emitter> Gathering(Palette p, Carried.Trace trace, float size = 1)
    {
        // Glow and ball last this long and the rest is fitted to it: the rings end at 0.6 and
        // 0.85, the glint at 0.92, the last streaks near 0.12 + 0.35 + 0.5 = 0.97. A longer
        // gathering needs those moved too.
        const float time = 0.95f;
        yield return Flare("glow", time, Swell(p.Mist, p.Mist, 0.9f), Grow(10 * size, 30 * size)).Painted();
        yield return Flare("ball", time, Colours((0, p.Main, 0), (0.2f, p.Main, 0.9f), (0.87f, p.Hot, 1), (1, p.Hot, 0)),
            Sizes((0, 2, 2), (0.8f, 17 * size, 17 * size), (1, 24 * size, 24 * size))).Hot();
        yield return Flare("ring", 0.6f, Kindling(p), Sizes((0, 27 * size, 27 * size), (1, 6, 6))).Hot();
        yield return Flare("ring", 0.5f, Kindling(p), Sizes((0, 27 * size, 27 * size), (1, 6, 6)), 0, 0.35f).Hot();
        // The streaks start at rest and Pull draws them in. Box and pull both grow with size, so
        // the time needed stays the same: taken as an acceleration, 190 covers 24 units in √(48 /
        // 190), about 0.5 s, which is the life. Flicker's factor 2 is 1 / 0.5, one play of the
        // sheet.
        for (int k = 0; k < 2; k++)
            yield return Streaks(trace.Picture, 14, 0, 0, 0, 0.5f, Kindling(p), Sizes((0, 5 * size, 7 * size), (1, 2, 5)), 0, 0.12f * k)
                .Within(24 * size, 24 * size, 24 * size).Hot().Pull(190 * size).Flicker(trace.Cols, trace.Rows, trace.Cols * trace.Rows * 2)
                with { EmitLife = 0.35f };
        yield return Flare("glint", 0.3f, Flash(p.Hot, p.Main, 1), Sizes((0, 10, 10), (0.4f, 44 * size, 44 * size), (1, 14, 14)), 0, 0.62f).Hot();
    }

    /// <summary>A burning skull that flies, and stays for a moment where it hits.</summary>
    public static IEnumerable<Emitter> Curse(Palette p)
    {
        yield return Flare("glow", 0.9f, Swell(p.Mist, p.Mist, 0.9f), Sizes((0, 24, 24), (1, 28, 28))).Painted();
        yield return Ribbon("trail", 0.45f, Steady(p.Main, 1), 9).Hot() with { EmitCount = 2 };
        // Wisps and the flames below are released for 0.4 s and live 0.5 s, so the last go out at
        // 0.9 s together with the skull. With Throw's own window they would burst within 0.03 s.
        yield return Streaks("wisp", 12, 6, 16, 360, 0.5f, Flash(p.Hot, p.Main, 1), Grow(8, 20)).Hot().Film() with { EmitLife = 0.4f, RotVel = 140 };
        yield return Throw("flame", 10, 0, 0, 0, 0.5f, Auras.Licking(p), Sizes((0, 7, 7), (0.4f, 9, 13), (1, 5, 13)), 5).Within(3, 2, 3).Hot().Film()
            .Standing() with { EmitLife = 0.4f };
        yield return Flare("skull", 0.9f, Colours((0, p.Hot, 0.9f), (0.87f, p.Hot, 1), (1, p.Hot, 0)), Sizes((0, 12, 12), (1, 13, 13))).Painted();
        yield return Flare("gaze", 0.9f, Colours((0, p.Hot, 1), (0.87f, p.Hot, 1), (1, p.Hot, 0)), Sizes((0, 12, 12), (1, 13, 13))).Hot();
    }

    /// <summary>Pours out of a mouth along z, wider and wider, for a second.</summary>
    public static IEnumerable<Emitter> Breath(Palette p, Carried.Trace trace)
    {
        yield return Flare("ball", 1, Swell(p.Hot, p.Main, 1), Sizes((0, 9, 9), (1, 16, 16))).Hot();
        // Five waves make one stream: each is released for 0.2 s and the next starts after 0.12 or
        // 0.13 s, so they overlap without a gap. The last flames start at 0.52, are all out by
        // 0.72 and end near 1.32 s.
        for (int k = 0; k < 5; k++)
        {
            yield return Forward(Throw("glow", 9, 90, 130, 15, 0.55f, Colours((0, p.Mist, 0), (0.15f, p.Mist, 0.75f), (1, p.Mist, 0)), Grow(12, 44),
                0, 0.12f * k)).Painted() with { EmitLife = 0.2f };
            yield return Forward(Streaks(trace.Picture, 14, 95, 140, 17, 0.6f, Blaze(p), Sizes((0, 7, 11), (0.4f, 19, 28), (1, 30, 38)), 0,
                0.13f * k)).Lit(k % 2 == 0).Film() with { EmitLife = 0.2f };
        }
        yield return Forward(Streaks("spark", 14, 90, 160, 26, 0.6f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 1.4f, 6), (1, 0.5f, 1.5f)))).Hot()
            with { EmitLife = 0.6f };

        // Tips the upright cone towards z. 90 degrees would be level; the 7 more lower the stream
        // by about 0.12 for each unit forward, some 5 units at a distance of 40.
        static Emitter Forward(Emitter e) => e with { RotX = 97 };
    }

    /// <summary>Three strokes of a paw that tear up the ground before it.</summary>
    public static IEnumerable<Emitter> Paw(Palette p)
    {
        yield return Floor("claws", 0.9f, Colours((0, p.Deep, 1), (0.86f, p.Deep, 0.9f), (1, p.Deep, 0)),
            Sizes((0, 30, 20), (0.1f, 36, 46), (1, 36, 46)), 0.4f).Painted();
        yield return Floor("claws", 0.45f, Flash(p.Hot, p.Main, 1), Sizes((0, 30, 20), (0.2f, 36, 46), (1, 37, 48)), 0.5f).Hot();
        yield return Flare("claws", 0.4f, Flash(p.Hot, p.Main, 1), Sizes((0, 20, 26), (0.2f, 34, 42), (1, 38, 48)), 13).Hot();
        foreach (var e in Impact(p, 1.2f)) yield return e;
        yield return Throw("rock_a", 11, 26, 54, 90, 0.9f, Debris(p), Sizes((0, 5, 5), (1, 3.4f, 3.4f)), 1).Painted().Fall(110) with { RotVel = 380 };
        yield return Throw("smoke", 12, 14, 32, 165, 0.95f, Puff(p.Mist, 0.75f), Grow(7, 20), 2).Painted().Film().Drag();
    }

    /// <summary>A rock falls from above or breaks out of the ground; one of several.</summary>
    public static IEnumerable<Emitter> Rock(Palette p, Palette heat, bool falls)
    {
        const float lands = 0.3f;
        // The breakout below starts from this moment: 0.3 s when the rock falls, a value separate
        // from the class's Lands (0.24), or 0.05 s when it comes out of the ground.
        float at = falls ? lands : 0.05f;
        if (falls)
        {
            yield return Floor("glow", lands, Colours((0, p.Mist, 0), (0.9f, 0x101010, 0.9f), (1, 0x101010, 0)), Sizes((0, 8, 8), (1, 28, 28)), 0.3f)
                .Painted();
            // Rock and comet start 66 high and drop 62 in their life of 0.3 s, about 207 a second,
            // so they end 4 above the origin just as the breakout starts. Both need the same Vel
            // to stay together.
            foreach (var (picture, tone, wide, tall) in new[] { ("comet", heat.Main, 22f, 46f), ("rock_a", p.Main, 14f, 14f) })
                yield return Flare(picture, lands, Colours((0, tone, 0), (0.1f, tone, 1), (1, tone, 1)), Sizes((0, wide, tall)), 66)
                    .Lit(picture == "comet") with { Billboard = false, Vbillboard = true, Vel = new(0, -62 / lands, 0) };
        }
        yield return Floor("rift", 1, Colours((0, heat.Main, 1), (0.87f, heat.Deep, 0.9f), (1, heat.Deep, 0)), Grow(12, 34), 0.4f, at).Painted();
        // A later start shortens the life: 0.95 − 0.18 = 0.77 s after a fall, 0.92 s otherwise, so
        // the ends stay close, at 1.07 and 0.97 s. The height shoots to 22, settles at 18 and
        // sinks to 2.
        yield return Shape("plates", "stone", 0.95f - at * 0.6f, Colours((0, p.Hot.To(p.Main, 0.3f), 1), (0.88f, p.Hot.To(p.Main, 0.3f), 1),
            (1, p.Deep, 0)), Solid((0, 9, 1, 9), (0.1f, 13, 22, 13), (0.16f, 13, 18, 13), (0.8f, 13, 17, 13), (1, 13, 2, 13)), 0, at).Painted();
        foreach (var e in Impact(heat, 0.95f, at)) yield return e;
        yield return Throw("rock_b", 10, 28, 58, 70, 0.8f, Debris(p), Sizes((0, 5, 5), (1, 3.4f, 3.4f)), 1, at).Painted().Fall(115)
            with { RotVel = 400 };
    }

    /// <summary>Vines that whip out of an arm along z.</summary>
    public static IEnumerable<Emitter> Vines(Palette p)
    {
        // Each pass moves its crescents on: height 4, 1, −2, distance 8, 12, 16, tilt 40, 74, 108
        // degrees, so the vines fan out. The with block comes last and replaces any Vel and RotX
        // that Crescent set.
        for (int k = 0; k < 3; k++)
            foreach (var e in Circles.Crescent(p, 30, 62 - 6 * k, 0, 0.25f + 0.1f * k)) yield return e.At(0, 4 - 3 * k, 8 + 4 * k)
                with { Vel = new(0, 0, 44), RotX = 40 + 34 * k };
        yield return Flare("ball", 0.5f, Swell(p.Hot, p.Main, 1), Sizes((0, 3, 3), (0.8f, 17, 17), (1, 22, 22))).Hot();
        foreach (string picture in new[] { "leaf", "petal" })
            yield return Streaks(picture, 14, 50, 100, 60, 0.6f, Splinter(p), Sizes((0, 2, 2.6f), (1, 4, 5)), 0, 0.25f).Painted()
                with { RotX = 95, RotVel = 200 };
    }

    /// <summary>A wind as green as the forest coils up around it and throws everybody out.</summary>
    public static IEnumerable<Emitter> Gale(Palette p, Palette dust, string picture, float reach)
    {
        // Four helices a quarter turn apart, each 0.12 s after the one before, the last ending at
        // 1.11 s. Each closes further than its forerunner: for a reach of 40, from 30 to 20, 17.6,
        // 15.2 and 12.8.
        for (int k = 0; k < 4; k++)
            yield return Shape("helix", "sweep", 0.75f, Swell(p.Hot, p.Main, 1),
                Solid((0, reach * 0.75f, 10, reach * 0.75f), (1, reach * (0.5f - 0.06f * k), 46, reach * (0.5f - 0.06f * k))), 0, 0.12f * k, 160)
                .Sliding().Hot() with { RotY = 90 * k };
        for (int k = 0; k < 2; k++)
            yield return Throw(picture, 14, 0, 0, 0, 0.9f, Leaving(p), Sizes((0, 2, 2), (0.4f, 6, 6), (1, 4, 4)), 2, 0.06f * k).Painted()
                with { OrbitRadius = reach * 0.6f, OrbitDeg = 180 * k, OrbitSpeedDeg = 420, Vel = new(3, 34, 0), ConeVel = null, RotVel = 260,
                EmitLife = 0.4f };
        yield return Shape("funnel", "beam", 0.5f, Flash(p.Hot, p.Main, 1),
            Solid((0, 8, 34, 8), (0.4f, reach * 0.8f, 26, reach * 0.8f), (1, reach * 1.1f, 6, reach * 1.1f)), 0, Lands - 0.05f, 120).Sliding().Hot();
        yield return Throw("smoke", 14, 34, 66, 172, 0.5f, Puff(dust.Mist, 0.8f), Grow(9, 24), 3, Lands - 0.05f).Painted().Film().Drag();
        yield return Floor("shock", 0.45f, Flash(p.Hot, p.Main, 1), Grow(18, reach * 2.5f), 0.7f, Lands).Hot();
    }

    /// <summary>A whirlwind of sand.</summary>
    public static IEnumerable<Emitter> Sandstorm(Palette p, float reach)
    {
        const float time = 1.35f;
        // Nested funnels, from narrow, high and fast to wide, low and slow, the middle one turning
        // the other way. At a reach of 40 they measure 13.6 by 50, 22 by 40 and 32 by 26 at half
        // life.
        foreach (var (wide, high, spin) in new[] { (0.34f, 50f, 420f), (0.55f, 40f, -300f), (0.8f, 26f, 240f) })
            yield return Shape("funnel", "beam", time, Colours((0, p.Main, 0), (0.25f, p.Main, 0.95f), (0.87f, p.Deep, 0.8f), (1, p.Deep, 0)),
                Solid((0, reach * wide * 0.5f, 8, reach * wide * 0.5f), (0.5f, reach * wide, high, reach * wide),
                (1, reach * wide * 1.2f, high * 1.1f, reach * wide * 1.2f)), 0, 0, spin).Sliding().Painted();
        for (int k = 0; k < 3; k++)
            yield return Throw("smoke", 14, 0, 0, 0, 0.8f, Puff(p.Mist, 0.9f), Grow(10, 24), 4 + 11 * k, 0.05f * k).Painted().Film()
                with { OrbitRadius = reach * (0.3f + 0.18f * k), OrbitDeg = 120 * k, OrbitSpeedDeg = 330, Vel = new(6, 9, 0), ConeVel = null,
                EmitLife = 0.55f };
        yield return Throw("rock_b", 12, 0, 0, 0, 0.9f, Held(p.Deep, 1), Sizes((0, 3, 3)), 3).Painted()
            with { OrbitRadius = reach * 0.5f, OrbitSpeedDeg = 480, Vel = new(4, 30, 0), ConeVel = null, RotVel = 400, EmitLife = 0.4f };
        yield return Throw("smoke", 14, 34, 70, 172, 0.55f, Puff(p.Mist, 0.85f), Grow(10, 26), 3, Lands - 0.05f).Painted().Film().Drag();
        yield return Floor("shock", 0.45f, Flash(p.Hot, p.Main, 1), Grow(18, reach * 2.5f), 0.7f, Lands).Hot();
    }

    /// <summary>Spikes of ice or bone shoot up.</summary>
    public static IEnumerable<Emitter> Spikes(Palette p, float reach, string mesh, string shard, string floor)
    {
        Tone body = p.Main.To(p.Deep, 0.2f);
        yield return Floor(floor, 1.35f, Colours((0, p.Hot, 0), (0.3f, p.Hot, 0.8f), (0.87f, p.Mist, 0.8f), (1, p.Mist, 0)),
            Sizes((0, 10, 10), (0.6f, reach * 2, reach * 2), (1, reach * 2.1f, reach * 2.1f)), 0.5f).Painted();
        for (int k = 0; k < 2; k++)
        {
            // The second ring stands further out (0.87 instead of 0.45 × reach), is lower (30
            // instead of 34) and starts later (0.23 instead of 0.18 s), so the spikes run
            // outwards.
            float far = reach * (0.45f + 0.42f * k), high = 34 - 4 * k, at = Lands - 0.06f + 0.05f * k;
            var grows = Solid((0, far, 1, far), (0.14f, far, high * 1.12f, far), (0.22f, far, high, far), (0.86f, far, high, far),
                (1, far, high * 0.6f, far));
            // The caller's mesh appears in the outer pass alone; the inner one is crystals
            // whatever is passed.
            string shape = k == 0 ? "crystals" : mesh;
            yield return Shape(shape, "white", 0.62f, Colours((0, body, 0.95f), (0.88f, body, 0.95f), (1, body, 0)), grows, 0, at).Painted()
                with { RotY = 60 * k };
            yield return Shape(shape, "white", 0.62f, Colours((0, p.Hot, 1), (0.4f, p.Main, 0.4f), (0.88f, p.Main, 0.3f), (1, p.Main, 0)), grows, 0,
                at) with { RotY = 60 * k };
        }
        yield return Streaks(shard, 14, 40, 92, 100, 0.5f, Splinter(p), Sizes((0, 3, 7), (0.2f, 5, 13), (1, 3, 8)), 4, Lands).Painted().Fall(70);
        yield return Throw("smoke", 12, 20, 48, 172, 0.55f, Puff(p.Mist, 0.7f), Grow(8, 22), 3, Lands).Painted().Film().Drag();
        yield return Floor("shock", 0.45f, Flash(p.Hot, p.Main, 1), Grow(18, reach * 2.5f), 0.7f, Lands).Hot();
    }

    /// <summary>Fire breaks out of the ground.</summary>
    public static IEnumerable<Emitter> Eruption(Palette p, float reach, string ghost)
    {
        yield return Throw("flame", 14, 0, 0, 0, 0.55f, Blaze(p), Sizes((0, 4, 4), (0.4f, 7, 11), (1, 4, 10)), 5).OnRing(reach * 0.95f, reach * 1.05f)
            .Hot().Film().Standing() with { EmitLife = 0.45f };
        yield return Throw(ghost, 7, 0, 0, 0, 0.75f, Colours((0, p.Hot, 0), (0.25f, p.Hot, 0.95f), (0.87f, p.Hot, 0.9f), (1, p.Hot, 0)),
            Sizes((0, 3, 3), (0.6f, 8, 8), (1, 9, 9)), 3, 0.08f).OnRing(reach * 0.5f, reach * 0.8f).Painted().Standing()
            with { Vel = new(0, 26, 0), EmitLife = 0.1f };
        // Overlapping rings from the middle to the rim: for a reach of 50 they span 0 to 13, 11 to
        // 26, 22 to 39 and 33 to 52. Further out the top speed drops (76 to 52), the cone widens
        // (16 to 34) and the start is later (0.18 to 0.24 s).
        for (int k = 0; k < 4; k++)
            yield return Streaks("flame", 14, 34, 76 - 8 * k, 16 + 6 * k, 0.52f, Blaze(p), Sizes((0, 8, 9), (0.3f, 15, 26), (1, 10, 24)), 2,
                Lands - 0.06f + 0.02f * k).OnRing(reach * 0.22f * k, reach * 0.26f * (k + 1)).Lit(k != 1).Film();
        yield return Shape("funnel", "beam", 0.5f, Flash(p.Hot, p.Main, 1),
            Solid((0, 10, 30, 10), (0.4f, reach * 0.75f, 44, reach * 0.75f), (1, reach, 16, reach)), 0, Lands - 0.04f, 90).Sliding().Hot();
        // Caps Impact's lives of 0.55, 0.25, 0.55 and 0.9 s at 0.5, so its dust is gone soon after
        // 0.74 s instead of lingering.
        foreach (var e in Impact(p, 1.7f, Lands)) yield return e with { Life = MathF.Min(e.Life, 0.5f) };
        yield return Floor("shock", 0.45f, Flash(p.Hot, p.Main, 1), Grow(18, reach * 2.5f), 0.7f, Lands).Hot();
    }

    /// <summary>A block of ice that falls 26 units, with a tail of cold; its impact is the next one.</summary>
    public static IEnumerable<Emitter> Hail(Palette p)
    {
        // The block starts at 34 and covers 34 + 22 = 56 units in 0.3 s, about 187 a second, so it
        // ends 22 below the origin. Both pictures need the same speed or the tail leaves the
        // block.
        const float lands = 0.3f, from = 34;
        foreach (var (picture, tone, wide, tall) in new[] { ("comet", p.Main, 20f, 50f), ("shard", p.Hot, 9f, 22f) })
            yield return Flare(picture, lands, Colours((0, tone, 0), (0.12f, tone, 1), (1, tone, 1)), Sizes((0, wide, tall)), from)
                .Lit(picture == "comet") with { Billboard = false, Vbillboard = true, Vel = new(0, -(from + 22) / lands, 0) };
    }

    /// <summary>
    /// The hit that belongs to Hail: a ring closes from 34 to 8, and as it ends at 0.28 s, frost,
    /// crystals, shards and Impact start together. If both effects begin at once, that is 0.02 s
    /// before the block's life of 0.3 s is over.
    /// </summary>
    public static IEnumerable<Emitter> Shattered(Palette p)
    {
        const float at = 0.28f;
        yield return Floor("ring", at, Colours((0, p.Main, 0), (0.3f, p.Main, 1), (0.9f, p.Hot, 1), (1, p.Hot, 0)), Sizes((0, 34, 34), (1, 8, 8)),
            0.3f).Hot();
        yield return Floor("frost", 0.8f, Colours((0, p.Hot, 1), (0.87f, p.Mist, 0.8f), (1, p.Mist, 0)), Grow(12, 32), 0.2f, at).Painted();
        // Shared by both crystal layers so that they keep one outline. The ice is 19 high after
        // 0.12 × 0.75 = 0.09 s and still 11 at the end, so it goes by fading more than by sinking.
        var grows = Solid((0, 6, 2, 6), (0.12f, 8.5f, 19, 8.5f), (0.85f, 8.5f, 18, 8.5f), (1, 9, 11, 9));
        yield return Shape("crystals", "white", 0.75f, Colours((0, p.Main, 0.9f), (0.87f, p.Main, 0.85f), (1, p.Deep, 0)), grows, -1, at).Painted();
        yield return Shape("crystals", "white", 0.75f, Colours((0, p.Hot, 1), (0.3f, p.Main, 0.4f), (0.87f, p.Main, 0.3f), (1, p.Deep, 0)), grows, -1,
            at);
        yield return Streaks("shard", 12, 24, 56, 130, 0.6f, Splinter(p), Sizes((0, 2, 5), (0.2f, 4, 10), (1, 2, 6)), 2, at).Painted().Fall(80);
        foreach (var e in Impact(p, 0.9f, at)) yield return e;
    }
}
