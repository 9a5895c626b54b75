/*
 * Computes the odds of reinforcing, the plus level that a failure would leave, and the texts that
 * preview the next level. GetAuthenticAlchemyRates reads a base rate and a powder bonus from the
 * tables, ReinforceChance adds the luck of piece, dress and cube, and GetReinforceOdds finds
 * elixir and booster before asking for that chance. Its AfterFailure holds the order in which
 * charms and gifts soften a failure. No dice are rolled here.
 */
namespace Client;

// How likely reinforcing is, and what it brings.
public sealed partial class QelWorldManager
{
    /// <summary>Percent by the plus level that the piece has. Rows: a spirit's stone, elixir A, elixir B.</summary>
    static readonly int[][] ElixirRates =
    [
        [80, 70, 60, 50, 40, 30, 25, 25, 25, 25, 25, 25],
        [25, 20, 15, 10, 10, 10, 10, 10, 10, 5, 5, 5],
        [50, 40, 30, 19, 17, 17, 17, 17, 17, 12, 12, 12],
    ];

    /// <summary>The same for powders A and B.</summary>
    static readonly int[][] PowderRates = [[50, 30, 20, 8, 8, 8, 8, 8, 8, 8, 8, 8], [50, 40, 30, 20, 20, 20, 20, 20, 20, 10, 10, 10]];

    const int SpiritStone = 0, HighElixir = 3, GoodPowder = 2, AnyPowder = 3, SureCatalyst = 4;

    public static void GetAuthenticAlchemyRates(int curOpt, int powderGrade, out int baseRatePct, out int powderBonusPct, int elixirGrade = 2)
    {
        int step = Math.Clamp(curOpt, 0, 11);
        // Grade 3 has a flat 20 percent at every level. Grades 0 and 1 pick their own rows and
        // anything else falls to the row of elixir B; plus levels past 11 share the last column
        // through the clamp above.
        baseRatePct = elixirGrade == HighElixir ? 20 : ElixirRates[elixirGrade is 0 or 1 ? elixirGrade : 2][step];
        // A spirit's stone gets no bonus from any powder. The catalyst fills up what is missing to
        // 100: a base of 19 gets 81.
        powderBonusPct = elixirGrade == SpiritStone ? 0 : powderGrade switch
        {
            1 or GoodPowder => PowderRates[powderGrade - 1][step],
            AnyPowder => 30,
            SureCatalyst => Math.Max(100 - baseRatePct, 0),
            _ => 0,
        };
    }

    static float ReinforceChance(QelSavedCharacter character, QelInvItemEntry piece, int powderGrade, int elixirGrade)
    {
        GetAuthenticAlchemyRates(piece.optLevel, powderGrade, out int rate, out int bonus, elixirGrade);
        int luck = piece.magicOpts.Where(option => option.statKey == "luck").Sum(option => option.value) + WornItems.DressGiftPct(character) + CubeLuck(character);
        // Luck scales base and bonus together: 10 luck on 17 + 20 gives 1.1 × 37 = 40.7 percent,
        // and the result is capped at 1. The catalyst skips the sum altogether.
        return powderGrade == SureCatalyst ? 1 : Math.Min((1 + luck * 0.01f) * (rate + bonus) * 0.01f, 1);
    }

    /// <summary>What the next attempt would risk: its chance in percent, and the plus level after a failure (−1: the piece breaks).</summary>
    public static (int Percent, int LevelAfterFailure) GetReinforceOdds(QelSavedCharacter character, QelInvItemEntry piece, QelGameItemDef item,
        bool useLuckyPowder, bool useRatio100)
    {
        int degree = Math.Clamp(item.degree, 1, 15);
        bool isSpirit = item.slot == EquipSlot.AvatarSpirit;
        FindElixirFor(character, item, degree, out int elixirGrade, out _);
        FindBooster(character, item, degree, useLuckyPowder, useRatio100, out int powderGrade);
        return (Scalar.Round(100 * ReinforceChance(character, piece, powderGrade, elixirGrade)), AfterFailure());

        int AfterFailure()
        {
            // The order counts: a spirit drops to 0 whatever its gifts, and the charm, which costs
            // just one level from degree 12 on, is asked for before the rule by which such gear
            // would break.
            if (isSpirit) return 0;
            if (degree >= HighDegree && FindD12ProtectionCharm(character, degree, item.sealTier, out _, out _))
                return Math.Max(piece.optLevel - 1, 0);
            if (piece.optLevel <= SafeLevel) return 0;
            // Above the safe level a piece breaks unless it is below degree 12 and Charged finds
            // its immortal gift. With astral found as well it stops at SafeLevel + 1 instead of 0.
            if (degree >= HighDegree || Charged(piece.magicOpts, "immortal") == null) return -1;
            return Charged(piece.magicOpts, "astral") == null ? 0 : SafeLevel + 1;
        }
    }

