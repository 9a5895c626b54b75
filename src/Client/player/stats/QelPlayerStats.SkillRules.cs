/*
 * Answers which skills a bonus applies to and which monsters the noise protection holds off, from
 * definitions and numbers already derived, without changing anything.
 */
namespace Client;

// Which skills and monsters a number is meant for.
public sealed partial class QelPlayerStats
{
    static readonly string[] FarReachingSpells =
    [
        "EARTHA_ABNORMAL_", "EARTHA_AREA_", "COLDA_POINT_", "COLDA_MANADRY_", "COLDA_AREA_", "FIREA_POINT_", "FIREA_SPRAY_", "PSYCHICA_LIGHT_",
    ];

    /// <summary>
    /// Wizard skills with an MP price get the Wizard share on top. The sum is held within 0 to 60,
    /// so 45 and 30 give 60.
    /// </summary>
    public int GetEffectiveManaReducePct(QelSkillDef skill) =>
        Math.Clamp(ManaReducePct + (skill is { masteryId: Mastery.Wizard, mpCost: > 0 } ? WizardManaReducePct : 0), 0, 60);

    public static bool UsesWizardRangeBonus(QelSkillDef skill)
    {
        if (skill.masteryId != Mastery.Wizard) return false;
        foreach (string code in FarReachingSpells) if (skill.baseCode.Has(code)) return true;
        return false;
    }

    public static bool UsesWarlockDarkMentalistPassive(QelSkillDef skill) => skill.Is(Act.DarkDot);

    /// <summary>Whether a monster that attacks first leaves the player alone.</summary>
    public bool IsProtectedFromPreemptiveAggro(QelMobDef? monster) =>
        HasNoiseProtection && (monster == null || NoiseProtectMaxLv <= 0 || monster.level <= NoiseProtectMaxLv);
}
