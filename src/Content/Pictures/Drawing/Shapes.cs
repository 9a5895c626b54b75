/*
 * Builds outlines and derives new ones from them, mostly in a square whose middle is (50, 50) and
 * whose y axis points down. Builders such as Svg, Soft and Stroke return a new path; the
 * transforms go through With, and the set operations through Op, so their inputs stay unchanged.
 * That lets one outline serve many pictures, and each result is a separate path to dispose of.
 */
namespace Artwork;

/// <summary>The shared vocabulary of outlines, in a square of 100 units.</summary>
static class Shapes
{
    /// <summary>
    /// The data must parse, since Ready reads the path straight away.
    /// </summary>
    public static SKPath Svg(string data) => Ready(SKPath.ParseSvgPathData(data));

    /// <summary>The right half is drawn, the left half follows. Start and end at x = 49.8.</summary>
    public static SKPath Twin(string rightHalf)
    {
        // The mirror axis is x = 50, so halves that start at 49.8 overlap by 0.4 and the union
        // leaves no seam down the middle.
        using var right = SKPath.ParseSvgPathData(rightHalf);
        using var left = right.Flipped();
        return Ready(right.Op(left, SKPathOp.Union));
    }

    /// <summary>Lazy values are worked out before several threads share the outline.</summary>
    static SKPath Ready(SKPath p)
    {
        _ = p.Bounds;
        _ = p.IsConvex;
        return p;
    }

    /// <summary>All changes make a copy: outlines are shared.</summary>
    public static SKPath With(this SKPath p, SKMatrix m)
    {
        var copy = new SKPath();
        p.Transform(in m, copy);
        return copy;
    }

    public static SKPath Moved(this SKPath p, float x, float y) => p.With(SKMatrix.CreateTranslation(x, y));
    /// <summary>
    /// Mind the overloads: Scaled(1.2f, 0.8f) means size 1.2 around x = 0.8. Separate factors for
    /// the two directions need all four numbers.
    /// </summary>
    public static SKPath Scaled(this SKPath p, float size, float x = 50, float y = 50) => p.With(SKMatrix.CreateScale(size, size, x, y));
    public static SKPath Scaled(this SKPath p, float across, float along, float x, float y) => p.With(SKMatrix.CreateScale(across, along, x, y));
    public static SKPath Turned(this SKPath p, float degrees, float x = 50, float y = 50) => p.With(SKMatrix.CreateRotationDegrees(degrees, x, y));
    public static SKPath Flipped(this SKPath p) => p.With(SKMatrix.CreateScale(-1, 1, 50, 0));

    /// <summary>Brings the middle of the square to a place, sized and turned.</summary>
    public static SKPath At(this SKPath p, float x, float y, float size = 1, float turn = 0)
    {
        float r = turn * MathF.PI / 180, c = MathF.Cos(r) * size, s = MathF.Sin(r) * size;
        // The translation cancels what turning and scaling do to (50, 50), so that point lands
        // exactly on (x, y). A positive turn is clockwise on screen.
        return p.With(new SKMatrix(c, -s, x - 50 * c + 50 * s, s, c, y - 50 * s - 50 * c, 0, 0, 1));
    }

    public static SKPath And(this SKPath p, SKPath other) => p.Op(other, SKPathOp.Union);
    public static SKPath Less(this SKPath p, SKPath other) => p.Op(other, SKPathOp.Difference);
    public static SKPath Within(this SKPath p, SKPath other) => p.Op(other, SKPathOp.Intersect);

    public static SKPath Poly(params SKPoint[] points)
    {
        using var b = new SKPathBuilder();
        b.AddPoly(points, true);
        return b.Detach();
    }

    /// <summary>A soft closed curve through x, y, x, y ...</summary>
    public static SKPath Soft(params float[] xy)
    {
        int n = xy.Length / 2;
        // Indices wrap around the ring, so P(-1) is the last point and the curve closes smoothly.
        // At least one point is needed, as n = 0 would divide by zero.
        SKPoint P(int i) => new(xy[(i + n) % n * 2], xy[(i + n) % n * 2 + 1]);
        using var b = new SKPathBuilder();
        b.MoveTo(P(0));
        for (int i = 0; i < n; i++)
        {
            SKPoint a = P(i - 1), p = P(i), q = P(i + 1), c = P(i + 2);
            // Control points lie a sixth of the neighbours' chord away, so the curve passes
            // through the given points. For the square (0,0) (6,0) (6,6) (0,6), the first piece
            // has controls (1,-1) and (5,-1).
            b.CubicTo(p.X + (q.X - a.X) / 6, p.Y + (q.Y - a.Y) / 6, q.X - (c.X - p.X) / 6, q.Y - (c.Y - p.Y) / 6, q.X, q.Y);
        }
        b.Close();
        return b.Detach();
    }

    public static SKPath Disc(float x, float y, float r) => Oval(x, y, r, r);

