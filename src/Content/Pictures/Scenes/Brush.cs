/*
 * Paints soft round strokes onto a copy of a picture held as floats from 0 to 255, which avoids
 * rounding between strokes. The constructor copies the ground, Stroke blends a line of points into
 * the copy, and Dry writes the result to a bitmap. Stroke first lets Measure find each pixel's
 * distance to the line and then colours the pixels. The strokes share the buffer _away, so calls
 * on one brush must not overlap in time.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Artwork;

/// <summary>
/// A round brush over an opaque picture. A scene takes half a million strokes, and outlines for each of them would take most of its time.
/// </summary>
sealed class Brush
{
    readonly int _width, _height;
    readonly Vector4[] _paint;
    float[] _away = [];   // from the stroke's line, squared, for each pixel around it

    public Brush(SKBitmap ground)
    {
        (_width, _height) = (ground.Width, ground.Height);
        _paint = new Vector4[_width * _height];
        var p = ground.GetPixelSpan();
        for (int i = 0; i < _paint.Length; i++) _paint[i] = new(p[i * 4], p[i * 4 + 1], p[i * 4 + 2], 255);
        // The span does not keep the bitmap alive, so without this its memory could be freed
        // during the loop.
        GC.KeepAlive(ground);
    }

    /// <summary>
    /// Needs at least one point, and a single one paints nothing. Colour parts and cover run from 0
    /// to 1.
    /// </summary>
    public void Stroke(ReadOnlySpan<Vector2> line, float radius, Vector3 colour, float cover)
    {
        Vector2 low = line[0], high = line[0];
        foreach (var p in line[1..]) (low, high) = (Vector2.Min(low, p), Vector2.Max(high, p));
        // Cover is full up to radius - 0.5 and fades to nothing at radius + 0.5: with radius 3, a
        // pixel 3 away gets half.
        float edge = radius + 0.5f, far = edge * edge;
        // The box is cut to the picture, and row is rounded up to a multiple of 8, 13 to 16, for
        // the vector steps in Measure.
        int left = Math.Max(0, (int)(low.X - edge)), top = Math.Max(0, (int)(low.Y - edge)), right = Math.Min(_width, (int)(high.X + edge) + 1),
            bottom = Math.Min(_height, (int)(high.Y + edge) + 1), row = (right - left + 7) & ~7;
        if (right <= left || bottom <= top) return;
        if (_away.Length < row * (bottom - top)) _away = new float[2 * row * (bottom - top)];
        _away.AsSpan(0, row * (bottom - top)).Fill(far);
        // Keeping the least distance over all pieces colours each pixel once, so joints and
        // crossings do not turn darker.
        for (int i = 0; i + 1 < line.Length; i++) Measure(line[i], line[i + 1], edge, left, top, row, bottom);

        var wet = new Vector4(colour * 255, 255);
        for (int y = top; y < bottom; y++)
        {
            var away = _away.AsSpan((y - top) * row, right - left);
            var paint = _paint.AsSpan(y * _width + left, right - left);
            for (int x = 0; x < away.Length; x++)
                if (away[x] < far) paint[x] += (wet - paint[x]) * (cover * MathF.Min(edge - MathF.Sqrt(away[x]), 1));
        }
    }

    void Measure(Vector2 a, Vector2 b, float edge, int left, int top, int row, int bottom)
    {
        var along = b - a;
        // The lower limit prevents a division by zero when both points are the same.
        float x0 = MathF.Min(a.X, b.X) - edge, x1 = MathF.Max(a.X, b.X) + edge, inverse = 1 / MathF.Max(along.LengthSquared(), 1e-6f);
        // Starting at a multiple of 8 and ending within row keeps each step of eight inside its
        // row, which matters because the access below has no bounds checks.
        int from = Math.Clamp((int)x0 - left, 0, row) & ~7, to = Math.Clamp((int)x1 + 1 - left, 0, row),
            first = Math.Max(top, (int)(MathF.Min(a.Y, b.Y) - edge)), end = Math.Min(bottom, (int)(MathF.Max(a.Y, b.Y) + edge) + 1);
        var middles = Vector256.ConvertToSingle(Vector256<int>.Indices) + Vector256.Create(left + 0.5f - a.X);
        ref float away = ref MemoryMarshal.GetArrayDataReference(_away);
        for (int y = first; y < end; y++)
        {
            float dy = y + 0.5f - a.Y;
            for (int x = from; x < to; x += 8)
            {
                var dx = middles + Vector256.Create((float)x);
                // Limiting t to 0..1 rounds the ends: on a line from 0 to 10, a pixel at 13.5
                // gives 1.35, becomes 1 and is measured from the end point.
                var t = Vector256.Min(Vector256.Max((dx * along.X + Vector256.Create(dy * along.Y)) * inverse, default), Vector256<float>.One);
                Vector256<float> ex = dx - t * along.X, ey = Vector256.Create(dy) - t * along.Y;
                ref float at = ref Unsafe.Add(ref away, (y - top) * row + x);
                Vector256.Min(Vector256.LoadUnsafe(ref at), ex * ex + ey * ey).StoreUnsafe(ref at);
            }
        }
    }

    /// <summary>Puts the painting into a picture of the same size.</summary>
    public void Dry(SKBitmap into)
    {
        var p = into.GetPixelSpan();
        for (int i = 0; i < _paint.Length; i++)
        {
            // Adding a half makes the cast round instead of cut: 127.6 becomes 128.
            var c = _paint[i] + new Vector4(0.5f);
            (p[i * 4], p[i * 4 + 1], p[i * 4 + 2], p[i * 4 + 3]) = ((byte)c.X, (byte)c.Y, (byte)c.Z, 255);
        }
        GC.KeepAlive(into);
    }
}
