using System.Net.WebSockets;
using System.Text;

namespace Engine;

/// <summary>
/// A connection to a server that carries texts both ways. Meant for worker tasks: one that receives and one that sends may run at the same
/// time. The main thread may look at the state and dispose it at any time; the tasks then end with an exception.
/// </summary>
/// <param name="patience">Seconds after which a server that does not answer counts as gone.</param>
public sealed class Socket(double patience = 20) : IDisposable
{
    /// <summary>A longer text ends the connection: memory belongs to the game, not to whoever sends.</summary>
    public const int LongestMessage = 8 << 20;

    readonly ClientWebSocket _socket = new()
    {
        Options =
        {
            KeepAliveInterval = TimeSpan.FromSeconds(patience), KeepAliveTimeout = TimeSpan.FromSeconds(patience),
            CollectHttpResponseDetails = true,
        },
    };
    readonly byte[] _part = new byte[1 << 14];
    readonly MemoryStream _message = new();

    public bool IsOpen => _socket.State == WebSocketState.Open;
    public bool IsConnecting => _socket.State is WebSocketState.None or WebSocketState.Connecting;

    /// <summary>The other side wants a new login first.</summary>
    public bool IsRefused => _socket.HttpStatusCode == System.Net.HttpStatusCode.Unauthorized;

    public async Task Connect(string address, CancellationToken cancel = default)
    {
        using var clock = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        clock.CancelAfter(TimeSpan.FromSeconds(patience));
        await _socket.ConnectAsync(new(address), Http.SameHost, clock.Token).ConfigureAwait(false);
    }

    public Task Send(string text, CancellationToken cancel = default) =>
        _socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, cancel);

    /// <summary>The next whole text, or null when the other side has closed the connection.</summary>
    public async Task<string?> Receive(CancellationToken cancel = default)
    {
        _message.SetLength(0);
        while (true)
        {
            var part = await _socket.ReceiveAsync(_part, cancel).ConfigureAwait(false);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                await _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancel).ConfigureAwait(false);
                return null;
            }
            if (_message.Length + part.Count > LongestMessage)
            {
                await _socket.CloseOutputAsync(WebSocketCloseStatus.MessageTooBig, null, cancel).ConfigureAwait(false);
                throw new InvalidDataException($"A message is longer than {LongestMessage >> 20} MB");
            }
            _message.Write(_part, 0, part.Count);
            if (part.EndOfMessage) return Encoding.UTF8.GetString(_message.GetBuffer(), 0, (int)_message.Length);
        }
    }

    public void Dispose() => _socket.Dispose();
}
