/*
 * Draws window frames and the grounds inside them as bitmaps that repeat without seams. A frame is
 * painted once as a complete square by Whole, kept for its pair of moulding and dress, and Part
 * then has Cut copy one of the eight pieces out of it. Lattice cuts its quarters from a single
 * cached square in the same way, while Tile paints anew on each call. Sizes are in units and
 * become pixels through PerUnit only when a piece is drawn or cut. The cached squares are shared,
 * so callers get copies and never the square itself.
 */
using System.Collections.Concurrent;
using static Artwork.Craft;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>The section of a frame, from the outside in: metal rim, lacquer band, inner rim, and the shade it throws on the ground.</summary>
sealed record Moulding(float Thick, float Rim, float Band, float Inner, bool Fret = false, bool Caps = true)
{
    /// <summary>
    /// A Band of 0 also drops the inner rim and the fret, whatever Inner and Fret say. Thick must
    /// exceed the metal and lacquer together, since the shade fills what is left: Grand uses 8.6 of
    /// its 11 units, Heavy 11 of 16.
    /// </summary>
    public static readonly Moulding Grand = new(11, 1.9f, 4.6f, 1, true), Heavy = new(16, 2.4f, 6.2f, 1.3f, true), Field = new(11, 1.1f, 0, 0, false),
        Slim = new(7, 1.3f, 2, 0.6f), Line = new(4, 0.9f, 0, 0, false, false);
}

/// <summary>Frames in eight pieces, and the grounds that repeat inside them.</summary>
static class Frames
{
    public const float Length = 16;   // of a side piece; patterns repeat every half of it
    /// <summary>
    /// Records compare by value, so equal mouldings and dresses share an entry. Threads racing in
    /// GetOrAdd may create spare Lazy objects, but only the stored one is asked for its value, so
    /// each frame is painted once. A painting that throws is remembered too and throws again at
    /// every later request.
    /// </summary>
    static readonly ConcurrentDictionary<(Moulding, Dress), Lazy<SKBitmap>> Wholes = new();

    /// <summary>part: left_up, mid_up, right_up, left_side, right_side, left_down, mid_down, right_down.</summary>
    public static SKBitmap Part(string part, Moulding m, Dress d)
    {
        // Two corners and three lengths to a side: Grand gives 2 * 11 + 3 * 16 = 70 units, or 140
        // pixels.
        float t = m.Thick, size = t * 2 + Length * 3;
        var whole = Wholes.GetOrAdd((m, d), key => new(() => Piece(size, size, a => Whole(a, size, key.Item1, key.Item2), 4))).Value;
        // Side pieces come from the middle one of the three lengths, a full length away from the
        // corner pieces. For Grand that is units 27 to 43.
        float x = part.StartsWith("left") ? 0 : part.StartsWith("right") ? size - t : t + Length;
        float y = part.EndsWith("up") ? 0 : part.EndsWith("down") ? size - t : t + Length;
        return Cut(whole, x, y, part.StartsWith("mid") ? Length : t, part.EndsWith("side") ? Length : t);
    }

