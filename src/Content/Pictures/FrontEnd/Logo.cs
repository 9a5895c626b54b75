/*
 * Paints the game's title, its feather and the lettering of screen titles. Title and Line fit an
 * outline from Letters into a box with Fit, then build it up with Cast; Heading does its own
 * fitting from the left with thinner layers. Feather is shared by Title, Badge and Waiting. Layers
 * are painted from back to front, so the order of calls decides what covers what.
 */
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>The name of the game in gold on blue silk, its feather mark, and the titles of screens.</summary>
static class Logo
{
    /// <summary>
    /// The high Fall makes the gold run clearly from light to dark down the letters. Silk's grain
    /// is 90 units by 7, which stretches the bumps into long streaks.
    /// </summary>
    static readonly Material Gilt = new(0x6a2c06, 0xe0a030, 0xfffbd8) { Metal = 0.62f, Gloss = 1, Sharp = 22, Fall = 0.55f },
        Lip = new(0x2a0c04, 0x94501a, 0xffd890) { Metal = 0.55f, Gloss = 0.7f },
        Silk = new(0x04103a, 0x1c58b8, 0x9adcff) { Gloss = 0.6f, Sharp = 9, Grain = 3, GrainSize = new(90, 7) };

    /// <summary>Leaves room above for a line in the player's language.</summary>
    public static void Title(Art a, string name)
    {
        // Lengths are meant for a height of 300 and scaled by k: 1 for the 896x300 picture, about
        // 0.57 for 508x172.
        float w = a.Width, h = a.Height, k = h / 300;
        // The box sits left of centre to make room for the feather, and a little low for the line
        // above.
        using var big = Fit(name, w * 0.475f, h * 0.55f, w * 0.8f, h * 0.46f);
        var b = big.Bounds;
        float mid = b.MidX;

        a.Stroke(big, 0x000410, 34 * k, 0.34f, 16 * k);
        Ribbon(a, b, k);
        Feather(a, b.Right + 16 * k, b.MidY - 26 * k, 22, 1.72f * k);
        // The sign mirrors both scrolls about the middle of the name.
        foreach (int s in new[] { -1, 1 })
        {
            a.Scrollwork(mid + s * 24 * k, b.Bottom + 8 * k, s * 210 * k, 40 * k, Mat.Gold, 1.4f * k);
            a.Scrollwork(mid + s * 170 * k, b.Bottom + 17 * k, s * 120 * k, 23 * k, Mat.Gold, 1.2f * k);
        }
        a.Point(mid, b.Bottom + 25 * k, 180, 62 * k, 0x1c8ae0, Mat.Gold);
        // The letters come after ribbon, feather and scrolls so that they lie on top; the glints
        // follow.
        Cast(a, big, k);
        a.Glint(b.Left + b.Width * 0.05f, b.Top + b.Height * 0.2f, 30 * k, 0xffe0a0)
            .Glint(b.Left + b.Width * 0.6f, b.Top + b.Height * 0.3f, 18 * k, 0xffe0a0).Glint(b.Right - 14 * k, b.Bottom - 16 * k, 24 * k, 0xffe0a0);
    }

    /// <summary>What the game's name means.</summary>
    public static void Line(Art a, string words)
    {
        using var text = Fit(words, a.Width / 2, a.Height / 2, a.Width - 8, a.Height - 9);
        Cast(a, text, a.Height / 80);
    }

    static SKPath Fit(string words, float x, float y, float w, float h)
    {
        // The path from Letters is transformed in place and passed on, so the caller disposes of
        // it. Words without an outline would have empty bounds to divide by.
        var text = Letters.Words(words);
        var b = text.Bounds;
        // The tighter direction decides, which keeps the proportions: a 200x50 outline in a 400x60
        // box grows by 1.2 to 240x60.
        float size = MathF.Min(w / b.Width, h / b.Height);
        var m = new SKMatrix(size, 0, x - b.MidX * size, 0, size, y - b.MidY * size, 0, 0, 1);
        text.Transform(in m);
        return text;
    }

