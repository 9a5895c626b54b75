/*
 * Turns a rendered picture into a painted one and finishes its light, working on the pixel bytes
 * of Skia bitmaps. Repaint lays strokes in four passes from broad to fine, steered by blurred
 * copies from Soften, and each pass is compared with the one before it. Repaint, Soften and Hour
 * return a new bitmap that the caller owns, while Bloom and Grade change the one they are given.
 * The pixel loops take four bytes per pixel, red, green and blue first, with no padding between
 * rows, so pictures must have that layout.
 */
using System.Runtime.InteropServices;
using static Artwork.Noise;

namespace Artwork;

/// <summary>Repaints a picture with brush strokes and finishes its light.</summary>
static class Painter
{
    /// <summary>Broad strokes everywhere, finer ones only where there is something to tell.</summary>
    public static SKBitmap Repaint(SKBitmap source, float keep = 0.3f, int seed = 1)
    {
        int w = source.Width, h = source.Height;
        // The blurred copy is the ground: wherever no stroke lands, soft colour shows through.
        var result = Soften(source, 5);
        var brush = new Brush(result);
        Span<Vector2> line = stackalloc Vector2[7];
        Vector3[]? coarse = null;
        foreach (float r in new[] { 8f, 4, 2.1f, 1.1f })
        {
            using var soft = Soften(source, r * 0.45f);
            var seen = Colours(soft);
            var marks = new List<(int X, int Y)>();
            var orders = new List<float>();
            float step = r * 1.05f;
            for (int j = 0; j * step < h; j++) for (int i = 0; i * step < w; i++)
            {
                // Each grid cell puts its mark at a hashed spot inside itself, so the grid does
                // not show and the same seed repeats it. In the last row or column that spot can
                // lie past the edge, hence the test below.
                int x = (int)((i + Hash(i, j, seed)) * step), y = (int)((j + Hash(i, j, seed + 1)) * step);
                if (x >= w || y >= h) continue;
                // The distance is squared, so 0.0009 means a difference of 0.03, about 8 of 255
                // levels in one channel. Where this finer view shows hardly more than the last,
                // the broader stroke stays. The first pass has nothing to compare with and covers
                // everything.
                if (coarse != null && (coarse[y * w + x] - seen[y * w + x]).LengthSquared() < 0.0009f) continue;
                marks.Add((x, y));
                orders.Add(Hash(i, j, seed + 2));
            }
            Span<float> chance = CollectionsMarshal.AsSpan(orders);
            Span<(int X, int Y)> places = CollectionsMarshal.AsSpan(marks);
            // Sorting the random keys carries the places along, which shuffles the strokes so that
            // they do not overlap row by row. Both spans look into the storage of the lists, so
            // nothing may be added to those from here on.
            chance.Sort(places);
            for (int mark = 0; mark < places.Length; mark++)
            {
                var (x, y) = places[mark];
                var c = seen[y * w + x];
                float px = x, py = y, lastX = 0, lastY = 0;
                line[0] = new(px, py);
                int k = 0;
                // Six steps at most, plus the starting point, fill the seven places of line.
                while (k < 6)
                {
                    // Staying one pixel inside keeps the four neighbours read below within the
                    // array. The picture must be at least 3 pixels wide and high, since Math.Clamp
                    // throws when its bounds cross.
                    int ix = Math.Clamp((int)px, 1, w - 2), iy = Math.Clamp((int)py, 1, h - 2), o = iy * w + ix;
                    if (k > 1 && (seen[o] - c).LengthSquared() > 0.004f) break;
                    float gx = Light(seen[o + 1]) - Light(seen[o - 1]), gy = Light(seen[o + w]) - Light(seen[o - w]),
                        len = MathF.Sqrt(gx * gx + gy * gy);
                    // The stroke runs at right angles to the change of light, so it follows edges
                    // instead of crossing them. Where the light is almost even that direction
                    // would be noise, and a fixed gentle slope is used.
                    float dx = len < 0.004f ? 0.95f : -gy / len, dy = len < 0.004f ? 0.25f : gx / len;
                    // An edge can be followed both ways; turning against the last step would fold
                    // the stroke back on itself.
                    if (dx * lastX + dy * lastY < 0) (dx, dy) = (-dx, -dy);
                    (lastX, lastY) = (dx, dy);
                    px += dx * r * 1.3f;
                    py += dy * r * 1.3f;
                    line[++k] = new(px, py);
                }
                // The keys are sorted by now, so later strokes of a pass are also the lighter
                // ones: key 0 gives a factor of 0.935, key 1 gives 1.065.
                c = Vector3.Clamp(c * (1 + (chance[mark] - 0.5f) * 0.13f), Vector3.Zero, Vector3.One);
                brush.Stroke(line[..(k + 1)], r * 0.85f, c, r > 3 ? 0.8f : 0.9f);
            }
            coarse = seen;
        }
        brush.Dry(result);
        using var canvas = new SKCanvas(result);
        // The untouched source goes over the paint at this opacity: keep 0.55 gives alpha 140.
        // Keep must lie in 0 to 1 to fit the byte.
        using var touch = new SKPaint { Color = new SKColor(255, 255, 255, (byte)(255 * keep)) };
        canvas.Lay(source, 0, 0, touch);
        return result;
    }

