/*
 * Renders short animations of light into one bitmap. Sheet makes a fresh Art for each frame, hands
 * it to a Frame delegate with the time t, and lays the result in its place on black. Flame fits
 * the delegate as it is; Circle, Edge, Burst, Break and Caution need a lambda that adds colour and
 * other settings. No drawing remembers the frame before: it works from t and its arguments alone,
 * and Hash gives each spark or ray the same traits in every frame. Clear is an extra last step for
 * light that is laid over a picture.
 */
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Moving light as sheets of frames on black, row by row. Every frame is drawn in a square or strip of 100 units height.</summary>
static class Sparks
{
    public delegate void Frame(Art a, float t);

    /// <summary>spare = rows of pixels left free at the foot, where the reader expects them.</summary>
    public static SKBitmap Sheet(int columns, int rows, int w, int h, int frames, Frame draw, int spare = 0)
    {
        // The spare rows come below the last row of frames and keep the black of the Erase, as do
        // places for which there is no frame.
        var sheet = new SKBitmap(new SKImageInfo(columns * w, rows * h + spare, SKColorType.Rgba8888, SKAlphaType.Premul));
        sheet.Erase(SKColors.Black);
        using var canvas = new SKCanvas(sheet);
        for (int i = 0; i < frames; i++)
        {
            // The scale h / 100 makes each frame 100 units high whatever its pixels: 264 by 40
            // becomes 660 by 100 units at 0.4.
            using var a = new Art(100f * w / h, 100, h / 100f);
            a.Bitmap.Erase(SKColors.Black);
            // t starts at 0 and stops one step short of 1: with 16 frames the last is 0.9375. A
            // loop therefore does not show its first picture twice.
            draw(a, i / (float)frames);
            // Frames run left to right, then down: with 4 columns, frame 5 goes to column 1 of row
            // 1, counted from 0.
            canvas.Lay(a.Bitmap, i % columns * w, i / columns * h);
        }
        return sheet;
    }

    /// <summary>Light for a picture that is laid over, not added: what is black becomes clear.</summary>
    public static SKBitmap Clear(SKBitmap light)
    {
        var p = light.GetPixelSpan();
        // Works in place on four bytes per pixel, alpha last. The strongest colour becomes the
        // alpha, so 200, 80, 10 gets 200 and black gets 0. As no colour then exceeds its alpha,
        // the values remain valid for the premultiplied format.
        for (int i = 0; i < p.Length; i += 4) p[i + 3] = Math.Max(p[i], Math.Max(p[i + 1], p[i + 2]));
        return light;
    }

    /// <summary>
    /// Swings from 0 at t = 0 to 1 at 0.5 and back to 0 at 1, so it joins up in a loop, also when t
    /// is multiplied by a whole number.
    /// </summary>
    static float Wave(float t) => 0.5f - 0.5f * MathF.Cos(t * MathF.Tau);

    /// <summary>Loops: a turning circle of signs, sparks that circle it, a breathing heart.</summary>
    public static void Circle(Art a, float t, uint colour, float power)
    {
        a.Glow(50, 50, 46, colour, (0.25f + 0.2f * Wave(t)) * power);
        foreach (var (r, pen) in new[] { (41f, 1.6f), (30, 0.9f) })
        {
            a.Stroke(Disc(50, 50, r), colour, pen * 3, 0.45f * power, 2.4f, SKBlendMode.Screen);
            a.Stroke(Disc(50, 50, r), 0xffffff, pen, 0.75f * power, 0, SKBlendMode.Screen);
        }
        for (int i = 0; i < 8; i++)
        {
            float turn = (i + t) * 45;
            a.Placed(50, 50, turn, 1, () => a.Stroke(i % 2 == 0 ? Svg("M50 9 L54 14.5 L50 20 L46 14.5 Z")
                : Svg("M46 11 L54 11 M46 18 L54 18 M50 11 L50 18"), 0xffffff, 1.1f, 0.8f * power, 0, SKBlendMode.Screen));
            // The minus sends the sparks against the turn of the signs. In one loop they move 90
            // degrees, two places on, and as all eight are alike the end meets the beginning.
            float s = -(i * 45 + t * 90) * MathF.PI / 180;
            a.Glow(50 + 30 * MathF.Cos(s), 50 + 30 * MathF.Sin(s), 6, colour, 0.9f * power);
        }
    }

