using SkiaSharp;

namespace Engine;

/// <summary>Draws one letter after another, all on the same small picture. Every thread needs a pen of its own.</summary>
sealed unsafe class LetterPen : IDisposable
{
    readonly SKPaint _paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    readonly SKFont _font = new() { Hinting = SKFontHinting.Slight, LinearMetrics = true, Subpixel = true };
    SKBitmap _picture = Blank(128, 128);
    SKCanvas _canvas;

    public LetterPen() => _canvas = new(_picture);

    /// <summary>Fitted to the rows of pixels. Where it lies from the pen's own pixel, y growing downward; empty when nothing was drawn.</summary>
    /// <param name="face">Whose glyph it is.</param>
    /// <param name="glyph">Its number there.</param>
    /// <param name="style">Only bold and italic count.</param>
    /// <param name="pixels">Font size.</param>
    /// <param name="shift">To the right, a part of a pixel.</param>
    /// <param name="contour">How far the ink reaches beyond the letter.</param>
    public SKRectI Draw(FontFace face, ushort glyph, GlyphMarks style, float pixels, float shift, float contour)
    {
        (_font.Typeface, _font.Size) = (face.Typeface, pixels);
        _font.Embolden = (style & GlyphMarks.Bold) != 0;
        _font.SkewX = (style & GlyphMarks.Italic) != 0 ? -0.2f : 0;
        (_paint.Style, _paint.StrokeWidth) = (contour > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, contour * 2);
        SKRect reach;
        _font.GetGlyphWidths([glyph], default, new(&reach, 1), _paint);
        if (reach.Width <= 0) return default;
        var box = new SKRectI((int)MathF.Floor(reach.Left + shift) - 1, (int)MathF.Floor(reach.Top) - 1,
            (int)MathF.Ceiling(reach.Right + shift) + 1, (int)MathF.Ceiling(reach.Bottom) + 1);
        if (box.Width > GlyphAtlas.LargestLetter || box.Height > GlyphAtlas.LargestLetter) return default;
        if (box.Width > _picture.Width || box.Height > _picture.Height) Enlarge(box.Width, box.Height);

        _picture.Erase(SKColors.Transparent);
        using var shape = SKTextBlob.CreatePositioned((nint)(&glyph), sizeof(ushort), SKTextEncoding.GlyphId, _font, [SKPoint.Empty]);
        _canvas.DrawText(shape, shift - box.Left, -box.Top, _paint);
        return box;
    }

    /// <summary>How much each pixel of a row is covered, from the top and from the left.</summary>
    public ReadOnlySpan<byte> Row(int y, int width) => _picture.GetPixelSpan().Slice(y * _picture.RowBytes, width);

    void Enlarge(int width, int height)
    {
        (width, height) = (Math.Max(width, _picture.Width) + 31 & ~31, Math.Max(height, _picture.Height) + 31 & ~31);
        _canvas.Dispose();
        _picture.Dispose();
        _picture = Blank(width, height);
        _canvas = new(_picture);
    }

    static SKBitmap Blank(int width, int height) => new(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));

    public void Dispose()
    {
        _canvas.Dispose();
        _picture.Dispose();
        _font.Dispose();
        _paint.Dispose();
    }
}
