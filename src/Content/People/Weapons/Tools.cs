/*
 * Makes the tools and goods of townspeople, with fixed sizes and colours and no rank. Each public
 * method starts a fresh Thing through New, adds its parts and ends with Done, which bakes their
 * shading. Stick adds the wooden shaft for those with a straight one, its head end at negative z.
 * Methods with a side parameter multiply x by it, so the same shape hangs outwards from either
 * hand: 1 for the left, -1 for the right.
 */
namespace Humans;

/// <summary>What people of the town carry.</summary>
public static class Tools
{
    static readonly Vector3 Wood = new(0.46f, 0.31f, 0.19f), Iron = new(0.36f, 0.36f, 0.38f), Brass = new(0.74f, 0.56f, 0.30f),
        Paper = new(0.90f, 0.84f, 0.70f);

    static readonly Look Metal = new(0.55f, 0.7f, 0.1f, 0.08f, TwoSided: true), Plain = new(0.25f, 0, 0.25f, 0.06f, TwoSided: true);

    /// <summary>
    /// The handle is the same for all tools, and the -0.1 written as y in the shapes below repeats
    /// its Y. Move one and the others must follow, or the parts leave the fist.
    /// </summary>
    static Thing New(string name, float radius = 0.13f, int side = -1, bool pole = false) =>
        new() { Name = name, Handle = new(0, -0.1f), Radius = radius, Side = side, Pole = pole };

    /// <summary>
    /// Each end has two rings at the same z, one of them 0.01 wide, which closes the stick with a
    /// flat face.
    /// </summary>
    static Thing Stick(Thing t, float up, float down, float r = 0.12f) =>
        t.Add(Smithy.Of(c => Forge.Turn(c, t.Handle, [(-down, 0.01f), (-down, r * 0.9f), (0, r), (up, r * 0.95f), (up, 0.01f)], 7, 1, 2)), Plain,
        Forge.PaintWood(Wood));

    public static Thing Hammer()
    {
        var t = Stick(New("hammer"), 1.4f, 2.6f);
        return t.Add(Smithy.Of(c =>
        {
            // The head is centred near -2.45, just short of the shaft's end at -2.6, so the wood
            // runs through it. It narrows from 0.62 to 0.37 towards positive x.
            Forge.Bar(c, [new(-0.62f, -0.1f, -2.45f), new(0.1f, -0.1f, -2.45f), new(0.55f, -0.1f, -2.42f)], s => 0.62f - 0.25f * s,
                s => 0.55f - 0.15f * s, Vector3.UnitY, 4);
        }), Metal, colour: Iron).Done();
    }

    public static Thing Cane()
    {
        var t = New("cane", pole: true);
        // Made as a bar through seven points and not by Stick, because it is crooked: the long end
        // runs to 9.2 and the top bends over to x -0.35.
        return t.Add(Smithy.Of(c => Forge.Bar(c, [
            new(0, -0.1f, 9.2f), new(0.12f, -0.1f, 6), new(-0.06f, -0.1f, 3), new(0, -0.1f, 0), new(0.1f, -0.1f, -1.2f), new(-0.35f, -0.1f, -2.0f),
            new(-0.2f, -0.1f, -2.7f)
        ], s => 0.20f + 0.12f * s, s => 0.20f + 0.12f * s, Vector3.UnitY, 14)), Plain, Forge.PaintWood(Wood * 0.8f)).Add(Smithy.Of(c =>
        {
            // Turned about an axis of its own, 0.4 in y from the crook, so this body hangs beside
            // the cane and not around it.
            Forge.Turn(c, new(-0.34f, -0.5f), [
                (-1.9f, 0.04f), (-1.75f, 0.13f), (-1.5f, 0.20f), (-1.25f, 0.12f), (-1.05f, 0.24f), (-0.7f, 0.28f), (-0.45f, 0.18f), (-0.4f, 0.01f)
            ], 8);
        }), Plain, colour: new(0.72f, 0.44f, 0.18f)).Done();
    }

