/*
 * Gathers the looks of skills that do more than strike, such as traps, songs, disguises, wards and
 * focused energy. It mostly reuses builders from elsewhere, among them Curses, Mantles, Blessings
 * and Carried, and adds special shapes from Tricks. Recipes.All places the rows between the
 * western and the great skills. No name here has braces, so each row yields exactly one .efp path.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>Traps, songs, disguises, shields against magic: what skills do besides striking.</summary>
static class TrickRecipes
{
    /// <summary>
    /// Only own_charm, own_chord and own_thorns are Hit rows and receive the lift of 2 from
    /// Recipe.Effects. Both Ward rows pass a negative amount to Lowered, the opposite sense to the
    /// positive amounts used for body effects in other tables, so the minus sign must stay. Some
    /// looks are shared across tables: own_pillar_fire uses the same Blaze(Fire) as own_blaze_fire
    /// in MagicRecipes, so editing Blaze changes both. The focus rows reuse Carried.Hand at 1.3f
    /// but are marked Flying rather than Hand. A trap's waiting state is a Loop, its burst a
    /// separate Once.
    /// </summary>
    public static readonly Recipe[] All =
    [
        Loop("skill/own_trap_poison", Place.Ground, Curses.Trap(Poison, "bubble", film: false, 19)),
        Loop("skill/own_trap_powder", Place.Ground, Curses.Trap(Steel, "glint", film: false, 17)),
        Once("skill/own_trapburst_poison", Place.Ground, Curses.Blight(Poison, "bubble", film: false, 30, 1.05f)),
        Once("skill/own_forget", Place.Ground, Tricks.Forget(Dream)),
        Once("skill/own_eye_wind", Place.Ground, Tricks.HawksEye(Wind)),
        Once("skill/own_disguise", Place.Ground, Tricks.Disguise(Life, Stone)),
        Loop("skill/own_buff_disguise", Place.Ground, Tricks.InLeaves(Life)),
        Loop("skill/own_wings_gold", Place.Ground, Blessings.Winged(Holy)),
        Loop("skill/own_song_noise", Place.Ground, [.. Circling.Song(Dream), .. Tricks.Noise(Dream)]),
        Once("skill/own_pulse_mana", Place.Ground, Blessings.Rising(Water, "note")),
        Once("hiteffect/own_charm", Place.Hit, Tricks.Charm(Rose)),
        Once("hiteffect/own_chord", Place.Hit, Tricks.Chord(Wind)),
        Once("skill/own_field_dark", Place.Ground, Curses.Blight(Dark, "flame", film: true, 24, 3)),
        Loop("skill/own_buff_mana", Place.Ground, Mantles.Orbs(Water, "bubble")),
        Once("skill/own_ward_mana", Place.Ground, Blessings.Ward(Water).Lowered(-9)),
        Loop("skill/own_buff_thorns", Place.Ground, Mantles.Thorns(Life, Root)),
        Once("hiteffect/own_thorns", Place.Hit, WeaponHits.Spark(Life, 1.2f, 10, heavy: true)),
        Loop("skill/own_buff_drain", Place.Ground, Mantles.Orbs(Dark, "skull", -110)),
        Loop("skill/own_buff_shieldfire", Place.Ground, [.. Circling.Shields(Fire), .. Auras.Tongues(Fire, Ways.Feet)]),
        Once("skill/own_flare_fire", Place.Ground, Blessings.Ward(Fire).Lowered(-9)),
        Once("skill/own_wave_earth", Place.Ground, Tricks.Furrow(Earth)),
        Once("skill/own_gather_sword", Place.Ground, Tricks.Strength(Water)),
        Once("skill/own_gather_fire", Place.Ground, Tricks.Strength(Fire)),
        Loop("skill/own_return_sword", Place.Flying, Carried.Sword(Holy)),
        Loop("skill/own_focus_fire", Place.Flying, Carried.Hand(Fire, Carried.Flame, 1.3f)),
        Loop("skill/own_focus_ice", Place.Flying, Carried.Hand(Ice, Carried.Shard, 1.3f)),
        Loop("skill/own_focus_lightning", Place.Flying, Carried.Hand(Lightning, Carried.Arc, 1.3f)),
        Loop("skill/own_focus_earth", Place.Flying, Carried.Hand(Earth, Carried.Rock, 1.3f)),
        Loop("skill/own_focus_dark", Place.Flying, Carried.Hand(Dark, Carried.Wisp, 1.3f)),
        Loop("skill/own_focus_holy", Place.Flying, Carried.Hand(Holy, Carried.Streak, 1.3f)),
        Once("skill/own_pillar_fire", Place.Ground, Blessings.Blaze(Fire)),
        Once("skill/own_pillar_ice", Place.Ground, Tricks.IcePillar(Ice)),
        Once("skill/own_pillar_lightning", Place.Ground, Blessings.Struck(Lightning)),
    ];
}
