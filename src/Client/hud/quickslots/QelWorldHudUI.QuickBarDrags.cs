namespace Client;

// Drags over the quick bar: where a drop would be welcome lights up, and one that nobody took is tried here.
public sealed partial class QelWorldHudUI
{
    readonly List<QelQuickSlotHandler> _quickSlotHandlers = [];
    readonly List<QelWeaponQuickSlotHandler> _weaponQuickSlotHandlers = [];

    IEnumerable<QuickBarSlot> BarSlots => [.. _quickSlotHandlers, .. _weaponQuickSlotHandlers];

    /// <summary>On small screens the window that something is pulled out of covers the slots that it is meant for.</summary>
    void RaiseQuickBar(bool overWindows)
    {
        var parent = overWindows ? _hudRoot : _mobileHudGo;
        if (_rightHand.Parent != parent) _rightHand.SetParent(parent, keepWorldPose: false);
    }

    public void UpdateQuickBarDragHighlights(Vector2 screenPos)
    {
        foreach (var slot in BarSlots) slot.SetDragHover(slot.Fits && slot.ContainsScreenPoint(screenPos));
    }

    /// <summary>Whoever begins a drag of an item or skill asks this when it ends and nobody has taken the drop.</summary>
    public bool TryCompleteFallbackDrop(Vector2 screenPos)
    {
        if (!QelUiDragManager.IsDragging || QelUiDragManager.DropHandled) return false;
        var slot = BarSlotAt(screenPos);
        return slot && slot.ExecuteDropFromDragManager();
    }

    QuickBarSlot? BarSlotAt(Vector2 screenPos)
    {
        if (QelMobileWindowFitter.ArePaired && Windows.IsScreenPointOverInventory(screenPos)) return null;   // the slots lie below it
        return BarSlots.FirstOrDefault(slot => slot.ContainsScreenPoint(screenPos));
    }

    public void ResetAllQuickBarDragHighlights()
    {
        foreach (var slot in BarSlots) slot.ResetHighlight();
    }

    public bool IsScreenPointOverQuickBar(Vector2 screenPos) => BarSlotAt(screenPos);

    /// <summary>The end of a drag that began on the bar or in the skill window.</summary>
    internal void EndQuickBarDrag(PointerEvent e)
    {
        if (!e.IsCancelled) TryCompleteFallbackDrop(e.Position);
        ResetAllQuickBarDragHighlights();
        QelUiDragManager.EndDrag();
        Windows.FlushDeferredRefreshes();
    }
}
