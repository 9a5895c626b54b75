namespace Client;

// Windows without a mouse: the arrows go from button to button, Enter presses the lit one.
public sealed partial class QelWorldWindowsUI
{
    static readonly Color KeyLight = new(1, 0.82f, 0.3f, 0.3f);

    Button? _litButton;
    Vector2? _litAt;   // a window that was built anew has another button there; null while none is lit
    Vector2? _litBefore;   // the question
    WorldWindow? _arrowsWere;
    bool _wasAsked;
    UiNode? _keyLight;
    Vector2 _enteredAt;   // the last button that Enter pressed

    /// <summary>The window that the arrows belong to: the one that Escape would close.</summary>
    WorldWindow? ArrowsWindow => Array.Find(_windows, window => window.IsOpen);

    public bool TakesArrows => ArrowsWindow != null;

    /// <summary>Whether Enter was for a button.</summary>
    public bool HandleArrowKeys()
    {
        var way = new Vector2(FrontEnd.ArrowStep(Key.LeftArrow, Key.RightArrow), FrontEnd.ArrowStep(Key.DownArrow, Key.UpArrow));
        var window = ArrowsWindow;
        if (window == null) _litAt = null;
        FollowQuestions(window);
        if (_litAt == null) Light(null);
        if (window == null) return false;
        var frame = window.Window;
        if (_litAt is { } before && (!_litButton || !_litButton.IsRunning)) Light(Nearest(frame, before));
        var start = new Vector2(frame.LocalRect.Min.X + 60, frame.LocalRect.Max.Y - 60);
        if (way != default) Light(_litButton ? Next(frame, way) : Nearest(frame, frame.ToScreen(start)));
        var pressed = _litButton ? _litButton : window.Answer;
        if (!pressed || !Input.WasEnterPressed) return false;
        var place = PlaceOf(pressed);
        // as with a double click; and what the first press has opened isn't meant by the next
        if (place == _enteredAt ? pressed.IsOnce && Input.QuickEnters == 2 : Input.QuickEnters > 1) return true;
        _enteredAt = place;
        _hud.HideHoverTooltip();   // it would lie over what is opened
        pressed.Press();
        return true;
    }

    /// <summary>Enter has answered a question or sent a line: a quick second one isn't meant for the button that had opened it.</summary>
    public void LeaveEnterToOthers() => _enteredAt = default;

    /// <summary>A question begins at its answer and a talk at its first link; after a question the light is back where it was.</summary>
    void FollowQuestions(WorldWindow? window)
    {
        bool isAsked = window is { IsAsking: true };
        if (window == _arrowsWere && isAsked == _wasAsked) return;
        if (isAsked && !_wasAsked) _litBefore = _litAt;
        else if (_wasAsked && !isAsked && _litAt != null) _litAt = _litBefore;
        (_arrowsWere, _wasAsked) = (window, isAsked);
        if (_litAt == null || window == null) return;
        var first = window.Answer;
        if (!first) first = ButtonsOf(window.Window).Find(button => button.Rect.Parent == window.Links);
        Light(first ? first : Nearest(window.Window, _litAt.Value));
    }

    /// <summary>The left end: where a line gives way to two buttons, the first of them is meant.</summary>
    static Vector2 PlaceOf(Button button) => button.Rect.ToScreen(new(button.Rect.LocalRect.Min.X, button.Rect.LocalRect.Centre.Y));

    /// <summary>Those that a click would reach.</summary>
    static List<Button> ButtonsOf(UiNode window)
    {
        List<Button> all = [];
        window.Collect(all);
        return all.FindAll(button => button.IsUsable
            && UiEvents.TopAt(button.Rect.ToScreen(button.Rect.LocalRect.Centre)) is var top && top && top.IsWithin(button.Rect));
    }

    static Button? Nearest(UiNode window, Vector2 place) => ButtonsOf(window).MinBy(button => Vector2.Distance(PlaceOf(button), place));

    Button? Next(UiNode window, Vector2 way)
    {
        var from = PlaceOf(_litButton!);
        var next = ButtonsOf(window).Where(button => Along(button) > 2).MinBy(button => Along(button) + 3 * Aside(button));
        return next ? next : _litButton;

        float Along(Button button) => Vector2.Dot(PlaceOf(button) - from, way);
        float Aside(Button button) => MathF.Abs(Vector2.Dot(PlaceOf(button) - from, new(way.Y, way.X)));
    }

    void Light(Button? button)
    {
        if (ReferenceEquals(button, _litButton)) return;
        if (_keyLight != null) Destroy(_keyLight);
        (_litButton, _keyLight) = (button, null);
        _hud.HideHoverTooltip();
        if (!button) return;
        var place = PlaceOf(button);
        _litAt = place;
        if (button.Node.Get<QelHudSimpleTooltip>() is var words && words) words.RefreshHoverTooltip(place);
        _keyLight = UiNode.Fill(button.Rect, "KeyLight");
        (_keyLight.Add<Image>().Color, _keyLight.Need<Image>().TakesHits) = (KeyLight, false);
    }
}
