namespace Client;

/// <summary>
/// A filled slot of the bag: tells about its item and lets it be pulled out. Where it is let go decides: a quick slot binds it, a shop buys it,
/// a store keeps it, and beside all windows the player is asked whether to throw it away.
/// </summary>
public sealed class QelDraggableInvItemSlot : UiComponent, IQelHoverTooltipProvider, IPointerEnter, IPointerExit, IPointerDown, IDragHandler
{
    QelWorldHudUI _hud = null!;
    QelWorldWindowsUI _owner = null!;
    QelInvItemEntry _entry = null!;
    Sprite? _sprite;
    Func<string> _tipTitle = null!, _tipBody = null!;
    string? _tipSignPath;
    bool _canBindQuick;

    internal void Configure(QelWorldHudUI hud, QelWorldWindowsUI owner, QelInvItemEntry entry, Sprite? sprite, bool canBindQuick,
        Func<string> tipTitle, Func<string> tipBody, string? tipSignPath)
    {
        (_hud, _owner, _entry, _sprite, _canBindQuick) = (hud, owner, entry, sprite, canBindQuick);
        (_tipTitle, _tipBody, _tipSignPath) = (tipTitle, tipBody, tipSignPath);
    }

    public void RefreshHoverTooltip(Vector2 screenPos)
    {
        if (!QelUiDragManager.IsDragging) _hud.ShowHoverTooltip(_tipTitle(), _tipBody(), screenPos, _tipSignPath);
    }

    void IPointerEnter.PointerEntered(PointerEvent e) => RefreshHoverTooltip(e.Position);

    /// <summary>The first press asks what it is. Whoever goes on to use it wants to see what comes of that.</summary>
    void IPointerDown.PointerPressed(PointerEvent e)
    {
        if (e.Button == MouseButton.Right || e.ClickCount > 1) _hud.SilenceTooltipAt(e.Position);
        else RefreshHoverTooltip(e.Position);
    }

    void IPointerExit.PointerExited(PointerEvent e)
    {
        if (e.PointerId < PointerEvent.FirstFinger) _hud.HideHoverTooltip();
    }

    bool IDragHandler.TakesDrag(PointerEvent e) => e.Button == MouseButton.Left;

    void IDragHandler.DragBegan(PointerEvent e)
    {
        _hud.HideHoverTooltip();
        QelUiDragManager.BeginDrag(_hud.CanvasComp, "item", _entry.itemId, _sprite, -1, _owner.Bag.IndexOf(_entry), _canBindQuick, _entry);
    }

    void IDragHandler.DragMoved(PointerEvent e) { }

    void IDragHandler.DragEnded(PointerEvent e)
    {
        bool isTaken = !QelUiDragManager.IsDragging || QelUiDragManager.DropHandled || e.IsCancelled || _hud.TryCompleteFallbackDrop(e.Position);
        _hud.ResetAllQuickBarDragHighlights();
        QelUiDragManager.EndDrag();
        if (!isTaken && !_hud.IsScreenPointOverQuickBar(e.Position)) _owner.Bag.DropOutside(_entry, e.Position);
        _owner.FlushDeferredRefreshes();
    }
}
