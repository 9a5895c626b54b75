/*
 * Draws text with two faces that are dug out of an assembly embedded as the resource "inter". Face
 * reads that assembly's resource block by hand, without loading it as code. Draw paints text with
 * a dark edge for legibility, while Outline returns the bold letters as a path for further
 * shaping.
 */
using System.Reflection.PortableExecutable;

namespace Artwork;

/// <summary>Running text in the embedded sans font.</summary>
static class Text
{
    /// <summary>
    /// Both faces are read on first use of the class and kept, so a missing face surfaces as a type
    /// initialisation error.
    /// </summary>
    static readonly SKTypeface Regular = Face("Inter-Regular"), Bold = Face("Inter-Bold");

    static SKTypeface Face(string name)
    {
        using var stream = typeof(Text).Assembly.GetManifestResourceStream("inter")!;
        using var library = new PEReader(stream);
        var reader = library.GetSectionData(library.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress).GetReader();
        // The reader has passed two integers, so start is the position of the index length itself.
        // Font data begins after that field and the index: start + 4 + index + offset.
        int length = reader.ReadInt32(), index = reader.ReadInt32(), start = reader.Offset - 4;
        reader.ReadInt32();
        for (int count = reader.ReadInt32(); count > 0; count--)
        {
            int chars = reader.ReadByte();
            string path = reader.ReadUTF8(chars);
            int offset = reader.ReadInt32(), size = reader.ReadInt32();
            // Offset and size are already read, so the reader stands at the next entry. The first
            // path containing the name wins.
            if (!path.Contains(name)) continue;
            reader.Offset = start + index + 4 + offset;
            return SKTypeface.FromData(SKData.CreateCopy(reader.ReadBytes(size)));
        }
        throw new FileNotFoundException(name);
    }

    /// <summary>Digits and words of the bold font as one leaning outline around (50, 50).</summary>
    public static SKPath Outline(string text, float size)
    {
        using var font = new SKFont(Bold, size);
        using var plain = font.GetTextPath(text, new SKPoint(0, 0));
        // Text y is negative above the baseline, so the negative skew leans tops to the right: a
        // point 100 up moves 18 right and ends 112 up.
        var lean = new SKMatrix(1, -0.18f, 0, 0, 1.12f, 0, 0, 0, 1);
        var path = new SKPath();
        plain.Transform(in lean, path);
        return path.Moved(50 - path.Bounds.MidX, 50 + size * 0.41f);   // capitals and digits stand on one line
    }

    /// <summary>align: 0 left, .5 middle, 1 right. y is the baseline.</summary>
    public static float Draw(SKCanvas c, string text, float x, float y, float size, uint colour, float align = 0,
        bool bold = false, float edge = 1.6f)
    {
        using var font = new SKFont(bold ? Bold : Regular, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
        float width = font.MeasureText(text);
        x -= width * align;
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = new SKColor(0, 0, 0, 215), Style = SKPaintStyle.Stroke, StrokeWidth = edge, StrokeJoin = SKStrokeJoin.Round
        };
        // The edge goes first and half a pixel lower; the fill then covers the inner half of the
        // stroke.
        if (edge > 0) c.DrawText(text, x, y + 0.5f, SKTextAlign.Left, font, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = Art.Colour(colour);
        c.DrawText(text, x, y, SKTextAlign.Left, font, paint);
        return width;
    }
}
