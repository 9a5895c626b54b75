using Client;

namespace Gallery;

/// <summary>The eight degrees of each class of gear side by side: nobody should take one for the next.</summary>
sealed class Degrees : FigureStage
{
    protected override void Furnish()
    {
        for (int i = 0; i < 8; i++) Figure(new((i - 3.5f) * 12, 0, 0), 20);
        foreach (string country in new[] { "CH", "EU" })
            foreach (string kind in new[] { "HEAVY", "LIGHT", "CLOTHES" }) Step($"{country} {kind}", () => Dress(country, kind));
        Look(new(0, 8, 0), 105, 8);
        Dress("CH", "HEAVY");
        Check("eight are dressed", () => Figures.Count == 8);
    }

    void Dress(string country, string kind)
    {
        string weapon = country == "CH" ? "BLADE" : "SWORD";
        for (int i = 0; i < Figures.Count; i++)
        {
            int Gear(string code) => QelWorldDatabase.Instance.GetItemByCode($"ITEM_{country}_{code}_A")!.id;
            int Piece(string slot) => Gear($"M_{kind}_{i + 1:00}_{slot}");
            Figures[i].ApplyCharacterWithGear(0, country == "CH" ? QelRace.China : QelRace.Europe, QelGender.Male, Piece("HA"),
                Piece("SA"), Piece("BA"),
                Piece("LA"), Piece("AA"), Piece("FA"), 0, Gear($"{weapon}_{i + 1:00}"), Gear($"SHIELD_{i + 1:00}"), 0, 0, 0, 0);
        }
    }
}
