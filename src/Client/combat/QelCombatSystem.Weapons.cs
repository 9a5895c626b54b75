namespace Client;

// Kinds of weapons go by their number in the item catalog, 2 to 15.
public sealed partial class QelCombatSystem
{
    const int AnyWeapon = 255;
    internal const int Bow = 6, TwoHandSword = 8, TwoHandStaff = 11, Crossbow = 12, Harp = 14;

    /// <summary>Empty for an unknown one.</summary>
    internal static string WeaponName(int type) => type switch
    {
        2 => "Kiếm",
        3 => "Đao",
        4 => "Thương",
        5 => "Đại đao",
        Bow => "Cung",
        7 => "Kiếm 1 tay",
        TwoHandSword => "Đại kiếm 2 tay",
        9 => "Song rìu",
        10 => "Trượng Thuật Sĩ",
        TwoHandStaff => "Quyền trượng 2 tay",
        Crossbow => "Nỏ",
        13 => "Đoản đao",
        Harp => "Đàn Hạc",
        15 => "Trượng Mục Sư",
        _ => "",
    };

    static string BasicAttackCode(int type) => type switch
    {
        2 or 3 => "SKILL_CH_SWORD_BASE_01",
        4 or 5 => "SKILL_CH_SPEAR_BASE_01",
        Bow => "SKILL_CH_BOW_BASE_01",
        7 => "SKILL_EU_SWORD_BASE_01",
        TwoHandSword => "SKILL_EU_TSWORD_BASE_01",
        9 => "SKILL_EU_AXE_BASE_01",
        10 => "SKILL_EU_WAND_WARLOCK_BASE_01",
        TwoHandStaff => "SKILL_EU_STAFF_BASE_01",
        Crossbow => "SKILL_EU_CROSSBOW_BASE_01",
        13 => "SKILL_EU_DAGGER_BASE_01",
        Harp => "SKILL_EU_HARP_BASE_01",
        15 => "SKILL_EU_WAND_CLERIC_BASE_01",
        _ => Punch,
    };

    const string Punch = "SKILL_PUNCH_01";

    public static QelSkillDef? ResolveBasicAttackSkill(int tid4) =>
        QelWorldDatabase.Instance.GetSkillByCode(BasicAttackCode(tid4)) ?? QelWorldDatabase.Instance.GetSkillByCode(Punch);

    /// <summary>How far a normal attack reaches, with the player's bonuses.</summary>
    public static float GetEffectiveWeaponRange(QelGameItemDef? weap)
    {
        var stats = PlayerStats;
        return weap == null ? 16 : weap.typeId4 switch
        {
            2 or 3 or 7 or 9 => MathF.Max(weap.range, 20),
            4 or 5 or TwoHandSword => MathF.Max(weap.range, 26),
            Bow => MathF.Max(weap.range, 180) + (stats ? stats!.BonusRange : 0),
            TwoHandStaff => MathF.Max(weap.range, 150) + (stats ? stats!.WizardRangeBonus : 0),
            Crossbow => MathF.Max(weap.range, 180),
            13 => MathF.Max(weap.range, 16),
            10 or Harp or 15 => MathF.Max(weap.range, 150),
            _ => weap.range > 3 ? weap.range : 16,
        };
    }

    public bool IsWeaponValidForSkill(QelSkillDef? sk) => ValidateWeaponAndShield(sk, out _);

    /// <param name="errMsg">For the player; empty when all is well.</param>
    public bool ValidateWeaponAndShield(QelSkillDef? sk, out string errMsg)
    {
        errMsg = sk == null ? ""
            : PlayerData is not { } ch ? "Nhân vật chưa sẵn sàng."
            : sk.reqShield && ItemOf(ch.shieldId) == null ? $"Cần trang bị Khiên để sử dụng {sk.name}."
            : Suits(sk, TypeOf(ch.weaponId)) ? ""
            : $"Cần trang bị {DescribeReqWeaponVi(sk.reqWeapon1, sk.reqWeapon2)} để sử dụng {sk.name}.";
        return sk != null && errMsg.Length == 0;
    }

    /// <summary>The same for another weapon in place of the one in hand.</summary>
    public bool IsWeaponValidForSkillWithWeapon(QelSkillDef? sk, int weaponIdOverride)
    {
        if (weaponIdOverride < 1) return IsWeaponValidForSkill(sk);
        if (sk == null || PlayerData is not { } ch || ItemOf(weaponIdOverride) is not { } weapon) return false;
        bool hasShield = QelWorldManager.IsOneHandWeaponType(weapon.typeId4) && ItemOf(ch.shieldId) != null;
        return (hasShield || !sk.reqShield) && Suits(sk, weapon.typeId4);
    }

    static bool Suits(QelSkillDef sk, int weaponType) =>
        sk.reqWeapon1 == AnyWeapon || weaponType == sk.reqWeapon1 || weaponType == sk.reqWeapon2;

    public static string DescribeReqWeaponVi(int w1, int w2)
    {
        string first = WeaponName(w1), second = WeaponName(w2);
        return first.Length == 0 ? second.Length == 0 ? "vũ khí phù hợp" : second
            : second.Length == 0 || first == second ? first : $"{first}/{second}";
    }

    static QelGameItemDef? ItemOf(int itemId) => QelWorldDatabase.Instance.GetItem(itemId);
    static int TypeOf(int weaponId) => ItemOf(weaponId)?.typeId4 ?? 0;
}
