/*
 * Turns keys and typed text into changes of the field's value, caret and selection. Handle sorts
 * an event into text, which goes to Insert, and keys, which go to Press. Insert filters, composes
 * and shortens the text and hands it to Replace, as Delete does with an empty one; Replace splices
 * the value, collapses the selection and raises ValueChanged. Moves of the caret end in Select,
 * which clamps both ends and redraws.
 */
using System.Globalization;
using System.Text;

namespace Engine;

// What keys and typed text do. Positions are in UTF-16 units and never lie within a letter with its marks, or an emoji.
public sealed partial class InputField
{
    /// <summary>
    /// The caret is the end that moves, the anchor the end that stays, on either side of it; equal
    /// means that nothing is selected.
    /// </summary>
    int _caret, _anchor;
    /// <summary>
    /// Set by Replace and Recall, cleared by SetSilently and so by the Value setter as well.
    /// </summary>
    bool _wasTyped;

    internal readonly record struct Typed(string Value, string Before, int Caret, int Anchor, bool HasFocus);

    /// <summary>Null where the field shows what its window put there.</summary>
    internal Typed? Remember() => _wasTyped || IsFocused ? new(_value, _valueBefore, _caret, _anchor, IsFocused) : null;

    /// <summary>Goes on where another field at this place was left, without a word to anybody.</summary>
    internal void Recall(in Typed what)
    {
        _value = what.Value;
        (_valueBefore, _caret, _anchor, _wasTyped) = (what.Before, what.Caret, what.Anchor, true);
        // Give and not Focus: Focus would overwrite _valueBefore, which Escape brings back, and
        // move the caret to the end.
        if (what.HasFocus && IsRunning) UiFocus.Give(this);
        Show();
    }

    public void CaretToEnd() => Select(_value.Length, _value.Length);

    public void SelectAll() => Select(0, _value.Length);

    (int From, int To) Selection => (Math.Min(_anchor, _caret), Math.Max(_anchor, _caret));

    void Select(int anchor, int caret)
    {
        (_anchor, _caret) = (Math.Clamp(anchor, 0, _value.Length), Math.Clamp(caret, 0, _value.Length));
        Show();
    }

    internal void Handle(in InputEvent e)
    {
        // Text still being composed is not in _value yet; Show draws it at the caret.
        if (e.Kind == InputKind.Composing) Show();
        else if (e.Text.Length > 0) Insert(e.Text);
        else if (e.Kind == InputKind.KeyDown || e.Kind == InputKind.KeyRepeat && (IsMultiLine || e.Key is not (Key.Enter or Key.NumpadEnter)))
            Press(e.WithCtrl ? Keyboard.ByLetter(e.Key) : e.Key, e.WithCtrl);   // a held Enter sends one line
    }

    void Press(Key key, bool withCtrl)
    {
        switch (key)
        {
            case Key.Enter or Key.NumpadEnter when !IsMultiLine: Submit(); break;
            case Key.Enter or Key.NumpadEnter: Insert("\n"); break;
            case Key.Escape: Abandon(); break;
            case Key.Tab: FieldAway(IsSelecting ? -1 : 1)?.FocusLine(); break;
            case Key.Backspace: Delete(withCtrl ? WordBefore(_caret) : Before(_caret)); break;
            case Key.Delete: Delete(withCtrl ? WordAfter(_caret) : After(_caret)); break;
            // Without Shift or Ctrl, an arrow first collapses a selection to its near edge and
            // goes no further.
            case Key.LeftArrow: MoveTo(withCtrl ? WordBefore(_caret) : !IsSelecting && HasSelection ? Selection.From : Before(_caret)); break;
            case Key.RightArrow: MoveTo(withCtrl ? WordAfter(_caret) : !IsSelecting && HasSelection ? Selection.To : After(_caret)); break;
            case Key.UpArrow: MoveTo(IsMultiLine ? LineAway(1) : 0); break;
            case Key.DownArrow: MoveTo(IsMultiLine ? LineAway(-1) : _value.Length); break;
            // No break before the caret gives -1 and so 0. In "ab\ncd" with the caret at 4, the
            // break at 2 gives 3.
            case Key.Home: MoveTo(withCtrl ? 0 : _value.AsSpan(0, _caret).LastIndexOf('\n') + 1); break;
            case Key.End: MoveTo(_value.IndexOf('\n', _caret) is >= 0 and var end && !withCtrl ? end : _value.Length); break;
            case Key.A when withCtrl: SelectAll(); break;
            case Key.C when withCtrl: Copy(); break;
            // Copy runs inside the guard: where it refuses, nothing is cut.
            case Key.X when withCtrl && Copy(): Replace(""); break;
            case Key.V when withCtrl: Insert(Clipboard.Text); break;
        }
    }

    static bool IsSelecting => Input.IsShiftHeld;
    bool HasSelection => _anchor != _caret;

    void MoveTo(int caret) => Select(IsSelecting ? _anchor : caret, caret);

