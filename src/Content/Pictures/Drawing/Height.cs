/*
 * Turns the cover of a shape into a height for each of its pixels, and gives the relief of woven
 * or plated surfaces. Of builds a body with the chosen edge, softens it and, if asked, adds a
 * raised lip along the outline. It works in Grid's sheets 2 and 5, and through Blur in 3 and 4, so
 * cover and distance must lie elsewhere; sheet 1, where Distance leaves its result, is free for
 * that. The returned array is sheet 5 and lasts until the next call on the same thread.
 */
using static Artwork.Noise;

namespace Artwork;

/// <summary>The height of every pixel of a solid.</summary>
static class Height
{
    /// <summary>Heights of 0..1 for a weave; one cell is one unit wide here.</summary>
    public static float Bumps(Weave weave, float x, float y)
    {
        switch (weave)
        {
            case Weave.Plates:   // upright plates in rows, each row over the next
            case Weave.Scales:   // the same, rounded and staggered
                {
                    float row = MathF.Floor(y), v = y - row, u = x + (weave == Weave.Scales && ((int)row & 1) != 0 ? 0.5f : 0);
                    // Now u is 0 in the middle of a cell and 1 at its sides.
                    u = MathF.Abs(u - MathF.Floor(u) - 0.5f) * 2;
                    // The foot is where a plate ends within its row. A scale reaches 1 in the
                    // middle and 0.25 at the sides, a plate 1 and 0.82; beyond it the low start of
                    // the next row shows.
                    float foot = weave == Weave.Scales ? MathF.Sqrt(MathF.Max(0, 1 - u * u)) * 0.75f + 0.25f : 1 - 0.18f * u * u * u;
                    return v < foot ? 0.3f + 0.7f * v - (u > 0.86f && weave == Weave.Plates ? 0.5f : 0) : 0.1f * v;
                }
            case Weave.Quilt:
                float p = x + y, q = x - y;
                p -= MathF.Floor(p);
                q -= MathF.Floor(q);
                // The cushion is 0 along the diagonal seams and highest at p = q = 0.5, where it
                // is 2.4 * 0.5 = 1.2.
                return 2.4f * MathF.Sqrt(p * (1 - p) * q * (1 - q) * 4);
            case Weave.Folds: return 1.3f * Cloud(x, y * 0.12f + x * 0.06f);
            default: return Cloud(x, y);
        }
    }

    /// <summary>
    /// The distance may be null only for Puff without a lip, as the other paths read it.
    /// </summary>
    public static float[] Of(float[] cover, float[]? distance, int w, int h, Edge edge, float bevel, float lip)
    {
        var d = Grid.Scratch(5, w * h);
        if (edge == Edge.Puff)
        {
            var wide = Grid.Blur(cover, w, h, bevel, Grid.Scratch(2, w * h));
            // The wide blur must be taken into d before the fine one is made, because both are
            // written to sheet 2.
            for (int i = 0; i < w * h; i++) d[i] = bevel * 2.1f * wide[i];
            var fine = Grid.Blur(cover, w, h, bevel * 0.35f, Grid.Scratch(2, w * h));
            for (int i = 0; i < w * h; i++) d[i] += bevel * 0.8f * fine[i];
        }
        else
        {
            var shaped = Grid.Scratch(2, w * h);
            for (int i = 0; i < w * h; i++)
            {
                float inside = MathF.Max(0, distance![i] - lip * 0.7f), t = MathF.Min(1, inside / bevel);
                // Round follows a quarter circle, so halfway in (t = 0.5) it already has 87 % of
                // its height. Flat climbs evenly to a plateau at the bevel, and other edges keep
                // rising with the distance.
                shaped[i] = edge switch
                {
                    Edge.Round => bevel * 0.9f * MathF.Sqrt(1 - (1 - t) * (1 - t)),
                    Edge.Flat => bevel * 0.75f * t,
                    _ => inside * 0.6f,
                };
            }
            Grid.Blur(shaped, w, h, MathF.Max(0.6f, edge == Edge.Round ? bevel * 0.12f : 0.8f), d);
        }
        if (lip == 0) return d;
        var raised = Grid.Scratch(2, w * h);
        for (int i = 0; i < w * h; i++)
        {
            // Across the lip t runs from -1 at the outline to 1, which makes a half-round ridge,
            // highest at half the lip's width. Further in t stays 1 and adds nothing.
            float t = distance![i] < lip ? 2 * distance[i] / lip - 1 : 1;
            raised[i] = d[i] + lip * 0.62f * MathF.Sqrt(1 - t * t);
        }
        return Grid.Blur(raised, w, h, 1, d);
    }
}
