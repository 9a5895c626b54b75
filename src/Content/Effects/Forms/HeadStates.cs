/*
 * Builds effects that repeat for as long as a state lasts on a head, each method yielding its
 * Emitter layers lazily. To loop without a jump, single pictures use colours that stay steady and
 * sizes that are constant or return to their start, while small drifting things fade in and out
 * and are streamed. Heights are relative to the head, so negative ones lie below its anchor.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Loops above or around a head.</summary>
static class HeadStates
{
    /// <summary>Signs that circle above the head.</summary>
    public static IEnumerable<Emitter> Circling(Palette p, string sign, int count = 4, float radius = 4.6f, float size = 3)
    {
        yield return Floor("ring", 1, Steady(p.Main, 0.8f), Sizes((0, radius * 2.35f, radius * 2.35f)), 0, 0, 90);
        for (int k = 0; k < count; k++)
        {
            // Spreads the signs evenly: four stand at 0, 90, 180 and 270 degrees. With a count of
            // zero only the ring is yielded.
            float turn = 360f * k / count;
            // The glow needs the same angle and radius as its sign, or it would not stay behind
            // it.
            yield return Flare("ball", 1, Steady(p.Main, 0.55f), Sizes((0, size * 1.5f, size * 1.5f))) with { OrbitDeg = turn, OrbitRadius = radius };
            yield return Flare(sign, 1, Steady(p.Hot.To(p.Main, 0.45f), 1), Breathe(size, size * 1.15f)).Painted() with
            {
                OrbitDeg = turn,
                OrbitRadius = radius
            };
        }
    }

    /// <summary>Signs that drift up from the head one after the other.</summary>
    public static IEnumerable<Emitter> Drifting(Palette p, string sign)
    {
        const float size = 3;
        // A template that both layers copy, so glow and sign share start, speed and life and rise
        // as one. In 2 seconds they climb 9.6, from -1.5 to 8.1.
        var rise = new Emitter { Kind = "plate", Ybillboard = true, EmitCount = 3, Life = 2, Pos = new(0.6f, -1.5f, 0), Vel = new(0.5f, 4.8f, 0) };
        yield return rise with
        {
            Tex = "ball",
            ColorKeys = Ember(p.Main, p.Deep, 0.7f, 0.3f),
            ScaleKeys = Sizes((0, size, size), (1, size * 2.4f, size * 2.4f))
        };
        yield return rise with
        {
            Tex = sign,
            Blend = "alpha",
            ColorKeys = Colours((0, p.Hot, 0), (0.15f, p.Hot.To(p.Main, 0.4f), 1), (0.86f, p.Main, 0.9f), (1, p.Main, 0)),
            ScaleKeys = Sizes((0, size * 0.4f, size * 0.4f), (0.25f, size * 0.85f, size * 0.85f), (1, size * 1.25f, size * 1.25f)),
        };
        yield return Throw("glint", 5, 1, 3, 60, 1.1f, Swell(p.Hot, p.Main, 0.8f), Sizes((0, 0.6f, 0.6f), (0.4f, 2.4f, 2.4f), (1, 0.4f, 0.4f))).Hot()
            .Within(2.5f, 2, 2.5f).Stream();
    }

    /// <summary>One small sign that stays there, with a halo below it.</summary>
    public static IEnumerable<Emitter> Marked(Palette p, string sign)
    {
        const float size = 6;
        yield return Flare("ball", 1.6f, Steady(p.Main, 0.45f), Breathe(size * 1.5f, size * 1.7f));
        // Hangs at -3.6, just below the lower edge of a sign of size 6. All three layers live 1.6,
        // so they repeat in step.
        yield return Floor("ring", 1.6f, Steady(p.Main, 0.8f), Sizes((0, size, size)), -0.6f * size);
        yield return Flare(sign, 1.6f, Steady(p.Main.To(p.Hot, 0.4f), 1), Sizes((0, size, size))).Painted().Standing();
    }

    /// <summary>A cloud before the eyes.</summary>
    public static IEnumerable<Emitter> Veiled(Palette p)
    {
        yield return Throw("wisp", 7, 0.5f, 1.5f, 360, 1.4f, Puff(p.Mist, 0.95f), Grow(8, 14), -3.5f).Painted().Film().Within(2, 1, 2).Stream() with
        {
            RotVel = 70
        };
        // Turns against the first cloud and lives 1.1 instead of 1.4, so the two do not pulse
        // together.
        yield return Throw("wisp", 4, 0.5f, 1.5f, 360, 1.1f, Ember(p.Main, p.Deep, 0.8f, 0.3f), Grow(7, 12), -3.5f).Film()
            .Within(2, 1, 2).Stream() with
        {
            RotVel = -90
        };
        yield return Floor("ring", 1, Steady(p.Main, 0.7f), Sizes((0, 9, 9)), -2, 0, 120);
    }
}
