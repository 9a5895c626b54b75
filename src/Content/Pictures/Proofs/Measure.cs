using System.Runtime.InteropServices;

namespace Artwork;

/// <summary>Checks at 24 px, in a colour space where equal steps look equal: does a thing stand out, do two icons look alike?</summary>
static class Measure
{
    const int Side = 24, Count = Side * Side;
    static readonly SKColor Panel = new(0x1a, 0x23, 0x2e);

    static SKBitmap Small(SKBitmap icon)
    {
        using var on = new SKBitmap(icon.Width, icon.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var c = new SKCanvas(on))
        {
            c.Clear(Panel);
            c.Lay(icon, 0, 0);
        }
        return Pixels.Shrink(on, Side, Side, 0.2f);
    }

    static float[] Lab(SKBitmap icon)
    {
        using var small = Small(icon);
        var lab = new float[Count * 3];
        var p = small.GetPixelSpan();
        for (int i = 0; i < Count; i++)
        {
            float r = Linear(p[i * 4]), g = Linear(p[i * 4 + 1]), b = Linear(p[i * 4 + 2]);
            float x = F((0.4124f * r + 0.3576f * g + 0.1805f * b) / 0.9505f), y = F(0.2126f * r + 0.7152f * g + 0.0722f * b),
                z = F((0.0193f * r + 0.1192f * g + 0.9505f * b) / 1.089f);
            (lab[i], lab[Count + i], lab[2 * Count + i]) = (116 * y - 16, 500 * (x - y), 200 * (y - z));
        }
        return lab;

        static float Linear(byte v) => MathF.Pow(v / 255f, 2.2f);
        static float F(float t) => t > 0.008856f ? MathF.Cbrt(t) : 7.787f * t + 0.1379f;
    }

    /// <summary>
    /// Mean distance between the thing and what would be there without it, over the thing's own pixels; and its share of the square.
    /// </summary>
    static (float Contrast, float Share) Stands(Icon icon, SKBitmap drawn)
    {
        using var mask = Finish.Silhouette(icon);
        using var alpha = Pixels.Shrink(mask, Side, Side, 0);
        using var empty = Finish.Draw(icon with { Draw = _ => { }, Aura = 0 });
        float[] with = Lab(drawn), without = Lab(empty);
        var a = alpha.GetPixelSpan();
        float sum = 0, n = 0;
        for (int i = 0; i < Count; i++)
            if (a[i * 4 + 3] > 128)
            {
                float l = with[i] - without[i], u = with[Count + i] - without[Count + i], v = with[2 * Count + i] - without[2 * Count + i];
                sum += MathF.Sqrt(l * l + u * u + v * v);
                n++;
            }
        return (sum / MathF.Max(1, n), n / Count);
    }

    /// <summary>Spread of lightness in a painting, which has no ground of its own.</summary>
    static float Spread(float[] lab)
    {
        float mean = 0, sum = 0;
        for (int i = 0; i < Count; i++) mean += lab[i] / Count;
        for (int i = 0; i < Count; i++) sum += (lab[i] - mean) * (lab[i] - mean);
        return MathF.Sqrt(sum / Count);
    }

    static float Apart(float[] a, float[] b, int length)
    {
        var x = MemoryMarshal.Cast<float, Vector<float>>(a.AsSpan(0, length));
        var y = MemoryMarshal.Cast<float, Vector<float>>(b.AsSpan(0, length));
        var sum = Vector<float>.Zero;
        for (int i = 0; i < x.Length; i++)
        {
            var d = x[i] - y[i];
            sum += d * d;
        }
        return MathF.Sqrt(Vector.Sum(sum) / Count);
    }

