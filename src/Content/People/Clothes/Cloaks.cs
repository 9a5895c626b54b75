/*
 * Builds capes as rows of points from the neck down to the hem, joins each row to the one before,
 * closes the edge with Hem and adds the result to the Wear. Both methods first shape the cloth
 * freely, then push points out of the body, and last share each point's weight between trunk and
 * looser joints. Mantle goes round the shoulders, Cape only down the back. The front is -Z.
 */
namespace Humans;

/// <summary>What hangs from the shoulders.</summary>
public static class Cloaks
{
    /// <summary>A short cape round neck and shoulders. Scallops cut the hem into points or clouds.</summary>
    public static void Mantle(this Wear w, string name, Look look, SKBitmap map, float length = 1, float fold = 0.05f, int scallops = 0,
        float depth = 0.35f, float gap = 0, float push = 0)
    {
        var c = new Cage();
        var s = w.Shape;
        float m = s.Female ? 0.90f : 1.02f, bust = s.Bust * 0.8f;
        (float Y, float Side, float Front, float Back)[] rings =
        [
            (15.38f, 0.66f, 0.50f, 0.80f), (15.18f, 1.08f, 0.66f, 0.98f), (15.04f, 1.74f, 0.92f, 1.14f), (14.58f, 2.50f, 1.20f, 1.30f),
            (13.80f, 2.88f, 1.38f + bust * 0.8f, 1.42f), (12.85f, 3.06f, 1.50f + bust, 1.52f)
        ];
        const int around = 32;
        int[]? before = null;
        int rows = 7;
        for (int r = 0; r < rows; r++)
        {
            // Place runs through the table of rings: length 1 ends at the last one, 0.6 at the
            // fourth. Beyond 1 the last two rings are carried on in a straight line, so 1.2 ends
            // at 11.9.
            float t = r / (rows - 1f), place = t * length * (rings.Length - 1);
            int i = Math.Min((int)place, rings.Length - 2);
            float f = place - i;
            int[] ring = Enumerable.Range(0, around + 1).Select(k =>
            {
                // Angle 0 is the front and gap the degrees left open on either side of it. With a
                // gap of 0 the first and last points meet there. The half angle under Abs gives as
                // many arcs as there are scallops.
                float u = k / (float)around, a = (gap + (360 - 2 * gap) * u) * MathF.PI / 180, sin = MathF.Sin(a), cos = MathF.Cos(a),
                    cut = scallops > 0 ? depth * t * t * MathF.Abs(MathF.Sin(a * scallops / 2)) : 0, wave = fold * t * MathF.Sin(a * 12) + push;
                // The points of a cut hem reach further down, and so further out
                float y = rings[i].Y + (rings[i + 1].Y - rings[i].Y) * f - cut;
                // Looks the ring up again, as the cut has lowered the point. At y = 14 four rings
                // lie at or above, so the fourth and fifth are blended, 74 percent of the way
                // down.
                int at = Math.Clamp(rings.Count(ring => ring.Y >= y) - 1, 0, rings.Length - 2);
                var (y0, w0, f0, b0) = rings[at];
                var (y1, w1, f1, b1) = rings[at + 1];
                float down = (y - y0) / (y1 - y0), side = (w0 + (w1 - w0) * down) * m + wave, clear = 0.30f + 0.14f * t + wave;
                var trunk = s.TrunkAt(Math.Clamp(y, 12.6f, 15.3f));
                float z = cos > 0 ? -MathF.Max(f0 + (f1 - f0) * down + wave, trunk.Front + clear + s.Bust * Soft.Step(14.3f, 13.4f, y))
                    : MathF.Max(b0 + (b1 - b0) * down + wave, trunk.Back + clear);
                side = MathF.Max(side, trunk.Side + clear);
                float arm = 0.5f * Soft.Step(1.3f, 2.6f, MathF.Abs(sin * side)) * Soft.Step(15, 14, y);
                // The power 0.8 makes the outline fuller than an ellipse: at 45 degrees 0.71
                // becomes 0.76.
                var p = new Vector3(MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), 0.8f) * side, y, z * MathF.Pow(MathF.Abs(cos), 0.8f));
                // Never inside the shoulder
                Vector3 joint = new(MathF.Sign(p.X) * 1.74f * m, 14.16f, 0.05f),
                    round = new Vector3(1.02f + push, 1.02f + push, 0.94f + push) * (m * 0.98f),
                    d = (p - joint) / round;
                // In units of the ellipsoid's radii a length below 1 is inside, and the point
                // moves straight out to its surface.
                if (d.LengthSquared() < 1) p = joint + Vector3.Normalize(d) * round;
                return c.Add(p,
                    Rig.Blend((BodyShape.TrunkWeights(MathF.Min(y, 15.1f)), 1 - arm), (Rig.Only(sin > 0 ? Joint.ArmL : Joint.ArmR), arm)));
            }).ToArray();
            // The last two numbers go with their rows, 1 at the neck and 0 at the hem. Cape passes
            // its rows the other way round because its points run across the back in the opposite
            // direction.
            if (before != null) c.Loft(ring, before, false, 0, 1 - t, 1 - t + 1f / (rows - 1));
            before = ring;
        }
        c.Hem(w.Shape.Distant ? 0 : 0.05f, 0, 0);
        w.Add(name, c, look, map);
    }

    /// <summary>The widest robe that somebody may wear below a cape, where its halves overlap and its folds are high.</summary>
    static readonly SkirtCut Robe = new() { Hem = 1, Push = 1.3f, Side = 0.85f, Back = 1.35f, Fold = 0 };

    /// <summary>A long cape down the back; over a robe it hangs like the robe. Below the belt it has joints of its own.</summary>
    public static void Cape(this Wear w, Look look, SKBitmap map, float hem = 2.6f, float wide = 1, bool overRobe = false)
    {
        var c = new Cage();
        int[]? before = null;
        const int across = 12;
        int rows = overRobe && !w.Shape.Distant ? 13 : 9;   // bends where the robe bends
        for (int r = 0; r < rows; r++)
        {
            // With the usual hem of 2.6 down reaches exactly 1; a shorter cape gets only the upper
            // part of the same curve.
            float t = r / (rows - 1f), y = 14.95f + (hem - 14.95f) * t, down = (14.95f - y) / 12.35f;
            int[] ring = Enumerable.Range(0, across + 1).Select(k =>
            {
                float q = k / (float)across * 2 - 1, x = q * (1.45f + 1.25f * MathF.Pow(t, 0.7f)) * wide,
                    z = 1.02f + 0.30f * Soft.Step(0, 0.15f, t) + 1.15f * down * MathF.Sqrt(down) + 0.16f * t * MathF.Sin(q * 9 + 0.6f)
                        - 0.45f * q * q * (1 - t * 0.6f);
                // The upper edge sinks towards its corners, by 0.12 in the middle and 0.32
                // outside, while the corners of the hem rise by 0.2.
                float yy = y - (0.12f + 0.2f * q * q) * (1 - t) + 0.2f * t * q * q;
                // Always over the plates of the back; only the upper edge lies against them
                float off = 0.33f + 0.12f * Soft.Step(0, 0.1f, t);
                z = MathF.Max(z, Tailor.OnTrunk(w.Shape, MathF.Max(MathF.Abs(x) * 0.72f, 0.01f), Math.Clamp(yy, 12.6f, 14.7f), off, true).Z);
                if (overRobe && yy < Robe.Top)
                {
                    // Finds the angle at which the robe is as wide as this point: at half the
                    // robe's width 30 degrees from the back, so 150. The limit of 0.95 keeps
                    // points outside the robe at 108 degrees and Asin within its range.
                    float side = MathF.Asin(MathF.Min(0.95f, MathF.Abs(x) / Tailor.SkirtPoint(w.Shape, Robe, 90, yy).X));
                    z = MathF.Max(z, Tailor.SkirtPoint(w.Shape, Robe, 180 - side * 180 / MathF.PI, yy).Z);
                }
                // Down to 11.5 the cape follows the trunk and from 9 on its own joints, the lower
                // one taking over between 8 and 5.6.
                float loose = Soft.Step(11.5f, 9, yy);
                return c.Add(new(x, yy, z), Rig.Blend((BodyShape.TrunkWeights(MathF.Min(yy, 14.6f)), 1 - loose),
                    (Rig.Mix(Joint.Cape, Joint.Hem, Soft.Step(8, 5.6f, yy)), loose)));
            }).ToArray();
            if (before != null) c.Loft(before, ring, false, 0, 1 - t + 1f / (rows - 1), 1 - t);
            before = ring;
        }
        c.Hem(w.Shape.Distant ? 0 : 0.05f, 0, 0);
        w.Add("cape", c, look, map);
    }
}
