namespace Client;

// Windows show what was true when they were built: whoever changes the character asks for another look.
public sealed partial class QelWorldWindowsUI
{
    bool _pendingRefreshInv, _pendingRefreshSkill;

    void RefreshWindow(string key)
    {
        if (Find(key) is not { } keyed) return;
        keyed.Refresh();
        Translate(keyed.Window);
    }

    /// <summary>Builds everything anew that is open.</summary>
    public void RefreshOpenWindows()
    {
        foreach (var (key, window, refresh) in _keyed)
        {
            if (!window.IsActive) continue;
            if (key == "map") RefreshMap(centresOnPlayer: false);
            else refresh();
        }
        if (_npcTalkWin.IsActive) RebuildTalk();
        if (_npcWin.IsActive) RenderNpcContent();
        if (_learnRecipeWin.IsActive) RenderLearnRecipeWindow();
        foreach (var window in _closingOrder) if (window.IsActive) Translate(window);
        MenuFeatures.RefreshOpenWindows();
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

    protected override void Tick()
    {
        AwaitKey();
        EndTrial();
        if (_invDiscardModal && !_invWin.IsActive) CloseDiscard();
        FollowSkillWindow();
        UpdateWorldMapPlayerArrowLive();
        TickReturnPins();
        GoOnTalking();
    }

    protected override void LateTick() => FlushDeferredRefreshes();
}
