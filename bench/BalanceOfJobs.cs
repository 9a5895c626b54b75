using Client;
using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>
/// What an hour at work for a guild brings, in hours of hunting: after bandits, robbing caravans, or only waiting for thieves beside the fullest load
/// of one's level. What each of them pays is a rule of the trade; how long they last is set so that it is worth two to five hours.
/// Hired guards fight for who only looks on, too: how hard they strike is set so that he gets no more than by hunting.
/// </summary>
sealed class BalanceOfJobs : ITopic
{
    const double Seconds = 1800, Least = 2, Most = 5;   // of work for each figure; hours of hunting
    const double BanditsStay = 140;   // seconds
    const int Wages = 10_000_000;   // at hand for guards, who take them beforehand

    static readonly int[] Levels = Asked.Levels(20, 40, 60, 80);

    /// <summary>Blade, bow, great sword and staff.</summary>
    static readonly Fighter.Build[] Plans =
        Asked.Of(Array.FindAll(Fighter.Builds, plan => plan.Mastery is 257 or 259 or 513 or 514), plan => plan.Mastery);

    /// <param name="Call">Brings the next ones.</param>
    /// <param name="HasGuards">As many as can be hired, all the time.</param>
    /// <param name="LooksOn">He heals and strengthens himself, and strikes nobody.</param>
    sealed record Task(string Name, int Job, Action? Call = null, bool HasGuards = false, bool LooksOn = false);

    static readonly Task[] All =
    [
        new("bandits", QelJobTradeSystem.JobHunter, () => QelWorldManager.Instance.JobTrade.TryStartHunterPatrol(out _)),
        new("robbing", QelJobTradeSystem.JobThief, () => QelWorldManager.Instance.JobTrade.TryStartThiefAmbush(out _)),
        new("waiting", QelJobTradeSystem.JobTrader),
        new("beside guards", QelJobTradeSystem.JobTrader, HasGuards: true),
        new("guards alone", QelJobTradeSystem.JobTrader, HasGuards: true, LooksOn: true),
        new("one guard alone", QelJobTradeSystem.JobHunter, HasGuards: true, LooksOn: true),
    ];

    static readonly Task[] Works = Array.FindAll(All, task => Asked.Wants(task.Name, Array.ConvertAll(All, one => one.Name)));

    public void Run(Table table)
    {
        int far = 0, late = 0;
        double deaths = 0, guards = 0;
        Console.WriteLine($"\n  {"gold an hour",-14}{"hunting",12}{string.Concat(Works.Select(work => $"{work.Name,20}"))}{"a patrol lasts",18}");
        foreach (int level in Levels)
        {
            double hunt = Curve.GoldAnHour(level) + BalanceOfTrade.LootAt(level).Sold, patrol = 0;
            Console.Write($"  {"level " + level,-14}{hunt,12:N0}");
            foreach (var task in Works)
            {
                Work[] hours = [.. Plans.Select(plan => Measure(new(plan, level), task))];
                double gold = hours.Average(work => work.Gold);
                bool isFar = task.LooksOn ? gold > hunt : !task.HasGuards && gold / hunt is < Least or > Most;
                Console.Write($"{$"{(isFar ? "! " : "")}{gold:N0}{gold / hunt,5:0.0}",20}");
                if (task.LooksOn) guards = Math.Max(guards, gold / hunt);
                else if (isFar) far++;
                if (!task.LooksOn) deaths = Math.Max(deaths, hours.Average(work => work.Deaths));
                if (task.Call != null && task.Job == QelJobTradeSystem.JobHunter) patrol = hours.Average(work => work.Fight);
            }
            if (patrol > BanditsStay) late++;
            Console.WriteLine($"{patrol,16:0} s");
        }
        table.Figure("work worth less than two hours of hunting, or more than five", 0, far, "");
        table.Figure("hours of hunting that guards bring alone in one, at most", 0.5, guards, "");   // twice as many are too many
        table.Figure("levels at which bandits leave before they have fallen", 0, late, "");
        table.Figure("deaths in an hour of it, at most", 0.5, deaths, "");
    }

    static Work Measure(Fighter fighter, Task task)
    {
        using var hunter = new Hunter(fighter, hero =>
        {
            Equip(hero, task.Job);
            hero.autoHuntBuffOnly = task.LooksOn;
            hero.Purse.Give(Wages);
        });
        return hunter.WorkFor(Seconds, task.Call, task.HasGuards);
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
