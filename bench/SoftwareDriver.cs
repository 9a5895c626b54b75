using System.Diagnostics;
using Client;
using SDL;
using Silk.NET.OpenGL;

namespace Bench;

/// <summary>
/// What pictures cost where no graphics card draws them, at the quality that such a machine takes by itself. Most of it is the driver's work, in
/// as many threads as there are processors: other programs count along in the time, but not in the processors' own.
/// </summary>
sealed class SoftwareDriver : ITopic
{
    const int Runs = 5, Frames = 20;
    const int FragmentInvocations = 0x82F4;

    double _slowest;

    public void Run(Table table)
    {
        SDL3.SDL_setenv_unsafe("LIBGL_ALWAYS_SOFTWARE", "true", 1);
        Console.WriteLine($"  {"",-34}{"picture",12}{"processors",14}{"triangles",12}{"pixels",12}");
        using (var host = TownWalk.OpenWindow())
        {
            var world = Views.Begin(host, new(2026, 5, 1));
            foreach (var view in Views.Asked)
            {
                Views.GoTo(host, world, view);
                Measure(view.Name, host, _ => { });
            }
        }
        using (var host = TownWalk.OpenWindow())
        {
            var (frames, fight) = DuskFight.Begin(host);
            frames.Play(300, fight);
            Measure("the fullest fight", host, fight);
        }
        table.Figure("the dearest picture", 30, _slowest, "ms");
    }

    void Measure(string name, Host host, Action<int> meanwhile)
    {
        int frame = 0;
        double best = double.MaxValue, least = double.MaxValue;
        for (int run = 0; run < Runs; run++)
        {
            var busy = Environment.CpuUsage.TotalTime;
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Frames; i++) Play();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
            least = Math.Min(least, (Environment.CpuUsage.TotalTime - busy).TotalMilliseconds / Frames);
        }
        long triangles = Count(host, QueryTarget.PrimitivesGenerated, Play), pixels = Count(host, (QueryTarget)FragmentInvocations, Play);
        Console.WriteLine($"  {name,-34}{best,9:0.0} ms{least,11:0.0} ms{triangles,12:N0}{pixels,12:N0}");
        _slowest = Math.Max(_slowest, best);

        void Play()
        {
            meanwhile(frame++);
            host.Frame();
        }
    }

    /// <summary>What the driver did in one frame.</summary>
    static long Count(Host host, QueryTarget what, Action play)
    {
        var gl = host.Window!.Gl;
        uint query = gl.GenQuery();
        gl.BeginQuery(what, query);
        play();
        gl.EndQuery(what);
        gl.GetQueryObject(query, QueryObjectParameterName.Result, out ulong count);
        gl.DeleteQuery(query);
        return (long)count;
    }
}
