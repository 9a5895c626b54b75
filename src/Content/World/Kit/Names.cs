using Client;

namespace World;

/// <summary>
/// What the game lets people do with a thing. It reads that from words in the name, so every name is held against the wanted class.
/// </summary>
public enum Class
{
    Solid,   // collides as it is
    Walkway,   // may be walked on, in one piece from bank to bank
    Tree,   // only the trunk collides
    Obstacle,   // its top is never walked on
    Soft,   // walked through
    Small,   // below 26 across: no shadow, drawn near only
    Floor   // flat ground that casts no shadow
}

/// <summary>Parts of names from which the game tells what a thing is, without regard to case; most stand with the game's own rules.</summary>
public static class NameWords
{
    public static readonly string[] Walkway = SolidWords.Walkway, SpoilsWalkway = SolidWords.NotAWalkway;
    public static readonly string[] Obstacle = SolidWords.Obstacle, Soft = SolidWords.Soft, Floor = SolidWords.Floor, Dock = SolidWords.Dock,
        Massive = SolidWords.Massive, Animal = SolidWords.Animal;

    /// <summary>The whole name of what one runs into under the leaves of a tree.</summary>
    public const string TrunkCollider = SolidWords.TrunkCollider;

    /// <summary>Names that code gives to its own objects.</summary>
    public static readonly string[] Reserved =
    [
        "gate_", "gatebeacon_", "npc_", "playeravatar_", "worldentities_", "previewdummy_", "jobnpc_", "region_", "propreg_"
    ];

    public static bool Has(string name, string[] words) => words.Any(w => name.Contains(w, StringComparison.OrdinalIgnoreCase));
    public static bool IsTree(string name) => !Has(name, SolidWords.NotATree) && Has(name, SolidWords.Tree);
}

public static class Names
{
    public const float SmallSize = 26;

    static readonly (Class Class, Func<string, bool> Fits)[] Classes =
    [
        (Class.Walkway, n => NameWords.Has(n, NameWords.Walkway)), (Class.Tree, NameWords.IsTree),
        (Class.Obstacle, n => NameWords.Has(n, NameWords.Obstacle)), (Class.Soft, n => NameWords.Has(n, NameWords.Soft)),
        (Class.Floor, n => NameWords.Has(n, NameWords.Floor)),
    ];

    /// <summary>Every class that a name asks for; one that asks for none is solid.</summary>
    public static Class[] Read(string name) => [.. Classes.Where(c => c.Fits(name)).Select(c => c.Class)];

    /// <summary>What is wrong with the name of a part, or nothing.</summary>
    public static string? Fault(Part part)
    {
        string name = part.Name;
        var read = Read(name);
        bool plain = part.Class is Class.Solid or Class.Small;
        if (name == "" || name != name.ToLowerInvariant() || name.Contains(' ')) return $"'{name}' is no name";
        if (NameWords.Reserved.FirstOrDefault(name.Contains) is { } word) return $"'{name}' holds '{word}', which is reserved";
        if (plain ? read.Length > 0 : read.Length != 1 || read[0] != part.Class)
            return $"'{name}' reads as {string.Join(" and ", read)}, not as {part.Class}";
        if (part.Class == Class.Walkway && NameWords.SpoilsWalkway.FirstOrDefault(name.Contains) is { } spoiler)
            return $"'{name}' cannot be walked on because of '{spoiler}'";
        float across = (part.High - part.Low).Length();
        return part.Class == Class.Small && across > SmallSize ? $"'{name}' is {across:0} across: too large to be small" : null;
    }
}
