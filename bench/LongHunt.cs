using Client;
using GameData;

namespace Bench;

/// <summary>A night of the Auto Bot, eight hours in a minute or two: it goes on hunting, and memory stays where it is.</summary>
sealed class LongHunt : ITopic
{
    const int HalfHours = 16, Level = 20, DelicateHours = 3, FewPotions = 10;

    /// <summary>Who dies soonest, and who has the most to pay: mastery and level.</summary>
    static readonly (int Mastery, int Level)[] Delicates = [(514, 10), (515, 10), (517, 10), (258, 80), (259, 80)];

    public void Run(Table table)
    {
        Night(table);
        foreach (var (mastery, level) in Delicates) Delicate(table, mastery, level);
    }

    static void Night(Table table)
    {
        using var hunter = new Hunter(new(Fighter.Builds[0], Level), Pack);
        Console.WriteLine($"  {"hours",-6}{"memory",12}{"kills",8}{"deaths",8}{"level",8}{"gold",10}{"bag",6}");
        long settled = 0, memory = 0;
        int deaths = 0, idle = 0;
        for (int half = 1; half <= HalfHours; half++)
        {
            var hunt = hunter.HuntFor(1800, mayGrow: true);
            var hero = hunter.Hero;
            memory = GC.GetTotalMemory(forceFullCollection: true);
            if (half == HalfHours / 2) settled = memory;
            deaths += hunt.Deaths;
            if (hunt.Kills < 1) idle++;
            Console.WriteLine(
                $"  {half / 2.0,-6}{$"{memory / 1e6:0.0} MB",12}{hunt.Kills,8:0}{hunt.Deaths,8}{hero.level,8}{hero.gold,10}{hero.inventory.Count,6}");
        }
        table.Figure("memory that the second half of the night left", 2, (memory - settled) / 1e6, "MB");
        table.Figure("deaths in the night", 8, deaths, "");
        table.Figure("half hours without a kill", 0, idle, "");
    }

    /// <summary>Among ordinary monsters: the bot passes nobody by, and a giant would beat them again and again.</summary>
    static void Delicate(Table table, int mastery, int level)
    {
        using var hunter = new Hunter(new(Array.Find(Fighter.Builds, build => build.Mastery == mastery)!, level), Pack);
        int price = QelWorldDatabase.Instance.GetItem(Supplies.Usual(level).Health)!.price, deaths = 0, poor = 0;
        for (int half = 0; half < DelicateHours * 2; half++)
        {
            deaths += hunter.HuntFor(1800).Deaths;
            if (hunter.Hero.gold < FewPotions * price) poor++;
        }
        table.Figure($"deaths an hour of {mastery} at level {level}, who has {hunter.Hero.gold} gold then", 1, (double)deaths / DelicateHours, "");
        table.Figure($"half hours that end without the gold for {FewPotions} potions", 0, poor, "");
    }

    /// <summary>What a player takes along who goes to bed: some potions, and the order to buy more.</summary>
    static void Pack(QelSavedCharacter hero)
    {
        foreach (var entry in hero.inventory) entry.count = 30;
        hero.autoBuyPotions = true;
        hero.autoLootPotion = true;
        hero.autoHuntPartyRange = false;
        hero.Purse.Give(3000 - hero.gold);
    }
}
