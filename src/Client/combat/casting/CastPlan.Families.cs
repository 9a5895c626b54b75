namespace Client;

// Skills whose cast or release differs from all others are known by their mastery and a word of their code.
partial class CastPlan
{
    protected readonly bool isShieldPdCast = sk.Is(257, "SHIELDPD_");
    protected readonly bool isDazedovSpecialCast = sk.Is(257, "SPECIAL_");
    protected readonly bool isDudedirFlyingDragon = sk.Is(258, "SPEAR_SHOOT_");
    protected readonly bool isZadezarBowPierce = sk.Is(259, "BOW_PIERCE_");
    protected readonly bool isZadezarBowSpecial = sk.Is(259, "BOW_SPECIAL_");

    protected readonly bool isColdBingpanCast = sk.Is(273, "COLD_BINGPAN_");
    protected readonly bool isColdGigongsulCast = sk.Is(273, "COLD_GIGONGSUL_");
    protected readonly bool isColdWaveCast = sk.Is(273, "COLD_GIGONGJANG_");
    protected readonly bool isLightGwantongCast = sk.Is(274, "LIGHTNING_GWANTONG_");
    protected readonly bool isLightChundungCast = sk.Is(274, "LIGHTNING_CHUNDUNG_");
    protected readonly bool isFireGigongsulCast = sk.Is(275, "FIRE_GIGONGSUL_");
    protected readonly bool isFireShieldCast = sk.Is(275, "FIRE_SHIELD_");
    protected readonly bool isWaterCancelCast = sk.Is(276, "WATER_CANCEL_");

    protected readonly bool isWizardLifeControlCast = sk.Is(514, "MENTALA_DAMAGEUP_");
    protected readonly bool isWizardColdBoltCast = sk.Is(514, "COLDA_POINT_");
    protected readonly bool isWizardColdManaDryCast = sk.Is(514, "COLDA_MANADRY_");
    protected readonly bool isWizardColdAreaCast = sk.Is(514, "COLDA_AREA_");
    protected readonly bool isWizardColdInvisibleCast = sk.Is(514, "COLDA_INVISIBLE_");
    protected readonly bool isWizardFireBoltCast = sk.IsExactly(514, "SKILL_EU_WIZARD_FIREA_POINT_A");
    protected readonly bool isWizardFireMeteorCast = sk.IsExactly(514, "SKILL_EU_WIZARD_FIREA_POINT_B");
    protected readonly bool isWizardFireTrapCast = sk.Is(514, "FIREA_TRAP_");
    protected readonly bool isWizardFireSprayCast = sk.Is(514, "FIREA_SPRAY_");
    protected readonly bool isWizardFireDetectCast = sk.Is(514, "FIREA_DETECT_");
    protected readonly bool isWizardLightBoltCast = sk.Is(514, "PSYCHICA_LIGHT_");
    protected readonly bool isWizardLightUntouchCast = sk.Is(514, "PSYCHICA_UNTOUCH_");
    protected readonly bool isWizardLightAreaCast = sk.Is(514, "PSYCHICA_AREA_");
    protected readonly bool isWizardLightTeleportCast = sk.Is(514, "PSYCHICA_TELEPORT_");

    protected readonly bool isWarlockDarkDotCast = sk.Is(516, "WARLOCK_DOTA_");
    protected readonly bool isWarlockRazeCast = sk.Is(516, "RAZEA_");
}
