/*
 * Keeps the players' sockets and passes on what each of them does. Welcome runs as long as a
 * connection lasts: it gathers a message, waits for _turn and gives it to Hear, which updates the
 * visitor's State and tells the others through Tell. A visitor has to send "enter" first; until
 * then its other messages are ignored and Tell passes it over. However the connection ends,
 * TakeLeave removes the visitor and tells those who remain.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;

namespace TestService;

// The world socket: what one player does, the others are told.
public sealed partial class GameService
{
    /// <summary>
    /// The channels with a rule of their own in Hear; another number reaches everyone who has
    /// entered, except the sender.
    /// </summary>
    const int General = 0, Guild = 2, Whisper = 5;

    sealed class Visitor(WebSocket socket, Account account)
    {
        /// <summary>
        /// A WebSocket allows one send at a time, and TakeLeave tells others without holding _turn,
        /// so two tasks may want the same socket.
        /// </summary>
        readonly SemaphoreSlim _sending = new(1);

        public readonly WebSocket Socket = socket;
        public readonly Account Account = account;

        /// <summary>What the player last told of itself; null until it has entered.</summary>
        public JsonObject? State;
        public string Name => TextOf(State?["characterName"]);

        public async Task Send(JsonObject message)
        {
            await _sending.WaitAsync();
            try
            {
                // Checked after the wait, since the socket may have closed meanwhile; the message
                // is then dropped without an error.
                if (Socket.State == WebSocketState.Open)
                    await Socket.SendAsync(Encoding.UTF8.GetBytes(message.ToJsonString()), WebSocketMessageType.Text, true, default);
            }
            catch (Exception e) when (e is WebSocketException or ObjectDisposedException or OperationCanceledException)
            {
                // It has gone: its own task notices.
            }
            finally
            {
                _sending.Release();
            }
        }
    }

    readonly ConcurrentDictionary<Visitor, bool> _visitors = new();

    /// <summary>One message is dealt with at a time.</summary>
    readonly SemaphoreSlim _turn = new(1);

    async Task Welcome(HttpListenerContext context, Account account)
    {
        var visitor = new Visitor((await context.AcceptWebSocketAsync(null)).WebSocket, account);
        _visitors[visitor] = true;
        try
        {
            byte[] buffer = new byte[1 << 16];
            while (visitor.Socket.State == WebSocketState.Open)
            {
                int length = 0;
                WebSocketReceiveResult part;
                do
                {
                    part = await visitor.Socket.ReceiveAsync(new ArraySegment<byte>(buffer, length, buffer.Length - length), default);
                    length += part.Count;
                }
                while (!part.EndOfMessage && length < buffer.Length);
                if (part.MessageType == WebSocketMessageType.Close) break;
                // Taken once the message has been read, so a slow sender does not hold up the
                // rest.
                await _turn.WaitAsync();
                try { await Hear(visitor, JsonNode.Parse(buffer.AsSpan(0, length))!.AsObject()); }
                finally { _turn.Release(); }
            }
        }
        catch (WebSocketException)
        {
            // Gone without a word.
        }
        finally
        {
            await TakeLeave(visitor);
        }
    }

    async Task TakeLeave(Visitor visitor)
    {
        // Removed first, so that the count told below no longer includes it.
        _visitors.TryRemove(visitor, out _);
        if (visitor.State == null) return;
        bool isBack = _visitors.Keys.Any(other => other.Account == visitor.Account && other.Name == visitor.Name);   // over a newer connection
        // If a player comes back before the old socket is noticed as dead, a "leave" now would
        // remove one who is still there.
        if (!isBack) await Tell(visitor, new() { ["type"] = "leave", ["characterName"] = visitor.Name });
        await TellCount();
    }

    async Task Hear(Visitor from, JsonObject said)
    {
        string type = TextOf(said["type"]);
        said.Remove("type");
        switch (type)
        {
            case "enter":
                // Set before Snapshot, which reads it. As said is now the State itself, the
                // message below takes a clone: a node cannot have two parents.
                from.State = said;
                await from.Send(Snapshot(from));
                await Tell(from, new() { ["type"] = "join", ["player"] = said.DeepClone() });
                await TellCount();
                break;
            case "equip" when from.State != null:
                from.State = said;
                await Tell(from, new() { ["type"] = "equip", ["player"] = said.DeepClone() });
                break;
            case "move" when from.State is { } state:
                // A move carries some of the fields, so it is merged, whereas "equip" replaces the
                // whole State. The values are cloned because they still belong to said, which is
                // sent on.
                foreach (var (key, value) in said) state[key] = value!.DeepClone();
                said["type"] = "move";
                said["characterName"] = from.Name;
                await Tell(from, said);
                break;
            case "chat" when from.State is { } state:
                string target = TextOf(said["target"]);
                int channel = (int?)said["channel"] ?? General;
                said["type"] = "chat";
                said["sender"] = from.Name;
                said["guildName"] = TextOf(state["guildName"]);
                // Tell asks this of visitors that have entered, so their State is not null. A
                // whisper to a name that nobody bears reaches no one.
                await Tell(from, said, other => channel switch
                {
                    General => (int?)other.State!["cityId"] == (int?)state["cityId"],
                    Guild => TextOf(other.State!["guildName"]) == TextOf(state["guildName"]),
                    Whisper => other.Name.Equals(target, StringComparison.OrdinalIgnoreCase),
                    _ => true,
                });
                break;
        }
    }

    JsonObject Snapshot(Visitor of)
    {
        int city = (int?)of.State!["cityId"] ?? 0;
        var others = _visitors.Keys.Where(other => other != of && other.State is { } state && (int?)state["cityId"] == city);
        return new()
        {
            ["type"] = "snapshot",
            ["cityId"] = city,
            ["onlineCount"] = _visitors.Count,
            ["orimBalance"] = of.Account.Orim,
            ["players"] = new JsonArray([.. others.Select(other => other.State!.DeepClone())]),
        };
    }

    Task TellCount() => Tell(null, new() { ["type"] = "online_count", ["count"] = _visitors.Count });

    async Task Tell(Visitor? from, JsonObject message, Func<Visitor, bool>? whom = null)
    {
        // Without a filter the call gives null, which is not false, so all who have entered are
        // told. A null from, as in TellCount, leaves nobody out.
        foreach (var other in _visitors.Keys)
            if (other != from && other.State != null && whom?.Invoke(other) != false) await other.Send(message);
    }

    public override void Dispose()
    {
        // Aborting ends the pending receives, and with them the loops in Welcome.
        foreach (var visitor in _visitors.Keys) visitor.Socket.Abort();
        base.Dispose();
    }
}
