namespace Engine;

/// <summary>
/// Shows a part of something higher than itself. Its node is the window (with a mask); the content hangs from the window's top. The wheel,
/// a drag and the bar move it; where it can move no further that way, a list around it takes over.
/// </summary>
public sealed class ScrollView : UiComponent, IDragHandler, IWheelHandler, IPointerDown
{
    const float SlowestSpeed = 10;   // units a second; below that it stands still

    UiNode? _content;
    ScrollBar? _bar;
    float _offset, _speed, _offsetAtPress;
    int _keepUntil;   // frame
    bool _isDragged;

    /// <summary>Units that a notch of the wheel moves.</summary>
    public float WheelStep = 40;

    /// <summary>Share of the speed that is left a second after a flick; 0 = it stops at once.</summary>
    public float SpeedLeftAfterSecond = 0.135f;

    /// <summary>On: the bar goes when everything fits.</summary>
    public bool HidesBar = true;

    protected internal override int LateOrder => -50;

    public UiNode? Content
    {
        get => _content;
        set
        {
            _content = value;
            Apply();
        }
    }

    public ScrollBar? Bar
    {
        get => _bar;
        set
        {
            _bar = value;
            if (_bar) (_bar.Dragged, _bar.Notched) = (place => Offset = place * Longest, TakesNotch);
            Apply();
        }
    }

    /// <summary>How far the content reaches beyond the window.</summary>
    public float Longest => _content ? MathF.Max(_content.Height * _content.Scale.Y - Rect.Height, 0) : 0;

    /// <summary>Units that lie above the window.</summary>
    public float Offset
    {
        get => _offset;
        set
        {
            float cut = Math.Clamp(value, 0, Longest);
            if (cut == _offset) return;
            _offset = cut;
            Apply();
        }
    }

    /// <summary>1 = at the top, 0 = at the end.</summary>
    public float Position
    {
        get => Longest > 0 ? 1 - _offset / Longest : 1;
        set
        {
            _speed = 0;
            Offset = (1 - Math.Clamp(value, 0, 1)) * Longest;
        }
    }

    public void JumpToEnd() => Position = 0;

    /// <summary>Takes a place that counts once the content has its size again, in the frame after a rebuild.</summary>
    internal void RestoreOffset(float offset)
    {
        (_offset, _speed) = (offset, 0);
        _keepUntil = Clock.Frame + 1;
        Apply();
    }

    protected internal override void LateTick()
    {
        if (!_isDragged && _speed != 0)
        {
            float before = _offset;
            if (SpeedLeftAfterSecond > 0) Offset += _speed * Clock.UnscaledDelta;
            _speed = SpeedLeftAfterSecond > 0 ? _speed * MathF.Pow(SpeedLeftAfterSecond, Clock.UnscaledDelta) : 0;
            if (MathF.Abs(_speed) < SlowestSpeed || _offset == before) _speed = 0;
        }
        if (_offset > Longest && Clock.Frame > _keepUntil) Offset = Longest;
        ShowBar();
    }

    void Apply()
    {
        if (_content) _content.AnchoredPosition = _content.AnchoredPosition with { Y = _offset };
        ShowBar();
    }

    void ShowBar()
    {
        if (!_bar || !_content) return;
        float longest = Longest;
        _bar.Node.SetActive(longest > 0 || !HidesBar);
        _bar.Show(longest > 0 ? _offset / longest : 0, longest > 0 ? Rect.Height / (Rect.Height + longest) : 1);
    }

    bool CanMove(float by) => by > 0 ? _offset < Longest - 0.01f : _offset > 0.01f;

    public bool TakesNotch(PointerEvent e)
    {
        float by = -e.Notch * WheelStep;
        if (!CanMove(by)) return false;
        _speed = 0;
        Offset += by;
        return true;
    }

    void IPointerDown.PointerPressed(PointerEvent e) => _speed = 0;

    bool IDragHandler.Scrolls => true;

    bool IDragHandler.TakesDrag(PointerEvent e)
    {
        var way = e.Position - e.PressPosition;
        return e.Button == MouseButton.Left && MathF.Abs(way.Y) >= MathF.Abs(way.X) && CanMove(way.Y);
    }

    void IDragHandler.DragBegan(PointerEvent e) => (_isDragged, _offsetAtPress) = (true, _offset);

    void IDragHandler.DragMoved(PointerEvent e)
    {
        float before = _offset;
        Offset = _offsetAtPress + Rect.FromScreen(e.Position).Y - Rect.FromScreen(e.PressPosition).Y;
        if (Clock.UnscaledDelta > 0) _speed = Scalar.Lerp(_speed, (_offset - before) / Clock.UnscaledDelta, 0.5f);
    }

    void IDragHandler.DragEnded(PointerEvent e)
    {
        _isDragged = false;
        if (e.IsCancelled) _speed = 0;
    }
}
