/*
 * Builds the east's round shields and the west's pointed ones, each from an outline of points
 * round the origin. Board makes front, back and rim from that outline, and boss or star, gems,
 * spikes and stones come on top by degree. All this is laid out first, because Strap then pulls
 * the parts made so far towards the arm and adds pad, straps and grip in their final place.
 * Degrees run from 1 to 8, as they index the tables.
 */
using static Humans.Smithy;

namespace Humans;

/// <summary>Face to +y, top to +x; the arm runs along z behind them.</summary>
static class Shields
{
    /// <summary>The boards: rattan, leather and painted wood at first, then the colour of the degree.</summary>
    static readonly Vector3[] East =
    [
        new(0.62f, 0.49f, 0.29f), new(0.40f, 0.25f, 0.15f), new(0.16f, 0.36f, 0.50f), new(0.18f, 0.44f, 0.28f), new(0.19f, 0.31f, 0.64f),
        new(0.44f, 0.25f, 0.64f), Crimson * 1.1f, new(0.10f, 0.44f, 0.39f)
    ], West = [new(0.24f, 0.34f, 0.48f), new(0.24f, 0.34f, 0.48f), .. East[2..7], new(0.17f, 0.39f, 0.72f)];

    /// <summary>Right halves of the west's shields from the middle of the top to the lower point: up and out.</summary>
    static readonly Vector2[][] Outlines =
    [
        [new(1.9f, 0), new(1.9f, 0.8f), new(1.9f, 1.5f), new(0.9f, 1.52f), new(0, 1.45f), new(-0.9f, 1.1f), new(-1.6f, 0.62f), new(-2.1f, 0)],
        [new(2.0f, 0), new(2.0f, 0.85f), new(2.0f, 1.65f), new(1.0f, 1.68f), new(0, 1.6f), new(-0.9f, 1.25f), new(-1.7f, 0.7f), new(-2.3f, 0)],
        [new(2.1f, 0), new(1.95f, 0.8f), new(1.95f, 1.7f), new(1.0f, 1.72f), new(0, 1.6f), new(-1.0f, 1.22f), new(-1.9f, 0.7f), new(-2.6f, 0)],
        [new(2.45f, 0), new(2.25f, 0.75f), new(1.6f, 1.45f), new(0.8f, 1.72f), new(0, 1.68f), new(-1.0f, 1.3f), new(-2.0f, 0.68f), new(-2.8f, 0)],
        [
            new(2.0f, 0), new(2.35f, 0.75f), new(2.2f, 1.35f), new(1.8f, 1.95f), new(1.0f, 1.72f), new(0, 1.82f), new(-1.0f, 1.35f),
            new(-1.9f, 0.7f), new(-2.7f, 0)
        ],
        [
            new(2.1f, 0), new(2.0f, 0.8f), new(2.6f, 1.6f), new(1.9f, 1.95f), new(1.1f, 1.6f), new(0.3f, 1.95f), new(-0.6f, 1.75f),
            new(-1.2f, 1.05f), new(-2.1f, 0.65f), new(-2.8f, 0)
        ],
        [
            new(2.5f, 0), new(2.0f, 0.55f), new(2.55f, 1.25f), new(1.7f, 1.35f), new(1.45f, 2.2f), new(0.75f, 1.6f), new(-0.1f, 2.0f),
            new(-0.5f, 1.35f), new(-1.4f, 1.25f), new(-1.6f, 0.65f), new(-2.8f, 0)
        ],
        [
            new(2.7f, 0), new(2.15f, 0.65f), new(2.45f, 1.35f), new(2.75f, 2.25f), new(1.7f, 1.95f), new(1.0f, 1.7f), new(0.3f, 2.2f),
            new(-0.5f, 1.55f), new(-1.5f, 1.05f), new(-2.2f, 0.55f), new(-3.0f, 0)
        ],
    ];

