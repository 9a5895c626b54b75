/*
 * Searches the bag for the elixirs, powders, catalysts and charms that reinforcing uses, by
 * matching item codes. Most finders build the wanted codes from degree, slot kind or seal and try
 * them in order of preference, handing a test to FindInBag, which walks the bag from the front.
 * Preference therefore outranks position: a better match further back beats a lesser one in front.
 * The bag is only read; callers get a place, or −1, with the definition.
 */
namespace Client;

// What an alchemist needs, found in the bag.
public sealed partial class QelWorldManager
{
    const string Archemy = "ITEM_ETC_ARCHEMY_", GreatEnhancer = Archemy + "ENHANCER_GREAT_01", GreatCharm = "ITEM_MALL_GOOD_LUCK_CHARM_GREAT_01";
    internal const string VoidRondo = Archemy + "RONDO_01", DestroyerRondo = Archemy + "RONDO_02", SocketRondo = Archemy + "RONDO_03",
        HighRondo = Archemy + "RONDO_04", PunchStone = Archemy + "ETC_02";
    internal const int HighDegree = 12;   // from here on gear needs charms, great rondos and enhancers

    /// <summary>The first thing in the bag whose code, in capitals, is the right one; −1 without one.</summary>
    static int FindInBag(QelSavedCharacter? ch, Predicate<string> isRight, out QelGameItemDef? found)
    {
        found = null;
        if (ch == null) return -1;
        for (int i = 0; i < ch.inventory.Count; i++)
        {
            // Empty stacks and ids without a definition are passed over, so a place returned here
            // holds at least one known item.
            if (ch.inventory[i].count < 1 || QelWorldDatabase.Instance.GetItem(ch.inventory[i].itemId) is not { } item) continue;
            if (!isRight(item.code.ToUpperInvariant())) continue;
            found = item;
            return i;
        }
        return -1;
    }

    /// <summary>Two letters for what is reinforced, as codes have them.</summary>
    static string PartCode(string slot) =>
        slot switch { "weapon" => "WE", "shield" => "SH", "ring" or "earring" or "necklace" => "AC", _ => "AR" };

    /// <summary>Its place in the bag, or −1; then the definition tells what is missing.</summary>
    public static int FindElixirInInventory(QelSavedCharacter? ch, QelWorldDatabase world, string slotKind, int equipDegree,
        out QelGameItemDef? foundDef, out int elixirGrade)
    {
        int degree = Math.Clamp(equipDegree, 1, 15);
        if (degree >= HighDegree)
        {
            elixirGrade = 3;
            string enhancer = $"{Archemy}ENHANCER_{PartCode(slotKind)}_{degree}_N";
            int place = FindInBag(ch, code => code == enhancer, out foundDef);
            if (place < 0) place = FindInBag(ch, code => code == GreatEnhancer, out foundDef);
            // Nothing was found, so the definition names what to get: the enhancer of this degree,
            // or the great one where the data lacks it.
            if (place < 0) foundDef = world.GetItemByCode(enhancer) ?? world.GetItemByCode(GreatEnhancer);
            return place;
        }
        string kind = PartCode(slotKind) switch { "WE" => "WEAPON_", "SH" => "SHIELD_", "AC" => "ACCESSARY_", _ => "ARMOR_" };
        string recipe = "REINFORCE_RECIPE_" + kind;
        (string Ending, int Grade)[] wanted = [(degree >= 8 ? $"_{degree:00}" : "", 2), ("_B", 2), ("_A", 1)];
        // Degree 9 tries the endings _09, _B and _A, with grades 2, 2 and 1. Below degree 8 the
        // first ending is blank and must be skipped, since EndsWith would accept any code.
        foreach (var (ending, grade) in wanted)
        {
            if (ending.Length == 0) continue;
            int place = FindInBag(ch, code => code.Contains(recipe) && !code.Contains("UPPER_REINFORCE") && code.EndsWith(ending), out foundDef);
            elixirGrade = grade;
            if (place >= 0) return place;
        }
        // The last try leaves the grade at 1, so it is set back to 2 to agree with the elixir that
        // is named as missing.
        elixirGrade = 2;
        foundDef = (degree >= 8 ? world.GetItemByCode($"{Archemy}LEVEL_{recipe}{degree:00}") : null) ?? world.GetItemByCode($"{Archemy}{recipe}B");
        return -1;
    }

    public static bool FindLuckyPowderForDegree(QelSavedCharacter? ch, int equipDegree, out int invIdx, out int powderGrade,
        out QelGameItemDef? lpDef)
    {
        int degree = Math.Clamp(equipDegree, 1, 15);
        string[] best = ["", $"A_{degree:00}", $"B_{degree:00}", degree <= HighDegree ? "ALL_0" : ""];
        // The grade is also the index into best, so 3 is tried first, and when the loop runs out
        // powderGrade has already fallen to 0, meaning none. Degree 13 has a blank at 3 and starts
        // with B_13.
        for (powderGrade = 3; powderGrade > 0; powderGrade--)
        {
            string powder = $"{Archemy}REINFORCE_PROB_UP_{best[powderGrade]}";
            if (best[powderGrade].Length > 0 && (invIdx = FindInBag(ch, code => code == powder, out lpDef)) >= 0) return true;
        }
        (invIdx, lpDef) = (-1, null);
        return false;
    }

    public static bool FindRatio100Catalyst(QelSavedCharacter? ch, out int invIdx, out QelGameItemDef? catDef) =>
        (invIdx = FindInBag(ch, code => code.Contains("REINFORCE_RATIO_100"), out catDef)) >= 0;

    public static bool FindD12ProtectionCharm(QelSavedCharacter? ch, int equipDegree, int sealTier, out int invIdx, out QelGameItemDef? charmDef)
    {
        (invIdx, charmDef) = (-1, null);
        if (equipDegree < HighDegree) return false;
        string ofDegree = $"ITEM_MALL_GOOD_LUCK_CHARM_{Math.Min(equipDegree, 15)}_",
            exact = ofDegree + (sealTier > 2 ? "LEGEND" : sealTier == 2 ? "RARE" : "MAGIC");
        // The charm for this degree and seal comes first, then the great charm, then one of the
        // same degree for whatever seal.
        Predicate<string>[] passes = [code => code == exact, code => code == GreatCharm, code => code.StartsWith(ofDegree, StringComparison.Ordinal)];
        foreach (var isRight in passes) if ((invIdx = FindInBag(ch, isRight, out charmDef)) >= 0) return true;
        return false;
    }
}