    /// <summary>How far a side differs from itself half a length further on: 0 when any number of pieces joins without a seam.</summary>
    public static int Seam(Moulding m, Dress d)
    {
        // Called only to fill the cache; without it the lookup on the next line would throw for a
        // frame not yet drawn.
        Part("mid_up", m, d);
        var whole = Wholes[(m, d)].Value;
        // Works in pixels and leaves out half a length beside each corner. For Grand t is 22,
        // shift 16, and i runs from 38 to 85, so the furthest pixel compared is 101 of a side that
        // spans 22 to 117.
        int t = (int)(m.Thick * PerUnit), shift = (int)(Length / 2 * PerUnit), from = t + shift, to = whole.Width - t - 2 * shift, worst = 0;
        for (int i = from; i < to; i++)
            for (int j = 0; j < t; j++)
                foreach (var (a, b) in new[]
                    { (whole.GetPixel(i, j), whole.GetPixel(i + shift, j)), (whole.GetPixel(j, i), whole.GetPixel(j, i + shift)),
                    (whole.GetPixel(i, whole.Height - 1 - j), whole.GetPixel(i + shift, whole.Height - 1 - j)),
                    (whole.GetPixel(whole.Width - 1 - j, i), whole.GetPixel(whole.Width - 1 - j, i + shift)) })
                    worst = Math.Max(worst, Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Blue - b.Blue), Math.Abs(a.Alpha - b.Alpha))));
        return worst;
    }

    public static SKBitmap Cut(SKBitmap whole, float x, float y, float w, float h)
    {
        var piece = new SKBitmap((int)MathF.Round(w * PerUnit), (int)MathF.Round(h * PerUnit), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var c = new SKCanvas(piece);
        // The square is shared by all callers, so copying from it is done by one thread at a time.
        // Offsets are rounded to whole pixels, which keeps the copy from being resampled between
        // them.
        lock (whole) c.Lay(whole, -MathF.Round(x * PerUnit), -MathF.Round(y * PerUnit));
        return piece;
    }

    // Nothing here may change along a side, else the pieces would not join.
    static void Whole(Art a, float s, Moulding m, Dress d)
    {
        Material rim = d.Edge with { Fall = 0, Grain = 0 }, cap = d.Ornament with { Fall = 0, Grain = 0 };
        // Depth at which the metal and lacquer end and the shade begins. The 0.3 and 0.4 are gaps
        // where the dark base shows as a line. Grand: 0.3 + 1.9 + 0.4 + 4.6 + 0.4 + 1 = 8.6.
        float t = m.Thick, solid = 0.3f + m.Rim + (m.Band > 0 ? 0.4f + m.Band + 0.4f + m.Inner : 0);
        for (int i = 0; i < 12; i++)   // shade on the ground inside
        {
            float at = solid + (t - solid) * i / 12, wide = (t - solid) / 12;
            // Twelve nested rings fade from 0.62 to about 0.01 and end at Thick, so the shade
            // stays within the cut pieces. The extra 0.05 overlaps neighbours, else hairlines
            // would show between them.
            a.Fill(Rim(at, at, s - 2 * at, s - 2 * at, 0, wide + 0.05f), 0x000000, 0.62f * MathF.Pow(1 - i / 12f, 1.7f));
        }
        // The dark base goes under everything that follows and hides the start of the shade;
        // painted later it would cover the band and rims.
        a.Fill(Rim(0, 0, s, s, 0, solid + 0.25f), 0x030406, 0.96f);
        if (m.Band > 0)
        {
            // The band starts after the gap, the rim and the second gap: for Grand it covers 2.6
            // to 7.2, and the inner rim then runs from 7.6 to 8.6.
            float from = 0.7f + m.Rim;
            a.Fill(Rim(from, from, s - 2 * from, s - 2 * from, 0, m.Band), d.Band);
            a.Fill(Rim(from + m.Band * 0.2f, from + m.Band * 0.2f, s - 2 * from - m.Band * 0.4f, s - 2 * from - m.Band * 0.4f, 0, m.Band * 0.45f),
                Tone(d.Band, 1.5f), 0.6f, m.Band * 0.12f);
            if (m.Fret) Fret(a, s, t, from + m.Band / 2, m.Band * 0.62f, d);
            a.Solid(Rim(from + m.Band + 0.4f, from + m.Band + 0.4f, s - 2 * (from + m.Band + 0.4f), s - 2 * (from + m.Band + 0.4f), 0, m.Inner), rim,
                Edge.Round, m.Inner * 0.55f, 0.25f);
        }
        a.Solid(Rim(0.3f, 0.3f, s - 0.6f, s - 0.6f, 0, m.Rim), rim, Edge.Round, m.Rim * 0.55f, 0.3f);
        // Without a band the cap is not scaled and reaches 7 units along each side, so such a
        // moulding needs a Thick of at least 7 to keep it inside the corner piece. Line, at 4,
        // goes without.
        if (!m.Caps) return;
        Corners(s, s, (x, y, sx, sy) =>
        {
            if (m.Band > 0)
            {
                // Scales the plate to the depth of the frame. Its outline reaches 10.6 * k, which
                // for Grand is about 10.2 of the 11 units, so the cut at the corner does not slice
                // it.
                float plate = solid + 0.1f, k = plate / 9;
                a.Solid(Scaled("M.2 .2 L10.6 .2 L10.6 5.4 C10.6 7 9.4 7.2 8.8 7.2 C8.6 8.2 8.2 8.6 7.2 8.8 C7.2 9.4 7 10.6 5.4 10.6 L.2 10.6 Z", x, y,
                    sx * k, sy * k), cap, Edge.Round, k * 1.3f, 0.35f);
                a.Bead(x + sx * 4.5f * k, y + sy * 4.5f * k, 1.55f * k, d.Jewel, cap);
            }
            else
                a.Solid(Scaled("M.2 .2 L7 .2 C6.6 1.8 5.4 1.9 4.4 1.8 C3.4 1.8 3.6 3 2.7 2.7 C3 3.6 1.8 3.4 1.8 4.4 C1.9 5.4 1.8 6.6 .2 7 Z", x, y,
                    sx, sy), cap, Edge.Round, 0.8f, 0.3f);
        });
    }

    /// <summary>A running key pattern, one turn every half length.</summary>
    static void Fret(Art a, float s, float t, float middle, float high, Dress d)
    {
        // Must divide Length evenly, or neighbouring side pieces would meet in the middle of a
        // turn.
        const float step = Length / 2;
        // The key spans two u above and two below the middle line, which makes its full height
        // equal to high.
        float u = high / 4;
        using var b = new SKPathBuilder();
        // Runs only between the corners, six turns for three lengths; the 0.1 keeps rounding in x
        // from adding a seventh.
        for (float x = t; x < s - t - 0.1f; x += step)
        {
            b.MoveTo(x, u * 2);
            b.LineTo(x + 1, u * 2);
            b.LineTo(x + 1, -u * 2);
            b.LineTo(x + 6.2f, -u * 2);
            b.LineTo(x + 6.2f, u * 0.9f);
            b.LineTo(x + 3.4f, u * 0.9f);
            b.LineTo(x + 3.4f, -u * 0.5f);
            b.LineTo(x + 4.7f, -u * 0.5f);
            // A second stroke carries the base line on to x + step, exactly where the next turn
            // begins.
            b.MoveTo(x + 1, u * 2);
            b.LineTo(x + step, u * 2);
        }
        using var line = b.Detach();
        for (int side = 0; side < 4; side++)
        {
            a.Canvas.Save();
            // The frame is square, so turning about its centre lays the top pattern on the other
            // three sides.
            a.Canvas.RotateDegrees(side * 90, s / 2, s / 2);
            a.Canvas.Translate(0, middle);
            a.Stroke(line, 0x020305, 1.3f, 0.6f);
            a.Stroke(line, d.Edge.Body, 0.62f, 0.9f);
            a.Canvas.Restore();
        }
    }

    /// <summary>Seamless woven ground; motif 0 = blossoms, 1 = scales, 2 = lozenges, 3 = plain.</summary>
    public static SKBitmap Tile(uint colour, int motif, float strength = 0.2f) => Piece(64, 64, a =>
    {
        var c = Rgb(colour);
        a.Paint((x, y) =>
        {
            float n = 0;
            for (int i = 0; i < 4; i++)
            {
                int p = 4 << i;
                // Four octaves of 4, 8, 16 and 32 cells across the tile, with weights 0.5, 0.25,
                // 0.125 and 0.0625. Whole cell counts let each octave wrap at the edge.
                n += Wrapped(x * p / 64, y * p / 64, p) * (0.5f / (1 << i));
            }
            // A checkerboard of half units, one pixel a field in the finished tile. It has 128
            // fields across, an even number, so it also continues over the edge.
            float weave = ((int)(x * 2) + (int)(y * 2)) % 2 == 0 ? 1.02f : 0.98f;
            return new(c * (0.8f + 0.4f * n) * weave, 1);
        });
        uint light = Mat.Hex(Vector3.Lerp(c * 2.4f, new(0.55f, 0.6f, 0.66f), 0.25f));
        void Draw(SKPath line, float pen)
        {
            a.Canvas.Save();
            a.Canvas.Translate(0.4f, 0.6f);
            a.Stroke(line, 0x000000, pen, strength * 1.2f);
            a.Canvas.Restore();
            a.Stroke(line, light, pen, strength);
        }
        if (motif == 0)
        {
            using var leaf = Svg("M50 44 C59 36 59 24 50 10 C41 24 41 36 50 44 M58 38 C71 41 78 30 69 23 C62 21 60 30 66 31 M50 10 L50 2");
            // Blossoms on the corners are drawn whole and clipped by the picture; the four
            // quarters meet again when tiles lie side by side.
            foreach (var (x, y) in new[] { (0f, 0f), (64, 0), (0, 64), (64, 64), (32, 32) }) for (int i = 0; i < 4; i++)
                a.Placed(x, y, i * 90, 0.4f, () => Draw(leaf, 1.8f));
        }
        else if (motif == 1) for (int j = -1; j < 9; j++) for (int i = -1; i < 5; i++) foreach (float r in new[] { 7.4f, 4.6f, 1.8f })
        {
            // Every other row moves by half a scale, so the pattern repeats after 16 units both
            // ways and fits the tile four times. The loops start and end outside the tile to
            // complete the scales cut by its edges.
            float x = i * 16 + (j % 2 == 0 ? 0 : 8), y = j * 8 + 8;
            Draw(Svg($"M{x - r} {y} A{r} {r} 0 0 1 {x + r} {y}"), 0.55f);
        }
        else if (motif == 2) for (int i = -1; i <= 4; i++) for (int j = -1; j <= 4; j++)
        {
            Draw(Poly(new(i * 16, j * 16 + 8), new(i * 16 + 8, j * 16), new(i * 16 + 16, j * 16 + 8), new(i * 16 + 8, j * 16 + 16)), 0.55f);
            Draw(Star(i * 16 + 8, j * 16 + 8, 4, 2.2f, 0.9f), 0.5f);
        }
    }, 2);

    /// <summary>Noise that returns to its start after a whole number of cells.</summary>
    static float Wrapped(float x, float y, int period)
    {
        // Truncation equals rounding down only for coordinates of zero or more, which is what Tile
        // passes.
        int ix = (int)x, iy = (int)y;
        float fx = x - ix, fy = y - iy;
        fx = fx * fx * (3 - 2 * fx);
        fy = fy * fy * (3 - 2 * fy);
        // The remainder makes the last cell end on the first value: with a period of 4, x = 3.5
        // blends columns 3 and 0. The period is also passed to Hash as its third argument.
        float H(int a, int b) => Hash(a % period, b % period, period);
        return Mix(Mix(H(ix, iy), H(ix + 1, iy), fx), Mix(H(ix, iy + 1), H(ix + 1, iy + 1), fx), fy);
    }

    static readonly Lazy<SKBitmap> WholeLattice = new(() => Piece(92, 92, a =>
    {
        a.Fill(Box(0, 0, 92, 92), 0x0a0e13);
        for (int i = 0; i < 4; i++)
        {
            // Wells sit in a grid of 46 units with a margin of 1.6 on each side, hence 46 - 3.2 =
            // 42.8.
            float x = i % 2 * 46 + 1.6f, y = i / 2 * 46 + 1.6f;
            using var well = Box(x, y, 42.8f, 42.8f, 2.4f);
            a.Groove(well, Dress.Common, 0.8f, 0x0b1118, 1);
            a.Fill(Box(x + 1, y + 24, 40.8f, 17, 2), Down(y + 24, y + 42, 0x0b1118, 0x1d2a38), SKBlendMode.Lighten);
        }
        // Stars on the outer edges are repeated on the opposite edge, so the halves and quarters
        // join when squares are laid next to each other.
        foreach (var (x, y) in new[] { (0f, 0f), (92, 0), (0, 92), (92, 92), (46, 46), (46, 0), (0, 46), (92, 46), (46, 92) })
            a.Solid(Star(x, y, 4, 4.6f, 2), Mat.Bronze with
            {
                Fall = 0,
                Gloss = 0.2f
            }, Edge.Round, 1.2f, 0.5f).Solid(Disc(x, y, 1.2f), Mat.Gold with
            {
                Fall = 0
            }, Edge.Round, 1, 0.3f);
    }, 4));

    /// <summary>Four cells of a bag join to one square of lattice.</summary>
    public static SKBitmap Lattice(string part) => Cut(WholeLattice.Value, part.StartsWith("left") ? 0 : 46, part.EndsWith("up") ? 0 : 46, 46, 46);
}
