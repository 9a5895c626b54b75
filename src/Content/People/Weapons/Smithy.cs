/*
 * Holds the colours, looks and shared builders from which weapons are put together. Blade, Grip,
 * Tassel and Shaft append parts to the Thing they are given and leave the closing call of Done to
 * the caller. Of runs a building action on a fresh Cage, and the Temper handed to Blade and Grip
 * picks colours and forms by degree. Along the handle z grows away from the blade or head, so
 * lengths called down are negated and lengths called up are not.
 */
namespace Humans;

/// <summary>Colours, surfaces and the parts that many weapons share: grips, shafts and tassels.</summary>
static class Smithy
{
    public static readonly Vector3 White = new(0.74f, 0.76f, 0.79f), Dark = new(0.36f, 0.38f, 0.42f), Brass = new(0.72f, 0.56f, 0.32f),
        Gold = new(0.93f, 0.72f, 0.34f), Crimson = new(0.50f, 0.10f, 0.09f), Jade = new(0.20f, 0.62f, 0.48f),
        Oak = new(0.36f, 0.23f, 0.14f), Ivory = new(0.85f, 0.80f, 0.68f);

    public static readonly Look Steel = new(0.68f, 0.8f, 0.1f, 0.1f, TwoSided: true), Rich = new(0.66f, 0.75f, 0.15f, 0.1f, TwoSided: true),
        Plain = new(0.3f, 0, 0.2f, 0.06f, TwoSided: true), Cloth = new(0.15f, 0, 0.35f, 0.1f, TwoSided: true);

    public static Look Glow(Vector3 c, float strength) => new(0.8f, 0, 0.4f, 0.5f, c * strength, TwoSided: true);

    public static Thing New(string name, float x, float y, float radius, int side = -1) =>
        new() { Name = name, Handle = new(x, y), Radius = radius, Side = side };

    public static Cage Of(Action<Cage> build)
    {
        var c = new Cage();
        build(c);
        return c;
    }

    /// <summary>
    /// Zero and one give two shades of brass; other numbers, negative ones too, give gold.
    /// </summary>
    public static Vector3 Metal(int look) => look == 0 ? Brass * 0.8f : look == 1 ? Brass * 1.1f : Gold;

    /// <summary>A blade whose edges run as those of its degree. Width is that of the plain form.</summary>
    public static void Blade(Thing t, Temper m, float from, float length, Func<float, float> width, Func<float, float>? bend = null,
        float thick = 0.1f, bool twoEdges = true, float flip = 1)
    {
        float cutting = twoEdges ? 1 : -1;   // the side on which teeth and bellies are
        // The cutting side takes the whole flair, the back of a one-edged blade only half of it.
        // With one edge, cutting is -1, so side -1 reaches Flair as 1 and the back as -1.
        float Half(float s, float side) =>
            width(s) * (1 + (twoEdges || side == cutting ? 1 : 0.5f) * EdgeLine.Flair(m.Degree, s, (int)(side * cutting)));
        // Two unequal halves become one width and a shifted centre: 0.36 and 0.30 give width 0.33
        // and shift 0.03, which puts the edges at 0.36 and -0.30 again.
        t.Add(Forge.Blade(t.Handle, from, length, s => (Half(s, 1) + Half(s, -1)) / 2,
            s => (bend?.Invoke(s) ?? 0) + (Half(s, 1) - Half(s, -1)) / 2, thick, twoEdges, flip: flip, stations: EdgeLine.Stations(m.Degree)), Steel,
            Forge.PaintBlade(m.Metal, m.Inlay, m.Degree < 3 ? 0 : m.Degree < 6 ? 1 : 2, twoEdges));
    }

