/*
 * Shows input as it arrives: a keyboard, a pointer picture, a text field and a running list of
 * events. Show builds the panels and then hands Look to a Watch component, since an exhibit has no
 * Tick of its own. Look copies the frame's events into the list and spells out the field's
 * content. Type reports a sentence as if from a keyboard, and the check compares what the field
 * made of it.
 */
using System.Text;

namespace Gallery;

/// <summary>Keys, pointer and typing as the game gets them.</summary>
sealed class InputMonitor : Exhibit
{
    /// <summary>
    /// Written with whole letters, while Type sends many of them in pieces; the check holds only if
    /// the field joins the marks to their letters.
    /// </summary>
    const string Sentence = "Nguyễn Thị Ánh: rất vui được gặp bạn!";

    sealed class Watch : Component
    {
        public Action Look = null!;
        protected override void Tick() => Look();
    }

    readonly Queue<string> _lines = new();
    InputField _field = null!;
    TextBlock _composing = null!, _units = null!, _events = null!;

    protected override void Show()
    {
        var ground = UiNode.Fill(Page, "Ground").Add<Image>();
        (ground.Sprite, ground.Kind) = (SheetPictures.Weave, ImageKind.Tiled);
        Sheet.Panel(Page, "Keys with their stored numbers", 206, 12, 1064, 334).Add<KeyboardPicture>();
        Sheet.Panel(Page, "Pointer", 890, 356, 380, 352).Add<PointerPicture>();
        ShowTyping(Sheet.Panel(Page, "Typing", 206, 356, 674, 352));
        _events = Sheet.Text(Sheet.Panel(Page, "Events", 8, 72, 190, 636), "", 12, Sheet.Ink, TextAlign.LowerLeft);
        _events.HasTags = _events.Wraps = false;
        // Comes after the panels, because Look uses their texts and the field.
        Page.Add<Watch>().Look = Look;
        Step("type by itself", () => Routines.Start(_field, Type()));
        Step("full screen on or off", () => Host.Current!.Window!.IsFullScreen ^= true);
        Check("letters and marks are whole", () => _field.Value == Sentence);
    }

    void ShowTyping(UiNode body)
    {
        var node = UiNode.TopLeft(body, "Field", 0, 0, 646, 44);
        node.Add<Image>().Color = new(0.02f, 0.02f, 0.03f, 0.8f);
        node.Add<Outline>().Color = new(0.45f, 0.4f, 0.3f);
        _field = node.Add<InputField>();
        _field.Text = Sheet.Text(UiNode.Fill(node, "Text", 12, 0, 12), "", 22, Sheet.Ink);
        _field.Placeholder = Sheet.Text(UiNode.Fill(node, "Placeholder", 12, 0, 12), "Nhập vào đây…", 22, Sheet.Dim);
        _composing = Sheet.Text(UiNode.TopLeft(body, "Composing", 0, 54, 646, 24), "", 14, Sheet.Gold);
        _units = Sheet.Text(UiNode.TopLeft(body, "Units", 0, 84, 646, 220), "", 13, Sheet.Dim, TextAlign.UpperLeft);
    }

    void Look()
    {
        foreach (var e in Input.Events)
        {
            // Movements would soon push everything else out of the short list.
            if (e.Kind is InputKind.PointerMove or InputKind.TouchMoved) continue;
            _lines.Enqueue(e.Kind switch
            {
                InputKind.KeyDown or InputKind.KeyUp or InputKind.KeyRepeat => $"{e.Kind} {e.Key}",
                InputKind.Text or InputKind.Composing => $"{e.Kind} “{e.Text}”",
                InputKind.ButtonDown or InputKind.ButtonUp => $"{e.Kind} {e.Button}",
                InputKind.Wheel => $"Wheel {e.Amount:0.##}",
                _ => $"{e.Kind} {e.Finger}",
            });
            // Holds the last 36 events; the 37th drops the oldest.
            if (_lines.Count > 36) _lines.Dequeue();
            _events.Text = string.Join('\n', _lines);
        }
        // Units are UTF-16 units, so a mark that was not joined to its letter adds to the count.
        _composing.Text = Input.Composing.Length > 0 ? $"Being composed: {Input.Composing}" : $"{_field.Value.Length} units";
        // Shows code points in hex: a joined ị is one entry, 1ECB, an unjoined one is two, 0069
        // and 0323. The no-break space keeps a letter and its number on one line.
        _units.Text = string.Join("  ", _field.Value.EnumerateRunes().Select(rune => $"{rune}\u00A0{rune.Value:X4}"));
    }

    /// <summary>As a keyboard that sends every mark by itself.</summary>
    IEnumerator<Wait> Type()
    {
        // Old content would spoil the comparison, and the field needs the focus before the first
        // letter is reported.
        _field.Value = "";
        _field.Focus();
        foreach (string letter in (string[])[.. Sentence.EnumerateRunes().SelectMany(Apart)])
        {
            // Plain letters get a key press as well, marks and letters such as đ come as text
            // alone. The letter test is needed because TryParse also reads digits as enum values;
            // the else branch clears such a result, so no release follows without a press.
            if (Enum.TryParse<Key>(letter.ToUpperInvariant(), out var key) && char.IsAsciiLetter(letter[0]))
                Input.Report(new(InputKind.KeyDown, key));
            else key = Key.None;
            Input.Report(new(InputKind.Text, Text: letter));
            // Gives each piece a frame of its own, with the key still held; the release is
            // reported in the next one.
            yield return Wait.Frame;
            if (key != Key.None) Input.Report(new(InputKind.KeyUp, key));
        }
    }

    /// <summary>
    /// Marks follow their base letter. For ợ the dot comes before the horn, so the field must cope
    /// with that order too. Letters not named here pass whole.
    /// </summary>
    static IEnumerable<string> Apart(Rune letter) => letter.Value switch
    {
        'ễ' => ["e", "\u0302", "\u0303"],
        'ị' => ["i", "\u0323"],
        'Á' => ["A", "\u0301"],
        'ấ' => ["a", "\u0302", "\u0301"],
        'ợ' => ["o", "\u0323", "\u031B"],
        'ặ' => ["a", "\u0323", "\u0306"],
        'ạ' => ["a", "\u0323"],
        _ => [letter.ToString()],
    };
}
