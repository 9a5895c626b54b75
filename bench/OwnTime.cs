using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// How long the running thread has really worked: the clock stands while other programs have the processor or the driver catches up, so that a
/// frame on a busy machine isn't longer than on a quiet one. Where the system doesn't tell, it is a plain clock.
/// </summary>
static partial class OwnTime
{
    const int OfThisThread = 3;

    struct Moment
    {
        public nint Seconds, Nanoseconds;
    }

    /// <summary>In milliseconds.</summary>
    public static double Now => OperatingSystem.IsLinux() && ReadClock(OfThisThread, out var now) == 0
        ? now.Seconds * 1e3 + now.Nanoseconds / 1e6
        : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment time);
}