    public static Thing Fork()
    {
        var t = Stick(New("fork", pole: true), 6, 5);
        return t.Add(Smithy.Of(c =>
        {
            // The prongs share a root at -4.8, within the shaft that ends at -5, then part in x
            // and curve up in y from -0.1 to 0.15. The middle one, with x 0, only curves.
            foreach (float x in new[] { -0.55f, 0, 0.55f })
                Forge.Bar(c, [
                    new(0, -0.1f, -4.8f), new(x, -0.1f, -5.3f), new(x * 1.1f, 0.02f, -6.2f), new(x, 0.15f, -7.2f)
                ], s => 0.15f - 0.1f * s, _ => 0.10f, Vector3.UnitY, 7);
        }), Metal, colour: Iron).Done();
    }

    public static Thing Oar()
    {
        var t = Stick(New("oar", pole: true), 7.5f, 4.5f, 0.13f);
        // The paddle is at positive z, opposite to the heads of the other tools. It starts at 6.2
        // while the shaft goes on to 7.5, so the two overlap by 1.3.
        return t.Add(Smithy.Of(c => Forge.Bar(c, [new(0, -0.1f, 6.2f), new(0, -0.1f, 7.2f), new(0, -0.1f, 9.0f), new(0, -0.1f, 10.2f)],
            s => 0.3f + 0.75f * Soft.Step(0, 0.4f, s), s => 0.16f - 0.08f * s, Vector3.UnitY, 8)), Plain, Forge.PaintWood(Wood * 0.9f)).Done();
    }

    public static Thing Halberd()
    {
        var t = Stick(New("halberd", pole: true), 6.3f, 7.2f, 0.13f);
        // Outline in the plane of the head: X is the distance from the shaft, Y goes towards the
        // tip. The plate below maps Y 0.95 to z -7.95.
        Vector2[] head =
            [new(0.05f, 0.5f), new(0.6f, 0.55f), new(1.15f, 0.95f), new(1.3f, 0.1f), new(1.05f, -0.85f), new(0.55f, -0.4f), new(0.05f, -0.4f)];
        // The axe takes -X and the spike +X, so they stand on opposite sides. The point starts at
        // 7.2, where the shaft ends, and reaches 9.8; its width keeps the base of the power above
        // zero, since a negative one would give NaN.
        return t.Add(Smithy.Of(c =>
        {
            Forge.Plate(c, head, (p, y) => new(-p.X, -0.1f + y, -7.0f - p.Y), 0.10f);
            Forge.Plate(c, [new(0, 0.3f), new(0.5f, 0.25f), new(1.05f, -0.25f), new(0.4f, -0.15f), new(0, -0.3f)],
                (p, y) => new(p.X, -0.1f + y, -7.0f - p.Y), 0.09f);
        }), Metal, colour: new(0.66f, 0.68f, 0.72f))
            .Add(Forge.Blade(t.Handle, 7.2f, 2.6f, s => 0.20f * MathF.Pow(MathF.Max(0.0001f, 1 - s), 0.7f), null, 0.12f, true, 7), Metal,
            Forge.PaintBlade(new(0.7f, 0.72f, 0.75f), Brass, 0, true)).Done();
    }

    /// <summary>As thick as a fist holds: a thin one looks like a cigarette from afar.</summary>
    public static Thing Scroll(int side = 1)
    {
        // The thickness serves as the Radius of the Thing too, so the hold is told the real size
        // of the roll.
        const float thick = 0.27f, half = 1.7f;
        var t = New("scroll", thick, side);
        return t.Add(Smithy.Of(c =>
            Forge.Turn(c, t.Handle, [(half, 0.01f), (half, thick), (0, thick), (-half, thick), (-half, 0.01f)], 9)), Plain, colour: Paper)
        .Add(Smithy.Of(c =>
        {
            // Each knob is centred 0.15 beyond the paper, at 1.85 and -1.85, so that its inner
            // edge touches the end at 1.7.
            foreach (float z in new[] { half + 0.15f, -half - 0.15f })
                Forge.Turn(c, t.Handle, [(z - 0.15f, 0.1f), (z, 0.15f), (z + 0.15f, 0.1f), (z + 0.16f, 0.01f)], 7);
        }), Plain, colour: Wood * 0.7f)
        .Add(Smithy.Of(c => Forge.Turn(c, t.Handle, [(1.05f, thick), (1.02f, thick + 0.02f), (0.85f, thick + 0.02f), (0.82f, thick)], 9)), Plain,
            colour: new(0.52f, 0.12f, 0.10f)).Done();
    }

