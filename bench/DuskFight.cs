using Client;

namespace Bench;

/// <summary>The fullest picture of the game: the hero fights in the rain, at the hour of the lamps, among many, with his bag open.</summary>
sealed class DuskFight : ITopic
{
    /// <summary>The evening goes on, and what must stop in time does: while <see cref="ManualTime"/> counts, a frame takes none.</summary>
    sealed class RealTime(DateTime begin) : TimeSource
    {
        readonly MachineTime _machine = new();
        readonly double _begin = Clock.UnscaledNow;
        public override double Live => _machine.Live;
        public override DateTime UtcNow => begin.AddSeconds(Clock.UnscaledNow - _begin);
    }

    const int Round = 3000;   // frames in which the view goes round once

    public void Run(Table table)
    {
        using var host = TownWalk.OpenWindow();
        var (frames, fight) = Begin(host);
        frames.Play(7200, fight);   // two minutes for what is needed once
        Clock.Source = new RealTime(Clock.UtcNow);
        frames.Clear();
        frames.Play(Round, fight);
        table.Figure("40 monsters, 20 others, 10 pets, dusk, rain, open bag", 4, frames.Mean, "ms", frames.Bytes);
        table.Figure("the slowest frame of it", 16, frames.Slowest, "ms");
        table.Figure("allocated by a frame of it", 1, frames.Bytes / 1000.0, "KB");
    }

    /// <summary>Gathers all who take part. What is returned with them goes on in each frame.</summary>
    public static (FrameTimes Frames, Action<int> Fight) Begin(Host host)
    {
        var world = Views.Begin(host, new(2026, 1, 1, 9, 45, 0, DateTimeKind.Utc));   // evening in the first town
        world.Stats.CharData.level = 10;   // a newcomer would see the sun
        world.TeleportToNearestMobCluster(selectNearest: true, showToast: false);
        var weather = QelWeatherSystem.Instance;
        while (weather.CurrentWeather != QelWeatherKind.Rain) weather.CycleWeatherForTest();
        var frames = new FrameTimes(host, world);
        var guests = Company.Invite(world, 20);
        frames.Play(60);
        Company.BringPets(world, 10);
        foreach (var monster in world.ActiveMobs) monster.Node.SetActive(false);
        Company.Surround(world, 40);
        world.PlayerCtrl.SetCombatAssistActive(true);
        world.Hud.ToggleWindow("inv");
        return (frames, Fight);

        // The town on one side is twice as much to draw as the fields on the other: each run looks all round, wherever the fight leads the hero.
        void Fight(int frame)
        {
            world.WorldCam.YawDeg = frame * 360f / Round;
            Company.Stroll(world, guests, frame);
            Company.Provoke(world, frame);
        }
    }
}
