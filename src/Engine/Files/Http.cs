using System.Net;
using System.Net.Http.Headers;

namespace Engine;

/// <summary>Requests to web servers. None of them throws: what went wrong stands in the request.</summary>
public static class Http
{
    sealed class State
    {
        public Func<HttpRequestMessage, HttpResponseMessage>? Network;
    }

    /// <summary>
    /// Takes the network's place in a test that lives through thousands of requests: it answers each at once, or throws, and the next frame tells.
    /// </summary>
    public static Func<HttpRequestMessage, HttpResponseMessage>? Network
    {
        get => HostState<State>.Value.Network;
        set => HostState<State>.Value.Network = value;
    }

    /// <summary>A longer answer is given up: memory belongs to the game. Downloads may be of any length.</summary>
    public const int LongestAnswer = 64 << 20;

    /// <summary>Where a redirect may lead: what is fetched anywhere, what is sent only to another place of the same host.</summary>
    internal static readonly HttpClient Anywhere = Client(Connections(followsAll: true)),
        SameHost = Client(new SameHostRedirects(Connections(followsAll: false)));

    static SocketsHttpHandler Connections(bool followsAll) => new()
    {
        AllowAutoRedirect = followsAll,
        ConnectTimeout = TimeSpan.FromSeconds(20),
        Proxy = new WayOut(),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
    };

    /// <summary>This machine's proxy, which is not asked for what answers on the machine itself: there it would find another one.</summary>
    sealed class WayOut : IWebProxy
    {
        public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }
        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);
        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }

    static HttpClient Client(HttpMessageHandler handler) => new(handler) { Timeout = Timeout.InfiniteTimeSpan };

    public static HttpRequest Get(string address, double timeOut, params (string Name, string Value)[] headers) =>
        new(address, headers, request => request.Fetch(null, timeOut));

    public static HttpRequest Post(string address, ReadOnlyMemory<byte> body, string contentType, double timeOut,
        params (string Name, string Value)[] headers)
    {
        var content = new ByteArrayContent(body.ToArray());
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new(address, headers, request => request.Fetch(content, timeOut));
    }

    /// <summary>
    /// Streams the answer into a file. It is written for the statuses 200 and 206 only; what has arrived stays when the request breaks off.
    /// </summary>
    /// <param name="resume">
    /// Asks only for what the file lacks. A server that then sends all from the beginning (200) is not listened to: the file stays as it is.
    /// </param>
    /// <param name="idleTimeOut">Gives up after so many seconds without a single byte.</param>
    /// <param name="longest">Bytes of the whole file. One that goes on after them fails with an <see cref="InvalidDataException"/>.</param>
    public static HttpRequest Download(string address, string file, bool resume, double idleTimeOut = 30, long longest = long.MaxValue,
        params (string Name, string Value)[] headers) =>
        new(address, headers, request => request.Download(file, resume, idleTimeOut, longest));
}

/// <summary>A request under way, and its answer. Disposing it stops it.</summary>
public sealed class HttpRequest : Operation, IDisposable
{
    readonly string _address;
    readonly (string Name, string Value)[] _headers;
    readonly CancellationTokenSource _stop = new();
    volatile int _status;
    long _received, _expected;

    /// <summary>The status of the answer, known as soon as it begins to arrive; 0 = no answer.</summary>
    public int Status => _status;

    /// <summary>The whole answer came, and it was a yes.</summary>
    public bool IsOk => IsDone && Error == null && Status is >= 200 and < 300;

    /// <summary>What went wrong, in a few words; empty when <see cref="IsOk"/>.</summary>
    public string Problem => !IsDone || IsOk ? "" : Error?.Message ?? $"The server answered {Status} {(HttpStatusCode)Status}";

    /// <summary>The answer, whatever its status; empty for downloads.</summary>
    public byte[] Body { get; private set; } = [];
    public string Text => System.Text.Encoding.UTF8.GetString(Body);

    /// <summary>Bytes of the answer so far.</summary>
    public long Received => Interlocked.Read(ref _received);

