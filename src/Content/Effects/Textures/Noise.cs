using static System.MathF;

namespace EffectArt;

/// <summary>Smooth value noise in three directions. A period makes it repeat in x and y.</summary>
static class Noise
{
    static float Point(int x, int y, int z)
    {
        unchecked
        {
            uint h = (uint)(x * 374761393 + y * 668265263 + z * 2147483647);
            h = (h ^ (h >> 13)) * 1274126177u;
            return ((h ^ (h >> 16)) & 0xFFFFFF) / 16777215f;
        }
    }

    public static float At(float x, float y, float z = 0, int period = 0)
    {
        int ix = (int)Floor(x), iy = (int)Floor(y), iz = (int)Floor(z);
        float fx = Ease(x - ix), fy = Ease(y - iy), fz = Ease(z - iz), sum = 0;
        for (int c = 0; c < 8; c++)
        {
            int dx = c & 1, dy = c >> 1 & 1, dz = c >> 2, px = ix + dx, py = iy + dy;
            if (period > 0)
            {
                px = (px % period + period) % period;
                py = (py % period + period) % period;
            }
            sum += Point(px, py, iz + dz) * (dx == 0 ? 1 - fx : fx) * (dy == 0 ? 1 - fy : fy) * (dz == 0 ? 1 - fz : fz);
        }
        return sum;
    }

    public static float Layers(float x, float y, float z = 0, int octaves = 4, int period = 0)
    {
        float sum = 0, weight = 0, w = 1;
        for (int o = 0; o < octaves; o++)
        {
            sum += At(x, y, z + o * 17.3f, period) * w;
            weight += w;
            w *= 0.5f;
            x *= 2;
            y *= 2;
            period *= 2;
        }
        return sum / weight;
    }

    /// <summary>Thin bright veins where the noise crosses its middle.</summary>
    public static float Veins(float x, float y, float z = 0, int octaves = 3)
    {
        float sum = 0, weight = 0, w = 1;
        for (int o = 0; o < octaves; o++)
        {
            float v = 1 - Abs(At(x, y, z + o * 9.1f) * 2 - 1);
            sum += v * v * w;
            weight += w;
            w *= 0.55f;
            x *= 2;
            y *= 2;
        }
        return sum / weight;
    }

    /// <summary>Makes any pattern of u and v (0 to 1) repeat by mixing it with its own neighbours.</summary>
    public static float Tile(float u, float v, Func<float, float, float> pattern)
    {
        float across = 1 / Sqrt((1 - u) * (1 - u) + u * u), along = 1 / Sqrt((1 - v) * (1 - v) + v * v);
        float Row(float at) => (pattern(u, at) * (1 - u) + pattern(u - 1, at) * u - 0.5f) * across;   // mixing takes contrast away: give it back
        return 0.5f + (Row(v) * (1 - v) + Row(v - 1) * v) * along;
    }

    static float Ease(float f) => f * f * f * (f * (f * 6 - 15) + 10);
}
