/*
 * Builds a square around a long pool from a few repeated groups. The scene's function sets the
 * skins, lays paving and water, calls Portal three times and then fills both sides with trees,
 * stalls, people and animals. Portal draws a front in its own coordinates through Place and calls
 * Dome for its towers and middle. Both are local functions that use m and the skins, so the skins
 * Portal draws with must be set before its first call.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>A square of blue portals round a long pool, late in the day.</summary>
    public static readonly Scene Oasis = new(new(new(-0.62f, 0.42f, -0.52f), 0xffd0a0, 0x3a78bc, 0xffdcb0, 0x5c6088, 0xe6caa8)
    {
        Strength = 1.9f, Density = 0.0040f, Water = 0.04f, Dust = 0.14f, Cloud = 0.45f, Ranges = 0, Seed = 6
    }, new(new(-3.2f, 4.2f, -13), new(0.6f, 8.6f, 40), 1.0f), m =>
    {
        Skin brick = Skins.Blocks(0xd2aa78, 0.3f, 0.8f), tile = Skins.Mosaic(0x1f6c9c, 0x5cc4cc, 1.5f), fine = Skins.Mosaic(0xc8a070, 0x2a7cac, 2.2f),
            border = Skins.Mosaic(0x173f7c, 0xe8dcc0, 0.8f), niche = Skins.Mosaic(0x1c4c86, 0x3f9cb8, 0.9f), edge = Skins.Plain(0xecdcc0, 0.3f);
        m.Sheet(Skins.Slabs(0xc4a888, 0.15f), 60, 90, (u, v) => new((u - 0.5f) * 170, 0, -16 + v * 130));
        // The height must match the weather's Water of 0.04: the mirrored picture is made for that
        // level and is read only close to it. The paving runs on beneath at 0.
        m.Sheet(Skins.Water(0x126c84, 0.35f), 20, 60, (u, v) => new((u - 0.5f) * 6.4f, 0.04f, -4 + v * 30));
        // The rims' inner faces lie at 3.6 - 0.4 = 3.2, just at the edge of the water, which is
        // 6.4 wide. The ends fit likewise at z -4 and 26.
        foreach (int s in new[] { -1, 1 }) m.Box(edge, s * 3.6f, 0.2f, 11, 0.4f, 0.2f, 15.8f);
        foreach (float z in new[] { -4.4f, 26.4f }) m.Box(edge, 0, 0.2f, z, 4, 0.2f, 0.4f);
        m.Peaks(Skins.Rock(0x9a7a70, 0xe8dcd4, 0.6f, 0.05f), 260, 330, 1200, 84, 9);

        Portal(0, 42, 0, 1.25f);
        // The side fronts stand at the same distance, turned by opposite angles so that both face
        // the square.
        Portal(-31, 26, -64, 1);
        Portal(31, 26, 64, 1);

        Skin cypress = Skins.Leaves(0x1c3c28, 0x4c7440);
        foreach (int s in new[] { -1, 1 })
        {
            for (int i = 0; i < 5; i++)
            {
                float z = 0.5f + i * 6.2f, x = s * 6.1f, h = 5.6f + 1.4f * Hash(i, s, 3);
                // Pairs of radius and height, the heights as shares of h, form a solid core. The
                // foliage on the next line is slightly wider and lies over it, so gaps between
                // leaves show green.
                m.Turned(cypress, x, 0.3f, z, 11, 0.15f, 0, 0.62f, h * 0.14f, 0.66f, h * 0.42f, 0.36f, h * 0.76f, 0.02f, h);
                m.Foliage(cypress, new(x, h * 0.48f, z), new(0.68f, h * 0.44f, 0.68f), 420, 0.16f, i * 7 + s);
                m.Box(edge, x, 0.2f, z, 0.9f, 0.2f, 0.9f);
            }
            for (int i = 0; i < 4; i++)
            {
                float x = s * (12.5f + Hash(i, s, 4)), z = 2 + i * 7.4f;
                // The 3 keeps the index from going negative when s is -1 and i is 0. Opposite
                // stalls get different dyes: for i = 0 the left takes entry 2, the right entry 1.
                m.Sheet(Skins.Stripes(new uint[] { 0xb03c2c, 0x2a6c94, 0xc08a2c }[(i + s + 3) % 3], 0xf0e2c4), 8, 4,
                    (u, v) => new(x + s * (v - 0.5f) * 3.2f, 2.5f + 0.5f * v - 0.14f * MathF.Sin(v * 3), z + (u - 0.5f) * 4.4f));
                foreach (int a in new[] { -1, 1 }) foreach (int b in new[] { -1, 1 })
                    m.Beam(Skins.Dark, new(x + a * 1.5f, 0, z + b * 2.1f), new(x + a * 1.5f, 2.6f, z + b * 2.1f), 0.06f);
                m.Box(Skins.Planks(0x7a5030), x, 0.45f, z, 0.9f, 0.45f, 1.8f);
                // k / 3 is an integer division, so the twelve fruits lie in four groups of three,
                // each group with its own colour. They lie on the side of the table towards the
                // pool.
                for (int k = 0; k < 12; k++)
                    m.Ball(Skins.Plain(new uint[] { 0xb04a2c, 0xd09a30, 0x6a7c38, 0x8a2c48 }[(i + k / 3) % 4], 0.4f, 3), x - s * 0.4f, 1.02f,
                        z - 1.6f + k * 0.29f, 0.17f, 0.16f, 0.17f, 8, 0.1f, k);
            }
        }
        for (int i = 0; i < 14; i++)
        {
            // People keep between 7.6 and 10.6 from the middle, past the tree boxes that end at
            // 7.0 and short of the awnings that begin at 10.9.
            float x = (Hash(i, 41) > 0.5f ? 1 : -1) * (7.6f + 3 * Hash(i, 42)), z = 1 + 32 * Hash(i, 43);
            m.Traveller(i, x, z, Hash(i, 44) > 0.5f ? 15 : 190, i % 4);
        }
        m.Traveller(4, -5, -3.4f, 186, 2);
        for (int i = 0; i < 3; i++) m.Camel(8.4f, 0, -1 + i * 4.6f, 8, i);

        // A high arch in a frame of tiles, a tower on each side, wings with niches, and a ribbed dome behind.
        void Portal(float x, float z, float turn, float size) => m.Place(x, 0, z, turn, size, () =>
        {
            m.Gateway(tile, edge, 0, 0, 4.6f, 6.4f, 7.6f, 14.4f, 5, 0);
            m.Box(niche, 0, 6, 5.2f, 5, 6.4f, 0.2f);
            // The door's front at 4.8 lies before the niche's face at 5.0; at equal depth the two
            // would compete for the same pixels.
            m.Box(Skins.Dark, 0, 1.7f, 4.9f, 1.2f, 1.7f, 0.1f);
            m.Box(brick, 0, 7.2f, 5.6f, 7.6f, 7.2f, 0.3f);
            m.Box(border, 0, 15, 2.6f, 8.3f, 0.7f, 3.1f);
            foreach (int s in new[] { -1, 1 })
            {
                m.Box(border, s * 7.9f, 7.2f, 0.1f, 0.5f, 7.2f, 0.5f);
                m.Box(brick, s * 7.5f, 7.2f, 2.8f, 0.3f, 7.2f, 2.6f);
                // After the 18 come pairs of radius and height. The last, 0.85 at 21, is where the
                // tower's dome sits, and the dome's foot of at least 0.91 covers it.
                m.Turned(fine, s * 19.6f, 0, 0.6f, 18, 1.5f, 0, 1.3f, 6, 1.15f, 12, 1, 18, 1.5f, 18.8f, 1.5f, 19.4f, 0.9f, 19.5f, 0.85f, 21);
                Dome(s * 19.6f, 21, 0.6f, 0.95f, 1.5f);
                m.Box(brick, s * 13.2f, 4.2f, 3, 5.4f, 4.2f, 2.6f);
                m.Box(border, s * 13.2f, 8.6f, 3, 5.6f, 0.3f, 2.8f);
                for (int i = 0; i < 3; i++)
                {
                    float at = s * (9.7f + i * 3.5f);
                    // The cosine spaces the columns across the opening while the sine lifts the
                    // top: 5.1 at the sides, 6.6 in the middle. The border below uses the same
                    // curve from 5.1, a little nearer to the eye, so it frames the niche.
                    m.Sheet(niche, 12, 6, (u, v) =>
                        new(at - 1.25f * MathF.Cos(u * MathF.PI), v * (4.6f + 1.5f * MathF.Sin(u * MathF.PI)) + 0.5f, 0.32f));
                    m.Sheet(edge, 16, 1, (u, v) =>
                        new(at - (1.25f + v * 0.2f) * MathF.Cos(u * MathF.PI), 5.1f + (1.5f + v * 0.2f) * MathF.Sin(u * MathF.PI), 0.28f));
                }
            }
            // The drum starts at 12 and is 5.4 tall, so its dome must start at 17.4.
            m.Turned(border, 0, 12, 13, 30, 5, 0, 5, 5.4f);
            Dome(0, 17.4f, 13, 5.5f, 7.4f);
        });

        void Dome(float x, float y, float z, float wide, float tall)
        {
            m.Sheet(Skins.Plain(0x2f9cb4, 0.35f), 96, 20, (u, v) =>
            {
                // The profile swells by up to 12 percent halfway up. The sine of 12 t without its
                // sign makes 24 ribs, and 96 columns give each rib four, so the ribs come out
                // alike; keep the column count a multiple of 24.
                float t = u * MathF.Tau, r = wide * MathF.Pow(MathF.Cos(v * MathF.PI / 2), 0.75f) * (1 + 0.12f * MathF.Sin(v * MathF.PI))
                    * (0.96f + 0.05f * MathF.Abs(MathF.Sin(t * 12)));
                return new(x + r * MathF.Cos(t), y + tall * v, z + r * MathF.Sin(t));
            });
            // Starts a little below the top, at 0.97 of the height, so that the spire is rooted in
            // the dome.
            m.Beam(Skins.Gold, new(x, y + tall * 0.97f, z), new(x, y + tall * 1.25f, z), wide * 0.06f, 0.02f);
        }
    }, new(0.01f, -0.005f, 0.025f), new(0.045f, 0.012f, -0.025f), 1.16f, new(0.24f, 0.1f));
}
