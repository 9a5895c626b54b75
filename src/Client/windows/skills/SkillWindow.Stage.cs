namespace Client;

// The moving picture of the chosen skill.
sealed partial class SkillWindow
{
    QelSkillPreviewStage _skillStage = null!;

    void BindSkillStage(UiNode overlay)
    {
        _skillStage = _owner.Node.GetOrAdd<QelSkillPreviewStage>();
        _skillStage.BindWindow(Window);
        _skillStage.BindOverlayContainer(overlay, QelUiFactory.DefaultFont);
    }

    public override void ShowStage(bool isOpen) => _skillStage.SetVisible(isOpen);

    /// <summary>He does what is shown in what he wears now.</summary>
    public void ShowHero(QelSavedCharacter ch)
    {
        if (IsOpen && _shownChain is { } chain) ShowOnSkillStage(ch, chain.Shown);
    }

    void ShowOnSkillStage(QelSavedCharacter ch, QelSkillDef skill)
    {
        if (IsOpen) _skillStage.SetVisible(true);
        _skillStage.ShowSkill(ch, skill);
        (_skillPreviewRawImg.Texture, _skillPreviewRawImg.Color) = (_skillStage.PreviewTexture, Color.White);
    }
}
