/*
 * Paints three weathered murals as bitmaps: a wall, a ceiling and the crown of a dome. Each is a
 * Lazy, drawn when its Value is first read and shared from then on, so a caller must not dispose
 * or alter it. Paint makes the bitmap, scales the canvas to the picture's own units, hands a Brush
 * to the drawing callback and afterwards ages the pixels. The callbacks compose the picture from
 * ornaments and figures, which come down to the few strokes of Brush. Nothing is sorted: what is
 * drawn later covers what came before.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace World;

/// <summary>
/// What monks painted on their rock: saints by the thousand on the walls, lotus flowers overhead. Drawn in the measure of the world, y downwards.
/// </summary>
public static class Murals
{
    /// <summary>So far a wall's picture goes before it repeats, and so high it stands.</summary>
    public const float Wide = 512, High = 256;

    /// <summary>The side of the ceiling's picture.</summary>
    public const float Field = 256;

    // ground from stones: cinnabar, malachite, azurite, ochre; what was pink has turned brown
    static readonly SKColor Red = new(0xFFA4523A), Green = new(0xFF5E9A84), Blue = new(0xFF41709A), Ochre = new(0xFFD9A851), Cream = new(0xFFECDCB8),
        Brown = new(0xFF5A3A2E), Skin = new(0xFFE2BE96), Hair = new(0xFF2C3E5C), Clay = new(0xFFB2906E);

    /// <summary>
    /// These arrays must stay below the colours they use. Static fields are set in the order of the
    /// text, and a colour read too early would still be transparent black.
    /// </summary>
    static readonly SKColor[] Robes = [Red, Green, Brown, Blue, new(0xFFC27A4A)], Grounds = [Cream, Green, new(0xFFCB8A62), Blue];

    /// <summary>
    /// 2048 pixels for 512 units make 4 pixels a unit. From the top come the valance to 22, six
    /// rows of small figures from 24 to 126, a scroll, four scenes from 139 to 228, a scroll and
    /// the petals. Counts and steps fill the width exactly, 32 times 16 or 4 times 128, and colour
    /// cycles divide the counts, so the picture joins itself at the sides.
    /// </summary>
    public static readonly Lazy<SKBitmap> Wall = new(() => Paint(2048, 1024, Wide, brush =>
    {
        brush.Box(0, 0, Wide, High, Red);
        Valance(brush, 0, 22);
        for (int row = 0; row < 6; row++) for (int i = 0; i < 32; i++)   // the colours run down in slopes, as light falls
        {
            // One step down counts like one step to the right, so a colour moves one place left
            // with each row. The ground behind is two places on in the cycle and half covers the
            // red.
            int k = (i + row) % 4;
            brush.Box(i * 16, 24 + row * 17, 16, 17, Grounds[(k + 2) % 4], 0.5f);
            Seated(brush, i * 16 + 8, 40.4f + row * 17, 16, Robes[k], k % 2 == 0 ? Green : Cream, Grounds[k]);
        }
        Scroll(brush, 127, 11);
        for (int i = 0; i < 4; i++) Paradise(brush, i * 128, 139, i);
        Scroll(brush, 229, 9);
        for (int i = 0; i < 32; i++)
        {
            // The centres lie on the lower border, so the upper halves alone show, as a row of
            // petals. At 8.6 to a pitch of 16 they overlap slightly.
            brush.Oval(i * 16 + 8, 256, 8.6f, 17, i % 2 == 0 ? Green : Blue);
            brush.Oval(i * 16 + 8, 256, 5.4f, 12, Cream);
        }
    }));

    /// <summary>
    /// Four by four coffers of 64 units. Four is even, so the chequer of red and green goes on
    /// unbroken when the picture is repeated.
    /// </summary>
    public static readonly Lazy<SKBitmap> Ceiling = new(() => Paint(1024, 1024, Field, brush =>
    {
        const float side = Field / 4;
        for (int j = 0; j < 4; j++) for (int i = 0; i < 4; i++)
        {
            float x = (i + 0.5f) * side, y = (j + 0.5f) * side;
            brush.Box(i * side, j * side, side, side, Brown);
            brush.Box(i * side + 2.4f, j * side + 2.4f, side - 4.8f, side - 4.8f, Ochre);
            brush.Box(i * side + 4, j * side + 4, side - 8, side - 8, (i + j) % 2 == 0 ? Red : Green);
            // k % 2 and k / 2 are turned into -1 or 1, which gives the four corners.
            for (int k = 0; k < 4; k++) brush.Oval(x + (k % 2 * 2 - 1) * 22, y + (k / 2 * 2 - 1) * 22, 4.2f, 4.2f, Cream);
            Lotus(brush, x, y, 22, (i + j) % 2 == 0 ? Blue : Red, 8);
        }
    }));

    /// <summary>The flower in the crown of a dome, with those who fly around it.</summary>
    public static readonly Lazy<SKBitmap> Crown = new(() => Paint(1024, 1024, 200, brush =>
    {
        // Discs are laid from the largest to the smallest, and what stays uncovered of each forms
        // a ring.
        brush.Box(0, 0, 200, 200, Brown);
        brush.Oval(100, 100, 99, 99, Ochre);
        brush.Oval(100, 100, 97, 97, Red);
        for (int i = 0; i < 48; i++) brush.Turned(i * 7.5f, 100, 100, () => brush.Oval(100, 7.6f, 3.4f, 3.4f, i % 2 == 0 ? Cream : Green));
        brush.Oval(100, 100, 88, 88, Ochre);
        brush.Oval(100, 100, 86.5f, 86.5f, Blue);
        // Each flyer is drawn upright above the centre and then turned with the canvas, so all
        // have their upper side towards the rim.
        for (int i = 0; i < 8; i++) brush.Turned(i * 45, 100, 100,
            () => Flying(brush, 100, 34, 22, Robes[i % 2 == 0 ? 0 : 4], i % 2 == 0 ? Green : Cream));
        brush.Oval(100, 100, 51, 51, Ochre);
        brush.Oval(100, 100, 49.5f, 49.5f, Green);
        Lotus(brush, 100, 100, 47, Red, 16);
        Lotus(brush, 100, 100, 27, Blue, 8);
    }));

    /// <summary>Triangles of silk with bells, as they hang round a throne.</summary>
    static void Valance(Brush brush, float y, float high)
    {
        brush.Box(0, y, Wide, high * 0.3f, Blue);
        for (int i = 0; i < 64; i++) brush.Oval(i * 8 + 4, y + high * 0.15f, 1.7f, 1.7f, Cream);
        for (int i = 0; i < 32; i++)
        {
            float x = i * 16;
            // Four of the five robes are used: 32 triangles divide evenly by 4, but by 5 the
            // colours would break where the picture repeats.
            brush.Shape(Robes[i % 4], new(x, y + high * 0.3f), new(x + 16, y + high * 0.3f), new(x + 8, y + high * 0.95f));
            brush.Oval(x + 8, y + high * 0.95f, 1.5f, 1.9f, Ochre);
        }
    }

    static void Scroll(Brush brush, float y, float high)
    {
        brush.Box(0, y, Wide, high, Cream);
        brush.Box(0, y + 1, Wide, high - 2, Brown);
        for (int i = 0; i < 32; i++)
        {
            // up is -1 or 1 by turns. Strokes begin and end at half height, so they join into one
            // wave, and the flower sits in the hollow on the other side of the bend.
            float x = i * 16 + 8, up = i % 2 * 2 - 1;
            brush.Line(Green, 1.3f, new(x - 8, y + high / 2), new(x - 4, y + high * (0.5f - 0.42f * up)), new(x + 4, y + high * (0.5f - 0.42f * up)),
                new(x + 8, y + high / 2));
            brush.Oval(x, y + high * (0.5f + 0.12f * up), high * 0.22f, high * 0.22f, i % 4 < 2 ? Ochre : Red);
        }
    }

    /// <summary>One who teaches below a canopy, two who listen, two who fly.</summary>
    static void Paradise(Brush brush, float x, float y, int seed)
    {
        // x and y are the upper left corner of a panel 128 wide. Its height of 89 matches the gap
        // between the two scrolls on the wall.
        const float high = 89;
        var ground = Grounds[seed % 4];
        brush.Box(x, y, 128, high, Brown);
        brush.Box(x + 1.5f, y + 1, 125, high - 2, ground);
        for (int i = 0; i < 26; i++)   // blossoms that fall from the sky
            brush.Oval(x + 6 + 116 * Noise.Hash(i, seed, 1), y + 4 + 66 * Noise.Hash(i, seed, 2), 1.1f, 1.1f, i % 2 == 0 ? Red : Cream);
        foreach (int side in new[] { -1, 1 })
        {
            // The 2 that is added keeps the index from going negative: seed 0 gives robes 1 and 3.
            // side also mirrors the figures, so the flyers head outwards and the listeners turn to
            // the middle.
            Flying(brush, x + 64 + side * 40, y + 15, 24, Robes[(seed + side + 2) % 5], side < 0 ? Red : Ochre, side);
            // On the green ground, seed 1, the halo becomes cream, since green would vanish into
            // it.
            Standing(brush, x + 64 + side * 39, y + 86, 58, Robes[(seed + 1 + side) % 5], side, ground == Green ? Cream : Green);
        }
        brush.Shape(Red, new(x + 44, y + 13), new(x + 84, y + 13), new(x + 76, y + 5), new(x + 52, y + 5));
        for (int i = 0; i < 5; i++) brush.Shape(i % 2 == 0 ? Green : Ochre, new(x + 44 + i * 8, y + 13), new(x + 52 + i * 8, y + 13),
            new(x + 48 + i * 8, y + 18));
        // The teacher comes last and lies over his neighbours. Seeds 0 to 3 choose robes 0, 3, 1
        // and 4, so no two scenes share one.
        Seated(brush, x + 64, y + 86, 68, Robes[seed * 3 % 5], Ochre, seed % 2 == 0 ? Blue : Red);
    }

    /// <param name="y">Where the seat stands.</param>
    static void Seated(Brush brush, float x, float y, float high, SKColor robe, SKColor halo, SKColor aura)
    {
        // Places and radii are shares of the figure's height, measured up from the seat, so one
        // set of numbers serves the figure of 16 units and that of 68.
        void Oval(float dx, float up, float rx, float ry, SKColor colour) => brush.Oval(x + dx * high, y - up * high, rx * high, ry * high, colour);
        // The order runs from back to front: aura, halo, lotus seat, knees, body, head, hair.
        // Moving a line changes what hides what.
        Oval(0, 0.50f, 0.44f, 0.49f, Cream);
        Oval(0, 0.50f, 0.41f, 0.46f, aura);
        Oval(0, 0.74f, 0.23f, 0.23f, Cream);
        Oval(0, 0.74f, 0.20f, 0.20f, halo);
        for (int i = -3; i <= 3; i++) Oval(i * 0.105f, 0.05f, 0.065f, 0.06f, i % 2 == 0 ? Cream : Red);
        Oval(0, 0.17f, 0.35f, 0.095f, robe);
        Oval(0, 0.39f, 0.205f, 0.235f, robe);
        Oval(0.02f, 0.50f, 0.085f, 0.12f, Skin);
        Oval(0, 0.235f, 0.10f, 0.04f, Skin);
        Oval(0, 0.72f, 0.098f, 0.125f, Skin);
        Oval(0, 0.80f, 0.10f, 0.065f, Hair);
        Oval(0, 0.87f, 0.045f, 0.04f, Hair);
        // The small figures of the rows end here; face and folds are for the large ones. Stroke
        // widths below are in picture units and do not grow with the figure.
        if (high < 30) return;
        void Line(SKColor colour, float wide, params Vector2[] way) =>
            brush.Line(colour, wide, [.. way.Select(p => new Vector2(x + p.X * high, y - p.Y * high))]);
        foreach (int side in new[] { -1, 1 })
        {
            Line(Brown, 0.5f, new(side * 0.02f, 0.715f), new(side * 0.04f, 0.70f), new(side * 0.05f, 0.70f), new(side * 0.07f, 0.72f));
            Line(Brown, 0.4f, new(side * 0.02f, 0.745f), new(side * 0.04f, 0.76f), new(side * 0.06f, 0.755f), new(side * 0.075f, 0.74f));
        }
        Line(Red, 0.8f, new(-0.03f, 0.645f), new(-0.01f, 0.635f), new(0.01f, 0.635f), new(0.03f, 0.645f));
        for (int i = 0; i < 4; i++)   // folds
            Line(Cream, 0.5f, new(-0.18f + 0.02f * i, 0.50f - 0.05f * i), new(-0.06f, 0.33f - 0.04f * i), new(0.06f, 0.31f - 0.04f * i),
                new(0.17f, 0.42f - 0.05f * i));
    }

    /// <summary>
    /// y is where the feet stand. Positive dx points to the side she faces, which is against side:
    /// a figure on the left, side -1, looks right.
    /// </summary>
    static void Standing(Brush brush, float x, float y, float high, SKColor robe, int side, SKColor halo)
    {
        void Oval(float dx, float up, float rx, float ry, SKColor colour) =>
            brush.Oval(x - side * dx * high, y - up * high, rx * high, ry * high, colour);
        Vector2 P(float dx, float up) => new(x - side * dx * high, y - up * high);
        Oval(0.02f, 0.86f, 0.14f, 0.14f, Cream);
        Oval(0.02f, 0.86f, 0.12f, 0.12f, halo);
        Oval(0, 0.03f, 0.17f, 0.035f, Cream);
        brush.Shape(robe, P(-0.08f, 0.50f), P(0.08f, 0.50f), P(0.14f, 0.05f), P(-0.13f, 0.05f));
        Oval(0, 0.60f, 0.085f, 0.14f, Skin);
        brush.Line(Ochre, 1.1f, P(-0.07f, 0.71f), P(-0.02f, 0.60f), P(0.03f, 0.60f), P(0.07f, 0.71f));
        brush.Line(Skin, 2.2f, P(0.07f, 0.68f), P(0.16f, 0.56f), P(0.16f, 0.54f), P(0.07f, 0.62f));
        foreach (float at in new[] { -1f, 1 })   // a scarf that no wind moves
            brush.Line(at < 0 ? Red : Cream, 1.5f, P(at * 0.09f, 0.72f), P(at * 0.24f, 0.52f), P(at * 0.06f, 0.34f), P(at * 0.21f, 0.06f));
        Oval(0.02f, 0.845f, 0.058f, 0.075f, Skin);
        Oval(0.01f, 0.90f, 0.062f, 0.04f, Hair);
        for (int i = -1; i <= 1; i++) Oval(0.02f + i * 0.04f, 0.945f, 0.018f, 0.03f, Ochre);
    }

    /// <summary>She flies to one side and throws flowers; what she wears follows in waves.</summary>
    static void Flying(Brush brush, float x, float y, float length, SKColor robe, SKColor ribbon, int side = 1)
    {
        // along counts forwards to the head and up against the picture's y, both as shares of
        // length. Stroke widths are shares too, so the whole figure scales.
        Vector2 P(float along, float up) => new(x + side * along * length, y - up * length);
        brush.Line(ribbon, length * 0.05f, P(0.42f, 0.30f), P(0.10f, 0.62f), P(-0.40f, -0.10f), P(-0.98f, 0.34f));
        brush.Line(Cream, length * 0.035f, P(0.36f, 0.05f), P(0.02f, -0.34f), P(-0.42f, 0.30f), P(-0.92f, -0.10f));
        // Three strokes leave the waist together, each thinner than the last, and spread at the
        // hem, whose ends rise from 0.06 to 0.24.
        for (int i = 0; i < 3; i++)
            brush.Line(robe, length * (0.16f - 0.03f * i), P(0.22f, 0.02f), P(-0.04f, -0.10f), P(-0.34f, 0.02f + 0.03f * i),
                P(-0.66f - 0.06f * i, 0.06f + 0.09f * i));
        brush.Line(Skin, length * 0.13f, P(0.22f, 0.02f), P(0.28f, 0.06f), P(0.32f, 0.10f), P(0.36f, 0.16f));
        brush.Line(Skin, length * 0.045f, P(0.36f, 0.15f), P(0.46f, 0.05f), P(0.54f, 0.08f), P(0.60f, 0.18f));
        brush.Oval(P(0.44f, 0.27f).X, P(0.44f, 0.27f).Y, length * 0.075f, length * 0.085f, Skin);
        brush.Oval(P(0.42f, 0.32f).X, P(0.42f, 0.32f).Y, length * 0.08f, length * 0.06f, Hair);
    }

    static void Lotus(Brush brush, float x, float y, float r, SKColor colour, int petals)
    {
        // The second ring is turned by half a petal and fills the gaps of the first: with 8 petals
        // they stand 45 degrees apart, and the second ring starts at 22.5.
        for (int ring = 0; ring < 2; ring++) for (int i = 0; i < petals; i++)
            brush.Turned((i + 0.5f * ring) * 360 / petals, x, y, () =>
            {
                // far + tall makes exactly r in the outer ring and 0.78 r in the inner one, so r
                // is the true radius of the flower. More petals make each one narrower.
                float wide = r * 2.3f / petals * (1 - 0.2f * ring), far = r * (0.68f - 0.16f * ring), tall = r * (0.32f - 0.06f * ring);
                brush.Oval(x, y - far, wide, tall, Cream);
                brush.Oval(x, y - far + tall * 0.12f, wide * 0.72f, tall * 0.76f, ring == 0 ? colour : Ochre);
            });
        brush.Oval(x, y, r * 0.26f, r * 0.26f, Cream);
        brush.Oval(x, y, r * 0.20f, r * 0.20f, Green);
        for (int i = 0; i < 6; i++) brush.Turned(i * 60, x, y, () => brush.Oval(x, y - r * 0.11f, r * 0.035f, r * 0.035f, Ochre));
    }

    /// <summary>Draws, then lets a thousand years pass: colours fade unevenly, and here and there plaster has fallen off the clay.</summary>
    static SKBitmap Paint(int wide, int high, float measure, Action<Brush> draw)
    {
        var picture = new SKBitmap(wide, high, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using (var canvas = new SKCanvas(picture))
        {
            // One factor serves both directions, so the height in units follows from the shape of
            // the bitmap: 1024 pixels at 4 a unit are the 256 of the wall.
            canvas.Scale(wide / measure);
            draw(new(canvas));
        }
        // The canvas is closed before the pixels are read. The work goes on in an array because a
        // lambda cannot capture a span; Marshal.Copy brings the result back.
        var bytes = picture.GetPixelSpan().ToArray();
        Vector3 clay = new(Clay.Red, Clay.Green, Clay.Blue);
        // Each pass writes to its own row alone, so rows can run at once and in any order.
        Parallel.For(0, high, y =>
        {
            for (int x = 0; x < wide; x++)
            {
                const int period = 8;
                // Both axes are divided by high, which keeps the patches as broad as they are
                // tall. The period handed to the noise grows with the width, to 16 for the wall,
                // so that the weathering repeats with the picture.
                float u = (float)x / high * period, v = (float)y / high * period,
                    broad = Noise.Layers(u, v, 4, period * wide / high, 301), fine = Noise.Layers(u * 8, v * 8, 2, period * 8 * wide / high, 305),
                    gone = Step(0.665f, 0.69f, broad + 0.10f * (fine - 0.5f));
                int i = (y * wide + x) * 4;
                var c = new Vector3(bytes[i], bytes[i + 1], bytes[i + 2]);
                // Fades towards a warm grey of the same brightness; the weights 0.3, 0.6 and 0.1
                // add up to 1. Alpha, the fourth byte, is left as it was.
                c = Vector3.Lerp(c, new Vector3(Vector3.Dot(c, new(0.3f, 0.6f, 0.1f))) * new Vector3(1.06f, 1, 0.9f), 0.12f + 0.2f * fine);
                // Where gone is 1 the paint is replaced by clay; the narrow step from 0.665 to
                // 0.69 gives the holes a firm edge. The last factor can exceed 1, so values are
                // held to 255 before the cast: 250 times 1.1 would be 275.
                c = Vector3.Lerp(c, clay * (0.8f + 0.35f * fine), gone) * (0.84f + 0.26f * broad);
                (bytes[i], bytes[i + 1], bytes[i + 2]) = ((byte)MathF.Min(c.X, 255), (byte)MathF.Min(c.Y, 255), (byte)MathF.Min(c.Z, 255));
            }
        });
        Marshal.Copy(bytes, 0, picture.GetPixels(), bytes.Length);
        return picture;
    }

    /// <summary>
    /// Draws in picture units on a canvas it does not own. Paint closes that canvas when the
    /// callback returns, so a Brush must not be kept.
    /// </summary>
    sealed class Brush(SKCanvas canvas)
    {
        static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };

        /// <summary>
        /// cover goes from 0 to 1 and becomes the alpha: 0.5 gives 127.
        /// </summary>
        public void Box(float x, float y, float wide, float high, SKColor colour, float cover = 1)
        {
            using var paint = Fill(colour.WithAlpha((byte)(255 * cover)));
            canvas.DrawRect(new SKRect(x, y, x + wide, y + high), paint);
        }

        public void Oval(float x, float y, float rx, float ry, SKColor colour)
        {
            using var paint = Fill(colour);
            canvas.DrawOval(x, y, rx, ry, paint);
        }

        /// <summary>
        /// Needs at least one corner, and three to enclose a surface. Close draws the last side, so
        /// the first corner is not repeated.
        /// </summary>
        public void Shape(SKColor colour, params Vector2[] corners)
        {
            using var path = new SKPathBuilder();
            path.MoveTo(corners[0].X, corners[0].Y);
            foreach (var c in corners.AsSpan(1)) path.LineTo(c.X, c.Y);
            path.Close();
            using var shape = path.Detach();
            using var paint = Fill(colour);
            canvas.DrawPath(shape, paint);
        }

        /// <summary>A stroke from the first to the last place, bent towards those between.</summary>
        public void Line(SKColor colour, float wide, params Vector2[] way)
        {
            // A cubic curve: way must hold four points, since fewer throw and more are ignored.
            // The two in the middle pull the stroke without being touched by it.
            using var path = new SKPathBuilder();
            path.MoveTo(way[0].X, way[0].Y);
            path.CubicTo(way[1].X, way[1].Y, way[2].X, way[2].Y, way[3].X, way[3].Y);
            using var shape = path.Detach();
            using var paint = new SKPaint
            {
                Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = wide, StrokeCap = SKStrokeCap.Round
            };
            canvas.DrawPath(shape, paint);
        }

        public void Turned(float degrees, float x, float y, Action draw)
        {
            // Save and Restore confine the turn to this one call. Without them each petal in a
            // loop would add its angle to those before.
            canvas.Save();
            canvas.RotateDegrees(degrees, x, y);
            draw();
            canvas.Restore();
        }
    }
}
