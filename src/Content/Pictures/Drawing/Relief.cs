/*
 * Rasterises an outline to a coverage mask, derives a height for each pixel from it, and shades
 * the slopes of that height map into a premultiplied bitmap. Grain is added to the heights before
 * normals are taken, so it catches light like the large shape does. Light directions are in
 * picture space, with y pointing down and z towards the viewer. Render returns the bitmap together
 * with the pixel position where it belongs, and the caller owns it.
 */
using static Artwork.Noise;

namespace Artwork;

/// <summary>Turns any outline into a lit solid: outline -> height -> normals -> light from the upper left.</summary>
static class Relief
{
    static readonly Vector3 Key = Vector3.Normalize(new(-0.52f, -0.62f, 0.59f));
    static readonly Vector3 Bounce = Vector3.Normalize(new(0.62f, 0.66f, 0.42f)), Cool = new(0.75f, 1.1f, 1.7f);
    /// <summary>
    /// Halfway between the light and the viewer. Material.Spark uses its Z to subtract the
    /// highlight of a flat face, so changing Key alters both.
    /// </summary>
    public static readonly Vector3 Halfway = Vector3.Normalize(Key + Vector3.UnitZ);

    /// <summary>`painted` adds what a hand would: uneven tone and cool light from below. Cast parts go without, so that they join.</summary>
    public static SKBitmap? Render(SKPath path, SKRectI clip, Material m, Edge edge, float bevel, SKMatrix toUnits, bool painted, out SKPointI at)
    {
        // Two spare pixels on each side leave room for the antialiased edge and for slopes that
        // fall to nothing.
        var bounds = SKRectI.Ceiling(path.Bounds);
        bounds.Inflate(2, 2);
        at = default;
        // Null means nothing to draw: the outline misses the clip, or less than 3 pixels remain in
        // one direction.
        if (!bounds.IntersectsWith(clip)) return null;
        bounds.Intersect(clip);
        at = bounds.Location;
        int w = bounds.Width, h = bounds.Height, size = w * h;
        if (w < 3 || h < 3) return null;

        using var mask = new SKBitmap(new SKImageInfo(w, h, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(mask))
        using (var paint = new SKPaint { IsAntialias = true })
        {
            canvas.Clear();
            canvas.Translate(-at.X, -at.Y);
            canvas.DrawPath(path, paint);
        }
        var cover = Grid.Scratch(0, size);
        var alpha = mask.GetPixelSpan();
        for (int y = 0; y < h; y++) for (int x = 0; x < w; x++) cover[y * w + x] = alpha[y * mask.RowBytes + x] * (1 / 255f);

        // Pixels per unit. The determinant is the area scale from pixels to units, so scales of
        // 0.5 and 0.5 give 1 / sqrt(0.25) = 2.
        float unit = 1 / MathF.Sqrt(MathF.Abs(toUnits.ScaleX * toUnits.ScaleY - toUnits.SkewX * toUnits.SkewY));
        float lip = m.Lip == null ? 0 : m.LipWidth * unit;
        // Left null for a Puff edge without a lip; the reads further down are guarded by lip > 0.
        float[]? distance = edge != Edge.Puff || lip > 0 ? Grid.Distance(cover, w, h) : null;
        var height = Height.Of(cover, distance, w, h, edge, bevel, lip);
        if (m.Grain > 0) for (int y = 0; y < h; y++) for (int x = 0; x < w; x++)
        {
            int i = y * w + x;
            // The lip stays smooth: grain starts where the inner material does.
            if (cover[i] <= 0 || lip > 0 && distance![i] < lip) continue;
            // Grain is sampled in units rather than pixels, so its pattern keeps its size on the
            // shape at any resolution.
            float u = toUnits.ScaleX * (x + at.X) + toUnits.SkewX * (y + at.Y) + toUnits.TransX,
                v = toUnits.SkewY * (x + at.X) + toUnits.ScaleY * (y + at.Y) + toUnits.TransY;
            height[i] += m.Grain * unit * Height.Bumps(m.Weave, u / m.GrainSize.X, v / m.GrainSize.Y);
        }

        var stuff =
            (Shade: Rgb(m.Shade), Body: Rgb(m.Body), Light: Rgb(m.Light), m.Metal, m.Spark, White: Vector3.Lerp(Rgb(m.Light), Vector3.One, 0.5f));
        var inner = stuff;
        if (m.Lip is { } o) stuff = (Rgb(o.Shade), Rgb(o.Body), Rgb(o.Light), o.Metal, o.Spark, Vector3.Lerp(Rgb(o.Light), Vector3.One, 0.5f));
        var rim = stuff;
        var result = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul));
        var pixels = result.GetPixelSpan();
        float stroke = 0.35f / unit, top = path.Bounds.Top - at.Y, fall = m.Fall / MathF.Max(1, path.Bounds.Height);
        for (int y = 0; y < h; y++) for (int x = 0; x < w; x++)
        {
            int i = y * w + x;
            float a = cover[i];
            int p = y * result.RowBytes + x * 4;
            if (a <= 0)
            {
                pixels[p] = pixels[p + 1] = pixels[p + 2] = pixels[p + 3] = 0;
                continue;
            }
            // Half the difference between the two neighbours, negated so the normal leans away
            // from rising ground. At the border the pixel stands in for its missing neighbour.
            float dx = (height[x < w - 1 ? i + 1 : i] - height[x > 0 ? i - 1 : i]) * -0.5f;
            float dy = (height[y < h - 1 ? i + w : i] - height[y > 0 ? i - w : i]) * -0.5f;
            float nz = 1 / MathF.Sqrt(dx * dx + dy * dy + 1), nx = dx * nz, ny = dy * nz;
            // A ref local avoids copying the tuple per pixel. Switching to the lip must use "= ref
            // rim"; a plain assignment would overwrite inner for the pixels that follow.
            ref var s = ref inner;
            float groove = 1;
            if (lip > 0)
            {
                float d = distance![i];
                if (d < lip) s = ref rim;
                // A dark line just inside the lip: the factor is 0.4 at 0.6 pixels past the border
                // and returns to 1 within 1.5 pixels either way.
                groove = 1 - 0.6f * MathF.Max(0, 1 - MathF.Abs(d - lip - 0.6f) / 1.5f);
            }
            // Subtracting Key.Z makes a flat face come out at exactly 0.5, which is the pure body
            // colour.
            float tone = 0.5f + (nx * Key.X + ny * Key.Y + nz * Key.Z - Key.Z) * 0.95f;
            if (s.Metal > 0) tone += (Horizon(-2 * nz * (nx * 0.5f + ny * 0.8f)) - tone) * s.Metal;
            // Adds half of Fall at the top edge and takes the same away at the bottom: with 0.2,
            // from +0.1 to -0.1.
            tone += (0.5f * path.Bounds.Height - (y - top)) * fall;
            if (painted) tone += (Cloud((x + at.X) * stroke, (y + at.Y) * stroke * 0.55f) - 0.5f) * 0.17f;   // an uneven hand
            tone = Clamp(tone);
            // Two ramps meet at the body colour: 0.25 is midway between shade and body, 0.75
            // midway between body and light.
            var c = tone < 0.5f ? Vector3.Lerp(s.Shade, s.Body, tone * 2) : Vector3.Lerp(s.Body, s.Light, tone * 2 - 1);
            float half = nx * Halfway.X + ny * Halfway.Y + nz * Halfway.Z;
            // A cosine of 1 gives index 256, which is why Spark holds 257 entries.
            if (half > 0) c += s.White * s.Spark[(int)(half * 256)];
            // The offset nearly equals Bounce.Z, so a flat face gets almost none of this light.
            float under = nx * Bounce.X + ny * Bounce.Y + nz * Bounce.Z - 0.42f;
            if (painted && under > 0) c += s.Body * Cool * under;   // cool light returning from below
            // Limiting to 1 before multiplying by coverage keeps colour within alpha, as
            // premultiplied pixels require.
            c = Vector3.Min(c * groove, Vector3.One) * (a * 255);
            pixels[p] = (byte)c.X;
            pixels[p + 1] = (byte)c.Y;
            pixels[p + 2] = (byte)c.Z;
            pixels[p + 3] = (byte)(a * 255);
        }
        return result;
    }

    /// <summary>What polished metal mirrors: bright sky above, a hard dark horizon, warm ground below.</summary>
    static float Horizon(float up) => up > 0 ? 0.5f + 0.55f * Step(0, 0.4f, up) - 0.4f * Step(0.5f, 1, up)
        : 0.5f - 0.5f * Step(0, 0.3f, -up) + 0.26f * Step(0.4f, 1, -up);
}
