/*
 * Formulas that Paintbox.Paint calls once for each pixel, with u and v between 0 and 1. They keep
 * no state: a whole number of planks, beams or fields is laid over the picture, the fraction gives
 * the place within one, and the whole part tells them apart.
 */
using static World.Noise;

namespace World;

/// <summary>Wood, cloth and painted beams.</summary>
public static partial class Paintbox
{
    public static Vector4 Planks(float u, float v)
    {
        // The grain runs along v: its first layer changes 16 times faster across the planks (48
        // against 3).
        float x = u * 3, f = x - MathF.Floor(x), grain = Smooth(u * 48, v * 3, 3, 61) * 0.6f + Smooth(u * 24, v * 2, 2, 62) * 0.4f;
        // Min(f, 1 - f) is the distance to the nearer joint, so both sides of it darken alike.
        return Grey(0.80f + (grain - 0.5f) * 0.26f + 0.06f * Hash((int)x, 0, 64) - 0.28f * Step(0.035f, 0.0f, MathF.Min(f, 1 - f)));
    }

    public static Vector4 Ridges(float u, float v)
    {
        float w = Smooth(u * 4, v * 4, 4, 71), r = MathF.Abs(MathF.Sin((u * 8 + (w - 0.5f) * 0.8f) * MathF.PI));
        return Grey(0.55f + 0.36f * r + (Layers(u * 32, v * 16, 2, 32, 73) - 0.5f) * 0.2f);
    }

    public static Vector4 Beams(float u, float v)
    {
        float x = u * 5, f = x - MathF.Floor(x);
        // Before the grain is added, a beam has 0.95 at its middle (f = 0.225) and 0.60 at its
        // edges; the gap is a flat 0.42.
        return f < 0.45f ? Grey(0.95f - 0.35f * MathF.Abs(f / 0.45f * 2 - 1) + (Smooth(u * 50, v * 3, 0, 91) - 0.5f) * 0.1f) : Grey(0.42f);
    }

    /// <summary>Painted beam: blue-green fields with cloud curls between gold lines.</summary>
    public static Vector4 Painted(float u, float v)
    {
        float y = v * 4 % 1, x = u * 2 % 1;
        int field = (int)(u * 2);
        Vector4 blue = new(0.16f, 0.38f, 0.52f, 1), green = new(0.20f, 0.50f, 0.40f, 1), gold = new(0.93f, 0.74f, 0.36f, 1),
            white = new(0.90f, 0.90f, 0.82f, 1), red = new(0.66f, 0.20f, 0.14f, 1);
        if (y < 0.09f || y > 0.91f) return gold;
        // The tests run from the rim inwards and the first hit wins. The y term gives the field
        // pointed ends: gold begins 0.47 from the centre at y = 0.5, but 0.40 from it at y = 0.1.
        float edge = MathF.Abs(x - 0.5f) * 2 + MathF.Abs(y - 0.5f) * 0.35f;
        if (edge > 0.94f) return gold;
        if (edge > 0.84f) return red;
        if (edge > 0.80f) return white;
        var ground = field % 2 == 0 ? blue : green;
        var other = field % 2 == 0 ? green : blue;
        // A field is twice as wide as high, which the 2.2 roughly evens out, so the flower looks
        // nearly round.
        float r = new Vector2((x - 0.5f) * 2.2f, y - 0.5f).Length(), a = MathF.Atan2(y - 0.5f, (x - 0.5f) * 2.2f);
        float petals = 0.30f + 0.06f * MathF.Cos(a * 8);
        if (r < 0.1f) return gold;
        if (r < petals) return white;
        if (r < petals + 0.06f) return red;
        if (r < petals + 0.14f) return other;
        float curl = MathF.Sin(x * 40 + MathF.Sin(y * 14) * 2);
        return curl > 0.72f ? Vector4.Lerp(ground, white, 0.55f) : ground;
    }

    public static Vector4 Weave(float u, float v) => Grey(0.88f + 0.07f * MathF.Sin(u * MathF.Tau * 2)
        + (Smooth(u * 64, v * 64, 64, 101) - 0.5f) * 0.08f + (Layers(u * 4, v * 4, 2, 4, 102) - 0.5f) * 0.12f);

    /// <summary>
    /// Ribs draws four bulges and the Lamp material repeats after 4 * Rib = 6 units, so the three
    /// numbers must change together.
    /// </summary>
    public const float Rib = 1.5f;   // from one to the next, in units of length

    /// <summary>Paper that bulges between four ribs.</summary>
    public static Vector4 Ribs(float u, float v) => Grey(0.4f + 0.6f * MathF.Pow(MathF.Abs(MathF.Sin(u * MathF.PI * 4)), 0.7f));

    public static Vector4 Glow(float u, float v)
    {
        // At the corners d is 0.71: green falls to 0.89 and blue to 0.68 while red stays 1, so the
        // rim is warmer.
        float d = new Vector2(u - 0.5f, v - 0.5f).Length();
        return new(1, 0.96f - d * 0.1f, 0.86f - d * 0.25f, 1);
    }
}
