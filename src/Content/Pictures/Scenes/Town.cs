/*
 * Builds the street view as one static value from its air, its viewpoint and a lambda that fills
 * the builder m. The lambda works from back to front: the gate with its glow, towers and upper
 * storeys at about z 40, then five houses on each side with their stalls, then trees, lantern
 * strings, walkers and camels. Positions and sizes that look random come from Hash on the loop
 * index, so changing an index or a channel number rearranges the street.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>An old gate at dusk, lanterns in the wet street.</summary>
    public static readonly Scene Town = new(new(new(-0.72f, 0.30f, -0.42f), 0xffa45c, 0x46569a, 0xf4a880, 0x3c3868, 0xb08c9c)
    {
        Density = 0.0075f, Water = 0, Dust = 0.3f, Seed = 4, Ranges = 0
    }, new(new(-1.5f, 3.1f, -9), new(0.8f, 8.4f, 42), 1.0f), m =>
    {
        Skin stone = Skins.Blocks(0x9c8c80), roof = Skins.Tiles(0x4a6068), beam = Skins.Plain(0x5a2a22, 0.4f), paper = Skins.Lantern(0xe02c18, 1.5f),
            wall = Skins.Timber(0xa88c6a, 0x702018, 1), house = Skins.Timber(0x8a7258, 0x4a2c1e, 0.95f);
        // The paving lies at y 0, the same height as Water in the air settings above; move both
        // together, or the mirror leaves the street.
        m.Sheet(Skins.Slabs(0x77706c, 0.8f), 60, 90, (u, v) => new((u - 0.5f) * 140, 0, -14 + v * 130));
        // the gate: a battered wall with an arch, two storeys above
        m.Gateway(stone, Skins.Plain(0xb8a898, 0.4f), 0, 38, 3.6f, 3.4f, 90, 10.8f, 9, 0.1f);
        // A glowing panel far behind the gate gives the arch something bright to look into.
        m.Box(Skins.Shining(0xffb070, 0.9f), 0, 4, 76, 12, 9, 0.1f);
        m.Lamp(0, 4, 42, Warm * 5);
        m.Lamp(0, 4, 46, Warm * 5);
        m.Peaks(Skins.Rock(0x6a6078, 0xf0e4ea, 0.5f, 0.05f), 150, 330, 900, 120, 7);
        foreach (int s in new[] { -1, 1 })
        {
            m.Box(stone, s * 24, 6.4f, 39.6f, 6, 6.4f, 4.6f, 0.9f);
            m.Box(wall, s * 24, 14.4f, 39.6f, 3.4f, 1.8f, 3);
            m.Roof(roof, beam, s * 24, 15.6f, 39.6f, 5.4f, 4.8f, 3.4f);
            // The wall's battlements leave out i = 1 to 5 (18.4 to 28), because the tower centred
            // on 24 with half width 6 fills 18 to 30.
            for (int i = 0; i < 34; i++) if (i * 2.4f + 16 is < 18 or > 30) m.Box(stone, s * (16 + i * 2.4f), 11.2f, 40, 0.7f, 0.75f, 0.5f);
            for (int i = 0; i < 7; i++) m.Box(stone, s * (18.6f + i * 1.8f), 13.4f, 35.6f, 0.55f, 0.65f, 0.35f);
            m.Lantern(s * 5.2f, 6.2f, 37.4f, 0.62f, paper, Warm * 2);
            m.Flag(Skins.Banner(0x98201c), s * 9.4f, 10.2f, 38, 2, 6.4f, 0.06f);
            m.Ball(stone, s * 5.8f, 1.9f, 35.4f, 0.9f, 1.1f, 1.1f, 12, 0.25f);
            m.Box(stone, s * 5.8f, 0.5f, 35.4f, 1.1f, 0.5f, 1.3f);
            m.Ball(stone, s * 5.8f, 3.1f, 34.9f, 0.75f, 0.75f, 0.75f, 12, 0.35f);   // lions
        }
        m.Box(beam, 0, 11, 41.4f, 15.6f, 0.35f, 5.6f);
        // Boxes take half sizes, so this storey spans 11.1 to 15.7: it starts inside the beam
        // below, and the roof at 15.4 overlaps its top. The upper storey is stacked the same way.
        m.Box(wall, 0, 13.4f, 41.8f, 12, 2.3f, 3.6f);
        for (int i = 0; i < 12; i++)
        {
            float x = (i - 5.5f) * 2.5f;
            m.Beam(Skins.Red, new(x, 11.2f, 36.7f), new(x, 15.2f, 36.7f), 0.22f, 0.2f, 8);
        }
        for (int i = 0; i < 31; i++) m.Box(Skins.Red, (i - 15) * 1, 11.9f, 36.1f, 0.07f, 0.5f, 0.07f);
        m.Box(Skins.Red, 0, 12.45f, 36.1f, 15.4f, 0.09f, 0.12f);
        m.Roof(roof, beam, 0, 15.4f, 41.6f, 17.6f, 8.2f, 4.2f);
        m.Box(wall, 0, 20.4f, 41.8f, 8.4f, 2.1f, 2.6f);
        m.Roof(roof, beam, 0, 22.2f, 41.8f, 13, 6.4f, 5.4f, 0.3f);
        m.Box(Skins.Plain(0x12284a), 0, 20.6f, 38.9f, 2.6f, 1.05f, 0.12f);
        // The gold board is larger by 0.2 each way and its face lies 0.12 behind the blue one, so
        // only a rim of it shows.
        m.Box(Skins.Gold, 0, 20.6f, 39, 2.8f, 1.25f, 0.1f);
        // houses along the street
        for (int side = -1; side <= 1; side += 2) for (int i = 0; i < 5; i++)
        {
            // Height and distance from the street use different hash channels, so tall houses are
            // not tied to one position.
            float z = -3 + i * 9.4f, h = 3.6f + 2.2f * Hash(i, side, 5), x = side * (12.4f + 1.1f * Hash(i, side, 6));
            m.Box(house, x, h / 2, z, 4.4f, h / 2, 4.1f);
            m.Roof(roof, beam, x, h - 0.1f, z, 5.9f, 5.2f, 2.8f);
            if (Hash(i, side, 7) > 0.3f)
            {
                // The upper floor starts at h + 1.3, hidden in the lower roof, and is shifted 0.6
                // away from the street.
                m.Box(house, x + side * 0.6f, h + 3, z, 2.9f, 1.7f, 2.9f);
                m.Roof(roof, beam, x + side * 0.6f, h + 4.6f, z, 4.2f, 4.2f, 2.6f);
            }
            // The + 3 keeps the index from going negative: i = 0 on side -1 gives 2 instead of -1.
            // Houses facing each other get different colours. The cloth falls from 3.1 at the
            // house to about 2.2 at x 5.9, where the 2.3 high poles stand.
            m.Sheet(Skins.Stripes(new uint[] { 0xa03428, 0x2c5a86, 0xb07c28 }[(i + side + 3) % 3], 0xd8c8a8), 8, 4,
                (u, v) => new(side * (8 - v * 2.1f), 3.1f - v * 0.85f - 0.12f * MathF.Sin(v * 3) + 0.05f * MathF.Cos(u * 25), z + (u - 0.5f) * 6));
            foreach (int e in new[] { -1, 1 }) m.Beam(Skins.Dark, new(side * 5.95f, 0, z + e * 2.9f), new(side * 5.95f, 2.3f, z + e * 2.9f), 0.06f);
            m.Box(Skins.Planks(0x6a4428), side * 7, 0.45f, z, 0.8f, 0.45f, 2.3f);
            // The whole-number division k / 2 gives neighbouring goods the same colour in pairs.
            for (int k = 0; k < 14; k++)
                m.Ball(Skins.Plain(new uint[] { 0x8a4030, 0xa07838, 0x5e6e3a, 0x7a5a44 }[(i + k / 2) % 4], 0.5f, 3),
                    side * (6.7f + 0.5f * Hash(k, i)), 1.02f, z - 2.05f + k * 0.3f, 0.17f, 0.15f, 0.17f, 8, 0.15f, k);
            m.Lantern(side * 5.9f, 2.75f, z - 4.5f, 0.3f, paper, Warm);
            m.Lantern(side * 5.9f, 2.75f, z + 0.2f, 0.3f, paper, Warm, false);
            m.Beam(Skins.Dark, new(side * 5.2f, 0, z - 4.6f), new(side * 5.2f, 7.4f, z - 4.6f), 0.07f);
            m.Flag(Skins.Banner(i % 2 == 0 ? 0x98201cu : 0x1c3a72u), side * 5.2f, 7.2f, z - 4.5f, 0.95f, 3.6f, 0.08f);
        }
        Skin blossom = Skins.Petals(0xb04a64, 0xffc8cc), heart = Skins.Plain(0x5a2434, 0.6f, 3);
        // The height is followed by z cut to a whole number, 11, 20, 29 and 33, so each tree gets
        // a different number.
        foreach (var (x, z, h) in new[] { (9.2f, 11f, 9.5f), (-9.2f, 20.4f, 10), (9.4f, 29.6f, 10.5f), (-10f, 33, 10) })
            m.Tree(x, 0, z, h, (int)z, blossom, heart);
        for (int line = 0; line < 2; line++) for (int i = 0; i < 10; i++)
        {
            float x = (i - 4.5f) * 1.25f;
            // The square of x makes the string sag: about 6.02 near the middle and 7.58 at the
            // ends.
            m.Lantern(x, 6 + 0.05f * x * x, 12 + line * 11, 0.26f, paper, Warm, false);
        }
        for (int i = 0; i < 16; i++)
        {
            // Walkers that would land between x 0.6 and 3.4 are dropped, which keeps the lane of
            // the camels at 2.9 free; so 16 is an upper limit.
            float x = (Hash(i, 31) - 0.5f) * 9, z = 1 + 32 * Hash(i, 32);
            if (MathF.Abs(x - 2) > 1.4f) m.Traveller(i, x, z, Hash(i, 33) > 0.5f ? 10 : 185, i % 3);
        }
        m.Traveller(0, -2.2f, 0.2f, 184);
        for (int i = 0; i < 3; i++) m.Camel(2.9f, 0, 5.4f + i * 4.8f, 12, i);
    }, new(-0.02f, -0.01f, 0.035f), new(0.05f, 0.015f, -0.03f), 1.2f, new(0.66f, 0.08f));
}
