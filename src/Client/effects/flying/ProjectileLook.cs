namespace Client;

/// <summary>How a shot is drawn, told by the names of its model and effects.</summary>
static class ProjectileLook
{
    // Lightning, ice and fire of which the effect itself is all that flies.
    static readonly string[] Bolts = ["fire_gigongsul_fire_", "cold_gigongsul_ice_", "water_juhwa_shot", "wizard_cold_bolt_", "wizard_fire_bolt_"],
        MadeBackwards = ["geomgi_shoot", "mirage_bow_critical", "cold_gigongjang_shot", .. Bolts],
        WithoutTrail =
        [
            "skill_staff_base", "skill_harp_base", "geomgi_shoot", "spear_shoot", "cold_gigongsul_ice_", "fire_gigongsul_fire_",
            "wizard_cold_bolt_", "wizard_fire_bolt_",
        ],
        Quick = ["cold_gigongjang_shot", "cold_gigongsul_ice_", "fire_gigongsul_fire_"];

    /// <summary>The model that an effect only follows; empty for magic, which flies by itself.</summary>
    public static string BodyOf(string effect) => effect.Has("mirage_bow_") ? QelEfpRuntime.PlainArrow : "";

    public static bool IsArrow(QelSkillDef sk) => sk.projMesh.Has("arrow");

    /// <summary>The shortest flight that can still be seen, in seconds.</summary>
    public static float LeastSeconds(QelSkillDef sk, bool isMeteor) =>
        isMeteor ? 0.28f : sk.projEfp.HasAny(Quick) ? 0.06f : IsArrow(sk) ? 0.08f : 0.14f;

    public static bool IsMadeBackwards(string effect) => effect.HasAny(MadeBackwards);

    public static float EffectScale(string effect, bool isMeteor) =>
        effect.HasAny(Bolts) ? 1
        : isMeteor ? 1.12f
        : effect.Has("cold_gigongjang_shot") ? 1
        : effect.Has("mirage_bow_critical") ? 0.68f
        : effect.Has("geomgi_shoot_d") ? 0.72f
        : effect.Has("geomgi_shoot") ? 0.85f
        : effect.Has("spear_shoot") ? 0.78f
        : 0.95f;

    public static bool HasTrail(QelSkillDef sk) =>
        !sk.projForceEfp.Has("mirage_bow_normal") && !sk.projMesh.Has("sword_skill_") && !sk.projEfp.HasAny(WithoutTrail);

    public static float ResolveBowForceEfpScale(string forceEfpPath) => forceEfpPath.Has("force_bow_area") ? 0.72f : 1;

    /// <summary>Where along the arrow its force gathers.</summary>
    public static float ResolveBowForceLocalZ(string path) =>
        path.Has("force_bow_area") ? 14.8f
        : path.Has("force_bow_smash_a") ? 2
        : path.Has("force_bow_smash_b") ? 1
        : path.Has("force_bow_critical_b") || path.Has("force_bow_critical_c") ? 3
        : path.Has("force_bow_critical") ? 5
        : path.Has("force_bow_chain_b") ? 1
        : path.Has("force_bow_chain") ? 3.5f
        : path.Has("force_bow_gwantong") || path.Has("force_bow_smash") ? 4.5f
        : 0;
}
