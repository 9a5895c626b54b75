using Client;

namespace Bench;

/// <summary>Places where much is to be seen, or much of it hidden, in the same light and weather in every run.</summary>
static class Views
{
    /// <param name="Name">For people and for files.</param>
    /// <param name="City">Whose map it is on.</param>
    /// <param name="X">East.</param>
    /// <param name="Z">North.</param>
    /// <param name="Yaw">Of the eye; 180 looks north.</param>
    public readonly record struct View(string Name, int City, float X, float Z, float Yaw);

    public static readonly View[] All =
    [
        new("Mt Roc before Samarkand", Towns.Samarkand, -2, 3029, 317),
        new("a hill before Hotan", Towns.Hotan, -112, 1098, 180),
        new("the wall of Constantinople", Towns.Constantinople, 960, 90, 180),
        new("the market of Constantinople", Towns.Constantinople, 960, 560, 180),
        new("the wall of Jangan", Towns.Jangan, 960, 90, 180),
        new("the market of Jangan", Towns.Jangan, 960, 560, 180),
    ];

    /// <summary>Those on the maps whose numbers are given: `SoftwareDriver 20 25`.</summary>
    public static View[] Asked => Bench.Asked.Of(All, view => view.City);

    /// <summary>Enters the game. Time and chance are the same in every run, and files arrive before time moves on.</summary>
    public static QelWorldManager Begin(Host host, DateTime hour)
    {
        Rng.Source = new Random(1).NextDouble;
        Clock.Source = new ManualTime(hour);
        TownWalk.Enter(host);
        return QelWorldManager.Instance;
    }

    /// <summary>Brings the hero there at noon. Whoever lives around him keeps still.</summary>
    public static void GoTo(Host host, QelWorldManager world, in View view)
    {
        ((ManualTime)Clock.Source).Utc = new DateTime(2026, 5, 1, 12, 0, 0).AddHours(-WeatherRolls.GetCityUtcOffset(view.City));
        Routines.Start(world, world.EnterCityAsync(view.City, new(view.X, 0, view.Z), view.Yaw, null, 0, null, ""));
        host.Frame();
        host.Until(() => !world.IsTeleporting);
        host.Frames(90);
        foreach (var monster in world.ActiveMobs) monster.IsEnabled = false;
    }
}
