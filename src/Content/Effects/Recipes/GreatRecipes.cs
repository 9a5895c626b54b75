/*
 * Binds each mastery's last skill to one large composition from GreatArms, GreatForces or
 * GreatVoices. Recipes.All takes these rows in just before the boss rows, and each name gives
 * exactly one .efp path because none has braces.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>The last skill of each mastery. All of them start on the ground, in the middle of what they strike or bless.</summary>
static class GreatRecipes
{
    /// <summary>
    /// The parts bypass the lift that Recipe.Effects gives to Place.Hit, so their builders must
    /// measure height from the ground. Palette order matters where several are passed: Rift takes
    /// Earth before Fire, FallingStar takes Fire before Earth.
    /// </summary>
    public static readonly Recipe[] All =
    [
        Once("skill/own_great_sword", Place.Ground, GreatArms.Swords(Water)),
        Once("skill/own_great_spear", Place.Ground, GreatArms.Spears(Holy)),
        Once("skill/own_great_bow", Place.Ground, GreatArms.Arrows(Wind)),
        Once("skill/own_great_cold", Place.Ground, GreatForces.IceAge(Ice)),
        Once("skill/own_great_lightning", Place.Ground, GreatForces.Thunder(Lightning)),
        Once("skill/own_great_fire", Place.Ground, GreatForces.Phoenix(Fire)),
        Once("skill/own_great_water", Place.Ground, GreatForces.WaterLily(Water)),
        Once("skill/own_great_warrior", Place.Ground, GreatArms.Rift(Earth, Fire)),
        Once("skill/own_great_wizard", Place.Ground, GreatForces.FallingStar(Fire, Earth)),
        Once("skill/own_great_rogue", Place.Ground, GreatArms.Night(Dark)),
        Once("skill/own_great_warlock", Place.Ground, GreatVoices.Eclipse(Dark)),
        Once("skill/own_great_bard", Place.Ground, GreatVoices.Choir(Wind, Water, Dream, Rose, Red, Holy, Life)),
        Once("skill/own_great_cleric", Place.Ground, GreatVoices.Seraph(Holy)),
    ];
}
