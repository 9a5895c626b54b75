/*
 * Adds light, whole-picture colour work and cut or polished stones to the drawing class. The
 * methods return an Art so that calls chain, and each lays its result over what was drawn before,
 * so the order of calls shows in the picture. Glow is the base for Glint and Bead, while Gem and
 * Bead build their bodies from Fill, Stroke and Solid. Most coordinates are in drawing units under
 * the canvas matrix, but Ash and Paint handle whole bitmaps in pixels and set the matrix aside
 * while they lay them down.
 */
using static Artwork.Noise;

namespace Artwork;

/// <summary>Light, paint and stones.</summary>
sealed partial class Art
{
    /// <summary>Soft light added to what is there.</summary>
    public Art Glow(float x, float y, float radius, uint colour, float strength = 1)
    {
        // With Glyph set the light is left out and the chain goes on. Glint and Bead then lose
        // only their halo; their other shapes are still drawn.
        if (Glyph) return this;
        var c = Colour(colour, strength);
        // Screen can only lighten, so a black colour changes nothing. Cover falls from full to 45
        // % at 0.3 of the radius, 12 % at 0.65 and nothing at the rim.
        using var paint = new SKPaint
        {
            BlendMode = SKBlendMode.Screen,
            Shader = SKShader.CreateRadialGradient(new(x, y), radius, [
                c, c.WithAlpha((byte)(c.Alpha * 0.45f)), c.WithAlpha((byte)(c.Alpha * 0.12f)), c.WithAlpha(0)
            ], [0, 0.3f, 0.65f, 1], SKShaderTileMode.Clamp),
        };
        // The square just encloses the circle. Its corners lie beyond the radius, where Clamp
        // repeats the last, fully clear stop, so no square edge shows.
        Canvas.DrawRect(x - radius, y - radius, radius * 2, radius * 2, paint);
        return this;
    }

