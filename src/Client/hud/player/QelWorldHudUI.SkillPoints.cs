namespace Client;

// The sign that free stat points have stands at the way to the skills too, as long as skill points can be spent there.
public sealed partial class QelWorldHudUI
{
    UiNode _skillPlus = null!;
    (QelSavedCharacter? Who, int Points, int Level, int Masteries, int Skills, int Weapon) _judgedPoints;

    void BuildSkillPlus(UiNode shortcut)
    {
        _skillPlus = UiNode.Hang(shortcut, "SkillPlus", new(0.5f, 1), new(17, -6), new(16), new(0.5f));
        AddQelSprite(_skillPlus, PmiSp("com_plus_button"), Color.White, raycast: false);
        _skillPlus.SetActive(false);
    }

    void ShowSkillPoints(QelSavedCharacter character)
    {
        var now = (character, character.sp, character.level, QelCombatSystem.GetTotalMasteryLevels(character), character.learnedSkillIds.Count,
            character.weaponId);
        if (_judgedPoints == now) return;
        _judgedPoints = now;
        _skillPlus.SetActive(QelCombatSystem.CanLearnNow(character));
    }
}
