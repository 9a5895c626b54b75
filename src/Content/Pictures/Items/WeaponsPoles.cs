/*
 * Paints the weapons on long shafts and the cleric's rod. Each method runs inside Placed, which
 * tilts an upright drawing, and works from the back forward: shaft, ornaments, head, then a collar
 * over the joint. Pole gives spear, glaive and long staff their shaft, while the head comes from
 * Blade or is built on the spot. Added ornaments are switched on by the degree.
 */
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Spears and staffs.</summary>
static partial class Weapons
{
    /// <summary>
    /// Plain wood below degree 3, then the grade's dye darkened to 0.55. By default the shaft runs
    /// to y 150, past the 100 units of the field.
    /// </summary>
    static void Pole(Art a, Grade g, float from, float to = 150, float width = 5.4f) => a.Solid(Box(50 - width / 2, from, width, to - from, 1),
        g.Degree < 3 ? Mat.Wood : Mat.Dyed(Mat.Hex(Rgb(g.Dye) * 0.55f), 0.4f, 0.6f), Edge.Round, 2.4f);

    static void Spear(Art a, Grade g) => a.Placed(55, 45, 45, 1.04f, () =>
    {
        Pole(a, g, 40);
        if (g.Degree > 4) a.Solid(Guard(g.Degree, 0.72f, 40), g.Fitting, Edge.Round, 3);
        // The degree is tested in the loop's condition, so degree 1 gets no tassel. Otherwise
        // there are seven strands, the middle one ending at y 64 and the outermost at 59.8.
        for (int i = -3; i <= 3 && g.Degree > 1; i++)
            a.Solid(Stroke(3, 5, 1, 50 + i * 0.8f, 43, 50 + i * 3, 54, 50 + i * 3.6f, 64 - MathF.Abs(i) * 1.4f), Red, Edge.Round, 2, 0.5f);
        a.Solid(Blade(g.Degree, 8, 38, -14, 0.55f), g.Metal, Edge.Ridge, 4, 1.1f);
        Runes(a, g, 30, 2);
        // Needed to close the joint: the blade ends at y 38 and the shaft begins at 40, while this
        // collar covers 35 to 44.
        a.Solid(Box(45, 35, 10, 9, 2), g.Fitting, Edge.Round, 3);
        foreach (float y in new[] { 76f, 92 }) if (g.Degree > 2) a.Solid(Box(46, y, 8, 4, 1), g.Fitting, Edge.Round, 2);
    });

    static void Glaive(Art a, Grade g) => a.Placed(44, 58, 37, 0.96f, () =>
    {
        Pole(a, g, 50, 150, 6);
        a.Solid(Blade(g.Degree, 17, 54, -14, 0.5f, 13, 0.3f), g.Metal, Edge.Flat, 6, 1.2f);
        Runes(a, g, 44, 6, 13, 1.3f);
        // Integer division sets the number of rings: one at degrees 2 and 3, two at 4 and 5, three
        // from 6 on.
        if (g.Degree > 1) for (int i = 0; i < Math.Min(3, g.Degree / 2); i++)
            a.Solid(Ring(44 + i * 1.5f, 40 - i * 11, 4, 2), g.Fitting, Edge.Round, 1.4f, 0.6f);
        a.Solid(Guard(g.Degree, 0.62f, 58), g.Fitting, Edge.Round, 3);
        if (g.Stone != 0) a.Bead(50, 58, 3.6f, g.Stone, g.Fitting);
        if (g.Degree > 1) a.Solid(Stroke(3, 7, 9, 52, 62, 60, 70, 62, 82), g.Degree == 2 ? Red : Mat.Dyed(g.Dye, 0.4f, 0.6f), Edge.Puff, 3);
    });

    /// <summary>A skull between claws: the dark staff.</summary>
    static void DarkStaff(Art a, Grade g) => a.Placed(45, 56, 42, 0.94f, () =>
    {
        var bone = g.Degree < 4 ? Mat.Bone : g.Metal;
        a.Solid(Stroke(5, 7, 6, 50, 40, 46, 60, 54, 80, 48, 104, 52, 140), Mat.Dyed(0x3a2a44, 0.35f, 1.4f), Edge.Round, 3);
        // One pass for each side, with s as the sign of the offset from the middle.
        for (int s = -1; s <= 1; s += 2)
        {
            if (g.Degree > 1)
                a.Solid(Stroke(7, 8, 1.5f, 50 + s * 4, 46, 50 + s * (20 + g.Degree), 34, 50 + s * (17 + g.Degree), 6 - g.Degree),
                    g.Degree < 3 ? Mat.Wood : g.Fitting, Edge.Round, 3);
            // Repeats the end point of the claw above, so the ball stays on its tip; at degree 8
            // these are x 25 and 75 at y -2. Change both together.
            if (g.Degree > 2) a.Solid(Disc(50 + s * (17 + g.Degree), 6 - g.Degree, 5 + 0.3f * g.Degree), g.Fitting, Edge.Round, 4);
            if (g.Degree > 3) g.Crest(a, 50 + s * 12, 8, 30, 1.2f, s < 0);
        }
        a.Glow(50, 16, 34, g.Stone == 0 ? 0x70c040 : g.Stone, 0.6f);
        // Degree 1 has no claws, so its skull is larger and sits higher. Without a stone a fixed
        // green stands in, here and in the glow behind.
        Props.Skull(a, 50, g.Degree == 1 ? 12 : 17, g.Degree == 1 ? 0.54f : 0.42f, bone, g.Stone == 0 ? 0x80e030 : g.Stone);
        a.Solid(Box(43, 38, 14, 8, 3), g.Fitting, Edge.Round, 3);
    });

