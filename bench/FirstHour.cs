using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>
/// The way of a new hero through his first levels with nothing but the gold that he finds: whether it pays for potions and for the best plain gear,
/// the weapon first, and how often he falls.
/// </summary>
sealed class FirstHour : ITopic
{
    const int Last = 10, Given = 40;   // level; potions that a new hero has
    const double Minutes = 10;

    static readonly Fighter.Build[] Plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);

    public void Run(Table table)
    {
        int[] levels = [.. Enumerable.Range(1, Last)];
        var hunts = Plans.ToDictionary(plan => plan, plan => levels.Select(level => Measure(new(plan, level))).ToArray());
        double late = 0, deaths = 0, minutes = 0;
        Console.WriteLine($"\n  {"gold, gear missing",-20}{string.Concat(levels.Select(level => $"{"level " + level,14}"))}");
        foreach (var plan in Plans)
        {
            Console.Write($"  {plan.Mastery,-20}");
            double purse = 0, potions = Given;
            var worn = new Fighter(plan, 1).Worn.ToHashSet();
            foreach (int level in levels)
            {
                var best = new Fighter(plan, level).Worn;
                foreach (var item in best.Where(item => !worn.Contains(item)).OrderByDescending(item => item.slot == "weapon"))
                {
                    if (item.price > purse) continue;
                    purse -= item.price;
                    worn.Add(item);
                }
                if (!worn.Contains(best[0])) late++;

                // One hunt finds too few piles to tell
                double pile = hunts.Values.Sum(all => all[level - 1].Gold) / hunts.Values.Sum(all => all[level - 1].Kills);
                var hunt = hunts[plan][level - 1];
                double share = Curve.Kills(level) / hunt.Kills, drunk = share * hunt.Potions;
                purse += Curve.Kills(level) * pile - Math.Max(0, drunk - potions) * hunt.Spent / Math.Max(1, hunt.Potions);
                potions = Math.Max(0, potions - drunk);
                deaths += share * hunt.Deaths;
                minutes += share * Minutes;
                Console.Write($"{$"{purse:N0}, {best.Count(item => !worn.Contains(item))}",14}");
            }
            Console.WriteLine();
        }
        table.Figure($"minutes to level {Last + 1}", 60, minutes / Plans.Length, "min");
        table.Figure("levels begun without the best weapon", 0.1, late, "");
        table.Figure("deaths of a hero on this way", 1, deaths / Plans.Length, "");
    }

    static Hunt Measure(Fighter fighter)
    {
        using var hunter = new Hunter(fighter);
        return hunter.HuntFor(Minutes * 60);
    }
}
