/*
 * Builds a harbour with a hill town on the right, a domed church above it, and a lighthouse and
 * ships on the water. Sea level is 0, and most other heights are stacked on it by hand: the quay
 * top at 2.1 carries people and cargo, and the rows of houses climb from there. The church is
 * drawn round its own origin in one Place and the rowing boats in another, so each can be moved as
 * a whole.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>Ships below a domed city, early light.</summary>
    public static readonly Scene Harbour = new(new(new(-0.70f, 0.42f, -0.36f), 0xffd2a0, 0x4484c0, 0xffdcb4, 0x50688c, 0xd8ccc0)
    {
        Strength = 1.75f, Density = 0.0034f, Water = 0, Dust = 0.12f, Cloud = 0.7f, Ranges = 0, Seed = 8
    }, new(new(-7, 5, -17), new(5, 9.4f, 40), 1.0f), m =>
    {
        Skin wall = Skins.Blocks(0xc8ae88, 0.6f, 1.3f), tile = Skins.Tiles(0xb85a38, 0.3f), dome = Skins.Plain(0x3e8a9c, 0.5f),
            quay = Skins.Blocks(0xa89880),
            cornice = Skins.Plain(0xf0e4ca, 0.25f), dark = Skins.Plain(0x2a3446, 0.3f);
        // Squaring v gives the near water fine cells and the far water coarse ones, out to z 600.
        m.Sheet(Skins.Water(0x0c4a5e), 30, 40, (u, v) => new((u - 0.5f) * 620, 0, -20 + v * v * 620));
        m.Peaks(Skins.Rock(0x7c7a80, 0x8c8c70, 0.7f, 0.04f), 260, 320, 1300, 66, 12);
        // quay on the right with steps of houses up the hill
        m.Box(quay, 46, 0.9f, 40, 32, 1.2f, 52);
        m.Box(quay, 18, 0.4f, 9, 6, 0.7f, 2.4f);
        for (int i = 0; i < 9; i++) m.Beam(Skins.Planks(0x5a4030), new(13.2f, 0, -4 + i * 8), new(13.2f, 3, -4 + i * 8), 0.28f, 0.24f, 8);
        uint[] walls = [0xdcc498, 0xcf9a74, 0xe0d4bc, 0xc27e60, 0xd4b270, 0xacb8b8], shutters = [0x2c6a88, 0x3a6a48, 0x8a3428, 0x2a4a78];
        for (int row = 0; row < 5; row++) for (int i = 0; i < 10; i++)
        {
            // 24 can be divided by both 6 and 4, so walls and shutters are picked evenly from one
            // number.
            int k = (int)(Hash(i, row, 4) * 24);
            // Each row stands 8.6 further back and 3.8 higher than the one before.
            float x = 23 + row * 8.6f + 2 * Hash(i, row, 1), z = 4 + i * 8.6f + 2.6f * Hash(i, row, 2), foot = 2 + row * 3.8f,
                h = 5 + 5 * Hash(i, row, 3);
            // The box reaches from foot - 2 up to foot + h; the buried part hides the slope under
            // the house.
            m.Box(Skins.Plaster(walls[k % 6], shutters[k % 4]), x, foot + h / 2 - 1, z, 3.5f, h / 2 + 1, 3.9f);
            m.Roof(tile, cornice, x, foot + h - 0.1f, z, 4.2f, 4.6f, 1.7f, 0);
            // Only the front row, which faces the quay, gets awnings. They leave the wall at x -
            // 3.5, reach 2 out and drop 0.8.
            if (row == 0)
                m.Sheet(Skins.Stripes(k % 2 == 0 ? 0xb03a30u : 0x2c6a9au, 0xf0e4cc), 6, 3,
                    (u, v) => new(x - 3.5f - v * 2, foot + 2.7f - v * 0.8f, z + (u - 0.5f) * 5.4f));
        }
        m.Ball(Skins.Grass(0x4c6430, 0x8a8448), 80, 4, 66, 56, 20, 66, 24, 0.1f);
        for (int i = 0; i < 22; i++)
        {
            // The loop's trees follow the slope of the houses: 0.44 is close to 3.8 / 8.6.
            float x = 26 + 42 * Hash(i, 51), z = 2 + 84 * Hash(i, 52);
            m.Turned(Skins.Leaves(0x1c3c24, 0x5c7c40), x, 2 + (x - 23) * 0.44f, z, 9, 0.2f, 0, 0.9f, 1.2f, 0.85f, 4, 0.4f, 7, 0.03f, 9);
        }   // cypresses
        // the great church on its terrace
        m.Place(44, 17, 96, 14, 1.35f, () =>
        {
            m.Box(wall, 0, -4, 0, 24, 6, 18, 0.97f);
            m.Box(cornice, 0, 2.2f, 0, 23.6f, 0.3f, 17.7f);
            m.Box(wall, 0, 8, 0, 13, 7, 11);
            m.Box(cornice, 0, 15.2f, 0, 13.5f, 0.4f, 11.5f);
            foreach (int s in new[] { -1, 1 })
            {
                m.Box(wall, s * 9.4f, 9, -11.4f, 1.8f, 8, 1.6f, 0.94f);
                m.Turned(dome, s * 9.4f, 17, -11.4f, 12, 1.9f, 0, 1.5f, 1, 0, 1.8f);
            }
            // A flattened ball sunk into the wall: its front at z -11.3 stands 0.3 out of the face
            // at -11 and reads as a dark window.
            m.Ball(dark, 0, 10, -10.4f, 6.4f, 4.6f, 0.9f, 24);
            // the great arch window
            m.Sheet(cornice, 24, 1, (u, v) => new(-(6.4f + v) * MathF.Cos(u * MathF.PI), 10 + (4.7f + v) * MathF.Sin(u * MathF.PI), -11.5f));
            // Seven bars, from -5.7 to 5.7, stand in front of the dark glass and inside the arch
            // of 6.4.
            for (int i = 0; i < 7; i++) m.Box(cornice, (i - 3) * 1.9f, 11.6f, -11.4f, 0.16f, 2.8f, 0.2f);
            m.Box(wall, 0, 4.4f, -14, 11, 3, 3.4f);
            for (int i = 0; i < 5; i++)
            {
                m.Ball(dome, (i - 2) * 4.4f, 7.4f, -14, 2.1f, 1.9f, 2.3f, 16);
                m.Box(dark, (i - 2) * 4.4f, 3.4f, -17.1f, 1, 1.6f, 0.4f);
                // The ball is centred at 5, where the box below it ends (3.4 + 1.6), so together
                // they make a door with a round top.
                m.Ball(dark, (i - 2) * 4.4f, 5, -17.1f, 1, 1, 0.4f, 14);
            }
            // The drum, cornice, dome and gold finial overlap slightly in height: the drum ends at
            // 18.2, the cornice runs from 18.1 to 18.6, the dome from there to 26.2 and the finial
            // starts at 26. Raise them together.
            m.Turned(wall, 0, 15, 0, 28, 7.8f, 0, 7.8f, 3.2f);
            for (int i = 0; i < 20; i++)
            {
                float t = i * MathF.Tau / 20;
                // Windows sit at radius 7.6 in a drum of 7.8, so they show only a little outside
                // it.
                m.Box(dark, 7.6f * MathF.Cos(t), 16.7f, 7.6f * MathF.Sin(t), 0.45f, 0.95f, 0.45f);
            }
            m.Turned(cornice, 0, 18.1f, 0, 28, 8.2f, 0, 8.2f, 0.5f);
            m.Turned(dome, 0, 18.6f, 0, 32, 7.8f, 0, 7.6f, 1.8f, 6.8f, 3.6f, 5.4f, 5.3f, 3.4f, 6.7f, 1.5f, 7.4f, 0, 7.6f);
            m.Turned(Skins.Gold, 0, 26, 0, 10, 0.8f, 0, 0.8f, 1, 0.12f, 1.8f, 0.05f, 4);
            foreach (var (x, z) in new[] { (-19f, -14f), (19, -14), (-19, 13), (19, 13) })
            {
                m.Turned(wall, x, 0, z, 14, 1.9f, 0, 1.6f, 22, 2.3f, 22.5f, 2.3f, 23.4f, 1.4f, 23.6f, 1.3f, 27.4f);
                // The cap starts 0.1 below the top of the shaft at 27.4, and the spike starts
                // inside the cap, so no seams open.
                m.Turned(dome, x, 27.3f, z, 12, 1.7f, 0, 1.2f, 1.8f, 0.2f, 4.6f);
                m.Beam(Skins.Gold, new(x, 31.6f, z), new(x, 33.6f, z), 0.1f, 0.03f);
            }
        });
        // a lighthouse on the mole to the left
        m.Box(quay, -52, 0.6f, 74, 24, 1.2f, 3.4f);
        m.Turned(wall, -34, 1.6f, 74, 16, 3.4f, 0, 2.9f, 7, 3.5f, 7.3f, 3.5f, 8, 2.5f, 8.2f, 2.1f, 15, 2.8f, 15.4f, 2.8f, 16, 1.3f,
            16.2f, 1.3f, 18.4f);
        m.Turned(Skins.Shining(0xffd070, 2.6f), -34, 17.9f, 74, 10, 1, 0, 1, 1.6f);
        m.Turned(tile, -34, 19.9f, 74, 12, 2, 0, 0.2f, 1.8f);
        m.Ship(-5, 24, 38, 1, 0x7a4a2c, 0xd8c8a8, 0.8f);
        m.Ship(-25, 62, -58, 1.1f, 0x5a3424, 0xd8c8a0, 1);
        m.Ship(5.5f, 58, 0, 0.9f, 0x6a4430, 0xe0d0b0, 0);
        m.Ship(-62, 150, -80, 1.2f, 0x5a3a2c, 0xe8d8b8, 1);
        foreach (var (x, z, turn) in new[] { (-11f, 4f, 50f), (3.4f, -1.5f, 96), (9, 12, 20) })
            m.Place(x, 0, z, turn, 1, () =>
            {
                m.Sheet(Skins.Planks(0x8a5a34), 16, 5, (u, v) =>
                {
                    // k runs across the hull and t along it. The fourth power keeps the width
                    // nearly full, 0.94 at t 0.5, and brings it to 0 at bow and stern.
                    float k = v * 2 - 1, t = u * 2 - 1, full = 1 - t * t * t * t;
                    // The keel lies at -0.1, just under the water, and the rim rises by 0.25
                    // towards both ends.
                    return new(k * 0.9f * full, -0.1f + 0.62f * MathF.Abs(k) + 0.25f * t * t, t * 2.4f);
                });
                // Adding 14 keeps the number of the figure positive: the three boats give 3, 17
                // and 23.
                m.Traveller((int)x + 14, 0, 0.6f, 60, 3, 0.1f);
                m.Beam(Skins.Dark, new(0.1f, 1.6f, 0.4f), new(1.9f, -0.1f, -0.6f), 0.03f);
                m.Ball(Skins.Plain(0xa88850), 0, 0.3f, -1, 0.4f, 0.3f, 0.4f, 8, 0.2f);
            });
        // 2.1 is the top of the large quay box, 0.9 + 1.2.
        for (int i = 0; i < 14; i++) m.Traveller(i, 15 + 4 * Hash(i, 41), 2 + 40 * Hash(i, 42), 360 * Hash(i, 43), 1 + i % 2, 2.1f);
        for (int i = 0; i < 16; i++)
        {
            float x = 15.5f + 3 * Hash(i, 44), z = 36 * Hash(i, 45);
            // The last pair, radius 0 at the same height, closes the barrel with a lid. The crate
            // below is given by its middle, so 2.6 - 0.5 also sets it on 2.1.
            if (i % 3 == 0) m.Turned(Skins.Planks(0x8a5a34), x, 2.1f, z, 12, 0.4f, 0, 0.5f, 0.5f, 0.4f, 1, 0, 1);
            else m.Box(Skins.Planks(0x9a7040), x, 2.6f, z, 0.5f, 0.5f, 0.5f);
        }
    }, new(-0.02f, 0, 0.03f), new(0.04f, 0.018f, -0.02f), 1.16f, new(0.16f, 0.16f));
}
