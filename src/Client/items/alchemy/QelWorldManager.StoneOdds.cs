namespace Client;

/// <summary>What a stone would do to a piece that takes it.</summary>
/// <param name="Gain">What a success brings, in the player's language; empty when the stone's own name says it.</param>
/// <param name="Wear">Percent of the durability that a failure takes at most.</param>
/// <param name="IsGuarded">A failure spends a charge of a protecting stone instead.</param>
readonly record struct StoneOdds(int Percent, string Gain = "", int Wear = 0, bool IsGuarded = false);

// How likely a stone is to work, and what is at stake.
public sealed partial class QelWorldManager
{
    const int LeastWear = 5, MostWear = 15;

    internal static StoneOdds GetStoneOdds(QelInvItemEntry piece, QelGameItemDef item, QelGameItemDef stone)
    {
        if (StoneKinds.IsAwakening(stone))
            return new(AwakeningPct, $"{BetterForm(item, StoneKinds.IsClassUp(stone))?.name} (+{LevelAwakened(piece)})");
        if (StoneKinds.IsAdvancedElixir(stone)) return new(100, $"+{piece.optLevel} → +{LevelGifted(piece, stone)}");
        bool isSolid = Charged(piece.magicOpts, "solid") != null;
        if (StoneKinds.IsAttributeStone(stone))
        {
            bool isRolled = piece.whiteStats.Count >= QelItemVarianceUtil.StatCount;
            string now = isRolled ? $"{Math.Max(piece.whiteStats[StoneKinds.AttributeOf(stone).Quality], 0)}% → " : "";
            return new(StonePct, $"{now}{LeastNewQuality}–{MostNewQuality}%", isRolled ? WearOf(piece) : MostWear, isSolid);
        }
        string key = StoneKinds.StatKeyOf(stone);
        return IsSure(key) ? new(100, OptionGain(piece, item, key))
            : new(StonePct, OptionGain(piece, item, key), WearOf(piece), isSolid || Charged(piece.magicOpts, "ape") != null);

        static int WearOf(QelInvItemEntry piece) => Math.Clamp(piece.whiteStats.ElementAtOrDefault(Durability), 0, MostWear);
    }

    /// <summary>Another stone of the same kind rolls the option anew, which may make it worse.</summary>
    static string OptionGain(QelInvItemEntry piece, QelGameItemDef item, string key)
    {
        var (least, most) = Charges.Contains(key) ? (1, 1) : RangeOf(OptionFor(key, Math.Max(item.degree, 1)));
        var (name, amount) = AsRead(new() { statKey = key, value = most });
        if (least < most) amount = amount.Replace($"{most}", $"{least}–{most}", StringComparison.Ordinal);
        string now = !Charges.Contains(key) && piece.magicOpts.Find(line => line.statKey == key) is { } had ? AsRead(had).Amount + " → " : "";
        return $"{name}: {now}{amount}";
    }

    static (int Least, int Most) RangeOf(QelMagicOptionDef? option) =>
        option == null ? (1, 6) : (option.minVal, Math.Max(option.maxVal, option.minVal));

    static bool IsSure(string key) => key is "luck" or "repair" || Charges.Contains(key);
}
