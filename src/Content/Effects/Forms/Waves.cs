using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>
/// Waves that run over the ground: inwards to take something away, outwards to find something. Height is that of the effect above the ground.
/// </summary>
static class Waves
{
    public static IEnumerable<Emitter> Drain(Palette p, float reach, float height)
    {
        yield return Flare("glow", 1.1f, Swell(p.Mist, p.Deep, 0.6f), Sizes((0, reach * 2.4f, reach * 2), (1, reach, reach))).Painted();
        for (int k = 0; k < 3; k++)
            yield return Floor("ring", 0.6f, Colours((0, p.Deep, 0), (0.3f, p.Main, 0.9f), (0.87f, p.Hot, 0.8f), (1, p.Hot, 0)),
                Sizes((0, reach * 2.6f, reach * 2.6f), (1, 3, 3)), 0.5f - height, 0.22f * k).Hot();
        yield return Throw("ball", 14, 0, 0, 0, 0.7f, Colours((0, p.Main, 0), (0.15f, p.Main, 1), (0.87f, p.Hot, 0.9f), (1, p.Hot, 0)),
            Sizes((0, 3, 3), (1, 1.2f, 1.2f))).OnRing(reach * 0.7f, reach, 4).Hot().Pull(reach * 3.4f) with
        {
            EmitLife = 0.5f
        };
        yield return Streaks("streak", 12, 0, 0, 0, 0.6f, Colours((0, p.Main, 0), (0.2f, p.Main, 0.8f), (0.87f, p.Hot, 0.8f), (1, p.Hot, 0)),
            Sizes((0, 1, 3), (1, 0.6f, 7))).OnRing(reach * 0.7f, reach, 6).Hot().Pull(reach * 4.5f) with
        {
            EmitLife = 0.5f
        };
        yield return Flare("ball", 0.5f, Flash(p.Hot, p.Main, 0.9f), Grow(4, reach * 1.2f), 0, 0.7f).Hot();
    }

    public static IEnumerable<Emitter> Search(Palette p, float reach, float height)
    {
        yield return Flare("glow", 1.9f, Swell(p.Main, p.Deep, 0.35f), Sizes((0, 16, 24), (1, 22, 30))).Painted();
        yield return Floor("seal", 1.9f, Swell(p.Hot, p.Main, 0.9f), Grow(6, 20), 0.4f - height, 0, 90).Hot();
        for (int k = 0; k < 3; k++)
        {
            yield return Floor("shock", 0.9f, Flash(p.Hot, p.Main, 0.5f), Grow(8, reach * 2), 0.5f - height, 0.4f * k).Hot();
            yield return Floor("ring", 0.9f, Flash(p.Hot, p.Main, 0.7f), Grow(8, reach * 2.2f), 0.6f - height, 0.4f * k + 0.06f).Hot();
        }
        yield return Flare("rays", 1.2f, Swell(p.Main, p.Deep, 0.5f), Grow(12, 34)) with { RotVel = 60 };
        yield return Throw("glint", 14, 20, 34, 300, 1, Flash(p.Hot, p.Main, 1), Sizes((0, 1, 1), (0.4f, 4, 4), (1, 0.5f, 0.5f))).Hot().Drag();
    }
}
