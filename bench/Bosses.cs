/*
 * Lets each chosen mastery fight each chosen boss once and reports the average length of a fight
 * and the share of heroes lost. Run goes through Fight, which has Ready build a hero of the boss's
 * own level, in better gear and at the boss's home, before Hunter.Meet plays the duel. All fights
 * end before the first row is printed.
 */
using Client;
using GameData;

namespace Bench;

/// <summary>
/// A well-equipped hero alone against a boss of the stories of his level: it can be beaten, takes some five minutes and frightens him.
/// </summary>
sealed class Bosses : ITopic
{
    const double Longest = 600;
    const int Seal = 1, Plus = 4;

    static readonly int[] Kinds = Asked.Of([5872, 5874, 5875, 5876], kind => Monsters.Find(kind)!.level);
    static readonly Fighter.Build[] Plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);

    public void Run(Table table)
    {
        var fights = Plans.Select(plan => Kinds.Select(kind => Fight(plan, Monsters.Find(kind)!)).ToArray()).ToArray();
        Console.WriteLine($"\n  {"",-8}{string.Concat(Kinds.Select(kind => $"{"level " + Monsters.Find(kind)!.level,34}"))}");
        foreach (var (row, plan) in Plans.Index()) Console.WriteLine($"  {plan.Mastery,-8}{string.Concat(fights[row].Select(Tell))}");
        var all = fights.SelectMany(row => row).ToArray();
        table.Figure("seconds a boss", 300, all.Average(fight => fight.Seconds), "");
        table.Figure("heroes lost in a hundred", 20, 100.0 * all.Count(fight => !fight.IsAlive) / all.Length, "");
    }

    /// <summary>
    /// The mark of a lost fight is joined on before padding, so the column stays 34 wide like its
    /// heading.
    /// </summary>
    static string Tell(Duel fight) =>
        $"{(fight.IsAlive ? "" : "! ") + $"{fight.Seconds:0} s, {fight.Potions} potions, health {fight.LeastHealth:0%}",34}";

    static Duel Fight(Fighter.Build plan, Mob boss)
    {
        using var hunter = Ready(plan, boss, boss.level);
        return hunter.Meet(QelWorldDatabase.Instance.GetMob(boss.id)!, Longest);
    }

    /// <summary>
    /// The hero is changed in the callback that Hunter takes; whoever calls this has to dispose of
    /// the hunter.
    /// </summary>
    internal static Hunter Ready(Fighter.Build plan, Mob boss, int level) => new(new(plan, level), hero =>
    {
        EquipWell(hero);
        GoToItsHome(hero, boss);
    });

    static void GoToItsHome(QelSavedCharacter hero, Mob boss)
    {
        // The first spawn in the order of the cities counts; a boss without any makes First throw.
        var home = QelWorldDatabase.Instance.Cities.SelectMany(city => QelWorldDatabase.Instance.GetCityMobSpawns(city.id))
            .First(spawn => spawn.mobId == boss.id);
        hero.cityId = home.cityId;
        hero.posX = home.pos[0];
        hero.posY = home.pos[1];
        hero.posZ = home.pos[2];
    }

    /// <summary>The first seal of what he wears, strengthened a few times.</summary>
    static void EquipWell(QelSavedCharacter hero)
    {
        foreach (string slot in EquipSlot.All)
        {
            // An empty slot, or an id that no item has, is passed over and gets no strengthening
            // either.
            if (Items.All.FirstOrDefault(item => item.id == WornItems.IdAt(hero, slot)) is not { } plain) continue;
            var better = Items.All.Where(item => item.slot == plain.slot && item.race == plain.race && item.typeId4 == plain.typeId4
                && item.armorStyle == plain.armorStyle && item.reqGender == plain.reqGender && item.reqLevel <= hero.level && item.sealTier == Seal);
            // IdAt gives a reference, so this changes the hero himself. With pieces for levels 52,
            // 60 and 68, a hero of level 60 gets the second; when nothing fits, he keeps the plain
            // one.
            WornItems.IdAt(hero, slot) = (better.MaxBy(item => item.reqLevel) ?? plain).id;
            hero.equippedMeta.Add(new() { slotKey = slot, optLevel = Plus });
        }
    }
}
