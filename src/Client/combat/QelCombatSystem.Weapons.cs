/*
 * Answers questions about weapons by their catalog type: name, basic attack, reach, and whether a
 * skill may be used with them. Item ids are turned into definitions and types by ItemOf and
 * TypeOf, and the type then selects an arm in the switches. The validation methods read the
 * player's saved weapon and shield, and one of them tries another weapon in place of the worn one.
 * Nothing here changes the character.
 */
namespace Client;

// What the weapon in the hand is called, reaches and allows.
public sealed partial class QelCombatSystem
{
    /// <summary>
    /// Serves weapon types without a basic attack of their own, and stands in when the database
    /// lacks the code of one that has it.
    /// </summary>
    const string Punch = "SKILL_PUNCH_01";

    /// <summary>Empty for an unknown one.</summary>
    internal static string WeaponName(int type) => type switch
    {
        Arms.Sword => "Kiếm",
        Arms.Blade => "Đao",
        Arms.Spear => "Thương",
        Arms.Glaive => "Đại đao",
        Arms.Bow => "Cung",
        Arms.OneHandSword => "Kiếm 1 tay",
        Arms.TwoHandSword => "Đại kiếm 2 tay",
        Arms.Axes => "Song rìu",
        Arms.WarlockRod => "Trượng Thuật Sĩ",
        Arms.Staff => "Quyền trượng 2 tay",
        Arms.Crossbow => "Nỏ",
        Arms.Dagger => "Đoản đao",
        Arms.Harp => "Đàn Hạc",
        Arms.ClericRod => "Trượng Mục Sư",
        _ => "",
    };

    static string BasicAttackCode(int type) => type switch
    {
        Arms.Sword or Arms.Blade => "SKILL_CH_SWORD_BASE_01",
        Arms.Spear or Arms.Glaive => "SKILL_CH_SPEAR_BASE_01",
        Arms.Bow => "SKILL_CH_BOW_BASE_01",
        Arms.OneHandSword => "SKILL_EU_SWORD_BASE_01",
        Arms.TwoHandSword => "SKILL_EU_TSWORD_BASE_01",
        Arms.Axes => "SKILL_EU_AXE_BASE_01",
        Arms.WarlockRod => "SKILL_EU_WAND_WARLOCK_BASE_01",
        Arms.Staff => "SKILL_EU_STAFF_BASE_01",
        Arms.Crossbow => "SKILL_EU_CROSSBOW_BASE_01",
        Arms.Dagger => "SKILL_EU_DAGGER_BASE_01",
        Arms.Harp => "SKILL_EU_HARP_BASE_01",
        Arms.ClericRod => "SKILL_EU_WAND_CLERIC_BASE_01",
        _ => Punch,
    };

    /// <summary>
    /// Null only if the database lacks the punch as well, so callers still have to check.
    /// </summary>
    public static QelSkillDef? ResolveBasicAttackSkill(int tid4) =>
        QelWorldDatabase.Instance.GetSkillByCode(BasicAttackCode(tid4)) ?? QelWorldDatabase.Instance.GetSkillByCode(Punch);

    /// <summary>How far a normal attack reaches, with the player's bonuses.</summary>
    public static float GetEffectiveWeaponRange(QelGameItemDef? weap)
    {
        var stats = PlayerStats;
        // The catalog range counts only above a floor for the type: a sword of range 6 reaches 20,
        // one of 25 reaches 25. Bonuses are added after the floor, so a bow of range 100 with a
        // bonus of 10 reaches 190. Without a world the bonus is 0. An unlisted type with a range
        // of 3 or less reaches 16, as the bare hand does.
        return weap == null ? 16 : weap.typeId4 switch
        {
            Arms.Sword or Arms.Blade or Arms.OneHandSword or Arms.Axes => MathF.Max(weap.range, 20),
            Arms.Spear or Arms.Glaive or Arms.TwoHandSword => MathF.Max(weap.range, 26),
            Arms.Bow => MathF.Max(weap.range, 180) + (stats ? stats.BonusRange : 0),
            Arms.Staff => MathF.Max(weap.range, 150) + (stats ? stats.WizardRangeBonus : 0),
            Arms.Crossbow => MathF.Max(weap.range, 180),
            Arms.Dagger => MathF.Max(weap.range, 16),
            Arms.WarlockRod or Arms.Harp or Arms.ClericRod => MathF.Max(weap.range, 150),
            _ => weap.range > 3 ? weap.range : 16,
        };
    }

    public bool IsWeaponValidForSkill(QelSkillDef? sk) => ValidateWeaponAndShield(sk, out _);

    /// <param name="errMsg">For the player; empty when all is well.</param>
    public bool ValidateWeaponAndShield(QelSkillDef? sk, out string errMsg)
    {
        // The first failing test chooses the message: character, then shield, then weapon. A
        // missing skill leaves the message empty.
        errMsg = sk == null ? ""
            : PlayerData is not { } ch ? "Nhân vật chưa sẵn sàng."
            : sk.reqShield && ItemOf(ch.shieldId) == null ? $"Cần trang bị Khiên để sử dụng {sk.name}."
            : sk.SuitsWeapon(TypeOf(ch.weaponId)) ? ""
            : $"Cần trang bị {DescribeReqWeaponVi(sk.reqWeapon1, sk.reqWeapon2)} để sử dụng {sk.name}.";
        // The null test is needed because an empty message alone would let a missing skill pass as
        // valid.
        return sk != null && errMsg.Length == 0;
    }

    /// <summary>The same for another weapon in place of the one in hand.</summary>
    public bool IsWeaponValidForSkillWithWeapon(QelSkillDef? sk, int weaponIdOverride)
    {
        // Ids below 1 mean no replacement, so the weapon in hand is judged.
        if (weaponIdOverride < 1) return IsWeaponValidForSkill(sk);
        if (sk == null || PlayerData is not { } ch || ItemOf(weaponIdOverride) is not { } weapon) return false;
        // The worn shield counts only if the other weapon is one-handed by GearRules. A skill that
        // needs a shield is therefore refused with any other weapon, even while a shield is worn.
        bool hasShield = GearRules.IsOneHandWeaponType(weapon.typeId4) && ItemOf(ch.shieldId) != null;
        return (hasShield || !sk.reqShield) && sk.SuitsWeapon(weapon.typeId4);
    }

    public static string DescribeReqWeaponVi(int w1, int w2)
    {
        // Types without a name come back empty and drop out: 2 and 0 give "Kiếm", 2 and 3 give
        // "Kiếm/Đao", 2 and 2 give "Kiếm" once, and 0 and 0 give the general phrase.
        string first = WeaponName(w1), second = WeaponName(w2);
        return first.Length == 0 ? second.Length == 0 ? "vũ khí phù hợp" : second
            : second.Length == 0 || first == second ? first : $"{first}/{second}";
    }

    static QelGameItemDef? ItemOf(int itemId) => QelWorldDatabase.Instance.GetItem(itemId);
    /// <summary>
    /// An unknown or missing weapon gives 0, which is no number in Arms.
    /// </summary>
    static int TypeOf(int weaponId) => ItemOf(weaponId)?.typeId4 ?? 0;
}
