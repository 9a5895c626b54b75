using System.Runtime.InteropServices;

namespace Engine;

// What stands on the node, what must be done anew after a change, and how it leaves.
public sealed partial class UiNode
{
    internal Graphic? FirstGraphic;
    internal UiEffect? FirstEffect;
    internal Canvas? Canvas;
    internal Mask? Mask;
    internal Group? Group;

    /// <summary>Since it was last painted something on it or below looks different; its own place and size don't count.</summary>
    internal bool HasChanged = true;
    internal UiCopy? Copy;

    /// <summary>Adds a shadow or a contour to what the node shows.</summary>
    public void AddEffect<T>(Color color, Vector2 distance) where T : UiEffect, new()
    {
        var effect = Add<T>();
        (effect.Color, effect.Distance) = (color, distance);
    }

    internal void Take(Graphic added)
    {
        ref var slot = ref FirstGraphic;
        while (slot is not null) slot = ref slot.Next;
        slot = added;
    }

    internal void Take(UiEffect added)
    {
        ref var slot = ref FirstEffect;
        while (slot is not null) slot = ref slot.Next;
        slot = added;
    }

    internal void Forget(UiComponent gone)
    {
        if (gone is Graphic graphic)
        {
            ref var slot = ref FirstGraphic;
            while (slot is not null && !ReferenceEquals(slot, gone)) slot = ref slot.Next;
            if (slot is not null) slot = graphic.Next;
        }
        else if (gone is UiEffect effect)
        {
            ref var slot = ref FirstEffect;
            while (slot is not null && !ReferenceEquals(slot, gone)) slot = ref slot.Next;
            if (slot is not null) slot = effect.Next;
        }
        else if (ReferenceEquals(gone, Canvas)) Canvas = null;
        else if (ReferenceEquals(gone, Mask)) Mask = null;
        else if (ReferenceEquals(gone, Group)) Group = null;
        else if (ReferenceEquals(gone, Layout)) Layout = null;
        else if (ReferenceEquals(gone, Hints)) Hints = null;
        else if (ReferenceEquals(gone, Fitter)) Fitter = null;
        else if (ReferenceEquals(gone, Cover)) Cover = null;
    }

    /// <summary>Another place with the same size: the node itself looks as before. A nested canvas moves as a whole: nobody draws anew.</summary>
    void Moved()
    {
        if (Canvas is not null) Canvases.Change();
        else UiParent?.Redraw();
    }

    /// <summary>Another size, so its children have other ones too.</summary>
    void Reshaped()
    {
        Redraw();
        UiLayout.MarkOld(Layout);
        UiLayout.MarkOld(UiParent?.Layout);
        if (ChildCount > 0) UiLayout.SizeChanged();
    }

    /// <summary>Something on this node looks different.</summary>
    internal void Redraw()
    {
        for (var node = this; node is not null; node = node.UiParent)
        {
            node.HasChanged = true;
            if (node.Canvas is not { } canvas) continue;
            canvas.DrawAnew();
            return;
        }
    }

    List<UiNode>? _shown;
    bool _knowsShown;

    /// <summary>Its active children from first to last. Of the names in the world and the marks on a map most are hidden at any time.</summary>
    internal ReadOnlySpan<UiNode> Shown
    {
        get
        {
            if (_knowsShown) return CollectionsMarshal.AsSpan(_shown);
            _knowsShown = true;
            _shown ??= [];
            _shown.Clear();
            foreach (var child in Children) if (child is UiNode { IsActive: true } shown) _shown.Add(shown);
            return CollectionsMarshal.AsSpan(_shown);
        }
    }

    void ShowOrHide(UiNode child)
    {
        if (!_knowsShown) return;
        if (!child.IsActive)
        {
            _shown!.Remove(child);
            return;
        }
        int before = 0;
        foreach (var other in Children)
        {
            if (ReferenceEquals(other, child)) break;
            if (before < _shown!.Count && ReferenceEquals(other, _shown[before])) before++;
        }
        _shown!.Insert(before, child);
    }

    private protected override void ChildrenChanged()
    {
        _knowsShown = false;
        Canvases.Reorder();
        Redraw();
        UiLayout.MarkOld(Layout);
    }

    private protected override void ActivityChanged()
    {
        _knowsShown = false;   // all children follow
        UiParent?.ShowOrHide(this);
        Redraw();
        if (Canvas is not null) UiParent?.Redraw();
        UiLayout.MarkOld(UiParent?.Layout);
    }

    // A destroyed node is gone from its parent at once: grids are emptied and refilled in one frame.
    internal override void Vanish()
    {
        if (Gone) return;
        base.Vanish();
        if (Parent is { Gone: false }) Detach();
    }
}
