using SkiaSharp;

namespace Engine;

/// <summary>
/// Most of the time that a new letter takes goes into its contour. Drawn once in the background, whatever its place, it is known to the font
/// library, and the first look at a window full of text doesn't hold up the picture.
/// </summary>
public static class LettersAhead
{
    const int Memory = 8 << 20;   // bytes for known letters: the usual two megabytes forget them at once

    /// <summary>One letter at one size and shift, all as in the atlas.</summary>
    internal readonly record struct Letter(byte Face, ushort Glyph, GlyphMarks Style, int Size, int Contour, int Shift = 0);

    /// <summary>Draws the letters of all texts below a node, hidden ones too.</summary>
    public static void Draw(UiNode root)
    {
        var texts = new List<TextBlock>();
        root.Collect(texts, alsoInactive: true);
        HashSet<Letter> letters = [];
        foreach (var text in texts) text.CollectLetters(letters);
        Draw(from letter in letters from shift in Enumerable.Range(0, GlyphAtlas.Steps) select letter with { Shift = shift });
    }

    /// <summary>Ends when the font library knows them all, or when the log has been told why it doesn't: nobody waits for this.</summary>
    internal static Task Draw(IEnumerable<Letter> letters) => Task.Run(() =>
    {
        try
        {
            SKGraphics.SetFontCacheLimit(Memory);
            using var pen = new LetterPen();
            foreach (var (face, glyph, style, size, contour, shift) in letters)
                pen.Draw(FontFace.At(face), glyph, style, size * 0.25f, (float)shift / GlyphAtlas.Steps, contour * 0.25f);
        }
        catch (Exception e) { Log.Caught(e, "letters drawn ahead"); }
    });
}
