/*
 * Runs an HttpListener on the local machine and passes its requests to the function a test
 * supplies. The constructor finds a free port and starts Serve, which loops until Dispose closes
 * the listener. Answers run side by side, so a slow one doesn't hold up the next request.
 */
using System.Net;
using System.Text;

namespace Engine.Tests;

/// <summary>A web server on this machine that answers as the test says.</summary>
sealed class LocalServer : IDisposable
{
    readonly HttpListener _listener;
    readonly Func<HttpListenerContext, Task> _answer;

    public string Address { get; }

    public LocalServer(Func<HttpListenerContext, Task> answer)
    {
        _answer = answer;
        // Test runs side by side mostly start at different ports: process 45123 begins at 25123. A
        // port that is taken leads to the next one.
        for (int port = 20000 + Environment.ProcessId % 20000; ; port++)
        {
            _listener = new HttpListener();
            Address = $"http://127.0.0.1:{port}/";
            _listener.Prefixes.Add(Address);
            try
            {
                _listener.Start();
                break;
            }
            catch (HttpListenerException) { }
        }
        _ = Serve();
    }

    async Task Serve()
    {
        while (_listener.IsListening)
        {
            HttpListenerContext context;
            try { context = await _listener.GetContextAsync(); }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException) { return; }
            _ = Task.Run(async () =>
            {
                // A client that has left, or a closed server, is expected. Other exceptions stay
                // in the discarded task, so assert in the test and not in the answer.
                try { await _answer(context); }
                catch (Exception e) when (e is HttpListenerException or IOException or ObjectDisposedException) { }
            });
        }
    }

    /// <summary>
    /// Status and length go out with the first byte of the body, so they have to be set before it
    /// is written.
    /// </summary>
    public static async Task Answer(HttpListenerContext context, int status, ReadOnlyMemory<byte> body)
    {
        context.Response.StatusCode = status;
        context.Response.ContentLength64 = body.Length;
        await context.Response.OutputStream.WriteAsync(body);
        context.Response.Close();
    }

    public static Task Answer(HttpListenerContext context, int status, string body) => Answer(context, status, Encoding.UTF8.GetBytes(body));

    public void Dispose() => _listener.Close();
}
