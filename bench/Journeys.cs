/*
 * Travels to and fro between two towns in an open window, timing each journey from the request
 * until teleport and transition are over and the goal is the current city. 120 frames follow each
 * arrival before memory may be read.
 */
using System.Diagnostics;
using Client;

namespace Bench;

/// <summary>Ten times to the other start town and back: how long an arrival takes, and what stays behind.</summary>
sealed class Journeys : ITopic
{
    const double Frame = 1 / 60.0;

    public void Run(Table table)
    {
        using var host = TownWalk.OpenWindow();
        var flow = TownWalk.Enter(host).Flow;
        host.Until(() => !flow.IsTransitioning);
        var world = QelWorldManager.Instance;
        double slowest = 0;
        long left = 0;
        for (int trip = 0; trip < 20; trip++)
        {
            int goal = trip % 2 == 0 ? 20 : 1;
            long start = Stopwatch.GetTimestamp();
            if (!world.TeleportToCity(goal)) throw new InvalidOperationException($"The journey to {goal} was refused.");
            host.Until(() => !world.IsTeleporting && !flow.IsTransitioning && world.CurrentCity.id == goal);
            // The first journey to each goal isn't counted.
            if (trip >= 2) slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(start).TotalSeconds);
            host.Frames(120, Frame);
            // After trip 3 this holds the whole heap, after trip 19 the growth since then: trips 4
            // to 19 are the 16 journeys.
            if (trip is 3 or 19) left = GC.GetTotalMemory(forceFullCollection: true) - left;
        }
        table.Figure("the slowest arrival", 3, slowest, "s");
        table.Figure("memory left by 16 journeys", 2, left / 1e6, "MB");
    }
}
