/*
 * Paints lights as sums and products of soft falloffs, point by point, with x and y from -1 to 1;
 * the result is coverage and brightness, and brightness stays 1 as the shape lies in the coverage.
 * The table binds each function to a name and size, and GamePictures reuses some of its makers.
 * Only Shell changes with time; it reads its pattern from Threads.
 */
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Light without substance: glows, glints, streaks, rings, rays and the shell of a ward.</summary>
static class LightPictures
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["white"] = Still(4, (_, _) => (1, 1)),
        ["glow"] = Still(128, (x, y) =>
        {
            float f = Max(1 - Length(x, y), 0);
            // Squaring lets the glow run out at the rim without a visible edge: at r = 0.5 it
            // gives 0.25 x 0.675 = 0.17.
            return (f * f * (0.35f + 0.65f * f), 1);
        }),
        ["ball"] = Still(128, (x, y) =>
        {
            float r = Length(x, y);
            return (Bell(r, 0.333f) * 0.95f + 0.25f * Pow(Max(1 - r, 0), 2), 1);
        }),
        ["glint"] = Still(256, Glint),
        ["spark"] = Still(128, Spark),
        ["streak"] = Still(128, (x, y) =>
        {
            float ends = Max(1 - y * y, 0);
            return (Bell(x, 0.13f) * Pow(ends, 1.5f) + 0.25f * Bell(x, 0.333f) * ends * ends * Max(1 - x * x, 0), 1);
        }),
        ["trail"] = Still(256, Trail),
        ["ribbon"] =
            Still(128, (x, y) => ((Bell(y, 0.17f) + 0.3f * Bell(y, 0.45f) * Max(1 - y * y, 0)) * Step(-1, -0.76f, x) * Step(1, 0.88f, x), 1)),
        ["ring"] = Still(256, Ring),
        ["shock"] = Still(256, Shock),
        ["rays"] = Still(256, Rays),
        ["beam"] = Still(256, Beam),
        ["sweep"] = Still(256, Sweep),
        ["shell"] = Moving(1024, Shell),
    };

    static (float, float) Glint(float x, float y)
    {
        float r = Length(x, y), a = (x + y) * 0.7071f, b = (x - y) * 0.7071f;
        // Swapping the first two arguments gives the crossing ray. a and b are the same point
        // turned by 45 degrees, for the shorter slanting pair.
        float upright = Ray(x, y, 0.012f, 1) + Ray(y, x, 0.012f, 1), aslant = Ray(a, b, 0.01f, 0.5f) + Ray(b, a, 0.01f, 0.5f);
        return ((upright + 0.6f * aslant + Exp(-r * r * 60) + 0.25f * Exp(-r * r * 9)) * Step(1, 0.55f, r), 1);

        static float Ray(float along, float across, float width, float length)
        {
            float left = Max(1 - Abs(along) / length, 0);
            // left is 1 at the centre and 0 at the tip, so the ray narrows from 1.4 to 0.4 times
            // width while it dims.
            return Exp(-Abs(across) / (width * (0.4f + left))) * left * left;
        }
    }

    /// <summary>Head up, tail down.</summary>
    static (float, float) Spark(float x, float y)
    {
        float s = (y + 1) / 2, width = 0.03f + 0.32f * Pow(s, 2.2f) * Sqrt(Max(1 - s, 0));
        return (Bell(x, width) * Step(0, 0.35f, s) * Step(1, 0.93f, s) * (0.35f + 0.65f * s), 1);
    }

    /// <summary>Head on the left.</summary>
    static (float, float) Trail(float x, float y)
    {
        float s = (x + 1) / 2, body = Exp(-y * y * Mix(7, 14, s)), torn = Noise.Layers(x * 2.5f, y * 3.5f + 9, 3, 4);
        // The noise must beat a threshold that rises with s, from between -0.1 and 0.2 at the head
        // to between 0.65 and 0.95 at the tail, so the trail tears more and more.
        return (Step(0, 0.05f, s) * Pow(1 - s, 1.1f) * body * Step(s * 0.75f - 0.1f, s * 0.75f + 0.2f, torn) * Step(1, 0.8f, Abs(y)), 1);
    }

    static (float, float) Ring(float x, float y)
    {
        // Noise is read on a circle through cosine and sine, as the angle itself would leave a
        // seam where Atan2 jumps from PI to -PI.
        float r = Length(x, y), a = Atan2(y, x), torn = Noise.Layers(Cos(a) * 3 + 5, Sin(a) * 3 + 5, r * 1.5f, 4),
            inside = r < 0.88f ? Pow(r / 0.88f, 7) * Step(0.3f, 0.7f, torn) * 0.5f : 0;
        return ((Bell(r - 0.88f, 0.022f) * Step(0.1f, 0.5f, torn) + inside) * Step(1, 0.93f, r), 1);
    }

    /// <summary>A ring of fine rays that thin out inwards.</summary>
    static (float, float) Shock(float x, float y)
    {
        // r stays out of the noise, so a ray keeps its strength from the centre outwards. Strong
        // rays begin near r = 0.25, weak ones near 0.75.
        float r = Length(x, y), a = Atan2(y, x), rays = Noise.Layers(Cos(a) * 9 + 20, Sin(a) * 9 + 20, 4, 3),
            body = Step(Mix(0.75f, 0.25f, rays), 0.9f, r) * Step(1, 0.88f, r);
        return (body * (0.3f + 0.7f * rays) + Bell(r - 0.9f, 0.03f) * 0.7f * Step(1, 0.95f, r), 1);
    }

    static (float, float) Rays(float x, float y)
    {
        float r = Length(x, y), a = Atan2(y, x), beam = Pow(Noise.Layers(Cos(a) * 4 + 30, Sin(a) * 4 + 30, 1, 3), 3) * 3.4f;
        return (beam * Pow(Max(1 - r, 0), 1.3f) * Step(0, 0.15f, r) + Bell(r, 0.2f) * 0.5f, 1);
    }

    /// <summary>Repeats both ways and drifts upwards on a tube.</summary>
    static (float, float) Beam(float x, float y)
    {
        float u = (x + 1) / 2, v = (y + 1) / 2, fine = Noise.Tile(u, v, (p, q) => Noise.Layers(p * 14, q * 2.2f, 2, 3)),
            wide = Noise.Tile(u, v, (p, q) => Noise.Layers(p * 5, q * 1.4f, 8, 2));
        return (Pow(Step(0.42f, 0.85f, fine), 1.5f) * 0.9f + Step(0.35f, 0.8f, wide) * 0.3f, 1);
    }

    /// <summary>The trail of a blade: inner to outer edge from left to right, its head in the middle; the upper half is empty.</summary>
    static (float, float) Sweep(float x, float y)
    {
        float u = (x + 1) / 2, s = y + 1;
        if (s > 1) return (0, 1);
        // reach falls from 0.86 to 0.02 as s goes from 0 to 1, so the wash starts as a sliver at
        // the outer edge and widens inwards on its way to the head.
        float edge = Bell(u - 0.88f, 0.055f) + 0.55f * Bell(u - 0.66f, 0.03f) * Step(0.3f, 0.8f, s), reach = Mix(0.86f, 0.02f, Pow(s, 0.8f)),
            lines = Noise.Layers(u * 19 + 2, s * 1.1f, 7, 3);
        float wash = Step(reach, reach + 0.5f, u) * Step(1, 0.9f, u) * (0.16f + 0.84f * Step(0.44f, 0.66f, lines)) * Pow(s, 1.2f) * 0.62f;
        float tip = 1 - 0.3f * Pow(Abs(u - 0.85f) / 0.85f, 0.8f);   // the edge leads, the inside follows
        return (Max(edge * Pow(s, 0.7f), wash) * Step(tip, tip - 0.07f, s) * Step(0, 0.12f, s), 1);
    }

    /// <summary>Threads of light on a turning ball of glass. It closes from the front, fades towards its foot and breaks up at the end.</summary>
    static (float, float) Shell(float x, float y, float time)
    {
        float r = Length(x, y) / 0.95f;
        if (r >= 1) return (0, 1);
        // z is how far the ball's surface stands out at this point. The threads are read at -z and
        // at z, once for each wall, and the back wall counts for less below.
        float z = Sqrt(1 - r * r), rim = Pow(r, 7) * Step(1, 0.95f, r), front = Threads(x, y, -z, time), back = Threads(x, y, z, time),
            sheen = Bell(x + 0.42f, 0.2f) * Bell(y - 0.45f, 0.28f);
        // By time 0.2 the whole ball is closed, as r - 1.2 is then below -0.2 for r < 1. The
        // threshold for breaking only starts to rise at 0.6.
        float closing = Step(0.3f, -0.2f, r - time * 6), breaking = Step(0.6f, 1, time) * 1.2f,
            left = Step(breaking - 0.3f, breaking, 0.1f + Noise.Layers(x * 5 + 9, y * 5 + 9, 3, 3));
        return ((0.03f + rim * 0.8f + front * (0.3f + 0.6f * r) + back * 0.16f + sheen * 0.14f) * closing * left * Step(-0.98f, -0.3f, y), 1);
    }

    static float Threads(float x, float y, float z, float time)
    {
        var (sin, cos) = SinCos(time * 1.4f);
        // Turns the point about the upright axis before the noise is read, so the pattern travels
        // round the ball, 1.4 radians by time 1.
        float px = x * cos - z * sin, pz = x * sin + z * cos, bend = Noise.At(px * 1.5f + 9, y * 1.5f + 9, pz * 1.5f + 9) * 1.6f;
        // vein is 1 where the noise crosses 0.5 and falls off on both sides, which turns smooth
        // noise into thin lines.
        float vein = 1 - 2 * Abs(Noise.At(px * 2 + bend + 5, y * 1.5f + bend + 5, pz * 2 + 5) - 0.5f);
        return Step(0.84f, 1, vein) * 0.35f + Step(0.955f, 1, vein) * 0.65f;
    }
}
