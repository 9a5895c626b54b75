using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

// Eight rays from one place take the way through the tree together: whoever bakes light sends millions of them.
public sealed partial class MeshTree
{
    /// <summary>How far each of eight rays gets, at most to its reach. Both sides of triangles stop it.</summary>
    /// <param name="skipped">So near nothing stops a ray: it is where it begins.</param>
    [SkipLocalsInit]
    public unsafe Vector256<float> Reach(Vector3 from, in Eight ways, Vector256<float> reach, float skipped = 0)
    {
        var inverse = new Eight(Inverse(ways.X), Inverse(ways.Y), Inverse(ways.Z));
        var ahead = new Vector3(Vector256.Sum(ways.X), Vector256.Sum(ways.Y), Vector256.Sum(ways.Z));
        int* stack = stackalloc int[Deepest];
        int top = 1;
        stack[0] = 0;
        while (top > 0)
        {
            ref readonly var branch = ref _branches[stack[--top]];
            if (!Crosses(branch, from, inverse, reach)) continue;
            if (branch.Count == 0)
            {
                ref readonly var left = ref _branches[branch.First];
                ref readonly var right = ref _branches[branch.First + 1];
                int nearer = Vector3.Dot(left.Min + left.Max - right.Min - right.Max, ahead) <= 0 ? 0 : 1;
                stack[top++] = branch.First + 1 - nearer;
                stack[top++] = branch.First + nearer;
                continue;
            }
            for (int i = branch.First; i < branch.First + branch.Count; i++)
                reach = Reach(from, ways, reach, skipped, _corners.AsSpan(3 * i, 3));
        }
        return reach;
    }

    static Vector256<float> Inverse(Vector256<float> way) => Vector256.ConditionalSelect(
        Vector256.LessThan(Vector256.Abs(way), Vector256.Create(1e-12f)), Vector256.Create(1e12f), Vector256<float>.One / way);

    /// <summary>Whether any of the rays comes through a branch's box.</summary>
    static bool Crosses(in Branch branch, Vector3 from, in Eight inverse, Vector256<float> reach)
    {
        Eight a = (Eight)(branch.Min - from) * inverse, b = (Eight)(branch.Max - from) * inverse;
        var enter = Vector256.MaxNative(Vector256.MaxNative(Vector256.MinNative(a.X, b.X), Vector256.MinNative(a.Y, b.Y)),
            Vector256.MaxNative(Vector256.MinNative(a.Z, b.Z), Vector256<float>.Zero));
        var leave = Vector256.MinNative(Vector256.MinNative(Vector256.MaxNative(a.X, b.X), Vector256.MaxNative(a.Y, b.Y)),
            Vector256.MinNative(Vector256.MaxNative(a.Z, b.Z), reach));
        return Vector256.LessThanOrEqualAny(enter, leave);
    }

    static Vector256<float> Reach(Vector3 from, in Eight ways, Vector256<float> reach, float skipped, ReadOnlySpan<Vector3> triangle)
    {
        Vector3 e1 = triangle[1] - triangle[0], e2 = triangle[2] - triangle[0], s = from - triangle[0], q = Vector3.Cross(s, e1);
        var p = Eight.Cross(ways, e2);
        var turn = Vector256<float>.One / Eight.Dot(e1, p);   // beside the triangle's plane: endless, and so no hit
        Vector256<float> u = Eight.Dot(s, p) * turn, v = Eight.Dot(ways, q) * turn, t = Vector3.Dot(e2, q) * turn;
        var hits = Vector256.GreaterThanOrEqual(u, default) & Vector256.GreaterThanOrEqual(v, default)
            & Vector256.LessThanOrEqual(u + v, Vector256<float>.One) & Vector256.GreaterThanOrEqual(t, Vector256.Create(skipped)) & Vector256.LessThanOrEqual(t, reach);
        return Vector256.ConditionalSelect(hits, t, reach);
    }
}
