using System.Diagnostics;

namespace EffectArt;

/// <summary>Looks at the effects from the command line: pages of pictures, or a check of the definitions.</summary>
public static class EffectViews
{
    /// <summary>
    /// Draws the named pages of the gallery into out/, or all of them; a part of an effect's name gives six moments of it.
    /// "check" lists faults in the definitions.
    /// </summary>
    public static int Run(string[] args)
    {
        if (args is ["check"])
        {
            var faults = Effects.Findings().ToArray();
            foreach (string fault in faults) Console.WriteLine(fault);
            Console.WriteLine($"{faults.Length} faults");
            return faults.Length == 0 ? 0 : 1;
        }
        Directory.CreateDirectory("out");
        var gallery = new Gallery("out");
        foreach (string page in args.Length > 0 ? args : [.. gallery.Pages.Keys])
        {
            if (gallery.Page(page) is not { } draw)
            {
                Console.WriteLine($"no page {page}: there are {string.Join(", ", gallery.Pages.Keys)}");
                return 1;
            }
            var watch = Stopwatch.StartNew();
            draw();
            Console.WriteLine($"{page}: {watch.ElapsedMilliseconds} ms");
        }
        return 0;
    }
}
