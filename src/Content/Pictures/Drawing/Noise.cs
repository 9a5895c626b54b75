/*
 * Turns integer grid points into repeatable pseudo-random numbers and blends them into smooth
 * noise. Value interpolates between four Hash corners, while Fbm and Crest sum octaves of Value at
 * rising frequency. Cloud avoids that work by sampling a tiling sheet that Bake fills once, when
 * the type is initialised. The sheet is the one piece of stored state, so results depend on the
 * arguments alone.
 */
namespace Artwork;

/// <summary>Repeatable randomness: the same seed always draws the same picture.</summary>
static class Noise
{
    public static float Hash(int x, int y, int seed = 0)
    {
        // Relies on uint wraparound, which also lets negative coordinates through the casts.
        uint h = (uint)x * 374761393u + (uint)y * 668265263u + (uint)seed * 2246822519u;
        h = (h ^ (h >> 13)) * 1274126177u;
        h = (h ^ (h >> 15)) * 2654435761u;
        // The largest h rounds up to 2^32 as a float, so the result can be exactly 1.
        return (h ^ (h >> 16)) * (1f / 4294967296f);
    }

    public static float Value(float x, float y, int seed = 0)
    {
        // Floor instead of a plain cast keeps cells continuous below zero: x = -0.3 falls in cell
        // -1 with fx = 0.7.
        int ix = (int)MathF.Floor(x), iy = (int)MathF.Floor(y);
        float fx = x - ix, fy = y - iy;
        fx = fx * fx * (3 - 2 * fx);
        fy = fy * fy * (3 - 2 * fy);
        float top = Mix(Hash(ix, iy, seed), Hash(ix + 1, iy, seed), fx);
        float low = Mix(Hash(ix, iy + 1, seed), Hash(ix + 1, iy + 1, seed), fx);
        return Mix(top, low, fy);
    }

    /// <summary>Clouds, smoke, stone: 0..1, mean one half.</summary>
    public static float Fbm(float x, float y, int octaves = 5, int seed = 0)
    {
        // With octaves below 1 the final division is 0 / 0 and gives NaN.
        float sum = 0, weight = 0.5f, total = 0;
        for (int i = 0; i < octaves; i++)
        {
            sum += weight * Value(x, y, seed + i);
            total += weight;
            weight *= 0.5f;
            (x, y) = (x * 1.6f + y * 1.2f + 3.1f, y * 1.6f - x * 1.2f + 7.7f);
        }
        return sum / total;
    }

    /// <summary>Mountain crests, cracks, lightning veins.</summary>
    public static float Crest(float x, float y, int octaves = 5, int seed = 0)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (int i = 0; i < octaves; i++)
        {
            // Folds the noise so that 0.5 becomes a peak of 1 and both 0 and 1 become 0; squaring
            // then narrows the peaks into ridges.
            float v = 1 - MathF.Abs(2 * Value(x, y, seed + i) - 1);
            sum += weight * v * v;
            total += weight;
            weight *= 0.5f;
            x *= 2.03f;
            y *= 2.03f;
        }
        return sum / total;
    }

    const int Side = 256, Cells = 16;
    static readonly float[] Clouds = Bake();

    /// <summary>The same kind of clouds from a baked, endless sheet: many times faster.</summary>
    public static float Cloud(float x, float y)
    {
        x *= Side / Cells;
        y *= Side / Cells;
        int ix = (int)MathF.Floor(x), iy = (int)MathF.Floor(y);
        float fx = x - ix, fy = y - iy;
        // The masks wrap negative indices too (-1 & 255 = 255), which needs Side to be a power of
        // two.
        int x0 = ix & (Side - 1), x1 = (ix + 1) & (Side - 1), y0 = (iy & (Side - 1)) * Side, y1 = ((iy + 1) & (Side - 1)) * Side;
        float top = Clouds[y0 + x0] + (Clouds[y0 + x1] - Clouds[y0 + x0]) * fx, low = Clouds[y1 + x0] + (Clouds[y1 + x1] - Clouds[y1 + x0]) * fx;
        return top + (low - top) * fy;
    }

    static float[] Bake()
    {
        var sheet = new float[Side * Side];
        for (int y = 0; y < Side; y++) for (int x = 0; x < Side; x++)
        {
            float sum = 0, weight = 0.5f;
            for (int cells = Cells, seed = 1; cells <= Side / 2; cells *= 2, seed++, weight *= 0.5f)
            {
                float u = x * cells / (float)Side, v = y * cells / (float)Side;
                int ix = (int)u, iy = (int)v;
                float fx = u - ix, fy = v - iy;
                fx = fx * fx * (3 - 2 * fx);
                fy = fy * fy * (3 - 2 * fy);
                // The modulo joins the last lattice column and row to the first, so the sheet
                // repeats without a seam.
                float H(int a, int b) => Hash(a % cells, b % cells, seed);
                sum += weight * Mix(Mix(H(ix, iy), H(ix + 1, iy), fx), Mix(H(ix, iy + 1), H(ix + 1, iy + 1), fx), fy);
            }
            // Four octaves, 16 to 128 cells, weigh 0.5 + 0.25 + 0.125 + 0.0625 = 0.9375.
            sheet[y * Side + x] = sum / 0.9375f;
        }
        return sheet;
    }

    public static float Mix(float a, float b, float t) => a + (b - a) * t;
    public static float Clamp(float v) => v < 0 ? 0 : v > 1 ? 1 : v;

    public static Vector3 Rgb(uint c) => new(((c >> 16) & 255) / 255f, ((c >> 8) & 255) / 255f, (c & 255) / 255f);
}
