/*
 * Tests that the world's records fit together: townspeople, gates, ferries and monster packs in
 * Towns, quests in Story, and the first equipment in Starters. Each method reports through must,
 * which takes the condition that has to hold and the message for when it doesn't. The methods
 * share no state and can run in any order. Towns and Story both take people and packs from the
 * given ground, because positions and home towns come from there.
 */
using static Records.Towns;

namespace GameData;

// Towns with their people and packs, quests, and what a new character gets.
public static partial class CatalogCheck
{
    const float Elbows = 20;   // whoever stands nearer hides another's name

    static void Towns(Action<bool, string> must, Ground ground)
    {
        var people = People.All(ground);
        Unique(must, "townsperson", people, p => p.objId);
        Unique(must, "townsperson", people, p => p.code);
        // The separator is part of the prefix, so a keeper whose name merely begins another's name
        // isn't taken for found.
        foreach (var keeper in Townspeople.All)
            must(people.Any(p => p.cityId == keeper.City && p.name.StartsWith(keeper.Name + " ·")),
                $"{keeper.Name} stands nowhere: town {keeper.City} has no {keeper.Post}");
        foreach (var c in Cities.All)
        {
            must(c.id is not (RocMountain or Alexandria or RocSummit or PharaohTomb), $"city {c.id} is shut out");
            must(!new[] { "intro", "outer", "create" }.Any(c.cluster.Contains), $"{c.cluster}: dropped from the map cache");
        }
        must(Cities.Get(Jangan).name == "Trường An" && Cities.Get(Constantinople).name == "Constantinople", "start towns");
        foreach (var l in Cities.Links)
            must(Cities.All.Any(c => c.gateId == l.srcGateId) && Cities.All.Any(c => c.gateId == l.dstGateId), $"link {l.srcGateId}-{l.dstGateId}");
        foreach (var d in Cities.Docks(ground)) must(people.Any(p => p.objId == d.npcObjId), $"{d.code}: keeper");
        // Ferries are joined by the docks' tpId, while the links above use the gate ids of cities.
        foreach (var l in Cities.FerryLinks)
            must(Cities.Docks(ground).Any(d => d.tpId == l.srcTpId) && Cities.Docks(ground).Any(d => d.tpId == l.dstTpId), $"ferry {l.srcTpId}");

        foreach (var p in people)
        {
            // The role is what follows the last underscore: "2_GROCERY" gives "GROCERY". Without
            // an underscore LastIndexOf returns -1, and the whole code is taken.
            string last = p.code[(p.code.LastIndexOf('_') + 1)..];
            var kind = new NpcKind(p);
            int job = last switch { "HUNTER" => TradeJobs.Hunter, "DESIGNER" => TradeJobs.Trader, "THIEF" => TradeJobs.Thief, _ => TradeJobs.None };
            // These compare for equality, so a role that is missing and one that is there without
            // the right ending both fail. SPECIAL2 must sell specialties and also take stolen
            // goods; THIEF only the latter.
            must(kind.JobType == job, $"{p.code}: speaks for job {kind.JobType}, not {job}");
            must(kind.SellsSpecialties == (last is "SPECIAL" or "SPECIAL2"), $"{p.code}: specialties");
            must(kind.FencesLoot == (last is "SPECIAL2" or "THIEF"), $"{p.code}: stolen goods");
            must(kind.TeachesRecipes == (last == "GROCERY"), $"{p.code}: teaches recipes");
            must(p.shopGroup == "" || Shops.All.Any(s => s.shopGroup == p.shopGroup), $"{p.code}: shop {p.shopGroup}");
        }

        // Each person is compared with those before them in the same town, so a pair is looked at
        // once. The distance is the sum of both axes: 12 and 7 apart makes 19 and fails, 12 and 9
        // makes 21 and passes.
        foreach (var town in people.GroupBy(p => p.cityId)) foreach (var (n, p) in town.Index())
            if (town.Take(n).FirstOrDefault(o => MathF.Abs(o.pos[0] - p.pos[0]) + MathF.Abs(o.pos[2] - p.pos[2]) < Elbows) is { } other)
                must(false, $"{p.code} stands where {other.code} does, at {p.pos[0]}, {p.pos[2]}");

        // Packs: outside the walls, apart from each other
        var packs = Spawns.All(ground);
        foreach (var s in packs)
        {
            var safe = Cities.Get(s.cityId).safeBounds;
            float x = s.pos[0], z = s.pos[2];
            // The bounds are read as low x, high x, low z, high z. Being more than 88 outside on
            // one side is enough; exactly 88 still fails.
            must(x < safe[0] - 88 || x > safe[1] + 88 || z < safe[2] - 88 || z > safe[3] + 88, $"pack of {s.mobId}: too near the walls");
            must(Monsters.Find(s.mobId) != null, $"pack of {s.mobId}");
            must(packs.Where(o => o != s && o.cityId == s.cityId).All(o => MathF.Sqrt((o.pos[0] - x) * (o.pos[0] - x)
                + (o.pos[2] - z) * (o.pos[2] - z)) >= Between(s, o)), $"pack of {s.mobId}: too near another");
        }
        static bool StandsBy(Spawn people, Spawn boss) => Lair.All.Any(lair => lair.People == people.mobId && lair.Boss == boss.mobId);
        // The lair test must come first, or a boss and its own people would fall under the 500 for
        // bosses. Two common packs 400 apart pass, a boss and a stranger's pack at that distance
        // don't.
        static float Between(Spawn a, Spawn b) => StandsBy(a, b) || StandsBy(b, a) ? 180
            : a.grade == QelMonsterGrade.UniqueBoss || b.grade == QelMonsterGrade.UniqueBoss ? 500 : 340;
        var settled = Monsters.All.Where(m => Cities.All.Any(c => c.id == m.City) && (m.Roams || m.Boss)).ToArray();
        foreach (var m in settled) must(packs.Any(p => p.mobId == m.id), $"{m.code}: lives nowhere");
        // Only packs up to grade Giant count towards the three; bosses are left out, as one pack
        // is enough for them.
        foreach (var m in settled.Where(m => !m.Boss))
            must(packs.Count(p => p.mobId == m.id && p.grade <= QelMonsterGrade.Giant) >= 3, $"{m.code}: too few to hunt");
    }

