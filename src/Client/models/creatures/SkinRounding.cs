/*
 * Builds finer meshes out of coarse ones and only reads the source. Round cuts each triangle into
 * four with the help of Growing, which adds one middle per edge and pushes it outwards; Double
 * lays two wavy copies of a hair card side by side. Both move corners along WeldedNormals, so
 * corners at the same place move alike and no gap opens. Both hand back the source itself when it
 * doesn't suit, which callers can test by comparing.
 */
namespace Client;

/// <summary>
/// Makes models of few triangles round (subdivision): each triangle becomes four, and the new corners move out to the surface that the normals
/// describe.
/// </summary>
static class SkinRounding
{
    const int MostTriangles = 4200;
    /// <summary>
    /// How far a middle moves to the curved surface: 0 would leave it on the flat edge.
    /// </summary>
    const float Bend = 0.56f;

    /// <summary>The source itself where it can't be done.</summary>
    public static Mesh Round(Mesh source, string suffix)
    {
        int count = source.VertexCount, corners = source.IndexCount;
        // The normals give the curve and the picture coordinates must be halved too, so both need
        // one entry per corner.
        if (corners / 3 is < 1 or > MostTriangles || count < 3 || source.Normals.Length != count || source.Uvs.Length != count) return source;
        var body = new Growing(source);
        int[] indices = new int[4 * corners];
        // Twelve indices replace three in the same order. Finish depends on this when it
        // multiplies the submesh ranges by four.
        for (int i = 0, to = 0; i + 2 < corners; i += 3, to += 12)
        {
            int a = source.Indices[i], b = source.Indices[i + 1], c = source.Indices[i + 2];
            int ab = body.Middle(a, b), bc = body.Middle(b, c), ca = body.Middle(c, a);
            (indices[to], indices[to + 1], indices[to + 2]) = (a, ab, ca);
            (indices[to + 3], indices[to + 4], indices[to + 5]) = (ab, b, bc);
            (indices[to + 6], indices[to + 7], indices[to + 8]) = (ca, bc, c);
            (indices[to + 9], indices[to + 10], indices[to + 11]) = (ab, bc, ca);
        }
        return body.Finish(source, suffix, indices);
    }

    /// <summary>The corners of a body, to which the middles of its edges are added, each once.</summary>
    sealed class Growing
    {
        /// <summary>
        /// _welded covers the source's corners only, so Middle may be asked only about those, not
        /// about middles it has made.
        /// </summary>
        readonly Vector3[] _places, _normals, _welded;
        readonly Vector2[] _uvs;
        readonly BoneWeight[] _weights;

        /// <summary>For each corner its last edge to a later one; for each edge that other end and the edge before.</summary>
        readonly int[] _lastEdge, _otherEnd, _edgeBefore;
        /// <summary>
        /// Edge number e belongs to corner _first + e.
        /// </summary>
        readonly int _first;
        int _count;

        public Growing(Mesh source)
        {
            _first = _count = source.VertexCount;
            // Room for the worst case, in which no two triangles share an edge and each index
            // brings a new middle.
            int most = _count + source.IndexCount;
            (_places, _normals, _uvs, _welded) = (new Vector3[most], new Vector3[most], new Vector2[most], WeldedNormals(source));
            source.Positions.CopyTo(_places, 0);
            source.Normals.CopyTo(_normals, 0);
            source.Uvs.CopyTo(_uvs, 0);
            _weights = source.Weights.Length == _count ? new BoneWeight[most] : [];
            if (_weights.Length > 0) source.Weights.CopyTo(_weights, 0);
            (_lastEdge, _otherEnd, _edgeBefore) = (new int[_count], new int[source.IndexCount], new int[source.IndexCount]);
            // -1 ends a chain, since 0 is a real edge.
            Array.Fill(_lastEdge, -1);
        }

        public int Middle(int i, int j)
        {
            // Neighbours name their common edge in opposite order. Sorted, (7, 3) and (3, 7) find
            // the same middle.
            if (i > j) (i, j) = (j, i);
            for (int known = _lastEdge[i]; known >= 0; known = _edgeBefore[known]) if (_otherEnd[known] == j) return _first + known;
            int edge = _count - _first;
            (_otherEnd[edge], _edgeBefore[edge], _lastEdge[i]) = (j, _lastEdge[i], edge);
            var middle = (_places[i] + _places[j]) / 2;
            // How far the middle lies off the plane through each end, along that end's normal.
            // Ends at (0, 0) and (2, 0) whose normals lean 45 degrees apart from upright give a
            // sum of (0, -1), so the middle rises from (1, 0) to (1, 0.28).
            var out1 = Vector3.Dot(middle - _places[i], _welded[i]) * _welded[i];
            var out2 = Vector3.Dot(middle - _places[j], _welded[j]) * _welded[j];
            _places[_count] = middle - (out1 + out2) * (Bend / 2);
            var normal = Vectors.Normalize(_normals[i]) + Vectors.Normalize(_normals[j]);
            // Opposite normals cancel out and can't be normalized, so the welded one steps in.
            _normals[_count] = normal.LengthSquared() > 0.0001f ? Vector3.Normalize(normal) : _welded[i];
            _uvs[_count] = (_uvs[i] + _uvs[j]) / 2;
            if (_weights.Length > 0) _weights[_count] = Blend(_weights[i], _weights[j]);
            return _count++;
        }

