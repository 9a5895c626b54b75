using Studio;

namespace World;

/// <summary>Makes the simpler form that a thing takes in the distance.</summary>
public static class Afar
{
    const float Least = 18, Merge = 11;   // smaller pieces are left out; corners closer than this become one
    const float Few = 24, Loss = 0.06f;   // a piece of so few triangles keeps its shape, if it would lose so much of its surface

    /// <summary>Whole up to a distance, beyond that without its details.</summary>
    public static Part SimpleFrom(this Part part, float near)
    {
        part.Near = near;
        part.Far = () =>
        {
            var simple = new Part(part.Name, part.Class);
            foreach (var (stuff, mesh) in part.Meshes)
                if (Coarse(mesh) is { Indices.Count: > 0 } coarse) simple[stuff].Append(coarse, Matrix4x4.Identity);
            return simple;
        };
        return part;
    }

    const float Large = 60;   // a body of this size keeps the small facets of its edges, or it would show holes

    static Mesh Coarse(Mesh mesh)
    {
        var same = Meeting(mesh);
        var piece = Joined(mesh.Vertices.Count, mesh.Indices.Select((corner, i) => (corner, mesh.Indices[i - i % 3])));
        var body = Joined(piece.Length, mesh.Indices.SelectMany(i => new[] { (i, piece[i]), (i, same[i]) }));
        Dictionary<int, float> sizes = Sizes(mesh, piece), bodies = Sizes(mesh, body);
        var merged = Merged(mesh, piece);
        var bent = Bent(mesh, piece, merged);
        var kept = new Mesh();
        var corners = new Dictionary<(int, int), int>();
        int Stands(int i) => bent.Contains(piece[i]) ? i : merged[i];
        int Corner(int i)
        {
            // Two surfaces that meet in an edge move together, or the edge would gape.
            int from = Stands(i), at = Stands(same[i]);
            if (corners.TryGetValue((from, at), out int known)) return known;
            kept.Vertices.Add(mesh.Vertices[from] with { Position = mesh.Vertices[at].Position });
            return corners[(from, at)] = kept.Vertices.Count - 1;
        }
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            if (sizes[piece[mesh.Indices[i]]] < Least && bodies[body[mesh.Indices[i]]] < Large) continue;
            int a = Corner(mesh.Indices[i]), b = Corner(mesh.Indices[i + 1]), c = Corner(mesh.Indices[i + 2]);
            if (Surface(kept, a, b, c) > 0.01f) kept.Triangle(a, b, c);
        }
        return kept;
    }

    /// <summary>For each corner the first one at the same place: a sharp edge has its corners twice.</summary>
    static int[] Meeting(Mesh mesh)
    {
        var same = new int[mesh.Vertices.Count];
        var first = new Dictionary<Vector3, int>();
        foreach (int i in mesh.Indices)
        {
            var p = mesh.Vertices[i].Position * 20;
            p = new(MathF.Round(p.X), MathF.Round(p.Y), MathF.Round(p.Z));
            same[i] = first.TryAdd(p, i) ? i : first[p];
        }
        return same;
    }

    /// <summary>For each corner the one that stands for all near it.</summary>
    static int[] Merged(Mesh mesh, int[] piece)
    {
        var merged = new int[mesh.Vertices.Count];
        var highest = new Dictionary<(Vector3 Cell, int Side, int Piece), int>();   // so that walls keep their height
        (Vector3, int, int) Key(int i)
        {
            var v = mesh.Vertices[i];
            var p = v.Position / Merge;
            return (new(MathF.Round(p.X), MathF.Round(p.Y), MathF.Round(p.Z)), Side(v.Normal), piece[i]);
        }
        foreach (int i in mesh.Indices)
            if (!highest.TryGetValue(Key(i), out int known) || mesh.Vertices[i].Position.Y > mesh.Vertices[known].Position.Y) highest[Key(i)] = i;
        foreach (int i in mesh.Indices) merged[i] = highest[Key(i)];
        return merged;
    }

    /// <summary>
    /// Pieces of few triangles that would lose their shape, such as the narrow pillars of a wall with an arch, the eaves of a roof and window panes.
    /// </summary>
    static HashSet<int> Bent(Mesh mesh, int[] piece, int[] merged)
    {
        var surfaces = new Dictionary<int, (int Triangles, float Whole, float Changed)>();
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            int a = mesh.Indices[i], b = mesh.Indices[i + 1], c = mesh.Indices[i + 2];
            float whole = Surface(mesh, a, b, c), changed = MathF.Abs(whole - Surface(mesh, merged[a], merged[b], merged[c]));
            var sum = surfaces.GetValueOrDefault(piece[a]);
            surfaces[piece[a]] = (sum.Triangles + 1, sum.Whole + whole, sum.Changed + changed);
        }
        return [.. surfaces.Where(s => s.Value.Triangles <= Few && s.Value.Changed > s.Value.Whole * Loss).Select(s => s.Key)];
    }

    static float Surface(Mesh mesh, int a, int b, int c)
    {
        var at = mesh.Vertices[a].Position;
        return Vector3.Cross(mesh.Vertices[b].Position - at, mesh.Vertices[c].Position - at).Length() / 2;
    }

    /// <summary>To which of five sides a surface looks: corners of a box must not lend one another their light.</summary>
    static int Side(Vector3 n) => MathF.Abs(n.Y) > 0.75f ? 0 : MathF.Abs(n.X) > MathF.Abs(n.Z) ? n.X > 0 ? 1 : 2 : n.Z > 0 ? 3 : 4;

    /// <summary>Of each corner the group into which pairs join it, by one of its corners.</summary>
    static int[] Joined(int count, IEnumerable<(int, int)> pairs)
    {
        var root = Enumerable.Range(0, count).ToArray();
        int Root(int i)
        {
            while (root[i] != i) i = root[i] = root[root[i]];
            return i;
        }
        foreach (var (a, b) in pairs) root[Root(a)] = Root(b);
        for (int i = 0; i < count; i++) root[i] = Root(i);
        return root;
    }

    static Dictionary<int, float> Sizes(Mesh mesh, int[] group) => mesh.Indices.Distinct().GroupBy(i => group[i]).ToDictionary(g => g.Key, g =>
    {
        Vector3 low = new(1e9f), high = new(-1e9f);
        foreach (int i in g)
        {
            low = Vector3.Min(low, mesh.Vertices[i].Position);
            high = Vector3.Max(high, mesh.Vertices[i].Position);
        }
        return Vector3.Distance(low, high);
    });
}
