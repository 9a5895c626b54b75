/*
 * Turns an item definition into a new inventory entry with random white stats, reinforcement and
 * magic options. RollItemInstance leads: the seal picks the least quality, the row of
 * reinforcement odds and the number of option attempts, then RollMagicOptions adds the options.
 * Options travel as places in MagicOptions, because _viMagicOpts runs parallel to it and supplies
 * the texts for saved items. The two arrays must keep the same order and length.
 */
namespace Client;

// How good a new piece is.
public sealed partial class QelWorldDatabase
{
    // By seal, from none to sun
    static readonly int[] LeastQuality = [12, 42, 52, 65];

    /// <summary>Reinforcement of what monsters drop: up to which fraction it is how much.</summary>
    static readonly (float below, int level)[][] DroppedOptLevels =
    [
        [(0.72f, 0), (0.89f, 1), (0.97f, 2), (2, 3)],
        [(0.55f, 0), (0.82f, 1), (0.95f, 2), (2, 3)],
        [(0.50f, 0), (0.80f, 1), (0.95f, 3), (2, 4)],
        [(0.45f, 0), (0.78f, 2), (0.94f, 3), (2, 5)],
    ];

    /// <summary>One new piece. A forced reinforcement below 0 and a least quality below 1 leave it to chance.</summary>
    public QelInvItemEntry RollItemInstance(QelGameItemDef? def, bool fromMobDrop, int forcedOptLevel, int minWhitePct)
    {
        var piece = new QelInvItemEntry { itemId = def?.id ?? 0 };
        // A null definition gives an entry with item id 0, and consumables stay without stats or
        // options.
        if (def == null || def.slot == "consumable") return piece;

        // Indexes LeastQuality and DroppedOptLevels, which have four rows each, hence the clamp.
        int seal = Math.Clamp(def.sealTier, 0, 3);
        int best = seal > 0 ? 100 : 96;
        // The outer Min keeps the lower bound from passing the upper one: a wish for 98 on an
        // unsealed piece becomes 96 to 96.
        piece.whiteStats = QelItemVarianceUtil.Roll(Math.Min(minWhitePct >= 1 ? minWhitePct : LeastQuality[seal], best), best);
        piece.whitePct = QelItemVarianceUtil.Mean(piece.whiteStats);
        if (forcedOptLevel >= 0) piece.optLevel = forcedOptLevel;
        else if (fromMobDrop)
        {
            float chance = Rng.Value;
            // The first step above the roll wins: unsealed, 0.80 is past 0.72 but below 0.89 and
            // gives 1. The last bound, 2, catches the rest.
            piece.optLevel = Array.Find(DroppedOptLevels[seal], step => chance < step.below).level;
        }
        RollMagicOptions(piece, def, seal);
        return piece;
    }

    void RollMagicOptions(QelInvItemEntry piece, QelGameItemDef def, int seal)
    {
        string group = GetMagicOptionSlotGroup(def.slot);
        if (group.Length == 0) return;
        int degree = Math.Clamp(def.degree < 1 ? GetDegreeForMobLevel(def.reqLevel) : def.degree, 1, ActiveMaxDegree);
        var candidates = MagicOptionsFor(group, degree, 0);
        // With no option of the exact degree, those up to two degrees away will do.
        if (candidates.Count == 0) candidates = MagicOptionsFor(group, degree, 2);
        if (candidates.Count == 0) return;

        // The upper bound is exclusive: seal 1 gets 2 to 4 attempts, seal 3 gets 4 to 6. An
        // unsealed piece gets 1 to 3 in about half the cases, else none.
        int attempts = seal > 0 ? Rng.Range(seal + 1, seal + 4) : Rng.Value < 0.52f ? Rng.Range(1, 4) : 0;
        for (; attempts > 0; attempts--)
        {
            int at = candidates[Rng.Range(0, candidates.Count)];
            var option = MagicOptions[at];
            // A stat the piece already has uses up the attempt, so there may be fewer options than
            // attempts.
            if (piece.magicOpts.Exists(had => had.statKey.Is(option.statKey))) continue;
            int low = Math.Max(1, option.minVal), high = Math.Max(low, option.maxVal);
            // Sealed gear rolls in the upper half: 10 to 20 becomes 15 to 20. Adding as long keeps
            // the sum from overflowing.
            if (seal > 0) low = (int)(((long)low + high) / 2);
            var (name, format) = _viMagicOpts[at];
            piece.magicOpts.Add(new() { statKey = option.statKey, nameVi = name, fmtVi = format, value = Rng.Range(low, high + 1) });
        }
    }

    /// <summary>Places in the list of options.</summary>
    List<int> MagicOptionsFor(string group, int degree, int tolerance)
    {
        var found = new List<int>();
        for (int i = 0; i < MagicOptions.Length; i++)
        {
            var option = MagicOptions[i];
            if (Math.Abs(option.degree - degree) <= tolerance && option.allowedSlots.Contains(group, StringComparer.OrdinalIgnoreCase)) found.Add(i);
        }
        return found;
    }

    /// <summary>Which magic options suit what is worn at that slot; empty when none do.</summary>
    public static string GetMagicOptionSlotGroup(string? slot) => slot switch
    {
        "head" or "shoulder" or "chest" or "hands" or "legs" or "feet" => "armor",
        "weapon" => "weapon",
        "shield" => "shield",
        "earring" or "necklace" or "ring" => "accessory",
        _ => "",
    };
}
