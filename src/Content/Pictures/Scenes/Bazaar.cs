/*
 * Defines one scene, a market street running away along z, as light and view settings followed by
 * a lambda that builds the geometry in m. The lambda lays the ground and the pool first, then the
 * cliffs with their gate, then both sides of the street in one loop over s = -1 and 1, and last
 * people and camels. Its local functions House and Palm build the repeated pieces from m and the
 * shared skins. Variation comes from Hash and Fbm fed with loop counters, positions and fixed
 * numbers, so changing a counter or number changes the layout.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>A market of earthen houses round a pool, palms and fires, red cliffs behind.</summary>
    public static readonly Scene Bazaar = new(new(new(-0.66f, 0.40f, -0.46f), 0xffca90, 0x3a80bc, 0xffd8a4, 0x705868, 0xe8bc94)
    {
        Strength = 1.8f, Density = 0.0040f, Dust = 0.2f, Cloud = 0.4f, Ranges = 0, Seed = 15
    }, new(new(-2.4f, 4.4f, -13), new(0.8f, 8.2f, 40), 1.0f), m =>
    {
        Skin earth = Skins.Plain(0xd8a474, 0.35f), rose = Skins.Plain(0xc88864, 0.4f), edge = Skins.Blocks(0xb8603c, 0.4f, 0.9f),
            cliff = Skins.Rock(0xa04c30, 0xc87848, 0.5f, 0.3f), wood = Skins.Planks(0x7a5030), palm = Skins.Plain(0x42702a, 0.5f);
        uint[] dyes = [0xb8382a, 0x24808c, 0xd08a2c, 0x7a3f78];
        m.Sheet(Skins.Slabs(0xd0a868, 0), 60, 90, (u, v) => new((u - 0.5f) * 170, 0, -16 + v * 130));
        // The numbers after the 40 are pairs of radius and height: the rim goes up outside at 5.4,
        // across at 0.7 and down inside at 4.6.
        m.Turned(edge, 0, 0, 11, 40, 5.4f, 0, 5.4f, 0.7f, 4.6f, 0.7f, 4.6f, 0.3f);
        // The water reaches 4.7, a little into the rim's inner wall at 4.6, so no gap shows; at
        // 0.42 it lies below the rim's top of 0.7.
        m.Turned(Skins.Water(0x147888, 0.35f), 0, 0.42f, 11, 40, 4.7f, 0, 2, 0, 0.01f, 0);

        // the cliffs stand close; a gate is cut into them
        m.Sheet(cliff, 220, 60, (u, v) =>
        {
            // The crest climbs towards the sides, by 13 units at x = 130 before the noise, which
            // frames the gate in the middle.
            float x = (u - 0.5f) * 260, top = 24 + 13 * Fbm(x * 0.03f, 2, 4, 31) + 0.1f * MathF.Abs(x);
            // The slope leans back by 10 units to its top. The Step factor makes the roughness
            // depend on the distance from x = 0, where the gate stands.
            return new(x, v * top, 62 + 10 * v + 9 * Fbm(x * 0.07f, v * 1.4f, 4, 32) * Step(9, 18, MathF.Abs(x)));
        });
        m.Gateway(earth, edge, 0, 52, 3.4f, 6.2f, 9.5f, 15, 5);
        // A dark wall behind the gate at z = 52 closes the view through it before the cliff.
        m.Box(Skins.Dark, 0, 5, 57.4f, 3.6f, 5, 0.2f);
        m.Box(edge, 0, 15.5f, 54, 10.2f, 0.6f, 3);
        foreach (int s in new[] { -1, 1 }) m.Turned(rose, s * 10.6f, 0, 54, 16, 2.6f, 0, 2, 18, 2.5f, 18.6f, 2.5f, 20, 0, 22.4f);

        // Multiplying x by s mirrors the street, while s inside Hash makes the two sides differ.
        foreach (int s in new[] { -1, 1 })
        {
            for (int i = 0; i < 6; i++)
            {
                float z = 1 + i * 8.8f, h = 5.5f + 4 * Hash(i, s, 5), x = s * (19 + 1.6f * Hash(i, s, 6));
                House(i % 2 == 0 ? earth : rose, x, z, 4.4f, h);
                // Every other house gets a narrower, taller one set 2 units further from the
                // street, whose top shows over the roof in front.
                if (i % 2 == 0) House(earth, x + s * 2, z + 1, 2.2f, h + 4.6f);
            }
            for (int i = 0; i < 5; i++)
            {
                float x = s * (11.6f + Hash(i, s, 4)), z = 1.5f + i * 8;
                // The 3 keeps the index from going negative: for i = 0 the left side gets colour 2
                // and the right colour 0. The cloth is lowest at the street, 2.5, rises to about
                // 3.1 at the back and sags a little between.
                m.Sheet(Skins.Stripes(dyes[(i + s + 3) % 4], 0xf0e2c4), 8, 4,
                    (u, v) => new(x + s * (v - 0.5f) * 3.4f, 2.5f + 0.6f * v - 0.14f * MathF.Sin(v * 3), z + (u - 0.5f) * 4.8f));
                foreach (int a in new[] { -1, 1 }) foreach (int b in new[] { -1, 1 })
                    m.Beam(Skins.Dark, new(x + a * 1.6f, 0, z + b * 2.3f), new(x + a * 1.6f, 2.6f, z + b * 2.3f), 0.06f);
                m.Box(wood, x, 0.45f, z, 0.9f, 0.45f, 1.8f);
                for (int k = 0; k < 12; k++)
                    m.Ball(Skins.Plain(dyes[(i + k / 3) % 4], 0.4f, 3), x - s * 0.4f, 1.02f, z - 1.6f + k * 0.29f, 0.17f, 0.16f, 0.17f, 8, 0.1f, k);
            }
            for (int i = 0; i < 4; i++) Palm(s * (7.8f + Hash(i, s, 7)), 5.4f + i * 10.5f, 8 + 2.5f * Hash(i, s, 8), i * 2 + s);
            foreach (float z in new[] { 1f, 21, 44 })
            {
                m.Turned(Skins.Dark, s * 6.3f, 0, z, 12, 0.5f, 0, 0.14f, 0.3f, 0.14f, 1.3f, 0.7f, 1.9f, 0.6f, 1.9f);
                // The flame starts at 1.8, just under the bowl's rim at 1.9.
                m.Torch(s * 6.3f, 1.8f, z, 2.2f, 1);
            }
        }
        for (int i = 0; i < 16; i++)
        {
            // Starting 6.2 from the middle keeps the people outside the pool, whose rim ends at
            // 5.4.
            float x = (Hash(i, 41) > 0.5f ? 1 : -1) * (6.2f + 3 * Hash(i, 42)), z = 3 + 40 * Hash(i, 43);
            m.Traveller(i, x, z, Hash(i, 44) > 0.5f ? 15 : 190, i % 4);
        }
        m.Traveller(4, -3.4f, -2.4f, 186, 2);
        // The line of camels starts at z = 22, past the pool's far rim at 16.4.
        for (int i = 0; i < 3; i++) m.Camel(3.2f - i * 0.5f, 0, 22 + i * 5, 8, i);

        // Flat roofs with horned corners, beams that look out of the wall.
        void House(Skin wall, float x, float z, float half, float high)
        {
            m.Box(wall, x, high / 2, z, half, high / 2, half * 0.9f, 0.94f);
            foreach (int a in new[] { -1, 1 }) foreach (int b in new[] { -1, 1 })
                m.Turned(wall, x + a * half * 0.86f, high - 0.1f, z + b * half * 0.78f, 8, 0.5f, 0, 0.4f, 0.7f, 0, 1.5f);
            // Finds the wall that faces the street on either side: x = 19 with half 4.4 gives
            // 14.6. It needs an x other than 0, as the sign is 0 there and the front would fall in
            // the middle of the house.
            float front = x - MathF.Sign(x) * half;
            for (int i = -2; i <= 2; i++)
            {
                // Each beam begins half a unit in front of the wall and runs to the middle of the
                // house, so its inner end stays hidden.
                m.Beam(wood, new(front - MathF.Sign(x) * 0.5f, high - 1, z + i * half * 0.34f), new(x, high - 1, z + i * half * 0.34f), 0.12f);
                if (i is -1 or 1) m.Box(Skins.Dark, front, high * 0.66f, z + i * half * 0.4f, 0.16f, 0.7f, 0.4f);
            }
        }

        void Palm(float x, float z, float tall, int seed)
        {
            float lean = 1.6f * (Hash(seed, 61) - 0.5f);
            for (int i = 0; i < 9; i++)
            {
                // The square of t keeps the foot upright and bends the trunk more towards the top,
                // which ends at x + lean; the fronds start from that point.
                Vector3 At(float t) => new(x + lean * t * t, tall * t, z);
                m.Beam(wood, At(i / 9f), At((i + 1) / 9f), 0.24f - i * 0.012f, 0.28f - i * 0.012f, 8);
            }
            for (int i = 0; i < 13; i++)
            {
                // A turn of 2.4 radians, about 137.5 degrees, is close to the golden angle and
                // spreads the fronds without lining them up.
                float turn = i * 2.4f + seed, far = 3.4f + 0.8f * Hash(i, seed, 62), rise = 0.4f + 1.5f * Hash(i, seed, 63);
                var (sin, cos) = MathF.SinCos(turn);
                m.Sheet(palm, 4, 14, (u, v) =>
                {
                    // Here v runs along the frond and u across it. The sine leaves some width at
                    // the stem and brings it to 0 at v = 1, a pointed tip.
                    float side = (u * 2 - 1) * 0.62f * MathF.Sin(MathF.PI * MathF.Min(1, v * 0.92f + 0.08f)), r = far * v;
                    // The frond first rises, then the squared term pulls its tip down; the last
                    // term lowers both edges, so the middle forms a ridge.
                    float y = tall + rise * MathF.Sin(v * 2.6f) - 2.3f * v * v - MathF.Abs(side) * 0.55f;
                    return new(x + lean + r * cos - side * sin, y, z + r * sin + side * cos);
                });
            }
        }
    }, new(0.015f, -0.01f, 0.02f), new(0.045f, 0.012f, -0.03f), 1.18f, new(0.24f, 0.1f));
}
