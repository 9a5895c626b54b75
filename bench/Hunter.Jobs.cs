using Client;

namespace Bench;

/// <summary>What an hour in the suit of a guild brings, how often he falls meanwhile, and the seconds of a fight until nobody is left.</summary>
record Work(double Gold, double Deaths, double Fight);

// At work for a guild, where no monsters are.
sealed partial class Hunter
{
    const double WayToTheDen = 60;   // seconds: the scroll is read, the goods are sold, and he walks out again

    public static void PutOnSuit(QelSavedCharacter hero, int job)
    {
        hero.jobType = job;
        hero.jobSuitId = QelWorldDatabase.Instance.GetItemByCode(QelJobTradeSystem.GetStarterSuitCode(hero.race, hero.gender, job))!.id;
    }

    /// <param name="seconds">In the world.</param>
    /// <param name="call">Brings the next ones once nobody is left. Who waits for them calls nobody.</param>
    /// <param name="hasGuards">He hires as many as come along, and others when their time is over.</param>
    public Work WorkFor(double seconds, Action? call, bool hasGuards = false)
    {
        double began = Clock.Now;
        long gold = Hero.gold;
        int fights = 0;
        bool wasAlone = true;
        var hunt = HuntFor(seconds, look: () =>
        {
            bool isAlone = true;
            foreach (var other in World.ActiveMobs)
                if (!other || other.IsDead || other.IsAlliedJobNpc) continue;
                else if (other.JobNpcRole == JobRole.None) other.Node.SetActive(false);
                else isAlone = false;
            if (wasAlone && !isAlone) fights++;
            wasAlone = isAlone;
            if (hasGuards) World.JobTrade.TryHireAlliedHunterEscort(out _);
            if (!isAlone || World.Stats.IsDead) return;
            if (!QelJobTradeSystem.CanLoadMore(Hero)) SellAtDen();
            call?.Invoke();
        });
        SellAtDen();
        double hours = (Clock.Now - began) / 3600;
        return new((Hero.gold - gold) / hours, hunt.Deaths / hours, hunt.Fighting / Math.Max(1, fights));
    }

    void SellAtDen()
    {
        if (QelJobTradeSystem.GetTotalCargoUnits(Hero, stolenFilter: true) == 0) return;
        Hero.Purse.Give(World.JobTrade.WorthOfCargo(Hero, atThiefDen: true).Gold);
        Hero.tradeCargo.RemoveAll(line => line.isStolen);
        _host.Seconds(WayToTheDen, Frame);
    }
}
