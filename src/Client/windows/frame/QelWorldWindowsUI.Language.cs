namespace Client;

// The windows in the player's language. They are written in Vietnamese and translated before they are seen.
public sealed partial class QelWorldWindowsUI
{
    readonly List<(TextBlock Title, string Text, string Action)> _titlesWithKey = [];

    /// <summary>A title that names the window's key goes on naming it when the player has chosen another one.</summary>
    internal void FollowKey(UiNode window, string key)
    {
        var title = TitleOf(window);
        if (QelKeybindStore.GetKey(key) == Key.None || !title.Text.EndsWith(')')) return;
        title.Node.Add<QelSkipLocalizationTag>();
        _titlesWithKey.Add((title, title.Text, key));
    }

    internal static void Translate(UiNode window)
    {
        if (QelLocalization.CurrentLanguageId != QelLocalization.SourceLanguage) QelLocalization.ApplyToHierarchy(window, includeInactive: true);
    }

    void OnGlobalLanguageChanged(int langId)
    {
        Options.TakeLanguage(langId);
        ApplyLiveLocalizationEverywhere();
    }

    void ApplyLiveLocalizationEverywhere()
    {
        UpdateLocalizedWindowTitles();
        RefreshOpenWindows();
    }

    internal static TextBlock TitleOf(UiNode window) => window.Need("Header/Title").Need<TextBlock>();

    internal void UpdateLocalizedWindowTitles()
    {
        _system.Title.Text = QelLocalization.T("sys_title", "Hệ thống");
        Options.Title.Text = QelLocalization.T("opt_title", "Tùy chọn");
        Help.Title.Text = QelLocalization.T("sys_help", "Trợ giúp & Hỗ trợ");
        foreach (var (title, text, action) in _titlesWithKey) title.Text = QelKeybindStore.WithKey(text, action);
    }
}
