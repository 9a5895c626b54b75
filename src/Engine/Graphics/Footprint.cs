using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Seen from above, how much room the things of a mesh take: a row of lanterns may be one mesh, and hides no more than a lantern.</summary>
static class Footprint
{
    const float Cell = 8;   // what is nearer together is one thing
    const int MostCells = 1 << 14;

    /// <summary>Width and depth of the stoutest thing, and the height of all.</summary>
    /// <param name="all">Around the corners.</param>
    /// <param name="corners">Of triangles.</param>
    /// <param name="order">Which corners make the triangles; empty: each three that follow each other.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // or the runtime would compile it anew in the middle of a frame
    public static Vector3 Stoutest(in Bounds all, ReadOnlySpan<Vector3> corners, ReadOnlySpan<int> order)
    {
        int wide = (int)(all.Size.X / Cell) + 1, deep = (int)(all.Size.Z / Cell) + 1, count = order.IsEmpty ? corners.Length : order.Length;
        if (!((long)wide * deep <= MostCells)) return all.Size;
        var taken = new bool[wide * deep];
        for (int i = 0; i + 2 < count; i += 3)
        {
            var (a, b, c) = order.IsEmpty ? (corners[i], corners[i + 1], corners[i + 2])
                : (corners[order[i]], corners[order[i + 1]], corners[order[i + 2]]);
            Vector3 low = Vector3.Min(a, Vector3.Min(b, c)) - all.Min, high = Vector3.Max(a, Vector3.Max(b, c)) - all.Min;
            if (MathF.Min(high.X - low.X, high.Z - low.Z) > Hiding.Thin) return all.Size;   // a floor or a roof
            int x0 = (int)(low.X / Cell), x1 = (int)(high.X / Cell);
            for (int z = (int)(low.Z / Cell); z <= (int)(high.Z / Cell); z++) taken.AsSpan(z * wide + x0, x1 - x0 + 1).Fill(true);
        }
        var (stoutest, longest) = (0f, 0f);
        List<int> open = [];
        for (int first = 0; first < taken.Length; first++)
        {
            if (!taken[first]) continue;
            var (thick, length) = Take(taken, wide, first, open);
            (stoutest, longest) = (MathF.Max(stoutest, thick), MathF.Max(longest, length));
        }
        return new(MathF.Min(stoutest, MathF.Min(all.Size.X, all.Size.Z)), all.Size.Y, MathF.Min(longest, MathF.Max(all.Size.X, all.Size.Z)));
    }

    /// <summary>Removes all cells that hang together with one, and measures them.</summary>
    static (float Thick, float Length) Take(bool[] taken, int wide, int first, List<int> open)
    {
        int deep = taken.Length / wide, x0 = wide, x1 = 0, z0 = deep, z1 = 0;
        open.Clear();
        open.Add(first);
        taken[first] = false;
        for (int i = 0; i < open.Count; i++)
        {
            int x = open[i] % wide, z = open[i] / wide;
            (x0, x1, z0, z1) = (Math.Min(x0, x), Math.Max(x1, x), Math.Min(z0, z), Math.Max(z1, z));
            for (int nz = Math.Max(z - 1, 0); nz <= Math.Min(z + 1, deep - 1); nz++)
                for (int nx = Math.Max(x - 1, 0); nx <= Math.Min(x + 1, wide - 1); nx++)
                {
                    if (!taken[nz * wide + nx]) continue;
                    taken[nz * wide + nx] = false;
                    open.Add(nz * wide + nx);
                }
        }
        int length = Math.Max(x1 - x0, z1 - z0) + 1;
        return (Cell * open.Count / length, Cell * length);   // also of a line that runs aslant
    }
}
