namespace Humans;

/// <summary>Body and clothes put together by the game's rules.</summary>
public sealed class Person
{
    public readonly List<Part> Parts = [];
    public required BodyShape Shape;

    /// <summary>Takes away what clothes cover. The game leaves arms, waist and thighs below some of them: thorough = false shows that case.</summary>
    public static Person Wearing(BodyShape shape, List<Part> body, IEnumerable<Part> pieces, bool thorough = true, bool bareArms = false)
    {
        var person = new Person { Shape = shape };
        var worn = pieces.ToList();
        var slots = worn.Select(p => p.Slot).ToHashSet();
        person.Parts.AddRange(body.Where(p => !Hidden(p.Name, slots, shape.Female, thorough, bareArms)));
        person.Parts.AddRange(worn);
        return person;
    }

    /// <summary>A player in clothes: body and armour are made and shaded apart, as the game keeps them.</summary>
    public static Person Dressed(Wear wear, bool thorough = true)
    {
        var body = Body.Build(wear.Shape);
        Finish(wear.Parts, body.Where(p => p.Name != "hair"));
        Finish(body, []);
        var person = Wearing(wear.Shape, body, wear.Parts, thorough, wear.BareArms);
        if (wear.KeepsArms) person.Parts.AddRange(body.Where(p => p.Name.StartsWith("arm_")));
        return person;
    }

    /// <summary>People of the town are one piece for good: all is shaded together.</summary>
    public static Person Fixed(Wear wear)
    {
        var body = Body.Build(wear.Shape);
        var person = Wearing(wear.Shape, body, wear.Parts, true, wear.BareArms);
        Finish(person.Parts, []);
        return person;
    }

    static bool Hidden(string name, HashSet<Slot> worn, bool female, bool thorough, bool bareArms) => name switch
    {
        "hair" or "ornament" => worn.Contains(Slot.Head),
        "torso_upper" => worn.Contains(Slot.Chest),
        "torso_lower" => worn.Contains(Slot.Chest) && thorough,
        "arm_upper" => worn.Contains(Slot.Chest) && thorough && !bareArms,
        "arm_lower" => worn.Contains(Slot.Hands),
        "pelvis" => worn.Contains(Slot.Legs),
        "thigh" => worn.Contains(Slot.Legs) && (thorough || !female),
        "calf" or "foot" => worn.Contains(Slot.Feet),
        _ => false,
    };

    /// <summary>Bakes shade and carries the parts back to the T-pose.</summary>
    public static void Finish(List<Part> parts, IEnumerable<Part> around)
    {
        Shade.Bake(parts, around);
        foreach (var p in parts) p.Bind();
    }
}
