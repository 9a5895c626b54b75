using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Text;
using TestService;

namespace Client.Tests;

/// <summary>
/// Stands in for the online service on a loopback port: the same requests and messages, with an answer for each path that a test sets.
/// </summary>
public sealed class FakeService : LoopbackServer
{
    readonly ConcurrentQueue<WebSocket> _sockets = new();
    volatile WebSocket? _socket;

    /// <summary>Status and body by path; a negative status breaks the connection without an answer.</summary>
    public readonly ConcurrentDictionary<string, (int Status, string Body)> Answers = new();

    /// <summary>Path, authorization and body of each request.</summary>
    public readonly ConcurrentQueue<(string Path, string Authorization, string Body)> Requests = new();

    /// <summary>Texts that came over the world socket.</summary>
    public readonly ConcurrentQueue<string> Received = new();

    /// <summary>How many world sockets have been opened.</summary>
    public int Connections;

    /// <summary>Each answer waits for this.</summary>
    public ManualResetEventSlim MayAnswer = new(true);

    public void LogsIn(string token, string characters = "[]", int orim = 0, string account = "lan") =>
        Answers["/api/auth/login"] =
            (200, $$"""{"ok":true,"message":"hi","username":"{{account}}","token":"{{token}}","orimBalance":{{orim}},"characters":{{characters}}}""");

    /// <summary>Sends a text in frames of at most so many bytes.</summary>
    public void Send(string text, int frame = int.MaxValue)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        for (int at = 0; at < bytes.Length; at += frame)
        {
            int count = Math.Min(frame, bytes.Length - at);
            _socket!.SendAsync(new ArraySegment<byte>(bytes, at, count), WebSocketMessageType.Text, at + count == bytes.Length, default).Wait();
            if (frame == int.MaxValue) break;
        }
    }

    protected override async Task Answer(HttpListenerContext context)
    {
        if (context.Request.IsWebSocketRequest)
        {
            await Talk(context);
            return;
        }
        string path = context.Request.Url!.AbsolutePath;
        using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
        Requests.Enqueue((path, context.Request.Headers["Authorization"] ?? "", await reader.ReadToEndAsync()));
        MayAnswer.Wait(10000);
        var (status, body) = Answers.GetValueOrDefault(path, (404, ""));
        if (status < 0)
        {
            BreakOff(context);
            return;
        }
        context.Response.StatusCode = status;
        context.Response.Close(Encoding.UTF8.GetBytes(body), willBlock: true);
    }

    async Task Talk(HttpListenerContext context)
    {
        var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
        _sockets.Enqueue(socket);
        _socket = socket;
        Requests.Enqueue((context.Request.Url!.AbsolutePath, "token " + context.Request.QueryString["token"], ""));
        Interlocked.Increment(ref Connections);
        byte[] buffer = new byte[1 << 16];
        try
        {
            while (socket.State == WebSocketState.Open)
            {
                var part = await socket.ReceiveAsync(buffer, default);
                if (part.MessageType == WebSocketMessageType.Close) return;
                Received.Enqueue(Encoding.UTF8.GetString(buffer, 0, part.Count));
            }
        }
        catch (WebSocketException) { }
    }

    public override void Dispose()
    {
        foreach (var socket in _sockets) socket.Abort();
        base.Dispose();
        MayAnswer.Dispose();
    }
}
