namespace Engine;

/// <summary>
/// The state of one engine module, made on first use and thrown away with its host. Statics of the engine keep theirs here,
/// so that a new host (the next test) starts clean. A state that is <see cref="IDisposable"/> is disposed with the host.
/// </summary>
public static class HostState<T> where T : class, new()
{
    static T? _value;
    static int _host = -1;

    public static T Value => _host == Host.Number ? _value! : Make();

    static T Make()
    {
        _host = Host.Number;
        _value = new T();
        if (_value is IDisposable closing) Host.Closing += closing.Dispose;
        return _value;
    }
}
