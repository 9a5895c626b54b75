/*
 * Strews the finished halls with loose slabs, gifts, coffins and rubble. Floors runs late in
 * Furnish, because Gifts and Court ask Free before they place anything and so yield to what
 * already stands. What they place they claim with Take, and Ruins comes last to fill the open
 * floor.
 */
using World;
using static World.Noise;

namespace Atlas;

// What lies on the floors: slabs that two thousand years have loosened, gifts, coffins, and what came down from the vault.
public sealed partial class JanganTombPlace
{
    void Floors()
    {
        Loose(2 * Cell, (x, z) => Into(x, z) > -24 ? 0 : Step(0.60f, 0.42f, Layers(x / 240 + 50, z / 240 + 50, 3, 0, 72)));
        // The stone edging follows the line where Behind is 3, just within the rock, and takes its
        // height from Level, so it goes down the ramps with the floor.
        Bar("socle_rock", Stuff.Stone, Slabs * 0.86f, 46, (_, z) => Level(z), Contour.Around(All, (x, z) => Behind(x, z) - 3, 30));
        Gifts();
        Court();
        Ruins();
    }

    /// <summary>Cauldrons beside the way through the empire, and bells where its music was played.</summary>
    void Gifts()
    {
        Part[] cauldrons = [Tomb.Cauldron(1), Tomb.Cauldron(2)];
        // The index is (int)z / 20 % 2, worked from left to right: 1500 gives 75 and so 1, 1080
        // gives 54 and so 0, 940 and 500 give 1. Both sides of the way get the same cauldron.
        foreach (float z in new[] { 1500f, 1080, 940, 500 }) foreach (int x in new[] { -1, 1 }) Stand(cauldrons[(int)z / 20 % 2],
            x * 104, z, 1.5f, 14);
        foreach (int x in new[] { -1, 1 }) Stand(Tomb.Bells(), x * 780, 1530, 1.1f, 60);

        void Stand(Part part, float side, float z, float size, float room, float yaw = 0)
        {
            // A piece that does not fit is left out silently. The river must be half its bed, the
            // piece's room and 10 more away: 81 for a cauldron, 127 for the bells.
            if (!Free(Middle.X + side, z, room, 4) || ToRiver(Middle.X + side, z) < River + room + 10) return;
            Put(part, Middle.X + side, z, yaw, size, 0);
            Take(Middle.X + side, z, room);
        }
    }

    /// <summary>His court followed him. It lies round the lake, feet towards him, with all that it might need.</summary>
    void Court()
    {
        Part[] coffins = [.. Enumerable.Range(0, 3).Select(Tomb.Coffin)], gifts = [Tomb.Cauldron(1), Den.Loot(1), Tomb.Cauldron(2), Den.Loot(2)];
        const int groups = 15;
        for (int i = 0; i < groups; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / groups;
            for (int k = -1; k <= 1; k++)
            {
                // At a radius of 796 a turn of 0.062 sets neighbouring coffins about 49 apart.
                float turn = a + k * 0.062f, x = Lake.X + MathF.Cos(turn) * (Shores + 196), z = Lake.Y + MathF.Sin(turn) * (Shores + 196);
                if (Into(x, z) > -34 || !Free(x, z, 20, 30)) continue;
                // As k runs from -1 to 1 the index takes i, i + 1 and i + 2, so each group draws
                // on all three coffins and the index is never negative. The yaw lays the coffin
                // along the line to the lake's centre.
                Put(coffins[(i + k + 1) % 3], x, z, MathF.PI / 2 - turn, 1.25f, 0);
                Take(x, z, 22);
                Vector2 foot = new(Lake.X + MathF.Cos(turn) * (Shores + 148), Lake.Y + MathF.Sin(turn) * (Shores + 148));
                // Only the middle coffin has a gift, 48 nearer the lake; if that coffin was
                // skipped, so is its gift.
                if (k == 0) Put(gifts[i % 4], foot.X, foot.Y, MathF.PI / 2 - turn, 1, 0);
            }
        }
    }

    void Ruins()
    {
        Kind beams = new("fallen_beam_rock", Class.Obstacle, Tomb.Beams, 3) { Seen = 1500 },
            soldier = new("clay_statue", Class.Obstacle, Tomb.Fallen, 3) { Seen = 1500 },
            rock = new("grey_boulder", Class.Obstacle, i => Rocks.Hewn(i + 5, new(13, 11, 10), Colour.Of(0x9C8672), 0, 9, 6, 9), 3) { Seen = 1500 },
            shards = new("fx_grit", Class.Soft, i => Desert.Gravel(i, Colour.Of(0xB88868)), 3) { Seen = 700, Shade = 0 };
        (Kind, float)[][] groups =
        [
            [(soldier, 1), (shards, 1.5f), (soldier, 1), (rock, 0.5f)], [(beams, 1.2f), (rock, 1.2f), (shards, 1.6f)],
                [(rock, 1.9f), (rock, 1.1f), (beams, 0.9f), (shards, 1.6f)]
        ];
        // Gives 1 only where the rock is more than 50 away and the lake's centre more than 410.
        // Both the groups and the grit below are multiplied by it.
        float Floor(float x, float z) => Into(x, z) < -50 && To(x, z, Lake) > Island + 60 ? 1 : 0;   // the emperor's island is swept
        Enliven((x, z) => (z > 1980 ? 200 : 150) * Floor(x, z), at => Gather(at, 26, Pick(at, groups)));
        Grow(All, 90, (x, z) => 0.8f * Floor(x, z) * Step(0.32f, 0.48f, Layers(x / 210 + 40, z / 210 + 40, 2, 0, 71)),
            (_, chance) => (shards, 1 + 0.8f * chance), 6, 14, 0.4f, -3, 46);
    }
}
