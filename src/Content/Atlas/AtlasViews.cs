using System.Diagnostics;
using Studio;
using World;

namespace Atlas;

/// <summary>
/// Looks at the maps from the command line. Words choose clusters or views by their names (none = all); "dusk", "night" and "rain" draw them at that
/// hour, "draft" samples less. "check" tests instead of drawing, "grid" writes the walking grids, "plan" the maps that players unfold.
/// </summary>
public static class AtlasViews
{
    static readonly string[] Switches = ["check", "grid", "plan", "draft", "dusk", "night", "rain"];

    public static int Run(string[] args)
    {
        var words = args.Except(Switches).ToArray();
        bool On(string name) => args.Contains(name);
        bool Wanted(string name) => words.Length == 0 || words.Any(name.Contains);

        Directory.CreateDirectory("out");
        using var camera = new Camera();
        if (On("plan"))
        {
            foreach (var (name, picture) in Plans.All(camera)) picture.Save($"out/{Path.GetFileName(name)}.png");
            return 0;
        }
        int findings = 0;
        foreach (var cluster in Cluster.All)
        {
            if (On("check") || On("grid"))
            {
                if (!Wanted(cluster.Name)) continue;
                if (On("grid") && cluster.City != 0) File.WriteAllBytes($"out/{cluster.Name}.nav", cluster.Grid.Save());
                if (On("check")) findings += Check(cluster);
                continue;
            }
            foreach (var view in cluster.Views.Where(v => Wanted(cluster.Name) || Wanted(v.Name)))
            {
                var hours = cluster.Map.Hours;
                var hour = On("dusk") ? hours.Dusk : On("night") ? hours.Night : On("rain") ? hours.Rain : view.Hour;
                new Photographer(camera, cluster.Map, view with { Hour = hour }).Shoot(On("draft") ? 1 : 2).Save($"out/{view.Name}.png");
            }
            camera.Forget();
        }
        return findings == 0 ? 0 : 1;
    }

    static int Check(Cluster cluster)
    {
        var watch = Stopwatch.StartNew();
        var check = new ClusterCheck(cluster);
        Console.WriteLine($"{cluster.Name}: {check.Findings.Count} findings, {watch.Elapsed.TotalSeconds:0.0} s");
        foreach (var line in check.Findings.Concat(check.Figures)) Console.WriteLine($"  {line}");
        return check.Findings.Count;
    }
}
