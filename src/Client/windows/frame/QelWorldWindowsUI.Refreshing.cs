namespace Client;

// Windows show what was true when they were built: whoever changes the character asks for another look.
public sealed partial class QelWorldWindowsUI
{
    readonly List<UiNode> _mustRebuild = [];
    bool _pendingRefreshInv, _pendingRefreshSkill;

    /// <summary>Lists stay where they were scrolled. Those of the skills outlive the rebuild, and turn to their tops by themselves.</summary>
    void RefreshWindow(string key)
    {
        if (Find(key) is not { } keyed) return;
        var kept = key == "skill" ? null : UiState.Save(keyed.Window, alsoTyped: false);
        keyed.Refresh();
        Translate(keyed.Window);
        kept?.Restore(keyed.Window);
    }

    /// <summary>
    /// Builds everything anew that is open. What the player is typing, and where lists stand, stays; a window that is being pressed waits, or the
    /// press would be lost.
    /// </summary>
    public void RefreshOpenWindows()
    {
        foreach (var window in _closingOrder)
        {
            if (!window.IsActive) continue;
            // The character's buttons outlive the rebuild, and its numbers grow while one is held.
            if (window == _charWin || !UiEvents.IsPressedWithin(window)) Rebuild(window);
            else if (!_mustRebuild.Contains(window)) _mustRebuild.Add(window);
        }
        MenuFeatures.RefreshOpenWindows();
    }

    void RebuildReleased()
    {
        for (int i = _mustRebuild.Count - 1; i >= 0; i--)
        {
            var window = _mustRebuild[i];
            if (UiEvents.IsPressedWithin(window)) continue;
            _mustRebuild.RemoveAt(i);
            if (window.IsActive) Rebuild(window);
        }
    }

    void Rebuild(UiNode window)
    {
        var kept = UiState.Save(window);
        if (window == _npcTalkWin) RebuildTalk();
        else if (window == _npcWin) RenderNpcContent();
        else if (window == _learnRecipeWin) RenderLearnRecipeWindow();
        else if (window == _mapWin) RefreshMap(centresOnPlayer: false);
        else foreach (var keyed in _keyed) if (keyed.Window == window) keyed.Refresh();
        Translate(window);
        kept.Restore(window);
    }

    /// <summary>
    /// Bag and skills must not vanish under the player's finger: during a drag their rebuild waits for <see cref="FlushDeferredRefreshes"/>.
    /// </summary>
    static bool MustWait(ref bool pending) => pending = QelUiDragManager.IsDragging;

    public void FlushDeferredRefreshes()
    {
        if (QelUiDragManager.IsDragging) return;
        if (Take(ref _pendingRefreshInv) && _invWin.IsActive) RefreshWindow("inv");
        if (Take(ref _pendingRefreshSkill) && _skillWin.IsActive) RefreshWindow("skill");
    }

    static bool Take(ref bool flag)
    {
        bool was = flag;
        flag = false;
        return was;
    }

    /// <summary>Another hero has other skills, another bag and other quests.</summary>
    internal void ForgetChoices()
    {
        (_selectedMasteryId, _selectedSkillId, _selectedEntry, _selectedEquipSlot) = (0, 0, null, "");
        (_equipAvatarMode, _invPage, _questTab, _questRegion, _selectedQuestId) = (false, 0, 0, "all", 0);
    }

    protected override void Tick()
    {
        AwaitKey();
        EndTrial();
        RebuildReleased();
        FollowDiscard();
        FollowSkillWindow();
        FollowGait();
        FollowAwakening();
        UpdateWorldMapPlayerArrowLive();
        TickReturnPins();
        LeavePeople();
        GoOnTalking();
    }

    protected override void LateTick() => FlushDeferredRefreshes();
}
