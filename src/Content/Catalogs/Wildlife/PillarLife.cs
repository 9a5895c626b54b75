/*
 * Places the packs of land 55 and its two return points, one near the entrance and one halfway in.
 * Each spot goes through the inherited Pack, which looks for free ground before the spawn is made.
 */
namespace GameData;

/// <summary>Harpies where one arrives, centaurs and the master of the maze to both sides, and at the temple those who are made of it.</summary>
public sealed class PillarLife() : Wildlife(55)
{
    const int Harpy = 1350, Centaur = 1351, Minotaur = 1352, Golem = 1353;

    /// <summary>
    /// Conditions on x and z test the spot as written here, not the one Pack finally finds, so
    /// moving a spot can change its grade.
    /// </summary>
    public override IEnumerable<Spawn> Packs(Ground ground)
    {
        // The last three packs are far from the entrance, and the two of them beyond z 2700 get
        // grade 1.
        foreach (var (x, z) in new[] { (560f, -820f), (1420, -760), (160, -80), (1700, -120), (640, 210), (1330, 420), (-560, 2440),
            (-860, 2760), (-260, 2800) })
            yield return Pack(ground, Harpy, x, z, 4, z > 2700 ? 1 : 0);
        foreach (var (x, z) in new[] { (-560f, 640f), (-900, 900), (-480, 1060), (160, 900), (-960, 260), (40, 1560), (1370, 1480),
            (590, 1760) }) yield return Pack(ground,
            Centaur, x, z, 4);
        // Picks the middle pack of the five for grade 1. The exact comparison works because x is
        // the very literal from the list; if that spot moves, both must change.
        foreach (var (x, z) in new[] { (2330f, 740f), (1860, 300), (1840, 1060), (2760, 1180), (2760, 180) }) yield return Pack(ground, Minotaur, x,
            z, 3, x == 2330 ? 1 : 0);
        // Three in each pack, by the default count.
        foreach (var (x, z) in new[] { (2300f, 2360f), (2680, 2480), (2460, 2780), (640, 2680), (1280, 2680),
            (960, 2160) }) yield return Pack(ground, Golem, x, z);
        // A single one, with its grade given by name so that the count stays 1 and the radius
        // keeps its default.
        yield return Pack(ground, Golem, 960, 2950, 1, grade: QelMonsterGrade.Giant);
    }

    public override IEnumerable<ReturnPoint> Returns(Ground ground) => [Cities.Back(55, 55, 960, -1300, 48, ground),
        Cities.Back(56, 55, 960, 900, 53, ground)];
}