    /// <summary>Dark seat, bronze lip, then the bevelled face.</summary>
    static void Cast(Art a, SKPath text, float k)
    {
        var b = text.Bounds;
        a.Stroke(text, 0x060a1c, 15 * k, 0.95f, k);
        // Half of the pen's width falls outside the letters, so the union is the text grown by 3.5
        // * k. That margin is what stays visible as the lip once the face covers the rest.
        using (var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke, StrokeWidth = 7 * k, StrokeJoin = SKStrokeJoin.Miter
        })
        using (var line = pen.GetFillPath(text)) using (var wide = line.Op(text, SKPathOp.Union)) a.Solid(wide, Lip, Edge.Round, 3 * k, 0);
        a.Stroke(text, 0x1a0602, 2.4f * k, 0.9f);
        a.Solid(text, Gilt, Edge.Ridge, 6 * k, 0);
        // The sheen below is a plain band reaching past the letters; the clip confines it, and
        // Restore must follow or later drawing is cut too.
        a.Canvas.Save();
        a.Canvas.ClipPath(text, antialias: true);
        a.Fill(Svg($"M{b.Left} {b.MidY + b.Height * 0.06f} C{b.Left + b.Width * 0.3f} {b.MidY - b.Height * 0.1f} {b.Left + b.Width * 0.7f} "
            + $"{b.MidY + b.Height * 0.16f} {b.Right} {b.MidY} L{b.Right} {b.Top} L{b.Left} {b.Top} Z"), 0xfff4c8, 0.16f);
        a.Canvas.Restore();
    }

    static void Ribbon(Art a, SKRect b, float k)
    {
        float w = b.Width, y = b.MidY + 8 * k;
        // Positions are fractions of the name's width: 0 is its left edge, and -0.06 or 1.07 reach
        // beyond it.
        float X(float t) => b.Left + w * t;
        // the turned-back ends lie below, the long fold above
        a.Solid(Stroke(36 * k, 28 * k, 2 * k, X(0.08f), y + 44 * k, X(0.01f), y + 66 * k, X(-0.06f), y + 38 * k, X(-0.02f), y + 10 * k), Silk,
            Edge.Puff, 11 * k, k);
        a.Solid(Stroke(36 * k, 28 * k, 2 * k, X(0.92f), y - 28 * k, X(1), y - 52 * k, X(1.07f), y - 28 * k, X(1.03f), y + 4 * k), Silk,
            Edge.Puff, 11 * k, k);
        a.Solid(Stroke(20 * k, 64 * k, 20 * k, X(0.02f), y + 60 * k, X(0.16f), y + 36 * k, X(0.32f), y - 12 * k, X(0.5f), y + 16 * k, X(0.68f),
            y + 42 * k, X(0.84f), y - 6 * k, X(0.98f), y - 50 * k), Silk, Edge.Puff, 17 * k, k);
    }

    /// <summary>The mark of the game: one blue feather with a gold quill. Its middle is at the given place.</summary>
    public static void Feather(Art a, float x, float y, float turn, float size)
    {
        // Coordinates in the callback are the feather's own, with the tip at y = -8 and the
        // quill's foot at 124; placing, turning and scaling are left to Placed.
        a.Placed(x, y, turn, size, () =>
        {
            // the quill bends; each vane is split where barbs have parted
            using var whole = Svg("M47 100 C41 92 35 84 33 70 C29 46 36 16 62 -8 C70 12 76 34 70 58 C66 74 58 88 47 100 Z");
            using var gaps = Svg("M74 40 L58 52 L76 47 Z M28 58 L47 66 L27 65 Z M72 66 L54 76 L68 74 Z M34 22 L52 34 L30 30 Z");
            // Four thin triangles are cut out, and because the barbs are clipped to the result,
            // the gaps stay open.
            using var vane = whole.Op(gaps, SKPathOp.Difference);
            a.Solid(vane, new(0x04163e, 0x1e6ed0, 0xb8ecff) { Gloss = 0.35f, Sharp = 8, Fall = 0.5f }, Edge.Puff, 7, 1.4f);
            a.Canvas.Save();
            a.Canvas.ClipPath(vane, antialias: true);
            for (int i = 0; i < 46; i++)
            {
                // Follows the quill from (47, 100) to about (61, -4). Hash keeps the uneven tones
                // the same each time the feather is drawn.
                float t = i / 46f, qy = 100 - t * 106, qx = 47 + 4 * t + 11 * t * t, tone = 0.14f + 0.3f * Hash(i, 4);
                // Barbs extend up to 27 units sideways and are trimmed by the clip. The right side
                // is dark at i % 3 == 0, the left at 1, so a pair is not dark on both sides.
                a.Stroke(Stroke(0.3f, 0.9f, 0.3f, qx, qy, qx + 12, qy - 8, qx + 27, qy - 21), i % 3 == 0 ? 0x041640u : 0xd8f8ff, 0.35f, tone);
                a.Stroke(Stroke(0.3f, 0.9f, 0.3f, qx, qy, qx - 11, qy - 5, qx - 26, qy - 16), i % 3 == 1 ? 0x041640u : 0xd8f8ff, 0.35f, tone);
            }
            // Shades the vane right of the quill, so the two halves seem to tilt apart.
            a.Fill(Svg("M47 100 C50 70 54 40 62 -8 C70 12 76 34 70 58 C66 74 58 88 47 100 Z"), 0x020c2c, 0.28f);
            a.Canvas.Restore();
            // Drawn after Restore because the quill's foot sticks out below the vane.
            a.Solid(Stroke(3.8f, 2.6f, 0.6f, 40, 124, 46, 102, 52, 58, 61, -4), Mat.Gold, Edge.Round, 1.4f, 0.8f);
            a.Bead(45.5f, 101, 4.4f, 0x2ad0e8, Mat.Gold);
        });
    }

    /// <summary>The round badge of the program.</summary>
    public static void Badge(Art a)
    {
        // Taken from the width and used for both directions, so the picture should be square.
        float r = a.Width / 2;
        a.Medallion(r, r, r * 0.8f, r * 0.15f, Mat.Gold);
        using var well = Disc(r, r, r * 0.8f);
        a.Fill(well, Craft.Down(0, r * 2, 0x1c3c6c, 0x060c20)).Inset(well, r * 0.12f);
        Feather(a, r, r * 0.98f, 16, r / 50 * 0.66f);
        a.Point(r, r * 0.12f, 0, r * 0.22f, 0x2a9ae0, Mat.Gold);
    }

    /// <summary>Carved words over a thin gold line, from the left.</summary>
    public static void Heading(Art a, string words)
    {
        var text = Letters.Words(words, 1.14f);
        var b = text.Bounds;
        // Leaves 12 pixels across and 7 down; the matrix puts the text 5 from the left and 3 from
        // the top, and the rest holds the gold line.
        float size = MathF.Min((a.Width - 12) / b.Width, (a.Height - 7) / b.Height);
        var m = new SKMatrix(size, 0, 5 - b.Left * size, 0, size, 3 - b.Top * size, 0, 0, 1);
        text.Transform(in m);
        a.Stroke(text, 0x000000, a.Height * 0.14f, 0.62f, a.Height * 0.05f);
        a.Stroke(text, 0x000000, 3, 0.7f, 0.8f);
        a.Solid(text, Gilt, Edge.Ridge, 1.4f, 0.5f);
        // A sliver that is one pixel thick at 40% of the width and tapers to points at both ends.
        a.Fill(Poly(new(5, a.Height - 1.6f), new(a.Width * 0.4f, a.Height - 2.1f), new(a.Width - 3, a.Height - 1.6f),
            new(a.Width * 0.4f, a.Height - 1.1f)), 0xe8c070);
    }

    /// <summary>The feather over a row of ten beads that light up one by one.</summary>
    public static void Waiting(Art a, int lit)
    {
        float w = a.Width, h = a.Height;
        a.Glow(w / 2, h * 0.42f, h * 0.6f, 0x2a70d0, 0.5f + 0.03f * lit);
        // 0.628 is about a tenth of a full circle, so over ten frames the feather swings once, 5
        // degrees either way around 16, and the loop closes smoothly.
        Feather(a, w / 2, h * 0.4f, 16 + MathF.Sin(lit * 0.628f) * 5, h / 165);
        for (int i = 0; i < 10; i++)
        {
            // The 4.5 centres ten beads: they run from 108 left of the middle to 108 right of it.
            float x = w / 2 + (i - 4.5f) * 24;
            a.Bead(x, h - 13, 4, i < lit ? 0x38b4ffu : 0x26303cu, Mat.Gold);
            // The newest lit bead alone gets a glow; lit = 0 gives none.
            if (i == lit - 1) a.Glow(x, h - 13, 16, 0x60c8ff, 0.9f);
        }
    }
}
