using System.Runtime.Intrinsics;
using static System.MathF;

namespace EffectArt;

/// <summary>Smooth value noise in three directions. A period makes it repeat in x and y.</summary>
static class Noise
{
    // The eight corners of a cell, side by side: which of them lie to the right, above and behind.
    static readonly Vector256<int> Right = Vector256.Create(0, -1, 0, -1, 0, -1, 0, -1), Above = Vector256.Create(0, 0, -1, -1, 0, 0, -1, -1),
        Behind = Vector256.Create(0, 0, 0, 0, -1, -1, -1, -1);

    public static float At(float x, float y, float z = 0, int period = 0)
    {
        int ix = (int)Floor(x), iy = (int)Floor(y), iz = (int)Floor(z);
        float fx = Ease(x - ix), fy = Ease(y - iy), fz = Ease(z - iz);
        var corners = Points(Pick(Right, Wrap(ix + 1, period), Wrap(ix, period)), Pick(Above, Wrap(iy + 1, period), Wrap(iy, period)),
            Pick(Behind, iz + 1, iz)) * Pick(Right, fx, 1 - fx) * Pick(Above, fy, 1 - fy) * Pick(Behind, fz, 1 - fz);
        float sum = 0;
        for (int c = 0; c < 8; c++) sum += corners[c];
        return sum;
    }

    static Vector256<float> Points(Vector256<int> x, Vector256<int> y, Vector256<int> z)
    {
        var h = (x * 374761393 + y * 668265263 + z * 2147483647).AsUInt32();
        h = (h ^ h >>> 13) * 1274126177u;
        return Vector256.ConvertToSingle(((h ^ h >>> 16) & Vector256.Create(0xFFFFFFu)).AsInt32()) / 16777215f;
    }

    static Vector256<T> Pick<T>(Vector256<int> where, T yes, T no) =>
        Vector256.ConditionalSelect(where.As<int, T>(), Vector256.Create(yes), Vector256.Create(no));

    static int Wrap(int at, int period) => period == 0 ? at : (at % period + period) % period;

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
