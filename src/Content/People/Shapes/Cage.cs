/*
 * Builds and refines polygon meshes whose points carry bone weights. Points and Weights run in
 * parallel, and faces, creases and seams refer to points by index, so points are appended and not
 * removed or reordered. Loft, Bridge, Mirror and Weld put a coarse shape together; Fit then shifts
 * its points to make up for the shrinking that Subdivide causes. Finish and Slim turn the coarse
 * cage into a new one to show, both by way of Subdivide. Hem works on the open edges of the cage
 * it is called on, so it has to come after the pieces are joined.
 */
namespace Humans;

/// <summary>
/// A coarse mesh of loops. Faces run clockwise seen from outside; each corner has its own texture place, so seams need no double points.
/// </summary>
public sealed class Cage
{
    public sealed record Face(int[] Corners, Vector2[] Uv, int Tag);

    public readonly List<Vector3> Points = [];
    public readonly List<float[]> Weights = [];
    public readonly List<Face> Faces = [];
    /// <summary>
    /// Pairs hold the smaller index first, as Crease and Key write them; a pair added the other way
    /// round would not be found.
    /// </summary>
    public readonly HashSet<(int, int)> Sharp = [];
    public readonly Dictionary<(int, int), int> Middles = [];   // after a subdivision: the new point on each old edge
    /// <summary>
    /// Normals returns this as it stands, so it needs one entry for each point, in the same order.
    /// </summary>
    public Vector3[]? Kept;   // normals of the whole surface, for a piece cut out of it

    public int Add(Vector3 point, float[] weights)
    {
        Points.Add(point);
        Weights.Add(weights);
        return Points.Count - 1;
    }

    public int[] Ring(IEnumerable<Vector3> points, float[] weights) => points.Select(p => Add(p, weights)).ToArray();
    /// <summary>
    /// Leaves the texture places of the corners at (0, 0).
    /// </summary>
    public void Add(int tag, params int[] corners) => Faces.Add(new(corners, new Vector2[corners.Length], tag));
    public void Crease(int a, int b) => Sharp.Add(a < b ? (a, b) : (b, a));

    /// <summary>Faces between two loops with as many points each. The second lies above or further along.</summary>
    public void Loft(int[] from, int[] to, bool closed, int tag = 0, float vFrom = 0, float vTo = 1, float uFrom = 0, float uTo = 1)
    {
        int n = from.Length, last = closed ? n : n - 1;
        for (int k = 0; k < last; k++)
        {
            int next = (k + 1) % n;
            // Texture places belong to corners, so a closed loop can end at uTo on the point where
            // it began at uFrom: with 8 points the last face runs from u = 7/8 to 1 and uses point
            // 0 again.
            float u0 = uFrom + (uTo - uFrom) * k / last, u1 = uFrom + (uTo - uFrom) * (k + 1) / last;
            // Where the loops share a point, a quad would have two equal corners, so a triangle
            // takes its place. In a quad, corners 1-2 and 3-0 lie along the loops, which Slim
            // depends on.
            if (from[k] == to[k]) Piece(tag, (from[k], new(u0, vFrom)), (to[next], new(u1, vTo)), (from[next], new(u1, vFrom)));
            else if (from[next] == to[next]) Piece(tag, (from[k], new(u0, vFrom)), (to[k], new(u0, vTo)), (from[next], new(u1, vFrom)));
            else Piece(tag, (from[k], new(u0, vFrom)), (to[k], new(u0, vTo)), (to[next], new(u1, vTo)), (from[next], new(u1, vFrom)));
        }
    }

    void Piece(int tag, params (int Point, Vector2 Uv)[] corners) =>
        Faces.Add(new(corners.Select(c => c.Point).ToArray(), corners.Select(c => c.Uv).ToArray(), tag));

