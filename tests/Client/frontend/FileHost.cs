using System.Collections.Concurrent;
using System.Net;
using TestService;

namespace Client.Tests;

/// <summary>A plain file server on a loopback port that resumes downloads, and can be cut off in the middle of one.</summary>
public sealed class FileHost : LoopbackServer
{
    public readonly ConcurrentDictionary<string, byte[]> Files = new();

    /// <summary>Path and first byte of each request.</summary>
    public readonly ConcurrentQueue<(string Path, long From)> Requests = new();

    /// <summary>The next answer with a file of that path breaks off after so many bytes.</summary>
    public readonly ConcurrentDictionary<string, int> Cuts = new();

    public bool IgnoresRanges;

    public IEnumerable<string> Fetched => Requests.Select(request => request.Path).Where(path => !path.EndsWith(".json"));

    protected override Task Answer(HttpListenerContext context)
    {
        string path = context.Request.Url!.AbsolutePath;
        long from = context.Request.Headers["Range"] is { } range ? long.Parse(range["bytes=".Length..^1]) : 0;
        Requests.Enqueue((path, from));
        var response = context.Response;
        if (!Files.TryGetValue(path, out byte[]? file))
        {
            response.StatusCode = 404;
            response.Close("not here"u8.ToArray(), true);
            return Task.CompletedTask;
        }
        if (IgnoresRanges) from = 0;
        if (from > 0) response.StatusCode = 206;
        response.ContentLength64 = file.Length - from;
        int count = Cuts.TryRemove(path, out int cut) ? cut : file.Length - (int)from;
        response.OutputStream.Write(file, (int)from, count);
        response.OutputStream.Flush();
        if (from + count < file.Length) response.Abort();
        else response.Close();
        return Task.CompletedTask;
    }
}
