/*
 * Holds the parts that the weapons share and the table All, which maps a key such as "china/sword"
 * to the action that paints it for a Grade. Blade and Guard return outlines, while Runes, Grip and
 * Pommel paint straight onto the Art. Hilted puts these together in a fixed order for swords,
 * sabres and daggers. Weapons stand upright around x = 50 with the tip at small y, and the callers
 * tilt them with Placed. Degrees must lie between 1 and 8, since they index the outline tables.
 */
using Humans;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Fourteen kinds of weapon and two shields. One line of edge, one of guards for each degree; kinds set sizes.</summary>
static partial class Weapons
{
    /// <summary>A blade around x = 50 from its foot to its tip; `bend` moves the tip aside, `back` thins the blunt side.</summary>
    public static SKPath Blade(int degree, float width, float foot, float tip, float point = 0.2f, float bend = 0, float back = 1)
    {
        const int n = 40;
        // The right side fills 0 to 40 from foot to tip, the left side 80 down to 41. Both share
        // the tip at 40, hence 2 * n + 1 points.
        var line = new SKPoint[2 * n + 1];
        width *= degree switch { 1 => 1.22f, 2 => 1.08f, _ => 0.88f + 0.035f * degree };   // crude ones are short and broad
        // Shortens crude blades from the tip while the foot stays put: foot 64 and tip -12 at
        // degree 1 give -7.44.
        tip = foot + (tip - foot) * (degree == 1 ? 0.94f : degree == 2 ? 0.96f : 1);
        if (degree == 8) point *= 1.6f;
        for (int i = 0; i <= n; i++)
        {
            // `end` is 1 along the blade and falls to 0 over the last part, whose share is
            // `point`. With 0.2 it is 0.5 at t = 0.9. `point` must be above zero, or the tip would
            // divide zero by zero and yield NaN.
            float t = i / (float)n, y = foot + (tip - foot) * t, x = 50 + bend * t * t, end = MathF.Min(1, (1 - t) / point);
            // A blade with a thinned back gets a rounder tip: the root lifts 0.5 to about 0.71.
            if (back < 1) end = MathF.Sqrt(end);
            line[i] = new(x + width * (1 + EdgeLine.Flair(degree, t, 1)) * end, y);
            if (i < n) line[2 * n - i] = new(x - width * back * (1 + EdgeLine.Flair(degree, t, -1) * (back < 1 ? 0.5f : 1)) * end, y);
        }
        return Poly(line);
    }

    /// <summary>Right halves, centred on (50, 66), one a degree.</summary>
    static readonly string[] Guards =
    [
        "M49.8 62 L61 62 L61 69 L49.8 69 Z",
        "M49.8 61 L68 60 L72 65 L68 70 L49.8 70 Z",
        "M49.8 61 C58 61 64 62 67 57 C74 55 77 64 71 69 C64 71 56 70 49.8 71 Z",
        "M49.8 60 C60 60 68 62 73 71 C75 77 70 82 66 77 C62 71 57 71 49.8 73 Z",
        "M49.8 60 C56 60 61 62 66 58 C70 55 72 51 72 43 C82 51 82 62 75 68 C67 73 57 71 49.8 74 Z",
        "M49.8 60 C57 61 63 59 67 53 C71 46 77 43 86 42 C82 48 82 54 78 60 C84 61 86 65 86 71 C79 67 73 70 65 72 L49.8 75 Z",
        "M49.8 60 C58 60 62 56 64 48 C69 51 71 55 70 59 C76 55 82 54 88 57 C83 60 80 64 79 71 C73 68 67 71 62 72 L49.8 75 Z",
        "M49.8 59 C56 59 60 54 60 43 C66 47 69 51 70 55 C74 49 80 45 88 43 C87 49 85 53 82 57 C86 57 90 58 93 61 C86 63 82 66 78 71 C72 70 66 72 "
            + "62 74 L49.8 77 Z",
    ];

    /// <summary>
    /// Scales about the guard's own centre before moving it, so y is where that centre ends up at
    /// any size.
    /// </summary>
    public static SKPath Guard(int degree, float size = 1, float y = 66) => Twin(Guards[degree - 1]).Scaled(size, 50, 66).Moved(0, y - 66);

