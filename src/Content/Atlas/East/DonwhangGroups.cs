/*
 * Fills the open land around the town with small groups of trees, stones and flags. Groups gives
 * Enliven two functions: one says how thickly a place is to be set, the other picks a group for
 * each spot found and hands it to Gather. The choice depends on the town's region, on how stony
 * the ground is and on the nearest way.
 */
using World;
using static World.Noise;

namespace Atlas;

// What stands in the open between woods and landmarks.
public sealed partial class DonwhangPlace
{
    readonly Kind _cairn = new("rock_cairn", Class.Obstacle, Highland.Cairn, 3) { Shade = 12, Seen = 1300 },
        _flags = new("flag_pillar", Class.Obstacle, i => Highland.FlagPole(62 + 9 * i, 4), 3) { Shade = 10, Near = Highland.FlagsNear };

    void Groups()
    {
        var k = _kinds;
        (Kind, float)[][] valley =
        [
            [(k.White, 1.9f), (_fir, 0.8f), (k.Bloom, 1.2f), (k.White, 1.3f), (k.Bush, 1.2f), (k.White, 0.8f)],
            [(_fir, 1.4f), (_fir, 1), (k.Boulder, 1.9f), (_fir, 0.7f), (_fir, 1.1f), (k.Bloom, 1.2f), (k.Bush, 1.2f), (_fir, 0.8f)],
            [(_fir, 1.2f), (k.Boulder, 1.8f), (k.Bloom, 1.1f), (_fir, 0.65f), (k.Boulder, 1)],
            [(_fir, 1.1f), (_fir, 1.3f), (k.Bush, 1.3f), (_fir, 0.8f), (k.White, 1.6f), (k.Bloom, 1.2f)],
            [(k.Boulder, 1.9f), (k.White, 1.5f), (k.Bloom, 1.3f), (_fir, 0.9f), (k.Bush, 1.1f), (k.Boulder, 1.2f), (k.Bloom, 0.9f)],
        ], wayside =
        [
            [(_flags, 1.1f), (_cairn, 2.8f), (k.Bloom, 1.2f), (k.White, 1.4f), (_cairn, 1.8f), (k.Bloom, 1)],
            [(_flags, 0.9f), (_cairn, 2), (k.Bloom, 1.2f), (k.White, 1.7f), (_fir, 1.3f), (_fir, 0.8f)],
            [(_fir, 1.2f), (k.Boulder, 1.9f), (_fir, 0.9f), (k.Bloom, 1.2f), (k.Bush, 1.1f), (_fir, 0.7f)],
        ], desert =
        [
            [(_cut, 0.5f), (k.Boulder, 1.8f), (k.Bush, 0.9f), (k.Boulder, 1), (_cut, 0.3f)],
            [(_snag, 0.9f), (k.Boulder, 1.5f), (k.Bush, 0.9f), (k.Bush, 0.7f), (k.Boulder, 0.8f)],
            [(k.Boulder, 1.9f), (k.Boulder, 1.4f), (_snag, 0.7f), (k.Bush, 0.8f), (k.Boulder, 0.9f), (k.Bush, 1)],
            [(_cut, 0.55f), (_cut, 0.4f), (k.Boulder, 1.3f), (k.Boulder, 0.9f), (k.Bush, 0.8f)],
        ], lost =
        [
            [(_flags, 1), (_cairn, 2.6f), (k.Boulder, 1.2f), (_cairn, 1.6f), (k.Bush, 0.8f)],
            [(_snag, 1), (_cairn, 2.2f), (k.Bush, 1), (k.Boulder, 1.7f)],
        ];
        // the town's region has no room for more trees
        (Kind, float)[] slope = [(k.White, 1.9f), (k.Bloom, 1.2f), (k.Boulder, 1.1f), (k.Bush, 1.2f)];
        // The first case that fits wins. Nothing grows within 600 of the town, and in the town's
        // region nothing within 730, unless the place belongs to the first valley, which gets 80.
        // Open land varies with the noise between 100 and 220.
        Enliven((x, z) => FromTown(x, z) < 600 ? 0 : To(x, z, new(0, 860)) < 330 ? 80   // the first valley that one sees
            : Heart.Has(x, z, 70) ? FromTown(x, z) < 730 ? 0 : 120 : 100 + 120 * Smooth(x / 420 + 20, z / 420 + 20, 0, 85), at =>
        {
            bool road = Ways.Near(at.X, at.Y).Away < 140;
            // The town's region goes before everything else and gets the one group without firs.
            // Elsewhere stony ground decides first, then the road: stony and 100 from a way gives
            // lost, stony and 200 away desert.
            Gather(at, 27, Heart.Has(at.X, at.Y) ? slope : Pick(at, Stony(at.X, at.Y) > 0.5f ? road ? lost : desert : road ? wayside : valley));
        });
    }
}