    /// <summary>A password stays where it is.</summary>
    bool Copy()
    {
        if (!HasSelection || IsPassword) return false;
        Clipboard.Text = _value[Selection.From..Selection.To];
        return true;
    }

    void Delete(int to)
    {
        // With nothing selected, the stretch from the caret to the target becomes the selection.
        // At the end of the text the two coincide, so nothing is replaced and no event comes.
        if (!HasSelection) _anchor = to;
        if (HasSelection) Replace("");
    }

    void Insert(string typed)
    {
        string text = ComposedText.Compose(Allowed(typed));
        var (from, to) = Selection;
        if (text.Length > 0 && from == to && from > 0 && char.GetUnicodeCategory(text[0]) == UnicodeCategory.NonSpacingMark)
        {
            // Some keyboards send a letter first and its marks one by one: they join what stands before the caret.
            from = Before(from);
            text = ComposedText.Compose(string.Concat(_value.AsSpan(from, to - from), text));
        }
        // Room is the limit less what stays around the replaced part: limit 10 and 9 units, 3 of
        // them replaced, leave 4.
        if (Limit > 0) text = Shortened(text, Limit - (_value.Length - (to - from)));
        // Leaves before anchor and caret are touched, so a full field keeps its selection, and a
        // letter whose mark does not fit stays as it was.
        if (text.Length == 0) return;
        (_anchor, _caret) = (from, to);
        Replace(text);
    }

    void Replace(string text)
    {
        var (from, to) = Selection;
        _value = string.Concat(_value.AsSpan(0, from), text, _value.AsSpan(to));
        _caret = _anchor = from + text.Length;
        _wasTyped = true;
        Show();
        // Comes last, so that a handler finds value and caret settled.
        ValueChanged?.Invoke(_value);
    }

    string Allowed(string typed)
    {
        var text = new StringBuilder(typed.Length);
        foreach (char c in IsMultiLine ? typed.Replace("\r\n", "\n") : OnOneLine(typed))
        {
            // Signs, blanks and separators go too: "1 234,5" becomes "12345".
            if (IsWholeNumber)
            {
                if (char.IsDigit(c)) text.Append((int)char.GetNumericValue(c));   // input methods write wide ones
            }
            else if (!char.IsControl(c) || c == '\n') text.Append(c);
        }
        return text.ToString();
    }

    /// <summary>Words that stood on two lines stay apart.</summary>
    static string OnOneLine(string typed) => typed.Trim('\r', '\n', '\t').Replace("\r\n", " ").Replace('\n', ' ').Replace('\t', ' ');

    /// <summary>As much as fits, without cutting a letter from its marks.</summary>
    static string Shortened(string text, int room)
    {
        int length = 0;
        while (length < text.Length)
        {
            int next = length + StringInfo.GetNextTextElementLength(text, length);
            // A room of zero or less gives an empty text.
            if (next > room) break;
            length = next;
        }
        return text[..length];
    }

    int After(int at) => at >= _value.Length ? at : at + StringInfo.GetNextTextElementLength(_value, at);

    /// <summary>
    /// Text elements are measured forwards, so this walks from the start to the last one that
    /// begins before the position. With a letter and its mark at 1 and 2, Before(3) steps from 0 to
    /// 1 and stops.
    /// </summary>
    int Before(int at)
    {
        int start = 0;
        while (start < at)
        {
            int next = After(start);
            if (next >= at) break;
            start = next;
        }
        return start;
    }

    /// <summary>
    /// Skips blanks, then the word before them: in "one two ", 8 becomes 7, then 4.
    /// </summary>
    int WordBefore(int at)
    {
        while (at > 0 && char.IsWhiteSpace(_value[at - 1])) at--;
        while (at > 0 && !char.IsWhiteSpace(_value[at - 1])) at--;
        return at;
    }

    /// <summary>
    /// Passes the word and the blanks behind it: in "one two", 0 becomes 4.
    /// </summary>
    int WordAfter(int at)
    {
        while (at < _value.Length && !char.IsWhiteSpace(_value[at])) at++;
        while (at < _value.Length && char.IsWhiteSpace(_value[at])) at++;
        return at;
    }

    /// <summary>Round the form: the smallest part of the screen that has more than this field.</summary>
    InputField? FieldAway(int steps)
    {
        var fields = new List<InputField>();
        for (var form = Node.Parent; form is UiNode && fields.Count < 2; form = form.Parent)
        {
            fields.Clear();
            form.Collect(fields);
        }
        // Adding the count keeps the index from going negative: of three fields, one step back
        // from the first is (0 - 1 + 3) % 3 = 2. Without a second field the answer is null, and
        // Tab does nothing.
        return fields.Count < 2 ? null : fields[(fields.IndexOf(this) + steps + fields.Count) % fields.Count];
    }

    int LineAway(int up)
    {
        if (_text is null) return _caret;
        var (foot, height) = _text.CaretAt(_caret);
        // Aims at the middle of the neighbouring line, at the caret's x: 1.5 heights above the
        // foot for up, 0.5 below it for down.
        return _text.IndexAt(foot + new Vector2(0, height * (0.5f + up)));
    }
}
