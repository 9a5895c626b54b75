namespace Client;

/// <summary>The painted bars at the top and the bottom of the screens before the world.</summary>
static class EdgeBars
{
    public const float BarHeight = 172;
    const float UsualCanvas = 1080;
    const float SealHeight = 20, BarBeyond = 5, SealBeyond = 8;

    static float CanvasHeight => QelScreenScaler.GetResponsiveReferenceResolution(isWorldHud: false).Y;

    /// <summary>The units between the bars, as a share of those that are usually there: 1, or less in a small window.</summary>
    public static float Room => Math.Clamp((CanvasHeight - 2 * BarHeight) / (UsualCanvas - 2 * BarHeight), 0.5f, 1);

    /// <summary>The part of the screen between the bars, as a share of what it usually is.</summary>
    public static float FreeShare => MathF.Min(1, Room * UsualCanvas / CanvasHeight);

    /// <summary>Where the upper bar begins, as a share of the screen's height.</summary>
    public static float Top => 1 - BarHeight / CanvasHeight;

    /// <summary>
    /// In a small window the bars cover more of the screen. So that they hide no more of the picture, the eye opens wider than these degrees.
    /// </summary>
    public static float Widen(float fieldOfView) =>
        2 * MathF.Atan(MathF.Tan(fieldOfView / 2 * Angles.ToRadians) / FreeShare) * Angles.ToDegrees;

    /// <summary>
    /// The first picture that exists, or black. It reaches a little beyond the edge of the screen, and black lies below it, so that no gap shows
    /// whatever the picture's margin.
    /// </summary>
    public static Image Create(UiNode parent, string name, bool top, params string[] pictures)
    {
        AtEdge(parent, name + "_EdgeSeal", top, SealHeight, SealBeyond).Color = Color.Black;
        var bar = AtEdge(parent, name, top, BarHeight + BarBeyond, BarBeyond);
        Wear(bar, FrontEnd.Picture(pictures));
        return bar;
    }

    public static void Wear(Image bar, Sprite? picture)
    {
        QelScreenScaler.Wear(bar, picture);
        bar.Color = picture != null ? Color.White : Color.Black;
    }

    static Image AtEdge(UiNode parent, string name, bool top, float height, float beyond)
    {
        float edge = top ? 1 : 0;
        var node = new UiNode(name, parent) { Pivot = new(0.5f, edge) };
        node.SetAnchors(new(0, edge), new(1, edge));
        node.ExtraSize = new(0, height);
        node.AnchoredPosition = new(0, top ? beyond : -beyond);
        var image = node.Add<Image>();
        image.TakesHits = false;
        return image;
    }
}
