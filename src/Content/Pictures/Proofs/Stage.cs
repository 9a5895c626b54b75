/*
 * Wraps a bitmap and its canvas so that callers can draw in units instead of pixels. The
 * constructor fixes the scale from the wanted height in units; after that Put, Draw, Tile, Box,
 * Text and the rest paint in call order, and At shifts the origin for a nested group. Draw and
 * Tile look pictures up by name, and Edge and Ground build frames and panel grounds from them.
 * Save writes out what has been painted so far and has to come before Dispose.
 */
namespace Artwork;

/// <summary>A screen measured in the game's units, put together from pictures by their names alone.</summary>
sealed class Stage : IDisposable
{
    public readonly SKBitmap Bitmap;
    public readonly SKCanvas Canvas;
    public readonly float Width, Height;
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>For a close look: how much larger, and which pixel stands in the middle.</summary>
    public static (float Zoom, float X, float Y) Glass = (1, 0, 0);

    public Stage(int width, int height, float unitsHigh)
    {
        Bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Canvas = new SKCanvas(Bitmap);
        if (Glass.Zoom > 1)
        {
            // Read from the last call to the first: the chosen pixel goes to the origin, is
            // enlarged there and moves to the middle. With (3, 400, 300) on 1920 x 1080, pixel
            // 400, 300 ends at 960, 540. The unit scale must follow these calls, since X and Y are
            // in pixels.
            Canvas.Translate(width / 2f, height / 2f);
            Canvas.Scale(Glass.Zoom);
            Canvas.Translate(-Glass.X, -Glass.Y);
        }
        // The height sets the scale and the width follows: 1920 x 1080 at 655 units high is about
        // 1164 units wide.
        float scale = height / unitsHigh;
        (Width, Height) = (width / scale, unitsHigh);
        Canvas.Scale(scale);
    }

