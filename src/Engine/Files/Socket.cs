using System.Net.WebSockets;
using System.Text;

namespace Engine;

/// <summary>
/// A connection to a server that carries texts both ways. Meant for worker tasks: one that receives and one that sends may run at the same
/// time. The main thread may look at the state and dispose it at any time; the tasks then end with an exception.
/// </summary>
public sealed class Socket : IDisposable
{
    /// <summary>A longer text ends the connection: memory belongs to the game, not to whoever sends.</summary>
    public const int LongestMessage = 8 << 20;

    readonly ClientWebSocket _socket = new();
    readonly byte[] _part = new byte[1 << 14];
    readonly MemoryStream _message = new();

    public bool IsOpen => _socket.State == WebSocketState.Open;
    public bool IsConnecting => _socket.State is WebSocketState.None or WebSocketState.Connecting;

    public Task Connect(string address, CancellationToken cancel = default) => _socket.ConnectAsync(new(address), cancel);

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