    /// <summary>A crystal in a broken ring: the wizard's long staff.</summary>
    static void LongStaff(Art a, Grade g) => a.Placed(44, 57, 42, 0.9f, () =>
    {
        int d = g.Degree;
        uint light = g.Stone == 0 ? 0x58b0d8 : g.Stone;
        Pole(a, g, 38, 150, 6.4f);
        a.Glow(50, 10, 36, light, 0.8f);
        for (int s = -1; s <= 1; s += 2)
        {
            if (d > 3)
            {
                g.Crest(a, 50 + s * 19, 16, 78, 0.9f, s < 0);
                if (d > 5) g.Crest(a, 50 + s * 16, 28, 112, 0.8f, s < 0);
            }
            if (d > 1)
                a.Solid(Stroke(6, 7.5f, 1.5f, 50 + s * 2, 38, 50 + s * 19, 28, 50 + s * 21, 10, 50 + s * 11, -8, 50 + s * 2, -10),
                    d == 2 ? Mat.Wood : g.Fitting, Edge.Round, 3);
        }
        // Degree 1 carries a short open fork in place of the ring arms drawn above from degree 2
        // on.
        if (d == 1) foreach (int s in new[] { -1, 1 })
            a.Solid(Stroke(7, 6, 2, 50 + s * 2, 38, 50 + s * 13, 28, 50 + s * 17, 12), Mat.Wood, Edge.Round, 3, 1.1f);
        // Four corners below degree 3, six up to 5, eight from 6. The crude crystal is the largest
        // at 11 by 19; from degree 2 it grows from 8.2 by 13.6 to 11.8 by 18.4. One glow lies
        // behind it and a smaller one over it.
        a.Gem(Corners(50, 12, d < 3 ? 4 : d < 6 ? 6 : 8, d == 1 ? 11 : 7 + 0.6f * d, d == 1 ? 19 : 12 + 0.8f * d), 0.5f, light, 1.2f);
        a.Glow(50, 10, 15, light, 0.5f);
        a.Solid(Box(44, 32, 12, 10, 2), g.Fitting, Edge.Round, 3);
        if (d > 2) a.Solid(Box(45, 62, 10, 5, 2), g.Fitting, Edge.Round, 2);
    });

    /// <summary>A sun on a short rod: the cleric's.</summary>
    static void Rod(Art a, Grade g) => a.Placed(47, 53, 45, 1.08f, () =>
    {
        int d = g.Degree;
        a.Solid(Box(46.5f, 30, 7, 70, 2), d < 3 ? Mat.Wood : Mat.Porcelain, Edge.Round, 3);
        a.Solid(Disc(50, 101, 5), g.Fitting, Edge.Round, 4);
        Grip(a, g, 72, 18, 9);
        if (d > 3) g.Crests(a, 62, 30, 62, 1.3f);
        // Degree 1 shows a plain cross. Above that the star gains a ray with each degree: five at
        // degree 2, eleven at degree 8.
        var sun = d == 1 ? Svg("M45 -6 L55 -6 L55 8 L69 8 L69 18 L55 18 L55 34 L45 34 L45 18 L31 18 L31 8 L45 8 Z")
            : Star(50, 14, 3 + d, 17 + d, 10.5f + 0.5f * d);
        a.Solid(sun, d == 1 ? g.Metal : g.Fitting, d == 1 ? Edge.Round : Edge.Ridge, 4, 1.1f);
        // Degree 2 takes a fixed yellow for the bead instead of the grade's stone.
        if (d > 1) a.Solid(Ring(50, 14, 12 + 0.4f * d, 7.5f), g.Metal, Edge.Round, 2.4f).Bead(50, 14, 5.6f, d == 2 ? 0xe0c060 : g.Stone, null);
        a.Solid(Box(44, 32, 12, 8, 2), g.Fitting, Edge.Round, 3);
    });
}
