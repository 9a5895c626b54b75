/*
 * Piles the stones so that each sinks a little into the next: uprights, lintel, capstone, then the
 * cradle. Positions are absolute, so a change of one height has to be carried to all that lies
 * above it. Mask is called once for the front and once for the back, and models the face in place
 * on the lintel.
 */
namespace ThingArt;

/// <summary>Heavy stones, one across two, as the oldest doors are built; two soldiers of clay watch who comes out.</summary>
static class TombGate
{
    static readonly Vector3 Stone = Tomb.Slab * 1.05f;

    public static Part Build()
    {
        var m = new Part("tomb_door");
        foreach (int x in new[] { -1, 1 })
        {
            m.Block(Stuff.Stone, new(x * 29, -4, 0), Stone * 0.94f, 1.2f, new(11, 0, 13), new(11, 12, 13), new(9.4f, 14, 11.4f), new(8.6f, 36, 10.4f),
                new(8, 60, 9.6f));
            foreach (int z in new[] { -1, 1 })
            {
                for (int i = 0; i < 3; i++)   // bands of bronze
                    m.Block(Stuff.Gold, new(x * 29, 20 + i * 14, 0), Tomb.Bronze * 1.15f, 0.8f, new(9.4f - 0.3f * i, 0, 11.3f - 0.3f * i),
                        new(9.4f - 0.3f * i, 2, 11.3f - 0.3f * i));
                // At this height the upright is about 10 deep from its middle, so the bead,
                // centred at 10.6, is nearly half buried and stands out as a boss.
                m.Lathe(Stuff.Jade, new(x * 29, 44, z * 10.6f), Colour.Of(0x86BFA2), 12, 50, new(0, -4), new(3.4f, -2.6f), new(4.4f, 0),
                    new(3.4f, 2.6f), new(0, 4));
            }
            m.Place(Tomb.General(1.28f), new(x * 48, 0, -3), x * -0.1f);
            m.Place(Den.Brazier(0.9f, x + 2), new(x * 26, 0, -20));
        }
        // The uprights end at -4 + 60 = 56, two units inside the lintel, and the capstone starts
        // at 68, one unit below the lintel's top.
        m.Block(Stuff.Stone, new(0, 54, 0), Stone, 1.2f, new(42, 0, 12), new(43, 13, 12.6f), new(41, 15, 11));
        m.Block(Stuff.Stone, new(0, 69, 0), Stone * 0.96f, 0.8f, new(27, -1, 9), new(26, 5, 8.4f), new(24, 6.4f, 7.4f));
        foreach (int z in new[] { -1, 1 }) Mask(m, z);
        Gate.Cradle(m, new(0, 75.8f, 0), Tomb.Bronze * 1.3f);
        return m;
    }

    /// <summary>The face that eats whoever comes to steal: brows, eyes, a row of teeth.</summary>
    static void Mask(Part m, int z)
    {
        Vector3 bronze = Tomb.Bronze * 1.25f;
        var face = new Part();
        // The plate reaches from z = -14.4 back to -11.2, behind the lintel's face at -12 to
        // -12.6, so no gap shows.
        face.Block(Stuff.Gold, new(0, 55.5f, -12.8f), bronze * 0.8f, 0.6f, new(13, 0, 1.6f), new(14, 10, 1.6f), new(12, 11, 1.2f));
        foreach (int x in new[] { -1, 1 })
        {
            face.Sweep(Stuff.Gold, bronze, 5, [new(x * 2, 61.5f, -14.6f), new(x * 7, 64, -15), new(x * 12, 62.6f, -14.6f), new(x * 14.4f, 66, -14)],
                k => new(1.3f - 0.7f * k), 60);
            face.Add(Stuff.Pane, Shapes.Lump(new(x * 6, 60.4f, -14.5f), new(1.9f, 1.5f, 1), 8, 5, 0, 1, Forms.Glow), 70);
            // The third tooth (i = 2) is the fang: it drops to 53.4 where the others stop at 55.6.
            for (int i = 0; i < 4; i++)
                face.Sweep(Stuff.Gold, Eastern.Gold, 4, [new(x * (1.3f + i * 2.5f), 58, -14.7f),
                    new(x * (1.3f + i * 2.5f), i == 2 ? 53.4f : 55.6f, -14.9f)],
                    k => new(1 * (1.02f - k)), 40);
        }
        face.Block(Stuff.Gold, new(0, 57.4f, -14.4f), bronze, 0.4f, new(1.6f, 0, 1), new(1.1f, 6, 1.4f));
        // The face is already at its final height and depth, so a half turn about the gate's own
        // axis is enough to put it on the back.
        m.Join(face, Matrix4x4.CreateRotationY(z < 0 ? 0 : MathF.PI));
    }
}
