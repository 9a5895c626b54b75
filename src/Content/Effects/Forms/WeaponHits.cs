using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Hits by weapons. Everything at a hit must be over within 0.6 s.</summary>
static class WeaponHits
{
    /// <summary>Flash with a few long streaks and sparks that fall.</summary>
    public static IEnumerable<Emitter> Spark(Palette p, float size = 1, int streaks = 8, bool heavy = false)
    {
        yield return Flare("glow", 0.3f, Flash(p.Mist, p.Mist, 0.5f), Grow(6 * size, 14 * size)).Painted();
        yield return Flare("ball", 0.22f, Flash(p.Main, p.Deep, 0.9f), Grow(4 * size, 10 * size));
        yield return Flare("glint", 0.3f, Flash(p.Hot, p.Main, 1),
            Sizes((0, 7 * size, 7 * size), (0.15f, 20 * size, 20 * size), (1, 10 * size, 10 * size))).Hot();
        yield return Streaks("streak", streaks, 30 * size, 70 * size, 360, 0.34f, Flash(p.Hot, p.Main, 1),
            Sizes((0, 1.4f, 4 * size), (0.3f, 1.7f, 12 * size), (1, 0.3f, 6 * size))).Hot().Drag();
        yield return Streaks("spark", 14, 18 * size, 50 * size, 360, 0.6f,
            Colours((0, p.Hot, 1), (0.5f, p.Main, 1), (0.87f, p.Deep, 0.8f), (1, p.Deep, 0)), Sizes((0, 1.1f, 3.6f), (1, 0.5f, 1.6f))).Hot()
            .Fall(110);
        if (!heavy) yield break;
        yield return Flare("rays", 0.3f, Flash(p.Hot, p.Main, 0.8f), Grow(12 * size, 23 * size));
        yield return Flare("shock", 0.2f, Flash(p.Main, p.Deep, 0.4f), Grow(5 * size, 18 * size));
    }

    /// <summary>Liquid torn out of a body: a spray that bursts into drops, and what lands on the ground.</summary>
    public static IEnumerable<Emitter> Splatter(Palette p, float size = 1)
    {
        yield return Flare("smoke", 0.4f, Colours((0, p.Main, 0.5f), (1, p.Deep, 0)), Grow(4 * size, 10 * size)).Painted().Film();
        yield return Throw("splash", 2, 2, 6 * size, 360, 0.5f, Colours((0, p.Main, 1), (0.86f, p.Main, 0.95f), (1, p.Deep, 0)),
            Grow(9 * size, 24 * size)).Painted().Film();
        yield return Streaks("drop", 14, 14 * size, 40 * size, 360, 0.62f, Colours((0, p.Main, 1), (0.86f, p.Main, 1), (1, p.Deep, 0)),
            Sizes((0, 1.6f * size, 2.6f * size), (1, 0.8f * size, 2 * size))).Painted().Fall(120);
        yield return Floor("splat", 0.4f, Colours((0, p.Deep.To(p.Main, 0.4f), 0), (0.25f, p.Deep.To(p.Main, 0.4f), 0.9f), (0.86f, p.Deep, 0.8f),
            (1, p.Deep, 0)), Grow(8 * size, 12 * size), -8, 0.25f).Painted();
        yield return Flare("ball", 0.12f, Flash(p.Hot, p.Main, 0.7f), Grow(4, 8 * size));
    }

    /// <summary>A crescent cut into the air and the glint that runs along it; the caller rolls both about the view.</summary>
    public static IEnumerable<Emitter> Slash(Palette p)
    {
        foreach (var e in Cut(p, "arc", 1, 9.5f)) yield return e;
        yield return Flare("glint", 0.24f, Flash(p.Hot, p.Main, 1), Sizes((0, 7, 10), (1, 12, 16))).Hot();
    }

    /// <summary>The crescent with sparks where it meets the body. "arc" bulges to the right; "arc_rising" and "arc_falling" lie aslant.</summary>
    public static IEnumerable<Emitter> CutHit(Palette p, float size, string arc = "arc_falling") =>
        [.. Cut(p, arc, size), .. Spark(p, 0.7f * size, 5).Later(0.06f)];

    public static IEnumerable<Emitter> CrossedCuts(Palette p, float size) =>
    [
        .. Cut(p, "arc_falling", size), .. Cut(p, "arc_rising", size).Later(0.1f), .. Spark(p, 0.7f * size, 5).Later(0.06f)
    ];

    static IEnumerable<Emitter> Cut(Palette p, string arc, float size, float y = 0)
    {
        float r = 17 * size;
        yield return Blade(r * 1.05f, Colours((0, p.Mist, 0.7f), (0.5f, p.Mist, 0.5f), (1, p.Mist, 0)), 0).Painted();
        yield return Blade(r, Colours((0, p.Hot, 1), (0.45f, p.Hot.To(p.Main, 0.6f), 1), (0.75f, p.Main, 0.5f), (1, p.Deep, 0)), 0).Hot();
        yield return Blade(r * 1.12f, Colours((0, p.Main, 0.8f), (0.6f, p.Deep, 0.5f), (1, p.Deep, 0)), 0.03f);

        Emitter Blade(float radius, ColorKey[] colour, float delay) =>
            Shape(arc, "sweep", 0.42f, colour, Solid((0, radius * 0.92f, radius * 0.86f, 1), (1, radius * 1.08f, radius, 1)), y, delay).Sliding() with
            {
                Billboard = true
            };
    }

    /// <summary>Light that is drawn into a body and flares up: what flying orbs leave when they arrive.</summary>
    public static IEnumerable<Emitter> Gather(Palette p)
    {
        yield return Flare("ring", 0.3f, Flash(p.Hot, p.Main, 0.9f), Sizes((0, 14, 14), (1, 3, 3)));
        yield return Flare("glint", 0.4f, Flash(p.Hot, p.Main, 1), Sizes((0, 4, 4), (0.35f, 14, 14), (1, 4, 4)), 0, 0.08f).Hot();
        yield return Flare("ball", 0.4f, Flash(p.Main, p.Deep, 0.9f), Grow(4, 11), 0, 0.08f);
        yield return Throw("glint", 8, 6, 16, 360, 0.5f, Flash(p.Hot, p.Main, 1), Sizes((0, 2.6f, 2.6f), (1, 0.5f, 0.5f)), 0, 0.1f).Hot();
    }
}
