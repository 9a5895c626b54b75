/*
 * Draws brushed signs as thin sheets on a surface that the caller describes. A sign is a list of
 * strokes, and a stroke a list of points whose Z is half the brush's width. Paint lays down two
 * discs and hands the strokes to Brush, which also serves alone where no disc is wanted. Both find
 * their places through the function on, which turns flat sign coordinates into a point of the
 * model, so one set of strokes can follow a slanting or curved cloth.
 */
namespace World;

/// <summary>Signs brushed on the cloths before shops: dark on a pale disc, to be read by day and by lamp light on cloth of any colour.</summary>
public static class ShopSign
{
    static readonly Vector3 Ink = Colour.Of(0x2A1714), Pale = Colour.Of(0xFBEFD2);

    /// <summary>Strokes: points of x, y (both -1 to 1, y up) and half the width of the brush there.</summary>
    public static readonly Vector3[][] Tea =
    [
        [new(-0.88f, 0.60f, 0.07f), new(0, 0.63f, 0.05f), new(0.88f, 0.66f, 0.08f)],
        [new(-0.36f, 0.96f, 0.08f), new(-0.28f, 0.40f, 0.05f)], [new(0.38f, 0.98f, 0.08f), new(0.26f, 0.42f, 0.05f)],
        [new(0.02f, 0.44f, 0.09f), new(-0.34f, 0.08f, 0.08f), new(-0.94f, -0.24f, 0.02f)],
        [new(0, 0.40f, 0.04f), new(0.38f, 0.04f, 0.08f), new(0.92f, -0.20f, 0.11f)],
        [new(-0.48f, -0.20f, 0.06f), new(0.48f, -0.16f, 0.07f)], [new(0, 0.12f, 0.07f), new(0, -0.5f, 0.08f), new(-0.02f, -0.98f, 0.06f)],
        [new(-0.22f, -0.40f, 0.04f), new(-0.54f, -0.78f, 0.09f)], [new(0.22f, -0.40f, 0.04f), new(0.56f, -0.74f, 0.10f)]
    ],
    Rice =
    [
        [new(-0.62f, 0.82f, 0.04f), new(-0.30f, 0.36f, 0.10f)], [new(0.64f, 0.84f, 0.10f), new(0.28f, 0.36f, 0.04f)],
        [new(-0.92f, 0.08f, 0.08f), new(0, 0.11f, 0.06f), new(0.92f, 0.14f, 0.09f)],
        [new(0, 0.96f, 0.09f), new(0, 0, 0.08f), new(0, -0.98f, 0.06f)],
        [new(-0.04f, 0.06f, 0.08f), new(-0.38f, -0.42f, 0.08f), new(-0.90f, -0.74f, 0.02f)],
        [new(0.04f, 0.06f, 0.04f), new(0.38f, -0.40f, 0.09f), new(0.90f, -0.72f, 0.12f)]
    ],
    Cloth =
    [
        [new(-0.92f, 0.50f, 0.08f), new(0, 0.53f, 0.06f), new(0.92f, 0.56f, 0.09f)],
        [new(-0.08f, 0.98f, 0.09f), new(-0.34f, 0.34f, 0.08f), new(-0.92f, -0.26f, 0.02f)],
        [new(-0.46f, 0.10f, 0.08f), new(-0.46f, -0.62f, 0.07f)],
        [new(-0.46f, 0.04f, 0.06f), new(0.60f, 0.08f, 0.07f)], [new(0.56f, 0.12f, 0.08f), new(0.56f, -0.58f, 0.08f)],
        [new(0.56f, -0.56f, 0.08f), new(0.34f, -0.46f, 0.02f)],
        [new(0.05f, 0.44f, 0.08f), new(0.05f, -0.2f, 0.08f), new(0.05f, -0.98f, 0.06f)]
    ],
    Great =
    [
        [new(-0.86f, 0.28f, 0.08f), new(0, 0.32f, 0.07f), new(0.88f, 0.36f, 0.10f)],
        [new(0.02f, 0.96f, 0.10f), new(-0.10f, 0.24f, 0.09f), new(-0.40f, -0.44f, 0.08f), new(-0.92f, -0.90f, 0.03f)],
        [new(0.04f, 0.26f, 0.05f), new(0.40f, -0.42f, 0.10f), new(0.94f, -0.86f, 0.13f)],
        [new(-0.14f, -0.52f, 0.05f), new(0.08f, -0.84f, 0.12f)]
    ],
    Peace =
    [
        [new(-0.70f, 0.74f, 0.08f), new(0, 0.77f, 0.07f), new(0.70f, 0.80f, 0.09f)],
        [new(-0.48f, 0.52f, 0.05f), new(-0.26f, 0.16f, 0.11f)], [new(0.50f, 0.54f, 0.11f), new(0.24f, 0.16f, 0.04f)],
        [new(-0.94f, -0.10f, 0.09f), new(0, -0.06f, 0.07f), new(0.94f, -0.02f, 0.11f)],
        [new(0, 0.78f, 0.08f), new(0, -0.2f, 0.09f), new(0, -0.98f, 0.06f)]
    ],
    Gate =
    [
        [new(-0.80f, 0.90f, 0.09f), new(-0.80f, 0, 0.08f), new(-0.80f, -0.96f, 0.07f)],
        [new(-0.78f, 0.88f, 0.06f), new(-0.16f, 0.90f, 0.07f)], [new(-0.76f, 0.54f, 0.05f), new(-0.18f, 0.55f, 0.05f)],
        [new(-0.78f, 0.20f, 0.06f), new(-0.16f, 0.21f, 0.06f)], [new(-0.17f, 0.94f, 0.08f), new(-0.17f, 0.16f, 0.07f)],
        [new(0.17f, 0.94f, 0.08f), new(0.17f, 0.16f, 0.07f)], [new(0.16f, 0.90f, 0.06f), new(0.80f, 0.92f, 0.07f)],
        [new(0.18f, 0.55f, 0.05f), new(0.76f, 0.56f, 0.05f)], [new(0.16f, 0.21f, 0.06f), new(0.78f, 0.22f, 0.06f)],
        [new(0.80f, 0.94f, 0.09f), new(0.80f, 0, 0.08f), new(0.80f, -0.90f, 0.08f)], [new(0.80f, -0.88f, 0.09f), new(0.56f, -0.76f, 0.02f)]
    ],
    Jug =   // an inn's
    [
        [
            new(0, 0.84f, 0.30f), new(0, 0.70f, 0.17f), new(0, 0.42f, 0.17f), new(0, 0.12f, 0.42f), new(0, -0.22f, 0.52f), new(0, -0.56f, 0.40f),
            new(0, -0.78f, 0.24f), new(0, -0.86f, 0.34f)
        ],
        [new(0.12f, 0.62f, 0.05f), new(0.50f, 0.64f, 0.06f), new(0.68f, 0.36f, 0.06f), new(0.42f, -0.02f, 0.05f)]
    ];

