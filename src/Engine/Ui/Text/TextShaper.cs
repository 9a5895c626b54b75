/*
 * Shapes a text into glyphs whose measures are shares of the font size. Shape walks from tag to
 * tag and hands the stretches between them to AddPart, which splits them where the face changes.
 * Flush and Emit let HarfBuzz shape each run, AddMissing handles commands and characters without a
 * face, and MarkBreaks finally marks where lines may begin. They share static lists and one
 * buffer, so a call must end before the next begins; the result gets its own copies of the lists.
 */
using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;

namespace Engine;

/// <summary>Turns characters into glyphs: reads the tags, finds a face for every character, lets it join and kern its letters.</summary>
static class TextShaper
{
    static readonly HarfBuzzSharp.Buffer Buffer = new();

    /// <summary>Signs are shown as they were typed: without the contextual forms "->" stays two signs.</summary>
    static readonly Feature[] Features = [Feature.Parse("-calt"), Feature.Parse("-liga"), Feature.Parse("-clig")];

    /// <summary>How much wider letters are that were made bold.</summary>
    const float MadeUpBold = 1 / 32f;

    static readonly List<TextTags.Tag> Tags = [];
    static readonly List<ShapedGlyph> Glyphs = [];
    static readonly List<Color> Colors = [];
    static readonly Stack<byte> OpenColors = [];

    /// <summary>Style: 1 bold, 2 italic, 4 with tags.</summary>
    public static ShapedText Shape(string text, FontFace face, FontFace? boldFace, byte style)
    {
        Glyphs.Clear();
        Colors.Clear();
        OpenColors.Clear();
        Tags.Clear();
        if ((style & 4) != 0) TextTags.Find(text, Tags);
        int bold = style & 1, italic = style >> 1 & 1, from = 0;
        // One round more than there are tags, for the stretch behind the last. With a bold tag at
        // 1 (3 long) and its end at 5 (4 long) in 9 characters, the parts are 0 to 1, 4 to 5 in
        // bold, and an empty one at 9.
        for (int t = 0; t <= Tags.Count; t++)
        {
            int end = t < Tags.Count ? Tags[t].At : text.Length;
            var marks = (bold > 0 ? GlyphMarks.Bold : 0) | (italic > 0 ? GlyphMarks.Italic : 0);
            AddPart(text, from, end, face, boldFace, marks, OpenColors.TryPeek(out byte color) ? color : (byte)0);
            if (t == Tags.Count) break;
            var tag = Tags[t];
            int step = tag.IsEnd ? -1 : 1;
            // Bold and italic count their depth, so the end of an inner tag leaves the outer one
            // in force. Pop throws on an empty stack, so TextTags.Find must report an end only
            // behind its beginning.
            if (tag.Kind == TextTags.Kind.Bold) bold += step;
            else if (tag.Kind == TextTags.Kind.Italic) italic += step;
            else if (tag.IsEnd) OpenColors.Pop();
            else OpenColors.Push(NumberOf(tag.Color));
            from = tag.At + tag.Length;
        }
        MarkBreaks(text, hasDividers: (style & 4) != 0);
        return new() { Glyphs = [.. Glyphs], Colors = [.. Colors], Face = face, Length = text.Length };
    }

    static byte NumberOf(Color color)
    {
        int at = Colors.IndexOf(color);
        // Numbers begin at 1, since 0 means the text's own colour. Once 255 colours are listed, a
        // further one stays at -1 and so gets 0.
        if (at < 0 && Colors.Count < byte.MaxValue)
        {
            at = Colors.Count;
            Colors.Add(color);
        }
        return (byte)(at + 1);
    }

    /// <summary>A part in one style: cut where the face changes.</summary>
    static void AddPart(string text, int from, int end, FontFace plain, FontFace? boldFace, GlyphMarks marks, byte color)
    {
        var face = (marks & GlyphMarks.Bold) != 0 && boldFace != null ? boldFace : plain;
        int start = from;
        FontFace? running = null;
        for (int at = from; at < end;)
        {
            Rune.DecodeFromUtf16(text.AsSpan(at, end - at), out var rune, out int length);
            int c = rune.Value;
            // A mark stays in the run of the letter before it, whether or not that face has it,
            // since HarfBuzz can place the two together only within one run.
            if (running != null && LineBreaks.IsMark(c))
            {
                at += length;
                continue;
            }
            var wanted = c < ' ' ? null : face.Has(c) ? face : SystemFonts.For(c);
            if (wanted != running || wanted == null)
            {
                // Letters from a real bold face lose the Bold mark, or they would be widened a
                // second time.
                Flush(text, start, at, running, running == boldFace ? marks & ~GlyphMarks.Bold : marks, color);
                (running, start) = (wanted, at);
            }
            if (wanted == null)
            {
                AddMissing(c, at, face, marks, color);
                start = at + length;
            }
            at += length;
        }
        Flush(text, start, end, running, running == boldFace ? marks & ~GlyphMarks.Bold : marks, color);
    }

