/*
 * Paints a 1536-pixel sheet of plant pictures, 6 by 6 cells of 256. Sheet goes through the values
 * of Cell, moves and clips the canvas to each, and calls Draw and then DrawWild. Draw builds its
 * plants from Leaf, Blade, Bloom and Dot, and Bleed finally turns the pixels into straight alpha.
 * Where works out the same places in uv, so it and Sheet must agree on the layout. Solid paints a
 * separate opaque tile.
 */
using SkiaSharp;

namespace World;

/// <summary>Leaf pictures, drawn leaf by leaf: dark ones first, light ones last. Hue comes from the vertex colour.</summary>
public static partial class Leafage
{
    /// <remarks>The number tells where a picture lies. Poppies, seen from nearest, take four cells: from 28 to the right and down.</remarks>
    public enum Cell
    {
        /// <summary>
        /// Values run by rows of six: Poppies at 28 starts in column 4 of row 4 and also covers 29,
        /// 34 and 35, so a new picture must not take those. The value seeds the random generators
        /// too, so renumbering changes a picture's looks as well as its place.
        /// </summary>
        Broad, Broad2, Blossom, Strands, Grass, Flowers, Reeds, Needles, Fronds, Ivy, Lotus, Blooms,
        Bamboo, Wheat, Daisies, Bells = 16, Fern, Vine, Heather, Sedge, Turf, Twigs, Moss, Fir, Grove, Bough, Poppies = 28
    }

    /// <summary>Tint of wheat before the harvest: the low sun adds the rest of its gold.</summary>
    public static readonly Vector3 Ripe = new(0.89f, 0.80f, 0.70f);

    const int Size = 1536, Cells = 6, Each = Size / Cells;

    /// <summary>Corner of a cell and its extent in uv.</summary>
    public static (Vector2 Corner, float Extent) Where(Cell cell) =>
        (new Vector2((int)cell % Cells, (int)cell / Cells) / Cells, (float)Across(cell) / Cells);

    /// <summary>
    /// Cells a picture spans each way. Sheet scales the canvas by it and Where the extent, so
    /// Poppies is drawn in the same 256 units but fills 512 pixels, 2/6 in uv.
    /// </summary>
    static int Across(Cell cell) => cell == Cell.Poppies ? 2 : 1;

    public static SKBitmap Sheet()
    {
        using var bitmap = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        foreach (var cell in Enum.GetValues<Cell>())
        {
            canvas.Save();
            canvas.Translate((int)cell % Cells * Each, (int)cell / Cells * Each);
            canvas.Scale(Across(cell));
            canvas.ClipRect(new SKRect(2, 2, Each - 2, Each - 2));
            // A seed for each cell keeps the pictures independent: changing the random calls in
            // one leaves the others as they were.
            Draw(canvas, cell, new Random(100 + (int)cell));
            DrawWild(canvas, cell, new Random(300 + (int)cell));
            canvas.Restore();
        }
        return Bleed(bitmap, Cells);
    }

    /// <summary>Dense leaves for the inner body of a crown; repeats.</summary>
    public static SKBitmap Solid()
    {
        const int size = 256;
        var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(new SKColor(96, 104, 96));
        using var canvas = new SKCanvas(bitmap);
        var random = new Random(5);
        for (int i = 0; i < 420; i++)
        {
            float x = random.Next(0, size), y = random.Next(0, size), turn = random.Next(0, 360f),
                light = 0.42f + 0.5f * i / 420 + random.Next(-0.08f, 0.08f);
            // Nine copies, shifted by the tile's size, bring what sticks out over one edge back in
            // at the opposite one. Place, turn and light are chosen before this loop because the
            // copies must match.
            foreach (int dx in new[] { -size, 0, size }) foreach (int dy in new[] { -size, 0, size })
                Leaf(canvas, x + dx, y + dy, 22, 10, turn, light);
        }
        return bitmap;
    }

