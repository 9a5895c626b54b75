/*
 * Turns functions of a point, or strokes on a canvas, into square bitmaps, and offers makers that
 * wrap other makers. Still and Moving share Painted, which samples a function for each pixel;
 * Lines draws through Skia first and then derives alpha and halo from the result. Edged and Toned
 * run the inner maker and rewrite its bitmap in place, so that maker must hand over a bitmap
 * nobody else uses. The finished pictures are unpremultiplied RGBA with four bytes a pixel, which
 * the pointer arithmetic relies on.
 */
using SkiaSharp;
using static System.MathF;

namespace EffectArt;

/// <summary>Ways to make a white picture whose alpha is the shape. Coordinates run from -1 to 1, y upwards.</summary>
static unsafe class Painter
{
    /// <summary>
    /// Alpha is clamped for each sample before it weighs the shade; shade is clamped only when the
    /// pixel is stored, so a brush may overshoot in both.
    /// </summary>
    public delegate (float Alpha, float Shade) Brush(float x, float y);
    public delegate (float Alpha, float Shade) Film(float x, float y, float time);

    public static EffectPictures.Maker Still(int size, Brush brush) => () => Painted(size, 1, 1, (x, y, _) => brush(x, y));

    /// <summary>Sixteen frames in four rows, the first at the top left; time runs from 0 to 1 over all of them.</summary>
    public static EffectPictures.Maker Moving(int size, Film film) => () => Painted(size, 4, 4, film);

    /// <summary>
    /// The size should divide evenly by cols and rows, since whole-number division gives both the
    /// cell and the place within it.
    /// </summary>
    static SKBitmap Painted(int size, int cols, int rows, Film film)
    {
        var picture = New(size);
        byte* to = (byte*)picture.GetPixels();
        // The lower bound of 1 lets a single picture divide 0 by 1 and get time 0.
        int w = size / cols, h = size / rows, last = Math.Max(cols * rows - 1, 1);
        // Rows are painted in parallel and write to separate bytes, so they need no lock, but the
        // film is called from several threads at once.
        Parallel.For(0, size, j =>
        {
            for (int i = 0; i < size; i++)
            {
                // Cells are counted along the rows: column 1 of row 1 in a 4 by 4 sheet is frame
                // 5, at time 5 / 15.
                float time = (float)(j / h * cols + i / w) / last, alpha = 0, shade = 0, weight = 1e-5f;
                for (int s = 0; s < 4; s++)   // four samples a pixel
                {
                    // Samples sit at a quarter and three quarters of the pixel both ways. Bitmap
                    // rows run downwards, so y is taken from 1 down.
                    var (a, l) = film((i % w + 0.25f + s % 2 * 0.5f) / w * 2 - 1, 1 - (j % h + 0.25f + s / 2 * 0.5f) / h * 2, time);
                    a = Math.Clamp(a, 0, 1);
                    alpha += a / 4;
                    // Shade is weighted by alpha, so that clear samples do not tint the edge of a
                    // shape. The small extra weight still gives a wholly clear pixel a shade.
                    shade += l * (a + 1e-4f);
                    weight += a + 1e-4f;
                }
                Put(to + (j * size + i) * 4, shade / weight, alpha);
            }
        });
        return picture;
    }

    /// <summary>Line work, drawn into each cell at unit scale, with a halo of light around it.</summary>
    public static EffectPictures.Maker Lines(int size, float halo, Action<SKCanvas> draw) => Lines(size, 1, 1, halo, (canvas, _) => draw(canvas));

    public static EffectPictures.Maker Lines(int size, int cols, int rows, float halo, Action<SKCanvas, int> draw, float fadeAtTop = 0) => () =>
    {
        using var lines = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        lines.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(lines)) for (int cell = 0; cell < cols * rows; cell++)
        {
            float w = (float)size / cols, h = (float)size / rows, x = cell % cols * w, y = cell / cols * h;
            canvas.Save();
            // The clip keeps strokes that overrun their cell out of its neighbours.
            canvas.ClipRect(SKRect.Create(x, y, w, h));
            canvas.Translate(x + w / 2, y + h / 2);
            // The negative height turns y upwards, and the cell then spans -1 to 1 both ways.
            canvas.Scale(w / 2, -h / 2);
            draw(canvas, cell);
            canvas.Restore();
        }
        float[] sharp = new float[size * size], soft = new float[size * size];
        byte* from = (byte*)lines.GetPixels();
        for (int i = 0; i < sharp.Length; i++) soft[i] = sharp[i] = from[i * 4 + 3] / 255f;
        // Three box blurs in a row come close to a Gaussian. A halo of 0.08 at size 128 gives 0.08
        // * 128 / 6 = 1.7, cut to a radius of 1.
        if (halo > 0) for (int pass = 0; pass < 3; pass++) Blur(soft, size, Math.Max(1, (int)(halo * size / cols / 6)));

