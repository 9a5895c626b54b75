/*
 * Visits the chosen cities one after the other with a hero of level 80: Go times the journey, two
 * seconds of play are thrown away, and RunToTheEnd records frame times on the way to the farthest
 * spawn. Memory is read after the run, so that the forced collection doesn't fall into its frame
 * times. Each city prints a line, and the figures at the end hold the worst values.
 */
using System.Diagnostics;
using Client;

namespace Bench;

/// <summary>
/// Each town and each land without one: how long the arrival takes, a run from the gate to the farthest monsters, and what is kept in memory there.
/// `Lands 60 70` goes to those alone.
/// </summary>
sealed class Lands : ITopic
{
    const double Frame = 1 / 60.0, Patience = 300;
    const int Second = 60, Strong = 80;   // the hero's level

    public void Run(Table table)
    {
        using var host = TownWalk.OpenWindow();
        var flow = TownWalk.Enter(host).Flow;
        host.Until(() => !flow.IsTransitioning);
        var world = QelWorldManager.Instance;
        world.Stats.CharData.level = Strong;
        world.Stats.ReviveFull();
        var cities = Asked.Of(QelWorldDatabase.Instance.Cities, city => city.id);
        // Already there, he would have no journey to time, so he leaves for the den first.
        if (cities[0] == world.CurrentCity) Go(host, flow, Towns.ThiefDen);
        // Each keeps its own maximum, so the three may come from different cities.
        double slowest = 0, slowestFrame = 0, mean = 0;
        Console.WriteLine($"  {"",-24}{"arrival",9}{"run",8}{"frame",10}{"1 of 100",10}{"slowest",10}{"heap",9}{"process",10}");
        foreach (var city in cities)
        {
            double arrival = Go(host, flow, city.id);
            var frames = new FrameTimes(host, world);
            frames.Play(2 * Second);
            frames.Clear();
            var (run, hasArrived) = RunToTheEnd(world, city, frames);
            double heap = GC.GetTotalMemory(forceFullCollection: true) / 1e6, process = Process.GetCurrentProcess().WorkingSet64 / 1e6;
            // An exclamation mark stands before a city whose farthest spawn he did not reach in
            // time.
            Console.WriteLine($"{(hasArrived ? "" : "!"),-2}{city.name,-24}{arrival,7:0.0} s{run,6:0} s"
                + $"{frames.Mean,7:0.0} ms{frames.SlowestOfHundred,7:0.0} ms"
                + $"{frames.Slowest,7:0.0} ms{heap,6:0} MB{process,7:0} MB");
            (slowest, mean, slowestFrame) = (
                Math.Max(slowest, arrival), Math.Max(mean, frames.Mean), Math.Max(slowestFrame, frames.SlowestOfHundred));
        }
        table.Figure("the slowest arrival", 3, slowest, "s");
        table.Figure("a frame of the dearest run", 4, mean, "ms");
        table.Figure("its slowest of a hundred", 8, slowestFrame, "ms");
    }

    static double Go(Host host, QelGameFlowManager flow, int city)
    {
        var world = QelWorldManager.Instance;
        long start = Stopwatch.GetTimestamp();
        if (!world.TeleportToCity(city)) throw new InvalidOperationException($"The journey to {city} was refused.");
        host.Until(() => !world.IsTeleporting && !flow.IsTransitioning && world.CurrentCity.id == city);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    static (double Seconds, bool HasArrived) RunToTheEnd(QelWorldManager world, QelCityDef city, FrameTimes frames)
    {
        var gate = world.PlayerGo.Position;
        // Without spawns the end is the gate itself: one second is played, the distance is 0 if he
        // stays there, and he counts as arrived.
        var end = QelWorldDatabase.Instance.GetCityMobSpawns(city.id).Select(spawn => QelWorldDatabase.Position(spawn.pos)).OfType<Vector3>()
            .OrderByDescending(place => FlatWay.Distance(place, gate)).FirstOrDefault(gate);
        double seconds = 0;
        do
        {
            if (!world.PlayerCtrl.HasActiveDestination) world.PlayerCtrl.SetMoveDestination(end);   // a blow may end a walk
            frames.Play(Second);
            // Counted in frames, 60 to a second, not by the clock.
            seconds += Second * Frame;
        }
        while (seconds < Patience && FlatWay.Distance(world.PlayerGo.Position, end) > 60);
        // At 300 seconds the run counts as not arrived, even if the last second brought him there.
        return (seconds, seconds < Patience);
    }
}
