/*
 * Places the packs of land 60 in three halls, and the return points that lead to them. Most packs
 * come in pairs mirrored about x 960, while the strongest of the first and last hall stand on that
 * middle line. The way in runs from high z to low, so the order of the loops is the order in which
 * one meets them.
 */
namespace GameData;

/// <summary>The deeper the hall, the older its guards.</summary>
public sealed class TombLife() : Wildlife(60)
{
    const int Soldier = 1320, Bat = 1321, Corpse = 1322, General = 1323;

    /// <summary>
    /// side is -1 or 1, so an offset of 520 gives x 440 and 1480. Pack may still move one of a pair
    /// to free ground, and then the mirror is not exact.
    /// </summary>
    public override IEnumerable<Spawn> Packs(Ground ground)
    {
        // Between the companies of clay
        foreach (int side in new[] { -1, 1 })
        {
            yield return Pack(ground, Soldier, 960 + side * 520, 2900);
            yield return Pack(ground, Soldier, 960 + side * 760, 2620, 4);
            yield return Pack(ground, Soldier, 960 + side * 500, 2350);
            yield return Pack(ground, Bat, 960 + side * 780, 2090, 3);
        }
        yield return Pack(ground, Soldier, 960, 2080, 4, grade: QelMonsterGrade.Champion);   // before the first door

        // Between the rivers
        foreach (int side in new[] { -1, 1 })
        {
            yield return Pack(ground, Bat, 960 + side * 560, 1480, 4);
            yield return Pack(ground, Corpse, 960 + side * 430, 1000, 4);
            // Only the left one, at x 160, gets grade 1, so the two sides differ.
            yield return Pack(ground, Corpse, 960 + side * 800, 1010, 3, side < 0 ? 1 : 0);
            yield return Pack(ground, Corpse, 960 + side * 560, 500, 4);
        }

        // Round the lake, and on its island
        foreach (int side in new[] { -1, 1 })
        {
            yield return Pack(ground, General, 960 + side * 500, -380, 3);
            // Here the right one, at x 1650, gets grade 1.
            yield return Pack(ground, General, 960 + side * 690, -880, 3, side > 0 ? 1 : 0);
            yield return Pack(ground, General, 960 + side * 430, -1400, 3);
        }
        // The only pack of one here, between the pairs round it.
        yield return Pack(ground, General, 960, -830, 1, grade: QelMonsterGrade.Giant);
    }

    /// <summary>
    /// Point 60 opens the list, and 61 to 63 are its floors. The first two share one place, since
    /// the entrance is both the pin on the map and the first floor. All four need the same
    /// regionGroup, and the floors mapPoint 0, or they would not be listed under the pin.
    /// </summary>
    public override IEnumerable<ReturnPoint> Returns(Ground ground) =>
    [
        Cities.Back(60, 60, 960, 3340, 18, ground) with { name = "Lăng Mộ Trường An", regionGroup = 60 },
        Cities.Back(61, 60, 960, 3340, 18, ground) with { regionGroup = 60, mapPoint = 0 },
        Cities.Back(62, 60, 960, 1560, 23, ground) with { regionGroup = 60, mapPoint = 0 },
        Cities.Back(63, 60, 960, -130, 26, ground) with { regionGroup = 60, mapPoint = 0 },
    ];
}
