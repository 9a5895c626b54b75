/*
 * Finds where a ray or a moving capsule meets a triangle mesh without testing every triangle.
 * Build sorts the triangles so that each leaf owns a run of one or two in _corners, and keeps the
 * two children of an inner node side by side in _nodes. Ray and Sweep go down from node 0 and pass
 * over boxes that they can't meet. Ray works in the mesh's own space; Sweep picks boxes there but
 * measures triangles in world space. Queries only read the arrays and keep their state on the
 * stack, which lets instances share one tree.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Atlas;

/// <summary>Triangles under a tree of boxes. Built once, shared by every instance, stored as it is.</summary>
public sealed class MeshTree
{
    /// <summary>
    /// Save and Load copy this struct byte for byte, so another order, type or number of fields
    /// makes stored trees unreadable.
    /// </summary>
    struct Node
    {
        public Vector3 Min;
        public int First;   // left child, or first triangle
        public Vector3 Max;
        public int Count;   // triangles; 0 for an inner node
    }

    Node[] _nodes = [];
    Vector3[] _corners = [];
    /// <summary>
    /// Matters only while Split cuts the tree; Load leaves it false.
    /// </summary>
    bool _ground;

    public Vector3 Min => _nodes[0].Min;
    public Vector3 Max => _nodes[0].Max;

    /// <summary>
    /// Takes three corners for each triangle and needs at least one triangle, since Extent reads
    /// the first corner.
    /// </summary>
    public static MeshTree Build(ReadOnlySpan<Vector3> soup)
    {
        int n = soup.Length / 3, used = 1;
        var order = new int[n];
        var centres = new Vector3[n];
        var keys = new float[n];
        for (int i = 0; i < n; i++)
        {
            order[i] = i;
            centres[i] = (soup[3 * i] + soup[3 * i + 1] + soup[3 * i + 2]) / 3;
        }
        // Leaves are never empty, so n triangles make at most 2n - 1 nodes; the spare slots are
        // cut off at the end.
        var mesh = new MeshTree { _nodes = new Node[2 * n], _corners = new Vector3[3 * n] };
        var size = Extent(soup);
        // A mesh is ground if eight times its height is less than its shorter side: 100 by 60
        // passes at height 7 (56) but not at 8 (64).
        mesh._ground = size.Y * 8 < MathF.Min(size.X, size.Z);
        mesh.Split(0, 0, n, ref used, order, centres, keys, new float[n], soup);
        // Corners are laid down in the sorted order, so First points straight into them. The index
        // that Ray returns counts in this order, not in that of the soup.
        for (int i = 0; i < n; i++) soup.Slice(3 * order[i], 3).CopyTo(mesh._corners.AsSpan(3 * i));
        Array.Resize(ref mesh._nodes, used);
        return mesh;
    }

    static Vector3 Extent(ReadOnlySpan<Vector3> soup)
    {
        var (min, max) = (soup[0], soup[0]);
        foreach (var p in soup) (min, max) = (Vector3.Min(min, p), Vector3.Max(max, p));
        return max - min;
    }

    /// <summary>
    /// Fills node me for the triangles order[from] up to, but without, order[to]. Sorting stays
    /// within that range, so finished siblings are not disturbed; keys and areas are scratch space
    /// that the deeper calls overwrite.
    /// </summary>
    void Split(int me, int from, int to, ref int used, int[] order, Vector3[] centres, float[] keys, float[] areas, ReadOnlySpan<Vector3> soup)
    {
        var min = new Vector3(float.MaxValue);
        var max = -min;
        var low = min;
        var high = max;
        for (int i = from; i < to; i++)
        {
            int t = order[i];
            for (int k = 3 * t; k < 3 * t + 3; k++)
            {
                min = Vector3.Min(min, soup[k]);
                max = Vector3.Max(max, soup[k]);
            }
            low = Vector3.Min(low, centres[t]);
            high = Vector3.Max(high, centres[t]);
        }
        if (to - from <= 2)
        {
            _nodes[me] = new Node { Min = min, Max = max, First = from, Count = to - from };
            return;
        }
        // the cut that leaves the least surface to be met, over all three axes
        int count = to - from, axis = 0, middle = from + count / 2;
        // The cut into halves set above stands if no axis offers a better one, as when all centres
        // coincide.
        float best = float.MaxValue;
        // (ground is asked from above most of the time: halves of its longer side serve that better)
        if (_ground) axis = high.X - low.X > high.Z - low.Z ? 0 : 2;
        for (int k = _ground ? 3 : 0; k < 3; k++)
        {
            if (high[k] <= low[k]) continue;
            Order(k);
            var box = Box.Empty;
            // From the right, areas[i] becomes the cost of triangles i to the end; the second pass
            // adds the cost of the left part. With four triangles from 0, i = 1 weighs 0 and 1
            // against areas[2] and gives middle = 2.
            for (int i = to - 1; i > from; i--)
            {
                box.Add(soup, order[i]);
                areas[i] = box.Area * (to - i);
            }
            box = Box.Empty;
            for (int i = from; i < to - 1; i++)
            {
                box.Add(soup, order[i]);
                float cost = box.Area * (i + 1 - from) + areas[i + 1];
                if (cost < best) (best, axis, middle) = (cost, k, i + 1);
            }
        }
        // The range is still in the order of the last axis tried, and middle only means something
        // in the order of the chosen one.
        Order(axis);
        // Both children get their slots before either is split, which keeps the right one at First
        // + 1.
        int left = used;
        used += 2;
        _nodes[me] = new Node { Min = min, Max = max, First = left };
        Split(left, from, middle, ref used, order, centres, keys, areas, soup);
        Split(left + 1, middle, to, ref used, order, centres, keys, areas, soup);

        void Order(int k)
        {
            for (int i = from; i < to; i++) keys[i] = centres[order[i]][k];
            Array.Sort(keys, order, from, to - from);
        }
    }

    struct Box
    {
        Vector3 _min, _max;
        /// <summary>
        /// Inside out, so that the first Add sets both corners.
        /// </summary>
        public static Box Empty => new() { _min = new(float.MaxValue), _max = new(-float.MaxValue) };

        /// <summary>
        /// Half the surface, which is enough because costs are only compared with each other.
        /// </summary>
        public readonly float Area
        {
            get
            {
                var d = _max - _min;
                return d.X * d.Y + d.Y * d.Z + d.Z * d.X;
            }
        }

        public void Add(ReadOnlySpan<Vector3> soup, int t)
        {
            for (int k = 3 * t; k < 3 * t + 3; k++)
            {
                _min = Vector3.Min(_min, soup[k]);
                _max = Vector3.Max(_max, soup[k]);
            }
        }
    }

    public void Save(BinaryWriter to)
    {
        to.Write(_nodes.Length);
        to.Write(_corners.Length);
        to.Write(MemoryMarshal.AsBytes(_nodes.AsSpan()));
        to.Write(MemoryMarshal.AsBytes(_corners.AsSpan()));
    }

    public static MeshTree Load(BinaryReader from)
    {
        var mesh = new MeshTree { _nodes = new Node[from.ReadInt32()], _corners = new Vector3[from.ReadInt32()] };
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(mesh._nodes.AsSpan()));
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(mesh._corners.AsSpan()));
        return mesh;
    }

    /// <summary>Nearest triangle on a ray in the mesh's own space, or -1.</summary>
    [SkipLocalsInit]
    public unsafe int Ray(Vector3 o, Vector3 d, bool backFaces, ref float best)
    {
        // best comes in as the farthest distance allowed, in lengths of d, and leaves as that of
        // the hit; it stays untouched when -1 is returned.
        int found = -1, top = 0, at = 0;
        // At most one child for each level is left waiting, so the tree must not be deeper than
        // the stack allows.
        int* stack = stackalloc int[64];
        var inverse = Space.Inverse(d);
        ref var first = ref MemoryMarshal.GetArrayDataReference(_nodes);
        ref var corner = ref MemoryMarshal.GetArrayDataReference(_corners);
        while (true)
        {
            ref readonly var node = ref Unsafe.Add(ref first, at);
            if (node.Count == 0)
            {
                ref readonly var l = ref Unsafe.Add(ref first, node.First);
                ref readonly var r = ref Unsafe.Add(ref first, node.First + 1);
                bool left = Space.Crosses(l.Min, l.Max, o, inverse, best, out float toLeft);
                bool right = Space.Crosses(r.Min, r.Max, o, inverse, best, out float toRight);
                if (left & right)
                {
                    // The nearer child goes first: a hit there shortens best and rules out more of
                    // the farther one.
                    int nearer = toLeft <= toRight ? 0 : 1;
                    stack[top++] = node.First + 1 - nearer;
                    at = node.First + nearer;
                    continue;
                }
                if (left | right)
                {
                    at = node.First + (left ? 0 : 1);
                    continue;
                }
            }
            // An inner node with both children missed also gets here; its Count of 0 skips the
            // loop and the next waiting node is taken.
            for (int i = node.First; i < node.First + node.Count; i++)
            {
                var a = Unsafe.Add(ref corner, 3 * i);
                var e1 = Unsafe.Add(ref corner, 3 * i + 1) - a;
                var e2 = Unsafe.Add(ref corner, 3 * i + 2) - a;
                var p = Vector3.Cross(d, e2);
                float det = Vector3.Dot(e1, p);
                // det is 0 for a ray along the plane and negative for one that comes from behind.
                if (det == 0 || (det < 0 && !backFaces)) continue;
                float turn = 1 / det;
                var s = o - a;
                float u = Vector3.Dot(s, p) * turn;
                var q = Vector3.Cross(s, e1);
                float v = Vector3.Dot(d, q) * turn;
                float t = Vector3.Dot(e2, q) * turn;
                // Asked as a negated whole so that NaN from a degenerate triangle is refused too.
                if (!(u >= 0 & v >= 0 & u + v <= 1 & t >= 0 & t <= best)) continue;
                best = t;
                found = i;
            }
            if (top == 0) return found;
            at = stack[--top];
        }
    }

    public Vector3 Normal(Solid c, int triangle)
    {
        var (a, b, e) = World(c, triangle);
        return Vector3.Normalize(Vector3.Cross(b - a, e - a));
    }

    (Vector3, Vector3, Vector3) World(Solid c, int i) => (c.ToWorld(_corners[3 * i]), c.ToWorld(_corners[3 * i + 1]), c.ToWorld(_corners[3 * i + 2]));

    /// <summary>First contact of an upright capsule that moves without turning; length 0 tests the place itself.</summary>
    [SkipLocalsInit]
    public bool Sweep(Solid c, in Body body, Vector3 d, float length, bool backFaces, out Hit hit)
    {
        // Distance starts as the full length and shrinks with each nearer contact, which also
        // limits the search in later triangles.
        hit = default;
        hit.Distance = length;
        bool found = false;
        float closest = float.MaxValue;
        var way = d * length;
        var (min, max) = c.BoxToLocal(Vector3.Min(body.Min, body.Min + way), Vector3.Max(body.Max, body.Max + way));
        Span<int> stack = stackalloc int[64];
        int top = 1;
        stack[0] = 0;
        while (top > 0)
        {
            ref readonly var node = ref _nodes[stack[--top]];
            if (!Space.Meet(node.Min, node.Max, min, max)) continue;
            if (node.Count == 0)
            {
                stack[top++] = node.First;
                stack[top++] = node.First + 1;
                continue;
            }
            for (int i = node.First; i < node.First + node.Count; i++)
            {
                var l0 = _corners[3 * i];
                var l1 = _corners[3 * i + 1];
                var l2 = _corners[3 * i + 2];
                if (!Space.Meet(Vector3.Min(l0, Vector3.Min(l1, l2)), Vector3.Max(l0, Vector3.Max(l1, l2)), min, max)) continue;
                // seen from the capsule's foot, so that far places are as exact as near ones
                var (a, b, e) = (c.ToWorld(l0) - body.Foot, c.ToWorld(l1) - body.Foot, c.ToWorld(l2) - body.Foot);
                var normal = Vector3.Cross(b - a, e - a);
                // the whole way on one side of the plane, farther than the radius?
                float size = normal.Length();
                // at, rise and run are distances from the plane multiplied by size, which saves a
                // division. With size 2 and radius 3, reach is 6: a resting foot 5 above a level
                // floor has at = 10 and is passed over.
                float at = -Vector3.Dot(a, normal), rise = body.Height * normal.Y, run = Vector3.Dot(way, normal);
                float reach = body.Radius * size;
                if (at + MathF.Min(0, rise) + MathF.Min(0, run) > reach || at + MathF.Max(0, rise) + MathF.Max(0, run) < -reach) continue;
                // The side is judged once, from the middle of the body at its start.
                bool behind = at + rise * 0.5f < 0;
                if (behind && !backFaces) continue;

                float t = 0;
                for (int step = 0; step < 16; step++)
                {
                    // Moves on by the free gap over the closing speed, which can't jump past a
                    // triangle since both shapes are convex. Gap 5, radius 2 and speed 0.5 give a
                    // move of 6.
                    float gap = Distance.ToTriangle(d * t, body.Height, a, b, e, out var on, out var from);
                    if (gap <= body.Radius + 0.001f)
                    {
                        // The earliest contact wins, and among those touching at the start the
                        // closest. Without !found, a first contact exactly at the full length
                        // would be lost.
                        if (t < hit.Distance || (t == 0 && gap < closest) || !found)
                        {
                            found = true;
                            closest = gap;
                            hit.Distance = t;
                            hit.Point = on + body.Foot;
                            // After a move the face's normal is used, turned to the body's side.
                            // At the start it points from the triangle to the body, or against the
                            // way if the gap is too small to give a direction.
                            hit.Normal = t > 0 ? normal * ((behind ? -1 : 1) / size) : gap > 1e-5f ? (from - on) / gap : -d;
                        }
                        break;
                    }
                    float speed = Vector3.Dot(d, on - from) / gap;
                    // A body that doesn't come closer to the nearest point now won't meet this
                    // triangle later either.
                    if (speed <= 0) break;
                    t += (gap - body.Radius) / speed;
                    if (t > hit.Distance) break;
                }
            }
        }
        return found;
    }
}
