/*
 * Mirrors the pointer in a small picture of the window. Created makes the dots, the button
 * pictures and the text once; Tick then moves, hides or colours them from the input state of the
 * frame. Mouse and fingers go through InWindow, which scales screen pixels to the picture.
 */
namespace Gallery;

/// <summary>The window in small: the way of the mouse, its buttons and wheel, and every finger.</summary>
sealed class PointerPicture : Component
{
    const int TrailLength = 48;

    readonly UiNode[] _trail = new UiNode[TrailLength];
    /// <summary>
    /// Newest place first; the dot with the same index in _trail stands there.
    /// </summary>
    readonly Vector2[] _places = new Vector2[TrailLength];
    readonly UiNode[] _fingers = new UiNode[10];
    readonly Image[] _buttons = new Image[3];
    UiNode _window = null!;
    TextBlock _words = null!;
    /// <summary>
    /// Sum of the wheel's movement since the picture was created.
    /// </summary>
    float _turns;

    protected override void Created()
    {
        var body = (UiNode)Node;
        _window = UiNode.TopLeft(body, "Window", 0, 0, 352, 198);
        _window.Add<Image>().Color = new(0, 0, 0, 0.4f);
        _window.Add<Mask>();
        // Runs backwards so that the newest dot is added last and lies on top. Dot 0 has size 14
        // and full colour, dot 24 has 9.5 and half.
        for (int i = TrailLength - 1; i >= 0; i--)
            _trail[i] = Dot("Trail", 5 + 9 * (1 - i / (float)TrailLength), Sheet.Gold.WithAlpha(1 - i / (float)TrailLength));
        for (int i = 0; i < _fingers.Length; i++) _fingers[i] = Dot("Finger", 34, new(0.35f, 0.7f, 1, 0.8f));
        // Must follow the numbers of MouseButton, because Tick casts the index to it; the places
        // below put Middle between the others.
        string[] names = ["Left", "Right", "Middle"];
        for (int i = 0; i < 3; i++)
        {
            var node = UiNode.TopLeft(body, names[i], i == 0 ? 0 : i == 1 ? 240 : 120, 210, 112, 34);
            _buttons[i] = node.Add<Image>();
            (_buttons[i].Sprite, _buttons[i].Kind) = (SheetPictures.Button, ImageKind.Sliced);
            Sheet.Text(UiNode.Fill(node, "Label"), names[i], 13, Sheet.Ink, TextAlign.MiddleCentre);
        }
        _words = Sheet.Text(UiNode.TopLeft(body, "Words", 0, 254, 352, 48), "", 12, Sheet.Dim, TextAlign.UpperLeft);
    }

    UiNode Dot(string name, float size, Color color)
    {
        var node = new UiNode(name, _window) { Size = new(size) };
        // Anchored to the zero corner, so that a result of InWindow can be used as the position
        // unchanged.
        node.SetAnchors(Vector2.Zero, Vector2.Zero);
        var image = node.Add<Image>();
        (image.Sprite, image.Color) = (SheetPictures.Disc, color);
        return node;
    }

    protected override void Tick()
    {
        // Shifts every place back by one and drops the last, before the new one overwrites the
        // first. One place a frame makes the trail 0.8 seconds long at 60 a second.
        Array.Copy(_places, 0, _places, 1, TrailLength - 1);
        _places[0] = InWindow(Input.MousePosition);
        for (int i = 0; i < TrailLength; i++) _trail[i].AnchoredPosition = _places[i];
        for (int i = 0; i < _fingers.Length; i++)
        {
            // Dots beyond the number of touches are hidden; an eleventh finger has no dot.
            _fingers[i].SetActive(i < Input.Touches.Count);
            if (i < Input.Touches.Count) _fingers[i].AnchoredPosition = InWindow(Input.Touches[i].Position);
        }
        for (int i = 0; i < 3; i++)
        {
            bool isLit = Input.IsHeld((MouseButton)i) || Input.WasPressed((MouseButton)i);
            _buttons[i].Color = isLit ? new(3.2f, 2.2f, 0.9f) : Color.White;
        }
        _turns += Input.Wheel;
        var at = Input.MousePosition;
        _words.Text = $"at {at.X:0}, {at.Y:0} of {Screen.Width} × {Screen.Height}   wheel {_turns:0.##}\n"
            + $"{Screen.Dpi:0} dpi   {Host.Current!.Window?.RefreshRate:0} Hz   {(App.IsFocused ? "has" : "has not")} the keyboard";
    }

    /// <summary>
    /// Pixel 960, 540 of 1920 × 1080 becomes 176, 99 in the picture of 352 × 198. Both axes scale
    /// by themselves, so a window of another shape is squeezed to fit.
    /// </summary>
    Vector2 InWindow(Vector2 pixel) => pixel / new Vector2(Screen.Width, Screen.Height) * _window.Size;
}