    public static Thing RoundShield(int degree)
    {
        var m = Temper.Of(Rank.Of(degree));
        var t = new Thing { Name = "east shield", Side = 1, Strapped = true };
        // In the second degree r is only a measure: points at 0 and 15 degrees lie at 0.95 r and
        // 0.95 r / cos 15 = 0.983 r, on one straight side. The 24 points give each of eight sides
        // three, so keep their number a multiple of 8.
        float r = 1.95f + 0.25f * m.Rich;
        int spikes = degree switch { 4 => 8, 5 => 6, 6 or 7 => 10, 8 => 8, _ => 0 };
        // The second has eight corners.
        Vector2[] rim = [.. Enumerable.Range(0, 24).Select(i => i * MathF.Tau / 24).Select(a => new Vector2(MathF.Cos(a), MathF.Sin(a))
            * (degree == 2 ? r * 0.95f / MathF.Cos(a - MathF.Round(a * 4 / MathF.PI) * MathF.PI / 4) : r))];
        Board(t, rim, 0.55f, Stuff.Lacquer, Paint(true, m), m, degree == 1 ? Oak : degree == 2 ? m.Metal * 0.8f : m.Fitting);
        t.Add(Of(c =>
        {
            if (degree < 3) Boss(c, 0.55f, 0.62f);
            else Star(c, m, 0.62f, 1.05f + 0.15f * m.Rich);
            // Set at half steps, 22.5 degrees off the axes. In the fourth degree they fall by the
            // painted knots: 0.38 of the picture is 0.38 / 0.5 = 0.76 r, and the gems lie at 0.8
            // r.
            if (degree is > 1 and < 5) for (int i = 0; i < 8; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
                Forge.Gem(c, new(cos * r * 0.8f, 0.3f, sin * r * 0.8f), 0.13f, 0.6f);
            }
            for (int i = 0; i < spikes; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / spikes);
                // (-sin, 0, cos) runs along the rim, so further feathers bend that way. Crest
                // makes two in degree 7 and three in degree 8, so 10 spikes become 20 bars and 8
                // become 24, each cut smaller.
                Fittings.Crest(c, m, new(cos * r, 0.08f, sin * r), new(cos, 0, sin), new(-sin, 0, cos), degree < 7 ? 1.1f : 0.9f,
                    Vector3.UnitY);
            }
        }), Rich, colour: degree < 3 ? m.Metal : m.Fitting);
        t.Stones(m, 0.3f, new Vector3(0, 0.98f, 0));
        Strap(t);
        return t.Done();
    }

    public static Thing KiteShield(int degree)
    {
        var m = Temper.Of(Rank.Of(degree));
        var t = new Thing { Name = "west shield", Side = 1, Strapped = true };
        var half = Outlines[degree - 1];
        // The first and last points lie on the middle line, so the mirrored half leaves them out,
        // or they would stand twice. Reversed, it goes on from the lower point up to the top: 8
        // points become 8 + 6 = 14. The first isn't repeated at the end, since Dish wraps round
        // and Rim appends it.
        Vector2[] rim = [.. half, .. half.Skip(1).SkipLast(1).Reverse().Select(p => p with { Y = -p.Y })];
        Board(t, rim, 0.45f, new Look(0.5f, 0.3f, 0.15f, 0.06f, TwoSided: true), Paint(false, m), m,
            degree == 1 ? Dark : degree == 2 ? m.Metal : m.Fitting);
        if (degree > 1)
            t.Add(Of(c =>
            {
                if (degree < 3) Boss(c, 0.36f, 0.50f);
                else Star(c, m, 0.55f, 1.05f + 0.2f * m.Rich);
            }), Rich, colour: degree == 2 ? m.Metal : m.Fitting);
        t.Stones(m, 0.3f, new Vector3(0, 0.84f, 0));
        Strap(t);
        return t.Done();
    }

    /// <summary>
    /// Front and back are the same dish with faces turned opposite ways, the front 0.10 higher; the
    /// rim runs along the gap between them.
    /// </summary>
    static void Board(Thing t, Vector2[] rim, float bulge, Look look, SKBitmap face, Temper m, Vector3 edge) =>
        t.Add(Of(c => Dish(c, rim, bulge, 0.10f, 1)), look, face).Add(Of(c => Dish(c, rim, bulge, 0.10f, -1)), Plain, Forge.PaintWood(Oak * 1.1f))
            .Add(Of(c => Rim(c, rim, 0.20f + 0.08f * m.Rich, bulge)), Rich, colour: edge);

    /// <summary>The mark in the middle: a ray more or less tells the degrees apart.</summary>
    static void Star(Cage c, Temper m, float above, float size)
    {
        Boss(c, 0.34f + 0.06f * m.Rich, above - 0.06f);
        int rays = m.Degree switch { 3 => 0, 4 => 4, 5 => 6, 6 => 5, 7 => 9, _ => 8 };
        for (int i = 0; i < rays; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / rays);
            // Rays begin 0.2 from the middle, within the boss, which hides their roots. Degree 3
            // has no rays and shows the boss alone.
            Forge.Bar(c, [new(cos * 0.2f, above + 0.1f, sin * 0.2f), new(cos * size, above - 0.02f, sin * size)],
                w => (rays > 6 ? 0.34f : 0.48f) * (1.04f - w),
                w => 0.2f - 0.1f * w, Vector3.UnitY, 2, slim: true);
        }
    }

    /// <summary>
    /// Full bulge in the middle, falling with the square of the distance to 0 at size: half way
    /// out, 0.55 gives 0.55 * 0.75 = 0.41. As size is the farthest point, nearer stretches of a
    /// pointed shield's edge stay raised.
    /// </summary>
    static float Bow(Vector2 p, float size, float bulge) => bulge * (1 - MathF.Min(1, p.LengthSquared() / (size * size)));

    static void Dish(Cage c, Vector2[] rim, float bulge, float thick, int side)
    {
        float size = rim.Max(p => p.Length()), wide = rim.Max(p => MathF.Abs(p.Y)), high = rim.Max(p => p.X), low = rim.Min(p => p.X);
        int n = rim.Length;
        int[]? before = null;
        int Add(Vector2 p) => c.Add(new(p.X, Bow(p, size, bulge) + (side > 0 ? thick : 0), p.Y), Rig.Only(Joint.Root));
        Vector2 Uv(Vector2 p) => new(0.5f + 0.5f * p.Y / wide, (p.X - low) / (high - low));
        // Each ring is the outline shrunk towards the origin, and triangles to one middle point
        // close the last. A line from the origin must therefore meet the outline only once, or
        // faces would overlap.
        foreach (float s in new[] { 1f, 0.72f, 0.4f })
        {
            var ring = rim.Select(p => Add(p * s)).ToArray();
            if (before != null) for (int k = 0; k < n; k++) Face([before[k], ring[k], ring[(k + 1) % n], before[(k + 1) % n]]);
            before = ring;
        }
        int heart = Add(Vector2.Zero);
        for (int k = 0; k < n; k++) Face([before![k], heart, before[(k + 1) % n]]);
        void Face(int[] q)
        {
            // A face that looks away from its side is turned, so the outline may run either way
            // round. This comes before the UVs are taken, so corners and UVs keep the same order.
            if (Vector3.Cross(c.Points[q[1]] - c.Points[q[0]], c.Points[q[2]] - c.Points[q[0]]).Y * side < 0) Array.Reverse(q);
            c.Faces.Add(new(q, q.Select(i => Uv(new(c.Points[i].X, c.Points[i].Z))).ToArray(), 0));
        }
    }

    static void Rim(Cage c, Vector2[] rim, float wide, float bulge)
    {
        float size = rim.Max(p => p.Length());
        // The lift of 0.05 is half the board's thickness, so the bar runs midway between front and
        // back. Bow needs the same size and bulge as in Dish, or the rim would part from the edge.
        Forge.Bar(c, rim.Append(rim[0]).Select(p => new Vector3(p.X, Bow(p, size, bulge) + 0.05f, p.Y) * new Vector3(0.985f, 1, 0.985f)).ToArray(),
            _ => wide, _ => 0.2f, Vector3.UnitY, rim.Length + 1, true);
    }

    static void Boss(Cage c, float r, float above)
    {
        int[]? before = null;
        // Radius and height in shares of r and 2r. With r = 0.36 and above = 0.50 the dome goes
        // from 0.428, sunk in the board, up to 0.788. The last ring stops at 0.01, so its ten
        // points stay apart.
        foreach (var (s, y) in new[] { (1.15f, -0.10f), (1.0f, 0.02f), (0.8f, 0.22f), (0.45f, 0.36f), (0.01f, 0.40f) })
        {
            int[] ring = Enumerable.Range(0, 10).Select(k =>
            {
                float a = k * MathF.Tau / 10;
                return c.Add(new(MathF.Cos(a) * r * s, above + y * r * 2, MathF.Sin(a) * r * s), Rig.Only(Joint.Root));
            }).ToArray();
            if (before != null) c.Loft(before, ring, true);
            before = ring;
        }
        // The callers put the boss into the cage before anything else, so this call meets its
        // faces alone. The point given lies on the axis, under the dome.
        c.Outward(_ => new(0, above - 0.6f, 0));
    }

    /// <summary>
    /// Brings the board close to the forearm, whose middle runs 0.72 below the mount, with a pad between and two straps round it. The fist closes
    /// round a bar behind the board.
    /// </summary>
    static void Strap(Thing t)
    {
        const float nearer = 0.3f;
        // Moves only what has been added before: the round shield's stone, set at y = 0.98, ends
        // at 0.68. What follows is given in final coordinates.
        foreach (var part in t.Parts) for (int i = 0; i < part.Points.Length; i++) part.Points[i].Y -= nearer;
        t.Add(Of(c => Forge.Bar(c, [new(0, -0.14f, 0.4f), new(0, -0.15f, -0.5f), new(0, -0.22f, -1.4f)], _ => 0.84f, _ => 0.5f, Vector3.UnitY, 5)),
            Plain, colour: Oak * 1.1f);
        t.Add(Of(c =>
        {
            foreach (float z in new[] { -1.2f, -0.3f })
                Forge.Bar(c, [
                    new(0.5f, -0.1f, z), new(0.5f, -0.7f, z), new(0, -1.14f, z), new(-0.5f, -0.7f, z), new(-0.5f, -0.1f, z)
                ], _ => 0.06f, _ => 0.3f, Vector3.UnitZ, 7, slim: true);
        }), Plain, colour: Oak * 0.7f);
        // In the palm, as Grips.Pocket has it
        const float away = 1.33f, low = -0.88f, half = 0.6f;
        // Twice the radius is the grip's full thickness, and 2.2 adds a tenth. Neither shield sets
        // a radius, so the one a new Thing starts with counts.
        t.Add(Of(c => Forge.Bar(c, [
            new(half, -0.05f, away), new(half, low + 0.2f, away), new(half - 0.1f, low, away), new(0.1f - half, low, away),
            new(-half, low + 0.2f, away), new(-half, -0.05f, away)
        ], _ => 2.2f * t.Radius, _ => 2.2f * t.Radius, Vector3.UnitZ, 8, slim: true)), Plain, Forge.PaintWrap(Oak * 0.5f, Oak * 0.9f));
    }

    static SKBitmap Paint(bool east, Temper m)
    {
        var ground = (east ? East : West)[m.Degree - 1];
        using var f = new Fabric(512, 512);
        f.In(0, 0, 1, 1).Ground(ground * 1.2f, ground * 0.8f, 0.14f).Worn(ground, 260, 0.25f);
        // The west has a cross in degrees 1 and 2, then a darker half: from 0.5 to 1 in odd
        // degrees, from 0 to 0.5 in even ones. The east has eight rings at first, the widest at 8
        // * 0.055 = 0.44, inside the edge at 0.5; none in degree 2; and one from degree 3 on.
        if (!east && m.Degree < 3)
            f.Patch(0.43f, 0, 0.57f, 1, Ivory).Patch(0, 0.52f, 1, 0.64f, Ivory);
        else if (!east)   // parted by colour, as in the bag
            f.Patch(m.Degree % 2 == 1 ? 0.5f : 0, 0, m.Degree % 2 == 1 ? 1 : 0.5f, 1, ground * 0.45f, 0.5f);
        else if (m.Degree == 1)
            for (int i = 1; i < 9; i++) f.Ring(0.5f, 0.5f, i * 0.055f, ground * (i % 2 == 0 ? 0.5f : 1.5f), 0.012f);
        else if (m.Degree > 2)
            f.Ring(0.5f, 0.5f, 0.30f, m.Metal, 0.035f);
        if (m.Degree > 3) for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            f.Knot(0.5f + 0.38f * cos, 0.5f + 0.38f * sin, 0.05f, m.Fitting, 0.9f);
        }
        return f.Map;
    }
}
