/*
 * Builds a frozen lake between two ice walls that leads to a court on a raised terrace. The banks,
 * walls and ice clusters are drawn once per side, with s as -1 or 1 mirroring x. The court and the
 * ribs are drawn round their own origins through Place, and the travellers come last, standing
 * near the viewer on ice at height 0.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    /// <summary>A lake that has become a mirror, between walls of ice; above its far shore the court of her who did that.</summary>
    public static readonly Scene Gorge = new(new(new(-0.62f, 0.46f, -0.34f), 0xffe6cc, 0x2f68b4, 0xc4def4, 0x4a668e, 0xc2daee)
    {
        Strength = 1.75f, Density = 0.0062f, Fall = 0.03f, Dust = 0.16f, Cloud = 0.42f, Ranges = 0, Seed = 27, Water = 0
    }, new(new(-1.4f, 4.4f, -15), new(1.2f, 9.6f, 44), 1.0f), m =>
    {
        Skin rock = Skins.Rock(0x48607f, 0xa9bdd6, 0.5f, 0.6f), snow = Skins.Rock(0x8fa9c8, 0xbccde2, 0.3f, 0.6f), ice = Skins.Plain(0x8fc6e6, 0.35f, 0.5f),
            pale = Skins.Plain(0xcfe6f4, 0.25f, 0.6f), bone = Skins.Plain(0xd2ccbc, 0.5f);
        // The ice lies at height 0, the same as Water in the settings; keep them equal.
        m.Sheet(Skins.Water(0x2f7ca6, 0.10f), 30, 60, (u, v) => new((u - 0.5f) * 60, 0, -18 + v * 66));
        m.Peaks(Skins.Rock(0x5a6e90, 0xaec2da, 0.52f, 0.045f), 230, 330, 900, 130, 31, -10);
        foreach (int s in new[] { -1, 1 })
        {
            m.Sheet(snow, 90, 14, (u, v) =>
            {
                // Mirroring x alone would flip the computed normals, so the right side also runs z
                // backwards. The normals then point up and into the gorge on both banks.
                float z = -20 + (s < 0 ? u : 1 - u) * 84, shore = 9 + 3.4f * Fbm(z * 0.11f, 1, 3, 51 + s);
                // The shelf ends at least 25 from the middle, behind the foot of the wall, so no
                // gap opens between them.
                return new(s * (shore + 16 * v), -0.4f + 3.4f * v + 0.7f * Fbm(z * 0.3f, v * 5, 3, 52), z);
            });
            m.Sheet(rock, 170, 70, (u, v) =>
            {
                // The gorge narrows by 3.5 between z 10 and 46. The sine runs through about 2.7
                // waves over the height of the wall and forms its ledges.
                float z = -20 + (s < 0 ? u : 1 - u) * 130, near = 17 - 3.5f * Step(10, 46, z) + 6 * Fbm(z * 0.07f, v * 2, 4, 53 + s),
                    ledge = 1.7f * MathF.Sin(v * 17 + 3 * Fbm(z * 0.05f, 1, 2, 54));
                // The square of v leans the wall back more the higher it gets.
                return new(s * (near + 12 * v * v + ledge * 0.5f), -1 + v * (28 + 16 * Fbm(z * 0.05f, 3, 3, 55 + s)), z);
            });
            for (int i = 0; i < 9; i++)
            {
                float z = -4 + i * 6, h = 1.4f + 3.6f * Hash(i, s, 56), x = s * (9.5f + 2.4f * Hash(i, s, 57));
                for (int k = 0; k < 4; k++)
                {
                    // Shard 0 has the full height h; the three others reach roughly a third to two
                    // thirds of it, stand further out and lean outwards by 0.16 of their own
                    // height.
                    float t = k * 1.7f + i, tall = h * (k == 0 ? 1 : 0.35f + 0.3f * Hash(i, k, 58));
                    m.Beam(k % 2 == 0 ? ice : pale, new(x + 0.3f * k * MathF.Cos(t), -0.3f, z + 0.3f * k * MathF.Sin(t)),
                        new(x + (0.3f * k + 0.16f * tall) * MathF.Cos(t), tall, z + (0.3f * k + 0.16f * tall) * MathF.Sin(t)), 0.17f * tall + 0.1f, 0.02f, 6);
                }
            }
        }
        // the court
        m.Place(1.4f, 0, 50, 0, 1, () =>
        {
            // The snow climbs from -0.5 to 4.9 over the first 0.55 of its depth and is level
            // behind that, where the court stands.
            m.Sheet(snow, 50, 20, (u, v) => new((u - 0.5f) * 44, -0.5f + 5.4f * Step(0, 0.55f, v), -7 + v * 30));
            // A step rises 0.42 but is 0.6 thick, so there are no gaps between them. The last one
            // tops out at 5.02, just above the terrace.
            for (int i = 0; i < 12; i++) m.Box(pale, 0, 0.1f + i * 0.42f, -6.4f + i * 0.75f, 3.4f - i * 0.07f, 0.3f, 0.5f);
            m.Gateway(ice, pale, 0, 5, 2.8f, 9.8f, 5.6f, 17, 3);
            m.Sheet(Skins.Portal(0x58b4f0), 1, 1, (u, v) => new((u - 0.5f) * 6.4f, 4.6f + v * 8.4f, 7.6f));
            m.Lamp(0, 8, 3, new(2, 6, 11));
            foreach (int s in new[] { -1, 1 }) for (int i = 0; i < 7; i++)
            {
                // Spires shrink outwards, from 25 beside the gate to 9.4 at the end, before the
                // random part is added.
                float x = s * (5 + i * 2.1f), h = 25 - i * 2.6f + 3 * Hash(i, s, 62);
                m.Beam(i % 2 == 0 ? ice : pale, new(x, 3, 6 + i * 0.5f), new(x + s * 0.09f * h, h * 0.72f, 6 + i * 0.5f), 1.25f, 0.8f, 6);
                // Starts at the point and radius where the shaft above ended. For h 25 the bend is
                // at height 18 and 2.25 aside, the tip at 25 and 3.25 aside.
                m.Beam(i % 2 == 0 ? ice : pale, new(x + s * 0.09f * h, h * 0.72f, 6 + i * 0.5f), new(x + s * 0.13f * h, h, 6 + i * 0.5f), 0.8f, 0.02f, 6);
            }
            m.Beam(pale, new(0, 16.5f, 5.6f), new(0, 29, 5.6f), 1.5f, 0.02f, 6);
        });

        // ribs of a herd that walked into the cold
        m.Place(10.2f, 0.2f, 9, 62, 1, () =>
        {
            for (int i = 0; i < 8; i++) foreach (int s in new[] { -1, 1 })
            {
                // The fourth pair is the widest, with 2.3; the last has 1.74.
                float r = 2.3f - 0.14f * MathF.Abs(i - 3);
                // t is an angle from the ground at the middle: at 0 the rib touches it, at a
                // quarter turn it is widest.
                Vector3 At(float t) => new(s * r * MathF.Sin(t), r * (1 - MathF.Cos(t)) * 1.1f, (i - 3.5f) * 1.35f);
                // A piece ends at the angle where the next begins. The last stops at 2.6, short of
                // half a turn, so the ribs stay open at the top.
                for (int k = 0; k < 6; k++) m.Beam(bone, At(0.2f + k * 0.4f), At(0.6f + k * 0.4f), 0.17f - 0.018f * k, 0.15f - 0.018f * k, 7);
            }
        });
        m.Traveller(4, -2.2f, -1.2f, 184, 2);
        m.Traveller(1, -0.7f, 0.6f, 178, 1);
        m.Camel(1.5f, 0, 1.8f, 184, 0.4f);
    }, new(-0.028f, -0.004f, 0.03f), new(0.035f, 0.02f, -0.005f), 1.16f, new(0.6f, 0.13f));
}
