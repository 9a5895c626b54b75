/*
 * Simplifies a mesh by collapsing edges, cheapest first. Thin merges corners that share a place
 * into points, gives each point the planes of its triangles as a measure of error, and queues
 * every edge in both directions. It then takes edges from the queue, refuses those that would
 * tear, pinch or flip the surface, and offers the changed neighbourhood again. At last it builds a
 * new mesh from the triangles that are left. The local functions all work on the same arrays, so
 * the order of the steps inside a collapse matters.
 */
using System.Runtime.InteropServices;

namespace Humans;

/// <summary>
/// Takes triangles away where they matter least. An edge is drawn in towards one of its ends, so that every corner that stays keeps its place on the
/// picture, its normal and its bones.
/// </summary>
static class Thinner
{
    /// <summary>Worth says how much an error counts at a place.</summary>
    public static Piece Thin(this Piece piece, int wanted, Func<Vector3, float> worth)
    {
        var corners = CollectionsMarshal.AsSpan(piece.Mesh.Vertices).ToArray();
        // T holds corners, three to a triangle, and point maps a corner to its place. Both are
        // working copies, so the given piece stays as it was. A triangle is struck out by setting
        // its first entry to -1.
        int[] t = [.. piece.Mesh.Indices], point = new int[corners.Length];
        var ids = new Dictionary<(int, int, int), int>();
        var places = new List<Vector3>();   // corners at one place are one point
        for (int i = 0; i < corners.Length; i++)
        {
            var p = corners[i].Position;
            // Places are compared on a grid of 1/2000, so that corners split for the picture or
            // the normal still count as joined.
            var key = ((int)MathF.Round(p.X * 2000), (int)MathF.Round(p.Y * 2000), (int)MathF.Round(p.Z * 2000));
            if (!ids.TryGetValue(key, out point[i]))
            {
                ids[key] = point[i] = places.Count;
                places.Add(p);
            }
        }
        var planes = new PlaneErrors[places.Count];
        var faces = new List<int>[places.Count];
        // Goes up whenever a point takes in another, and becomes -1 when it vanishes. Queue
        // entries carry the stamps they were made with, which shows later whether they are out of
        // date.
        var stamp = new int[places.Count];
        var edges = new Dictionary<(int, int), (int Count, int Face)>();
        for (int i = 0; i < faces.Length; i++) faces[i] = new(8);
        int left = 0;
        for (int f = 0; f < t.Length; f += 3)
        {
            int a = point[t[f]], b = point[t[f + 1]], c = point[t[f + 2]];
            // Merging can leave a triangle with two equal points. It has no surface, so it is
            // struck out and not counted in left.
            if (a == b || b == c || c == a)
            {
                t[f] = -1;
                continue;
            }
            left++;
            var n = Vector3.Cross(places[b] - places[a], places[c] - places[a]);
            float size = n.Length();
            if (size > 1e-12f) n /= size;
            foreach (int v in (int[])[a, b, c])
            {
                faces[v].Add(f);
                // Size is twice the area, so large triangles weigh more. With the worth that Far
                // passes, errors above 15.4 count three times.
                planes[v].Add(n, -Vector3.Dot(n, places[a]), size * worth(places[v]));
            }
            foreach (var (p, q) in ((int, int)[])[(a, b), (b, c), (c, a)])
            {
                // The smaller point comes first, so that both triangles at an edge find the same
                // entry.
                var key = p < q ? (p, q) : (q, p);
                edges[key] = (edges.GetValueOrDefault(key).Count + 1, f);
            }
        }
        foreach (var ((a, b), (count, f)) in edges)
            if (count == 1)   // hems stay where they are
            {
                var along = places[b] - places[a];
                var n = Vector3.Cross(places[point[t[f + 1]]] - places[point[t[f]]], places[point[t[f + 2]]] - places[point[t[f]]]);
                // A plane through the edge, upright on its triangle: sliding along the hem costs
                // nothing, leaving it does. It is skipped where the triangle is too thin to give a
                // direction.
                var side = Vector3.Cross(along, n);
                if (side.LengthSquared() < 1e-14f) continue;
                side = Vector3.Normalize(side);
                foreach (int v in (int[])[a, b]) planes[v].Add(side, -Vector3.Dot(side, places[a]), along.LengthSquared() * 2 * worth(places[v]));
            }

        var queue = new PriorityQueue<(int Gone, int Kept, int StampA, int StampB), double>();
        void Offer(int a, int b)
        {
            // A small extra for length decides between edges in flat areas, where the error is
            // zero: length 0.1 costs 0.000001, length 1 costs 0.0001.
            double length = Vector3.DistanceSquared(places[a], places[b]) * 1e-4;
            var sum = planes[a] + planes[b];
            queue.Enqueue((a, b, stamp[a], stamp[b]), Math.Max(0, sum.At(places[b])) + length);
            queue.Enqueue((b, a, stamp[b], stamp[a]), Math.Max(0, sum.At(places[a])) + length);
        }
        foreach (var (a, b) in edges.Keys) Offer(a, b);
        var moved = new Dictionary<int, int>();
        var around = new HashSet<int>();
        var other = new HashSet<int>();
        void Ring(int v, HashSet<int> ring)
        {
            ring.Clear();
            foreach (int f in faces[v]) for (int k = 0; k < 3; k++) if (point[t[f + k]] != v) ring.Add(point[t[f + k]]);
        }

        // Stops at the wanted number, or earlier when no edge is left that may go, so the result
        // can have more triangles than asked for. It can also fall slightly below, since one
        // collapse often takes two.
        while (left > wanted && queue.TryDequeue(out var edge, out _))
        {
            var (gone, kept, sa, sb) = edge;
            // Entries are never removed from the queue when they age; they are thrown away here.
            if (stamp[gone] != sa || stamp[kept] != sb) continue;
            // each corner at the vanishing point needs a neighbour at the other end, on the same part of the picture
            moved.Clear();
            int shared = 0;
            foreach (int f in faces[gone])
            {
                int from = -1, to = -1;
                foreach (int corner in t.AsSpan(f, 3))
                {
                    if (point[corner] == gone) from = corner;
                    if (point[corner] == kept) to = corner;
                }
                if (to >= 0)
                {
                    moved.TryAdd(from, to);
                    shared++;
                }
            }
            // A point on a seam of the picture has several corners. Along the seam each finds a
            // partner; across it one is left without, and the collapse is refused.
            if (faces[gone].Any(f =>
            {
                for (int k = 0; k < 3; k++) if (point[t[f + k]] == gone && !moved.ContainsKey(t[f + k])) return true;
                return false;
            }))
                continue;
            Ring(gone, around);
            Ring(kept, other);
            other.IntersectWith(around);
            // An inner edge has two triangles and two neighbours common to both ends. A third
            // common neighbour would leave the surface pinched together there.
            if (other.Count > shared || Flips(gone, kept)) continue;
            planes[kept] += planes[gone];
            stamp[kept]++;
            stamp[gone] = -1;
            foreach (int f in faces[gone])
            {
                if (Enumerable.Range(0, 3).Any(k => point[t[f + k]] == kept))
                {
                    // Takes the triangle from the lists of its other points only. The list of gone
                    // is being walked through and is cleared after the loop.
                    for (int k = 0; k < 3; k++) if (point[t[f + k]] != gone) faces[point[t[f + k]]].Remove(f);
                    // Must come after the lookups above, which still need the first corner.
                    t[f] = -1;
                    left--;
                    continue;
                }
                for (int k = 0; k < 3; k++) if (point[t[f + k]] == gone) t[f + k] = moved[t[f + k]];
                faces[kept].Add(f);
            }
            faces[gone].Clear();
            Ring(kept, around);
            // Raising the stamp has voided all older offers for kept, so each edge around it is
            // queued again with the summed planes.
            foreach (int v in around) Offer(kept, v);
        }

        bool Flips(int gone, int kept)
        {
            foreach (int f in faces[gone])
            {
                Span<Vector3> now = [places[point[t[f]]], places[point[t[f + 1]]], places[point[t[f + 2]]]];
                // Triangles that hold both ends vanish, so their direction does not matter.
                if (point[t[f]] == kept || point[t[f + 1]] == kept || point[t[f + 2]] == kept) continue;
                var before = Vector3.Cross(now[1] - now[0], now[2] - now[0]);
                for (int k = 0; k < 3; k++) if (point[t[f + k]] == gone) now[k] = places[kept];
                var after = Vector3.Cross(now[1] - now[0], now[2] - now[0]);
                // 0.2 is the cosine of about 78 degrees: a triangle that would turn further than
                // that forbids the collapse.
                if (Vector3.Dot(before, after) < 0.2f * before.Length() * after.Length()) return true;
            }
            return false;
        }

        var mesh = new Mesh();
        var skin = new List<SkinWeight>();
        var used = new Dictionary<int, int>();
        for (int f = 0; f < t.Length; f += 3) if (t[f] >= 0) mesh.Triangle(Used(t[f]), Used(t[f + 1]), Used(t[f + 2]));
        return piece with { Mesh = mesh, Skin = [.. skin] };

        // Gives a corner its new number at first use, so corners no triangle needs are dropped.
        // Vertices and skin grow together and keep the same index; a piece without skin stays
        // without.
        int Used(int corner)
        {
            if (used.TryGetValue(corner, out int known)) return known;
            mesh.Vertices.Add(corners[corner]);
            if (piece.Skin.Length > 0) skin.Add(piece.Skin[corner]);
            return used[corner] = mesh.Vertices.Count - 1;
        }
    }
}
