/*
 * Defines one scene as a static value: weather and eye first, then a function that fills the model
 * m with shapes. It sets up shared skins, lays the ground and runs one pass for each side of the
 * gorge, with s as -1 or 1 to mirror positions and vary the noise. Crossbeam, huts, goods and
 * people follow. Tent is a local function that draws with the same m and log, so log must be set
 * before the first call.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>A gorge closed by a palisade, tents and fires before the robbers' gate.</summary>
    public static readonly Scene Hideout = new(new(new(-0.50f, 0.46f, -0.60f), 0xffb878, 0x4c6ca4, 0xf4b890, 0x584868, 0xc8a088)
    {
        Strength = 1.9f, Density = 0.0060f, Dust = 0.26f, Cloud = 0.5f, Ranges = 0, Seed = 18
    }, new(new(-1.6f, 3.6f, -12), new(0.6f, 7.4f, 40), 1.0f), m =>
    {
        Skin rock = Skins.Rock(0x9c7050, 0xb88c60, 0.7f, 0.4f), log = Skins.Plain(0x8a5c38, 0.6f), plank = Skins.Planks(0x8a6038);
        uint[] dyes = [0xb02c20, 0xd8a030, 0x24707c, 0x5e4480];
        m.Sheet(Skins.Rock(0x8a684c, 0xa07c58, 0.5f, 0.5f), 90, 110, (u, v) =>
        {
            float x = (u - 0.5f) * 90, z = -16 + v * 120;
            return new(x, 0.35f * Fbm(x * 0.2f, z * 0.2f, 3, 71) - 0.2f, z);
        });
        foreach (int s in new[] { -1, 1 })
        {
            m.Sheet(rock, 150, 60, (u, v) =>
            {
                // Mirroring x alone would turn the winding of the right wall round, so its z runs
                // backwards in u to turn it back. The foot lies about 15 from the middle and comes
                // up to 4 closer from z 10 on, towards the palisade at 38.
                float z = -18 + (s < 0 ? u : 1 - u) * 130, near = 15 - 4 * Step(10, 34, z) + 5 * Fbm(z * 0.08f, v * 2, 4, 72 + s),
                    ledge = 1.6f * MathF.Sin(v * 21 + 3 * Fbm(z * 0.05f, 1, 2, 74));
                return new(s * (near + 13 * v * v + ledge * 0.5f), -1 + v * (24 + 12 * Fbm(z * 0.05f, 3, 3, 75 + s)), z);
            });
            for (int i = 0; i < 9; i++)
            {
                float z = -3 + i * 4.6f, r = 0.7f + 1.3f * Hash(i, s, 3);
                m.Ball(rock, s * (12 + 1.5f * Hash(i, s, 4)), r * 0.4f, z, r * 1.3f, r, r, 10, 0.4f, i);
            }
            // The 3 keeps the index from falling below zero: for i = 0 the left gives (0 - 1 + 3)
            // % 4 = 2 and the right (0 + 1 + 3) % 4 = 0.
            for (int i = 0; i < 3; i++) Tent(s * (8.6f + Hash(i, s, 5)), 7 + i * 9 + s * 1.5f, 2 + 0.5f * Hash(i, s, 6), dyes[(i + s + 3) % 4]);

            // the palisade with a tower on each side of the way
            for (int i = 0; i < 14; i++)
            {
                // The row runs from 6.9 to 16.26, just outside the tower's legs at 5.2 + 1.5 =
                // 6.7. Trunk and tip must share h and the width 0.35, or the point would not sit
                // flush.
                float x = s * (6.9f + i * 0.72f), h = 6 + 1.4f * Hash(i, s, 7);
                m.Beam(log, new(x, -0.5f, 38), new(x, h, 38), 0.37f, 0.35f, 8);
                m.Beam(log, new(x, h, 38), new(x, h + 1, 38), 0.35f, 0.02f, 8);
            }
            foreach (int a in new[] { -1, 1 }) foreach (int b in new[] { -1, 1 })
                m.Beam(log, new(s * 5.2f + a * 1.5f, 0, 38 + b * 1.5f), new(s * 5.2f + a * 1.3f, 13.4f, 38 + b * 1.3f), 0.26f, 0.22f, 8);
            // Boxes take a centre and half-sizes, so this floor's top is 9.6 + 0.16 = 9.76. The
            // guard below stands at 9.8 for that reason; move both together.
            m.Box(plank, s * 5.2f, 9.6f, 38, 2, 0.16f, 2);
            m.Box(plank, s * 5.2f, 10.6f, 36.2f, 2, 0.55f, 0.1f);
            m.Roof(Skins.Tiles(0x8a4a30), log, s * 5.2f, 13.2f, 38, 2.6f, 2.6f, 2.2f, 0.2f);
            m.Flag(Skins.Banner(dyes[s < 0 ? 0 : 1]), s * 5.2f, 9.2f, 35.9f, 2, 6, 0.08f);
            m.Traveller(s + 5, s * 5.2f, 37.4f, 0, 2, 9.8f);
            foreach (float z in new[] { 2f, 17, 35 })
            {
                m.Torch(s * 3.9f, 2.2f, z, 1.7f, 1);
                m.Beam(log, new(s * 3.9f, 0, z), new(s * 3.9f, 1.6f, z), 0.1f);
            }
        }
        m.Box(plank, 0, 8.4f, 38, 4, 0.4f, 0.5f);
        m.Ball(Skins.Plain(0xb02c20, 0.3f), 0, 9.9f, 37.4f, 1.7f, 1.7f, 0.25f, 24);
        m.Ball(Skins.Plain(0xf0e4cc, 0.2f), 0, 9.9f, 37.15f, 0.6f, 1.2f, 0.2f, 18);

        // the village behind climbs the gorge
        for (int i = 0; i < 12; i++)
        {
            // Integer division gives three rows of four: i = 5 is column 1 of row 1, so z = 52 + 9
            // = 61 and y = 1 + 4.6 = 5.6.
            float x = (i % 4 - 1.5f) * 5.6f + 2 * Hash(i, 21), z = 52 + i / 4 * 9, y = 1 + i / 4 * 4.6f;
            m.Box(plank, x, y + 1, z, 2.3f, 3, 2.2f);
            m.Roof(Skins.Tiles(i % 2 == 0 ? 0x7a4a34u : 0x4c5a5cu), log, x, y + 3.8f, z, 3.1f, 3, 2, 0.1f);
            m.Box(Skins.Shining(0xffb860, 1.5f), x, y + 2.2f, z - 2.25f, 0.5f, 0.6f, 0.06f);
        }
        for (int i = 0; i < 18; i++)
        {
            float x = (i % 2 * 2 - 1) * (5.4f + 1.8f * Hash(i, 31)), z = 1 + 32 * Hash(i, 32);
            // After the 12 come pairs of radius and height; the last pair, 0.01 at 1.1, closes the
            // lid.
            if (i % 3 == 0) m.Turned(plank, x, 0, z, 12, 0.45f, 0, 0.56f, 0.55f, 0.45f, 1.1f, 0.01f, 1.1f);
            else m.Box(plank, x, 0.5f, z, 0.5f, 0.5f, 0.5f);
        }
        for (int i = 0; i < 9; i++) m.Traveller(i, (Hash(i, 41) - 0.5f) * 6, 6 + 26 * Hash(i, 42), Hash(i, 43) > 0.5f ? 12 : 188, i % 4);
        m.Traveller(2, -2.2f, -1.4f, 186, 1);

        // Striped cloth round a pole, its rim cut in waves.
        void Tent(float x, float z, float r, uint dye)
        {
            Skin red = Skins.Plain(dye, 0.3f), pale = Skins.Plain(0xf0e0c0, 0.3f);
            for (int i = 0; i < 12; i++)
            {
                float from = i * MathF.Tau / 12;
                m.Sheet(i % 2 == 0 ? red : pale, 4, 8, (u, v) =>
                {
                    // The wall keeps radius r up to v = 0.5, where the roof starts at 1.15 r, so
                    // the cloth juts out as an eave. Both halves meet at height 1.8. The power 1.3
                    // makes the roof sag: for r = 2 and v = 0.75 the radius is 0.95, where a
                    // straight cone would have 1.17.
                    float t = from + u * MathF.Tau / 12, wide = v < 0.5f ? r : r * 1.15f * MathF.Pow(2 - 2 * v, 1.3f) + 0.02f;
                    return new(x + wide * MathF.Cos(t), v < 0.5f ? v * 3.6f : 1.8f + (v - 0.5f) * 4, z + wide * MathF.Sin(t));
                });
            }
            m.Beam(log, new(x, 3.6f, z), new(x, 4.8f, z), 0.06f);
            m.Flag(red, x + 0.4f, 4.8f, z, 0.8f, 0.5f, 0.1f);
        }
    }, new(0.01f, -0.01f, 0.025f), new(0.045f, 0.01f, -0.03f), 1.18f, new(0.44f, 0.06f));
}
