/*
 * Eases keyed values with cubic pieces. Through finds the pair of keys round t, takes a slope at
 * both ends from Slope and hands them to Between.
 */
namespace Humans;

/// <summary>Curves that rest on extremes and never swing past a key.</summary>
public static class Ease
{
    public static float Between(float v0, float v1, float m0, float m1, float s)
    {
        float s2 = s * s, s3 = s2 * s;
        return v0 * (2 * s3 - 3 * s2 + 1) + m0 * (s3 - 2 * s2 + s) + v1 * (3 * s2 - 2 * s3) + m1 * (s3 - s2);
    }

    /// <summary>Zero at extremes, else the harmonic middle of both sides.</summary>
    public static float Slope((float T, float V) a, (float T, float V) b, (float T, float V) c)
    {
        float h0 = b.T - a.T, h1 = c.T - b.T;
        if (h0 <= 0 || h1 <= 0) return 0;
        float d0 = (b.V - a.V) / h0, d1 = (c.V - b.V) / h1;
        if (d0 * d1 <= 0) return 0;
        // Evenly spaced keys with slopes 1 and 3 give 6 / (3 + 1) = 1.5, nearer the flatter side.
        float w0 = 2 * h1 + h0, w1 = h1 + 2 * h0;
        return (w0 + w1) / (w0 / d0 + w1 / d1);
    }

    public static float Through(float t, params ReadOnlySpan<(float T, float V)> p)
    {
        int n = p.Length, i = 0;
        if (t <= p[0].T) return p[0].V;
        if (t >= p[n - 1].T) return p[n - 1].V;
        while (p[i + 1].T <= t) i++;
        float span = p[i + 1].T - p[i].T;
        // Between runs from 0 to 1, so slopes per time are scaled by the span. An end key is its
        // own neighbour, which makes its slope zero.
        return Between(p[i].V, p[i + 1].V, Slope(p[Math.Max(i - 1, 0)], p[i], p[i + 1]) * span,
            Slope(p[i], p[i + 1], p[Math.Min(i + 2, n - 1)]) * span, (t - p[i].T) / span);
    }
}
