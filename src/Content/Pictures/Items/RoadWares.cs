/*
 * Draws the picture tiles for trade goods, twenty-five entries in five groups. Each row of the
 * Wares table pairs a name and a ground colour with a lambda that paints the ware on an Art, and
 * All turns the rows into icons. Heap, Bowl and Stone hold the shapes that several lambdas can
 * share. The lambdas paint from back to front, so a call placed later covers what came before, and
 * the order of the calls is part of each picture. Coordinates are laid out on a field of about 100
 * by 100 units.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>What traders carry from the towns and the inns of the road.</summary>
static class RoadWares
{
    /// <summary>
    /// Draws one oval for each place in the given order, so later ones overlap earlier ones, and no
    /// places draw nothing. The height and the edge follow r: 15 gives 15 by 13.5 with an edge of
    /// 9.
    /// </summary>
    static void Heap(Art a, uint colour, float gloss, float r, params (float X, float Y)[] places)
    {
        foreach (var (x, y) in places) a.Solid(Oval(x, y, r, r * 0.9f), Mat.Dyed(colour, gloss), Edge.Puff, r * 0.6f, 1.1f);
    }

    /// <summary>A shallow basket or bowl in front of its contents.</summary>
    static void Bowl(Art a, Material stuff) => a.Solid(Svg("M2 56 L98 56 C96 82 78 96 50 96 C22 96 4 82 2 56 Z"), stuff, Edge.Puff, 12, 1.2f)
        .Solid(Box(-2, 52, 104, 10, 5), stuff, Edge.Round, 5, 1);

    /// <summary>
    /// A block with seven corners, shared by the two jades and the amber, which differ only in
    /// material and shine. The engraved creases run from (46, 44) to five of the corners and repeat
    /// their coordinates, so moving such a corner means changing both paths.
    /// </summary>
    static void Stone(Art a, Material stuff, uint shine) =>
        a.Solid(Poly(new(14, 58), new(26, 22), new(54, 8), new(84, 26), new(92, 60), new(66, 92), new(30, 88)), stuff, Edge.Flat, 16, 1.3f)
        .Engrave(Svg("M26 22 L46 44 L54 8 M46 44 L84 26 M46 44 L30 88 M46 44 L92 60"), 1.6f, 0.5f).Glint(38, 28, 18, shine);

    /// <summary>
    /// Read only when a lambda in Wares runs, so its place before the table is not needed for
    /// initialisation.
    /// </summary>
    static readonly Material Basket = Mat.Dyed(0xb07a3c, 0.1f) with { Grain = 3, Weave = Weave.Quilt, GrainSize = new(9, 7) };

    /// <summary>
    /// Name is the last part of the icon's path, so renaming a row changes the key under which the
    /// picture is found.
    /// </summary>
    static readonly (string Name, uint Ground, Action<Art> Draw)[] Wares =
    [
        // Đôn Hoàng: dried apricots, lake salt, a skin drum, a cave painting, camel bells
        ("trade_wc_01", 0x503020, a =>
        {
            // The lowest fruits lie at y 46 and reach down to 59.5. The bowl's rim covers 52 to
            // 62, so they seem to sit inside it, but only because Bowl is called after Heap.
            Heap(a, 0xf09028, 0.4f, 15, (20, 46), (80, 46), (34, 28), (66, 28), (50, 14), (50, 42));
            Bowl(a, Basket);
        }),
        ("trade_wc_02", 0x24405c, a =>
        {
            // The two small crystals come first and the large one last, in front. Outline and
            // creases take the same At, which keeps them together, and the edge shrinks with s: 14
            // * 0.5 gives 7.
            foreach (var (x, y, s) in new[] { (26f, 66f, 0.5f), (76, 70, 0.46f), (50, 46, 0.8f) })
                a.Solid(Svg("M50 0 L84 22 L84 76 L50 98 L16 76 L16 22 Z").At(x, y, s), Mat.Porcelain, Edge.Ridge, 14 * s, 1.2f)
                    .Engrave(Svg("M16 22 L50 44 L84 22 M50 44 L50 98").At(x, y, s), 1.6f, 0.5f);
            a.Glint(40, 26, 16);
        }),
        ("trade_wc_03", 0x4c2420, a =>
        {
            // The paper skin is smaller than the brass oval beneath it (40 by 14 against 47 by
            // 19), and the difference stays visible as the hoop.
            a.Solid(Svg("M6 26 L94 26 L82 92 C66 100 34 100 18 92 Z"), Mat.Dyed(0xc03028, 0.4f), Edge.Puff, 14, 1.2f)
                .Stroke(Svg("M8 36 L24 90 L38 38 L50 94 L62 38 L76 90 L92 36"), 0xf0d8a0, 3.4f)
                .Solid(Oval(50, 26, 47, 19), Mat.Brass, Edge.Round, 4, 1.1f).Solid(Oval(50, 25, 40, 14), Mat.Paper, Edge.Round, 4);
        }),
        ("trade_wc_04", 0x2c4a44, a =>
        {
            // The panel starts 10 units inside the wooden board on each side, which leaves the
            // board showing as a frame.
            a.Solid(Box(8, 8, 84, 84, 3), Mat.Wood, Edge.Round, 7, 1.2f).Solid(Box(18, 18, 64, 64), Mat.Dyed(0xd8b078, 0.1f, 0.6f), Edge.Flat, 2)
                .Fill(Disc(50, 42, 19), 0x3c9488).Put(Marks.Lotus, Mat.Dyed(0xc84830, 0.2f), 50, 62, 0.44f).Fill(Disc(50, 36, 8), 0xf4e4c0);
        }),
        ("trade_wc_05", 0x34344c, a =>
        {
            // The clapper reaches from y 83 to 101 and is drawn before the bell, whose body ends
            // at 88, so only its lower part shows.
            a.Solid(Stroke(7, 8, 7, 30, -6, 50, 20, 70, -6), Mat.Cloth, Edge.Round, 4, 1.1f).Solid(Disc(50, 92, 9), Mat.Iron, Edge.Puff, 6, 1.1f)
                .Solid(Twin("M49.8 14 C68 14 72 30 74 50 C76 68 84 76 90 86 L49.8 88 Z"), Mat.Brass, Edge.Puff, 16, 1.3f)
                .Engrave(Svg("M28 44 C42 48 58 48 72 44 M20 72 C40 78 60 78 80 72"), 2.6f).Glint(38, 34, 16);
        }),

        // Hòa Điền: walnuts, a carpet, white jade, black jade, pomegranates
        ("trade_kt_01", 0x3c4428, a =>
        {
            // Only the grooves take the angle t; the shell stays upright.
            foreach (var (x, y, t) in new[] { (30f, 66f, -16f), (72, 68, 20), (52, 32, 4) })
                a.Solid(Oval(x, y, 25, 28), Mat.Dyed(0xa87038, 0.2f, 2.4f), Edge.Puff, 15, 1.2f)
                    .Engrave(Svg("M50 22 C46 40 54 60 50 78 M34 34 C40 44 34 56 40 66 M66 34 C60 44 66 56 60 66").At(x, y, 0.9f, t), 2.4f);
        }),
        ("trade_kt_02", 0x283c50, a =>
        {
            a.Solid(Svg("M28 10 L96 22 L92 88 L22 76 Z"), Mat.Dyed(0xa82834, 0.05f, 0.9f), Edge.Flat, 3, 1.2f)
                .Stroke(Svg("M36 20 L88 29 L85 78 L31 68 Z"), 0xf0c860, 3.6f).Put(Marks.Star, Mat.Dyed(0xf0c860), 60, 49, 0.36f, 8);
            // Eight fringe threads from y 26 to 82, which keeps them within the carpet's right
            // edge, from 22 to 88.
            for (int i = 0; i < 8; i++) a.Stroke(Svg("M95 0 L101 1").Moved(0, 26 + i * 8), 0xf4e8c8, 2.4f);
            // The rolled end comes last because it has to hide the carpet's left edge.
            a.Solid(Svg("M20 8 C30 4 36 8 35 16 L28 78 C24 88 10 84 12 74 Z"), Mat.Dyed(0x2c5888, 0.05f, 0.9f), Edge.Round, 9, 1.2f);
        }),
        ("trade_kt_03", 0x2c4c3c, a => Stone(a, new(0x5c7a68, 0xd4e8d8, 0xffffff) { Gloss = 0.9f, Sharp = 26 }, 0xffffff)),
        ("trade_kt_04", 0x5a4c30, a => Stone(a, new(0x04100c, 0x1c4034, 0x88d8b0) { Gloss = 0.9f, Sharp = 26 }, 0xa0ffd8)),
        ("trade_kt_05", 0x34502c, a =>
        {
            // The crown is drawn before its fruit so that the disc hides its foot. The second
            // fruit is the one in front.
            foreach (var (x, y, s) in new[] { (66f, 40f, 0.66f), (38, 60, 0.8f) })
                a.Solid(Svg("M38 0 L46 12 L50 2 L54 12 L62 0 L64 22 L36 22 Z").At(x, y, s), Mat.Dyed(0xc83828, 0.4f), Edge.Round, 3, 1)
                    .Solid(Disc(x, y + 6 * s, 42 * s), Mat.Dyed(0xd02c38, 0.8f), Edge.Puff, 24 * s, 1.2f);
            // The opened flesh and the seeds below have fixed coordinates on the front fruit, a
            // disc around (38, 64.8) with radius 33.6. If that fruit moves, they must move too.
            a.Fill(Soft(26, 54, 46, 48, 56, 64, 46, 82, 28, 78), 0xffe8c0);
            foreach (var (x, y) in new[] { (34f, 60f), (45, 58), (32, 70), (43, 69), (50, 67), (39, 77) })
                a.Solid(Disc(x, y, 5), Mat.Dyed(0xb00830, 1), Edge.Puff, 4, 0.6f);
        }),

        // the desert: dates, camel wool, a rose of sand, amber, a figure from the sunken city
        ("trade_tk_01", 0x2c4840, a =>
        {
            // Each date turns about its own centre. The upright one in the middle is last and lies
            // on top, and the bowl then covers the lower ends.
            foreach (var (x, y, t) in new[] { (24f, 44f, -30f), (76, 44, 30), (40, 26, -12), (62, 24, 14), (50, 46, 0) })
                a.Solid(Oval(x, y, 11, 19).Turned(t, x, y), Mat.Dyed(0x8a4820, 0.7f), Edge.Puff, 8, 1.2f);
            Bowl(a, Basket);
        }),
        ("trade_tk_02", 0x344868, a =>
        {
            a.Solid(Disc(50, 50, 43), Mat.Dyed(0xd8b080, 0.05f, 2), Edge.Puff, 22, 1.2f)
                .Engrave(Svg("M14 30 C40 20 70 34 90 62 M10 46 C36 36 64 50 80 80 M12 64 C30 56 50 64 62 90 "
                    + "M34 10 C24 40 30 70 50 92 M54 8 C42 38 48 70 68 88 "
                    + "M74 16 C62 38 66 62 84 72"), 2.4f)
                .Stroke(Svg("M84 76 C100 88 84 102 62 96"), 0xe8c898, 4);
        }),
        ("trade_tk_03", 0x3c3058, a =>
        {
            // The smallest petal comes last and forms the heart of the rose over the five outer
            // ones.
            foreach (var (x, y, r, t) in new[] { (30f, 40f, 27f, -50f), (70, 38, 27, 48), (50, 28, 26, 4), (34, 64, 26, 30), (68, 64, 26, -34),
                (50, 54, 22, 12) })
                a.Solid(Oval(x, y, r, r * 0.52f).Turned(t, x, y), Mat.Dyed(0xe0a078, 0.3f, 1.4f), Edge.Ridge, 9, 1.2f);
        }),
        ("trade_tk_04", 0x28484c, a => Stone(a, new(0x7c3008, 0xf09820, 0xffe890) { Gloss = 0.9f, Sharp = 26 }, 0xfff0b0)),
        ("trade_tk_05", 0x54283c, a =>
        {
            a.Solid(Svg("M30 96 L34 56 C24 54 18 46 20 36 L32 40 L40 44 L60 44 L68 40 L80 36 C82 46 76 54 66 56 L70 96 Z"), Mat.Brass,
                Edge.Puff, 10, 1.3f)
                .Solid(Disc(50, 28, 17), Mat.Brass, Edge.Puff, 10, 1.2f)
                    .Solid(Svg("M32 18 L36 2 L44 10 L50 0 L56 10 L64 2 L68 18 Z"), Mat.Gold, Edge.Round, 3, 1)
                .Fill(Disc(44, 28, 2.6f), 0x283838).Fill(Disc(56, 28, 2.6f), 0x283838)
                    .Engrave(Svg("M44 36 L56 36 M36 66 L64 66 M35 76 L65 76"), 2.2f);
        }),

        // Samarkand: honey melons, saffron, blue tiles, turquoises, a star clock
        ("trade_ca_01", 0x4c3c54, a =>
        {
            // The whole melon comes first, then the cut slice in front of it; the green edging of
            // the slice serves as its rind.
            a.Solid(Oval(54, 42, 44, 36), Mat.Dyed(0xf0c838, 0.5f, 1), Edge.Puff, 24, 1.2f)
                .Engrave(Svg("M14 34 C40 24 70 24 94 34 M12 46 C40 42 70 42 96 46 M20 60 C42 60 68 60 90 58"), 2).Solid(
                Svg("M-2 62 C20 96 62 108 94 76 C76 80 24 82 -2 62 Z"), Mat.Dyed(0xf8e4a0, 0.4f).Edged(Mat.Dyed(0x78a038), 4), Edge.Round, 5, 1.2f);
        }),
        ("trade_ca_02", 0x3c2850, a =>
        {
            // The mound ends at y 62, below the top of the bowl's rim at 52, so the bowl drawn
            // last hides its flat base.
            a.Solid(Svg("M10 62 C26 18 74 18 90 62 Z"), Mat.Dyed(0xe84818, 0.1f, 4), Edge.Puff, 16, 1.1f);
            foreach (var (x, t) in new[] { (30f, -30f), (46, -8), (62, 14), (74, 36) })
                a.Stroke(Svg("M50 60 C46 44 54 36 50 20").At(x, 34, 0.8f, t), 0xffa030, 3);
            Bowl(a, Mat.Brass);
        }),
        ("trade_ca_03", 0x54402c, a =>
        {
            // Each tile is a square of 68 centred on (x, y). The second covers the first where
            // they meet, from x 30 to 72 and y 28 to 68.
            foreach (var (x, y, c) in new[] { (64f, 34f, 0x28a0a8u), (38, 62, 0x2858b8u) })
                a.Solid(Box(x - 34, y - 34, 68, 68, 4), Mat.Dyed(c, 0.9f).Edged(Mat.Porcelain, 4), Edge.Round, 5, 1.3f)
                    .Put(Shapes.Star(50, 50, 8, 50, 32), Mat.Porcelain, x, y, 0.46f).Fill(Disc(x, y, 7), 0xf0b830);
        }),
        ("trade_ca_04", 0x50301c, a =>
        {
            // The wire goes first so that the stones cover it where they hang.
            a.Solid(Stroke(3, 4, 3, 6, 20, 24, 70, 50, 84, 76, 70, 94, 20), Mat.Silver, Edge.Round, 2, 1);
            foreach (var (x, y, r) in new[] { (12f, 36f, 10f), (26, 62, 13), (74, 62, 13), (88, 36, 10), (50, 76, 20) })
                a.Solid(Oval(x, y, r, r * 1.1f), Mat.Dyed(0x28b8c0, 0.8f, 0.6f).Edged(Mat.Silver, 3), Edge.Puff, r * 0.6f, 1.1f);
        }),
        ("trade_ca_05", 0x20304c, a =>
        {
            // The dark face has radius 32 on a brass disc of 43, leaving a rim of 11. The silver
            // hand is centred on (50, 56) and turns about that same point, and the gold hub is
            // drawn last to cover the pivot.
            a.Solid(Ring(50, 8, 10, 5), Mat.Brass, Edge.Round, 3).Solid(Disc(50, 56, 43), Mat.Brass, Edge.Round, 6, 1.3f)
                .Fill(Disc(50, 56, 32), 0x1c3058).Solid(Ring(56, 62, 20, 15), Mat.Gold, Edge.Round, 2, 0.8f).Put(Marks.Star, Mat.Gold, 36, 44, 0.2f)
                .Put(Marks.Moon, Mat.Silver, 64, 40, 0.18f).Solid(Box(47, 18, 6, 76, 3).Turned(32, 50, 56), Mat.Silver, Edge.Round, 2.4f, 1)
                .Solid(Disc(50, 56, 5), Mat.Gold, Edge.Round, 3, 0.8f);
        }),
    ];

    /// <summary>
    /// Select is lazy: Icon.Tile is called while the result is being enumerated, and again on each
    /// new enumeration.
    /// </summary>
    public static IEnumerable<Icon> All() => Wares.Select(w => Icon.Tile("item/etc/" + w.Name, w.Ground, w.Draw));
}
