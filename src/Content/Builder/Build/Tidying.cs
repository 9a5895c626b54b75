namespace Content;

/// <summary>
/// Lets go of what is no longer needed as soon as there is much of it. By itself the runtime waits until the machine's memory is nearly full, and it
/// knows nothing of the pictures, which lie outside of its own.
/// </summary>
sealed class Tidying : IDisposable
{
    const long Little = 800_000_000;   // bytes that any machine has to spare
    const long Litter = 200_000_000;   // clearing up more often costs more time than it saves room
    const long Much = 1_200_000_000;   // from here on room is given back at once, which takes longer

    readonly Timer _timer;
    long _kept = long.MaxValue;
    int _busy;

    public Tidying() => _timer = new(_ => Look(), null, 0, 100);

    void Look()
    {
        if (Interlocked.Exchange(ref _busy, 1) == 1) return;
        long used = Environment.WorkingSet;
        _kept = Math.Min(_kept, used);
        if (used > Math.Max(Little, _kept + Litter))
        {
            if (used > Much) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            else GC.Collect();
            GC.WaitForPendingFinalizers();   // which give the pictures back
            _kept = Environment.WorkingSet;
        }
        _busy = 0;
    }

    public void Dispose()
    {
        _timer.Dispose();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }
}
