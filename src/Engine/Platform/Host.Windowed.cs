using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Engine;

// The host of the real program: a window, the machine's clock, a steady pace.
public sealed partial class Host
{
    const double PausedFrame = 1 / 20.0;

    /// <summary>The window of a windowed host.</summary>
    public Window? Window { get; private set; }

    /// <summary>Pictures a second that the loop aims at; 0 = as many as it can.</summary>
    public double TargetRate = 60;

    /// <summary>Opens the window. The game then makes its first objects and calls <see cref="Run"/>.</summary>
    /// <param name="title">What stands on the window's bar.</param>
    /// <param name="dataFolder">Where the program may write; null = a folder that goes with the host.</param>
    /// <param name="size">Null = as it was left.</param>
    public static Host Windowed(string title, string? dataFolder = null, (int Width, int Height)? size = null)
    {
        var host = new Host();
        if (dataFolder != null) DataFiles.Use(dataFolder);
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        var window = host.Window = new Window(title, size);
        Loop.On(Phase.Input, window.ReadEvents);
        _ = new Painter(window.Gl);
        Screenshot.Follow(window.Gl);
        Loop.On(Phase.Draw, window.Swap, order: 1000);
        Mixer.Current.OpenDevice();
        return host;
    }

    /// <summary>Runs frames until the program is to end, then gives it its last chance to save.</summary>
    public void Run()
    {
        // Whoever ends the program from outside, at the end of a session or in a terminal, must not cost the player his last steps.
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitGently);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitGently);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitGently);
        long last = Stopwatch.GetTimestamp();
        while (!App.QuitAsked)
        {
            WaitUntilDue(last);
            long now = Stopwatch.GetTimestamp();
            double seconds = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
            last = now;
            Loop.RunFrame(seconds);
        }
        SaveForGood();
    }

    internal static void SaveForGood()
    {
        App.RaiseQuitting();
        Preferences.Save();   // the window's own among them
    }

    static void QuitGently(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Loop.Post(App.Quit);
    }

    /// <summary>Sleeps most of the time left and spins the rest: the system wakes a thread up to a millisecond late.</summary>
    void WaitUntilDue(long last)
    {
        double length = App.IsPaused ? PausedFrame : TargetRate > 0 ? 1 / TargetRate : 0;
        while (true)
        {
            double left = length - Stopwatch.GetElapsedTime(last).TotalSeconds;
            if (left <= 0) return;
            if (left > 0.002) Thread.Sleep((int)((left - 0.0015) * 1000) is > 0 and var ms ? ms : 1);
            else Thread.SpinWait(20);
        }
    }
}
