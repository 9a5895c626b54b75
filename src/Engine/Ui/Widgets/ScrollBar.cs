namespace Engine;

/// <summary>A track with a thumb, upright. The thumb can be dragged; a press beside it jumps there; the wheel moves the list.</summary>
public sealed class ScrollBar : UiComponent, IDragHandler, IWheelHandler, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    const float ShortestThumb = 0.08f;   // share of the track

    float _place, _size = 1, _grip;
    bool _isOver, _isPressed;

    /// <summary>Lies on the track's node or below.</summary>
    public UiNode? Thumb;

    /// <summary>The thumb's share of the track; 0 = as much as the list shows of its content.</summary>
    public float ThumbShare;

    /// <summary>The thumb's pictures while the pointer is over the track and while it is held; null = always its own.</summary>
    public ButtonSprites? Sprites;

    /// <summary>Told the new place, 0 = top, 1 = end.</summary>
    internal Action<float>? Dragged;

    internal Func<PointerEvent, bool>? Notched;

    internal void Show(float place, float size)
    {
        size = ThumbShare > 0 ? ThumbShare : Math.Clamp(size, ShortestThumb, 1);
        if (place == _place && size == _size || !Thumb) return;
        (_place, _size) = (place, size);
        float top = 1 - place * (1 - size);
        Thumb.SetAnchors(new(0, top - size), new(1, top));
        Thumb.SetOffsets(Vector2.Zero, Vector2.Zero);
    }

    float ShareAt(Vector2 pixel)
    {
        var rect = Rect.LocalRect;
        return (rect.Max.Y - Rect.FromScreen(pixel).Y) / MathF.Max(Rect.Height, 1);
    }

    void ShowState(bool isOver, bool isPressed)
    {
        (_isOver, _isPressed) = (isOver, isPressed);
        if (Sprites != null && Thumb && Thumb.Get<Image>() is var image && image)
            image.StateSprite = isPressed ? Sprites.Pressed : isOver ? Sprites.Highlighted : null;
    }

    protected override void Disabled()
    {
        ShowState(false, false);
        base.Disabled();
    }

    void IPointerEnter.PointerEntered(PointerEvent e) => ShowState(true, _isPressed);
    void IPointerExit.PointerExited(PointerEvent e) => ShowState(false, _isPressed);
    void IPointerUp.PointerReleased(PointerEvent e) => ShowState(_isOver, false);

    void IPointerDown.PointerPressed(PointerEvent e)
    {
        ShowState(_isOver, true);
        float share = ShareAt(e.Position), top = _place * (1 - _size);
        bool isOnThumb = share >= top && share <= top + _size;
        _grip = isOnThumb ? share - top : _size / 2;
        if (!isOnThumb) MoveTo(share);
    }

    void MoveTo(float share)
    {
        if (_size < 1) Dragged?.Invoke(Math.Clamp((share - _grip) / (1 - _size), 0, 1));
    }

    bool IWheelHandler.TakesNotch(PointerEvent e) => Notched != null && Notched(e);
    void IDragHandler.DragBegan(PointerEvent e) { }
    void IDragHandler.DragMoved(PointerEvent e) => MoveTo(ShareAt(e.Position));
    void IDragHandler.DragEnded(PointerEvent e) { }
}
