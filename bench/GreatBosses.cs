using Client;
using GameData;

namespace Bench;

/// <summary>
/// The seven great bosses, each for one hero: well equipped, with rage, potions and all that he has learned he wins in five to twelve minutes.
/// Plainly equipped and without care he loses, ten levels above he is safe.
/// </summary>
sealed class GreatBosses : ITopic
{
    const double Longest = 900;   // seconds
    const int Above = 10;

    static readonly Mob[] Kinds = Asked.Of([.. Bosses.All.Where(mob => mob.Boss)], kind => kind.level);
    static readonly Fighter.Build[] Plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);

    public void Run(Table table)
    {
        string[] ways = ["good", "plain", "above"];
        foreach (string way in ways)
        {
            if (!Asked.Wants(way, ways)) continue;
            Console.WriteLine($"\n  {way,-8}{string.Concat(Kinds.Select(kind => $"{kind.level + " " + kind.code.Split('_')[2],26}"))}");
            var fights = new List<Duel>();
            foreach (var plan in Plans)
            {
                Console.Write($"  {plan.Mastery,-8}");
                foreach (var kind in Kinds)
                {
                    int level = way == "above" ? kind.level + Above : kind.level;
                    if (level > GameData.Curve.MaxLevel) continue;
                    using var hunter = Chiefs.Ready(plan, kind, level, isCareful: way != "plain");
                    var fight = hunter.Meet(QelWorldDatabase.Instance.GetMob(kind.id)!, Longest);
                    fights.Add(fight);
                    Console.Write($"{Tell(fight),26}");
                }
                Console.WriteLine();
            }
            if (fights.Count > 0) Judge(table, way, fights);
        }
    }

    /// <summary>What the hero or, after his fall, the boss had left.</summary>
    static string Tell(Duel fight) => $"{(fight.FoeHealth <= 0 ? "won" : fight.IsAlive ? "open" : "lost")} {fight.Seconds:0} s "
        + $"{(fight.FoeHealth <= 0 ? fight.LeastHealth : fight.FoeHealth):0%} ({fight.Strongest:0%})";

    static void Judge(Table table, string way, List<Duel> fights)
    {
        double won = 100.0 * fights.Count(fight => fight.FoeHealth <= 0) / fights.Count;
        if (way == "plain")
        {
            table.Figure("heroes of a hundred who win plainly equipped and without care", 0.1, won, "");
            return;
        }
        table.Figure($"heroes of a hundred who lose, {way}", 0.1, 100 - won, "");
        if (way != "good") return;
        table.Figure("minutes of a fight", 8.5, fights.Average(fight => fight.Seconds) / 60, "min");
        table.Figure("fights shorter than five minutes, or longer than twelve", 0.1, fights.Count(fight => fight.Seconds is < 300 or > 720), "");
        table.Figure("fights with a blow that takes more than a third of a life", 0.1, fights.Count(fight => fight.Strongest > 1f / 3), "");
    }
}
