using static Records.QelMonsterGrade;
using static Records.Towns;

namespace GameData;

/// <summary>Packs round the towns, each kind in its own land, the stronger the farther out. The map may refuse a place.</summary>
public static class Spawns
{
    const float Apart = 350, FromBoss = 520, Edge = 130;
    const int Grid = 13, Grown = 10;

    /// <summary>Who has come from elsewhere: to a place that a story leads to, or to the road that caravans from his land take.</summary>
    static readonly (int City, int Mob, float X, float Z)[] Haunts =
    [
        (Hotan, 1331, -310, -1010), (Hotan, 1332, 930, -1010), (Hotan, 1334, 2170, -1020), (Hotan, 1330, 2900, 900), (Hotan, 1303, -700, 1500)
    ];

    /// <summary>Seconds until a killed monster comes back: a unique boss, a captain, a giant, an elite, a champion, an ordinary one.</summary>
    public static float ReturnOf(int grade) => grade switch { UniqueBoss => 1800, SubBoss => 600, Giant => 60, Elite => 40, Champion => 25, _ => 10 };

    static Spawn[] Round(int city, Ground ground)
    {
        var kinds = Monsters.All.Where(m => m.City == city && (m.Roams || m.Boss)).OrderBy(m => m.level).ToArray();
        var common = kinds.Where(m => !m.Boss).ToArray();
        var lairs = Lair.All.Where(lair => lair.City == city).ToArray();
        var packs = lairs.SelectMany(lair => lair.Packs(ground)).ToList();   // they stand where their arenas are
        if (city == Samarkand) packs.Add(Totem(ground));
        int all = Cities.IsFirst(city) ? 3 * common.Length : Math.Max(16, 4 * common.Length), number = 0;

        // first, since they need room
        foreach (var boss in kinds.Where(m => m.Boss && lairs.All(lair => lair.Boss != m.id))) Put(boss, 2500, 1, UniqueBoss);
        foreach (var (rank, mob) in common.Index())
            for (int pack = 0; pack < all / common.Length + (rank < all % common.Length ? 1 : 0); pack++, number++)
            {
                // Quests lead to ordinary packs, so the one nearest to the town is ordinary
                bool hasChampions = number % 8 == 7 && pack > 0 || number % 8 == 0 && pack == 1;
                int grade = number == 23 ? Giant : hasChampions ? Champion : 0;
                Put(mob, 1000 + 1300f * rank / common.Length + 120 * pack, grade == Giant ? 1 : 3 + number % 3, grade);
            }

        // For who seeks more: elites where the land ends, captains, and before each boss packs for a party
        foreach (var mob in common.Where(m => m.level >= Grown)) Put(mob, 2700, 2, Elite);
        foreach (var mob in Monsters.All.Where(m => m.Leads && m.City == city)) Put(mob, 1900, 1, SubBoss);
        foreach (var boss in packs.Where(p => p.grade == UniqueBoss && lairs.All(lair => lair.Boss != p.mobId)).ToArray())
        {
            var at = Monsters.Find(boss.mobId)!;
            var guard = common.MinBy(m => (m.Home == at.Home ? 0 : 100) + Math.Abs(m.level - at.level))!;
            Place(guard, at.Home, (x, z) => Away(boss, x, z), 4, Party);
            Place(guard, at.Home, (x, z) => Away(boss, x, z), 2, PartyChampion);
        }
        foreach (var (_, mob, x, z) in Haunts.Where(haunt => haunt.City == city))
            for (int pack = 0; pack < 4; pack++)
                Place(Monsters.Find(mob)!, RegionOf(x, z), (px, pz) => Far(px - x, pz - z), 4, pack == 3 ? Champion : 0);
        return [.. packs.OrderBy(p => p.mobId)];

        void Put(Mob mob, float far, int count, int grade) => Place(mob, mob.Home, (x, z) => mob.By is { } place ? Far(x - place.X, z - place.Z)
            : MathF.Abs(Far(x - Cities.Middle, z - Cities.Middle) - far), count, grade);

        // The free place of a land that is least amiss
        void Place(Mob mob, int home, Func<float, float, float> amiss, int count, int grade)
        {
            var (px, pz) = Places(home)
                .Where(at => packs.All(p => Away(p, at.X, at.Z) >= (p.grade == UniqueBoss || grade == UniqueBoss ? FromBoss : Apart)))
                .OrderBy(at => amiss(at.X, at.Z)).FirstOrDefault();
            if ((px, pz) == default) return;
            packs.Add(new()
            {
                mobId = mob.id, cityId = city, pos = [px, ground.Height(city, px, pz), pz], count = count, grade = grade,
                radius = mob.aggressive && !mob.Boss ? 76 : 46,   // those that hunt come one by one, not all at once
                respawnSec = ReturnOf(grade), zoneName = Cities.ZoneAt(city, px, pz)
            });
        }

        // Where somebody can stand in a region, outside the walls
        IEnumerable<(float X, float Z)> Places(int home)
        {
            var safe = Cities.Get(city).safeBounds;
            float left = (home % 3 - 1) * Cities.Region, low = (1 - home / 3) * Cities.Region, cell = (Cities.Region - 2 * Edge) / (Grid - 1);
            return from i in Enumerable.Range(0, Grid * Grid)
                   let x = MathF.Round(left + Edge + i % Grid * cell + (i * 37 % 11 - 5) * 7)
                   let z = MathF.Round(low + Edge + i / Grid * cell + (i * 53 % 11 - 5) * 7)
                   where x < safe[0] - 108 || x > safe[1] + 108 || z < safe[2] - 108 || z > safe[3] + 108
                   where ground.Free(city, x, z)
                   select (x, z);
        }

        static int RegionOf(float x, float z) => (int)MathF.Floor(x / Cities.Region) + 1 + 3 * (1 - (int)MathF.Floor(z / Cities.Region));
        static float Away(Spawn p, float x, float z) => Far(p.pos[0] - x, p.pos[2] - z);
        static float Far(float x, float z) => MathF.Sqrt(x * x + z * z);
    }

