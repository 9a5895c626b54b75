namespace Humans;

/// <summary>One inhabitant: a finished figure, what it holds, how tall it is (1 = usual) and how far it stoops in degrees.</summary>
public sealed record Citizen(string Role, Person Person, Thing? Held, float Size = 1, float Stoop = 0);

/// <summary>The people of a town. Each half of the road dresses its trades its own way; the number gives everybody another face and hair.</summary>
public static class Townsfolk
{
    public static readonly string[] Roles =
    [
        "smith", "apothecary", "merchant", "stable master", "guard", "ferryman", "guild master", "innkeeper", "grandmother", "flower girl", "scribe",
        "commander"
    ];

    internal static BodyShape Body(int number, bool female, bool east, float age, float weight, HairStyle style, float beard = 0)
    {
        var shape = (female ? BodyShape.Woman : BodyShape.Man) with { Face = FaceShape.Of(number, female, east, age), Style = style, Beard = beard };
        return shape.Built(weight);
    }

    public static Citizen Make(string role, int number, bool east) => east ? Easterners.Make(role, number) : Westerners.Make(role, number);

    /// <summary>Somebody without a trade: also the country follows from the number.</summary>
    public static Citizen Anybody(int number) => Anybody(number, new Random(number).Next(2) == 0);

    public static Citizen Anybody(int number, bool east) => east ? Easterners.Anybody(number) : Westerners.Anybody(number);

    /// <summary>Somebody who walks by, with a load or without.</summary>
    internal static Citizen Passing(Wear wear, Random r, float age, Func<Vector3> dye)
    {
        var held = r.NextDouble() >= 0.5 ? null : r.Next(5) switch
        {
            0 => Tools.Basket(1, dye() * 1.6f),
            1 => Tools.Jug(),
            2 => Tools.Scroll(),
            3 => Tools.Lantern(),
            _ => age > 0.5f ? Tools.Cane() : Tools.Ledger()
        };
        float size = (wear.Shape.Female ? 0.95f : 1) + 0.08f * (r.NextSingle() - 0.5f) - 0.05f * age;
        return new("citizen", Person.Fixed(wear), held, size, age > 0.6f ? 10 * age : 0);
    }
}
