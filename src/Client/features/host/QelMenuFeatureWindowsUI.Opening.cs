namespace Client;

// Opening and closing by key. Keys are compared without their case.
public sealed partial class QelMenuFeatureWindowsUI
{
    internal IEnumerable<string> Keys => _wins.Select(window => window.Key);

    FeatureWindow? Find(string key)
    {
        foreach (var window in _wins) if (window.Key.Is(key)) return window;
        return null;
    }

    UiNode WindowOf(string key) => Find(key) is { } found ? found.Window : throw new ArgumentException($"No window has the key {key}.");

    /// <summary>"pet" means the window of the companion that the player has to do with.</summary>
    string Resolve(string key) => key.Is("pet") ? ResolvePetWindowKey(0) : key;

    public bool HandlesKey(string key) => Find(Resolve(key)) != null;

    public bool IsOpen(string key) => Find(key) is { Window.IsActive: true };

    public void SetOpen(string key, bool open)
    {
        if (Find(Resolve(key)) is not { } found || open && !MayOpen(found.Key)) return;
        if (!found.Window.IsActive) DropQuestion(found.Key);   // however the window was hidden
        found.Window.SetActive(open);
        if (!open)
        {
            Closed(found.Key);
            return;
        }
        OpenedBeside(found.Key);
        found.Window.MoveToFront();
        QelLocalization.MarkUiDirty();
        RefreshByKey(found.Key);
    }

    /// <summary>What a hot key or the menu does. True when the key names a window, even if that refused to open.</summary>
    public bool Toggle(string key)
    {
        if (Find(Resolve(key)) is not { } found) return false;
        bool opens = !found.Window.IsActive;
        if (opens && !MayOpen(found.Key)) return true;
        QelAudioManager.Instance.PlayUiOpen();
        SetOpen(found.Key, opens);
        return true;
    }

    public bool IsAnyOver(UiNode panel) => _wins.Exists(win => win.Window.IsActive && win.Window.SiblingIndex > panel.SiblingIndex);

    public bool IsOverWindow(Vector2 pixel) => _wins.Exists(win => win.Window.IsActive && win.Window.Covers(pixel));

    /// <summary>Closes the front-most, or first what it asks; false when none is open.</summary>
    public bool CloseTop()
    {
        FeatureWindow? top = null;
        foreach (var window in _wins)
            if (window.Window.IsActive && (top == null || window.Window.SiblingIndex > top.Value.Window.SiblingIndex)) top = window;
        if (top == null) return false;
        string key = top.Value.Key;
        if (DropQuestion(key)) RefreshWindow(key);
        else SetOpen(key, false);
        return true;
    }

    /// <summary>What a window asks ends unanswered; false when it asks nothing.</summary>
    bool DropQuestion(string key) => key switch
    {
        "mall" => Drop(ref _mallConfirmBuyEntry),
        "recover" => Drop(ref _recoverPicker),
        "alchemy" => Drop(ref _alchQuestion) | Drop(ref _alchPicker),
        "stall" => Drop(ref _stallQuestion),
        "stallnet" => Drop(ref _stallNetOpenDropdown),
        "party" => Drop(ref _partySetup),
        "ptm" => Drop(ref _ptmModal),
        "mailbox" => PutLetterBack(),
        _ => false,
    };

    static bool Drop<T>(ref T? question)
    {
        bool isOpen = !EqualityComparer<T>.Default.Equals(question, default);
        question = default;
        return isOpen;
    }

    public void CloseAll()
    {
        foreach (var window in _wins)
        {
            window.Window.SetActive(false);
            Closed(window.Key);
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

    bool MayOpen(string key) => key != "stall" || CanOpenPersonalStall();

    /// <summary>Some windows need the bag at their side, or show something in the world.</summary>
    void OpenedBeside(string key)
    {
        if (key is "alchemy" or "stall") _owner.OpenBagBeside(WindowOf(key));
        if (key == "stall") RefreshStallBoothVisual();
    }

    void Closed(string key)
    {
        _owner.CloseBagBeside(WindowOf(key));
        if (key == "stall") DeactivatePersonalStallVisual();
        if (key == "mall") _mallPreviewStage.SetVisible(false);
        if (key == "job") _jobLastMsg = "";
    }
}
