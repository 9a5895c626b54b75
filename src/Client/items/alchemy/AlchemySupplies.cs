/*
 * Names the supplies of the workshop by their codes, counts and spends them, and finds which one
 * in a bag suits a piece of gear. The finders for elixirs, powders, catalysts and charms all go
 * through Find; where several codes would do, they try them from the most to the least wanted.
 * They take nothing and answer with an index into the inventory, which holds only until the bag
 * changes. Spend works through a BagDeal, so it takes the full count or leaves the bag alone.
 */
namespace Client;

/// <summary>What an alchemist uses up: what it is called, and where it lies in a bag.</summary>
static class AlchemySupplies
{
    public const string Archemy = "ITEM_ETC_ARCHEMY_", GreatEnhancer = Archemy + "ENHANCER_GREAT_01", VoidRondo = Archemy + "RONDO_01",
        DestroyerRondo = Archemy + "RONDO_02", SocketRondo = Archemy + "RONDO_03", HighRondo = Archemy + "RONDO_04", PunchStone = Archemy + "ETC_02",
        SpiritGem = "ITEM_ETC_ZUZAZO_ARCHEMY_UPGRADE_STONE";
    const string GreatCharm = "ITEM_MALL_GOOD_LUCK_CHARM_GREAT_01";

    /// <summary>From here on gear needs charms, great rondos and enhancers.</summary>
    public const int HighDegree = 12;

    /// <summary>
    /// Grades as FindPowder gives them, which are also the indexes of its list of codes; changing
    /// the order there changes what these mean.
    /// </summary>
    public const int GoodPowder = 2, AnyPowder = 3;

    /// <summary>
    /// Adds up all stacks of the item, with a negative count as 0. An unknown code or no hero gives
    /// 0.
    /// </summary>
    public static int Count(QelSavedCharacter? ch, string? code) => QelWorldDatabase.Instance.GetItemByCode(code) is { } item
        ? ch?.inventory.Where(entry => entry.itemId == item.id).Sum(entry => Math.Max(entry.count, 0)) ?? 0 : 0;

    /// <summary>All of it or nothing.</summary>
    public static bool Spend(QelSavedCharacter? ch, string? code, int count)
    {
        // Comes first, so that spending nothing succeeds even without a hero or a code.
        if (count < 1) return true;
        if (ch == null || string.IsNullOrEmpty(code)) return false;
        var deal = new BagDeal(ch);
        if (!deal.Take(code, count)) return false;
        deal.Close();
        return true;
    }

    /// <summary>The first thing in the bag whose code, in capitals, is the right one; −1 without one.</summary>
    public static int Find(QelSavedCharacter? ch, Predicate<string> isRight, out QelGameItemDef? found)
    {
        found = null;
        if (ch == null) return -1;
        for (int i = 0; i < ch.inventory.Count; i++)
        {
            // Empty entries and items without a definition are passed over, so a place that is
            // found holds at least one.
            if (ch.inventory[i].count < 1 || QelWorldDatabase.Instance.GetItem(ch.inventory[i].itemId) is not { } item) continue;
            // The code is put in capitals here, so a test with small letters in it would never
            // match.
            if (!isRight(item.code.ToUpperInvariant())) continue;
            found = item;
            return i;
        }
        return -1;
    }

    /// <summary>Two letters for what is reinforced, as codes have them.</summary>
    public static string PartCode(string slot) =>
        slot switch { "weapon" => "WE", "shield" => "SH", "ring" or "earring" or "necklace" => "AC", _ => "AR" };

