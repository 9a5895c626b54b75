/*
 * Paints potion bottles and pills in five sizes and lists them as icon tiles. All goes through
 * sizes 1 to 5 and gives each one three drinks, which differ in ground, colour and mark, and one
 * set of pills. Flask is also the bottle for other goods, so a change to it shows there too.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>What is drunk and swallowed.</summary>
static class Potions
{
    // Five sizes of glass: vial, flask, cone, jar, decanter.
    static readonly string[] Glasses =
    [
        "M49.8 22 L58 22 L58 34 C64 38 66 44 66 52 L66 84 C66 92 60 96 49.8 96 Z",
        "M49.8 24 L57 24 L57 44 C70 48 78 58 78 70 C78 88 66 96 49.8 96 Z",
        "M49.8 20 L58 20 L58 40 L86 84 C89 92 84 96 76 96 L49.8 96 Z",
        "M49.8 20 L60 20 L60 30 C80 34 90 46 90 62 C90 84 72 97 49.8 97 Z",
        "M49.8 16 L59 16 L61 32 C84 30 98 44 92 60 C88 72 74 76 72 84 C74 92 70 98 49.8 98 Z",
    ];

    /// <summary>
    /// Size must be 1 to 5, as it picks the outline at size - 1; any other value throws. The scale
    /// rises from 0.88 to 1.04.
    /// </summary>
    public static void Flask(Art a, int size, uint colour, SKPath mark) => a.Placed(50, 50, size == 1 ? 14 : 0, 0.84f + 0.04f * size, () =>
    {
        // The outlines hold only the right half, and Twin adds the left. They start at 49.8
        // instead of 50 so that the halves overlap without a seam.
        var body = Twin(Glasses[size - 1]);
        if (size == 5) foreach (int s in new[] { -1, 1 })
            a.Solid(Stroke(6, 8, 3, 50 + s * 8, 18, 50 + s * 34, 10, 50 + s * 42, 28, 50 + s * 34, 40), Mat.Brass, Edge.Round, 3);
        a.Solid(body, Mat.Dyed(0x9ab8c8, 0.6f), Edge.Round, 4, 1.4f);
        // The liquid is the glass itself, shrunk to leave a rim and cut off above a wavy line near
        // y 45 to 52. A new outline therefore needs no liquid of its own.
        var full = body.Scaled(0.9f, 50, 56).Less(Svg("M0 0 L100 0 L100 45 C60 52 30 42 0 48 Z"));
        a.Solid(full, Mat.Dyed(colour, 1) with { Sharp = 30, Fall = -0.35f }, Edge.Puff, 15, 0.5f).Glow(54, 84, 26, colour, 0.7f);
        // The cone is widest near the bottom, so its mark sits lower.
        a.Mark(mark, 50, size == 1 ? 70 : size == 3 ? 76 : 69, size == 1 ? 0.24f : 0.28f + 0.02f * size, 0xfffbe8);
        a.Fill(Stroke(1, 6, 1, size == 1 ? 40 : 32, 80, size == 1 ? 38 : 26, 68, size == 1 ? 40 : 34, 52), 0xffffff, 0.7f);
        a.Solid(Box(38, 15, 24, 8, 3), size > 3 ? Mat.Brass : Mat.Silver, Edge.Round, 3);
        if (size < 4) a.Solid(Twin("M49.8 2 L57 3 L56 16 L49.8 16 Z"), Mat.Wood, Edge.Round, 3);
        else a.Solid(size == 4 ? Disc(50, 8, 9) : Marks.Crown.At(50, 6, 0.32f), Mat.Brass, Edge.Round, 5);
        if (size > 1) a.Solid(Svg("M36 31 L64 31 L65 38 L35 38 Z"), size > 3 ? Mat.Brass : Mat.Leather, Edge.Round, 2);
    });

    /// <summary>Pills: one to three, a box, a jade casket.</summary>
    static void Pills(Art a, int size)
    {
        var pill = Mat.Dyed(0x58c04c, 0.9f) with { Sharp = 26 };
        // The box is painted in two layers: this back, then the pills, then a front from y 52 that
        // hides their lower parts.
        if (size > 3)
            a.Solid(Svg("M6 48 L94 48 L88 96 L12 96 Z"), size == 4 ? Mat.Dyed(0x9a3024, 0.5f).Edged(Mat.Gold, 5) : Mat.Jade.Edged(Mat.Gold, 7),
                Edge.Round, 5, 1.2f);
        (float X, float Y, float R)[] at = size switch
        {
            1 => [(50, 54, 28)],
            2 => [(34, 60, 23), (68, 46, 21)],
            3 => [(30, 66, 21), (70, 66, 21), (50, 34, 21)],
            _ => [(24, 42, 18), (50, 32, 20), (76, 42, 18)]
        };
        foreach (var (x, y, r) in at) a.Solid(Disc(x, y, r), pill, Edge.Puff, r * 0.6f, 1.2f).Mark(Marks.Leaf, x, y, r / 70, 0xf0ffd0);
        if (size > 3)
            a.Solid(Svg("M8 52 L92 52 L87 96 L13 96 Z"), size == 4 ? Mat.Dyed(0x9a3024, 0.5f).Edged(Mat.Gold, 4) : Mat.Jade.Edged(Mat.Gold, 6),
                Edge.Round, 5, 1.2f).Mark(Marks.Leaf, 50, 74, 0.3f, 0xffe8a0);
    }

    public static IEnumerable<Icon> All()
    {
        (string, uint, uint, SKPath)[] drinks =
        [
            ("hp_potion", 0x4c3c2c, 0xe02020, Marks.Heart), ("mp_potion", 0x343c4c, 0x2060f0, Marks.Drop),
            ("all_potion", 0x2c3c34, 0xa030e0, Marks.Sun)
        ];
        for (int n = 1; n <= 5; n++)
        {
            // Captured late, n would be 6 and pick a sixth glass that does not exist. The foreach
            // variables are new in each pass and need no copy.
            int size = n;
            foreach (var (name, ground, colour, mark) in drinks)
                yield return Icon.Tile($"item/etc/{name}_0{n}", ground, a => Flask(a, size, colour, mark));
            yield return Icon.Tile($"item/etc/cure_all_0{n}", 0x3c3028, a => Pills(a, size));
        }
    }
}
