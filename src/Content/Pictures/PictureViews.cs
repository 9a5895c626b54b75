using System.Diagnostics;

namespace Artwork;

/// <summary>Looks at the pictures from the command line. A second word narrows all views to names that hold it.</summary>
public static class PictureViews
{
    static readonly Dictionary<string, Action<string, Picture[]>> Views = new()
    {
        ["sheets"] = (_, found) => ContactSheets(found),
        ["near"] = (_, found) => Sheets.Near("out/near", found),   // large, to judge the drawing
        ["small"] = (_, found) => Sheets.Small("out/small", found),   // at 24 px, to judge what remains
        ["measure"] = (_, found) => Measure.Report(found),   // icons at 24 px: what is hard to see, what looks alike
        ["travel"] = (_, found) => Sheets.Contact("out/travel", found.Where(p => p.Name.Contains("/loading_") && p.Width == 1024), 1600, 1270, 288),
        ["portraits"] = (_, found) => Sheets.Near("out/portraits", Portraits(found)),
        ["names"] = (_, found) => Console.WriteLine(string.Join('\n', found.Select(p => p.Name))),
    };

    public static int Run(string[] args)
    {
        string view = args.ElementAtOrDefault(0) ?? "sheets", word = args.ElementAtOrDefault(1) ?? "";
        if (view == "check") return Check(word);
        if (!Views.TryGetValue(view, out var show))
        {
            Console.WriteLine($"no view {view}: there are check, {string.Join(", ", Views.Keys)}");
            return 1;
        }
        var watch = Stopwatch.StartNew();
        Directory.CreateDirectory("out");
        show(word, [.. Pictures.All().Where(p => p.Name.Contains(word))]);
        Console.WriteLine($"{view}: {watch.ElapsedMilliseconds} ms");
        return 0;
    }

    /// <summary>Against the names that the game asks for, or those of a file, one a line.</summary>
    static int Check(string file)
    {
        var watch = Stopwatch.StartNew();
        var asked = file == "" ? NameCheck.Wanted() : File.ReadAllLines(file);
        string[] findings = [.. NameCheck.Findings(asked), .. JointCheck.Findings()];
        foreach (string line in findings) Console.WriteLine(line);
        Console.WriteLine(
            $"{asked.Count} names asked for, {Pictures.All().Count} drawn in {watch.ElapsedMilliseconds} ms, {findings.Length} findings");
        return findings.Length == 0 ? 0 : 1;
    }

    static void ContactSheets(Picture[] found)
    {
        var quick = found.Where(p => !p.Row.Slow).ToArray();
        Pictures.Draw(quick);
        Sheets.Contact("out/windows", quick.Where(p => p.Row.Icon == null));
        foreach (var group in quick.Where(p => p.Row.Icon is { Wide: 0 }).GroupBy(p => p.Row.Icon!.Group))
            Sheets.Icons("out/" + group.Key, [.. group.DistinctBy(p => p.Look)]);
    }

    static Picture[] Portraits(Picture[] found) => [.. found.Where(p => p.Row.Icon?.Group == "portraits").DistinctBy(p => p.Look)];
}
