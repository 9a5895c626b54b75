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
            Sizes((0, 7 * size, 7 * size), (0.15f, 16 * size, 16 * size), (1, 7 * size, 7 * size))).Hot();
        yield return Streaks("streak", streaks, 22 * size, 48 * size, 360, 0.3f, Flash(p.Hot, p.Main, 1),
            Sizes((0, 1.4f, 4 * size), (0.3f, 1.7f, 12 * size), (1, 0.3f, 6 * size))).Hot().Drag();
        yield return Streaks("spark", 12, 12 * size, 34 * size, 360, 0.45f,
            Colours((0, p.Hot, 1), (0.5f, p.Main, 1), (0.87f, p.Deep, 0.8f), (1, p.Deep, 0)), Sizes((0, 0.9f, 3), (1, 0.4f, 1.2f))).Hot()
            .Fall(110);
        if (!heavy) yield break;
        yield return Flare("rays", 0.3f, Flash(p.Hot, p.Main, 0.8f), Grow(9 * size, 17 * size));
        yield return Flare("shock", 0.2f, Flash(p.Main, p.Deep, 0.4f), Grow(5 * size, 14 * size));
    }

    /// <summary>Liquid struck out of a body: a spark, one small tear and a spray of fine drops. The body stays to be seen.</summary>
    public static IEnumerable<Emitter> Splatter(Palette p, float size = 1)
    {
        yield return Flare("smoke", 0.26f, Colours((0, p.Main, 0.34f), (1, p.Deep, 0)), Grow(3 * size, 8 * size)).Painted().Film();
        yield return Flare("splash", 0.32f, Colours((0, p.Main, 1), (0.7f, p.Main, 0.9f), (1, p.Deep, 0)), Grow(5 * size, 13 * size))
            .Painted().Film();
        yield return Drops(14, 9, 26, 0.36f, 0.7f, 1.5f);
        yield return Drops(7, 14, 34, 0.44f, 1, 2.4f);
        yield return Flare("glint", 0.2f, Flash(p.Hot, p.Main, 1), Sizes((0, 4, 4), (0.3f, 12 * size, 12 * size), (1, 3, 3))).Hot();

        Emitter Drops(int count, float slow, float fast, float life, float width, float length) =>
            Streaks("spatter", count, slow * size, fast * size, 360, life, Colours((0, p.Main, 1), (0.8f, p.Main, 1), (1, p.Deep, 0)),
                Sizes((0, width, length), (0.3f, width, length * 1.3f), (1, width * 0.6f, length * 0.6f))).Painted().Fall(130) with
            {
                RandScaleMin = 0.3f
            };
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

    /// <summary>One cut from head to foot.</summary>
    public static IEnumerable<Emitter> Split(Palette p) =>
    [
        .. Cut(p, "arc", 2), .. Spark(p, 1.1f, 8, heavy: true).Later(0.05f),
        Flare("streak", 0.4f, Flash(p.Hot, p.Main, 1), Sizes((0, 8, 20), (0.2f, 6, 46), (1, 1, 54)), 0, 0.04f).Standing().Hot(),
    ];

    /// <summary>A point goes through the body, along z.</summary>
    public static IEnumerable<Emitter> Pierce(Palette p)
    {
        foreach (var (picture, wide, tone) in new[] { ("streak", 7f, p.Hot), ("glow", 12f, p.Deep) })
            yield return Flare(picture, 0.36f, Flash(tone, p.Main, 1), Sizes((0, wide, 14), (0.2f, wide, 48), (1, wide * 0.2f, 58)))
                .Lit(picture == "streak") with
            {
                Billboard = false, Vbillboard = true, Vel = new(0, 0, -6)
            };
        for (int k = 0; k < 3; k++)
            yield return Flare("shock", 0.3f, Flash(p.Hot, p.Main, 1), Grow(4, 19 - 4 * k), 0, 0.04f * k).At(0, 0, -7 * k).Hot()
                with { Billboard = false, RotZ = 1 };
        foreach (var e in Spark(p, 1.2f, 10, heavy: true)) yield return e;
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
