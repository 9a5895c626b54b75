using System.Diagnostics;

namespace Content;

/// <summary>
/// Tells who waits at a terminal what is being made, how far it is and how long it still takes. A build that runs a game is quiet and swallows all
/// that its tools say, so this goes to the terminal itself. Whatever happens to that or to this, the content is made all the same.
/// </summary>
sealed class Waiting : IDisposable
{
    const int Noticed = 15;   // seconds of work; less is done before one has read a line
    const int Bar = 24;   // characters

    readonly Dictionary<Job, TimeSpan> _running = [];
    readonly Stopwatch _watch = Stopwatch.StartNew();
    readonly object _pen = new();
    readonly TextWriter? _terminal;
    readonly Timer? _timer;
    readonly double _all;
    double _done;
    bool _begun;

    /// <param name="terminal">Opens it.</param>
    public Waiting(IReadOnlyCollection<Job> jobs, Func<TextWriter> terminal)
    {
        _all = jobs.Sum(job => job.Seconds);
        if (_all < Noticed) return;
        try
        {
            _terminal = terminal();
        }
        catch (Exception)
        {
            return;   // nobody sits there
        }
        _timer = new(_ => Show(""), null, 0, 1000);
    }

    public static TextWriter OpenTerminal() =>
        new StreamWriter(new FileStream(OperatingSystem.IsWindows() ? "CONOUT$" : "/dev/tty", FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            AutoFlush = true,
        };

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

    void Show(string end)
    {
        if (!Monitor.TryEnter(_pen)) return;   // the terminal is halted: it takes the last line when it goes on
        try
        {
            if (!_begun) _terminal!.Write("Towns, people, monsters and pictures are made now. The next start is quick.\n");
            _begun = true;
            _terminal!.Write(OverTheLast(Now()) + end);
        }
        catch (Exception) { }   // the terminal was closed
        finally
        {
            Monitor.Exit(_pen);
        }
    }

    string Now()
    {
        lock (_running)
        {
            // What runs counts too, or nothing would move while the towns are built.
            double done = _done + _running.Sum(r => Math.Min((_watch.Elapsed - r.Value).TotalSeconds, 0.9 * r.Key.Seconds));
            // Nothing runs before the first job and after the last one.
            return Say(done / _all, _watch.Elapsed, _running.OrderBy(r => r.Value).Select(r => r.Key.Name).FirstOrDefault("putting it together"));
        }
    }

    /// <summary>A narrow terminal cuts the end off: what went on in the next line would stay there each time.</summary>
    static string OverTheLast(string line) => OperatingSystem.IsWindows() ? $"\r{line,-79}"[..80] : $"\r\e[?7l{line}\e[K\e[?7h";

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
        var silent = new ManualResetEvent(false);   // left to the runtime: a halted terminal may need it later
        _timer.Dispose(silent);
        if (silent.WaitOne(1000)) Show("\n");
    }
}
