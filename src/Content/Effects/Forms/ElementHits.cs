/*
 * Builds the short bursts for hits by fire, ice, lightning, earth and dark, and two smoke effects,
 * Dust and Vanish. Each burst layers a wide glow, the body of the element, a quick flash and
 * flying rest, with lives from about 0.2 to 0.9, so that the flash is gone while the rest still
 * flies. The hits count heights from the chest and reach the floor through Ground; Dust and Vanish
 * put their floor layers at the starting point instead. The methods are iterators without shared
 * mutable state, and Lightning takes its stroke from Bolt.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Bursts of the elements at the point of a hit: flash, body of the element, rest.</summary>
static class ElementHits
{
    const float Ground = -8;   // hits start at the chest
    static readonly float[] UpperAndLower = [-0.4f, 0.5f];   // two sets, so that no side stays empty

    /// <summary>
    /// The size factor scales pictures and most speeds, but not counts, lives, the two heights of
    /// the flames or Ground. A fire of size 2 is therefore larger and thinner, not longer: its
    /// outer flames fly at 30 to 68 instead of 15 to 34.
    /// </summary>
    public static IEnumerable<Emitter> Fire(Palette p, float size = 1)
    {
        var burning = Colours((0, p.Hot, 0.9f), (0.3f, p.Main.To(p.Hot, 0.35f), 1), (0.87f, p.Deep.To(p.Main, 0.4f), 0.8f), (1, p.Deep, 0));
        yield return Flare("glow", 0.5f, Flash(p.Deep, p.Deep, 0.6f), Grow(10 * size, 19 * size)).Painted();
        yield return Throw("smoke", 7, 12, 22 * size, 130, 0.78f, Puff(p.Mist, 0.4f), Grow(4 * size, 10 * size), 2, 0.2f).Painted().Film().Drag();
        yield return Flare("ball", 0.2f, Flash(p.Hot, p.Main, 1), Grow(6 * size, 16 * size)).Hot();
        yield return Throw("flame", 6, 3, 7 * size, 360, 0.44f, burning,
            Sizes((0, 5 * size, 5 * size), (0.4f, 10 * size, 10 * size), (1, 11 * size, 11 * size))).Hot().Film();
        // Two sets of 8 make 16 flames, started at -0.4 and 0.5. They use the same colour keys as
        // the slow flames in the middle, so both read as one fire.
        foreach (float y in UpperAndLower)
            yield return Streaks("flame", 8, 15 * size, 34 * size, 360, 0.48f, burning,
                Sizes((0, 4 * size, 5 * size), (0.35f, 7.5f * size, 11 * size), (1, 7 * size, 11 * size)), y).Hot().Film().Drag();
        // The negative fall makes the sparks drift up, unlike the rocks in Earth, which get 105
        // and drop.
        yield return Streaks("spark", 14, 20 * size, 54 * size, 360, 0.6f, Flash(p.Hot, p.Main, 1), Sizes((0, 1, 2.6f), (1, 0.4f, 0.9f)))
            .Hot().Fall(-16).Drag();
        yield return Flare("rays", 0.24f, Flash(p.Hot, p.Deep, 0.7f), Grow(12 * size, 27 * size));
        yield return Floor("glow", 0.5f, Flash(p.Main, p.Deep, 0.6f), Grow(18 * size, 30 * size), Ground);
    }

    public static IEnumerable<Emitter> Ice(Palette p)
    {
        var cold = Colours((0, p.Hot, 1), (0.6f, p.Main.To(p.Hot, 0.5f), 1), (0.87f, p.Main, 0.8f), (1, p.Main, 0));
        yield return Flare("glow", 0.5f, Flash(p.Deep, p.Deep, 0.6f), Grow(9, 18)).Painted();
        yield return Throw("smoke", 7, 8, 20, 360, 0.62f, Puff(p.Mist, 0.6f), Grow(5, 11)).Painted().Film().Drag();
        yield return Flare("frost", 0.34f, Flash(p.Hot, p.Main, 0.75f), Grow(8, 21)).Hot();
        // The shards reach nearly full length, 8.5, after 15 percent of their life and hold it
        // until 60 percent, so they seem to shoot out at once and then hang as Drag slows them.
        foreach (float y in UpperAndLower)
            yield return Streaks("shard", 9, 18, 52, 360, 0.58f, cold, Sizes((0, 2, 4), (0.15f, 3.4f, 8.5f), (0.6f, 3.2f, 8), (1, 2, 5)), y).Painted()
                .Drag();
        yield return Flare("glint", 0.24f, Flash(p.Hot, p.Main, 1), Grow(9, 17)).Hot();
        // The size dips and comes back, 3 to 1.4 to 2.8, which makes each glint twinkle a second
        // time at 70 percent of its life, about 0.43 in.
        yield return Throw("glint", 12, 10, 32, 360, 0.62f, Flash(p.Hot, p.Main, 1),
            Sizes((0, 3, 3), (0.5f, 1.4f, 1.4f), (0.7f, 2.8f, 2.8f), (1, 0.5f, 0.5f))).Hot().Fall(30);
        yield return Floor("glow", 0.5f, Flash(p.Main, p.Deep, 0.45f), Grow(16, 27), Ground);
    }

    public static IEnumerable<Emitter> Lightning(Palette p, float size = 1)
    {
        yield return Flare("glow", 0.4f, Swell(p.Mist, p.Mist, 0.65f), Grow(9 * size, 17 * size)).Painted();
        // Bolt returns one emitter without a position, so the stroke is lifted here. The lift
        // grows with size like the height of the stroke, which keeps the two in proportion.
        yield return Bolt(p, 0.3f, 11 * size, 36 * size, 22).At(0, 13 * size, 0);
        yield return Flare("arc", 0.5f, Colours((0, p.Hot, 1), (0.5f, p.Main, 1), (1, p.Deep, 0)), Grow(8 * size, 16 * size), 0, 0.04f)
            .Hot().Flicker(2, 2, 18);
        yield return Flare("ball", 0.18f, Flash(p.Hot, p.Main, 1), Grow(5 * size, 12 * size)).Hot();
        yield return Streaks("spark", 13, 22 * size, 52 * size, 360, 0.45f, Flash(p.Hot, p.Main, 1), Sizes((0, 0.6f, 2.6f), (1, 0.25f, 1))).Hot()
            .Fall(110);
        yield return Floor("arc", 0.4f, Flash(p.Hot, p.Main, 0.9f), Grow(14 * size, 22 * size), Ground).Hot().Flicker(2, 2, 16);
        yield return Floor("glow", 0.4f, Flash(p.Main, p.Deep, 0.6f), Grow(18 * size, 28 * size), Ground);
    }

    /// <summary>One stroke from above that flares up twice.</summary>
    public static Emitter Bolt(Palette p, float life, float wide, float tall, float fps) => Flare("bolt", life,
        Colours((0, p.Hot, 1), (0.3f, p.Main.To(p.Hot, 0.4f), 1), (0.5f, p.Main, 0.5f), (0.6f, p.Main.To(p.Hot, 0.6f), 1), (1, p.Deep, 0)),
        Sizes((0, wide, tall))).Standing().Hot().Flicker(4, 1, fps);

    public static IEnumerable<Emitter> Earth(Palette p)
    {
        yield return Throw("smoke", 11, 10, 26, 170, 0.8f,
            Colours((0, p.Mist, 0), (0.15f, p.Mist, 0.85f), (0.86f, p.Mist.To(p.Deep, 0.3f), 0.25f), (1, p.Mist, 0)), Grow(5, 14), -4)
            .Painted().Film().Drag();
        // Two pictures with 7 pieces each give 14 rocks of mixed shape. They stay opaque until 85
        // percent of their life and then fade, so none vanishes at once in mid-air.
        foreach (string rock in new[] { "rock_a", "rock_b" })
            yield return Throw(rock, 7, 20, 46, 130, 0.75f, Colours((0, p.Main, 1), (0.85f, p.Main, 1), (1, p.Deep, 0)),
                Sizes((0, 3.8f, 3.8f), (1, 2.8f, 2.8f)), -4).Painted().Fall(105) with
            {
                RotVel = 400
            };
        yield return Flare("ball", 0.2f, Flash(p.Hot, p.Main, 0.8f), Grow(4, 11), -2);
        yield return Flare("rays", 0.22f, Flash(p.Hot, p.Main, 0.6f), Grow(10, 24), -3);
        yield return Floor("crack", 0.8f, Colours((0, p.Deep, 0.95f), (0.85f, p.Deep, 0.8f), (1, p.Deep, 0)), Grow(8, 19), Ground).Painted();
        // The ring lies 0.1 above the crack to keep the two floor pictures out of one plane. It is
        // over after 0.4, when the crack has lived half its time.
        yield return Floor("ring", 0.4f, Flash(p.Hot, p.Main, 0.9f), Grow(8, 30), Ground + 0.1f);
    }

    /// <summary>
    /// Dark pulls in before it bursts. The shock shrinks from 21 to 3, and the ball and the sparks
    /// wait 0.12 for it. By then it has used 0.12 / 0.3 = 40 percent of its life and is down to
    /// about 9 at size 1, so the burst seems to come out of the collapse. Change that delay and the
    /// life of the shock together.
    /// </summary>
    public static IEnumerable<Emitter> Dark(Palette p, float size = 1)
    {
        yield return Flare("glow", 0.6f, Swell(p.Mist, p.Mist, 0.85f), Grow(8 * size, 17 * size)).Painted();
        yield return Throw("wisp", 7, 6, 14 * size, 360, 0.65f, Colours((0, p.Deep, 0), (0.2f, p.Deep, 0.95f), (0.86f, p.Mist, 0.4f), (1, p.Mist, 0)),
            Grow(8 * size, 19 * size)).Painted().Film() with
        {
            RotVel = 120
        };
        // These bright wisps turn against the dark ones, -160 to 120, so the two layers shear past
        // each other and don't look like one turning picture.
        yield return Throw("wisp", 5, 4, 10 * size, 360, 0.5f, Flash(p.Hot, p.Main, 0.9f), Grow(7 * size, 17 * size)).Hot().Film() with
        {
            RotVel = -160
        };
        yield return Flare("shock", 0.3f, Flash(p.Main, p.Deep, 0.7f),
            Sizes((0, 21 * size, 21 * size), (0.5f, 6 * size, 6 * size), (1, 3 * size, 3 * size)));
        yield return Flare("ball", 0.25f, Flash(p.Hot, p.Main, 0.9f), Grow(3 * size, 8 * size), 0, 0.12f).Hot();
        yield return Streaks("spark", 12, 14 * size, 36 * size, 360, 0.5f, Flash(p.Hot, p.Main, 1), Sizes((0, 0.8f, 3), (1, 0.3f, 1)), 0, 0.12f).Hot()
            .Drag();
    }

    /// <summary>
    /// Heights count from the starting point, 1 for the smoke and 0.4 for the ring, and not from
    /// Ground. Start it on the floor; at chest height the ring would hang in the air.
    /// </summary>
    public static IEnumerable<Emitter> Dust(Palette p)
    {
        yield return Throw("smoke", 12, 8, 20, 160, 0.9f, Puff(p.Mist, 0.7f), Grow(4, 12), 1).Painted().Film().Drag();
        yield return Floor("ring", 0.4f, Flash(p.Mist, p.Mist, 0.6f), Grow(5, 20), 0.4f);
    }

    /// <summary>Smoke that swallows somebody from head to foot.</summary>
    public static IEnumerable<Emitter> Vanish(Palette p)
    {
        yield return Floor("glow", 0.9f, Swell(p.Mist, p.Mist, 0.8f), Grow(14, 28)).Painted();
        // Two clouds, at heights 2 and 9, cover the lower and the upper body. The upper one starts
        // 0.05 later. The smoke is densest at 12 percent of its life, about 0.1 in, so that is
        // when it hides somebody best.
        for (int k = 0; k < 2; k++)
            yield return Throw("smoke", 11, 5, 13, 80, 0.85f,
                Colours((0, p.Main, 0), (0.12f, p.Main, 0.9f), (0.4f, p.Main, 0.6f), (0.87f, p.Mist, 0.15f), (1, p.Mist, 0)),
                Grow(6, 14), 2 + 7 * k, 0.05f * k).Painted().Film().OnRing(1, 4.5f, 8);
        yield return Throw("wisp", 6, 3, 8, 60, 0.8f, Flash(p.Hot, p.Main, 0.7f), Grow(7, 16), 6).Film().Within(3, 6, 3) with { RotVel = 140 };
    }
}
