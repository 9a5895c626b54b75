namespace Engine;

/// <summary>
/// Shows the nodes below it. On top of a tree it covers the whole screen, scaled so that the screen is <see cref="ReferenceHeight"/> units
/// high. A nested one has a draw list of its own: moving its node makes nothing anew, and changes on it leave its surroundings alone.
/// </summary>
public sealed partial class Canvas : UiComponent
{
    int _sort;
    float _referenceHeight = 720;

    /// <summary>Canvases with higher numbers lie on top; nested ones lie where their node is among its siblings.</summary>
    public int Sort
    {
        get => _sort;
        set
        {
            if (_sort == value) return;
            _sort = value;
            Canvases.Reorder();
        }
    }

    /// <summary>The height of the screen in units. Nested canvases take that of the one above.</summary>
    public float ReferenceHeight
    {
        get => _referenceHeight;
        set
        {
            if (_referenceHeight == value || !(value > 0)) return;
            _referenceHeight = value;
            Canvases.DrawAllAnew();
        }
    }

    /// <summary>Not nested in another.</summary>
    public bool IsRoot => Node.Parent is not UiNode;

    internal Vector2 Size => new Vector2(Screen.Width, Screen.Height) * (_referenceHeight / Screen.Height);

    internal Matrix3x2 RootMatrix
    {
        get
        {
            float scale = Screen.Height / _referenceHeight;
            return new(scale, 0, 0, scale, Rect.Pivot.X * Screen.Width, Rect.Pivot.Y * Screen.Height);
        }
    }

    internal override void Attached()
    {
        Rect.Canvas = this;
        Canvases.Add(this);
        UiEvents.Begin();
    }

    internal override void Vanish()
    {
        if (Gone) return;
        base.Vanish();
        Canvases.Remove(this);
    }

    protected override void Destroyed() => ReleaseLists();

    private protected override void Changed()
    {
        Canvases.Reorder();
        if (!Node.Gone) (Node.Parent as UiNode)?.Redraw();
    }
}
