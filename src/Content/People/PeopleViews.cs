/*
 * Does one of three jobs chosen by the arguments: checks every model, prints the movement checks,
 * or draws album pages and clips into out/. The first two return before a Stage is opened. Only
 * the model check can return 1, when it finds faults.
 */
using System.Diagnostics;

namespace Humans;

/// <summary>Pictures and checks of people, by name.</summary>
public static class PeopleViews
{
    /// <summary>check | motion | names of album pages or of movements; without a name the whole album. Pictures go to out/.</summary>
    public static int Run(params string[] args)
    {
        // The pattern fits only a single argument: "check" followed by another word goes on to the
        // album, where both are taken as names.
        if (args is ["check"])
        {
            string[] faults = [.. People.All().SelectMany(m => PeopleCheck.Faults(m).Select(f => $"{m.Name}: {f}")), .. PeopleCheck.FaceFaults(),
                .. PeopleCheck.SkinFaults()];
            foreach (string fault in faults) Console.WriteLine(fault);
            Console.WriteLine($"{faults.Length} faults");
            return faults.Length == 0 ? 0 : 1;
        }
        if (args is ["motion"])
        {
            foreach (bool woman in new[] { false, true })
            {
                Console.WriteLine(woman ? "HERS" : "HIS");
                MotionCheck.Print(Moves.For(woman));
            }
            return 0;
        }
        Directory.CreateDirectory("out");
        using var stage = new Stage("out");
        var album = new Album(stage);
        var watch = Stopwatch.StartNew();
        foreach (string name in args.Length > 0 ? args : [.. album.Pages.Keys])
        {
            // A page wins over a movement of the same name.
            if (album.Pages.TryGetValue(name, out var page)) page();
            else album.Clip(name);
            Console.WriteLine($"{name}: {watch.ElapsedMilliseconds} ms");
            watch.Restart();
        }
        return 0;
    }
}
