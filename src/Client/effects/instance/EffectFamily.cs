/*
 * Sorts an effect path into families by the words found in it, so that other code can ask for a
 * family instead of searching the path again. EffectFamilies.Of runs the path through Table and
 * returns a FamilySet, which holds one bit for each family. A path may be in several families at
 * once, because narrow families share words with wider ones. Of then settles two cases that the
 * rows of Table cannot express.
 */
using static Client.EffectFamily;

namespace Client;

/// <summary>Effects with rules of their own: the words in their paths tell them.</summary>
enum EffectFamily
{
    /// <summary>
    /// The number of a member is its bit in a FamilySet, so numbers must stay below 128. Sets are
    /// built from the names, so a member put in between moves the bits of those after it without
    /// any change to Table.
    /// </summary>
    HawkAttach, StaggeredLoopGraph, ForceGanggiKeep, LightGwantongShot, HarmonyKeep, HarmonyEffect,
    WaterSelfHeal, WaterCureAll, WaterCure, WaterHealLine, WaterResurrection, WaterJuhwa, WaterJuhwaShot,
    EarthCastFoot, EarthGround, EarthShock, EarthShockB, EarthBarrierCast, EarthBarrierKeep, EarthBarrierKeepB,
    MentalCastFoot, WizardLifeControlLoop, WizardLifeControlApply,
    WaterCastFoot, WizardBlizzard, WizardSnowWind, WizardInvisible, WizardManaDrain,
    FireCastFoot, WizardFireLaunch, WizardFireBoltA, WizardFireBoltB, WizardFireHitA, WizardFireBlowA, WizardFireBlowB, WizardFireMeteorHit,
    WizardFireTrap, WizardFireDetect,
    LightCastFoot, WizardLightLaunch, WizardLightBolt, WizardLightBoltC, WizardLightCharged, WizardLightChargedB, WizardLightShock, WizardLightShockB,
    WizardLightTeleport, WizardLightSpiritHit, WizardLightBreakHit, WizardLightAttackHit, StatusEshock,
    WarlockCastFoot, WarlockCastFoot02, WarlockDarkSingle, WarlockDarkAoE, WarlockDarkBreath, WarlockRazeHit,
    ItemRare, ItemEnchant, ItemRareShield, LevelUp, ReturnScroll, ReturnScrollUse,
    Hwan, Hwan2, Hwan2Link, HwanKeepSmall,
}

/// <summary>
/// The enum has more than 64 members, so a ulong would not hold them all: HwanKeepSmall is bit 66.
/// </summary>
readonly record struct FamilySet(UInt128 Bits)
{
    public static FamilySet Of(params ReadOnlySpan<EffectFamily> families)
    {
        UInt128 bits = 0;
        // HawkAttach has number 0 and gives 1, StaggeredLoopGraph has number 1 and gives 2;
        // together they make 3. The shifted one must be a UInt128, since the shift of an int wraps
        // round at 32.
        foreach (var family in families) bits |= UInt128.One << (int)family;
        return new(bits);
    }

    /// <summary>
    /// The shift binds tighter than the &amp;, so the family's bit is moved to place 0 and tested
    /// there alone.
    /// </summary>
    public bool Has(EffectFamily family) => (Bits >> (int)family & 1) != 0;
    /// <summary>
    /// One shared family is enough. An empty set on either side gives false.
    /// </summary>
    public bool HasAny(FamilySet others) => (Bits & others.Bits) != 0;
}

