/*
 * Builds the flower from rows of petals, each a strip of 13 cross-sections with five vertices.
 * Make sets how many petals a row has and how far they open; Petal walks from the root to the tip,
 * then Bands.Weave joins the vertices it has added.
 */
using Studio;
using static System.MathF;

namespace EffectArt;

static class Lotus
{
    /// <summary>An open flower with three rows of petals, bright at their edges and tips; as high as narrow, it is a bud.</summary>
    public static Mesh Make()
    {
        var m = new Mesh();
        foreach (var (count, length, opening, turn) in new[] { (9, 1f, 1.45f, 0f), (8, 0.86f, 1.05f, 0.4f), (6, 0.62f, 0.6f, 0.1f) })
            for (int k = 0; k < count; k++) Petal(m, turn + k * Tau / count, length, opening, 2.1f / count);
        return m;
    }

    static void Petal(Mesh m, float around, float length, float opening, float wide)
    {
        const int steps = 12;
        int first = m.Vertices.Count;
        var turn = Matrix4x4.CreateRotationY(around);
        float far = 0.06f, high = 0;
        for (int i = 0; i <= steps; i++)
        {
            // Both powers are zero at the ends, so the petal narrows at root and tip; the added
            // 0.003 keeps a little width there.
            float s = i / (float)steps, half = length * wide * 2.1f * Pow(s, 0.55f) * Pow(1 - s, 0.62f) + 0.003f;
            for (int j = -2; j <= 2; j++)
            {
                float across = j / 2f, light = 0.42f + 0.4f * s + 0.18f * Abs(across) + (j == 0 ? 0.12f : 0);
                var at = new Vector3(across * half, high + 0.3f * half * across * across, far);
                m.Add(Vector3.Transform(at, turn), Vector3.UnitY, new(light, light, light, Min(0.25f + s * 1.6f, 1)), new((across + 1) / 2, s));
            }
            // Measured from upright, so a larger opening leans further out. In the outer row it
            // grows from 0.65 to 1.74, past a right angle, and the tips droop.
            float angle = opening * (0.45f + 0.75f * s);
            far += length / steps * Sin(angle);
            high += length / steps * Cos(angle);
        }
        Bands.Weave(m, steps, 5, first);
    }
}
