/*
 * Puts hats and headcloths on a figure, each made of caps, rolls, brims and plumes in the head
 * slot. A cap's lower edge is a function of the angle a around the head, with 0 in front and 180
 * behind; its thickness is a function of a and of the height h. Low and OnTop supply the two kinds
 * of edge. Hats that can show hair take OnTop and then call FallFromUnderHat, and the two belong
 * together. StrawHat makes its cone with Turned, which lofts a cage from rings.
 */
using static Humans.TownClothes;

namespace Humans;

/// <summary>Hats of the town.</summary>
public static class TownHats
{
    /// <summary>
    /// The edge stays at front up to 40 degrees, falls to -4 at 78 and on to -40 from 135. Both
    /// halves give -4 at 78, so the edge has no jump whatever front is.
    /// </summary>
    static Func<float, float> Low(float front) => a => a < 78 ? front - (front + 4) * Soft.Step(40, 78, a) : -4 - 36 * Soft.Step(78, 135, a);

    /// <summary>Ends where the head is widest: what is seen below is the wearer's own hair.</summary>
    internal static Func<float, float> OnTop(float front) => a => front - 8 * Soft.Step(40, 135, a);

    /// <summary>
    /// The bell around h = 74 swells the cap near the crown, from 0.17 to about 0.51.
    /// </summary>
    public static void Bun(this Wear w, Vector3 c) =>
        w.On(Slot.Head).Cap("cap", Low(29), (a, h) => 0.17f + 0.34f * Curve.Bell((h - 74) / 15), Stuff.Silk, Paints.Plain(c, 8), 6);

    public static void Turban(this Wear w, Vector3 c, Vector3 stone)
    {
        w.On(Slot.Head).Cap("crown", _ => 30, (a, h) => 0.16f + 0.16f * Soft.Step(50, 90, h), Stuff.Silk, Paints.Plain(stone * 0.8f, 16), 4);
        // Three rolls, each given as height, thickness and offset. The cosine tilts them, 9 higher
        // in front and 9 lower behind, so the first runs from 25 down to 7. The test on h singles
        // out the middle one, at 32, for an extra wave.
        foreach (var (h, t, o) in new[] { (16f, 0.22f, 0.20f), (32f, 0.25f, 0.24f), (48f, 0.22f, 0.20f) })
            w.Roll("roll", a => h + 9 * MathF.Cos(a * MathF.PI / 180) + (h > 20 && h < 40 ? 4 * MathF.Sin(a * 0.06f) : 0), t, o, Stuff.Silk,
                Paints.Plain(c, 30));
        var g = new Cage();
        // At 40 the stone sits where the middle roll passes the forehead (32 + 9 = 41). The
        // feather starts just above it, at 46.
        Forge.Gem(g, Hair.S(0, 40, 0.52f), 0.19f, 1.2f);
        w.Rigid("jewel", g, new Look(0.8f, 0.1f, 0.3f, 0.3f, stone * 0.2f), stone * 1.4f, Joint.Head);
        w.Plume("feather", [[Hair.S(0, 46, 0.48f), Hair.S(0, 62, 0.95f), Hair.S(10, 72, 1.5f), Hair.S(170, 84, 1.9f)]], 0.36f, 0.05f, Stuff.Linen,
            Dyes.Of(0.90f, 0.87f, 0.80f), Vector3.UnitZ);
    }

    public static void Headscarf(this Wear w, Vector3 c)
    {
        // Two bells multiplied: the extra thickness appears just where both are high, low down at
        // the back of the head.
        w.On(Slot.Head).Cap("scarf", Low(32), (a, h) => 0.15f + 0.22f * Curve.Bell((a - 180) / 50) * Curve.Bell((h - 20) / 30), Stuff.Linen,
            Paints.Hanging(c, Dyes.Of(0.5f, 0.2f, 0.16f), Gold, 0, 256, 256, 0.1f, 10), 6);
        // Two mirrored ends, one for each sign of s, hang from the same point at the nape.
        w.Plume("knot", new[] { 1, -1 }.Select(s =>
        {
            var p = Hair.S(180, -34, 0.22f);
            return new[] { p, p + new Vector3(s * 0.3f, -0.15f, 0.15f), p + new Vector3(s * 0.5f, -0.65f, 0.12f) };
        }), 0.3f, 0.08f, Stuff.Linen, c, Vector3.UnitZ);
    }

