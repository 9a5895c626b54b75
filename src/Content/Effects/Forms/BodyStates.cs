/*
 * Builds lasting states of a body, such as fire, shock, poison, frost and slowness, as emitters
 * that repeat. Standing layers use colours and sizes meant to hold or breathe, while loose
 * particles are set to stream. Heights count from the chest, so whatever lies on the floor is
 * placed by Ground. Layers of one state often differ in their lifetimes, which keeps them from
 * repeating in step.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Loops that cling to a body. They start at the chest.</summary>
static class BodyStates
{
    /// <summary>
    /// Height of the floor as seen from the chest, where these effects start. An effect that starts
    /// on the ground must not use it.
    /// </summary>
    const float Ground = -8;

    public static IEnumerable<Emitter> Burning(Palette p)
    {
        var burning = Colours((0, p.Hot, 0), (0.12f, p.Hot, 0.85f), (0.45f, p.Main, 0.95f), (0.87f, p.Deep, 0.6f), (1, p.Deep, 0));
        yield return Flare("glow", 0.8f, Steady(p.Deep, 0.42f), Breathe(17, 24, 19, 26), 1).Painted();
        yield return Floor("glow", 0.7f, Steady(p.Main, 0.5f), Breathe(24, 28), Ground);
        yield return Throw("smoke", 6, 7, 11, 20, 1.3f, Puff(p.Mist, 0.5f), Grow(5, 12), 8).Painted().Film().Within(2, 1, 2).Stream();
        // Three tiers of flames at -4.5, -0.6 and 3.3. The outer edge of their ring shrinks from
        // 3.9 to 2.5 and the flames get narrower, so the fire tapers towards the head. Lives of
        // 0.6, 0.73 and 0.86 s keep the tiers out of step.
        for (int k = 0; k < 3; k++)
            yield return Streaks("flame", 7, 6, 11, 12, 0.6f + 0.13f * k, burning, Sizes((0, 5.5f, 6), (0.4f, 9 - k, 12), (1, 6 - k, 13)),
                -4.5f + 3.9f * k).Hot().Film().OnRing(1.4f, 3.9f - 0.7f * k).Stream();
        yield return Streaks("spark", 12, 14, 26, 30, 0.9f, Leaving(p),
            Sizes((0, 0.8f, 1.6f), (1, 0.5f, 0.9f)), -1).Hot().Within(3.6f, 5, 3.6f).Stream();
    }

    public static IEnumerable<Emitter> Shocked(Palette p)
    {
        Tone bright = p.Main.To(p.Hot, 0.5f);
        yield return Flare("glow", 1, Steady(p.Mist, 0.4f), Sizes((0, 17, 19))).Painted();
        // Colours begin and end on the same bright tone at full strength, so the loop has no seam.
        // This arc lasts 0.7 s and the next 0.5 s, so the pair repeats only every 3.5 s.
        yield return Flare("arc", 0.7f, Colours((0, bright, 1), (0.3f, p.Main, 0.8f), (0.5f, p.Main.To(p.Hot, 0.6f), 1), (1, bright, 1)),
            Breathe(14, 20, 16, 22), 1).Hot().Flicker(2, 2, 14);
        yield return Flare("arc", 0.5f, Colours((0, p.Main, 0.9f), (0.6f, p.Hot, 0.9f), (1, p.Main, 0.9f)), Sizes((0, 12, 15)), 2).Hot()
            .Flicker(2, 2, 19) with
        {
            RotVel = 200
        };
        yield return Streaks("spark", 9, 14, 30, 360, 0.4f, Ember(p.Hot, p.Main, 1, 0.5f), Sizes((0, 0.5f, 2.2f), (1, 0.2f, 1))).Hot()
            .Within(2.5f, 6, 2.5f).Fall(60).Stream();
        yield return Floor("arc", 0.45f, Steady(p.Main, 0.9f), Sizes((0, 17, 17)), Ground).Hot().Flicker(2, 2, 12);
        yield return Floor("glow", 0.45f, Steady(p.Main, 0.3f), Breathe(20, 25), Ground);
    }

    /// <summary>Bubbles or drops around the body, with or without coloured mist.</summary>
    public static IEnumerable<Emitter> Tainted(Palette p, string picture, float rise, bool misty = true)
    {
        // The sign of rise gives the direction and its size the speed: both 10 and -10 give speeds
        // from 7 to 12.
        float speed = MathF.Abs(rise);
        yield return Flare("glow", 1.2f, Steady(p.Mist, 0.55f), Breathe(17, 23, 18, 24)).Painted();
        if (misty)
            yield return Throw("smoke", 8, 2, 5, 40, 1.5f,
                Colours((0, p.Main, 0), (0.25f, p.Main.To(p.Deep, 0.3f), 0.75f), (0.86f, p.Deep, 0.2f), (1, p.Deep, 0)), Grow(5, 11), -4).Painted()
                .Film().Within(4, 4, 4).Stream();
        // Rising pictures start below the chest at -5. Sinking ones start above it at 6 and are
        // turned by 180 degrees, which sends them down.
        for (int k = 0; k < 2; k++)
            yield return Streaks(picture, 7, speed * 0.7f, speed * 1.2f, 20, 1 + 0.23f * k,
                Colours((0, p.Hot, 0), (0.15f, p.Hot, 1), (0.87f, p.Main.To(p.Hot, 0.3f), 1), (1, p.Main, 0)),
                Sizes((0, 0.8f, 1), (0.5f, 3.2f, 3.5f), (1, 2.4f, 2.6f)), rise > 0 ? -5 : 6).Painted().OnRing(2, 4.5f).Stream() with
            {
                RotX = rise < 0 ? 180 : 0
            };
        yield return Throw("ball", 8, 3, 7, 60, 1, Ember(p.Hot, p.Main, 0.9f, 0.4f), Sizes((0, 1.6f, 1.6f), (1, 0.7f, 0.7f)), -2).Hot()
            .Within(4, 6, 4).Stream();
        yield return Floor("glow", 1.2f, Steady(p.Main, 0.35f), Breathe(18, 21), Ground);
    }

    /// <summary>Sickly mist that winds around the body.</summary>
    public static IEnumerable<Emitter> Haunted(Palette p)
    {
        yield return Throw("wisp", 7, 1, 4, 60, 1.3f, Swell(p.Main, p.Deep, 0.8f), Grow(5, 11), -2).Film().Within(3, 5, 3).Stream() with
        {
            RotVel = 90
        };
        yield return Throw("ball", 9, 4, 8, 30, 1.1f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 1.4f, 1.4f), (1, 0.7f, 0.7f)), -4).Hot()
            .OnRing(2, 4.5f).Stream();
        yield return Floor("glow", 1.2f, Steady(p.Main, 0.4f), Breathe(18, 22), Ground);
        // Lies 0.1 above the glow, so the two do not share one plane.
        yield return Floor("ring", 1.4f, Swell(p.Main, p.Main, 0.8f), Sizes((0, 6, 6), (1, 17, 17)), Ground + 0.1f);
    }

    /// <summary>Frost that clings to the body without holding it.</summary>
    public static IEnumerable<Emitter> Chilled(Palette p)
    {
        yield return Flare("glow", 1.2f, Steady(p.Deep, 0.35f), Breathe(15, 20, 16, 21)).Painted();
        // The cold mist and the frost below it both sink slowly, by Fall(2) and Fall(5), instead
        // of rising like the smoke of a fire.
        yield return Throw("smoke", 7, 0.5f, 2, 360, 1.6f, Puff(p.Mist, 0.5f), Grow(4, 9), -3).Painted().Film().Within(3, 5, 3).Fall(2).Stream();
        yield return Throw("frost", 6, 1, 3, 360, 1.5f, Ember(p.Hot, p.Main, 1, 0.6f), Sizes((0, 1, 1), (0.4f, 4, 4), (1, 2.4f, 2.4f)), 3).Hot()
            .OnRing(2, 5, 4).Fall(5).Stream() with
        {
            RotVel = 80
        };
        yield return Throw("glint", 8, 0.3f, 1.5f, 360, 0.9f, Ember(p.Hot, p.Main, 1, 0.2f), Sizes((0, 0.6f, 0.6f), (0.4f, 3, 3), (1, 0.6f, 0.6f)))
            .Hot().Within(4, 7, 4).Stream();
        yield return Floor("frost", 2, Steady(p.Mist, 0.6f), Sizes((0, 14, 14)), Ground - 0.2f).Painted();
    }

    /// <summary>Heavy rings that sink down the body.</summary>
    public static IEnumerable<Emitter> Slowed(Palette p)
    {
        // A ring starts every 0.5 s and sinks at 10, so neighbours stay about 5 apart. In its 1.5
        // s each falls 15, from 8 to -7, and has faded out just above the floor. With three rings
        // of 1.5 s the half-second rhythm goes on without a gap; another life or count needs
        // another delay.
        for (int k = 0; k < 3; k++)
            yield return Floor("ring", 1.5f, Colours((0, p.Main, 0), (0.2f, p.Main.To(p.Hot, 0.3f), 1), (0.87f, p.Main, 0.6f), (1, p.Deep, 0)),
                Sizes((0, 8, 8), (1, 15, 15)), 8 - k * 0.1f, 0.5f * k).Hot() with
            {
                Vel = new(0, -10, 0)
            };
        yield return Throw("smoke", 6, 1, 3, 360, 1.3f, Puff(p.Mist, 0.5f), Grow(4, 8), -5).Painted().Film().OnRing(2, 5).Stream();
    }
}
