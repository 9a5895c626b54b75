namespace Engine;

/// <summary>Glyphs that stand in one line; the width leaves out the spaces at its end.</summary>
readonly record struct TextLine(int First, int End, float Width)
{
    /// <summary>
    /// Cuts a text into lines of that width (both as shares of the font size). Words move down whole; one that is wider than a line is cut
    /// where the line is full. A line of several fields ends between two of them rather than within one. There is always at least one line.
    /// </summary>
    public static int Cut(ShapedText text, float limit, ref TextLine[] lines, out bool cutsWords)
    {
        var glyphs = text.Glyphs;
        int count = 0, first = 0, next = 0, divider = 0;
        float pen = 0, ink = 0, inkAtDivider = 0;
        bool isBetweenFields = false;
        TextLine full = default;
        cutsWords = false;
        limit += 1e-3f;
        for (int i = 0; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            if ((glyph.Marks & GlyphMarks.NewLine) != 0)
            {
                Add(ref lines, ref count, new(first, i, ink));
                Begin(i + 1);
                continue;
            }
            if ((glyph.Marks & GlyphMarks.Divider) != 0) (divider, inkAtDivider) = (i, ink);
            else if ((glyph.Marks & GlyphMarks.MayBeginLine) != 0)
            {
                if (divider > first) (next, full, isBetweenFields) = (i, new(first, divider, inkAtDivider), true);
                else if (!isBetweenFields) (next, full) = (i, new(first, i, ink));
                divider = 0;
            }
            float before = pen;
            pen += glyph.Advance;
            if ((glyph.Marks & GlyphMarks.Space) != 0) continue;
            ink = pen;
            if (ink <= limit || i == first || (glyph.Marks & GlyphMarks.Divider) != 0) continue;
            if (next > first) Add(ref lines, ref count, full);
            else if ((glyph.Marks & GlyphMarks.Joined) != 0) continue;
            else
            {
                Add(ref lines, ref count, new(first, i, before));
                next = i;
                cutsWords = true;
            }
            Begin(next);
            i = first - 1;
        }
        Add(ref lines, ref count, new(first, glyphs.Length, ink));
        return count;

        void Begin(int glyph)
        {
            first = next = glyph;
            divider = 0;
            pen = ink = 0;
            isBetweenFields = false;
        }
    }

    static void Add(ref TextLine[] lines, ref int count, TextLine line)
    {
        if (count == lines.Length) Array.Resize(ref lines, Math.Max(1, count * 2));
        lines[count++] = line;
    }
}
