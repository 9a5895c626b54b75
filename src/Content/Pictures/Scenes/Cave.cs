/*
 * Builds an underground hall: the lambda fills the diorama m from the outside in, first water,
 * path and rock shell, then dripstone, gate, columns, crystals and figures. Coordinates are
 * metres, with z running away from the viewer, and the gate is drawn round its own origin through
 * Place. Several numbers tie separate steps together, such as the middle of the roof hole, the
 * half width of the path and the floor height, so a change to one has to be carried to the others.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>A sunken hall: torches, blue crystals, one shaft of day.</summary>
    public static readonly Scene Cave = new(new(new(-0.20f, 0.95f, -0.12f), 0xd0e8ff, 0x5a7ca8, 0x40587c, 0x14182a, 0x24486a)
    {
        Strength = 4.4f, Density = 0.011f, Fall = 0.02f, Dust = 5, Open = false, Water = -0.35f, Ranges = 0, Cloud = 0
    }, new(new(-0.6f, 3.6f, -14), new(1, 7.6f, 34), 0.95f), m =>
    {
        Skin rock = Skins.Rock(0x5c6478, 0x5c7058, 0.78f), floor = Skins.Slabs(0x767c8a, 0.3f), carved = Skins.Blocks(0x868a98, 0.9f, 1.8f),
            trim = Skins.Plain(0xa8a898, 0.4f),
            bronze = Skins.Plain(0x6a9a84, 0.6f);
        // The height -0.35 repeats Water in the settings above; change the two together.
        m.Sheet(Skins.Water(0x06202c, 0.35f), 20, 20, (u, v) => new((u - 0.5f) * 90, -0.35f, -16 + v * 70));
        // Hash sees only the row number, so a row of slabs is level from side to side and differs
        // slightly in height from its neighbours.
        m.Sheet(floor, 12, 60, (u, v) => new((u - 0.5f) * 7.4f, 0.05f + 0.03f * Hash((int)(v * 60), 1), -15 + v * 45));
        // The path is 7.4 wide, so kerbs at 3.7 close its sides, from y 0.1 down to -0.7, which is
        // below the water.
        foreach (int s in new[] { -1, 1 }) m.Sheet(carved, 1, 40, (u, v) => new(s * 3.7f, 0.1f - u * 0.8f, -15 + v * 45));
        // walls and roof of rock, with a hole for the day
        foreach (float shell in new[] { 0, 2.5f })
            m.Sheet(rock, shell == 0 ? 150 : 60, shell == 0 ? 120 : 60, (u, v) =>
            {
                // u swings half a turn, from the left foot over the roof to the right foot. The
                // second shell reads the same noise but lies 2.5 further out.
                float t = u * MathF.PI, z = -18 + v * 74, n = Fbm(u * 9, z * 0.11f, 4, 31),
                    r = shell + 21 + 10 * (n - 0.5f) + 3 * MathF.Sin(z * 0.09f);
                var p = new Vector3(-MathF.Cos(t) * r * 1.2f,
                    -3 + MathF.Sin(t) * r - 2.4f * MathF.Pow(Crest(u * 14, z * 0.2f, 3, 33), 3) * MathF.Sin(t), z);
                float x = p.X + 1, h = z - 19;
                // NaN makes Sheet leave out the cells here. The hole is centred on x -1, z 19 with
                // a radius near 5.5, the root of 30, and noise frays its rim. Testing y above 10
                // keeps the walls whole.
                return p.Y > 10 && x * x + h * h < 30 * (0.7f + 0.6f * Fbm(u * 30, z * 0.7f, 2, 36)) ? new(float.NaN) : p;
            });
        m.Sheet(rock, 80, 50, (u, v) => new((u - 0.5f) * 74, -4 + v * 34, 48 + 7 * (Fbm(u * 8, v * 6, 4, 35) - 0.5f) * 2));
        for (int i = 0; i < 70; i++)   // hanging and standing stone
        {
            float x = (Hash(i, 1, 3) - 0.5f) * 42, z = 2 + 44 * Hash(i, 2, 3), h = 1 + 5 * MathF.Pow(Hash(i, 3, 3), 2);
            // Standing stones keep 7.5 away from the middle, which leaves the path and its kerbs
            // free.
            if (MathF.Abs(x) > 7.5f) m.Beam(rock, new(x, -1, z), new(x + 0.3f, h, z), 0.4f + h * 0.16f, 0.06f, 9);
            // Uses the same centre as the roof hole, with a radius of about 7.7, so no stone hangs
            // in the open air below the gap.
            if ((x + 1) * (x + 1) + (z - 19) * (z - 19) > 60)
                m.Beam(rock, new(x, 20, z), new(x + 0.2f, 16.5f - h * 1.3f, z), 0.7f + h * 0.16f, 0.05f, 9);
        }
        // the gate of the hall and its guards
        m.Place(0, 0, 36, 0, 1, () =>
        {
            m.Gateway(carved, trim, 0, 0, 3.4f, 6.4f, 9.4f, 13.4f, 7);
            m.Sheet(Skins.Portal(0x2a80e0), 1, 1, (u, v) => new((u - 0.5f) * 9, v * 11, 5));
            m.Lamp(0, 4, 3, new(1, 3, 6));
            m.Lamp(0, 3, -3, new(0.6f, 1.8f, 3.4f));
            foreach (int s in new[] { -1, 1 })
            {
                m.Box(carved, s * 9.4f, 6.5f, 0, 1.3f, 7.6f, 1.3f, 0.95f);
                m.Box(trim, s * 9.4f, 14.3f, 0, 1.7f, 0.3f, 1.7f);
                // This Place nests in that of the gate, so the warrior's numbers are scaled by
                // 1.6: his top at 6.8 + 1.3 = 8.1 ends up about 13 metres high.
                m.Place(s * 6.4f, 0, -4.6f, 0, 1.6f, () =>   // a warrior of bronze leaning on his blade
                {
                    m.Box(carved, 0, 0.8f, 0, 1.5f, 0.9f, 1.3f);
                    m.Turned(bronze, 0, 1.7f, 0, 14, 1.05f, 0, 0.9f, 1.4f, 0.62f, 2.6f, 0.86f, 3.5f, 1, 4.2f, 0.4f, 4.7f);
                    m.Ball(bronze, 0, 6.6f, 0, 0.46f, 0.56f, 0.5f, 14);
                    m.Turned(bronze, 0, 6.8f, 0, 12, 0.62f, 0, 0.5f, 0.4f, 0.12f, 0.7f, 0.05f, 1.3f);
                    foreach (int e in new[] { -1, 1 })
                    {
                        m.Ball(bronze, e * 1.05f, 5.7f, 0, 0.42f, 0.36f, 0.42f, 10);
                        m.Beam(bronze, new(e * 1.1f, 5.6f, 0), new(e * 0.95f, 4.4f, -0.5f), 0.25f, 0.2f, 8);
                        m.Beam(bronze, new(e * 0.95f, 4.4f, -0.5f), new(e * 0.1f, 4.1f, -1), 0.2f, 0.16f, 8);
                    }
                    // The blade ends at 1.7, just the top of the plinth (0.8 + 0.9), and its upper
                    // end lies between the hands that meet near x 0, z -1.
                    m.Beam(bronze, new(0, 4.3f, -1), new(0, 1.7f, -1), 0.13f, 0.05f, 4);
                    m.Box(bronze, 0, 4.1f, -1, 0.5f, 0.07f, 0.1f);
                });
                m.Torch(s * 3.9f, 5.2f, -1, 1.7f);
            }
            m.Box(trim, 0, 13.8f, -0.4f, 9.8f, 0.5f, 1.2f);
            m.Roof(carved, trim, 0, 14.4f, 1, 10.8f, 3.2f, 2.8f, 0.5f);
            m.Box(Skins.Gold, 0, 11.7f, -0.2f, 2, 0.7f, 0.1f);
            for (int i = 0; i < 5; i++) m.Box(carved, 0, 0.1f + i * 0.12f, -4.4f + i * 0.8f, 4.4f, 0.16f, 0.5f);
        });
        for (int i = 0; i < 3; i++) foreach (int s in new[] { -1, 1 })
        {
            float z = 1.5f + i * 8.2f;
            bool broken = i == 1 && s > 0;
            // The broken column keeps the same number of profile pairs and only lowers the last
            // three, from 10.6, 11 and 11.7 to 3.4, 3.6 and 3.7.
            m.Turned(carved, s * (5.6f + i * 1.5f), -0.6f, z, 16, 1, 0, 1, 0.8f, 0.72f, 1, 0.66f, broken ? 3.4f : 10.6f, 0.95f, broken ? 3.6f : 11,
                1.05f, broken ? 3.7f : 11.7f);
            if (i != 1) m.Torch(s * (4.8f + i * 1.5f), 3.6f, z - 0.5f, 1);
        }
        // The first row has a suffix on each number and so fixes the tuple type the others convert
        // to. The last argument below turns x into a seed; adding 60 keeps it positive, as -13.5
        // gives 19.
        foreach (var (x, z, h, c) in new[] { (-11f, 4f, 3.8f, 0x3aa0ffu), (10.5f, 9, 4.8f, 0x48c8f0u), (-13.5f, 18, 5.4f, 0x5a80ffu),
            (8, -4.5f, 2, 0x6a80ffu), (14, 25, 4, 0x3ab0ffu), (-7.6f, -6, 1.7f, 0x50d0ffu) })
            m.Crystal(x, -0.4f, z, h, c, (int)(x * 3 + 60));
        m.Traveller(1, -1, 1.6f, 178, 2, 0.1f);
        m.Traveller(3, 0.7f, 0.4f, 186, 3, 0.1f);
        // Hangs about 0.35 from the second traveller, so move the two together.
        m.Torch(0.36f, 1.9f, 0.3f, 0.6f);
    }, new(-0.01f, 0, 0.02f), new(0.03f, 0.015f, 0), 1.15f);
}