    /// <summary>In the middle of the tribe's tents, beside the fire.</summary>
    static Spawn Totem(Ground ground) => new()
    {
        mobId = 1314, cityId = Samarkand, pos = [-836, ground.Height(Samarkand, -836, 918), 918], count = 1, radius = 46, respawnSec = 60,
        zoneName = Cities.ZoneAt(Samarkand, -836, 918)
    };

    static readonly int[] Towns = [Jangan, Constantinople, Donwhang, Hotan, Samarkand];

    public static Spawn[] All(Ground ground) =>
        [.. Towns.SelectMany(c => Round(c, ground)), .. Lair.All.Where(lair => !Towns.Contains(lair.City)).SelectMany(lair => lair.Packs(ground)),
            .. Wildlife.All.SelectMany(life => life.Packs(ground))];

    /// <summary>The map's guide: where each kind is found.</summary>
    public static GuideMob[] Guide(Ground ground)
    {
        var packs = All(ground);
        return [.. Monsters.All.Where(m => packs.Any(p => p.mobId == m.id)).Select(m =>
        {
            var home = packs.First(p => p.mobId == m.id);
            var c = Cities.Get(home.cityId);
            var (u, v) = Cities.OnContinent(c, home.pos[0], home.pos[2]);
            return new GuideMob
            {
                mobId = m.id, code = m.code, name = m.name, level = m.level, maxHp = m.maxHp, cityId = c.id, group = c.name, zone = home.zoneName,
                u = u, v = v, worldPos = home.pos, isBoss = m.Boss, respawnSec = (int)home.respawnSec,
                boxes = [u - 0.004f, v - 0.012f, u + 0.004f, v + 0.012f],
            };
        })];
    }
}
