namespace Engine;

/// <summary>A part of a texture, or what a camera draws.</summary>
public sealed class RawImage : Graphic
{
    Texture? _texture;
    Vector4 _uv = new(0, 0, 1, 1);
    Vector2 _softEdge;

    public Texture? Texture
    {
        get => _texture;
        set
        {
            if (ReferenceEquals(_texture, value)) return;
            _texture = value;
            Changed();
        }
    }

    /// <summary>x, y, width and height as shares of the texture, from the lower left. May reach beyond it and repeat.</summary>
    public Vector4 Uv
    {
        get => _uv;
        set => Set(ref _uv, value);
    }

    /// <summary>The shares of width and height at each edge over which the picture fades in.</summary>
    public Vector2 SoftEdge
    {
        get => _softEdge;
        set => Set(ref _softEdge, value);
    }

    internal override void Paint(UiPainter painter, in UiPlace place)
    {
        var box = painter.Fit(this, place);
        var color = ShownColor(place);
        if (!_texture)
        {
            if (painter.BeginPlain(Material, color)) painter.Plain(box);
            return;
        }
        var uv = new UiRect(new(_uv.X, _uv.Y), new(_uv.X + _uv.Z, _uv.Y + _uv.W));
        bool repeats = uv.Min.X < 0 || uv.Min.Y < 0 || uv.Max.X > 1 || uv.Max.Y > 1;
        if (!painter.Begin(_texture, Material, color, repeats)) return;
        if (_softEdge == Vector2.Zero) painter.SoftBox(box, uv);
        else painter.FadingBox(box, uv, _softEdge);
    }
}
