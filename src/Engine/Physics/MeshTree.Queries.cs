using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

// The hot loops: rays, sweeps and the nearest point.
public sealed partial class MeshTree
{
    const int Deepest = 64;
    const float Touch = 0.001f;   // closer than this is contact

    /// <summary>The nearest triangle on a ray in the mesh's own space, or −1.</summary>
    /// <param name="any">Whichever triangle is found first will do.</param>
    [SkipLocalsInit]
    public unsafe int Ray(Vector3 o, Vector3 d, bool backFaces, ref float best, bool any = false)
    {
        int found = -1, top = 0, at = 0;
        int* stack = stackalloc int[Deepest];
        var inverse = Boxes.Inverse(d);
        ref var first = ref MemoryMarshal.GetArrayDataReference(_branches);
        ref var corner = ref MemoryMarshal.GetArrayDataReference(_corners);
        while (true)
        {
            ref readonly var branch = ref Unsafe.Add(ref first, at);
            if (branch.Count == 0)
            {
                ref readonly var l = ref Unsafe.Add(ref first, branch.First);
                ref readonly var r = ref Unsafe.Add(ref first, branch.First + 1);
                bool left = Boxes.Crosses(l.Min, l.Max, o, inverse, best, out float toLeft);
                bool right = Boxes.Crosses(r.Min, r.Max, o, inverse, best, out float toRight);
                if (left & right)
                {
                    int nearer = toLeft <= toRight ? 0 : 1;
                    stack[top++] = branch.First + 1 - nearer;
                    at = branch.First + nearer;
                    continue;
                }
                if (left | right)
                {
                    at = branch.First + (left ? 0 : 1);
                    continue;
                }
            }
            for (int i = branch.First; i < branch.First + branch.Count; i++)
            {
                var a = Unsafe.Add(ref corner, 3 * i);
                var e1 = Unsafe.Add(ref corner, 3 * i + 1) - a;
                var e2 = Unsafe.Add(ref corner, 3 * i + 2) - a;
                var p = Vector3.Cross(d, e2);
                float det = Vector3.Dot(e1, p);
                if (det == 0 || (det < 0 && !backFaces)) continue;
                float turn = 1 / det;
                var s = o - a;
                float u = Vector3.Dot(s, p) * turn;
                var q = Vector3.Cross(s, e1);
                float v = Vector3.Dot(d, q) * turn;
                float t = Vector3.Dot(e2, q) * turn;
                if (!(u >= 0 & v >= 0 & u + v <= 1 & t >= 0 & t <= best)) continue;
                best = t;
                found = i;
                if (any) return i;
            }
            if (top == 0) return found;
            at = stack[--top];
        }
    }

    /// <summary>Whether the boxes of any triangles meet this one.</summary>
    [SkipLocalsInit]
    internal bool MayReachInto(Vector3 min, Vector3 max)
    {
        Span<int> stack = stackalloc int[Deepest];
        int top = 1;
        stack[0] = 0;
        while (top > 0)
        {
            ref readonly var branch = ref _branches[stack[--top]];
            if (!Boxes.Meet(branch.Min, branch.Max, min, max)) continue;
            if (branch.Count > 0) return true;
            stack[top++] = branch.First;
            stack[top++] = branch.First + 1;
        }
        return false;
    }

    internal Vector3 Normal(in SolidShape s, int triangle)
    {
        var (a, b, e) = (s.ToWorld(_corners[3 * triangle]), s.ToWorld(_corners[3 * triangle + 1]), s.ToWorld(_corners[3 * triangle + 2]));
        return Vector3.Normalize(Vector3.Cross(b - a, e - a)) * s.Side;
    }

