/*
 * Draws one cell of the plant sheet at a time: DrawWild picks the plant by Cell and builds it from
 * leaves, blades, stalks and dots. Roots lie near y = 0 and y grows upwards, so the canvas must be
 * set up that way, with the cell's corner at the origin. In most plants light rises with the loop
 * counter, so what is drawn later, and lies in front, is brighter. All chance comes from the one
 * Random handed in, so an extra draw changes whatever is drawn from it afterwards.
 */
using SkiaSharp;

namespace World;

/// <summary>Pictures of what grows in the open: grey where the land gives the hue, coloured where a flower has its own.</summary>
public static partial class Leafage
{
    static readonly SKColor Stem = new(118, 158, 78), StemDark = new(84, 122, 62);

    static void DrawWild(SKCanvas canvas, Cell cell, Random random)
    {
        const float mid = Each / 2f;
        // A cell without a case here leaves the canvas untouched and raises no error.
        switch (cell)
        {
            case Cell.Bamboo:   // fans of slim hanging leaves
                for (int i = 0; i < 46; i++)
                {
                    float t = i / 46f, x = random.Next(40, Each - 40f), y = random.Next(60, Each - 36f), light = 0.5f + 0.5f * t;
                    // The four directions start at 200, 242, 284 and 326 degrees. Even with 14
                    // more or less they stay between 180 and 360, so every leaf hangs down.
                    for (int k = 0; k < 4; k++)
                        Droop(canvas, x, y, random.Next(46, 66f), 6.5f, 200 + k * 42 + random.Next(-14, 14f), light * random.Next(0.9f, 1.05f));
                }
                break;
            case Cell.Wheat:
                for (int i = 0; i < 44; i++)
                {
                    float x = 16 + random.NextSingle() * (Each - 32), lean = random.Next(-16, 16f), height = Each * random.Next(0.62f, 0.86f),
                        light = 0.66f + 0.34f * i / 44;
                    Stalk(canvas, x, lean, height, 3.4f, Mix(new(150, 128, 58), new(232, 196, 104), light));
                    // Seven pairs of grains, 6.4 apart, sit around the tip of the stalk. The right
                    // one points to 66 degrees and the left one to 114, so both spread outwards.
                    for (int k = 0; k < 7; k++) foreach (int side in new[] { -1, 1 })
                        Leaf(canvas, x + lean + side * 3.4f, height - 16 + k * 6.4f, 15, 5.5f, 90 - side * 24, light, new SKColor(255, 218, 122));
                    for (int k = -1; k <= 1; k++)
                        Line(canvas, x + lean + k * 3, height + 18, x + lean + k * 9, height + 42, 1.6f,
                            Mix(new(190, 160, 80), new(255, 226, 140), light));
                }
                break;
            case Cell.Poppies:
                DrawPoppies(canvas, random);
                break;
            case Cell.Daisies or Cell.Bells:
                for (int i = 0; i < 26; i++)
                    Blade(canvas, mid + random.Next(-0.8f, 0.8f) * mid, random.Next(-24, 24f), Each * random.Next(0.22f, 0.5f), 6,
                        0.7f + 0.3f * i / 26, Stem);
                for (int i = 0; i < 11; i++)
                {
                    // Steps of 0.618, taken modulo 1, spread the flowers without clumps: 0, 0.618,
                    // 0.236, 0.854 and so on. Neighbours in drawing order stand far apart.
                    float x = 30 + (i * 0.618f % 1) * (Each - 60), lean = random.Next(-14, 14f), height = Each * random.Next(0.42f, 0.86f),
                        light = random.Next(0.86f, 1f);
                    Stalk(canvas, x, lean, height, 3, Mix(StemDark, Stem, light));
                    float hx = x + lean, hy = height;
                    // The two plants share blades and stalks and differ only in the head. Bells
                    // stack nine petals in three columns, from 34 below the tip to 6 above it, and
                    // the columns close from 7 apart to 2.2.
                    if (cell == Cell.Daisies)
                    {
                        // 0.571 radians and 32.7 degrees are the same eleventh of a turn, so each
                        // petal points away from the centre. The radii 10 and 7 make the ring an
                        // ellipse, as if seen at a slant.
                        for (int p = 0; p < 11; p++)
                            Leaf(canvas, hx + MathF.Cos(p * 0.571f) * 10, hy + MathF.Sin(p * 0.571f) * 7, 18, 7, p * 32.7f, light,
                                new SKColor(255, 252, 240));
                        Dot(canvas, hx, hy, 5.5f, new SKColor(250, 196, 60));
                    }
                    else for (int p = 0; p < 9; p++)
                        Leaf(canvas, hx + (p % 3 - 1) * (7 - p * 0.6f), hy - 34 + p * 5, 15, 9, 90 + (p % 3 - 1) * 30, light * (0.8f + p * 0.022f),
                            new SKColor(166, 146, 232));
                }
                break;
            case Cell.Fern:
                for (int i = 0; i < 9; i++)
                {
                    // Fronds alternate left and right and reach further each time: side grows from
                    // 0.12 to 0.92 while the height factor sinks from 0.78 to 0.38. The inner ones
                    // stand upright, the outer ones lie low.
                    float side = (i % 2 == 0 ? -1 : 1) * (0.12f + i * 0.1f), reach = Each * 0.47f * side,
                        rise = Each * (0.84f - MathF.Abs(side) * 0.5f), light = 0.58f + 0.42f * i / 9;
                    for (int k = 1; k < 15; k++)
                    {
                        // turn is the direction of the curve, taken from the derivatives of x and
                        // y, so a change to either formula must be made there too. The leaflets
                        // are longest near t = 0.43 and shrink to about 13 at the tip.
                        float t = k / 15f, x = mid + reach * MathF.Pow(t, 1.35f), y = 4 + rise * (1.9f * t - 0.98f * t * t),
                            size = 46 * MathF.Sin(MathF.PI * (0.16f + 0.8f * t)),
                            turn = MathF.Atan2(rise * (1.9f - 1.96f * t), reach * 1.35f * MathF.Pow(t, 0.35f)) * 57.3f;
                        foreach (int s in new[] { -1, 1 })
                            Leaf(canvas, x + MathF.Cos((turn + s * 62) / 57.3f) * size * 0.36f, y + MathF.Sin((turn + s * 62) / 57.3f) * size * 0.36f,
                                size * 0.8f, 3.7f, turn + s * 62, light * (0.8f + 0.25f * t));
                    }
                }
                break;
            case Cell.Vine:   // lobed leaves and grapes
                for (int i = 0; i < 60; i++)
                {
                    float t = i / 60f, x = random.Next(30, Each - 30f), y = random.Next(60, Each - 24f), turn = random.Next(0, 360f),
                        light = 0.52f + 0.48f * t;
                    // Five lobes, 40 degrees apart, fan out over 160 degrees from one point.
                    for (int p = 0; p < 5; p++)
                        Leaf(canvas, x + MathF.Cos((turn + p * 40) / 57.3f) * 9, y + MathF.Sin((turn + p * 40) / 57.3f) * 9, 30, 12, turn + p * 40,
                            light, new SKColor(168, 204, 92));
                    // Seven of the 60 leaves carry a bunch. g / 4 is a whole-number division that
                    // gives rows of 4, 4, 4 and 2 grapes, 8 apart, while 1 - g / 20 narrows them
                    // downwards. The lowest row lies 40 below y, which is why y starts at 60.
                    if (i % 9 == 4) for (int g = 0; g < 14; g++)
                        Dot(canvas, x + (g % 4 - 1.5f) * 8 * (1 - g / 20f), y - 16 - g / 4 * 8, 5.6f,
                            Mix(new(70, 36, 92), new(142, 84, 158), (g * 0.37f) % 1));
                }
                break;
            case Cell.Heather:
                for (int i = 0; i < 52; i++)
                {
                    float x = random.Next(24, Each - 24f), lean = (x - mid) * 0.2f, height = Each * random.Next(0.3f, 0.72f),
                        light = 0.62f + 0.38f * i / 52;
                    Stalk(canvas, x, lean, height, 3, Mix(StemDark, Stem, light));
                    // Goes down from the tip in steps of 7, left and right in turn. The last two
                    // leaves take the colour of the stem.
                    for (int k = 0; k < 9; k++)
                        Leaf(canvas, x + lean + (k % 2 * 2 - 1) * 4, height - k * 7, 12, 8, 60 + k % 2 * 60, light * (1.05f - k * 0.04f),
                            k < 7 ? new SKColor(206, 132, 206) : Stem);
                }
                break;
            case Cell.Sedge:   // tall meadow grass with seed heads, from narrow roots: on bare sand a broad foot looks cut off
                for (int i = 0; i < 58; i++)
                {
                    // Two random numbers added, less 1, lie between -1 and 1 but mostly near 0, so
                    // the roots crowd in the middle. The lean grows with the distance from it and
                    // opens the tuft like a fan.
                    float x = mid + (random.NextSingle() + random.NextSingle() - 1) * mid * 0.46f, lean = (x - mid) * 0.75f + random.Next(-32, 32f),
                        height = Each * random.Next(0.4f, 0.93f), light = 0.58f + 0.42f * i / 58;
                    Blade(canvas, x, lean, height, 4.6f, light);
                    if (i % 4 == 0) for (int k = 0; k < 5; k++)
                        Leaf(canvas, x + lean * (0.94f + k * 0.02f), height - 20 + k * 8, 15, 6, 80 - lean * 0.4f, MathF.Min(1, light * 1.2f));
                }
                break;
            case Cell.Turf:   // short and dense, as wide as the cell
                for (int i = 0; i < 150; i++)
                {
                    // Stays 14 away from the sides of the cell. edge lowers the blades towards
                    // them: halfway out the factor is 1 - 0.25 * 0.75 = 0.81.
                    float x = mid + (random.NextSingle() + random.NextSingle() - 1) * (mid - 14),
                        edge = 1 - MathF.Pow(MathF.Abs(x / mid - 1), 2) * 0.75f;
                    Blade(canvas, x, (x - mid) * 0.12f + random.Next(-24, 24f), Each * random.Next(0.34f, 0.94f) * edge, 5.6f,
                        0.60f + 0.40f * i / 150, foot: 0.82f);
                }
                break;
            case Cell.Twigs:
                for (int i = 0; i < 7; i++) Branch(canvas, mid + random.Next(-20, 20f), 2, 90 + random.Next(-38, 38f), Each * 0.22f, 5, random, 0);
                break;
            case Cell.Moss:   // ragged beards that hang from above
                for (int i = 0; i < 40; i++)
                {
                    float x = random.Next(16, Each - 16f), length = random.Next(0.35f, 0.95f) * Each * (1 - MathF.Abs(x / mid - 1) * 0.4f),
                        light = 0.5f + 0.5f * i / 40;
                    // Steps of 9 are shorter than the leaves of 20, so they overlap into one
                    // strand, and the width runs from 8 at the top towards 2 at the end.
                    for (float y = 2; y < length; y += 9)
                        Leaf(canvas, x + MathF.Sin(y * 0.05f + i) * 5, Each - 4 - y, 20, 6 * (1 - y / length) + 2, 90 + random.Next(-24, 24f), light);
                }
                break;
        }
    }

