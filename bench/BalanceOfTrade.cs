using Client;
using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>
/// What an hour brings who hunts, who works up what he has hunted, and who leads caravans with other goods each time: none of it earns more than
/// three times another, and no way is so poor that nobody goes it.
/// </summary>
sealed class BalanceOfTrade : ITopic
{
    const double MostHunts = 3;
    const double AtShops = 40;   // seconds from one road to the next: to sell, to load, and the way to the gate

    static readonly int[] Levels = Asked.Of([10, 20, 40, 60, 80], level => level);
    static readonly Fighter.Build Plan = Asked.Of(Fighter.Builds, plan => plan.Mastery)[0];

    /// <summary>To the next town, through the desert, where goods sell at an inn halfway, and to the farthest town by ship.</summary>
    static readonly (string Name, int From, int To, int Fee, int Level)[] Ways =
    [
        ByGate("to the next town", Towns.Jangan, Towns.Donwhang), ByGate("into the desert", Towns.Donwhang, Towns.Desert),
        ByGate("out of the desert", Towns.Desert, Towns.Hotan), ("by ship", Towns.Jangan, Towns.Constantinople, Cities.FerryLinks[0].fee, 0),
    ];

    static (string, int, int, int, int) ByGate(string name, int from, int to)
    {
        var link = Cities.Links.First(link => (link.srcGateId, link.dstGateId) == (from, to));
        return (name, from, to, link.fee, link.minLevel);
    }

    public void Run(Table table)
    {
        double most = 0;
        foreach (int level in Levels)
        {
            var loot = LootAt(level);
            double hunt = Curve.GoldAnHour(level) + loot.Sold, craft = Curve.GoldAnHour(level) + loot.WorkedUp;
            Console.WriteLine($"\n  level {level}: {hunt:N0} gold an hour's hunt, {craft:N0} with its loot worked up: {craft / hunt:0.0} hunts");
            if (level < QelJobTradeSystem.LeastLevel) continue;
            foreach (var way in Ways.Where(way => level >= way.Level)) foreach (bool runs in new[] { false, true })
            {
                var trip = Lead(way, level, runs);
                double hour = trip.Gold * 3600 / (trip.Seconds + AtShops);
                most = Math.Max(most, hour / hunt);
                Console.WriteLine($"  {way.Name,-18}{(runs ? "runs" : "fights"),-8}{trip.Stars} stars, {trip.Seconds,4:0} s on the road, {trip.Deaths} deaths, {trip.Gold,8:N0} gold "
                    + $"a trip, {hour,9:N0} an hour: {hour / hunt:0.0} hunts");
            }
        }
        table.Figure("hunts that the best trade is worth", MostHunts / 2, most, "");   // marked beyond twice the target
    }

    static LootOfAnHour LootAt(int level)
    {
        using var hunter = new Hunter(new(Plan, level));
        return LootOfAnHour.Of(level);
    }

    static Trip Lead((string Name, int From, int To, int Fee, int Level) way, int level, bool runs)
    {
        using var trader = new Hunter(new(Plan, level), hero => Hunter.Employ(hero, way.From, rank: 1 + level / 13));
        return trader.Lead(way.To, way.Fee, runs);
    }
}