    public static void Report(IEnumerable<Picture> pictures, int worst = 24)
    {
        var looks = pictures.Where(p => p.Row.Icon != null && !p.Row.Slow).DistinctBy(p => p.Look).ToArray();
        Pictures.Draw(looks);
        var icons = looks.Select(p => p.Row.Icon!).ToArray();
        var names = looks.Select(p => p.Name).ToArray();
        var labs = looks.AsParallel().AsOrdered().WithDegreeOfParallelism(4).Select(p => Lab(p.Bitmap)).ToArray();
        var things = looks.Where(p => p.Row.Icon is { Back: Back.Tile or Back.Bare, Wide: 0 }).AsParallel().WithDegreeOfParallelism(4)
            .Select(p => (p.Name, Seen: Stands(p.Row.Icon!, p.Bitmap))).OrderBy(i => i.Seen.Contrast).ToArray();
        Console.WriteLine(
            $"contrast of {things.Length} things at 24 px: least {things[0].Seen.Contrast:f0}, median {things[things.Length / 2].Seen.Contrast:f0}");
        foreach (var t in things.Take(worst / 2)) Console.WriteLine($"  {t.Seen.Contrast,5:f1}  {t.Seen.Share:p0}  {t.Name}");
        Console.WriteLine("smallest things:");
        foreach (var t in things.OrderBy(t => t.Seen.Share).Take(worst / 3)) Console.WriteLine($"  {t.Seen.Share:p0}  {t.Name}");
        var paintings = icons.Select((i, n) => (i, n)).Where(p => p.i.Back is Back.Round or Back.Square && p.i.Like == "")
            .Select(p => (Name: names[p.n], Spread: Spread(labs[p.n]))).OrderBy(p => p.Spread).ToArray();
        Console.WriteLine(
            $"spread of light in {paintings.Length} paintings: least {paintings[0].Spread:f0}, median {paintings[paintings.Length / 2].Spread:f0}");
        foreach (var p in paintings.Take(worst / 4)) Console.WriteLine($"  {p.Spread,5:f1}  {p.Name}");

        var pairs = Enumerable.Range(0, icons.Length).AsParallel().WithDegreeOfParallelism(4).SelectMany(i =>
        {
            var near = new List<(float, int, int)>();
            for (int j = i + 1; j < icons.Length; j++)
            {
                if (icons[i].Like == names[j] || icons[j].Like == names[i] || icons[i].Like != "" && icons[i].Like == icons[j].Like
                    || icons[i].Wide + icons[j].Wide > 0)
                    continue;
                float d = Apart(labs[i], labs[j], 3 * Count);
                if (d < 16) near.Add((d, i, j));
            }
            return near;
        }).OrderBy(p => p.Item1).ToArray();
        Console.WriteLine(
            $"left out: {icons.Count(i => i.Wide > 0)} figures and words; {icons.Count(i => i.Like != "")} icons against the one they are "
            + $"declared like");
        Console.WriteLine(
            $"pairs nearer than 6: {pairs.Count(p => p.Item1 < 6)}, 8: {pairs.Count(p => p.Item1 < 8)}, 10: {pairs.Count(p => p.Item1 < 10)}, of "
            + $"{(long)icons.Length * (icons.Length - 1) / 2}");
        foreach (var (d, i, j) in pairs.Take(worst)) Console.WriteLine($"  {d,5:f1}  {names[i]}  =  {names[j]}");

        // Degrees must differ in themselves: same ground, no halo, no frame, no colour.
        var bare = icons.Where(i => i.Degree > 0).GroupBy(i => i.Name[..^3]).Where(g => g.Count() == 8).SelectMany(g => g).AsParallel().AsOrdered()
            .WithDegreeOfParallelism(4).Select(i =>
        {
            var plain = i with { Ground = 0x303438, Aura = 0, Degree = 0 };
            using var p = Finish.Draw(plain);
            using var mask = Finish.Silhouette(i);
            using var alpha = Pixels.Shrink(mask, Side, Side, 0);
            return (i.Name, Lab: Lab(p), Alpha: Enumerable.Range(0, Count).Select(k => alpha.GetPixelSpan()[k * 4 + 3] > 128).ToArray());
        }).ToArray();
        var steps = bare.Zip(bare.Skip(1)).Where(p => p.First.Name[..^3] == p.Second.Name[..^3]).Select(p =>
        {
            int either = 0, both = 0;
            for (int k = 0; k < Count; k++)
            {
                if (p.First.Alpha[k] || p.Second.Alpha[k]) either++;
                if (p.First.Alpha[k] && p.Second.Alpha[k]) both++;
            }
            return (Light: Apart(p.First.Lab, p.Second.Lab, Count), Outline: 1 - both / (float)either, p.First.Name);
        }).ToArray();
        foreach (var (what, value) in new (string, Func<(float Light, float Outline, string Name), float>)[]
            { ("lightness", s => s.Light), ("outline, %", s => 100 * s.Outline) })
        {
            var sorted = steps.OrderBy(value).ToArray();
            Console.WriteLine($"{steps.Length} steps from degree to degree, {what}: least {value(sorted[0]):f1}, tenth part below "
                + $"{value(sorted[sorted.Length / 10]):f1}, median {value(sorted[sorted.Length / 2]):f1}");
            foreach (var s in sorted.Take(worst / 2)) Console.WriteLine($"  {value(s),5:f1}  {s.Name} -> next");
        }
    }
}
