namespace Engine;

/// <summary>Glyphs that stand in one line; the width leaves out the spaces at its end.</summary>
readonly record struct TextLine(int First, int End, float Width)
{
    /// <summary>
    /// Cuts a text into lines of that width (both as shares of the font size). Words move down whole; one that is wider than a line is cut
    /// where the line is full. There is always at least one line.
    /// </summary>
    public static int Cut(ShapedText text, float limit, ref TextLine[] lines, out bool cutsWords)
    {
        var glyphs = text.Glyphs;
        int count = 0, first = 0, mayBreak = 0;
        float pen = 0, ink = 0, penAtBreak = 0, inkAtBreak = 0;
        cutsWords = false;
        limit += 1e-3f;
        for (int i = 0; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            if ((glyph.Marks & GlyphMarks.NewLine) != 0)
            {
                Add(ref lines, ref count, new(first, i, ink));
                first = mayBreak = i + 1;
                pen = ink = 0;
                continue;
            }
            if ((glyph.Marks & GlyphMarks.MayBeginLine) != 0) (mayBreak, penAtBreak, inkAtBreak) = (i, pen, ink);
            float before = pen;
            pen += glyph.Advance;
            if ((glyph.Marks & GlyphMarks.Space) != 0) continue;
            ink = pen;
            if (ink > limit && mayBreak > first)
            {
                Add(ref lines, ref count, new(first, mayBreak, inkAtBreak));
                first = mayBreak;
                before -= penAtBreak;
                ink = pen -= penAtBreak;
            }
            if (ink > limit && i > first && (glyph.Marks & GlyphMarks.Joined) == 0)
            {
                Add(ref lines, ref count, new(first, i, before));
                first = mayBreak = i;
                ink = pen = glyph.Advance;
                cutsWords = true;
            }
        }
        Add(ref lines, ref count, new(first, glyphs.Length, ink));
        return count;
    }

    static void Add(ref TextLine[] lines, ref int count, TextLine line)
    {
        if (count == lines.Length) Array.Resize(ref lines, Math.Max(1, count * 2));
        lines[count++] = line;
    }
}
