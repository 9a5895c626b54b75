namespace Client;

/// <summary>The next step of a piece: what of the hero's bag it would use up, how likely that makes it, and what is at stake.</summary>
/// <param name="hero">Who works.</param>
/// <param name="piece">It need not lie in his bag.</param>
/// <param name="item">What the piece is.</param>
/// <param name="usesPowder">The best one that he has.</param>
/// <param name="usesCatalyst">Which makes powder needless.</param>
sealed class ReinforceStep(QelSavedCharacter hero, QelInvItemEntry piece, QelGameItemDef item, bool usesPowder = false, bool usesCatalyst = false)
{
    /// <summary>Up to here a failure never breaks anything.</summary>
    public const int SafeLevel = 3;

    const int SpiritStone = 0, HighElixir = 3, SureCatalyst = 4;

    /// <summary>Percent by the plus level that the piece has. Rows: a spirit's stone, elixir A, elixir B.</summary>
    static readonly int[][] ElixirRates =
    [
        [80, 70, 60, 50, 40, 30, 25, 25, 25, 25, 25, 25],
        [25, 20, 15, 10, 10, 10, 10, 10, 10, 5, 5, 5],
        [50, 40, 30, 19, 17, 17, 17, 17, 17, 12, 12, 12],
    ];

    /// <summary>The same for powders A and B.</summary>
    static readonly int[][] PowderRates = [[50, 30, 20, 8, 8, 8, 8, 8, 8, 8, 8, 8], [50, 40, 30, 20, 20, 20, 20, 20, 20, 10, 10, 10]];

    readonly (QelInvItemEntry? Entry, int Grade, QelGameItemDef? Wanted) _elixir = FindElixir(hero, item);
    readonly (QelInvItemEntry? Entry, int Grade) _booster = FindBooster(hero, item, usesPowder, usesCatalyst);

    static int DegreeOf(QelGameItemDef item) => Math.Clamp(item.degree, 1, 15);
    public int Degree => DegreeOf(item);
    public bool IsHigh => Degree >= AlchemySupplies.HighDegree;

    /// <summary>Null when he has none that fits.</summary>
    public QelInvItemEntry? Elixir => _elixir.Entry;

    /// <summary>What raises the chance, a sure catalyst before a powder; null for none.</summary>
    public QelInvItemEntry? Booster => _booster.Entry;

    /// <summary>What he would need.</summary>
    public string MissingElixir => AlchemyItems.IsSpirit(item)
        ? $"Cần {_elixir.Wanted?.name ?? "Đá quý của Zirovu"} trong Hành trang để nâng cấp Hồn Ma Quỷ!"
        : $"Cần {_elixir.Wanted?.name ?? $"Luyện Kim Dược Cấp {Degree}"} đúng loại & cấp độ trong Hành trang!";

    static (QelInvItemEntry?, int, QelGameItemDef?) FindElixir(QelSavedCharacter hero, QelGameItemDef item)
    {
        bool isSpirit = AlchemyItems.IsSpirit(item);
        int place = isSpirit ? AlchemySupplies.Find(hero, code => code == AlchemySupplies.SpiritGem, out _) : -1;
        if (place >= 0) return (hero.inventory[place], SpiritStone, null);
        place = AlchemySupplies.FindElixir(hero, isSpirit ? "ring" : item.slot, DegreeOf(item), out var wanted, out int grade);
        if (place >= 0) return (hero.inventory[place], grade, wanted);
        return (null, grade, isSpirit ? QelWorldDatabase.Instance.GetItemByCode(AlchemySupplies.SpiritGem) ?? wanted : wanted);
    }

    /// <summary>Spirits take none.</summary>
    static (QelInvItemEntry?, int) FindBooster(QelSavedCharacter hero, QelGameItemDef item, bool usesPowder, bool usesCatalyst)
    {
        if (AlchemyItems.IsSpirit(item)) return default;
        if (usesCatalyst && AlchemySupplies.FindCatalyst(hero, out int place, out _)) return (hero.inventory[place], SureCatalyst);
        return usesPowder && AlchemySupplies.FindPowder(hero, DegreeOf(item), out place, out int grade, out _)
            ? (hero.inventory[place], grade) : default;
    }

    /// <summary>Percent without luck.</summary>
    /// <param name="level">The plus that the piece has.</param>
    /// <param name="powderGrade">0 for none.</param>
    /// <param name="elixirGrade">0 for a spirit's stone.</param>
    public static (int Elixir, int Powder) Rates(int level, int powderGrade, int elixirGrade = 2)
    {
        int step = Math.Clamp(level, 0, 11);
        int rate = elixirGrade == HighElixir ? 20 : ElixirRates[elixirGrade is 0 or 1 ? elixirGrade : 2][step];
        return (rate, elixirGrade == SpiritStone ? 0 : powderGrade switch
        {
            1 or AlchemySupplies.GoodPowder => PowderRates[powderGrade - 1][step],
            AlchemySupplies.AnyPowder => 30,
            SureCatalyst => Math.Max(100 - rate, 0),
            _ => 0,
        });
    }

    public float Chance
    {
        get
        {
            if (_booster.Grade == SureCatalyst) return 1;
            var (rate, bonus) = Rates(piece.optLevel, _booster.Grade, _elixir.Grade);
            int luck = piece.magicOpts.Where(option => option.statKey == "luck").Sum(option => option.value) + WornItems.DressGiftPct(hero)
                + ItemUse.CubeLuck(hero);
            return Math.Min((1 + luck * 0.01f) * (rate + bonus) * 0.01f, 1);
        }
    }

    public int Percent => Scalar.Round(100 * Chance);

    /// <summary>−1: it breaks.</summary>
    public int LevelAfterFailure
    {
        get
        {
            if (AlchemyItems.IsSpirit(item)) return 0;
            if (IsHigh && AlchemySupplies.FindCharm(hero, Degree, item.sealTier, out _, out _)) return Math.Max(piece.optLevel - 1, 0);
            if (piece.optLevel <= SafeLevel) return 0;
            if (IsHigh || !piece.magicOpts.Guards("immortal")) return -1;
            return piece.magicOpts.Guards("astral") ? SafeLevel + 1 : 0;
        }
    }

    /// <summary>Percent of its durability that a piece loses when it falls back to +0. What a stone saves from breaking loses none.</summary>
    public static int WearOfMishap(QelInvItemEntry piece) => piece.optLevel <= SafeLevel && !piece.magicOpts.Guards("solid")
        && piece.whiteStats.Count > StoneOdds.Durability && piece.whiteStats[StoneOdds.Durability] > 10 ? 10 : 0;

    public static int MostLevel(QelGameItemDef item) => AlchemyItems.IsSpirit(item) ? 10 : item.degree < AlchemySupplies.HighDegree ? 12 : 15;
}
