/*
 * Handles bitmaps after drawing: Lay copies one onto a canvas, Shrink reduces it in halving steps
 * and sharpens the result, and Save writes a PNG. Shrink leaves its source alone and hands back a
 * separate bitmap, which the caller must dispose.
 */
namespace Artwork;

/// <summary>Finished pixels: made smaller, made crisp, written to a file.</summary>
static class Pixels
{
    /// <summary>Pixel on pixel.</summary>
    public static void Lay(this SKCanvas canvas, SKBitmap picture, float x, float y, SKPaint? paint = null) =>
        canvas.DrawBitmap(picture, x, y, SKSamplingOptions.Default, paint);

    /// <summary>Halves until close, so nothing shimmers; then a touch of sharpening.</summary>
    public static SKBitmap Shrink(SKBitmap source, int width, int height, float crisp = 0.35f)
    {
        // From 1000x600 to 200x120 this goes 500x300, 250x150, then one last resize to the exact
        // size.
        var now = source;
        while (now.Width >= width * 2 && now.Height >= height * 2) now = Next(now, now.Width / 2, now.Height / 2);
        if (now.Width != width || now.Height != height) now = Next(now, width, height);
        // Nothing was resized, so a copy keeps the result independent of the source; it is not
        // sharpened.
        if (now == source) return source.Copy();
        if (crisp > 0) Sharpen(now, crisp);
        return now;

        SKBitmap Next(SKBitmap from, int w, int h)
        {
            var to = from.Resize(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul), new SKSamplingOptions(SKFilterMode.Linear));
            // Intermediate steps are freed here, but the source belongs to the caller.
            if (from != source) from.Dispose();
            return to;
        }
    }

    static void Sharpen(SKBitmap picture, float amount)
    {
        // Neighbours are read from an untouched copy, otherwise pixels already sharpened would
        // feed into the next ones.
        using var copy = picture.Copy();
        var s = copy.GetPixelSpan();
        var d = picture.GetPixelSpan();
        int row = picture.RowBytes;
        for (int y = 1; y < picture.Height - 1; y++) for (int x = 1; x < picture.Width - 1; x++)
        {
            int o = y * row + x * 4;
            int alpha = s[o + 3];
            // Soft edges are skipped, as their neighbours are partly transparent and would cause
            // dark or bright fringes.
            if (alpha < 250) continue;
            for (int k = 0; k < 3; k++)
            {
                float around = (s[o + k - 4] + s[o + k + 4] + s[o + k - row] + s[o + k + row]) * 0.25f;
                // Premultiplied colour may not exceed its alpha, hence the upper limit.
                d[o + k] = (byte)Math.Clamp(s[o + k] + (s[o + k] - around) * amount, 0, alpha);
            }
        }
    }

    public static void Save(SKBitmap picture, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 90);
    }
}
