using System.Diagnostics;

namespace Content;

/// <summary>
/// Tells who waits at a terminal what is being made, how far it is and how long it still takes. A build that runs a game is quiet and swallows all
/// that its tools say, so this goes to the terminal itself.
/// </summary>
sealed class Waiting : IDisposable
{
    const int Noticed = 15;   // seconds of work; less is done before one has read a line
    const int Bar = 24;   // characters

    readonly Dictionary<Job, TimeSpan> _running = [];
    readonly Stopwatch _watch = Stopwatch.StartNew();
    readonly TextWriter? _terminal;
    readonly Timer? _timer;
    readonly double _all;
    double _done;
    string _last = "";

    public Waiting(IReadOnlyCollection<Job> jobs)
    {
        _all = jobs.Sum(job => job.Seconds);
        if (_all < Noticed || (_terminal = Open()) == null) return;
        Put("The game's towns, people, monsters and pictures are made now. This is done once: the next start is quick.\n");
        _timer = new(_ => Show(), null, 0, 1000);
    }

    static StreamWriter? Open()
    {
        try
        {
            string name = OperatingSystem.IsWindows() ? "CONOUT$" : "/dev/tty";
            return new(new FileStream(name, FileMode.Open, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            return null;   // nobody sits there
        }
    }

    public void Begin(Job job)
    {
        lock (_running) _running[job] = _watch.Elapsed;
    }

    public void End(Job job)
    {
        lock (_running)
        {
            _running.Remove(job);
            _done += job.Seconds;
        }
    }

    void Show()
    {
        lock (_running)
        {
            // What runs counts too, or nothing would move while the towns are built.
            double done = _done + _running.Sum(r => Math.Min((_watch.Elapsed - r.Value).TotalSeconds, 0.9 * r.Key.Seconds));
            string now = Say(done / _all, _watch.Elapsed, _running.MinBy(r => r.Value).Key?.Name ?? "putting it together");
            Put("\r" + now.PadRight(_last.Length));
            _last = now;
        }
    }

    void Put(string text)
    {
        try
        {
            _terminal!.Write(text);
        }
        catch (IOException) { }   // The terminal was closed: the content is made all the same.
    }

    /// <param name="part">Of all that is to be done, 0 to 1.</param>
    public static string Say(double part, TimeSpan passed, string what)
    {
        int full = (int)(part * Bar);
        double left = passed.TotalSeconds / Math.Max(part, 0.001) * (1 - part);
        string time = passed.TotalSeconds < 10 ? ""
            : left > 90 ? $"about {Math.Round(left / 60)} minutes left" : $"about {Math.Ceiling(left / 10) * 10} seconds left";
        return $"[{new string('#', full)}{new string('.', Bar - full)}] {part * 100,3:0} %  {time,-26}{what}";
    }

    public void Dispose()
    {
        if (_timer == null) return;
        using var silent = new ManualResetEvent(false);
        _timer.Dispose(silent);
        silent.WaitOne();
        Show();
        Put("\n");
        _terminal!.Dispose();
    }
}
