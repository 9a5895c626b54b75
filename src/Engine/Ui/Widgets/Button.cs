namespace Engine;

/// <summary>Colours that a button's picture is multiplied by in its states.</summary>
public readonly record struct ButtonTints(Color Normal, Color Highlighted, Color Pressed, Color Disabled, float FadeSeconds = 0.1f)
{
    public static readonly ButtonTints Default = new(Color.White, Grey(0.96f), Grey(0.78f), Grey(0.78f, 0.5f));
    public static readonly ButtonTints None = new(Color.White, Color.White, Color.White, Color.White, 0);

    static Color Grey(float value, float alpha = 1) => new(value, value, value, alpha);
}

/// <summary>Pictures that take the place of a button's own in its states; null = the own one.</summary>
public sealed record ButtonSprites(Sprite? Highlighted, Sprite? Pressed, Sprite? Disabled);

/// <summary>
/// Calls <see cref="Clicked"/> for a click of the left button, in the order in which listeners joined. Its state shows on <see cref="Target"/>,
/// by tints or by other pictures.
/// </summary>
public sealed class Button : UiComponent, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IGroupMember
{
    static readonly Color PaleLabel = new(0.8f, 0.8f, 0.8f, 0.55f);

    bool _isInteractive = true, _isOver, _isPressed;
    ButtonTints _tints = ButtonTints.Default;
    ButtonSprites? _sprites;
    Graphic? _target, _label;

    public event Action? Clicked;

    /// <summary>What shows the state; unless it is set, the graphic on the same node.</summary>
    public Graphic? Target
    {
        get => _target ? _target : Node.Get<Graphic>();
        set
        {
            _target = value;
            ShowState(0);
        }
    }

    /// <summary>What stands on the button. It pales while the button is disabled.</summary>
    public Graphic? Label
    {
        get => _label;
        set
        {
            _label = value;
            ShowState(0);
        }
    }

    public ButtonTints Tints
    {
        get => _tints;
        set
        {
            _tints = value;
            ShowState(0);
        }
    }

    public ButtonSprites? Sprites
    {
        get => _sprites;
        set
        {
            _sprites = value;
            ShowState(0);
        }
    }

    public bool IsInteractive
    {
        get => _isInteractive;
        set
        {
            if (_isInteractive == value) return;
            _isInteractive = value;
            ShowState(_tints.FadeSeconds);
        }
    }

    /// <summary>The second press of a double click does nothing: it would take what has moved up, or undo what the first has done.</summary>
    public bool IsOnce { get; set; }

    /// <summary>Interactive, and so are all groups above.</summary>
    public bool IsUsable => _isInteractive && Group.AllowsUse(Rect);

    /// <summary>What a click does, for keys that do the same.</summary>
    public void Press()
    {
        if (!IsUsable || !IsRunning) return;
        Clicked?.Invoke();
    }

    void IPointerEnter.PointerEntered(PointerEvent e) => Change(ref _isOver, true);
    void IPointerExit.PointerExited(PointerEvent e) => Change(ref _isOver, false);

    void IPointerDown.PointerPressed(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) Change(ref _isPressed, true);
    }

    void IPointerUp.PointerReleased(PointerEvent e) => Change(ref _isPressed, false);

    void IPointerClick.PointerClicked(PointerEvent e)
    {
        if (e.Button != MouseButton.Left || e.Dragged || !IsUsable || IsOnce && e.EndsDoubleClick) return;
        Clicked?.Invoke();
    }

    void IGroupMember.GroupChanged() => ShowState(_tints.FadeSeconds);

    protected override void Disabled()
    {
        _isOver = _isPressed = false;
        base.Disabled();
    }

    protected override void Enabled()
    {
        base.Enabled();
        ShowState(0);
    }

    void Change(ref bool state, bool now)
    {
        if (state == now || Gone) return;
        state = now;
        ShowState(_tints.FadeSeconds);
    }

    void ShowState(float seconds)
    {
        bool isUsable = IsUsable;
        if (_label) TintFades.Start(_label, isUsable ? Color.White : PaleLabel, seconds);
        if (Target is not { } target || !target) return;
        var tint = !isUsable ? _tints.Disabled
            : _isPressed && _isOver ? _tints.Pressed
            : _isOver ? _tints.Highlighted
            : _tints.Normal;
        TintFades.Start(target, tint, seconds);
        if (_sprites is null || target is not Image image) return;
        image.StateSprite = !isUsable ? _sprites.Disabled
            : _isPressed && _isOver ? _sprites.Pressed
            : _isOver ? _sprites.Highlighted
            : null;
    }
}
