/*
 * Paints the trophies that monsters leave and lists them as icon tiles. Each entry of Parts holds
 * a name, a ground colour and a drawing built from a few solids, with engraving, glow or glints on
 * top, and All turns the entries into tiles in the same order. Within a drawing later calls cover
 * earlier ones, so roots and joints are painted before the piece that hides them.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>What single kinds of monsters leave of themselves.</summary>
static class Remains
{
    /// <summary>
    /// Each with expression yields a changed copy of the dyed material, so grain can be set here
    /// without touching what other drawings use.
    /// </summary>
    static readonly Material Fur = Mat.Dyed(0xb07a4c, 0.15f) with { Grain = 3, GrainSize = new(2.5f, 5) },
        Grey = Mat.Dyed(0x8c8a86, 0.3f) with { Grain = 2 };

    /// <summary>
    /// The name ends the icon's path after "remains_", so no two entries may share one. To add a
    /// trophy, add an entry; All needs no change.
    /// </summary>
    static readonly (string Name, uint Ground, Action<Art> Draw)[] Parts =
    [
        ("wing", 0x2c3850, a => a.Put(Marks.Wing, Mat.Dyed(0x6a5a78, 0.3f) with { Grain = 2, GrainSize = new(14, 3) }, 50, 50, 1, -8, Edge.Ridge, 5)),
        ("scarf", 0x3c2c2c, a => a.Solid(Stroke(16, 20, 6, 20, 22, 60, 16, 84, 36, 62, 58, 36, 74, 26, 98), Mat.Dyed(0xb02c34, 0.15f) with
        {
            Grain = 4, Weave = Weave.Folds, GrainSize = new(7, 9)
        }, Edge.Puff, 10, 1.2f).Solid(Stroke(12, 15, 5, 66, 54, 82, 72, 88, 98), Mat.Dyed(0x8a2028, 0.15f), Edge.Puff, 8, 1.1f)),
        ("silk", 0x2c3c44, a =>
        {
            a.Solid(Oval(50, 50, 34, 42), Mat.Dyed(0xf0ece0, 0.7f) with { Sharp = 24 }, Edge.Puff, 18, 1.2f);
            // One sagging curve, turned in steps of 18 degrees from -38 to 34, gives five threads
            // that cross as if wound around the cocoon.
            foreach (float turn in new[] { -38f, -20, -2, 16, 34 }) a.Stroke(Svg("M14 40 C34 54 66 54 86 40").Turned(turn), 0x9a9c98, 2.2f, 0.7f);
            // The loose end starts on the cocoon's lower right and runs off to the edge of the
            // tile.
            a.Stroke(Svg("M74 84 C86 94 92 88 100 98"), 0xf4f0e4, 3);
        }),
        ("pollen", 0x34442c, a =>
        {
            // Six petals at steps of 60 degrees close the full circle. Each is drawn above the
            // middle and then turned about it.
            for (int i = 0; i < 6; i++)
                a.Solid(Oval(50, 22, 13, 24).Turned(60 * i), Mat.Dyed(0xd070b0, 0.4f), Edge.Round, 6, 1);
            // The petals reach inward to about 4 units from the middle, so the disc of radius 18
            // must follow them to cover their inner ends.
            a.Glow(50, 50, 34, 0xffe060, 0.9f)
                .Solid(Disc(50, 50, 18), Mat.Dyed(0xf0c030, 0.4f) with { Grain = 4, GrainSize = new(2, 2) }, Edge.Puff, 9, 1);
            foreach (var (x, y) in new[] { (18f, 14f), (86, 24), (78, 88), (12, 78) }) a.Glint(x, y, 9, 0xffe060);
        }),
        ("eye", 0x402c34, a => a.Solid(Disc(50, 50, 44), Mat.Dyed(0xf0e8dc, 1) with { Sharp = 30 }, Edge.Puff, 20, 1.2f)
            .Stroke(Svg("M10 62 C20 58 26 60 32 56 M90 40 C80 42 76 38 70 42 M62 92 C62 82 58 80 60 72"), 0xc03028, 2, 0.6f)
            .Solid(Disc(50, 50, 21), Mat.Dyed(0x48b0a0, 1), Edge.Round, 8, 1).Fill(Oval(50, 50, 6, 15), 0x080408).Fill(Disc(42, 41, 5), 0xffffff)),
        ("scale", 0x1c4048, a =>
        {
            // Listed from back to front: the last scale, lowest and brightest, overlaps the other
            // two.
            foreach (var (x, y, c) in new[] { (68f, 34f, 0x2c7c9cu), (32, 42, 0x3490a0u), (54, 64, 0x48b8b0u) })
                a.Solid(Twin("M49.8 6 C76 10 92 34 84 64 C78 84 62 94 49.8 98 Z").At(x, y, 0.62f), Mat.Dyed(c, 1) with { Sharp = 28 },
                    Edge.Puff, 12, 1.3f);
        }),
        ("sting", 0x44381c, a => a.Solid(Stroke(22, 17, 12, 12, 88, 34, 88, 58, 74), Mat.Dyed(0x8a5020, 0.8f), Edge.Puff, 10, 1.2f)
            .Solid(Stroke(19, 15, 1, 58, 76, 86, 48, 66, 4), Mat.Dyed(0xc07828, 0.9f) with { Sharp = 26 }, Edge.Puff, 9, 1.2f)
            .Glow(66, 8, 18, 0x80ff40, 1).Fill(Marks.Drop.At(76, 18, 0.16f), 0xa0ff50)),
        ("shell", 0x3c3424, a =>
        {
            a.Solid(Twin("M49.8 4 C82 8 98 40 92 70 C86 92 66 98 49.8 98 Z"), Mat.Dyed(0x9a6a28, 1) with { Sharp = 26 }, Edge.Puff, 20, 1.3f);
            // A seam down the middle and two sagging ribs divide the shell into plates. They are
            // engraved after the solid, which would otherwise cover them.
            a.Engrave(Svg("M50 6 L50 98 M12 36 C34 46 66 46 88 36 M8 64 C32 74 68 74 92 64"), 2.6f);
        }),
        ("tusk", 0x2c3c30, a => a.Solid(Stroke(17, 14, 1, 20, 88, 64, 88, 88, 8), Mat.Bone, Edge.Puff, 12, 1.2f)
            .Solid(Stroke(13, 10, 1, 14, 62, 44, 58, 56, 10), Mat.Bone, Edge.Puff, 9, 1.2f)),
        ("mane", 0x48281c, a =>
        {
            // Seven strands in two alternating colours. Roots are 9 units apart, middles 13 and
            // tips 12, so the hair fans out: the first strand runs through x 20, 8 and 22, the
            // last through 74, 86 and 94.
            for (int i = 0; i < 7; i++)
                a.Solid(Stroke(9, 11, 1, 20 + 9 * i, 22, 8 + 13 * i, 54, 22 + 12 * i, 100), Mat.Dyed(i % 2 == 0 ? 0xc86020u : 0x8a3a14u, 0.3f),
                    Edge.Round, 5, 0.9f);
            // The strap spans y 12 to 28 and is painted last, which hides the roots at y 22.
            a.Solid(Box(12, 12, 76, 16, 7), Mat.Leather.Edged(Mat.Brass, 4), Edge.Round, 6, 1.2f);
        }),
        ("horn", 0x342c3c, a =>
        {
            // The first three numbers are the widths at start, middle and end, so the horn narrows
            // from 21 to 1 at its tip.
            a.Solid(Stroke(21, 17, 1, 18, 84, 66, 84, 84, 4), Mat.Dyed(0x5a4838, 0.9f) with { Sharp = 22 }, Edge.Puff, 13, 1.3f);
            // The grooves start at x 34, 50, 62 and 68; their gaps of 16, 12 and 6 shrink toward
            // the tip, as the horn does.
            a.Engrave(Svg("M34 66 L38 100 M50 62 L58 96 M62 54 L78 82 M68 42 L90 60"), 2.8f);
        }),
        ("bone", 0x33383e, a => a.Placed(50, 50, 45, 1, () => a.Solid(Box(42, 18, 16, 64, 5).And(Disc(39, 16, 13)).And(Disc(61, 16, 13))
            .And(Disc(39, 84, 13)).And(Disc(61, 84, 13)), Mat.Bone, Edge.Puff, 8, 1.3f))),
        ("shard", 0x2c2e34, a => a.Gem([new(48, 2), new(78, 22), new(70, 66), new(44, 96), new(20, 60), new(24, 24)], 0.5f, 0x98a0a8, 1.4f)
            .Gem([new(80, 58), new(98, 72), new(88, 96), new(68, 92), new(66, 74)], 0.5f, 0x7c848e, 1.2f)),
        ("ash", 0x302834, a => a.Glow(50, 40, 46, 0x8060ff, 0.7f).Put(Marks.Flame, Mat.Dyed(0x9080e0, 0.3f), 50, 38, 0.62f, 0, Edge.Puff, 7)
            .Solid(Soft(4, 92, 22, 72, 50, 58, 78, 72, 96, 92, 50, 99), Grey, Edge.Puff, 12, 1.2f)),
        ("bracelet", 0x3c3020, a => a.Solid(Ring(50, 54, 42, 27), Mat.Bronze, Edge.Round, 7, 1.3f).Bead(50, 18, 12, 0x30a0c0, Mat.Gold)
            .Bead(18, 36, 6, 0xd04030, Mat.Gold).Bead(82, 36, 6, 0xd04030, Mat.Gold)),
        ("fur", 0x2c4050, a =>
            a.Solid(Soft(14, 16, 34, 8, 50, 18, 66, 8, 86, 16, 78, 40, 96, 66, 76, 92, 58, 80, 50, 98, 42, 80, 24, 92, 4, 66, 22, 40),
            Mat.Dyed(0xd8dce4, 0.1f) with { Grain = 4, GrainSize = new(2, 6) }, Edge.Puff, 12, 1.2f)),
        ("tail", 0x3c3a28, a => a.Solid(Stroke(5, 22, 8, 16, 90, 66, 80, 70, 34, 84, 6), Fur, Edge.Puff, 13, 1.2f)
            .Solid(Stroke(14, 13, 1, 73, 34, 78, 20, 90, 0), Mat.Dyed(0xfff4e4, 0.1f) with { Grain = 3, GrainSize = new(2, 5) }, Edge.Puff, 8, 0.6f)),
    ];

    /// <summary>
    /// Select is lazy, so the tiles are built while the caller walks through them, and built again
    /// on a second walk.
    /// </summary>
    public static IEnumerable<Icon> All() => Parts.Select(part => Icon.Tile("item/etc/remains_" + part.Name, part.Ground, part.Draw));
}
