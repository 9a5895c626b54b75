/*
 * Makes a finished travel picture of a place: the model is built, rendered larger than needed,
 * shrunk, given birds, repainted, then bloomed and graded. At keeps every painting it makes and
 * lets two be drawn at a time, and Night and Evening dye a mirrored copy of it.
 */
namespace Artwork;

/// <summary>Travel pictures: built, photographed, then painted over by hand.</summary>
static class Scenes
{
    /// <summary>
    /// GetOrAdd may create two Lazy objects in a race, but only the stored one is asked for its
    /// value, so a place is painted once. A failure is stored too and is thrown again at every
    /// later call.
    /// </summary>
    static readonly System.Collections.Concurrent.ConcurrentDictionary<string, Lazy<SKBitmap>> Painted = new();

    /// <summary>A scene takes 200 MB while it is built, and several cores by itself.</summary>
    static readonly SemaphoreSlim Easels = new(2);

    /// <summary>A place at its own hour; drawn once.</summary>
    public static SKBitmap At(string place) => Painted.GetOrAdd(place, _ => new(() =>
    {
        // Waiting stands before the try, so that only an easel really taken is given back.
        Easels.Wait();
        try { return Draw(Places.Named(place)); }
        finally { Easels.Release(); }
    })).Value;

    /// <summary>
    /// Returns a new bitmap, unlike At. The last argument keeps warm lights undyed; Evening leaves
    /// it at 0.
    /// </summary>
    public static SKBitmap Night(string place) => Painter.Hour(At(place), new(0.20f, 0.28f, 0.50f), new(0.42f, 0.54f, 0.84f), 1);
    public static SKBitmap Evening(string place) => Painter.Hour(At(place), new(0.82f, 0.60f, 0.86f), new(1.12f, 0.84f, 0.70f));

    public static SKBitmap Draw(Scene s, int w = 1024, int h = 768, float detail = 1.2f, float keep = 0.55f)
    {
        var model = new Diorama();
        s.Build(model);
        // Rendering at 1228 x 921 and shrinking to 1024 x 768 smooths the edges.
        using var seen = new Lens(model, s.Weather, s.Eye, (int)(w * detail), (int)(h * detail)).Shoot();
        using var small = Pixels.Shrink(seen, w, h, 0);
        // Birds come before the strokes, so they are painted over like the rest. A keep of 1 or
        // more leaves out both birds and strokes.
        if (keep < 1) using (var canvas = new SKCanvas(small)) Birds(canvas, w, h, s.Birds);
        var picture = keep < 1 ? Painter.Repaint(small, keep) : small.Copy();
        Painter.Bloom(picture, 18, 0.32f, 0.7f);
        Painter.Grade(picture, s.Shade, s.Light, s.Contrast, 0.42f);
        return picture;
    }

    /// <summary>A loose flock, a few strokes each.</summary>
    static void Birds(SKCanvas canvas, int w, int h, Vector2 at)
    {
        if (at == default) return;
        using var pen = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, Color = new SKColor(0x22, 0x20, 0x30, 220)
        };
        for (int i = 0; i < 11; i++)
        {
            float x = at.X * w + Noise.Hash(i, 1, 55) * w * 0.16f, y = at.Y * h + Noise.Hash(i, 2, 55) * h * 0.1f,
                s = (3.5f + 5 * Noise.Hash(i, 3, 55)) * h / 768,
                up = s * (0.3f + 0.6f * Noise.Hash(i, 4, 55));
            pen.StrokeWidth = s * 0.22f;
            using var wings =
                Shapes.Svg($"M{x - s} {y - up} Q{x - s * 0.4f} {y - up * 0.9f} {x} {y} Q{x + s * 0.4f} {y - up} {x + s} {y - up * 0.8f}");
            canvas.DrawPath(wings, pen);
        }
    }
}
