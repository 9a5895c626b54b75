namespace Engine;

/// <summary>
/// A rectangle on the screen, placed within its parent's: two anchors (shares of the parent, also outside 0..1), a pivot (share of its own
/// size), the pivot's distance from the anchored point, and what the size adds to the stretch between the anchors. y grows upward. Every
/// value may be set and read at any time: nothing waits for the next layout. Later siblings lie on top.
/// </summary>
public sealed partial class UiNode : Node
{
    Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f), _anchoredPosition, _extraSize = new(100), _scale = Vector2.One;
    float _turn;

    public UiNode(string name = "", Node? parent = null) : base(name, parent) { }

    /// <summary>A node whose top-left corner lies x to the right of and yDown below its parent's.</summary>
    public static UiNode TopLeft(Node? parent, string name, float x, float yDown, float w, float h) => TopLeftUp(parent, name, x, -yDown, w, h);

    /// <summary>The same with y upward: what lies inside the parent has a negative one.</summary>
    public static UiNode TopLeftUp(Node? parent, string name, float x, float yUp, float w, float h)
    {
        var node = new UiNode(name, parent);
        node.PlaceTopLeft(x, -yUp, w, h);
        return node;
    }

    /// <summary>A node that hangs on one point of its parent by the same point of itself, or by a pivot of its own.</summary>
    /// <param name="anchor">A share of the parent: (1, 0) is its lower right corner.</param>
    /// <param name="at">From there, y upward.</param>
    public static UiNode Hang(Node? parent, string name, Vector2 anchor, Vector2 at, Vector2 size, Vector2? pivot = null)
    {
        var node = new UiNode(name, parent);
        node.HangAt(anchor, at, size, pivot);
        return node;
    }

    /// <summary>A node that fills its parent less these margins.</summary>
    public static UiNode Fill(Node? parent, string name, float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        var node = new UiNode(name, parent);
        node.FillParent(left, bottom, right, top);
        return node;
    }

    public void PlaceTopLeft(float x, float yDown, float w, float h) => HangAt(new(0, 1), new(x, -yDown), new(w, h));

    public void HangAt(Vector2 anchor, Vector2 at, Vector2 size, Vector2? pivot = null)
    {
        _anchorMin = _anchorMax = anchor;
        (_pivot, _anchoredPosition, _extraSize) = (pivot ?? anchor, at, size);
        Reshaped();
    }

    public void FillParent(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (_anchorMin, _anchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(new(left, bottom), new(-right, -top));
    }

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Reshape(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Reshape(ref _anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => _pivot;
        set => Reshape(ref _pivot, value);
    }

    /// <summary>From the anchored point of the parent to this node's pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set
        {
            if (_anchoredPosition == value) return;
            _anchoredPosition = value;
            Moved();
        }
    }

    /// <summary>What is added to the stretch between the anchors; where these meet, it is the size itself.</summary>
    public Vector2 ExtraSize
    {
        get => _extraSize;
        set => Reshape(ref _extraSize, value);
    }

    /// <summary>About the pivot; −1 mirrors.</summary>
    public Vector2 Scale
    {
        get => _scale;
        set
        {
            if (_scale == value) return;
            _scale = value;
            Moved();
        }
    }

    /// <summary>Degrees about the pivot, counter-clockwise.</summary>
    public float Turn
    {
        get => _turn;
        set
        {
            if (_turn == value) return;
            _turn = value;
            Moved();
        }
    }

    public void SetAnchors(Vector2 min, Vector2 max)
    {
        if (_anchorMin == min && _anchorMax == max) return;
        (_anchorMin, _anchorMax) = (min, max);
        Reshaped();
    }

    /// <param name="min">From the parent's anchored lower left to this node's lower left corner.</param>
    /// <param name="max">From the parent's anchored upper right to this node's upper right corner: negative inside.</param>
    public void SetOffsets(Vector2 min, Vector2 max)
    {
        var size = max - min;
        var position = min + size * _pivot;
        if (size == _extraSize && position == _anchoredPosition) return;
        (_extraSize, _anchoredPosition) = (size, position);
        Reshaped();
    }

    void Reshape(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Reshaped();
    }
}
