namespace Engine;

[Flags]
enum GlyphMarks : byte
{
    None = 0,
    Bold = 1,
    Italic = 2,
    /// <summary>Counts for nothing at the end of a line.</summary>
    Space = 4,
    /// <summary>Ends its line and shows nothing.</summary>
    NewLine = 8,
    /// <summary>A line may begin here.</summary>
    MayBeginLine = 16,
    /// <summary>Belongs to the glyph before it; no line begins here, however narrow.</summary>
    Joined = 32,
    /// <summary>Stands between two fields of a line, and vanishes where the line ends between them.</summary>
    Divider = 64,
    /// <summary>The bullet before an item of a list.</summary>
    Bullet = 128,
}

/// <summary>A glyph of a text. Measures are shares of the font size.</summary>
struct ShapedGlyph
{
    public float Advance, X, Y;
    /// <summary>The first of its characters.</summary>
    public int Start;
    public ushort Glyph;
    public byte Face;
    /// <summary>0 = the text's own colour; others count from 1 in <see cref="ShapedText.Colors"/>.</summary>
    public byte Color;
    public GlyphMarks Marks;
}

/// <summary>A text as glyphs in a row, before it is cut into lines: the same at any size and width. Shared and never changed.</summary>
sealed class ShapedText
{
    public required ShapedGlyph[] Glyphs { get; init; }
    public required Color[] Colors { get; init; }
    public required FontFace Face { get; init; }
    public required int Length { get; init; }

    sealed class Cache
    {
        const int Most = 2048;
        Dictionary<(string, FontFace, FontFace?, byte), ShapedText> _new = [], _old = [];

        public void Clear()
        {
            _new.Clear();
            _old.Clear();
        }

        /// <summary>Texts that are asked for again stay; the others go when so many newer ones have come.</summary>
        public ShapedText Get(string text, FontFace face, FontFace? bold, byte style)
        {
            var key = (text, face, bold, style);
            if (_new.TryGetValue(key, out var shaped)) return shaped;
            if (!_old.TryGetValue(key, out shaped)) shaped = TextShaper.Shape(text, face, bold, style);
            if (_new.Count >= Most)
            {
                (_new, _old) = (_old, _new);
                _new.Clear();
            }
            _new[key] = shaped;
            return shaped;
        }
    }

    public static void ForgetAll() => HostState<Cache>.Value.Clear();

    public static ShapedText Of(string text, Font? font, bool isBold, bool isItalic, bool hasTags)
    {
        var bold = font && font.Bold ? font.Bold.Face : null;
        byte style = (byte)((isBold ? 1 : 0) | (isItalic ? 2 : 0) | (hasTags && text.AsSpan().IndexOfAny('<', '•') >= 0 ? 4 : 0));
        return HostState<Cache>.Value.Get(text, Font.FaceOf(font), bold, style);
    }
}
