/*
 * Builds a desert scene on one height rule, Dune, which gives the sand its shape and also tells
 * where pillars, caravan and stones meet the ground. Things set on the sand must ask Dune for
 * their height at their own x and z, or they will float or sink when the rule changes. The lambda
 * lays the sand first, then adds peaks, pillars, a half-buried statue, the caravan and loose
 * stones.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    static float Dune(float x, float z)
    {
        // Folding the noise puts a ridge where Value passes 0.5: there crest is 1, while 0.25
        // gives 0.5, or 0.25 once squared, so ridges are narrow and hollows wide.
        float far = Step(8, 90, z), crest = 1 - MathF.Abs(2 * Value(x * 0.016f + z * 0.011f + 2, z * 0.026f, 62) - 1);
        // The last term raises the sand by up to 5 on both sides of x -2, which leaves a low lane
        // for the caravan.
        return -1.2f + (1.6f + 12 * far) * crest * crest + 1.1f * Fbm(x * 0.05f, z * 0.05f, 3, 61)
            + 5 * Step(12, 44, MathF.Abs(x + 2)) * Step(0, 40, z + 14);
    }

    /// <summary>A caravan between drowned pillars, long shadows.</summary>
    public static readonly Scene Desert = new(new(new(-0.80f, 0.30f, 0.10f), 0xffb878, 0x3f7cb4, 0xffcf9c, 0x7a5460, 0xeab48c)
    {
        Strength = 2.05f, Density = 0.0042f, Fall = 0.05f, Dust = 0.2f, Cloud = 0.42f, Ranges = 0, Seed = 12
    }, new(new(0, 3.8f, -13), new(1.5f, 7.2f, 40), 1.0f), m =>
    {
        Skin ruin = Skins.Rock(0xb08058, 0xd8a468, 0.8f, 1.2f), block = Skins.Blocks(0xc09468, 1.1f, 2.2f);
        m.Sheet(Skins.Sand(0xc08c60), 200, 240, (u, v) =>
        {
            // Squaring v crowds the rows near the viewer: the first step is under a centimetre,
            // the last about 3 metres. The sheet also widens from 50 to 610 to fill the view far
            // off.
            float z = -16 + v * v * 360, x = (u - 0.5f) * (50 + 560 * v);
            return new(x, Dune(x, z), z);
        });
        m.Peaks(Skins.Rock(0xa8684a, 0xc88a58, 0.85f, 0.05f), 250, 300, 1200, 70, 17);
        foreach (var (x, z, h, lean) in new[] { (-10.5f, 15f, 12f, 0.02f), (-15, 27, 14, -0.03f), (-12.5f, 40, 15, 0.01f), (-17, 54, 7, 0.16f),
            (11.5f, 14, 4.2f, -0.12f), (14.5f, 26, 13, 0.03f), (17.5f, 40, 15, -0.02f), (15, 56, 9, 0.1f) })
        {
            // The foot starts 1.5 below the sand, so a slope shows no gap under the pillar.
            var foot = new Vector3(x, Dune(x, z) - 1.5f, z);
            var top = foot + new Vector3(h * lean, h, h * lean * 0.5f);
            for (int i = 0; i < 6; i++)
            {
                var a = Vector3.Lerp(foot, top, i / 6f);
                // A drum fills 0.95 of its sixth, which leaves a dark joint: a pillar of 12 has
                // drums of 1.9 and gaps of 0.1.
                var b = Vector3.Lerp(foot, top, (i + 0.95f) / 6f);
                m.Beam(block, a, b, 1.5f - i * 0.06f, 1.47f - i * 0.06f, 18);
            }
            // Only pillars taller than 10 carry a capital; the shorter ones end as broken stumps.
            if (h > 10)
            {
                m.Box(block, top.X, top.Y + 0.3f, top.Z, 1.7f, 0.3f, 1.7f);
                m.Box(block, top.X, top.Y + 0.9f, top.Z, 2.1f, 0.35f, 2.1f);
            }
        }
        // The lintel covers z 24.4 to 42.4 and so spans the pillars at z 27 and 40. Its underside,
        // 13.7 above the dune, rests in the capital of the first, whose top is at 13.75. Moving
        // either pillar means moving this too.
        m.Box(block, -13.6f, Dune(-15, 27) + 14.6f, 33.4f, 1.7f, 0.9f, 9);
        // a king of stone, sunk to the chest
        m.Place(4, Dune(4, 104) - 2, 104, 4, 3.1f, () =>
        {
            m.Ball(ruin, 0, 2.4f, 0, 8, 3.4f, 4, 20, 0.06f);
            m.Beam(ruin, new(0, 3, 0), new(0, 7, 0), 2.2f, 1.9f, 16);
            m.Ball(ruin, 0, 9.6f, 0, 3, 3.9f, 3.1f, 26, 0.03f);
            m.Box(block, 0, 12.6f, 0, 3.3f, 0.5f, 3.3f);
            m.Turned(block, 0, 13, 0, 16, 3, 0, 3.3f, 2.6f, 2.4f, 4.8f, 0.7f, 5.6f);
            m.Beam(ruin, new(0, 10.2f, -2.9f), new(0, 8.9f, -3.7f), 0.3f, 0.62f, 8);
            m.Ball(ruin, 0, 7.7f, -2.6f, 1.1f, 0.32f, 0.6f, 12);
            m.Box(block, 0, 5.4f, -2.2f, 0.9f, 1.8f, 0.7f, 0.7f);
            foreach (int s in new[] { -1, 1 })
            {
                m.Ball(ruin, s * 1.25f, 10.9f, -2.5f, 1, 0.26f, 0.6f, 10);
                m.Ball(ruin, s * 1.2f, 10.1f, -2.55f, 0.6f, 0.3f, 0.4f, 10);
                m.Box(block, s * 3.5f, 8.6f, 0.3f, 0.7f, 4.4f, 1.5f, 0.85f);
            }
        });
        for (int i = 0; i < 9; i++)
        {
            float t = i * 5.2f, x = -4.6f + t * 0.17f + 1.6f * MathF.Sin(i * 0.9f), z = -2 + t;
            // Walkers take places 0, 4 and 7, and i / 2 makes them figures 0, 2 and 3; camels fill
            // the rest.
            if (i is 0 or 4 or 7) m.Traveller(i / 2, x, z, 192, i == 0 ? 2 : 0, Dune(x, z));
            else m.Camel(x, Dune(x, z), z, 192, i * 1.1f);
        }
        for (int i = 0; i < 40; i++)
        {
            // The fourth power keeps most stones small: a Hash of 0.5 gives a radius of about
            // 0.22, and 1 would give 1.25.
            float x = (Hash(i, 1, 9) - 0.5f) * 60, z = -10 + 60 * Hash(i, 2, 9), r = 0.15f + 1.1f * MathF.Pow(Hash(i, 3, 9), 4);
            if (MathF.Abs(x + 3) > 3) m.Ball(ruin, x, Dune(x, z), z, r * 1.3f, r, r, 9, 0.5f, i);
        }
    }, new(0.015f, -0.01f, 0.02f), new(0.045f, 0.012f, -0.03f), 1.18f);
}
