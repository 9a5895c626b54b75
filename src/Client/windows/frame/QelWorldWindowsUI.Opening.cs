namespace Client;

// Opening and closing. A window is open exactly when its node is active; its fitter closes the others.
public sealed partial class QelWorldWindowsUI
{
    /// <summary>Of all windows that open by a key, those of the game's systems too.</summary>
    internal IEnumerable<string> Keys => [.. _windows.Select(window => window.KeyName).Where(key => key.Length > 0), .. MenuFeatures.Keys];

    WorldWindow? Find(string? key) => string.IsNullOrEmpty(key) ? null : Array.Find(_windows, window => window.KeyName == key);

    public bool IsOpen(string key) => MenuFeatures.IsOpen(key) || Find(key) is { IsOpen: true };

    /// <summary>What a hot key or a button of the menu does. A key that names no window does nothing.</summary>
    public void Toggle(string key)
    {
        if (MenuFeatures.HandlesKey(key))
        {
            MenuFeatures.Toggle(key);
            return;
        }
        if (Find(key) is not { } window) return;
        QelAudioManager.Instance.PlayUiOpen();
        SetWindowOpen(key, !window.IsOpen);
    }

    public void SetWindowOpen(string key, bool open)
    {
        if (MenuFeatures.HandlesKey(key)) MenuFeatures.SetOpen(key, open);
        else if (Find(key) is not { } window) return;
        else if (!open) Close(window);
        else
        {
            Show(window);
            window.Rebuild();
        }
    }

    /// <summary>Brings a window to the front, open.</summary>
    internal void Show(WorldWindow window)
    {
        if (!window.IsOpen) window.Opening();
        window.Window.SetActive(true);
        window.Window.MoveToFront();
        window.ShowStage(true);
        QelLocalization.MarkUiDirty();
    }

    internal void Close(WorldWindow window)
    {
        window.Window.SetActive(false);
        window.ShowStage(false);
        window.Closed();
    }

    /// <summary>From one tab at a window's side to another.</summary>
    public void SwitchMainPopupWindow(string fromKey, string toKey)
    {
        if (toKey.Length == 0) return;
        if (fromKey.Is(toKey))
        {
            RefreshWindow(toKey);
            return;
        }
        if (fromKey.Length > 0) SetWindowOpen(fromKey, false);
        SetWindowOpen(toKey, true);
    }

    /// <summary>What Escape does. False when nothing was open.</summary>
    public bool CloseTop()
    {
        if (Bag.DropQuestion() || Npc.DropQuestion() || MenuFeatures.CloseTop()) return true;
        if (Array.Find(_windows, window => window.IsOpen) is not { } top) return false;
        if (!top.DropQuestion()) Close(top);
        return true;
    }

    public void CloseAll()
    {
        foreach (var window in _windows) Close(window);
        MenuFeatures.CloseAll();
    }
}
