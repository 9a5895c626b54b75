/*
 * Builds the sounds of a forge by layering short Clay pieces over one another. Add mixes a piece
 * into the Clay on its left, lengthens that Clay if needed and returns it, so a chain of calls
 * keeps working on one buffer. Order therefore matters: Scale, Warm, Low and Place act only on the
 * layers added before them. Bubbles and Shards scatter many small pieces from a seeded Random, so
 * a seed repeats the same pattern.
 */
using static Music.Sounds.Matter;

namespace Music.Sounds;

/// <summary>Strengthening and setting stones.</summary>
static class Forge
{
    /// <summary>
    /// Gives each bubble its own slot of the time, so they come unevenly but never bunch up at one
    /// end. A count of zero leaves silence.
    /// </summary>
    static Clay Bubbles(double seconds, int count, int seed)
    {
        var random = new Random(seed);
        var c = new Clay(seconds);
        for (int i = 0; i < count; i++)
        {
            // The last term lifts the range as the bubbles go on: with 22 of them, the first
            // starts at 350 to 850 Hz and the last at about 684 to 1184 Hz.
            double low = 350 + 500 * random.NextDouble() + 350.0 * i / count;
            // The pitch rises by about half (1.54 times) within 0.06 s. Holding back 0.07 s lets
            // the last bubble end inside the sound.
            c.Add(Clay.Tone(0.06, t => low * (1 + 9 * t)).Hump(0.25), (i + random.NextDouble()) / count * (seconds - 0.07),
                0.4 + 0.6 * random.NextDouble());
        }
        return c;
    }

    /// <summary>It works: bubbles and a shimmer that climbs without arriving.</summary>
    public static Clay Work()
    {
        var c = Bubbles(1, 22, 301).Scale(0.35).Add(Air(1.1, 500, 3800, 3, 302, 0.9).Hump(0.8), 0, 0.25);
        double[] keys = [74, 76, 79, 81, 83, 86, 88, 91];
        // Each key enters 0.11 s later and a little louder, from gain 0.05 up to 0.134.
        for (int i = 0; i < keys.Length; i++) c.Add(Glass(keys[i] + 12, 0.35), 0.11 * i + 0.05, 0.05 + 0.012 * i);
        return c.Place(0.15, 0.25);
    }

    /// <summary>The hammer falls true and the metal sings the chord.</summary>
    public static Clay Success()
    {
        var c = Metal(1175, 0.7, 303).Scale(0.4).Add(Thud(170, 85, 0.13), 0, 0.7);
        // Both arrays are read with one index, so a new key needs its own start time.
        double[] keys = [74, 78, 81, 86], at = [0.12, 0.19, 0.26, 0.34];
        for (int i = 0; i < keys.Length; i++) c.Add(Harp(keys[i], 0.65, 0.5, 0.6), at[i], 0.9).Add(Bar(keys[i] + 12, 0.55), at[i], 0.35);
        return c.Place(0.25, 0.3);
    }

    /// <summary>A dull blow, and two steps down.</summary>
    public static Clay Failure() =>
        Thud(150, 62, 0.22).Add(Metal(310, 0.16, 304), 0, 0.25).Add(Clay.Noise(0.3, 305).Band(t => 2600 - 5000 * t, 1.5).Hit(0.004, 0.26), 0.02, 0.18)
        .Add(Koto(62, 0.55, 0.2, 0.3), 0.16, 0.8).Add(Koto(61, 0.55, 0.3, 0.45), 0.32, 0.8).Low(4500).Place(0.1, 0.2);

    /// <summary>The thing bursts.</summary>
    public static Clay Destroy() => Shards(0.5, 26, 1300, 5200, 306).Add(Clay.Noise(0.12, 307).High(900).Hit(0.0006, 0.09), 0, 0.8)
        .Add(Thud(190, 48, 0.4), 0, 1).Warm(1.6).Add(Shards(0.45, 12, 2000, 6000, 308), 0.22, 0.2).Place(0.15, 0.25);

    /// <summary>
    /// Pieces crowd at the start and thin out. Keep `seconds` at 0.17 or more, the longest fall, or
    /// a start could be negative and Add would index before the buffer.
    /// </summary>
    public static Clay Shards(double seconds, int count, double low, double high, int seed)
    {
        var random = new Random(seed);
        var c = new Clay(seconds);
        for (int i = 0; i < count; i++)
        {
            // Equal draws give equal musical steps: from 1300 to 5200 Hz, a draw of 0.5 gives 2600
            // Hz.
            double hz = low * Math.Pow(high / low, random.NextDouble()), fall = 0.05 + 0.12 * random.NextDouble();
            // Squaring the draw puts half of the pieces, on average, into the first quarter of the
            // possible starts.
            c.Add(Clay.Struck(fall * 1.1, (hz, 1, fall), (hz * 1.83, 0.6, fall * 0.7), (hz * 2.9, 0.4, fall * 0.5)),
                Math.Pow(random.NextDouble(), 2) * (seconds - fall), 0.15 + 0.5 * random.NextDouble());
        }
        return c;
    }

    /// <summary>Two taps of a chisel and the hole gives way.</summary>
    public static Clay Punch() => Metal(1580, 0.12, 309).Scale(0.5).Add(Wood(430, 0.05, 15), 0, 0.4).Add(Metal(1620, 0.12, 310), 0.15, 0.5)
        .Add(Wood(430, 0.05, 16), 0.15, 0.4).Add(Metal(1240, 0.35, 311), 0.31, 0.6).Add(Thud(210, 100, 0.1), 0.31, 0.6)
        .Add(Grains(0.14, 30, 2200, 6500, 0.006, 312, x => 1 - x), 0.32, 0.3);

    /// <summary>A stone clicks into its seat and wakes.</summary>
    public static Clay Insert()
    {
        var c = Wood(1150, 0.04, 17).Add(Metal(2300, 0.1, 313), 0, 0.3);
        double[] keys = [86, 93, 98, 105];
        // Gain drops by 0.05 per key, so a seventh key would be silent.
        for (int i = 0; i < keys.Length; i++) c.Add(Glass(keys[i], 0.8 - 0.1 * i), 0.07 + 0.06 * i, 0.3 - 0.05 * i);
        return c.Add(Swing(0.5, 900, 4200, 2, 314), 0.04, 0.06).Place(0.25, 0.3);
    }

    public static Clay Remove() => Grains(0.1, 14, 900, 2600, 0.01, 315).Scale(0.6).Add(Shards(0.3, 14, 1800, 5600, 316), 0.09, 0.8)
        .Add(Clay.Noise(0.05, 317).High(1500).Hit(0.0006, 0.04), 0.09, 0.6).Add(Thud(240, 110, 0.1), 0.09, 0.6).Place(0.08, 0.2);
}
