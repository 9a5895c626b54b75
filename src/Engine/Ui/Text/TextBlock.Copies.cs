namespace Engine;

// A name over a head moves in every frame and is the same otherwise: its letters are copied from where they were.
public sealed partial class TextBlock
{
    const float SamePixel = 0.05f;

    /// <summary>All that decides about the boxes of the letters but their place.</summary>
    readonly record struct Look(int Number, int AtlasAge, UiRect Rect, Vector2 Scale, Color Color);

    Look _look;
    UiCorner[] _boxes = [];
    int _cornerCount;   // 0 = none are kept
    Texture? _page;
    Vector2 _boxesAt;

    /// <summary>Letters begin at parts of a pixel: only from one to the same part of another can they be copied.</summary>
    bool Repeat(UiPainter painter, in Look look, Vector2 origin)
    {
        if (_cornerCount == 0 || look != _look) return false;
        Vector2 way = origin - _boxesAt, whole = UiPainter.Round(way), rest = Vector2.Abs(way - whole);
        if (rest.X > SamePixel || rest.Y > SamePixel) return false;
        if (painter.Begin(_page!, Material, look.Color)) painter.Repeat(_boxes.AsSpan(0, _cornerCount), whole);
        return true;
    }

    /// <summary>Only a look that has lasted is worth keeping.</summary>
    void PaintAndKeep(UiPainter painter, in Pen pen, in Look look)
    {
        var start = painter.Next;
        PaintAll(painter, pen, look.Color);
        bool hasLasted = look == _look;
        (_look, _cornerCount) = (look, 0);
        if (!hasLasted || GlyphAtlas.Current.IsBehind) return;
        var boxes = painter.BoxesSince(start, out _page);
        if (_boxes.Length < boxes.Length) _boxes = new UiCorner[BitOperations.RoundUpToPowerOf2((uint)boxes.Length)];
        boxes.CopyTo(_boxes);
        (_cornerCount, _boxesAt) = (boxes.Length, pen.Origin);
    }
}
