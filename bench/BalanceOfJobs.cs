using Client;
using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>
/// What an hour at work for a guild brings, in hours of hunting: after bandits, robbing caravans, or only waiting for thieves beside the fullest load
/// of one's level. What each of them pays is a rule of the trade; how long they last is set so that it is worth two to five hours.
/// </summary>
sealed class BalanceOfJobs : ITopic
{
    const double Seconds = 1800, Least = 2, Most = 5;   // of work for each figure; hours of hunting
    const double BanditsStay = 140;   // seconds

    static readonly int[] Levels = Asked.Levels(20, 40, 60, 80);

    /// <summary>Blade, bow, great sword and staff.</summary>
    static readonly Fighter.Build[] Plans =
        Asked.Of(Array.FindAll(Fighter.Builds, plan => plan.Mastery is 257 or 259 or 513 or 514), plan => plan.Mastery);

    static readonly (string Name, int Job, Action? Call)[] Works =
    [
        ("bandits", QelJobTradeSystem.JobHunter, () => QelWorldManager.Instance.JobTrade.TryStartHunterPatrol(out _)),
        ("robbing", QelJobTradeSystem.JobThief, () => QelWorldManager.Instance.JobTrade.TryStartThiefAmbush(out _)),
        ("waiting", QelJobTradeSystem.JobTrader, null),
    ];

    public void Run(Table table)
    {
        int far = 0, late = 0;
        double deaths = 0;
        Console.WriteLine($"\n  {"gold an hour",-14}{"hunting",12}{string.Concat(Works.Select(work => $"{work.Name,20}"))}{"a patrol lasts",18}");
        foreach (int level in Levels)
        {
            double hunt = Curve.GoldAnHour(level) + BalanceOfTrade.LootAt(level).Sold, patrol = 0;
            Console.Write($"  {"level " + level,-14}{hunt,12:N0}");
            foreach (var (_, job, call) in Works)
            {
                Work[] hours = [.. Plans.Select(plan => Measure(new(plan, level), job, call))];
                double gold = hours.Average(work => work.Gold);
                bool isFar = gold / hunt is < Least or > Most;
                if (isFar) far++;
                Console.Write($"{$"{(isFar ? "! " : "")}{gold:N0}{gold / hunt,5:0.0}",20}");
                deaths = Math.Max(deaths, hours.Average(work => work.Deaths));
                if (job == QelJobTradeSystem.JobHunter) patrol = hours.Average(work => work.Fight);
            }
            if (patrol > BanditsStay) late++;
            Console.WriteLine($"{patrol,16:0} s");
        }
        table.Figure("work worth less than two hours of hunting, or more than five", 0, far, "");
        table.Figure("levels at which bandits leave before they have fallen", 0, late, "");
        table.Figure("deaths in an hour of it, at most", 0.5, deaths, "");
    }

    static Work Measure(Fighter fighter, int job, Action? call)
    {
        using var hunter = new Hunter(fighter, hero => Equip(hero, job));
        return hunter.WorkFor(Seconds, call);
    }

    static void Equip(QelSavedCharacter hero, int job)
    {
        Hunter.PutOnSuit(hero, job);
        hero.traderLevel = hero.thiefLevel = hero.hunterLevel = hero.level / 20;
        if (job == QelJobTradeSystem.JobHunter) return;
        var animal = BalanceOfTrade.BestAnimal(hero.level);
        hero.activeTransportItemId = animal.id;
        if (job != QelJobTradeSystem.JobTrader) return;
        var good = QelJobTradeSystem.GetCitySpecialtyGoods(Towns.Jangan)[0];
        hero.tradeCargo.Add(new()
        {
            itemId = good.id, originCityId = Towns.Jangan, unitBuyPrice = good.price,
            count = QelJobTradeSystem.GetTransportItemCapacity(animal.code),
        });
    }
}
