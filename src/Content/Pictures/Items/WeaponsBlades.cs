/*
 * Paints the weapons with a blade on a hilt and the crossed axes. Sword, Sabre, TwoHander and
 * Dagger choose measures and leave the building to Hilted, while AxeOne assembles its own head on
 * a shaft from Pole. Daggers and Axes draw one weapon twice with opposite tilts. Tassels and rings
 * go before the hilt, so that the pommel covers where they are tied.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Swords, daggers and axes.</summary>
static partial class Weapons
{
    static void Sword(Art a, Grade g) => a.Placed(49, 51, 45, 1.1f, () =>
    {
        if (g.Degree > 1) a.Solid(Stroke(3, 7, 10, 50, 94, 55, 101, 62, 104, 66, 112), Red, Edge.Puff, 3);
        Hilted(a, g, Blade(g.Degree, 5.2f, 64, -12, 0.14f), Edge.Ridge, 0.6f, 19, 4);
    });

    static void Sabre(Art a, Grade g) => a.Placed(44, 54, 40, 1.08f, () =>
    {
        if (g.Degree > 1) a.Solid(Ring(50, 96, 7, 3.4f), g.Fitting, Edge.Round, 2);
        if (g.Degree > 2) a.Solid(Stroke(2, 7, 9, 50, 101, 44, 106, 42, 114), Red, Edge.Puff, 3);
        // The blade bends by 17 with its back thinned to 0.42; the later 15 bends the light to
        // follow it.
        Hilted(a, g, Blade(g.Degree, 8.6f, 64, -6, 0.3f, 17, 0.42f), Edge.Flat, g.Degree < 5 ? 0.6f : 0.5f, 20, 12, 15);
    });

    /// <summary>Upright and broad, with room for two hands: small or gilded, nobody takes it for the one-handed sword.</summary>
    static void TwoHander(Art a, Grade g) =>
        a.Placed(50, 57, 12, 0.66f, () => Hilted(a, g, Blade(g.Degree, 13.5f, 64, -36, 0.16f), Edge.Ridge, 1, 32, -14, 0, 9));

    /// <summary>Two of them cross on a tile, so each stays plain: small guard, no light on the blade.</summary>
    public static void Dagger(Art a, Grade g) => Hilted(a, g, Blade(g.Degree, 8.8f, 64, -4, 0.4f), Edge.Ridge, g.Degree < 4 ? 0.6f : 0.44f, 17, 56);

    static void Daggers(Art a, Grade g)
    {
        a.Placed(39, 51, -40, 1.06f, () => Dagger(a, g));
        a.Placed(61, 51, 40, 1.06f, () => Dagger(a, g));
    }

    static void AxeOne(Art a, Grade g)
    {
        int d = g.Degree;
        Pole(a, g, 0, 104, 6);
        // The cutting edge grows both ways and outward with the degree: at degree 1 it spans y 7.8
        // to 42.6, at degree 8 from -7.6 to 60.8.
        float top = 10 - 2.2f * d, low = 40 + 2.6f * d, out_ = 76 + 1.6f * d;
        var head =
            Svg($"M50 13 C62 15 {out_ - 10} {top + 12} {out_ - 2} {top} C{out_ + 10} {top + 16} {out_ + 10} {low - 16} {out_ - 2} {low} C{out_ - 10} "
            + $"{low - 10} 62 39 50 41 Z");
        if (d == 7)
            head = head.Less(Poly(new(out_ + 12, 18), new(out_ - 8, 24), new(out_ + 12, 29)))
                .Less(Poly(new(out_ + 12, 32), new(out_ - 8, 37), new(out_ + 12, 42)));
        if (d is 6 or 8) head = head.Less(Disc(out_ + 9, (top + low) / 2, 13 + d * 0.6f));
        // Must follow the round cut above, because the wedge's point lies inside that disc and
        // would be cut off with it.
        if (d == 8) head = head.And(Poly(new(60, 20), new(out_ + 12, 27), new(60, 34)));
        if (d > 2) g.Crest(a, 44, 27, -90, d == 3 ? 1 : 1.2f);
        a.Solid(head, g.Metal.Edged(d > 3 ? g.Fitting : null, 0), Edge.Flat, 9, 1.1f);
        if (d > 4) a.Fill(Star(66, 27, 4, 8, 2.4f), g.Stone, 0.95f).Glow(66, 27, 10, g.Stone, 0.8f);
        a.Solid(Box(43.5f, 10, 13, 33, 2), g.Fitting, Edge.Round, 3);
        if (g.Stone != 0) a.Bead(50, 27, 4.2f, g.Stone, g.Fitting);
        if (d > 3) g.Crest(a, 50, 11, 0, 0.7f);
        // Five bands, from y 76 to 94.
        for (float y = 76; y < 96; y += 4.5f) a.Stroke(Line(46.6f, y + 2, 53.4f, y), 0x2a140c, 2.4f);
        Pommel(a, g, 104, 0.9f);
    }

    static void Axes(Art a, Grade g)
    {
        // The flip happens inside the placing, so the left axe is a true mirror image and both
        // edges face outward. The right axe is drawn second and lies on top.
        a.Placed(44, 54, -36, 0.84f, () => a.Mirrored(() => AxeOne(a, g)));
        a.Placed(56, 54, 36, 0.84f, () => AxeOne(a, g));
    }
}
