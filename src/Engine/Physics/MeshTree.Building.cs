namespace Engine;

// Making the tree. Things are cut where the least surface is left to be met; ground is asked from above most of the time, and halves of its
// longer side serve that better.
public sealed partial class MeshTree
{
    const int TrianglesInLeaf = 2;

    struct Box
    {
        public Vector3 Min, Max;

        public static Box Empty => new() { Min = new(float.MaxValue), Max = new(-float.MaxValue) };

        public readonly float Area
        {
            get
            {
                var d = Max - Min;
                return d.X * d.Y + d.Y * d.Z + d.Z * d.X;
            }
        }

        public void Add(ReadOnlySpan<Vector3> soup, int triangle)
        {
            for (int k = 3 * triangle; k < 3 * triangle + 3; k++) (Min, Max) = (Vector3.Min(Min, soup[k]), Vector3.Max(Max, soup[k]));
        }
    }

    ref struct Builder(ReadOnlySpan<Vector3> soup)
    {
        readonly ReadOnlySpan<Vector3> _soup = soup;
        public readonly int[] Order = new int[soup.Length / 3];
        public readonly Branch[] Branches = new Branch[Math.Max(2 * (soup.Length / 3), 1)];
        readonly Vector3[] _centres = new Vector3[soup.Length / 3];
        readonly float[] _keys = new float[soup.Length / 3], _areas = new float[soup.Length / 3];
        bool _isGround;
        public int Used = 1;

        public void Run()
        {
            var whole = Box.Empty;
            for (int i = 0; i < Order.Length; i++)
            {
                Order[i] = i;
                _centres[i] = (_soup[3 * i] + _soup[3 * i + 1] + _soup[3 * i + 2]) / 3;
                whole.Add(_soup, i);
            }
            var size = whole.Max - whole.Min;
            _isGround = size.Y * 8 < MathF.Min(size.X, size.Z);
            Split(0, 0, Order.Length);
        }

        void Split(int me, int from, int to)
        {
            var box = Box.Empty;
            var centres = Box.Empty;
            for (int i = from; i < to; i++)
            {
                box.Add(_soup, Order[i]);
                (centres.Min, centres.Max) = (Vector3.Min(centres.Min, _centres[Order[i]]), Vector3.Max(centres.Max, _centres[Order[i]]));
            }
            if (to - from <= TrianglesInLeaf)
            {
                Branches[me] = new() { Min = box.Min, Max = box.Max, First = from, Count = to - from };
                return;
            }
            var (axis, middle) = _isGround
                ? (centres.Max.X - centres.Min.X > centres.Max.Z - centres.Min.Z ? 0 : 2, from + (to - from) / 2)
                : BestCut(from, to, centres);
            Sort(axis, from, to);
            int left = Used;
            Used += 2;
            Branches[me] = new() { Min = box.Min, Max = box.Max, First = left };
            Split(left, from, middle);
            Split(left + 1, middle, to);
        }

        (int Axis, int Middle) BestCut(int from, int to, in Box centres)
        {
            var cut = (Axis: 0, Middle: from + (to - from) / 2);
            float best = float.MaxValue;
            for (int axis = 0; axis < 3; axis++)
            {
                if (centres.Max[axis] <= centres.Min[axis]) continue;
                Sort(axis, from, to);
                var box = Box.Empty;
                for (int i = to - 1; i > from; i--)
                {
                    box.Add(_soup, Order[i]);
                    _areas[i] = box.Area * (to - i);
                }
                box = Box.Empty;
                for (int i = from; i < to - 1; i++)
                {
                    box.Add(_soup, Order[i]);
                    float cost = box.Area * (i + 1 - from) + _areas[i + 1];
                    if (cost < best) (best, cut) = (cost, (axis, i + 1));
                }
            }
            return cut;
        }

        readonly void Sort(int axis, int from, int to)
        {
            for (int i = from; i < to; i++) _keys[i] = _centres[Order[i]][axis];
            Array.Sort(_keys, Order, from, to - from);
        }
    }

    /// <summary>Three corners a triangle. Null when none of them is wider than a hair.</summary>
    public static MeshTree? Build(ReadOnlySpan<Vector3> soup)
    {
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
        return !(Vector3.Cross(b - a, c - a).Length() > longest * 1e-6f);
    }
}
