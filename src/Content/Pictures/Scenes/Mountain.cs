/*
 * Builds two scenes from one plan: Cloister takes the ground's skin and the whiteness of the pines
 * and returns the scene, so a change to the layout shows in both. Cliff gives the ground's height
 * and serves the terrain sheet as well as the pines, which keeps trees on the slope. Way gives the
 * stair's course and serves steps, lanterns, the gap between the trees and the travellers.
 */
using static Artwork.Noise;

namespace Artwork;

static partial class Places
{
    static float Cliff(float x, float z)
    {
        // The valley floor winds by 4 to each side, as the sine shifts the line from which the
        // slopes rise. The result depends only on x and z, so calls for ground and trees agree.
        float side = MathF.Abs(x + 4 * MathF.Sin(z * 0.05f)), valley = 24 * Step(6, 46, side - 2 + z * 0.05f),
            rough = 20 * Crest(x * 0.022f + 3, z * 0.02f, 5, 66) * Step(4, 40, MathF.Abs(x));
        return -3 + valley * 0.8f + rough * (0.35f + z * 0.006f) + 0.8f * Fbm(x * 0.2f, z * 0.2f, 3, 67);
    }

    public static readonly Scene Mountain = Cloister(Skins.Rock(0x5c626c, 0xd4dfea, 0.6f), 0.85f),
        Highland = Cloister(Skins.Rock(0x5c625c, 0x587c3a, 0.72f), 0);

