/*
 * Gives repeatable value noise: whole-numbered lattice points are hashed, and what lies between
 * them is blended from the four corners around it. The public Smooth, Layers and Ridged all go
 * through the private Smooth, which does four samples at once; Layers fills the lanes with
 * octaves, Ridged needs each octave before the next and goes one by one. No state is kept, so
 * calls may run side by side.
 */
using System.Runtime.Intrinsics;

namespace World;

/// <summary>Repeatable chance: the same place always gives the same value.</summary>
public static class Noise
{
    const uint Across = 374761393, Along = 668265263, Seeds = 2246822519;

    /// <summary>
    /// Negative coordinates wrap round into uint, and the products overflow on purpose: only the
    /// mixed bits count.
    /// </summary>
    public static float Hash(int x, int y, int seed = 0) => Mixed((uint)x * Across + (uint)y * Along + (uint)seed * Seeds);

    static float Mixed(uint h)
    {
        h = (h ^ h >> 13) * 1274126177u;
        h ^= h >> 16;
        // 24 bits are as many as a float holds exactly, so the result stays below 1.
        return (int)(h & 0xffffff) * (1f / 0x1000000);
    }

    /// <summary>
    /// Must keep step with the scalar one: at whole coordinates Smooth then equals Hash.
    /// </summary>
    static Vector128<float> Mixed(Vector128<uint> h)
    {
        h = (h ^ h >>> 13) * 1274126177u;
        h ^= h >>> 16;
        return Vector128.ConvertToSingle((h & Vector128.Create(0xffffffu)).AsInt32()) * (1f / 0x1000000);
    }

    /// <summary>Smooth noise 0..1; with a period it repeats without a seam.</summary>
    public static float Smooth(float x, float y, int period = 0, int seed = 0) =>
        Smooth(Vector128.Create(x), Vector128.Create(y), Vector128.Create(period), Vector128.Create(seed))[0];

    /// <summary>Four at once. Either all of them have a period or none.</summary>
    static Vector128<float> Smooth(Vector128<float> x, Vector128<float> y, Vector128<int> period, Vector128<int> seed)
    {
        Vector128<float> left = Vector128.Floor(x), low = Vector128.Floor(y), u = Ease(x - left), v = Ease(y - low);
        // Only lane 0 is asked for a period. The fractions are taken before the cells wrap: with
        // period 4, cell -1 becomes 3.
        if (period[0] > 0) (left, low) = (Around(left), Around(low));
        Vector128<int> i = Vector128.ConvertToInt32(left), j = Vector128.ConvertToInt32(low), nextI = i + Vector128<int>.One,
            nextJ = j + Vector128<int>.One;
        // The neighbour past the last cell becomes 0: period 4, cell 3, next 4, masked to 0.
        if (period[0] > 0) (nextI, nextJ) = (nextI & ~Vector128.Equals(nextI, period), nextJ & ~Vector128.Equals(nextJ, period));
        Vector128<uint> west = i.AsUInt32() * Across, east = nextI.AsUInt32() * Across, seeds = seed.AsUInt32() * Seeds,
            south = j.AsUInt32() * Along + seeds, north = nextJ.AsUInt32() * Along + seeds;
        return Vector128.Lerp(Vector128.Lerp(Mixed(west + south), Mixed(east + south), u),
            Vector128.Lerp(Mixed(west + north), Mixed(east + north), u), v);

        Vector128<float> Around(Vector128<float> cell)
        {
            var size = Vector128.ConvertToSingle(period);
            return cell - Vector128.Floor(cell / size) * size;
        }
    }

    /// <summary>
    /// Its slope is 0 at both ends, so no crease shows between cells.
    /// </summary>
    static Vector128<float> Ease(Vector128<float> t) => t * t * (Vector128.Create(3f) - 2 * t);

    /// <summary>
    /// Dividing by the summed weights keeps the result in 0..1; at least one octave is needed.
    /// </summary>
    public static float Layers(float x, float y, int octaves = 4, int period = 0, int seed = 0)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (int from = 0; from < octaves; from += 4)
        {
            // The second round has 16, 32, 64, 128. The period grows alike, so every octave closes
            // at the same seam.
            var finer = Vector128.Create(1, 2, 4, 8) * (1 << from);
            var scale = Vector128.ConvertToSingle(finer);
            var four = Smooth(x * scale, y * scale, period * finer, Vector128<int>.Indices + Vector128.Create(seed + from));
            for (int k = 0; k < Math.Min(octaves - from, 4); k++)
            {
                sum += weight * four[k];
                total += weight;
                weight /= 2;
            }
        }
        return sum / total;
    }

    /// <summary>Mountain crests: each octave is strong only where the one before it is, so summits are sharp and saddles calm.</summary>
    public static float Ridged(float x, float y, int octaves = 6, int seed = 0)
    {
        float sum = 0, amp = 0.58f, gate = 1;
        // Each round turns the place and scales it by about 2.02, so the lattices of the octaves
        // don't line up.
        for (int k = 0; k < octaves; k++)
        {
            float s = 1 - MathF.Abs(Smooth(x, y, 0, seed + k) * 2 - 1);
            s *= s * gate;
            gate = Math.Clamp(s * 2, 0, 1);
            sum += s * amp;
            amp *= 0.52f;
            (x, y) = (x * 1.62f + y * 1.2f + 7.3f, y * 1.62f - x * 1.2f + 3.1f);
        }
        // Not brought back to 1: six octaves could add up to about 1.18.
        return sum;
    }

    public static float Next(this Random random, float from, float to) => from + (to - from) * random.NextSingle();
}
