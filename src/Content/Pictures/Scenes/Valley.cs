/*
 * Builds the valley view as one static value from its air, its viewpoint and a lambda that fills
 * the builder m. Two functions tie the parts together: Way gives the middle of the road at a depth
 * z, and Ground the height of the land at x and z. Meadow, road, pillars, rubble, columns, plants
 * and centaurs take their height from Ground, so a change to either function moves them together.
 * The bridge, the temple and the travellers have fixed heights and must be adjusted by hand.
 */
using Studio;
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>Pillars with pines on their heads, a bridge that carries water to nobody, and in its gap the temple for which it was built.</summary>
    public static readonly Scene Valley = new(new(new(-0.72f, 0.40f, 0.10f), 0xffd6a2, 0x3a78b4, 0xf2dfc0, 0x50667c, 0xe4dcc8)
    {
        Strength = 1.9f, Density = 0.0066f, Fall = 0.07f, Dust = 0.22f, Cloud = 0.5f, Ranges = 0, Seed = 31
    }, new(new(-1.2f, 4.6f, -16), new(1.8f, 11.6f, 44), 1.0f), m =>
    {
        Skin rock = Skins.Rock(0xa48e6c, 0x6e8c44, 0.62f, 0.9f), far = Skins.Rock(0x9a9484, 0x84966a, 0.6f, 0.4f),
            stone = Skins.Blocks(0xcabb98, 0.9f, 1.7f), marble = Skins.Plain(0xe6dcc4, 0.4f), meadow = Skins.Grass(0x64803a, 0xa8984e),
            road = Skins.Slabs(0xb4a488, 0.1f),
            needles = Skins.Leaves(0x16302a, 0x5c7c48);
        static float Way(float z) => 1.4f * MathF.Sin(z * 0.09f) + 0.04f * z;
        // Three parts add up: bumps that fade out within 2 of the road's middle, valley sides
        // rising from 14 outwards, and the temple hill, up to 9.5 high. Step rises from its first
        // edge to its second, so with reversed edges, as in 46 to 18, it falls with distance.
        static float Ground(float x, float z) => 0.9f * Fbm(x * 0.07f, z * 0.07f, 4, 32) * Step(2, 9, MathF.Abs(x - Way(z)))
            + 4 * Step(14, 40, MathF.Abs(x)) + 9.5f * Step(56, 84, z) * Step(46, 18, MathF.Abs(x - 4));

        m.Sheet(meadow, 150, 170, (u, v) =>
        {
            // Squaring v packs the rows closely near the viewer, and the strip widens from 60 to
            // 390 as it recedes.
            float z = -18 + v * v * 250, x = (u - 0.5f) * (60 + 330 * v);
            return new(x, Ground(x, z) - 0.05f, z);
        });
        m.Sheet(road, 6, 90, (u, v) =>
        {
            float z = -17 + v * 98, x = Way(z) + (u - 0.5f) * 3.6f;
            // The height is taken at the road's middle for its full width, so it stays level
            // across. Its half width of 1.8 lies inside the flat 2 of Ground, and 0.04 against the
            // meadow's -0.05 keeps grass from showing through.
            return new(x, Ground(Way(z), z) + 0.04f, z);
        });
        m.Peaks(Skins.Rock(0x8a8c8e, 0x9aa286, 0.6f, 0.04f), 200, 300, 900, 84, 33);

        Finger(-13.5f, 10, 4.6f, 24, 1);
        Finger(14.5f, 15, 4.2f, 19, 2);
        Finger(-21, 30, 5.5f, 33, 3);
        Finger(24, 36, 5.8f, 30, 4);
        Finger(-33, 58, 7, 44, 5);
        Finger(-17, 70, 5, 30, 6);
        Finger(35, 66, 7, 40, 7);
        // i % 2 * 2 - 1 alternates between -1 and 1. Seeds go on from 8, after the seven pillars
        // above, so no shape repeats.
        for (int i = 0; i < 9; i++) Finger((i % 2 * 2 - 1) * (30 + 13 * Hash(i, 1, 34) + i * 4), 86 + i * 13, 8, 32 + 24 * Hash(i, 2, 34), 8 + i);

        // the water bridge, and where the road goes through it
        for (int i = 0; i < 14; i++)
        {
            // Arches run outwards from -6.4 and from 9.2, leaving the gap for the road; i = 9, at
            // 19.2, is skipped as a second, smaller break.
            float x = i < 7 ? -6.4f - i * 5 : 9.2f + (i - 7) * 5;
            if (i == 9) continue;
            m.Gateway(stone, marble, x, 45, 1.7f, 8.6f, 2.5f, 12.4f, 1.8f);
            m.Box(marble, x, 12.7f, 45.9f, 2.6f, 0.35f, 1.3f);
        }
        for (int i = 0; i < 9; i++)
        {
            float x = -3.4f + 11 * Hash(i, 3, 35), z = 40 + 9 * Hash(i, 4, 35), r = 0.5f + 0.8f * Hash(i, 5, 35);
            // The rubble lies in the gap but is left out within 2.6 of the road's middle.
            if (MathF.Abs(x - Way(z)) > 2.6f) m.Place(x, Ground(x, z) + 0.2f, z, 70 * i, 1, () => m.Box(stone, 0, 0, 0, r * 1.5f, r, r));
        }

        // the temple on its hill
        m.Place(4.4f, 9.2f, 92, 0, 1.5f, () =>
        {
            for (int i = 0; i < 5; i++) m.Box(marble, 0, 0.3f + i * 0.55f, 4, 13 - i * 0.7f, 0.3f, 8 - i * 0.7f);
            for (int i = 0; i < 8; i++)
            {
                float x = (i - 3.5f) * 2.9f, high = i == 6 ? 5.2f : 10;
                m.Turned(marble, x, 2.7f, -0.6f, 14, 0.95f, 0, 0.86f, 0.4f, 0.72f, high - 0.6f, 0.98f, high);
                m.Turned(marble, x, 2.7f, 8, 12, 0.95f, 0, 0.72f, 9.4f, 0.98f, 10);
            }
            // This beam spans -11.3 to 7.5 and so ends over the broken column at 7.25; the last
            // column, at 10.15, stands free.
            m.Box(stone, -1.9f, 13.4f, -0.6f, 9.4f, 0.75f, 1.1f);
            // The gable's lower edge matches the broken beam, while its upper edge reaches only to
            // -1.9, which gives the slanting ruin.
            m.Sheet(stone, 20, 8, (u, v) => new(-11.3f + u * 18.8f * (1 - 0.5f * v), 14.1f + 4.6f * v * Step(0, 0.5f, u + 0.5f * v), -1.4f));
            m.Box(stone, 0, 13.4f, 8, 11.3f, 0.75f, 1.1f);
        });
        foreach (int s in new[] { -1, 1 }) for (int i = 0; i < 4; i++)
        {
            // Height comes from the road's middle, and the 0.3 sinks the foot so that small bumps
            // beside the road leave no gap.
            float z = 58 + i * 7, x = Way(z) + s * 3.4f, y = Ground(Way(z), z) - 0.3f;
            m.Turned(marble, x, y, z, 12, 0.6f, 0, 0.5f, 0.3f, 0.42f, i == 1 && s > 0 ? 2.4f : 5.6f, 0.6f, i == 1 && s > 0 ? 2.5f : 6);
        }

        for (int i = 0; i < 60; i++)
        {
            float x = (Hash(i, 6, 36) - 0.5f) * 74, z = 2 + 70 * Hash(i, 7, 36);
            // Skipping a spot leaves the others where they are, since each depends on i alone.
            if (MathF.Abs(x - Way(z)) < 7 || MathF.Abs(z - 45) < 4) continue;
            if (i % 3 == 0) m.Pine(x, Ground(x, z), z, 4 + 3.5f * Hash(i, 8, 36), i, needles);
            else m.Foliage(Skins.Leaves(0x3a5228, 0x94a052), new(x, Ground(x, z) + 0.5f, z), new(1.1f, 0.7f, 1.1f), 90, 0.3f, i);
        }
        // Built once and posed twice, at 0.1 and 0.6, so the pair do not stand identically.
        var centaur = Bestiary.Creatures.Find("centaur").Build();
        Stand(9.4f, 21, -64, 0.1f);
        Stand(11.6f, 24, -84, 0.6f);
        m.Traveller(4, -0.4f, 8.6f, 186, 2, 0.05f);
        m.Traveller(1, 1.3f, 10.4f, 178, 1, 0.05f);
        m.Traveller(3, 2.6f, 9.2f, 190, 0, 0.05f);

        void Stand(float x, float z, float turn, float at) => m.Place(x, Ground(x, z), z, turn, 0.1f, () =>
        {
            foreach (var (piece, mesh) in centaur.On(centaur.Posed("stand", at))) m.Mesh(Figures.SkinOf(piece.Texture), mesh);
        });

        void Finger(float x, float z, float r, float high, int seed)
        {
            // The foot starts 1.5 below the ground at the pillar's centre, so uneven land around
            // it stays covered.
            float foot = Ground(x, z) - 1.5f;
            m.Sheet(z < 80 ? rock : far, 90, 60, (u, v) =>
            {
                // Noise is sampled on a circle through cos and sin, so the surface meets itself
                // without a seam at u 0 and 1. The radius k narrows over the lowest 35 percent and
                // shrinks to nothing from v 0.955 to 1, which closes the top.
                float t = u * MathF.Tau, up = v * high, cos = MathF.Cos(t), sin = MathF.Sin(t),
                    rough = Fbm(1.3f * cos + seed * 7, 1.3f * sin + up * 0.05f, 4, 37), ledge = MathF.Sin(up * 1.3f + 6 * rough),
                    cleft = MathF.Abs(MathF.Sin(2 * t + seed + 1.6f * Fbm(up * 0.09f, seed, 3, 39))),
                    k = r * (1.2f - 0.36f * Step(0, 0.35f, v) + 0.03f * ledge) * (0.56f + 0.62f * rough + 0.26f * cleft) * Step(1, 0.955f, v);
                return new(x + k * cos, foot + up, z + k * sin);
            });
            for (int i = 0; i < 4; i++)
            {
                // The square root spreads the pines evenly over the top: the first at the centre,
                // the last at 0.34 r. Seed * 5 + i stays unique because i is below 5.
                float t = i * 2.4f + seed, k = r * 0.34f * MathF.Sqrt(i / 3f);
                m.Pine(x + k * MathF.Cos(t), foot + high * 0.99f - 0.4f, z + k * MathF.Sin(t), 3.4f + 2 * Hash(i, seed, 38), seed * 5 + i, needles);
            }
        }
    }, new(-0.01f, -0.004f, 0.024f), new(0.04f, 0.016f, -0.02f), 1.16f, new(0.58f, 0.14f));
}