    /// <summary>Faces between closed loops of different length whose first points belong together.</summary>
    public void Bridge(int[] from, int[] to, int tag = 0)
    {
        int i = 0, j = 0, n = from.Length, m = to.Length;
        while (i < n || j < m)
        {
            // The share of each loop that is covered once its next edge is used. The loop that
            // lags behind advances alone with a triangle; if both arrive at nearly the same share,
            // a quad takes both. From 4 to 8 points the tolerance is 0.075: first 0.25 against
            // 0.125 gives a triangle, then 0.25 against 0.25 a quad, and so on. A finished loop
            // stands at least 1/n beyond 1, too far for a quad, so it isn't run through twice.
            float a = (i + 1f) / n, b = (j + 1f) / m;
            int f0 = from[i % n], f1 = from[(i + 1) % n], t0 = to[j % m], t1 = to[(j + 1) % m];
            if (MathF.Abs(a - b) < 0.6f / Math.Max(n, m))
            {
                Add(tag, f0, t0, t1, f1);
                i++;
                j++;
            }
            else if (a < b)
            {
                Add(tag, f0, t0, f1);
                i++;
            }
            else
            {
                Add(tag, f0, t0, t1);
                j++;
            }
        }
    }

    /// <summary>
    /// Adds the other half. Points at x = 0 are shared; left and right joints change places. The picture is turned over with it unless it shows the
    /// same on both sides.
    /// </summary>
    public void Mirror(bool turnPicture = true)
    {
        // Taken before the loop, because Add makes the list longer while it runs.
        int n = Points.Count;
        var twin = new int[n];
        for (int i = 0; i < n; i++)
        {
            if (MathF.Abs(Points[i].X) < 1e-3f)
            {
                // Snapped to exactly 0 so that both halves meet without a gap. The weights are
                // averaged with their swapped version, or the middle line would lean towards the
                // joints of one side.
                Points[i] = Points[i] with { X = 0 };
                Weights[i] = Rig.Blend((Weights[i], 0.5f), (Rig.Swap(Weights[i]), 0.5f));
                twin[i] = i;
            }
            else twin[i] = Add(Points[i] with { X = -Points[i].X }, Rig.Swap(Weights[i]));
        }
        // Mirroring turns the faces inside out, so the corners are reversed, and the texture
        // places with them to stay paired. The copy is needed because the list grows inside the
        // loop.
        foreach (var f in Faces.ToArray())
            Faces.Add(new(f.Corners.Reverse().Select(c => twin[c]).ToArray(),
                f.Uv.Reverse().Select(t => turnPicture ? new Vector2(1 - t.X, t.Y) : t).ToArray(), f.Tag));
        foreach (var (a, b) in Sharp.ToArray()) Crease(twin[a], twin[b]);
    }

    /// <summary>Turns every face over.</summary>
    public void Flip()
    {
        for (int i = 0; i < Faces.Count; i++) Faces[i] = Turned(Faces[i]);
    }

    /// <summary>
    /// Makes a new face instead of reversing the arrays in place, since cages can share faces, as
    /// those from Finish do.
    /// </summary>
    public static Face Turned(Face f) => new(f.Corners.Reverse().ToArray(), f.Uv.Reverse().ToArray(), f.Tag);

    /// <summary>Moves the points so that the subdivided surface passes through the places where they were laid.</summary>
    public Cage Fit(Func<int, bool> which, int rounds = 3, float strength = 0.8f)
    {
        // The goal stays fixed while the points move. Each round adds a part of the remaining
        // error: a point laid at 10 that smooths to 9 is moved out by 0.8, and the next round
        // measures again. Comparing by index works because Subdivide keeps the old points first.
        var laid = Points.ToArray();
        for (int r = 0; r < rounds; r++)
        {
            var smooth = Subdivide().Points;
            for (int i = 0; i < laid.Length; i++) if (which(i)) Points[i] += (laid[i] - smooth[i]) * strength;
        }
        return this;
    }

