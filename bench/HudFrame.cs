/*
 * Measures the HUD alone, first at rest and then with a moving map. Run enters the town, waits
 * until the change of scene is over, and lets Still switch off each component outside the HUD, so
 * that the frames that follow cost little else. The monsters come after that, as their marks would
 * spoil the figures at rest.
 */
using Client;

namespace Bench;

/// <summary>The HUD of a hero who stands in the town, with nothing else running; then of one who walks among monsters.</summary>
sealed class HudFrame : ITopic
{
    public void Run(Table table)
    {
        using var host = Host.Headless();
        Screen.Set(1920, 1080);
        var (flow, _) = TownWalk.Enter(host);
        host.Until(() => !flow.IsTransitioning);
        for (int i = 0; i < 600; i++) host.Frame(1 / 60.0);

        var world = QelWorldManager.Instance;
        var hud = world.Hud.Node;
        Still(hud);
        table.Milli("unchanged HUD, one frame", 0.1, () => host.Frame(1 / 60.0), mayAllocate: false);
        table.Micro("a frame on average, with clock and countdowns", 100, 60, () => host.Frames(60), mayAllocate: true);

        var hero = world.PlayerGo;
        for (int i = 0; i < 130; i++)
        {
            var monster = new Node("Monster") { Position = hero.Position + new Vector3(i % 13 * 30 - 180, 0, i / 13 * 30 - 150) }.Add<QelMonsterAI>();
            monster.Init(new() { maxHp = 10, level = 1 }, monster.Node.Position, 0, null, 0, 10, "", null);
            // Still ran before this monster existed, so it has to be switched off here.
            monster.IsEnabled = false;
            world.ActiveMobs.Add(monster);
        }
        int step = 0;
        // The hero goes 100 steps of 2 one way and 100 back, so he moves in each frame yet stays
        // within 200 of his start.
        table.Milli("map and 130 marks moved, one frame", 0.2, () =>
        {
            hero.Position += new Vector3(step++ % 200 < 100 ? 2 : -2, 0, 0);
            host.Frame(0.1);
        }, mayAllocate: false);
    }

    /// <summary>Everything but this.</summary>
    static void Still(Node hud)
    {
        // Collects everything first and disables it afterwards, inactive nodes included, so that
        // nothing can wake up later and be measured too.
        List<Component> parts = [];
        foreach (var root in Scene.Roots) root.Collect(parts, alsoInactive: true);
        foreach (var part in parts) if (!part.Node.IsWithin(hud)) part.IsEnabled = false;
    }
}
