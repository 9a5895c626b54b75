/*
 * Builds the particle layers for two curses and one trap, coloured from a palette. The methods are
 * independent iterators: an emitter is made when the caller asks for the next one, and a second
 * enumeration makes new ones. Flat ground pictures come first, each a little higher than the one
 * before, and the rising or sinking particles follow. Blight and Weight stagger their parts with
 * start delays and cut emission short, while Trap has no delays and lets its particles stream for
 * as long as it waits.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Curses on somebody or on a field, and traps that wait for somebody.</summary>
static class Curses
{
    /// <summary>A whole field goes bad: a dark pool spreads, and something rises out of it. Starts on the ground.</summary>
    public static IEnumerable<Emitter> Blight(Palette p, string picture, bool film, float reach = 34, float time = 1.9f)
    {
        // The floor layers sit at 0.3, 0.4, 0.5 and 0.6, so that no two flat pictures share one
        // plane. Keep the steps when adding a layer.
        yield return Floor("glow", time, Swell(p.Mist, p.Mist, 0.95f), Grow(20, reach * 2.5f), 0.3f).Painted();
        yield return Floor("disc", time, Swell(p.Deep, p.Deep, 0.7f), Grow(12, reach * 2), 0.4f, 0, -15).Painted();
        yield return Floor("seal", time, Swell(p.Main.To(p.Hot, 0.3f), p.Main, 1), Grow(12, reach * 1.8f), 0.5f, 0, -40).Hot();
        yield return Floor("shock", 0.55f, Flash(p.Hot, p.Main, 1), Grow(8, reach * 2.3f), 0.6f).Hot();
        // Three rings that overlap slightly and start one after another, so the rot spreads
        // outwards. With reach 34 they cover 0 to 10.9, 10.2 to 21.8 and 20.4 to 32.6, with delays
        // of 0.05, 0.17 and 0.29.
        for (int k = 0; k < 3; k++)
        {
            var rising = Streaks(picture, 12, 8, 17, 14, 0.95f, Colours((0, p.Hot, 0), (0.15f, p.Hot.To(p.Main, 0.3f), 1), (0.5f, p.Main, 1),
                (0.87f, p.Main, 0.7f), (1, p.Deep, 0)), film ? Sizes((0, 5, 5), (0.35f, 9, 14), (1, 5, 14))
                : Sizes((0, 1.5f, 1.5f), (0.4f, 5.5f, 5.5f), (1, 4, 4)), film ? 4 : 2, 0.05f + 0.12f * k)
                .OnRing(reach * 0.3f * k, reach * 0.32f * (k + 1)).Standing() with { EmitLife = time * 0.35f };
            // A film picture gets its middle ring (k = 1) lit differently from the other two; a
            // still picture is painted on all three.
            yield return film ? rising.Lit(k != 1).Film() : rising.Painted();
        }
        yield return Throw("wisp", 12, 3, 8, 80, 1.2f, Puff(p.Deep, 0.85f), Grow(9, 20), 4, 0.1f).OnRing(4, reach * 0.9f).Painted().Film()
            with { RotVel = 70, EmitLife = time * 0.3f };
        yield return Streaks("spark", 12, 14, 34, 30, 0.9f, Ember(p.Hot, p.Main), Sizes((0, 0.9f, 3), (1, 0.4f, 1)), 2).OnRing(2, reach * 0.8f).Hot()
            with { EmitLife = time * 0.45f };
    }

    /// <summary>A sign appears over a body and presses its strength out of it. Starts 5 above the ground.</summary>
    public static IEnumerable<Emitter> Weight(Palette p, string sign)
    {
        yield return Flare("glow", 1.25f, Swell(p.Mist, p.Mist, 0.85f), Sizes((0, 18, 26), (1, 20, 28)), 5).Painted();
        yield return Flare("ball", 1.1f, Swell(p.Main, p.Deep, 0.8f), Sizes((0, 8, 8), (0.25f, 19, 19), (1, 14, 14)), 17).Hot()
            with { Vel = new(0, -7, 0) };
        yield return Flare(sign, 1.15f, Held(p.Hot, 1), Sizes((0, 20, 20), (0.2f, 10, 10), (0.85f, 9, 9), (1, 13, 5)), 17).Painted().Standing()
            with { Vel = new(0, -7, 0) };
        // Each ring starts at 12 and sinks 21 * 0.75 = 15.75 in its life. As the effect starts 5
        // above the ground, a ring ends about 1.25 above it, so a longer life or a faster fall
        // would push it under.
        for (int k = 0; k < 3; k++)
            yield return Floor("ring", 0.75f, Swell(p.Hot, p.Main, 1), Sizes((0, 9, 9), (1, 22, 22)), 12, 0.2f + 0.2f * k).Hot()
                with { Vel = new(0, -21, 0) };
        // The cone is removed so that the fixed downward velocity alone moves the streaks: 24 *
        // 0.55 = 13.2, which carries them from 13 to about the starting height.
        yield return Streaks("streak", 12, 0, 0, 0, 0.55f, Swell(p.Main, p.Deep, 1), Sizes((0, 1, 4), (0.4f, 2, 11), (1, 0.5f, 8)), 13, 0.2f)
            .OnRing(3, 7).Hot() with { Vel = new(0, -24, 0), ConeVel = null, EmitLife = 0.4f };
        yield return Throw("wisp", 8, 2, 6, 120, 0.8f, Puff(p.Deep, 0.9f), Grow(5, 13), -3, 0.25f).OnRing(2, 6).Painted().Film();
    }

    /// <summary>What waits on the ground for somebody to step on it: hardly to be seen, unless one knows.</summary>
    public static IEnumerable<Emitter> Trap(Palette p, string picture, bool film, float reach)
    {
        yield return Floor("glow", 2, Steady(p.Mist, 0.6f), Breathe(reach * 1.5f, reach * 1.6f), 0.3f).Painted();
        // A single size key keeps the seal at one size. Seal and rune turn in opposite directions,
        // 22 against -12.
        yield return Floor("seal", 8, Steady(p.Main, 0.5f), Sizes((0, reach * 1.1f, reach * 1.1f)), 0.4f, 0, 22).Hot();
        yield return Floor("rune", 8, Steady(p.Main, 0.22f), Sizes((0, reach * 1.7f, reach * 1.7f)), 0.45f, 0, -12).Hot();
        yield return Floor("ring", 1.8f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 4, 4), (1, reach * 1.9f, reach * 1.9f)), 0.5f).Hot();
        // The flag film picks sizes, start height and drawing together: a film grows taller than
        // wide, up to 4.4 by 6, while a still picture stays square.
        var rising = Throw(picture, 9, 2, 6, 20, 1.2f, Colours((0, p.Hot, 0), (0.15f, p.Hot.To(p.Main, 0.4f), 1), (0.87f, p.Main, 0.7f),
            (1, p.Deep, 0)), film ? Sizes((0, 2.6f, 2.6f), (0.4f, 4.4f, 6), (1, 2.4f, 6)) : Sizes((0, 0.8f, 0.8f), (0.4f, 2.6f, 2.6f), (1, 2, 2)),
            film ? 2.4f : 1).OnRing(2, reach * 0.55f).Stream();
        yield return film ? rising.Hot().Film().Standing() : rising.Painted();
        yield return Throw("wisp", 6, 0.5f, 2, 160, 2, Puff(p.Deep, 0.6f), Grow(6, 13), 1.5f).OnRing(3, reach * 0.6f).Painted().Film().Stream();
    }
}
