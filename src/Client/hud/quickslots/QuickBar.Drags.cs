namespace Client;

// Drags over the quick bar: where a drop would be welcome lights up, and one that nobody took is tried here.
sealed partial class QuickBar
{
    readonly List<QuickBarSlot> _places = [];

    /// <summary>On small screens the window that something is pulled out of covers the slots that it is meant for.</summary>
    public void Raise(bool overWindows)
    {
        var parent = overWindows ? _hud.HudRoot : _layer;
        if (_rightHand.Parent != parent) _rightHand.SetParent(parent, keepWorldPose: false);
    }

    public void UpdateQuickBarDragHighlights(Vector2 screenPos)
    {
        foreach (var slot in _places) slot.SetDragHover(slot.Fits && slot.ContainsScreenPoint(screenPos));
    }

    /// <summary>Whoever begins a drag of an item or skill asks this when it ends and nobody has taken the drop.</summary>
    public bool TakesDrop(Vector2 screenPos)
    {
        if (!QelUiDragManager.IsDragging || QelUiDragManager.DropHandled) return false;
        var slot = PlaceAt(screenPos);
        return slot && slot.ExecuteDropFromDragManager();
    }

    QuickBarSlot? PlaceAt(Vector2 screenPos)
    {
        if (QelMobileWindowFitter.ArePaired && _hud.Windows.IsScreenPointOverInventory(screenPos)) return null;   // the slots lie below it
        foreach (var place in _places) if (place.ContainsScreenPoint(screenPos)) return place;
        return null;
    }

    public void Darken()
    {
        foreach (var slot in _places) slot.ResetHighlight();
    }

    public bool Covers(Vector2 screenPos) => PlaceAt(screenPos);

    /// <summary>The end of a drag that began on the bar or in the skill window.</summary>
    public void EndDrag(PointerEvent e)
    {
        if (!e.IsCancelled) TakesDrop(e.Position);
        Darken();
        QelUiDragManager.EndDrag();
        _hud.Windows.FlushDeferredRefreshes();
    }
}
