namespace Client;

/// <summary>What all plates over heads share: sharp letters, a bar of health, and a place on whole pixels.</summary>
static class OverheadPlate
{
    public const float BarWidth = 68;

    static readonly Color BarBack = new(0.04f, 0.04f, 0.05f, 0.94f), BarRim = new(0.18f, 0.18f, 0.2f, 0.92f), BarRed = new(0.88f, 0.2f, 0.16f);

    /// <summary>Laid out at twice its size, so that the letters stay sharp. It is never translated.</summary>
    /// <param name="room">In the doubled size, as the letters are.</param>
    public static TextBlock CreateSharpPlateText(UiNode plate, string name, Vector2 room, float fontSize, Color color)
    {
        var text = new UiNode(name, plate) { Size = room, Scale = new(0.5f) }.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(text, fontSize, color);
        text.Node.Add<QelSkipLocalizationTag>();
        return text;
    }

    public static Image AddImage(UiNode plate, string name, Vector2 size)
    {
        var image = new UiNode(name, plate) { Size = size }.Add<Image>();
        image.TakesHits = false;
        return image;
    }

    /// <summary>The part that shows what is left; the whole bar is its parent.</summary>
    public static Image AddHealthBar(UiNode plate, string name, float y)
    {
        var back = AddImage(plate, name, new(BarWidth, 6));
        (back.Color, back.Rect.AnchoredPosition) = (BarBack, new(0, y));
        back.Rect.AddEffect<Outline>(BarRim, new(0.85f, -0.85f));
        var left = AddImage(back.Rect, "Fill", default);
        left.Rect.FillParent(1, 1, 1, 1);
        (left.Kind, left.Fill) = (ImageKind.FilledFromLeft, 1);
        left.Sprite = QelUiFactory.GetTargetWindowSprite("tw_hp_208") ?? UiSp("interface/targetwindow/tw_hp.png");
        if (left.Sprite == null) left.Color = BarRed;
        return left;
    }

    /// <summary>Shows the plate where a camera sees its owner's head, or hides it; returns which.</summary>
    /// <param name="at">In pixels, with the distance as z: 0 or less for nowhere.</param>
    public static bool Place(UiNode plate, Vector3 at)
    {
        bool isShown = at.Z > 0.5f;
        plate.SetActive(isShown);
        if (isShown) MoveTo(plate, WholePixel(at));
        return isShown;
    }

    /// <summary>Letters between two pixels blur.</summary>
    public static Vector2 WholePixel(Vector3 at) => new(MathF.Round(at.X), MathF.Round(at.Y));

    public static void MoveTo(UiNode plate, Vector2 pixel)
    {
        if (Vector2.DistanceSquared(pixel, plate.ScreenPosition) > 0.01f) plate.ScreenPosition = pixel;
    }
}
