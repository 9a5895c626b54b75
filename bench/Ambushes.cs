using Client;
using GameData;

namespace Bench;

/// <summary>
/// A lone trader in shop gear, led by the Auto Bot, and the thieves whom his goods call. The greatest caravans need escorts or luck.
/// </summary>
sealed class Ambushes : ITopic
{
    const double Longest = 140;

    static readonly int[] Levels = [30, 75];

    public void Run(Table table)
    {
        Compare(table, stars: 3, mostLost: 5);
        Compare(table, stars: 5, mostLost: 40);
    }

    static void Compare(Table table, int stars, double mostLost)
    {
        int lost = 0;
        string[] rows = [.. Fighter.Builds.Select(plan => $"  {plan.Mastery,-10}{string.Concat(Levels.Select(level => Fight(new(plan, level))))}")];
        Console.WriteLine($"\n  {stars + " stars",-10}{string.Concat(Levels.Select(level => $"{"level " + level,38}"))}\n{string.Join('\n', rows)}");
        table.Figure($"{stars} stars: traders lost in a hundred", mostLost, 100.0 * lost / (rows.Length * Levels.Length), "");

        string Fight(Fighter fighter)
        {
            using var hunter = new Hunter(fighter, hero => Hunter.PutOnSuit(hero, QelJobTradeSystem.JobTrader));
            var (isAlive, seconds, potions, leastHealth) = hunter.Meet(stars, Longest);
            if (!isAlive) lost++;
            return $"{(isAlive ? "" : "! ") + $"{seconds:0} s, {potions} potions, health {leastHealth:0%}",38}";
        }
    }
}