    /// <summary>The surface to show: one step smoother, or for people far away the same surface with a quarter of the faces.</summary>
    public Cage Finish(bool distant)
    {
        var smooth = Subdivide();
        if (!distant) return smooth;
        var coarse = new Cage();
        coarse.Weights.AddRange(Weights);
        coarse.Faces.AddRange(Faces);
        // Only the old points, at their smoothed places, so the old faces still fit. Faces and
        // weight arrays are shared with this cage, not copied.
        coarse.Points.AddRange(smooth.Points.Take(Points.Count));
        return coarse;
    }

    /// <summary>
    /// Call it on the result of Subdivide, with point numbers from the cage before it. Null means
    /// that the two points had no common edge.
    /// </summary>
    public int? Middle(int a, int b) => Middles.TryGetValue(Key(a, b), out int m) ? m : null;

    /// <summary>Adds another piece; points that lie on a given point of this one are joined to it.</summary>
    public void Weld(Cage other, IEnumerable<int> seam)
    {
        var places = seam.ToArray();
        int[] place = other.Points.Select((p, i) =>
        {
            // The first seam point within about 0.003 wins, and the joined point keeps this cage's
            // weights. Points off the seam are added even if they coincide with one here. Creases
            // of the other piece don't come along.
            foreach (int s in places) if (Vector3.DistanceSquared(Points[s], p) < 1e-5f) return s;
            return Add(p, other.Weights[i]);
        }).ToArray();
        foreach (var f in other.Faces) Faces.Add(new(f.Corners.Select(c => place[c]).ToArray(), f.Uv, f.Tag));
    }

    /// <summary>Smooth, but with new points only round the body, not along it: half the faces. Every face must come from a loft.</summary>
    public Cage Slim()
    {
        var smooth = Subdivide();
        var result = new Cage();
        result.Points.AddRange(smooth.Points);
        result.Weights.AddRange(smooth.Weights);
        // Collected from all faces before any is built: a neighbour may split an edge that this
        // face would leave whole, and both must use the same middle point or a crack opens.
        var split = new HashSet<(int, int)>();
        foreach (var f in Faces)
            if (f.Corners.Length == 4)
            {
                split.Add(Key(f.Corners[1], f.Corners[2]));
                split.Add(Key(f.Corners[3], f.Corners[0]));
            }
        foreach (var (c, uv, tag) in Faces)
        {
            (int, Vector2)[] Side(int k)
            {
                int n = (k + 1) % c.Length;
                return split.Contains(Key(c[k], c[n])) ? [(c[k], uv[k]), (smooth.Middle(c[k], c[n])!.Value, (uv[k] + uv[n]) / 2)] : [(c[k], uv[k])];
            }
            void Face(IEnumerable<(int, Vector2)> corners)
            {
                var l = corners.ToArray();
                result.Faces.Add(new(l.Select(x => x.Item1).ToArray(), l.Select(x => x.Item2).ToArray(), tag));
            }
            // Triangles and other shapes stay one face and just take in the middle points of their
            // split edges.
            if (c.Length != 4)
            {
                Face(Enumerable.Range(0, c.Length).SelectMany(Side));
                continue;
            }
            var upper = Side(1);
            var lower = Side(3);
            // Cuts the quad between the middles of its two loop edges. Without further splits the
            // halves are (middle 3-0, 0, 1, middle 1-2) and (middle 1-2, 2, 3, middle 3-0). Index
            // 1 exists because both edges were put into split above.
            Face([lower[1], .. Side(0), .. upper]);
            Face([upper[1], .. Side(2), .. lower]);
        }
        return result;
    }

