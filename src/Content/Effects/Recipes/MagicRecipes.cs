/*
 * Covers cures, potions, level-ups, teleports, casting circles and ground bursts, all anchored at
 * Place.Ground. Most looks come from a few shared builders: Blessings.Rising for cures and
 * potions, Circles.Cast for lasting signs and Circles.Nova for bursts, told apart by palette,
 * symbol and size. Recipes.All adds the rows after the state rows, and Recipe.Effects passes their
 * parts on without the lift it gives to hits. Because so many names lean on the same builders, a
 * change to one of them, or to its default arguments, shows in many effects at once.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>Cures, great moments and signs on the ground.</summary>
static class MagicRecipes
{
    /// <summary>
    /// Signs that stay while a cast lasts use Loop; moments and bursts use Once, so a row copied
    /// from one group to the other needs its factory changed too. Casting rows spread a circle and
    /// an element's extra into one list, as with Cast(Fire) and Tongues(Fire, Ways.Rim), and both
    /// share the row's single loop flag. Variants may contain slashes: skill/{own_cast_fire,...}
    /// and its europe variant reach skill/own_cast_fire.efp and
    /// skill/europe/skill_cast_foot_fire_a.efp. The own_word_gold row names size and time in order
    /// to skip the symbol and feathers, which keep Pillar's defaults.
    /// </summary>
    public static readonly Recipe[] All =
    [
        // Cures, potions
        Once("battle/status_cure_burn", Place.Ground, Blessings.Rising(Water, "drop")),
        Once("battle/status_cure_frostbite", Place.Ground, Blessings.Rising(Fire, "glint")),
        Once("battle/status_cure_eshock", Place.Ground, Blessings.Rising(Lightning, "glint")),
        Once("battle/status_cure_blind", Place.Ground, Blessings.Rising(Holy, "star")),
        Once("battle/status_cure_{poison,zombie}", Place.Ground, Blessings.Rising(Life, "leaf")),
        Once("system/{item_hpotion,item_charge_hp}", Place.Ground, Blessings.Rising(Red, "cross", 1.3f)),
        Once("system/{item_mpotion,item_charge_mp}", Place.Ground, Blessings.Rising(Water, "cross", 1.3f)),
        Once("system/{item_hgppotion,item_life}", Place.Ground, Blessings.Rising(Life, "cross", 1.3f)),
        Once("system/item_qt_hwan", Place.Ground, Blessings.Rising(Rose, "star", 1.3f)),
        Once("system/item_charge_damage_up", Place.Ground, Blessings.Rising(Fire, "star", 1.3f)),
        Once("system/item_charge_damage_down", Place.Ground, Blessings.Rising(Stone, "glint", 1.3f)),
        Once("skill/china/water_cure_effect_a", Place.Ground, Blessings.Rising(Water, "petal", 1.7f)),
        Once("skill/own_heal_green", Place.Ground, Blessings.Rising(Life)),
        Once("skill/own_heal_gold", Place.Ground, Blessings.Rising(Holy)),
        Once("skill/own_rise_wind", Place.Ground, Blessings.Rising(Wind, "leaf")),
        Once("skill/own_rise_steel", Place.Ground, Blessings.Rising(Steel, "star")),

        // Great moments
        Once("system/system_levelup", Place.Ground, KnownByName.LevelUp(Holy)),
        Once("system/system_{apear,tk_appear_summon}", Place.Ground, Circles.Pillar(Holy, "seal", false, 1.4f, 0.75f).InCallersColour()),
        Once("system/system_returnscroll_result", Place.Ground, Circles.Pillar(Dream, "rune", false, 1.5f, 0.9f)),
        Once("skill/china/water_resurrection_effect_a", Place.Ground, Waters.Rebirth(Water)),
        Once("skill/europe/cleric_resurrection_rebirth_a", Place.Ground, Blessings.Risen(Holy)),
        Once("skill/europe/wizard_light_teleport_a", Place.Ground, Circles.Pillar(Lightning, "seal", false, 1, 0.8f)),

        // Signs on the ground
        Loop("system/item_returnscroll", Place.Ground, KnownByName.ReturnScroll(Dream)),
        Loop("system/item_returnscroll_use", Place.Ground, Circles.Cast(Dream)),
        Loop("system/item_returnscroll_use_red", Place.Ground, Circles.Cast(Red)),
        Loop("system/item_returnscroll_use_green", Place.Ground, Circles.Cast(Life)),
        Loop("system/system_tount_mark_a", Place.Ground, Circles.Cast(Red, "seal", 0.7f)),
        Loop("skill/{europe/skill_cast_foot_fire_a,own_cast_fire}", Place.Ground, [.. Circles.Cast(Fire), .. Auras.Tongues(Fire, Ways.Rim)]),
        Loop("skill/{europe/skill_cast_foot_water_a,own_cast_ice}", Place.Ground, [.. Circles.Cast(Ice), .. Gatherings.Frost(Ice)]),
        Loop("skill/{europe/skill_cast_foot_earth_a,own_cast_earth}", Place.Ground, [.. Circles.Cast(Earth), .. Gatherings.Pebbles(Earth)]),
        Loop("skill/{europe/skill_cast_foot_light_a,own_cast_lightning}", Place.Ground, [.. Circles.Cast(Lightning), .. Gatherings.Arcs(Lightning)]),
        Loop("skill/europe/skill_cast_foot_dark_a", Place.Ground, [.. Circles.Cast(Dark, "seal"), .. Gatherings.Shades(Dark)]),
        Loop("skill/europe/skill_cast_foot_mental_a", Place.Ground, Circles.Cast(Rose, "seal")),
        Loop("skill/europe/skill_cast_foot_debuff_{01a,02b}", Place.Ground, Circles.Cast(Poison, "seal")),
        Loop("skill/own_cast_green", Place.Ground, [.. Circles.Cast(Life), .. Gatherings.Leaves(Life)]),
        Loop("skill/own_cast_wind", Place.Ground, [.. Circles.Cast(Wind), .. Gatherings.Leaves(Wind)]),
        Loop("skill/own_cast_steel", Place.Ground, [.. Circles.Cast(Steel), .. Gatherings.Rays(Steel)]),
        Loop("skill/europe/skill_cast_foot_holy_a", Place.Ground, [.. Circles.Cast(Holy), .. Gatherings.Rays(Holy)]),

        Once("skill/own_groundring_fire", Place.Ground, Circles.Nova(Fire)),
        Once("skill/own_blaze_fire", Place.Ground, Blessings.Blaze(Fire)),
        Once("skill/own_blaze_gold", Place.Ground, Blessings.Blaze(Holy)),
        Once("skill/own_curtain_fire", Place.Ground, Blessings.Curtain(Fire)),
        Once("skill/own_groundring_ice", Place.Ground, Circles.Nova(Ice, "shard")),
        Once("skill/own_groundring_lightning", Place.Ground, Circles.Nova(Lightning)),
        Once("skill/own_groundring_earth", Place.Ground, Circles.Nova(Earth, "rock_a")),
        Once("skill/own_groundring_steel", Place.Ground, Circles.Nova(Steel)),
        Once("skill/own_whirl_steel", Place.Ground, Circles.Whirl(Steel)),
        Once("skill/own_whirl_red", Place.Ground, Circles.Whirl(Red)),
        Once("skill/own_sweep_steel", Place.Ground, Circles.Sweep(Steel)),
        Once("skill/own_sweep_song", Place.Ground, Circles.Sweep(Wind)),
        Once("skill/own_judgment", Place.Ground, Circles.Pillar(Holy, "seal", feathers: false, 1.1f)),
        Once("skill/own_word_gold", Place.Ground, Circles.Pillar(Holy, size: 0.7f, time: 1.4f)),
        Once("skill/own_vanish", Place.Ground, ElementHits.Vanish(Stone)),
        Once("skill/own_wake_lightning", Place.Ground, Carried.Wake(Lightning)),
        Once("skill/own_rush", Place.Ground, Carried.Rush(Wind)),
        Once("skill/{own_groundring_dark,europe/warlock_dark_linkstun_a}", Place.Ground, Circles.Nova(Dark)),
    ];
}