    /// <summary>First contact of an upright capsule that moves without turning; length 0 tests the place itself.</summary>
    /// <param name="any">Whichever contact is found will do: a body beside a house touches hundreds of its triangles.</param>
    [SkipLocalsInit]
    internal bool Sweep(in SolidShape s, in Body body, Vector3 d, float length, bool backFaces, out Hit hit, bool any = false)
    {
        hit = default;
        hit.Distance = length;
        bool found = false;
        float best = float.MaxValue;
        var way = d * length;
        var (min, max) = s.BoxToLocal(Vector3.Min(body.Min, body.Min + way), Vector3.Max(body.Max, body.Max + way));
        Span<int> stack = stackalloc int[Deepest];
        int top = 1;
        stack[0] = 0;
        while (top > 0)
        {
            ref readonly var branch = ref _branches[stack[--top]];
            if (!Boxes.Meet(branch.Min, branch.Max, min, max)) continue;
            if (branch.Count == 0)
            {
                stack[top++] = branch.First;
                stack[top++] = branch.First + 1;
                continue;
            }
            for (int i = branch.First; i < branch.First + branch.Count; i++)
            {
                var l0 = _corners[3 * i];
                var l1 = _corners[3 * i + 1];
                var l2 = _corners[3 * i + 2];
                if (!Boxes.Meet(Vector3.Min(l0, Vector3.Min(l1, l2)), Vector3.Max(l0, Vector3.Max(l1, l2)), min, max)) continue;

                // Seen from the capsule's foot, so that far places are as exact as near ones.
                var (a, b, e) = (s.ToWorld(l0) - body.Foot, s.ToWorld(l1) - body.Foot, s.ToWorld(l2) - body.Foot);
                var normal = Vector3.Cross(b - a, e - a) * s.Side;

                // The whole way on one side of the plane, farther than the radius?
                float size = normal.Length();
                float at = -Vector3.Dot(a, normal), rise = body.Height * normal.Y, run = Vector3.Dot(way, normal);
                float reach = body.Radius * size;
                if (at + MathF.Min(0, rise) + MathF.Min(0, run) > reach || at + MathF.Max(0, rise) + MathF.Max(0, run) < -reach) continue;

                // The front is where the capsule's middle is; by the direction of travel the floor under the feet would be lost.
                bool behind = at + rise * 0.5f < 0;
                if (behind && !backFaces) continue;

                if (!Reach(body, d, hit.Distance + Touch, a, b, e, out float t, out float gap, out var on, out var from)) continue;

                // An edge pushes back as the round body lies on it: who meets the next stair is lifted, who brushes a corner is turned aside.
                var push = gap > 1e-5f ? (from - on) / gap : -d;

                // Of several contacts at once the one that stands most against the way counts. Contact at the start comes before all.
                float rank = t > 0 ? Vector3.Dot(push, d) : gap / body.Radius - 3;
                if (found && t >= hit.Distance - Touch && rank >= best) continue;
                hit.Distance = found ? MathF.Min(t, hit.Distance) : t;
                hit.Point = on + body.Foot;
                hit.Normal = push;
                best = rank;
                found = true;
                if (any) return true;
            }
        }
        return found;
    }

    /// <summary>Moves the capsule up to one triangle; all places are relative to its foot at the start.</summary>
    static bool Reach(in Body body, Vector3 d, float length, Vector3 a, Vector3 b, Vector3 e, out float t, out float gap, out Vector3 on,
        out Vector3 from)
    {
        t = 0;
        for (int step = 0; ; step++)
        {
            gap = Distances.ToTriangle(d * t, body.Height, a, b, e, out on, out from);
            if (gap <= body.Radius + Touch) return true;
            float speed = Vector3.Dot(d, on - from) / gap;
            if (speed <= 0 || step == 16) return false;
            t += (gap - body.Radius) / speed;
            if (t > length) return false;
        }
    }

    /// <summary>The point of the surface nearest to a point of the world.</summary>
    internal Vector3 Nearest(in SolidShape s, Vector3 point)
    {
        float best = float.MaxValue;
        var nearest = point;
        Search(0, s, point, ref best, ref nearest);
        return nearest;
    }

    void Search(int at, in SolidShape s, Vector3 point, ref float best, ref Vector3 nearest)
    {
        ref readonly var branch = ref _branches[at];
        if (Gap(branch, s, point) >= best) return;
        if (branch.Count == 0)
        {
            bool leftFirst = Gap(_branches[branch.First], s, point) <= Gap(_branches[branch.First + 1], s, point);
            Search(branch.First + (leftFirst ? 0 : 1), s, point, ref best, ref nearest);
            Search(branch.First + (leftFirst ? 1 : 0), s, point, ref best, ref nearest);
            return;
        }
        for (int i = branch.First; i < branch.First + branch.Count; i++)
        {
            var on = Distances.Nearest(point, s.ToWorld(_corners[3 * i]), s.ToWorld(_corners[3 * i + 1]), s.ToWorld(_corners[3 * i + 2]));
            float gap = Vector3.DistanceSquared(on, point);
            if (gap < best) (best, nearest) = (gap, on);
        }
    }

    /// <summary>At least so far away, squared: an uneven scale may only shorten it.</summary>
    static float Gap(in Branch branch, in SolidShape s, Vector3 point)
    {
        var local = s.ToLocal(point);
        float least = MathF.Min(MathF.Abs(s.Scale.X), MathF.Min(MathF.Abs(s.Scale.Y), MathF.Abs(s.Scale.Z)));
        return Vector3.DistanceSquared(local, Vector3.Clamp(local, branch.Min, branch.Max)) * least * least;
    }
}
