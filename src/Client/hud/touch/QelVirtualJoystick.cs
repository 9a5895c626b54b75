namespace Client;

/// <summary>
/// A stick on the screen, moved by one finger. Reports where the knob is: x to the right and y upward, of length 1 at the rim. However the press
/// ends (the finger leaves, the window loses its focus, the HUD is hidden), it reports (0, 0).
/// </summary>
public sealed class QelVirtualJoystick : Component, IPointerDown, IPointerUp, IDragHandler
{
    const int Nobody = -1;
    const float Travel = 0.36f;   // share of the base's width

    UiNode _bg = null!, _knob = null!;
    Action<Vector2> _onChange = _ => { };
    float _radius = 50;
    int _finger = Nobody;

    public void Initialize(UiNode bg, UiNode knob, Action<Vector2> onChange) =>
        (_bg, _knob, _onChange, _radius) = (bg, knob, onChange, Travel * bg.Width);

    void IPointerDown.PointerPressed(PointerEvent e) => Take(e);

    // The engine ends the press where the drag begins.
    void IDragHandler.DragBegan(PointerEvent e) => Take(e);
    void IDragHandler.DragMoved(PointerEvent e) => UpdateDrag(e);
    void IDragHandler.DragEnded(PointerEvent e) => Release(e);
    void IPointerUp.PointerReleased(PointerEvent e) => Release(e);

    void Take(PointerEvent e)
    {
        if (_finger != Nobody || e.Button != MouseButton.Left) return;
        _finger = e.PointerId;
        UpdateDrag(e);
    }

    void UpdateDrag(PointerEvent e)
    {
        if (e.PointerId != _finger) return;
        var offset = _bg.FromScreen(e.Position) - _bg.LocalRect.Centre;
        if (offset.Length() is var length && length > _radius) offset *= _radius / length;
        _knob.AnchoredPosition = offset;
        _onChange(_radius > 1 ? offset / _radius : default);
    }

    void Release(PointerEvent e)
    {
        if (e.PointerId == _finger) Rest();
    }

    void Rest()
    {
        _finger = Nobody;
        _knob.AnchoredPosition = default;
        _onChange(default);
    }

    protected override void Disabled()
    {
        if (_finger != Nobody) Rest();
    }
}