    internal static int MostOptLevel(QelGameItemDef item) => item.slot == EquipSlot.AvatarSpirit ? 10 : item.degree < HighDegree ? 12 : 15;

    public static string GetAlchemyGlowTierLabel(int optLevel) => optLevel switch
    {
        <= 2 => "<color=#a8a69e>Chưa phát sáng (từ +3 trở lên)</color>",
        <= 4 => "<color=#e6f2ff>Ánh sáng Trắng Bạc (+3/+4)</color>",
        <= 6 => "<color=#66d4ff>Hào quang Xanh Lam (+5/+6)</color>",
        <= 8 => "<color=#c888ff>Hào quang Tím Huyền (+7/+8)</color>",
        <= 10 => "<color=#ffd858>Hào quang Vàng Kim (+9/+10)</color>",
        <= 12 => "<color=#ff6464>Hào quang Đỏ Rực (+11/+12)</color>",
        _ => "<color=#ff9cff>Hào quang Huyền Thoại (+13+)</color>",
    };

    /// <summary>The numbers of the piece now and after the next step, in one line.</summary>
    public static string BuildAlchemyStatPreviewLine(QelGameItemDef? def, QelInvItemEntry? ent)
    {
        if (def == null || ent == null) return "";
        int now = ent.optLevel, next = Math.Min(MostOptLevel(def), now + 1);
        if (def.slot == EquipSlot.AvatarSpirit) return $"Chỉ số: HP/MP +{now + 15}% → <color=#7cff98>+{next + 15}%</color>";
        if (def.IsJewellery())
            return $"Hấp thụ VL/PT: <color=#7cff98>+{(def.absorbInc > 0.01f ? def.absorbInc : 0.8f):0.0#}% mỗi cấp (+{next})</color>";
        string[] parts = def.slot == "weapon"
            ? [Part("Công VL", 0, def.phyAtkMax, def.phyAtkMaxMax, def.phyAtkInc), Part("Công PT", 1, def.magAtkMax, def.magAtkMaxMax, def.magAtkInc)]
            : [Part("Thủ VL", 0, def.phyDef, def.phyDefMax, def.phyDefInc), Part("Thủ PT", 1, def.magDef, def.magDefMax, def.magDefInc)];
        return string.Join(" • ", parts.Where(part => part.Length > 0));

        string Part(string name, int stat, int least, int most, float growth)
        {
            // A stat that hardly grows, or a weapon's attack whose lower bound is under 1, gives
            // an empty part, which the join above leaves out.
            if (growth <= 0.01f || def.slot == "weapon" && least < 1) return "";
            int usual = ent.whitePct > 0 ? ent.whitePct : UnknownQuality;
            // One quality, seeded with the present level, serves both numbers, so growth alone
            // sets them apart. With start 120, growth 4.4 and +3, the sums 133.2 and 137.6 show as
            // 133→138 (+5).
            float quality = QelItemVarianceUtil.GetStatPct(ent.whiteStats, stat, usual, QelItemVarianceUtil.SeedOf(def.id, now, usual)) / 100f;
            float start = least + Math.Max(most - least, 0) * quality;
            int before = Scalar.Round(start + growth * now), after = Scalar.Round(start + growth * next);
            return $"{name}: {before}→<color=#7cff98>{after} (+{Math.Max(after - before, 1)})</color>";
        }
    }
}
