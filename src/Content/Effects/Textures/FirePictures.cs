/*
 * Paints flame, comet, smoke and mist point by point as coverage and brightness, with x and y from
 * -1 to 1. The moving ones also take a time from 0 to 1, which shifts the noise samples and thins
 * the shape; they keep no state between frames. GamePictures calls them with one fixed time to get
 * a still.
 */
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Fire, and what drifts away from it.</summary>
static class FirePictures
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["flame"] = Moving(512, Flame),
        ["comet"] = Still(256, Comet),
        ["smoke"] = Moving(512, Smoke),
        ["wisp"] = Moving(512, Wisp),
    };

    /// <summary>A tongue of flame with side licks that shoots up, tears off its base and breaks apart.</summary>
    public static (float, float) Flame(float x, float y, float time)
    {
        // s is 0 at the base and 1 at the tip. The flame spans v from 0 to 0.62 at time 0 and from
        // 0.42 to 1 at time 1, so it shoots up and then leaves the ground.
        float v = (y + 1) / 2, lift = Step(0.25f, 1, time) * 0.42f, tall = Mix(0.62f, 1, Step(0, 0.35f, time)), s = (v - lift) / (tall - lift);
        if (s <= 0.001f || s >= 1) return (0, 1);
        // Multiplying by v holds the foot in place while the tip sways; subtracting time inside
        // the noise makes the pattern climb.
        x += (Noise.Layers(x * 0.9f + 3, v * 1.7f - time * 2.4f, 1.7f, 2) - 0.5f) * 1.1f * v;
        float fork = Noise.Layers(x * 3.4f + 9, v * 1.5f - time * 3.4f, 6, 3), width = 0.92f * Pow(Min(s * 3.2f, 1), 0.6f) * Pow(1 - s, 0.62f),
            body = 1 - Abs(x) / Max(width, 0.01f);
        float holes = Step(0.55f, 1, time) * (0.1f + 0.8f * Noise.Layers(x * 4 + 2, v * 4 - time * 3, 11, 2)),
            left = body + 0.5f - (0.68f + 0.85f * s + time * 0.3f) * fork * 1.2f - holes;
        float edge = Step(0, 0.3f, left), heart = Step(0.3f, 0.85f, left) * Step(0.9f, 0.15f, s),
            veins = 0.82f + 0.36f * (Noise.Layers(x * 4 + 7, v * 2 - time * 4, 3, 2) - 0.5f);
        return (edge * (0.5f + 0.5f * heart) * veins * Step(0, 0.3f, s) * Step(1, 0.86f, Abs(x)), 0.8f + 0.2f * heart);
    }

    /// <summary>A burning head (up) and a torn tail.</summary>
    static (float, float) Comet(float x, float y)
    {
        float r = Length(x * 1.1f, y - 0.62f), head = Exp(-r * r * 20) * 1.25f, s = (0.86f - y) / 1.86f;
        // Above the tail only the head counts, and stopping here keeps width, a divisor below,
        // above zero.
        if (s <= 0) return (head, 1);
        float torn = Noise.Layers(x * 6 + 3, y * 1.9f + 5, 2, 4), width = 0.44f * Pow(Min(s * 6, 1), 0.5f) * (1 - 0.4f * s),
            body = 1 - Abs(x + 0.08f * Sin(s * 7)) / width;
        float tail = Step(0, 0.5f, body + 0.55f - (0.75f + 1.5f * s) * torn * 1.25f) * Pow(1 - Min(s, 1), 0.7f);
        return (Max(head, tail * (0.55f + 0.4f * Step(0.2f, 0.9f, body))) * Step(1, 0.8f, Abs(x)), 1);
    }

    /// <summary>A puff with rounded lumps, lit from above, that opens up and dissolves.</summary>
    public static (float, float) Smoke(float x, float y, float time)
    {
        float best = -1, nx = 0, ny = 0, nz = 1, grow = Mix(1, 1.25f, time);
        (x, y) = (x + (Noise.Layers(x * 2 + 5, y * 2, time * 1.2f, 3) - 0.5f) * 0.34f, y
            + (Noise.Layers(x * 2 + 25, y * 2, time * 1.2f + 4, 3) - 0.5f) * 0.34f);
        for (int i = 0; i < 11; i++)
        {
            float far = (i == 0 ? 0 : 0.3f + 0.14f * Noise.At(i * 1.7f, 4)) * grow,
                r = (i == 0 ? 0.5f : 0.22f + 0.16f * Noise.At(i * 3.7f, 1)) * grow;
            var (sin, cos) = SinCos(i * 2.4f + time * 0.5f);
            float dx = x - cos * far, dy = y - sin * far * 0.9f, q = r * r - dx * dx - dy * dy;
            // Of the balls that cover the point, the one that bulges furthest forward wins; its
            // offset divided by r is a normal of length 1.
            if (q > 0 && Sqrt(q) > best)
            {
                best = Sqrt(q);
                (nx, ny, nz) = (dx / r, dy / r, best / r);
            }
        }
        if (best < 0) return (0, 1);
        // Noise takes a growing bite out of the thickness, so thin rims vanish before the thick
        // middle.
        float grain = Noise.Layers(x * 3 + 8, y * 3, time * 1.5f, 4), left = best * 2.3f - Step(0.1f, 1, time) * (grain * 2.7f - 0.3f);
        float light = 0.56f + 0.34f * ny - 0.14f * nx + 0.12f * nz + (grain - 0.5f) * 0.3f;
        return (Step(0.02f, 0.6f, left) * Step(0.99f, 0.8f, Length(x, y)), Math.Clamp(light, 0.15f, 1));
    }

    /// <summary>Curling mist: threads that wind up and thin out.</summary>
    public static (float, float) Wisp(float x, float y, float time)
    {
        float r = Length(x, y);
        // The turn grows with r, which winds the threads into a spiral; going back through sine
        // and cosine leaves no seam where Atan2 jumps.
        var (sin, cos) = SinCos(Atan2(y, x) + r * 2.6f - time * 1.3f);
        float thread = Noise.Veins(cos * r * 1.7f + 4, sin * r * 1.7f + 4, time * 0.9f, 3), body = Step(0.95f, 0.15f, r + (thread - 0.5f) * 0.3f),
            left = thread * 1.3f - 0.32f - time * 0.42f;
        return (body * Step(0, 0.42f, left), 0.6f + 0.4f * Step(0.2f, 0.7f, left));
    }
}
