/*
 * Paints the two shields of the weapon set, Heater and Round, each from a Grade whose degree runs
 * from 1 to 8. Degrees 1 and 2 use plain materials, higher ones the grade's dye, fittings and
 * emblem. Boards and Cross add the painted detail to the plain Heater. Whatever is confined to the
 * shield's face is drawn between Save and Restore, so that the clip does not reach later drawing.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Shields of wood, metal and lacquer.</summary>
static partial class Weapons
{
    static void Boards(Art a, SKPath shape)
    {
        a.Canvas.Save();
        a.Canvas.ClipPath(shape, antialias: true);
        foreach (float x in new[] { 30f, 43, 57, 70 }) a.Engrave(Line(x, 0, x, 100), 1.4f, 0.6f);
        a.Canvas.Restore();
    }

    /// <summary>As the plain shields are painted that people carry.</summary>
    static readonly Material PaintedWood = Mat.Dyed(0x46658c, 0.25f) with { Grain = 1, GrainSize = Mat.Wood.GrainSize };

    static void Cross(Art a, SKPath field)
    {
        a.Canvas.Save();
        a.Canvas.ClipPath(field, antialias: true);
        a.Fill(Svg("M44 0 L56 0 L56 36 L100 36 L100 48 L56 48 L56 100 L44 100 L44 48 L0 48 L0 36 L44 36 Z"), 0xe4dcc4, 0.9f);
        a.Canvas.Restore();
    }

    /// <summary>
    /// Right halves, one a degree, completed by Twin. They start at 49.8 instead of 50, so that the
    /// mirrored halves overlap and leave no seam.
    /// </summary>
    static readonly string[] Heaters =
    [
        "M49.8 12 L80 12 L80 50 C78 70 66 84 49.8 92 Z",
        "M49.8 10 L84 10 L84 48 C82 72 68 86 49.8 94 Z",
        "M49.8 8 C60 12 72 14 85 12 C88 48 78 78 49.8 96 Z",
        "M49.8 4 C62 6 72 12 80 20 C86 44 74 74 49.8 99 Z",
        "M49.8 10 C58 2 70 2 76 8 C80 12 86 14 91 12 C86 28 92 44 86 58 C78 80 64 88 49.8 98 Z",
        "M49.8 8 C58 14 72 10 82 2 C90 14 90 26 84 34 C94 48 84 66 72 70 C68 84 60 92 49.8 100 Z",
        "M49.8 2 L60 12 L78 4 L80 20 L96 24 L86 40 L92 58 L78 64 L72 82 L60 84 L49.8 100 Z",
        "M49.8 -2 C56 8 66 10 74 2 C80 8 90 8 98 2 C100 18 92 26 86 32 C94 34 96 40 98 48 C88 50 84 56 80 64 C76 84 62 90 49.8 102 Z",
    ];

    static void Heater(Art a, Grade g)
    {
        int d = g.Degree;
        var shape = Twin(Heaters[d - 1]);
        // The rim widens with the degree, from 4.35 at degree 1 to 6.8 at degree 8.
        a.Solid(shape,
            (d < 3 ? PaintedWood : Mat.Dyed(d == 8 ? 0x2a6ac0 : g.Dye, 0.45f)).Edged(d == 1 ? Mat.Iron : d == 2 ? g.Metal : g.Fitting, 4 + 0.35f * d),
            Edge.Puff, 20, 1.2f);
        if (d < 3)
        {
            Cross(a, shape.Scaled(0.86f, 50, 50));
            Boards(a, shape);
        }
        if (d > 2)
        {
            a.Canvas.Save();
            a.Canvas.ClipPath(shape.Scaled(0.84f, 50, 50), antialias: true);
            // Odd degrees darken the right half, even ones the lower right triangle. The clip at
            // 0.84 keeps the shade off the rim.
            a.Fill(Svg(d % 2 == 1 ? "M50 0 L100 0 L100 100 L50 100 Z" : "M0 100 L100 0 L100 100 Z"), 0x080c18, 0.4f);
            a.Canvas.Restore();
        }
        if (d > 1) g.Emblem(a, 50, d == 2 ? 42 : 47, 1.7f);
    }

    static void Round(Art a, Grade g)
    {
        int d = g.Degree;
        int n = d switch { 4 => 8, 5 => 6, 6 => 10, 7 => 12, 8 => 8, _ => 0 };
        // The crests come before the disc, which then hides their feet. The half step puts none at
        // the very top: with 8 crests the first stands at 22.5 degrees, near (64, 16).
        if (d > 3) for (int i = 0; i < n; i++)
        {
            float t = (i + 0.5f) * 360 / n, r = t * MathF.PI / 180;
            g.Crest(a, 50 + 37 * MathF.Sin(r), 50 - 37 * MathF.Cos(r), t, d is 4 or 7 ? 0.5f : 0.62f);
        }
        // From degree 4 the disc stays at 39 to leave room for the crests; degree 3 has none and
        // grows to 45.
        float size = d > 3 ? 39 : 36 + 3 * d;
        var rattan = Mat.Dyed(0xa8844c, 0.2f) with { Grain = 2.2f, Weave = Weave.Scales, GrainSize = new(9, 6) };
        a.Solid(d == 2 ? Poly(Corners(50, 50, 8, 46, 46, 22.5f)) : Disc(50, 50, size), (d == 1 ? rattan : d == 2 ? Mat.Leather
            : Mat.Dyed(d == 8 ? 0x1c8a78 : g.Dye, 0.5f)).Edged(d == 1 ? Mat.Wood : g.Degree == 2 ? g.Metal : g.Fitting, 4.5f), Edge.Puff, 20, 1.2f);
        if (d > 2) a.Solid(Ring(50, 50, size * 0.66f, size * 0.56f), g.Metal, Edge.Round, 2.4f);
        // 0.785 is about an eighth of a turn in radians, so eight rivets close the circle.
        if (d > 1) for (int i = 0; i < 8; i++)
            a.Solid(Disc(50 + size * 0.8f * MathF.Cos(i * 0.785f), 50 + size * 0.8f * MathF.Sin(i * 0.785f), 2.6f), g.Fitting, Edge.Round, 2, 0.6f);
        if (d < 3) a.Solid(Disc(50, 50, 11), g.Metal, Edge.Round, 8);
        else g.Emblem(a, 50, 50, 1.5f);
    }
}
