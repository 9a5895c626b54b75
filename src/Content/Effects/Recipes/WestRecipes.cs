/*
 * Pairs the names of wizard and warlock skills, and the plain shots of staffs and harps, with
 * their looks. Numbered supplies many of the wizard shapes, Curses the warlock's, and Carried the
 * missiles. Recipes.All takes the rows in after the eastern ones, and Recipe.Effects turns each
 * into a single effect, since no name here has braces. Names ending in a and b mostly keep
 * separate rows because their arguments differ, often only in the strong flag, and one row can
 * hold only one list of parts.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>Wizards and warlocks. The game knows these names and moves, sizes or multiplies what they show.</summary>
static class WestRecipes
{
    /// <summary>
    /// Offsets bind only to the builder they follow: in wizard_light_control_apply_a, Lifted(9)
    /// raises the Drain parts and leaves the Rising parts alone. The Blight rows sit at Place.Body
    /// and pass through Lowered(5), whereas TrickRecipes uses Blight on the ground without it. Both
    /// Hit rows combine two builders, and Recipe.Effects lifts the joined list by 2. The raze rows
    /// are told apart by palette and symbol together: a and c are both Dark, a and e both carry the
    /// shield, so changing either value can make two curses look alike. The fire trap loops with
    /// 26, and its outburst is a separate Once row with 62.
    /// </summary>
    public static readonly Recipe[] All =
    [
        // Fire
        Loop("skill/europe/wizard_fire_bolt_b", Place.Flying, Numbered.Meteor(Fire)),
        Once("skill/europe/wizard_fire_bolt_hit_b", Place.Ground, Numbered.MeteorStrike(Fire, Earth)),
        Loop("skill/europe/wizard_fire_blow_a", Place.Hand, Numbered.Blow(Fire, strong: false)),
        Loop("skill/europe/wizard_fire_blow_b", Place.Hand, Numbered.Blow(Fire, strong: true)),
        Loop("skill/europe/wizard_fire_trap_a", Place.Ground, Curses.Trap(Fire, "flame", film: true, 26)),
        Once("skill/europe/wizard_fire_trap_hit_a", Place.Ground, Areas.Outburst(Fire, 62)),

        // Cold
        Once("skill/europe/wizard_cold_snow_a", Place.Ground, Numbered.SnowWind(Ice)),
        Once("skill/europe/wizard_cold_snow_b", Place.Body, Numbered.Blizzard(Ice)),
        Once("skill/europe/wizard_cold_invisible_a", Place.Ground, Numbered.IntoIce(Ice)),

        // Earth
        Once("skill/europe/wizard_earth_barrier_a", Place.Ground, Numbered.StonesRise(Earth)),
        Loop("skill/europe/wizard_earth_barrier_keep_a", Place.Body, Numbered.StoneGuard(Earth, strong: false)),
        Loop("skill/europe/wizard_earth_barrier_keep_b", Place.Body, Numbered.StoneGuard(Earth, strong: true)),
        Once("skill/europe/wizard_earth_ground_a", Place.Ground, Numbered.Stamp(Earth)),
        Once("skill/europe/wizard_earth_shock_a", Place.Ground, Numbered.Quake(Earth, Fire, strong: false)),
        Once("skill/europe/wizard_earth_shock_b", Place.Ground, Numbered.Quake(Earth, Fire, strong: true)),

        // Lightning
        Loop("skill/europe/skill_cast_foot_lighting_a", Place.Ground, Numbered.LightningCircle(Lightning)),
        Loop("skill/europe/wizard_light_lighting_c", Place.Flying, Carried.Bolt(Lightning, Carried.Arc)),
        Once("skill/europe/wizard_light_charged_a", Place.Body, Numbered.Charged(Lightning, strong: false)),
        Once("skill/europe/wizard_light_charged_b", Place.Body, Numbered.Charged(Lightning, strong: true)),
        Once("skill/europe/wizard_light_shock_a", Place.Body, Numbered.Dread(Lightning, strong: false)),
        Once("skill/europe/wizard_light_shock_b", Place.Body, Numbered.Dread(Lightning, strong: true)),
        Loop("skill/europe/wizard_light_control_loop_a", Place.Ground, Mantles.Coil(Red, Carried.Drop, strong: false)),
        Once("skill/europe/wizard_light_control_apply_a", Place.Ground, [.. Blessings.Rising(Red, "drop"), .. Waves.Drain(Red, 9, 0).Lifted(9)]),
        Once("hiteffect/hit_4_spirit_a", Place.Hit, [.. ElementHits.Lightning(Lightning), .. ElementHits.Dark(Lightning, 0.8f)]),
        Once("hiteffect/hit_4_break_a", Place.Hit, [.. ElementHits.Lightning(Lightning, 1.3f), .. WeaponHits.CrossedCuts(Lightning, 1.2f)]),

        // The warlock's curses
        Once("skill/europe/warlock_dark_blaze_b", Place.Body, Curses.Blight(Dark, "flame", film: true).Lowered(5)),
        Once("skill/europe/warlock_dark_toxin_b", Place.Body, Curses.Blight(Poison, "bubble", film: false).Lowered(5)),
        Once("skill/europe/warlock_dark_decadent_b", Place.Body, Curses.Blight(Blood, "skull", film: false).Lowered(5)),
        Once("skill/europe/warlock_raze_a", Place.Body, Curses.Weight(Dark, "shield")),
        Once("skill/europe/warlock_raze_b", Place.Body, Curses.Weight(Dream, "claws")),
        Once("skill/europe/warlock_raze_c", Place.Body, Curses.Weight(Dark, "mask")),
        Once("skill/europe/warlock_raze_d", Place.Body, Curses.Weight(Poison, "skull")),
        Once("skill/europe/warlock_raze_e", Place.Body, Curses.Weight(Red, "shield")),

        // What staffs and harps send without a spell
        Loop("skill/europe/skill_staff_base_fire", Place.Flying, Carried.Bolt(Fire, Carried.Flame).Sized(0.7f)),
        Loop("skill/europe/skill_staff_base_holy", Place.Flying, Carried.Bolt(Holy, Carried.Streak).Sized(0.7f)),
        Loop("skill/europe/skill_staff_base_dark", Place.Flying, Carried.Bolt(Dark, Carried.Wisp).Sized(0.7f)),
        Loop("skill/europe/skill_harp_base", Place.Flying, Carried.Tone(Wind).Sized(0.75f)),
    ];
}
