/*
 * Turns a name into what it does to a body by testing it against word lists; trees are never soft
 * and always obstacles unless an earlier test claims them.
 */
using static World.NameWords;

namespace Atlas;

/// <summary>The game's own reading of names: the first match wins.</summary>
public static class SolidNames
{
    public static bool Soft(string name) => !IsTree(name) && Has(name, World.NameWords.Soft);

    public static bool Flat(string name) => Has(name, Floor);
    public static bool OnDock(string name) => Has(name, Dock);

    public static SolidKind Of(string name)
    {
        if (name.StartsWith("Region_")) return SolidKind.Terrain;
        // Must precede the obstacle test, since a name may hold words of both lists.
        if (!Has(name, SpoilsWalkway) && Has(name, Walkway)) return SolidKind.Bridge;
        if (!IsTree(name) && !Has(name, Obstacle)) return SolidKind.None;
        return SolidKind.Obstacle | (Has(name, Massive) ? SolidKind.Rock : 0);
    }
}