    /// <summary>Takes the colour out of all that is there.</summary>
    public Art Ash(float light = 0.62f)
    {
        // The three weights add up to 1, so white comes out as light itself: 255 * 0.62 is about
        // 158. The matrix uses the same row for red, green and blue, which makes the result grey,
        // and its last row leaves the cover as it was.
        float r = 0.30f * light, g = 0.59f * light, b = 0.11f * light;
        // The copy keeps the source steady while the grey version is drawn over the picture.
        using var copy = Bitmap.Copy();
        using var grey = new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix([r, g, b, 0, 0, r, g, b, 0, 0, r, g, b, 0, 0, 0, 0, 0, 1, 0]) };
        Canvas.Save();
        // The copy is measured in pixels. Under the matrix for units it would be scaled a second
        // time; Restore brings that matrix back for later calls.
        Canvas.ResetMatrix();
        Canvas.Lay(copy, 0, 0, grey);
        Canvas.Restore();
        return this;
    }

    /// <summary>A four-armed glint.</summary>
    public Art Glint(float x, float y, float size, uint colour = 0xffffff, float strength = 1)
    {
        // The colour tints only this halo; the star over it is filled with white.
        Glow(x, y, size * 0.8f, colour, strength * 0.7f);
        using var star = Shapes.Star(x, y, 4, size, size * 0.07f, 0);
        return Fill(star, 0xffffff, strength, size * 0.02f, SKBlendMode.Screen);
    }

    /// <summary>Paints every pixel from its place in units; the colour carries its own cover.</summary>
    public Art Paint(Func<float, float, Vector4> colour, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var layer = new SKBitmap(Bitmap.Info);
        var pixels = layer.GetPixelSpan();
        for (int y = 0; y < layer.Height; y++) for (int x = 0; x < layer.Width; x++)
        {
            // Half a pixel is added to sample the centre: at Scale 2 the first pixel asks for
            // 0.25. The clamp keeps the byte casts below within 0..255.
            var c = Vector4.Clamp(colour((x + 0.5f) / Scale, (y + 0.5f) / Scale), Vector4.Zero, Vector4.One);
            // Rows are stepped by RowBytes because a bitmap's rows may be longer than its width
            // times four.
            int o = y * layer.RowBytes + x * 4;
            // Colour is stored already multiplied by its cover, so (1, 0.5, 0, 0.5) becomes the
            // bytes 127, 63, 0, 127. Bitmap.Info must therefore describe four bytes a pixel in
            // this order.
            float a = c.W * 255;
            pixels[o] = (byte)(c.X * a);
            pixels[o + 1] = (byte)(c.Y * a);
            pixels[o + 2] = (byte)(c.Z * a);
            pixels[o + 3] = (byte)a;
        }
        using var paint = new SKPaint { BlendMode = mode };
        Canvas.Save();
        Canvas.ResetMatrix();
        Canvas.Lay(layer, 0, 0, paint);
        Canvas.Restore();
        return this;
    }

    /// <summary>A cut stone: every facet between rim and table takes its own light.</summary>
    public Art Gem(SKPoint[] rim, float table, uint colour, float line = 0.8f)
    {
        // The centre is the mean of the corners, and Average throws on an empty rim. In pulls a
        // point towards that centre: 1 leaves it on the rim and 0 puts it in the middle, so table
        // is the share of the stone taken by the flat top.
        float cx = rim.Average(p => p.X), cy = rim.Average(p => p.Y);
        SKPoint In(SKPoint p, float t) => new(cx + (p.X - cx) * t, cy + (p.Y - cy) * t);
        var c = Rgb(colour);
        using (var whole = Shapes.Poly(rim))
        {
            Stroke(whole, 0x06060a, line * 2, 0.9f);
            Fill(whole, colour);
        }
        for (int i = 0; i < rim.Length; i++)
        {
            // The remainder joins the last corner to the first, which closes the ring of facets.
            var (a, b) = (rim[i], rim[(i + 1) % rim.Length]);
            // This is the direction from the centre to the middle of the side. The floor of 0.01
            // avoids a division by zero when the two fall together.
            float mx = (a.X + b.X) / 2 - cx, my = (a.Y + b.Y) / 2 - cy, len = MathF.Max(0.01f, MathF.Sqrt(mx * mx + my * my));
            // Light comes from the upper left, as y grows downwards. Before the Hash offset, a
            // facet facing straight up gets 0.8 and one facing straight down -0.8.
            float lit = (-mx * 0.55f - my * 0.8f) / len + (Hash(i, 3) - 0.5f) * 0.5f;
            // A lit facet moves towards white and a shaded one is scaled down: 0.8 goes 60 % of
            // the way to white, -0.8 leaves 40 % of the colour.
            var tone = lit > 0 ? Vector3.Lerp(c, Vector3.One, lit * 0.75f) : c * (1 + lit * 0.75f);
            using var facet = Shapes.Poly(a, b, In(b, table), In(a, table));
            Fill(facet, Mat.Hex(tone));
            Stroke(facet, 0xffffff, 0.3f, 0.25f);
        }
        using var top = Shapes.Poly(rim.Select(p => In(p, table)).ToArray());
        var size = top.Bounds;
        // The table runs from light through the plain colour to dark and ends light again, so the
        // far corner seems to throw light back.
        Fill(top, SKShader.CreateLinearGradient(new(size.Left, size.Top), new(size.Right, size.Bottom), [
            Colour(Mat.Hex(Vector3.Lerp(c, Vector3.One, 0.65f))), Colour(colour), Colour(Mat.Hex(c * 0.45f)),
            Colour(Mat.Hex(Vector3.Lerp(c, Vector3.One, 0.3f)))
        ], [0, 0.35f, 0.7f, 1], SKShaderTileMode.Clamp));
        return Stroke(top, 0xffffff, 0.5f, 0.5f);
    }

    /// <summary>A polished round stone in a setting.</summary>
    public Art Bead(float x, float y, float r, uint colour, Material? setting = null)
    {
        using var outer = Shapes.Disc(x, y, r * 1.35f);
        using var inner = Shapes.Disc(x, y, r);
        // The setting goes down first because the stone must cover its middle; without a setting
        // only the stone is drawn.
        if (setting != null) Solid(outer, setting, Edge.Round, r * 0.35f, 0.6f);
        Solid(inner, Mat.Dyed(colour, 0.9f), Edge.Round, r, 0.4f);
        // The glow sits low on the right, opposite the white shine, as if light had passed through
        // the stone.
        Glow(x + r * 0.25f, y + r * 0.4f, r * 0.8f, colour, 0.8f);
        using var shine = Shapes.Disc(x - r * 0.35f, y - r * 0.4f, r * 0.22f);
        return Fill(shine, 0xffffff, 0.9f, r * 0.08f);
    }
}