    /// <summary>
    /// Draws a piece, then calls itself for two thinner and shorter ones from its end. Depths 0 to
    /// 4 are drawn, which makes 1 + 2 + 4 + 8 + 16 = 31 lines for one twig.
    /// </summary>
    static void Branch(SKCanvas canvas, float x, float y, float degrees, float length, float width, Random random, int depth)
    {
        float a = degrees / 57.3f, x1 = x + MathF.Cos(a) * length, y1 = y + MathF.Sin(a) * length;
        // Reaches 250 at depth 4. One level more would give 275, which wraps to 19 in a byte, so
        // the depth limit and this step belong together.
        byte l = (byte)(150 + depth * 25);
        Line(canvas, x, y, x1, y1, width, new(l, l, l));
        if (depth > 3) return;
        for (int i = 0; i < 2; i++)
            Branch(canvas, x1, y1, degrees + (i * 2 - 1) * random.Next(12, 38f), length * random.Next(0.6f, 0.85f), width * 0.68f, random, depth + 1);
    }

    /// <summary>
    /// Expects t between 0 and 1 and drops the alpha of both colours: the result is opaque.
    /// </summary>
    static SKColor Mix(SKColor a, SKColor b, float t) =>
        new((byte)float.Lerp(a.Red, b.Red, t), (byte)float.Lerp(a.Green, b.Green, t), (byte)float.Lerp(a.Blue, b.Blue, t));

