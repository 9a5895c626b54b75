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
        int count = 0;
        int? next = 0;
        cutsWords = false;
        while (next is { } first) Add(ref lines, ref count, From(first, text.Glyphs, limit + 1e-3f, out next, ref cutsWords));
        return count;
    }

    /// <param name="next">Where the line after this one begins; null when this is the last.</param>
    static TextLine From(int first, ShapedGlyph[] glyphs, float limit, out int? next, ref bool cutsWords)
    {
        float pen = 0, ink = 0, inkAtDivider = 0;
        int divider = 0;
        bool isItem = first < glyphs.Length && (glyphs[first].Marks & GlyphMarks.Bullet) != 0;   // a bullet after it begins the next one

        // The last place where the line may end, and where the next one would begin then.
        (TextLine Line, int Next, bool IsBetweenFields) end = default;
        for (int i = first; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            if ((glyph.Marks & GlyphMarks.NewLine) != 0)
            {
                next = i + 1;
                return new(first, i, ink);
            }
            bool isDivider = (glyph.Marks & GlyphMarks.Divider) != 0;
            if (isDivider) (divider, inkAtDivider) = (i, ink);
            else if ((glyph.Marks & GlyphMarks.MayBeginLine) != 0)
            {
                if (divider > first)
                    end = (new(first, divider, inkAtDivider), isItem && (glyphs[divider].Marks & GlyphMarks.Bullet) != 0 ? divider : i, true);
                else if (!end.IsBetweenFields) end = (new(first, i, ink), i, false);
                divider = 0;
            }
            float before = pen;
            pen += glyph.Advance;
            if ((glyph.Marks & GlyphMarks.Space) != 0) continue;
            ink = pen;
            if (ink <= limit || i == first || isDivider) continue;
            if (end.Next > first)
            {
                next = end.Next;
                return end.Line;
            }
            if ((glyph.Marks & GlyphMarks.Joined) != 0) continue;
            cutsWords = true;
            next = i;
            return new(first, i, before);
        }
        next = null;
        return new(first, glyphs.Length, ink);
    }

    static void Add(ref TextLine[] lines, ref int count, TextLine line)
    {
        if (count == lines.Length) Array.Resize(ref lines, Math.Max(1, count * 2));
        lines[count++] = line;
    }
}
