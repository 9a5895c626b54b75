/*
 * Draws a keyboard from the text in Rows and colours its keys by their state. Created walks
 * through the words of each row, adding up x in key widths; AddKey turns a word into a picture
 * with label and number and returns its width, which is where the next key begins. The pairs it
 * stores in _keys are what Tick goes through every frame.
 */
using System.Globalization;

namespace Gallery;

/// <summary>A keyboard whose keys shine while they are held and fade after they were pressed, each with its stored number.</summary>
sealed class KeyboardPicture : Component
{
    /// <summary>
    /// Unit is the step from key to key in canvas units, and Gap is taken off the picture, not the
    /// step: a key of width 1 is 41.4 wide, Tab with 1.5 is 63.6.
    /// </summary>
    const float Unit = 44.4f, Gap = 3;

    // Where a row begins, in keys; then its keys as Name=Label*width*height. A number alone is a gap.
    static readonly (float X, float Y, string Keys)[] Rows =
    [
        (0, 0, "Escape=Esc 1 F1 F2 F3 F4 0.5 F5 F6 F7 F8 0.5 F9 F10 F11 F12 0.25 PrintScreen=Print ScrollLock=Scroll Pause"),
        (0, 1.2f,
            "Backquote=` Digit1=1 Digit2=2 Digit3=3 Digit4=4 Digit5=5 Digit6=6 Digit7=7 Digit8=8 Digit9=9 Digit0=0 Minus=- "
                + "Equals== Backspace=Back*2"),
        (0, 2.2f, "Tab*1.5 Q W E R T Y U I O P LeftBracket=[ RightBracket=] Backslash=\\*1.5"),
        (0, 3.2f, "CapsLock=Caps*1.75 A S D F G H J K L Semicolon=; Quote=' Enter*2.25"),
        (0, 4.2f, "LeftShift=Shift*2.25 Z X C V B N M Comma=, Period=. Slash=/ RightShift=Shift*2.75"),
        (0, 5.2f,
            "LeftCtrl=Ctrl*1.25 LeftMeta=Meta*1.25 LeftAlt=Alt*1.25 Space*6.25 RightAlt=Alt*1.25 RightMeta=Meta*1.25 "
                + "ContextMenu=Menu*1.25 RightCtrl=Ctrl*1.25"),
        (15.25f, 1.2f, "Insert=Ins Home PageUp=PgUp 0.25 NumLock=Num NumpadDivide=/ NumpadMultiply=× NumpadMinus=-"),
        (15.25f, 2.2f, "Delete=Del End PageDown=PgDn 0.25 Numpad7=7 Numpad8=8 Numpad9=9 NumpadPlus=+*1*2"),
        (18.5f, 3.2f, "Numpad4=4 Numpad5=5 Numpad6=6"),
        (16.25f, 4.2f, "UpArrow=↑ 1.25 Numpad1=1 Numpad2=2 Numpad3=3 NumpadEnter=Enter*1*2"),
        (15.25f, 5.2f, "LeftArrow=← DownArrow=↓ RightArrow=→ 0.25 Numpad0=0*2 NumpadPeriod=."),
    ];

    readonly List<(Key Key, Image Image)> _keys = [];

    protected override void Created()
    {
        foreach (var (start, y, keys) in Rows)
        {
            float x = start;
            foreach (string word in keys.Split(' '))
            {
                // In "Escape=Esc 1 F1" Escape moves x to 1 and the gap to 2, so F1 starts at 88.8
                // units. The invariant culture reads the point in "0.25" alike in every locale.
                if (!word.Contains('=') && float.TryParse(word, CultureInfo.InvariantCulture, out float gap)) x += gap;
                else x += AddKey(word, x, y);
            }
        }
    }

    float AddKey(string word, float x, float y)
    {
        // "NumpadPlus=+*1*2" gives width 1 and height 2. The star parts the sizes, so it cannot be
        // a label.
        string[] parts = word.Split('*');
        // The limit of 2 keeps the second sign of "Equals==" as the label.
        string[] names = parts[0].Split('=', 2);
        float width = parts.Length > 1 ? float.Parse(parts[1], CultureInfo.InvariantCulture) : 1, height = parts.Length > 2 ? 2 : 1;
        // Throws on a name that Key does not have, so a misspelt row shows as soon as the picture
        // is created.
        var key = Enum.Parse<Key>(names[0]);
        var node = UiNode.TopLeft(Node, names[0], x * Unit, y * Unit, width * Unit - Gap, height * Unit - Gap);
        var image = node.Add<Image>();
        (image.Sprite, image.Kind) = (SheetPictures.Button, ImageKind.Sliced);
        // Without "=" the last name is the key's own name, as with Tab. Labels over two characters
        // get the smaller type.
        Sheet.Text(UiNode.Fill(node, "Label", 6, 8, 2, 4), names[^1], names[^1].Length > 2 ? 10 : 13, Sheet.Ink, TextAlign.UpperLeft).Wraps = false;
        Sheet.Text(UiNode.Fill(node, "Number", 2, 3, 5, 2), $"{(int)key}", 9, Sheet.Dim, TextAlign.LowerRight);
        _keys.Add((key, image));
        return width;
    }

    protected override void Tick()
    {
        var lit = new Color(3.2f, 2.2f, 0.9f);
        foreach (var (key, image) in _keys)
        {
            // WasPressed also lights a key that went down and up within one frame. The fade covers
            // the same share of the rest in equal time at any frame rate: about 9.5 % a frame at
            // 60 a second, with 5 % left after half a second.
            if (Input.IsHeld(key) || Input.WasPressed(key)) image.Color = lit;
            else if (image.Color != Color.White) image.Color = Color.Lerp(image.Color, Color.White, 1 - MathF.Exp(-6 * Clock.UnscaledDelta));
        }
    }
}