    static void Line(SKCanvas canvas, float x0, float y0, float x1, float y1, float width, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, StrokeWidth = width, IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        canvas.DrawLine(x0, y0, x1, y1, paint);
    }

    /// <summary>
    /// The sideways shift grows with the square of the height, so the stalk leaves the ground
    /// upright and ends at (x + lean, height), where the callers put the head. With a lean of 10 it
    /// is 1.6 aside at 0.4 of its height. The round caps of Line hide the joints between the five
    /// pieces.
    /// </summary>
    static void Stalk(SKCanvas canvas, float x, float lean, float height, float width, SKColor colour)
    {
        for (int k = 0; k < 5; k++)
        {
            float a = k / 5f, b = (k + 1) / 5f;
            Line(canvas, x + lean * a * a, height * a, x + lean * b * b, height * b, width, colour);
        }
    }

    /// <summary>
    /// Hands Leaf the point half a length further along the leaf's own direction, so that the leaf
    /// hangs from (x, y). Dividing by 57.3 turns degrees into radians.
    /// </summary>
    static void Droop(SKCanvas canvas, float x, float y, float length, float width, float degrees, float light) =>
        Leaf(canvas, x + MathF.Cos(degrees / 57.3f) * length / 2, y + MathF.Sin(degrees / 57.3f) * length / 2, length, width, degrees, light);
}
