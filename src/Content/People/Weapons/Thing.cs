namespace Humans;

/// <summary>A thing to hold, in the space of the hand: blade to -z, cutting edge to the fingers, handle along z.</summary>
public sealed class Thing
{
    public required string Name;
    public readonly List<Part> Parts = [];

    // Where the handle runs and how thick it is, as the game's table of grips has it
    public Vector2 Handle;
    public float Radius = 0.14f;

    // -1 right hand, 1 left hand; strapped to the arm like a shield
    public int Side = -1;
    public bool Strapped, Pole;

    /// <summary>Where the part "string" is drawn from, for things that shoot.</summary>
    public Vector3? Nock;

    public Thing Add(Cage cage, Look look, SKBitmap? texture = null, Vector3? colour = null, string? name = null)
    {
        Parts.Add(Part.From(name ?? Name, cage, look, texture, colour is { } c ? (_, _, _) => c : null));
        return this;
    }

    public Thing Done()
    {
        foreach (var p in Parts) p.Slot = Slot.Hands;
        Shade.Bake(Parts, [], 40, 1.6f, 0.75f);
        return this;
    }

    public Thing Without(string part)
    {
        var copy = new Thing { Name = Name, Handle = Handle, Radius = Radius, Side = Side, Strapped = Strapped, Pole = Pole, Nock = Nock };
        copy.Parts.AddRange(Parts.Where(p => p.Name != part));
        return copy;
    }
}
