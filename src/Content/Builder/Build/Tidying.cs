using System.Runtime.InteropServices;

namespace Content;

/// <summary>
/// Lets go of what is no longer needed as soon as there is much of it. By itself the runtime waits until the machine's memory is nearly full, and it
/// knows nothing of the pictures, which lie outside of its own.
/// </summary>
sealed class Tidying : IDisposable
{
    const long Little = 800_000_000;   // bytes that any machine has to spare
    const long Litter = 300_000_000;   // clearing up more often costs more time than it saves room
    const long Much = 1_400_000_000;   // from here on room is given back at once, which takes longer

    readonly ManualResetEventSlim _end = new();
    readonly Thread _hand;   // its own, as all others may be at work for a while

    public Tidying()
    {
        _hand = new(Watch);
        _hand.Start();
    }

    void Watch()
    {
        for (long kept = long.MaxValue; !_end.Wait(millisecondsTimeout: 100);)
        {
            long used = Environment.WorkingSet;
            kept = Math.Min(kept, used);
            if (used < Math.Max(Little, kept + Litter)) continue;
            if (used > Much) GiveBack();
            else GC.Collect();
            GC.WaitForPendingFinalizers();   // which give the pictures back
            kept = Environment.WorkingSet;
        }
    }

    static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out nint trim)) Trim(trim);
    }

    /// <summary>What pictures have left between others stays with the process until it is asked for.</summary>
    static unsafe void Trim(nint trim) => ((delegate* unmanaged<nuint, int>)trim)(0);

    public void Dispose()
    {
        _end.Set();
        _hand.Join();
        GiveBack();
    }
}
