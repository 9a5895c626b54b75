/*
 * Shapes both ribs from one curve, At, and hangs the rest by it: cloth bands and bells ask the
 * curve for their place, so they follow when it changes. Carpets, rubble, wares, poles and flags
 * have positions of their own and must be moved by hand. A last bone bridges the crown, where the
 * ribs stop short of each other, and the cradle goes above it.
 */
namespace ThingArt;

/// <summary>Two ribs of something very old, set up by caravans and hung with all that they are proud of: carpets, bells, flags.</summary>
static class RibArch
{
    static readonly Vector3 Bone = Colour.Of(0xEAD9B6), Old = Colour.Of(0xB49E7C), Red = Colour.Of(0xC6422E), Teal = Colour.Of(0x2A8C90);

    public static Part Build()
    {
        var m = new Part("rib_arch");
        // t runs from the foot at 0 (x = 32, y = -5) to the crown at 1 (x = 1, y = 71). The Max
        // matters at t = 1: rounding can make the cosine slightly negative, and a fractional power
        // of that is NaN.
        Vector3 At(float t, int x, float out1 = 0) => new(x * ((31 + out1) * MathF.Pow(MathF.Max(0, MathF.Cos(t * MathF.PI / 2)), 0.7f) + 1),
            -5 + (76 + out1 * 0.7f) * MathF.Sin(t * MathF.PI / 2), 0);
        foreach (int x in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Plaster, Bone, 9, [.. Enumerable.Range(0, 15).Select(i => At(i / 14f, x))],
                k => new Vector2(5.2f - 2.2f * k, 6.6f - 3 * k), 60,
                Vector3.UnitZ, (_, k) => Vector3.Lerp(Old, Bone, Step(0, 0.4f, k)));
            // The band's radii shrink with t at the same rate as the bone's but start 0.8 and 0.9
            // larger, so the cloth lies just outside it.
            foreach (var (t, dye) in new[] { (0.2f, Red), (0.36f, Teal), (0.52f, Red), (0.70f, Teal) })   // cloth wound round it
                m.Sweep(Stuff.Cloth, dye, 9, [At(t - 0.016f, x), At(t + 0.016f, x)], _ => new Vector2(6.0f - 2.2f * t, 7.5f - 3 * t), 70,
                    Vector3.UnitZ);
            for (int i = 0; i < 6; i++)
                m.Add(Stuff.Rock, Shapes.Lump(new(x * (31 + 7 * MathF.Cos(i)), 0, 9 * MathF.Sin(i * 1.05f)),
                    new Vector3(6, 5, 5.4f) * (0.8f + 0.07f * i), 8, 5, 0.4f,
                    i + x + 2, Colour.Of(0xD8B48C)), 45);
            m.Place(Den.Brazier(0.95f, x + 2), new(x * 26, 0, -19));
            for (int i = 0; i < 3; i++) m.Place(Eastern.Ware(i + x + 1), new(x * (43 + i % 2 * 6), 0, -9 + i * 8), i, 1.5f);
            foreach (int z in new[] { -1, 1 })
            {
                var carpet = new Part();
                carpet.Open(Opening.Carpet, new(0, 17, 0), 11, 24);
                m.Join(carpet, Matrix4x4.CreateRotationY(z < 0 ? 0 : MathF.PI) * Matrix4x4.CreateTranslation(x * 33, 0, z * 8.2f));
            }
            for (int i = 0; i < 4; i++)   // camel bells
            {
                float t = 0.6f + i * 0.1f;
                // `hung` lies 5 below the rib. The rope runs on to 2 below that, and the bell's
                // top is at -6 + 4.4 = -1.6, so the rope ends inside the bell.
                var hung = At(t, x) - new Vector3(0, 5, 0);
                m.Rope(hung + new Vector3(0, 5, 0), hung - new Vector3(0, 2, 0), 0, 0.3f, 2);
                m.Lathe(Stuff.Gold, hung - new Vector3(0, 6, 0), Forms.Gold, 8, 50, new(2.3f, 0), new(1.7f, 2.4f), new(0.9f, 4), new(0, 4.4f));
            }
            m.Lathe(Stuff.Plain, new(x * 52, -2, 12), Colour.Of(0x9A6C44), 6, 70, new(1.1f, 0), new(0.8f, 60));
            m.FlagLine(new(x * 52, 56, 12), new(x * 5, 72, 2), 7, [Red, Colour.Of(0xF3D27E), Teal, Colour.Of(0xFBEBCB)], 4.6f, 1.8f, x + 2, true);
        }
        m.Sweep(Stuff.Plaster, Bone * 0.96f, 8, [new(-9, 69.5f, 0), new(0, 73.5f, 0), new(9, 69.5f, 0)], _ => new(4.2f), 60, Vector3.UnitZ);
        Gate.Cradle(m, new(0, 75.8f, 0), Forms.Gold);
        return m;
    }
}
