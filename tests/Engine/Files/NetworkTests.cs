/*
 * Drives the program's HTTP requests, downloads and sockets against a LocalServer that misbehaves
 * in a chosen way. For HTTP, a test sets the server up with Serve, starts an operation and lets
 * Wait run the host until it is done. Socket tests await their calls directly. The redirect rule
 * is also tested without a network, through the handler Moved. Failed requests are judged by their
 * status, problem text and error, not by exceptions thrown at the caller.
 */
using System.Net;

namespace Engine.Tests;

public sealed class NetworkTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly string _file = Path.Combine(DataFiles.Folder, "big.part");
    readonly byte[] _content = new byte[300_000];
    LocalServer? _server;

    /// <summary>
    /// The seed is fixed, so the content is the same in every run, and a piece in the wrong place
    /// shows up in the comparison.
    /// </summary>
    public NetworkTests() => new Random(1).NextBytes(_content);

    public void Dispose()
    {
        _server?.Dispose();
        _host.Dispose();
    }

    /// <summary>
    /// Keeps the server for Dispose and returns its address. There is room for one, so call it once
    /// in a test.
    /// </summary>
    string Serve(Func<HttpListenerContext, Task> answer) => (_server = new LocalServer(answer)).Address;

    /// <summary>
    /// Operations are waited for by running the host rather than by blocking. The operation is
    /// returned as its own type, so the result can be read in the same line.
    /// </summary>
    T Wait<T>(T operation) where T : Operation
    {
        _host.Until(() => operation.IsDone);
        return operation;
    }

    [Fact]
    public void AnswersOfEveryStatusArriveWithTheirText()
    {
        string address = Serve(async context =>
        {
            using var reader = new StreamReader(context.Request.InputStream);
            var asked = context.Request;
            string said = $"{asked.HttpMethod} {asked.ContentType} {asked.Headers["X-Name"]} {await reader.ReadToEndAsync()}";
            await LocalServer.Answer(context, asked.Url!.AbsolutePath == "/no" ? 401 : 200, said);
        });
        var yes = Wait(Http.Post(address, "{}"u8.ToArray(), "application/json", 5, ("X-Name", "an")));
        Assert.Equal((true, 200, "POST application/json an {}", ""), (yes.IsOk, yes.Status, yes.Text, yes.Problem));
        var no = Wait(Http.Get(address + "no", 5));
        // The three spaces stand between the missing content type, header and body. A refusal
        // still delivers its text, though IsOk is false.
        Assert.Equal((false, 401, "GET   ", "The server answered 401 Unauthorized"), (no.IsOk, no.Status, no.Text, no.Problem));
    }

    /// <summary>It would look for a game's service on its own machine.</summary>
    [Fact]
    public void AProxyIsAskedOnlyForOtherMachines()
    {
        // One server plays both the proxy and the near machine. A request sent through a proxy
        // names the whole address in its first line, a direct one only "/near", which tells the
        // two apart.
        string address = Serve(context => LocalServer.Answer(context, 200, context.Request.RawUrl!));
        var usual = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new WebProxy(address);
        var (far, near) = (Wait(Http.Get("http://game.invalid", 5)), Wait(Http.Get(address + "near", 5)));
        // The default proxy belongs to the whole process, so it is put back before an assertion
        // can end the test.
        HttpClient.DefaultProxy = usual;
        Assert.Equal((true, "/near"), (far.Status > 0, near.Text));   // there is no such machine: only the proxy answers for it
    }

    [Fact]
    public void AnEndlessAnswerIsGivenUp()
    {
        string address = Serve(async context =>
        {
            // 2,147,483,647 bytes are announced and 300,000 come. The part that came must not be
            // handed out as a body.
            context.Response.ContentLength64 = int.MaxValue;
            await context.Response.OutputStream.WriteAsync(_content);
            await Task.Delay(5000);
        });
        var request = Wait(Http.Get(address, 4));
        Assert.IsType<HttpRequestException>(request.Error);
        Assert.Empty(request.Body);
    }

    [Fact]
    public void NoAnswerHasStatusZero()
    {
        // The server stays silent far longer than the limits of 0.1 s, so it can't answer by
        // chance on a slow machine.
        string address = Serve(_ => Task.Delay(5000));
        Assert.Equal((0, "No answer within 0.1 s"), Told(Wait(Http.Get(address, 0.1))));
        Assert.Equal((0, "Nothing came for 0.1 s"), Told(Wait(Http.Download(address, _file, false, 0.1))));
        _server!.Dispose();
        Assert.Equal(0, Wait(Http.Get(address, 5)).Status);
        // An address that can't be parsed is reported like any other failure, through Problem, and
        // doesn't throw.
        Assert.NotEqual("", Wait(Http.Get("no address", 5)).Problem);

        static (int, string) Told(HttpRequest request) => (request.Status, request.Problem);
    }

    [Fact]
    public void ADownloadGoesOnWhereItBrokeOff()
    {
        var ranges = new List<string?>();
        string address = Serve(async context =>
        {
            string? range = context.Request.Headers["Range"];
            ranges.Add(range);
            // The header "bytes=65536-" loses its first six signs and its last one, which leaves
            // 65536. Content-Range then says "bytes 65536-299999/300000".
            int from = range == null ? 0 : int.Parse(range["bytes=".Length..^1]);
            if (range != null) context.Response.Headers["Content-Range"] = $"bytes {from}-{_content.Length - 1}/{_content.Length}";
            context.Response.StatusCode = range == null ? 200 : 206;
            // All that is left is announced, though the first answer sends only 100,000 bytes and
            // aborts. The gap is how the client knows that the download broke off.
            context.Response.ContentLength64 = _content.Length - from;
            int end = range == null ? 100_000 : _content.Length;
            await context.Response.OutputStream.WriteAsync(_content.AsMemory(from..end));
            await context.Response.OutputStream.FlushAsync();
            if (range == null) context.Response.Abort();
            else context.Response.Close();
        });
        var first = Wait(Http.Download(address, _file, resume: true, 5));
        Assert.False(first.IsOk);
        long kept = new FileInfo(_file).Length;
        // How much arrives before the abort depends on timing, so the test asks the file and
        // expects the second request to start exactly there.
        Assert.InRange(kept, 1, 100_000);

        var second = Wait(Http.Download(address, _file, resume: true, 5));
        Assert.Equal((true, 206, _content.Length - kept), (second.IsOk, second.Status, second.Received));
        // Although resume is true, the first request has no range, because there was no file to go
        // on with.
        Assert.Equal([null, $"bytes={kept}-"], ranges);
        Assert.Equal(_content, File.ReadAllBytes(_file));
        Assert.Equal(Convert.ToHexStringLower(System.Security.Cryptography.SHA256.HashData(_content)), FileHash.ComputeSha256Hex(_file));
    }

    // The file must never hold an error page, nor a second beginning behind the first.
    [Theory, InlineData(404, false), InlineData(500, false), InlineData(416, true), InlineData(200, true)]
    public void OnlyWhatWasAskedForReachesTheFile(int status, bool resume)
    {
        // With resume, 416 refuses the range and 200 would bring the whole from its beginning. In
        // both cases the old part has to stay as it is.
        if (resume) File.WriteAllText(_file, "old part");
        string address = Serve(context => LocalServer.Answer(context, status, "something else"));
        Assert.Equal(status, Wait(Http.Download(address, _file, resume, 5)).Status);
        Assert.Equal(resume ? "old part" : null, File.Exists(_file) ? File.ReadAllText(_file) : null);
    }

    /// <summary>A server may say nothing of the length.</summary>
    [Theory, InlineData(299_999, false), InlineData(300_000, true)]
    public void ADownloadEndsAtItsLongest(int longest, bool isOk)
    {
        string address = Serve(async context =>
        {
            // Chunked answers carry no length, so the limit can only be kept by counting. One byte
            // too few refuses the 300,000; the exact number lets them through.
            context.Response.SendChunked = true;
            await context.Response.OutputStream.WriteAsync(_content);
            context.Response.Close();
        });
        var request = Wait(Http.Download(address, _file, resume: false, longest: longest));
        Assert.Equal((isOk, !isOk), (request.IsOk, request.Error is InvalidDataException));
        Assert.InRange(new FileInfo(_file).Length, 0, longest);
    }

    /// <summary>
    /// Status 307 asks for the same method and body again. The second place is the same machine
    /// under another name, which already counts as another host, so neither body nor token may go
    /// there.
    /// </summary>
    [Theory]
    [InlineData("/there", 307, "POST secret token")]
    [InlineData("http://localhost:{0}/there", 307, "")]
    public void WhatIsSentStaysWithItsHost(string place, int status, string arrived)
    {
        string there = "";
        async Task Hear(HttpListenerContext context)
        {
            using var reader = new StreamReader(context.Request.InputStream);
            string said = $"{context.Request.HttpMethod} {await reader.ReadToEndAsync()} {context.Request.Headers["Authorization"]}";
            // The port is put in where the place has {0}; a place without it stays as it is.
            if (context.Request.Url!.AbsolutePath == "/there") there = said;
            else context.Response.RedirectLocation = string.Format(null, place, context.Request.Url.Port);
            await LocalServer.Answer(context, context.Request.Url.AbsolutePath == "/there" ? 200 : status, "");
        }
        string address = Serve(Hear);
        var request = Wait(Http.Post(address, "secret"u8.ToArray(), "text/plain", 5, ("Authorization", "token")));
        // The status has to remain 307 when nothing arrives: the redirect was left alone, not
        // followed and failed.
        Assert.Equal((arrived.Length > 0 ? 200 : status, arrived), (request.Status, there));
    }

    /// <summary>
    /// Going from http to https is allowed, the way back is not. The last host merely begins like
    /// the first, so comparing beginnings would let it pass.
    /// </summary>
    [Theory]
    [InlineData("http://game.vn/login", "https://game.vn/login", true)]
    [InlineData("https://game.vn/login", "http://game.vn/login", false)]
    [InlineData("https://game.vn/login", "https://game.vn.net/login", false)]
    public async Task WhatIsSentStaysSafe(string from, string to, bool goesOn)
    {
        using var sender = new HttpMessageInvoker(new SameHostRedirects(new Moved(to)));
        using var answer = await sender.SendAsync(new(HttpMethod.Post, from), default);
        Assert.Equal(goesOn, answer.IsSuccessStatusCode);
    }

    /// <summary>
    /// Stands in for the network: the target answers 200, any other address 308 with the target as
    /// its Location. Success therefore means that the redirect was followed.
    /// </summary>
    sealed class Moved(string to) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var status = request.RequestUri == new Uri(to) ? HttpStatusCode.OK : HttpStatusCode.PermanentRedirect;
            return Task.FromResult(new HttpResponseMessage(status) { Headers = { Location = new(to) } });
        }
    }

    [Fact]
    public async Task TextsTravelWholeBothWaysAndEndlessOnesEndTheConnection()
    {
        string address = Serve(async context =>
        {
            var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
            byte[] buffer = new byte[100_000];
            var heard = await socket.ReceiveAsync(buffer, default);
            var text = buffer.AsMemory(0, heard.Count);
            // Cut in the middle of a letter.
            await socket.SendAsync(text[..10], System.Net.WebSockets.WebSocketMessageType.Text, false, default);
            await socket.SendAsync(text[10..], System.Net.WebSockets.WebSocketMessageType.Text, true, default);
            // Ten million bytes without an end of message. The receiver has to give up by itself
            // instead of gathering them all.
            for (int i = 0; i < 100; i++) await socket.SendAsync(buffer, System.Net.WebSockets.WebSocketMessageType.Text, false, default);
        });
        using var socket = new Socket();
        // A new socket counts as connecting even before Connect is called, so it can't be taken
        // for a closed one.
        Assert.True(socket.IsConnecting);
        await socket.Connect(address.Replace("http", "ws"));
        Assert.True(socket.IsOpen);
        // The letter takes three bytes in UTF-8, 6000 in all. The server's cut after ten bytes
        // leaves one byte of the fourth letter in the first piece, so pieces must be joined before
        // they are decoded.
        string said = string.Concat(Enumerable.Repeat("ệ", 2000));
        await socket.Send(said);
        Assert.Equal(said, await socket.Receive());
        await Assert.ThrowsAsync<InvalidDataException>(() => socket.Receive());
        Assert.False(socket.IsOpen);
    }

    /// <summary>Before and after the connection stands.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AServerThatFallsSilentCountsAsGone(bool connects)
    {
        string address = Serve(async context =>
        {
            if (connects) await context.AcceptWebSocketAsync(null);
            await Task.Delay(10_000);
        });
        using var socket = new Socket(patience: 0.3);
        var talk = Task.Run(async () =>
        {
            await socket.Connect(address.Replace("http", "ws"));
            await socket.Receive();
        });
        // WhenAny doesn't throw when the talk fails, and the 8 s keep a socket that waits forever
        // from hanging the test. The server holds on for 10 s, so its own end can't be mistaken
        // for the socket's patience.
        await Task.WhenAny(talk, Task.Delay(8000));
        Assert.True(talk.IsFaulted || talk.IsCanceled);
        Assert.False(socket.IsOpen || socket.IsConnecting);
    }
}