        public Mesh Finish(Mesh source, string suffix, int[] indices)
        {
            // A submesh that began at index 30 with 60 indices now begins at 120 with 240.
            var round = new Mesh(source.Name + suffix)
            {
                Positions = _places[.._count], Normals = _normals[.._count], Uvs = _uvs[.._count], BindPoses = source.BindPoses, Indices = indices,
                Weights = _weights.Length > 0 ? _weights[.._count] : [],
                SubMeshes = Array.ConvertAll(source.SubMeshes, part => new SubMesh(4 * part.FirstIndex, 4 * part.IndexCount)),
            };
            round.Apply();
            return round;
        }
    }

    /// <summary>One normal for all corners at the same place: seams of the picture don't tear open.</summary>
    public static Vector3[] WeldedNormals(Mesh mesh)
    {
        // Maps a rounded place to the first corner found there, whose number also serves as the
        // slot for the sum.
        Dictionary<(int, int, int), int> cells = new(mesh.VertexCount);
        var (sums, cellOf) = (new Vector3[mesh.VertexCount], new int[mesh.VertexCount]);
        for (int i = 0; i < sums.Length; i++)
        {
            // Cells are 1/500 of a unit wide, so tiny differences in place don't part corners that
            // belong together.
            var p = mesh.Positions[i] * 500;
            var key = (Scalar.Round(p.X), Scalar.Round(p.Y), Scalar.Round(p.Z));
            if (!cells.TryGetValue(key, out int cell)) cells[key] = cell = i;
            cellOf[i] = cell;
            sums[cell] += Own(i);
        }
        var welded = new Vector3[sums.Length];
        // Where the normals of one place cancel out, as on a sheet with two faces, each corner
        // keeps its own.
        for (int i = 0; i < welded.Length; i++)
            welded[i] = sums[cellOf[i]].LengthSquared() > 0.0001f ? Vector3.Normalize(sums[cellOf[i]]) : Own(i);
        return welded;

        Vector3 Own(int i) => mesh.Normals[i].LengthSquared() > 0.0001f ? Vector3.Normalize(mesh.Normals[i]) : Vector3.UnitY;
    }

    /// <summary>The four bones that pull most at both ends together.</summary>
    static BoneWeight Blend(in BoneWeight a, in BoneWeight b)
    {
        // Two ends with four bones each can name eight different ones.
        Span<(byte Bone, float Share)> all = stackalloc (byte, float)[8];
        int count = 0;
        foreach (var (bone, share) in stackalloc (byte, float)[]
        {
            (a.A, a.Share.X), (a.B, a.Share.Y), (a.C, a.Share.Z), (a.D, a.Share.W),
            (b.A, b.Share.X), (b.B, b.Share.Y), (b.C, b.Share.Z), (b.D, b.Share.W),
        })
        {
            if (share <= 0.0002f) continue;
            int at = 0;
            while (at < count && all[at].Bone != bone) at++;
            // A bone named by both ends gets one entry. If one end hangs wholly on bone 3 and the
            // other half on 3 and half on 5, bone 3 gets 0.75 and bone 5 gets 0.25.
            if (at == count) all[count++] = (bone, 0);
            all[at].Share += share / 2;
        }
        // Sorts the largest shares to the front, because only the first four are kept.
        for (int i = 1; i < count; i++)
            for (int at = i; at > 0 && all[at].Share > all[at - 1].Share; at--) (all[at], all[at - 1]) = (all[at - 1], all[at]);
        var shares = new Vector4(all[0].Share, all[1].Share, all[2].Share, all[3].Share);
        float sum = shares.X + shares.Y + shares.Z + shares.W;
        // Dividing by the sum makes up for dropped bones, so the shares add up to 1 again. If
        // nothing pulls, the first end's weights are taken as they are.
        return sum > 0.0001f ? new(all[0].Bone, all[1].Bone, all[2].Bone, all[3].Bone, shares / sum) : a;
    }

    /// <summary>A flat card of hair becomes two, a little apart and wavy.</summary>
    public static Mesh Double(Mesh card, string suffix, float spread)
    {
        int count = card.VertexCount;
        if (count < 3 || card.IndexCount < 3 || card.Normals.Length != count || card.Uvs.Length != count) return card;
        var welded = WeldedNormals(card);
        var (places, normals) = (new Vector3[2 * count], new Vector3[2 * count]);
        int[] indices = new int[2 * card.IndexCount];
        for (int layer = 0; layer < 2; layer++)
        {
            // -1 for the first layer, 1 for the second.
            float side = 2 * layer - 1;
            for (int i = 0; i < count; i++)
            {
                var p = card.Positions[i];
                // The wave is weaker than the gap, so the layers never cross: with a spread of
                // 0.06 each stays between 0.039 and 0.081 from the card, on its own side.
                places[layer * count + i] = p + welded[i] * (spread * (side + 0.35f * MathF.Sin(2.1f * layer + 0.42f * (p.X + p.Z))));
                normals[layer * count + i] = Vectors.Normalize(card.Normals[i] + 0.14f * side * welded[i]);
            }
            // The second layer points at its own corners: with 4 corners, index 2 becomes 6.
            for (int i = 0; i < card.IndexCount; i++) indices[layer * card.IndexCount + i] = card.Indices[i] + layer * count;
        }
        var mane = new Mesh(card.Name + suffix)
        {
            Positions = places, Normals = normals, Uvs = [.. card.Uvs, .. card.Uvs], Weights = [.. card.Weights, .. card.Weights],
            BindPoses = card.BindPoses, Indices = indices,
        };
        mane.Apply();
        return mane;
    }
}
