using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>Wizards and warlocks. The game knows these names and moves, sizes or multiplies what they show.</summary>
static class WestRecipes
{
    public static readonly Recipe[] All =
    [
        // Fire
        Loop("skill/europe/wizard_fire_bolt_b", Place.Flying, Carried.Bolt(Fire, Carried.Flame)),
        Once("skill/europe/wizard_fire_bolt_hit_b", Place.Ground, Areas.Falling(Fire, null, burns: "flame")),
        Loop("skill/europe/wizard_fire_blow_{a,b}", Place.Hand, Carried.Stream(Fire, Carried.Flame)),
        Loop("skill/europe/wizard_fire_trap_a", Place.Ground, Circles.Cast(Fire)),
        Once("skill/europe/wizard_fire_trap_hit_a", Place.Ground, Areas.Outburst(Fire, 62)),

        // Cold
        Once("skill/europe/wizard_cold_snow_{a,b}", Place.Ground, Areas.Falling(Ice, "shard", ground: "frost", grows: "crystals")),
        Once("skill/europe/wizard_cold_invisible_a", Place.Ground, ElementHits.Vanish(Ice)),

        // Earth
        Once("skill/europe/wizard_earth_barrier_a", Place.Ground, Circles.Nova(Earth, "rock_a")),
        Loop("skill/europe/wizard_earth_barrier_keep_{a,b}", Place.Body, Circling.Boulders(Earth).Lowered(9.8f)),
        Once("skill/europe/wizard_earth_ground_a", Place.Ground, Circles.Nova(Earth, "rock_a")),
        Once("skill/europe/wizard_earth_shock_{a,b}", Place.Ground, Circles.Nova(Earth, "rock_a")),

        // Lightning
        Loop("skill/europe/skill_cast_foot_lighting_a", Place.Ground, [.. Circles.Cast(Lightning), .. Gatherings.Arcs(Lightning)]),
        Loop("skill/europe/wizard_light_lighting_c", Place.Flying, Carried.Bolt(Lightning, Carried.Arc)),
        Once("skill/europe/wizard_light_charged_{a,b}", Place.Body, Areas.Storm(Lightning).Lowered(10)),
        Once("skill/europe/wizard_light_shock_{a,b}", Place.Body, Circles.Nova(Lightning).Lowered(10)),
        Loop("skill/europe/wizard_light_control_loop_a", Place.Ground, Blessings.Orbit(Rose)),
        Once("skill/europe/wizard_light_control_apply_a", Place.Ground, Blessings.Rising(Rose, "heart")),
        Once("hiteffect/hit_4_{spirit,break}_a", Place.Hit, ElementHits.Lightning(Lightning, 1.2f)),

        // The warlock's curses
        Once("skill/europe/warlock_dark_blaze_b", Place.Body, Circles.Nova(Dark).Lowered(5)),
        Once("skill/europe/warlock_dark_toxin_b", Place.Body, Circles.Nova(Poison).Lowered(5)),
        Once("skill/europe/warlock_dark_decadent_b", Place.Body, Circles.Nova(Blood).Lowered(5)),
        Once("skill/europe/warlock_raze_{a,b,c,d,e}", Place.Body, ElementHits.Dark(Dark).Lifted(4)),

        // What staffs and harps send without a spell
        Loop("skill/europe/skill_staff_base_{fire}", Place.Flying, Carried.Bolt(Fire, Carried.Flame)),
        Loop("skill/europe/skill_staff_base_{holy}", Place.Flying, Carried.Bolt(Holy, Carried.Streak)),
        Loop("skill/europe/skill_staff_base_{dark}", Place.Flying, Carried.Bolt(Dark, Carried.Wisp)),
        Loop("skill/europe/skill_harp_base", Place.Flying, Carried.Tone(Wind)),
    ];
}
