/*
 * Answers a walker's questions about a map by passing them to a probe and rewriting its hits as
 * contacts, with heights of land and water from an optional grid. The hit buffers are reused by
 * each call, so one instance serves one questioner at a time.
 */
namespace Atlas;

/// <summary>The plan of a map as somebody meets it who walks there.</summary>
sealed class Surroundings(Solids.Probe probe, Grid? grid) : ISurroundings
{
    readonly Hit[] _hits = new Hit[64];
    readonly Solid[] _touched = new Solid[64];

    public bool MeetsInnerSides { set => probe.BackFaces = value; }

    /// <summary>
    /// The buffer is cut to the caller's length, so the probe keeps just the nearest that fit. More
    /// than 64 contacts throws.
    /// </summary>
    public int Ray(Vector3 from, Vector3 way, float length, Span<Contact> contacts) =>
        Tell(probe.Ray(from, way, length, _hits.AsSpan(0, contacts.Length)), contacts);

    public int Sweep(in Body body, Vector3 way, float length, Span<Contact> contacts) =>
        Tell(probe.Sweep(body, way, length, _hits.AsSpan(0, contacts.Length)), contacts);

    int Tell(int count, Span<Contact> contacts)
    {
        for (int i = 0; i < count; i++)
        {
            ref readonly var hit = ref _hits[i];
            contacts[i] = ContactOf(hit.Solid) with { Distance = hit.Distance, Point = hit.Point, Normal = hit.Normal };
        }
        return count;
    }

    static Contact ContactOf(Solid thing) => new()
    {
        Kind = thing.Kind, Top = thing.Shape.Max.Y, IsConvex = thing.Shape.Kind != ColliderShape.Mesh, Thing = thing,
    };

    public int Overlap(in Body body, Span<Contact> contacts)
    {
        int count = probe.Overlap(body, _touched.AsSpan(0, contacts.Length));
        for (int i = 0; i < count; i++) contacts[i] = ContactOf(_touched[i]);
        return count;
    }

    public bool Anything(Vector3 min, Vector3 max, SolidKind ignored) => probe.Anything(min, max, ignored);

    public Vector3 WayOut(object thing, Vector3 place)
    {
        ref readonly var shape = ref ((Solid)thing).Shape;
        var way = (place - shape.ClosestPoint(place)) with { Y = 0 };
        // Nearer than about 0.03 on the level, the closest point gives no usable direction, so the
        // way leads from the middle of the bounds. The result is not normalized.
        return way.LengthSquared() >= 0.001f ? way : (place - (shape.Min + shape.Max) / 2) with { Y = 0 };
    }

    public float? Land(float x, float z) => grid?.Land(x, z);
    public float? Water(float x, float z) => grid?.Water(x, z);
}
