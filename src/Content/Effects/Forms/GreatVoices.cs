/*
 * Builds the effects for the greatest curses, songs and prayers. Like iterators in general, the
 * methods run only while their result is enumerated, and they yields Emitter layers whose delays
 * and lives, not their order, make the sequence. Each method fixes its total time first and
 * derives later layers from it, so that parts which start one after the other still end together.
 * Local functions such as Ray and Pipe capture the values of the current loop pass, which keeps
 * layers of one ray or pipe aligned.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>What answers the greatest curses, songs and prayers. Everything starts on the ground.</summary>
static class GreatVoices
{
    /// <summary>A black sun rises, drinks the life of all below it and sends it back as dark rays.</summary>
    public static IEnumerable<Emitter> Eclipse(Palette p)
    {
        // The sun hangs at high and sends its rays from strikes on. The keys of grows are
        // fractions of time, so they have to be adjusted by hand if either strikes or time
        // changes.
        const float high = 33, strikes = 1, time = 2.6f;
        yield return Floor("glow", time, Swell(p.Mist, p.Mist, 1), Grow(40, 86), 0.3f).Painted();
        yield return Floor("seal", time, Swell(p.Main, p.Deep, 0.9f), Sizes((0, 12, 12), (0.15f, 50, 50), (1, 54, 54)), 0.4f, 0, -35).Hot();
        yield return Flare("glow", time, Swell(p.Mist, p.Mist, 0.85f), Sizes((0, 30, 30), (0.3f, 66, 66), (1, 72, 72)), high).Painted();
        // The sun swells from 38 to 46 between 0.38 and 0.42 of its life, which is 0.99 to 1.09:
        // the moment the rays leave at strikes.
        var grows = Sizes((0, 3, 3), (0.16f, 36, 36), (0.38f, 38, 38), (0.42f, 46, 46), (0.5f, 41, 41), (0.88f, 42, 42), (1, 8, 8));
        yield return Flare("eclipse", time, Held(p.Hot, 1), grows, high).Painted() with { RotVel = 9 };
        yield return Flare("ring", 0.45f, Flash(p.Hot, p.Main, 1), Grow(44, 120), high, strikes - 0.05f).Hot();
        // Four moons a quarter turn apart. OffsetY puts their orbit at the height of the sun, and
        // the radius of 27 keeps them outside its widest size of 46.
        for (int k = 0; k < 4; k++)   // its moons
            yield return Flare("ball", time, Swell(p.Hot, p.Main, 1), Sizes((0, 2, 2), (0.3f, 7, 7), (1, 6, 6))).Hot()
                with { OrbitRadius = 27, OrbitDeg = 90 * k, OffsetY = high };
        // Rising 34 a second for 0.8 seconds from about 3, the wisps end near 30, just under the
        // centre of the sun at 33. New ones stop at 1.05 and 1.25, about when it strikes.
        for (int k = 0; k < 2; k++)   // drawn up into it
            yield return Streaks("wisp", 14, 0, 0, 0, 0.8f, Colours((0, p.Main, 0), (0.2f, p.Main, 0.9f), (0.87f, p.Hot, 0.8f), (1, p.Hot, 0)),
                Sizes((0, 7, 10), (1, 2, 8)), 0, 0.15f + 0.2f * k).Within(30, 2, 30).Hot().Film()
                with { Pos = new(0, 3, 0), Vel = new(0, 34, 0), EmitLife = 0.9f };
        for (int k = 0; k < 7; k++)
        {
            // The first ray goes straight down, the others reach 17, 23 or 11 from the middle,
            // turned by 2.4 radians each time so that they scatter. The marks on the ground follow
            // each ray by 0.05.
            float at = strikes + 0.09f * k, far = k == 0 ? 0 : 11 + 6 * (k % 3);
            var (sin, cos) = MathF.SinCos(k * 2.4f);
            yield return Ray(at, 17, p.Mist, 1).Painted();
            yield return Ray(at, 12, p.Main, 1).Hot();
            yield return Floor("shock", 0.5f, Flash(p.Hot, p.Main, 1), Grow(6, 26), 0, at + 0.05f).At(cos * far, 0.5f, sin * far).Hot();
            yield return Throw("wisp", 4, 6, 16, 130, 0.7f, Flash(p.Hot, p.Main, 0.8f), Grow(6, 17), 0, at + 0.05f).At(cos * far, 3, sin * far)
                .Film();

            // The streak is centred halfway between sun and target. Its length of 41.25 covers
            // even the longest way, about 40.2 for a target at 23. The speed is there to give the
            // picture its direction; the factor 0.02 keeps it almost still.
            Emitter Ray(float delay, float wide, Tone tone, float alpha) =>
                Flare("streak", 0.5f, Held(tone, alpha),
                    Sizes((0, wide * 0.3f, high * 1.25f), (0.2f, wide, high * 1.25f), (1, wide * 0.2f, high * 1.25f)), 0, delay)
                        .At(cos * far / 2, high / 2, sin * far / 2) with
                {
                    Billboard = false, Vbillboard = true, Vel = new Vector3(cos * far, -high, sin * far) * 0.02f
                };
        }
        yield return Throw("skull", 6, 4, 9, 60, 1.3f, Held(p.Hot, 0.95f), Sizes((0, 2, 2), (0.4f, 5, 5), (1, 6, 6)), 3, strikes + 0.1f).OnRing(8, 24)
            .Painted().Standing() with { EmitLife = 0.5f };
        yield return Floor("ring", 0.7f, Flash(p.Hot, p.Main, 1), Grow(20, 100), 0.6f, strikes).Hot();
    }

    /// <summary>Pipes of light rise one after the other like those of an organ, each in its own colour, and the last chord rings out.</summary>
    public static IEnumerable<Emitter> Choir(params Palette[] voices)
    {
        const float time = 3, chord = 1.75f;
        // The first voice colours the shared layers. At least five voices are needed, since the
        // notes further down read voices[4]; with fewer the enumeration throws, and with none it
        // throws here.
        var first = voices[0];
        yield return Floor("glow", time, Swell(first.Deep, first.Mist, 0.6f), Grow(30, 74), 0.3f).Painted();
        yield return Floor("rune", time, Swell(first.Hot.To(first.Main, 0.4f), first.Main, 0.9f), Sizes((0, 10, 10), (0.12f, 46, 46), (1, 50, 50)),
            0.4f, 0, 30).Hot();
        for (int k = 0; k < voices.Length; k++)
        {
            var p = voices[k];
            // Heights rise to the middle and fall again, with 3 more for odd pipes: five voices
            // give 20, 27.5, 29, 27.5 and 20. Whatever its start, each pipe ends at 2.95.
            float at = 0.1f + 0.2f * k, tall = 20 + 4.5f * (k < voices.Length / 2 ? k : voices.Length - 1 - k) + 3 * (k % 2),
                life = time - at - 0.05f;
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / voices.Length);
            // Turns 0.2 seconds into a fraction of this pipe's life, so late, short-lived pipes
            // shoot up as fast as early ones.
            float x = cos * 19, z = sin * 19, full = 0.2f / life;
            yield return Shape("tube", "white", life, Held(p.Deep, 0.5f), Pipe(3.3f), 0, at).At(x, 0, z).Painted();
            yield return Shape("tube", "beam", life, Colours((0, p.Hot, 1), (0.15f, p.Main.To(p.Hot, 0.4f), 1), (0.87f, p.Main, 0.8f),
                (1, p.Deep, 0)), Pipe(3), 0, at, 50).At(x, 0, z).Sliding().Hot();
            yield return Floor("ring", 0.6f, Flash(p.Hot, p.Main, 1), Grow(4, 24), 0, at).At(x, 0.5f, z).Hot();
            yield return Flare(k % 2 == 0 ? "note" : "notes", life, Held(p.Hot, 1), Sizes((0, 2, 2), (full, 9, 9), (full * 1.6f, 7, 7), (1, 8, 8)), 0,
                at + 0.1f).At(x, tall + 5, z).Painted().Standing() with { Vel = new(0, 1.5f, 0) };
            yield return Flare("ball", 0.35f, Flash(p.Hot, p.Main, 1), Grow(5, 15), 0, at + 0.12f).At(x, tall, z).Hot();

            // Overshoots by 15 percent, then settles at 0.3 seconds. The keys stay in order only
            // while full * 1.5 is below 0.88, which holds for up to 13 voices; more would need a
            // longer time.
            ScaleKey[] Pipe(float wide) => Solid((0, wide, 1, wide), (full, wide, tall * 1.15f, wide), (full * 1.5f, wide, tall, wide),
                (0.88f, wide, tall, wide), (1, wide * 0.3f, tall * 1.2f, wide * 0.3f));
        }
        for (int k = 0; k < 4; k++)
            yield return Floor("ring", 0.9f, Swell(first.Hot, voices[k].Main, 0.9f), Sizes((0, 10, 10), (1, 76, 76)), 0.6f, 0.2f + 0.4f * k).Hot();
        for (int line = 0; line < 3; line++)
            yield return Shape("helix", "sweep", 1.3f, Swell(first.Hot, voices[line + 1].Main, 1), Solid((0, 14, 22, 14), (1, 12, 34, 12)), 3,
                0.3f + 0.45f * line, 60).Sliding().Hot() with { RotY = 120 * line };
        // Takes voices 0, 2 and 4, so the notes show colours from across the whole choir.
        for (int k = 0; k < 3; k++)
            yield return Throw(k == 1 ? "notes" : "note", 9, 9, 17, 40, 1.3f,
                Colours((0, voices[k * 2].Hot, 0), (0.15f, voices[k * 2].Hot, 1), (0.87f, voices[k * 2].Hot, 0.8f), (1, voices[k * 2].Main, 0)),
                Sizes((0, 1, 1), (0.3f, 5, 5), (1, 4, 4)), 4, 0.4f + 0.1f * k).OnRing(4, 16, 10).Painted().Standing() with { EmitLife = 1.2f };
        // The last chord
        yield return Flare("rays", 0.8f, Flash(first.Hot, first.Main, 0.8f), Grow(30, 84), 20, chord) with { RotVel = 30 };
        // The chord at 1.75 is a fixed time: pipes start every 0.2 from 0.1, so up to nine voices
        // have all come in before it.
        yield return Floor("shock", 0.8f, Flash(first.Hot, first.Main, 1), Grow(20, 104), 0.7f, chord).Hot();
        yield return Throw("glint", 14, 10, 34, 360, 1, Flash(first.Hot, first.Main, 1), Sizes((0, 1, 1), (0.4f, 6, 6), (1, 0.5f, 0.5f)), 18, chord)
            .Within(16, 10, 16).Hot().Drag();
    }

    /// <summary>Three pairs of wings unfold under a halo, and light falls on whoever stands there.</summary>
    public static IEnumerable<Emitter> Seraph(Palette p)
    {
        const float time = 2.9f;
        yield return Floor("glow", time, Swell(p.Deep, p.Mist, 0.65f), Grow(30, 70), 0.3f).Painted();
        yield return Floor("seal", time, Swell(p.Hot, p.Main, 1), Sizes((0, 10, 10), (0.15f, 44, 44), (1, 48, 48)), 0.4f, 0, 25).Hot();
        yield return Flare("glow", time, Swell(p.Deep, p.Mist, 0.55f), Sizes((0, 20, 40), (0.3f, 70, 66), (1, 74, 70)), 24).Painted();
        yield return Shape("tube", "beam", time * 0.9f, Swell(p.Hot, p.Main, 0.8f),
            Solid((0, 2, 60, 2), (0.15f, 7, 62, 7), (0.8f, 6, 64, 6), (1, 0.5f, 66, 0.5f)), 0, 0, 40).Sliding().Hot();
        // The large middle pair opens first, then a smaller one below and the smallest above.
        // Height and delay belong to the pair, size scales the whole unfolding.
        foreach (var (size, high, at) in new[] { (1f, 24f, 0.3f), (0.72f, 15f, 0.5f), (0.62f, 36f, 0.65f) })
        {
            // Takes the delay off the life, so that all pairs vanish together at 2.85.
            float life = time - at - 0.05f;
            // The width shoots out to 74, falls back to 66 and sways before the last spread to 84,
            // while the height stays near 54. For the smallest pair, the 74 becomes about 46.
            ScaleKey[] unfolds = Sizes((0, 8 * size, 40 * size), (0.1f, 34 * size, 56 * size), (0.2f, 74 * size, 54 * size),
                (0.27f, 66 * size, 52 * size), (0.6f, 72 * size, 54 * size), (0.85f, 68 * size, 54 * size), (1, 84 * size, 62 * size));
            yield return Flare("wings", life, Held(p.Deep, 0.7f), unfolds, high - 0.6f, at).Painted().Standing();
            yield return Flare("wings", life, Colours((0, p.Hot, 0), (0.1f, p.Hot, 1), (0.87f, p.Hot.To(p.Main, 0.3f), 0.9f), (1, p.Main, 0)),
                unfolds, high, at).Hot().Standing();
        }
        // The two rings of the halo close in from far outside and turn against each other.
        // Starting at 0.55 with a life of 2.3, they end at 2.85 with the wings.
        yield return Floor("ring", time - 0.6f, Swell(p.Hot, p.Main, 1), Sizes((0, 40, 40), (0.15f, 15, 15), (1, 16, 16)), 47, 0.55f, 60).Hot();
        yield return Floor("ring", time - 0.6f, Swell(p.Hot, p.Main, 1), Sizes((0, 50, 50), (0.15f, 20, 20), (1, 22, 22)), 47.5f, 0.55f, -40).Hot();
        yield return Flare("glint", 0.7f, Flash(p.Hot, p.Main, 1), Sizes((0, 10, 10), (0.3f, 52, 52), (1, 20, 20)), 26, 0.5f).Hot();
        yield return Floor("shock", 0.7f, Flash(p.Hot, p.Main, 1), Grow(16, 96), 0.6f, 0.5f).Hot();
        yield return Streaks("streak", 12, 0.5f, 1, 10, 1.1f, Swell(p.Hot, p.Main, 0.8f), Sizes((0, 1.5f, 10), (0.5f, 3.4f, 30), (1, 1, 38)), 14,
            0.3f).OnRing(8, 24).Hot() with { EmitLife = 1.4f };
        // The two falls of feathers spin in opposite directions, at 60 and -60.
        for (int k = 0; k < 2; k++)
            yield return Throw("feather", 13, 1, 4, 80, 1.9f, Colours((0, p.Hot, 0), (0.15f, p.Hot, 1), (0.87f, p.Hot.To(p.Main, 0.4f), 0.8f),
                (1, p.Main, 0)), Sizes((0, 3, 3), (1, 4, 4)), 0, 0.6f + 0.2f * k).Within(28, 8, 18).Fall(9).Painted()
                with { Pos = new(0, 34, 0), RotVel = 60 - 120 * k, EmitLife = 0.2f, RandScaleMin = 0.6f };
        yield return Throw("glint", 14, 3, 10, 60, 1.1f, Ember(p.Hot, p.Main),
            Sizes((0, 0.6f, 0.6f), (0.3f, 5, 5), (0.6f, 2, 2), (0.8f, 4, 4), (1, 0.3f, 0.3f)), 4, 0.5f).OnRing(4, 24, 26).Hot()
            with { EmitLife = 1.2f };
    }
}
