namespace Client;

// Opening and closing by key. Keys are compared without their case.
public sealed partial class QelMenuFeatureWindowsUI
{
    internal IEnumerable<string> Keys => _wins.Select(window => window.Key);

    KeyedWindow? Find(string key)
    {
        foreach (var window in _wins) if (window.Key.Is(key)) return window;
        return null;
    }

    /// <summary>"pet" means the window of the companion that the player has to do with.</summary>
    string Resolve(string key) => key.Is("pet") ? ResolvePetWindowKey(0) : key;

    public bool HandlesKey(string key) => Find(Resolve(key)) != null;

    public bool IsOpen(string key) => Find(key) is { Window.IsActive: true };

    public void SetOpen(string key, bool open)
    {
        if (Find(Resolve(key)) is not { } found || open && !found.Body.MayOpen()) return;
        found.Window.SetActive(open);
        if (!open)
        {
            found.Body.Closed();
            return;
        }
        found.Body.Opened();
        found.Window.MoveToFront();
        QelLocalization.MarkUiDirty();
        RefreshByKey(found.Key);
    }

    /// <summary>What a hot key or the menu does. True when the key names a window, even if that refused to open.</summary>
    public bool Toggle(string key)
    {
        if (Find(Resolve(key)) is not { } found) return false;
        bool opens = !found.Window.IsActive;
        if (opens && !found.Body.MayOpen()) return true;
        QelAudioManager.Instance.PlayUiOpen();
        SetOpen(found.Key, opens);
        return true;
    }

    public bool IsScreenPointOverStall(Vector2 pixel) => Stall.Window.IsActive && Stall.Window.Covers(pixel);

    /// <summary>Closes the front-most, or first what it asks; false when none is open.</summary>
    public bool CloseTop()
    {
        KeyedWindow? top = null;
        foreach (var window in _wins)
            if (window.Window.IsActive && (top == null || window.Window.SiblingIndex > top.Value.Window.SiblingIndex)) top = window;
        if (top is not { } front) return false;
        if (front.Body.DropQuestion()) RefreshWindow(front.Key);
        else SetOpen(front.Key, false);
        return true;
    }

    public void CloseAll()
    {
        foreach (var window in _wins)
        {
            window.Window.SetActive(false);
            window.Body.Closed();
        }
    }

    /// <summary>Builds one window anew, open or not.</summary>
    public void RefreshByKey(string key)
    {
        if (Find(key) is not { } found) return;
        found.Refresh();
        QelWorldWindowsUI.Translate(found.Window);
    }

    /// <summary>Builds it anew if it is open; lists stay where they were scrolled.</summary>
    public void RefreshWindow(string key)
    {
        if (Find(key) is not { Window: { IsActive: true } window }) return;
        var kept = UiState.Save(window, alsoTyped: false);
        RefreshByKey(key);
        kept.Restore(window);
    }
}
