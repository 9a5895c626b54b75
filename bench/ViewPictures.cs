using Client;

namespace Bench;

/// <summary>
/// Saves what a player sees at the <see cref="Views"/> in all four qualities: standing, right after a turn, a moment later with the eye lowered, and
/// walking on. Two builds show the same moments, so their pictures can be compared one by one.
/// </summary>
sealed class ViewPictures : ITopic
{
    const double Step = 0.05;   // seconds

    readonly string _folder = Path.Combine(AppContext.BaseDirectory, "views");

    public void Run(Table table)
    {
        using (var host = TownWalk.OpenWindow())
        {
            var world = Views.Begin(host, new(2026, 5, 1));
            world.Hud.HudRoot.SetActive(false);
            foreach (var view in Views.Asked)
            {
                Views.GoTo(host, world, view);
                var place = world.PlayerGo.Position;
                for (int quality = 0; quality < 4; quality++)
                {
                    GraphicsQuality.Apply(quality);
                    world.PlayerGo.Position = place;
                    world.WorldCam.ResetView();
                    world.WorldCam.YawDeg = view.Yaw;
                    world.WorldCam.SnapNow();
                    host.Frames(8, Step);
                    Save(host, view.Name, quality, "1 standing");
                    world.WorldCam.YawDeg = view.Yaw + 70;
                    world.WorldCam.SnapNow();
                    Save(host, view.Name, quality, "2 just turned");
                    world.WorldCam.PitchDeg = 0;
                    host.Frames(8, Step);
                    Save(host, view.Name, quality, "3 turned");
                    Input.Report(new(InputKind.KeyDown, Key.W));
                    host.Frames(16, Step);
                    Save(host, view.Name, quality, "4 walking");
                    Input.Report(new(InputKind.KeyUp, Key.W));
                }
            }
        }
        using (var host = TownWalk.OpenWindow())
        {
            var (frames, fight) = DuskFight.Begin(host);
            for (int quality = 0; quality < 4; quality++)
            {
                GraphicsQuality.Apply(quality);
                frames.Play(20, fight);
                Save(host, "the fullest fight", quality, "");
            }
        }
        Console.WriteLine($"  {_folder}");
    }

    void Save(Host host, string view, int quality, string moment)
    {
        Screenshot.Save(Path.Combine(_folder, $"{view} q{quality} {moment}".TrimEnd() + ".png"));
        host.Frame(Step);
    }
}
