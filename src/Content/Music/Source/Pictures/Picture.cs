/*
 * Draws sound and scores as bitmaps. Sheet fills the upper part with a spectrogram through Fourier
 * and Heat, then puts the wave, the loudness curve and any marks on the same bitmap. Roll draws
 * the notes of a song over its bars. Both label with Letters and hand the bitmap to the caller,
 * and Grid lays several bitmaps out in one PNG.
 */
using SkiaSharp;

namespace Music;

/// <summary>Pictures for judging sound by eye.</summary>
static class Picture
{
    static readonly SKColor[] _heat = [new(8, 8, 20), new(40, 16, 90), new(130, 30, 110), new(220, 70, 60), new(250, 160, 40), new(255, 250, 200)];

    static readonly SKColor Ink = new(235, 235, 235);

    static SKColor Heat(double v)
    {
        v = Math.Clamp(v, 0, 1) * (_heat.Length - 1);
        // Held one below the last colour, so that v = 1 still has a pair to blend. For 0.5, v is
        // 2.5 and the result lies midway between the third and fourth colour.
        int i = Math.Min((int)v, _heat.Length - 2);
        byte Mix(byte a, byte b) => (byte)(a + (b - a) * (v - i));
        return new(Mix(_heat[i].Red, _heat[i + 1].Red), Mix(_heat[i].Green, _heat[i + 1].Green), Mix(_heat[i].Blue, _heat[i + 1].Blue));
    }

