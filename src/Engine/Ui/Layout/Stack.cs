/*
 * Lays out children in a line along the main axis, which `Row` and `Column` choose. `Measure` adds
 * up the children's wishes along that axis and takes the largest across it. `Arrange` then shares
 * out the real size, starting from the total that `Wish` keeps for the pass. Both get each child's
 * wish from `WishOf`, so what was measured matches what is placed.
 */
namespace Engine;

/// <summary>Children one after another.</summary>
public abstract class Stack : LayoutGroup
{
    float _spacing;
    bool _controlsWidth, _controlsHeight, _expandsWidth, _expandsHeight;

    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>Children get the width they want; otherwise they keep their own.</summary>
    public bool ControlsWidth
    {
        get => _controlsWidth;
        set => Set(ref _controlsWidth, value);
    }

    public bool ControlsHeight
    {
        get => _controlsHeight;
        set => Set(ref _controlsHeight, value);
    }

    /// <summary>Room that is left over is shared out among the children, even if they did not ask for it.</summary>
    public bool ExpandsWidth
    {
        get => _expandsWidth;
        set => Set(ref _expandsWidth, value);
    }

    public bool ExpandsHeight
    {
        get => _expandsHeight;
        set => Set(ref _expandsHeight, value);
    }

    private protected abstract int MainAxis { get; }

    /// <summary>
    /// A child whose size is not controlled wants exactly its own size. Expanding gives every child
    /// at least one share of the left-over room, controlled or not.
    /// </summary>
    LayoutWish WishOf(UiNode child, int axis)
    {
        bool controls = axis == 0 ? _controlsWidth : _controlsHeight;
        var wish = controls ? LayoutWish.Of(child, axis) : LayoutWish.Exactly(child.OwnSize(axis));
        return (axis == 0 ? _expandsWidth : _expandsHeight) ? wish with { Flexible = Math.Max(wish.Flexible, 1) } : wish;
    }

    private protected override LayoutWish Measure(int axis)
    {
        var (least, preferred, flexible, at, count) = (0f, 0f, 0f, 0, 0);
        while (NextChild(ref at) is { } child)
        {
            var wish = WishOf(child, axis);
            count++;
            if (axis == MainAxis) (least, preferred, flexible) = (least + wish.Least, preferred + wish.Preferred, flexible + wish.Flexible);
            else (least, preferred, flexible) = (Math.Max(least, wish.Least), Math.Max(preferred, wish.Preferred), Math.Max(flexible, wish.Flexible));
        }
        float extra = PaddingOf(axis) + (axis == MainAxis ? _spacing * Math.Max(count - 1, 0) : 0);
        return new(least + extra, preferred + extra, flexible);
    }

    internal override void Arrange(int axis)
    {
        if (axis == MainAxis) ArrangeAlong(axis);
        else ArrangeAcross(axis);
    }

    void ArrangeAlong(int axis)
    {
        var total = Wish(axis);
        float room = Rect.Size[axis], start = PaddingBefore(axis);
        // The total already contains padding and spacing, so it is compared with the full size.
        float left = room - total.Preferred;
        // With 100 left over and children of 1 and 3 shares, a share is 25 and they gain 25 and
        // 75.
        float perShare = left > 0 && total.Flexible > 0 ? left / total.Flexible : 0;
        // With too little room everybody gives way towards the least size by the same degree.
        float full = total.Preferred > total.Least ? Math.Clamp((room - total.Least) / (total.Preferred - total.Least), 0, 1) : 1;
        // Alignment matters only if no child takes the left-over room. When there is too little,
        // the children start at the padding and run over the far end.
        if (perShare == 0) start += Math.Max(left, 0) * ShareBefore(axis);
        bool controls = axis == 0 ? _controlsWidth : _controlsHeight;
        int at = 0;
        while (NextChild(ref at) is { } child)
        {
            var wish = WishOf(child, axis);
            // A child with least 50 and preferred 100 gets 75 when `full` is 0.5. Shares are given
            // out only when there is room beyond the preferred sizes, so shrinking and growing
            // never meet.
            float slot = wish.Least + (wish.Preferred - wish.Least) * full + wish.Flexible * perShare;
            if (controls) child.PutByLayout(axis, start, slot);
            else child.PutByLayout(axis, start + (slot - wish.Preferred) * ShareBefore(axis), wish.Preferred);
            start += slot + _spacing;
        }
    }

    void ArrangeAcross(int axis)
    {
        float room = Rect.Size[axis] - PaddingOf(axis);
        bool controls = axis == 0 ? _controlsWidth : _controlsHeight;
        int at = 0;
        while (NextChild(ref at) is { } child)
        {
            var wish = WishOf(child, axis);
            // A controlled child fills the room if it is flexible and otherwise takes its
            // preferred size up to the room, but never less than its least size, even if it then
            // sticks out.
            float size = !controls ? wish.Preferred : Math.Max(wish.Least, wish.Flexible > 0 ? room : Math.Min(wish.Preferred, room));
            child.PutByLayout(axis, PaddingBefore(axis) + (room - size) * ShareBefore(axis), size);
        }
    }
}

/// <summary>Children side by side.</summary>
public sealed class Row : Stack
{
    private protected override int MainAxis => 0;
}

/// <summary>Children below one another.</summary>
public sealed class Column : Stack
{
    private protected override int MainAxis => 1;
}
