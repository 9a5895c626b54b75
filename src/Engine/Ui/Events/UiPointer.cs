namespace Engine;

/// <summary>
/// One stream of presses: a mouse button or a finger, from its press through a drag to its release. Targets are found by the nodes under the
/// press; when one of them is made anew meanwhile, the new node at the same path takes its place for the click.
/// </summary>
sealed class UiPointer
{
    const float MouseSlack = 8;                                   // pixels
    const float FingerSlack = 0.05f, FingerDoubleClick = 0.3f;   // inches
    const double HoldSeconds = 0.25;   // a finger that rests first pulls out what it holds

    public readonly PointerEvent Event;

    /// <summary>Nodes under the press, innermost first.</summary>
    readonly List<UiNode> _chain = [];
    UiNode? _up, _click, _drag;
    string _clickPath = "";
    bool _isDown, _isDragging, _upSent;
    double _pressedAt;

    // The press before, for the click count.
    UiNode? _lastClick;
    string _lastPath = "";
    Vector2 _lastPlace;
    double _lastTime = double.NegativeInfinity;
    int _lastCount, _quickPresses;

    public UiPointer(int id, MouseButton button) => Event = new() { PointerId = id, Button = button };

    /// <summary>Pixels that a press may stray and still be a click. A fingertip rolls while it taps.</summary>
    public static float SlackOf(int pointerId) =>
        pointerId < PointerEvent.FirstFinger ? MouseSlack : MathF.Max(MouseSlack, FingerSlack * Screen.Dpi);

    float DoubleClickDistance => Event.PointerId < PointerEvent.FirstFinger ? MouseSlack : FingerDoubleClick * Screen.Dpi;

    public bool IsPressedWithin(UiNode root) => _isDown && _chain.Contains(root);

    public void Press(Vector2 position, UiNode? top)
    {
        if (_isDown) Cancel();
        Event.Position = Event.PressPosition = position;
        (Event.Movement, Event.Dragged) = (Vector2.Zero, false);
        (_isDown, _isDragging, _upSent, _pressedAt) = (true, false, false, Clock.UnscaledNow);
        _chain.Clear();
        for (Node? node = top; node is UiNode ui; node = node.Parent) _chain.Add(ui);
        _up = UiHandlers.Nearest<IPointerUp>(top);
        _click = UiHandlers.Nearest<IPointerClick>(top);
        _clickPath = PathOf(_click);
        CountClick();
        UiHandlers.Call<IPointerDown>(UiHandlers.Nearest<IPointerDown>(top), Event, static (h, e) => h.PointerPressed(e));
    }

    /// <summary>A press of a double click whose first one has opened or closed something there: what has come to light isn't meant.</summary>
    public bool IsTooMuch(Vector2 position, UiNode? top)
    {
        var click = UiHandlers.Nearest<IPointerClick>(top);
        return IsSoonAndNear(position) && !ReferenceEquals(click, _lastClick) && PathOf(click) != _lastPath;
    }

    static string PathOf(UiNode? node) => node is null ? "" : UiPath.Of(node);

    /// <summary>A press may have come at any moment since the last frame, which alone takes longer than a double click on a slow machine.</summary>
    bool IsSoonAndNear(Vector2 position) =>
        Clock.UnscaledNow - Clock.UnscaledDelta - _lastTime <= Input.DoubleClickSeconds
        && Vector2.Distance(position, _lastPlace) <= DoubleClickDistance;

    void CountClick()
    {
        bool isSame = ReferenceEquals(_click, _lastClick);
        bool isQuick = _click is not null && IsSoonAndNear(Event.Position) && (isSame || _clickPath == _lastPath);
        _quickPresses = isQuick ? _quickPresses + 1 : 1;
        Event.EndsDoubleClick = _quickPresses == 2;

        // A double click that made the list anew is over: the next click means what stands there now.
        Event.ClickCount = isQuick && (isSame || _lastCount < 2) ? _lastCount + 1 : 1;
        (_lastClick, _lastPath, _lastPlace, _lastTime, _lastCount) = (_click, _clickPath, Event.Position, Clock.UnscaledNow, Event.ClickCount);
    }