    /// <summary>Spectrogram above, wave and 3 s loudness below.</summary>
    public static SKBitmap Sheet(string title, float[][] channels, int rate, int width, int height, double low = 50, double high = 16000,
        IEnumerable<(double Seconds, string Text)>? marks = null, int size = 0)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new(18, 18, 24));
        int n = channels[0].Length, tall = height * 3 / 4 - 16;
        // Short sounds get a short window for sharp timing, longer ones a long window for fine
        // pitch. A given size must be a power of two for Fourier.
        if (size == 0) size = n < rate * 4 ? 1024 : 8192;
        var window = Enumerable.Range(0, size).Select(i => 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size)).ToArray();
        for (int x = 0; x < width; x++)
        {
            var re = new double[size];
            var im = new double[size];
            // Centres the window on the column's moment. The product is long because samples times
            // width can exceed an int. What lies outside the sound stays zero.
            int at = (int)((long)n * x / width) - size / 2;
            for (int i = 0; i < size; i++) if (at + i >= 0 && at + i < n) re[i] = channels.Average(c => c[at + i]) * window[i];
            Fourier.Run(re, im);
            for (int y = 0; y < tall; y++)
            {
                // Rows are spaced by pitch, not by Hz, with high at the top; f0 and f1 are the
                // lower and upper edge of the row.
                double f0 = low * Math.Pow(high / low, 1 - (y + 1.0) / tall), f1 = low * Math.Pow(high / low, 1 - (double)y / tall);
                // Low rows are narrower than a bin, so each takes at least one and neighbours may
                // show the same. High rows cover many bins and show the strongest.
                int b0 = (int)(f0 * size / rate), b1 = Math.Max(b0 + 1, (int)(f1 * size / rate));
                double e = 0;
                for (int b = b0; b < b1 && b < size / 2; b++) e = Math.Max(e, re[b] * re[b] + im[b] * im[b]);
                // A full-scale sine reaches size / 4 through this window, so it comes out at 0 dB.
                // The tilt adds 3 dB per octave above 1 kHz and takes as much away below, so that
                // the weaker top stays visible.
                double db = 10 * Math.Log10(e / (size * size / 16.0) + 1e-12) + 3 * Math.Log2(Math.Max(f0, 100) / 1000);
                // Maps -92 to -22 dB onto the colours; Heat clamps the rest.
                bitmap.SetPixel(x, y + 16, Heat((db + 92) / 70));
            }
        }
        using var wave = new SKPaint { Color = new(90, 150, 210) };
        int mid = (16 + tall + height) / 2, half = (height - 16 - tall) / 2;
        for (int x = 0; x < width; x++)
        {
            // Both start at 0, so the line always touches the middle. Only the first channel is
            // drawn.
            float lo = 0, hi = 0;
            for (long i = (long)n * x / width; i < (long)n * (x + 1) / width; i++)
            {
                lo = Math.Min(lo, channels[0][i]);
                hi = Math.Max(hi, channels[0][i]);
            }
            canvas.DrawLine(x, mid - hi * half, x, mid - lo * half + 1, wave);
        }
        if (n > rate * 6)
        {
            var w = Loudness.Windows(channels, rate, 3);
            using var line = new SKPaint { Color = new(255, 200, 60), StrokeWidth = 1.5f, IsAntialias = true };
            float Y(double l) => (float)(height - 2 - Math.Clamp((l + 36) / 26, 0, 1) * half * 2);
            // Windows hop by 0.75 s and last 3 s, so the middle of window i lies at (i + 2) * 0.75
            // s.
            for (int i = 1; i < w.Length; i++)
                canvas.DrawLine((float)((i - 1 + 2) * 0.75 * rate / n * width), Y(w[i - 1]),
                    (float)((i + 2) * 0.75 * rate / n * width), Y(w[i]), line);
        }
        foreach (var (s, text) in marks ?? [])
        {
            float x = (float)(s * rate / n * width);
            canvas.DrawLine(x, 14, x, height, new SKPaint { Color = new(255, 255, 255, 70) });
            Letters.Write(bitmap, text, x + 3, 27, Ink);
        }
        Letters.Write(bitmap, title, 4, 13, Ink);
        return bitmap;
    }

    /// <summary>The score as a roll: melodies thick and coloured, the rest thin, bars and sections marked.</summary>
    public static SKBitmap Roll(Song song, int width, int height)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new(24, 24, 30));
        const int low = 28, high = 100;
        float X(double beat) => (float)(beat / (song.Bars * song.Beats) * width);
        // Pitch 100 lies at 18, below the labels, and pitch 28 two pixels above the lower edge.
        float Y(double pitch) => (float)((high - pitch) / (high - low) * (height - 20) + 18);
        for (int bar = 0; bar <= song.Bars; bar++)
            canvas.DrawLine(X(bar * song.Beats), 18, X(bar * song.Beats), height, new SKPaint
            {
                Color = new(255, 255, 255, (byte)(bar % 4 == 0 ? 70 : 25))
            });
        for (int p = 36; p <= 96; p += 12) canvas.DrawLine(0, Y(p), width, Y(p), new SKPaint { Color = new(255, 255, 255, 30) });
        int colour = 0;
        // False sorts before true, so the melodies are painted last and lie on top. Struck parts
        // are left out.
        foreach (var part in song.Parts.Where(p => p.Player.Touch != Touch.Strike).OrderBy(p => p.Melody))
        {
            var paint = new SKPaint
            {
                Color = part.Melody ? SKColor.FromHsl(colour * 67 % 360, 85, 62) : new(130, 140, 165, 110), StrokeWidth = part.Melody ? 5 : 2.5f
            };
            // Ends 1.5 pixels early, so that repeated notes show a gap.
            foreach (var n in part.Notes) canvas.DrawLine(X(n.Beat), Y(n.Pitch), X(n.Beat + n.Length) - 1.5f, Y(n.Pitch), paint);
            if (!part.Melody) continue;
            // colour moves on only for melodies and sets both hue and label place, so names and
            // lines match.
            Letters.Write(bitmap, part.Player.Name, 170 + colour++ * 110, 13, paint.Color);
        }
        Letters.Write(bitmap, $"{song.Name} {song.Bars} bars", 4, 13, Ink);
        return bitmap;
    }

    public static void Grid(string path, int columns, IList<SKBitmap> cells)
    {
        // Every cell gets the size of the largest picture plus a gap of 4. The rows are rounded
        // up: 7 cells in 3 columns take 3 rows.
        int w = cells.Max(c => c.Width) + 4, h = cells.Max(c => c.Height) + 4;
        using var all = new SKBitmap(w * columns, h * ((cells.Count + columns - 1) / columns));
        using (var canvas = new SKCanvas(all)) for (int i = 0; i < cells.Count; i++)
            canvas.DrawImage(SKImage.FromBitmap(cells[i]), i % columns * w, i / columns * h, SKSamplingOptions.Default);
        using var data = all.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(path, data.ToArray());
    }
}
