namespace GameData;

/// <summary>
/// Where a great boss lives. To send it to another land, change its row: the maps build its arena there.
/// </summary>
/// <param name="Boss">Its id.</param>
/// <param name="City">The town or land.</param>
/// <param name="Home">Where it stands first.</param>
/// <param name="Elsewhere">To where it returns after its death, in turn, before it comes home.</param>
/// <param name="People">Who stands in a pack beside it.</param>
public sealed record Lair(int Boss, int City, (float X, float Z) Home, (float X, float Z)[] Elsewhere, int People)
{
    const float Beside = 190;

    public static readonly Lair[] All =
    [
        new(1954, Towns.Jangan, (-982, 2722), [(-1658, 3622), (-218, 2962)], 1955),
        new(1290, Towns.Constantinople, (-442, 2588), [(-1208, 2948), (-442, 3622)], 1210),
        new(1983, Towns.Constantinople, (2812, 1568), [(3622, 1702), (3622, 218)], 1370),
        new(1982, Towns.Hotan, (2452, -1432), [(3502, -1162), (3038, -218)], 1305),
        new(1984, Towns.Desert, (2700, 2900), [(2360, 2560), (3300, 2480)], 1334),
        new(2002, Towns.HotanGorge, (960, 2890), [(760, 560), (-620, 2330)], 1360),
        new(3810, Towns.Samarkand, (-848, 2902), [(-1616, 2900), (-940, 3664)], 1383),
    ];

    /// <summary>The boss at the first of its places, and a pack for a party a little way off.</summary>
    public IEnumerable<Spawn> Packs(Ground ground)
    {
        float[] On((float X, float Z) p) => [p.X, ground.Height(City, p.X, p.Z), p.Z];
        yield return new()
        {
            mobId = Boss, cityId = City, pos = On(Home), count = 1, grade = QelMonsterGrade.UniqueBoss, radius = 46,
            respawnSec = Spawns.ReturnOf(QelMonsterGrade.UniqueBoss),
            zoneName = Cities.ZoneAt(City, Home.X, Home.Z), altPositions = [.. Elsewhere.Select(place => Open(ground, place, 0)).SelectMany(On)],
        };
        var near = Open(ground, Home, Beside);
        yield return new()
        {
            mobId = People, cityId = City, pos = On(near), count = 4, grade = QelMonsterGrade.Party, radius = 60, respawnSec = 30,
            zoneName = Cities.ZoneAt(City, near.X, near.Z),
        };
    }

    /// <summary>The first open ground round a place.</summary>
    (float X, float Z) Open(Ground ground, (float X, float Z) place, float away)
    {
        for (int i = 0; i < 24; i++, away += 8)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float x = place.X + away * cos, z = place.Z + away * sin;
            if (ground.Free(City, x, z)) return (x, z);
        }
        return place;
    }
}
