using Studio;
using static System.MathF;

namespace EffectArt;

/// <summary>A dragon that flies along z: open jaws, horns, a mane, and a body that winds behind them.</summary>
static class Dragon
{
    const int Sides = 8;

    /// <summary>From the neck to the nose: how far ahead, half as wide, and where it begins and ends above the jaw.</summary>
    static readonly (float Ahead, float Wide, float Low, float High)[] Skull =
        [(-0.04f, 0.075f, -0.07f, 0.07f), (0.05f, 0.125f, -0.035f, 0.115f), (0.12f, 0.105f, -0.01f, 0.1f), (0.17f, 0.066f, 0, 0.05f),
        (0.27f, 0.058f, 0.008f, 0.056f), (0.31f, 0.03f, 0.018f, 0.042f)],
        Jaw = [(-0.02f, 0.07f, -0.075f, -0.03f), (0.08f, 0.075f, -0.1f, -0.065f), (0.2f, 0.05f, -0.135f, -0.11f), (0.25f, 0.02f, -0.14f, -0.125f)];

    public static Mesh Make()
    {
        var m = new Mesh();
        Loft(m, [.. Enumerable.Range(0, 25).Select(i => Winding(i / 24f))]);
        foreach (var part in new[] { Skull, Jaw })
            Loft(m, [.. part.Select(r => (new Vector3(0, (r.Low + r.High) / 2, r.Ahead), r.Wide, (r.High - r.Low) / 2, 1f))]);
        for (int side = -1; side <= 1; side += 2)
        {
            Crystals.Spike(m, new(side * 0.07f, 0.08f, 0.04f), Vector3.Normalize(new(side * 0.35f, 0.6f, -1)), 0.34f, 0.026f);
            Crystals.Spike(m, new(side * 0.05f, 0.02f, 0.25f), Vector3.Normalize(new(side * 1.1f, 0.25f, -0.7f)), 0.36f, 0.011f);   // whiskers
            for (int k = 0; k < 4; k++)
                Crystals.Spike(m, new(side * 0.07f, 0.07f - 0.045f * k, -0.01f),
                    Vector3.Normalize(new(side * (0.4f + 0.12f * k), 0.5f - 0.32f * k, -1)), 0.24f - 0.02f * k, 0.035f);
        }
        for (int k = 1; k < 9; k++)
        {
            var (at, _, high, _) = Winding(k / 11f);
            Crystals.Spike(m, at + new Vector3(0, high * 0.6f, 0), Vector3.Normalize(new(0, 1, -0.9f)), 0.15f - 0.011f * k, 0.022f);
        }
        return m;
    }

    /// <summary>A place of the body, from the neck (0) to the tail; it fades there.</summary>
    static (Vector3 At, float Wide, float High, float Alpha) Winding(float t)
    {
        float sway = Min(1, t * 4) * (0.6f + 0.4f * t), thick = 0.075f * Pow(1 - t, 0.7f) + 0.004f;
        return (new(0.13f * sway * Sin(t * 10), 0.06f * sway * Cos(t * 8) - 0.03f * Min(1, t * 4), -0.03f - 0.97f * t), thick, thick,
            Min(1, 3 * (1 - t)));
    }

    static void Loft(Mesh m, (Vector3 At, float Wide, float High, float Alpha)[] rings)
    {
        int first = m.Vertices.Count;
        foreach (var (at, wide, high, alpha) in rings)
            for (int side = 0; side <= Sides; side++)
            {
                var (sin, cos) = SinCos(side * Tau / Sides);
                float light = 0.55f + 0.45f * sin;   // its belly is darker
                m.Add(at + new Vector3(cos * wide, sin * high, 0), new(cos, sin, 0), new(light, light, light, alpha), new(0.5f, 0.5f));
            }
        for (int ring = 0; ring + 1 < rings.Length; ring++) for (int side = 0; side < Sides; side++)
        {
            int a = first + ring * (Sides + 1) + side, b = a + Sides + 1;
            m.Quad(a, a + 1, b + 1, b);
        }
    }
}
