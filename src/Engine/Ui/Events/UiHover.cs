namespace Engine;

/// <summary>The nodes under one pointer, from the innermost out. Tells them when it comes and goes.</summary>
sealed class UiHover
{
    List<UiNode> _now = [], _before = [];

    public UiNode? Top => _now.Count > 0 ? _now[0] : null;

    /// <summary>The pointer is over this node now; null = over none.</summary>
    public void Update(UiNode? top, PointerEvent e)
    {
        if (ReferenceEquals(top, Top) && !AnyLost()) return;
        (_before, _now) = (_now, _before);
        _now.Clear();
        for (Node? node = top; node is UiNode ui; node = node.Parent) _now.Add(ui);
        foreach (var node in _before) if (!_now.Contains(node)) Leave(node, e);

        // The handlers may change everything: only who is still there is told.
        for (int i = _now.Count - 1; i >= 0; i--)
        {
            if (i >= _now.Count) continue;
            var node = _now[i];
            if (!_before.Contains(node) && !UiHandlers.IsLost(node))
                UiHandlers.Call<IPointerEnter>(node, e, static (h, e) => h.PointerEntered(e));
        }
        _before.Clear();
    }

    /// <summary>Says goodbye to nodes that were destroyed or hidden.</summary>
    public void LeaveLost(PointerEvent e)
    {
        for (int i = 0; i < _now.Count; i++)
        {
            if (!UiHandlers.IsLost(_now[i])) continue;
            var node = _now[i];
            _now.RemoveAt(i--);
            Leave(node, e);
        }
    }

    static void Leave(UiNode node, PointerEvent e)
    {
        e.IsCancelled = UiHandlers.IsLost(node);
        UiHandlers.Call<IPointerExit>(node, e, static (h, e) => h.PointerExited(e), last: true);
        e.IsCancelled = false;
    }

    bool AnyLost()
    {
        foreach (var node in _now) if (UiHandlers.IsLost(node)) return true;
        return false;
    }
}
