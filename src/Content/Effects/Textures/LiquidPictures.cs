using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Blood and water. Everything is a sum of round shapes that run together, lit like something wet.</summary>
static class LiquidPictures
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["drop"] = Still(128, Drop),
        ["spatter"] = Still(128, (x, y) => Wet(x, y, Bead)),
        ["splash"] = Moving(512, (x, y, time) => Wet(x, y, (px, py) => Burst(px, py, time))),
    };

    /// <summary>Head up.</summary>
    static (float, float) Drop(float x, float y)
    {
        float s = (1 - y) / 2, width = 0.966f * Sqrt(Max(s, 0)) * Pow(Max(1 - s, 0), 0.75f), d = 1 - Abs(x) / Max(width, 0.001f);
        float shine = Exp(-(Pow(x + 0.12f, 2) * 60 + Pow(y - 0.42f, 2) * 18));
        return (width > 0.01f ? Step(0, 0.28f, d) : 0, Math.Clamp(0.5f + 0.35f * Step(0, 0.9f, d) * (y * 0.5f + 0.5f) + shine, 0, 1));
    }

    static (float, float) Wet(float x, float y, Func<float, float, float> distance)
    {
        const float e = 0.014f;
        float d = distance(x, y);
        if (d > 0.02f) return (0, 1);
        float nx = (distance(x + e, y) - d) / e, ny = (distance(x, y + e) - d) / e, slope = Step(-0.07f, 0, d), toLight = 0.83f * ny - 0.56f * nx;
        float shine = Step(0.7f, 0.97f, toLight) * Step(0.1f, 0.5f, slope) * Step(1, 0.7f, slope);
        return (Step(0.014f, -0.014f, d), Math.Clamp(0.52f + 0.34f * slope * toLight + 0.6f * shine, 0.1f, 1));
    }

    /// <summary>One of the strings into which a lump is torn: how far it gets, how fat it is, where it begins and the way it takes.</summary>
    readonly record struct Strand(float Reach, float Fat, float Start, float Sin, float Cos);

    static readonly Strand[] Strands = [.. Enumerable.Range(0, 13).Select(k =>
    {
        var (sin, cos) = SinCos(k * 2.4f + Noise.At(k * 1.9f, 7) * 1.3f);
        return new Strand(Pow(Noise.At(k * 3.1f, 2), 2), Pow(Noise.At(k * 2.7f, 5), 2), 0.55f + 0.4f * Noise.At(k * 4.3f, 9), sin, cos);
    })];

    /// <summary>A lump that is torn into strings of uneven length; the strings tear off and become drops.</summary>
    static float Burst(float x, float y, float time)
    {
        float spread = 1 - (1 - time) * (1 - time), hollow = Step(0.1f, 0.9f, time), join = 0.1f * (1 - time) + 0.012f,
            lump = 0.24f * Step(0.6f, 0, time) * (0.8f + 0.5f * Noise.At(x * 5 + 9, y * 5 + 9)), near = Length(x, y) - lump + 0.12f * hollow;
        for (int k = 0; k < Strands.Length; k++)
        {
            var (reach, fat, begin, sin, cos) = Strands[k];
            float far = (0.22f + 0.85f * reach) * (0.2f + 0.8f * spread), start = far * hollow * begin,
                thick = (0.022f + 0.055f * fat) * (1 - 0.5f * time);
            float along = Math.Clamp(x * cos + y * sin, start, Max(far, start)), f = along / Max(far, 0.01f);
            float waist = thick * (0.3f + 0.7f * f * f) * (1 + 0.5f * Sin(f * 13 + k)), sag = 0.16f * time * time * f,
                curl = 0.08f * Sin(f * 4 + k) * f;
            near = Join(near, Length(x - cos * along + sin * curl, y - sin * along - cos * curl + sag) - waist, join);
        }
        return near;
    }

    /// <summary>In flight, head up: lumpy, with a torn tail and what has come off it.</summary>
    static float Bead(float x, float y)
    {
        float near = Join(Length(x + 0.08f, y - 0.42f) - 0.34f, Length(x - 0.2f, y - 0.12f) - 0.24f, 0.2f);
        near = Join(near, Length(x + 0.06f, (y + 0.22f) * 0.5f) - 0.12f, 0.16f);
        return Min(Min(near, Length(x - 0.1f, y + 0.78f) - 0.1f), Length(x + 0.52f, y + 0.1f) - 0.09f);
    }

    static float Join(float a, float b, float soft)
    {
        float h = Max(soft - Abs(a - b), 0) / soft;
        return Min(a, b) - h * h * soft * 0.25f;
    }
}
