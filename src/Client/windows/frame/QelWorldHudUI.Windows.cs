namespace Client;

// The way from the HUD to the windows.
public sealed partial class QelWorldHudUI
{
    public QelWorldWindowsUI Windows { get; private set; } = null!;

    public QelMenuFeatureWindowsUI MenuFeatures => Windows.MenuFeatures;

    void BuildWindows()
    {
        Windows = Node.GetOrAdd<QelWorldWindowsUI>();
        Windows.Initialize(this, _hudRoot);
    }

    public void ToggleWindow(string key) => Windows.Toggle(key);

    /// <summary>What is open already stays open.</summary>
    public void OpenWindow(string key)
    {
        if (!Windows.IsOpen(key)) Windows.Toggle(key);
    }

    /// <summary>What Escape does first: the menu goes before any window. False when nothing was open.</summary>
    public bool CloseTopWindowIfAny()
    {
        if (!_mainMenuPanel.IsActiveSelf) return Windows.CloseTop();
        _mainMenuPanel.SetActive(false);
        return true;
    }

    public void CloseAllModals()
    {
        HideHoverTooltip();
        _mainMenuPanel.SetActive(false);
        Windows.CloseAll();
    }

    public void OpenNpcModal(QelNpcSpawnDef npc) => Windows.OpenNpcDialogue(npc);

    /// <summary>The character has changed: open windows show it as it is now.</summary>
    public void RefreshOpenWindowsIfAny() => Windows.RefreshOpenWindows();

    /// <summary>Parts of the HUD have fixed places: there is nothing to put back.</summary>
    public void ResetAllHudWidgetPositions() => Preferences.Save();

    /// <summary>Nothing on the HUD can be moved.</summary>
    public void SetAllHudWidgetsLocked(bool locked) { }
}
