/*
 * Answers the questions of WalkRules from the game's physics and the heights of its grid. Hits
 * land in buffers of this object, and Tell copies them without actors into the caller's span. The
 * one shared instance behind Walking has one set of buffers and one MeetsInnerSides, so two
 * queries must not run at the same time.
 */
namespace Client;

/// <summary>The running game as somebody meets it who walks there.</summary>
sealed class GameSurroundings : ISurroundings
{
    public static readonly WalkRules Walking = new(new GameSurroundings());

    /// <summary>
    /// Actors take up room here too, as they are sifted out only after the query.
    /// </summary>
    readonly Hit[] _hits = new Hit[64];
    readonly Collider[] _touched = new Collider[64];

    public bool MeetsInnerSides { private get; set; }

    public int Ray(Vector3 from, Vector3 way, float length, Span<Contact> contacts)
    {
        if (!MeetsInnerSides) return Tell(Physics.Ray(from, way, length, _hits), contacts);
        // The copying is done inside the using, and the inner sides count for this one query only.
        using (Physics.BackFaces()) return Tell(Physics.Ray(from, way, length, _hits), contacts);
    }

    public int Sweep(in Body body, Vector3 way, float length, Span<Contact> contacts)
    {
        if (!MeetsInnerSides) return Tell(Physics.Sweep(body, way, length, _hits), contacts);
        using (Physics.BackFaces()) return Tell(Physics.Sweep(body, way, length, _hits), contacts);
    }

    int Tell(int hits, Span<Contact> contacts)
    {
        int count = 0;
        for (int i = 0; i < hits && count < contacts.Length; i++)
            if (!_hits[i].Collider.Is(SolidKind.Actor)) contacts[count++] = ContactOf(_hits[i]);
        return count;
    }

    public static Contact ContactOf(in Hit hit) => ContactOf(hit.Collider) with { Distance = hit.Distance, Point = hit.Point, Normal = hit.Normal };

    static Contact ContactOf(Collider thing) => new()
    {
        Kind = SolidKinds.Of(thing), Top = thing.Bounds.Max.Y, IsConvex = thing.IsConvex || thing.Shape != ColliderShape.Mesh, Thing = thing,
    };

    public int Overlap(in Body body, Span<Contact> contacts)
    {
        int touched = Physics.Overlap(body, _touched, (int)(SolidKind.Terrain | SolidKind.Bridge | SolidKind.Actor)), count = 0;
        // Is classifies a collider that has no kind yet, so an actor is recognised here even if
        // the mask could not know it.
        for (int i = 0; i < touched && count < contacts.Length; i++)
            if (!_touched[i].Is(SolidKind.Actor)) contacts[count++] = ContactOf(_touched[i]);
        return count;
    }

    public bool Anything(Vector3 min, Vector3 max, SolidKind ignored) => Physics.Anything(min, max, (int)(ignored | SolidKind.Actor));

    public Vector3 WayOut(object thing, Vector3 place)
    {
        var wall = (Collider)thing;
        var way = (place - wall.ClosestPoint(place)) with { Y = 0 };
        // From inside, the closest point is the place itself and gives no direction, so the middle
        // serves instead. Right at the middle the result is still near zero, and callers must
        // check its length.
        return way.LengthSquared() >= 0.001f ? way : (place - wall.Bounds.Centre) with { Y = 0 };
    }

    public float? Land(float x, float z) => QelWorldManager.Grid is { } grid && grid.TryGetBakedTerrainY(x, z, out float land) ? land : null;
    public float? Water(float x, float z) => QelWorldManager.Grid is { } grid && grid.TryGetWaterLevel(x, z, out float water) ? water : null;
}
