/*
 * Turns float colours and point lists into Skia colours and paths, and paints soft round spots.
 */
namespace Humans;

/// <summary>Small helpers for painting textures.</summary>
public static class Brush
{
    /// <summary>
    /// Clamped before the cast to byte, so a brightened 1.35 becomes 255 and does not wrap.
    /// </summary>
    public static SKColor Colour(float r, float g, float b, float a = 1) => new((byte)Math.Clamp(r * 255, 0, 255), (byte)Math.Clamp(g * 255, 0, 255),
        (byte)Math.Clamp(b * 255, 0, 255), (byte)Math.Clamp(a * 255, 0, 255));

    public static SKColor Colour(Vector3 c, float a = 1) => Colour(c.X, c.Y, c.Z, a);

    public static SKPath Path(IReadOnlyList<Vector2> points, bool closed, float size)
    {
        // A smooth line through all points.
        var path = new SKPathBuilder();
        int n = points.Count;
        // A closed line wraps, so P(-1) is the last point; an open one repeats its ends. Needs at
        // least one point.
        Vector2 P(int i) => points[closed ? (i % n + n) % n : Math.Clamp(i, 0, n - 1)] * size;
        path.MoveTo(P(0).X, P(0).Y);
        for (int i = 0; i < (closed ? n : n - 1); i++)
        {
            // A Catmull-Rom spline as Bézier pieces: each handle is a sixth of the chord between
            // the neighbours, so pieces join without a kink.
            Vector2 a = P(i) + (P(i + 1) - P(i - 1)) / 6, b = P(i + 1) - (P(i + 2) - P(i)) / 6, c = P(i + 1);
            path.CubicTo(a.X, a.Y, b.X, b.Y, c.X, c.Y);
        }
        if (closed) path.Close();
        return path.Detach();
    }

    public static void Spot(this SKCanvas canvas, Vector2 at, float rx, float ry, SKColor colour, float soft = 1)
    {
        // A unit circle that Scale stretches, gradient and all; with soft below 1 a solid core
        // remains.
        using var p = new SKPaint
        {
            IsAntialias = true, Shader = SKShader.CreateRadialGradient(new(0, 0), 1,
                [colour, colour.WithAlpha((byte)(colour.Alpha * 0.55f)), colour.WithAlpha(0)], [1 - soft, 1 - soft * 0.5f, 1], SKShaderTileMode.Clamp)
        };
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.Scale(rx, ry);
        canvas.DrawCircle(0, 0, 1, p);
        canvas.Restore();
    }
}
