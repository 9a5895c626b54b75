namespace Client;

// What the HUD does in each frame. It asks for changes at a pace of its own; what is the same as before costs next to nothing.
public sealed partial class QelWorldHudUI
{
    const double BadgeSeconds = 0.2;

    double _uiBadgePollAt;

    /// <summary>True once in so many real seconds.</summary>
    static bool IsDue(ref double at, double every)
    {
        if (Clock.UnscaledNow < at) return false;
        at = Clock.UnscaledNow + every;
        return true;
    }

    protected override void Tick()
    {
        TickMessages();
        Chat.ShowFrame();
        RaiseQuickBar(overWindows: QelUiDragManager.IsDragging && QelUiDragManager.DragFromQuickSlot < 0 && QelUiDragManager.DragCanBindQuick
            && !QelMobileWindowFitter.ArePaired);
        if (QelUiDragManager.IsDragging)
        {
            QelUiDragManager.TickLivePosition();
            UpdateQuickBarDragHighlights(QelUiDragManager.GetPointerScreenPos());
        }
        else Windows.FlushDeferredRefreshes();
        if (World) FollowWorld();
    }

    void FollowWorld()
    {
        TickTelemetry();
        ShimmerMailbox();
        TickCastBar();
        TurnPagesByWheel();
        var stats = World.Stats;
        if (stats && CharData is { } character)
        {
            TickCooldowns(character);
            AnimatePlayerFrame(stats);
            if (IsDue(ref _uiBadgePollAt, BadgeSeconds)) RefreshStates(character);
        }
        FollowTarget();
        TickParty();
        TickCompanions();
        TickCombatButtons(stats);
        FadeWhatOnlyFingersNeed();
        UpdateMinimap();
    }

    void RefreshStates(QelSavedCharacter character)
    {
        Windows.RefreshCharWindowIfOpen();   // wounds, rest and rage go on while one reads it
        RefreshBuffStrip();
        if (_targetWin.IsActiveSelf) RefreshTargetDebuffs(ShownMonster);
        RecountItems(character);
    }

    protected override void LateTick()
    {
        if (QelUiDragManager.IsDragging) HideHoverTooltip();
        if (QelUiDragManager.IsDragging && !QelUiDragManager.IsPointerHeld())   // its source is gone
        {
            TryCompleteFallbackDrop(QelUiDragManager.GetPointerScreenPos());
            ResetAllQuickBarDragHighlights();
            QelUiDragManager.EndDrag();
            Windows.FlushDeferredRefreshes();
        }
        FollowTaps();
        KeepTooltipTrue();
        FollowRoom();
        FollowSolidParts();
        Chat.ShowNewestLine();
    }
}
