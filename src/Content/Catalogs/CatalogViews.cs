using System.Diagnostics;

namespace GameData;

/// <summary>Looks at the data from the command line: the files, the rules between the records, and the simulator's balance.</summary>
public static class CatalogViews
{
    /// <summary>The first word chooses the view; `ground` is asked only where heights matter, `art` only by the check.</summary>
    public static int Run(string[] args, Func<Ground> ground, Func<Art> art)
    {
        var rest = args[Math.Min(1, args.Length)..];
        switch (args.FirstOrDefault("write"))
        {
            case "write":
                Write(rest.FirstOrDefault("out"), ground());
                return 0;
            case "check": return Check(art());
            case "gaps":
                WordsMissing();
                return 0;
            case var view: return BalanceViews.Run(view, [.. rest.Select(int.Parse)]) ? 0 : Unknown(view);
        }
    }

    static int Unknown(string view)
    {
        Console.WriteLine($"no view {view}: there are write, check, gaps, {string.Join(", ", BalanceViews.Names)}");
        return 1;
    }

    static void Write(string folder, Ground ground)
    {
        var watch = Stopwatch.StartNew();
        Catalogs.Write(folder, ground);
        var files = new DirectoryInfo(folder).GetFiles("*.json");
        Console.WriteLine($"{files.Length} files, {files.Sum(f => f.Length) / 1024} KB in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    /// <summary>On flat ground, and without looking at the art; the validator has both.</summary>
    static int Check(Art art)
    {
        var found = CatalogCheck.Findings(art: art);
        foreach (var line in found) Console.WriteLine(line);
        Console.WriteLine($"{found.Count} findings");
        return found.Count == 0 ? 0 : 1;
    }

    static void WordsMissing()
    {
        foreach (var (name, _) in CatalogCheck.NamesRead().DistinctBy(n => n.Name))
        {
            var said = Words.Say(name, "EN", out var left);
            if (left != "") Console.WriteLine($"{name}   -> {said}");
        }
    }
}