    public static Thing Lantern(int side = 1)
    {
        // Hangs below the fist when the arm is down
        var t = New("lantern", 0.12f, side, false);
        Vector3 c0 = new(side * 1.9f, -0.1f, -0.2f);
        return t.Add(Smithy.Of(c =>
        {
            Forge.Bar(c, [new(0, -0.1f, 0.45f), new(0, -0.1f, -0.75f)], _ => 0.2f, _ => 0.2f, Vector3.UnitY, 3);
            Forge.Bar(c, [new(0, -0.1f, -0.15f), new(side * 0.9f, -0.1f, -0.15f)], _ => 0.06f, _ => 0.06f, Vector3.UnitY, 2);
            // Cap and base leave the space from 1.1 to 2.1 for the glowing body, which runs from
            // 1.08 to 2.12 and so overlaps both by 0.02.
            Side(c, [(0.85f, 0.12f), (1.0f, 0.5f), (1.1f, 0.52f)]);
            Side(c, [(2.1f, 0.45f), (2.2f, 0.5f), (2.35f, 0.3f)]);
        }), Metal, colour: Brass * 0.8f).Add(Smithy.Of(c => Side(c, [(1.08f, 0.40f), (1.35f, 0.56f), (1.8f, 0.56f), (2.12f, 0.40f)])),
            new Look(0.2f, 0, 0.5f, 0.2f, new(0.9f, 0.5f, 0.18f), TwoSided: true), colour: new(0.95f, 0.62f, 0.30f)).Done();
        // Turns a profile about an axis along x, where Forge.Turn as used here runs along z. X is
        // the distance from the fist before side mirrors it.
        void Side(Cage c, (float X, float R)[] rings)
        {
            int[]? before = null;
            foreach (var (x, r) in rings)
            {
                // Nine corners, 40 degrees apart and in the same order in each ring, so that Loft
                // joins corner k to corner k. The first ring has nothing to join.
                int[] ring = Enumerable.Range(0, 9).Select(k =>
                {
                    float a = k * MathF.Tau / 9;
                    return c.Add(new(side * x, -0.1f + MathF.Cos(a) * r, -0.15f + MathF.Sin(a) * r), Rig.Only(Joint.Root));
                }).ToArray();
                if (before != null) c.Loft(before, ring, true);
                before = ring;
            }
            // The centre for each point is the spot on the lantern's axis at the same x.
            c.Outward(p => new(p.X, -0.1f, -0.15f));
        }
    }

