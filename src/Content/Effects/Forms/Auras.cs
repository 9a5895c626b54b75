using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Fire that lasts around a body and leaves it to be seen. Starts on the ground.</summary>
static class Auras
{
    /// <summary>Small flames in a circle on the ground, around the feet or on the rim of a sign.</summary>
    public static IEnumerable<Emitter> Tongues(Palette p, string way, float size = 1, float strength = 1)
    {
        for (int k = 0; k < 2; k++)
            yield return Throw("flame", 16, 0, 0, 0, 0.62f + 0.17f * k, Licking(p, strength),
                Sizes((0, 2.4f * size, 2.4f * size), (0.4f, 4.6f * size, 7 * size), (1, 3.4f * size, 8 * size)), 2.6f * size)
                .Lit(k == 0).Film().Standing().Stream() with
            {
                OrbitBan = way,
                RotY = 23 * k
            };
    }

    public static ColorKey[] Licking(Palette p, float strength = 1) =>
        Colours((0, p.Hot, 0), (0.14f, p.Hot.To(p.Main, 0.3f), strength), (0.5f, p.Main, strength), (0.87f, p.Deep, 0.7f * strength), (1, p.Deep, 0));

    /// <summary>Two comets race around the hips and leave flames behind them; the ground burns.</summary>
    public static IEnumerable<Emitter> Blazing(Palette p)
    {
        yield return Floor("glow", 1.1f, Steady(p.Deep, 0.55f), Breathe(19, 21), 0.3f).Painted();
        foreach (var e in Tongues(p, Ways.Feet, 0.9f)) yield return e;
        for (int k = 0; k < 2; k++)
        {
            Emitter Round(Emitter e) => e with { OrbitBan = Ways.Round, RotY = 180 * k, RotX = 12 - 24 * k, Pos = new(0, 8.5f + 2.5f * k, 0) };
            yield return Round(Flare("ball", 1.4f, Steady(p.Main, 1), Breathe(4.6f, 5.6f))).Hot();
            yield return Round(Ribbon("ribbon", 1.4f, Steady(p.Deep.To(p.Main, 0.6f), 0.9f), 1.3f));
            yield return Round(Throw("flame", 6, 0, 0, 0, 0.55f, Licking(p), Sizes((0, 4, 4.4f), (0.4f, 4, 6), (1, 2, 5)))).Hot().Film().Standing()
                .Stream();
        }
        yield return Streaks("spark", 10, 8, 17, 16, 1, Ember(p.Hot, p.Main), Sizes((0, 0.7f, 1.8f), (1, 0.4f, 0.8f)), 1).OnRing(4, 7).Hot().Stream();
    }

    /// <summary>A burning hoop that turns around the body.</summary>
    public static IEnumerable<Emitter> Hoop(Palette p)
    {
        const float height = 8;
        yield return Floor("glow", 1.1f, Steady(p.Deep, 0.45f), Breathe(18, 20), 0.3f).Painted();
        for (int k = 0; k < 3; k++)
        {
            Emitter Round(Emitter e) => e with { OrbitBan = Ways.Round, RotY = 120 * k, RotX = 14, Pos = new(0, height, 0) };
            yield return Round(Ribbon("ribbon", 1.4f, Steady(p.Deep.To(p.Main, 0.6f), 0.9f), 1.5f));
            yield return Round(Throw("flame", 6, 0, 0, 0, 0.6f, Licking(p, 0.9f), Sizes((0, 3.4f, 3.6f), (0.4f, 4.8f, 7), (1, 2.6f, 6)))).Hot().Film()
                .Standing().Stream();
        }
        yield return Streaks("spark", 8, 5, 12, 60, 0.9f, Ember(p.Hot, p.Main), Sizes((0, 0.6f, 1.6f), (1, 0.3f, 0.7f)), height).OnRing(6, 8).Hot()
            .Stream();
    }
}
