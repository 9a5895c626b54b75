/*
 * Draws in units on a bitmap that holds Scale pixels for each unit. Callers set Manner first, then
 * chain calls, which mostly return the Art itself; Placed and Mirrored run nested drawings under a
 * changed matrix and restore it. Solid is the centre: it maps the outline to pixels, then cuts it
 * flat for glyphs or lays an edge line and a relief rendered by Relief. Fill, Stroke and Engrave
 * add paint and lines on top, in units.
 */
using static Artwork.Noise;

namespace Artwork;

/// <summary>
/// Cast: fittings of windows, exactly the same along a side. Painted: things and figures, with an uneven hand and shadows on one another. Glyph:
/// flat white parts with clear gaps.
/// </summary>
enum Manner { Cast, Painted, Glyph }

/// <summary>A canvas measured in units that knows how to lay solids, light and paint.</summary>
sealed partial class Art : IDisposable
{
    public readonly SKBitmap Bitmap;
    public readonly SKCanvas Canvas;
    public readonly float Width, Height, Scale;

    public Art(float width, float height, float scale)
    {
        (Width, Height, Scale) = (width, height, scale);
        Bitmap = new SKBitmap(
            new SKImageInfo((int)MathF.Round(width * scale), (int)MathF.Round(height * scale), SKColorType.Rgba8888, SKAlphaType.Premul));
        Bitmap.Erase(SKColors.Transparent);
        Canvas = new SKCanvas(Bitmap);
        Canvas.Scale(scale);
    }

