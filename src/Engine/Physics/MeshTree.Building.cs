/*
 * Turns loose triangles into the branches and corners that the queries walk through. Build drops
 * the hairs, lets a Builder split the rest from the root down, and then copies the corners in the
 * order of the leaves, so that a leaf needs just a first triangle and a count. The Builder sorts
 * the triangles along all three axes once; each cut keeps those orders sorted, and no branch has
 * to sort again.
 */
namespace Engine;

// Making the tree. Things are cut where the least surface is left to be met; ground is asked from above most of the time, and halves of its
// longer side serve that better.
public sealed partial class MeshTree
{
    const int TrianglesInLeaf = 2;

    struct Box
    {
        public Vector3 Min, Max;

        /// <summary>
        /// Inside out, so that the first box added replaces both corners.
        /// </summary>
        public static Box Empty => new() { Min = new(float.MaxValue), Max = new(-float.MaxValue) };

        /// <summary>
        /// Half the surface, which is enough for comparing cuts.
        /// </summary>
        public readonly float Area
        {
            get
            {
                var d = Max - Min;
                return d.X * d.Y + d.Y * d.Z + d.Z * d.X;
            }
        }

        public void Add(in Box other) => (Min, Max) = (Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));
    }

    ref struct Builder(ReadOnlySpan<Vector3> soup)
    {
        readonly ReadOnlySpan<Vector3> _soup = soup;
        /// <summary>
        /// With at least one triangle in each leaf, n triangles need at most 2n − 1 branches.
        /// </summary>
        public readonly Branch[] Branches = new Branch[Math.Max(2 * (soup.Length / 3), 1)];

        /// <summary>All triangles by their middles along each axis. Every branch has the same stretch of the three.</summary>
        readonly int[][] _orders = [new int[soup.Length / 3], new int[soup.Length / 3], new int[soup.Length / 3]];
        readonly Box[] _boxes = new Box[soup.Length / 3];
        /// <summary>
        /// By place in the order, not by triangle: what the right side costs if it begins there.
        /// </summary>
        readonly float[] _areas = new float[soup.Length / 3];
        readonly bool[] _isLeft = new bool[soup.Length / 3];
        readonly int[] _right = new int[soup.Length / 3];
        bool _isGround;
        public int Used = 1;

        public readonly int[] Order => _orders[0];

        public void Run()
        {
            var whole = Box.Empty;
            for (int i = 0; i < _boxes.Length; i++)
            {
                Vector3 a = _soup[3 * i], b = _soup[3 * i + 1], c = _soup[3 * i + 2];
                _boxes[i] = new() { Min = Vector3.Min(Vector3.Min(a, b), c), Max = Vector3.Max(Vector3.Max(a, b), c) };
                whole.Add(_boxes[i]);
            }
            float[] keys = new float[_boxes.Length];
            for (int axis = 0; axis < 3; axis++)
            {
                for (int i = 0; i < keys.Length; i++)
                {
                    // Filled again for each axis, as sorting moves the keys along with the
                    // triangles.
                    keys[i] = Middle(i, axis);
                    _orders[axis][i] = i;
                }
                Array.Sort(keys, _orders[axis]);
            }
            var size = whole.Max - whole.Min;
            // Flat means less than an eighth as high as the shorter side: 100 by 80 is ground at a
            // height of 9 (72 < 80), but not at 10.
            _isGround = size.Y * 8 < MathF.Min(size.X, size.Z);
            Split(0, 0, _boxes.Length);
        }

        readonly float Middle(int triangle, int axis) =>
            (_soup[3 * triangle][axis] + _soup[3 * triangle + 1][axis] + _soup[3 * triangle + 2][axis]) / 3;

        void Split(int me, int from, int to)
        {
            var box = Box.Empty;
            foreach (int triangle in _orders[0].AsSpan(from, to - from)) box.Add(_boxes[triangle]);
            if (to - from <= TrianglesInLeaf)
            {
                // A count above 0 marks a leaf, and First is then a place in Order. Later cuts
                // leave this stretch alone, so the place stays right until Build copies the
                // corners.
                Branches[me] = new() { Min = box.Min, Max = box.Max, First = from, Count = to - from };
                return;
            }
            var (axis, middle) = _isGround ? (Spread(0, from, to) > Spread(2, from, to) ? 0 : 2, from + (to - from) / 2) : BestCut(from, to);
            Part(axis, from, middle, to);
            // Both children are reserved together before either is split: queries find the right
            // one at First + 1.
            int left = Used;
            Used += 2;
            Branches[me] = new() { Min = box.Min, Max = box.Max, First = left };
            Split(left, from, middle);
            Split(left + 1, middle, to);
        }

        /// <summary>How far the middles of a stretch lie apart.</summary>
        readonly float Spread(int axis, int from, int to) => Middle(_orders[axis][to - 1], axis) - Middle(_orders[axis][from], axis);

        readonly (int Axis, int Middle) BestCut(int from, int to)
        {
            // Stays if the middles coincide on all axes. Halving by count still leaves neither
            // side empty, so the splitting comes to an end.
            var cut = (Axis: 0, Middle: from + (to - from) / 2);
            float best = float.MaxValue;
            for (int axis = 0; axis < 3; axis++)
            {
                if (Spread(axis, from, to) <= 0) continue;
                int[] order = _orders[axis];
                var box = Box.Empty;
                // From the right, each place gets the area of the box from there to the end times
                // its triangles; the second pass adds the left side. In a stretch from 0 to 4, i =
                // 1 weighs triangles 0 and 1 against _areas[2], and the cut is at 2.
                for (int i = to - 1; i > from; i--)
                {
                    box.Add(_boxes[order[i]]);
                    _areas[i] = box.Area * (to - i);
                }
                box = Box.Empty;
                for (int i = from; i < to - 1; i++)
                {
                    box.Add(_boxes[order[i]]);
                    float cost = box.Area * (i + 1 - from) + _areas[i + 1];
                    if (cost < best) (best, cut) = (cost, (axis, i + 1));
                }
            }
            return cut;
        }

        /// <summary>Gives both sides of a cut along one axis their stretch of the others too.</summary>
        readonly void Part(int axis, int from, int middle, int to)
        {
            for (int i = from; i < to; i++) _isLeft[_orders[axis][i]] = i < middle;
            for (int other = 0; other < 3; other++)
            {
                if (other == axis) continue;
                int[] order = _orders[other];
                int left = from, right = 0;
                for (int i = from; i < to; i++)
                    if (_isLeft[order[i]]) order[left++] = order[i];
                    else _right[right++] = order[i];
                _right.AsSpan(0, right).CopyTo(order.AsSpan(left));
            }
        }
    }

    /// <summary>Three corners a triangle. Null when none of them is wider than a hair.</summary>
    public static MeshTree? Build(ReadOnlySpan<Vector3> soup)
    {
        // Corners left over after the last whole triangle are ignored: 8 give two triangles.
        var solid = new Vector3[soup.Length / 3 * 3];
        int count = 0;
        for (int i = 0; i < solid.Length; i += 3)
        {
            if (IsHair(soup[i], soup[i + 1], soup[i + 2])) continue;
            soup.Slice(i, 3).CopyTo(solid.AsSpan(count));
            count += 3;
        }
        if (count == 0) return null;
        var builder = new Builder(solid.AsSpan(0, count));
        builder.Run();
        var corners = new Vector3[count];
        for (int i = 0; i < builder.Order.Length; i++) solid.AsSpan(3 * builder.Order[i], 3).CopyTo(corners.AsSpan(3 * i));
        return new() { _branches = builder.Branches[..builder.Used], _corners = corners };
    }

    /// <summary>Such triangles stand at the poles of round things. They hold nothing up, and nobody can say which way they face.</summary>
    static bool IsHair(Vector3 a, Vector3 b, Vector3 c)
    {
        float longest = MathF.Max(Vector3.DistanceSquared(a, b), MathF.Max(Vector3.DistanceSquared(b, c), Vector3.DistanceSquared(c, a)));
        // The cross product is longest side times height, so this compares the height with a
        // millionth of the longest side. Written as a negation, it also drops triangles with NaN
        // in them and those whose corners all coincide.
        return !(Vector3.Cross(b - a, c - a).Length() > longest * 1e-6f);
    }
}