    /// <summary>One Catmull-Clark step. The first points of the result are the old ones, in order.</summary>
    public Cage Subdivide()
    {
        var result = new Cage();
        int n = Points.Count;
        var edges = new Dictionary<(int, int), (int Index, int Faces, Vector3 Sum)>();
        var centre = new Vector3[Faces.Count];
        for (int f = 0; f < Faces.Count; f++)
        {
            var c = Faces[f].Corners;
            var sum = Vector3.Zero;
            foreach (int p in c) sum += Points[p];
            centre[f] = sum / c.Length;
            for (int k = 0; k < c.Length; k++)
            {
                var key = Key(c[k], c[(k + 1) % c.Length]);
                // Index is the order in which edges were first met; it later leads to the edge's
                // new point. Sum gathers the centres of the faces at the edge, and a face count of
                // 1 marks an open border.
                edges[key] = edges.TryGetValue(key, out var e) ? (e.Index, e.Faces + 1, e.Sum + centre[f]) : (edges.Count, 1, centre[f]);
            }
        }
        var faceSum = new Vector3[n];
        var faceCount = new int[n];
        var midSum = new Vector3[n];
        var edgeCount = new int[n];
        var rimSum = new Vector3[n];
        var rimCount = new int[n];
        for (int f = 0; f < Faces.Count; f++) foreach (int p in Faces[f].Corners)
        {
            faceSum[p] += centre[f];
            faceCount[p]++;
        }
        foreach (var ((a, b), e) in edges)
        {
            var mid = (Points[a] + Points[b]) / 2;
            midSum[a] += mid;
            midSum[b] += mid;
            edgeCount[a]++;
            edgeCount[b]++;
            if (e.Faces == 1 || Sharp.Contains((a, b)))
            {
                rimSum[a] += Points[b];
                rimSum[b] += Points[a];
                rimCount[a]++;
                rimCount[b]++;
            }
        }
        for (int i = 0; i < n; i++)
        {
            var p = Points[i];
            float k = edgeCount[i];
            // With two rim edges a point follows only its neighbours on that line, so borders and
            // creases stay smooth curves: at 0 between 8 and 0 it goes to 1. With none it takes
            // the usual Catmull-Clark average; for four edges that is (faces + 2 * edge middles +
            // itself) / 4. With one rim edge, or more than two, it stays put as a corner.
            if (rimCount[i] == 2) p = p * 0.75f + rimSum[i] / 8;
            else if (rimCount[i] == 0 && k > 0) p = (faceSum[i] / faceCount[i] + 2 * midSum[i] / k + (k - 3) * p) / k;
            result.Add(p, Weights[i]);
        }
        var edgePoint = new int[edges.Count];
        foreach (var ((a, b), e) in edges)
        {
            bool rim = e.Faces == 1 || Sharp.Contains((a, b));
            // An inner edge averages its two ends and the centres of its faces; a rim ignores the
            // faces, so the surface on one side doesn't pull on it.
            var p = rim ? (Points[a] + Points[b]) / 2 : (Points[a] + Points[b] + e.Sum) / (2 + e.Faces);
            edgePoint[e.Index] = result.Middles[(a, b)] = result.Add(p, Rig.Blend((Weights[a], 0.5f), (Weights[b], 0.5f)));
            if (Sharp.Contains((a, b)))
            {
                // Both halves stay sharp, so the crease survives a further step.
                result.Crease(a, edgePoint[e.Index]);
                result.Crease(edgePoint[e.Index], b);
            }
        }
        for (int f = 0; f < Faces.Count; f++)
        {
            var (c, uv, tag) = Faces[f];
            int m = c.Length;
            int middle = result.Add(centre[f], Rig.Blend(c.Select(p => (Weights[p], 1f / m)).ToArray()));
            var uvMiddle = uv.Aggregate(Vector2.Zero, (s, t) => s + t) / m;
            for (int k = 0; k < m; k++)
            {
                int next = (k + 1) % m, before = (k + m - 1) % m;
                // One quad for each corner: the corner, the middle of the edge ahead, the face
                // centre, the middle of the edge behind. This keeps the direction of the old face,
                // and its texture places are mixed only within the face, so seams hold.
                result.Faces.Add(new([
                    c[k], edgePoint[edges[Key(c[k], c[next])].Index], middle, edgePoint[edges[Key(c[before], c[k])].Index]
                ], [uv[k], (uv[k] + uv[next]) / 2, uvMiddle, (uv[before] + uv[k]) / 2], tag));
            }
        }
        return result;
    }