    /// <summary>A handle with a round basket below the fist of a hanging arm.</summary>
    public static Thing Basket(int side, Vector3 fill)
    {
        var t = New("basket", 0.13f, side);
        t.Add(Smithy.Of(c => Forge.Bar(c, [
            new(side * 1.7f, -0.1f, 1.0f), new(side * 0.7f, -0.1f, 0.95f), new(0, -0.1f, 0.3f), new(0, -0.1f, -0.3f), new(side * 0.7f, -0.1f, -0.95f),
            new(side * 1.7f, -0.1f, -1.0f)
        ], _ => 0.17f, _ => 0.10f, Vector3.UnitY, 13)), Plain, Forge.PaintWrap(Wood, Wood * 1.5f));
        int[]? before = null;
        var bowl = new Cage();
        // Goes from inside the rim over the lip at 1.6 and down to a radius of 0.01, which closes
        // the bottom. The top stays open for the fill.
        foreach (var (x, r) in new[] { (1.62f, 0.98f), (1.6f, 1.08f), (1.9f, 1.02f), (2.5f, 0.86f), (2.9f, 0.62f), (2.92f, 0.01f) })
        {
            int[] ring = Enumerable.Range(0, 12).Select(k =>
            {
                float a = k * MathF.Tau / 12;
                return bowl.Add(new(side * x, -0.1f + MathF.Cos(a) * r * 0.8f, MathF.Sin(a) * r), Rig.Only(Joint.Root));
            }).ToArray();
            if (before != null) bowl.Loft(before, ring, true, 0, x / 3, x / 3 + 0.1f);
            before = ring;
        }
        t.Add(bowl.Outward(_ => new(side * 1.9f, -0.1f, 0)), Plain, Paints.Sheet(f =>
        {
            f.Ground(Wood * 1.4f, Wood);
            // Odd rows move by half a patch, as in a weave. A patch takes 0.8 of its column and
            // 0.07 of a row of 0.1, so the darker ground shows as gaps.
            for (int i = 0; i < 24; i++) for (int j = 0; j < 10; j++)
                f.Patch((i + (j % 2) * 0.5f) / 24f, j / 10f, (i + 0.8f + (j % 2) * 0.5f) / 24f, j / 10f + 0.07f, Wood * (j % 2 == 0 ? 1.9f : 1.6f));
        }));
        return t.Add(Smithy.Of(c =>
        {
            // The fixed seed gives the same filling each time.
            var r = new Random(3);
            for (int i = 0; i < 11; i++)
            {
                // Steps of 2.4 radians, about 137.5 degrees, with a root for the distance spread
                // the pieces evenly. The last has d 0.72, inside the rim of 0.98, and the 0.8 on y
                // follows the oval of the bowl.
                float a = i * 2.4f, d = 0.75f * MathF.Sqrt(i / 11f);
                Forge.Gem(c, new(side * (1.62f - 0.1f * r.NextSingle()), -0.1f + MathF.Cos(a) * d * 0.8f, MathF.Sin(a) * d), 0.23f, 0.9f, 6);
            }
        }), Plain, colour: fill).Done();
    }

    public static Thing Jug(int side = -1)
    {
        var t = New("jug", 0.14f, side);
        return t.Add(Smithy.Of(c =>
        {
            // The last ring turns back from -1.05 to -1.0 with a smaller radius, which forms the
            // lip of the mouth.
            Forge.Turn(c, new(side * 0.75f, -0.1f), [
                (1.0f, 0.01f), (1.0f, 0.42f), (0.5f, 0.62f), (-0.1f, 0.60f), (-0.6f, 0.38f), (-0.85f, 0.34f), (-1.05f, 0.42f), (-1.0f, 0.30f)
            ], 10);
            // The grip passes through the fist at x 0; both ends go into the body, whose wall is
            // at about 0.21 and 0.40 there.
            Forge.Bar(c, [
                new(side * 0.35f, -0.1f, 0.7f), new(0, -0.1f, 0.5f), new(0, -0.1f, -0.5f), new(side * 0.45f, -0.1f, -0.8f)
            ], _ => 0.18f, _ => 0.16f, Vector3.UnitY, 8);
        }), new Look(0.55f, 0, 0.2f, 0.1f, TwoSided: true), colour: new(0.30f, 0.42f, 0.46f)).Done();
    }

    public static Thing Ledger(int side = 1)
    {
        var cover = Smithy.Of(c =>
            Forge.Bar(c, [new(side * 0.35f, -0.1f, 1.05f), new(side * 0.35f, -0.1f, -1.05f)], _ => 1.45f, _ => 0.34f, Vector3.UnitY, 2));
        // Thinner and shorter than the cover but moved 0.07 outwards, so the paper shows at the
        // outer side and the spine hides it at the palm.
        var pages = Smithy.Of(c =>
            Forge.Bar(c, [new(side * 0.42f, -0.1f, 1.0f), new(side * 0.42f, -0.1f, -1.0f)], _ => 1.46f, _ => 0.24f, Vector3.UnitY, 2));
        return New("ledger", 0.14f, side).Add(cover, Plain, colour: new(0.44f, 0.13f, 0.11f)).Add(pages, Plain, colour: Paper).Done();
    }
}
