namespace Humans;

public static class Curve
{
    public static Vector3 At(IReadOnlyList<Vector3> p, float t)
    {
        float s = Math.Clamp(t, 0, 1) * (p.Count - 1);
        int i = Math.Min((int)s, p.Count - 2);
        s -= i;
        Vector3 b = p[i], c = p[i + 1], a = i > 0 ? p[i - 1] : b * 2 - c, d = i + 2 < p.Count ? p[i + 2] : c * 2 - b;
        return b + 0.5f * s * (c - a + s * (2 * a - 5 * b + 4 * c - d + s * (3 * (b - c) + d - a)));
    }

    public static Vector3[] Sample(IReadOnlyList<Vector3> p, int n, float crowd = 1) =>
        Enumerable.Range(0, n).Select(i => At(p, MathF.Pow(i / (n - 1f), crowd))).ToArray();

    public static float Bell(float x) => MathF.Exp(-x * x);
}