    public static SKPath Oval(float x, float y, float rx, float ry)
    {
        using var b = new SKPathBuilder();
        b.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry));
        return b.Detach();
    }

    public static SKPath Ring(float x, float y, float r, float inner)
    {
        // Both circles run the same way, so the even-odd rule is what makes the hole.
        using var b = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        b.AddCircle(x, y, r, SKPathDirection.Clockwise);
        b.AddCircle(x, y, inner, SKPathDirection.Clockwise);
        return b.Detach();
    }

    public static SKPath Box(float x, float y, float w, float h, float r = 0)
    {
        using var b = new SKPathBuilder();
        b.AddRoundRect(new SKRect(x, y, x + w, y + h), r, r, SKPathDirection.Clockwise);
        return b.Detach();
    }

    /// <summary>A hollow box: outer minus inner.</summary>
    public static SKPath Rim(float x, float y, float w, float h, float r, float thick)
    {
        using var b = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        b.AddRoundRect(new SKRect(x, y, x + w, y + h), r, r, SKPathDirection.Clockwise);
        // A corner radius smaller by the wall keeps the thickness even round the bend: r = 6 and
        // thick = 2 give 4. Walls thicker than r get square inner corners.
        float q = MathF.Max(0, r - thick);
        b.AddRoundRect(new SKRect(x + thick, y + thick, x + w - thick, y + h - thick), q, q, SKPathDirection.Clockwise);
        return b.Detach();
    }

    public static SKPath Star(float x, float y, int arms, float r, float inner, float turn = -90)
    {
        var p = new SKPoint[arms * 2];
        for (int i = 0; i < p.Length; i++)
        {
            // Even points lie on the outer radius and odd ones on the inner. Five arms give ten
            // points 36 degrees apart, the first straight up at the default turn.
            float a = (turn + i * 180f / arms) * MathF.PI / 180, d = i % 2 == 0 ? r : inner;
            p[i] = new(x + d * MathF.Cos(a), y + d * MathF.Sin(a));
        }
        return Poly(p);
    }

    public static SKPoint[] Corners(float x, float y, int n, float rx, float ry, float turn = -90) => Enumerable.Range(0, n).Select(i =>
    {
        float a = (turn + i * 360f / n) * MathF.PI / 180;
        return new SKPoint(x + rx * MathF.Cos(a), y + ry * MathF.Sin(a));
    }).ToArray();

    /// <summary>A tapering brush stroke along a soft line of x, y points; w0 and w1 are the widths at the ends, mid in between.</summary>
    public static SKPath Stroke(float w0, float mid, float w1, params float[] xy)
    {
        // Needs two points or more: with one, steps is 0 and u becomes 0 / 0.
        int n = xy.Length / 2;
        SKPoint P(int i)
        {
            // Repeating the end points gives the first and last spans the neighbours their curve
            // needs.
            i = Math.Clamp(i, 0, n - 1);
            return new(xy[i * 2], xy[i * 2 + 1]);
        }
        var left = new List<SKPoint>();
        var right = new List<SKPoint>();
        const int fine = 8;
        SKPoint At(float t)
        {
            // At the very end t = n - 1, so the last span is used with f = 1 instead of a span
            // that does not exist.
            int i = Math.Min(n - 2, (int)t);
            float f = t - i;
            SKPoint a = P(i - 1), p = P(i), q = P(i + 1), c = P(i + 2);
            // Catmull-Rom spline: S is p at f = 0 and q at f = 1, so the stroke runs through its
            // points.
            float S(float a, float p, float q, float c) =>
                0.5f * (2 * p + (q - a) * f + (2 * a - 5 * p + 4 * q - c) * f * f + (3 * p - a - 3 * q + c) * f * f * f);
            return new(S(a.X, p.X, q.X, c.X), S(a.Y, p.Y, q.Y, c.Y));
        }
        int steps = (n - 1) * fine;
        for (int s = 0; s <= steps; s++)
        {
            float t = s / (float)fine, u = s / (float)steps;
            // The direction comes from two samples close by; at the ends one of them is held back,
            // which makes it one-sided.
            SKPoint p = At(t), d = At(MathF.Min(t + 0.05f, n - 1)) - At(MathF.Max(t - 0.05f, 0));
            // Coinciding samples would otherwise divide by zero.
            float len = MathF.Max(1e-4f, MathF.Sqrt(d.X * d.X + d.Y * d.Y));
            // The sine rises from 0 to 1 at the middle and falls again, so both halves meet at
            // mid. With w0 = 2 and mid = 10, the width at u = 0.25 is 2 + 8 * 0.707 = 7.7.
            float w = u < 0.5f ? Noise.Mix(w0, mid, MathF.Sin(u * MathF.PI)) : Noise.Mix(w1, mid, MathF.Sin(u * MathF.PI));
            left.Add(new(p.X - d.Y / len * w / 2, p.Y + d.X / len * w / 2));
            right.Add(new(p.X + d.Y / len * w / 2, p.Y - d.X / len * w / 2));
        }
        // One side runs forward and the other back, so the polygon goes once around the stroke.
        right.Reverse();
        return Poly([.. left, .. right]);
    }

    /// <summary>The plain line through the points, for engraving and glow.</summary>
    public static SKPath Line(params float[] xy)
    {
        // Stays open, and needs at least one complete x, y pair.
        using var b = new SKPathBuilder();
        b.MoveTo(xy[0], xy[1]);
        for (int i = 2; i < xy.Length; i += 2) b.LineTo(xy[i], xy[i + 1]);
        return b.Detach();
    }
}