    /// <summary>Light that runs along a blade from degree 5 on.</summary>
    static void Runes(Art a, Grade g, float from, float to, float bend = 0, float size = 1)
    {
        if (g.Degree == 3) a.Engrave(Line(50, from, 50 + bend * 0.6f, to), 1.6f, 0.6f);
        // Equal ends switch the light off. Dagger relies on this by passing 56, the value from
        // which Hilted starts.
        if (g.Degree < 5 || from == to) return;
        int marks = g.Degree == 5 ? 3 : 4;
        a.Stroke(Svg($"M50 {from} Q50 {(from + to) / 2} {50 + bend * 0.7f} {to}"), g.Stone, 2.6f * size, 0.8f, 1.2f);
        for (int i = 0; i < marks; i++)
        {
            // Marks sit in the middle of equal sections. Three marks between 56 and 2 fall at y
            // 47, 29 and 11.
            float t = (i + 0.5f) / marks, y = from + (to - from) * t, x = 50 + bend * t * t * 0.8f, r = 3.4f * size;
            a.Fill(Poly(new(x, y - r * 1.4f), new(x + r, y), new(x, y + r * 1.4f), new(x - r, y)), 0xffffff, 0.95f);
        }
    }

    static readonly Material Red = Mat.Dyed(0xc02430, 0.1f, 0.6f);

    static void Grip(Art a, Grade g, float y, float length, float width = 7.4f)
    {
        a.Solid(Box(50 - width / 2, y, width, length, 2), g.Wrap, Edge.Round, 3);
        // The windings stop short of the lower end: a grip of 17 from y 69 gets four, at 72, 76,
        // 80 and 84.
        for (float v = y + 3; v < y + length - 1; v += 4) a.Engrave(Line(50 - width * 0.46f, v + 1.6f, 50 + width * 0.46f, v), 0.9f, 0.6f);
    }

    static void Pommel(Art a, Grade g, float y, float size = 1)
    {
        if (g.Degree < 4) a.Solid(Disc(50, y, (4 + 0.4f * g.Degree) * size), g.Fitting, Edge.Round, 3);
        else
            a.Solid(Twin("M49.8 87 L56 90 L58 95 L49.8 104 Z").Scaled(size * (0.8f + 0.03f * g.Degree), 50, 94).Moved(0, y - 94),
                g.Fitting, Edge.Round, 3);
        if (g.Degree > 5) a.Bead(50, y, 2.4f * size, g.Stone);
    }

    /// <summary>Blade, guard, grip, pommel: all that is held by a hilt.</summary>
    static void Hilted(Art a, Grade g, SKPath blade, Edge edge, float guard, float grip, float runesTo, float bend = 0, float width = 7.4f)
    {
        // The order matters: the guard at y 66 has to cover both the blade's foot at 64 and the
        // start of the grip at 69.
        a.Solid(blade, g.Metal, edge, 4.5f, 1.1f);
        Runes(a, g, 56, runesTo, bend);
        Grip(a, g, 69, grip, width);
        a.Solid(Guard(g.Degree, guard), g.Fitting, Edge.Round, 3);
        // A stone of 0 means none. The bead follows the guard at half the rate: a guard of 0.6
        // scales it by 0.8.
        if (g.Stone != 0) a.Bead(50, 66, (3 + 0.22f * g.Degree) * (guard + 1) / 2, g.Stone, g.Fitting);
        Pommel(a, g, 70 + grip + 2);
    }

    /// <summary>China's weapons lean to the right, Europe's to the left: the country shows at a glance.</summary>
    public static readonly Dictionary<string, Action<Art, Grade>> All = new()
    {
        ["china/sword"] = Sword, ["china/blade"] = Sabre, ["china/spear"] = Spear, ["china/tblade"] = Glaive, ["china/bow"] = Bow,
        ["china/shield"] = Round,
        ["europe/sword"] = (a, g) =>
            a.Mirrored(() => a.Placed(49, 50, 45, 1.1f, () => Hilted(a, g, Blade(g.Degree, 6, 64, -12, 0.18f), Edge.Ridge, 0.78f, 17, 2))),
        ["europe/tsword"] = (a, g) => a.Mirrored(() => TwoHander(a, g)), ["europe/axe"] = Axes, ["europe/dagger"] = Daggers,
        ["europe/darkstaff"] = (a, g) => a.Mirrored(() => DarkStaff(a, g)), ["europe/tstaff"] = (a, g) => a.Mirrored(() => LongStaff(a, g)),
        ["europe/staff"] = (a, g) => a.Mirrored(() => Rod(a, g)), ["europe/crossbow"] = (a, g) => a.Mirrored(() => Crossbow(a, g)),
        ["europe/harp"] = Harp, ["europe/shield"] = Heater,
    };
}