        var picture = New(size);
        byte* to = (byte*)picture.GetPixels();
        for (int i = 0; i < sharp.Length; i++)
        {
            // Line and halo are combined by multiplying what each lets through, so the sum cannot
            // pass 1: sharp 0 with soft 0.2 gives 0.3, and sharp 1 stays 1.
            float alpha = halo > 0 ? 1 - (1 - sharp[i]) * (1 - Min(soft[i] * 1.5f, 0.75f)) : sharp[i],
                down = i / size % (size / rows) / (float)(size / rows);
            if (fadeAtTop > 0) alpha *= Step(0, fadeAtTop, down);
            // The canvas is premultiplied, so its red is divided by alpha to get the shade back;
            // the 0.02 limit avoids dividing by almost nothing. With a halo everything is white.
            Put(to + i * 4, sharp[i] > 0.02f && halo == 0 ? from[i * 4] / 255f / sharp[i] : 1, alpha);
        }
        return picture;
    };

    /// <summary>The same picture before a soft dark edge, which parts it from any ground.</summary>
    public static EffectPictures.Maker Edged(EffectPictures.Maker make) => () =>
    {
        var picture = make();
        int size = picture.Width;
        byte* at = (byte*)picture.GetPixels();
        float[] soft = new float[size * size];
        for (int i = 0; i < soft.Length; i++) soft[i] = at[i * 4 + 3] / 255f;
        for (int pass = 0; pass < 3; pass++) Blur(soft, size, size / 22);
        for (int i = 0; i < soft.Length; i++)
        {
            float own = at[i * 4 + 3] / 255f, alpha = 1 - (1 - own) * (1 - Min(soft[i] * 1.1f, 0.8f));
            // This lays the picture over black: its shade is thinned by its share of the joint
            // alpha. White with own 0.5 over an edge of 0.55 gives alpha 0.775 and shade 0.645.
            Put(at + i * 4, at[i * 4] / 255f * own / Max(alpha, 0.001f), alpha);
        }
        return picture;
    };

    /// <summary>The same picture in a colour of its own, for what the game shows as it is.</summary>
    public static EffectPictures.Maker Toned(EffectPictures.Maker make, Tone tone) => () =>
    {
        var picture = make();
        byte* at = (byte*)picture.GetPixels();
        // The parts of the tone must lie within 0 to 1, because the cast to byte does not clamp.
        // Alpha stays as it was.
        for (int i = 0; i < picture.Width * picture.Height; i++, at += 4)
            (at[0], at[1], at[2]) = ((byte)(at[0] * tone.R), (byte)(at[1] * tone.G), (byte)(at[2] * tone.B));
        return picture;
    };

    static SKBitmap New(int size) => new(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    static void Put(byte* to, float shade, float alpha)
    {
        to[0] = to[1] = to[2] = (byte)(Math.Clamp(shade, 0, 1) * 255);
        to[3] = (byte)(Math.Clamp(alpha, 0, 1) * 255);
    }

    /// <summary>
    /// Blurs in place: along the rows into b, then down the columns back into a. Samples beyond the
    /// border count as zero, so values sink towards it.
    /// </summary>
    static void Blur(float[] a, int n, int r)
    {
        var b = new float[a.Length];
        Pass(a, b, 1, n);
        Pass(b, a, n, 1);
        void Pass(float[] source, float[] target, int step, int line) => Parallel.For(0, n, j =>
        {
            float sum = 0;
            int start = j * line;
            // The running sum gains one sample ahead and drops one behind, so the cost does not
            // grow with r. Starting at -r fills the window before the first write: with r = 1,
            // target[0] is (source[0] + source[1]) / 3.
            for (int i = -r; i < n; i++)
            {
                if (i + r < n) sum += source[start + (i + r) * step];
                if (i - r - 1 >= 0) sum -= source[start + (i - r - 1) * step];
                if (i >= 0) target[start + i * step] = sum / (2 * r + 1);
            }
        });
    }

    /// <summary>
    /// The width is in the units of the scaled canvas, where a cell is 2 wide. The caller disposes
    /// of the paint.
    /// </summary>
    public static SKPaint Pen(float width) => new()
    {
        IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = SKColors.White, StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round
    };

    public static float Mix(float a, float b, float f) => a + (b - a) * f;
    public static float Length(float x, float y) => Sqrt(x * x + y * y);

    /// <summary>A soft line where "at" is zero.</summary>
    public static float Bell(float at, float width) => Exp(-(at / width) * (at / width));
}