    /// <summary>Loops: light that runs around a square slot.</summary>
    public static void Edge(Art a, float t, uint colour, float inset = 8, int heads = 2)
    {
        float side = 100 - 2 * inset;
        Vector2 At(float u)
        {
            // Wraps u into one lap, also when it is negative, as the tail of the first head is at
            // t = 0. The whole part then names the side and the rest the way along it: with inset
            // 8, u = 0.375 becomes 1.5, halfway down the right side at (92, 50).
            u = (u - MathF.Floor(u)) * 4;
            float f = u % 1 * side;
            return (int)u switch
            {
                0 => new(inset + f, inset),
                1 => new(100 - inset, inset + f),
                2 => new(100 - inset - f, 100 - inset),
                _ => new(inset, 100 - inset - f)
            };
        }
        using var rim = Box(inset, inset, side, side, 6);
        a.Stroke(rim, colour, 7, 0.22f + 0.08f * Wave(t * 2), 4, SKBlendMode.Screen);
        a.Stroke(rim, colour, 1.6f, 0.5f, 0, SKBlendMode.Screen);
        for (int h = 0; h < heads; h++) for (int i = 0; i < 18; i++)
        {
            // In one loop a head travels 1 / heads of the lap and ends where the next one began,
            // which closes the loop. Each i lies 0.008 of a lap further back, smaller and fainter,
            // and forms the tail.
            var p = At(t / heads + h / (float)heads - i * 0.008f);
            a.Glow(p.X, p.Y, 10 - i * 0.4f, i == 0 ? 0xffffff : colour, 0.55f * MathF.Pow(1 - i / 18f, 1.5f));
        }
        for (int h = 0; h < heads; h++)
        {
            var p = At(t / heads + h / (float)heads);
            a.Glint(p.X, p.Y, 15, colour);
        }
        for (int i = 0; i < 6; i++)   // sparks that rise and die
        {
            // Hash shifts each spark's life so that they do not blink together. Size and strength
            // follow Wave, which is 0 at both ends, so the jump back to the start is not seen.
            float life = (t + Hash(i, 5)) % 1;
            var p = At(Hash(i, 6));
            a.Glint(p.X, p.Y - life * 9, 7 * Wave(life), colour, Wave(life));
        }
    }

    /// <summary>Once: flash, ring, rays and falling sparks.</summary>
    public static void Burst(Art a, float t, uint colour, uint hot, int seed)
    {
        // grow rushes ahead and then slows, 0.875 at half time, while fade is already down to
        // about 0.41 there. All parts of the burst share these two and so stay in step.
        float fade = MathF.Pow(1 - t, 1.3f), grow = 1 - MathF.Pow(1 - t, 3);
        a.Glow(50, 50, 20 + 46 * grow, colour, fade);
        a.Glow(50, 50, 12 + 30 * MathF.Sin(MathF.Min(1, t * 3) * MathF.PI * 0.5f), 0xffffff, MathF.Pow(1 - t, 3));
        for (int i = 0; i < 14; i++)
        {
            // Fourteen steps of 25.7 make almost a full turn, and Hash adds up to 20 degrees.
            // Different offsets to seed keep angle, start and length independent of each other.
            float turn = i * 25.7f + 20 * Hash(i, seed), from = 8 + 26 * grow * Hash(i, seed + 1), to = from + (10 + 30 * Hash(i, seed + 2)) * fade;
            a.Placed(50, 50, turn, 1,
                () => a.Fill(Poly(new(50, 50 - to), new(51.5f, 50 - from), new(48.5f, 50 - from)), hot, fade * 0.85f, 0.6f, SKBlendMode.Screen));
        }
        float r = 6 + 38 * grow;
        a.Stroke(Disc(50, 50, r), colour, 7 * fade, 0.6f * fade, 2.5f, SKBlendMode.Screen);
        a.Stroke(Disc(50, 50, r), 0xffffff, 1.6f * fade + 0.2f, fade, 0, SKBlendMode.Screen);
        for (int i = 0; i < 22; i++)
        {
            // Hash gives sparks different ends: life reaches 0 between t = 0.85 and beyond the
            // last frame. Clamp holds it at 0 afterwards, so size and strength do not turn
            // negative.
            float turn = Hash(i, seed + 3) * MathF.Tau, far = (12 + 34 * Hash(i, seed + 4)) * grow,
                life = Clamp(1.15f - t - 0.3f * Hash(i, seed + 5));
            a.Glint(50 + far * MathF.Cos(turn), 50 + far * MathF.Sin(turn) + 14 * t * t, 3 + 6 * Hash(i, seed + 6) * life, hot, life);
        }
    }

