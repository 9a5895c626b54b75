using Client;
using Gallery;

namespace Bench;

/// <summary>Clicks on places all over the largest town: how long the picture stands still until the hero knows his way.</summary>
sealed class Clicks : ITopic
{
    const int Town = 20, Starts = 60, Goals = 15;
    const double Frame = 1 / 60.0;
    const float Around = 250;

    public void Run(Table table)
    {
        using var host = Host.Headless();
        GameStart.Prepare();
        SampleHero.Enter(() => SampleHero.Create(QelRace.Europe, 20, Town));
        host.Until(() => SampleHero.HasArrived);
        var (world, random) = (QelWorldManager.Instance, new Random(7));
        for (int i = 0; i < 600; i++)   // until the runtime has compiled for speed what every picture needs
        {
            host.Frame(Frame);
            Thread.Sleep(10);
        }
        var times = new List<double>();
        for (int i = 0; i < Starts; i++)
        {
            var start = Anywhere(world, random);
            for (int k = 0; k < Goals; k++)
            {
                world.PlayerGo.Position = start;
                var goal = Anywhere(world, random);
                double began = OwnTime.Now;
                world.PlayerCtrl.SetMoveDestination(goal);
                times.Add(OwnTime.Now - began);
                host.Frames(5, Frame);
            }
        }
        table.Figure("a click", 3, times.Average(), "ms");
        table.Figure("the slowest of a hundred", 6, times.Order().ElementAt(times.Count * 99 / 100), "ms");
        table.Figure("the slowest", 12, times.Max(), "ms");
    }

    /// <summary>On the ground around one of the townspeople.</summary>
    static Vector3 Anywhere(QelWorldManager world, Random random)
    {
        var place = world.ActiveNpcs[random.Next(world.ActiveNpcs.Count)].Node.Position;
        place += FlatWay.At(random.NextSingle() * MathF.Tau) * (random.NextSingle() * Around);
        return world.FindSafeFlatGroundNear(place, Around, allowSafeZone: true, preferNearRefY: true);
    }
}
