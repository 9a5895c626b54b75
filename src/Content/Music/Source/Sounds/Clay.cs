namespace Music;

/// <summary>A mono sound under construction: made of recordings, noise and struck bodies, then shaped.</summary>
sealed class Clay
{
    const int Rate = Sampler.Rate;
    public float[] Data;

    public Clay(double seconds) => Data = new float[(int)(seconds * Rate)];
    public double Seconds => Data.Length / (double)Rate;

    static Clay Fill(double seconds, Func<double, double> f)
    {
        var c = new Clay(seconds);
        for (int i = 0; i < c.Data.Length; i++) c.Data[i] = (float)f(i / (double)Rate);
        return c;
    }

    public static Clay Noise(double seconds, int seed)
    {
        var random = new Random(seed);
        return Fill(seconds, _ => random.NextDouble() * 2 - 1);
    }

    /// <summary>A tone whose pitch and strength are curves over time.</summary>
    public static Clay Tone(double seconds, Func<double, double> hz, Func<double, double>? level = null, double[]? partials = null)
    {
        double phase = 0;
        partials ??= [1];
        return Fill(seconds, t =>
        {
            phase += hz(t) / Rate;
            double v = 0;
            for (int h = 0; h < partials.Length; h++) v += partials[h] * Math.Sin(2 * Math.PI * phase * (h + 1));
            return v * (level?.Invoke(t) ?? 1);
        });
    }

    /// <summary>A struck body: its own frequencies, each with strength and time to fall by 60 dB.</summary>
    public static Clay Struck(double seconds, params (double Hz, double Level, double Fall)[] modes) =>
        Fill(seconds, t => modes.Sum(m => m.Level * Math.Sin(2 * Math.PI * m.Hz * t) * Math.Exp(-6.91 * t / m.Fall)) * Math.Min(1, t / 0.0006));

    /// <summary>A note of a recorded instrument, both sides summed.</summary>
    public static Clay Note(int bank, int program, double pitch, double loud, double length, double tail = 0.4, Func<double, double>? bend = null,
        SoundFont? font = null)
    {
        font ??= Recordings.Instruments;
        var ring = new Ring((int)((length + tail + 0.05) * Rate));
        Sampler.Play(font, font.Zones(bank, program), new()
        {
            Pitch = (float)pitch, Velocity = (float)loud, Length = length, FadeOut = tail, Bend = bend
        }, ring);
        var c = new Clay(length + tail) { };
        for (int i = 0; i < c.Data.Length; i++) c.Data[i] = (ring.L[i] + ring.R[i]) * 2;
        return c;
    }

    /// <summary>A recorded noise (door, bark, punch …) played faster or slower.</summary>
    public static Clay Recorded(int bank, int program, double speed = 1, double seconds = 3, double key = 60)
    {
        var c = Note(bank, program, key, 1, seconds, 0.05, t => 12 * Math.Log2(speed), Recordings.Effects);
        int last = Array.FindLastIndex(c.Data, v => Math.Abs(v) > 1e-4f) + 1;
        c.Data = c.Data[..Math.Max(last, 100)];
        return c.Level(1);
    }

    public static Clay Of(float[] data, double rate) => new(0) { Data = Stretch(data, rate / Rate, Math.Min(1, Rate / rate), false) };

    /// <summary>Scales to a peak, so that layers can be weighed against each other.</summary>
    public Clay Level(double peak) => Scale(peak / (Data.Max(Math.Abs) + 1e-9));

    public Clay Add(Clay other, double at = 0, double gain = 1)
    {
        int from = (int)(at * Rate);
        if (from + other.Data.Length > Data.Length) Array.Resize(ref Data, from + other.Data.Length);
        for (int i = 0; i < other.Data.Length; i++) Data[from + i] += other.Data[i] * (float)gain;
        return this;
    }

    public Clay Shape(Func<double, double> level)
    {
        for (int i = 0; i < Data.Length; i++) Data[i] *= (float)level(i / (double)Rate);
        return this;
    }

    /// <summary>Rises in `rise` seconds, then falls by 60 dB in `fall` seconds.</summary>
    public Clay Hit(double rise, double fall) => Shape(t => t < rise ? t / rise : Math.Exp(-6.91 * (t - rise) / fall));

    /// <summary>A smooth hump, highest at `top` (0..1).</summary>
    public Clay Hump(double top, double sharp = 1)
    {
        double n = Seconds;
        return Shape(t =>
        {
            double x = t / n;
            return Math.Pow(x < top ? 0.5 - 0.5 * Math.Cos(Math.PI * x / top) : 0.5 + 0.5 * Math.Cos(Math.PI * (x - top) / (1 - top)), sharp);
        });
    }

    /// <summary>Noise becomes air or cloth through a moving band.</summary>
    public Clay Band(Func<double, double> hz, double q)
    {
        double low = 0, band = 0;
        for (int i = 0; i < Data.Length; i++)
        {
            double f = 2 * Math.Sin(Math.PI * Math.Min(hz(i / (double)Rate), 9000) / Rate / 2);
            for (int twice = 0; twice < 2; twice++)
            {
                low += f * band;
                band += f * (Data[i] - low - band / q);
            }
            Data[i] = (float)(band / Math.Sqrt(q));
        }
        return this;
    }

    public Clay Low(double hz)
    {
        Biquad.LowPass(hz).Run(Data, false);
        return this;
    }

