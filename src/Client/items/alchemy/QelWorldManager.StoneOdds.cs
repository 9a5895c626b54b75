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
        if (StoneKinds.IsAttributeStone(stone))
        {
            bool isRolled = piece.whiteStats.Count >= QelItemVarianceUtil.StatCount;
            string now = isRolled ? $"{Math.Max(piece.whiteStats[StoneKinds.AttributeOf(stone).Quality], 0)}% → " : "";
            return Risky($"Chỉ số trắng mới: {now}{LeastNewQuality}–{MostNewQuality}%", isRolled ? Left() : MostWear, "solid");
        }
        string key = StoneKinds.StatKeyOf(stone);
        return IsSure(key) ? new(100, OptionGain(piece, item, key)) : Risky(OptionGain(piece, item, key), Left(), "solid", "ape");

        int Left() => Math.Clamp(piece.whiteStats.ElementAtOrDefault(Durability), 0, MostWear);
        StoneOdds Risky(string gain, int wear, params string[] guards)
        {
            bool isGuarded = Array.Exists(guards, guard => Charged(piece.magicOpts, guard) != null);
            return new(StonePct, gain, isGuarded ? 0 : wear, isGuarded);
        }
    }

    /// <summary>Another stone of the same kind rolls the option anew, which may make it worse.</summary>
    static string OptionGain(QelInvItemEntry piece, QelGameItemDef item, string key)
    {
        var (least, most) = Charges.Contains(key) ? (1, 1) : RangeOf(OptionFor(key, Math.Max(item.degree, 1)));
        var (name, amount) = QelWorldDatabase.FormatMagicOption(key, "", AlchemyPromise.Range(least, most), QelLocalization.CurrentLanguageId);
        string now = !Charges.Contains(key) && piece.magicOpts.Find(line => line.statKey == key) is { } had ? AsRead(had).Amount + " → " : "";
        return $"{name}: {now}{amount}";
    }

    static (int Least, int Most) RangeOf(QelMagicOptionDef? option) =>
        option == null ? (1, 6) : (option.minVal, Math.Max(option.maxVal, option.minVal));

    static bool IsSure(string key) => key is "luck" or "repair" || Charges.Contains(key);
}
