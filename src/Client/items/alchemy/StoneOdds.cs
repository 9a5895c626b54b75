namespace Client;

/// <summary>What a stone would do to a piece that takes it.</summary>
/// <param name="Gain">What a success brings, in the player's language; empty when the stone's own name says it.</param>
/// <param name="Wear">Percent of the durability that a failure takes at most.</param>
/// <param name="IsGuarded">A failure spends a charge of a protecting stone instead.</param>
/// <param name="IsBest">The piece has already the most that such a stone gives: another one can only take from it.</param>
readonly record struct StoneOdds(int Percent, string Gain = "", int Wear = 0, bool IsGuarded = false, bool IsBest = false)
{
    public const int UsualPercent = 50, LeastNewQuality = 40, MostNewQuality = 100, LeastWear = 5, MostWear = 15;

    /// <summary>Among the qualities of a piece.</summary>
    public const int Durability = 2;

    const int MostGiftedLevel = 15;

    public static StoneOdds Of(QelInvItemEntry piece, QelGameItemDef item, QelGameItemDef stone)
    {
        if (StoneKinds.IsAwakening(stone))
            return new(Alchemist.AwakeningPct,
                $"{Alchemist.BetterForm(item, StoneKinds.IsClassUp(stone))?.WithSeal()} (+{Alchemist.LevelAwakened(piece)})");
        if (StoneKinds.IsAdvancedElixir(stone)) return new(100, $"+{piece.optLevel} → +{LevelGifted(piece, stone)}");
        if (StoneKinds.IsAttributeStone(stone))
        {
            bool isRolled = piece.whiteStats.Count >= QelItemVarianceUtil.StatCount;
            string now = isRolled ? $"{Math.Max(piece.whiteStats[StoneKinds.AttributeOf(stone).Quality], 0)}% → " : "";
            return Risky($"Chỉ số trắng mới: {now}{LeastNewQuality}–{MostNewQuality}%", isRolled ? Left() : MostWear, "solid") with
            {
                IsBest = isRolled && piece.whiteStats[StoneKinds.AttributeOf(stone).Quality] >= MostNewQuality,
            };
        }
        string key = StoneKinds.StatKeyOf(stone);
        var (gain, isBest) = OptionGain(piece, item, key);
        return (StoneKinds.IsSure(key) ? new(100, gain) : Risky(gain, Left(), "solid", "ape")) with { IsBest = isBest };

        int Left() => Math.Clamp(piece.whiteStats.ElementAtOrDefault(Durability), 0, MostWear);
        StoneOdds Risky(string gain, int wear, params string[] guards)
        {
            bool isGuarded = Array.Exists(guards, piece.magicOpts.Guards);
            return new(UsualPercent, gain, isGuarded ? 0 : wear, isGuarded);
        }
    }

    /// <summary>Another stone of the same kind rolls the option anew, which may make it worse.</summary>
    static (string Gain, bool IsBest) OptionGain(QelInvItemEntry piece, QelGameItemDef item, string key)
    {
        bool isCharge = StoneKinds.IsCharge(key);
        var (least, most) = isCharge ? (1, 1) : RangeOf(OptionFor(key, Math.Max(item.degree, 1)));
        string name = QelWorldDatabase.FormatMagicOption(key, "", "", QelLocalization.CurrentLanguageId).Name;
        string gain = QelWorldDatabase.ShortOptionAmount(key, AlchemyPromise.Range(least, most), QelLocalization.CurrentLanguageId);
        if (isCharge || piece.magicOpts.Find(line => line.statKey == key) is not { } had) return ($"{name} {gain}", false);
        string now = QelWorldDatabase.ShortOptionAmount(key, had.value, QelLocalization.CurrentLanguageId);
        return ($"{name} {now} → {gain}", had.value >= most);
    }

    /// <summary>Options are made for a degree; without one for this degree the next higher serves, else the highest.</summary>
    public static QelMagicOptionDef? OptionFor(string statKey, int degree)
    {
        var options = Array.FindAll(QelWorldDatabase.Instance.MagicOptions, option => option.statKey == statKey);
        return Array.Find(options, option => option.degree == degree) ?? Array.Find(options, option => option.degree > degree)
            ?? options.LastOrDefault();
    }

    public static (int Least, int Most) RangeOf(QelMagicOptionDef? option) =>
        option == null ? (1, 6) : (option.minVal, Math.Max(option.maxVal, option.minVal));

    public static (string Name, string Amount) AsRead(QelItemMagicOpt option) =>
        QelWorldDatabase.FormatLocalizedMagicOpt(option, QelLocalization.CurrentLanguageId);

    public static int LevelGifted(QelInvItemEntry piece, QelGameItemDef elixir) =>
        Math.Min(piece.optLevel + StoneKinds.LevelsOf(elixir), MostGiftedLevel);
}
