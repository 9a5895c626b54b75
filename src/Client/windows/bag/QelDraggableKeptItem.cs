namespace Client;

/// <summary>An item that is worn or stored, not in the bag. Whoever shows it decides what happens where it is let go.</summary>
public sealed class QelDraggableKeptItem : Component, IDragHandler
{
    QelWorldHudUI _hud = null!;
    Sprite? _sprite;
    int _itemId;
    bool _canBindQuick;
    Action<Vector2> _letGo = null!;

    internal void Configure(QelWorldHudUI hud, int itemId, Sprite? sprite, Action<Vector2> letGo, bool canBindQuick = false) =>
        (_hud, _itemId, _sprite, _letGo, _canBindQuick) = (hud, itemId, sprite, letGo, canBindQuick);

    bool IDragHandler.TakesDrag(PointerEvent e) => e.Button == MouseButton.Left;

    void IDragHandler.DragBegan(PointerEvent e)
    {
        _hud.HideHoverTooltip();
        QelUiDragManager.BeginDrag(_hud.CanvasComp, "kept", _itemId, _sprite, canBindQuick: _canBindQuick);
    }

    void IDragHandler.DragMoved(PointerEvent e) { }

    void IDragHandler.DragEnded(PointerEvent e)
    {
        bool isFree = QelUiDragManager.IsDragging && !QelUiDragManager.DropHandled && !e.IsCancelled;
        QelUiDragManager.EndDrag();
        if (isFree) _letGo(e.Position);
        _hud.Windows.FlushDeferredRefreshes();
    }
}
