namespace Client;

/// <summary>How long the effects of a skill's phases last.</summary>
static class PhaseEffects
{
    /// <summary>Bursts that end by themselves, however long the phase is.</summary>
    static readonly string[] OneShots =
    [
        "lightning_gwantong_effect", "fire_gongup_effect", "fire_shield_effect", "water_hpheal_effect", "water_cure_effect", "water_cureall_effect",
        "water_resurrection_effect", "water_harmony_effect", "water_juhwa_motion", "wizard_earth_barrier_a", "wizard_earth_ground_",
        "wizard_earth_root_", "wizard_earth_shock_", "wizard_light_control_apply_a", "wizard_cold_invisible_a", "wizard_cold_manadrain_",
        "wizard_cold_snow_", "skill_cast_icebolt_motion_shoot", "skill_cast_firebolt_motion_shoot", "wizard_fire_bolt_hit_b",
        "wizard_fire_trap_hit", "wizard_fire_detect_", "skill_cast_lighting_motion_shoot", "wizard_light_charged_", "wizard_light_shock_",
        "wizard_light_teleport_", "hit_4_spirit_a", "hit_4_break_a", "hit_4_lightning_attack_b",
    ];

    static readonly string[] CastRings =
        ["skill_cast_foot_earth_a", "skill_cast_foot_water_a", "skill_cast_foot_fire_a", "skill_cast_foot_lighting_a"];

    /// <summary>Follows the caster while he prepares: it never loops.</summary>
    public static bool FollowsCaster(QelSkillEffectEvent ev) => ev.actType.Is("AT_ONE_FOLLOW") && (ev.phase.Is("WAIT") || ev.phase.Is("READY"));

    /// <summary>In seconds; 0 leaves it to the effect.</summary>
    public static float Life(QelSkillEffectEvent ev, float phaseSec)
    {
        bool isShot = ev.phase.Is("SHOT");
        float wanted = ev.optLifeMs / 1000f;
        float life = isShot && ev.optLifeMs >= 200 && ev.efpPath.HasAny(CastRings) ? MathF.Max(wanted, 0.45f)
            : ev.optLifeMs > 120 ? MathF.Max(phaseSec, wanted) : phaseSec;
        if (FollowsCaster(ev)) return ev.phase.Is("WAIT") ? MathF.Max(life + 0.55f, 2.65f) : MathF.Max(life, 1.55f);
        return (isShot || ev.phase.Is("ACT_S")) && ev.efpPath.HasAny(OneShots) ? 0 : life;
    }

    public static float FadeSeconds(QelSkillEffectEvent ev) => ev.fadeOutMs > 30 ? ev.fadeOutMs / 1000f : 0.18f;

    /// <summary>Whether two names lead to the same file, whatever their folders.</summary>
    public static bool IsSameFile(string a, string b) =>
        Path.GetFileName(a.AsSpan()).Equals(Path.GetFileName(b.AsSpan()), StringComparison.OrdinalIgnoreCase);
}
