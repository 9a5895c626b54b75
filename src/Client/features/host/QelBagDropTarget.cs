namespace Client;

/// <summary>The bench decides into which slot a dropped thing goes.</summary>
public sealed class QelAlchemySlotDropTarget : QelBagDropTarget
{
    private protected override bool TakesWorn => true;
}

public sealed class QelStallSlotDropTarget : QelBagDropTarget;

/// <summary>Things of the bag may be dropped here.</summary>
public abstract class QelBagDropTarget : Component, IPointerEnter, IPointerExit, IDropHandler
{
    internal const string NotInBag = "Hãy cất món đồ này vào Hành trang trước!";

    Image? _bg;
    Color _plain;
    Action<QelInvItemEntry>? _take;

    public void Configure(Image bg, Action<QelInvItemEntry> take) => (_bg, _plain, _take) = (bg, bg.Color, take);

    /// <summary>Then the window itself takes what was pulled here from the figure.</summary>
    private protected virtual bool TakesWorn => false;

    static QelInvItemEntry? Dragged => QelUiDragManager.IsDragging && QelUiDragManager.DragKind == "item" ? QelUiDragManager.DragEntry : null;

    void IPointerEnter.PointerEntered(PointerEvent e)
    {
        if (Dragged != null && _bg != null) _bg.Color = new(1.26f * _plain.R, 1.18f * _plain.G, 0.84f * _plain.B, _plain.A);
    }

    void IPointerExit.PointerExited(PointerEvent e) => Calm();

    void Calm()
    {
        if (_bg != null) _bg.Color = _plain;
    }

    void IDropHandler.Dropped(PointerEvent e)
    {
        Calm();
        if (QelUiDragManager.IsDragging && QelUiDragManager.DragKind == "kept")
        {
            if (!TakesWorn) QelWorldManager.Tell(NotInBag);
            return;
        }
        var bag = QelWorldManager.Hero?.inventory;
        if (Dragged is not { } entry || bag?.Contains(entry) != true) return;
        QelUiDragManager.DropHandled = true;
        QelUiDragManager.EndDrag();
        _take?.Invoke(entry);
    }
}
