/*
 * Draws lightning as pen strokes on a canvas with y upwards. Bolt grows a main channel and its
 * branches by recursion, while Arcs runs five jagged curves round the middle. Both take their
 * random numbers from the caller's generator, whose fixed seed per frame makes the pictures
 * repeatable; adding or reordering a draw changes what follows it.
 */
using SkiaSharp;
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

static class LightningPictures
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["bolt"] = Lines(512, 4, 1, 0.1f, (canvas, frame) => Bolt(canvas, new Random(frame * 7 + 3)), fadeAtTop: 0.3f),
        ["arc"] = Lines(512, 2, 2, 0.1f, (canvas, frame) => Arcs(canvas, new Random(frame * 5 + 11))),
    };

    /// <summary>Strikes from the top to the bottom.</summary>
    public static void Bolt(SKCanvas canvas, Random chance)
    {
        Branch(0.1f, 1, 0, -1, 0.055f, 0);

        void Branch(float x, float y, float toX, float toY, float width, int depth)
        {
            var points = new List<SKPoint> { new(x, y) };
            int steps = depth == 0 ? 14 : 6;
            float wild = depth == 0 ? 0.5f : 0.2f;
            for (int i = 1; i <= steps; i++)
            {
                // The last point gets no sway, so a branch ends exactly on its target.
                float f = i / (float)steps, px = Mix(x, toX, f) + (i == steps ? 0 : chance.Sway(wild)),
                    py = Mix(y, toY, f) + (i == steps ? 0 : chance.Sway(0.05f));
                points.Add(new(px, py));
                // Depth 2 ends the recursion; above it, a step has a 40 percent chance to send out
                // a branch.
                if (depth == 2 || chance.NextDouble() >= 0.4) continue;
                float side = chance.NextDouble() < 0.5 ? -1 : 1;
                Branch(px, py, px + side * (0.3f + chance.NextSingle() * 0.4f), py - 0.2f - chance.NextSingle() * 0.22f, width * 0.5f, depth + 1);
            }
            for (int i = 1; i < points.Count; i++)
            {
                // The stroke thins along the way: of the 14 main pieces the first keeps 97 percent
                // of the width and the last 58.
                using var pen = Pen(width * (1 - 0.45f * i / points.Count));
                canvas.DrawLine(points[i - 1], points[i], pen);
            }
        }
    }

    /// <summary>Small discharges that run round a body.</summary>
    public static void Arcs(SKCanvas canvas, Random chance)
    {
        for (int k = 0; k < 5; k++)
        {
            float start = chance.NextSingle() * Tau, far = 0.35f + 0.4f * chance.NextSingle(),
                turn = (chance.NextDouble() < 0.5 ? -1 : 1) * (1 + 1.1f * chance.NextSingle());
            SKPoint last = default;
            for (int i = 0; i <= 10; i++)
            {
                float f = i / 10f, r = far + chance.Sway(0.26f);
                var (sin, cos) = SinCos(start + turn * f);
                SKPoint p = new(cos * r, sin * r);
                if (i > 0)
                {
                    // Thickest near the middle of the curve: about 0.042 at f = 0.5, but 0.013 at
                    // f = 1.
                    using var pen = Pen(0.034f * Sin(f * 2.8f + 0.2f) + 0.008f);
                    canvas.DrawLine(last, p, pen);
                }
                if (i is 3 or 7)
                {
                    using var pen = Pen(0.016f);
                    canvas.DrawLine(p, new(p.X * 1.22f + chance.Sway(0.16f), p.Y * 1.22f + chance.Sway(0.16f)), pen);
                }
                last = p;
            }
        }
    }

    /// <summary>
    /// Spreads evenly round zero, half of wide to either side: 0.26 gives -0.13 to 0.13.
    /// </summary>
    static float Sway(this Random chance, float wide) => (float)(chance.NextDouble() - 0.5) * wide;
}
