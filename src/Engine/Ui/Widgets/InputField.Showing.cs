/*
 * Draws the field's state. Show runs after a change and rebuilds the shown text; ShowCaret also
 * runs each frame while the field has the focus, for the blinking, and goes on to the selection
 * and the scrolling. Caret and selection images hang from the text's node and are placed in its
 * coordinates, so they move along when KeepInView shifts it.
 */
namespace Engine;

// What is seen: the text (or dots), the caret, the selection, and the part that fits when it is longer than the field.
public sealed partial class InputField
{
    const double BlinkSeconds = 0.53;
    const float CaretWidth = 1.5f;

    /// <summary>
    /// Made when first needed, then hidden and shown again.
    /// </summary>
    readonly Image?[] _marks = new Image?[3];
    Image? _caretImage;
    /// <summary>
    /// Where the text stood before its first shift; shifts are measured from here.
    /// </summary>
    Vector2 _home;
    bool _hasHome;
    double _blinkStart;

    public Color CaretColor = Color.White, SelectionColor = new(0.35f, 0.55f, 0.95f, 0.45f);

    void Show()
    {
        if (Placeholder) Placeholder.Node.SetActive(_value.Length == 0 && !(IsFocused && Input.Composing.Length > 0));
        if (!_text) return;
        string shown = IsFocused ? _value.Insert(_caret, Input.Composing) : _value;
        // One dot for each UTF-16 unit, so that caret positions fit the dots too.
        _text.Text = IsPassword ? new('•', shown.Length) : shown;
        // Restarts the blinking, so the caret is lit right after a change.
        _blinkStart = Clock.UnscaledNow;
        if (IsFocused || _caretImage) ShowCaret();
    }

    void ShowCaret()
    {
        if (!_text) return;
        _caretImage ??= MakeMark("Caret");
        bool isLit = IsFocused && (Clock.UnscaledNow - _blinkStart) % (BlinkSeconds * 2) < BlinkSeconds;
        _caretImage.Node.SetActive(isLit);
        if (IsFocused)
        {
            var (foot, height) = _text.CaretAt(_caret + Input.Composing.Length);
            Place(_caretImage, foot, new(CaretWidth, height));
            _caretImage.Color = CaretColor;
            KeepInView(foot, height);
        }
        ShowSelection();
    }

    /// <summary>Up to three rectangles: the rest of the first line, the lines between, the beginning of the last.</summary>
    void ShowSelection()
    {
        foreach (var mark in _marks) if (mark is not null) mark.Node.SetActive(false);
        if (!IsFocused || !HasSelection) return;
        var (from, height) = _text!.CaretAt(Selection.From);
        var (to, _) = _text.CaretAt(Selection.To);
        var rect = _text.Rect.LocalRect;
        if (MathF.Abs(from.Y - to.Y) < 0.5f)
        {
            Mark(0, from, new(to.X - from.X, height));
            return;
        }
        Mark(0, from, new(rect.Max.X - from.X, height));
        // Y grows upwards. With height 20, from.Y 100 and to.Y 40, this covers 60 to 100; for two
        // adjoining lines nothing is left, and Mark skips it.
        Mark(1, new(rect.Min.X, to.Y + height), new(rect.Width, from.Y - to.Y - height));
        Mark(2, new(rect.Min.X, to.Y), new(to.X - rect.Min.X, height));
    }

    void Mark(int number, Vector2 foot, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0) return;
        var mark = _marks[number] ??= MakeMark("Selection");
        mark.Node.SetActive(true);
        mark.Color = SelectionColor;
        Place(mark, foot, size);
    }

    Image MakeMark(string name)
    {
        var node = new UiNode(name, _text!.Node) { Pivot = Vector2.Zero };
        var image = node.Add<Image>();
        image.TakesHits = false;
        return image;
    }

    void Place(Image mark, Vector2 foot, Vector2 size)
    {
        // Anchoring at the text's pivot lets a position in its local coordinates serve as
        // AnchoredPosition.
        mark.Rect.SetAnchors(_text!.Rect.Pivot, _text.Rect.Pivot);
        mark.Rect.AnchoredPosition = foot;
        mark.Rect.ExtraSize = size;
    }

    /// <summary>Moves the text so that the caret can be seen.</summary>
    void KeepInView(Vector2 foot, float height)
    {
        var text = _text!.Rect;
        if (!_hasHome) (_home, _hasHome) = (text.AnchoredPosition, true);
        var (shift, rect) = (text.AnchoredPosition - _home, text.LocalRect);
        float x = IsMultiLine ? 0 : Into(shift.X, foot.X, foot.X + CaretWidth, rect.Min.X, rect.Max.X);
        float y = IsMultiLine ? Into(shift.Y, foot.Y, foot.Y + height, rect.Min.Y, rect.Max.Y) : 0;
        // An emptied field goes back home.
        if (_value.Length == 0) x = y = 0;
        text.AnchoredPosition = _home + new Vector2(x, y);
    }

    /// <summary>
    /// Keeps the shift while the caret fits, else takes the nearest that shows it. In a window of 0
    /// to 100, a caret at 120 to 121.5 gives -21.5; moved back to 10 it would stand at -11.5, so
    /// the shift becomes -10.
    /// </summary>
    static float Into(float shift, float low, float high, float min, float max) =>
        low + shift < min ? min - low : high + shift > max ? max - high : shift;
}
