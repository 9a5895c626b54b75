/*
 * Each brush turns a point into an alpha and a shade by plain arithmetic, with signed distances
 * and radii deciding what lies inside a shape. Painter.Still wraps the brushes as makers, so
 * nothing is painted until a maker from the table is called. Painter samples pixels on several
 * threads at once, so a brush must keep to locals and constants. Phoenix borrows its wings from
 * Plumage, and Eclipse and Phoenix take their unevenness from Noise.
 */
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Signs that something great is about to strike, or has.</summary>
static class Omens
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["eclipse"] = Still(256, Eclipse),
        ["disc"] = Still(256, Disc),
        ["claws"] = Still(256, Claws),
        ["phoenix"] = Still(512, Phoenix),
        ["arrow"] = Still(128, Arrow),
    };

    /// <summary>A black sun with a burning rim.</summary>
    static (float, float) Eclipse(float x, float y)
    {
        const float rim = 0.44f;
        float r = Length(x, y), a = Atan2(y, x);
        // Inside the rim the disc is opaque, and its black comes from the shade, which rises only
        // near the edge: at r = 0.41 it is 0.9 * e^-1, about 0.33.
        if (r < rim) return (1, Bell(r - rim, 0.03f) * 0.9f);
        // The noise is read on a circle, by cosine and sine, because the angle itself jumps from
        // pi to -pi and would leave a seam.
        float rays = Noise.Layers(Cos(a) * 3.2f + 20, Sin(a) * 3.2f + 20, r * 0.7f, 4), far = (r - rim) / (1 - rim);
        // The corners lie beyond radius 1, where 1 - far is negative. Without Max, Pow with a
        // broken exponent would give NaN there, which no later clamp removes.
        return (Max(Bell(r - rim, 0.05f), Pow(Step(0.25f, 0.85f, rays), 1.5f) * Pow(Max(1 - far, 0), 1.4f) + 0.5f * Pow(Max(1 - far, 0), 3)), 1);
    }

    /// <summary>Ground that will be struck: denser towards its edge.</summary>
    static (float, float) Disc(float x, float y)
    {
        // Abs(Cos(a * 12)) peaks 24 times in a turn, so there is a tick every 15 degrees.
        float r = Length(x, y), a = Atan2(y, x), ticks = Step(0.9f, 0.97f, Abs(Cos(a * 12))) * Step(0.8f, 0.82f, r) * Step(0.93f, 0.91f, r);
        return ((0.34f + 0.4f * r * r * r + 0.5f * ticks + 0.5f * Bell(r - 0.96f, 0.018f)) * Step(1, 0.975f, r), 1);
    }

    /// <summary>Three strokes of a paw.</summary>
    static (float, float) Claws(float x, float y)
    {
        float alpha = 0, shade = 1;
        for (int k = -1; k <= 1; k++)
        {
            float v = (y - 0.07f * k * k) / 0.86f;
            // This also keeps 1 - v * v positive for the Pow below.
            if (Abs(v) >= 1) continue;
            // d is the distance inward from the stroke's edge, negative outside, so Min(d, 0)
            // holds the glow steady within the stroke.
            float half = 0.1f * Pow(1 - v * v, 0.9f) * (1 - 0.35f * v), d = half - Abs(x - 0.4f * k - 0.2f * v * v + 0.1f - 0.12f * v);
            alpha = Max(alpha, Max(Step(0, 0.035f, d), 0.5f * Exp(Min(d, 0) * 14) * (1 - v * v)));
            if (d > 0) shade = 0.75f + 0.25f * Step(0.06f, 0, d);
        }
        return (alpha, shade);
    }

    /// <summary>A bird with raised wings and a tail of long feathers with eyes at their ends.</summary>
    static (float, float) Phoenix(float x, float y)
    {
        var (wings, light) = Plumage.Wings(x * 1.02f, (y - 0.2f) * 1.02f);
        float lean = 0.05f * Step(0.2f, 0.6f, y), body = Body(x, y - 0.08f, 0.095f, 0.27f), neck = Body(x - lean, y - 0.36f, 0.05f, 0.17f),
            head = Body(x - lean - 0.02f, y - 0.52f, 0.065f, 0.06f), beak = Body(x - lean - 0.1f, y - 0.51f, 0.07f, 0.022f), crest = 0, tail = 0;
        for (int k = -1; k <= 1; k++) crest = Max(crest, Body(x - lean + 0.035f - 0.05f * k, y - 0.63f - 0.015f * (1 - k * k), 0.016f, 0.075f));
        float t = (-0.08f - y) / 0.88f;
        if (t is > 0 and < 1) for (int k = -3; k <= 3; k++)
        {
            // The outermost feathers reach 0.79 of the middle one. The phase k * 1.7 keeps them
            // from swaying in step.
            float length = 1 - 0.07f * Abs(k), s = t / length, middle = 0.19f * k * Pow(s, 1.25f) + 0.035f * Sin(s * 6 + k * 1.7f) * s;
            if (s >= 1) continue;
            // The Bell swells the feather into its eye: half is about 0.08 at s = 0.88 but 0.027
            // at s = 0.5.
            float half = 0.02f + 0.014f * s + 0.05f * Bell(s - 0.88f, 0.07f), d = 1 - Abs(x - middle) / half;
            tail = Max(tail, Step(0, 0.5f, d) * Step(1, 0.96f, s) * (0.75f + 0.25f * s));
        }
        float solid = Max(Max(body, neck), Max(head, Max(beak, crest))), fire = 0.72f + 0.5f * (Noise.Layers(x * 5 + 9, y * 3.5f + 9, 4, 3) - 0.3f);
        return (Max(Max(wings * 1.15f, tail) * fire, solid), solid > 0.5f ? 1 : Max(light, 0.85f));

        static float Body(float x, float y, float wide, float tall) => Step(1, 0.62f, Length(x / wide, y / tall));
    }

    /// <summary>Of light, its point up.</summary>
    static (float, float) Arrow(float x, float y)
    {
        // The -1 stands for "not in this part", so Max passes over it. Shaft and head overlap from
        // 0.5 to 0.6 and leave no gap.
        float side = Abs(x), head = y is > 0.5f and < 0.97f ? 0.17f * (0.97f - y) / 0.47f - side : -1, shaft = y is > -0.95f and < 0.6f
            ? 0.035f - side : -1,
            feathers = y is > -0.97f and < -0.5f ? 0.15f * Step(-0.5f, -0.62f, y + side * 0.8f) - side : -1, d = Max(head, Max(shaft, feathers));
        return (Max(Step(-0.01f, 0.02f, d), 0.45f * Bell(x, 0.14f) * Max(1 - y * y, 0)), 1);
    }
}
