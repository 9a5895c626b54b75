/*
 * Supplies what skills hold in the hand, throw or drop on an area, with a few effects at the head
 * and body. Carried makes most of the parts: Hand, Edge, Kindle and Bolt each combine a palette
 * with a motif such as Carried.Flame or Carried.Shard, so one element keeps the same motif from
 * hand to missile. Areas, Fetters and Waves serve the wider effects. Recipes.All takes the rows in
 * after the body rows, and Recipe.Effects gives all paths of a row the same emitter array, so
 * names can share a row only when their parts, place and looping agree.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>What skills send out.</summary>
static class SkillRecipes
{
    /// <summary>
    /// That is why own_bolt_fire and wizard_fire_bolt_a stand apart, since only the second goes
    /// through Backwards, while the two lightning bolts share a row. For mirage_bow_critical, the
    /// with expression copies each Shaft part and replaces its whole Pos: Z becomes -9.5, X and Y
    /// take their defaults, and any offset Shaft had set is dropped. That Select is lazy and runs
    /// when Recipe.Effects spreads Parts into an array. Paths expands only the first pair of
    /// braces, so a second group in one name would stay in the path as plain text; alternatives
    /// must be listed in full inside one pair.
    /// </summary>
    public static readonly Recipe[] All =
    [
        Loop("skill/{own_hand_fire,china/fire_gigongta_motion_a,europe/skill_cast_firebolt_motion_shoot}", Place.Hand,
            Carried.Hand(Fire, Carried.Flame)),
        Loop("skill/{own_hand_ice,china/cold_gigongta_motion_a}", Place.Hand, Carried.Hand(Ice, Carried.Shard)),
        Loop("skill/{own_hand_lightning,europe/skill_cast_lighting_motion_shoot}", Place.Hand, Carried.Hand(Lightning, Carried.Arc)),
        Loop("skill/china/bow_range_motion_b", Place.Hand, Carried.Hand(Wind, Carried.Streak)),
        Loop("skill/europe/rog_crossbow_{power_motion_ready,powerup}", Place.Hand, Carried.Hand(Wind, Carried.Streak, 0.5f)),
        Loop("skill/own_imbue_fire", Place.Hand, Carried.Edge(Fire, Carried.Flame)),
        Loop("skill/own_imbue_ice", Place.Hand, Carried.Edge(Ice, Carried.Wisp)),
        Loop("skill/own_imbue_lightning", Place.Hand, Carried.Edge(Lightning, Carried.Arc)),
        Loop("skill/own_gleam_steel", Place.Hand, Carried.Edge(Steel, Carried.Streak)),
        Once("skill/own_kindle_fire", Place.Hand, Carried.Kindle(Fire, Carried.Flame)),
        Once("skill/own_kindle_ice", Place.Hand, Carried.Kindle(Ice, Carried.Shard)),
        Once("skill/own_kindle_lightning", Place.Hand, Carried.Kindle(Lightning, Carried.Arc)),
        Once("skill/own_thrust", Place.Ground, Carried.Thrust(Holy)), Once("skill/own_flock", Place.Ground, Carried.Flock(Red)),
        Loop("skill/own_lance", Place.Flying, Carried.Lance(Holy)),
        Loop("skill/own_anger", Place.Head, HeadStates.Circling(Red, "glint", 3, 3.4f, 4)),
        Loop("skill/own_bolt_fire", Place.Flying, Carried.Bolt(Fire, Carried.Flame)),
        Loop("skill/europe/wizard_fire_bolt_a", Place.Flying, Carried.Bolt(Fire, Carried.Flame).Backwards()),
        Loop("skill/china/fire_gigongsul_fire_d", Place.Flying, Carried.Dragon(Fire).Backwards()),
        Loop("skill/own_bolt_ice", Place.Flying, Carried.Bolt(Ice, Carried.Shard)),
        Loop("skill/{europe/wizard_cold_bolt_a,china/cold_gigongjang_shot_b}", Place.Flying, Carried.Bolt(Ice, Carried.Shard).Backwards()),
        Loop("skill/{own_bolt_lightning,europe/wizard_light_bolt_a}", Place.Flying, Carried.Bolt(Lightning, Carried.Arc)),
        Loop("skill/{own_bolt_earth,europe/wizard_earth_bolt_a}", Place.Flying, Carried.Bolt(Earth, Carried.Rock)),
        Loop("skill/{own_bolt_dark,china/mirage_blackeagle}", Place.Flying, Carried.Bolt(Dark, Carried.Wisp)),
        Loop("skill/{own_bolt_wind,china/force_bow_chain_b,china/force_bow_gwantong_a,china/bow_bird_a}", Place.Flying,
            Carried.Bolt(Wind, Carried.Streak)),
        Loop("skill/europe/warlock_blood_bolt_a", Place.Flying, Carried.Bolt(Red, Carried.Drop)),
        Loop("skill/own_bolt_water", Place.Flying, Carried.Bolt(Water, Carried.Drop)),
        Loop("skill/{own_arrow_wind,china/mirage_bow_chain}", Place.Flying, Carried.Shaft(Wind)),
        Loop("skill/china/mirage_bow_critical", Place.Flying,   // the game hangs it behind the arrow, turned round
            Carried.Shaft(Wind).Select(part => part with { Pos = new(Z: -9.5f) })),
        Loop("skill/own_bolt_song", Place.Flying, Carried.Tone(Wind)),
        Loop("skill/own_bolt_lullaby", Place.Flying, Carried.Tone(Dream)),
        Loop("skill/own_boulder", Place.Flying, Carried.Boulder(Earth)),
        Loop("skill/own_bolt_holy", Place.Flying, Carried.Bolt(Holy, Carried.Streak)),
        Once("skill/own_ground_fire", Place.Ground, Areas.Falling(Fire, null, burns: "flame")),
        Once("skill/own_outburst_powder", Place.Ground, Areas.Outburst(Fire, 34)),
        Once("skill/china/{cold_gigongsul_hit_b,cold_bingpan_motion_a,cold_bingpan_motion_b}", Place.Ground,
            Areas.Falling(Ice, "shard", ground: "frost", grows: "crystals")),
        Loop("skill/china/cold_bingpan_{ice,ice_b}", Place.Ground, Fetters.Sheet(Ice)),
        Once("skill/europe/wizard_cold_manadrain_a", Place.Body, Waves.Drain(Water, 9, 5)),
        Once("skill/europe/wizard_cold_manadrain_b", Place.Body, Waves.Drain(Water, 30, 10)),
        Once("skill/europe/wizard_fire_detect_a", Place.Body, Waves.Search(Holy, 45, 9.8f)),
        Once("skill/europe/wizard_light_lighting_b", Place.Ground, Areas.Storm(Lightning)),
    ];
}
