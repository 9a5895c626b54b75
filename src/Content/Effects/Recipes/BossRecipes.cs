/*
 * Lists the effects of the bosses, grouped by boss, in a table that pairs each path with a place
 * and its pieces. Most pieces come from Menaces with a colour and often a size; hits and flying
 * things reuse the builders for ordinary weapons and elements, enlarged by a factor or by Sized.
 * Where one builder is not enough, a row spreads the results of two into a single list.
 */
using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>The great bosses, to be read from afar.</summary>
static class BossRecipes
{
    /// <summary>
    /// The last word of a path does not settle the place: rows ending in hit use Hit, Ground or
    /// Body, so each row has to state its own. Loop is used for the curse on a body and for the two
    /// flying shots; the other rows play once. None of these paths contains a word that the
    /// player's FamilyOf looks for, not even the one with hwan, since the word there is
    /// system_hwan, so no family rules apply to them.
    /// </summary>
    public static readonly Recipe[] All =
    [
        // The tiger woman
        Once("monster/skill_tigerwoman_howling", Place.Ground, Menaces.Roar(Dark, 34, "claws")),
        Once("monster/skill_tigerwoman_curse_motion", Place.Body, Menaces.Gathering(Dark, Carried.Wisp)),
        Loop("monster/skill_tigerwoman_curse_hit", Place.Body, Menaces.Curse(Dark)),

        // The three-headed hound
        Once("monster/eu/dust/dust_kerberos_ac1_hit", Place.Ground, Menaces.Paw(Earth)),
        Once("monster/eu/skill/skill_kerberos_ac2_fire_spray", Place.Body, Menaces.Breath(Fire, Carried.Flame)),
        Once("monster/eu/skill/skill_kerberos_ac2_hit", Place.Hit, ElementHits.Fire(Fire, 1.5f)),
        Once("monster/eu/skill/skill_kerberos_ac3_stone_s_break", Place.Ground, Menaces.Rock(Earth, Fire, falls: false)),

        // Ivy
        Once("monster/eu/skill/skill_ivy_ac2_wield_arm", Place.Body, Menaces.Vines(Life)),
        Once("monster/eu/skill/skill_ivy_ac4_drake_wind_force", Place.Ground, Menaces.Gale(Life, Wind, "leaf", 36)),
        Once("monster/eu/skill/skill_ivy_ac5_hwan_absorption", Place.Body,
            [.. Waves.Drain(Life, 30, 14), .. Menaces.Gathering(Life, Carried.Streak)]),

        // The lord of sandstorms
        Once("monster/skill_uruchi_howling", Place.Ground, Menaces.Roar(Sand, 40, "rays", 26)),
        Once("monster/skill_uruchi_sandstorm_shot", Place.Ground, Menaces.Sandstorm(Sand, 30)),
        Loop("monster/skill_uruchi_swordforce_shot", Place.Flying, Carried.Wave(Holy).Sized(1.8f)),
        Once("monster/skill_uruchi_swordforce_hit", Place.Hit, WeaponHits.CrossedCuts(Holy, 2)),
        Once("monster/skill_uruchi_swordforce_dust", Place.Ground, Menaces.Paw(Sand)),

        // The lady of ice
        Once("monster/skill_isyutaru_wand_motion", Place.Body, Menaces.Gathering(Ice, Carried.Shard)),
        Loop("monster/skill_isyutaru_wand_shot", Place.Flying, Carried.Icicle(Ice).Sized(1.7f)),
        Once("monster/skill_isyutaru_wand_hit", Place.Hit, [.. ElementHits.Ice(Ice), .. WeaponHits.Spark(Ice, 1.5f, 12, heavy: true)]),
        Once("monster/skill_isyutaru_icearea_motion", Place.Ground, Menaces.Gale(Ice, Ice, "frost", 34)),
        Once("monster/skill_isyutaru_icearea_shot", Place.Ground, Menaces.Spikes(Ice, 26, "peaks", "shard", "frost")),
        Once("monster/skill_isyutaru_icestorm_shot", Place.Body, Menaces.Hail(Ice)),
        Once("monster/skill_isyutaru_icestorm_hit", Place.Ground, Menaces.Shattered(Ice)),

        // The lord of bones
        Once("monster/skill_bonelord_act1_fire_ready", Place.Ground, Menaces.Eruption(Fire, 34, "skull")),
        Once("monster/skill_bonelord_attack02_hit", Place.Ground, Menaces.Spikes(Bone, 27, "spears", "rock_b", "crack")),

        // The demon
        Once("monster/rm_tahomet_spell_ready", Place.Ground, Menaces.Eruption(Rage, 38, "gaze")),
        Once("monster/rm_tahomet_stone_dust", Place.Ground, Menaces.Rock(Earth, Rage, falls: true)),
    ];
}
