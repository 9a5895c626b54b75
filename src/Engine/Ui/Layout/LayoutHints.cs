namespace Engine;

/// <summary>What a node wants from the row, column or grid it stands in. A negative number leaves the question to the node's content.</summary>
public sealed class LayoutHints : UiComponent
{
    bool _isIgnored;
    Vector2 _least = new(-1), _preferred = new(-1), _flexible = new(-1);

    /// <summary>The node keeps the place it was given, as if it stood elsewhere.</summary>
    public bool IsIgnored
    {
        get => _isIgnored;
        set => Set(ref _isIgnored, value);
    }

    public Vector2 LeastSize
    {
        get => _least;
        set => Set(ref _least, value);
    }

    public Vector2 PreferredSize
    {
        get => _preferred;
        set => Set(ref _preferred, value);
    }

    /// <summary>Shares of the room that is left over.</summary>
    public Vector2 Flexible
    {
        get => _flexible;
        set => Set(ref _flexible, value);
    }

    /// <summary>Least and preferred size at once.</summary>
    public void SetSize(Vector2 size)
    {
        LeastSize = size;
        PreferredSize = size;
    }

    internal override void Attached() => Rect.Hints = this;

    private protected override void Changed()
    {
        if (!Node.Gone) Rect.WantsOtherSize();
    }
}
