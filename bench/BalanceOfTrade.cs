using Client;
using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>
/// What an hour's hunt brings, and what a trader gains who leads the fullest load of his level to each town of the road. The rules of the trade are
/// as they are; the prices of the goods and the gold of monsters are set so that the next town is worth about a quarter of an hour.
/// </summary>
sealed class BalanceOfTrade : ITopic
{
    const double Minutes = 15;

    static readonly int[] Levels = Asked.Of([10, 20, 40, 60, 80], level => level);
    static readonly Fighter.Build Plan = Asked.Of(Fighter.Builds, plan => plan.Mastery)[0];

    public void Run(Table table)
    {
        foreach (int level in Levels)
        {
            var loot = LootAt(level);
            double hunt = Curve.GoldAnHour(level) + loot.Sold;
            Console.WriteLine($"\n  level {level}: {hunt:N0} gold an hour by hunting, "
                + $"{Curve.GoldAnHour(level) + loot.WorkedUp:N0} with its loot worked up");
            if (level < QelJobTradeSystem.LeastLevel) continue;
            var animal = BestAnimal(level);
            int crates = QelJobTradeSystem.GetTransportItemCapacity(animal.code),
                stars = QelJobTradeSystem.GetTradeStarRating(crates), rank = level / 20;
            int price = QelJobTradeSystem.GetCitySpecialtyGoods(Towns.Jangan).Min(good => good.price);
            Console.WriteLine($"  {crates:N0} crates for {(long)crates * price:N0} ({animal.name}, {stars} stars, rank {rank})");
            foreach (int town in QelJobTradeSystem.VanTorraCityOrder[1..])
            {
                double factor = QelJobTradeSystem.GetRouteProfitMultiplier(Towns.Jangan, town, stars, rank, isStolen: false);
                double gain = (long)crates * price * (factor - 1.0);
                Console.WriteLine($"  to {QelJobTradeSystem.GetCityShortName(town),-16}{gain,12:N0} gained, "
                    + $"{60 * gain / hunt,6:0} minutes of hunting");
                if (town == Towns.Donwhang) table.Figure($"a full load to the next town, level {level}", Minutes, 60 * gain / hunt, "min");
            }
        }
    }

    /// <summary>It carries most of those whom a hero of this level may lead.</summary>
    public static QelGameItemDef BestAnimal(int level) =>
        QelWorldDatabase.Instance.Items.Where(item => QelCompanionController.IsTransportPetItem(item) && item.reqLevel <= level)
            .MaxBy(item => QelJobTradeSystem.GetTransportItemCapacity(item.code))!;

    public static LootOfAnHour LootAt(int level)
    {
        using var hunter = new Hunter(new(Plan, level));
        return LootOfAnHour.Of(level);
    }
}
