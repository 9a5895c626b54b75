/*
 * Clips a mesh against a horizontal level, triangle by triangle, into a new mesh. The source
 * vertices are copied first and keep their indices, so whole triangles reuse them as they are, and
 * corners made on the cut are appended behind.
 */
using Studio;

namespace World;

/// <summary>Where land meets still water.</summary>
public static class Shore
{
    /// <summary>The part of a mesh above a level, cut exactly there. What lies outside the area stays whole.</summary>
    public static Mesh Above(Mesh mesh, float level, Area? within = null)
    {
        var above = new Mesh();
        above.Vertices.AddRange(mesh.Vertices);
        var cuts = new Dictionary<(int, int), int>();
        Span<int> corners = stackalloc int[4];
        float Y(int i) => mesh.Vertices[i].Position.Y;
        int Cut(int p, int q)
        {
            // Neighbouring triangles may walk a shared edge in opposite directions. Ordering the
            // pair gives both the same cut vertex, so no crack opens.
            if (p > q) (p, q) = (q, p);
            if (cuts.TryGetValue((p, q), out int known)) return known;
            Vertex a = mesh.Vertices[p], b = mesh.Vertices[q];
            // Cut is called only when the ends lie on different sides, so the divisor is not zero:
            // heights 3 and -1 at level 0 give 0.75.
            float t = (level - a.Position.Y) / (b.Position.Y - a.Position.Y);
            return cuts[(p, q)] = above.Add(Vector3.Lerp(a.Position, b.Position, t), Vector3.Normalize(Vector3.Lerp(a.Normal, b.Normal, t)),
                Vector4.Lerp(a.Colour, b.Colour, t), Vector2.Lerp(a.Uv, b.Uv, t));
        }
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            int n = 0;
            if (within is { } area && !Enumerable.Range(i, 3).All(k => mesh.Vertices[mesh.Indices[k]].Position is var p && area.Has(p.X, p.Z)))
            {
                above.Triangle(mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
                continue;
            }
            for (int k = 0; k < 3; k++)
            {
                int p = mesh.Indices[i + k], q = mesh.Indices[i + (k + 1) % 3];
                bool high = Y(p) >= level;
                if (high) corners[n++] = p;
                if (high != Y(q) >= level) corners[n++] = Cut(p, q);
            }
            // One corner above leaves three corners, two leave four and none leaves zero, which
            // draws nothing.
            for (int k = 1; k + 1 < n; k++) above.Triangle(corners[0], corners[k], corners[k + 1]);
        }
        return above;
    }
}
