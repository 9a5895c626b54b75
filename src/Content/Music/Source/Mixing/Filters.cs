/*
 * Shapes sound with recursive filters, moves it to the frequency domain and back, and adds
 * reverberation. A Biquad comes from a factory that turns a frequency into coefficients; its
 * history lives in the instance, so one instance serves one signal. Room builds a noise tail per
 * channel with such filters in its constructor, and Apply then convolves a ring with these tails
 * by way of Fourier. A ring is a loop throughout: what runs over its end goes on at its start.
 */
namespace Music;

/// <summary>Second-order filter; a ring is run through twice so that its seam is in steady state.</summary>
sealed class Biquad
{
    double _b0, _b1, _b2, _a1, _a2, _x1, _x2, _y1, _y2;

    /// <summary>
    /// Dividing by a0 makes the factor of the newest output 1, so Next needs no division.
    /// </summary>
    static Biquad Make(double b0, double b1, double b2, double a0, double a1, double a2) => new()
    {
        _b0 = b0 / a0, _b1 = b1 / a0, _b2 = b2 / a0, _a1 = a1 / a0, _a2 = a2 / a0
    };

    public static Biquad LowPass(double hz, double q = 0.7071, double rate = Sampler.Rate)
    {
        var (c, al) = Angle(hz, q, rate);
        return Make((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + al, -2 * c, 1 - al);
    }

    public static Biquad HighPass(double hz, double q = 0.7071, double rate = Sampler.Rate)
    {
        var (c, al) = Angle(hz, q, rate);
        return Make((1 + c) / 2, -1 - c, (1 + c) / 2, 1 + al, -2 * c, 1 - al);
    }

    public static Biquad Band(double hz, double q, double rate = Sampler.Rate)
    {
        var (c, al) = Angle(hz, q, rate);
        return Make(al, 0, -al, 1 + al, -2 * c, 1 - al);
    }

    public static Biquad Peak(double hz, double q, double db, double rate = Sampler.Rate)
    {
        var (c, al) = Angle(hz, q, rate);
        // The divisor is 40 because a acts twice, above and below the fraction: at the centre the
        // gain is a * a. For 6 dB a is 1.41 and the gain 2.0.
        double a = Math.Pow(10, db / 40);
        return Make(1 + al * a, -2 * c, 1 - al * a, 1 + al / a, -2 * c, 1 - al / a);
    }

    public static Biquad Shelf(double hz, double db, bool high, double rate = Sampler.Rate)
    {
        var (c, al) = Angle(hz, 0.7071, rate);
        // s flips the sign of the cosine terms, which mirrors the curve, so one formula serves
        // both the high and the low shelf.
        double a = Math.Pow(10, db / 40), r = 2 * Math.Sqrt(a) * al, s = high ? 1 : -1;
        return Make(a * (a + 1 + s * (a - 1) * c + r), -2 * s * a * (a - 1 + s * (a + 1) * c), a * (a + 1 + s * (a - 1) * c - r),
            a + 1 - s * (a - 1) * c + r, 2 * s * (a - 1 - s * (a + 1) * c), a + 1 - s * (a - 1) * c - r);
    }

    static (double, double) Angle(double hz, double q, double rate)
    {
        // Kept just below half the rate, so that w stays under pi and the sine positive; a higher
        // corner would fold back.
        double w = 2 * Math.PI * Math.Min(hz, rate * 0.49) / rate;
        return (Math.Cos(w), Math.Sin(w) / (2 * q));
    }

    public float Next(double x)
    {
        double y = _b0 * x + _b1 * _x1 + _b2 * _x2 - _a1 * _y1 - _a2 * _y2;
        _x2 = _x1;
        _x1 = x;
        _y2 = _y1;
        _y1 = y;
        return (float)y;
    }

    public void Run(float[] data, bool ring = true)
    {
        // Only the history matters here: the output is dropped and data stays as it was.
        // Afterwards sample 0 is filtered as the successor of the last one. Data shorter than a
        // second is run through whole.
        if (ring) for (int i = Math.Max(0, data.Length - Sampler.Rate); i < data.Length; i++) Next(data[i]);
        for (int i = 0; i < data.Length; i++) data[i] = Next(data[i]);
    }

    public static void Run(Ring ring, Func<Biquad> make)
    {
        // One fresh filter per channel, as the left history must not leak into the right.
        make().Run(ring.L);
        make().Run(ring.R);
    }
}

/// <summary>Plain radix-2 transform, enough for offline rooms and pictures.</summary>
static class Fourier
{
    public static void Run(double[] re, double[] im, bool back = false)
    {
        // Works in place on two arrays of equal length, which must be a power of two, since the
        // blocks below double until they reach n.
        int n = re.Length;
        // Sorts into bit-reversed order. j counts along with i but carries from the top bit down:
        // for n = 8 it runs 4, 2, 6, 1, 5, 3, 7. Swapping only when i < j keeps a pair from being
        // swapped back.
        for (int i = 1, j = 0; i < n; i++)
        {
            int bit = n >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j)
            {
                (re[i], re[j]) = (re[j], re[i]);
                (im[i], im[j]) = (im[j], im[i]);
            }
        }
        for (int half = 1; half < n; half <<= 1)
        {
            double angle = (back ? 1 : -1) * Math.PI / half;
            var (ws, wc) = Math.SinCos(angle);
            for (int start = 0; start < n; start += half * 2)
            {
                double c = 1, s = 0;
                for (int k = start; k < start + half; k++)
                {
                    int m = k + half;
                    double tr = re[m] * c - im[m] * s, ti = re[m] * s + im[m] * c;
                    // The upper half is written first, because it needs re[k] and im[k] before
                    // they change.
                    re[m] = re[k] - tr;
                    im[m] = im[k] - ti;
                    re[k] += tr;
                    im[k] += ti;
                    (c, s) = (c * wc - s * ws, s * wc + c * ws);
                }
            }
        }
        // Only the way back is scaled, so that forward and back together give the input again.
        if (back) for (int i = 0; i < n; i++)
        {
            re[i] /= n;
            im[i] /= n;
        }
    }
}

