/*
 * Stands eight men in a line and gives figure i the gear of degree i + 1. Furnish makes them once;
 * each gear step calls Dress with another country, class or weapon, and Dress builds item codes
 * from these and looks up their ids. The clip steps read the weapon at the time they run, so they
 * fit whatever was put on last.
 */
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
        foreach (string arm in new[] { "SPEAR", "TBLADE", "BOW" }) Step("CH " + arm, () => Dress("CH", "LIGHT", arm));
        foreach (string arm in new[] { "TSWORD", "AXE", "DAGGER", "DARKSTAFF", "TSTAFF", "STAFF", "CROSSBOW", "HARP" })
            Step("EU " + arm, () => Dress("EU", "LIGHT", arm));
        foreach (string state in new[] { "idle", "battle_idle", "attack" })
            Step(state, () => Figures.ForEach(figure => figure.PlayActionState(state, figure.EquippedWeaponId, loop: true)));
        Look(new(0, 8, 0), 105, 8);
        Dress("CH", "HEAVY");
        Check("eight are dressed", () => Figures.Count == 8);
    }

    /// <summary>With a weapon for one hand they carry a shield.</summary>
    void Dress(string country, string kind, string weapon = "")
    {
        // Must be decided before the empty name is replaced: BLADE and SWORD are not in this list,
        // so the default figures would lose their shields.
        bool hasShield = weapon is "" or "STAFF" or "DARKSTAFF";
        if (weapon.Length == 0) weapon = country == "CH" ? "BLADE" : "SWORD";
        for (int i = 0; i < Figures.Count; i++)
        {
            // For i = 2 an eastern heavy piece HA becomes ITEM_CH_M_HEAVY_03_HA_A. A code without
            // an item throws here, while Item in the base class gives 0.
            int Gear(string code) => QelWorldDatabase.Instance.GetItemByCode($"ITEM_{country}_{code}_A")!.id;
            int Piece(string slot) => Gear($"M_{kind}_{i + 1:00}_{slot}");
            Figures[i].ApplyCharacterWithGear(0, country == "CH" ? QelRace.China : QelRace.Europe, QelGender.Male, Piece("HA"),
                Piece("SA"), Piece("BA"),
                Piece("LA"), Piece("AA"), Piece("FA"), 0, Gear($"{weapon}_{i + 1:00}"), hasShield ? Gear($"SHIELD_{i + 1:00}") : 0, 0, 0, 0, 0);
        }
    }
}