    static void Story(Action<bool, string> must, Ground ground)
    {
        var people = People.All(ground);
        var packs = Spawns.All(ground);
        foreach (var q in Quests.All)
        {
            // The giver decides the town. If nobody has that code the town becomes 0, and the next
            // check reports it.
            int city = people.FirstOrDefault(p => p.code == q.giverNpcCode)?.cityId ?? 0;
            must(people.Any(p => p.code == q.deliverNpcCode && p.cityId == city),
                $"{q.code}: nobody called {q.giverNpcCode} or {q.deliverNpcCode} in one town");
            // Quests of a first town belong to its people, those of other towns to everyone,
            // written as -1.
            must(q.race == (Cities.IsFirst(city) ? Cities.Get(city).race : -1), $"{q.code}: for people {q.race} in city {city}");
            // The race values must be equal, so a quest open to all can't follow one kept for a
            // single people.
            must(q.prereqQuestId == 0 || Quests.All.Any(o => o.id == q.prereqQuestId && o.race == q.race && o.minLevel <= q.minLevel),
                $"{q.code}: after {q.prereqQuestId}");
            if (q.questType == "talk") must(q.targetMobId == 0, $"{q.code}: a talk, and yet {q.targetMobId} shall be killed");
            else if (Monsters.Find(q.targetMobId) is not { } target) must(false,
                $"{q.code}: there is no monster {q.targetMobId}; {NamesFor(q.minLevel)}");
            else
            {
                must(packs.Any(p => p.mobId == target.id && LeadsTo(city, p.cityId)),
                    $"{q.code}: {target.code} lives nowhere that city {city} leads to");
                must(Math.Abs(target.level - q.minLevel) <= 5, $"{q.code}: of level {q.minLevel}, but {target.code} of {target.level}");
            }
            bool Names(string land) => q.objectiveText.Contains(land, StringComparison.OrdinalIgnoreCase);
            // A text that names no known zone passes. If it names one, the target needs a pack in
            // a zone that the text names.
            must(q.questType == "talk" || !Cities.Zones.Any(z => Names(z.name)) || packs.Any(p => p.mobId == q.targetMobId && Names(p.zoneName)),
                $"{q.code}: sends into a land where its target doesn't live");
            must(q.code.EndsWith("BOSS") == (Monsters.Find(q.targetMobId)?.Boss ?? false), $"{q.code}: boss by name or by target, not both");
            // A reward may ask for up to two levels more than the quest: one of level 24 can give
            // an item for level 26, not 27. With race -1 just items bound to no people pass.
            foreach (var r in q.itemRewards)
                must(Items.Find(r.itemId) is { } i && i.reqGender < 0 && (i.race < 0 || i.race == q.race) && i.reqLevel <= q.minLevel + 2,
                    $"{q.code}: reward {r.itemId}");
        }

        static string NamesFor(int level) => "near that level are "
            + string.Join(", ", Monsters.All.Where(m => m.Roams).OrderBy(m => Math.Abs(m.level - level)).Take(4).Select(m => $"{m.id} {m.code}"));
        // A monster's home counts if it is the town itself or a land with a gate to that town.
        bool LeadsTo(int town, int home) => home == town || Land.All.Any(land => land.City.id == home && land.Gates.Any(gate => gate.Town == town));
        // From level 1 to 39 each people needs a quest one to three levels ahead: at 39 that means
        // a quest of level 40, 41 or 42.
        foreach (var race in new[] { 0, 1 }) for (int l = 1; l < 40; l++)
            must(Quests.All.Any(q => (q.race == race || q.race < 0) && q.minLevel - l is 1 or 2 or 3),
                $"no quest to grow for at level {l} of people {race}");
        foreach (var (id, race) in new[] { (304, 0), (306, 1) })
            must(Quests.All.Any(q => q.id == id && q.race == race && q.invSlotExpansion == 10 && q.giverNpcCode.EndsWith("GROCERY")),
                $"quest {id} widens the bag");
    }

