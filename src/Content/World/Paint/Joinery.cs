/*
 * Builds window and door meshes for walls and paints the pictures they carry. Hang adds a flat
 * sheet textured from one of four 512-pixel pictures, and for windows also a pane behind it and
 * sometimes a lamp in front. Casements paints those pictures through Draw, which uses Leaves for
 * doors and Shutter for two of the windows. The value of Casement picks the picture in both, so
 * its order ties mesh to bitmap. Window and Lattice paint a separate barred screen.
 */
using SkiaSharp;

namespace World;

/// <summary>
/// Painted windows and doors for plastered walls: arched with blue shutters, square with green ones, an arched door, a tall church window.
/// </summary>
public enum Casement { Arched, Square, Door, Tall }

public static class Joinery
{
    /// <summary>
    /// Hangs one on a wall that looks towards -z, or to the left of `right`; it may lean back with the wall. At is the middle of its foot.
    /// </summary>
    public static void Hang(this Part m, Casement kind, Vector3 at, float size, Vector3? right = null, float lean = 0)
    {
        var r = right ?? Vector3.UnitX;
        // With the default r of +x this gives (0, 0, -1), the side that looks towards -z. For a
        // positive lean, up tips away from that front.
        var front = Vector3.Cross(Vector3.UnitY, r);
        var up = Vector3.UnitY - front * lean;
        int cells = kind == Casement.Door ? 2 : 1;   // its middle catches the light of a lamp beside it
        m.Add(Stuff.Casement, Shapes.Sheet(cells, cells, (u, v) => at + r * ((u - 0.5f) * size) + up * (v * size), Vector3.One,
            (u, v) => Sheet.Uv((int)kind, u, v)), 30);
        if (kind == Casement.Door) return;
        // The top of the pane as a share of size, a little above the painted opening: for Arched
        // the opening ends at 1 - 70/512 = 0.86, the pane at 0.89.
        float high = kind == Casement.Tall ? 0.97f : 0.89f;
        bool round = kind != Casement.Square;   // its edges lie behind the frame all round
        var glass = Colour.Of(0x68808C);
        // Three rows of points: foot, shoulder and top. For round windows the top narrows from
        // 0.48 to 0.21 of size, or its corners would stick out past the arch. The shoulder sits
        // where the arch begins: 0.655 for Arched, against 1 - 176/512 = 0.656 in Draw.
        m.Add(Stuff.Pane, Shapes.Sheet(1, 2, (u, v) => at - front * 0.12f + r * ((u - 0.5f) * size * (round && v > 0.9f ? 0.21f : 0.48f))
            + up * (size * (v < 0.1f ? 0.07f : v < 0.9f ? high - 0.235f : high)), glass, null, (_, v) => glass * (1.05f - 0.8f * v)), 30);
        // The place decides which windows get a lamp, so one window gets the same answer each
        // time.
        if (Noise.Hash((int)(at.X * 3), (int)(at.Y * 3), 5) < 0.4f) m.Lamps.Add(at + up * (size / 2) + front * 7);
    }

