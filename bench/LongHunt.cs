using Client;
using GameData;

namespace Bench;

/// <summary>
/// Nights of the Auto Bot, hours in a minute. Nobody is there to help up who falls: his night is over. The others go on hunting, and memory stays
/// where it is.
/// </summary>
sealed class LongHunt : ITopic
{
    const int HalfHours = 16, Level = 20, NightHours = 2, PayingHours = 3, FewPotions = 10;

    /// <summary>Gold at bedtime: next to none, or some that a night can eat up.</summary>
    const int Little = 3000, Much = 1_000_000;

    /// <summary>At 22 their prey keeps potions from healing. At 23, 37, 43 and 49 it comes by itself, and the quest box leads to it.</summary>
    static readonly int[] WestLevels = Asked.Levels(8, 12, 16, 22, 23, 37, 43, 49), EastLevels = Asked.Levels(49);

    /// <summary>They drink only once in fifteen seconds.</summary>
    static readonly Fighter.Build[] West = Of(race: 1);

    /// <summary>They drink whenever they need to, and pay for it.</summary>
    static readonly Fighter.Build[] East = Of(race: 0);

    /// <summary>Who has the most to pay: mastery and level.</summary>
    static readonly (int Mastery, int Level)[] Payers = [(258, 80), (259, 80)];

    static readonly string[] Parts = ["memory", "west", "east", "gold"];

    static Fighter.Build[] Of(int race) => Asked.Of([.. Fighter.Builds.Where(plan => plan.Race == race)], plan => plan.Mastery);

    public void Run(Table table)
    {
        if (Asked.Wants(Parts[0], Parts)) Night(table);
        if (Asked.Wants(Parts[1], Parts)) Westerners(table);
        if (Asked.Wants(Parts[2], Parts)) Easterners(table);
        if (Asked.Wants(Parts[3], Parts)) foreach (var (mastery, level) in Payers) Pay(table, mastery, level);
    }

    static void Night(Table table)
    {
        using var hunter = GoToBed(Fighter.Builds[0], Level);
        Console.WriteLine($"  {"hours",-6}{"memory",12}{"kills",8}{"level",8}{"gold",10}{"bag",6}");
        long settled = 0, memory = 0;
        int idle = 0;
        for (int half = 1; half <= HalfHours; half++)
        {
            var hunt = hunter.HuntFor(1800, mayGrow: true);
            var hero = hunter.Hero;
            memory = GC.GetTotalMemory(forceFullCollection: true);
            if (half == HalfHours / 2) settled = memory;
            if (hunt.Kills < 1) idle++;
            Console.WriteLine($"  {half / 2.0,-6}{$"{memory / 1e6:0.0} MB",12}{hunt.Kills,8:0}{hero.level,8}{hero.gold,10}{hero.inventory.Count,6}");
        }
        table.Figure("memory that the second half of the night left", 2, (memory - settled) / 1e6, "MB");
        table.Figure("half hours without a kill", 0, idle, "");
    }

    static void Westerners(Table table)
    {
        int early = Nights(West, WestLevels).Count(hunt => hunt.Deaths > 0);
        JudgeNights(table, West.Length * WestLevels.Length, early);
    }

    static void Easterners(Table table) =>
        table.Figure("eastern nights that end poorer than they began", 0, Nights(East, EastLevels, Much).Count(hunt => hunt.Gold < 0), "");

    /// <summary>Each of them at each level. Monsters come back in higher ranks, as everywhere.</summary>
    static List<Hunt> Nights(Fighter.Build[] plans, int[] levels, int purse = Little)
    {
        var all = new List<Hunt>();
        Console.WriteLine($"\n  {"minutes, kills, gold",-24}{string.Concat(levels.Select(level => $"{"level " + level,24}"))}");
        foreach (var plan in plans) Console.WriteLine($"  {plan.Mastery,-24}{string.Concat(levels.Select(level => Cell(plan, level)))}");
        return all;

        string Cell(Fighter.Build plan, int level)
        {
            using var hunter = GoToBed(plan, level, purse);
            var hunt = hunter.HuntFor(NightHours * 3600, mayGrow: true);
            all.Add(hunt);
            return $"{$"{(hunt.Deaths > 0 ? "! " : "")}{hunt.Seconds / 60:0}, {hunt.Kills:0}, {hunt.Gold:N0}",24}";
        }
    }

    /// <summary>Every fourth may: giants are as strong as they are.</summary>
    internal static void JudgeNights(Table table, int all, int early) =>
        table.Figure("nights of a hundred that end early", 25, 100.0 * early / Math.Max(1, all), "");

    /// <summary>Among ordinary monsters.</summary>
    static void Pay(Table table, int mastery, int level)
    {
        using var hunter = GoToBed(Array.Find(Fighter.Builds, build => build.Mastery == mastery)!, level);
        int price = QelWorldDatabase.Instance.GetItem(Supplies.Usual(level).Health)!.price, poor = 0;
        for (int half = 0; half < PayingHours * 2; half++)
        {
            bool fell = hunter.HuntFor(1800).Seconds < 1800;
            if (fell || hunter.Hero.gold < FewPotions * price) poor++;
        }
        table.Figure($"{mastery} at level {level}: half hours that end dead, or too poor for {FewPotions} potions", 0, poor, "");
    }

    /// <summary>What a player takes along who goes to bed: some potions, and the order to buy more.</summary>
    static Hunter GoToBed(Fighter.Build plan, int level, int purse = Little) => new(new(plan, level), hero =>
    {
        foreach (var entry in hero.inventory) entry.count = 30;
        hero.autoBuyPotions = true;
        hero.autoLootPotion = true;
        hero.autoHuntPartyRange = false;
        hero.Purse.Give(purse - hero.gold);
    }) { IsAlone = true };
}
