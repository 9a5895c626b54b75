namespace Engine;

/// <summary>Copies of a text or picture beneath it. A node may have several; the later ones lie deeper.</summary>
public abstract class UiEffect : UiComponent
{
    Color _color = new(0, 0, 0, 0.5f);
    Vector2 _distance = new(1, -1);

    internal UiEffect? Next;

    public Color Color
    {
        get => _color;
        set => Set(ref _color, value);
    }

    public Vector2 Distance
    {
        get => _distance;
        set => Set(ref _distance, value);
    }

    internal override void Attached() => Rect.Take(this);
}

/// <summary>One copy, moved by the distance.</summary>
public sealed class Shadow : UiEffect;

/// <summary>A contour of that width; around a flat box it is a frame line.</summary>
public sealed class Outline : UiEffect;
