/*
 * Sorts a skill by its data into teleport, area, support and offensive, from which the preview
 * chooses its scene and targets. Of does the sorting in a fixed order: area first, because Helps
 * needs it, then support, because Hurts needs that. Support and offensive do not exclude each
 * other: an attack with party scope is both.
 */
namespace Client;

/// <summary>Whom a skill is meant for, as far as its picture needs to know.</summary>
readonly record struct SkillAim(bool IsTeleport, bool IsArea, bool IsSupport, bool IsOffensive)
{
    static readonly string[] FromTheSky = ["COLDA_AREA_B", "COLDA_AREA_D", "FIREA_POINT_B", "EARTHA_AREA_B", "PSYCHICA_AREA_"];

    public bool IsSelfOnly => !IsOffensive && !IsSupport && !IsTeleport;
    public bool IsMultiTarget => (IsOffensive || IsSupport) && IsArea;

    public static SkillAim Of(QelSkillDef sk)
    {
        // One of these is enough. Exactly 1 does not count, neither as radius nor as number of
        // targets.
        bool isArea = sk.aoeRadius > 1 || sk.maxTargets > 1
            || sk.aoeShape.ToLowerInvariant() is "chain" or "self_circle" or "front_cone" or "circle" or "trap";
        bool isSupport = Helps(sk, isArea);
        return new(sk.subKind.Is("teleport"), isArea, isSupport, Hurts(sk, isSupport));
    }

    static bool Helps(QelSkillDef sk, bool isArea)
    {
        string scope = sk.targetScope.ToLowerInvariant();
        // Enemy scope overrules all that follows, even for a heal.
        if (scope == "enemy") return false;
        if (scope is "party" or "ally" or "corpse" || sk.subKind.Is("resurrect")) return true;
        if (sk.targetRequired && sk.skillType is "heal" or "buff") return true;
        // Without a friendly scope or a required target, only area skills can still help: a buff
        // for 8 targets does, but not if its subKind is "detect".
        return isArea && (sk.skillType == "heal" || sk.subKind is "dance" or "tambour"
            || sk is { skillType: "buff", maxTargets: > 1, subKind: not ("detect" or "dot_field" or "aggro_drop") });
    }

    static bool Hurts(QelSkillDef sk, bool isSupport) => sk.targetScope.Is("enemy") || sk.skillType == "attack"
        || sk.subKind is "debuff" or "dot_curse" or "dot_field" or "hp_drain" or "trap" or "taunt" or "charge" or "aggro_drop" or "charm"
        || sk.subKind == "mp_drain" && !isSupport;

    /// <summary>It comes down on its targets.</summary>
    public static bool IsSkyDropAoeSkill(QelSkillDef? sk) => sk != null && (sk.vfxKind.Is("meteor") || sk.baseCode.HasAny(FromTheSky));
}
