namespace Client;

/// <summary>What the screens before the world share.</summary>
static class FrontEnd
{
    public const string Button = "interface/outer/button.ddj", EuropeButton = "interface/outer/button_europe.ddj";

    /// <summary>The first of these pictures that exists.</summary>
    public static Sprite? Picture(params ReadOnlySpan<string> names)
    {
        foreach (string name in names) if (QelDatabase.Instance.Catalog.GetUiSprite(name) is { } sprite) return sprite;
        return null;
    }

    /// <summary>A picture, or a plain colour in its place.</summary>
    public static Image Show(UiNode node, Sprite? picture, Color otherwise, bool keepsAspect = false, bool takesHits = true)
    {
        var image = node.GetOrAdd<Image>();
        image.Wear(picture);
        image.Color = picture != null ? Color.White : otherwise;
        image.KeepsAspect = keepsAspect;
        image.TakesHits = takesHits;
        return image;
    }

    /// <summary>The usual scale, or a smaller one at which something so wide fits into a narrow window.</summary>
    public static float ScaleToFit(UiNode screen, float width, float usual) => MathF.Min(usual, (screen.Width - 16) / width);

    /// <summary>The game's own text of a key, for labels that name one.</summary>
    public static string Text(string key, string vietnamese) => QelDatabase.Instance.GetText(key, vietnamese);

    /// <summary>Enter presses one button and Escape the other, as in the message box, which comes before every screen.</summary>
    public static void PressByKeys(Button yes, Button no)
    {
        if (UiFocus.InTextField || QelMessageBox.Instance.IsOpen) return;
        if (Input.WasEnterPressed && Input.QuickEnters < 2) yes.Press();
        else if (Input.WasPressed(Key.Escape)) no.Press();
    }

    /// <summary>-1 or 1 when one of two keys that lead opposite ways was pressed.</summary>
    public static int ArrowStep(Key back, Key on) => (Input.WasPressed(on) ? 1 : 0) - (Input.WasPressed(back) ? 1 : 0);

    /// <summary>A finger or the mouse went down in this frame.</summary>
    public static bool PressedAnywhere(out Vector2 at)
    {
        at = Input.MousePosition;
        if (Input.WasPressed(MouseButton.Left)) return true;
        foreach (var touch in Input.Touches)
        {
            at = touch.Position;
            if (touch.Phase == TouchPhase.Began) return true;
        }
        return false;
    }
}
