namespace Client;

/// <summary>Where somebody who walks meets something solid.</summary>
struct Contact
{
    /// <summary>0 where a body already touches it.</summary>
    public float Distance;
    public Vector3 Point, Normal;
    public SolidKind Kind;

    /// <summary>The highest point of the whole thing.</summary>
    public float Top;

    /// <summary>The thing bulges outward everywhere, so the way out of it can be trusted.</summary>
    public bool IsConvex;
    public object Thing;
}

/// <summary>
/// What is solid around somebody who walks, without people, animals and what lies about. The running game asks its physics, whoever makes the maps
/// his plan of them. Buffers are filled with the nearest of each thing, in order of distance.
/// </summary>
interface ISurroundings
{
    int Ray(Vector3 from, Vector3 way, float length, Span<Contact> contacts);
    int Sweep(in Body body, Vector3 way, float length, Span<Contact> contacts);

    /// <summary>What a body at rest touches: only kind, top and thing are told. Land and decks, which stop nobody, may be left out.</summary>
    int Overlap(in Body body, Span<Contact> contacts);

    /// <summary>The cheap question before others. A no is certain.</summary>
    bool Anything(Vector3 min, Vector3 max, SolidKind ignored);

    /// <summary>Whether rays and sweeps also meet the inner sides of things, as somebody must who stands in a wall.</summary>
    bool MeetsInnerSides { set; }

    /// <summary>The flat way from the nearest part of a thing to a place, of any length; from its middle where the place is inside.</summary>
    Vector3 WayOut(object thing, Vector3 place);

    /// <summary>The heights of land and water as the map's own grid has them.</summary>
    float? Land(float x, float z);
    float? Water(float x, float z);
}
