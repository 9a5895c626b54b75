namespace Humans;

/// <summary>Bakes how open each point is to the sky (alpha) and a painter's touch: lighter ridges, darker hollows.</summary>
public static class Shade
{
    public static void Bake(List<Part> parts, IEnumerable<Part> around, int rays = 56, float reach = 3.2f, float strength = 0.85f)
    {
        parts = parts.Where(p => !p.Look.Blend).ToList();   // light neither takes nor throws shade
        var tree = new Tree(parts.Concat(around).SelectMany(p => Enumerable.Range(0, p.Triangles.Length / 3)
            .Select(t => (p.Points[p.Triangles[t * 3]], p.Points[p.Triangles[t * 3 + 1]], p.Points[p.Triangles[t * 3 + 2]]))).ToArray());
        var directions = Enumerable.Range(0, rays).Select(i =>
        {
            float z = 1 - 2 * (i + 0.5f) / rays, a = i * 2.399963f, r = MathF.Sqrt(1 - z * z);
            return new Vector3(r * MathF.Cos(a), r * MathF.Sin(a), z);
        }).ToArray();
        var skin = new Dictionary<Vector3, (float Sum, int Count)>();
        var done = new List<(Part Part, float[] Open, float[] Hollow)>();
        foreach (var part in parts)
        {
            var openness = new float[part.Points.Length];
            var hollow = Hollows(part);
            Parallel.For(0, part.Points.Length, i =>
            {
                Vector3 n = part.Normals[i], from = part.Points[i] + n * 0.035f;
                float open = 0, all = 0;
                foreach (var d in directions)
                {
                    // Most light comes from above
                    var ray = Vector3.Normalize(n * 1.02f + d);
                    float weight = 0.75f + 0.25f * ray.Y;
                    all += weight;
                    float hit = tree.Hit(from, ray, reach);
                    open += weight * MathF.Min(hit / reach, 1);
                }
                openness[i] = MathF.Max(1 - (1 - open / all) * strength, part.LeastLight);
            });
            // No streaks along the edges of the mesh
            for (int round = part.Slot == Slot.None && part.Name != "hair" ? 4 : 1; round > 0; round--) openness = Blurred(part, openness);
            done.Add((part, openness, hollow));
            if (part.Slot == Slot.None && part.Name != "hair") for (int i = 0; i < openness.Length; i++)
            {
                var s = skin.GetValueOrDefault(part.Points[i]);
                skin[part.Points[i]] = (s.Sum + openness[i], s.Count + 1);
            }
        }
        foreach (var (part, openness, hollow) in done)
        {
            // No seams between pieces of skin
            if (part.Slot == Slot.None && part.Name != "hair") for (int i = 0; i < openness.Length; i++)
            {
                var s = skin[part.Points[i]];
                openness[i] = s.Sum / s.Count;
                hollow[i] = 0;
            }
            Parallel.For(0, part.Points.Length, i =>
            {
                float shade = openness[i];
                var c = part.Colours[i];
                float touch = 1 + Math.Clamp(hollow[i] * (part.Slot == Slot.None && part.Name != "hair" ? 0.35f : 0.9f), -0.16f, 0.14f);
                part.Colours[i] = new(c.X * touch * (0.82f + 0.18f * shade), c.Y * touch * (0.78f + 0.22f * shade),
                    c.Z * touch * (0.76f + 0.24f * shade), MathF.Pow(shade, 1.25f));
            });
        }
    }

    static float[] Blurred(Part part, float[] value)
    {
        var sum = value.ToArray();
        var count = Enumerable.Repeat(1, value.Length).ToArray();
        for (int t = 0; t < part.Triangles.Length; t += 3) for (int k = 0; k < 3; k++)
        {
            int a = part.Triangles[t + k], b = part.Triangles[t + (k + 1) % 3];
            sum[a] += value[b];
            count[a]++;
            sum[b] += value[a];
            count[b]++;
        }
        return sum.Select((s, i) => s / count[i]).ToArray();
    }

    /// <summary>Positive on ridges, negative in hollows, relative to the length of the edges.</summary>
    static float[] Hollows(Part part)
    {
        var sum = new float[part.Points.Length];
        var count = new int[part.Points.Length];
        for (int t = 0; t < part.Triangles.Length; t += 3) for (int k = 0; k < 3; k++)
        {
            int a = part.Triangles[t + k], b = part.Triangles[t + (k + 1) % 3];
            var d = part.Points[b] - part.Points[a];
            float length = d.Length() + 1e-5f;
            sum[a] -= Vector3.Dot(d, part.Normals[a]) / length;
            sum[b] += Vector3.Dot(d, part.Normals[b]) / length;
            count[a]++;
            count[b]++;
        }
        return sum.Select((s, i) => s / Math.Max(count[i], 1)).ToArray();
    }

    public sealed class Tree
    {
        readonly (Vector3 A, Vector3 B, Vector3 C)[] _triangles;
        readonly List<(Vector3 Low, Vector3 High, int First, int Count, int Right)> _nodes = [];

        public Tree((Vector3, Vector3, Vector3)[] list)
        {
            _triangles = list;
            Split(0, list.Length);
        }

        int Split(int first, int count)
        {
            Vector3 low = new(1e9f), high = new(-1e9f);
            for (int i = first; i < first + count; i++)
            {
                var (a, b, c) = _triangles[i];
                low = Vector3.Min(low, Vector3.Min(a, Vector3.Min(b, c)));
                high = Vector3.Max(high, Vector3.Max(a, Vector3.Max(b, c)));
            }
            int me = _nodes.Count;
            _nodes.Add((low, high, first, count, 0));
            if (count <= 4) return me;
            var size = high - low;
            int axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
            Array.Sort(_triangles, first, count, Comparer<(Vector3 A, Vector3 B,
                Vector3 C)>.Create((p, q) => (p.A[axis] + p.B[axis] + p.C[axis]).CompareTo(q.A[axis] + q.B[axis] + q.C[axis])));
            Split(first, count / 2);
            int right = Split(first + count / 2, count - count / 2);
            _nodes[me] = (low, high, first, 0, right);
            return me;
        }

        public float Hit(Vector3 from, Vector3 ray, float reach)
        {
            Span<int> stack = stackalloc int[64];
            int depth = 0;
            stack[depth++] = 0;
            var inverse = Vector3.One / ray;
            float best = reach;
            while (depth > 0)
            {
                int index = stack[--depth];
                var (low, high, first, count, right) = _nodes[index];
                Vector3 t0 = (low - from) * inverse, t1 = (high - from) * inverse, near = Vector3.Min(t0, t1), far = Vector3.Max(t0, t1);
                float enter = MathF.Max(near.X, MathF.Max(near.Y, near.Z)), leave = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
                if (leave < 0 || enter > leave || enter > best) continue;
                if (count == 0)
                {
                    stack[depth++] = right;
                    stack[depth++] = index + 1;
                    continue;
                }
                for (int i = first; i < first + count; i++)
                {
                    var (a, b, c) = _triangles[i];
                    Vector3 e = b - a, f = c - a, p = Vector3.Cross(ray, f);
                    float det = Vector3.Dot(e, p);
                    if (MathF.Abs(det) < 1e-9f) continue;
                    var s = (from - a) / det;
                    float u = Vector3.Dot(s, p);
                    if (u < 0 || u > 1) continue;
                    var q = Vector3.Cross(s, e);
                    float v = Vector3.Dot(ray, q);
                    if (v < 0 || u + v > 1) continue;
                    float t = Vector3.Dot(f, q);
                    if (t > 0 && t < best) best = t;
                }
            }
            return best;
        }
    }
}
