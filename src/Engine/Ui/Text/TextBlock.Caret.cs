namespace Engine;

// Between characters and places, for whoever lets the player type into a text.
public sealed partial class TextBlock
{
    /// <summary>Where a caret before this character stands, in the node's own space (its lower end), and how high it is.</summary>
    public (Vector2 Foot, float Height) CaretAt(int index)
    {
        var rect = Rect.LocalRect;
        float size = Arrange(rect.Size);
        var glyphs = Shaped.Glyphs;
        int row = 0;
        while (row + 1 < _lineCount && _lines[row + 1].First < glyphs.Length && glyphs[_lines[row + 1].First].Start <= index) row++;
        if (row + 1 < _lineCount && _lines[row + 1].First >= glyphs.Length && index >= Shaped.Length) row++;
        ref readonly var line = ref _lines[row];
        float x = LeftOf(line, rect, size);
        for (int i = line.First; i < line.End && glyphs[i].Start < index; i++) x += glyphs[i].Advance * size;
        float height = Shaped.Face.LineHeight * size;
        return (new(x, TopOf(rect, size) - height - row * LineStep(size)), height);
    }

    /// <summary>The character boundary that is nearest to a point in the node's own space.</summary>
    public int IndexAt(Vector2 local)
    {
        var rect = Rect.LocalRect;
        float size = Arrange(rect.Size);
        var glyphs = Shaped.Glyphs;
        int row = Math.Clamp((int)((TopOf(rect, size) - local.Y) / Math.Max(LineStep(size), 1e-3f)), 0, _lineCount - 1);
        ref readonly var line = ref _lines[row];
        float x = LeftOf(line, rect, size);
        for (int i = line.First; i < line.End; i++)
        {
            float advance = glyphs[i].Advance * size;
            if (local.X < x + advance / 2) return glyphs[i].Start;
            x += advance;
        }
        // Behind the last glyph: before the line feed, or before the space that the wrapping swallowed.
        if (line.End >= glyphs.Length) return Shaped.Length;
        bool isWrapped = (glyphs[line.End].Marks & GlyphMarks.NewLine) == 0;
        return isWrapped && line.End > line.First ? glyphs[line.End - 1].Start : glyphs[line.End].Start;
    }
}
