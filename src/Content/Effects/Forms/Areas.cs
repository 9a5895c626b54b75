/*
 * Builds the emitters of blows that hit many places in one area. Each method counts through its
 * strikes: Spread turns the number into a fixed place, and the delay called hit is shared there,
 * so the flash and the ground mark of one place start together. Falling and Storm first lay the
 * signs from Marked over the whole area, while Outburst lays its own. These are lazy iterators:
 * nothing is built until a caller enumerates them.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Things that come down over an area; every strike has its own place, its own impact and its own remains.</summary>
static class Areas
{
    /// <summary>What falls, what it leaves on the ground, what grows or burns there. The first lands at once, with the blow itself.</summary>
    public static IEnumerable<Emitter> Falling(Palette p, string? body, float reach = 18, int count = 7, string ground = "crack",
        string? grows = null, string? burns = null)
    {
        const float fall = 0.36f, height = 46;
        // The signs last 1.4 and 1.5 s. With seven strikes the last hits at 0.42 s and its ground
        // mark ends at 1.42 s; more strikes would outlast the signs.
        foreach (var e in Marked(p.Deep, p, reach, 1.4f)) yield return e;
        for (int k = 0; k < count; k++)
        {
            var (x, z) = Spread(k, count, reach);
            // The speed of fall is fixed, so an early strike shows only the end of its way. Strike
            // 2 is seen for 0.14 s from 46 * 0.14 / 0.36, about 17.9 up; strike 6 waits 0.06 s and
            // falls the full 46.
            float hit = 0.07f * k, seen = MathF.Min(fall, hit), from = height * seen / fall;
            // The start lies aside by 0.3 of the height and the speed leans back by the same
            // share, so the body reaches x just at hit.
            Emitter Dropping(string picture, Tone c, float wide, float tall) =>
                Flare(picture, seen, Colours((0, c, 0), (0.12f, c, 1), (1, c, 1)), Sizes((0, wide, tall)), 0, hit - seen)
                .At(x + 0.3f * from, from + 3, z) with
                {
                    Billboard = false,
                    Vbillboard = true,
                    Vel = new(-0.3f * height / fall, -height / fall, 0)
                };
            // Strikes 0 and 1 have only 0 and 0.07 s to fall, so they show the impact alone.
            if (seen > 0.12f)
            {
                yield return Dropping("comet", p.Main, 15, 30).Hot();
                if (body != null) yield return Dropping(body, p.Hot, 5.5f, 13).Painted();
            }
            yield return Floor("shock", 0.4f, Flash(p.Hot, p.Main, 0.9f), Grow(5, 21), 0, hit).At(x, 0.5f, z).Hot();
            yield return Floor(ground, 1, Colours((0, p.Mist, 0.9f), (0.86f, p.Mist, 0.6f), (1, p.Mist, 0)), Grow(8, 14), 0, hit)
                .At(x, 0.4f, z).Painted();
            yield return Flare("ball", 0.22f, Flash(p.Hot, p.Main, 1), Grow(7, 16), 0, hit).At(x, 3, z).Hot();
            yield return Streaks("spark", 6, 22, 46, 120, 0.5f, Flash(p.Hot, p.Main, 1), Sizes((0, 1.1f, 4.5f), (1, 0.5f, 1.5f)), 0, hit)
                .At(x, 1, z).Hot().Fall(100);
            yield return Throw("smoke", 3, 5, 12, 150, 0.8f, Puff(p.Mist, 0.65f), Grow(6, 13), 0, hit).At(x, 2, z).Painted().Film();
            if (burns != null)
                yield return Streaks(burns, 6, 3, 9, 30, 0.85f, Blaze(p), Sizes((0, 5, 5), (0.3f, 8, 12), (1, 5, 12)), 0, hit)
                    .At(x, 3, z).Hot().Film().OnRing(0.5f, 3.5f);
            // Shoots up from 1 to 9.5 within 0.11 s and sinks while it fades; gone after 0.95 s,
            // before the mark beneath it.
            if (grows != null)
                yield return Shape(grows, "white", 0.95f, Colours((0, p.Main.To(p.Hot, 0.3f), 0.85f), (0.87f, p.Main, 0.8f), (1, p.Deep, 0)),
                    Solid((0, 2, 1, 2), (0.12f, 4.4f, 9.5f, 4.4f), (0.85f, 4.4f, 9, 4.4f), (1, 4.6f, 6, 4.6f)), 0, hit).At(x, 0, z).Painted() with
                {
                    RotY = 70 * k
                };
        }
    }

    /// <summary>Bursts out of the ground and runs outwards; within a moment the whole area burns, but for its middle.</summary>
    public static IEnumerable<Emitter> Outburst(Palette p, float reach)
    {
        const int count = 21;
        const float running = 0.1f;
        yield return Floor("glow", 1, Swell(p.Deep, p.Mist, 0.6f), Grow(reach, reach * 2)).Painted();
        yield return Floor("shock", 0.45f, Flash(p.Hot, p.Main, 1), Grow(12, reach * 2)).Hot();
        yield return Flare("ball", 0.25f, Flash(p.Hot, p.Main, 1), Grow(10, 22), 3).Hot();
        for (int k = 0; k < count; k++)
        {
            // Skipping places 0 and 1 keeps the middle free: the nearest fire stands at sqrt(2.3 /
            // 23), about 0.32 of reach.
            var (x, z) = Spread(k + 2, count + 2, reach);
            // The delay grows with the distance, from about 0.03 s to just under 0.1 s.
            float hit = running * MathF.Sqrt(x * x + z * z) / reach;
            yield return Flare("ball", 0.3f, Flash(p.Hot, p.Main, 1), Grow(8, 20), 0, hit).At(x, 4, z).Hot();
            yield return Floor("crack", 1, Colours((0, p.Mist, 0.9f), (0.86f, p.Mist, 0.6f), (1, p.Mist, 0)), Grow(9, 15), 0, hit)
                .At(x, 0.4f, z).Painted();
            yield return Streaks("flame", 6, 6, 16, 30, 0.85f, Blaze(p), Sizes((0, 6, 7), (0.3f, 10, 17), (1, 6, 15)), 0, hit)
                .At(x, 4, z).Hot().Film().OnRing(0.5f, 5);
        }
    }

    /// <summary>Bolts that strike one after the other.</summary>
    public static IEnumerable<Emitter> Storm(Palette p)
    {
        const int count = 6;
        const float reach = 17;
        foreach (var e in Marked(p.Mist, p, reach, 1.8f)) yield return e;
        for (int k = 0; k < count; k++)
        {
            var (x, z) = Spread(k, count, reach);
            float hit = 0.1f + 0.17f * k;
            // 36 is half of the 72 passed to Bolt; change both together.
            yield return ElementHits.Bolt(p, 0.32f, 20, 72, 21).At(x, 36, z) with { Delay = hit };
            yield return Floor("arc", 0.4f, Flash(p.Hot, p.Main, 1), Grow(10, 19), 0, hit).At(x, 0.5f, z).Hot().Flicker(2, 2, 16);
            yield return Flare("ball", 0.25f, Flash(p.Hot, p.Main, 1), Grow(6, 15), 0, hit).At(x, 1.5f, z).Hot();
            yield return Streaks("spark", 7, 22, 50, 140, 0.45f, Flash(p.Hot, p.Main, 1), Sizes((0, 0.9f, 3.6f), (1, 0.4f, 1.2f)), 0, hit)
                .At(x, 1, z).Hot().Fall(110);
        }
    }

    static IEnumerable<Emitter> Marked(Tone shade, Palette p, float reach, float time)
    {
        yield return Floor("rune", time, Swell(p.Main, p.Deep, 0.7f), Grow(reach, reach * 2.5f), 0.4f, 0, 30).Hot();
        yield return Floor("glow", time + 0.1f, Swell(shade, p.Mist, 0.6f), Grow(reach, reach * 2.8f), 0.3f).Painted();
    }

    /// <summary>An even spread over the area.</summary>
    static (float X, float Z) Spread(int k, int count, float reach)
    {
        // 2.4 radians is about the golden angle, so neighbours in number never line up, and the
        // root gives each strike an equal share of the ground. With 7 strikes and a reach of 18
        // the distances run from 3.7 to 17.1; k must stay below count to remain inside.
        var (sin, cos) = MathF.SinCos(k * 2.4f);
        float r = reach * MathF.Sqrt((k + 0.3f) / count);
        return (cos * r, sin * r);
    }
}
