/*
 * Draws magic circles with three pens on a canvas centred on zero. Circle lays down rings, star,
 * satellites, letters and tick marks in turn and calls Letter for each sign. The seeded generator
 * handed through both makes a name give the same signs each time it is painted.
 */
using SkiaSharp;
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

static class MagicSigns
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["rune"] = Lines(512, 0.035f, canvas => Circle(canvas, 8, 3, 24, new Random(5))),
        ["seal"] = Lines(512, 0.035f, canvas => Circle(canvas, 7, 2, 16, new Random(8))),
    };

    /// <summary>Rings, a star polygon, a band of invented letters and small satellite circles.</summary>
    static void Circle(SKCanvas canvas, int corners, int skip, int letters, Random chance)
    {
        using var thin = Pen(0.011f);
        using var line = Pen(0.02f);
        using var quill = Pen(0.014f);
        foreach (var (r, pen) in new[] { (0.95f, line), (0.9f, thin), (0.72f, thin), (0.3f, line), (0.26f, thin) }) canvas.DrawCircle(0, 0, r, pen);
        for (int i = 0; i < corners; i++)
        {
            // Joining each corner to the one skip places on makes the star. On needs no wrapping,
            // as sine and cosine repeat past the last corner.
            canvas.DrawLine(On(i, 0.72f), On(i + skip, 0.72f), line);
            canvas.DrawLine(On(i, 0.9f), On(i, 0.72f), thin);
            var satellite = On(i + 0.5f, 0.63f);
            canvas.DrawCircle(satellite, 0.045f, thin);
            canvas.DrawCircle(satellite, 0.012f, line);
        }
        for (int i = 0; i < letters; i++)
        {
            canvas.Save();
            // These act on the letter in reverse: it is scaled about its own middle, moved out to
            // 0.81, then turned. The scale is 0.85 for 24 letters and 1.275 for 16.
            canvas.RotateDegrees(360f * (i + 0.5f) / letters);
            canvas.Translate(0, 0.81f);
            canvas.Scale(24f / letters * 0.85f);
            Letter(canvas, quill, chance);
            canvas.Restore();
        }
        // Multiplying by corners undoes the division in On, which leaves 48 even marks with every
        // fourth one longer.
        for (int i = 0; i < 48; i++) canvas.DrawLine(On(i / 48f * corners, 0.95f), On(i / 48f * corners, i % 4 == 0 ? 0.985f : 0.965f), thin);

        SKPoint On(float i, float r)
        {
            var (sin, cos) = SinCos(i * Tau / corners + PI / 2);
            return new(cos * r, sin * r);
        }
    }

    static void Letter(SKCanvas canvas, SKPaint pen, Random chance)
    {
        const float w = 0.035f, h = 0.055f;
        SKPoint[] grid = [new(-w, h), new(w, h), new(-w, 0), new(w, 0), new(-w, -h), new(w, -h), new(0, h), new(0, -h)];
        int at = chance.Next(8);
        for (int k = 0; k < 4; k++)
        {
            // next may equal at, so a sign can show fewer than four strokes.
            int next = chance.Next(8);
            canvas.DrawLine(grid[at], grid[next], pen);
            at = next;
        }
        if (chance.NextDouble() < 0.35) canvas.DrawCircle(grid[at], 0.016f, pen);
    }
}
