using System.Buffers.Text;
using System.Diagnostics;
using Microsoft.Win32.SafeHandles;

namespace Bench;

/// <summary>
/// A clock that stands while other programs have the processor, so that a frame on a busy machine isn't longer than on a quiet one. What the
/// thread waits for of its own doing counts. Where the system doesn't tell, it is a plain clock.
/// </summary>
sealed class OwnTime
{
    const string Waits = "/proc/thread-self/schedstat";   // ns that the thread ran, ns that it waited for a processor, how often it ran

    readonly SafeFileHandle? _waits = File.Exists(Waits) ? File.OpenHandle(Waits) : null;
    readonly byte[] _text = new byte[80];

    /// <summary>Milliseconds since some moment. For the thread that made the clock.</summary>
    public double Now => Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency - Waited;

    double Waited
    {
        get
        {
            if (_waits == null) return 0;
            var text = _text.AsSpan(0, RandomAccess.Read(_waits, _text, 0));
            Utf8Parser.TryParse(text[(text.IndexOf((byte)' ') + 1)..], out long ns, out _);
            return ns / 1e6;
        }
    }
}
