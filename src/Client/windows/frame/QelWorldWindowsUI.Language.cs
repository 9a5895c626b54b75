namespace Client;

// The windows in the player's language. They are written in Vietnamese and translated before they are seen.
public sealed partial class QelWorldWindowsUI
{
    internal static void Translate(UiNode window)
    {
        if (QelLocalization.CurrentLanguageId != QelLocalization.SourceLanguage) QelLocalization.ApplyToHierarchy(window, includeInactive: true);
    }

    void OnGlobalLanguageChanged(int langId)
    {
        _optApplied.langId = _optDraft.langId = langId;
        ApplyLiveLocalizationEverywhere();
    }

    void ApplyLiveLocalizationEverywhere()
    {
        UpdateLocalizedWindowTitles();
        RefreshOpenWindows();
    }

    void UpdateLocalizedWindowTitles()
    {
        TitleOf(_sysWin).Text = QelLocalization.T("sys_title", "Hệ thống");
        TitleOf(_optWin).Text = QelLocalization.T("opt_title", "Tùy chọn");
        TitleOf(_helpWin).Text = QelLocalization.T("sys_help", "Trợ giúp & Hỗ trợ");
    }
}
