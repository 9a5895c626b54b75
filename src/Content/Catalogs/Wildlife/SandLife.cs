/*
 * Places the packs of land 30 and its two return points. Each group goes through the inherited
 * Pack, mostly with three or four monsters; the captain of the robbers stands alone. Quests count
 * kills of some of these monsters by id, so ids and numbers here matter to them too.
 */
namespace GameData;

/// <summary>Round the inn one hunts alone; in the sunken city, the robbers' camp and at the throne with friends.</summary>
public sealed class SandLife() : Wildlife(30)
{
    /// <summary>
    /// WishQuests asks for 1331, 1332 and 1334 by number, so a change here must be made there as
    /// well.
    /// </summary>
    const int Hyena = 1330, Vulture = 1331, Mummy = 1332, Scarab = 1333, Bones = 1334, Robber = 1335, Archer = 1336;

    public override IEnumerable<Spawn> Packs(Ground ground)
    {
        // Hyenas and vultures keep the default three and grade 0, the lighter fights for one who
        // hunts alone.
        foreach (var (x, z) in new[] { (-260f, 1480f), (-560, 700), (140, 2060), (780, 1900), (1180, 900), (-1000, 1400),
            (-1450, 500), (3480, 1340) })
            yield return Pack(ground, Hyena, x, z);
        foreach (var (x, z) in new[] { (1000f, -380f), (-500, -350), (-1200, -1150), (100, -1620), (1000, -1640), (1500, -700), (3260, 540) })
            yield return Pack(ground, Vulture, x, z);
        // Only the pack at x 2700 gets grade 1. The five packs hold twenty, enough for a quest
        // that asks for twelve.
        foreach (var (x, z) in new[] { (2000f, 708f), (2360, 690), (2700, 708), (2120, 1330), (2560, 60) })
            yield return Pack(ground, Mummy, x, z, 4, x > 2600 ? 1 : 0);
        foreach (var (x, z) in new[] { (2280f, -780f), (2900, -760), (3330, -1250), (2020, -1420), (3350, 1750), (1900, 1620), (-900, 3100) })
            yield return Pack(ground, Scarab, x, z, 4);
        yield return Pack(ground, Robber, 1500, 2270, 5);   // at the fire; the others watch round the camp, their captain before its gate
        foreach (var (x, z) in new[] { (1566f, 2650f), (1135, 2140) }) yield return Pack(ground, Robber, x, z, 4);
        foreach (var (x, z) in new[] { (1866f, 2410f), (1205, 2520), (1434, 1885) }) yield return Pack(ground, Archer, x, z);
        yield return Pack(ground, Robber, 1800, 2020, 1, grade: QelMonsterGrade.SubBoss);
        // Only the farthest pack, at x 3340, gets grade 1; x 3160 stays below the limit. Sixteen
        // stand here in all, and one quest asks for fifteen.
        foreach (var (x, z) in new[] { (2240f, 2300f), (3160, 2420), (2120, 3180), (3340, 3300) })
            yield return Pack(ground, Bones, x, z, 4, x > 3200 ? 1 : 0);
    }

    /// <summary>
    /// The second point gets its own name after Back has made it; the first keeps what Back gives.
    /// </summary>
    public override IEnumerable<ReturnPoint> Returns(Ground ground) =>
        [Cities.Back(30, 30, 500, 1180, 28, ground), Cities.Back(31, 30, 1700, 660, 35, ground) with { name = "Cổ Thành Chìm" }];
}
