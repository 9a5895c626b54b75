/*
 * Draws four market stalls that share one wooden counter and differ in the creature's head above
 * it. Kinds holds a row per stall: the end of its icon name, two colours and an action that paints
 * the head. All turns the rows into tiles, painting the counter first and then calling the row's
 * action. Later shapes cover earlier ones, so the order of calls in a drawing decides what is
 * seen.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>The stalls with a creature for a roof: its head over a small counter.</summary>
static class Booths
{
    static readonly (string Name, uint Ground, uint Cloth, Action<Art> Head)[] Kinds =
    [
        ("mangyang", 0x34482c, 0x5c8a3c, a =>
        {
            a.Solid(Soft(8, 40, 14, 14, 34, 4, 50, 8, 66, 4, 86, 14, 92, 40, 70, 50, 30, 50), Mat.Dyed(0xf4ead6, 0.1f) with { Grain = 4 },
                Edge.Puff, 12, 1.2f);
            // Side is -1 or 1 and mirrors the horn about x 50: its root lies at x 36 or 64.
            foreach (int side in new[] { -1, 1 })
                a.Solid(Stroke(11, 10, 2, 50 + side * 14, 20, 50 + side * 34, 14, 50 + side * 44, 32, 50 + side * 34, 48, 50 + side * 24, 36),
                    Mat.Dyed(0xd8a850, 0.5f), Edge.Round, 6, 1.2f);
            a.Solid(Soft(32, 20, 50, 14, 68, 20, 64, 48, 50, 62, 36, 48), Mat.Dyed(0x7a5640, 0.2f), Edge.Puff, 10, 1.2f);
            Eyes(a, 11, 32, 5, 0xe8b040);
        }),
        ("bigeye", 0x2c2444, 0x5c3a86,
            a => a.Solid(Soft(2, 40, 16, 14, 50, -2, 84, 14, 98, 40, 76, 56, 24, 56), Mat.Dyed(0x6a3e9c, 0.5f), Edge.Puff, 13, 1.2f)
            .Solid(Disc(50, 30, 25), Mat.Dyed(0xfaf2ec, 0.8f), Edge.Puff, 12, 1)
                .Solid(Disc(50, 32, 13), Mat.Dyed(0xe8a818, 0.6f), Edge.Round, 3, 0.6f)
            .Fill(Disc(50, 32, 6.5f), 0x140c10)),
        ("earth", 0x343830, 0x8a5a34, a =>
        {
            // Trunk and leaves come before the boulder, which then hides the foot of the trunk at
            // y 14.
            a.Solid(Svg("M50 14 L47 -4 L53 -4 Z"), Mat.Wood, Edge.Round, 3)
                .Solid(Disc(42, -2, 9).And(Disc(56, -4, 10)), Mat.Dyed(0x6e9c38, 0.1f), Edge.Puff, 6, 1);
            a.Solid(Soft(4, 44, 12, 22, 30, 16, 36, 8, 64, 8, 70, 16, 88, 22, 96, 44, 74, 56, 26, 56), Mat.Dyed(0x9c8c78, 0.1f) with { Grain = 5 },
                Edge.Ridge, 10, 1.3f)
                .Solid(Soft(26, 14, 50, 4, 74, 14, 66, 20, 34, 20), Mat.Dyed(0x6e9440, 0.1f) with { Grain = 4 }, Edge.Puff, 6, 1);
            // The glows share the centres of the eyes below, 50 - 12 and 50 + 12 at y 34, so move
            // both together.
            a.Glow(38, 34, 14, 0x40d0ff, 0.8f).Glow(62, 34, 14, 0x40d0ff, 0.8f);
            Eyes(a, 12, 34, 6, 0xa0f0ff);
        }),
        ("ghoul", 0x3c2028, 0xc84860, a =>
        {
            foreach (int side in new[] { -1, 1 })
                a.Solid(Stroke(13, 11, 1, 50 + side * 22, 18, 50 + side * 40, 8, 50 + side * 42, -10), Mat.Bone, Edge.Round, 6, 1.2f);
            a.Solid(Soft(8, 30, 22, 10, 50, 6, 78, 10, 92, 30, 80, 54, 20, 54), Mat.Dyed(0xb43228, 0.5f), Edge.Puff, 12, 1.2f);
            Eyes(a, 17, 30, 8, 0xffdc50);
            // The tooth is drawn around x 0, so Moved can set it straight at x; its root at y 50
            // overlaps the jaw.
            foreach (int x in new[] { 26, 42, 58, 74 }) a.Solid(Svg("M-5 0 L5 0 L0 16 Z").Moved(x, 50), Mat.Bone, Edge.Ridge, 3, 0.8f);
        }),
    ];

    static void Eyes(Art a, float apart, float y, float r, uint colour)
    {
        // The gap is measured from the middle: apart 11 puts the eyes at x 39 and 61. The pupil
        // scales with the eye.
        foreach (int side in new[] { -1, 1 })
            a.Solid(Disc(50 + side * apart, y, r), Mat.Dyed(colour, 0.8f), Edge.Round, 3, 0.6f).Fill(Disc(50 + side * apart, y, r * 0.45f), 0x180c08);
    }

    /// <summary>
    /// The row's name ends the icon name, as in item/etc/stall_booth_bigeye. Goods uses the same
    /// prefix for stall_booth_wood, so that ending is taken.
    /// </summary>
    public static IEnumerable<Icon> All() => Kinds.Select(booth => Icon.Tile("item/etc/stall_booth_" + booth.Name, booth.Ground, a =>
    {
        // The board at y 70 to 80 laps over the cloth that starts at y 76, and the wares stand on
        // it.
        a.Solid(Box(12, 40, 8, 60), Mat.Wood, Edge.Round, 3).Solid(Box(80, 40, 8, 60), Mat.Wood, Edge.Round, 3)
            .Solid(Box(8, 76, 84, 24, 2), Mat.Dyed(booth.Cloth, 0.2f), Edge.Round, 4, 1).Solid(Box(4, 70, 92, 10, 2), Mat.Wood, Edge.Round, 4, 1.2f)
            .Solid(Disc(32, 65, 7), Mat.Dyed(0xf0a020, 0.8f), Edge.Puff, 5, 1).Put(Marks.Bag, Mat.Dyed(0x4c9048, 0.2f), 64, 62, 0.22f);
        // The head goes last, to cover the post tops at y 40.
        booth.Head(a);
    }));
}
