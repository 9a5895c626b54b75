using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>Sword, spear, bow and the four forces of the east. The game knows these names and moves, sizes or turns what they show.</summary>
static class EastRecipes
{
    public static readonly Recipe[] All =
    [
        // Forces that surround a body
        Loop("skill/china/cold_ganggi_keep_{a,b}", Place.Ground, Circling.Flakes(Ice)),
        Loop("skill/china/fire_ganggi_keep_{a,b}", Place.Ground, Auras.Hoop(Fire)),
        Loop("skill/china/cold_bingbyeok_keep_a", Place.Ground, Fetters.Sheet(Ice)),
        Loop("skill/china/fire_hwabyeok_keep_a", Place.Ground, Auras.Hoop(Fire)),
        Loop("skill/china/sword_shield_keep_a", Place.Ground, Circling.Shields(Steel)),
        Loop("skill/china/spear_shield_keep_a", Place.Ground, Blessings.Orbit(Steel)),
        Once("skill/china/lightning_gwantong_effect_a", Place.Ground, Blessings.Rising(Lightning, "glint")),
        Once("hiteffect/hit_4_cold_assist_b", Place.Hit, ElementHits.Ice(Ice)),

        // Water heals and weakens
        Once("skill/china/water_hpheal_effect_a", Place.Ground, Blessings.Rising(Water, "drop")),
        Once("skill/china/water_hpheal_effect_b", Place.Body, Blessings.Rising(Water, "drop").Lowered(9.8f)),
        Loop("skill/china/water_hpheal_line_a", Place.Flying, Carried.Bolt(Water, Carried.Drop)),
        Once("skill/china/water_cureall_effect_a", Place.Ground, Blessings.Rising(Water, "petal")),
        Once("skill/china/water_harmony_effect_a", Place.Ground, Circles.Nova(Water)),
        Once("skill/china/water_juhwa_motion_a", Place.Ground, Blessings.Rising(Water, "drop")),
        Loop("skill/china/water_juhwa_shot_a", Place.Flying, Carried.Bolt(Water, Carried.Drop)),
        Once("skill/china/water_juhwa_hit_a", Place.Body, WeaponHits.Gather(Water)),

        // What sword, spear, bow and force send out
        Loop("skill/china/geomgi_shoot_{a,d}", Place.Flying, Carried.Wave(Water)),
        Once("hiteffect/geomgi_hit_a", Place.Hit, WeaponHits.CutHit(Water, 1.5f)),
        Loop("skill/china/cold_gigongsul_ice_{a,b}", Place.Flying, Carried.Bolt(Ice, Carried.Shard)),
        Once("hiteffect/cold_gigongjang_hit_a", Place.Hit, ElementHits.Ice(Ice)),
        Loop("skill/china/mirage_bow_normal", Place.Flying, Carried.Shaft(Steel)),
        Loop("skill/china/mirage_bow_fire", Place.Flying, Carried.Shaft(Fire)),
        Loop("skill/china/force_bow_{area_a,smash_a,smash_b,critical_a,critical_b}", Place.Flying, Carried.Hand(Wind, Carried.Streak)),
        Once("skill/china/spear_pierce_shoot_{a,b}", Place.Body, Carried.Thrust(Holy).Lowered(10.5f)),
        Once("skill/china/spear_roundarea_shoot_{a,d}", Place.Body, Circles.Whirl(Steel).Lowered(9.5f)),
        Once("skill/china/sword_knockdown_wait_{a,b}", Place.Body, WeaponHits.Gather(Steel)),
        Once("hiteffect/hit_1_cut_split", Place.Hit, WeaponHits.CutHit(Steel, 1.6f)),
        Once("hiteffect/hit_1_pierce_{smash,chain,critical}", Place.Hit, WeaponHits.Spark(Steel, 1.4f, 12, heavy: true)),
        Once("hiteffect/hit_4_dust_a", Place.Ground, ElementHits.Dust(Earth)),
    ];
}