    /// <summary>A cloister under snow peaks, a stair between pines.</summary>
    /// <param name="frost">How white the pines are.</param>
    static Scene Cloister(Skin rock, float frost) => new(new(new(-0.66f, 0.40f, -0.22f), 0xffd2a4, 0x2f62a4, 0xb4cce4, 0x46587c, 0xb4c8dc)
    {
        Strength = 2.1f, Density = 0.0058f, Fall = 0.03f, Dust = 0.16f, Cloud = 0.5f, Ranges = 0, Seed = 21
    }, new(new(-1, 5.4f, -17), new(2.5f, 15.4f, 44), 1.0f), m =>
    {
        Skin pine = Skins.Leaves(0x0f2a28, 0x4a7a62, frost), roof = Skins.Tiles(0x8a4630),
            beam = Skins.Plain(0x7a3420, 0.4f),
            wall = Skins.Timber(0xe0d4c0, 0x8a2c1c, 0.9f), stone = Skins.Blocks(0x7c7e86);
        m.Peaks(Skins.Rock(0x56607a, 0xdce6f2, 0.52f, 0.045f), 110, 330, 760, 170, 29, 4);
        m.Sheet(rock, 180, 190, (u, v) =>
        {
            // Squaring v packs the rows close to the eye and widens the sheet with distance: v =
            // 0.5 gives z = 22.5 and a width of 200, v = 1 gives 150 and 330.
            float x = (u - 0.5f) * (70 + 260 * v), z = -20 + v * v * 170;
            return new(x, Cliff(x, z), z);
        });
        // the stair climbs to the gate
        Vector3 Way(float t) => new(3 * MathF.Sin(t * 5) * (1 - t) + 2 * t, Mix(-1.4f, 13, Step(0, 1, t)), -8 + t * 52);
        for (int i = 0; i < 64; i++)
        {
            var p = Way(i / 64f);
            // Steps are 52 / 64 = 0.81 apart and 1.1 deep, so they overlap without gaps. Their
            // tops lie at p.Y + 0.2, the height used for the travellers below.
            m.Box(stone, p.X, p.Y - 1.3f, p.Z, 2.1f, 1.5f, 0.55f);
            if (i % 8 == 4) foreach (int s in new[] { -1, 1 })
            {
                m.Box(stone, p.X + s * 2.3f, p.Y + 0.5f, p.Z, 0.22f, 0.9f, 0.22f);
                // The glowing box is what is seen of the lantern; the Lamp call below is what
                // lights its surroundings. Move them together.
                m.Box(Skins.Shining(0xffc070, 1.8f), p.X + s * 2.3f, p.Y + 1.55f, p.Z, 0.2f, 0.2f, 0.2f);
                m.Roof(stone, stone, p.X + s * 2.3f, p.Y + 1.75f, p.Z, 0.48f, 0.48f, 0.34f);
                m.Lamp(p.X + s * 2.3f, p.Y + 1.5f, p.Z, Warm * 0.8f);
            }
        }
        // Positions inside are relative to this spot, near the stair's end at (2, 13, 44).
        m.Place(3, 12.6f, 50, 0, 1, () =>
        {
            m.Box(stone, -12.5f, -6, 10, 9.5f, 7.4f, 12, 0.95f);
            m.Box(stone, 12.5f, -6, 10, 9.5f, 7.4f, 12, 0.95f);
            m.Box(stone, 0, -5, 12, 6, 6.2f, 10);
            for (int i = 0; i < 33; i++) m.Box(beam, (i - 16) * 1.28f, 1.9f, -1.4f, 0.1f, 0.55f, 0.1f);
            m.Box(beam, 0, 2.5f, -1.4f, 21, 0.1f, 0.14f);
            foreach (int s in new[] { -1, 1 })
            {
                m.Beam(Skins.Red, new(s * 3.4f, 1, -2), new(s * 3.4f, 7, -2), 0.42f, 0.38f, 10);
                m.Box(wall, s * 13, 3.6f, 8, 5.2f, 2.6f, 5);
                m.Roof(roof, beam, s * 13, 6, 8, 7, 6.8f, 3.4f);
            }
            m.Box(Skins.Red, 0, 6.3f, -2, 5, 0.3f, 0.36f);
            m.Roof(roof, beam, 0, 7, -2, 5.8f, 1.9f, 1.8f, 0.5f);
            // Declared outside the loop because the golden spire needs its last value: five
            // storeys of 4.3 bring it to 22.7. The half-width r shrinks from 6.6 to 2.4.
            float y = 1.2f;
            for (int i = 0; i < 5; i++)
            {
                float r = 6.6f - i * 1.05f;
                m.Box(wall, 0, y + 1.7f, 10, r, 1.9f, r);
                m.Roof(roof, beam, 0, y + 3.4f, 10, r + 2, r + 2, 2.2f, 0.5f);
                y += 4.3f;
            }
            m.Turned(Skins.Gold, 0, y + 0.6f, 10, 10, 0.5f, 0, 0.8f, 0.8f, 0.3f, 1.5f, 0.5f, 2.1f, 0.06f, 4.6f);
        });
        for (int i = 0; i < 110; i++)
        {
            float x = (Hash(i, 1, 8) - 0.5f) * 110, z = -2 + 84 * Hash(i, 2, 8);
            // Solving Way's z for t finds the stair's x beside the tree; trees too close to it are
            // left out, with a margin that grows with z. The second test keeps the cloister's
            // ground clear around x = 3.
            if (MathF.Abs(x - Way(Clamp((z + 8) / 52)).X) < 5.4f + z * 0.12f || z > 40 && MathF.Abs(x - 3) < 27) continue;
            m.Pine(x, Cliff(x, z), z, 6 + 7 * Hash(i, 3, 8), i, pine);
        }
        // These are set by hand beside the way and sunk by 0.5, so no trunk hangs free on a slope.
        // Adding 90 keeps the seeds positive.
        foreach (var (x, z, h) in new[] { (-9.5f, -5f, 13f), (11.5f, -2, 12), (-13, 3, 15), (14.5f, 6, 15) })
            m.Pine(x, Cliff(x, z) - 0.5f, z, h, (int)(x * 3 + 90), pine);
        // A sagging line: it starts at height 13.6, drops to 10.2 in the middle and ends at 15.6.
        // Flags hang at the middle of each of its 30 pieces.
        Vector3 Line(float t) => new(Mix(-12, 14, t), 13.6f - 4.4f * MathF.Sin(t * MathF.PI) + t * 2, 8 + t * 3);
        for (int i = 0; i < 30; i++)
        {
            var p = Line((i + 0.5f) / 30);
            m.Beam(Skins.Dark, Line(i / 30f), Line((i + 1) / 30f), 0.025f, -1, 4);
            m.Flag(Skins.Plain(new uint[] { 0x2a62b8, 0xd8d4ca, 0xb8342c, 0x3a8a50, 0xd8a83a }[i % 5], 0.2f), p.X, p.Y, p.Z, 0.5f, 0.56f, 0.12f);
        }
        foreach (float t in new[] { 0.1f, 0.2f, 0.24f, 0.46f })
        {
            var p = Way(t);
            // The remainder spreads people across the step: t = 0.24 gives 9.6 % 2 - 1 = 0.6 to
            // the right.
            m.Traveller((int)(t * 40), p.X + (t * 40 % 2 - 1), p.Z, 186, t < 0.15f ? 2 : 1, p.Y + 0.2f);
        }
    }, new(-0.03f, -0.005f, 0.03f), new(0.04f, 0.02f, -0.01f), 1.16f, new(0.62f, 0.18f));
}
