using static World.Noise;

namespace World;

/// <summary>Water and fire.</summary>
public static partial class Paintbox
{
    public static Vector4 Ripples(float u, float v)
    {
        float warp = Layers(u * 6, v * 6, 2, 6, 111), line = Smooth(u * 12, v * 36, 12, 112);
        float c = 0.80f + (warp - 0.5f) * 0.2f + 0.22f * Step(0.72f, 0.95f, line);
        return Grey(c);
    }

    public static Vector4 Streaks(float u, float v) => new(0.93f, 0.97f, 1,
        Step(0.5f, 0.2f, MathF.Abs(u - 0.5f)) * (0.35f + 0.6f * Smooth(u * 14, v * 4, 0, 121)) * Step(0, 0.06f, v) * Step(1, 0.8f, v));

    /// <summary>Lace of foam: v 0 = open water, v 1 = the edge on the sand.</summary>
    public static Vector4 Foam(float u, float v)
    {
        float warp = Layers(u * 8, v * 4, 3, 8, 171) - 0.5f, lace = 1;
        const int n = 13;
        float x = u * n + warp * 1.2f, y = v * 6 + warp;
        int i0 = (int)MathF.Floor(x), j0 = (int)MathF.Floor(y);
        float a1 = 9, a2 = 9;
        for (int j = -1; j <= 1; j++) for (int i = -1; i <= 1; i++)
        {
            int a = ((i0 + i) % n + n) % n, b = j0 + j;
            float d = new Vector2(x - (i0 + i + Hash(a, b + 9, 172)), y - (b + Hash(a, b + 9, 173))).Length();
            if (d < a1)
            {
                a2 = a1;
                a1 = d;
            }
            else if (d < a2) a2 = d;
        }
        lace = Step(0.16f, 0.03f, a2 - a1);
        float front = Step(0.80f, 0.86f, v + warp * 0.16f) * Step(0.97f, 0.92f, v + warp * 0.16f),
            body = Step(0.15f, 0.8f, v) * Step(0.95f, 0.9f, v + warp * 0.16f);
        return new(0.97f, 0.99f, 1, Math.Clamp(front * 0.95f + body * (lace * 0.62f + 0.24f), 0, 1));
    }

    /// <summary>Tongues of fire, white hot at the foot, red at the tips; clear at every edge.</summary>
    public static Vector4 Flame(float u, float v)
    {
        float heat = 0, body = 0;
        for (int i = 0; i < 5; i++)
        {
            float tall = i == 0 ? 0.92f : 0.42f + 0.34f * Hash(i, 1, 341), x0 = i == 0 ? 0.5f : 0.24f + 0.13f * i, t = v / tall;
            if (t >= 1) continue;
            float x = u - x0 - 0.07f * MathF.Sin(t * 5.2f + i * 2.1f) * t,
                wide = (i == 0 ? 0.24f : 0.13f) * MathF.Pow(MathF.Sin(MathF.PI * (0.16f + 0.84f * MathF.Pow(t, 0.72f))), 0.9f),
                d = MathF.Abs(x) / MathF.Max(wide, 0.001f);
            body = MathF.Max(body, Step(1.05f, 0.62f, d));
            heat = MathF.Max(heat, Step(1.0f, 0.1f, d) * (1 - 0.75f * t));
        }
        return new(1, 0.16f + 0.80f * heat, 0.02f + 0.66f * heat * heat,
            body * (0.70f + 0.3f * heat) * Step(0, 0.05f, v) * Step(0, 0.04f, MathF.Min(u, 1 - u)));
    }
}
