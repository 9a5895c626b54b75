using System.Diagnostics;

namespace Engine;

/// <summary>
/// The running engine: one lives in a process at a time. A headless host has no window, no sound and a clock that the test moves;
/// everything else runs as in the game. Disposing a host destroys every object, so static references of the game read as missing.
/// </summary>
public sealed partial class Host : IDisposable
{
    internal static int Number;
    static readonly Lock Order = new();
    static Action? _closing;

    public static Host? Current { get; private set; }

    // A wait is in vain after both: loading takes minutes but few frames, and a busy machine makes all frames long.
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);
    const int PatientFrames = 3000;

    bool _disposed;

    Host()
    {
        if (Current != null) throw new InvalidOperationException("A host is running: dispose it before making another.");
        Number++;
        Current = this;
        Log.Clear();
    }

    /// <summary>A host for tests and tools. Time moves only with <see cref="Frame"/>.</summary>
    public static Host Headless()
    {
        var host = new Host();
        Clock.Source = new ManualTime(new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc));
        var random = new Random(1);
        Rng.Source = random.NextDouble;
        return host;
    }

    /// <summary>
    /// Runs one frame that takes this long. Where time is made, files arrive before it moves on: a slow machine sees the same as a fast one.
    /// </summary>
    public void Frame(double seconds = 1 / 60.0)
    {
        if (Clock.Source is ManualTime time)
        {
            Background.Finish();
            time.Advance(seconds);
        }
        Loop.RunFrame(seconds);
    }

    public void Frames(int count, double seconds = 1 / 60.0)
    {
        for (int i = 0; i < count; i++) Frame(seconds);
    }

    public void Seconds(double duration, double frame = 1 / 60.0) => Frames((int)Math.Ceiling(duration / frame - 1e-6), frame);

    /// <summary>Runs frames until something is so. Answers come from other threads, so each frame also gives them a real moment.</summary>
    /// <exception cref="TimeoutException">It isn't so after thousands of frames.</exception>
    public void Until(Func<bool> isSo, double frame = 1 / 60.0)
    {
        var waited = Stopwatch.StartNew();
        for (int frames = 0; !isSo(); frames++)
        {
            if (frames > PatientFrames && waited.Elapsed > Patience) throw new TimeoutException("What the host waits for doesn't come.");
            Frame(frame);
            Thread.Sleep(1);
        }
    }

    /// <summary>Who came last goes first: he may need those before him. Any thread may ask.</summary>
    internal static void WhenClosing(Action close)
    {
        lock (Order) _closing = close + _closing;
    }

    public void Dispose()
    {
        if (_disposed) return;
        _disposed = true;
        Scene.DestroyAll();
        _closing?.Invoke();
        _closing = null;
        Window?.Dispose();
        Number++;
        Current = null;
    }
}
