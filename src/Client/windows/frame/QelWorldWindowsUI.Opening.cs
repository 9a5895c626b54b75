namespace Client;

// Opening and closing. A window is open exactly when its node is active; its fitter closes the others.
public sealed partial class QelWorldWindowsUI
{
    /// <summary>Of all windows that open by a key, those of the game's systems too.</summary>
    internal IEnumerable<string> Keys => [.. _keyed.Select(window => window.Key), .. MenuFeatures.Keys];

    KeyedWindow? Find(string? key)
    {
        foreach (var window in _keyed) if (window.Key == key) return window;
        return null;
    }

    public bool IsOpen(string key) => MenuFeatures.IsOpen(key) || Find(key) is { Window.IsActive: true };

    /// <summary>What a hot key or a button of the menu does. A key that names no window does nothing.</summary>
    public void Toggle(string key)
    {
        if (MenuFeatures.HandlesKey(key))
        {
            MenuFeatures.Toggle(key);
            return;
        }
        if (Find(key) is not { Window: var window }) return;
        QelAudioManager.Instance.PlayUiOpen();
        if (key == "option" && !window.IsActive) PrepareOptions();   // what was changed and not kept is gone
        SetWindowOpen(key, !window.IsActive);
    }

    public void SetWindowOpen(string key, bool open)
    {
        if (MenuFeatures.HandlesKey(key))
        {
            MenuFeatures.SetOpen(key, open);
            return;
        }
        if (Find(key) is not { } keyed) return;
        if (!open)
        {
            Close(keyed.Window);
            return;
        }
        if (key == "map") PrepareMap();
        Show(keyed.Window);
        keyed.Refresh();
        Translate(keyed.Window);
    }

    /// <summary>Brings a window to the front, open.</summary>
    void Show(UiNode window)
    {
        if (window == _invWin && !window.IsActive) _bagCameWith = null;
        if (window == _questWin && !window.IsActive) _questList = null;
        window.SetActive(true);
        window.MoveToFront();
        ShowStageOf(window, true);
        QelLocalization.MarkUiDirty();
    }

    void Close(UiNode window)
    {
        window.SetActive(false);
        ShowStageOf(window, false);
        if (window == _skillWin) _skillPracticeWin.SetActive(false);
        if (window == _npcTalkWin) _isTalking = false;
        CloseBagBeside(window);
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

    public bool IsAnyOver(UiNode panel) =>
        _closingOrder.Exists(window => window.IsActive && window.SiblingIndex > panel.SiblingIndex) || MenuFeatures.IsAnyOver(panel);

    /// <summary>What Escape does. False when nothing was open.</summary>
    public bool CloseTop()
    {
        if (_invDiscardModal)
        {
            CloseDiscard();
            return true;
        }
        if (DropShopQuestion() || MenuFeatures.CloseTop()) return true;
        foreach (var window in _closingOrder)
        {
            if (!window.IsActive) continue;
            if (window != _optWin || !CloseOptionList()) Close(window);
            return true;
        }
        return false;
    }

    public void CloseAll()
    {
        foreach (var window in _closingOrder) Close(window);
        MenuFeatures.CloseAll();
    }
}
