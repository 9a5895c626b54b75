namespace Engine;

/// <summary>
/// The state of one engine module, made on first use and thrown away with its host. Statics of the engine keep theirs here,
/// so that a new host (the next test) starts clean. A state that is <see cref="IDisposable"/> is disposed with the host.
/// </summary>
public static class HostState<T> where T : class, new()
{
    static readonly Lock Making = new();
    static T? _value;
    static volatile int _host = -1;

    public static T Value => _host == Host.Number ? _value! : Make();

    /// <summary>Threads in the background may ask first, or at the same time.</summary>
    static T Make()
    {
        lock (Making)
        {
            int host = Host.Number;
            if (_host == host) return _value!;
            var value = new T();
            if (value is IDisposable closing) Host.WhenClosing(closing.Dispose);
            (_value, _host) = (value, host);
            return value;
        }
    }
}