    static float Light(Vector3 c) => c.X * 0.3f + c.Y * 0.59f + c.Z * 0.11f;

    static Vector3[] Colours(SKBitmap b)
    {
        var result = new Vector3[b.Width * b.Height];
        var p = b.GetPixelSpan();
        for (int i = 0; i < result.Length; i++) result[i] = new Vector3(p[i * 4], p[i * 4 + 1], p[i * 4 + 2]) / 255;
        // The span points into memory that the bitmap owns, so the bitmap must not be collected
        // before the loop has ended.
        GC.KeepAlive(b);
        return result;
    }

    public static SKBitmap Soften(SKBitmap source, float radius)
    {
        var result = new SKBitmap(source.Info);
        using var canvas = new SKCanvas(result);
        // Clamp repeats the border pixels outwards; otherwise the blur would mix in emptiness and
        // fade the rim.
        using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(radius, radius, SKShaderTileMode.Clamp) };
        canvas.Lay(source, 0, 0, paint);
        return result;
    }

    /// <summary>Bright places bleed into the air around them.</summary>
    public static void Bloom(SKBitmap picture, float radius, float strength, float from = 0.62f)
    {
        using var bright = picture.Copy();
        var p = bright.GetPixelSpan();
        for (int i = 0; i < p.Length; i += 4)
        {
            // The strongest channel decides, so a deep red lamp counts as bright although its
            // Light is low. Where Step gives 1, strength 0.32 turns 255 into 81.
            float k = Step(from, 1, MathF.Max(p[i], MathF.Max(p[i + 1], p[i + 2])) / 255f) * strength;
            for (int c = 0; c < 3; c++) p[i + c] = (byte)(p[i + c] * k);
        }
        using var canvas = new SKCanvas(picture);
        foreach (float r in new[] { radius * 0.3f, radius })
        {
            using var soft = Soften(bright, r);
            using var paint = new SKPaint { BlendMode = SKBlendMode.Screen };
            canvas.Lay(soft, 0, 0, paint);
        }
    }

    /// <summary>
    /// The same place at another hour: the picture turned round and dyed from its shades to its lights. Warm lights stay awake at night.
    /// </summary>
    public static SKBitmap Hour(SKBitmap picture, Vector3 shade, Vector3 light, float lamps = 0)
    {
        var result = new SKBitmap(picture.Info);
        using (var canvas = new SKCanvas(result))
        {
            // Mirrors about the middle column, so the picture stays in its frame. Only the new
            // bitmap is drawn on, which matters because Scenes passes in its cached painting.
            canvas.Scale(-1, 1, picture.Width / 2f, 0);
            canvas.Lay(picture, 0, 0);
        }
        var p = result.GetPixelSpan();
        for (int i = 0; i < p.Length; i += 4)
        {
            var c = new Vector3(p[i], p[i + 1], p[i + 2]) / 255;
            // Warm means red well above blue and strong in itself. With lamps at 0 this is 0
            // everywhere and the whole picture is dyed.
            float l = Light(c), warm = Step(0.25f, 0.6f, c.X - c.Z) * Step(0.45f, 0.8f, c.X) * lamps;
            var d = Vector3.Lerp(c * Vector3.Lerp(shade, light, l) * 1.1f, c * 1.05f, warm);
            d = Vector3.Clamp(d, Vector3.Zero, Vector3.One) * 255;
            p[i] = (byte)d.X;
            p[i + 1] = (byte)d.Y;
            p[i + 2] = (byte)d.Z;
        }
        return result;
    }

    /// <summary>Every pixel once more: contrast, warm lights, cool shades, darker corners.</summary>
    public static void Grade(SKBitmap picture, Vector3 shade, Vector3 light, float contrast = 1.12f, float corners = 0.5f)
    {
        var p = picture.GetPixelSpan();
        int w = picture.Width, h = picture.Height;
        for (int y = 0; y < h; y++) for (int x = 0; x < w; x++)
        {
            int o = (y * w + x) * 4;
            var c = new Vector3(p[o], p[o + 1], p[o + 2]) / 255;
            float l = Light(c);
            // An amount above 1 goes past the colour, away from its own grey: with l 0.5, a
            // channel of 0.7 becomes 0.724.
            c = Vector3.Lerp(new(l), c, 1.12f);
            c = (c - new Vector3(0.45f)) * contrast + new Vector3(0.45f);
            c += shade * (1 - l) * (1 - l) + light * l * l;
            float u = (x - w * 0.5f) / w, v = (y - h * 0.48f) / h;
            // At a lower corner the sum is about 0.73, beyond 0.62, so the full share of corners
            // is taken off. The small hashed term breaks up bands in the smooth darkening.
            c *= 1 - corners * Step(0.16f, 0.62f, u * u * 1.3f + v * v * 1.5f) - (Hash(x, y, 9) - 0.5f) * 0.018f;
            c = Vector3.Clamp(c, Vector3.Zero, Vector3.One) * 255;
            p[o] = (byte)c.X;
            p[o + 1] = (byte)c.Y;
            p[o + 2] = (byte)c.Z;
        }
    }
}