    public static void Beret(this Wear w, Vector3 c, bool showsHair = false)
    {
        // The bulge peaks at h = 37 and is scaled from 0.8 in front to 1.15 behind, so the beret
        // sags backwards. With showsHair the edge ends at 19 behind instead of -40.
        w.On(Slot.Head).Cap("beret", showsHair ? OnTop(27) : Low(27),
            (a, h) => 0.17f + 0.62f * Curve.Bell((h - 37) / 14) * (0.8f + 0.35f * Soft.Step(20, 120, a))
            + 0.14f * Soft.Step(45, 65, h), Stuff.Linen, Paints.Plain(c, 20), 8);   // over thick hair
        w.Plume("feather", [[
            Hair.S(-68, 34, 0.4f), Hair.S(-80, 46, 0.9f), Hair.S(-110, 50, 1.4f), Hair.S(-150, 44, 1.9f)
        ]], 0.42f, 0.06f, Stuff.Linen, Dyes.Of(0.88f, 0.85f, 0.78f), new(0.4f, 1, 0));
        if (showsHair) w.FallFromUnderHat();
    }

    /// <summary>Woven straw: a wide cone (east) or a crown with a brim (west).</summary>
    public static void StrawHat(this Wear w, bool cone, bool showsHair = false)
    {
        var straw = Dyes.Of(0.78f, 0.62f, 0.36f);
        var map = Paints.Sheet(f =>
        {
            f.Ground(straw * 1.05f, straw * 0.85f);
            for (int j = 0; j < 16; j++)
            {
                // A dark line marks the start of each of the 16 rows of straw.
                f.Patch(0, j / 16f, 1, j / 16f + 0.012f, straw * 0.45f, 0.7f);
                // Odd rows are shifted by half a stitch, and light and dark alternate with i + j,
                // which gives the look of weaving. In row 1 the first stitch starts at 0.5 / 60.
                for (int i = 0; i < 60; i++)
                    f.Line((i + (j % 2) * 0.5f) / 60f, j / 16f, (i + 0.6f + (j % 2) * 0.5f) / 60f, (j + 1) / 16f,
                        straw * ((i + j) % 2 == 0 ? 1.25f : 0.65f), 0.5f, 0.012f);
            }
        });
        // Chooses the slot once for both shapes, as nothing below does it again.
        w.On(Slot.Head);
        if (!cone)
        {
            w.Cap("crown", showsHair ? OnTop(23) : Low(28), (a, h) => 0.15f + 0.16f * Curve.Bell((h - 62) / 20), Stuff.Linen, map, 6);
            w.Brim("brim", _ => 24, _ => 1.05f, a => 0.18f + 0.1f * MathF.Cos(a * 0.035f), 0.2f, Stuff.Linen, map, 0, 3);
            w.Roll("band", _ => 28, 0.07f, 0.19f, Stuff.Linen, Paints.Plain(Dyes.Of(0.42f, 0.16f, 0.12f), 2));
            if (showsHair) w.FallFromUnderHat();
            return;
        }
        // From here on it is the cone, which stands off the head, so a thin cap fills the space
        // beneath. showsHair has no effect on this shape.
        w.Cap("lining", Low(30), (_, _) => 0.08f, Stuff.Linen, Paints.Plain(Dyes.Of(0.2f, 0.2f, 0.22f), 4), 4);
        w.Turned("straw hat", Stuff.Linen, map, (0.02f, 19.35f, 0.1f), (0.30f, 19.1f, 0.1f), (0.85f, 18.62f, 0.1f), (1.45f, 18.15f, 0.1f),
            (2.05f, 17.72f, 0.1f), (2.0f, 17.66f, 0.1f), (0.9f, 18.35f, 0.1f));
    }

    /// <summary>A hat as from a potter's wheel, from its tip down to the rim and back under it.</summary>
    /// <param name="rings">Radius, height, and how far behind the face's middle.</param>
    public static void Turned(this Wear w, string name, Look look, SKBitmap map, params (float Radius, float Height, float Back)[] rings)
    {
        var c = new Cage();
        int[]? before = null;
        const int around = 20;
        // Each ring moves v down by one step, also the first, which makes no strip. With the seven
        // rings of the straw hat the step is 0.16, and the first strip runs from 0.84 to 0.68.
        float v = 1, step = 1.12f / rings.Length;
        foreach (var (r, y, back) in rings)
        {
            int[] ring = Enumerable.Range(0, around).Select(k =>
            {
                float a = k * MathF.Tau / around;
                return c.Add(new(MathF.Sin(a) * r, y, back - MathF.Cos(a) * r), Rig.Only(Joint.Head));
            }).ToArray();
            // Rings are joined in the order given, so they must follow the profile without leaps.
            // Fewer than two rings make no surface.
            if (before != null) c.Loft(ring, before, true, 0, v - step, v);
            before = ring;
            v -= step;
        }
        w.Add(name, c, look, map);
    }
}
