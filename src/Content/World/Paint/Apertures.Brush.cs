/*
 * Paints the picture of each kind of opening into one square of a shared sheet. Sheet hands a
 * Brush to Fields.Paint, which shifts, scales and clips the canvas for one field at a time, so
 * Draw works in 0 to 100 units with the foot at y 100. Draw picks a case and lays shapes from back
 * to front; later ones cover earlier ones. Kinds with glass also cut a hole with Clear, and Open
 * hangs a pane behind it, so a hole that moves must still fit the rectangle Glass gives for that
 * kind.
 */
using SkiaSharp;

namespace World;

// The sixteen fields, stroke by stroke.
public static partial class Apertures
{
    /// <summary>Draws in hundredths of a field, y downwards.</summary>
    sealed class Brush(SKCanvas canvas)
    {
        const uint Light = 0x9A6B48, Lighter = 0xBC8C60;   // the wood of doors: by night darker ones would pass for holes in the wall

        /// <summary>
        /// Colours are written as RRGGBB, and the top byte is set here to make them opaque:
        /// 0xF4DDB6 becomes 0xFFF4DDB6.
        /// </summary>
        static SKColor Hex(uint c) => new(0xFF000000 | c);
        static SKPaint Fill(uint c) => new() { Color = Hex(c), IsAntialias = true };

