namespace Client;

// The moving picture of the chosen skill.
public sealed partial class QelWorldWindowsUI
{
    QelSkillPreviewStage _skillStage = null!;

    void BindSkillStage(UiNode overlay)
    {
        _skillStage = Node.GetOrAdd<QelSkillPreviewStage>();
        _skillStage.BindWindow(_skillWin);
        _skillStage.BindOverlayContainer(overlay, QelUiFactory.DefaultFont);
    }

    void ShowOnSkillStage(QelSavedCharacter ch, QelSkillDef skill)
    {
        if (_skillWin.IsActive) _skillStage.SetVisible(true);
        _skillStage.ShowSkill(ch, skill);
        (_skillPreviewRawImg.Texture, _skillPreviewRawImg.Color) = (_skillStage.PreviewTexture, Color.White);
    }
}