    public void Move(Vector2 position)
    {
        Event.Movement = position - Event.Position;
        Event.Position = position;
        if (!_isDown) return;
        if (!_isDragging && Vector2.Distance(position, Event.PressPosition) >= SlackOf(Event.PointerId)) BeginDrag();
        else if (_drag is not null && !UiHandlers.IsLost(_drag)) UiHandlers.Call<IDragHandler>(_drag, Event, static (h, e) => h.DragMoved(e));
    }

    void BeginDrag()
    {
        _isDragging = true;
        bool isWipe = Event.PointerId >= PointerEvent.FirstFinger && Clock.UnscaledNow - _pressedAt < HoldSeconds;
        _drag = (isWipe ? DragTarget(onlyLists: true) : null) ?? DragTarget(onlyLists: false);
        if (_drag is null) return;
        Event.Dragged = true;
        if (!ReferenceEquals(_drag, _click))
        {
            SendUp();
            _click = null;
            _clickPath = "";
        }
        _lastTime = double.NegativeInfinity;   // the next press begins a count of its own
        UiHandlers.Call<IDragHandler>(_drag, Event, static (h, e) => h.DragBegan(e));
        if (!UiHandlers.IsLost(_drag)) UiHandlers.Call<IDragHandler>(_drag, Event, static (h, e) => h.DragMoved(e));
    }

    UiNode? DragTarget(bool onlyLists)
    {
        foreach (var node in _chain) if (!UiHandlers.IsLost(node) && TakesDrag(node, onlyLists)) return node;
        return null;
    }

    bool TakesDrag(UiNode node, bool onlyLists)
    {
        for (int i = 0; i < node.ComponentCount; i++)
        {
            if (node.ComponentAt(i) is IDragHandler handler and Component { IsRunning: true, Gone: false } && (handler.Scrolls || !onlyLists)
                && handler.TakesDrag(Event)) return true;
        }
        return false;
    }

    /// <summary>Up, click, drop, end of the drag, in this order.</summary>
    public void Release(Vector2 position, UiNode? top)
    {
        if (!_isDown) return;
        if (position != Event.Position) Move(position);
        _isDown = false;
        SendUp();
        var click = UiHandlers.Nearest<IPointerClick>(top);
        if (click is not null && _clickPath.Length > 0 && IsClickTarget(click))
            UiHandlers.Call<IPointerClick>(click, Event, static (h, e) => h.PointerClicked(e));
        if (Event.Dragged)
        {
            UiHandlers.Call<IDropHandler>(UiHandlers.Nearest<IDropHandler>(top), Event, static (h, e) => h.Dropped(e));
            if (!UiHandlers.IsLost(_drag)) UiHandlers.Call<IDragHandler>(_drag, Event, static (h, e) => h.DragEnded(e));
        }
        Forget();
    }

    bool IsClickTarget(UiNode node) => UiHandlers.IsLost(_click) ? UiPath.Of(node) == _clickPath : ReferenceEquals(node, _click);

    /// <summary>The press ends without a click or a drop.</summary>
    public void Cancel()
    {
        if (!_isDown) return;
        _isDown = false;
        Event.IsCancelled = true;
        SendUp();
        if (_drag is not null && !UiHandlers.IsLost(_drag)) UiHandlers.Call<IDragHandler>(_drag, Event, static (h, e) => h.DragEnded(e));
        Event.IsCancelled = false;
        Forget();
    }

    /// <summary>A pressed node that was destroyed or hidden still hears of its release, so that nothing turns or runs for ever.</summary>
    public void LeaveLost()
    {
        if (!_isDown || _upSent || !UiHandlers.IsLost(_up)) return;
        Event.IsCancelled = true;
        SendUp();
        Event.IsCancelled = false;
    }

    void SendUp()
    {
        if (_upSent) return;
        _upSent = true;
        UiHandlers.Call<IPointerUp>(_up, Event, static (h, e) => h.PointerReleased(e), last: true);
    }

    void Forget()
    {
        _chain.Clear();
        (_up, _click, _drag) = (null, null, null);
    }
}
