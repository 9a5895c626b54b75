using Client;
using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>What an hour's hunt brings, and what the game's great sums and everyday goods cost in hunting.</summary>
sealed class Prices : ITopic
{
    static readonly int[] Levels = Asked.Levels(10, 20, 40, 60, 80);

    public void Run(Table table)
    {
        using var host = Host.Headless();
        GameStart.Prepare();
        var loot = Levels.ToDictionary(level => level, LootOfAnHour.Of);
        double Hour(int level) => Curve.GoldAnHour(level) + loot[level].Sold;

        Head("gold an hour");
        Row("found", level => Curve.GoldAnHour(level), "N0");
        Row("loot as it is", level => loot[level].Sold, "N0");
        Row("loot worked up", level => loot[level].WorkedUp, "N0");
        Row("found and sold", Hour, "N0");

        Head("hours of hunting");
        foreach (var (what, gold) in Sums()) Row(what, level => gold(level) / Hour(level), "0.00");

        Head("minutes of hunting");
        foreach (var (what, gold) in Goods()) Row(what, level => 60 * gold(level) / Hour(level), "0.0");
    }

    static void Head(string title) => Console.WriteLine($"\n  {title,-44}{string.Concat(Levels.Select(level => $"{"level " + level,12}"))}");

    static void Row(string what, Func<int, double> figure, string format) =>
        Console.WriteLine($"  {what,-44}{string.Concat(Levels.Select(level => $"{figure(level).ToString(format),12}"))}");

    /// <summary>Those that are no matter of content.</summary>
    static IEnumerable<(string What, Func<int, double> Gold)> Sums()
    {
        yield return ("all gear mended, ten times", level => 10 * 15 * level);
        yield return ("joining a trade guild", level => QelJobTradeSystem.GetJobJoinFeeGold(level));
        yield return ("another name there", level => QelJobTradeSystem.GetJobAliasModifyFeeGold(level));
        yield return ("a hired guard", level => 400 * level);
        yield return ("a bandit caught", level => 1450 * level);
        yield return ("a robber of five stars' goods slain", level => 3250 * level);
        foreach (var (what, gold) in ((string, double)[])[("a gate to a town that isn't the next", 5000), ("a search for a talisman", 50_000),
            ("an academy; a gift to a trade guild", Academy.FoundingPrice), ("a guild", Guild.FoundingPrice), ("a fortress war", 1_000_000),
            ("the prize for eight talismans", 2_000_000), ("a day's taxes", 2_650_000)])
            yield return (what, _ => gold);
        for (int level = 1; level < GuildLevel.Highest; level++)
        {
            long gold = GuildLevel.Of(level).NextGold;
            yield return ($"a guild's level {level + 1}", _ => gold);
        }
        yield return ("other players' best sword of his degree", level => MarketStock.Make()
            .Where(offer => offer.classKey == "ch_weapon" && offer.typeKey == "sword" && offer.degree == Curve.Degree(level))
                .Max(offer => offer.goldPrice));
    }

    static IEnumerable<(string What, Func<int, double> Gold)> Goods()
    {
        yield return ("a plain weapon", level => Curve.GearPrice(Curve.Gear(level)));
        yield return ("a hundred potions", level => 100 * GameData.Goods.Prices[GameData.Goods.Size(level)]);
        foreach (var (what, code) in ((string, string)[])[("a return scroll", "ETC_SCROLL_RETURN_01"),
            ("half an hour at double speed", "ETC_MOVE_SPEED_UP_100"),
            ("an elixir for weapons", "ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B"), ("a wolf", "COS_P_WOLF"), ("a horse to ride", "COS_C_HORSE1"),
            ("a camel", "COS_T_CAMEL1")])
            yield return (what, _ => Items.Get("ITEM_" + code).price);
        yield return ("a lesson in stones", level => Workshop.Recipes.Where(recipe => recipe.requiresLearn && recipe.degree <= Curve.Degree(level)
            && recipe.category == "Đá Phép").Select(recipe => recipe.learnCostGold).DefaultIfEmpty().Max());
    }
}
