namespace Client;

// Windows show what was true when they were built: whoever changes the character asks for another look.
public sealed partial class QelWorldWindowsUI
{
    readonly List<WorldWindow> _mustRebuild = [];

    /// <summary>Lists stay where they were scrolled. Those of the skills outlive the rebuild, and turn to their tops by themselves.</summary>
    internal void RefreshWindow(string key)
    {
        if (Find(key) is not { } window) return;
        var kept = window == Skills ? null : UiState.Save(window.Window, alsoTyped: false);
        window.Rebuild();
        kept?.Restore(window.Window);
    }

    /// <summary>
    /// Builds everything anew that is open. What the player is typing, and where lists stand, stays; a window that is being pressed waits, or the
    /// press would be lost.
    /// </summary>
    public void RefreshOpenWindows()
    {
        foreach (var window in _windows)
        {
            if (!window.IsOpen) continue;
            // The character's buttons outlive the rebuild, and its numbers grow while one is held.
            if (window == Character || !UiEvents.IsPressedWithin(window.Window)) RebuildKeepingInput(window);
            else RebuildSoon(window);
        }
        MenuFeatures.RefreshOpenWindows();
    }

    /// <summary>As soon as nothing in it is pressed.</summary>
    internal void RebuildSoon(WorldWindow window)
    {
        if (!_mustRebuild.Contains(window)) _mustRebuild.Add(window);
    }

    void RebuildReleased()
    {
        for (int i = _mustRebuild.Count - 1; i >= 0; i--)
        {
            var window = _mustRebuild[i];
            if (UiEvents.IsPressedWithin(window.Window)) continue;
            _mustRebuild.RemoveAt(i);
            if (window.IsOpen) RebuildKeepingInput(window);
        }
    }

    static void RebuildKeepingInput(WorldWindow window)
    {
        var kept = UiState.Save(window.Window);
        window.Rebuild();
        kept.Restore(window.Window);
    }

    /// <summary>After a drag: what had to wait for its end.</summary>
    public void FlushDeferredRefreshes()
    {
        if (QelUiDragManager.IsDragging) return;
        foreach (var window in _windows) window.RefreshLate();
    }

    /// <summary>Another hero has other skills, another bag and other quests.</summary>
    internal void ForgetChoices()
    {
        foreach (var window in _windows) window.Forget();
    }

    /// <summary>The hero wears something else.</summary>
    public void NotifyEquipmentChanged()
    {
        if (CharData is not { } ch) return;
        if (Bag.IsOpen) RefreshWindow("inv");
        Skills.ShowHero(ch);
        RefreshCharWindowIfOpen();
        if (Npc.IsStore) Npc.RefreshActiveNpcWindow();   // it marks what cannot be worn
        MenuFeatures.RefreshOpenWindows();
    }

    protected override void Tick()
    {
        RebuildReleased();
        foreach (var window in _windows) window.Tick();
    }

    protected override void LateTick() => FlushDeferredRefreshes();
}
