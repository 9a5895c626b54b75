namespace Client;

// Whether skill points lie idle.
public sealed partial class QelCombatSystem
{
    /// <summary>
    /// Whether he could raise a way of fighting that he follows, or learn something of it that suits his weapon. Who follows none yet may begin with
    /// any.
    /// </summary>
    public static bool CanLearnNow(QelSavedCharacter character)
    {
        if (character.sp < 1) return false;
        bool isNew = GetTotalMasteryLevels(character) == 0;
        foreach (var mastery in character.masteries)
            if ((isNew || mastery.level > 0) && GetMasteryUpgradeState(character, mastery.masteryId, out _, out _, out _, out _)) return true;
        return !isNew && Array.Exists(QelWorldDatabase.Instance.Skills, skill => skill is { spCost: > 0, isBasic: false, uiRow: >= 0, uiCol: >= 0 }
            && MasteryLevel(character, skill.masteryId) > 0 && !character.learnedSkillIds.Contains(skill.id)
            && (character.weaponId == 0 || skill.SuitsWeapon(TypeOf(character.weaponId)))
            && GetSkillLearnOrUpgradeState(character, skill, out _, out _, out _, out _, out _));
    }
}
