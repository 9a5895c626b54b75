using System.Diagnostics;

namespace Bench;

/// <summary>One subject of measurement: a class of its own in a file of its own, found by itself.</summary>
interface ITopic
{
    void Run(Table table);
}

/// <summary>
/// Prints each operation with its figure beside the target. Times jump on a shared machine: the best of seven runs counts, and a row is
/// marked only at twice its target. An allocation where none is allowed is always marked.
/// </summary>
sealed class Table
{
    const int Runs = 7;
    int _missed, _rows;

    public void Title(string topic) => Console.WriteLine($"\n{topic}\n{"",-2}{"operation",-58}{"target",12}{"measured",12}{"bytes",10}");

    /// <summary>Microseconds for one call of an operation that is repeated so often.</summary>
    public void Micro(string operation, double target, int calls, Action work, bool mayAllocate = false) =>
        Add(operation, target, "µs", 1e6 / calls, calls, work, mayAllocate);

    /// <summary>Milliseconds for one call.</summary>
    public void Milli(string operation, double target, Action work, bool mayAllocate = true, Action? before = null) =>
        Add(operation, target, "ms", 1e3, 1, work, mayAllocate, before);

    /// <summary>A figure that was measured elsewhere, such as frame times of a recorded walk.</summary>
    public void Figure(string operation, double target, double measured, string unit, long bytes = 0, bool mayAllocate = true)
    {
        _rows++;
        bool missed = measured > target * 2 || (bytes > 0 && !mayAllocate);
        if (missed) _missed++;
        Console.WriteLine($"{(missed ? "!" : ""),-2}{operation,-58}{$"{target:0.###} {unit}",12}{$"{measured:0.###} {unit}",12}{bytes,10}");
    }

    void Add(string operation, double target, string unit, double scale, int calls, Action work, bool mayAllocate, Action? before = null)
    {
        WarmUp(work, before);
        double best = double.MaxValue;
        long bytes = long.MaxValue;
        for (int run = 0; run < Runs; run++)
        {
            before?.Invoke();
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            work();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
            bytes = Math.Min(bytes, GC.GetAllocatedBytesForCurrentThread() - allocated);
        }
        Figure(operation, target, best * scale, unit, bytes / calls, mayAllocate);
    }

    /// <summary>Until the runtime has compiled the work for speed, as it has after a few seconds of play.</summary>
    static void WarmUp(Action work, Action? before)
    {
        for (int round = 0; round < 4; round++)
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i == 0 || (i < 1000 && Stopwatch.GetElapsedTime(start).TotalSeconds < 0.15); i++)
            {
                before?.Invoke();
                work();
            }
            Thread.Sleep(120);
        }
    }

    public int Close()
    {
        Console.WriteLine($"\n{_rows} figures, {_missed} far from their target");
        return _missed == 0 ? 0 : 1;
    }
}
