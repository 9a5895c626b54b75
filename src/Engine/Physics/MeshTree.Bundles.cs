using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

// Eight rays from one place take the way through the tree together: whoever bakes light sends millions of them.
public sealed partial class MeshTree
{
    /// <summary>How far each of eight rays gets, at most to its reach. Both sides of triangles stop it.</summary>
    /// <param name="skipped">So near nothing stops a ray: it is where it begins.</param>
    public Vector256<float> Reach(Vector3 from, in Eight ways, Vector256<float> reach, float skipped = 0) =>
        Follow(from, ways, reach, skipped, false);

    /// <summary>Which of eight rays are stopped before their reach.</summary>
    public Vector256<float> Stops(Vector3 from, in Eight ways, Vector256<float> reach, float skipped = 0) =>
        Vector256.LessThan(Follow(from, ways, reach, skipped, true), default);

    /// <param name="any">A ray that meets something goes no further, and is below zero then.</param>
    [SkipLocalsInit]
    unsafe Vector256<float> Follow(Vector3 from, in Eight ways, Vector256<float> reach, float skipped, bool any)
    {
        Vector256<float> wayX = ways.X, wayY = ways.Y, wayZ = ways.Z, inverseX = Inverse(wayX), inverseY = Inverse(wayY), inverseZ = Inverse(wayZ),
            x = Vector256.Create(from.X), y = Vector256.Create(from.Y), z = Vector256.Create(from.Z), least = Vector256.Create(skipped);
        var ahead = new Vector3(Vector256.Sum(wayX), Vector256.Sum(wayY), Vector256.Sum(wayZ));
        int* stack = stackalloc int[Deepest];
        int top = 1;
        stack[0] = 0;
        fixed (Branch* branches = _branches)
        fixed (Vector3* corners = _corners)
        {
            while (top > 0)
            {
                Branch* branch = branches + stack[--top];

                // Does any of the rays come through the box?
                Vector256<float> lowX = (Vector256.Create(branch->Min.X) - x) * inverseX, highX = (Vector256.Create(branch->Max.X) - x) * inverseX,
                    lowY = (Vector256.Create(branch->Min.Y) - y) * inverseY, highY = (Vector256.Create(branch->Max.Y) - y) * inverseY,
                    lowZ = (Vector256.Create(branch->Min.Z) - z) * inverseZ, highZ = (Vector256.Create(branch->Max.Z) - z) * inverseZ;
                var enter = Vector256.MaxNative(Vector256.MaxNative(Vector256.MinNative(lowX, highX), Vector256.MinNative(lowY, highY)),
                    Vector256.MaxNative(Vector256.MinNative(lowZ, highZ), Vector256<float>.Zero));
                var leave = Vector256.MinNative(Vector256.MinNative(Vector256.MaxNative(lowX, highX), Vector256.MaxNative(lowY, highY)),
                    Vector256.MinNative(Vector256.MaxNative(lowZ, highZ), reach));
                if (!Vector256.LessThanOrEqualAny(enter, leave)) continue;

                if (branch->Count == 0)
                {
                    Branch* left = branches + branch->First, right = left + 1;
                    int nearer = Vector3.Dot(left->Min + left->Max - right->Min - right->Max, ahead) <= 0 ? 0 : 1;
                    stack[top++] = branch->First + 1 - nearer;
                    stack[top++] = branch->First + nearer;
                    continue;
                }
                for (Vector3* a = corners + 3 * branch->First, end = a + 3 * branch->Count; a < end; a += 3)
                {
                    Vector3 e1 = a[1] - a[0], e2 = a[2] - a[0], s = from - a[0], q = Vector3.Cross(s, e1);
                    Vector256<float> pX = wayY * e2.Z - wayZ * e2.Y, pY = wayZ * e2.X - wayX * e2.Z, pZ = wayX * e2.Y - wayY * e2.X,
                        turn = Vector256<float>.One / (pX * e1.X + pY * e1.Y + pZ * e1.Z),   // beside the triangle's plane: endless, and so no hit
                        u = (pX * s.X + pY * s.Y + pZ * s.Z) * turn, v = (wayX * q.X + wayY * q.Y + wayZ * q.Z) * turn, t = Vector3.Dot(e2, q) * turn;
                    var hits = Vector256.GreaterThanOrEqual(u, default) & Vector256.GreaterThanOrEqual(v, default)
                        & Vector256.LessThanOrEqual(u + v, Vector256<float>.One) & Vector256.GreaterThanOrEqual(t, least)
                        & Vector256.LessThanOrEqual(t, reach);
                    reach = Vector256.ConditionalSelect(hits, any ? Vector256.Create(-1f) : t, reach);
                }
                if (any && Vector256.LessThanAll(reach, default)) break;
            }
        }
        return reach;
    }

    static Vector256<float> Inverse(Vector256<float> way) => Vector256.ConditionalSelect(
        Vector256.LessThan(Vector256.Abs(way), Vector256.Create(1e-12f)), Vector256.Create(1e12f), Vector256<float>.One / way);
}
