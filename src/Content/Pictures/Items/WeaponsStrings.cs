/*
 * Paints bow, crossbow and harp, all tilted by Placed and all using a smaller scale from degree 4
 * on, where crests widen the outline. Strings are drawn before the frame or stock, which hides
 * their ends or middle. Each string is a wide dark stroke under a narrow light one, so that it
 * stands out on any ground. The degree picks the material, from pale wood to the grade's metal,
 * and a stone of 0 leaves the beads out.
 */
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Bow, crossbow and harp.</summary>
static partial class Weapons
{
    /// <summary>
    /// A paler copy of the wood for degree 1; the properties not named here keep the values of
    /// Mat.Wood.
    /// </summary>
    static readonly Material Ash = Mat.Wood with { Shade = 0x40301c, Body = 0xb4915c, Light = 0xf0dcae };

    static void Bow(Art a, Grade g) => a.Placed(57, 45, 45, g.Degree < 4 ? 0.96f : 0.9f, () =>
    {
        var limb = g.Degree == 1 ? Ash : g.Degree == 2 ? Mat.Wood
            : g.Degree == 3 ? Mat.Dyed(0x8a3a20, 0.5f, 0.8f) : g.Metal;
        a.Stroke(Line(68, -2, 68, 102), 0x100c10, 2.6f, 0.8f).Stroke(Line(68, -2, 68, 102), 0xf4ecd8, 1.3f);
        foreach (var s in new[] { 1, -1 })
        {
            // Mirrors a height about y 50 for the second limb: with s = -1, -6 becomes 106. With s
            // = 1 it changes nothing.
            float Y(float y) => 50 + s * (y - 50);
            if (g.Degree > 3)
            {
                // The angles are mirrored by hand to match Y: each pair adds up to -180, as -62
                // and -118 do.
                g.Crest(a, 33, Y(30), s > 0 ? -62 : -118, 0.95f, false);
                if (g.Degree > 5) g.Crest(a, 42, Y(14), s > 0 ? -30 : -150, 0.8f, false);
            }
            a.Solid(Stroke(3, 9.5f, 9, 74, Y(-6), 64, Y(-2), 54, Y(11), 42, Y(28), 35, Y(49)), limb, Edge.Round, 3.4f);
            // Degree 2 gets bone tips, higher degrees a fitting further along the limb.
            if (g.Degree > 1)
                a.Solid(g.Degree == 2 ? Stroke(3, 12, 8, 68, Y(-8), 60, Y(2), 49, Y(19)) : Stroke(6, 9, 7, 62, Y(0), 56, Y(8), 51, Y(16)),
                    g.Degree == 2 ? Mat.Bone : g.Fitting, Edge.Round, 3);
        }
        a.Solid(Stroke(10, 12, 10, 38, 37, 34.5f, 50, 38, 63), g.Wrap, Edge.Round, 4);
        for (float y = 40; y < 62; y += 4) a.Engrave(Line(30, y, 41, y + 1.5f), 0.9f, 0.5f);
        // The arrow comes after the grip because it lies across it. Shaft, head and feathers share
        // the axis y = 50, with the point at x -2.
        a.Solid(Box(10, 48.6f, 56, 2.8f, 1), Mat.Wood, Edge.Round, 1.4f, 0.6f)
            .Solid(Poly(new(-2, 50), new(14, 44), new(10, 50), new(14, 56)), Mat.Steel, Edge.Ridge, 3, 0.8f)
            .Solid(Poly(new(66, 50), new(60, 45), new(50, 45), new(55, 50), new(50, 55), new(60, 55)), Red, Edge.Flat, 2, 0.6f);
        if (g.Stone != 0) a.Bead(36, 50, 3.4f + 0.2f * g.Degree, g.Stone, g.Fitting);
    });

