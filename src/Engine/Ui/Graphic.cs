namespace Engine;

/// <summary>Something that is drawn into its node's rectangle: a picture or a text.</summary>
public abstract class Graphic : UiComponent
{
    Color _color = Color.White, _tint = Color.White;
    Material? _material;

    /// <summary>The one above it on the same node.</summary>
    internal Graphic? Next;

    /// <summary>Pixels for each unit when it was last drawn: 0 = never.</summary>
    internal Vector2 DrawnScale;

    public Color Color
    {
        get => _color;
        set => Set(ref _color, value);
    }

    /// <summary>A second colour on top of the first, for states that come and go (a pressed button).</summary>
    public Color Tint
    {
        get => _tint;
        set => Set(ref _tint, value);
    }

    /// <summary>Null = the plain one.</summary>
    public Material? Material
    {
        get => _material;
        set
        {
            if (ReferenceEquals(_material, value)) return;
            _material = value;
            Changed();
        }
    }

    /// <summary>Whether the pointer meets it: by rectangle, whatever its alpha.</summary>
    public bool TakesHits { get; set; } = true;

    internal override void Attached() => Rect.Take(this);

    /// <summary>What reaches the screen, before the texture.</summary>
    private protected Color ShownColor(in UiPlace place)
    {
        var shown = _color * _tint;
        shown.A *= place.Alpha;
        return shown;
    }

    /// <summary>What rows, columns and fitters ask for: the width (0) or the height at the present width (1).</summary>
    internal virtual float PreferredSize(int axis) => 0;

    internal abstract void Paint(UiPainter painter, in UiPlace place);
}
