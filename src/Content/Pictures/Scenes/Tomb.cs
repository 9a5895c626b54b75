/*
 * Builds the tomb view as one static value from its air, its viewpoint and a lambda that fills the
 * builder m. The lambda lays floor and road, then runs s over -1 and 1 to set walls, ranks, giants
 * and lamps on both sides, and ends with the door, the pearls and the travellers. Clay turns a
 * creature into a drawing action that can be placed many times, and LampTree sets one lamp stand;
 * both write into the same m.
 */
using Studio;
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>From the terrace over an army of clay: its ranks, two giants, and between them the way to the next door.</summary>
    public static readonly Scene Tomb = new(new(new(-0.30f, 0.92f, -0.26f), 0xc8d8ff, 0x566078, 0x5c4c44, 0x14121c, 0x4a3a34)
    {
        Strength = 0.9f, Density = 0.010f, Fall = 0.02f, Dust = 0.3f, Open = false, Ranges = 0, Cloud = 0
    }, new(new(-0.9f, 5.6f, -14), new(0.6f, 5.8f, 34), 0.98f), m =>
    {
        Skin earth = Skins.Rock(0x6a4e38, 0x86684c, 0.75f, 0.5f), floor = Skins.Plain(0x86694e, 0.7f, 0.5f), road = Skins.Slabs(0xa08e7a, 0.18f),
            carved = Skins.Blocks(0x9a8468, 0.9f, 1.9f), trim = Skins.Plain(0x6a8c74, 0.5f), bronze = Skins.Plain(0x4c4634, 0.6f);
        Action soldier = Clay("clay_soldier"), general = Clay("clay_general");
        m.Sheet(floor, 60, 80, (u, v) => new((u - 0.5f) * 80, 0.25f * Fbm(u * 20, v * 20, 3, 41) - 0.25f, -18 + v * 74));
        m.Sheet(road, 8, 60, (u, v) => new((u - 0.5f) * 6.4f, 0.05f, -18 + v * 62));
        foreach (int s in new[] { -1, 1 })
        {
            m.Sheet(earth, 120, 40, (u, v) =>
            {
                // Mirroring x alone would turn the second wall's surface round, so u runs
                // backwards where s is 1 and both walls face the hall alike.
                float z = -20 + (s < 0 ? u : 1 - u) * 80;
                return new(s * (27 + 5 * Fbm(z * 0.07f, v * 2, 4, 42 + s) + 3 * v), -1 + v * 30, z);
            });
            for (int row = 0; row < 13; row++) for (int file = 0; file < 8; file++)
            {
                // Files stand 1.9 apart with an extra 1.7 after the fourth (11.5, then 15.1); rows
                // stand 2.5 apart with an extra 2.5 after the sixth (z 14, then 19).
                float x = s * (5.8f + file * 1.9f + (file > 3 ? 1.7f : 0)), z = 1.5f + row * 2.5f + (row > 5 ? 2.5f : 0);
                // The seeds come to 3, 5, 6 and 8, so shift and turn vary independently and the
                // two sides are not mirror images.
                m.Place(x + 0.2f * (Hash(row, file, s + 4) - 0.5f), 0, z, 10 * (Hash(row, file, s + 7) - 0.5f), 0.1f, soldier);
            }
            m.Box(carved, s * 7.4f, 1.1f, 42.5f, 2.3f, 1.3f, 2.3f, 0.92f);
            // The pedestal's top is at 1.1 + 1.3 = 2.4, so the giant is set 0.1 into it and no gap
            // shows.
            m.Place(s * 7.4f, 2.3f, 42.5f, -s * 8, 0.42f, general);
            for (int i = 0; i < 5; i++) LampTree(s * 4.2f, 0.5f + i * 8.4f);
            for (int i = 0; i < 4; i++) LampTree(s * 22.6f, 3 + i * 10.5f);
        }

        // the door to what he took along besides
        m.Place(0, 0, 50, 0, 1, () =>
        {
            m.Gateway(carved, trim, 0, 0, 3.4f, 6.6f, 36, 21, 5);
            m.Sheet(Skins.Shining(0xffb468, 0.9f), 1, 1, (u, v) => new((u - 0.5f) * 8, v * 10.5f, 4.8f));
            m.Lamp(0, 4, 2, new(5, 2.2f, 0.8f));
            m.Lamp(0, 5, -4, new(4, 1.8f, 0.7f));
            foreach (int s in new[] { -1, 1 }) m.Box(carved, s * 5, 7, -0.5f, 0.9f, 7, 0.9f, 0.94f);
            m.Box(carved, 0, 12.4f, -0.6f, 6.8f, 0.7f, 1.2f);
            m.Roof(Skins.Tiles(0x5c7c6c), trim, 0, 13, 0, 8.4f, 2.6f, 2.6f, 0.45f);
            m.Box(Skins.Gold, 0, 11, -0.7f, 2, 0.6f, 0.1f);
        });
        for (int i = 0; i < 90; i++)   // pearls are the stars of the dead
            m.Ball(Skins.Shining(0xb4e4e0, 1.5f), (Hash(i, 1, 5) - 0.5f) * 60, 17 + 11 * Hash(i, 2, 5), 20 + 26 * Hash(i, 3, 5), 0.07f, 0.07f, 0.07f, 6);
        m.Traveller(1, -1.1f, -1.6f, 176, 2);
        m.Traveller(3, 0.9f, -2.4f, 186, 3);
        m.Torch(0.5f, 1.9f, -2.6f, 0.6f);

        Action Clay(string who)
        {
            var model = Bestiary.Creatures.Find(who).Build();
            // ToArray poses the model once; a lazy query would pose it again for each of the 208
            // soldiers.
            var body = model.On(model.Posed("stand", 0.2f)).Select(part => (Skin: Figures.SkinOf(part.Piece.Texture), part.Mesh)).ToArray();
            return () =>
            {
                foreach (var (skin, mesh) in body) m.Mesh(skin, mesh);
            };
        }

        void LampTree(float x, float z)
        {
            m.Turned(bronze, x, 0, z, 10, 0.5f, 0, 0.42f, 0.2f, 0.09f, 0.35f, 0.08f, 3.4f, 0.16f, 3.5f);
            for (int i = 0; i < 6; i++)
            {
                // 1.047 radians is a sixth of a turn, so the six arms close the circle,
                // alternately low and high.
                float t = i * 1.047f, high = i % 2 == 0 ? 2.5f : 3.2f;
                Vector3 tip = new(x + 0.62f * MathF.Cos(t), high, z + 0.62f * MathF.Sin(t));
                m.Beam(bronze, new(x, high - 0.45f, z), tip, 0.04f, 0.03f, 5);
                m.Ball(Skins.Shining(0xffa848, 3), tip.X, tip.Y + 0.13f, tip.Z, 0.07f, 0.15f, 0.07f, 6);
            }
            // One light above the stand serves all six flames.
            m.Lamp(x, 4.4f, z - 0.6f, new(8.5f, 3.8f, 1.3f));
        }
    }, new(0.0f, -0.004f, 0.018f), new(0.04f, 0.018f, -0.012f), 1.16f);
}