    static void Crossbow(Art a, Grade g) => a.Placed(50, 52, 45, g.Degree < 4 ? 0.96f : 0.84f, () =>
    {
        int d = g.Degree;
        var wood = d < 4 ? Mat.Wood : Mat.Dyed(Mat.Hex(Rgb(g.Dye) * 0.6f), 0.4f, 0.7f);
        // Drawn before the stock, which then covers the middle of the string. Its ends at x 6 and
        // 94 lie under the tips of the limbs, so the two have to move together.
        a.Stroke(Svg("M6 40 L50 58 L94 40"), 0x100c10, 3, 0.8f).Stroke(Svg("M6 40 L50 58 L94 40"), 0xf4ecd8, 1.4f);
        a.Solid(Twin("M49.8 4 L56 4 L57 60 L62 74 L60 100 C58 106 54 106 49.8 106 Z"), wood, Edge.Round, 4);
        for (int s = -1; s <= 1; s += 2)
        {
            if (d > 3)
            {
                g.Crest(a, 50 + s * 22, 16, 16, 1.3f, s < 0);
                if (d > 4) g.Crest(a, 50 + s * 37, 27, 42, 1.2f, s < 0);
            }
            // Degree 2 keeps broad ends of 7 on its limbs, while the others taper to 3.
            a.Solid(Stroke(9, 9 + 0.6f * d, d == 2 ? 7 : 3, 50, 14, 50 + s * 22, 16, 50 + s * 38, 27, 50 + s * 46, 42),
                d == 1 ? Ash : g.Metal, Edge.Round, 3.4f);
        }
        // Set on the ends of the limbs, at x 4 and 96, after both limbs are drawn.
        if (d > 2) foreach (int s in new[] { -1, 1 }) a.Solid(Disc(50 + s * 46, 41, 6 + 0.3f * d), g.Fitting, Edge.Round, 4);
        a.Solid(Box(48.6f, -4, 2.8f, 60, 1), Mat.Bone, Edge.Round, 1.4f, 0.6f)
            .Solid(Poly(new(50, -16), new(56, 0), new(50, -3), new(44, 0)), Mat.Steel, Edge.Ridge, 3, 0.8f);
        a.Solid(Box(43, 8, 14, 12, 3), g.Fitting, Edge.Round, 3).Solid(Box(44, 56, 12, 7, 2), g.Fitting, Edge.Round, 2);
        if (g.Stone != 0) a.Bead(50, 14, 4, g.Stone, g.Fitting);
    });

    static void Harp(Art a, Grade g) => a.Placed(50, g.Degree < 4 ? 50 : 55, 8, g.Degree < 4 ? 0.98f : 0.86f, () =>
    {
        int d = g.Degree;
        var wood = d == 1 ? Ash : d == 2 ? Mat.Wood : d == 3 ? Mat.Dyed(0x8a4422, 0.6f, 0.7f) : g.Metal;
        if (d > 3)
        {
            g.Crest(a, 86, 16, 34, 1.7f);
            g.Crest(a, 22, 12, -24, 1.9f, true);
            if (d > 5) g.Crest(a, 52, 20, 6, 1.5f);
        }
        // Degree 1 has three strings, for i = 2, 4 and 6; the others have seven. The upper ends
        // dip towards the middle to follow the neck: y 22 at i = 0, 26.2 at 3 and 4, then 23.4 at
        // 6. The lower ends climb from 84 to 36 along the sound box.
        for (int i = d == 1 ? 2 : 0; i < 7; i += d == 1 ? 2 : 1)
            a.Stroke(Line(30 + i * 8, 22 - (i < 4 ? -i : i - 7) * 1.4f, 30 + i * 7, 84 - i * 8), 0x0a0808, 2.2f, 0.7f)
                .Stroke(Line(30 + i * 8, 22 - (i < 4 ? -i : i - 7) * 1.4f, 30 + i * 7, 84 - i * 8), 0xfff0c0, 1.1f);
        // The three parts of the frame come after the strings to hide their ends, and the neck
        // comes last, over the tops of the other two.
        a.Solid(Stroke(9, 13, 7, 22, 94, 44, 82, 66, 60, 84, 22), wood, Edge.Round, 4, 1.1f);
        a.Solid(Stroke(7, 9, 9, 24, 92, 17, 60, 17, 34, 24, 10), wood, Edge.Round, 4, 1.1f);
        a.Solid(Stroke(10, 10, 8, 16, 16, 34, 22, 56, 22, 70, 10, 88, 16), d == 1 ? wood : d == 2 ? g.Metal : g.Fitting, Edge.Round, 4, 1.1f);
        if (d > 1)
            a.Solid(Disc(21, 11, 6 + 0.4f * d), d == 2 ? g.Metal : g.Fitting, Edge.Round, 4)
                .Solid(Disc(24, 92, 6), d == 2 ? g.Metal : g.Fitting, Edge.Round, 4);
        if (g.Stone != 0) a.Bead(21, 11, 3.6f, g.Stone).Bead(55, 21, 3.4f, g.Stone, g.Fitting);
    });
}
