using System.Collections.Concurrent;

namespace Client;

// The world socket: one connection at a time, each with a task that receives and one that sends. Two queues join them to the main thread, which
// gets messages that are read already: a long one takes a while.
public sealed partial class QelOnlineClient
{
    const int MessagesPerFrame = 64;
    const double ReconnectSeconds = 5, PingSeconds = 20;

    /// <summary>One attempt to connect, with the token that it was made under.</summary>
    sealed class Connection(string token) : IDisposable
    {
        public readonly string Token = token;
        public readonly Socket Socket = new();
        public readonly CancellationTokenSource Stop = new();

        /// <summary>The hero has been announced.</summary>
        public bool HasEntered;

        public void Dispose()
        {
            Stop.Cancel();
            Socket.Dispose();
        }
    }

    readonly ConcurrentQueue<(string Token, QelWsBaseMsg Message)> _incomingQueue = new();
    readonly Outbox _outbox = new();
    Connection? _connection;
    bool _wantWorldSocket;
    double _nextReconnectAt, _lastPingAt;

    public bool IsWebSocketConnected => _connection is { Socket.IsOpen: true, HasEntered: true };

    /// <summary>Closes the world socket and leaves it closed until the next entry.</summary>
    public void DisconnectWebSocket()
    {
        _wantWorldSocket = false;
        _connection?.Dispose();
        _connection = null;
    }

    /// <summary>A burst is spread over several frames.</summary>
    void HandleIncoming()
    {
        for (int i = 0; i < MessagesPerFrame && _incomingQueue.TryDequeue(out var got); i++)
            if (got.Token == AuthToken) DispatchIncomingMessage(got.Message);
    }

    void KeepWorldSocket()
    {
        if (!_wantWorldSocket || !IsAuthenticated) return;
        double now = Clock.UnscaledNow;
        if (_connection is not { Socket: { IsOpen: true } or { IsConnecting: true } })
        {
            if (now < _nextReconnectAt) return;
            _nextReconnectAt = now + ReconnectSeconds;
            if (_connection is { Socket.IsRefused: true }) HearRefusal();
            StartWebSocketLoop();
        }
        else if (_connection is { Socket.IsOpen: true, HasEntered: false })
        {
            // As he is now: while it connected he may have travelled or changed his clothes.
            if (_activeWorldChar != null) _outbox.Add(BuildEnterPacketJson("enter", _activeWorldChar, _activeCityId, _activeSpawnPos, _activeYaw));
            _connection.HasEntered = true;
        }
        else if (IsWebSocketConnected && now - _lastPingAt >= PingSeconds)
        {
            _lastPingAt = now;
            _outbox.Add("""{"type":"ping"}""", isPassing: true);
        }
    }

    void StartWebSocketLoop()
    {
        string origin = ResolveServerOrigin();
        if (origin.Length == 0) return;
        _connection?.Dispose();
        var connection = _connection = new(AuthToken);
        string address = SocketAddress(origin);
        Task.Run(() => Receive(connection, address));
    }

    internal static string SocketAddress(string origin)
    {
        if (origin.Begins("https://")) return $"wss://{origin[8..]}/ws";
        return origin.Begins("http://") ? $"ws://{origin[7..]}/ws" : origin + "/ws";
    }

    async Task Receive(Connection connection, string address)
    {
        var stop = connection.Stop.Token;
        try
        {
            await connection.Socket.Connect($"{address}?token={Uri.EscapeDataString(connection.Token)}", stop);
            Log.Info("[QelOnlineClient] WebSocket connected -> " + ForLog(address));
            var sending = Task.Run(() => SendWaiting(connection), CancellationToken.None);
            while (!stop.IsCancellationRequested && await connection.Socket.Receive(stop) is { } text)
                if (FieldJson.TryRead<QelWsBaseMsg>(text) is { } message) _incomingQueue.Enqueue((connection.Token, message));
            await sending;
        }
        catch (Exception e)
        {
            if (!stop.IsCancellationRequested) Log.Warn("[QelOnlineClient] WebSocket disconnected: " + e.Message);
        }
    }

    async Task SendWaiting(Connection connection)
    {
        var stop = connection.Stop.Token;
        try
        {
            while (!stop.IsCancellationRequested && connection.Socket.IsOpen)
            {
                if (_outbox.Take() is { } text) await connection.Socket.Send(text, stop);
                else await Task.Delay(15, stop);
            }
        }
        catch (Exception)
        {
            // The receiving task notices the closed socket and tells.
        }
    }
}
