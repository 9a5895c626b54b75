using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>The last skill of each mastery. All of them start on the ground, in the middle of what they strike or bless.</summary>
static class GreatRecipes
{
    public static readonly Recipe[] All =
    [
        Once("skill/own_great_sword", Place.Ground, Circles.Whirl(Water)),
        Once("skill/own_great_spear", Place.Ground, Circles.Pillar(Holy, feathers: false)),
        Once("skill/own_great_bow", Place.Ground, Areas.Falling(Wind, null)),
        Once("skill/own_great_cold", Place.Ground, Areas.Falling(Ice, "shard", 34, 9, "frost", "crystals")),
        Once("skill/own_great_lightning", Place.Ground, Areas.Storm(Lightning)),
        Once("skill/own_great_fire", Place.Ground, Areas.Outburst(Fire, 50)),
        Once("skill/own_great_water", Place.Ground, Circles.Pillar(Water)),
        Once("skill/own_great_warrior", Place.Ground, Circles.Nova(Earth, "rock_a")),
        Once("skill/own_great_wizard", Place.Ground, Areas.Falling(Fire, null, 30, 9, burns: "flame")),
        Once("skill/own_great_rogue", Place.Ground, Circles.Whirl(Dark)),
        Once("skill/own_great_warlock", Place.Ground, Circles.Nova(Dark)),
        Once("skill/own_great_bard", Place.Ground, Circles.Pillar(Wind)),
        Once("skill/own_great_cleric", Place.Ground, Circles.Pillar(Holy, "seal")),
    ];
}