static class EffectFamilies
{
    /// <summary>
    /// One matching word puts the path in the row's family. Rows are independent and none ends the
    /// search, so their order does not matter: "wizard_earth_shock_b" gives both EarthShock and
    /// EarthShockB. Code elsewhere relies on such pairs, so a word added to a narrow family usually
    /// belongs in the wide one too. HwanKeepSmall has no row, since Of adds it.
    /// </summary>
    static readonly (EffectFamily Family, string[] Words)[] Table =
    [
        (HawkAttach, ["bow_bird_", "mirage_blackeagle"]), (StaggeredLoopGraph, ["bow_bird_", "mirage_blackeagle", "lightning_motion_keep"]),
        (ForceGanggiKeep, ["cold_ganggi_keep", "fire_ganggi_keep"]), (LightGwantongShot, ["lightning_gwantong_effect", "hit_4_cold_assist_b"]),
        (HarmonyKeep, ["water_harmony_keep"]), (HarmonyEffect, ["water_harmony_effect"]),
        (WaterSelfHeal, ["water_hpheal_effect"]), (WaterCureAll, ["water_cureall_effect"]),
        (WaterCure, ["water_cureall_effect", "water_cure_effect"]),
        (WaterHealLine, ["water_hpheal_line"]), (WaterResurrection, ["water_resurrection_effect"]),
        (WaterJuhwa, ["water_juhwa_"]), (WaterJuhwaShot, ["water_juhwa_shot"]),
        (EarthCastFoot, ["skill_cast_foot_earth_a"]), (EarthGround, ["wizard_earth_ground_"]),
        (EarthShock, ["wizard_earth_shock_b", "wizard_earth_shock_a"]), (EarthShockB, ["wizard_earth_shock_b"]),
        (EarthBarrierCast, ["wizard_earth_barrier_a"]), (EarthBarrierKeep, ["wizard_earth_barrier_keep_b", "wizard_earth_barrier_keep_a"]),
        (EarthBarrierKeepB, ["wizard_earth_barrier_keep_b"]),
        (MentalCastFoot, ["skill_cast_foot_mental_a"]), (WizardLifeControlLoop, ["wizard_light_control_loop_a"]),
        (WizardLifeControlApply, ["wizard_light_control_apply_a"]),
        (WaterCastFoot, ["skill_cast_foot_water_a"]), (WizardBlizzard, ["wizard_cold_snow_b"]), (WizardSnowWind, ["wizard_cold_snow_a"]),
        (WizardInvisible, ["wizard_cold_invisible_a"]), (WizardManaDrain, ["wizard_cold_manadrain_"]),
        (FireCastFoot, ["skill_cast_foot_fire_a"]), (WizardFireLaunch, ["skill_cast_firebolt_motion_shoot"]),
        (WizardFireBoltA, ["wizard_fire_bolt_a"]), (WizardFireBoltB, ["wizard_fire_bolt_b"]), (WizardFireHitA, ["hit_4_fire_hit_a"]),
        (WizardFireBlowA, ["wizard_fire_blow_a"]), (WizardFireBlowB, ["wizard_fire_blow_b"]), (WizardFireMeteorHit, ["wizard_fire_bolt_hit_b"]),
        (WizardFireTrap, ["wizard_fire_trap_"]), (WizardFireDetect, ["wizard_fire_detect_"]),
        (LightCastFoot, ["skill_cast_foot_lighting_a"]), (WizardLightLaunch, ["skill_cast_lighting_motion_shoot"]),
        (WizardLightBolt, ["wizard_light_lighting_"]), (WizardLightBoltC, ["wizard_light_lighting_c"]),
        (WizardLightCharged, ["wizard_light_charged_"]), (WizardLightChargedB, ["wizard_light_charged_b"]),
        (WizardLightShock, ["wizard_light_shock_"]), (WizardLightShockB, ["wizard_light_shock_b"]), (WizardLightTeleport, ["wizard_light_teleport_"]),
        (WizardLightSpiritHit, ["hit_4_spirit_a"]), (WizardLightBreakHit, ["hit_4_break_a"]), (WizardLightAttackHit, ["hit_4_lightning_attack_b"]),
        (StatusEshock, ["status_bad_eshock"]),
        (WarlockCastFoot, ["skill_cast_foot_debuff_02b", "skill_cast_foot_debuff_01a"]), (WarlockCastFoot02, ["skill_cast_foot_debuff_02b"]),
        (WarlockDarkSingle, ["warlock_dark_blaze_a", "warlock_dark_toxin_a", "warlock_dark_decadent_a", "status_dark_blaze", "status_dark_toxin"]),
        (WarlockDarkAoE, ["warlock_dark_blaze_b", "warlock_dark_toxin_b", "warlock_dark_decadent_b"]),
        (WarlockDarkBreath, ["warlock_dark_dotstun_", "status_bad_blunt"]), (WarlockRazeHit, ["warlock_raze_"]),
        (ItemRare, ["system_enchant", "system_rare"]), (ItemEnchant, ["system_enchant"]), (ItemRareShield, ["rareshield", "enchantshield"]),
        (LevelUp, ["system_levelup"]), (ReturnScroll, ["item_returnscroll"]), (ReturnScrollUse, ["item_returnscroll_use"]),
        (Hwan, ["system_hwan"]), (Hwan2, ["system_hwan2_"]), (Hwan2Link, ["system_hwan2link_"]),
    ];

    /// <summary>
    /// Goes through the whole table at each call, and the result depends on the path alone. A null
    /// path is treated as an empty one and is in no family.
    /// </summary>
    public static FamilySet Of(string? path)
    {
        path ??= "";
        UInt128 found = 0;
        foreach (var (family, words) in Table) if (path.HasAny(words)) found |= FamilySet.Of(family).Bits;
        var families = new FamilySet(found);
        // A path that has the words of both counts as the link only, so rules for Hwan2 do not
        // touch it. The change is in families and not in found, so what follows must build on
        // families.
        if (families.Has(Hwan2Link)) families = new(found & ~FamilySet.Of(Hwan2).Bits);
        // A row can only say "any of these words", but this family needs two things at once, so it
        // is added by hand. A path with "system_hwan2_keep_s" ends up in Hwan, Hwan2 and
        // HwanKeepSmall; "_keep_s" without "system_hwan" adds nothing.
        return families.Has(Hwan) && path.HasAny("_keep_s") ? new(families.Bits | FamilySet.Of(HwanKeepSmall).Bits) : families;
    }
}
