namespace World;

/// <summary>Repeatable chance: the same place always gives the same value.</summary>
public static class Noise
{
    const uint Across = 374761393, Along = 668265263, Seeds = 2246822519;

    public static float Hash(int x, int y, int seed = 0) => Mixed((uint)x * Across + (uint)y * Along + (uint)seed * Seeds);

    static float Mixed(uint h)
    {
        h = (h ^ h >> 13) * 1274126177u;
        h ^= h >> 16;
        return (int)(h & 0xffffff) * (1f / 0x1000000);
    }

    /// <summary>Smooth noise 0..1; with a period it repeats without a seam.</summary>
    public static float Smooth(float x, float y, int period = 0, int seed = 0)
    {
        int i = (int)MathF.Floor(x), j = (int)MathF.Floor(y), nextI = i + 1, nextJ = j + 1;
        float u = x - i, v = y - j;
        u = u * u * (3 - 2 * u);
        v = v * v * (3 - 2 * v);
        if (period > 0)   // few divisions: pictures of surfaces ask this millions of times
        {
            (i, j) = (Around(i), Around(j));
            (nextI, nextJ) = (i + 1 == period ? 0 : i + 1, j + 1 == period ? 0 : j + 1);
        }
        uint left = (uint)i * Across, right = (uint)nextI * Across, low = (uint)j * Along + (uint)seed * Seeds, high = (uint)nextJ * Along + (uint)seed * Seeds;
        return float.Lerp(float.Lerp(Mixed(left + low), Mixed(right + low), u), float.Lerp(Mixed(left + high), Mixed(right + high), u), v);

        int Around(int a) => (a %= period) < 0 ? a + period : a;
    }

    public static float Layers(float x, float y, int octaves = 4, int period = 0, int seed = 0)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (int k = 0; k < octaves; k++)
        {
            sum += weight * Smooth(x, y, period, seed + k);
            total += weight;
            weight /= 2;
            x *= 2;
            y *= 2;
            period *= 2;
        }
        return sum / total;
    }

    /// <summary>Mountain crests: each octave is strong only where the one before it is, so summits are sharp and saddles calm.</summary>
    public static float Ridged(float x, float y, int octaves = 6, int seed = 0)
    {
        float sum = 0, amp = 0.58f, gate = 1;
        for (int k = 0; k < octaves; k++)
        {
            float s = 1 - MathF.Abs(Smooth(x, y, 0, seed + k) * 2 - 1);
            s *= s * gate;
            gate = Math.Clamp(s * 2, 0, 1);
            sum += s * amp;
            amp *= 0.52f;
            (x, y) = (x * 1.62f + y * 1.2f + 7.3f, y * 1.62f - x * 1.2f + 3.1f);
        }
        return sum;
    }

    public static float Next(this Random random, float from, float to) => from + (to - from) * random.NextSingle();
}
