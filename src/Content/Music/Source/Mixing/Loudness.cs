/*
 * Measures how loud sound is, how much that varies and how high it peaks. Windows weighs each
 * channel by frequency and gives one level per overlapping window; Integrated and Range both start
 * from that list and drop the quiet windows before they sum it up. TruePeak works alone on the raw
 * samples. Nothing is kept between calls.
 */
namespace Music;

/// <summary>Loudness after ITU-R BS.1770 and other plain measures.</summary>
static class Loudness
{
    static float[] Weigh(float[] data, double rate)
    {
        // The coefficients are worked out from the rate, so any rate is weighed alike: first a
        // shelf that lifts the top, then a high-pass.
        double k = Math.Tan(Math.PI * 1681.974450955533 / rate), q = 0.7071752369554196, vh = Math.Pow(10, 3.999843853973347 / 20),
            vb = Math.Pow(vh, 0.4996667741545416);
        double a0 = 1 + k / q + k * k;
        double[] s =
        [
            (vh + vb * k / q + k * k) / a0, 2 * (k * k - vh) / a0, (vh - vb * k / q + k * k) / a0, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0
        ];
        double k2 = Math.Tan(Math.PI * 38.13547087602444 / rate), q2 = 0.5003270373238773, d = 1 + k2 / q2 + k2 * k2;
        double[] h = [1, -2, 1, 2 * (k2 * k2 - 1) / d, (1 - k2 / q2 + k2 * k2) / d];
        var result = new float[data.Length];
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0, z1 = 0, z2 = 0;
        for (int i = 0; i < data.Length; i++)
        {
            double x = data[i], y = s[0] * x + s[1] * x1 + s[2] * x2 - s[3] * y1 - s[4] * y2;
            // y1 and y2 serve twice, as past output of the first filter and past input of the
            // second, so they may only move on after this line.
            double z = h[0] * y + h[1] * y1 + h[2] * y2 - h[3] * z1 - h[4] * z2;
            x2 = x1;
            x1 = x;
            y2 = y1;
            y1 = y;
            z2 = z1;
            z1 = z;
            result[i] = (float)z;
        }
        return result;
    }

    /// <summary>Loudness of every window, hopped by a quarter of it.</summary>
    public static double[] Windows(float[][] channels, double rate, double window)
    {
        var squares = channels.Select(c => Weigh(c, rate)).ToArray();
        int n = channels[0].Length, size = (int)(window * rate), hop = size / 4;
        // Running sums: the energy of a window is the difference of two entries, whatever its
        // size. At 48000 Hz, 0.4 s is 19200 samples with a hop of 4800, so one second gives 7
        // windows.
        var sums = new double[n + 1];
        for (int i = 0; i < n; i++)
        {
            double e = 0;
            foreach (var c in squares) e += c[i] * (double)c[i];
            sums[i + 1] = sums[i] + e;
        }
        // Sound shorter than a window still gives one value, with the missing part counted as
        // silence.
        if (n < size) return [-0.691 + 10 * Math.Log10(sums[n] / size + 1e-15)];
        return [.. Enumerable.Range(0, (n - size) / hop + 1)
            .Select(b => -0.691 + 10 * Math.Log10((sums[b * hop + size] - sums[b * hop]) / size + 1e-15))];
    }

    public static double Integrated(double rate, params float[][] channels)
    {
        var blocks = Windows(channels, rate, 0.4).Where(l => l > -70).ToArray();
        // Silence has no block above -70 and is reported as -100.
        if (blocks.Length == 0) return -100;
        double Mean(IEnumerable<double> ls) => 10 * Math.Log10(ls.Average(l => Math.Pow(10, l / 10)));
        // Blocks more than 10 below the mean don't count. With blocks of -20 and -40 the mean is
        // -23 and the gate -33, so the result is -20. The loudest block always passes, so the
        // second mean is never empty.
        double gate = Mean(blocks) - 10;
        return Mean(blocks.Where(l => l > gate));
    }

    /// <summary>Distance between the quiet and the loud parts (3 s windows, 10th to 95th percentile).</summary>
    public static double Range(float[][] channels, double rate)
    {
        var w = Windows(channels, rate, 3).Where(l => l > -60).Order().ToArray();
        return w[(int)(w.Length * 0.95)] - w[(int)(w.Length * 0.1)];
    }

    /// <summary>Highest value between the samples, by fourfold oversampling.</summary>
    public static double TruePeak(float[] data)
    {
        double peak = 0;
        for (int i = 8; i < data.Length - 8; i++)
        {
            // A shortcut: the costly sums are made only near samples that come close to the peak
            // so far.
            if (Math.Abs(data[i]) < peak * 0.6) continue;
            for (int p = 0; p < 4; p++)
            {
                double x = 0;
                for (int t = -7; t <= 8; t++)
                {
                    double u = t - p / 4.0;
                    // A windowed sinc. For p = 0 it gives back the sample itself; u stays within
                    // 8, inside the 8.5 where the window reaches zero.
                    x += data[i + t] * (u == 0 ? 1 : Math.Sin(Math.PI * u) / (Math.PI * u) * (0.5 + 0.5 * Math.Cos(Math.PI * u / 8.5)));
                }
                peak = Math.Max(peak, Math.Abs(x));
            }
        }
        return 20 * Math.Log10(peak + 1e-9);
    }
}
