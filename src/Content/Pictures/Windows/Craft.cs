using static Artwork.Noise;

namespace Artwork;

/// <summary>What the pieces have in common: gradients, lacquer, trims, openings.</summary>
static class Craft
{
    public const int PerUnit = 2;

    /// <summary>Draws finer than needed and shrinks: thin metal stays clean. Large pictures need less.</summary>
    public static SKBitmap Piece(float w, float h, Action<Art> draw, int fine = 0, int perUnit = PerUnit)
    {
        if (fine == 0) fine = w * h < 5000 ? 4 : w * h < 20000 ? 3 : 2;
        using var a = new Art(w, h, perUnit * fine);
        draw(a);
        return Pixels.Shrink(a.Bitmap, (int)MathF.Round(w * perUnit), (int)MathF.Round(h * perUnit), 0.2f);
    }

    public static SKShader Down(float top, float bottom, params uint[] colours) =>
        SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colours.Select(c => Art.Colour(c)).ToArray(), SKShaderTileMode.Clamp);

    public static uint Tone(uint colour, float by) => Mat.Hex(Rgb(colour) * by);

    public static SKPath Scaled(string data, float x, float y, float sx, float sy) => Shapes.Svg(data).With(new(sx, 0, x, 0, sy, y, 0, 0, 1));

    /// <summary>A metal strip just inside an outline.</summary>
    public static Art Trim(this Art a, SKPath shape, float width, Material m, float line = 0.5f)
    {
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width * 2, StrokeJoin = SKStrokeJoin.Miter };
        using var wide = pen.GetFillPath(shape);
        using var strip = wide.Op(shape, SKPathOp.Intersect);
        return a.Solid(strip, m, Edge.Round, width * 0.55f, line);
    }

    /// <summary>Darkness creeping in from the edge of a shape, more from above.</summary>
    public static Art Inset(this Art a, SKPath shape, float depth, float strength = 0.8f)
    {
        a.Canvas.Save();
        a.Canvas.ClipPath(shape, antialias: true);
        a.Canvas.Translate(0, depth * 0.35f);
        a.Stroke(shape, 0x000000, depth * 1.3f, strength, depth * 0.6f);
        a.Canvas.Restore();
        return a;
    }

    /// <summary>Lacquer: vertical gradient, a sheen along the top, a metal edge.</summary>
    public static Art Lacquer(this Art a, SKPath shape, Dress d, float edge = 1.5f, float bright = 1)
    {
        var b = shape.Bounds;
        uint top = Tone(d.Top, bright), bottom = Tone(d.Bottom, bright);
        a.Stroke(shape, 0x000000, 1, 0.8f);
        a.Fill(shape, Down(b.Top, b.Bottom, top, Mat.Hex(Vector3.Lerp(Rgb(top), Rgb(bottom), 0.6f)), bottom));
        a.Canvas.Save();
        a.Canvas.ClipPath(shape, antialias: true);
        a.Fill(Shapes.Oval(b.MidX, b.Top - b.Height * 0.1f, b.Width * 0.6f, b.Height * 0.42f), 0xc8d8f0, 0.11f, b.Height * 0.16f);
        a.Canvas.Restore();
        a.Inset(shape, 2.4f, 0.7f);
        return edge > 0 ? a.Trim(shape, edge, d.Edge) : a;
    }

    /// <summary>A sunken field with a fine metal lip, for text and gauges.</summary>
    public static Art Groove(this Art a, SKPath shape, Dress d, float lip = 0.7f, uint floor = 0x05080c, float cover = 0.88f)
    {
        var b = shape.Bounds;
        using (var pen = new SKPaint
        {
            Style = SKPaintStyle.StrokeAndFill, StrokeWidth = lip * 2
        })
        using (var wide = pen.GetFillPath(shape))
        using (var ring = wide.Op(shape, SKPathOp.Difference)) a.Solid(ring, d.Edge, Edge.Round, lip * 0.55f, 0.35f);
        a.Fill(shape, floor, cover);
        a.Inset(shape, MathF.Min(4, b.Height * 0.22f), 0.9f);
        using var low = Shapes.Line(b.Left + 2, b.Bottom - 0.3f, b.Right - 2, b.Bottom - 0.3f);
        return a.Stroke(low, 0xa8c0d8, 0.4f, 0.3f);
    }

    /// <summary>An opening for a widget below: clear, with a shadowed lip and a metal edge.</summary>
    public static Art Hole(this Art a, SKPath shape, float edge = 1, Material? metal = null, float shadow = 2.5f)
    {
        if (edge > 0)
        {
            a.Stroke(shape, 0x000000, edge * 2 + 1.4f, 0.9f);
            using var pen = new SKPaint { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = edge * 2 };
            using var wide = pen.GetFillPath(shape);
            using var lip = wide.Op(shape, SKPathOp.Difference);
            a.Solid(lip, metal ?? Mat.Bronze, Edge.Round, edge * 0.55f, 0);
        }
        using (var clear = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true }) a.Canvas.DrawPath(shape, clear);
        return a.Inset(shape, shadow, 0.8f);
    }

    /// <summary>A line drawing centred at a place, with a dark seat so that it reads on any ground.</summary>
    public static Art Sign(this Art a, string glyph, float x, float y, float size, uint colour = 0xf6e0b0, float pen = 12, float alpha = 1)
    {
        using var lines = Shapes.Svg(glyph);
        return a.Placed(x, y, 0, size / 100, () =>
        {
            a.Canvas.Save();
            a.Canvas.Translate(0, 5);
            a.Stroke(lines, 0x000000, pen * 1.7f, 0.55f * alpha, 3);
            a.Canvas.Restore();
            a.Stroke(lines, colour, pen, alpha);
        });
    }

    /// <summary>A cloud scroll in metal, pointing right; mirrored with a negative width.</summary>
    public static Art Scrollwork(this Art a, float x, float y, float w, float h, Material m, float line = 0.5f) => a.Solid(Scaled(
        "M0 40 C20 30 40 40 52 26 C60 14 50 4 40 10 C34 14 38 22 44 20 C40 28 26 26 26 14 C26 0 48 -6 62 4 C74 12 84 16 100 14 C88 24 78 26 70 "
        + "24 C66 38 48 48 30 48 C18 48 8 46 0 50 Z", x, y, w / 100, h / 50), m, Edge.Round, MathF.Abs(h) * 0.1f, line);

    /// <summary>A ring with cast ornament around a round opening.</summary>
    public static Art Medallion(this Art a, float x, float y, float r, float thick, Material m)
    {
        a.Solid(Shapes.Ring(x, y, r + thick, r), m, Edge.Round, thick * 0.42f, 0.8f);
        a.Engrave(Shapes.Disc(x, y, r + thick * 0.42f), thick * 0.1f, 0.6f);
        using var beads = new SKPathBuilder();
        int n = (int)(r * 1.1f);
        for (int i = 0; i < n; i++)
        {
            float t = i * 6.2832f / n;
            beads.AddCircle(x + (r + thick * 0.68f) * MathF.Cos(t), y + (r + thick * 0.68f) * MathF.Sin(t), thick * 0.13f, SKPathDirection.Clockwise);
        }
        using var all = beads.Detach();
        return a.Solid(all, m, Edge.Round, thick * 0.13f, 0.15f);
    }

    /// <summary>A pointed fitting with a stone, turned to any side.</summary>
    public static Art Point(this Art a, float x, float y, float turn, float size, uint jewel, Material m)
    {
        a.Placed(x, y, turn, size / 100, () => a.Solid(Shapes.Twin("M49.8 -6 L64 26 L94 42 L68 62 L49.8 88 Z"), m, Edge.Round, 12, 5));
        return a.Bead(x, y, size * 0.16f, jewel, m);
    }

    /// <summary>Each corner once, for ornament drawn for the upper left.</summary>
    public static void Corners(float w, float h, Action<float, float, int, int> draw)
    {
        foreach (var (sx, sy) in new[] { (1, 1), (-1, 1), (1, -1), (-1, -1) }) draw(sx > 0 ? 0 : w, sy > 0 ? 0 : h, sx, sy);
    }
}
