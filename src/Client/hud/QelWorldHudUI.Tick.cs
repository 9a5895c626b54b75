namespace Client;

// What the HUD does in each frame. It asks for changes at a pace of its own; what is the same as before costs next to nothing.
public sealed partial class QelWorldHudUI
{
    const double BadgeSeconds = 0.2;

    double _uiBadgePollAt;

    protected override void Tick()
    {
        Messages.Tick();
        Chat.ShowFrame();
        QuickBar.Raise(overWindows: QelUiDragManager.IsDragging && QelUiDragManager.DragFromQuickSlot < 0 && QelUiDragManager.DragCanBindQuick
            && !QelMobileWindowFitter.ArePaired);
        if (QelUiDragManager.IsDragging)
        {
            QelUiDragManager.TickLivePosition();
            QuickBar.UpdateQuickBarDragHighlights(QelUiDragManager.GetPointerScreenPos());
        }
        else Windows.FlushDeferredRefreshes();
        if (CharData is { } character) FollowWorld(character);
    }

    void FollowWorld(QelSavedCharacter character)
    {
        TickTelemetry();
        ShimmerMailbox();
        TickCastBar();
        QuickBar.TurnPagesByWheel();
        var stats = World.Stats;
        QuickBar.TickCooldowns(character);
        AnimatePlayerFrame(stats);
        if (IsDue(ref _uiBadgePollAt, BadgeSeconds)) RefreshStates(character);
        TargetFrame.Follow();
        TickParty();
        TickCompanions();
        TickCombatButtons(stats);
        Minimap.UpdateMinimap();
    }

    void RefreshStates(QelSavedCharacter character)
    {
        Windows.RefreshCharWindowIfOpen();   // wounds, rest and rage go on while one reads it
        RefreshBuffStrip();
        if (TargetFrame.IsShown) TargetFrame.RefreshTargetDebuffs();
        if (_mainMenuPanel.IsActiveSelf) RefreshMainMenuStates();
        QuickBar.RecountItems(character);
    }

    protected override void LateTick()
    {
        if (QelUiDragManager.IsDragging) HideHoverTooltip();
        if (QelUiDragManager.IsDragging && !QelUiDragManager.IsPointerHeld())   // its source is gone
        {
            QuickBar.TakesDrop(QelUiDragManager.GetPointerScreenPos());
            QuickBar.Darken();
            QelUiDragManager.EndDrag();
            Windows.FlushDeferredRefreshes();
        }
        FollowTaps();
        KeepTooltipTrue();
        FollowRoom();
        Chat.ShowNewestLine();
    }
}
