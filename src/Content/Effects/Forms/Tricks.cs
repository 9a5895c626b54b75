/*
 * Builds the emitters for effects of stealth, charm and sound, and a few of earth and ice. Each
 * method is an iterator that takes one or two palettes and often begins with a ready effect, such
 * as Vanish or Impact, to which it adds its own signs. Nothing is shared between the methods;
 * within one, timing is tuned by life and delay, so a change to one number can pull its layers
 * apart. Touches such as Film and Drag work from the life and speeds that the emitter has when
 * they are called, so they must follow whatever sets those.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>What hides, charms, finds and makes forget. Starts on the ground unless said otherwise.</summary>
static class Tricks
{
    /// <summary>Mist that takes the anger out of all around: their thoughts drift off in spirals.</summary>
    public static IEnumerable<Emitter> Forget(Palette p)
    {
        foreach (var e in ElementHits.Vanish(p)) yield return e;
        // Three equal rings, 0.12 apart; the last is over at 1.14.
        for (int k = 0; k < 3; k++) yield return Floor("ring", 0.9f, Swell(p.Hot, p.Main, 1), Sizes((0, 8, 8), (1, 92, 92)), 0.5f, 0.12f * k).Hot();
        yield return Throw("spiral", 9, 16, 34, 170, 0.95f, Leaving(p), Sizes((0, 2, 2), (0.4f, 6, 6), (1, 8, 8)), 7).Hot().Drag()
            with { RotVel = 200 };
    }

    /// <summary>A hawk of wind spreads its wings, and its look sweeps over the land.</summary>
    public static IEnumerable<Emitter> HawksEye(Palette p)
    {
        const float time = 1.15f;
        foreach (var e in Waves.Search(p, 45, 0)) yield return e;
        // The dark painted bird is 6 % larger than the bright one that follows, which leaves a rim
        // around it. Both need the same life, height and speed, or the rim would slip.
        yield return Flare("phoenix", time, Held(p.Deep, 0.9f), Beats(1.06f), 22).Painted().Standing() with { Vel = new(0, 9, 0) };
        yield return Flare("phoenix", time, Leaving(p), Beats(1), 22).Hot().Standing() with { Vel = new(0, 9, 0) };

        // The width goes 6, 34, 24, 38, 46: the dip at 40 % of the life is the beat of the wings,
        // while the height hardly changes after the first spread.
        static ScaleKey[] Beats(float by) => Sizes((0, 6 * by, 12 * by), (0.2f, 34 * by, 30 * by), (0.4f, 24 * by, 31 * by), (0.6f, 38 * by, 32 * by),
            (1, 46 * by, 36 * by));
    }

    /// <summary>Leaves whirl up around somebody, and when they fall he is one of them.</summary>
    public static IEnumerable<Emitter> Disguise(Palette leaf, Palette dust)
    {
        foreach (var e in ElementHits.Vanish(dust)) yield return e;
        // Three strands 120 degrees apart on one orbit, the middle one of petals. Clearing ConeVel
        // leaves Vel to carry them upwards.
        for (int k = 0; k < 3; k++)
            yield return Throw(k == 1 ? "petal" : "leaf", 14, 0, 0, 0, 0.95f, Leaving(leaf), Sizes((0, 1.6f, 2), (0.4f, 3, 3.8f), (1, 2.4f, 3)), 1)
                .Painted() with { OrbitRadius = 6, OrbitDeg = 120 * k, OrbitSpeedDeg = 430, Vel = new(2, 20, 0), ConeVel = null, RotVel = 240,
                EmitLife = 0.45f };
        // Falls from 16 to 8 in the first quarter, as if put on, and then settles at 9.
        yield return Flare("mask", 0.95f, Held(leaf.Hot, 1), Sizes((0, 16, 16), (0.25f, 8, 8), (1, 9, 9)), 17, 0.1f).Painted().Standing();
    }

    /// <summary>A few leaves go with him.</summary>
    public static IEnumerable<Emitter> InLeaves(Palette p)
    {
        yield return Floor("glow", 1.2f, Steady(p.Mist, 0.5f), Breathe(16, 18), 0.3f).Painted();
        // The same three strands as in Disguise, but slower and fewer, and with Stream, as they
        // have to go on while he walks.
        for (int k = 0; k < 3; k++)
            yield return Throw(k == 1 ? "petal" : "leaf", 6, 0, 0, 0, 1.7f, Leaving(p), Sizes((0, 1.2f, 1.5f), (0.4f, 2.2f, 2.8f), (1, 1.6f, 2)), 2)
                .Painted().Stream() with { OrbitRadius = 6, OrbitDeg = 120 * k, OrbitSpeedDeg = 150, Vel = new(0.5f, 8, 0), ConeVel = null,
                RotVel = 130 };
    }

    /// <summary>Rings of sound that keep running out.</summary>
    public static IEnumerable<Emitter> Noise(Palette p)
    {
        for (int k = 0; k < 2; k++) yield return Floor("ring", 1.6f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 8, 8), (1, 44, 44)), 0.5f).Hot().Times(2)
            .Stream();
    }

    /// <summary>Hearts whirl around a head, and it is theirs. Starts at the chest; over within a moment.</summary>
    public static IEnumerable<Emitter> Charm(Palette p)
    {
        foreach (var e in WeaponHits.Gather(p)) yield return e;
        // The size goes 3, 12, 9, 12, which reads as one heartbeat within 0.6.
        yield return Flare("heart", 0.6f, Colours((0, p.Hot, 0), (0.15f, p.Main, 1), (0.87f, p.Main, 0.9f), (1, p.Main, 0)),
            Sizes((0, 3, 3), (0.3f, 12, 12), (0.5f, 9, 9), (1, 12, 12)), 3).Painted();
        yield return Throw("heart", 10, 9, 22, 360, 0.6f, Leaving(p), Sizes((0, 1.5f, 1.5f), (0.4f, 4, 4), (1, 3, 3))).Painted().Drag();
    }

    /// <summary>Notes spring from a blow of sound. Starts at the chest; over within a moment.</summary>
    public static IEnumerable<Emitter> Chord(Palette p)
    {
        foreach (var e in WeaponHits.Spark(p, 1.5f, 10, heavy: true)) yield return e;
        foreach (string sign in new[] { "note", "notes" })
            yield return Throw(sign, 5, 14, 32, 360, 0.6f, Leaving(p), Sizes((0, 2, 2), (0.4f, 6.5f, 6.5f), (1, 5, 5)), 3).Painted().Drag();
    }

    /// <summary>Ground that bursts open while the whole runs over the land.</summary>
    public static IEnumerable<Emitter> Furrow(Palette p)
    {
        yield return Floor("glow", 1.7f, Swell(p.Mist, p.Mist, 0.7f), Sizes((0, 16, 16), (1, 24, 24)), 0.2f).Painted();
        // The plates are up at 10 % of the life (0.17) and sink after 85 % (about 1.45). They
        // start 1 below the ground, which hides their lower edge.
        yield return Shape("plates", "stone", 1.7f, Debris(p), Solid((0, 5, 2, 5), (0.1f, 7, 14, 7), (0.85f, 8, 12, 8), (1, 8, 2, 8)), -1).Painted();
        yield return Throw("smoke", 14, 3, 9, 120, 0.7f, Puff(p.Mist, 0.8f), Grow(5, 15), 1.5f).Painted().Film() with { EmitLife = 1, LinkMode = 1 };
        yield return Throw("rock_b", 13, 14, 30, 50, 0.65f, Debris(p), Sizes((0, 3.4f, 3.4f)), 1).Painted().Fall(90)
            with { EmitLife = 1, LinkMode = 1, RotVel = 300 };
        // Twelve short cracks given off over 0.9 make up the furrow, instead of one long one.
        yield return Floor("crack", 0.9f, Colours((0, p.Deep, 0.9f), (0.86f, p.Deep, 0.7f), (1, p.Deep, 0)), Grow(9, 15), 0.3f).Painted().Times(12)
            with { EmitLife = 0.9f, LinkMode = 1 };
    }

    /// <summary>Strength is drawn together before a great blow.</summary>
    public static IEnumerable<Emitter> Strength(Palette p)
    {
        yield return Flare("glow", 0.95f, Swell(p.Deep, p.Mist, 0.6f), Sizes((0, 24, 30), (1, 16, 22)), 9).Painted();
        // Rings that close from 52 to 8, started 0.17 apart, so the last one arrives at 0.76.
        for (int k = 0; k < 3; k++)
            yield return Floor("ring", 0.42f, Kindling(p), Sizes((0, 52, 52), (1, 8, 8)), 0.5f, 0.17f * k).Hot();
        // The streaks start scattered in a wide space and Pull draws them to the middle, which
        // ParentPos sets 11 up, at the body. They get thinner and longer on the way.
        for (int k = 0; k < 2; k++)
            yield return Streaks("streak", 14, 0, 0, 0, 0.45f, Kindling(p), Sizes((0, 1.2f, 6), (1, 0.6f, 10)), 0, 0.1f * k).Within(24, 16, 24).Hot()
                .Pull(210) with { ParentPos = new(0, 11, 0), EmitLife = 0.4f };
        yield return Shape("helix", "sweep", 0.6f, Swell(p.Hot, p.Main, 1), Solid((0, 9, 20, 9), (1, 5, 24, 5)), 0, 0.25f, 160).Sliding().Hot();
        // The flash closes the build-up: it starts at 0.6, is largest at about 0.72, just as the
        // last ring arrives, and ends at 0.95 together with the glow.
        yield return Flare("glint", 0.35f, Flash(p.Hot, p.Main, 1), Sizes((0, 6, 6), (0.35f, 36, 36), (1, 10, 10)), 12, 0.6f).Hot();
    }

    /// <summary>One great crystal shoots up under somebody.</summary>
    public static IEnumerable<Emitter> IcePillar(Palette p)
    {
        // Overshoots to 36 at 0.12, settles at 32 by about 0.19, holds until 1.02 and then sinks
        // to 22. Both crystal layers use these keys, so they stay on top of each other.
        var grows = Solid((0, 8, 1, 8), (0.1f, 9.5f, 36, 9.5f), (0.16f, 9.5f, 32, 9.5f), (0.85f, 9.5f, 31, 9.5f), (1, 10, 22, 10));
        yield return Floor("frost", 1.3f, Colours((0, p.Hot, 0), (0.08f, p.Hot, 0.95f), (0.87f, p.Mist, 0.8f), (1, p.Mist, 0)), Grow(10, 36), 0.4f)
            .Painted();
        yield return Shape("crystals", "white", 1.2f, Colours((0, p.Main, 0.9f), (0.87f, p.Main.To(p.Deep, 0.2f), 0.9f), (1, p.Deep, 0)), grows)
            .Painted();
        // Bright at first, then down to 0.45 after a quarter of the life, so the pillar flashes as
        // it breaks out and the painted body shows afterwards.
        yield return Shape("crystals", "white", 1.2f, Colours((0, p.Hot, 1), (0.25f, p.Main, 0.45f), (0.87f, p.Main, 0.35f), (1, p.Deep, 0)), grows);
        foreach (var e in Impact(p, 1)) yield return e;
        yield return Streaks("shard", 12, 22, 52, 110, 0.65f, Splinter(p), Sizes((0, 2, 5), (0.2f, 3.6f, 9), (1, 2, 6)), 3).Painted().Fall(70);
        yield return Throw("glint", 12, 0, 0, 0, 0.5f, Swell(p.Hot, p.Main, 1), Sizes((0, 1, 1), (0.5f, 5.5f, 5.5f), (1, 1, 1)), 12, 0.2f)
            .Within(8, 14, 8).Hot() with { EmitLife = 0.7f };
    }
}
