namespace Engine;

/// <summary>
/// Draws the nodes of one canvas into its lists. Pictures and texts hand it upright boxes in pixels; it cuts them, turns them where the node
/// is turned, and gathers what can be drawn together.
/// </summary>
sealed partial class UiPainter
{
    Canvas _canvas = null!;
    UiDrawList? _list;
    UiCut _cut = UiCut.None;
    bool _isUnfinished, _lacksLetters;

    public void Draw(Canvas canvas, in UiPlace place, in UiCut cut)
    {
        (_canvas, _cut, _list, _isUnfinished, _lacksLetters) = (canvas, cut, null, false, false);
        canvas.BeginPicture();
        DrawNode(canvas.Rect, place);
        EndList();
        canvas.EndPicture(_lacksLetters);
        if (_isUnfinished) canvas.DrawAnewNextFrame();
    }

    void DrawNode(UiNode node, in UiPlace place)
    {
        var mask = node.Mask is { IsRunning: true } running ? running : null;
        for (var graphic = node.FirstGraphic; graphic is not null; graphic = graphic.Next)
            if (graphic.IsRunning && mask is not { BySprite: true }) graphic.Paint(this, place);
        if (node.ChildCount == 0) return;
        var before = _cut;
        if (mask is not null) _cut = CutBy(mask, place);
        if (!_cut.Clip.IsEmpty) foreach (var child in node.Shown) DrawChild(child, place);
        _cut = before;
    }

    void DrawChild(UiNode child, in UiPlace parent)
    {
        if (child.Canvas is { IsEnabled: true } nested)
        {
            EndList();
            _nestedCount++;
            nested.StandsIn(parent, _cut);
            _canvas.AddNested(nested);
            return;
        }
        float alpha = child.Group is { IsRunning: true } group ? parent.Alpha * group.Alpha : parent.Alpha;
        if (alpha > 0) Show(child, parent.Of(child, alpha));
    }

    UiCut CutBy(Mask mask, in UiPlace place)
    {
        var rect = place.LocalRect;
        var clip = rect.Transformed(place.ToPixels);
        if (place.IsStraight) clip = new(Round(clip.Min), Round(clip.Max));
        clip = clip.CutBy(_cut.Clip);
        if (!mask.BySprite || mask.Rect.FirstGraphic is not Image { Sprite: { } sprite } || !sprite.Texture
            || !Matrix3x2.Invert(place.ToPixels, out var toLocal)) return new(clip, _cut.Mask, _cut.ToMask);
        var uv = UvOf(sprite);
        var scale = uv.Size / Vector2.Max(rect.Size, new(1e-4f));
        var shift = uv.Min - rect.Min * scale;
        return new(clip, sprite.Texture, toLocal * new Matrix3x2(scale.X, 0, 0, scale.Y, shift.X, shift.Y));
    }

    public static UiRect UvOf(Sprite sprite)
    {
        var size = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        var min = new Vector2(sprite.Rect.X, sprite.Rect.Y);
        return new(min / size, (min + new Vector2(sprite.Rect.Z, sprite.Rect.W)) / size);
    }

    /// <summary>
    /// Whether the graphic is shown at the scale it had when it was last drawn. While a scale changes from frame to frame, edges are not
    /// fitted to pixels and letters are stretched: fitting them each time would make them tremble.
    /// </summary>
    public bool Rests(Graphic graphic, Vector2 scale)
    {
        bool rests = graphic.DrawnScale == scale || graphic.DrawnScale == Vector2.Zero;
        graphic.DrawnScale = scale;
        if (!rests) _isUnfinished = true;
        return rests;
    }

    /// <summary>Letters could not be drawn in time: the canvas has another turn in the next frame.</summary>
    public void LackLetters() => _isUnfinished = _lacksLetters = true;

    /// <summary>To the nearest whole pixel. Halves always go up: to even ones, boxes of one size would differ by a pixel.</summary>
    public static float Round(float pixels) => MathF.Floor(pixels + 0.5f);

    public static Vector2 Round(Vector2 v) => new(Round(v.X), Round(v.Y));
}
