
/*
 * Builds the wooden and hide props of a camp as meshes: a stake wall, a gate, a watchtower, a tent
 * and a fire. Each public method creates a new Part, adds sweeps, bars, sheets and lumps to it in
 * local coordinates with y up, and returns it; nothing is kept here between calls. The gate's
 * banners, the tower's ladder and the tent's opening are on the -z side. Palisade and Tent vary
 * with their seed, while the others take no arguments.
 */
namespace World;

// Camps of bandits and soldiers.
public static partial class Rural
{
    /// <summary>Nine logs of uneven height, pointed, held by a rail: 40 units.</summary>
    public static Part Palisade(int seed)
    {
        var m = new Part("palisade_wall", Class.Solid);
        var random = new Random(seed);
        for (int i = 0; i < 9; i++)
        {
            // Random itself takes integers, so the f suffixes select a float overload. Each log
            // draws four values, the tint last, so an added draw changes every later log of a
            // seed. Logs stand 4.5 apart and are 4.2 to 5.4 thick, so most of them touch.
            float x = -18 + i * 4.5f, h = random.Next(32, 41f), r = random.Next(2.1f, 2.7f), lean = random.Next(-0.5f, 0.5f);
            var c = Timber * random.Next(0.78f, 1.04f);
            // The radius drops to 0.15 near the end of the path, which sharpens the log above h.
            // The foot starts at -6 to stay buried.
            m.Sweep(Stuff.Bark, c, 6, [new(x, -6, 0), new(x + lean, h, lean), new(x + lean, h + 7, lean)], k => new Vector2(k > 0.9f ? 0.15f : r), 30,
                null, (_, v) => v > 0.4f ? c * 1.25f : c);
        }
        // With integer bounds this draw would give just -1 or 0; 1f lets each rail tilt by
        // fractions.
        foreach (float y in new[] { 11f, 25 }) m.Bar(Stuff.Wood, Timber * 0.8f, new(-20, y, 2.8f), new(20, y + random.Next(-1, 1f), 2.8f), 1.6f, 2);
        return m;
    }

    public static Part Gateway()
    {
        var m = new Part("camp_gatehouse", Class.Solid);
        var random = new Random(3);
        foreach (int x in new[] { -1, 1 })
        {
            foreach (int z in new[] { -1, 1 })
                m.Sweep(Stuff.Bark, Timber * 0.9f, 7, [new(x * 25, -5, z * 8), new(x * 25, 66, z * 8), new(x * 25, 72, z * 8)],
                    k => new(k > 0.9f ? 0.4f : 3.2f), 40);
            for (int i = 0; i < 3; i++) m.Bar(Stuff.Wood, Timber, new(x * 25, 14 + i * 16, -8), new(x * 25, 22 + i * 16, 8), 1.4f, 1.4f);
            var cloth = Colour.Of(0x3B6E8F);
            // Maps u and v from 0 to 1 onto a waving banner 14 wide and 34 high, scalloped at the
            // hem. Its z stays between -13.5 and -11.5, just ahead of the front posts, whose
            // surface is at -8 - 3.2 = -11.2. The emblem goes through the same function and so
            // bends with the cloth.
            Vector3 At(float u, float v) =>
                new(x * 25 - 7 + u * 14, 20 + v * 34 + (v < 0.05f ? 5 * MathF.Abs(MathF.Sin(u * 9)) : 0), -12.5f + MathF.Sin(v * 6 + u * 2));
            m.Add(Stuff.Cloth, Shapes.Sheet(6, 7, At, cloth, null, (u, v) => cloth * (u is < 0.1f or > 0.9f ? 0.6f : 0.78f + 0.3f * v)), 80);
            m.Add(Stuff.Cloth, Shapes.Sheet(14, 1, (u, v) =>
            {
                float r = float.Lerp(0.36f, 0.25f, v);
                // 0.41 is the banner's width over its height, 14 / 34, and makes the ring round:
                // 0.36 * 14 = 5 sideways and 0.36 * 0.41 * 34 = 5 upward. The 0.4 toward -z keeps
                // it from sinking into the cloth.
                return At(0.5f + MathF.Cos(u * MathF.Tau) * r, 0.62f + MathF.Sin(u * MathF.Tau) * r * 0.41f) - new Vector3(0, 0, 0.4f);
            }, Cream), 80);
            // Two wedges that point down: no width at v 0, and 0.14 * 14 = 2 at the top.
            foreach (float q in new[] { -0.13f, 0.13f })
                m.Add(Stuff.Cloth,
                    Shapes.Sheet(1, 3, (u, v) => At(0.5f + q + (u - 0.5f) * 0.14f * v, 0.50f + v * 0.2f) - new Vector3(0, 0, 0.4f), Cream), 80);
        }
        m.Bar(Stuff.Bark, Timber * 0.85f, new(-34, 56, -8), new(34, 57, -8), 4, 4);
        m.Bar(Stuff.Bark, Timber * 0.85f, new(-34, 57, 8), new(34, 56, 8), 4, 4);
        for (int i = 0; i < 12; i++)
            m.Bar(Stuff.Wood, Timber * random.Next(0.9f, 1.15f), new(-27 + i * 5, 59, -11),
                new(-27 + i * 5 + random.Next(-1, 1f), 59.5f, 11), 4.4f, 1);
        Skull(m, new(0, 66, -9), 5);
        // The horns start at x 4, inside the skull of size 5, so the joint is hidden.
        foreach (int x in new[] { -1, 1 })
            m.Sweep(Stuff.Plain, Cream * 0.92f, 5, [new(x * 4, 68, -9), new(x * 13, 71, -11), new(x * 17, 79, -13), new(x * 15, 86, -14)],
                k => new(2 * (1 - k) + 0.2f), 60);
        return m;
    }

