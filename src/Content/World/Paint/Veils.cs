/*
 * Paints pictures whose alpha matters as much as their colour. Sheet packs mist, a web and a shaft
 * of light into quarters of one bitmap: formulas fill two of them, then the web is drawn on top
 * with a canvas, and Where tells which quarter belongs to a Cell. Falling, Waves and Glow are
 * plain formulas that the material table hands to Paintbox.Paint.
 */
using SkiaSharp;

namespace World;

/// <summary>Soft, half-clear things: mist, webs, falling water, waves, light.</summary>
public static class Veils
{
    public enum Cell { Mist, Web, Shaft }
    /// <summary>
    /// Must match the cell number worked out in Sheet. Shaft is 2, so its corner is (0, 0.5); the
    /// fourth quarter stays empty.
    /// </summary>
    public static (Vector2 Corner, float Extent) Where(Cell cell) => (new Vector2((int)cell % 2, (int)cell / 2) / 2, 0.5f);

    public static SKBitmap Sheet()
    {
        var soft = Paintbox.Paint(1024, (u, v) =>
        {
            int cell = (int)(u * 2) + 2 * (int)(v * 2);
            float x = u * 2 % 1, y = v * 2 % 1, d = new Vector2(x - 0.5f, (y - 0.5f) * 1.0f).Length() * 2;
            if (cell == (int)Cell.Mist)
                return new(1, 1, 1, Step(0.98f, 0.1f, d + 0.5f * (Noise.Layers(u * 9, v * 16, 3, 0, 201) - 0.5f))
                    * (0.45f + 0.55f * Noise.Layers(u * 12, v * 20, 3, 0, 202)));
            if (cell == (int)Cell.Shaft)
                return new(1, 1, 1, Step(0, 0.35f, x) * Step(1, 0.65f, x) * Step(0, 0.5f, y) * Step(1, 0.8f, y)
                    * (0.5f + 0.5f * Noise.Smooth(x * 9, 0, 0, 203)));
            return new(1, 1, 1, 0);
        });
        using var canvas = new SKCanvas(soft);
        var random = new Random(8);
        const int half = 512;
        // Moves the origin to the Web quarter. Its hub is at 256, and spokes of 200 to 250 pixels
        // end inside the quarter.
        canvas.Translate(half, 0);
        // ToArray fixes the random values; without it each look at spokes would draw new ones.
        var spokes = Enumerable.Range(0, 15).Select(i => (A: i * MathF.Tau / 15 + random.Next(-0.1f, 0.1f), R: random.Next(200, 250f))).ToArray();
        // The remainder closes the ring: spoke 15 is spoke 0 again.
        Vector2 At(int i, float r) =>
            new(256 + MathF.Cos(spokes[i % 15].A) * r * spokes[i % 15].R, 256 + MathF.Sin(spokes[i % 15].A) * r * spokes[i % 15].R);
        void Thread(Vector2 a, Vector2 b, float width, byte alpha)
        {
            using var paint = new SKPaint { Color = new SKColor(255, 255, 255, alpha), StrokeWidth = width, IsAntialias = true };
            canvas.DrawLine(a.X, a.Y, b.X, b.Y, paint);
        }
        for (int i = 0; i < 15; i++)
        {
            Thread(At(i, 0), At(i, 1), 3.2f, 235);
            for (int k = 1; k < 17; k++)
            {
                // Leaves out about one thread in 14, so the web has gaps.
                if (random.Next(14) == 0) continue;
                float r = k / 17f;
                var sag = At(i, r) * 0.5f + At(i + 1, r) * 0.5f;
                // Pulls the middle of the thread 7% of the way to the hub: from 100 pixels away to
                // 93.
                sag += (new Vector2(256) - sag) * 0.07f;
                Thread(At(i, r), sag, 2.2f, 205);
                Thread(sag, At(i + 1, r), 2.2f, 205);
            }
        }
        return soft;
    }

    public static Vector4 Falling(float u, float v)
    {
        float lines = 0.3f * Noise.Smooth(u * 26, v * 4, 0, 211) + 0.2f * Noise.Smooth(u * 60, v * 8, 0, 212)
            + 0.5f * Noise.Smooth(u * 16, v * 2, 2, 213);
        float c = 0.72f + 0.30f * Step(0.35f, 0.7f, lines);
        // The same lines drive brightness and alpha, so the bright streaks are also the densest.
        return new(c * 0.95f, c * 0.99f, c, 0.62f + 0.38f * Step(0.3f, 0.6f, lines));
    }

    public static Vector4 Waves(float u, float v)
    {
        float broad = Noise.Layers(u * 4, v * 8, 3, 4, 223),
            fine = 0.5f * Noise.Smooth(u * 16, v * 32, 16, 222) + 0.5f * Noise.Smooth(u * 32, v * 48, 16, 224);
        float c = 0.80f + (broad - 0.5f) * 0.16f + 0.16f * Step(0.62f, 0.86f, fine);
        return new(c, c, c, 1);
    }

    public static Vector4 Glow(float u, float v)
    {
        float d = new Vector2(u - 0.5f, v - 0.5f).Length() * 2, core = Step(0.16f, 0.08f, d);
        // Max is needed because d reaches 1.41 in the corners, and a negative number to the power
        // 2.4 is NaN. Halfway out, the halo gives about 0.10.
        return new(1, 1, 1, MathF.Min(1, core + 0.55f * MathF.Pow(MathF.Max(0, 1 - d), 2.4f)));
    }
}