    /// <summary>Draws with its own origin and size.</summary>
    public void At(float x, float y, float scale, Action draw)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.Scale(scale);
        draw();
        Canvas.Restore();
    }

    /// <summary>
    /// Stretches the picture to the box without regard to its proportions. Alpha must lie between 0
    /// and 1 to fit the byte.
    /// </summary>
    public void Put(SKBitmap picture, float x, float y, float w, float h, float alpha = 1, SKColorFilter? tint = null,
        SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var image = SKImage.FromBitmap(picture);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * alpha)), ColorFilter = tint, BlendMode = mode };
        Canvas.DrawImage(image, new SKRect(x, y, x + w, y + h), Smooth, paint);
    }

    /// <summary>Draws a picture by name: whole, or in nine parts when it has a border. fill = shown share from the left.</summary>
    public void Draw(string name, float x = 0, float y = 0, float w = 0, float h = 0, float fill = 1, float alpha = 1)
    {
        // A wrong name stops the proof here instead of leaving a gap in it.
        var e = Pictures.Find(name) ?? throw new ArgumentException($"No picture is called {name}.");
        var picture = e.Bitmap;
        // A width of 0 asks for the picture's own size, and a height passed with it is ignored.
        if (w == 0) (w, h) = (e.Width, e.Height);
        Canvas.Save();
        // The share is clipped, not squeezed: a bar 200 wide at 0.3 shows its left 60 units
        // undistorted.
        if (fill < 1) Canvas.ClipRect(new SKRect(x, y, x + w * fill, y + h), antialias: true);
        if (e.Border == 0) Put(picture, x, y, w, h, alpha);
        else Nine(picture, e.Border * e.PixelsPerUnit / 100, MathF.Min(e.Border, MathF.Min(w, h) / 2), x, y, w, h, alpha);
        Canvas.Restore();
    }

    /// <summary>An icon as a catalog names it.</summary>
    public void Icon(string name, float x, float y, float size) =>
        Put((NameCheck.Looked(name) ?? throw new ArgumentException($"No icon is called {name}.")).Bitmap, x, y, size, size);

    void Nine(SKBitmap piece, float p, float border, float x, float y, float w, float h, float alpha)
    {
        using var image = SKImage.FromBitmap(piece);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * alpha)) };
        // Four cuts each way give nine parts. The corners get the border size, the sides stretch
        // along one axis and the middle along both.
        float[] sx = [0, p, piece.Width - p, piece.Width], sy = [0, p, piece.Height - p, piece.Height], dx = [x, x + border, x + w - border, x + w],
            dy = [y, y + border, y + h - border, y + h];
        for (int j = 0; j < 3; j++) for (int i = 0; i < 3; i++)
            Canvas.DrawImage(image, new SKRect(sx[i], sy[j], sx[i + 1], sy[j + 1]), new SKRect(dx[i], dy[j], dx[i + 1], dy[j + 1]), Smooth, paint);
    }

    /// <summary>Repeats a picture. Whole numbers of it fit when asked, so that no ornament is cut.</summary>
    public void Tile(string name, float x, float y, float w, float h, float unitW, float unitH, bool fit = false, float tone = 1)
    {
        var picture = Pictures.Find(name)!.Bitmap;
        // Bends the unit until a whole number fits: 100 wide with a unit of 64 gives round(1.56) =
        // 2 repeats of 50.
        if (fit && w > unitW) unitW = w / MathF.Max(1, MathF.Round(w / unitW));
        if (fit && h > unitH) unitH = h / MathF.Max(1, MathF.Round(h / unitH));
        using var image = SKImage.FromBitmap(picture);
        // Maps the picture's pixels to units and starts the first repeat at the corner of the box,
        // not at the canvas origin.
        var m = new SKMatrix(unitW / picture.Width, 0, x, 0, unitH / picture.Height, y, 0, 0, 1);
        // Where a fitted picture is not repeated, clamping stops the smoothing from mixing the
        // opposite edge into its border.
        using var shader = image.ToShader(fit && w <= unitW ? SKShaderTileMode.Clamp : SKShaderTileMode.Repeat,
            fit && h <= unitH ? SKShaderTileMode.Clamp : SKShaderTileMode.Repeat, Smooth, m);
        using var paint = new SKPaint
        {
            Shader = shader, ColorFilter = tone == 1 ? null
                : SKColorFilter.CreateLighting(new SKColor((byte)(255 * tone), (byte)(255 * tone), (byte)(255 * tone)), SKColors.Black)
        };
        Canvas.DrawRect(x, y, w, h, paint);
    }

    /// <summary>The eight pieces of a frame, drawn at any thickness.</summary>
    public void Edge(string prefix, float x, float y, float w, float h, float thick)
    {
        const float along = Frames.Length;
        Tile(prefix + "mid_up", x + thick, y, w - 2 * thick, thick, along, thick, true);
        Tile(prefix + "mid_down", x + thick, y + h - thick, w - 2 * thick, thick, along, thick, true);
        Tile(prefix + "left_side", x, y + thick, thick, h - 2 * thick, thick, along, true);
        Tile(prefix + "right_side", x + w - thick, y + thick, thick, h - 2 * thick, thick, along, true);
        Draw(prefix + "left_up", x, y, thick, thick);
        Draw(prefix + "right_up", x + w - thick, y, thick, thick);
        Draw(prefix + "left_down", x, y + h - thick, thick, thick);
        Draw(prefix + "right_down", x + w - thick, y + h - thick, thick, thick);
    }

    /// <summary>
    /// The tile keeps its size of 64 units in every panel, so the grain matches between panels, and
    /// it is cut off at the far edges.
    /// </summary>
    public void Ground(string tile, float x, float y, float w, float h, float tone = 1) =>
        Tile("interface/ifcommon/bg_tile/com_bg_tile_" + tile, x, y, w, h, 64, 64, false, tone);

    public void Box(float x, float y, float w, float h, uint colour, float alpha = 1, float round = 0)
    {
        using var paint = new SKPaint { Color = Art.Colour(colour, alpha), IsAntialias = true };
        Canvas.DrawRoundRect(x, y, w, h, round, round, paint);
    }

    public void Border(float x, float y, float w, float h, uint colour, float alpha = 1)
    {
        using var paint = new SKPaint { Color = Art.Colour(colour, alpha), IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1 };
        // Half a unit inwards keeps the whole line inside the box, as a stroke spreads to both
        // sides of its path.
        Canvas.DrawRect(x + 0.5f, y + 0.5f, w - 1, h - 1, paint);
    }

    /// <summary>Text in a box: level and upright place as 0, .5 or 1.</summary>
    public void Text(string text, float x, float y, float w, float h, float size, uint colour, float align = 0.5f, bool bold = false,
        float edge = 1.6f, float upright = 0.5f) =>
        Artwork.Text.Draw(Canvas, text, x + w * align, y + (h - size) * upright + size * 0.86f, size, colour, align, bold, edge);

    public void Save(string file) => Pixels.Save(Bitmap, file);

    public void Dispose()
    {
        // The canvas draws into the bitmap's memory, so it has to go first.
        Canvas.Dispose();
        Bitmap.Dispose();
    }
}
