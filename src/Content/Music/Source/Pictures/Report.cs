namespace Music;

/// <summary>The measured table: everything is taken from the decoded .ogg, not from the mix.</summary>
static class Report
{
    public const string Head =
        "piece        sec  LUFS  range  peak  seam   dB  click | octaves 63 125 250 500 1k 2k 4k 8k (dB to 500) | side  corr | KB  render s";

    public static string Line(string name, float[][] c, int rate, long bytes, double seconds)
    {
        int n = c[0].Length;
        double lufs = Loudness.Integrated(rate, c), peak = c.Max(Loudness.TruePeak);
        // The seam: the step from the last to the first sample against the usual step there, then the same in dB of full scale.
        double step = c.Max(x => Math.Abs(x[0] - x[^1])), usual = c.Max(x => Math.Sqrt((x.Take(200).Zip(x.Skip(1))
            .Sum(p => Math.Pow(p.First - p.Second, 2)) + x.TakeLast(201).Zip(x.TakeLast(200)).Sum(p => Math.Pow(p.First - p.Second, 2))) / 400));
        var octaves = Octaves(c, rate);
        double side = 0, mid = 0, lr = 0, ll = 0, rr = 0;
        for (int i = 0; i < n; i++)
        {
            double l = c[0][i], r = c[1][i];
            side += (l - r) * (l - r);
            mid += (l + r) * (l + r);
            lr += l * r;
            ll += l * l;
            rr += r * r;
        }
        return $"{name,-11}{n / (double)rate,5:0.0} {lufs,6:0.0} {Loudness.Range(c, rate),5:0.0} {peak,6:0.0}  {step / (usual + 1e-6),4:0.0} "
            + $"{20 * Math.Log10(step + 1e-9),4:0} {Click(c, rate),5:0.0} | {string.Join(" ", octaves.Select(o => $"{o,4:0}"))} | "
            + $"{10 * Math.Log10(side / mid),5:0.0} {lr / Math.Sqrt(ll * rr),5:0.00} | {bytes / 1024} {seconds:0.0}";
    }

    public static double[] Octaves(float[][] c, int rate)
    {
        var levels = new double[8];
        for (int o = 0; o < 8; o++)
        {
            double hz = 62.5 * Math.Pow(2, o), sum = 0;
            foreach (var x in c)
            {
                var low = Biquad.LowPass(hz * 1.41, 0.7071, rate);
                var high = Biquad.HighPass(hz / 1.41, 0.7071, rate);
                foreach (float v in x)
                {
                    double y = high.Next(low.Next(v));
                    sum += y * y;
                }
            }
            levels[o] = 10 * Math.Log10(sum + 1e-12);
        }
        return [.. levels.Select(l => l - levels[3])];
    }

    /// <summary>
    /// Energy above 6 kHz in the 3 ms around the seam, in dB over the same measure 10 to 60 ms to either side: a click would stand out.
    /// </summary>
    static double Click(float[][] c, int rate)
    {
        int n = c[0].Length, half = rate * 3 / 2000;
        double Above(int around)
        {
            double sum = 0;
            foreach (var x in c)
            {
                var high = Biquad.HighPass(6000, 0.7071, rate);
                for (int i = -600; i < half; i++)
                {
                    double y = high.Next(x[(around + i + n) % n]);
                    if (i >= -half) sum += y * y;
                }
            }
            return 10 * Math.Log10(sum + 1e-12);
        }
        var near = Enumerable.Range(10, 51).SelectMany(ms => new[] { Above(ms * rate / 1000), Above(-ms * rate / 1000) }).Order().ToArray();
        return Above(0) - near[near.Length / 2];
    }
}