/// <summary>A room made of early echoes and a noise tail that darkens as it dies.</summary>
sealed class Room
{
    readonly float[] _left, _right;

    public Room(double seconds, double size, int seed = 1, double damp = 1)
    {
        (_left, _right) = (Side(seconds, size, seed, damp, 0), Side(seconds, size, seed, damp, 1));
    }

    static float[] Side(double seconds, double size, int seed, double damp, int side)
    {
        const int rate = Sampler.Rate;
        // Each side gets its own seed (2 and 3 for seed 1), so the tails differ and the room
        // sounds wide, yet every run gives the same room.
        var random = new Random(seed * 2 + side);
        int n = (int)(rate * (seconds * 1.15 + 0.1));
        var sum = new float[n];
        // Bands with their own decay: low notes ring longest, air swallows the top.
        (double Low, double High, double Time, double Level)[] bands =
        [
            (60, 250, 1.0, 0.55), (250, 1000, 1.0, 1), (1000, 3000, 0.8, 0.9), (3000, 7000, 0.5, 0.65), (7000, 14000, 0.28, 0.4)
        ];
        foreach (var (low, high, time, level) in bands)
        {
            var hp = Biquad.HighPass(low);
            var lp = Biquad.LowPass(high);
            // A greater damp shortens the bands with a time below 1 further. With 2 seconds the
            // top band rings 0.56 s at damp 1 and 0.16 s at damp 2.
            double t60 = seconds * Math.Pow(time, damp);
            for (int i = 0; i < n; i++)
            {
                double t = i / (double)rate - 0.012 * size;
                double noise = lp.Next(hp.Next(random.NextDouble() * 2 - 1));
                // exp(-6.91) is a thousandth, so the band has fallen by 60 dB at t60. The last
                // factor lets the tail swell instead of starting with a knock.
                if (t > 0) sum[i] += (float)(noise * level * Math.Exp(-6.91 * t / t60) * (1 - Math.Exp(-t / (0.018 * size))));
            }
        }
        double energy = 0;
        for (int i = 0; i < n; i++) energy += sum[i] * sum[i];
        // Scales the tail to unit energy before the echoes come in, so their level of 0.16 holds
        // against any length of tail. The last tenth of a second is then faded out.
        float norm = (float)(1 / Math.Sqrt(energy));
        for (int i = 0; i < n; i++) sum[i] *= norm * Math.Min(1, (n - i) / (0.1f * rate));
        // Walls: a handful of soft echoes in the first 80 ms.
        for (int e = 0; e < 9; e++)
        {
            // The latest echo lies at 0.076 s times size and has to fit into n with its 12
            // samples.
            int at = (int)(rate * size * (0.007 + 0.008 * e + 0.005 * random.NextDouble()));
            float g = (float)(0.16 * Math.Exp(-e * 0.28) * (random.Next(2) * 2 - 1));
            for (int k = 0; k < 12; k++) sum[at + k] += g * (float)Math.Sin(Math.PI * (k + 0.5) / 12) / 6;
        }
        return sum;
    }

    public Ring Apply(Ring dry)
    {
        var wet = new Ring(dry.Length);
        Convolve(dry.L, _left, wet.L);
        Convolve(dry.R, _right, wet.R);
        return wet;
    }

    static void Convolve(float[] input, float[] ir, float[] output)
    {
        // A block of step samples convolved with ir is size - 1 long, so nothing wraps within the
        // transform. ir must be shorter than size, or step is not positive.
        int size = 1 << 18, step = size - ir.Length;
        var hr = new double[size];
        var hi = new double[size];
        for (int i = 0; i < ir.Length; i++) hr[i] = ir[i];
        Fourier.Run(hr, hi);
        // Two blocks ride in one transform, as real and imaginary part.
        int pairs = (input.Length + 2 * step - 1) / (2 * step);
        var done = new (double[] A, double[] B)[pairs];
        // Each pair writes only its own slot; the sums are made afterwards in order, so rounding
        // doesn't depend on the threads. A pair holds about 4 MB until then.
        Parallel.For(0, pairs, new ParallelOptions { MaxDegreeOfParallelism = 3 }, pair =>
        {
            int a = pair * 2 * step, b = a + step;
            var re = new double[size];
            var im = new double[size];
            for (int i = 0; i < step; i++)
            {
                if (a + i < input.Length) re[i] = input[a + i];
                if (b + i < input.Length) im[i] = input[b + i];
            }
            Fourier.Run(re, im);
            // ir is real, so the two blocks don't mix and come back apart as real and imaginary
            // part.
            for (int i = 0; i < size; i++) (re[i], im[i]) = (re[i] * hr[i] - im[i] * hi[i], re[i] * hi[i] + im[i] * hr[i]);
            Fourier.Run(re, im, true);
            done[pair] = (re, im);
        });
        for (int pair = 0; pair < pairs; pair++) for (int i = 0, a = pair * 2 * step; i < size; i++)
        {
            // Blocks overlap by the length of ir and are added; the modulo carries the last tail
            // into the start of the loop.
            output[(a + i) % output.Length] += (float)done[pair].A[i];
            output[(a + step + i) % output.Length] += (float)done[pair].B[i];
        }
    }
}
