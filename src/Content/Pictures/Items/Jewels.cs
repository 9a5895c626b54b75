/*
 * Paints rings, earrings and necklaces for two cultures in eight degrees. All maps a
 * "culture/kind" key to a painter, which takes the canvas and a Grade and picks shapes by Degree,
 * metals and colours from the grade. Coordinates lie in a square of about 100 units, and later
 * strokes cover earlier ones, so the order of calls inside a painter decides what lies in front.
 * Both earring painters hand their drawing to Pair, which runs it twice, while Loop strings the
 * beads of the Chinese necklace.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Rings, earrings and necklaces: China wears jade, cords and tassels, Europe chains and cut stones.</summary>
static class Jewels
{
    /// <summary>
    /// Zero in Stone stands for no stone, as in degrees 1 and 2, and is replaced by a dull
    /// grey-brown.
    /// </summary>
    static uint Light(Grade g) => g.Stone == 0 ? 0x9a9080 : g.Stone;

    /// <summary>
    /// Degrees 5 to 8 share the last arm: 5 to 7 take the grade's dye, 8 a near-white of its own.
    /// </summary>
    static Material Jade(Grade g) => g.Degree switch
    {
        1 => Mat.Bone,
        2 => Mat.Dyed(0xb06838, 0.7f),
        3 => Mat.Dyed(0x4898b8, 0.8f),
        4 => Mat.Jade,
        _ => Mat.Dyed(g.Degree == 8 ? 0xf4f0e0 : g.Dye, 0.9f)
    };

    /// <summary>
    /// Degree 1 is a bare band centred low, at y 62, so it is placed higher than the others, which
    /// carry something on top.
    /// </summary>
    static void EuropeRing(Art a, Grade g) => a.Placed(50, g.Degree == 1 ? 40 : 51, -10, 0.95f, () =>
    {
        int d = g.Degree;
        var metal = d < 5 ? g.Metal : g.Fitting;
        if (d > 3)
        {
            // Crests go down before the band and the setting, which then cover their roots.
            g.Crests(a, 66, 30, 52, 1.1f);
            if (d > 6) g.Crests(a, 60, 20, 22, 1);
        }
        // The inner radius shrinks by half a unit per degree: the band is 9.5 thick at degree 1
        // and 13 at degree 8.
        a.Solid(Ring(50, 62, 34, 34 - 9 - 0.5f * d).Scaled(1, 1.04f, 50, 62), metal, Edge.Round, 6, 1.2f);
        switch (d)
        {
            case 1:
                a.Engrave(Line(24, 46, 34, 56), 2).Engrave(Line(70, 80, 78, 72), 2);
                break;
            case 2:
                a.Solid(Oval(50, 26, 21, 15), metal, Edge.Round, 6, 1.2f).Engrave(Svg("M50 17 L50 35 M40 26 L60 26"), 3);
                break;
            case 3:
                a.Solid(Svg("M34 34 L66 34 L60 42 L40 42 Z"), metal, Edge.Round, 3).Bead(50, 24, 12, Light(g), metal);
                break;
            default:
                a.Solid(Twin("M49.8 40 C62 40 70 34 76 22 L49.8 18 Z"), metal, Edge.Round, 4, 1.1f);
                // Degrees 4 to 8 reach this arm; the last value serves degree 8 alone.
                int corners = d switch { 4 => 4, 5 => 6, 6 => 5, 7 => 3, _ => 8 };
                // The last angle sets where the first corner lies: -90 puts a corner on top, while
                // -45 with four corners and -67.5 with eight give a level upper edge.
                a.Gem(Corners(50, 16, corners, 17 + d * 0.6f, 16 + d * 0.6f, d == 4 ? -45 : d == 8 ? -67.5f : -90), 0.52f, Light(g), 1.4f);
                // 0xf4e8cc is the dye of degree 8 in Grade, too pale for these beads, so red takes
                // its place. The two values must change together.
                if (d > 4) foreach (int s in new[] { -1, 1 }) a.Bead(50 + s * 25, 36, 4.4f, g.Dye == 0xf4e8cc ? 0xff5060 : g.Dye, metal);
                a.Glint(42, 10, 12);
                break;
        }
    });

    static void ChinaRing(Art a, Grade g)
    {
        int d = g.Degree;
        if (d > 3) for (int i = 0; i < (d > 6 ? 8 : 4); i++)
        {
            // The angle t counts clockwise from the top and also turns the crest, so each one
            // points outward. At degree 4, i = 1 gives t = 90: the crest sits at (88, 52) and
            // points right.
            float t = i * (d > 6 ? 45 : 90), r = t * MathF.PI / 180;
            g.Crest(a, 50 + 38 * MathF.Sin(r), 52 - 38 * MathF.Cos(r), t, 0.62f);
        }
        a.Solid(Ring(50, 52, 41, 20), Jade(g).Edged(d == 1 ? null : g.Fitting, 2.4f + 0.35f * d), Edge.Round, 9, 1.3f);
        // Equal outer and inner radii leave no width, so this engraves a plain circle halfway
        // across the band.
        if (d < 4) a.Engrave(Ring(50, 52, 30, 30), 1.6f, 0.5f);
        if (d > 1) for (int i = 0; i < Math.Min(8, d); i++)
        {
            // Subtracting a quarter turn puts the first bead on top. Degree 4 gets beads at the
            // top, right, bottom and left, with i = 1 at (80, 52).
            float t = i * 6.2832f / Math.Min(8, d) - 1.571f;
            a.Solid(Disc(50 + 30 * MathF.Cos(t), 52 + 30 * MathF.Sin(t), d > 4 ? 5 : 4), d > 4 ? Mat.Dyed(Light(g), 1) : g.Fitting,
                Edge.Round, 4, 0.9f);
        }
        if (d > 5) a.Solid(Marks.Lotus.At(50, 18, 0.42f), g.Fitting, Edge.Round, 3, 1);
    }

    /// <summary>
    /// The action draws one earring around x 50. The copies stand 39 apart at a scale of 0.86, so
    /// pieces wider than about 45 of their own units can overlap, and the second lies over the
    /// first.
    /// </summary>
    static void Pair(Art a, Action one)
    {
        a.Placed(31, 46, -4, 0.86f, one);
        a.Placed(70, 54, 4, 0.86f, one);
    }

    // Nothing may stick out between the two: at 24 px they would grow together.
    static void EuropeEarring(Art a, Grade g) => Pair(a, () =>
    {
        int d = g.Degree;
        var metal = d < 5 ? g.Metal : g.Fitting;
        if (d < 3)
        {
            a.Solid(Ring(50, 40, 29, 18), metal, Edge.Round, 5, 1.3f);
            if (d == 2) a.Solid(Disc(50, 74, 12), metal, Edge.Round, 7, 1.2f);
            return;
        }
        a.Solid(Ring(50, 4, 14, 8), metal, Edge.Round, 3, 1.2f);
        float wide = 11 + d;
        // From degree 5 on the stone is a drop with fixed height, of which only the width grows
        // with the degree.
        a.Gem(d < 5 ? Corners(50, 68, d == 3 ? 4 : 6, wide, 26) : [
            new(50, 36), new(50 + wide, 64), new(50 + wide * 0.7f, 88), new(50, 102), new(50 - wide * 0.7f, 88), new(50 - wide, 64)
        ], 0.5f, Light(g), 1.4f);
        a.Solid(d switch
        {
            < 5 => Disc(50, 28, 13),
            5 => Marks.Leaf.At(50, 28, 0.42f, 45),
            6 => Marks.Lotus.At(50, 28, 0.5f),
            7 => Marks.Sun.At(50, 28, 0.46f),
            _ => Marks.Crown.At(50, 26, 0.5f)
        }, metal, Edge.Round, 5, 1.2f);
    });

    static void ChinaEarring(Art a, Grade g) => Pair(a, () =>
    {
        int d = g.Degree;
        var tassel = Mat.Dyed(d == 8 ? 0xc02430 : d == 1 ? 0x8a7a62 : g.Dye, 0.2f);
        a.Solid(Stroke(4, 5, 3, 42, 10, 50, -6, 58, 6, 50, 16), g.Fitting, Edge.Round, 3, 1.1f);
        // The tassel ends at 77.4 for degree 1 and at 101.2 for degree 8. It starts at y 50 and is
        // painted before the plaque, which hides its upper end.
        a.Solid(Stroke(8, 12 + d, 10 + d, 50, 52, 50, 72, 50, 74 + 3.4f * d), tassel, Edge.Round, 5, 1.1f);
        var plaque = d switch
        {
            1 or 3 => Ring(50, 34, 21, 7),
            2 => Box(30, 15, 40, 38, 6).Less(Disc(50, 34, 7)),
            4 => Poly(Corners(50, 34, 6, 24, 24)),
            5 => Disc(50, 34, 24),
            6 => Marks.Lotus.At(50, 34, 0.6f),
            7 => Marks.Sun.At(50, 34, 0.58f),
            _ => Poly(Corners(50, 34, 4, 30, 30))
        };
        a.Solid(plaque, Jade(g).Edged(d > 3 ? g.Fitting : null, 3.8f), Edge.Round, 6, 1.3f);
        if (d > 3) a.Bead(50, 34, 7, Light(g), g.Fitting);
    });

    static void Loop(Art a, Func<int, Material> bead, float size, int count)
    {
        for (int i = 0; i <= count; i++)
        {
            // The angle runs over a half turn, starting at (10, 6) with the lowest point near y
            // 56. The exponent 0.8 lifts the smaller sines, so the string falls steeply and has a
            // broad belly.
            float t = i / (float)count * MathF.PI;
            a.Solid(Disc(50 - 40 * MathF.Cos(t), 6 + 50 * MathF.Pow(MathF.Sin(t), 0.8f), size * (i % 2 == 0 ? 1 : 0.76f)), bead(i),
                Edge.Round, 4, 0.8f);
        }
    }

    static void EuropeNecklace(Art a, Grade g)
    {
        int d = g.Degree;
        var metal = d < 5 ? g.Metal : g.Fitting;
        var line = Svg("M6 2 C14 36 34 52 50 56 C66 52 86 36 94 2");
        // One line in three widths: the dark one stands out 1.3 on each side as an outline, the
        // thin light one is the shine.
        a.Stroke(line, 0x08060a, 6.4f, 0.9f).Stroke(line, metal.Body, 3.8f).Stroke(line, metal.Light, 1.2f, 0.8f);
        // Degrees 3 and 4 get only the two inner stones, at x 28 and 72.
        if (d > 2) foreach (var (x, y) in new[] { (14f, 26f), (28, 44), (72, 44), (86, 26) })
            if (d > 4 || x is 28 or 72) a.Bead(x, y, d > 6 ? 5.4f : 4, Light(g), metal);
        // No check of the degree is needed, because Crest returns without drawing for degrees 1
        // and 2.
        g.Crests(a, 64, 62, 62, 1.2f);
        if (d > 5) g.Crests(a, 62, 82, 122, 1);
        var pendant = d switch
        {
            1 => Marks.Fang.At(50, 74, 0.42f),
            2 => Disc(50, 74, 18),
            3 => Twin("M49.8 52 L66 70 L49.8 97 Z"),
            4 => Marks.Cross.At(50, 75, 0.5f),
            5 => Marks.Shield.At(50, 76, 0.5f),
            6 => Shapes.Star(50, 74, 5, 27, 14),
            7 => Marks.Sun.At(50, 74, 0.56f),
            _ => Marks.Heart.At(50, 76, 0.56f)
        };
        a.Solid(pendant, d == 1 ? Mat.Bone : metal, d == 3 ? Edge.Ridge : Edge.Round, 6, 1.3f);
        if (d > 2) a.Gem(Corners(50, 74, d > 5 ? 8 : 6, 7 + 0.5f * d, 8 + 0.6f * d), 0.5f, Light(g), 1);
    }

    static void ChinaNecklace(Art a, Grade g)
    {
        int d = g.Degree;
        // Even beads are the large ones in Loop, so jade falls on the large and metal on the
        // small. From degree 5 the count drops because the beads have grown.
        Loop(a, i => d == 1 ? Mat.Wood : i % 2 == 0 ? Jade(g) : g.Fitting, 4.4f + 0.32f * d, d < 5 ? 15 : 13);
        // The middle cord comes last in the array and so hangs in front of the outer two.
        if (d > 1) foreach (float x in d > 3 ? new[] { -12f, 12, 0 } : [0f])
            a.Solid(Stroke(3, 6, 5, 50 + x, 80, 50 + x * 1.1f, 90, 50 + x * 1.2f, 103), Mat.Dyed(0xc02430, 0.2f), Edge.Round, 3, 0.9f);
        g.Crests(a, 74, 64, 74, 1);
        a.Solid(d switch
        {
            1 => Disc(50, 68, 13),
            2 => Ring(50, 69, 18, 7),
            < 5 => Soft(50, 50, 64, 52, 76, 62, 70, 78, 50, 86, 30, 78, 24, 62, 36, 52),
            < 7 => Marks.Lotus.At(50, 68, 0.58f),
            _ => Soft(50, 46, 62, 50, 80, 50, 82, 66, 70, 78, 50, 90, 30, 78, 18, 66, 20, 50, 38, 50)
        }, (d < 3 ? Jade(g) : d < 5 ? g.Metal : g.Fitting).Edged(d > 6 ? g.Metal : null, 4), Edge.Round, 6, 1.3f);
        if (d > 2) a.Bead(50, 68, 5 + 0.5f * d, Light(g), g.Metal);
    }

    public static readonly Dictionary<string, Action<Art, Grade>> All = new()
    {
        ["china/ring"] = ChinaRing, ["europe/ring"] = EuropeRing, ["china/earring"] = ChinaEarring, ["europe/earring"] = EuropeEarring,
        ["china/necklace"] = ChinaNecklace,
        ["europe/necklace"] = EuropeNecklace,
    };
}
