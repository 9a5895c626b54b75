namespace Engine;

/// <summary>
/// Text typed by the player, on one line or several. It shows in <see cref="Text"/>, whose tags are off: what is typed shows as typed.
/// <see cref="EditEnded"/> comes when Enter or the loss of the focus ends the editing, never because the field is hidden or destroyed.
/// </summary>
public sealed partial class InputField : UiComponent, IPointerDown, IDragHandler, IPointerClick
{
    string _value = "", _valueBefore = "";
    TextBlock? _text;
    bool _isMultiLine;

    public event Action<string>? ValueChanged;

    /// <summary>Enter on a single line; follows <see cref="EditEnded"/> in the same frame.</summary>
    public event Action<string>? Submitted;
    public event Action<string>? EditEnded;

    /// <summary>Shown while the field is empty.</summary>
    public Graphic? Placeholder;

    public bool IsPassword, IsWholeNumber;

    /// <summary>Escape is the game's as well: for a question that had the keyboard from the start, and goes with one press.</summary>
    public bool SharesEscape;

    public bool IsMultiLine
    {
        get => _isMultiLine;
        set
        {
            _isMultiLine = value;
            if (_text is not null) _text.Wraps = value;
        }
    }

    /// <summary>UTF-16 units; 0 = no limit.</summary>
    public int Limit;
    public bool IsInteractive = true;

    public TextBlock? Text
    {
        get => _text;
        set
        {
            _text = value;
            if (_text is not null)
            {
                _text.HasTags = false;
                _text.Wraps = IsMultiLine;
                _text.RunsOver = true;
            }
            Show();
        }
    }

    /// <summary>What stands in the field. Setting it raises <see cref="ValueChanged"/>; <see cref="SetSilently"/> does not.</summary>
    public string Value
    {
        get => _value;
        set
        {
            if (_value == value) return;
            SetSilently(value);
            ValueChanged?.Invoke(_value);
        }
    }

    public void SetSilently(string value)
    {
        _value = value;
        _wasTyped = false;
        _caret = _anchor = Math.Min(_caret, value.Length);
        Show();
    }

    public bool IsFocused => ReferenceEquals(UiFocus.Field, this);

    /// <summary>Gives the field the keyboard, with the caret at the end.</summary>
    public void Focus()
    {
        if (!IsInteractive || !IsRunning || !Group.AllowsUse(Rect) || IsFocused) return;
        UiFocus.Field?.EndEditing();
        _valueBefore = _value;
        UiFocus.Give(this);
        CaretToEnd();
    }

    /// <summary>As Tab comes into a field: what is typed next replaces the whole line.</summary>
    public void FocusLine()
    {
        Focus();
        if (IsFocused && !IsMultiLine) SelectAll();
    }

    public void EndEditing()
    {
        if (!IsFocused) return;
        if (Input.EndComposition() is { Length: > 0 } composed) Insert(composed);   // it could be read already
        UiFocus.Give(null);
        _anchor = _caret;
        Show();
        EditEnded?.Invoke(_value);
    }

    void Submit()
    {
        UiFocus.KeyEndedEditing();
        EndEditing();
        if (!Gone) Submitted?.Invoke(_value);
    }

    /// <summary>Escape: a line is as if nothing had been typed, unless it was emptied; who wrote a whole letter keeps it.</summary>
    void Abandon()
    {
        if (!SharesEscape) UiFocus.KeyEndedEditing();
        if (!IsMultiLine && (_value.Length > 0 || IsWholeNumber)) Value = _valueBefore;
        EndEditing();
    }

    private protected override void Changed()
    {
        if (!IsRunning || Gone) UiFocus.Lose(this);
        base.Changed();
    }

    protected internal override void LateTick()
    {
        if (IsFocused) ShowCaret();
    }
}
