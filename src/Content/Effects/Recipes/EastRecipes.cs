/*
 * Ties the eastern effect names to their looks: each row joins a name, a place and the parts that
 * a builder such as Mantles, Waters or Carried makes from a palette. Recipes.All copies these rows
 * into the full table, after the ThingRecipes rows and before the WestRecipes rows. From there
 * Recipe.Paths turns a row's name into one or more .efp paths, and Recipe.Effects pairs each path
 * with the row's parts. A row only picks look, colour, place and adjustment; the shapes themselves
 * live in the builders, so a change there reaches every row that calls the same one.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>Sword, spear, bow and the four forces of the east. The game knows these names and moves, sizes or turns what they show.</summary>
static class EastRecipes
{
    /// <summary>
    /// Place affects height too: Recipe.Effects lifts parts by 2 for Place.Hit alone, so
    /// hit_4_dust_a, a Ground row in the hiteffect folder, gets no lift. Spring is used as it is on
    /// the ground but passes through Lowered(9.8f) on the body, so moving a row to another place
    /// means revisiting its offset. The name force_bow_{smash_a,smash_b} yields
    /// skill/china/force_bow_smash_a.efp and skill/china/force_bow_smash_b.efp with the same Wind
    /// tip. The critical pair needs its own row because a row has one list of parts for all its
    /// names, and that pair is Red.
    /// </summary>
    public static readonly Recipe[] All =
    [
        // Forces that surround a body
        Loop("skill/china/cold_ganggi_keep_a", Place.Ground, Mantles.Coil(Ice, Carried.Wisp, strong: false)),
        Loop("skill/china/cold_ganggi_keep_b", Place.Ground, Mantles.Coil(Ice, Carried.Wisp, strong: true)),
        Loop("skill/china/fire_ganggi_keep_a", Place.Ground, Mantles.Coil(Fire, Carried.Flame, strong: false)),
        Loop("skill/china/fire_ganggi_keep_b", Place.Ground, Mantles.Coil(Fire, Carried.Flame, strong: true)),
        Loop("skill/china/cold_bingbyeok_keep_a", Place.Ground, Mantles.IceWall(Ice)),
        Loop("skill/china/fire_hwabyeok_keep_a", Place.Ground, Mantles.FireWall(Fire)),
        Loop("skill/china/sword_shield_keep_a", Place.Ground, Mantles.Guard(Water)),
        Loop("skill/china/spear_shield_keep_a", Place.Ground, Mantles.Whirl(Steel)),
        Loop("skill/china/lightning_assist_motion_wait_a", Place.Ground, [.. Circles.Cast(Lightning), .. Gatherings.Arcs(Lightning)]),
        Once("skill/china/lightning_gwantong_effect_a", Place.Ground, Blessings.Struck(Lightning)),
        Once("hiteffect/hit_4_cold_assist_b", Place.Hit, ElementHits.Lightning(Ice)),

        // Water heals and weakens
        Once("skill/china/water_hpheal_effect_a", Place.Ground, Waters.Spring(Water)),
        Once("skill/china/water_hpheal_effect_b", Place.Body, Waters.Spring(Water).Lowered(9.8f)),
        Loop("skill/china/water_hpheal_line_a", Place.Flying, Waters.Orb(Water)),
        Once("skill/china/water_cureall_effect_a", Place.Ground, Waters.Cleansing(Water, Poison)),
        Once("skill/china/water_harmony_effect_a", Place.Ground, Waters.Sanctuary(Water)),
        Once("skill/china/water_juhwa_motion_a", Place.Ground, Waters.Spring(Water, "drop", 1)),
        Loop("skill/china/water_juhwa_shot_a", Place.Flying, Carried.Bolt(Water, Carried.Drop).Backwards()),
        Once("skill/china/water_juhwa_hit_a", Place.Body, Waters.Cage(Water)),

        // What sword, spear, bow and force send out
        Loop("skill/china/geomgi_shoot_a", Place.Flying, Carried.Wave(Water).Backwards()),
        Loop("skill/china/geomgi_shoot_d", Place.Flying, Carried.Wave(Holy).Sized(1.5f).Backwards()),
        Once("hiteffect/geomgi_hit_a", Place.Hit, WeaponHits.CutHit(Water, 1.5f)),
        Loop("skill/china/cold_gigongsul_ice_{a,b}", Place.Flying, Carried.Icicle(Ice).Backwards()),
        Once("hiteffect/cold_gigongjang_hit_a", Place.Hit, ElementHits.Ice(Ice)),
        Loop("skill/china/mirage_bow_normal", Place.Flying, Carried.Shaft(Steel)),
        Loop("skill/china/mirage_bow_fire", Place.Flying, Carried.Shaft(Fire)),
        Loop("skill/china/force_bow_{smash_a,smash_b}", Place.Flying, Carried.Tip(Wind)),
        Loop("skill/china/force_bow_{critical_a,critical_b}", Place.Flying, Carried.Tip(Red)),
        Loop("skill/china/force_bow_area_a", Place.Flying, Carried.Tip(Holy).Sized(1.3f)),
        Once("skill/china/spear_pierce_shoot_{a,b}", Place.Body, Carried.Thrust(Holy).Lowered(10.5f)),
        Once("skill/china/spear_roundarea_shoot_{a,d}", Place.Body, Circles.Round(Steel)),
        Once("skill/china/sword_knockdown_wait_{a,b}", Place.Body, WeaponHits.Gather(Steel)),
        Once("hiteffect/hit_1_cut_split", Place.Hit, WeaponHits.Split(Steel)),
        Once("hiteffect/hit_1_pierce_{smash,chain,critical}", Place.Hit, WeaponHits.Pierce(Steel)),
        Once("hiteffect/hit_4_dust_a", Place.Ground, ElementHits.Dust(Earth)),
    ];
}
