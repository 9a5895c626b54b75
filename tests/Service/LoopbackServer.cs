using System.Net;
using System.Net.Sockets;

namespace TestService;

/// <summary>Answers requests on a port of this machine. Each request runs on its own task.</summary>
public abstract class LoopbackServer : IDisposable
{
    readonly HttpListener _listener = new();

    public string Address { get; }

    /// <param name="port">0 = any that is free.</param>
    protected LoopbackServer(int port = 0)
    {
        Address = $"http://127.0.0.1:{(port > 0 ? port : FreePort())}";
        _listener.Prefixes.Add(Address + "/");
        _listener.Start();
        Task.Run(Listen);
    }

    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    async Task Listen()
    {
        while (_listener.IsListening)
        {
            HttpListenerContext context;
            try { context = await _listener.GetContextAsync(); }
            catch (Exception) { return; }
            _ = Task.Run(() => Answer(context));
        }
    }

    protected abstract Task Answer(HttpListenerContext context);

    /// <summary>As when the line is cut: an answer begins and does not end.</summary>
    protected static void BreakOff(HttpListenerContext context)
    {
        context.Response.ContentLength64 = 100;
        context.Response.OutputStream.Write("half"u8);
        context.Response.Abort();
    }

    public virtual void Dispose() => _listener.Close();
}
