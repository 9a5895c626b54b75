namespace Engine;

// Where the rectangle really is. Worked out from the parents whenever it is asked for, so it is never old.
public sealed partial class UiNode
{
    /// <summary>The size in its own units. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get
        {
            if (Canvas is { IsRoot: true } canvas) return canvas.Size;
            if (_anchorMin == _anchorMax || UiParent is not { } parent) return _extraSize;
            return SizeIn(parent.Size);
        }
        set => ExtraSize = _extraSize + value - Size;
    }

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>The rectangle in its own space, whose origin is the pivot.</summary>
    public UiRect LocalRect
    {
        get
        {
            var size = Size;
            return new(-_pivot * size, (Vector2.One - _pivot) * size);
        }
    }

    UiNode? UiParent => Parent as UiNode;

    internal Vector2 SizeIn(Vector2 parentSize) => _extraSize + parentSize * (_anchorMax - _anchorMin);

    internal Matrix3x2 ToParentMatrix(Vector2 parentSize, Vector2 parentPivot)
    {
        var anchor = _anchorMin + (_anchorMax - _anchorMin) * _pivot;
        var place = (anchor - parentPivot) * parentSize + _anchoredPosition;
        if (_turn == 0) return new(_scale.X, 0, 0, _scale.Y, place.X, place.Y);
        var (sin, cos) = MathF.SinCos(_turn * Angles.ToRadians);
        return new(cos * _scale.X, sin * _scale.X, -sin * _scale.Y, cos * _scale.Y, place.X, place.Y);
    }

    /// <summary>From this node's space (origin at the pivot) to screen pixels from the lower left.</summary>
    public Matrix3x2 ToScreenMatrix
    {
        get
        {
            if (Canvas is { IsRoot: true } canvas) return canvas.RootMatrix;
            if (UiParent is not { } parent) return ToParentMatrix(Vector2.Zero, Vector2.Zero);
            return ToParentMatrix(parent.Size, parent._pivot) * parent.ToScreenMatrix;
        }
    }

    public Vector2 ToScreen(Vector2 local) => Vector2.Transform(local, ToScreenMatrix);

    /// <summary>A screen pixel in this node's space; (0, 0) where a scale of 0 leaves no way back.</summary>
    public Vector2 FromScreen(Vector2 pixel) => Matrix3x2.Invert(ToScreenMatrix, out var back) ? Vector2.Transform(pixel, back) : Vector2.Zero;

    /// <summary>Whether the pixel lies in the rectangle, turned and scaled as it is shown. Masks are not asked.</summary>
    public bool Covers(Vector2 pixel) => Matrix3x2.Invert(ToScreenMatrix, out var back) && LocalRect.Contains(Vector2.Transform(pixel, back));

    /// <summary>Moves to another parent. The pivot stays at its pixel, or the anchors, offsets and scale count anew there.</summary>
    public override void SetParent(Node? parent, bool keepWorldPose = true)
    {
        var before = ToScreenMatrix;
        base.SetParent(parent, keepWorldPose: false);
        if (!keepWorldPose) return;
        var now = ToScreenMatrix;
        float length = new Vector2(now.M11, now.M12).Length();
        if (length > 0) Scale *= new Vector2(before.M11, before.M12).Length() / length;
        ScreenPosition = before.Translation;
    }

    /// <summary>Where the pivot is on the screen, in pixels from the lower left. Setting it moves the node there exactly.</summary>
    public Vector2 ScreenPosition
    {
        get => ToScreen(Vector2.Zero);
        set
        {
            if (UiParent is not { } parent) return;
            var anchor = _anchorMin + (_anchorMax - _anchorMin) * _pivot;
            AnchoredPosition = parent.FromScreen(value) - (anchor - parent._pivot) * parent.Size;
        }
    }
}