    /// <summary>The lattice before paper with a light behind it.</summary>
    public static SKBitmap Window()
    {
        using var bars = Lattice();
        var bitmap = new SKBitmap(bars.Width, bars.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        using var paper = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new(bars.Width / 2f, bars.Height / 2f), bars.Width * 0.7f,
                [new(246, 226, 180), new(238, 206, 148)], SKShaderTileMode.Clamp)
        };
        canvas.DrawPaint(paper);
        canvas.DrawBitmap(bars, 0, 0, SKSamplingOptions.Default);
        return bitmap;
    }

    /// <summary>Window lattices: dark bars on clear ground.</summary>
    public static SKBitmap Lattice()
    {
        const int size = 512;
        using var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        // Draws the whole lattice in one width and colour. Of the two calls, the broad dark one,
        // moved by 2, shows past the narrow lighter one, moved by -1, as a shadow to the right and
        // below.
        void Lines(float width, SKColor colour, float shift)
        {
            using var paint = new SKPaint
            {
                Color = colour, StrokeWidth = width, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Miter
            };
            void Box(float x, float y, float w, float h) => canvas.DrawRect(x + shift, y + shift, w, h, paint);
            Box(14, 14, size - 28, size - 28);
            for (int i = 0; i < 2; i++) for (int j = 0; j < 2; j++)
            {
                float x = 34 + i * 228, y = 34 + j * 228;
                Box(x, y, 216, 216);
                Box(x + 36, y + 36, 144, 144);
                Box(x + 76, y + 76, 64, 64);
                foreach (var (a, b, c, d) in new[] { (108, 0, 108, 76), (108, 140, 108, 216), (0, 108, 76, 108), (140, 108, 216, 108), (0, 0, 36, 36),
                    (216, 216, 180, 180), (216, 0, 180, 36), (0, 216, 36, 180) })
                    canvas.DrawLine(x + a + shift, y + b + shift, x + c + shift, y + d + shift, paint);
            }
        }
        Lines(15, new SKColor(58, 22, 14), 2);
        Lines(9, new SKColor(150, 62, 40), -1);
        using var frame = new SKPaint { Color = new SKColor(120, 40, 26), StrokeWidth = 30, Style = SKPaintStyle.Stroke };
        canvas.DrawRect(8, 8, size - 16, size - 16, frame);
        return Leafage.Bleed(bitmap);
    }

    const int Each = 512;
    static readonly Fields Sheet = new(2, Each);

    public static SKBitmap Casements() => Sheet.Paint(4, Each, (canvas, kind) => Draw(canvas, (Casement)kind));

    static void Draw(SKCanvas canvas, Casement kind)
    {
        bool door = kind == Casement.Door, round = kind != Casement.Square;
        float left = door ? 110 : 150, right = Each - left, top = kind == Casement.Tall ? 30 : 70, bottom = Each - (door ? 4 : 40);
        // Outline of the opening, widened by grow or narrowed if it is negative. Half grows along
        // with it, so the arch starts at the same height each time: for Arched, half is 106 at
        // grow 0 and 132 at grow 26, and both arches start at 176. A door's foot stays put.
        SKPath Opening(float grow)
        {
            using var b = new SKPathBuilder();
            float l = left - grow, r = right + grow, half = (r - l) / 2, foot = bottom + (door ? 0 : grow);
            b.MoveTo(l, foot);
            if (round)
            {
                b.LineTo(l, top + half - grow);
                b.ArcTo(new SKRect(l, top - grow, r, top - grow + half * 2), 180, 180, false);
            }
            else
            {
                b.LineTo(l, top - grow);
                b.LineTo(r, top - grow);
            }
            b.LineTo(r, foot);
            b.Close();
            return b.Detach();
        }

        using var stone = new SKPaint { Color = new SKColor(226, 208, 176), IsAntialias = true };
        using var line = new SKPaint { Color = new SKColor(150, 128, 100), IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5 };
        using (var frame = Opening(26)) canvas.DrawPath(frame, stone);
        using (var groove = Opening(14)) canvas.DrawPath(groove, line);   // along its edge it would be a row of dots from afar
        using var hole = Opening(0);
        canvas.Save();
        // The stone has filled the whole opening. Under this clip the next Clear touches only the
        // hole, wiping the stone from a window or laying wood in a door.
        canvas.ClipPath(hole, antialias: true);
        if (door)
        {
            using var panels = Opening(-22);
            Leaves(canvas, panels, new(left, top, right, bottom));
        }
        else
        {
            canvas.Clear(SKColors.Transparent);   // a pane behind it can be lit
            using var bar = new SKPaint { Color = new SKColor(236, 226, 206), StrokeWidth = 11, IsAntialias = true };
            for (float x = left; x <= right + 1; x += (right - left) / 2) canvas.DrawLine(x, 0, x, Each, bar);
            // Rows are about 92 high, fitted to the opening: 402 / 92 rounds to 4 for Arched, 442
            // / 92 to 5 for Tall.
            float rows = MathF.Round((bottom - top) / 92);
            for (int i = 0; i <= rows; i++) canvas.DrawLine(0, float.Lerp(bottom, top, i / rows), Each, float.Lerp(bottom, top, i / rows), bar);
        }
        canvas.Restore();

        if (kind is not (Casement.Arched or Casement.Square)) return;
        var hue = round ? new SKColor(76, 132, 150) : new SKColor(110, 140, 96);
        // A shutter is 108 wide, so these places leave 22 free at both sides of the picture and
        // overlap the stone by 6. This must follow Restore, or the clip to the hole would hide the
        // shutters.
        foreach (float x in new[] { left - 128, right + 20 }) Shutter(canvas, x, top + (round ? 50 : 6), bottom, hue);
    }

    /// <summary>Two leaves with raised panels and rings of brass. Light wood: by night dark wood would pass for a hole in the wall.</summary>
    static void Leaves(SKCanvas canvas, SKPath panels, SKRect all)
    {
        const float gap = 11;
        canvas.Clear(new(166, 122, 86));
        using var line = new SKPaint { Color = new SKColor(104, 70, 48), StrokeWidth = 5, IsAntialias = true, Style = SKPaintStyle.Stroke };
        using var panel = new SKPaint { Color = new SKColor(190, 144, 102) };
        using var edge = new SKPaint { Color = new SKColor(218, 176, 132), StrokeWidth = 5 };
        canvas.Save();
        // Cuts the upper panels to an arch set 22 inside the opening; their square corners would
        // otherwise cross the curve.
        canvas.ClipPath(panels, antialias: true);
        foreach (var (y, foot) in new[] { (all.Top, 226f), (248, 366), (388, 490) }) foreach (float x in new[] { all.Left + 2 * gap, all.MidX + gap })
        {
            var box = new SKRect(x, y, x + all.Width / 2 - 3 * gap, foot);
            canvas.DrawRect(box, panel);
            canvas.DrawRect(box, line);
            canvas.DrawLine(box.Left + 6, box.Top, box.Left + 6, box.Bottom - 3, edge);
        }
        canvas.Restore();
        canvas.DrawLine(all.MidX, 0, all.MidX, Each, line);
        using var grain = new SKPaint { StrokeWidth = 3, IsAntialias = true };
        for (int i = 0; i < all.Width / 4; i++)
        {
            grain.Color = new SKColor(92, 56, 34, (byte)(70 * Noise.Hash(i, 3)));
            canvas.DrawLine(all.Left + i * 4, 0, all.Left + i * 4 + 3 * Noise.Hash(i, 4), Each, grain);
        }
        using var brass = new SKPaint { Color = new SKColor(246, 206, 116), StrokeWidth = 5, IsAntialias = true, Style = SKPaintStyle.Stroke };
        foreach (int side in new[] { -1, 1 })
        {
            // The dark ring, moved by 2 and 3, goes first so that it lies under the brass as its
            // shadow.
            canvas.DrawCircle(all.MidX + side * 28 + 2, 309, 12, line);
            canvas.DrawCircle(all.MidX + side * 28, 306, 12, brass);
        }
    }

    static void Shutter(SKCanvas canvas, float x, float y, float bottom, SKColor hue)
    {
        // Min keeps a brightened channel within a byte before the cast.
        SKColor Lit(float by) =>
            new((byte)Math.Min(255, hue.Red * by), (byte)Math.Min(255, hue.Green * by), (byte)Math.Min(255, hue.Blue * by));
        using var wood = new SKPaint { Color = hue, IsAntialias = true };
        canvas.DrawRect(x, y, 108, bottom - y, wood);
        using var slat = new SKPaint { Color = Lit(0.7f), StrokeWidth = 6 };
        for (float s = y + 22; s < bottom - 10; s += 19) canvas.DrawLine(x + 14, s, x + 94, s, slat);
        using var edge = new SKPaint { Color = Lit(1.25f), StrokeWidth = 7, Style = SKPaintStyle.Stroke };
        canvas.DrawRect(x + 4, y + 4, 100, bottom - y - 8, edge);
    }
}
