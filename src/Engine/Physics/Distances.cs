/*
 * Cheap box tests throw out most candidates for tree walks and grid lookups, and exact distances
 * settle what remains. A ray turns its direction into Inverse once and hands that to Crosses for
 * box after box, while Meet compares two boxes. ToTriangle joins Nearest, for the ends of the
 * segment, with Between, for the edges of the triangle, and gives back both closest points, from
 * which a sweep takes its push. Nothing here keeps state between calls.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Boxes against boxes and rays.</summary>
static class Boxes
{
    /// <summary>One over each part; a part of 0 needs a large but finite one.</summary>
    public static Vector3 Inverse(Vector3 d) => new(One(d.X), One(d.Y), One(d.Z));

    /// <summary>
    /// An infinite inverse times a distance of 0, for a ray that begins in the plane of a face,
    /// would be NaN and spoil the comparisons in Crosses.
    /// </summary>
    static float One(float v) => MathF.Abs(v) < 1e-12f ? 1e12f : 1 / v;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static bool Meet(Vector3 aMin, Vector3 aMax, Vector3 bMin, Vector3 bMax) =>
        Vector3.LessThanOrEqualAll(aMin, bMax) && Vector3.LessThanOrEqualAll(bMin, aMax);

    /// <summary>
    /// Between each pair of faces the ray has a stretch; the box is hit if the last entry comes no
    /// later than the first exit. A start inside gives an enter of 0. Boxes beyond length are
    /// missed, so passing the best hit so far prunes the rest.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static bool Crosses(Vector3 min, Vector3 max, Vector3 o, Vector3 inverse, float length, out float enter)
    {
        var a = (min - o) * inverse;
        var b = (max - o) * inverse;
        var lo = Vector3.MinNative(a, b);
        var hi = Vector3.MaxNative(a, b);
        enter = float.MaxNative(float.MaxNative(lo.X, lo.Y), float.MaxNative(lo.Z, 0));
        return enter <= float.MinNative(float.MinNative(hi.X, hi.Y), float.MinNative(hi.Z, length));
    }
}

/// <summary>How far an upright segment is from things; a sphere's segment has height 0.</summary>
static class Distances
{
    public static float ToTriangle(Vector3 p, float height, Vector3 a, Vector3 b, Vector3 c, out Vector3 on, out Vector3 from)
    {
        var q = p + new Vector3(0, height, 0);
        on = Nearest(p, a, b, c);
        from = p;
        float best = (on - p).LengthSquared();
        if (height == 0) return MathF.Sqrt(best);
        Keep(Nearest(q, a, b, c), q, ref best, ref on, ref from);

        // A pierced triangle is touched, wherever its edges are.
        var n = Vector3.Cross(b - a, c - a);
        float below = Vector3.Dot(p - a, n), above = Vector3.Dot(q - a, n);
        // Opposite signs put the ends on different sides of the plane: 2 and −6 give 2 / 8, so the
        // crossing is a quarter of the way up.
        if (below * above < 0)
        {
            var x = p + (q - p) * (below / (below - above));
            if ((Nearest(x, a, b, c) - x).LengthSquared() < 1e-8f)
            {
                on = from = x;
                return 0;
            }
        }
        Between(p, q, a, b, out var s, out var t);
        Keep(t, s, ref best, ref on, ref from);
        Between(p, q, b, c, out s, out t);
        Keep(t, s, ref best, ref on, ref from);
        Between(p, q, c, a, out s, out t);
        Keep(t, s, ref best, ref on, ref from);
        return MathF.Sqrt(best);
    }

    static void Keep(Vector3 newOn, Vector3 newFrom, ref float best, ref Vector3 on, ref Vector3 from)
    {
        float d = (newOn - newFrom).LengthSquared();
        if (d < best) (best, on, from) = (d, newOn, newFrom);
    }

    /// <summary>The point of a triangle nearest to another.</summary>
    public static Vector3 Nearest(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        var ab = b - a;
        var ac = c - a;
        var ap = p - a;
        float d1 = Vector3.Dot(ab, ap), d2 = Vector3.Dot(ac, ap);
        // Corners and edges are ruled out in turn, so the plane is reached only by points over the
        // inside.
        if (d1 <= 0 && d2 <= 0) return a;
        var bp = p - b;
        float d3 = Vector3.Dot(ab, bp), d4 = Vector3.Dot(ac, bp);
        if (d3 >= 0 && d4 <= d3) return b;
        float vc = d1 * d4 - d3 * d2;
        if (vc <= 0 && d1 >= 0 && d3 <= 0) return a + ab * (d1 / (d1 - d3));
        var cp = p - c;
        float d5 = Vector3.Dot(ab, cp), d6 = Vector3.Dot(ac, cp);
        if (d6 >= 0 && d5 <= d6) return c;
        float vb = d5 * d2 - d1 * d6;
        if (vb <= 0 && d2 >= 0 && d6 <= 0) return a + ac * (d2 / (d2 - d6));
        float va = d3 * d6 - d5 * d4;
        if (va <= 0 && d4 - d3 >= 0 && d5 - d6 >= 0) return b + (c - b) * ((d4 - d3) / (d4 - d3 + d5 - d6));

        // Onto the plane: on wide triangles far more exact than by the three weights.
        var n = Vector3.Cross(ab, ac);
        return p - n * (Vector3.Dot(ap, n) / n.LengthSquared());
    }

    /// <summary>The nearest points of two segments, either of which may be a mere point.</summary>
    public static void Between(Vector3 p1, Vector3 q1, Vector3 p2, Vector3 q2, out Vector3 on1, out Vector3 on2)
    {
        var d1 = q1 - p1;
        var d2 = q2 - p2;
        var r = p1 - p2;
        float a = d1.LengthSquared(), e = d2.LengthSquared(), f = Vector3.Dot(d2, r), c = Vector3.Dot(d1, r), b = Vector3.Dot(d1, d2);
        float slope = a * e - b * b;
        float s = slope > 1e-9f ? Math.Clamp((b * f - c * e) / slope, 0, 1) : 0;
        // A second segment without length gets −1, which leads into the branch that sets t to 0
        // and finds s for that point.
        float t = e > 0 ? (b * s + f) / e : -1;
        if (t < 0)
        {
            t = 0;
            // Once t is held at an end, s must be found anew for it: (0,0,0) to (4,0,0) against
            // the point (1,3,0) has c = −4 and a = 16, so s is 0.25.
            s = a > 0 ? Math.Clamp(-c / a, 0, 1) : 0;
        }
        else if (t > 1)
        {
            t = 1;
            s = a > 0 ? Math.Clamp((b - c) / a, 0, 1) : 0;
        }
        on1 = p1 + d1 * s;
        on2 = p2 + d2 * t;
    }
}
