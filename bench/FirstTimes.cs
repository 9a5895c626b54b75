/*
 * Looks for hitches when something is shown or done for the first time in a running game. Run
 * enters the town, lets it settle and then triggers one event after another, each through Slowest,
 * which plays some frames and returns the longest. The order matters: whatever an earlier step has
 * already loaded is no longer new to a later one.
 */
using Client;

namespace Bench;

/// <summary>What happens for the first time must not hold up the picture.</summary>
sealed class FirstTimes : ITopic
{
    public void Run(Table table)
    {
        using var host = TownWalk.OpenWindow();
        TownWalk.Enter(host);
        var world = QelWorldManager.Instance;
        Thread.Sleep(4000);   // as long as a player needs to log in
        // The result is dropped: these 300 frames only keep the costs of arriving out of the first
        // figure.
        Slowest(300, () => { });
        // A copy of the keys, so that the loop doesn't depend on the collection staying unchanged
        // while windows open.
        foreach (string key in world.Hud.Windows.Keys.ToArray())
        {
            table.Figure($"the first look into \"{key}\"", 16, Slowest(30, () => world.Hud.ToggleWindow(key)), "ms");
            world.Hud.CloseAllModals();
        }
        table.Figure("a new level", 16, Slowest(60, () => world.Stats.AddRewards(world.Stats.CharData.maxExp, 0, 0)), "ms");
        table.Figure("a rage", 16, Slowest(60, () =>
        {
            world.Stats.AddBerserkPoints(QelPlayerStats.FullBerserk);
            world.Stats.TryActivateBerserk();
        }), "ms");
        table.Figure("monsters of a new kind, the slowest of all", 16, NewKinds(), "ms");
        world.TeleportToNearestMobCluster(selectNearest: true, showToast: false);
        Slowest(120, () => { });
        table.Figure("the first fights", 16, Slowest(1200, () => world.PlayerCtrl.SetCombatAssistActive(true)), "ms");

        double NewKinds()
        {
            double slowest = 0;
            // One mob for each bsr, since a second one with the same value would no longer be a
            // first time.
            foreach (var kind in QelWorldDatabase.Instance.Mobs.DistinctBy(mob => mob.bsr).Where(mob => mob.rarity == 0 && mob.bsr.Length > 0))
            {
                host.Until(() => QelMobGraphicsEnhancer.Prepare(kind.bsr));   // as long as the way to them takes
                slowest = Math.Max(slowest, Slowest(5, () => Company.Put(world, kind, world.PlayerGo.Position + new Vector3(0, 0, 60))));
            }
            return slowest;
        }

        double Slowest(int frames, Action begin)
        {
            double slowest = 0;
            for (int i = 0; i < frames; i++)
            {
                double start = OwnTime.Now;
                // Runs inside the timed part of the first frame, so the cost of the event itself
                // counts too.
                if (i == 0) begin();
                host.Frame(1 / 60.0);
                slowest = Math.Max(slowest, OwnTime.Now - start);
                // Refilled after the clock is read, so that long fights don't end with the hero's
                // fall.
                world.Stats.CharData.hp = world.Stats.CharData.maxHp;
            }
            return slowest;
        }
    }
}
