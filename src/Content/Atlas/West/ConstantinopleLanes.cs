/*
 * Dresses the side streets listed in Lanes. SideStreets walks each lane in steps of 74 and hangs
 * washing where both sides are built up. If the lane has backs on one side, it also sets lamps,
 * pots, crates or an olive along that wall and takes the spot.
 */
using World;

namespace Atlas;

/// <summary>Life in the side streets: washing between the houses, lamps, and what stands along the backs of the rows.</summary>
public sealed partial class ConstantinoplePlace
{
    /// <summary>The walls to its left and right, whose backs stand on the left (-1) or right (1), and where it begins and ends.</summary>
    static readonly (float Left, float Right, int Backs, float From, float To)[] Lanes =
    [
        (416, 502, -1, 480, 890), (416, 502, -1, 1040, 1430), (551, 652, -1, 310, 890), (1268, 1324, 1, 310, 890), (1373, 1432, 0, 310, 890),
        (1373, 1432, 0, 1040, 1600)
    ];

    void SideStreets()
    {
        Part lamp = Western.StreetLamp(), crates = Doorsteps.Crates();
        lamp.Seen = 1300;
        Part[] pots = [Doorsteps.Pots(0), Doorsteps.Pots(1)];
        Vector3[] linen =
        [
            Colour.Of(0xFFFAF0), Colour.Of(0xF3DCC0), Colour.Of(0x9CC4D0), Colour.Of(0xFFFAF0), Colour.Of(0xE39A86), Colour.Of(0xF6E3A8)
        ];
        var washing = Lay("fx_washing", Class.Soft);
        bool Walled(float x, float z) => Taken.Any(t => t.Has(x, z, -3));
        foreach (var (left, right, backs, from, to) in Lanes)
        {
            int k = 0;
            for (float z = from + 40; z < to; z += 74, k++)
            {
                float a = z + Random.Next(-12, 12f), b = a + Random.Next(-9, 9f);
                // Each end is tested 9 behind its own wall at its own z, as the ends are shifted
                // against each other; a gap on either side means no line.
                if (Walled(left - 9, a) && Walled(right + 9, b))
                    washing.FlagLine(new(left, Land.On(left, a) + 49, a), new(right, Land.On(right, b) + 51, b), 7, linen, 7.4f, 1.8f,
                        (int)(z + left));
                if (backs == 0) continue;
                // The sign of backs points out of the lane, so subtracting it steps inwards: a
                // left wall at 416 gives 426, a right wall at 1324 gives 1314.
                float wall = backs < 0 ? left : right, x = wall - backs * 10;
                bool wide = right - left > 90;
                if (k % 3 == 1) Put(lamp, backs < 0 ? left + (wide ? 43 : 29) : right - 5, z + 30, 0, 1, 0);
                // In narrow lanes the guard on case 1 fails and the default puts pots there
                // instead. The olive's offsets count from a left wall, which fits the one lane
                // wider than 90, from 551 to 652.
                switch (k % 4)
                {
                    case 1 when wide:
                        Put(Kinds.Olive, wall + 22, z, Turn, 0.62f);
                        Put(pots[0], wall + 9.5f, z + 14, East, 1, 0);
                        break;
                    case 2:
                        Put(crates, wall - backs * 11, z, backs < 0 ? East : West, 1, 0);
                        break;
                    default:
                        Put(pots[k / 2 % 2], wall - backs * 9.5f, z, backs < 0 ? East : West, 1, 0);
                        break;
                }
                Take(x, z, 18);
            }
        }
    }
}
