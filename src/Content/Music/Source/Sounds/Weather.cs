/*
 * Builds wind, night and sea loops from noise. Wind makes the gusts for both DayWind and
 * NightWind, which lays cricket chirps over them. Sea times its surf and its hiss by Swell.
 */
namespace Music.Sounds;

/// <summary>Loops that lie under everything.</summary>
static class Weather
{
    public static Clay DayWind() => Wind(9, 96, 420, 0.9, 0.25);

    /// <summary>Wind lower than by day, and crickets at two distances.</summary>
    public static Clay NightWind()
    {
        var c = Wind(9, 97, 260, 1.2, 0.06);
        // A chirp is three pulses 0.043 s apart, repeated every 1 / rate seconds: at rate 2.1
        // about every 0.48 s.
        foreach (var (hz, rate, level, from) in new[] { (4350.0, 2.1, 0.035, 0.1), (3900.0, 1.63, 0.018, 0.35) })
            for (double t = from; t < 7.6; t += 1 / rate) for (int p = 0; p < 3; p++) c.Add(Clay.Tone(0.03, _ => hz).Hump(0.4), t + p * 0.043, level);
        return c;
    }

    public static Clay Sea()
    {
        var c = Clay.Noise(10, 98).Band(t => 380 + 900 * Math.Pow(Swell(t, 5, 1.7), 2), 0.7).Shape(t => 0.18 + Math.Pow(Swell(t, 5, 1.7), 2.2));
        // Shift 2.3 instead of 1.7 lets the hiss peak at 3.55 s, 0.6 s after the surf.
        return c.Add(Clay.Noise(10, 99).High(2500).Shape(t => Math.Pow(Swell(t, 5, 2.3), 4)), 0, 0.16).Loop(2);
    }

    static double Swell(double t, double period, double shift) => 0.5 + 0.5 * Math.Sin(2 * Math.PI * (t - shift) / period);

    static Clay Wind(double seconds, int seed, double hz, double q, double leaves)
    {
        // The three amplitudes add up to 0.5, so a gust stays within 0 and 1 and the fractional
        // power below never gets a negative base.
        double Gust(double t, double s) => 0.5 + 0.22 * Math.Sin(t * 0.9 + s) + 0.18 * Math.Sin(t * 1.7 + s * 2.3) + 0.1 * Math.Sin(t * 3.1 + s * 4);
        return Clay.Noise(seconds, seed).Band(t => hz * (0.6 + 0.9 * Gust(t, seed)), q).Shape(t => 0.35 + Gust(t, seed)).Add(Clay.Noise(seconds,
            seed + 100).Band(t => hz * 2.3 * (0.7 + 0.7 * Gust(t, seed + 1)), 2.5).Shape(t => Math.Pow(Gust(t, seed + 1), 2)), 0, 0.35)
            .Add(Clay.Noise(seconds, seed + 200).High(2800).Low(7000).Shape(t => Math.Pow(Gust(t, seed + 0.5), 2.5)), 0, leaves).Loop(1.5);
    }
}
