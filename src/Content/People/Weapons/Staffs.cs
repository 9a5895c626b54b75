/*
 * Builds three kinds of staff for a Rank, which Temper.Of turns into a degree, its colours and the
 * growth factor Rich. Each builder makes a Thing, adds parts to it and calls Done last, because
 * Done gives slot and shading only to the parts that are there by then. Heads lie at negative z;
 * the local P functions take a height instead and negate it. Loops over Both mirror a shape across
 * the handle, and thresholds on the degree decide which ornaments appear.
 */
using static Humans.Smithy;

namespace Humans;

/// <summary>Staffs and the cleric's rod.</summary>
static class Staffs
{
    static readonly int[] Both = [1, -1];

    /// <summary>A skull, between horns from the second degree on. It looks to both sides.</summary>
    public static Thing DarkStaff(Rank rank)
    {
        var m = Temper.Of(rank);
        var t = New("dark staff", -0.018f, -0.047f, 0.09f);
        var h = t.Handle;
        // Temper leaves Stone at zero for the first two degrees, so the light needs a colour of
        // its own until the third.
        Vector3 bone = m.Degree < 4 ? new(0.80f, 0.76f, 0.64f) : Vector3.Lerp(m.Metal, Ivory, 0.25f),
            light = m.Degree < 3 ? new(0.5f, 0.95f, 0.25f) : m.Stone;
        t.Add(Of(c => Forge.Bar(c, [
            new(h.X, h.Y, 2.4f), new(h.X + 0.03f, h.Y, 1.0f), new(h.X, h.Y, 0), new(h.X - 0.04f, h.Y, -1.5f), new(h.X + 0.1f, h.Y, -3.0f),
            new(h.X, h.Y, -4.3f)
        ], w => 0.16f + 0.09f * w, w => 0.16f + 0.09f * w, Vector3.UnitY, 12)), Plain, Forge.PaintWood(new(0.19f, 0.13f, 0.19f)));
        // The skull's last rings, at -4.3 and -4.28, meet the shaft's end at -4.3; the tiny first
        // and last radii close the shape.
        t.Add(Of(c => Forge.Turn(c, h, [
            (-6.0f, 0.01f), (-5.92f, 0.30f), (-5.65f, 0.53f), (-5.25f, 0.60f), (-4.95f, 0.46f), (-4.8f, 0.42f), (-4.5f, 0.34f), (-4.3f, 0.3f),
            (-4.28f, 0.01f)
        ], 10, 0.92f)), m.Degree < 4 ? Plain : Rich, colour: bone);
        t.Add(Of(c =>
        {
            foreach (int face in Both)
            {
                foreach (int s in Both) Forge.Gem(c, new(h.X + s * 0.23f, h.Y + face * 0.40f, -5.15f), 0.20f, 1);
                Forge.Gem(c, new(h.X, h.Y + face * 0.42f, -4.86f), 0.08f, 1.4f, 4);
                for (int i = -1; i < 2; i++) Forge.Gem(c, new(h.X + i * 0.11f, h.Y + face * 0.33f, -4.55f), 0.03f, 3.4f, 4);
            }
        }), Plain, colour: new(0.06f, 0.03f, 0.06f));
        // The lights share x and z with the dark eye sockets but lie 0.13 further out in y, so
        // that they show in front of them.
        t.Add(Of(c =>
        {
            foreach (int face in Both) foreach (int s in Both) Forge.Gem(c, new(h.X + s * 0.23f, h.Y + face * 0.53f, -5.15f), 0.09f, 1);
        }), Glow(light, 0.9f), colour: light);
        // Only the second degree takes the dull look. The first has no horns, just the two
        // collars, and these get the rich look.
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [(-4.4f, 0.16f), (-4.3f, 0.28f), (-4.05f, 0.24f), (-3.95f, 0.13f)]);
            Forge.Turn(c, h, [(2.2f, 0.1f), (2.3f, 0.15f), (2.5f, 0.13f), (2.9f, 0.005f)]);
            if (m.Degree > 1) foreach (int s in Both)
            {
                Vector3 P(float x, float z) => new(h.X + s * x, h.Y, -z);
                // Horns grow with Rich: the second degree has 0.94 wide and 5.8 tall, the eighth
                // 1.18 and 6.4.
                float wide = 0.9f + 0.28f * m.Rich, tall = 5.7f + 0.7f * m.Rich;
                Forge.Bar(c, [P(0.1f, 4.15f), P(wide * 0.85f, 4.5f), P(wide, 5.1f), P(wide * 0.86f, tall)], w => 0.28f - 0.16f * w,
                    w => 0.26f - 0.14f * w, Vector3.UnitY, 8);
                if (m.Degree > 2) Forge.Gem(c, P(wide * 0.86f, tall), 0.17f + 0.05f * m.Rich, 1);
                Fittings.Crest(c, m, P(wide, 5.0f), new(s * 0.75f, 0, -0.6f), new(-s * 0.4f, 0, -0.7f), 1.5f, Vector3.UnitY);
            }
        }), m.Degree == 2 ? Plain : Rich, colour: m.Fitting);
        return t.Done();
    }

    /// <summary>A crystal in a broken ring: first held by a wooden fork, at last between wings.</summary>
    public static Thing GreatStaff(Rank rank)
    {
        var m = Temper.Of(rank);
        var t = New("two-handed staff", -0.01f, -0.123f, 0.13f);
        var h = t.Handle;
        Vector3 light = m.Degree < 3 ? new(0.35f, 0.70f, 0.86f) : m.Stone;
        // This also marks the staff as a pole; rings along the shaft come from the third degree
        // on.
        Shaft(t, 5.4f, 6.3f, 0.12f, m.Wood, m.Fitting, m.Degree > 2);
        t.Add(Of(c =>
        {
            foreach (int s in Both)
            {
                Vector3 P(float x, float z) => new(h.X + s * x, h.Y, -z);
                float wide = 0.88f + 0.2f * m.Rich, top = 8.3f + 0.3f * m.Rich;
                // The first degree is an open fork ending 0.76 from the axis. Later arms bend back
                // to 0.2 of wide, so at the eighth degree the tips stand 0.216 to either side and
                // the ring stays open between them.
                Forge.Bar(c, m.Degree == 1 ? [P(0, 6.2f), P(0.5f, 6.5f), P(0.7f, 7.0f), P(0.76f, 7.7f)]
                    : [P(0, 6.2f), P(wide * 0.7f, 6.45f), P(wide, 7.2f), P(wide * 0.72f, 8.0f), P(wide * 0.2f, top)],
                    w => 0.36f * (1 - w) + 0.08f, w => 0.24f - 0.12f * w, Vector3.UnitY, 12);
                Fittings.Crest(c, m, P(wide * 0.98f, 7.3f), new(s, 0, -0.25f), new(0, 0, -1), 1.7f, Vector3.UnitY);
                if (m.Degree > 5) Fittings.Crest(c, m, P(wide * 0.7f, 6.5f), new(s * 0.9f, 0, 0.35f), new(0, 0, -1), 1.4f, Vector3.UnitY);
            }
            // Covers the joint where the arms leave the shaft, whose head end is at -6.3.
            Forge.Turn(c, h, [(-6.4f, 0.08f), (-6.2f, 0.26f), (-6.0f, 0.22f), (-5.8f, 0.13f)]);
        }), m.Degree < 3 ? Plain : Rich, colour: m.Degree < 3 ? m.Wood : m.Fitting);
        t.Add(Of(c => Forge.Gem(c, new(h.X, h.Y, -7.25f), 0.40f + 0.12f * m.Rich, 1.35f, m.Degree < 3 ? 4 : m.Degree < 6 ? 6 : 8)), Glow(light, 0.4f),
            colour: light);
        return t.Done();
    }

    /// <summary>A cross of iron, then a sun with a ray more for each degree.</summary>
    public static Thing Rod(Rank rank)
    {
        var m = Temper.Of(rank);
        var t = New("cleric's rod", -0.019f, -0.072f, 0.13f);
        var h = t.Handle;
        // Height of the sun's centre; the ring, the rays and the gem must share it to stay
        // concentric.
        const float sun = 4.85f;
        Grip(t, m, 0.95f, 0.55f, 0.17f);
        // Starts at -0.55, where the grip with its down of 0.55 ends, so changing one means
        // changing the other.
        t.Add(Of(c => Forge.Turn(c, h, [(-4.0f, 0.11f), (-2.3f, 0.13f), (-0.55f, 0.14f)], 8)), m.Degree < 3 ? Plain : Rich,
            colour: m.Degree < 3 ? m.Wood * 1.2f : Ivory);
        t.Add(Of(c =>
        {
            Vector3 P(float x, float z) => new(h.X + x, h.Y, -z);
            Forge.Turn(c, h, [(-2.3f, 0.12f), (-2.2f, 0.2f), (-2.05f, 0.2f), (-1.95f, 0.12f)]);
            Forge.Turn(c, h, [(-4.15f, 0.12f), (-4.05f, 0.24f), (-3.8f, 0.22f), (-3.7f, 0.12f)]);
            // The first degree has only the cross; returning here leaves the ring, rays and crests
            // out of the cage.
            if (m.Degree == 1)
            {
                Forge.Bar(c, [P(0, 4), P(0, 5.7f)], _ => 0.36f, _ => 0.3f, Vector3.UnitY, 2);
                Forge.Bar(c, [P(-0.75f, 4.95f), P(0.75f, 4.95f)], _ => 0.36f, _ => 0.3f, Vector3.UnitY, 2);
                return;
            }
            float r = 0.6f + 0.14f * m.Rich;
            // Seventeen points make sixteen steps, the last lying on the first so that the ring
            // closes. It begins at the lowest point, next to the rod.
            Forge.Bar(c, [.. Enumerable.Range(0, 17).Select(i => i * MathF.Tau / 16).Select(a => P(MathF.Sin(a) * r, sun - MathF.Cos(a) * r))],
                _ => 0.2f, _ => 0.2f, Vector3.UnitY, 17, true);
            int rays = 3 + m.Degree;
            for (int i = 0; i < rays; i++)
            {
                var (x, z) = MathF.SinCos(i * MathF.Tau / rays);
                float far = r + 0.42f + 0.36f * m.Rich;
                // Drops rays that would run down into the rod. Six, eight or ten rays lose the one
                // at -1, and eleven lose two, at about -0.96; five, seven and nine lose none. So
                // degrees 2 to 8 show 5, 5, 7, 7, 9, 9 and 9 rays.
                if (z > -0.95f)
                    Forge.Bar(c, [P(x * r, sun + z * r), P(x * far, sun + z * far)], w => 0.38f - 0.34f * w, w => 0.2f - 0.14f * w, Vector3.UnitY, 2);
            }
            foreach (int s in Both)
                Fittings.Crest(c, m, P(s * 0.12f, 3.9f), new(s * 0.95f, 0, -0.25f), new(0, 0, -1), 1.7f, Vector3.UnitY);
        }), Rich, colour: m.Degree == 1 ? m.Metal : m.Fitting);
        if (m.Degree < 2) return t.Done();
        // The second degree has no Stone colour in Temper, hence the pale gold here.
        var light = m.Degree == 2 ? new(0.9f, 0.76f, 0.4f) : m.Stone;
        return t.Add(Of(c => Forge.Gem(c, new(h, -sun), 0.32f + 0.08f * m.Rich, 1.1f)), Glow(light, 0.7f), colour: light).Done();
    }
}