    /// <summary>Its place in the bag, or −1; then the definition tells what is missing.</summary>
    public static int FindElixir(QelSavedCharacter? ch, string slotKind, int equipDegree, out QelGameItemDef? found, out int grade)
    {
        var world = QelWorldDatabase.Instance;
        int degree = Math.Clamp(equipDegree, 1, 15);
        if (degree >= HighDegree)
        {
            grade = 3;
            string enhancer = $"{Archemy}ENHANCER_{PartCode(slotKind)}_{degree}_N";
            // Each call searches the whole bag, so the enhancer for this part and degree wins over
            // a great one that lies further forward.
            int place = Find(ch, code => code == enhancer, out found);
            if (place < 0) place = Find(ch, code => code == GreatEnhancer, out found);
            // Nothing in the bag: the place stays −1, and found is only looked up to name what is
            // missing.
            if (place < 0) found = world.GetItemByCode(enhancer) ?? world.GetItemByCode(GreatEnhancer);
            return place;
        }
        string kind = PartCode(slotKind) switch { "WE" => "WEAPON_", "SH" => "SHIELD_", "AC" => "ACCESSARY_", _ => "ARMOR_" };
        string recipe = "REINFORCE_RECIPE_" + kind;
        (string Ending, int Grade)[] wanted = [(degree >= 8 ? $"_{degree:00}" : "", 2), ("_B", 2), ("_A", 1)];
        // From the best down: degree 9 tries _09, then _B, then _A. Below degree 8 the first
        // ending is empty.
        foreach (var (ending, of) in wanted)
        {
            // Every code ends with an empty text, so without this line any recipe of the kind
            // would pass as grade 2.
            if (ending.Length == 0) continue;
            int place = Find(ch, code => code.Contains(recipe) && !code.Contains("UPPER_REINFORCE") && code.EndsWith(ending), out found);
            grade = of;
            if (place >= 0) return place;
        }
        // The loop leaves the grade of its last try, so it is set again to fit the elixir named
        // below.
        grade = 2;
        found = (degree >= 8 ? world.GetItemByCode($"{Archemy}LEVEL_{recipe}{degree:00}") : null) ?? world.GetItemByCode($"{Archemy}{recipe}B");
        return -1;
    }

    public static bool FindPowder(QelSavedCharacter? ch, int equipDegree, out int place, out int grade, out QelGameItemDef? found)
    {
        int degree = Math.Clamp(equipDegree, 1, 15);
        // The index is the grade. Index 0 is never reached, and above degree 12 the last one is
        // empty, so the loop skips it.
        string[] best = ["", $"A_{degree:00}", $"B_{degree:00}", degree <= HighDegree ? "ALL_0" : ""];
        // Runs from the best grade down and ends with grade 0 if the bag has no fitting powder.
        for (grade = AnyPowder; grade > 0; grade--)
        {
            string powder = $"{Archemy}REINFORCE_PROB_UP_{best[grade]}";
            if (best[grade].Length > 0 && (place = Find(ch, code => code == powder, out found)) >= 0) return true;
        }
        (place, found) = (-1, null);
        return false;
    }

    /// <summary>With it nothing can fail.</summary>
    public static bool FindCatalyst(QelSavedCharacter? ch, out int place, out QelGameItemDef? found) =>
        (place = Find(ch, code => code.Contains("REINFORCE_RATIO_100"), out found)) >= 0;

    /// <summary>What alone saves gear of the high degrees.</summary>
    public static bool FindCharm(QelSavedCharacter? ch, int equipDegree, int sealTier, out int place, out QelGameItemDef? found)
    {
        (place, found) = (-1, null);
        if (equipDegree < HighDegree) return false;
        // The degree stops at 15, and the seal chooses the ending: degree 13 with sealTier 2 looks
        // for 13_RARE.
        string ofDegree = $"ITEM_MALL_GOOD_LUCK_CHARM_{Math.Min(equipDegree, 15)}_",
            exact = ofDegree + (sealTier > 2 ? "LEGEND" : sealTier == 2 ? "RARE" : "MAGIC");
        Predicate<string>[] passes = [code => code == exact, code => code == GreatCharm, code => code.StartsWith(ofDegree, StringComparison.Ordinal)];
        // Each pass goes through the whole bag before the next begins: first the exact charm, then
        // the great one, then any charm of this degree.
        foreach (var isRight in passes) if ((place = Find(ch, isRight, out found)) >= 0) return true;
        return false;
    }
}