    static void Flush(string text, int start, int end, FontFace? running, GlyphMarks marks, byte color)
    {
        if (running == null || end <= start) return;
        Buffer.ClearContents();
        // The whole text goes in with a range, so that clusters, and thus Start, count from the
        // beginning of the text, tags included.
        Buffer.AddUtf16(text.AsSpan(), start, end - start);
        Emit(running, marks, color);
    }

    static void Emit(FontFace face, GlyphMarks marks, byte color)
    {
        // The guess supplies script and language; the direction is fixed so that Start rises from
        // glyph to glyph, as the carets and the cutting of lines expect.
        Buffer.Direction = Direction.LeftToRight;
        Buffer.GuessSegmentProperties();
        Buffer.Direction = Direction.LeftToRight;
        face.Shape(Buffer, Features);
        var infos = Buffer.GetGlyphInfoSpan();
        var places = Buffer.GetGlyphPositionSpan();
        float scale = 1f / face.Em;
        // Only glyphs that move the pen get wider, so accents without an advance stay with their
        // letter. An advance of 1024 in an Em of 2048 is 0.5, or 0.53125 when made bold.
        float thicker = (marks & GlyphMarks.Bold) != 0 ? MadeUpBold : 0;
        for (int i = 0; i < infos.Length; i++)
        {
            ref readonly var place = ref places[i];
            Glyphs.Add(new()
            {
                Glyph = (ushort)infos[i].Codepoint,
                Start = (int)infos[i].Cluster,
                Advance = place.XAdvance * scale + (place.XAdvance > 0 ? thicker : 0),
                X = place.XOffset * scale,
                Y = place.YOffset * scale,
                Face = face.Index,
                Marks = marks,
                Color = color,
            });
        }
    }

    /// <summary>A character that no font has, or that is a command.</summary>
    static void AddMissing(int c, int at, FontFace face, GlyphMarks marks, byte color)
    {
        // A line feed gets an empty glyph of its own and nothing more, since Substitute gives 0
        // for commands. A tab becomes a single space.
        if (c == '\n') Glyphs.Add(new() { Start = at, Face = face.Index, Marks = GlyphMarks.NewLine });
        if (c == '\t') c = ' ';
        int instead = Substitute(c);
        if (instead <= 0) return;
        Buffer.ClearContents();
        Buffer.Add(instead, at);
        // Add does not set this as AddUtf16 does, and HarfBuzz needs it before it can shape.
        Buffer.ContentType = ContentType.Unicode;
        Emit(face, marks, color);
    }

    /// <summary>The nearest sign that fonts usually have; 0 for what is better left out.</summary>
    static int Substitute(int c) => c switch
    {
        < ' ' => 0,
        '▾' => '▼',
        '▸' => '►',
        '✖' => '×',
        '☐' => '○',
        '☑' => '✓',
        '◈' => '◆',
        '✦' => '★',
        '⛵' => '►',
        >= 0x2600 and < 0x2800 or >= 0x1F000 => 0,
        _ => c,
    };

    /// <summary>What a player types has neither tags nor bullets, and keeps all its signs; so does what stands in brackets.</summary>
    static void MarkBreaks(string text, bool hasDividers)
    {
        var glyphs = CollectionsMarshal.AsSpan(Glyphs);
        bool isJapanese = LineBreaks.IsJapanese(text);
        int before = -1, brackets = 0;
        for (int i = 0; i < glyphs.Length; i++)
        {
            ref var glyph = ref glyphs[i];
            if ((glyph.Marks & GlyphMarks.NewLine) != 0)
            {
                (before, brackets) = (-1, 0);
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(glyph.Start), out var rune, out _);
            int c = rune.Value;
            // Glyphs with the same Start come from one cluster, and TextLine does not cut between
            // them.
            if (i > 0 && glyphs[i - 1].Start == glyph.Start) glyph.Marks |= GlyphMarks.Joined;
            else if (before >= 0 && LineBreaks.Between(before, c, isJapanese)) glyph.Marks |= GlyphMarks.MayBeginLine;
            if (LineBreaks.IsSpace(c)) glyph.Marks |= GlyphMarks.Space;
            brackets += c is '(' or '[' ? 1 : c is ')' or ']' ? -1 : 0;
            // A divider needs a space before it and no open bracket: in "(a • b) • c" only the
            // second bullet divides. A surplus closing bracket, as in ":)", makes the count
            // negative and hinders nothing.
            bool isDivider = hasDividers && brackets < 1 && before == ' ' && LineBreaks.IsDivider(c);
            if (isDivider) glyph.Marks |= GlyphMarks.Divider;
            if (c == '•' && (isDivider || before < 0)) glyph.Marks |= GlyphMarks.Bullet;
            // Holds the character of the last glyph, not of the last place in the text, so a tag
            // between two letters does not affect breaks.
            before = c;
        }
    }
}
