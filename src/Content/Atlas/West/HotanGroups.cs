using World;
using static World.Noise;

namespace Atlas;

// What stands in the open between groves and landmarks.
public sealed partial class HotanPlace
{
    void Groups()
    {
        var k = Kinds;
        Kind cairn = new("rock_cairn", Class.Obstacle, Highland.Cairn, 3) { Shade = 12, Seen = 1300 },
            flags = new("flag_pillar", Class.Obstacle, i => Highland.FlagPole(62 + 9 * i, 4), 3) { Shade = 10, Near = Highland.FlagsNear };
        Kind grey = new("grey_boulder", Class.Obstacle, i => Rocks.Hewn(i + 5, new(13, 11, 10), Rocks.Grey, 0), 3) { Seen = 1500 };
        (Kind, float)[][] steppe =
        [
            [(_fir, 1.35f), (_fir, 1), (grey, 1.9f), (_fir, 0.7f), (_fir, 1.15f), (grey, 1), (_fir, 0.85f)],
            [(k.Menhir, 1), (k.Menhir, 0.7f), (grey, 1.5f), (k.Menhir, 0.5f), (grey, 0.9f)],
            [(grey, 1.9f), (_fir, 0.9f), (grey, 1.5f), (grey, 1), (_fir, 0.65f)],
            [(_fir, 1.2f), (grey, 1.9f), (_fir, 0.8f), (grey, 1.3f), (_fir, 1)],
        ], pass =
        [
            [(flags, 1.1f), (cairn, 2.8f), (grey, 1.4f), (cairn, 1.8f), (_fir, 0.8f)],
            [(_fir, 1.3f), (grey, 1.8f), (_fir, 0.9f), (cairn, 2.2f), (_fir, 0.7f)],
        ], oasis =
        [
            [(_palm, 1.2f), (_palm, 0.95f), (k.Bush, 1.2f), (_palm, 1.05f), (k.White, 1.4f), (k.Bloom, 1.1f)],
            [(_poplar, 1.15f), (_poplar, 0.9f), (_poplar, 1), (k.Bush, 1.2f), (k.Olive, 1.1f), (k.Bloom, 1)],
            [(k.Olive, 1.4f), (k.Boulder, 1.6f), (_palm, 1), (k.Bush, 1.2f), (k.Olive, 1)],
        ], sand =
        [
            [(_palm, 1.1f), (_thorn, 1.5f), (_palm, 0.85f), (_thorn, 1.1f), (k.Boulder, 1)],
            [(_thorn, 1.7f), (k.Boulder, 1.8f), (_thorn, 1.2f), (k.Boulder, 1.1f), (_thorn, 0.9f)],
        ];
        Enliven((x, z) => Heart.Has(x, z, 70) || River(x, z) < 130 ? 0 : 120 + 120 * Smooth(x / 420 + 20, z / 420 + 20, 0, 85),
            at => Gather(at, 28, Pick(at, Snow(at.Y) > 0.3f ? Ways.Near(at.X, at.Y).Away < 130 ? pass : steppe
                : River(at.X, at.Y) < 330 || Groves(at.X, at.Y) > 0.3f ? oasis : sand)));
    }
}
