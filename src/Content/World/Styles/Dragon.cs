/*
 * Models a dragon wound around a column of rock, with four legs, one of them holding up a pearl,
 * and a separately built head. Statue strings control points from tail to neck, smooths them with
 * Curve into the spine, and sweeps the body along it. Fins and legs are then placed by looking up
 * points and directions on that spine, so they follow when the coil is changed. The head is made
 * around its own origin, looking along -z, and is scaled, tilted and moved to the end of the neck
 * last.
 */
namespace World;

/// <summary>A stone dragon coiled up a rock, and the basin around it. Faces -z; 90 high.</summary>
public static class Dragon
{
    static readonly Vector3 Stone = Colour.Of(0xCFDCCB), Pale = Colour.Of(0xF0EAD4), Gold = Colour.Of(0xE6B85C);

    /// <summary>A smooth line through control points.</summary>
    static Vector3[] Curve(int steps, params Vector3[] points)
    {
        // Catmull-Rom spline, so the line passes through the control points themselves. It needs
        // at least two of them and returns steps + 1 points, shared out evenly per section and not
        // by distance.
        var line = new Vector3[steps + 1];
        int n = points.Length;
        for (int i = 0; i <= steps; i++)
        {
            float t = (float)i / steps * (n - 1);
            // At the last step t equals n - 1; the limit keeps k on the final section with f = 1,
            // which lands on the last control point. The missing neighbours at both ends are
            // replaced by the end points.
            int k = Math.Min((int)t, n - 2);
            float f = t - k;
            Vector3 a = points[Math.Max(k - 1, 0)], b = points[k], c = points[k + 1], d = points[Math.Min(k + 2, n - 1)];
            line[i] = 0.5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * f * f + (3 * b - a - 3 * c + d) * f * f * f);
        }
        return line;
    }

    public static Part Statue()
    {
        var m = new Part("cj_jang_dragon_statue", Class.Obstacle);
        // The first three points are the tail, placed so that they run into the coil, whose first
        // point is near (-27, 9, -7).
        var points = new List<Vector3> { new(-26, 30, 22), new(-32, 20, 12), new(-31, 11, -4) };
        for (int i = 0; i <= 16; i++)
        {
            // The coil makes 1.72 turns while it climbs from 9 to 55 and narrows from radius 28 to
            // 14, staying outside the rock, whose lumps shrink in the same way.
            float t = i / 16f, a = MathF.PI * 1.08f + t * MathF.Tau * 1.72f, r = float.Lerp(28, 14, t);
            points.Add(new(MathF.Cos(a) * r, 9 + 46 * t, MathF.Sin(a) * r));
        }
        points.AddRange([new(11, 64, 10), new(3, 74, 12), new(-3, 82, 3), new(-1, 83, -9), new(0, 79, -17)]);
        var spine = Curve(92, [.. points]);
        int n = spine.Length;
        // Radius along the body: 0.5 at the tip of the tail, 6.4 from k 0.42 to 0.62, then down to
        // 4.4 at the neck.
        float Girth(float k) => float.Lerp(0.5f, 6.4f, Step(0, 0.42f, k)) - 2.0f * Step(0.62f, 1, k);
        m.Sweep(Stuff.Scales, Stone * 1.06f, 9, spine, k => new Vector2(Girth(k)), 80);
        // The range leaves out the tip of the tail and the last points below the head, and it also
        // keeps spine[i - 1] and spine[i + 1] within the array.
        for (int i = 4; i < n - 5; i += 2)   // back fins stand away from the rock
        {
            var p = spine[i];
            var along = Vector3.Normalize(spine[i + 1] - spine[i - 1]);
            float k = i / (n - 1f), g = Girth(k);
            // On the coil the fins point up and away from the axis. The neck passes close to the
            // axis, where that outward direction swings round, so past k 0.84 it is dropped and an
            // extra push along +z, behind the head, takes over.
            var away =
                Vector3.Normalize(Vector3.Normalize(new Vector3(p.X, 0, p.Z)) * (k > 0.84f ? 0 : 0.55f) + new Vector3(0, 1, k > 0.80f ? 0.9f : 0));
            // Takes out the part that runs along the body, so that the fin stands square on it.
            away = Vector3.Normalize(away - along * Vector3.Dot(away, along));
            m.Sweep(Stuff.Plain, Pale * 0.96f, 4, [
                p + away * g * 0.8f, p + away * (g * 1.25f + 0.6f) - along * 0.5f, p + away * (g * 1.75f + 1) - along * (1 + g * 0.45f)
            ], q => new Vector2(0.45f, 0.5f + g * 0.34f) * (1.03f - q), 50, Vector3.Normalize(Vector3.Cross(along, away)));
        }
        // the rock: stacked, swirling lumps like a cloud
        for (int i = 0; i < 15; i++)
        {
            // Each lump is turned 2.4 radians, about 137 degrees, from the one before, so
            // neighbours spread around the axis and do not pile up on one side.
            float t = i / 14f, a = i * 2.4f, r = float.Lerp(13, 2, t);
            m.Add(Stuff.Rock, Shapes.Lump(new(MathF.Cos(a) * r, 4 + t * 50, MathF.Sin(a) * r),
                new Vector3(13, 9.5f, 13) * float.Lerp(1.15f, 0.62f, t), 9, 6, 0.3f, i, Colour.Of(0xA9A79C) * (0.9f + 0.15f * t)), 60);
        }
        for (int i = 0; i < 7; i++)   // a ledge like a small cloud, on which the water breaks
        {
            float t = i / 6f;
            // The ledge runs out to z -34 while rising from 40 to 49. Its seeds start at 20, clear
            // of the 0 to 14 used for the column, so no shape is repeated.
            m.Add(Stuff.Rock, Shapes.Lump(new(4.5f * MathF.Sin(i * 2.2f), 40 + 9 * t, -10 - 24 * t), new Vector3(8, 4.6f, 7.5f) * (1.1f - 0.3f * t),
                9, 6, 0.25f, i + 20, Colour.Of(0xA9A79C) * (0.95f + 0.15f * t)), 60);
        }
        foreach (var (near, pearl, reach) in new[]
            { (new Vector3(-18, 52, -12), true, 1f), (new(17, 44, -12), false, 1), (new(-26, 22, -14), false, 1.1f), (new(28, 16, -8), false, 1) })
        {
            // near is a rough wish; the leg grows from the closest spine point. That point must
            // not be the first or last, since the direction is taken from its two neighbours.
            int k = Enumerable.Range(0, n).MinBy(i => Vector3.DistanceSquared(spine[i], near));
            var p = spine[k];
            var o = Vector3.Normalize(new Vector3(p.X, 0, p.Z));
            var along = Vector3.Normalize(spine[k + 1] - spine[k - 1]);
            if (pearl) Leg(m, p + o * 2, p + o * 9 - along * 3 + new Vector3(0, 3, 0), p + o * 11 - along * 1 + new Vector3(0, 10, 0), true);
            else
                Leg(m, p + o * 2, p + o * 9 * reach + along * 4 - new Vector3(0, 2, 0),
                    p + o * 8.5f * reach - along * 2 - new Vector3(0, 9, 0), false);
        }
        // The matrices apply from left to right: scale, tilt, move. The tilt lowers the snout by
        // about 4, and the head lands 1 above the last spine point.
        m.Join(Head(), Matrix4x4.CreateScale(1.18f) * Matrix4x4.CreateRotationX(-0.22f) * Matrix4x4.CreateTranslation(0, 80, -17));
        return m;
    }

    static void Leg(Part m, Vector3 hip, Vector3 knee, Vector3 paw, bool pearl)
    {
        m.Sweep(Stuff.Scales, Stone * 1.06f, 7, Curve(5, hip, knee, paw), k => new Vector2(4.4f - 2.2f * k), 80);
        for (int i = 0; i < 4; i++)
        {
            float a = i * MathF.Tau / 4 + 0.5f;
            // The claws spread upwards around a pearl, or downwards on a plain paw. The last point
            // pulls them in again, from 2.4 to 2.0 out from the paw, which makes them hook.
            var d = new Vector3(MathF.Cos(a), pearl ? 0.9f : -0.5f, MathF.Sin(a));
            m.Sweep(Stuff.Rock, Pale, 4, [
                paw, paw + d * 2.4f, paw + d * 3.4f + new Vector3(-d.X * 1.4f, pearl ? 2.4f : -2.6f, -d.Z * 1.4f)
            ], k => new Vector2(1.2f - k), 70);
        }
        // The pearl reaches from 1.5 to 8.1 above the paw, and the claw tips end at about 5.5,
        // above its middle, so they seem to grip it.
        if (pearl) m.Add(Stuff.Gold, Shapes.Lump(paw + new Vector3(0, 4.8f, 0), new(3.3f), 12, 8, 0, 0, Gold), 90);
    }

    static Part Head()
    {
        var m = new Part();
        // One cross-section per point of the sweep below. k * 6 picks the entry, so another point
        // needs another entry and a new factor; the jaw works the same way with 5 entries and k *
        // 4. Rounding stops a k just under a step from taking the entry before.
        Vector2[] skull = [new(3.8f, 3.8f), new(4.9f, 4.5f), new(4.4f, 3.7f), new(3.0f, 2.4f), new(2.7f, 2.0f), new(2.9f, 2.1f), new(0.1f, 0.1f)];
        m.Sweep(Stuff.Rock, Stone, 12, [
            new(0, 0, 4), new(0, 1.4f, 0), new(0, 1.9f, -4), new(0, 1, -8), new(0, 0.6f, -12), new(0, 0.9f, -14.8f), new(0, 0.4f, -16.6f)
        ], k => skull[(int)MathF.Round(k * 6)], 80, Vector3.UnitX);
        Vector2[] jaw = [new(3.4f, 1.8f), new(2.9f, 1.4f), new(2.4f, 1.2f), new(2.3f, 1.2f), new(0.7f, 0.5f)];
        m.Sweep(Stuff.Rock, Stone * 0.97f, 10, [
            new(0, -2, 1), new(0, -4.4f, -4.5f), new(0, -6, -9), new(0, -6.4f, -12), new(0, -5.9f, -14.2f)
        ], k => jaw[(int)MathF.Round(k * 4)], 80, Vector3.UnitX);
        m.Sweep(Stuff.Plain, Colour.Of(0xC4705A), 6, [new(0, -2.6f, -2), new(0, -4.2f, -7), new(0, -4.6f, -11.5f), new(0, -3.6f, -13)],
            k => new Vector2(1.7f, 0.5f) * (1.1f - k), 80, Vector3.UnitX);
        foreach (int x in new[] { -1, 1 })
        {
            // Points for horns, brow and whiskers are written once for the +x side, and
            // multiplying by s mirrors them.
            var s = new Vector3(x, 1, 1);
            void Horn(Vector3 c, float thick, int sides, params Vector3[] p) =>
                m.Sweep(Stuff.Rock, c, sides, Curve(p.Length * 2, p.Select(q => q * s).ToArray()), k => new Vector2(thick * (1.04f - k)), 80);
            Horn(Pale, 1.4f, 7, new(2.2f, 4.6f, 0), new(3.4f, 8.4f, 4), new(5, 10.5f, 9), new(4.6f, 15, 13));
            Horn(Pale, 0.9f, 5, new(4.1f, 9.4f, 6), new(6.6f, 11.5f, 6.5f), new(7.4f, 14.5f, 8));
            Horn(Stone * 1.05f, 1.5f, 6, new(1.6f, 3.8f, -7.2f), new(3.4f, 5.0f, -5), new(5.4f, 5.6f, -1), new(7.6f, 7.4f, 2.4f));   // brow
            Horn(Pale, 0.55f, 5, new(2.6f, 0.6f, -14.5f), new(7, 2.6f, -16), new(10.5f, -1, -12), new(13, -5, -8), new(13.5f, -2, -4));   // whisker
            m.Add(Stuff.Gold, Shapes.Lump(new(x * 3.3f, 2.9f, -6.4f), new(1.25f), 8, 6, 0, 0, Gold * 1.1f), 90);
            m.Add(Stuff.Rock, Shapes.Lump(new(x * 1.5f, 2.2f, -14.4f), new(1.05f, 0.8f, 1.5f), 7, 4, 0, 0, Stone * 1.04f), 90);
            foreach (var (tx, tz, l) in new[] { (2.0f, -14.6f, 2.6f), (2.5f, -11f, 1.4f), (2.7f, -8f, 1.3f) })
                m.Sweep(Stuff.Plain, Colour.Of(0xF4EEDC), 5, [new(x * tx, -0.6f, tz), new(x * tx, -0.9f - l, tz + 0.4f)],
                    k => new Vector2(0.55f * (1.05f - k)), 70);
            for (int i = 0; i < 8; i++)   // mane: flames streaming back
            {
                // The angles run from -1.2 to 1.46, within a quarter turn of level, so the cosine
                // stays positive and each half of the mane keeps to its own side. Lengths repeat
                // as 7, 10 and 13.
                float a = -1.2f + i * 0.38f;
                var d = new Vector3(MathF.Cos(a) * x, MathF.Sin(a), 0);
                float l = 7 + 3 * (i % 3);
                m.Sweep(Stuff.Rock, Pale * (i % 2 == 0 ? 1 : 0.9f), 5, Curve(4, d * 3.4f + new Vector3(0, 0.4f, 0.5f), d * 6.2f
                    + new Vector3(0, 0.4f, l * 0.35f), d * 6.0f + new Vector3(0, 0.8f, l * 0.75f), d * 8.4f + new Vector3(0, 1.4f, l * 1.3f)),
                    k => new Vector2(1.6f, 1.0f) * (k < 0.4f ? 0.8f + k * 0.5f : 1.03f - (k - 0.4f) * 1.6f), 80);
            }
        }
        // Three strands under the chin, 1.3 apart at the jaw and 2 apart at the tips, each ending
        // 1 further forward than the last.
        for (int i = 0; i < 3; i++)
            m.Sweep(Stuff.Rock, Pale, 5, Curve(4, new(i * 1.3f - 1.3f, -6.8f, -11.5f), new(i * 1.6f - 1.6f, -10, -10.5f),
                new(i * 2f - 2f, -12, -7 - i)), k => new Vector2(0.9f * (1.05f - k)), 80);
        return m;
    }
}
