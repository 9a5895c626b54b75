/*
 * Assigns a look to each blow, from plain weapon sparks to elemental bursts and bleeding.
 * WeaponHits and ElementHits build the parts from a palette plus optional size, count or weight,
 * and the rows store them with the name and place. Recipes.All puts this table first. When
 * Recipe.Effects runs, it lifts the parts of the Hit rows by 2, while the Slash rows keep the
 * height their builder gave them. All rows are made with Once, so none is marked as looping.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>Hits by weapons and elements.</summary>
static class HitRecipes
{
    /// <summary>
    /// Braces may enclose whole paths: in the hit_3_bowcritical row the opening brace is at index
    /// 0, which Paths still counts as a brace, so the prefix is empty and the variants become two
    /// complete paths in different folders. Variants are split at commas without trimming, so a
    /// space after a comma would end up in the path. Rows such as own_cut_earth spread two builders
    /// into one list, and the lift of 2 then applies to both. Palette and builder are chosen
    /// independently: the three hit_4_hwan rows all use the Fire shape at 1.1f and differ only in
    /// Rage, BlueRage or Rose.
    /// </summary>
    public static readonly Recipe[] All =
    [
        // Weapons
        Once("hiteffect/hit_3_{normal,hand}", Place.Hit, WeaponHits.Spark(Steel)),
        Once("hiteffect/hit_3_critical", Place.Hit, WeaponHits.Spark(Steel, 1.25f, 10, heavy: true)),
        Once("hiteffect/hit_3_bow", Place.Hit, WeaponHits.Spark(Wind, 0.9f, 6)),
        Once("{hiteffect/hit_3_bowcritical,skill/europe/rog_crossbow_power_motion_shoot}", Place.Hit, WeaponHits.Spark(Wind, 1.2f, 9, heavy: true)),
        Once("hiteffect/hit_1_cut_critical", Place.Hit, WeaponHits.CrossedCuts(Steel, 1.1f)),
        Once("hiteffect/hit_1_cut_chain", Place.Hit, WeaponHits.CutHit(Steel, 1.5f, "arc_rising")),
        Once("hiteffect/hit_1_cut_smash", Place.Hit, WeaponHits.CutHit(Holy, 1.25f)),
        Once("hiteffect/hit_1_cut_downattack", Place.Hit, WeaponHits.CutHit(Steel, 1.3f, "arc")),
        Once("battle/deco_force_{dagger,onehand}_cut", Place.Hit, WeaponHits.CutHit(Steel, 1.2f)),
        Once("battle/deco_force_twohand_cut", Place.Hit, WeaponHits.CutHit(Steel, 1.4f, "arc")),
        Once("hiteffect/own_cut_earth", Place.Hit, [.. WeaponHits.CutHit(Earth, 1.5f), .. ElementHits.Earth(Earth)]),
        Once("hiteffect/own_cut_poison", Place.Hit, WeaponHits.CutHit(Poison, 1.4f, "arc_rising")),
        Once("hiteffect/own_dream", Place.Hit, WeaponHits.Gather(Dream)),
        Once("hiteffect/own_mana", Place.Hit, WeaponHits.Gather(Water)),
        Once("hiteffect/own_break_steel", Place.Hit, [.. WeaponHits.CrossedCuts(Steel, 1.4f), .. WeaponHits.Spark(Steel, 1.6f, 12, heavy: true)]),
        Once("hiteffect/own_slash_steel", Place.Slash, WeaponHits.Slash(Steel)),
        Once("hiteffect/own_slash_fire", Place.Slash, WeaponHits.Slash(Fire)),
        Once("hiteffect/own_slash_ice", Place.Slash, WeaponHits.Slash(Ice)),
        Once("hiteffect/own_slash_lightning", Place.Slash, WeaponHits.Slash(Lightning)),
        Once("hiteffect/own_slash_dark", Place.Slash, WeaponHits.Slash(Dark)),
        Once("system/ch_blocking", Place.Hit, WeaponHits.Spark(Water, 0.8f, 6)),
        Once("hiteffect/hit_2_redblood", Place.Hit, WeaponHits.Splatter(Blood)),
        Once("hiteffect/hit_2_redblood_down", Place.Hit, WeaponHits.Splatter(Blood, 1.25f)),
        Once("hiteffect/own_burst_blood", Place.Hit, [.. ElementHits.Dark(Red, 0.9f), .. WeaponHits.Splatter(Blood, 1.3f)]),
        Once("hiteffect/hit_2_ice", Place.Hit, WeaponHits.Splatter(Water)),

        // Elements
        Once("hiteffect/hit_4_fire_hit_{a,c}", Place.Hit, ElementHits.Fire(Fire)),
        Once("hiteffect/hit_4_fire_hit_d", Place.Hit, ElementHits.Fire(Fire, 1.3f)),
        Once("hiteffect/hit_4_cold_hit_a", Place.Hit, ElementHits.Ice(Ice)),
        Once("hiteffect/hit_4_lightning_{hit_a,attack_a}", Place.Hit, ElementHits.Lightning(Lightning)),
        Once("hiteffect/hit_4_lightning_attack_b", Place.Hit, ElementHits.Lightning(Lightning, 1.2f)),
        Once("hiteffect/hit_4_earth_hit_a", Place.Hit, ElementHits.Earth(Earth)),
        Once("hiteffect/hit_4_holy_hit_a", Place.Hit, WeaponHits.Spark(Holy, 1.4f, 12, heavy: true)),
        Once("hiteffect/hit_4_dark_hit_a", Place.Hit, ElementHits.Dark(Dark)),
        Once("hiteffect/hit_4_hwan", Place.Hit, ElementHits.Fire(Rage, 1.1f)),
        Once("hiteffect/hit_4_hwan2mode", Place.Hit, ElementHits.Fire(BlueRage, 1.1f)),
        Once("hiteffect/hit_4_hwan2linkmode", Place.Hit, ElementHits.Fire(Rose, 1.1f)),
        Once("battle/hwan_bws", Place.Hit, WeaponHits.Gather(Life)),
        Once("battle/hwan_rws", Place.Hit, WeaponHits.Gather(Holy)),
        Once("battle/hwan_v", Place.Hit, WeaponHits.Gather(Rose)),
    ];
}
