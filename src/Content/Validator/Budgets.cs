using System.Text.RegularExpressions;

namespace Validator;

/// <summary>How many triangles a model may have; the first line that fits its name counts.</summary>
public static class Budgets
{
    static readonly (string Name, int Triangles)[] All =
    [
        ("_far.bsr|/far/", 2600), ("res/char/", 12600), ("res/npc/.*hawk", 2500), ("res/npc/.*commander", 12600), ("res/npc/", 9600),
        ("/weapon/|/shield/", 1700),
        ("_ha.bsr", 6600), ("_(ba|la).bsr", 3000), ("_(sa|aa|fa).bsr", 1700),   // below a hat lies the hair of all heroes
        ("_hat.bsr", 11200),   // and here that of all faces, of which one is seen
        ("res/item/etc/drop_", 2400), ("res/item/.*", 10600), ("res/mob/|res/cos/", 2500),
        ("teleport_", 11000), ("/booth_", 7600), ("", 4000),
    ];

    /// <summary>Creatures above this are not smoothed while the game runs.</summary>
    const int CreatureVertices = 3500;

    public static IEnumerable<string> Over(IEnumerable<Made> made)
    {
        foreach (var m in made.Where(m => m.Kind == Kind.Model))
        {
            int most = All.First(b => Regex.IsMatch(m.Name, b.Name)).Triangles;
            if (m.Triangles > most || m.Library == "Creatures" && m.Vertices > CreatureVertices)
                yield return $"{m.Name}: {m.Triangles} triangles, {m.Vertices} vertices (at most {most})";
        }
    }
}