    /// <summary>Turns every open edge inwards, so that cloth shows a thick hem; a bead lays a raised piping on the edge first.</summary>
    public void Hem(float depth, float inward, int tag, float bead = 0)
    {
        if (depth <= 0) return;
        var count = new Dictionary<(int, int), int>();
        foreach (var f in Faces) for (int k = 0; k < f.Corners.Length; k++)
        {
            var e = Key(f.Corners[k], f.Corners[(k + 1) % f.Corners.Length]);
            count[e] = count.GetValueOrDefault(e) + 1;
        }
        // Has to be read before points are added below. For a piece with Kept normals the hem
        // follows the whole surface rather than the cut.
        var normals = Normals();
        var inside = new Dictionary<int, int>();
        var outward = new Dictionary<int, Vector3>();
        var open = new List<(int A, int B, Vector2 Ua, Vector2 Ub)>();
        foreach (var f in Faces)
        {
            var middle = f.Corners.Aggregate(Vector3.Zero, (s, p) => s + Points[p]) / f.Corners.Length;
            for (int k = 0; k < f.Corners.Length; k++)
            {
                int a = f.Corners[k], b = f.Corners[(k + 1) % f.Corners.Length];
                if (count[Key(a, b)] != 1) continue;
                open.Add((a, b, f.Uv[k], f.Uv[(k + 1) % f.Corners.Length]));
                // Points from the face's middle across the open edge. Summed over the edges at a
                // point, it gives the way out of the cloth there.
                var away = Vector3.Normalize((Points[a] + Points[b]) / 2 - middle);
                outward[a] = outward.GetValueOrDefault(a) + away;
                outward[b] = outward.GetValueOrDefault(b) + away;
            }
        }
        var rim = new Dictionary<int, int>();
        foreach (var (a, away) in outward)
        {
            var beyond = Vector3.Normalize(away);
            // Depth goes against the normal, inward back under the cloth.
            inside[a] = Add(Points[a] - normals[a] * depth - beyond * inward, Weights[a]);
            // Without a bead the rim is the edge point itself, so the inner strip hangs straight
            // on the cloth.
            rim[a] = bead > 0 ? Add(Points[a] + normals[a] * bead + beyond * (bead * 0.8f), Weights[a]) : a;
        }
        foreach (var (a, b, ua, ub) in open)
        {
            // The edge is taken from b to a, against the direction of the cloth's face, so that
            // the strip faces the same way as its neighbour.
            if (bead > 0) Faces.Add(new([b, a, rim[a], rim[b]], [ub, ua, ua, ub], tag));
            Faces.Add(new([rim[b], rim[a], inside[a], inside[b]], [ub, ua, ua, ub], tag));
        }
    }

    public Vector3[] Normals()
    {
        if (Kept != null) return Kept;
        var normals = new Vector3[Points.Count];
        foreach (var f in Faces)
        {
            var c = f.Corners;
            var normal = Vector3.Zero;
            // The fan's cross products add up to twice the face's area in length, so big faces
            // count for more: a 2 by 2 square gives 8, a 1 by 1 square 2.
            for (int k = 1; k + 1 < c.Length; k++) normal += Vector3.Cross(Points[c[k]] - Points[c[0]], Points[c[k + 1]] - Points[c[0]]);
            foreach (int p in c) normals[p] += normal;
        }
        // Points without faces, or whose normals cancel out, get straight up, because normalising
        // zero would give NaN.
        for (int i = 0; i < normals.Length; i++) normals[i] = normals[i].LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(normals[i]);
        return normals;
    }

    static (int, int) Key(int a, int b) => a < b ? (a, b) : (b, a);
}
