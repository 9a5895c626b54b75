using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A large mesh that lies still, like the land, in patches: stretches of its triangles with the room that each takes; some may be left out.
/// </summary>
static class Patches
{
    public readonly record struct Patch(int FirstIndex, int IndexCount, Bounds Room);

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Triangle
    {
        public readonly int A, B, C;
    }

    const int Length = 3 * 256, Least = 8 * Length;   // indices

    public static bool AreWorthIt(Mesh mesh) =>
        mesh.IndexCount >= Least && mesh.PartCount == 1 && mesh.Weights.Length == 0 && !mesh.ChangesOften;

    /// <summary>Puts neighbouring triangles together: a quarter of the land after the other, and so in each quarter.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Gather(Mesh mesh)
    {
        const int Steps = 1023;
        var triangles = MemoryMarshal.Cast<int, Triangle>(mesh.Indices.AsSpan(0, mesh.IndexCount));
        var (low, size) = (mesh.Bounds.Min, Vector3.Max(mesh.Bounds.Size, Vector3.One));
        int[] places = new int[triangles.Length];
        for (int i = 0; i < places.Length; i++)
        {
            ref var it = ref triangles[i];
            var middle = ((mesh.Positions[it.A] + mesh.Positions[it.B] + mesh.Positions[it.C]) / 3 - low) / size * Steps;
            places[i] = Spread((int)middle.X) | Spread((int)middle.Z) << 1;
        }
        places.AsSpan().Sort(triangles);
    }

    /// <summary>Ten bits with a gap after each.</summary>
    static int Spread(int bits)
    {
        bits = (bits | bits << 8) & 0x00ff00ff;
        bits = (bits | bits << 4) & 0x0f0f0f0f;
        bits = (bits | bits << 2) & 0x33333333;
        return (bits | bits << 1) & 0x55555555;
    }

    public static Patch[] Of(Mesh mesh)
    {
        var patches = new Patch[(mesh.IndexCount + Length - 1) / Length];
        for (int i = 0; i < patches.Length; i++)
        {
            int first = i * Length, count = Math.Min(Length, mesh.IndexCount - first);
            var room = Bounds.Empty;
            foreach (int corner in mesh.Indices.AsSpan(first, count)) room.Include(mesh.Positions[corner]);
            patches[i] = new(first, count, room);
        }
        return patches;
    }
}
