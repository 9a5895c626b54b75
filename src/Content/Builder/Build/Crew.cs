namespace Content;

/// <summary>Does jobs on all cores: the longest first, and only as many at once as the memory of a small machine holds.</summary>
sealed class Crew(Action<Job> work)
{
    const int Room = 1100;   // megabytes for all that is being made at a time; what all share needs 400 more

    readonly object _gate = new();
    readonly List<Job[]> _left = [];
    readonly HashSet<Job> _undone = [];
    readonly List<Exception> _faults = [];
    int _used;

    public void Do(IReadOnlyList<Job> jobs)
    {
        // What is made of the same land is made in one go, as the land itself takes longest.
        _left.AddRange(jobs.GroupBy(job => (object?)job.Land?.Lender ?? job, (_, group) => group.ToArray())
            .OrderByDescending(g => g.Sum(j => j.Seconds)));
        _undone.UnionWith(jobs);
        Thread[] hands = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(_ => new Thread(Work))];
        foreach (var hand in hands) hand.Start();
        foreach (var hand in hands) hand.Join();
        if (_faults.Count > 0) throw new AggregateException(_faults);
    }

    void Work()
    {
        while (Take() is { } group)
        {
            foreach (var job in group)
            {
                try
                {
                    work(job);
                }
                catch (Exception e)
                {
                    lock (_gate)
                    {
                        _faults.Add(new InvalidOperationException($"{job.Name}: {e.Message}", e));
                        _left.Clear();
                    }
                    break;
                }
            }
            foreach (var job in group) job.Land?.Forget();
            lock (_gate)
            {
                _used -= RoomOf(group);
                _undone.ExceptWith(group);
                Monitor.PulseAll(_gate);
            }
        }
    }

    /// <summary>Waits for one that can begin; null when none is left.</summary>
    Job[]? Take()
    {
        lock (_gate)
        {
            while (_left.Count > 0)
            {
                if (_left.Find(CanBegin) is { } next)
                {
                    _left.Remove(next);
                    _used += RoomOf(next);
                    return next;
                }
                Monitor.Wait(_gate);
            }
            return null;
        }
    }

    bool CanBegin(Job[] group) => !group.Any(job => job.After.Any(_undone.Contains)) && (_used == 0 || _used + RoomOf(group) <= Room);

    static int RoomOf(Job[] group) => group.Max(job => job.Megabytes);
}
