namespace Music.Sounds;

/// <summary>
/// A cry, a groan, a growl: a recorded voice said anew with its own pitch, pace and strength. All curves run over the call from 0 to 1.
/// </summary>
sealed record Voice(double Seconds, Func<double, double> Pitch, params string[] Sounds)
{
    /// <summary>Which part of the recording is heard: up to 1 the first pair of sounds, whose end is the open vowel, up to 2 the second.</summary>
    public Func<double, double> Place = Line((0, 0.6), (0.3, 0.93), (1, 0.985));

    /// <summary>Size of the head: 1.17 turns a man into a woman, 0.8 into something large.</summary>
    public double Size = 1;
    public double Breath = 0.1, Rough = 0.015, Effort = 8, Attack = 0.018, Release = 0.45, Fall = 0.4, Grit = 1.2;

    /// <summary>Breath before the tone, as in "hah".</summary>
    public double Huff;

    public Clay Say(int seed)
    {
        var take = Recordings.Voice.Say(Sounds);
        var random = new Random(seed);
        int n = (int)(Seconds * Size * take.Rate), count = take.Folds.Count;
        var source = new float[n];
        double Seek(double place) => place < 1 ? place * take.Joint : take.Joint + (place - 1) * (take.Throat.Length - take.Joint);
        int Near(double at)
        {
            int f = 0;
            while (f + 1 < count && take.Folds[f + 1].At - at < at - take.Folds[f].At) f++;
            return f;
        }
        // Takes were spoken at different strengths; the held part sets the measure.
        double strength = Math.Sqrt(take.Throat.Take(take.Joint).TakeLast(1600).Average(v => v * v)) + 1e-6;
        double Loud(double x)
        {
            double t = Math.Max(0, x * Seconds - (Huff > 0 ? 0.025 : 0));
            return (0.5 - 0.5 * Math.Cos(Math.PI * Math.Min(1, t / Attack))) * (1 - Fall * x)
                * (x < 1 - Release ? 1 : Math.Pow(0.5 + 0.5 * Math.Cos(Math.PI * (x - 1 + Release) / Release), 1.3));
        }

        double wander = 0;
        for (double at = 0; at < n;)
        {
            double x = at / n;
            int f = Math.Clamp(Near(Seek(Place(x))) + random.Next(-2, 3), 1, count - 2), from = take.Folds[f].At;
            wander = wander * 0.8 + (random.NextDouble() - 0.5) * Rough;
            double period = take.Rate / (Pitch(x) / Size) * (1 + wander + (random.NextDouble() - 0.5) * Rough);
            double before = Math.Min(from - take.Folds[f - 1].At, period) * 0.45, after = Math.Min(take.Folds[f + 1].At - from, period * 1.3);
            double gain = Loud(x) / strength * (1 + (random.NextDouble() - 0.5) * Rough * 8);
            for (int i = (int)-before; i < after; i++)
            {
                int to = (int)at + i, s = from + i;
                if (to < 0 || to >= n || s < 0 || s >= take.Throat.Length) continue;
                double w = i < 0 ? 0.5 + 0.5 * Math.Cos(Math.PI * i / before) : 0.5 + 0.5 * Math.Cos(Math.PI * i / after);
                source[to] += (float)(take.Throat[s] * w * gain);
            }
            // Breath blows while the folds are open.
            double puff = Breath * (Loud(x) * 0.7 + 1.5 * x * x * (1 - x))
                + Huff * Math.Sin(Math.PI * Math.Min(1, Math.Pow(x * Seconds / 0.07, 0.6)));
            for (int i = 0; i < period; i++)
                if ((int)at + i < n) source[(int)at + i] += (float)((random.NextDouble() * 2 - 1) * puff * (0.35 + Math.Sin(Math.PI * i / period)));
            at += period;
        }

        var spoken = new float[n];
        for (int i = 0; i < n; i++)
        {
            var mouth = take.Folds[Near(Seek(Place(i / (double)n)))].Mouth;
            double v = source[i];
            for (int j = 0; j < mouth.Length && j < i; j++) v += mouth[j] * spoken[i - 1 - j];
            spoken[i] = (float)v;
        }

        var c = Clay.Of(spoken, take.Rate * Size).High(Pitch(1) * 0.7).High(Pitch(1) * 0.7);
        // Whoever shouts sounds brighter, and the air past the teeth follows.
        Biquad.Shelf(1500, Effort, true).Run(c.Data, false);
        c.Warm(Grit);
        double follow = 0;
        var air = Clay.Noise(c.Seconds, seed + 7).High(5200).Low(11000);
        for (int i = 0; i < air.Data.Length && i < c.Data.Length; i++)
        {
            follow += (Math.Abs(c.Data[i]) - follow) * 0.004;
            air.Data[i] *= (float)follow;
        }
        return c.Add(air, 0, 0.05 + Breath * 0.3);
    }

    /// <summary>Smooth steps through points; pitches are bent as the ear counts them.</summary>
    public static Func<double, double> Line(params (double At, double Value)[] points) => x =>
    {
        for (int i = 1; i < points.Length; i++)
            if (x <= points[i].At)
            {
                double k = (x - points[i - 1].At) / (points[i].At - points[i - 1].At);
                return points[i - 1].Value * Math.Pow(points[i].Value / points[i - 1].Value, k * k * (3 - 2 * k));
            }
        return points[^1].Value;
    };
}