    public override float Progress => IsDone ? 1 : Interlocked.Read(ref _expected) is > 0 and var all ? Math.Min((float)Received / all, 1) : 0;

    internal HttpRequest(string address, (string, string)[] headers, Func<HttpRequest, Task> work)
    {
        (_address, _headers) = (address, headers);
        int host = Host.Number;
        _ = Http.Network == null ? Task.Run(Work) : Work();

        async Task Work()
        {
            Exception? error = null;
            try { await work(this).ConfigureAwait(false); }
            catch (Exception e) { error = e; }
            Loop.Post(() => End(error), host);
        }
    }

    public void Dispose()
    {
        _stop.Cancel();
        End(new OperationCanceledException("The request was stopped."));
    }

    void End(Exception? error)
    {
        if (IsDone) return;
        Error = error;
        IsDone = true;
    }

    internal async Task Fetch(HttpContent? body, double timeOut)
    {
        using var clock = CancellationTokenSource.CreateLinkedTokenSource(_stop.Token);
        clock.CancelAfter(TimeSpan.FromSeconds(timeOut));
        try
        {
            using var answer = await Send(body, clock.Token).ConfigureAwait(false);
            await answer.Content.LoadIntoBufferAsync(Http.LongestAnswer, clock.Token).ConfigureAwait(false);
            Body = await answer.Content.ReadAsByteArrayAsync(clock.Token).ConfigureAwait(false);
            Interlocked.Exchange(ref _received, Body.Length);
        }
        catch (OperationCanceledException) when (!_stop.IsCancellationRequested)
        {
            throw new TimeoutException($"No answer within {timeOut:0.#} s");
        }
    }

    internal async Task Download(string path, bool resume, double idleTimeOut, long longest)
    {
        using var idle = CancellationTokenSource.CreateLinkedTokenSource(_stop.Token);
        var patience = TimeSpan.FromSeconds(idleTimeOut);
        idle.CancelAfter(patience);
        long start = resume && File.Exists(path) ? new FileInfo(path).Length : 0;
        try
        {
            using var answer = await Send(null, idle.Token, start).ConfigureAwait(false);
            bool goesOn = start > 0 && Status == 206;
            if (!goesOn && (start > 0 || Status is not (200 or 206))) return;
            if (goesOn && answer.Content.Headers.ContentRange?.From is { } from && from != start)
                throw new InvalidDataException($"The server sent the part from {from}, not from {start}");

            Interlocked.Exchange(ref _expected, answer.Content.Headers.ContentLength ?? 0);
            await using var body = await answer.Content.ReadAsStreamAsync(idle.Token).ConfigureAwait(false);
            await using var file = new FileStream(path, goesOn ? FileMode.Append : FileMode.Create, FileAccess.Write, FileShare.Read, 0, true);
            byte[] buffer = new byte[1 << 17];
            for (int count; (count = await body.ReadAsync(buffer, idle.Token).ConfigureAwait(false)) > 0; idle.CancelAfter(patience))
            {
                if (count > longest - file.Position) throw new InvalidDataException($"The server sent more than {longest} bytes");
                await file.WriteAsync(buffer.AsMemory(0, count), _stop.Token).ConfigureAwait(false);
                Interlocked.Add(ref _received, count);
            }
        }
        catch (OperationCanceledException) when (!_stop.IsCancellationRequested)
        {
            throw new TimeoutException($"Nothing came for {idleTimeOut:0.#} s");
        }
    }

    async Task<HttpResponseMessage> Send(HttpContent? body, CancellationToken cancel, long start = 0)
    {
        using var message = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, _address) { Content = body };
        foreach (var (name, value) in _headers) message.Headers.TryAddWithoutValidation(name, value);
        if (start > 0) message.Headers.Range = new(start, null);
        var client = body == null ? Http.Anywhere : Http.SameHost;
        var answer = Http.Network?.Invoke(message)
            ?? await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel).ConfigureAwait(false);
        _status = (int)answer.StatusCode;
        return answer;
    }
}
