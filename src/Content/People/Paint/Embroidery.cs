/*
 * Adds ornaments to the cloth painter: each public method draws into the rectangle last set with
 * In and returns the Fabric, so calls chain and later ones lie over earlier ones. Places go
 * through P as fractions of that rectangle, while round motifs take their size from its height
 * alone and so stay round on wide cloth. A smaller canvas y is lower on the body, which is why
 * shadows are shifted by a negative amount.
 */
namespace Humans;

/// <summary>What is stitched or woven into cloth: borders, blossoms, clouds, knots and cords.</summary>
public sealed partial class Fabric
{
    /// <summary>A woven border between two heights with bright edges and a row of diamonds.</summary>
    public Fabric Border(float v0, float v1, Vector3 ground, Vector3 thread, int motifs = 24)
    {
        using var g = Ink(ground);
        using var t = Ink(thread);
        using var shade = Ink(Vector3.Zero, 0.35f, 0.006f);
        using var faint = Ink(thread, 0.55f);
        float h = v1 - v0;
        // The blurred shade reaches 12% of the height past either edge; the opaque ground then
        // covers all but that rim, so the shade must come first.
        Box(0, v0 - h * 0.12f, 1, v1 + h * 0.12f, shade);
        Box(0, v0, 1, v1, g);
        Box(0, v0 + h * 0.06f, 1, v0 + h * 0.15f, t);
        Box(0, v1 - h * 0.15f, 1, v1 - h * 0.06f, t);
        for (int i = 0; i < motifs; i++)
        {
            // With 24 motifs a diamond reaches 0.0125 to either side and the next centre is 0.0417
            // away, which leaves room for the faint one halfway.
            float u = (i + 0.5f) / motifs, m = (v0 + v1) / 2, r = h * 0.2f, w = 0.30f / motifs;
            Diamond(u, m, w, r, t);
            Diamond(u, m, w * 0.45f, r * 0.45f, g);
            Diamond(u + 0.5f / motifs, m, w * 0.35f, r * 0.35f, faint);
        }
        return this;
    }

    /// <summary>
    /// w and h are half extents, as fractions of width and height, so the shape stretches with the
    /// rectangle.
    /// </summary>
    void Diamond(float u, float v, float w, float h, SKPaint ink)
    {
        var b = new SKPathBuilder();
        b.MoveTo(P(u - w, v));
        b.LineTo(P(u, v - h));
        b.LineTo(P(u + w, v));
        b.LineTo(P(u, v + h));
        b.Close();
        using var path = b.Detach();
        _canvas.DrawPath(path, ink);
    }

    /// <summary>Scattered round blossoms, woven a little lighter than the ground.</summary>
    public Fabric Blossoms(int across, int up, Vector3 colour, float alpha, float size = 0.018f)
    {
        using var ink = Ink(colour, alpha);
        using var heart = Ink(colour * 0.5f, alpha);
        // Turns a distance in v into the same length in u, so the petals stand on a true circle.
        float ratio = _area.Height / _area.Width;
        for (int j = 0; j < up; j++) for (int i = 0; i < across; i++)
        {
            // Even rows start a quarter step in, odd ones three quarters: with 40 across, at
            // 0.00625 and 0.01875.
            float u = (i + (j % 2) * 0.5f + 0.25f) / across, v = (j + 0.5f) / up, r = size * _area.Height;
            for (int k = 0; k < 5; k++)
            {
                // Adding j turns each row one radian further than the row below.
                float a = k * MathF.Tau / 5 + j;
                var c = P(u + MathF.Cos(a) * size * ratio, v + MathF.Sin(a) * size);
                _canvas.DrawCircle(c, r * 0.62f, ink);
            }
            _canvas.DrawCircle(P(u, v), r * 0.35f, heart);
        }
        return this;
    }

    /// <summary>A row of embroidered cloud scrolls: two curls that face each other over a flowing tail.</summary>
    public Fabric Clouds(int count, float v, float size, Vector3 thread, float alpha, float shift = 0)
    {
        float tall = size * _area.Height, wide = tall * 1.5f;
        for (int i = 0; i < count; i++)
        {
            var at = P((i + 0.5f + shift) / count, v);
            using var shadow = Ink(thread * 0.2f, alpha * 0.6f);
            using var line = Ink(thread, alpha);
            // The shadow goes first, wider and a tenth of the cloud's height lower, so that it
            // shows as a rim under the thread.
            foreach (var (ink, width, down) in new[] { (shadow, 0.20f, -0.10f), (line, 0.13f, 0f) })
            {
                ink.Style = SKPaintStyle.Stroke;
                ink.StrokeCap = SKStrokeCap.Round;
                ink.StrokeWidth = width * tall;
                foreach (int side in new[] { -1, 1 })
                {
                    var curl = Enumerable.Range(0, 15).Select(k =>
                    {
                        // The angle runs to 6.44 radians, just over one turn, while the radius
                        // shrinks from 0.50 to about 0.09, which rolls the curl inwards.
                        float a = k * 0.46f, r = 0.50f * (1 - k / 17f);
                        return new Vector2(at.X + side * (0.50f * wide - MathF.Cos(a) * r * wide * 0.8f), at.Y + (MathF.Sin(a) * r + down) * tall);
                    }).ToArray();
                    using var path = Brush.Path(curl, false, 1);
                    _canvas.DrawPath(path, ink);
                    // Starts where the curl does, 0.50 - 0.50 * 0.8 = 0.10 of wide from the
                    // middle; change one alone and the tail comes loose.
                    Vector2[] tail =
                    [
                        new(at.X + side * 0.10f * wide, at.Y + down * tall), new(at.X + side * 0.45f * wide, at.Y + (down - 0.62f) * tall),
                        new(at.X + side * 1.05f * wide, at.Y + (down - 0.45f) * tall),
                        new(at.X + side * 1.45f * wide, at.Y + (down - 0.1f) * tall)
                    ];
                    using var flow = Brush.Path(tail, false, 1);
                    _canvas.DrawPath(flow, ink);
                }
            }
        }
        return this;
    }