    /// <summary>
    /// Bits above the lowest 24 are dropped and alpha is cut, not rounded: 0x06060a at 0.85 gives
    /// 6, 6, 10 and 216.
    /// </summary>
    public static SKColor Colour(uint rgb, float alpha = 1) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, (byte)(255 * Clamp(alpha)));

    /// <summary>The same drawing, looking the other way.</summary>
    public Art Mirrored(Action draw)
    {
        Canvas.Save();
        // Mirrors about x = 50, so 30 becomes 70; drawings are expected to be 100 units wide.
        Canvas.Scale(-1, 1, 50, 0);
        draw();
        Canvas.Restore();
        return this;
    }

    /// <summary>Runs a drawing with its own placement.</summary>
    public Art Placed(float x, float y, float turn, float size, Action draw)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.RotateDegrees(turn);
        Canvas.Scale(size);
        // The last transform acts first on a point: the drawing's centre at 50, 50 goes to zero,
        // is scaled and turned there, and lands on x, y.
        Canvas.Translate(-50, -50);
        draw();
        Canvas.Restore();
        return this;
    }

    public Manner Manner;
    public bool Glyph => Manner == Manner.Glyph;

    /// <summary>The work horse: an outline becomes a lit solid with a thin dark line around it.</summary>
    public Art Solid(SKPath shape, Material m, Edge edge = Edge.Round, float bevel = 4, float line = 0.9f)
    {
        var matrix = Canvas.TotalMatrix;
        // Pixels per unit under the present matrix, from the root of its determinant. Abs is
        // needed because Mirrored makes that negative. Scale 3 inside a placement of 0.5 gives
        // 1.5, so a bevel of 4 becomes 6 pixels.
        float unit = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        using var pixels = new SKPath();
        shape.Transform(in matrix, pixels);
        if (Glyph) return Cut(pixels, line > 0);
        // The line goes down before the solid, which covers its inner half; hence the doubled
        // width, 1.8 for a visible 0.9.
        if (line > 0)
        {
            if (Manner == Manner.Painted) Ink(pixels, m, MathF.Max(line * 2 * unit, Scale * 0.8f));
            else Stroke(shape, 0x06060a, line * 2, 0.85f);
        }
        matrix.TryInvert(out var back);
        using var solid =
            Relief.Render(pixels, new SKRectI(0, 0, Bitmap.Width, Bitmap.Height), m, edge, bevel * unit, back, Manner == Manner.Painted, out var at);
        // Nothing was rendered, but a line drawn above stays.
        if (solid == null) return this;
        Canvas.Save();
        // The solid is already in pixels, and the matrix would scale and place it a second time.
        Canvas.ResetMatrix();
        Canvas.Lay(solid, at.X, at.Y);
        Canvas.Restore();
        return this;
    }

    /// <summary>The part's shadow on what lies below, then a line in its own dark shade.</summary>
    void Ink(SKPath pixels, Material m, float width)
    {
        Canvas.Save();
        Canvas.ResetMatrix();
        // SrcATop keeps the shadow to pixels that are already painted, so nothing falls on the
        // empty background. Its size follows Scale alone and stays the same in smaller placements.
        using var ink = new SKPaint
        {
            IsAntialias = true, Color = new SKColor(6, 5, 12, 100), BlendMode = SKBlendMode.SrcATop, Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = Scale * 2.2f
        };
        Canvas.Translate(Scale * 1.1f, Scale * 1.6f);
        Canvas.DrawPath(pixels, ink);
        Canvas.Translate(-Scale * 1.1f, -Scale * 1.6f);
        ink.Color = Colour(Mat.Hex(Rgb(m.Shade) * 0.32f), 0.9f);
        ink.BlendMode = SKBlendMode.SrcOver;
        ink.Style = SKPaintStyle.Stroke;
        ink.StrokeWidth = width;
        Canvas.DrawPath(pixels, ink);
        Canvas.Restore();
    }

    Art Cut(SKPath pixels, bool gap)
    {
        Canvas.Save();
        Canvas.ResetMatrix();
        // Clears a stroke 5 units wide, then fills the shape again, which leaves a clear gap of
        // 2.5 units around it.
        using var pen = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Clear, Style = SKPaintStyle.Stroke, StrokeWidth = Scale * 5 };
        if (gap) Canvas.DrawPath(pixels, pen);
        pen.BlendMode = SKBlendMode.SrcOver;
        pen.Style = SKPaintStyle.Fill;
        pen.Color = SKColors.White;
        Canvas.DrawPath(pixels, pen);
        Canvas.Restore();
        return this;
    }

    public Art Fill(SKPath shape, uint colour, float alpha = 1, float blur = 0, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        if (Glyph) return this;
        using var paint = new SKPaint { IsAntialias = true, Color = Colour(colour, alpha), BlendMode = mode };
        if (blur > 0) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        Canvas.DrawPath(shape, paint);
        return this;
    }

    /// <summary>
    /// Takes over the shader and disposes it, so callers must pass a new one each time. Unlike the
    /// overload above it also paints glyphs.
    /// </summary>
    public Art Fill(SKPath shape, SKShader shader, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var paint = new SKPaint { IsAntialias = true, Shader = shader, BlendMode = mode };
        Canvas.DrawPath(shape, paint);
        shader.Dispose();
        return this;
    }

    public Art Stroke(SKPath shape, uint colour, float width, float alpha = 1, float blur = 0, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        // Glyphs let only clearing strokes through, which is how Engrave cuts its lines into them.
        if (Glyph && mode != SKBlendMode.Clear) return this;
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Colour(colour, alpha), BlendMode = mode, Style = SKPaintStyle.Stroke,
            StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        if (blur > 0) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        Canvas.DrawPath(shape, paint);
        return this;
    }

    /// <summary>A cut line: dark groove with a lit lower lip.</summary>
    public Art Engrave(SKPath shape, float width = 1, float depth = 0.7f)
    {
        if (Glyph) return Stroke(shape, 0, MathF.Max(width, 3.4f), 1, 0, SKBlendMode.Clear);
        Canvas.Save();
        // The light line is drawn first, moved down and right; the dark groove then covers most of
        // it and leaves the lip.
        Canvas.Translate(width * 0.5f, width * 0.6f);
        Stroke(shape, 0xffffff, width * 0.7f, depth * 0.45f);
        Canvas.Restore();
        return Stroke(shape, 0x08060a, width, depth);
    }

    public void Dispose()
    {
        // The canvas draws into the bitmap, so it goes first.
        Canvas.Dispose();
        Bitmap.Dispose();
    }
}
