/*
 * Builds the gate around the origin: the x loop makes a whole tower at zero and only then places
 * it at x = -34 or 34, while the arch wall, floor, wheels and cradle go straight into the gate's
 * own space. Tower details are modelled facing -Z and turned to the side they belong to. Wheel
 * works alike, from a disc that lies flat.
 */
namespace ThingArt;

/// <summary>
/// Two leaning towers of earth with horns and hanging carpets; over the pointed way a golden wheel with painted flames, as in the cave temples.
/// </summary>
static class OasisGate
{
    static readonly Vector3 Earth = Oasis.Rampart * 1.05f, Timber = Colour.Of(0x9A6C44);

    public static Part Build()
    {
        var m = new Part("oasis_gate");
        // t is the lean: the wall steps in by t for each unit of height, 4.62 at the top. Whatever
        // hangs on a face must add its height times t to z, or it floats or sinks.
        const float high = 66, t = 0.07f, d = 12;
        foreach (int x in new[] { -1, 1 })
        {
            var tower = new Part();
            tower.Walls(Stuff.Adobe, Vector3.Zero, new(13, d), 4, 9, Earth * 0.84f, Earth * 1.06f, new(-1.6f, -5), new(-0.6f, 3),
                new(high * 0.3f * t, high * 0.3f), new(high * 0.6f * t, high * 0.6f), new(high * t, high), new(high * t + 0.6f, high + 1),
                new(high * t + 2, high), new(d * 0.95f, high - 3));
            Oasis.Horns(tower, new(13 - high * t - 2.6f, d - high * t - 2.6f), high, Earth * 1.08f, 1.0f, 1);
            for (int k = 0; k < 4; k++)
            {
                var face = new Part();
                // The tower measures 13 from its middle in x but 12 in z, so the faces that a
                // quarter turn sends to the sides (k = 1 and 3) start one unit further out.
                float z = k % 2 == 0 ? -d : -13f;
                face.Open(Opening.EarthSlots, new(0, high * 0.66f, z + high * 0.66f * t), 9, 14);
                for (int i = -1; i <= 1; i++)
                    face.Peg(Stuff.Wood, Timber, new(i * 5, high * 0.92f, z + high * 0.92f * t + 1),
                        new(i * 5, high * 0.92f, z + high * 0.92f * t - 4), 0.8f);
                face.Bar(Stuff.Adobe, Earth * 1.1f, new(-10, high * 0.60f, z + high * 0.6f * t),
                    new(10, high * 0.60f, z + high * 0.6f * t), 1.8f, 1.8f);
                tower.Join(face, Matrix4x4.CreateRotationY(-k * MathF.PI / 2));
            }
            foreach (int z in new[] { -1, 1 })
            {
                var carpet = new Part();
                carpet.Open(Opening.Carpet, new(0, 10, -d - 0.2f), 13, 25);
                tower.Join(carpet, Matrix4x4.CreateRotationY(z < 0 ? 0 : MathF.PI));
            }
            m.Place(tower, new(x * 34, 0, 0));
            m.Place(Den.Brazier(0.9f, x + 2), new(x * 24.5f, 0, -16));
        }
        m.ArchedWall(Stuff.Adobe, Vector3.Zero, Earth, 48, 56, 13, Gate.Way + 1, 26, 12, 1, null, 0.22f, rows: 3);
        m.Floor(Stuff.Adobe, new(0, 56, 0), new(24, 6.5f), Earth);
        foreach (int z in new[] { -1, 1 }) Wheel(m, new(0, 66, z * 1.4f), z);
        m.Block(Stuff.Adobe, new(0, 55, 0), Earth * 1.06f, 0, new(16, 0, 5), new(13, 5, 4.4f), new(13, 7, 4.4f));
        // The wheel rims top out at 66 + 10.4 = 76.4, just where the cradle stands, so the two
        // heights move together.
        Gate.Cradle(m, new(0, 76.4f, 0), Forms.Gold);
        return m;
    }

    /// <summary>A sun with petals, and flames that rise on both sides of it.</summary>
    static void Wheel(Part m, Vector3 middle, int side)
    {
        var w = new Part();
        Vector3 teal = Colour.Of(0x2A9C9C), red = Colour.Of(0xC84A34);
        w.Lathe(Stuff.Gold, Vector3.Zero, Forms.Gold, 20, 50, new(10.4f, 0), new(10, 1.2f), new(8.6f, 0.9f));
        w.Lathe(Stuff.Plain, new(0, 0.2f, 0), teal, 20, 40, new(8.8f, 0.6f), new(4.4f, 1.0f));
        w.Lathe(Stuff.Gold, new(0, 0.4f, 0), Forms.Gold * 1.05f, 12, 60, new(4.6f, 0.4f), new(3.4f, 1.9f), new(0, 2.4f));
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.Tau / 8;
            w.Add(Stuff.Plain, Shapes.Lump(new(MathF.Cos(a) * 6.5f, 1, MathF.Sin(a) * 6.5f), new(1.2f, 0.8f, 1.2f), 7, 4, 0, 1,
                i % 2 == 0 ? red : Colour.Of(0xF4E2B8)), 80);
        }
        for (int i = 0; i < 13; i++)   // flames round the upper half, longest on top
        {
            // The angle stops 0.02 of a half turn short of level at both ends; length follows the
            // sine, from about 4.4 at the sides to 10 at i = 6.
            float a = MathF.PI * (0.02f + 0.96f * i / 12f), tall = 4 + 6 * MathF.Sin(a);
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            // The sign flips the sideways bend on the left half, so flames on both sides curl
            // towards the crown. The 0.001 settles the middle flame, whose cosine is zero but for
            // rounding, as a right-hand one.
            var s = new Vector3(-d.Z, 0, d.X) * MathF.Sign(MathF.Cos(a) + 0.001f);
            w.Sweep(Stuff.Plain, red, 6, [d * 9.6f, d * (10 + tall * 0.5f) + s * 1.2f, d * (10 + tall)], k => new Vector2(1.9f, 0.8f) * (1.06f - k),
                60, s, (_, k) => Vector3.Lerp(red, Colour.Of(0xF2B84A), k));
        }
        // The quarter turn stands the disc up with its face towards `side`. For side = 1 that
        // leaves the flames pointing down, hence the extra half turn about Z; the move to `middle`
        // must come last.
        m.Join(w, Matrix4x4.CreateRotationX(side * MathF.PI / 2) * Matrix4x4.CreateRotationZ(side > 0 ? MathF.PI : 0)
            * Matrix4x4.CreateTranslation(middle));
    }
}
