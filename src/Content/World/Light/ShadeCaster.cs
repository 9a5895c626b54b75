/*
 * Answers whether a short ray meets any solid triangle of a part, without testing them all. The
 * constructor copies the corners of the solid triangles and sorts the triangles into a binary tree
 * of boxes, held in one flat array with the root at 0. Blocked walks that tree with a small stack
 * of its own and tests triangles only in leaves whose box the ray crosses. Nothing is written
 * after construction, so later changes to the meshes do not show here.
 */
namespace World;

/// <summary>Casts short rays at the solid triangles of a part.</summary>
public sealed class ShadeCaster
{
    struct Node { public Vector3 Min, Max; public int First, Count; }   // Count 0: children at First and First + 1
    readonly Vector3[] _a, _ab, _ac;
    readonly Node[] _nodes;
    int _used = 1;

    public ShadeCaster(Part part)
    {
        var corners = new List<Vector3>();
        foreach (var (stuff, mesh) in part.Meshes) if (!Material.Clear(stuff)) foreach (int i in mesh.Indices) corners.Add(mesh.Vertices[i].Position);
        int n = corners.Count / 3;
        var order = Enumerable.Range(0, n).ToArray();
        var middle = new Vector3[n];
        for (int i = 0; i < n; i++) middle[i] = (corners[i * 3] + corners[i * 3 + 1] + corners[i * 3 + 2]) / 3;
        _nodes = new Node[n + 16];
        // Must run before the arrays below are filled: it permutes order, and they are laid out in
        // that final order so that a leaf's First and Count index them directly.
        Split(0, 0, n);
        _a = new Vector3[n];
        _ab = new Vector3[n];
        _ac = new Vector3[n];
        for (int i = 0; i < n; i++)
        {
            int t = order[i] * 3;
            _a[i] = corners[t];
            _ab[i] = corners[t + 1] - _a[i];
            _ac[i] = corners[t + 2] - _a[i];
        }

        void Split(int node, int from, int to)
        {
            // Boxes enclose whole corners, while low and high span only the triangle centres,
            // which decide the cut.
            Vector3 min = new(float.MaxValue), max = new(float.MinValue), low = min, high = max;
            for (int i = from; i < to; i++)
            {
                for (int k = 0; k < 3; k++)
                {
                    var p = corners[order[i] * 3 + k];
                    min = Vector3.Min(min, p);
                    max = Vector3.Max(max, p);
                }
                low = Vector3.Min(low, middle[order[i]]);
                high = Vector3.Max(high, middle[order[i]]);
            }
            _nodes[node] = new() { Min = min, Max = max, First = from, Count = to - from };
            if (to - from <= 6) return;
            var size = high - low;
            int axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
            float cut = (low[axis] + high[axis]) / 2;
            int half = from;
            for (int i = from; i < to; i++)
                if (middle[order[i]][axis] < cut)
                {
                    (order[i], order[half]) = (order[half], order[i]);
                    half++;
                }
            // When the centres coincide, none lies below the cut and one side stays empty; halving
            // the range (0 to 8 gives 4) keeps the recursion finite.
            if (half == from || half == to) half = (from + to) / 2;
            // Both children are reserved before recursing, since deeper splits advance _used and
            // the pair must stay adjacent.
            int child = _used;
            _used += 2;
            _nodes[node].First = child;
            _nodes[node].Count = 0;
            Split(child, from, half);
            Split(child + 1, half, to);
        }
    }

    /// <summary>
    /// Distances count in multiples of ray, so length is a true distance only for a unit ray.
    /// </summary>
    public bool Blocked(Vector3 from, Vector3 ray, float length)
    {
        var inverse = Vector3.One / ray;
        Span<int> stack = stackalloc int[64];
        int top = 0;
        stack[top++] = 0;
        while (top > 0)
        {
            ref var node = ref _nodes[stack[--top]];
            Vector3 t0 = (node.Min - from) * inverse, t1 = (node.Max - from) * inverse, near = Vector3.Min(t0, t1), far = Vector3.Max(t0, t1);
            // Clamping to 0 and length also drops boxes behind the start or past the end.
            float enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0)),
                leave = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, length));
            if (!(enter <= leave)) continue;
            if (node.Count == 0)
            {
                stack[top++] = node.First;
                stack[top++] = node.First + 1;
                continue;
            }
            for (int i = node.First; i < node.First + node.Count; i++)
            {
                var p = Vector3.Cross(ray, _ac[i]);
                float det = Vector3.Dot(_ab[i], p);
                // Nearly parallel or degenerate triangles are skipped; the absolute value lets
                // both faces block.
                if (MathF.Abs(det) < 1e-9f) continue;
                float f = 1 / det;
                var s = from - _a[i];
                float u = Vector3.Dot(s, p) * f;
                if (u < 0 || u > 1) continue;
                var q = Vector3.Cross(s, _ab[i]);
                float v = Vector3.Dot(ray, q) * f;
                if (v < 0 || u + v > 1) continue;
                float t = Vector3.Dot(_ac[i], q) * f;
                // The lower bound keeps a surface from blocking rays that start on it.
                if (t > 0.01f && t < length) return true;
            }
        }
        return false;
    }
}