    /// <summary>Once: a dull thud, cracks, shards and smoke that glows red.</summary>
    public static void Break(Art a, float t, uint colour, int seed)
    {
        float fade = MathF.Pow(1 - t, 1.2f), grow = 1 - MathF.Pow(1 - t, 2.4f);
        a.Paint((x, y) =>
        {
            // Adding t * 8 lifts the middle of the cloud by up to 8 units while the noise drifts
            // upwards through it.
            float dx = (x - 50) / 50, dy = (y - 50 + t * 8) / 50, d = MathF.Sqrt(dx * dx + dy * dy);
            float smoke = Step(0.35f, 0.8f, Fbm(x * 0.06f + seed, y * 0.06f + t * 3, 4, seed)) * Step(0.35f + 0.6f * grow, 0.1f, d);
            return new(Rgb(colour) * 0.75f * smoke * fade, 1);
        }, SKBlendMode.Screen);
        for (int i = 0; i < 7; i++)
        {
            // A crack reaches its full length at t = 0.25 and from then on only fades.
            float turn = (i * 51.4f + 24 * Hash(i, seed)) * MathF.PI / 180, len = 40 * MathF.Min(1, t * 4) * (0.6f + 0.4f * Hash(i, seed + 1));
            float x = 50, y = 50;
            var xy = new List<float> { x, y };
            for (int s = 1; s <= 5; s++)
            {
                // Each piece bends by at most 0.55 radians from the crack's own direction, not
                // from the piece before, so it cannot curl back. The bend does not depend on t, so
                // a crack keeps its shape while it grows.
                float bend = turn + (Hash(i * 7 + s, seed) - 0.5f) * 1.1f;
                x += MathF.Cos(bend) * len / 5;
                y += MathF.Sin(bend) * len / 5;
                xy.Add(x);
                xy.Add(y);
            }
            a.Stroke(Line([.. xy]), colour, 5, 0.7f * fade, 2, SKBlendMode.Screen);
            a.Stroke(Line([.. xy]), 0xffd8b0, 1.3f, fade, 0, SKBlendMode.Screen);
        }
        for (int i = 0; i < 12; i++)
        {
            float turn = Hash(i, seed + 2) * MathF.Tau, far = (10 + 36 * Hash(i, seed + 3)) * grow;
            // turn is in radians for Cos and Sin, but Placed wants degrees, hence the rough factor
            // 57. The shards fall by 26 * t * t and spin as they fly.
            a.Placed(50 + far * MathF.Cos(turn), 50 + far * MathF.Sin(turn) + 26 * t * t, turn * 57 + t * 300, 0.06f + 0.07f * Hash(i, seed + 4),
                () => a.Fill(Poly(new(50, 0), new(92, 60), new(30, 96)), colour, fade, 0, SKBlendMode.Screen));
        }
    }

    /// <summary>Loops: one small tongue of fire, taller than wide.</summary>
    public static void Flame(Art a, float t)
    {
        float w = a.Width;
        a.Paint((x, y) =>
        {
            float v = 1 - y / 100, u = (x / w - 0.5f) * 2;
            // Multiplying by v, the height above the foot, pins the foot in place and lets the tip
            // swing most.
            float sway = 0.28f * (Fbm(v * 2.4f - t * 4 * 0.5f, MathF.Sin(t * MathF.Tau) * 0.6f + 3, 3, 7) - 0.5f) * v * 2;
            // Max keeps the base of the power from going below 0, where the result would be no
            // number, and the 0.02 avoids a division by zero at the tip, where the flame has no
            // width.
            float wide = 0.74f * MathF.Pow(MathF.Max(0, 1 - v), 0.7f) * Step(-0.04f, 0.16f, v), d = MathF.Abs(u - sway) / MathF.Max(0.02f, wide);
            // Time enters here as a point on a closed curve, so this noise returns to its first
            // value after one loop.
            float lick = Fbm(u * 2.2f + MathF.Cos(t * MathF.Tau), v * 3.2f + MathF.Sin(t * MathF.Tau) * 1.2f, 3, 8);
            float hot = Clamp(1.25f - d - v * 0.55f + (lick - 0.5f) * 1.1f);
            return new(Vector3.Lerp(new(1, 0.22f, 0.04f), new(1, 0.94f, 0.62f), Step(0.35f, 1, hot)) * Step(0.05f, 0.5f, hot), 1);
        });
    }

    /// <summary>Loops: a gauge that cries for help. The strip is 132 x 20 around a gauge of 124 x 12.</summary>
    public static void Caution(Art a, float t, uint colour)
    {
        // At 264 by 40 pixels one unit of the gauge is 5 units here: the box is 660 - 40 = 620
        // wide and 60 high, which is 124 by 12, with 4 free around it for the glow.
        using var rim = Box(20, 20, a.Width - 40, 60, 8);
        float beat = Wave(t);
        a.Stroke(rim, colour, 22, 0.25f + 0.55f * beat, 9, SKBlendMode.Screen);
        a.Stroke(rim, 0xffffff, 3, 0.3f + 0.5f * beat, 0, SKBlendMode.Screen);
        // One light runs right along the upper edge while the other runs left along the lower one,
        // so they pass each other at the middle when t is 0.5.
        a.Glow(20 + (a.Width - 40) * t, 20, 34, colour, 0.9f).Glow(a.Width - 20 - (a.Width - 40) * t, 80, 34, colour, 0.9f);
    }
}
