using Client;
using GameData;

namespace Bench;

/// <summary>
/// The great bosses: nobody of their level beats one, not even who steps aside from every great blow, and the Auto Bot, which never does, dies.
/// </summary>
sealed class GreatBosses : ITopic
{
    const double Bot = 240, Alone = 900;   // seconds

    static readonly Mob[] Kinds = Asked.Of([.. GameData.Bosses.All.Where(mob => mob.Boss)], kind => kind.level);
    static readonly Fighter.Build[] Plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);

    public void Run(Table table)
    {
        var (bots, heroes) = (new List<Duel>(), new List<Duel>());
        foreach (var kind in Kinds)
            foreach (var plan in Plans)
            {
                Fight(bots, "bot", Bot, stepsAside: false);
                Fight(heroes, "alone", Alone);

                void Fight(List<Duel> fights, string who, double longest, bool stepsAside = true)
                {
                    if (!Asked.Wants(who, "bot", "alone")) return;
                    using var hunter = Bosses.Ready(plan, kind, kind.level);
                    var fight = hunter.Meet(QelWorldDatabase.Instance.GetMob(kind.id)!, longest, stepsAside);
                    Console.WriteLine($"  {kind.name,-22}{plan.Mastery,5}  {who,-6}{(fight.IsAlive ? "lives" : "dead"),6}{fight.Seconds,6:0} s"
                        + $"{fight.Potions,5} potions, least {fight.LeastHealth:P0}, boss {fight.FoeHealth:P0}");
                    fights.Add(fight);
                }
            }
        Tell(bots, "Auto Bots of a hundred that live", 0.1, fight => fight.IsAlive ? 100 : 0, "");
        Tell(heroes, "heroes of a hundred who win alone", 0.1, fight => fight.FoeHealth <= 0 ? 100 : 0, "");

        void Tell(List<Duel> fights, string what, double target, Func<Duel, double> of, string unit)
        {
            if (fights.Count > 0) table.Figure(what, target, fights.Average(of), unit);
        }
    }
}
