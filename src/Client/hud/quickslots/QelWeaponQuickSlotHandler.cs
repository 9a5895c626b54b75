namespace Client;

/// <summary>Takes a weapon or shield that is dragged to one of the slots F1 to F4.</summary>
public sealed class QelWeaponQuickSlotHandler : Component, IDropHandler, IPointerEnter, IPointerExit
{
    internal static readonly Color NormalBg = new(0.95f, 0.93f, 0.86f, 0.96f);
    static readonly Color HoverBg = new(1.36f, 1.24f, 0.72f);

    QelWorldHudUI _hud = null!;
    Image _bg = null!;
    int _slotIdx;

    public void Initialize(QelWorldHudUI hud, int slotIdx, Image bg) => (_hud, _slotIdx, _bg) = (hud, slotIdx, bg);

    public bool ContainsScreenPoint(Vector2 screenPos) => Node.IsActive && _bg.Rect.Covers(screenPos);

    public void SetDragHover(bool hovered) => _bg.Color = hovered ? HoverBg : NormalBg;
    public void ResetHighlight() => SetDragHover(false);

    void IPointerEnter.PointerEntered(PointerEvent e)
    {
        if (QelUiDragManager.DragKind == "item") SetDragHover(true);
    }

    void IPointerExit.PointerExited(PointerEvent e) => ResetHighlight();
    void IDropHandler.Dropped(PointerEvent e) => ExecuteDropFromDragManager();

    /// <summary>Whether it is one is for the world to say, which also answers the player.</summary>
    public bool ExecuteDropFromDragManager()
    {
        var world = _hud.World;
        if (!QelUiDragManager.IsDragging || !world) return false;
        if (QelUiDragManager.DragKind == "item") world!.AssignWeaponQuickSlot(_slotIdx, QelUiDragManager.DragRefId);
        else _hud.ShowToast($"Ô F{_slotIdx + 1} chỉ nhận Vũ khí hoặc Khiên từ Hành trang!", logToChat: true);
        QelUiDragManager.DropHandled = true;
        QelUiDragManager.EndDrag();
        _hud.ResetAllQuickBarDragHighlights();
        return true;
    }

    protected override void Disabled()
    {
        if (_bg) ResetHighlight();
    }
}
