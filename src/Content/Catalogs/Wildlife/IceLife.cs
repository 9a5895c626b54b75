/*
 * Places the packs of land 70 and its two return points. Packs hands each spot to the inherited
 * Pack, which moves it to free ground and fills in height, zone and respawn time. Being an
 * iterator, it does this anew each time it is enumerated.
 */
namespace GameData;

/// <summary>Wolves at the mouth, and the higher one climbs, the less is alive.</summary>
public sealed class IceLife() : Wildlife(70)
{
    /// <summary>
    /// Ids of the monsters as the spawns carry them; they must match the monsters' own entries.
    /// </summary>
    const int Wolf = 1360, Buffalo = 1361, Spirit = 1362, Guard = 1363;

    /// <summary>
    /// Spots are wishes: Pack tries rings of 40 up to 320 away, and keeps the given spot if none is
    /// free.
    /// </summary>
    public override IEnumerable<Spawn> Packs(Ground ground)
    {
        foreach (var (x, z) in new[] { (1020f, -640f), (1400, -760), (1430, -330), (640, 40) }) yield return Pack(ground, Wolf, x, z, 4);
        foreach (var (x, z) in new[] { (1960f, 500f), (2380, 560), (2380, 1000), (1180, 420), (1120, 830) }) yield return Pack(ground, Buffalo, x, z);
        // Only the last pack, at z 2500, gets grade 1.
        foreach (var (x, z) in new[] { (-460f, 640f), (-860, 720), (-520, 1180), (1040, 1480), (1120, 1860), (-760, 2160), (-440, 2500) })
            yield return Pack(ground, Spirit, x, z, 4, z > 2400 ? 1 : 0);
        // Only the pack at x 2700 gets grade 1.
        foreach (var (x, z) in new[] { (2380f, 2150f), (2700, 2360), (2400, 2560), (560, 2550), (1370, 2550),
            (430, 2960), (1490, 2960) }) yield return Pack(ground, Guard, x, z, 4, x > 2600 ? 1 : 0);
        yield return Pack(ground, Guard, 960, 2370, 1, grade: QelMonsterGrade.Giant);   // in the door of her court
    }

    /// <summary>
    /// The first number is the point's own, the second the land, so both points carry 70 there.
    /// </summary>
    public override IEnumerable<ReturnPoint> Returns(Ground ground) => [Cities.Back(70, 70, 960, -1300, 58, ground),
        Cities.Back(71, 70, 1060, 1300, 64, ground)];
}
