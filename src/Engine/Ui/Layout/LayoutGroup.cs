namespace Engine;

/// <summary>
/// Places the children of its node, in their order. Sizes of children stay as they are unless the group controls them; hidden ones and those
/// whose hints say so are passed over. Done once before drawing, or at once with <see cref="UiLayout.LayoutNow"/>.
/// </summary>
public abstract class LayoutGroup : Arranger
{
    Vector4 _padding;
    TextAlign _align;
    int _wishPass;
    readonly LayoutWish[] _wishes = new LayoutWish[2];

    /// <summary>Room at the left, right, top and bottom edge.</summary>
    public Vector4 Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Where the children gather when there is more room than they need.</summary>
    public TextAlign Align
    {
        get => _align;
        set => Set(ref _align, value);
    }

    internal override void Attached() => Rect.Layout = this;

    /// <summary>Worked out once in a pass, however many groups ask.</summary>
    internal LayoutWish Wish(int axis)
    {
        int pass = UiLayout.Pass * 2 + axis;
        if (_wishPass != pass)
        {
            _wishes[axis] = Measure(axis);
            _wishPass = pass;
        }
        return _wishes[axis];
    }

    private protected abstract LayoutWish Measure(int axis);
    internal abstract void Arrange(int axis);

    private protected float PaddingBefore(int axis) => axis == 0 ? _padding.X : _padding.Z;
    private protected float PaddingOf(int axis) => axis == 0 ? _padding.X + _padding.Y : _padding.Z + _padding.W;

    /// <summary>The part of left-over room that lies before the children: 0, ½ or 1.</summary>
    private protected float ShareBefore(int axis) => (axis == 0 ? (int)_align % 3 : (int)_align / 3) * 0.5f;

    /// <summary>The next child from this place on that takes part, or null; the place moves behind it.</summary>
    private protected UiNode? NextChild(ref int at)
    {
        var children = Rect.Children;
        while (at < children.Count)
            if (children[at++] is UiNode { IsActive: true } child && child.Hints is not { IsRunning: true, IsIgnored: true }) return child;
        return null;
    }
}