    /// <summary>
    /// Paints one cell in units of 256. Canvas y counts from the foot upwards: grass and trees
    /// stand near 0, while Strands and Bough hang from the high end. A cell without a case here is
    /// left alone. An added random call changes what is drawn after it in that cell.
    /// </summary>
    static void Draw(SKCanvas canvas, Cell cell, Random random)
    {
        const float mid = Each / 2f;
        switch (cell)
        {
            case Cell.Broad or Cell.Broad2 or Cell.Ivy:
                for (int i = 0; i < 210; i++)
                {
                    // The square root spreads leaves evenly over the disc instead of crowding its
                    // centre. The cosine makes three lobes, turned by the cell's value so that the
                    // pictures differ. As t grows the reach shrinks from 102 to about 67, so dark
                    // leaves show at the rim.
                    float t = i / 210f, a = random.Next(0, MathF.Tau),
                        r = mid * 0.80f * MathF.Sqrt(random.NextSingle()) * (1 - 0.35f * t) * (0.82f + 0.18f * MathF.Cos(a * 3 + (int)cell));
                    Leaf(canvas, mid + MathF.Cos(a) * r, mid + MathF.Sin(a) * r, 25, 11, a * 57.3f + random.Next(-50, 50f),
                        0.50f + 0.46f * t + random.Next(-0.06f, 0.06f));
                }
                break;
            case Cell.Blossom:
                for (int i = 0; i < 120; i++)
                {
                    float t = i / 120f, a = random.Next(0, MathF.Tau),
                        r = mid * 0.84f * MathF.Sqrt(random.NextSingle()) * (1 - 0.2f * t) * (0.82f + 0.18f * MathF.Cos(a * 4)),
                        x = mid + MathF.Cos(a) * r, y = mid + MathF.Sin(a) * r, light = 0.66f + 0.34f * t;
                    float turn = random.Next(0, 72f), petal = random.Next(8, 12f);
                    Bloom(canvas, x, y, petal, turn, light);
                }
                break;
            case Cell.Blooms:   // apart from one another: the leaves behind them show in between
                for (int i = 0; i < 11; i++)
                {
                    // Steps of 2.4 radians, close to the golden angle, and a radius that grows
                    // with a root space the blooms almost evenly: the first lies about 20 from the
                    // middle, the last about 91, before the random shift.
                    float a = i * 2.4f, r = mid * 0.73f * MathF.Sqrt((i + 0.5f) / 11);
                    Bloom(canvas, mid + MathF.Cos(a) * r + random.Next(-10, 10f), mid + MathF.Sin(a) * r + random.Next(-10, 10f),
                        random.Next(12, 18f), random.Next(0, 72f), random.Next(0.86f, 1f));
                }
                break;
            case Cell.Strands:
                for (int i = 0; i < 17; i++)   // willow rods: narrow leaves in pairs, wide gaps, ragged ends
                {
                    float x = random.Next(22, Each - 22f), length = random.Next(0.45f, 0.98f) * Each * (1 - 0.45f * MathF.Abs(x / mid - 1)),
                        sway = random.Next(-34, 34f), light = 0.55f + 0.45f * i / 17, turn = random.Next(0, 6f);
                    // Sideways place at a distance y from the top. The square keeps the rod nearly
                    // straight where it hangs and bends it towards its end.
                    float At(float y) => x + sway * y * y / Each / Each + 5 * MathF.Sin(y * 0.03f + turn);
                    for (float y = 4; y < length; y += 11) foreach (int side in new[] { -1, 1 })
                        Leaf(canvas, At(y) + side * 4.6f, Each - 4 - y - side * 3, 19 - 6 * y / length, 3.6f, 90 + side * -34 + random.Next(-12, 12f),
                            light * (1.08f - 0.2f * y / Each));
                }
                break;
            case Cell.Grass or Cell.Reeds or Cell.Flowers:
                int blades = cell == Cell.Reeds ? 22 : 46;
                for (int i = 0; i < blades; i++)
                {
                    // Two random numbers added together favour the middle, so the tuft is dense
                    // there and thin at its sides. Lean follows the same offset and fans the
                    // blades outwards.
                    float x = mid + (random.NextSingle() + random.NextSingle() - 1) * mid * 0.75f,
                        height = Each * (cell == Cell.Reeds ? random.Next(0.55f, 0.95f) : random.Next(0.3f, 0.8f)),
                        lean = (x - mid) * 0.55f + random.Next(-22, 22f), wide = cell == Cell.Reeds ? 5 : 5.5f;
                    Blade(canvas, x, lean, height, wide, 0.55f + 0.42f * i / blades);
                    if (cell == Cell.Flowers && i % 4 == 3) for (int p = 0; p < 6; p++)
                        Leaf(canvas, x + lean + MathF.Cos(p * 1.05f) * 7, height + MathF.Sin(p * 1.05f) * 7, 13, 9, p * 60, 1,
                            new SKColor(255, 236, 160));
                    if (cell == Cell.Reeds && i % 5 == 4) Leaf(canvas, x + lean, height - 6, 40, 9, 90, 1, new SKColor(190, 120, 70));
                }
                break;
            case Cell.Needles:
                for (int i = 0; i < 420; i++)
                {
                    float t = i / 420f, a = random.Next(0, MathF.Tau), r = mid * 0.78f * MathF.Sqrt(random.NextSingle());
                    float x = mid + MathF.Cos(a) * r, y = mid + MathF.Sin(a) * r * 0.6f;
                    Leaf(canvas, x, y, 24, 3.4f, a * 57.3f * 0.3f + 90 + random.Next(-60, 60f), 0.45f + 0.5f * t);
                }
                break;
            case Cell.Bough:   // hangs from its upper edge: closed above, in tufts below, each row of needles over the next lower one
                const int Tufts = 9, Needles = 2400;
                // Starts at the lowest tips, t = 1, and ends at the upper edge, t near 0, so that
                // upper needles cover lower ones.
                for (int i = 0; i < Needles; i++)
                {
                    // Parting is 0 in the middle of a tuft and 1 between two. Longest falls by
                    // 0.34 from one to the other and by up to 0.16 more for a whole tuft, so tufts
                    // end at different depths.
                    float side = random.Next(-1, 1f), tuft = (side + 1) / 2 * Tufts, parting = MathF.Abs(tuft % 1 * 2 - 1),
                        longest = 1 - 0.34f * parting * parting - 0.16f * Noise.Hash((int)tuft, 1, 7), t = 1 - i / (float)Needles;
                    if (t > longest) continue;
                    float x = mid + side * mid * (0.40f + 0.46f * t), y = Each * (0.93f - t * (0.84f - 0.30f * side * side));
                    Leaf(canvas, x, y, random.Next(18, 30f), 3.4f, 90 - side * 34 + random.Next(-34, 34f),
                        0.34f + 0.24f * (1 - parting) + 0.16f * (1 - t) + 0.24f * random.NextSingle());
                }
                break;
            case Cell.Fronds:   // one palm leaf, stem at the left
                for (int i = 0; i < 34; i++)
                {
                    float x = 10 + i * 7f, y = mid + 20 * MathF.Sin(i / 34f * 3);
                    float length = 96 * MathF.Sin(MathF.PI * (0.12f + 0.86f * i / 34f));
                    // Leaf is placed by its middle, so each leaflet moves by half its length along
                    // 58 degrees, about 0.28 across and 0.42 up or down, which puts its base on
                    // the stem.
                    foreach (int side in new[] { -1, 1 })
                        Leaf(canvas, x + length * 0.28f, y + side * length * 0.42f, length, 9, side * 58,
                            0.62f + 0.3f * (i % 3) / 3 + (side > 0 ? 0.08f : 0));
                }
                break;
            case Cell.Fir:   // a whole tree, for slopes seen from afar
                for (int layer = 0; layer < 17; layer++)
                {
                    // The first layer is the lowest and widest, 74 to each side at y = 22, the
                    // last 10 at y = 233, and upper ones cover lower ones. Even layers reach only
                    // 0.8 as far, which notches the outline.
                    float y = 22 + layer * 13.2f, wide = (1 - layer / 17.5f) * 70 + 4;
                    for (int i = 0; i < 46; i++)
                    {
                        float x = random.Next(-1, 1f), light = 0.30f + 0.30f * layer / 17 + 0.20f * x + 0.16f * i / 46 + random.Next(-0.05f, 0.05f);
                        Leaf(canvas, mid + x * wide * (0.8f + 0.2f * (layer % 2)), y + (1 - x * x) * 15 + random.Next(-5, 5f), 15, 5,
                            x * -42 + (x > 0 ? 0 : 180), light);
                    }
                }
                break;
            case Cell.Grove:
                for (int i = 0; i < 24; i++) Leaf(canvas, mid + random.Next(-2, 2f), 10 + i * 3.2f, 12, 9, 90, 0.34f);
                for (int i = 0; i < 330; i++)
                {
                    float t = i / 330f, a = random.Next(0, MathF.Tau),
                        r = MathF.Sqrt(random.NextSingle()) * (0.9f + 0.1f * MathF.Sin(a * 5)) * (1 - 0.15f * t);
                    float x = MathF.Cos(a) * r, y = MathF.Sin(a) * r;
                    Leaf(canvas, mid + x * 96 + t * 6, 148 + y * 84 + t * 5, 23, 12, a * 57.3f + random.Next(-60, 60f),
                        0.36f + 0.30f * (y + 1) / 2 + 0.26f * t + 0.1f * x);
                }
                break;
            case Cell.Lotus:
                Dot(canvas, mid, mid, mid * 0.86f, new SKColor(205, 215, 200));
                Dot(canvas, mid, mid, mid * 0.78f, new SKColor(232, 240, 222));
                for (int i = 0; i < 14; i++)
                    Leaf(canvas, mid + MathF.Cos(i * 0.449f) * 46, mid + MathF.Sin(i * 0.449f) * 46, 92, 3, i * 25.7f, 0.72f);
                // Clear erases what lies beneath, so the notch has to be cut after the discs and
                // ribs.
                using (var cut = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true })
                {
                    using var b = new SKPathBuilder();
                    b.MoveTo(mid, mid);
                    b.LineTo(Each, mid - 26);
                    b.LineTo(Each, mid + 26);
                    b.Close();
                    using var p = b.Detach();
                    canvas.DrawPath(p, cut);
                }
                break;
        }
    }

    /// <summary>One blossom with five petals.</summary>
    static void Bloom(SKCanvas canvas, float x, float y, float petal, float turn, float light)
    {
        for (int p = 0; p < 5; p++)
            Leaf(canvas, x + MathF.Cos((turn + p * 72) / 57.3f) * petal * 0.55f, y + MathF.Sin((turn + p * 72) / 57.3f) * petal * 0.55f,
                petal * 1.25f, petal * 0.95f, turn + p * 72, light);
        Dot(canvas, x, y, petal * 0.2f, new SKColor(255, 200, 190));
    }

    /// <summary>A pointed leaf with a light half and a darker half.</summary>
    static void Leaf(SKCanvas canvas, float x, float y, float length, float width, float degrees, float light, SKColor? own = null)
    {
        var c = own ?? new SKColor(255, 255, 255);
        // Keeps the channels below within a byte: the last leaves of Broad can ask for a light of
        // 1.02.
        light = Math.Clamp(light, 0, 1);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        foreach (int side in new[] { 1, -1 })
        {
            float l = light * (side > 0 ? 1 : 0.86f);
            using var builder = new SKPathBuilder();
            builder.MoveTo(-length / 2, 0);
            // A quadratic curve rises only half way to its control point, so each half is width /
            // 2 across and the whole leaf width.
            builder.QuadTo(0, side * width, length / 2, 0);
            builder.Close();
            using var path = builder.Detach();
            using var paint = new SKPaint { Color = new((byte)(c.Red * l), (byte)(c.Green * l), (byte)(c.Blue * l)), IsAntialias = true };
            canvas.DrawPath(path, paint);
        }
        canvas.Restore();
    }

    /// <summary>
    /// One blade from y = 2 to its tip at height, darkened at the ground by the factor foot. Unlike
    /// Leaf it does not clamp light, so callers must keep it between 0 and 1.
    /// </summary>
    static void Blade(SKCanvas canvas, float x, float lean, float height, float width, float light, SKColor? own = null, float foot = 0.6f)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(x - width / 2, 2);
        builder.QuadTo(x, height * 0.6f, x + lean, height);
        builder.QuadTo(x + width, height * 0.6f, x + width / 2, 2);
        builder.Close();
        var c = own ?? new SKColor(255, 255, 255);
        SKColor Lit(float k) => new((byte)(c.Red * k), (byte)(c.Green * k), (byte)(c.Blue * k));
        using var path = builder.Detach();
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, height), [Lit(light * foot), Lit(light)], SKShaderTileMode.Clamp)
        };
        canvas.DrawPath(path, paint);
    }

    static void Dot(SKCanvas canvas, float x, float y, float r, SKColor c)
    {
        using var paint = new SKPaint { Color = c, IsAntialias = true };
        canvas.DrawCircle(x, y, r, paint);
    }

    /// <summary>
    /// Undoes premultiplied alpha and gives the clear pixels of each cell its mean colour, so that neither edges nor distance bleach it.
    /// </summary>
    public static SKBitmap Bleed(SKBitmap source, int cells = 1)
    {
        // The source must be square, with four bytes to a pixel and alpha last, and its size a
        // multiple of cells. Work is done on a copy, so the caller still owns and disposes of the
        // source.
        int size = source.Width, each = size / cells;
        var bytes = new byte[size * size * 4];
        System.Runtime.InteropServices.Marshal.Copy(source.GetPixels(), bytes, 0, bytes.Length);
        // Holds the bitmap until the copy from its raw pointer is done, so that the finaliser
        // can't free the pixels meanwhile.
        GC.KeepAlive(source);
        Parallel.For(0, cells * cells, cell =>
        {
            var sum = new long[4];
            int x0 = cell % cells * each, y0 = cell / cells * each;
            // Sums are complete before a pixel of the cell changes. Colours are premultiplied, so
            // sum[k] / sum[3] is a mean weighted by alpha. Long is needed: a full cell of 256 sums
            // to 16.7 million, and 255 times that overflows an int.
            for (int y = y0; y < y0 + each; y++) for (int x = x0; x < x0 + each; x++) for (int k = 0; k < 4; k++)
                sum[k] += bytes[(y * size + x) * 4 + k];
            for (int y = y0; y < y0 + each; y++) for (int x = x0; x < x0 + each; x++)
            {
                int i = (y * size + x) * 4, a = bytes[i + 3];
                // Below alpha 8 a pixel takes the mean, or 185 in an empty cell, and keeps its
                // alpha. Otherwise colour is divided by alpha: 60 at alpha 120 becomes 60 * 255 /
                // 120 = 127.
                for (int k = 0; k < 3; k++)
                    bytes[i + k] = a < 8 ? (byte)(sum[3] == 0 ? 185 : Math.Min(255, sum[k] * 255 / sum[3]))
                        : (byte)Math.Min(255, bytes[i + k] * 255 / a);
            }
        });
        return Paintbox.FromBytes(size, size, bytes);
    }
}
