using System.Text.RegularExpressions;
using SkiaSharp;

namespace Music.Sounds;

/// <summary>Measures the finished files: what is missing, too loud, too quiet, clicks, sounds like another.</summary>
static class Check
{
    const int Rate = 32000;

    sealed record Measured(Sound Sound, float[] Data, double Loudest, double[] Shape);

    /// <summary>
    /// Returns the number of faults. Names wanted come from the table and from lists: text files with a name a line, or any file that holds
    /// "name.wav".
    /// </summary>
    public static int Run(string folder, string[] lists, string? picture)
    {
        var table = Table.All.ToDictionary(s => s.Name);
        var wanted = table.Keys.Concat(lists.SelectMany(Names)).ToHashSet();
        var files = Directory.GetFiles(folder, "*.wav").ToDictionary(f => Path.GetFileNameWithoutExtension(f)!);
        var faults = new List<string>();
        foreach (string name in wanted.Where(n => !files.ContainsKey(n)).Order()) faults.Add($"missing: {name}");
        foreach (string name in files.Keys.Where(n => !table.ContainsKey(n)).Order()) faults.Add($"not in the table: {name}");

        Console.WriteLine($"{"name",-28} {"kind",-10} seconds  loudest  wanted  peak  first  last  seam");
        Measured[] measured = [.. table.Values.Where(s => files.ContainsKey(s.Name)).Select(s => Measure(s, files[s.Name], faults))];
        var pairs = Pairs(measured).OrderBy(pair => pair.Distance).ToArray();
        foreach (var (distance, names) in pairs.Where(pair => pair.Distance < 3)) faults.Add($"nearly the same ({distance:0.0} dB): {names}");

        Console.WriteLine("\nkind        files  loudest from … to  seconds");
        foreach (var kind in measured.GroupBy(m => m.Sound.Kind))
            Console.WriteLine(
                $"{kind.Key,-10} {kind.Count(),6}  {kind.Min(m => m.Loudest),7:0.0} … {kind.Max(m => m.Loudest),5:0.0}  "
                + $"{kind.Min(m => m.Data.Length / (double)Rate),7:0.00} … {kind.Max(m => m.Data.Length / (double)Rate):0.00}");
        Console.WriteLine(
            $"\n{files.Count} files, {files.Values.Sum(f => new FileInfo(f).Length) / 1e6:0.0} MB; nearest pairs: "
            + $"{string.Join("; ", pairs.Take(12).Select(pair => $"{pair.Names} {pair.Distance:0.0}"))}");
        foreach (string fault in faults) Console.WriteLine(fault);
        Console.WriteLine(faults.Count == 0 ? "No faults." : $"{faults.Count} faults.");
        if (picture != null)
            Picture.Grid(picture, 14,
                [.. measured.Select(m => Picture.Sheet($"{m.Sound.Name}", [m.Data], Rate, 250, 170, 60, 15000, size: m.Sound.Loop ? 4096 : 512))]);
        return faults.Count;
    }

    /// <summary>Prints a sound's row and adds what is wrong with it.</summary>
    static Measured Measure(Sound sound, string file, List<string> faults)
    {
        var (rate, channels) = Wave.Read(file);
        var x = channels[0];
        double loudest = Clay.Loudest(x, Rate), peak = Db(x.Max(Math.Abs)), seconds = x.Length / (double)Rate;
        // A loop joins when the step over its seam is no larger than steps elsewhere; the others start and end in silence.
        double steps = x.Zip(x.Skip(1), (a, b) => Math.Abs(b - a)).Order().ElementAt((int)(x.Length * 0.99)),
            seam = Db(Math.Abs(x[0] - x[^1]) / (steps + 1e-6));
        double first = Db(Math.Abs(x[0])), last = Db(Math.Abs(x[^1]));
        Console.WriteLine(
            $"{sound.Name,-28} {sound.Kind,-10} {seconds,7:0.00}  {loudest,7:0.0}  {sound.Loudness,6}  {peak,4:0.0}  {first,5:0}  {last,4:0}"
            + (sound.Loop ? $"  {seam,4:0}" : ""));
        Must(rate == Rate && channels.Length == 1, "isn't mono at 32 kHz");
        Must(peak < -6, $"peak {peak:0.0} dB");
        Must(Math.Abs(loudest - sound.Loudness) < 1.5, $"{loudest - sound.Loudness:+0.0;-0.0} dB from its loudness");
        Must(Math.Abs(x.Average()) < 0.01, "isn't centred");
        Must(sound.Loop ? seam < 3 : first < -54 && last < -60, "clicks at an end");
        Must(sound.Loop || seconds is > 0.05 and < 1.5, $"lasts {seconds:0.00} s");
        return new(sound, x, loudest, Shape(x));

        void Must(bool good, string what)
        {
            if (!good) faults.Add($"{sound.Name}: {what}");
        }
    }

    /// <summary>All pairs of one kind. Below 3 the ear would hardly tell them apart.</summary>
    static IEnumerable<(double Distance, string Names)> Pairs(Measured[] measured) =>
        from i in Enumerable.Range(0, measured.Length)
        from other in measured[..i]
        where measured[i].Sound.Kind == other.Sound.Kind
        select (Distance(measured[i].Shape, other.Shape), $"{other.Sound.Name} and {measured[i].Sound.Name}");

    static double Db(double v) => 20 * Math.Log10(v + 1e-6);

    static IEnumerable<string> Names(string list) => list.EndsWith(".txt") ? File.ReadLines(list).Select(l => l.Trim()).Where(l => l != "")
        : Regex.Matches(File.ReadAllText(list), "\"([\\w/]+)\\.wav\"").Select(m => m.Groups[1].Value.ToLowerInvariant());

    /// <summary>How strong each half octave is in each fortieth of a second.</summary>
    static double[] Shape(float[] x)
    {
        const int size = 2048, slots = 16, bands = 16, hop = Rate / 40;
        var levels = new double[slots * bands];
        for (int s = 0; s < slots; s++)
        {
            var re = new double[size];
            var im = new double[size];
            for (int i = 0; i < size; i++) if (s * hop + i < x.Length) re[i] = x[s * hop + i] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size));
            Fourier.Run(re, im);
            for (int b = 4; b < size / 2; b++)
                levels[s * bands + Math.Clamp((int)(2 * Math.Log2(b / 4.0)), 0, bands - 1)] += re[b] * re[b] + im[b] * im[b];
        }
        double top = levels.Max();
        return [.. levels.Select(v => Math.Max(-30, 10 * Math.Log10(v / top + 1e-9)))];
    }

    /// <summary>Mean difference in dB wherever one of the two can be heard.</summary>
    static double Distance(double[] a, double[] b)
    {
        double sum = 0, cells = 1e-9;
        for (int i = 0; i < a.Length; i++)
            if (Math.Max(a[i], b[i]) > -24)
            {
                sum += Math.Abs(a[i] - b[i]);
                cells++;
            }
        return sum / cells;
    }
}