    /// <summary>Wrapped grip with a collar at each end; ends in a pommel, round at first and then a drop with a stone.</summary>
    public static void Grip(Thing t, Temper m, float up, float down, float pommel = 0.2f)
    {
        // The cap keeps a wide hold from making a fat grip: a Radius of 0.15 gives 0.14 * 0.95 =
        // 0.133.
        float r = Math.Min(t.Radius, 0.14f) * 0.95f;
        var h = t.Handle;
        t.Add(Of(c => Forge.Turn(c, h, [(-down, r * 0.86f), (-down * 0.4f, r), (up * 0.5f, r * 0.94f), (up, r * 0.8f)], 8, 1, (up + down) / 1.4f)),
            Plain, Forge.PaintWrap(m.Wrap, m.Degree < 3 ? m.Wrap * 1.6f : m.Fitting));
        t.Add(Of(c =>
        {
            Forge.Turn(c, h, [(-down - 0.06f, r * 0.8f), (-down - 0.04f, r * 1.15f), (-down + 0.05f, r * 1.15f), (-down + 0.07f, r * 0.8f)]);
            // Without a pommel only the collar by the blade is made, since the other one is part
            // of the pommel's profile. A pommel needs more than about 0.133, or its ring at 0.6 of
            // its size falls before the one at up + 0.08.
            if (pommel <= 0) return;
            float end = m.Degree < 4 ? 1.8f : 2.6f;
            Forge.Turn(c, h, [
                (up - 0.05f, r * 0.8f), (up, r * 1.15f), (up + 0.08f, r * 0.8f), (up + pommel * 0.6f, pommel * 0.85f), (up + pommel, pommel),
                (up + pommel * 1.5f, pommel * 0.75f), (up + pommel * end, pommel * 0.2f), (up + pommel * (end + 0.01f), 0.001f)
            ]);
        }), Rich, colour: m.Fitting);
        if (m.Degree > 5 && pommel > 0)
            t.Stones(m, pommel * 0.5f, new(h.X, h.Y + pommel * 0.8f, up + pommel), new(h.X, h.Y - pommel * 0.8f, up + pommel));
    }

    /// <summary>A tassel that hangs from a point towards the ground of a resting weapon.</summary>
    public static void Tassel(Thing t, Vector3 at, float length, Vector3 colour, Vector3 along, float size = 0.13f)
    {
        t.Add(Of(c =>
        {
            for (int i = 0; i < 5; i++)
            {
                // Five strands stand 72 degrees apart and spread as they fall, from 0.6 of the
                // offset to 1.8. The direction should have length 1, as it is multiplied by the
                // tassel's length.
                float a = i * MathF.Tau / 5;
                var off = new Vector3(MathF.Cos(a), MathF.Sin(a) * 0.6f, 0) * size * 0.5f;
                Forge.Bar(c, [at, at + along * length * 0.35f + off * 0.6f, at + along * length + off * 1.8f],
                    w => size * (0.3f + 1.0f * w * (1.6f - w)), _ => 0.05f, Vector3.UnitY, 5);
            }
        }), Cloth, colour: colour);
    }

    public static void Shaft(Thing t, float up, float down, float radius, Vector3 wood, int look) =>
        Shaft(t, up, down, radius, wood, Metal(look), look > 0);

    public static void Shaft(Thing t, float up, float down, float radius, Vector3 wood, Vector3 metal, bool hasRings)
    {
        t.Pole = true;
        t.Add(Of(c => Forge.Turn(c, t.Handle, [(-down, radius * 0.85f), (-down * 0.5f, radius), (0, radius), (up, radius * 0.9f)], 7, 1, 3)), Plain,
            Forge.PaintWood(wood));
        t.Add(Of(c =>
        {
            // Rings sit at both ends at least. With up 5.4 and down 6.3 the full set is at 5.4,
            // 2.97, -1.3, -3.465 and -6.3.
            foreach (float z in hasRings ? new[] { up, up * 0.55f, -1.3f, -down * 0.55f, -down } : [up, -down])
                Forge.Turn(c, t.Handle, [
                    (z - 0.16f, radius * 0.9f), (z - 0.13f, radius * 1.25f), (z + 0.13f, radius * 1.25f), (z + 0.16f, radius * 0.9f)
                ], 7);
            // The butt spike starts at up + 0.1, inside the end ring that reaches up + 0.16, so no
            // gap shows.
            Forge.Turn(c, t.Handle, [(up + 0.1f, radius * 1.2f), (up + 0.3f, radius * 1.3f), (up + 0.7f, 0.01f)], 7);
        }), Rich, colour: metal);
    }
}