    /// <summary>A new character of each kind gets the three pieces that fit.</summary>
    static void Starters(Action<bool, string> must)
    {
        foreach (var code in new[] { "ITEM_ETC_HP_POTION_01", "ITEM_ETC_MP_POTION_01", "ITEM_ETC_SCROLL_RETURN_01" })
            must(Items.Find(code) != null, $"{code} belongs into the first bag");
        foreach (var race in new[] { 0, 1 })
        {
            must(FrontEnd.FirstItems.Any(f => Items.Find(f.id) is { slot: "weapon" } weapon && weapon.race == race),
                $"first weapon of people {race}");
            foreach (var gender in new[] { 0, 1 }) foreach (var style in new[] { 1, 2, 3 }) foreach (var slot in new[] { "chest", "legs", "feet" })
            {
                var fits = Items.All.Where(i => i.slot == slot && i.degree == 1 && i.sealTier < 1 && i.reqLevel <= 1 && i.race == race
                    && (i.reqGender < 0 || i.reqGender == gender)).ToArray();
                // The first match in catalog order is the one that must be handed out, so
                // reordering Items.All can change which id is expected in FirstItems.
                var worn = fits.FirstOrDefault(i => i.armorStyle == style);
                // Styles 1, 2, 3 pick from the list by position: style 1 means class 11 for
                // Europeans and 3 for the others, style 3 means 9 and 1.
                int cls = (Races.IsEuropean(race) ? new[] { 11, 10, 9 } : [3, 2, 1])[style - 1];
                must(worn != null && FrontEnd.FirstItems.Any(f => f.id == worn.id && f.tid[2] == cls),
                    $"first {slot} of people {race}, gender {gender}, style {style}");
            }
        }
        // The reverse direction: whatever is handed out must exist and be wearable at level 1,
        // since an unknown id gives null and fails the pattern.
        foreach (var f in FrontEnd.FirstItems) must(Items.Find(f.id) is { degree: 1, reqLevel: <= 1 }, $"first item {f.id}");
    }
}
