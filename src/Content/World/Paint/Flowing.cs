/*
 * Works out the colour and cover of water, foam and flame at a point (u, v), with no state kept
 * between calls. The water methods stretch noise along one direction, and foam finds the borders
 * between scattered points. Fire is a strip of moments: u picks both the moment and the place
 * within it, and the noise climbs with the moment so that the strip can loop.
 */
using static World.Noise;

namespace World;

/// <summary>Water and fire.</summary>
public static partial class Paintbox
{
    public static Vector4 Ripples(float u, float v)
    {
        // v runs three times as fast as u in the second noise, so its patches lie long and flat.
        float warp = Layers(u * 6, v * 6, 2, 6, 111), line = Smooth(u * 12, v * 36, 12, 112);
        float c = 0.80f + (warp - 0.5f) * 0.2f + 0.22f * Step(0.72f, 0.95f, line);
        return Grey(c);
    }

    /// <summary>
    /// The colour is constant and only alpha varies. It is a product, so a single factor at zero,
    /// at a side or an end, makes the point clear.
    /// </summary>
    public static Vector4 Streaks(float u, float v) => new(0.93f, 0.97f, 1,
        Step(0.5f, 0.2f, MathF.Abs(u - 0.5f)) * (0.35f + 0.6f * Smooth(u * 14, v * 4, 0, 121)) * Step(0, 0.06f, v) * Step(1, 0.8f, v));

    /// <summary>Lace of foam: v 0 = open water, v 1 = the edge on the sand.</summary>
    public static Vector4 Foam(float u, float v)
    {
        float warp = Layers(u * 8, v * 4, 3, 8, 171) - 0.5f;
        const int n = 13;
        float x = u * n + warp * 1.2f, y = v * 6 + warp;
        int i0 = (int)MathF.Floor(x), j0 = (int)MathF.Floor(y);
        float near = 9, next = 9;
        for (int j = -1; j <= 1; j++) for (int i = -1; i <= 1; i++)
        {
            // Columns wrap after 13 so that the left and right edges match; the second + n is for
            // negative columns, as -1 must become 12. Rows do not wrap, since v runs from water to
            // sand.
            int a = ((i0 + i) % n + n) % n, b = j0 + j;
            float d = new Vector2(x - (i0 + i + Hash(a, b + 9, 172)), y - (b + Hash(a, b + 9, 173))).Length();
            if (d < near) (near, next) = (d, near);
            else next = MathF.Min(next, d);
        }
        // Where the nearest and the second nearest point are equally far, two cells meet; a small
        // difference therefore draws the lace.
        float lace = Step(0.16f, 0.03f, next - near), front = Step(0.80f, 0.86f, v + warp * 0.16f) * Step(0.97f, 0.92f, v + warp * 0.16f),
            body = Step(0.15f, 0.8f, v) * Step(0.95f, 0.9f, v + warp * 0.16f);
        return new(0.97f, 0.99f, 1, Math.Clamp(front * 0.95f + body * (lace * 0.62f + 0.24f), 0, 1));
    }

    /// <summary>So many moments of a fire lie side by side; the last leads into the first.</summary>
    public const int Moments = 16;

    /// <summary>Tongues of flame, white-hot in the middle; above them sparks and a breath of smoke. Clear at every edge.</summary>
    public static Vector4 Fire(float u, float v)
    {
        // For u = 0.34, u * 16 is 5.44: moment 5, so now is 0.3125 and x is -0.12 on a scale from
        // -1 to 1 across that moment.
        float now = MathF.Floor(u * Moments) / Moments, x = (u * Moments % 1 - 0.5f) * 2, body = 0, heat = 0;
        // All noise has risen by its whole period when the last moment ends.
        foreach (var (at, tall, broad, seed) in new[] { (0f, 0.64f, 0.50f, 341), (-0.30f, 0.40f, 0.30f, 351), (0.31f, 0.46f, 0.30f, 361) })
        {
            float y = v / tall;
            if (y >= 1) continue;
            // Each factor of now must equal the period passed after it, or the loop jumps. Sway
            // grows with y, so the foot stands still, and lick frays the tip more than the root.
            float sway = (Smooth(x * 0.6f + 3, y * 2 - now * 4, 4, seed) - 0.5f) * y * 0.7f,
                lick = 0.55f * Smooth(x * 2.6f + 5, y * 3 - now * 8, 8, seed + 1) + 0.45f * Smooth(x * 5 + 9, y * 6 - now * 16, 16, seed + 2) - 0.5f,
                wide = broad * MathF.Pow(1 - y, 0.75f) * Step(-0.3f, 0.2f, y),
                dense = 1 - MathF.Abs(x - at * (1 - 0.45f * y) + sway) / MathF.Max(wide, 0.01f) + lick * (0.5f + 2.3f * y);
            body = MathF.Max(body, Step(0.02f, 0.26f, dense) * Step(1, 0.9f, y));
            heat = MathF.Max(heat, Step(0.05f, 1.15f, dense) * (1.12f - 0.74f * y));
        }
        body *= Step(0, 0.05f, v);
        var colour = new Vector3(1, 0.20f + 0.76f * Step(0, 0.85f, heat), 0.02f + 0.70f * Step(0.35f, 1, heat));

        float smoke = 0.20f * Step(0.30f, 0.85f, Smooth(x * 1.7f + 2, v * 4 - now * 4, 4, 344)) * Step(0.36f, 0.62f, v) * Step(1, 0.66f, v)
            * Step(0.8f, 0, MathF.Abs(x)), cover = body + smoke * (1 - body);
        // Flame lies over smoke, so its share of the colour is body / cover: body 0.5 and smoke
        // 0.2 give cover 0.6 and a share of 0.83. The test avoids dividing by zero.
        if (cover > 0) colour = Vector3.Lerp(new(0.24f, 0.21f, 0.20f), colour, body / cover);   // it must not glow by night
        for (int i = 0; i < 7; i++)
        {
            // Each spark starts at its own age and wraps at 1, fading out before it drops back to
            // the foot.
            float age = (now + Hash(i, 1, 345)) % 1, high = 0.22f + 0.72f * age,
                aside = (Hash(i, 2, 345) - 0.5f) * (0.5f + 0.7f * age) + 0.08f * MathF.Sin(age * 9 + i),
                spark = Step(0.036f, 0.012f, new Vector2(x - aside, (v - high) * 4).Length() / 1.4f) * Step(1, 0.55f, age);
            colour = Vector3.Lerp(colour, new(1, 0.72f, 0.28f), spark);
            cover = MathF.Max(cover, spark);
        }
        return new(colour, cover * Step(1, 0.86f, MathF.Abs(x)));
    }
}
