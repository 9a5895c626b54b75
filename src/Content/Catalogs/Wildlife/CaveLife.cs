namespace GameData;

/// <summary>
/// Monks who still guard, lamps that went out and came back angry, and at the feet of the great one those who fell from the paintings.
/// </summary>
public sealed class CaveLife() : Wildlife(65)
{
    const int Monk = 1340, Bat = 1341, Lamp = 1342, Dancer = 1343;

    public override IEnumerable<Spawn> Packs(Ground ground)
    {
        foreach (var (x, z) in new[] { (720f, -560f), (1200, -560), (960, -260), (820, 1160), (1120, 660) }) yield return Pack(ground, Monk, x, z);
        foreach (var (x, z) in new[] { (2000f, 10f), (2400, 30), (2200, 400), (1980, 1840), (2300, 2060) }) yield return Pack(ground, Bat, x, z, 4);
        foreach (var (x, z) in new[] { (-80f, 10f), (-480, 30), (-290, 410), (-60, 1840), (-380, 2060) }) yield return Pack(ground, Lamp, x, z, 4,
            z > 2000 ? 1 : 0);
        foreach (var (x, z) in new[] { (620f, 2480f), (1300, 2480), (520, 2840), (1400, 2840) }) yield return Pack(ground, Dancer, x, z, 4,
            z > 2800 && x < 900 ? 1 : 0);
        yield return Pack(ground, Dancer, 960, 2860, 1, grade: QelMonsterGrade.Giant);
    }

    public override IEnumerable<ReturnPoint> Returns(Ground ground) => [Cities.Back(65, 65, 960, -1300, 38, ground),
        Cities.Back(66, 65, 960, 560, 43, ground)];
}