    /// <param name="on">The cloth at a point of the sign: x to the right and y up, as seen by who reads it, the disc's rim at 1.</param>
    /// <param name="towards">Where the reader stands.</param>
    public static void Paint(Part m, Vector3[][] strokes, Func<float, float, Vector3> on, Vector3 towards)
    {
        // The smaller pale disc leaves a ring of ink 0.08 wide. The lifts of 0.2 and 0.3, and 0.44
        // for the strokes, keep the layers apart and in this order. They are multiples of towards,
        // so its length scales the gaps.
        foreach (var (rim, colour, lift) in new[] { (1f, Ink, 0.2f), (0.92f, Pale, 0.3f) })
            m.Add(Stuff.Cloth, Shapes.Sheet(16, 1, (u, v) =>
            {
                // u runs round the rim and v from the rim to the middle, where the 16 columns meet
                // in one point.
                var (y, x) = MathF.SinCos(u * MathF.Tau);
                return on(x * rim * (1 - v), y * rim * (1 - v)) + towards * lift;
            }, colour), 80);
        const float size = 0.74f;   // as much of the disc as a square fills
        // The scale shrinks places and brush widths alike: a point at 0.90, -0.72 lands at 0.67,
        // -0.53, which is 0.85 from the middle and so inside the pale disc's 0.92.
        Brush(m, strokes, (x, y) => on(x * size, y * size) + towards * 0.44f, Stuff.Cloth, Ink);
    }

    /// <summary>The strokes alone.</summary>
    public static void Brush(Part m, Vector3[][] strokes, Func<float, float, Vector3> on, Stuff stuff, Vector3 ink)
    {
        // One strip for each stroke, with a column between neighbouring points. A stroke needs two
        // points or more, and the points before and after any of its points must differ in x or y,
        // or there is no direction to set the brush across.
        foreach (var stroke in strokes)
            m.Add(stuff, Shapes.Sheet(stroke.Length - 1, 1, (u, v) =>
            {
                // Rounded, not cut off, since u times the number of columns may come out a hair
                // below the whole number that is meant.
                int i = (int)MathF.Round(u * (stroke.Length - 1));
                // The direction comes from the neighbours on both sides, which mitres the bends.
                // At the ends the missing neighbour is replaced by the point itself.
                Vector3 at = stroke[i], along = stroke[Math.Min(i + 1, stroke.Length - 1)] - stroke[Math.Max(i - 1, 0)];
                // Across the direction, to one edge at v 0 and the other at v 1. In the middle of
                // the first stroke of Tea the direction is 1.76, 0.06, so the edges lie almost
                // straight above and below, 0.05 away. The jug's body uses the same rule: its
                // points run straight down, so their widths trace its outline.
                var side = Vector2.Normalize(new(-along.Y, along.X)) * (v * 2 - 1) * at.Z;
                return on(at.X + side.X, at.Y + side.Y);
            }, ink), 80);
    }
}
