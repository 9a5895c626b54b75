using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>Real hunts of every mastery beside the curve from which monsters, gear and rewards are made.</summary>
sealed class Balance : ITopic
{
    const double Minutes = 20, Tolerance = 0.25;

    static readonly int[] Levels = Asked.Levels(1, 5, 10, 20, 40, 60, 80);
    static readonly Fighter.Build[] Plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);

    Hunt[][] _hunts = [];

    public void Run(Table table)
    {
        _hunts = [.. Plans.Select(plan => Levels.Select(level => Measure(new(plan, level))).ToArray())];
        Compare(table, "seconds a kill", level => Curve.FightSeconds(level), (hunt, _) => hunt.Fighting / hunt.Kills);
        Compare(table, "minutes a level", level => Curve.Minutes(level), (hunt, i) => Curve.Kills(Levels[i]) * Minutes / hunt.Kills);

        // One hunt finds too few piles to tell: a kill is worth what it was on average for all.
        Compare(table, "gold an hour", level => Curve.GoldAnHour(level),
            (hunt, i) => hunt.Kills * 60 / Minutes * _hunts.Sum(all => all[i].Gold) / _hunts.Sum(all => all[i].Kills));
        Compare(table, "gold for potions a kill, at most", level => Curve.PotionGold(level), (hunt, _) => hunt.Spent / hunt.Kills, isMost: true);
        Compare(table, "deaths an hour, at most", _ => 60 / Minutes, (hunt, _) => hunt.Deaths * 60 / Minutes, isMost: true);
    }

    static Hunt Measure(Fighter fighter)
    {
        using var hunter = new Hunter(fighter);
        return hunter.HuntFor(Minutes * 60);
    }

    /// <summary>Masteries by levels, below the curve. An exclamation mark stands where one is too far from it.</summary>
    void Compare(Table table, string name, Func<int, double> planned, Func<Hunt, int, double> measured, bool isMost = false)
    {
        int far = 0;
        Console.WriteLine($"\n  {name,-24}{string.Concat(Levels.Select(level => $"{"level " + level,12}"))}\n"
            + $"  {"curve",-24}{string.Concat(Levels.Select(level => $"{planned(level),12:0.##}"))}");
        foreach (var (row, plan) in Plans.Index())
            Console.WriteLine($"  {plan.Mastery,-24}{string.Concat(Levels.Select((_, i) => Cell(row, i)))}");
        table.Figure(name + ": far from the curve", 0, far, "");

        string Cell(int row, int i)
        {
            double curve = planned(Levels[i]), value = measured(_hunts[row][i], i), off = (value - curve) / curve;
            bool isFar = off > Tolerance || !isMost && off < -Tolerance;
            if (isFar) far++;
            return $"{$"{(isFar ? "! " : "")}{value:0.##}",12}";
        }
    }
}
