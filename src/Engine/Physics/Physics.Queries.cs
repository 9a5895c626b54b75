using System.Runtime.InteropServices;

namespace Engine;

/// <summary>An upright capsule given by its lower centre; height 0 makes it a sphere.</summary>
public readonly struct Body(Vector3 foot, float height, float radius)
{
    public readonly Vector3 Foot = foot;
    public readonly float Height = height, Radius = radius;
    public Vector3 Centre => Foot + new Vector3(0, Height * 0.5f, 0);
    public Vector3 Min => Foot - new Vector3(Radius);
    public Vector3 Max => Foot + new Vector3(Radius, Radius + Height, Radius);
}

public static partial class Physics
{
    /// <summary>The caller's buffer, kept in order; when full it keeps the nearest.</summary>
    ref struct Results(Span<Hit> hits)
    {
        readonly Span<Hit> _hits = hits;
        public int Count;

        public void Add(in Hit hit)
        {
            int at = Count;
            while (at > 0 && Before(hit, _hits[at - 1])) at--;
            if (at == _hits.Length) return;
            if (Count < _hits.Length) Count++;
            for (int i = Count - 1; i > at; i--) _hits[i] = _hits[i - 1];
            _hits[at] = hit;
        }
    }

    static bool Before(in Hit a, in Hit b) => a.Distance < b.Distance || (a.Distance == b.Distance && a.Collider.Id < b.Collider.Id);

    /// <summary>A ray that starts inside a box, sphere or capsule does not report it. The direction has length 1.</summary>
    /// <param name="ignoredKinds">As for <see cref="Anything"/>.</param>
    public static int Ray(Vector3 origin, Vector3 direction, float length, Span<Hit> hits, int ignoredKinds = 0) =>
        Ray(NearRay(origin, direction, length), origin, direction, length, hits, ignoredKinds);

    /// <summary>The same with every hit, however many there are.</summary>
    public static void Ray(Vector3 origin, Vector3 direction, float length, List<Hit> hits)
    {
        var near = NearRay(origin, direction, length);
        CollectionsMarshal.SetCount(hits, near.Length);
        CollectionsMarshal.SetCount(hits, Ray(near, origin, direction, length, CollectionsMarshal.AsSpan(hits), 0));
    }

    static ReadOnlySpan<Collider> NearRay(Vector3 origin, Vector3 direction, float length)
    {
        var end = origin + direction * length;
        return Near(Vector3.Min(origin, end), Vector3.Max(origin, end));
    }

    static int Ray(ReadOnlySpan<Collider> near, Vector3 origin, Vector3 direction, float length, Span<Hit> hits, int ignoredKinds)
    {
        var results = new Results(hits);
        var inverse = Boxes.Inverse(direction);
        bool backFaces = W.BackFaces > 0;
        foreach (var c in near)
        {
            if (c.IsTrigger || (c.Kind & ignoredKinds) != 0 || !Boxes.Crosses(c.Solid.Min, c.Solid.Max, origin, inverse, length, out _)) continue;
            if (c.Solid.Ray(origin, direction, length, backFaces, out var hit)) results.Add(hit with { Collider = c });
        }
        return results.Count;
    }

    /// <summary>
    /// Moves an upright capsule whose end spheres have these centres. A capsule that begins in contact reports the collider at distance 0.
    /// Meshes are met from their front only.
    /// </summary>
    public static int CapsuleSweep(Vector3 low, Vector3 high, float radius, Vector3 direction, float length, Span<Hit> hits) =>
        Sweep(new(low, high.Y - low.Y, radius), direction, length, hits);

    public static int SphereSweep(Vector3 centre, float radius, Vector3 direction, float length, Span<Hit> hits) =>
        Sweep(new(centre, 0, radius), direction, length, hits);

    public static int Sweep(in Body body, Vector3 direction, float length, Span<Hit> hits)
    {
        var way = direction * length;
        var results = new Results(hits);
        bool backFaces = W.BackFaces > 0;
        foreach (var c in Near(Vector3.Min(body.Min, body.Min + way), Vector3.Max(body.Max, body.Max + way)))
        {
            if (!c.IsTrigger && c.Solid.Sweep(body, direction, length, backFaces, out var hit)) results.Add(hit with { Collider = c });
        }
        return results.Count;
    }

    /// <summary>Everything that the sphere touches, by id. Meshes count where their surface is cut, from either side.</summary>
    public static int SphereOverlap(Vector3 centre, float radius, Span<Collider> found) => Overlap(new(centre, 0, radius), found);

    public static int CapsuleOverlap(Vector3 low, Vector3 high, float radius, Span<Collider> found) =>
        Overlap(new(low, high.Y - low.Y, radius), found);

    /// <param name="ignoredKinds">As for <see cref="Anything"/>.</param>
    public static int Overlap(in Body body, Span<Collider> found, int ignoredKinds = 0)
    {
        int count = 0;
        foreach (var c in Near(body.Min, body.Max))
        {
            if (c.IsTrigger || (c.Kind & ignoredKinds) != 0) continue;
            if ((count == found.Length && (count == 0 || found[^1].Id < c.Id)) || !c.Solid.Touches(body)) continue;
            int at = count < found.Length ? count++ : count - 1;
            for (; at > 0 && found[at - 1].Id > c.Id; at--) found[at] = found[at - 1];
            found[at] = c;
        }
        return count;
    }

    /// <summary>
    /// The cheap question before a cast: may anything solid reach in here? A no is certain. Leaves out what has a bit of these in its
    /// <see cref="Collider.Kind"/>; what has no kind yet counts.
    /// </summary>
    public static bool Anything(Vector3 min, Vector3 max, int ignoredKinds = 0)
    {
        SyncTransforms();
        var w = W;
        var cells = GroundCells.Under(min, max);
        return w.Still.HasAny(cells, min, max, ignoredKinds) || w.Movers.HasAny(cells, min, max, ignoredKinds);
    }
}