        /// <summary>
        /// The gradient runs from y0 to y1 whatever shape is filled with it; beyond those heights
        /// Clamp carries the end colours on.
        /// </summary>
        static SKPaint Fade(uint top, uint low, float y0, float y1) => new()
        {
            IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, y0), new(0, y1), [Hex(top), Hex(low)], SKShaderTileMode.Clamp)
        };

        /// <summary>
        /// The width is in hundredths of a field too and lies half on each side of the path. With
        /// fields of 384 pixels, one unit is about 3.6 pixels.
        /// </summary>
        static SKPaint Line(uint c, float w) => new() { Color = Hex(c), StrokeWidth = w, IsAntialias = true, Style = SKPaintStyle.Stroke };
        /// <summary>
        /// Wipes colour and alpha to zero instead of painting. It has to come after the frame it
        /// cuts through and before the bars that cross the hole.
        /// </summary>
        static readonly SKPaint Clear = new() { BlendMode = SKBlendMode.Clear, IsAntialias = true };
        /// <summary>
        /// Takes two corners, not a corner and a size.
        /// </summary>
        void Box(float x0, float y0, float x1, float y1, SKPaint p) => canvas.DrawRect(new SKRect(x0, y0, x1, y1), p);
        void Stroke(float x0, float y0, float x1, float y1, SKPaint p) => canvas.DrawLine(x0, y0, x1, y1, p);

        /// <summary>An opening with a pointed (keel) or round top.</summary>
        static SKPath Arch(float x0, float top, float x1, float low, float spring, float point = 0.25f)
        {
            // Runs up the left side, over the head in 25 points from left to right, and down the
            // right side. At each point s is the height above the spring line, 0 at the sides and
            // 1 in the middle, mixed from a half ellipse (point 0) and two straight slopes (point
            // 1). For Arch(20, 16, 80, 100, 46, 0), i = 6 gives c = -0.71 and s = 0.71, which is
            // the point (28.8, 24.8). The caller disposes of the path.
            using var b = new SKPathBuilder();
            float half = (x1 - x0) / 2, mid = (x0 + x1) / 2;
            b.MoveTo(x0, low);
            for (int i = 0; i <= 24; i++)
            {
                float a = MathF.PI * (1 - i / 24f), c = MathF.Cos(a), s = MathF.Sin(a) * (1 - point) + point * (1 - MathF.Abs(c));
                b.LineTo(mid + c * half, spring - s * (spring - top));
            }
            b.LineTo(x1, low);
            b.Close();
            return b.Detach();
        }

        void Planks(float x0, float y0, float x1, float y1, int n, uint light, uint dark)
        {
            Box(x0, y0, x1, y1, Fade(light, dark, y0, y1));
            // Only the seams between planks are drawn, so n planks get n - 1 lines: five planks
            // from 18 to 82 part at 30.8, 43.6, 56.4 and 69.2.
            for (int i = 1; i < n; i++) Stroke(x0 + (x1 - x0) * i / n, y0, x0 + (x1 - x0) * i / n, y1, Line(0x2B1B12, 1));
        }

        void Bars(float x0, float y0, float x1, float y1, int across, int along, uint colour, float w)
        {
            // Here both ends count, so four parts make five uprights: from 22 to 78 they stand at
            // 22, 36, 50, 64 and 78. The outermost lie on the edge, with half their width beyond
            // it.
            for (int i = 0; i <= across; i++) Stroke(x0 + (x1 - x0) * i / across, y0, x0 + (x1 - x0) * i / across, y1, Line(colour, w));
            for (int i = 0; i <= along; i++) Stroke(x0, y0 + (y1 - y0) * i / along, x1, y0 + (y1 - y0) * i / along, Line(colour, w));
        }

        public void Draw(Opening kind)
        {
            // A kind without a case leaves its field transparent. What a case changes on the
            // canvas it must restore itself, or the rest of its own strokes would be clipped or
            // turned as well.
            switch (kind)
            {
                case Opening.EarthWindow:
                    using (var p = Arch(14, 8, 86, 96, 40, 0)) canvas.DrawPath(p, Fill(0xF4DDB6));
                    using (var p = Arch(22, 15, 78, 88, 42, 0))
                    {
                        canvas.DrawPath(p, Clear);
                        canvas.Save();
                        // The grid is a rectangle and the hole has a round head; without the clip
                        // the bars would run on over the plaster in the upper corners.
                        canvas.ClipPath(p);
                        Bars(22, 12, 78, 88, 4, 5, 0x6B4226, 3.4f);
                        canvas.Restore();
                    }
                    // The sill comes last, as it hides the foot of the frame, and outside the
                    // clip, as it is wider than the hole.
                    Box(10, 88, 90, 96, Fade(0xA9713F, 0x7A4A28, 88, 96));
                    break;
                case Opening.EarthSlots:
                    for (int i = 0; i < 3; i++)
                    {
                        float x = 12 + i * 28;
                        Box(x - 2, 6, x + 22, 96, Fill(0xE9C896));
                        // The dark is painted, not cut out: Glazed leaves this kind out, so no
                        // pane hangs behind it.
                        Box(x + 2, 10, x + 18, 94, Fade(0x2A1C16, 0x6A452C, 10, 94));
                    }
                    break;
                case Opening.EarthDoor:
                    using (var p = Arch(8, 4, 92, 100, 44, 0)) canvas.DrawPath(p, Fill(0xF6E2BE));
                    using (var p = Arch(13, 9, 87, 100, 45, 0)) canvas.DrawPath(p, Fill(0x2E7F86));
                    using (var p = Arch(20, 16, 80, 100, 46, 0))
                    {
                        canvas.DrawPath(p, Fade(Light, Lighter, 16, 100));
                        canvas.Save();
                        canvas.ClipPath(p);
                        // Seams every 10 units from 20 to 80, and the studs below at 25, 35 and so
                        // on to 75, so each stud sits in the middle of a plank. Change one and the
                        // other must follow.
                        Bars(20, 0, 80, 100, 6, 0, 0x6E4830, 1);
                        foreach (float y in new[] { 38f, 60, 82 })
                        {
                            Box(20, y, 80, y + 5, Fill(0x5E4230));
                            for (int i = 0; i < 6; i++) canvas.DrawCircle(25 + i * 10, y + 2.5f, 1.7f, Fill(0xE0B155));
                        }
                        canvas.Restore();
                    }
                    break;
                case Opening.Carpet:
                    Box(10, 2, 90, 96, Fill(0xA8322A));
                    Box(14, 6, 86, 92, Line(0xF0CF8A, 1.6f));
                    Box(18, 10, 82, 88, Fill(0x24506E));
                    Box(23, 15, 77, 83, Fill(0xC24A30));
                    for (int i = 0; i < 3; i++) for (int k = 0; k < 3; k++)
                    {
                        using var b = new SKPathBuilder();
                        // Three lozenges one below the other, each of three nested ones with r 11,
                        // 7.4 and 3.8, twice as wide as high. The centres lie 22 apart, twice the
                        // largest r, so the outer ones just touch: the first ends at 27 + 11 = 38,
                        // where the second begins.
                        float r = 11 - k * 3.6f, y = 27 + i * 22;
                        b.MoveTo(50 - r * 2, y);
                        b.LineTo(50, y - r);
                        b.LineTo(50 + r * 2, y);
                        b.LineTo(50, y + r);
                        b.Close();
                        using var p = b.Detach();
                        // The u suffix is needed: a plain literal would turn into uint by itself,
                        // but a choice between several is an int and would not compile.
                        canvas.DrawPath(p, Fill(k == 0 ? 0xF0CF8Au : k == 1 ? 0x1F6F78u : 0xF7EBD0u));
                    }
                    for (int i = 0; i < 20; i++) Stroke(12 + i * 4, 95, 12 + i * 4, 100, Line(0xF0DDB4, 1.4f));
                    break;
                case Opening.TimberWindow:   // wider at its foot, under a small painted cornice
                    using (var b = new SKPathBuilder())
                    {
                        b.MoveTo(16, 14);
                        b.LineTo(84, 14);
                        b.LineTo(94, 98);
                        b.LineTo(6, 98);
                        b.Close();
                        using var p = b.Detach();
                        canvas.DrawPath(p, Fill(0x29282C));
                    }
                    Box(22, 20, 78, 88, Fill(0x7E3A26));
                    Box(27, 24, 73, 83, Clear);
                    // The hole is a rectangle, so the grid fits it without a clip; its outer bars
                    // overlap the frame by half their width.
                    Bars(27, 24, 73, 83, 3, 4, 0x8E4A2E, 3);
                    Box(8, 4, 92, 9, Fill(0xB44A30));
                    // Nine blocks of 5 units, 9.2 apart, from 10 to 88.6: they stay below the
                    // board, which runs from 8 to 92, and end at 14, where the frame begins.
                    for (int i = 0; i < 9; i++) Box(10 + i * 9.2f, 9, 15 + i * 9.2f, 14, Fill(i % 2 == 0 ? 0x3E8F84u : 0xE2BE6Au));
                    break;
                case Opening.TimberDoor:
                    using (var b = new SKPathBuilder())
                    {
                        b.MoveTo(12, 12);
                        b.LineTo(88, 12);
                        b.LineTo(97, 100);
                        b.LineTo(3, 100);
                        b.Close();
                        using var p = b.Detach();
                        canvas.DrawPath(p, Fill(0x2A292D));
                    }
                    Box(18, 18, 82, 100, Fill(0x3E8F84));
                    Box(23, 24, 77, 100, Fade(0xA04E38, 0xC26E50, 24, 100));
                    Stroke(50, 24, 50, 100, Line(0x5E2A1E, 1.6f));
                    // Six studs in a row from 28 to 72, even about the seam at 50, in rows at 33,
                    // 50, 67 and 84. The rings at 62 fit between two rows.
                    for (int y = 0; y < 4; y++) for (int x = 0; x < 6; x++) canvas.DrawCircle(28 + x * 8.8f, 33 + y * 17, 1.9f, Fill(0xE6BC62));
                    foreach (int x in new[] { 42, 58 }) canvas.DrawCircle(x, 62, 4, Line(0xF0CC78, 1.8f));
                    Box(6, 2, 94, 7, Fill(0xB44A30));
                    for (int i = 0; i < 9; i++) Box(8 + i * 9.7f, 7, 13 + i * 9.7f, 12, Fill(i % 2 == 0 ? 0x3E8F84u : 0xE2BE6Au));
                    break;
                case Opening.Slit:
                    Box(32, 4, 68, 98, Fill(0xA9A7A4));
                    Box(41, 12, 59, 92, Fade(0x17181C, 0x3C3E44, 12, 92));
                    break;
                case Opening.Shields:
                    canvas.DrawCircle(50, 50, 44, Fill(0x5C3A24));
                    canvas.DrawCircle(50, 50, 40, Fill(0xA63A2A));
                    using (var b = new SKPathBuilder())
                    {
                        b.MoveTo(50, 10);
                        b.LineTo(66, 50);
                        b.LineTo(50, 90);
                        b.LineTo(34, 50);
                        b.Close();
                        using var p = b.Detach();
                        canvas.DrawPath(p, Fill(0xE8D5A8));
                    }
                    // This rim covers radii 39.5 to 44.5, and so hides the edges of both discs and
                    // the upper and lower tips of the lozenge, which lie at 40. It has to follow
                    // them.
                    canvas.DrawCircle(50, 50, 42, Line(0x8C8A86, 5));
                    canvas.DrawCircle(50, 50, 10, Fill(0xB9B4AA));
                    break;
                // These three share the tiled surround and the keel arch. Then NicheDoor gets
                // opaque leaves, while the other two get a hole behind a lattice that differs only
                // in its spacing.
                case Opening.Niche or Opening.NicheDoor or Opening.Grille:
                    Box(2, 2, 98, 100, Fill(0x1C4C8E));
                    Box(5, 5, 95, 100, Line(0xF3EFDD, 1.4f));
                    Box(9, 9, 91, 100, Fill(0x1FA0AC));
                    for (int i = 0; i < 9; i++)
                    {
                        canvas.DrawCircle(14 + i * 9, 15, 2.6f, Fill(0xF3EFDD));
                        canvas.DrawCircle(14 + i * 9, 15, 1.2f, Fill(0xE6B84E));
                    }
                    using (var p = Arch(13, 20, 87, 100, 58)) canvas.DrawPath(p, Fill(0xF1E3C0));
                    using (var p = Arch(17, 25, 83, 100, 59)) canvas.DrawPath(p, Fade(0x8F6C48, 0xD9B586, 25, 100));
                    if (kind == Opening.NicheDoor)
                    {
                        using var leaves = Arch(21, 30, 79, 100, 60);   // as tall as people
                        canvas.DrawPath(leaves, Fade(Light, Lighter, 30, 100));
                        canvas.DrawPath(leaves, Line(0x1C4C8E, 2));
                        Stroke(50, 31, 50, 100, Line(0x5E3C28, 1.4f));
                        for (int i = 0; i < 4; i++) foreach (int x in new[] { 37, 63 }) canvas.DrawCircle(x, 57 + i * 11, 3.8f, Line(0xD6A04E, 1.2f));
                    }
                    else
                    {
                        using var p = Arch(26, 38, 74, 84, 60);
                        canvas.DrawPath(p, Clear);
                        canvas.Save();
                        canvas.ClipPath(p);
                        float s = kind == Opening.Grille ? 8 : 12;
                        // Each step draws two diagonals that cross, s apart along x. Only d from
                        // about -38 to 58 meets the opening, so the range has room to spare; the
                        // clip cuts off what runs past the arch.
                        for (float d = -80; d < 160; d += s)
                        {
                            Stroke(d, 20, d + 80, 100, Line(0xF3E6C6, 2.4f));
                            Stroke(d + 80, 20, d, 100, Line(0xF3E6C6, 2.4f));
                        }
                        canvas.Restore();
                        // Drawn after Restore, since the clip would take away the outer half of
                        // this line.
                        canvas.DrawPath(p, Line(0x1C6C96, 2.4f));
                        Box(13, 88, 87, 100, Fill(0x1C4C8E));
                        for (int i = 0; i < 8; i++) canvas.DrawCircle(18 + i * 9.2f, 94, 3, Fill(0x2FB4BC));
                    }
                    break;
                case Opening.Medallion:
                    for (int k = 0; k < 6; k++)
                    {
                        uint c = new uint[] { 0xF3EFDD, 0x1C4C8E, 0xE6B84E, 0x1FA0AC, 0xF3EFDD, 0x1C4C8E }[k];
                        // From the largest layer inwards: 46, 38.6 and so on to 9. A corner of the
                        // square lies at about 1.05 r, so the outermost tip reaches 48 and stays
                        // inside the field.
                        float r = 46 - k * 7.4f;
                        canvas.Save();
                        canvas.Translate(50, 50);
                        for (int q = 0; q < 2; q++)
                        {
                            // Turns add up, as Restore comes only after both squares. Even layers
                            // stand at 0 and 45 degrees, which makes a star of eight points; odd
                            // ones at 22.5 and then 90.
                            canvas.RotateDegrees(q * 45 + (k % 2) * 22.5f);
                            canvas.DrawRect(-r * 0.74f, -r * 0.74f, r * 1.48f, r * 1.48f, Fill(c));
                        }
                        canvas.Restore();
                    }
                    break;
                case Opening.Porthole:
                    canvas.DrawCircle(50, 50, 40, Fill(0x4A2E1C));
                    canvas.DrawCircle(50, 50, 36, Fill(0xB98A48));
                    canvas.DrawCircle(50, 50, 27, Clear);
                    // Both x are 50, so the two uprights fall on one line. The bars reach 30 from
                    // the centre, 3 beyond the hole, and so end on the ring.
                    Bars(50, 20, 50, 80, 1, 0, 0x6E4A2A, 5);
                    Stroke(20, 50, 80, 50, Line(0x6E4A2A, 5));
                    break;
                case Opening.PlankDoor:
                    Box(12, 6, 88, 100, Fill(0x3A261A));
                    Planks(18, 12, 82, 100, 5, Light, Lighter);
                    canvas.Save();
                    // A turn of 3 degrees about the middle sets the ends of each batten about 3.6
                    // units apart in height. The ring below is drawn after Restore and stays where
                    // its numbers say.
                    canvas.RotateDegrees(-3, 50, 50);
                    Box(16, 28, 84, 36, Fill(0x5E3E28));
                    Box(16, 74, 84, 82, Fill(0x5E3E28));
                    canvas.Restore();
                    canvas.DrawCircle(72, 56, 4, Line(0xC9A45C, 2));
                    break;
                case Opening.PlankWindow:
                    Box(10, 10, 90, 92, Fill(0x4A3020));
                    Box(24, 18, 76, 82, Clear);
                    Bars(24, 18, 76, 82, 2, 2, 0x5E3E28, 5);
                    canvas.Save();
                    canvas.RotateDegrees(5, 14, 50);
                    // One shutter hangs askew and the other straight. Both come after the frame
                    // because they cover its sides, and both keep clear of the opening from 24 to
                    // 76.
                    Planks(1, 14, 21, 86, 2, 0x8A6040, 0x6A452C);
                    canvas.Restore();
                    Planks(79, 16, 99, 88, 2, 0x9A6E48, 0x75502F);
                    break;
                case Opening.TempleDoor:   // twice as high as it is wide
                    using (var p = Arch(1, 1, 99, 100, 36, 0.1f)) canvas.DrawPath(p, Fade(0x2E1A12, 0x5A3422, 1, 100));
                    using (var p = Arch(6, 4, 94, 100, 37, 0.1f)) canvas.DrawPath(p, Fill(0xC8923E));
                    using (var p = Arch(10, 6, 90, 100, 37, 0.1f))
                    {
                        canvas.DrawPath(p, Fade(0x12444E, 0x1F7A80, 6, 37));
                        canvas.Save();
                        canvas.ClipPath(p);
                        for (int i = 1; i < 12; i++)
                        {
                            var (sin, cos) = MathF.SinCos(MathF.PI * i / 12);
                            // Eleven rays, 15 degrees apart, drawn longer than the arch is wide or
                            // high so that the clip ends them on its edge: the middle one would
                            // reach y -3, while the arch stops at 6.
                            Stroke(50, 37, 50 + cos * 60, 37 - sin * 40, Line(0xE0B155, 1.2f));
                        }
                        // Twice as wide as high, so that it looks round once the field is hung on
                        // a door twice as high as wide. Its lower half goes under the leaves
                        // painted next.
                        canvas.DrawOval(50, 37, 16, 8, Fill(0xE0B155));
                        canvas.DrawOval(50, 37, 12, 6, Fill(0xA8402A));
                        Box(10, 37, 90, 100, Fade(0x7E4A2C, 0xA86C44, 37, 100));
                        canvas.Restore();
                    }
                    foreach (int x in new[] { 12, 52 }) for (int i = 0; i < 3; i++)
                    {
                        float y = 43 + i * 19;
                        // The gradient follows y, so each of the three panels, at 43, 62 and 81,
                        // runs through the whole range of shades.
                        Box(x + 3, y, x + 33, y + 15, Fade(Light, Lighter, y, y + 15));
                        Box(x + 3, y, x + 33, y + 15, Line(0xC8923E, 1));
                        canvas.DrawOval(x + 18, y + 7.5f, 9, 4.5f, Fill(0xC8923E));
                        canvas.DrawOval(x + 18, y + 7.5f, 5, 2.5f, Fill(0x5A2E1A));
                    }
                    Box(10, 37, 90, 40, Fill(0xC8923E));
                    Stroke(50, 40, 50, 100, Line(0x1E100A, 1.6f));
                    foreach (int x in new[] { 46, 54 }) canvas.DrawOval(x, 70, 3, 2.2f, Line(0xF0CF8A, 1));
                    break;
            }
        }
    }
}
