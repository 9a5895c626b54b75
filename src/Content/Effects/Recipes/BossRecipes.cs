using static EffectArt.Palettes;
using static EffectArt.Recipe;

namespace EffectArt;

/// <summary>The great bosses, to be read from afar. What announces a blow grows for most of its time and flares up at the end.</summary>
static class BossRecipes
{
    public static readonly Recipe[] All =
    [
        Once("monster/own_warning_{red}", Place.Ground, Circles.Nova(Red)),
        Once("monster/own_warning_{fire}", Place.Ground, Circles.Nova(Fire)),
        Once("monster/own_warning_{ice}", Place.Ground, Circles.Nova(Ice)),
        Once("monster/own_warning_{dark}", Place.Ground, Circles.Nova(Dark)),

        Once("monster/skill_tigerwoman_howling", Place.Ground, Circles.Nova(Dark)),
        Once("monster/skill_tigerwoman_curse_motion", Place.Body, ElementHits.Dark(Dark, 1.5f)),
        Loop("monster/skill_tigerwoman_curse_hit", Place.Body, ElementHits.Dark(Dark, 1.4f)),

        Once("monster/eu/dust/dust_kerberos_ac1_hit", Place.Ground, ElementHits.Earth(Earth).Lifted(8)),
        Loop("monster/eu/skill/skill_kerberos_ac2_fire_spray", Place.Body, Carried.Stream(Fire, Carried.Flame)),
        Once("monster/eu/skill/skill_kerberos_ac2_hit", Place.Hit, ElementHits.Fire(Fire, 1.4f)),
        Once("monster/eu/skill/skill_kerberos_ac3_stone_s_break", Place.Ground, ElementHits.Earth(Earth).Lifted(8)),

        Once("monster/eu/skill/skill_ivy_ac2_wield_arm", Place.Body, ElementHits.Dark(Life, 1.2f)),
        Once("monster/eu/skill/skill_ivy_ac4_drake_wind_force", Place.Ground, Circles.Nova(Life, "leaf")),
        Once("monster/eu/skill/skill_ivy_ac5_hwan_absorption", Place.Body, Waves.Drain(Life, 18, 10)),

        Once("monster/skill_uruchi_howling", Place.Ground, Circles.Nova(Earth)),
        Once("monster/skill_uruchi_sandstorm_shot", Place.Ground, ElementHits.Earth(Earth).Lifted(8)),
        Loop("monster/skill_uruchi_swordforce_shot", Place.Flying, Carried.Wave(Holy)),
        Once("monster/skill_uruchi_swordforce_hit", Place.Hit, WeaponHits.CrossedCuts(Holy, 1.8f)),
        Once("monster/skill_uruchi_swordforce_dust", Place.Ground, ElementHits.Dust(Earth)),

        Once("monster/skill_isyutaru_wand_motion", Place.Body, ElementHits.Ice(Ice)),
        Loop("monster/skill_isyutaru_wand_shot", Place.Flying, Carried.Bolt(Ice, Carried.Shard)),
        Once("monster/skill_isyutaru_wand_hit", Place.Hit, ElementHits.Ice(Ice)),
        Once("monster/skill_isyutaru_icearea_motion", Place.Ground, Circles.Nova(Ice, "shard")),
        Once("monster/skill_isyutaru_icearea_shot", Place.Ground, Circles.Nova(Ice, "shard")),
        Once("monster/skill_isyutaru_icestorm_shot", Place.Body, ElementHits.Ice(Ice)),
        Once("monster/skill_isyutaru_icestorm_hit", Place.Ground, ElementHits.Ice(Ice).Lifted(8)),

        Once("monster/skill_bonelord_act1_fire_ready", Place.Ground, Circles.Nova(Fire)),
        Once("monster/skill_bonelord_attack02_hit", Place.Ground, ElementHits.Fire(Fire, 1.4f).Lifted(8)),

        Once("monster/rm_tahomet_spell_ready", Place.Ground, Circles.Nova(Rage)),
        Once("monster/rm_tahomet_stone_dust", Place.Ground, ElementHits.Earth(Earth).Lifted(8)),
    ];
}
