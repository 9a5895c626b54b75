/*
 * Turns presses, drags and repeated clicks into calls of Select, with IndexAt translating screen
 * pixels into text positions.
 */
namespace Engine;

// A press puts the caret, a drag selects, a double click selects a word.
public sealed partial class InputField
{
    void IPointerDown.PointerPressed(PointerEvent e)
    {
        if (e.Button != MouseButton.Left) return;
        if (!IsFocused) Focus();
        // Focus can refuse, for instance when the field is not interactive.
        if (!IsFocused) return;
        int at = IndexAt(e.Position);
        Select(Input.IsShiftHeld ? _anchor : at, at);
    }

    void IPointerClick.PointerClicked(PointerEvent e)
    {
        if (e.Dragged || !IsFocused) return;
        if (e.ClickCount == 2) Select(WordBefore(_caret), WordEnd(_caret));
        else if (e.ClickCount == 3) SelectAll();
    }

    bool IDragHandler.TakesDrag(PointerEvent e) => IsFocused && e.Button == MouseButton.Left;
    void IDragHandler.DragBegan(PointerEvent e) { }
    void IDragHandler.DragMoved(PointerEvent e) => Select(_anchor, IndexAt(e.Position));
    void IDragHandler.DragEnded(PointerEvent e) { }

    /// <summary>
    /// The shown text may hold composed letters that _value lacks, hence the cut.
    /// </summary>
    int IndexAt(Vector2 pixel) => _text ? Math.Min(_text.IndexAt(_text.Rect.FromScreen(pixel)), _value.Length) : 0;

    /// <summary>
    /// Stops before the blanks, unlike WordAfter, so a double click leaves them out.
    /// </summary>
    int WordEnd(int at)
    {
        while (at < _value.Length && !char.IsWhiteSpace(_value[at])) at++;
        return at;
    }
}
