/*
 * Lists the effects around a body as a table that pairs a path with a place and the pieces to show
 * there. Loop and Once come from Recipe, the colours from Palettes, and the pieces from shared
 * builders, so one builder serves many rows with different colours. A change to a builder such as
 * Blessings.Ward therefore reaches every row that calls it, while a change to a row stays local.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>What surrounds a body.</summary>
static class BodyRecipes
{
    /// <summary>
    /// The paths do more than label the rows: the player's FamilyOf searches a path for words such
    /// as system_hwan and water_harmony_keep, and a match brings its own counts, boosts and
    /// placement. Renaming such a path, or using one of these words in a new one, changes how the
    /// effect plays. The system_hwan2 and system_hwan2link rows match system_hwan as well. Some
    /// Berserk rules also ask for a looping spawn, so the motion and disappear rows, made with
    /// Once, differ from the keep rows in more than their pieces. The builders run when this field
    /// is initialised, not when an effect starts.
    /// </summary>
    public static readonly Recipe[] All =
    [
        Loop("skill/own_buff_fire", Place.Ground, Auras.Blazing(Fire)),
        Loop("skill/own_hoop_fire", Place.Ground, Auras.Hoop(Fire)),
        Loop("skill/own_buff_steel", Place.Ground, Circling.Shields(Steel)),
        Loop("skill/own_song_march", Place.Ground, Circling.Song(Wind)),
        Loop("skill/own_song_guard", Place.Ground, Circling.Song(Holy)),
        Loop("skill/own_song_mana", Place.Ground, Circling.Song(Water)),
        Loop("skill/own_song_life", Place.Ground, Circling.Song(Life)),
        Loop("skill/own_song_battle", Place.Ground, Circling.Song(Red)),
        Loop("skill/own_buff_dark", Place.Ground, Circling.Skulls(Dark)),
        Loop("skill/own_buff_gold", Place.Ground, Blessings.Orbit(Holy)),
        Loop("skill/china/lightning_gyeonggong_keep_{a,b}", Place.Ground, Blessings.Orbit(Lightning, "glint", 2)),
        Loop("skill/china/water_harmony_keep_a", Place.Ground, KnownByName.Harmony(Life)),
        Loop("skill/china/water_harmony_keep_b", Place.Ground, KnownByName.Harmony(Holy)),
        Once("skill/china/cold_ganggi_damage_{a,b}", Place.Body, Blessings.Ward(Ice)),
        Once("skill/china/fire_ganggi_damage_{a,b}", Place.Body, Blessings.Ward(Fire)),
        Once("skill/own_ward_steel", Place.Ground, Blessings.Ward(Steel).Lowered(-9)),
        Once("skill/china/{sword,spear}_shield_motion_a", Place.Body, Blessings.Ward(Steel).Lowered(12)),
        Loop("skill/china/sword_special_force_a", Place.Flying, Carried.Glitter(Water)),
        Loop("skill/china/sword_special_force_b", Place.Flying, Carried.Glitter(Holy)),
        Loop("skill/china/sword_special_force_c", Place.Flying, Carried.Glitter(Lightning)),
        Loop("skill/china/sword_special_force_oura", Place.Flying, Carried.Hand(Lightning, Carried.Wisp, 0.7f)),
        Once("monster/own_ground_heal", Place.Ground, Blessings.Rising(Life)),
        Once("monster/own_ground_atk_up", Place.Ground, Blessings.Blaze(Fire)),
        Once("monster/own_ground_def_up", Place.Ground, Blessings.Ward(Steel).Lowered(-9)),
        Once("monster/own_ground_spd_up", Place.Ground, Blessings.Rising(Wind, "leaf")),
        Once("system/system_trade_hunt_shield", Place.Body, Blessings.Ward(Water)),
        Once("system/system_trade_thief_shield", Place.Body, Blessings.Ward(Dark)),
        Loop("system/system_hwan_{keep,keep_s}", Place.Body, KnownByName.Berserk(Rage)),
        Loop("system/system_hwan2_{keep,keep_s,keep_s_01}", Place.Body, KnownByName.Berserk(BlueRage)),
        Loop("system/system_hwan2link_{keep,keep_s,keep_s_01}", Place.Body, KnownByName.Berserk(Rose)),
        Once("system/system_hwan_{motion,disappear}", Place.Body, KnownByName.BerserkBurst(Rage)),
        Once("system/system_hwan2_{motion,disappear}", Place.Body, KnownByName.BerserkBurst(BlueRage)),
        Once("system/system_hwan2link_{motion,disappear,get}", Place.Body, KnownByName.BerserkBurst(Rose)),
        Once("system/avatar_zuzazo01_{equip01,unequip01,skill01_ready01,skill01_ready02}", Place.Body,
            ElementHits.Dark(Dark, 1.3f).InCallersColour()),
        Loop("system/avatar_zuzazo01_skill01_{body01,keep01,keep03}", Place.Body, BodyStates.Burning(Rage).InCallersColour()),
        Loop("system/avatar_zuzazo01_skill01_keep02", Place.Hand, Carried.Hand(Rage, Carried.Flame).InCallersColour()),
        Once("system/avatar_zuzazo01_skill01_{dust01,dust02}", Place.Ground, ElementHits.Dust(Earth)),
    ];
}
