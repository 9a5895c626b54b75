/*
 * Turns the rank a monster appears with into its health, attack, defence and size. Setting
 * SpawnGrade works out _grade from it and Def, and the rank tests, the label and the power lookups
 * all read _grade. The Effective numbers don't follow by themselves: ApplyGradeStatsAndScale
 * computes them, so it has to run after Def, the rank and JobNpcRole are set.
 */
namespace Client;

// Its rank, and what that makes of its numbers and size.
public sealed partial class QelMonsterAI
{
    const int LeastHp = 25, MostHp = 2_000_000_000;

    int _spawnGrade, _initialSpawnGrade, _grade;

    /// <summary>The rank of this appearance. The kind itself may have a higher one: the tests below tell what counts.</summary>
    public int SpawnGrade
    {
        get => _spawnGrade;
        // Needs Def already in place: _grade is worked out here once and doesn't follow a later
        // change of Def.
        private set => (_spawnGrade, _grade) = (value, QelMonsterGrade.Of(Def, value));
    }

    // At most one of these is true.
    public bool IsUniqueBoss => _grade == QelMonsterGrade.UniqueBoss;
    public bool IsPartyGiant => _grade == QelMonsterGrade.PartyGiant;
    public bool IsGiant => _grade == QelMonsterGrade.Giant;
    public bool IsPartyChampion => _grade == QelMonsterGrade.PartyChampion;
    public bool IsSubBoss => _grade == QelMonsterGrade.SubBoss;
    public bool IsElite => _grade == QelMonsterGrade.Elite;
    public bool IsParty => _grade == QelMonsterGrade.Party;
    public bool IsChampion => _grade == QelMonsterGrade.Champion;

    /// <summary>More than one hunter alone should be put before.</summary>
    public bool IsForSeveral => _grade != QelMonsterGrade.Normal;
    public bool IsAnyPartyGrade => IsParty || IsPartyChampion || IsPartyGiant;
    bool IsAnyGiant => IsGiant || IsPartyGiant;
    bool IsAnyChampion => IsChampion || IsPartyChampion;

    public int EffectiveMaxHp { get; private set; }
    public int EffectiveMinAtk { get; private set; }
    public int EffectiveMaxAtk { get; private set; }
    public int EffectivePhyDef { get; private set; }
    public int EffectiveMagDef { get; private set; }

    /// <summary>
    /// A party champion has IsChampion false, so in a trade job it bears the ordinary title, not
    /// the leader's.
    /// </summary>
    public string TargetGradeLabelVi => JobNpcRole switch
    {
        JobRole.None => QelMonsterGrade.NameOf(_grade),
        JobRole.Ambusher or JobRole.Bandit => IsChampion ? "Thủ Lĩnh Đạo Tặc" : "Đạo Tặc",
        JobRole.Guard => IsChampion ? "Đội Trưởng Bảo Tiêu" : "Bảo Tiêu",
        JobRole.Escort => IsChampion ? "Đội Trưởng Hộ Tống" : "Bảo Tiêu Hộ Tống",
        _ => "Thương Nhân",
    };

    public float GetGradeAtkMultiplier() => QelMonsterGrade.PowerOf(_grade).Attack;

    /// <summary>Also fills its health.</summary>
    public void ApplyGradeStatsAndScale()
    {
        var power = QelMonsterGrade.PowerOf(_grade);
        // Multiplied as double and clamped before the cast, because the product may pass what an
        // int holds. A factor of 2 on 10 health gives 20, raised to 25.
        EffectiveMaxHp = CurrentHp = (int)Math.Clamp(Math.Round((double)power.Hp * Def.maxHp), LeastHp, MostHp);
        EffectiveMinAtk = Math.Max(4, Scaled(power.Attack, Def.minAtk));
        // Keeps the range at least 2 wide: scaled values of 3 and 4 become 4 and 6.
        EffectiveMaxAtk = Math.Max(EffectiveMinAtk + 2, Scaled(power.Attack, Def.maxAtk));
        EffectivePhyDef = Math.Max(1, Scaled(power.Defence, Def.phyDef));
        EffectiveMagDef = Math.Max(1, Scaled(power.Defence, Def.magDef));
        // A trade role keeps size 1 at any rank; only the numbers grow.
        Grow(JobNpcRole > 0 ? 1 : power.Size);
        _reach = GetPreferredEngageRange();
        ApplyMonsterVariantTextures();
        RefreshPlateGradeVisuals();
        RefreshGradeGroundAura();
    }

    static int Scaled(float factor, int value) => Scalar.Round(factor * value);
}