    /// <summary>A row of what the rank has for a sign: clouds, rosettes or knots.</summary>
    public Fabric Ornaments(Rank rank, int count, float v, float size, Vector3 thread, float alpha, float shift = 0)
    {
        if (rank.Sign == 0) return Clouds(count, v, size, thread, alpha, shift);
        for (int i = 0; i < count * 2; i++)
        {
            // Knots and rosettes come twice as many at 0.62 of the size. Shift counts in their
            // narrower steps, so 0.5 moves them half as far as clouds.
            float u = (i + 0.5f + shift) / (count * 2);
            if (rank.Sign == 2) Knot(u, v, size * 0.62f, thread, alpha);
            else Rosette(u, v, size * 0.62f, thread, alpha);
        }
        return this;
    }

    /// <summary>Eight petals round a heart.</summary>
    void Rosette(float u, float v, float size, Vector3 thread, float alpha)
    {
        float r = size * _area.Height;
        var at = P(u, v);
        using var shade = Ink(thread * 0.2f, alpha * 0.6f);
        using var ink = Ink(thread, alpha);
        _canvas.DrawCircle(at.X, at.Y - 0.08f * r, r * 1.08f, shade);
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            // Petal centres lie about 0.52r apart and petals are 0.50r wide, so neighbours do not
            // overlap and translucent ink stays even.
            _canvas.DrawCircle(at.X + cos * r * 0.68f, at.Y + sin * r * 0.68f, r * 0.25f, ink);
        }
        _canvas.DrawCircle(at, r * 0.3f, ink);
    }

    public Fabric Ring(float u, float v, float r, Vector3 colour, float width = 0.01f)
    {
        using var ink = Ink(colour);
        ink.Style = SKPaintStyle.Stroke;
        ink.StrokeWidth = width * _area.Height;
        _canvas.DrawCircle(P(u, v), r * _area.Height, ink);
        return this;
    }

    /// <param name="sign">In a square of 100; y grows downwards.</param>
    public Fabric Sign(SKPath sign, float u, float v, float size, Vector3 thread)
    {
        float scale = size * _area.Height / 100;
        var at = P(u, v);
        using var ink = Ink(thread);
        _canvas.Save();
        // Works on the path from the last call up: its centre goes to the origin, it is scaled and
        // flipped because its y runs down, then moved into place. Restore leaves the clip of In as
        // it was.
        _canvas.Translate(at.X, at.Y);
        _canvas.Scale(scale, -scale);
        _canvas.Translate(-50, -50);
        _canvas.DrawPath(sign, ink);
        _canvas.Restore();
        return this;
    }

    /// <summary>One woven knot: two crossing loops in a diamond.</summary>
    public Fabric Knot(float u, float v, float size, Vector3 thread, float alpha = 1)
    {
        float r = size * _area.Height;
        var at = P(u, v);
        using var shade = Ink(thread * 0.2f, alpha * 0.6f);
        using var ink = Ink(thread, alpha);
        foreach (var (pen, down, wide) in new[] { (shade, -0.08f, 0.30f), (ink, 0f, 0.19f) })
        {
            pen.Style = SKPaintStyle.Stroke;
            pen.StrokeWidth = wide * r;
            var b = new SKPathBuilder();
            SKPoint Q(float x, float y) => new(at.X + x * r, at.Y + (y + down) * r);
            b.MoveTo(Q(-1.1f, 0));
            b.QuadTo(Q(-0.2f, 1.2f), Q(0.45f, 0));
            b.QuadTo(Q(0.1f, -0.8f), Q(-0.45f, 0));
            b.QuadTo(Q(-0.1f, 0.8f), Q(0.45f, 0));
            // A new start, so the mirrored loop begins without a line drawn back; only this one
            // runs on to the right tip.
            b.MoveTo(Q(-1.1f, 0));
            b.QuadTo(Q(-0.2f, -1.2f), Q(0.45f, 0));
            b.LineTo(Q(1.1f, 0));
            using var path = b.Detach();
            _canvas.DrawPath(path, pen);
        }
        return this;
    }

    /// <summary>One cord across the front middle, leaning up or down; the middle lies at both ends of u unless another place is given.</summary>
    public Fabric Lace(float half, float v, Vector3 colour, float? at = null)
    {
        // The picture's edges cut a cord on the front middle in two: u 0 shows its right half and
        // u 1 its left.
        foreach (float u in at is { } one ? [one] : new[] { 0f, 1f })
        {
            // The sign of half only sets the lean: 0.1 climbs by 0.1 in v from left to right, -0.1
            // falls as much, and both are 0.2 wide.
            SKPoint a = P(u - MathF.Abs(half), v - half * 0.5f), b = P(u + MathF.Abs(half), v + half * 0.5f);
            foreach (var (c, w, down) in new[] { (colour * 0.2f, 0.016f, -0.004f), (colour, 0.011f, 0f) })
            {
                using var ink = Ink(c, 0.95f);
                ink.Style = SKPaintStyle.Stroke;
                ink.StrokeCap = SKStrokeCap.Round;
                ink.StrokeWidth = w * _area.Height;
                _canvas.DrawLine(a.X, a.Y + down * _area.Height, b.X, b.Y + down * _area.Height, ink);
            }
        }
        return this;
    }
}
