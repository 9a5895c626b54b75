using System.Diagnostics;
using Client;

namespace Bench;

/// <summary>
/// The real game from the characters into the first town, and a minute's walk through it and out to its monsters. With GALLIUM_NOOP=1 it is our
/// own cost.
/// </summary>
sealed class TownWalk : ITopic
{
    const double Frame = 1 / 60.0;

    public void Run(Table table)
    {
        using var host = OpenWindow();
        double seconds = Enter(host).Seconds;
        table.Figure("into the town", 3, seconds, "s");

        var world = QelWorldManager.Instance;
        var frames = new FrameTimes(host, world);
        Walk(frames, 15);   // what is needed once
        frames.Clear();
        Walk(frames, 30);
        if (world.TeleportToNearestMobCluster(selectNearest: true, showToast: false)) Walk(frames, 15);
        Console.WriteLine($"  {world.ActiveNpcs.Count} people, {world.ActiveMobs.Count} monsters");
        table.Figure("a frame of the walk", 4, frames.Mean, "ms", frames.Bytes);
        table.Figure("the slowest of a hundred", 8, frames.SlowestOfHundred, "ms");
        table.Figure("the slowest", 16, frames.Slowest, "ms");
        table.Figure("held up by the garbage collector, a minute", 20, frames.Paused, "ms");

        var monsters = Company.Surround(world, 40);
        double cost = frames.CostOf(isThere => Show(monsters, isThere), frame => Company.Provoke(world, frame));
        table.Figure("40 monsters who fight", 1.5, cost, "ms", frames.Bytes);

        Show(world.ActiveMobs.Select(monster => monster.Node), false);
        var guests = Company.Invite(world, 40);
        frames.Play(100);   // one is dressed a frame
        var pets = Company.BringPets(world, 20);
        frames.Play(600, frame => Company.Stroll(world, guests, frame));   // what is needed once
        cost = frames.CostOf(ShowGuests, frame => Company.Stroll(world, guests, frame));
        table.Figure("40 other players, 20 pets", 1, cost, "ms", frames.Bytes);

        void ShowGuests(bool areThere)
        {
            Company.Move(world, guests, areThere);
            Show(pets, areThere);
        }
    }

    public static Host OpenWindow()
    {
        bool hasScreen = !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") != null;
        if (!hasScreen) SDL.SDL3.SDL_SetHint(SDL.SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen");
        return Host.Windowed("bench", size: (1280, 720));
    }

    /// <summary>A new character in the first town, and how long the way from its choice took.</summary>
    public static (QelGameFlowManager Flow, double Seconds) Enter(Host host)
    {
        GameStart.Prepare();
        var flow = new Node("GameFlow").Add<QelGameFlowManager>();
        host.Until(() => flow.State != QelFlowState.PreLogo);
        var character = new QelSavedCharacter { characterName = "Bench", cityId = 1, charRefId = QelDatabase.Instance.GetCreateChars(0, 0)[0].id };
        QelSaveProfileStore.AddCharacter(character);
        flow.GoToCharSelect(playIntroSpline: false);
        host.Until(() => !flow.IsTransitioning);
        long start = Stopwatch.GetTimestamp();
        flow.GoToLoadingToWorld(character);
        host.Until(() => QelWorldManager.Instance is var world && world && world.Hud.World);
        return (flow, Stopwatch.GetElapsedTime(start).TotalSeconds);
    }

    static void Show(IEnumerable<Node> nodes, bool areThere)
    {
        foreach (var node in nodes) node.SetActive(areThere);
    }

    /// <summary>Ahead, and every few seconds in another direction.</summary>
    static void Walk(FrameTimes frames, double seconds)
    {
        Key[] ways = [Key.W, Key.D, Key.W, Key.A, Key.S];
        int step = 0;
        frames.Play((int)(seconds / Frame), _ =>
        {
            if (step++ % 240 != 0) return;
            int turn = step / 240 % ways.Length;
            Input.Report(new(InputKind.KeyUp, ways[(turn + ways.Length - 1) % ways.Length]));
            Input.Report(new(InputKind.KeyDown, ways[turn]));
        });
        foreach (var key in ways) Input.Report(new(InputKind.KeyUp, key));
    }
}
