/*
 * Takes the glaive that EastBlades builds for a rank, moves it to the grip of its degree, reshapes
 * and recolours its parts in place, then adds guard and stones. The blade is ground and the old
 * parts are dyed before the new ones join, since these already carry their own colours. Only
 * points and colours change; the faces stay as they were.
 */
using static Humans.Smithy;

namespace Humans;

/// <summary>The east's great blade in each degree: the common form takes on its metal, edge, guard and stones.</summary>
static class Glaives
{
    /// <summary>Handles as in the game's table of grips.</summary>
    static readonly (float X, float Y, float Radius)[] Grips =
    [
        (0.064f, -0.098f, 0.135f), (0.123f, -0.101f, 0.183f), (0.111f, -0.139f, 0.197f), (0.115f, -0.101f, 0.175f), (0.123f, -0.168f, 0.197f),
        (0.067f, -0.171f, 0.164f), (0.117f, -0.266f, 0.239f), (0.114f, -0.256f, 0.21f)
    ];

    public static Thing Of(Rank rank)
    {
        var m = Temper.Of(rank);
        var (x, y, radius) = Grips[m.Degree - 1];
        var t = EastBlades.Glaive(rank);
        // Worked out before t.Handle is set below, or the shift would be zero; z stays as it is.
        Vector3 aside = new(new Vector2(x, y) - t.Handle, 0);
        foreach (var part in t.Parts) for (int i = 0; i < part.Points.Length; i++) part.Points[i] += aside;
        (t.Handle, t.Radius) = (new(x, y), radius);

        var blade = t.Parts.Find(p => p.Look == Steel)!;
        float foot = blade.Points.Max(p => p.Z), tip = blade.Points.Min(p => p.Z);
        Grind(blade, m, foot, tip);
        Dye(blade, m.Metal / White);
        foreach (var part in t.Parts.Where(p => p.Look == Rich)) Dye(part, m.Fitting / Metal(rank));

        var signs = New(t.Name, x, y, radius);
        if (m.Degree > 2) signs.Add(Smithy.Of(c => Fittings.Guard(c, t.Handle, foot - 0.1f, m, 0.85f)), Rich, colour: m.Fitting);
        signs.Stones(m, 0.16f, new(x, y + 0.24f, foot - 0.1f), new(x, y - 0.24f, foot - 0.1f));
        t.Parts.AddRange(signs.Done().Parts);
        return t;
    }

    /// <summary>Lets the cutting edge run as that of the degree, the back half as much.</summary>
    static void Grind(Part blade, Temper m, float foot, float tip)
    {
        foreach (var ring in Enumerable.Range(0, blade.Points.Length).GroupBy(i => MathF.Round(blade.Points[i].Z, 3)).ToArray())
        {
            // Both sides are measured before a point of the ring moves; s is 0 at the foot and 1
            // at the tip.
            float low = ring.Min(i => blade.Points[i].X), high = ring.Max(i => blade.Points[i].X), middle = (low + high) / 2,
                s = (foot - ring.Key) / (foot - tip);
            foreach (int i in ring)
            {
                float off = blade.Points[i].X - middle;
                // Scales the distance from the middle, so a point lying on it stays. In degree 4
                // at s = 0.13 Flair gives 1.5: the cutting edge, at low x, goes out to 1.9 times,
                // the back to 1.45.
                blade.Points[i].X = middle + off * (1 + (off < 0 ? 0.6f : 0.3f) * EdgeLine.Flair(m.Degree, s, off < 0 ? 1 : -1));
            }
        }
    }

    static void Dye(Part part, Vector3 by)
    {
        for (int i = 0; i < part.Colours.Length; i++) part.Colours[i] *= new Vector4(by, 1);
    }
}
