using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Effects that ride on a hand or a flying bolt. Forward is +z. "Trace" is what the element leaves behind.</summary>
static class Carried
{
    public sealed record Trace(string Picture, int Cols = 1, int Rows = 1);

    public static readonly Trace Flame = new("flame", 4, 4), Wisp = new("wisp", 4, 4), Arc = new("arc", 2, 2), Shard = new("shard"),
        Rock = new("rock_a"), Streak = new("streak");

    static Emitter Flickering(this Emitter e, Trace t) => e.Flicker(t.Cols, t.Rows, t.Cols * t.Rows / e.Life);

    /// <summary>Power gathering in a hand: motes are pulled in, the element licks around it.</summary>
    public static IEnumerable<Emitter> Hand(Palette p, Trace trace, float size = 1)
    {
        yield return Flare("glow", 1, Steady(p.Mist, 0.5f), Sizes((0, 7 * size, 7 * size))).Painted();
        yield return Flare("ball", 0.5f, Steady(p.Main, 0.9f), Breathe(6 * size, 7.2f * size)).Hot();
        yield return Flare("glint", 0.7f, Steady(p.Hot, 0.9f), Breathe(5 * size, 8 * size)).Hot() with { RotVel = 50 };
        yield return Streaks(trace.Picture, 6, 3, 6, 120, 0.5f, Colours((0, p.Hot, 0), (0.2f, p.Hot, 0.9f), (0.87f, p.Main, 0.5f), (1, p.Deep, 0)),
            Sizes((0, 2 * size, 2.4f * size), (1, 3.4f * size, 5 * size))).Hot().Flickering(trace).Stream();
        yield return Throw("ball", 10, 0, 0, 0, 0.6f, Colours((0, p.Main, 0), (0.3f, p.Main, 1), (0.87f, p.Hot, 1), (1, p.Hot, 0)),
            Sizes((0, 1.1f, 1.1f), (1, 0.5f, 0.5f))).Within(6 * size, 6 * size, 6 * size).Pull(28).Hot().Stream();
    }

    /// <summary>Licks along a blade, 9 units of it; the blade lies along z.</summary>
    public static IEnumerable<Emitter> Edge(Palette p, Trace trace)
    {
        yield return Along(Throw("glow", 6, 0, 0, 0, 0.8f, Swell(p.Main, p.Deep, 0.45f), Sizes((0, 4, 4), (1, 5, 5))));
        yield return Along(Streaks(trace.Picture, 9, 2, 5, 60, 0.45f, Ember(p.Hot, p.Main, 1, 0.4f), Sizes((0, 1.6f, 2.2f), (1, 2.8f, 4.4f))))
            .Hot().Flickering(trace);
        yield return Along(Throw("glint", 4, 0, 0, 0, 0.6f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 0.6f, 0.6f), (0.4f, 3, 3), (1, 0.6f, 0.6f)))).Hot();

        static Emitter Along(Emitter e) => e.Within(0.8f, 0.8f, 4.5f).Stream();
    }

    /// <summary>Pours forward out of the hands, wider and wider, and a little down: 90 units long.</summary>
    public static IEnumerable<Emitter> Stream(Palette p, Trace trace)
    {
        yield return Flare("glow", 1, Steady(p.Mist, 0.5f), Sizes((0, 12, 12))).Painted();
        yield return Flare("ball", 0.4f, Steady(p.Hot, 1), Breathe(7, 9)).Hot();
        yield return Forward(Shape("funnel", "beam", 0.5f, Steady(p.Deep, 0.8f), Solid((0, 5.5f, 96, 5.5f))).Sliding());
        yield return Forward(Shape("funnel", "sweep", 0.35f, Steady(p.Main, 1), Solid((0, 3.2f, 88, 3.2f)), 0, 0, 90).Sliding()).Hot();
        yield return Forward(Throw("glow", 30, 130, 170, 8, 0.56f, Colours((0, p.Mist, 0), (0.15f, p.Mist, 0.7f), (1, p.Mist, 0)),
            Grow(9, 36)).Stream())
            .Painted();
        yield return Forward(Streaks(trace.Picture, 70, 125, 175, 10, 0.56f, Colours((0, p.Hot, 0), (0.06f, p.Hot, 1), (0.45f, p.Main, 1),
            (0.87f, p.Deep, 0.8f), (1, p.Deep, 0)), Sizes((0, 4, 8), (0.4f, 13, 22), (1, 22, 32))).Stream()).Hot().Flickering(trace);
        yield return Forward(Streaks("spark", 30, 120, 190, 18, 0.6f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 1, 4), (1, 0.4f, 1))).Stream()).Hot();

        static Emitter Forward(Emitter e) => e with { RotX = 96 };
    }

    /// <summary>Bright head, ribbons behind, sparks left in the air.</summary>
    public static IEnumerable<Emitter> Bolt(Palette p, Trace trace)
    {
        yield return Flare("glow", 1, Steady(p.Mist, 0.55f), Sizes((0, 10, 10))).Painted();
        yield return Ribbon("trail", 0.45f, Steady(p.Main, 1), 7).Hot() with { EmitCount = 2 };
        yield return Ribbon("trail", 0.3f, Steady(p.Hot, 1), 3).Hot();
        yield return Flare("ball", 0.4f, Steady(p.Main, 1), Breathe(9, 10)).Hot();
        yield return Flare("glint", 0.5f, Steady(p.Hot, 1), Breathe(10, 13)).Hot() with { RotVel = 90 };
        yield return Streaks(trace.Picture, 9, 12, 26, 22, 0.42f, Colours((0, p.Hot, 0), (0.12f, p.Hot, 1), (0.5f, p.Main, 0.9f),
            (0.87f, p.Deep, 0.5f), (1, p.Deep, 0)), Sizes((0, 4, 5), (0.4f, 6, 9), (1, 4, 10))).Hot().Flickering(trace).Stream() with
        {
            RotX = -90
        };
        yield return Streaks("spark", 14, 2, 7, 360, 0.55f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 0.8f, 1.6f), (1, 0.3f, 0.6f))).Hot()
            .Fall(14).Stream() with
        {
            LinkMode = 1
        };
    }
}