    public Clay High(double hz)
    {
        Biquad.HighPass(hz).Run(Data, false);
        return this;
    }

    public Clay Boost(double hz, double q, double db)
    {
        Biquad.Peak(hz, q, db).Run(Data, false);
        return this;
    }

    public Clay Scale(double gain) => Shape(_ => gain);

    /// <summary>Presses the loudest moments together, as a close microphone does.</summary>
    public Clay Warm(double drive)
    {
        float peak = Data.Max(Math.Abs) + 1e-9f;
        for (int i = 0; i < Data.Length; i++) Data[i] = (float)(Math.Tanh(Data[i] / peak * drive) / Math.Tanh(drive));
        return this;
    }

    /// <summary>A few early echoes, so that the sound stands somewhere.</summary>
    public Clay Place(double size, double level, int seed = 3)
    {
        var random = new Random(seed);
        var dry = (float[])Data.Clone();
        var soft = Biquad.LowPass(4200);
        for (int i = 0; i < dry.Length; i++) dry[i] = soft.Next(dry[i]);
        Array.Resize(ref Data, Data.Length + (int)(size * Rate));
        for (int e = 1; e <= 24; e++)
        {
            double t = size * Math.Pow(e / 24.0, 0.8) * (0.92 + 0.16 * random.NextDouble());
            float g = (float)(level * Math.Exp(-3.5 * t / size) * (random.Next(2) * 2 - 1) / 2.2);
            int at = (int)(t * Rate);
            for (int i = 0; i < dry.Length && at + i < Data.Length; i++) Data[at + i] += dry[i] * g;
        }
        return this;
    }

    /// <summary>Ends cross over their own beginning, so that the sound goes round without a seam.</summary>
    public Clay Loop(double cross)
    {
        int n = (int)(cross * Rate), length = Data.Length - n;
        var loop = Data[..length];
        for (int i = 0; i < n; i++)
        {
            double x = (i + 0.5) / n * Math.PI / 2;
            loop[i] = (float)(Data[i] * Math.Sin(x) + Data[length + i] * Math.Cos(x));
        }
        Data = loop;
        return this;
    }

    /// <summary>Final form: trimmed, faded, at the wanted loudness of its loudest eighth of a second, peaks below -6 dB, 32 kHz.</summary>
    public float[] Finish(double loudness, bool loop = false)
    {
        if (!loop)
        {
            High(35);
            float peak = Data.Max(Math.Abs), floor = peak * 0.0012f;
            int from = Math.Max(0, Array.FindIndex(Data, v => Math.Abs(v) > floor) - 20),
                to = Array.FindLastIndex(Data, v => Math.Abs(v) > floor) + 1;
            Data = Data[from..to];
            int fade = Math.Min(Data.Length / 5, (int)(0.03 * Rate)), rise = Math.Min(Data.Length / 8, 30);
            for (int i = 0; i < fade; i++) Data[^(i + 1)] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / fade));
            for (int i = 0; i < rise; i++) Data[i] *= i / (float)rise;
        }
        var small = Resample(Data, loop);
        for (int pass = 0; pass < 3; pass++)
        {
            double had = Loudest(small, 32000);
            float gain = (float)Math.Pow(10, (loudness - had) / 20), peak = small.Max(Math.Abs) * gain;
            for (int i = 0; i < small.Length; i++) small[i] *= gain;
            if (peak > 0.49f) for (int i = 0; i < small.Length; i++) small[i] = Soft(small[i]);
        }
        // Filters ring a little before a hard start, so the very ends are closed last.
        if (!loop) for (int i = 0; i < 12; i++)
        {
            small[i] *= i / 12f;
            small[^(i + 1)] *= i / 12f;
        }
        return small;
    }

    /// <summary>Straight up to a third of full scale, then bending towards -6 dB.</summary>
    static float Soft(float v)
    {
        const float knee = 0.3f, top = 0.49f;
        float a = Math.Abs(v);
        return a <= knee ? v : Math.Sign(v) * (knee + (top - knee) * MathF.Tanh((a - knee) / (top - knee)));
    }

    public static double Loudest(float[] data, double rate)
    {
        var padded = new float[data.Length + (int)(rate * 0.25)];
        data.CopyTo(padded, (int)(rate * 0.1));
        return Loudness.Windows([padded], rate, 0.125).Max();
    }

    static float[] Resample(float[] x, bool ring) => Stretch(x, x.Length / Math.Round(x.Length * 32000.0 / Rate), 0.9 * 32000 / Rate, ring);

    /// <summary>Reads a wave at another speed; `cut` keeps what the new rate can't carry out of it.</summary>
    static float[] Stretch(float[] x, double step, double cut, bool ring)
    {
        var y = new float[(int)Math.Round(x.Length / step)];
        for (int i = 0; i < y.Length; i++)
        {
            double at = i * step, sum = 0;
            int whole = (int)at;
            for (int t = -24; t <= 24; t++)
            {
                int j = whole + t;
                if (ring) j = (j + x.Length) % x.Length;
                else if (j < 0 || j >= x.Length) continue;
                double u = whole + t - at, w = 0.5 + 0.5 * Math.Cos(Math.PI * u / 25);
                sum += x[j] * cut * (u == 0 ? 1 : Math.Sin(Math.PI * u * cut) / (Math.PI * u * cut)) * w;
            }
            y[i] = (float)sum;
        }
        return y;
    }
}
