namespace Engine;

/// <summary>What lies under a point of the screen.</summary>
public static class UiHits
{
    /// <summary>
    /// Adds everything that takes hits at this pixel (from the lower left), front first. Places are those of this moment, so the answer is
    /// right even before a changed window has been drawn. Allocates nothing.
    /// </summary>
    public static void HitAll(Vector2 pixel, List<Graphic> into)
    {
        UiLayout.Run();
        var roots = Canvases.Roots;
        for (int i = roots.Count - 1; i >= 0; i--)
        {
            var top = roots[i];
            Collect(top.Rect, new(top.Size, top.Rect.Pivot, top.RootMatrix, 1), pixel, into);
        }
    }

    static void Collect(UiNode node, in UiPlace place, Vector2 pixel, List<Graphic> into)
    {
        if (node.Group is { IsRunning: true, BlocksHits: false } || node.Canvas is { IsEnabled: false }) return;
        var children = node.Children;
        if (children.Count == 0 && node.FirstGraphic is null) return;
        bool isHere = Covers(place, pixel);
        if (!isHere && node.Mask is { IsRunning: true }) return;
        for (int i = children.Count - 1; i >= 0; i--)
            if (children[i] is UiNode { IsActive: true } child) Collect(child, place.Of(child, 1), pixel, into);
        if (isHere) AddFrontFirst(node.FirstGraphic, into);
    }

    static void AddFrontFirst(Graphic? graphic, List<Graphic> into)
    {
        if (graphic is null) return;
        AddFrontFirst(graphic.Next, into);
        if (graphic.TakesHits && graphic.IsRunning) into.Add(graphic);
    }

    static bool Covers(in UiPlace place, Vector2 pixel)
    {
        var m = place.ToPixels;
        if (place.IsStraight && m.M11 != 0 && m.M22 != 0)
            return place.LocalRect.Contains(new((pixel.X - m.M31) / m.M11, (pixel.Y - m.M32) / m.M22));
        return Matrix3x2.Invert(m, out var back) && place.LocalRect.Contains(Vector2.Transform(pixel, back));
    }
}
