using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Water that heals, cleans and revives. Starts on the ground.</summary>
static class Waters
{
    static IEnumerable<Emitter> Ripples(Palette p, float reach, int count = 3, float pause = 0.22f)
    {
        for (int k = 0; k < count; k++) yield return Floor("ring", 0.9f, Swell(p.Hot, p.Main, 1), Sizes((0, 5, 5), (1, reach, reach)), 0.5f,
            pause * k).Hot();
    }

    /// <summary>A spring rises around the body and falls back in drops.</summary>
    public static IEnumerable<Emitter> Spring(Palette p, string sign = "cross", float time = 1.6f)
    {
        foreach (var e in Blessings.Rising(p, sign, time)) yield return e;
        foreach (var e in Ripples(p, 32)) yield return e;
        yield return Streaks("drop", 14, 26, 38, 40, 0.95f, Colours((0, p.Hot, 1), (0.6f, p.Main.To(p.Hot, 0.5f), 1), (0.87f, p.Main, 0.9f),
            (1, p.Main, 0)), Sizes((0, 1, 1.7f), (1, 1.2f, 2.2f)), 2, 0.1f).OnRing(2, 5).Painted().Fall(66) with { EmitLife = 0.5f };
    }

    /// <summary>Petals and light wash everything bad off a body, and it sinks into the ground.</summary>
    public static IEnumerable<Emitter> Cleansing(Palette p, Palette stain)
    {
        foreach (var e in Blessings.Rising(p, "petal", 1.9f)) yield return e;
        yield return Floor("rune", 1.9f, Swell(p.Hot, p.Main, 1), Grow(10, 27), 0.45f, 0, 50).Hot();
        yield return Throw("wisp", 11, 2, 6, 180, 0.85f, Colours((0, stain.Main, 0), (0.15f, stain.Main, 0.95f), (0.87f, stain.Deep, 0.5f),
            (1, stain.Deep, 0)), Grow(5, 11), 12).OnRing(1, 4, 8).Painted().Film().Fall(34) with { RotVel = 120 };
        yield return Flare("glint", 0.6f, Flash(p.Hot, p.Main, 1), Sizes((0, 5, 5), (0.35f, 30, 30), (1, 8, 8)), 11, 0.55f).Hot();
        foreach (var e in Ripples(p, 40, 3, 0.3f)) yield return e;
    }

    /// <summary>A sanctuary opens: a wave runs out to its border, 60 away, and light springs up there.</summary>
    public static IEnumerable<Emitter> Sanctuary(Palette p)
    {
        yield return Floor("rune", 1.7f, Swell(p.Hot, p.Main, 1), Sizes((0, 10, 10), (0.3f, 60, 60), (1, 66, 66)), 0.45f, 0, 40).Hot();
        foreach (var e in Ripples(p, 136, 3, 0.16f)) yield return e;
        yield return Shape("tube", "beam", 1.1f, Swell(p.Main, p.Deep, 0.7f), Solid((0, 58, 2, 58), (0.4f, 59, 17, 59), (1, 60, 24, 60)), 0, 0.5f, 20)
            .Sliding();
        for (int k = 0; k < 2; k++)
            yield return Streaks("streak", 14, 6, 14, 4, 1, Swell(p.Hot, p.Main, 1), Sizes((0, 1.6f, 7), (0.4f, 3, 22), (1, 1, 26)), 8, 0.55f)
                .OnRing(57, 60).Hot() with { EmitLife = 0.2f, RotY = 13 * k };
        yield return Streaks("drop", 14, 26, 44, 50, 1, Splinter(p), Sizes((0, 1.4f, 2.2f), (1, 1.4f, 2.6f)), 2).OnRing(1, 6).Painted().Fall(70);
    }

    /// <summary>Somebody comes back to life in an opening flower of water.</summary>
    public static IEnumerable<Emitter> Rebirth(Palette p)
    {
        var opens = Solid((0, 2, 2, 2), (0.12f, 5, 17, 5), (0.4f, 15, 11, 15), (0.85f, 17.5f, 9.5f, 17.5f), (1, 19, 3, 19));
        yield return Shape("lotus", "white", 2.4f, Colours((0, p.Main, 0), (0.08f, p.Main.To(p.Deep, 0.3f), 0.9f),
            (0.87f, p.Main.To(p.Deep, 0.3f), 0.8f), (1, p.Deep, 0)), opens, 0.4f, 0, 12).Painted();
        yield return Shape("lotus", "white", 2.4f, Held(p.Main, 0.5f), opens, 0.5f, 0, 12).Hot();
        foreach (var e in Circles.Pillar(p, feathers: false, time: 2.3f, size: 0.9f)) yield return e;
        foreach (var e in Ripples(p, 56, 4, 0.4f)) yield return e;
    }

    /// <summary>An orb of healing water that sweeps through the air.</summary>
    public static IEnumerable<Emitter> Orb(Palette p)
    {
        const float time = 0.85f;
        yield return Flare("glow", time, Steady(p.Deep, 0.6f), Sizes((0, 11, 11))).Painted();
        yield return Ribbon("trail", 0.45f, Steady(p.Main, 1), 8).Hot();
        yield return Ribbon("trail", 0.4f, Steady(p.Hot, 1), 4).Hot();
        yield return Flare("bubble", time, Steady(p.Hot, 1), Breathe(7, 8)).Hot();
        yield return Flare("ball", time, Steady(p.Main, 0.9f), Breathe(8, 9.5f)).Hot();
        yield return Throw("drop", 12, 3, 8, 360, 0.4f, Ember(p.Hot, p.Main, 1, 0.7f), Sizes((0, 1.4f, 2), (1, 0.8f, 1.2f))).Painted().Fall(30)
            with { EmitLife = 0.7f, LinkMode = 1 };
        yield return Throw("glint", 10, 1, 5, 360, 0.4f, Flash(p.Hot, p.Main, 1), Sizes((0, 3, 3), (1, 0.6f, 0.6f))).Hot()
            with { EmitLife = 0.7f, LinkMode = 1 };
    }

    /// <summary>A cage of water closes around somebody and carries his strength off. Starts at the chest.</summary>
    public static IEnumerable<Emitter> Cage(Palette p)
    {
        yield return Flare("glow", 1, Swell(p.Deep, p.Mist, 0.6f), Sizes((0, 26, 26), (1, 22, 24))).Painted();
        yield return Flare("bubble", 1, Leaving(p), Sizes((0, 34, 34), (0.25f, 21, 23), (0.8f, 20, 22), (1, 27, 30))).Hot();
        for (int k = 0; k < 2; k++)
            yield return Shape("helix", "sweep", 0.85f, Swell(p.Hot, p.Main, 1), Solid((0, 11, 16, 11), (1, 7.5f, 18, 7.5f)), -8, 0.1f * k, -140)
                .Sliding().Hot() with { RotY = 180 * k };
        yield return Streaks("drop", 13, 3, 8, 60, 0.7f, Leaving(p), Sizes((0, 1.4f, 2.2f), (1, 1.4f, 2.8f)), 5, 0.25f).OnRing(3, 7, 6).Painted()
            .Fall(50) with { EmitLife = 0.25f };
        yield return Floor("ring", 0.7f, Swell(p.Hot, p.Main, 1), Sizes((0, 34, 34), (1, 8, 8)), -9.4f).Hot();
    }
}
