/*
 * Reuses the corners and indices of child nodes that look as before. Show compares place, clip and
 * atlas age with the node's UiCopy: one match paints the node and fills the copy, later ones only
 * repeat it. While _filled is set, EndDraw has NoteDraw record what the node adds to each draw.
 */
namespace Engine;

// A name over a head moves in every frame and is the same otherwise, and of a window mostly one part changes: what looks as before is copied.
sealed partial class UiPainter
{
    UiCopy? _filled;   // for which all that is painted now is noted
    int _filledFrom, _nestedCount;

    void Show(UiNode node, in UiPlace place)
    {
        bool hasChanged = node.HasChanged;
        node.HasChanged = false;
        bool isWorthIt = node.ChildCount > 0 || node.FirstGraphic is TextBlock;   // a single picture is painted as fast as copied
        var copy = node.Copy ??= isWorthIt && !hasChanged ? new() : null;
        if (copy is null)
        {
            DrawNode(node, place);
            return;
        }
        int age = GlyphAtlas.Current.Age;
        var way = Vector2.Zero;
        // Corners hold mask coordinates worked out for one place, so under an outer mask nothing
        // is reused.
        bool isSame = !hasChanged && _cut.Mask is null && copy.Serves(place, _cut.Clip, age, out way);
        if (isSame && copy.IsFilled)
        {
            Repeat(copy, way, copy.ShareAt(place));
            return;
        }
        copy.Forget(place, _cut.Clip, age);
        // One copy is filled at a time; nodes inside it paint or repeat into the same stretch.
        if (isSame && _filled is null) DrawAndKeep(node, place, copy);
        else DrawNode(node, place);
    }

    void DrawAndKeep(UiNode node, in UiPlace place, UiCopy copy)
    {
        int corner = _list?.CornerCount ?? 0, nested = _nestedCount;
        // Lowered below so that the flag tells of this node alone, then merged back.
        bool wasUnfinished = _isUnfinished;
        copy.Draws.Clear();
        (_filled, _filledFrom, _isUnfinished) = (copy, _list?.IndexCount ?? 0, false);
        DrawNode(node, place);
        NoteDraw();
        _filled = null;
        // A nested canvas ends the list midway, so the node's corners would not lie in one
        // stretch.
        if (!_isUnfinished && nested == _nestedCount)
        {
            if (_list is null) copy.Fill([], [], 0);
            else copy.Fill(_list.Corners.AsSpan(corner.._list.CornerCount), _list.Indices.AsSpan(_filledFrom.._list.IndexCount), corner);
        }
        _isUnfinished |= wasUnfinished;
    }

    /// <summary>What the open draw has of the node.</summary>
    void NoteDraw()
    {
        if (_filled is null || _list is null) return;
        // The open draw may have begun before the node: with _firstIndex 60, _filledFrom 90 and
        // IndexCount 120, 30 indices are noted, starting at 0.
        int first = Math.Max(_firstIndex, _filledFrom), count = _list.IndexCount - first;
        if (count > 0) _filled.Draws.Add(new(_texture, _mask, _material, first - _filledFrom, count, _repeats));
    }

    void Repeat(UiCopy copy, Vector2 way, float share)
    {
        int first = -1;
        foreach (var draw in copy.Draws)
        {
            Use(draw.Texture!, draw.Material, draw.Repeats, draw.Mask);
            var list = _list!;
            if (first < 0)
            {
                // Must follow Use, which provides the list. Corners go in once, for all draws.
                first = Reserve(copy.Corners.Length, copy.Indices.Length);
                var corners = list.Corners.AsSpan(first, copy.Corners.Length);
                copy.Corners.CopyTo(corners);
                foreach (ref var corner in corners) corner.Position += way;
                if (share != 1) foreach (ref var corner in corners) corner.A = (Half)((float)corner.A * share);
            }
            var indices = list.Indices.AsSpan(list.IndexCount, draw.IndexCount);
            var kept = copy.Indices.Slice(draw.FirstIndex, draw.IndexCount);
            // A kept index 2 becomes 102 when first is 100.
            for (int i = 0; i < indices.Length; i++) indices[i] = kept[i] + first;
            list.IndexCount += indices.Length;
        }
    }
}
