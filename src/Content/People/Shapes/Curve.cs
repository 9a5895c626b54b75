namespace Humans;

/// <summary>Smooth lines through given points.</summary>
public static class Curve
{
    /// <summary>From b (0) to c (1); a and d are their neighbours.</summary>
    public static float Between(float a, float b, float c, float d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

    static Vector3 Between(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

    /// <param name="t">From the first point (0) to the last (1).</param>
    public static Vector3 At(IReadOnlyList<Vector3> p, float t)
    {
        float s = Math.Clamp(t, 0, 1) * (p.Count - 1);
        int i = Math.Min((int)s, p.Count - 2);
        s -= i;
        Vector3 b = p[i], c = p[i + 1], a = i > 0 ? p[i - 1] : b * 2 - c, d = i + 2 < p.Count ? p[i + 2] : c * 2 - b;
        return Between(a, b, c, d, s);
    }

    /// <param name="crowd">Above 1, points lie closer at the beginning.</param>
    public static Vector3[] Sample(IReadOnlyList<Vector3> p, int n, float crowd = 1) =>
        Enumerable.Range(0, n).Select(i => At(p, MathF.Pow(i / (n - 1f), crowd))).ToArray();

    public static float Bell(float x) => MathF.Exp(-x * x);
}