    /// <summary>
    /// Offsets and sizes are multiples of s, so the skull scales as a whole around its centre. It
    /// faces -z. The eyes are dark lumps, not holes: with s 5 they sit 4.6 forward and reach 5.95,
    /// through the bone's surface at about 5.
    /// </summary>
    static void Skull(Part m, Vector3 at, float s)
    {
        m.Add(Stuff.Plain, Shapes.Lump(at, new Vector3(s, s * 1.05f, s * 1.1f), 9, 6, 0.1f, 2, Cream * 0.95f), 70);
        m.Add(Stuff.Plain,
            Shapes.Lump(at - new Vector3(0, s * 0.95f, s * 0.35f), new Vector3(s * 0.6f, s * 0.6f, s * 0.75f), 7, 5, 0.1f, 3, Cream * 0.9f), 70);
        foreach (int x in new[] { -1, 1 })
            m.Add(Stuff.Plain,
                Shapes.Lump(at + new Vector3(x * s * 0.4f, -s * 0.1f, -s * 0.92f), new Vector3(s * 0.27f), 6, 4, 0, 1, Colour.Of(0x2A2020)), 70);
    }

    /// <summary>A lookout on legs with a thatched hat and a ladder.</summary>
    public static Part Lookout()
    {
        // Height of the deck. Legs, braces, railing, hat and ladder are measured from it and move
        // together when it changes.
        const float high = 84;
        var m = new Part("lookout_tower_bldg", Class.Solid);
        var thatch = Colour.Of(0xCDAA62);
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Bark, Timber, 6, [new(x * 17, -6, z * 17), new(x * 12, high, z * 12), new(x * 12, high + 26, z * 12)], _ => new(2.1f), 50);
            // Each corner sends one brace across in x and one in z, so two cross on each side.
            // Their ends follow the legs, which close in from 17 to 12: at 0.72 * 84 = 60 a leg
            // stands at 13.3.
            m.Bar(Stuff.Wood, Timber * 0.85f, new(x * 16, 8, z * 16), new(-x * 13, high * 0.72f, z * 13), 1.3f, 1.3f);
            m.Bar(Stuff.Wood, Timber * 0.85f, new(x * 16, 8, z * 16), new(x * 13, high * 0.72f, -z * 13), 1.3f, 1.3f);
        }
        for (int i = 0; i < 8; i++)
            m.Bar(Stuff.Wood, Timber * (0.95f + i % 3 * 0.1f), new(-17 + i * 4.9f, high, -18), new(-17 + i * 4.9f, high, 18), 4.6f, 1.2f);
        foreach (var (a, b) in new[] { (new Vector3(-17, 0, -17), new Vector3(17, 0, -17)), (new(17, 0, -17), new(17, 0, 17)),
            (new(17, 0, 17), new(-17, 0, 17)), (new(-17, 0, 17), new(-17, 0, -17)) })
            m.Railing(a + new Vector3(0, high, 0), b + new Vector3(0, high, 0), 9, Timber, 3);
        m.Lathe(Stuff.Cloth, new(0, high + 24, 0), thatch, 9, 40, new(25, -1), new(24.5f, 1.5f), new(13, 13), new(2, 27), new(0, 29));
        m.Lathe(Stuff.Cloth, new(0, high + 24, 0), thatch * 0.6f, 9, 40, new(0, 8), new(25, -1));
        foreach (int x in new[] { -1, 1 }) m.Bar(Stuff.Wood, Pale, new(x * 3.4f, 0, -26), new(x * 3.4f, high + 2, -18), 1, 1);
        // The suffix in 15f matters: i * 8 / 15 in integers would be 0 for the first rung. The z
        // term follows the lean of the rails.
        for (int i = 1; i < 15; i++)
            m.Bar(Stuff.Wood, Pale, new(-3.4f, i * high / 15, -26 + i * 8 / 15f), new(3.4f, i * high / 15, -26 + i * 8 / 15f), 0.7f, 0.7f);
        return m;
    }

    /// <summary>Hides over crossed poles; patched.</summary>
    public static Part Tent(int seed)
    {
        var m = new Part("hide_tent", Class.Obstacle);
        var random = new Random(seed);
        var hide = Vector3.Lerp(Colour.Of(0xE8D0A4), Colour.Of(0xD0A480), random.NextSingle());   // pale: its sides lie in the shade
        float w = 21, d = 25, h = 31;
        foreach (int side in new[] { -1, 1 })
            m.Add(Stuff.Cloth, Shapes.Sheet(5, 5, (u, v) =>
            {
                // v runs from the ground to the ridge, where both sides meet at x 0. Multiplying z
                // by side as well turns the second sheet round instead of mirroring it, so both
                // keep the same winding. The sag below grows with v and leaves the hem on the
                // ground.
                float x = side * w * (1 - v) * (1 + 0.12f * MathF.Sin(v * MathF.PI)), z = (u - 0.5f) * 2 * d * side;
                return new(x, v * h - 1.8f * MathF.Sin(u * MathF.PI) * v * (1 + MathF.Sin(u * 12) * 0.2f), z);
            }, hide, null, (u, v) => hide * (0.72f + 0.36f * v) * (Noise.Hash((int)(u * 5), (int)(v * 5), seed) > 0.82f ? 0.78f : 1)), 60);
        m.Add(Stuff.Cloth, Shapes.Sheet(4, 4, (u, v) => new((0.5f - u) * 2 * w * (1 - v), v * h, d - 2), hide * 0.9f), 60);
        foreach (int x in new[] { -1, 1 })
            m.Add(Stuff.Cloth, Shapes.Sheet(2, 4, (u, v) =>
            {
                // q is 0 at the tent's side and 1 at the opening for both flaps; reversing u on
                // one keeps their winding equal. The inner edge stands 5 further out and leaves a
                // gap of 16 at the ground.
                float q = x < 0 ? u : 1 - u;
                return new(x * float.Lerp(w, 8 * (1 - v), q) * (1 - v), v * h, -d + 1 - q * 5);
            }, hide * 1.05f), 60);
        m.Add(Stuff.Plain, Shapes.Sheet(1, 1, (u, v) => new((u - 0.5f) * 26 * (1 - v), v * 22, -d + 3), Colour.Of(0x2E2420)), 30);
        // The poles of a pair cross at x 0 after 22 / 27.4 = 0.8 of their length, at -2 + 0.8 * 41
        // = 31, right at the ridge. The 0.6f * x shifts their tops apart in z.
        foreach (int z in new[] { -1, 1 }) foreach (int x in new[] { -1, 1 })
            m.Bar(Stuff.Wood, Timber * 0.8f, new(x * (w + 1), -2, z * (d + 1.2f)), new(-x * 5.4f, h + 8, z * (d + 0.6f * x)), 1.6f, 1.6f);
        return m;
    }

    public static Part Fire()
    {
        var m = new Part("camp_fire_brazier", Class.Obstacle);
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.Tau / 8;
            m.Join(Rocks.Hewn(i, new Vector3(2.6f, 2.2f, 2.6f), Rocks.Grey, 0, 6, 4, 5),
                Matrix4x4.CreateTranslation(MathF.Cos(a) * 9, 1, MathF.Sin(a) * 9));
        }
        for (int i = 0; i < 5; i++)
        {
            // 1.256 is a fifth of a full turn. Each log leans past the middle to -1.5, so the tops
            // cross.
            float a = i * 1.256f;
            m.Bar(Stuff.Bark, Timber * 0.5f, new(MathF.Cos(a) * 6, 0.8f, MathF.Sin(a) * 6),
                new(MathF.Cos(a) * -1.5f, 8, MathF.Sin(a) * -1.5f), 1.8f, 1.8f);
        }
        m.Add(Stuff.Lamp, Shapes.Lump(new(0, 0.8f, 0), new(6, 1.5f, 6), 9, 4, 0.4f, 2, Colour.Of(0xFF7A2A)), 40);   // embers
        Den.Flames(m, new(0, 1.2f, 0), 7.5f, 1);
        m.Lamps.AddRange([new(0, 10, 0), new(0, 30, 0)]);   // the upper one lights the ground around
        m.Lanterns.Add(new(0, 7, 0));
        return m;
    }
}
