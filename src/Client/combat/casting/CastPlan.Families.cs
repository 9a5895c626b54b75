/*
 * Sorts the skill of a cast into flags that the rest of the plan and the classes derived from it
 * can read. Each flag is worked out once, when the plan is created, and stays fixed. The
 * initializers read the constructor's parameter sk, which hides the field of the same name here,
 * so they do not depend on the order in which the parts of the class set their fields.
 */
namespace Client;

// Skills whose cast or release differs from all others are known by their mastery and a word of their code.
partial class CastPlan
{
    /// <summary>
    /// Mastery and word must both fit. The closing underscore is part of the word and keeps a
    /// longer word with the same beginning from matching.
    /// </summary>
    protected readonly bool isShieldPdCast = sk.Is(Mastery.Sword, "SHIELDPD_");
    protected readonly bool isDazedovSpecialCast = sk.Is(Mastery.Sword, "SPECIAL_");
    protected readonly bool isDudedirFlyingDragon = sk.Is(Mastery.Spear, "SPEAR_SHOOT_");
    protected readonly bool isZadezarBowPierce = sk.Is(Mastery.Bow, "BOW_PIERCE_");
    protected readonly bool isZadezarBowSpecial = sk.Is(Mastery.Bow, "BOW_SPECIAL_");

    protected readonly bool isColdBingpanCast = sk.Is(Mastery.Cold, "COLD_BINGPAN_");
    protected readonly bool isColdGigongsulCast = sk.Is(Mastery.Cold, "COLD_GIGONGSUL_");
    /// <summary>
    /// The flag's name and the code's word differ: search the skill data for GIGONGJANG, not for
    /// wave. It is one word apart from GIGONGSUL above.
    /// </summary>
    protected readonly bool isColdWaveCast = sk.Is(Mastery.Cold, "COLD_GIGONGJANG_");
    protected readonly bool isLightGwantongCast = sk.Is(Mastery.Lightning, "LIGHTNING_GWANTONG_");
    protected readonly bool isLightChundungCast = sk.Is(Mastery.Lightning, "LIGHTNING_CHUNDUNG_");
    protected readonly bool isFireGigongsulCast = sk.Is(Mastery.Fire, "FIRE_GIGONGSUL_");
    protected readonly bool isFireShieldCast = sk.Is(Mastery.Fire, "FIRE_SHIELD_");
    protected readonly bool isWaterCancelCast = sk.Is(Mastery.Water, "WATER_CANCEL_");

    protected readonly bool isWizardLifeControlCast = sk.Is(Mastery.Wizard, "MENTALA_DAMAGEUP_");
    protected readonly bool isWizardColdBoltCast = sk.Is(Mastery.Wizard, "COLDA_POINT_");
    protected readonly bool isWizardColdManaDryCast = sk.Is(Mastery.Wizard, "COLDA_MANADRY_");
    protected readonly bool isWizardColdAreaCast = sk.Is(Mastery.Wizard, "COLDA_AREA_");
    protected readonly bool isWizardColdInvisibleCast = sk.Is(Mastery.Wizard, "COLDA_INVISIBLE_");
    /// <summary>
    /// These two share the word FIREA_POINT_, which would set both flags for either skill, so the
    /// whole code is compared.
    /// </summary>
    protected readonly bool isWizardFireBoltCast = sk.IsExactly(Mastery.Wizard, "SKILL_EU_WIZARD_FIREA_POINT_A");
    protected readonly bool isWizardFireMeteorCast = sk.IsExactly(Mastery.Wizard, "SKILL_EU_WIZARD_FIREA_POINT_B");
    protected readonly bool isWizardFireTrapCast = sk.Is(Mastery.Wizard, "FIREA_TRAP_");
    protected readonly bool isWizardFireSprayCast = sk.Is(Mastery.Wizard, "FIREA_SPRAY_");
    protected readonly bool isWizardFireDetectCast = sk.Is(Mastery.Wizard, "FIREA_DETECT_");
    /// <summary>
    /// The wizard's light skills carry the word PSYCHICA in their codes.
    /// </summary>
    protected readonly bool isWizardLightBoltCast = sk.Is(Mastery.Wizard, "PSYCHICA_LIGHT_");
    protected readonly bool isWizardLightUntouchCast = sk.Is(Mastery.Wizard, "PSYCHICA_UNTOUCH_");
    protected readonly bool isWizardLightAreaCast = sk.Is(Mastery.Wizard, "PSYCHICA_AREA_");
    protected readonly bool isWizardLightTeleportCast = sk.Is(Mastery.Wizard, "PSYCHICA_TELEPORT_");

    protected readonly bool isWarlockDarkDotCast = sk.Is(Mastery.Warlock, "WARLOCK_DOTA_");
    /// <summary>
    /// The word stands here without the WARLOCK_ that its neighbour has, so the mastery does the
    /// narrowing.
    /// </summary>
    protected readonly bool isWarlockRazeCast = sk.Is(Mastery.Warlock, "RAZEA_");
}
