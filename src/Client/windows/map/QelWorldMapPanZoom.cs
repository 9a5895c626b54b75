namespace Client;

/// <summary>
/// Moves and enlarges a map in its frame, by wheel or by two fingers, and tells where on it the pointer is and clicks: as shares from the map's
/// lower left corner. Pulling it is no click.
/// </summary>
public sealed class QelWorldMapPanZoom : UiComponent, IDragHandler, IWheelHandler, IPointerClick, IPointerDown
{
    const float WheelStep = 0.25f, ClickReach = 8;   // pixels

    readonly List<PointerEvent> _holds = [];
    UiNode _map = null!;
    Action<float, Vector2> _onZoomDelta = null!, _onPinch = null!;
    Action<Vector2> _onHoverUv = null!, _onClickUv = null!;
    Vector2 _seenAt;
    float _pulled;

    /// <param name="onZoomDelta">Told by how much to enlarge, and the pixel that is looked at.</param>
    /// <param name="onPinch">The same, as a factor.</param>
    public void Configure(UiNode map, Action<float, Vector2> onZoomDelta, Action<float, Vector2> onPinch, Action<Vector2> onHoverUv,
        Action<Vector2> onClickUv) => (_map, _onZoomDelta, _onPinch, _onHoverUv, _onClickUv) = (map, onZoomDelta, onPinch, onHoverUv, onClickUv);

    /// <summary>What is at that place of the frame stays there; without one, what is in its middle.</summary>
    public void Resize(Vector2 size, Vector2? pixel = null)
    {
        var kept = pixel is { } at ? Rect.FromScreen(at) - Rect.LocalRect.Centre : Vector2.Zero;
        _map.AnchoredPosition = kept + (_map.AnchoredPosition - kept) * size / _map.Size;
        _map.Size = size;
        ClampPan();
    }

    /// <summary>No edge of the map comes into the frame; one that is smaller stays in the middle.</summary>
    public void ClampPan()
    {
        var slack = Vector2.Max(Vector2.Zero, (_map.Size - Rect.Size) / 2);
        _map.AnchoredPosition = Vector2.Clamp(_map.AnchoredPosition, -slack, slack);
    }

    Vector2 ToMapUv(Vector2 pixel)
    {
        var rect = _map.LocalRect;
        return Vector2.Clamp((_map.FromScreen(pixel) - rect.Min) / rect.Size, Vector2.Zero, Vector2.One);
    }

    protected override void Tick()
    {
        var pointer = Input.MousePosition;
        if (pointer == _seenAt || !Rect.Covers(pointer)) return;
        _seenAt = pointer;
        _onHoverUv(ToMapUv(pointer));
    }

    protected override void Disabled()
    {
        base.Disabled();
        _holds.Clear();
    }

    void IPointerDown.PointerPressed(PointerEvent e) => _pulled = 0;

    bool IDragHandler.TakesDrag(PointerEvent e) => e.Button == MouseButton.Left;
    void IDragHandler.DragBegan(PointerEvent e) => _holds.Add(e);

    void IDragHandler.DragMoved(PointerEvent e)
    {
        if (!_holds.Contains(e)) return;   // the map was closed meanwhile
        _pulled = MathF.Max(_pulled, Vector2.Distance(e.Position, e.PressPosition));
        var before = e.Position - e.Movement;
        _map.AnchoredPosition += (Rect.FromScreen(e.Position) - Rect.FromScreen(before)) / _holds.Count;
        ClampPan();
        if (_holds.Find(hold => hold != e) is not { } other || Vector2.Distance(before, other.Position) is var apart && apart < 1) return;
        _onPinch(Vector2.Distance(e.Position, other.Position) / apart, (e.Position + other.Position) / 2);
    }

    void IDragHandler.DragEnded(PointerEvent e) => _holds.Remove(e);

    bool IWheelHandler.TakesNotch(PointerEvent e)
    {
        _onZoomDelta(e.Notch > 0 ? WheelStep : -WheelStep, e.Position);
        return true;
    }

    void IPointerClick.PointerClicked(PointerEvent e)
    {
        if (e.Button == MouseButton.Right || e.Button == MouseButton.Left && _pulled < ClickReach) _onClickUv(ToMapUv(e.Position));
    }
}
