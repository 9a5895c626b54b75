using System.Diagnostics;
using GameData;

namespace Validator;

/// <summary>Do the libraries fit together? Holds everything that they make against every name and place in the game's data.</summary>
public static class Validation
{
    /// <summary>All faults. `made` is what the libraries hand over, `catalogs` the finished data on that ground.</summary>
    public static IEnumerable<string> Findings(Made[] made, (string Name, string Text)[] catalogs, Ground ground)
    {
        var findings = new Findings(made, Names.InCatalogs(catalogs));
        return [
            .. findings.Missing(), .. findings.Twice(), .. findings.Spelling(), .. CatalogCheck.Findings(ground, ArtOf(made)),
            .. EffectArt.Effects.Findings(), .. Standing.Faults(catalogs), .. Budgets.Over(made),
            .. made.SelectMany(m => m.Faults.Select(fault => $"{m.Name}: {fault}")),
        ];
    }

    /// <summary>The names of finished art, as the data's own check wants them.</summary>
    public static Art ArtOf(Made[] made)
    {
        IEnumerable<string> Of(Kind kind) => made.Where(m => m.Kind == kind).Select(m => m.Name);
        return new(Of(Kind.Picture).Where(n => n.StartsWith("icon/")), Of(Kind.Effect), Of(Kind.Model), Of(Kind.Sound));
    }

    /// <summary>The names of all art, without making any of it: whoever changes the data need not wait to hear what he forgot.</summary>
    public static Art ArtByName() => new(
        Artwork.Pictures.All().Select(p => p.Name).Where(n => n.StartsWith("icon/")),
        Names.In("effects", EffectArt.Effects.Definitions()).Where(n => n.Kind == Kind.Effect).Select(n => n.Name),
        [
            .. Humans.People.Families.SelectMany(f => f.Names), .. Bestiary.Creatures.Kinds.Select(k => k.File), .. ThingArt.Things.Names,
            .. EffectArt.Effects.Meshes().Select(m => m.Name),
        ],
        Music.Audio.All().Select(f => Path.GetFileNameWithoutExtension(f.Name)));

    /// <summary>
    /// From the command line: builds everything, tells how long and large it is, and lists the faults. Words choose libraries, which are then only
    /// timed. Lists for a look go to out/.
    /// </summary>
    public static int Run(string[] libraries)
    {
        var made = new List<Made>();
        Console.WriteLine($"{"",-10} {"things",6} {"triangles",10} {"MB",6} {"s",6} {"core s",7}");
        foreach (var (name, make) in Libraries.All.Where(l => libraries.Length == 0 || libraries.Contains(l.Name))) made.AddRange(Timed(name, make));
        if (libraries.Length > 0) return 0;

        var ground = new Atlas.Places();
        var catalogs = Catalogs.All(ground).ToArray();
        string[] faults = [.. Findings([.. made], catalogs, ground)];
        string[] unnamed = [.. new Findings([.. made], Names.InCatalogs(catalogs)).Unnamed().Select(m => $"{m.Kind} {m.Name}")];
        foreach (string line in faults) Console.WriteLine(line);
        Directory.CreateDirectory("out");
        File.WriteAllLines("out/unnamed.txt", unnamed);
        Console.WriteLine($"{faults.Length} faults; {unnamed.Length} names that no catalog has are listed in out/unnamed.txt");
        return faults.Length == 0 ? 0 : 1;
    }

    static Made[] Timed(string name, Func<IEnumerable<Made>> make)
    {
        var watch = Stopwatch.StartNew();
        var busy = Environment.CpuUsage.TotalTime;
        Made[] made = [.. make()];
        double seconds = (Environment.CpuUsage.TotalTime - busy).TotalSeconds;
        Console.WriteLine($"{name,-10} {made.Length,6} {made.Sum(m => (long)m.Triangles),10} {made.Sum(m => m.Bytes) / 1e6,6:0} "
            + $"{watch.Elapsed.TotalSeconds,6:0.0} {seconds,7:0}");
        return made;
    }
}
