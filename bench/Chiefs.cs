/*
 * Sends each chosen mastery against each chosen foe and checks how long the fights last, whether
 * potions were needed and who died. Fight has Ready prepare a hero at the foe's home and then
 * hands the foe and its grade to Hunter.Meet. Results are split by grade, because the rule of two
 * to five minutes holds for unique bosses alone, while the others have only an upper limit. Arenas
 * uses Ready as well, with a level of its own.
 */
using Client;
using GameData;

namespace Bench;

/// <summary>
/// A well-equipped hero against a chief of his level: he wins in two to five minutes, and not without potions. So long or shorter lasts a fight with
/// a giant, a champion of a party's pack or a captain.
/// </summary>
sealed class Chiefs : ITopic
{
    const double Longest = 600;
    const int Seal = 1, Plus = 4, FullRage = 500, Pills = 1000;

    static readonly (int Kind, int Grade)[] Foes = Asked.Of<(int Kind, int Grade)>([
        (5872, QelMonsterGrade.UniqueBoss), (14936, QelMonsterGrade.UniqueBoss), (5874, QelMonsterGrade.UniqueBoss),
        (5875, QelMonsterGrade.UniqueBoss), (5876, QelMonsterGrade.UniqueBoss), (1305, QelMonsterGrade.Giant),
        (1308, QelMonsterGrade.PartyChampion), (1394, QelMonsterGrade.SubBoss),
    ], foe => Monsters.Find(foe.Kind)!.level);
    static readonly Fighter.Build[] Plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);

    public void Run(Table table)
    {
        // Seven characters are cut from the front of the code, so a foe added to the list needs a
        // code at least that long.
        var names = Foes.Select(foe => Monsters.Find(foe.Kind)!).Select(foe => $"{$"{foe.level} {foe.code[7..]}",30}");
        Console.WriteLine($"\n  {"",-8}{string.Concat(names)}");
        var (chiefs, others) = (new List<Duel>(), new List<Duel>());
        foreach (var plan in Plans)
        {
            Console.Write($"  {plan.Mastery,-8}");
            foreach (var (kind, grade) in Foes)
            {
                // Each foe meets a new hunter, so no wounds or spent potions carry over to the
                // next fight.
                var fight = Fight(plan, Monsters.Find(kind)!, grade);
                (grade == QelMonsterGrade.UniqueBoss ? chiefs : others).Add(fight);
                Console.Write(Tell(fight));
            }
            Console.WriteLine();
        }
        // Numbers on the command line may leave only one of the two groups. Without this check an
        // empty one would pass as good, and Max further down would throw.
        if (chiefs.Count > 0)
        {
            // Exactly 120 and 300 seconds still pass. The figure is a whole count, so a limit of
            // 0.1 allows none at all. Fights that the hero lost are counted here too.
            table.Figure("chiefs who fall sooner than in two minutes, or later than in five", 0.1,
                chiefs.Count(fight => fight.Seconds is < 120 or > 300), "");
            table.Figure("chiefs who fall without a potion", 0.1, chiefs.Count(fight => fight.Potions == 0), "");
        }
        table.Figure("heroes who lose", 0.1, chiefs.Concat(others).Count(fight => !fight.IsAlive), "");
        if (others.Count > 0) table.Figure("seconds of the longest fight with another rank", 300, others.Max(fight => fight.Seconds), "s");
    }

    static string Tell(Duel fight) =>
        $"{(fight.IsAlive ? "" : "! ") + $"{fight.Seconds:0} s, {fight.Potions} potions, {fight.LeastHealth:0%} ({fight.Strongest:0%})",30}";

    static Duel Fight(Fighter.Build plan, Mob foe, int grade)
    {
        using var hunter = Ready(plan, foe, foe.level);
        return hunter.Meet(QelWorldDatabase.Instance.GetMob(foe.id)!, Longest, grade);
    }

    /// <param name="isCareful">
    /// Well equipped, with potions, pills and a full gauge. Else he comes as he was, and does nothing but strike with whatever skills he has.
    /// </param>
    internal static Hunter Ready(Fighter.Build plan, Mob boss, int level, bool isCareful = true) => new(new(plan, level), hero =>
    {
        // Both kinds of hero keep the level asked for and start at the boss; only gear, supplies
        // and the use of buffs and rage differ.
        if (isCareful)
        {
            EquipWell(hero);
            hero.berserkPoints = FullRage;
            // The pill is the usual one for the hero's level, not the boss's; the two differ when
            // a caller passes another level.
            hero.inventory.Add(new() { itemId = Supplies.Usual(level).Pill, count = Pills });
        }
        else
        {
            // Clearing the whole bag takes away whatever the hero was given to heal himself with.
            hero.inventory.Clear();
            hero.autoHuntAutoBerserk = hero.autoHuntUseBuffs = false;
        }
        GoToItsHome(hero, boss);
    });

    static void GoToItsHome(QelSavedCharacter hero, Mob boss)
    {
        var home = QelWorldDatabase.Instance.Cities.SelectMany(city => QelWorldDatabase.Instance.GetCityMobSpawns(city.id))
            .First(spawn => spawn.mobId == boss.id);
        // Only the main place of the spawn is used. A boss may have others in altPositions, which
        // Arenas goes through by itself.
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
            if (Items.All.FirstOrDefault(item => item.id == WornItems.IdAt(hero, slot)) is not { } plain) continue;
            // Race, type, armor style and gender must match the worn piece, so the mastery keeps
            // its kind of weapon and armor. Only the level may rise, up to the hero's own.
            var better = Items.All.Where(item => item.slot == plain.slot && item.race == plain.race && item.typeId4 == plain.typeId4
                && item.armorStyle == plain.armorStyle && item.reqGender == plain.reqGender && item.reqLevel <= hero.level && item.sealTier == Seal);
            WornItems.IdAt(hero, slot) = (better.MaxBy(item => item.reqLevel) ?? plain).id;
            // Added even when no sealed piece was found, so the plain one is strengthened by 4 as
            // well.
            hero.equippedMeta.Add(new() { slotKey = slot, optLevel = Plus });
        }
    }
}
