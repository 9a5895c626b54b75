/*
 * Makes the raw materials that the other sound classes mix. Pitched instruments wrap Clay.Note,
 * wood, metal and glass are sums of dying tones passed to Clay.Struck, and cloth, gravel and
 * jingling are built by scattering many small sounds at random. Cloth and Leather build on Grains,
 * Jingle on Metal, and Swing on Air. Randomness comes from the seed passed in, so equal arguments
 * draw equal numbers; adding, removing or reordering a draw alters the sounds made from every
 * seed. Lengths and falls are in seconds, frequencies in Hz, and keys in semitones.
 */
namespace Music.Sounds;

/// <summary>What sounds are made of: strings, wood, metal, glass, cloth, air.</summary>
static class Matter
{
    public static Clay Koto(double key, double loud = 0.7, double length = 0.25, double tail = 0.5) => Clay.Note(0, 107, key, loud, length, tail);
    public static Clay Lute(double key, double loud = 0.7, double length = 0.07, double tail = 0.1) => Clay.Note(0, 106, key, loud, length, tail);
    public static Clay Harp(double key, double loud = 0.7, double length = 0.3, double tail = 0.9) => Clay.Note(0, 46, key, loud, length, tail);
    /// <summary>
    /// The length is fixed at 0.2 s, so callers shape the ring through the tail alone.
    /// </summary>
    public static Clay Bar(double key, double loud = 0.6, double tail = 0.8) => Clay.Note(0, 8, key, loud, 0.2, tail);
    public static Clay Choir(double key, double loud, double length, double tail) => Clay.Note(0, 52, key, loud, length, tail);
    public static Clay Gong(double key, double loud = 0.5, double length = 0.5, double tail = 0.9) => Clay.Note(0, 14, key, loud, length, tail);

    /// <summary>
    /// Three tones out of tune with each other, the higher ones weaker and shorter: Wood(150, 0.2)
    /// gives 150, 363 and 615 Hz in a piece 0.24 s long. The seed changes nothing but the short
    /// knock of noise around three times the pitch.
    /// </summary>
    public static Clay Wood(double hz, double fall, int seed = 1) => Clay.Struck(fall * 1.2, (hz, 1, fall), (hz * 2.42, 0.5, fall * 0.6),
        (hz * 4.1, 0.25, fall * 0.4)).Add(Clay.Noise(0.02, seed).Band(_ => hz * 3, 2).Hit(0.001, 0.012), 0, 0.5);

    /// <summary>Plates and blades: every tone is a pair that beats, and the stroke itself wakes many short ones.</summary>
    public static Clay Metal(double hz, double fall, int seed = 1)
    {
        var random = new Random(seed);
        // Ratios away from whole numbers keep the tones from melting into one clear note, which is
        // what makes it metal.
        double[] ratios = [1, 1.51, 2.09, 2.76, 3.42, 4.31, 5.4, 6.63];
        var modes = new List<(double, double, double)>();
        for (int i = 0; i < ratios.Length; i++)
        {
            // Each tone is up to 2 % sharp, and higher ones are weaker and die sooner: with a fall
            // of 0.7 s the eighth lasts about 0.2 s.
            double tone = hz * ratios[i] * (1 + 0.02 * random.NextDouble()), level = Math.Pow(0.78, i) * (0.6 + 0.4 * random.NextDouble()),
                time = fall / (1 + 0.35 * i);
            modes.Add((tone, level * 0.65, time));
            // The partner lies 0.3 to 0.9 % higher, so a tone of 1000 Hz beats 3 to 9 times a
            // second. It fades a little sooner, and the beating fades with it.
            modes.Add((tone * (1.003 + 0.006 * random.NextDouble()), level * 0.45, time * 0.85));
        }
        // The clang of the stroke: twelve weak tones between 2 and 9 times hz, gone within 0.05 s,
        // or sooner if the metal itself falls faster.
        for (int i = 0; i < 12; i++) modes.Add((hz * (2 + 7 * random.NextDouble()), 0.16 * random.NextDouble(), Math.Min(fall, 0.05)));
        // Tones from 15000 Hz up are left out. Metal(5200, 0.16) thus loses its upper four ratios,
        // since 5200 * 3.42 is already 17784. The filter runs after the draws, so it does not
        // shift the random sequence.
        return Clay.Struck(fall * 1.1, [.. modes.Where(m => m.Item1 < 15000)]);
    }

    public static Clay Glass(double key, double fall, double level = 1)
    {
        // Turns a key into Hz: 69 gives 440, 81 gives 880, and 88 about 1319. Fractions of a key
        // work too.
        double hz = 440 * Math.Pow(2, (key - 69) / 12);
        return Clay.Struck(fall * 1.1, (hz, level, fall), (hz * 2.76, 0.35 * level, fall * 0.45), (hz * 5.4, 0.12 * level, fall * 0.2));
    }

    /// <summary>
    /// The pitch drops from the first value towards the second at a fixed pace, whatever the fall:
    /// after 22 ms 37 % of the gap is left. Thud(230, 120, 0.08) is then at about 160 Hz.
    /// </summary>
    public static Clay Thud(double from, double to, double fall) =>
        Clay.Tone(fall * 1.1, t => to + (from - to) * Math.Exp(-t / 0.022)).Hit(0.002, fall);

    /// <summary>Many tiny grains make gravel, leaves, cloth or fire.</summary>
    public static Clay Grains(double seconds, int count, double low, double high, double fall, int seed, Func<double, double>? density = null)
    {
        var random = new Random(seed);
        var c = new Clay(seconds);
        for (int i = 0; i < count; i++)
        {
            double at = random.NextDouble();
            // Count is the number of tries, not of grains: with the density 1 - x about half are
            // kept, and a density of 1 or more keeps them all. Without a density the second draw
            // is skipped, so the same seed yields other grains.
            if (density != null && random.NextDouble() > density(at)) continue;
            // Spreads pitches evenly by ratio, not by Hz: between 900 and 4500 a draw of 0.5 gives
            // about 2012, not 2700. Both bounds must be above zero.
            double hz = low * Math.Pow(high / low, random.NextDouble());
            // A grain is fall * 2 long and starts early enough to end inside the piece, so seconds
            // must not be less than that, or starts turn negative. The factor 1000 keeps the noise
            // seeds of neighbouring seeds apart up to a count of 1000. Multiplying two draws makes
            // quiet grains common and loud ones rare.
            c.Add(Clay.Noise(fall * 2, seed * 1000 + i).Band(_ => hz, 3).Hit(0.0008, fall * (0.6 + 0.8 * random.NextDouble())),
                at * (seconds - fall * 2), 0.2 + 0.8 * random.NextDouble() * random.NextDouble());
        }
        return c;
    }

    /// <summary>Small rings and plates falling against each other.</summary>
    public static Clay Jingle(double seconds, int count, double low, double high, double fall, int seed)
    {
        var random = new Random(seed);
        var c = new Clay(seconds);
        // Each ring has its own slot and starts in the first 70 % of it, so the order holds and
        // none bunch up: 22 rings over 0.34 s with a fall of 0.06 s get slots of about 13 ms.
        // Start times leave one fall free at the end.
        for (int i = 0; i < count; i++)
            c.Add(Metal(low * Math.Pow(high / low, random.NextDouble()), fall * (0.6 + 0.8 * random.NextDouble()), seed + i),
                (i + 0.7 * random.NextDouble()) / count * (seconds - fall), 0.25 + 0.75 * random.NextDouble());
        return c;
    }

    /// <summary>
    /// 400 tries per second, thickest in the middle: 0.2 s makes 80 tries, of which the sine keeps
    /// about 64 %. It uses seed and seed + 1, so callers that want unlike layers should not take
    /// neighbouring seeds.
    /// </summary>
    public static Clay Cloth(double seconds, int seed) => Grains(seconds, (int)(seconds * 400), 700, 3800, 0.02, seed, x => Math.Sin(Math.PI * x))
        .Add(Clay.Noise(seconds, seed + 1).Band(t => 900 + 1500 * Math.Abs(Math.Sin(10 * t)), 1).Hump(0.4), 0, 0.25);

    /// <summary>Leather gives and creaks.</summary>
    public static Clay Leather(double seconds, int seed) => Grains(seconds, (int)(seconds * 260), 350, 1900, 0.014, seed, x => Math.Sin(Math.PI * x))
        .Add(Grains(seconds, 9, 500, 900, 0.02, seed + 1), 0, 0.8);

    /// <summary>Air that rises and sinks in pitch as something passes; it's nearest at `top` (0..1). Two bands in a row keep the hiss out.</summary>
    public static Clay Air(double seconds, double low, double high, double q, int seed, double top = 0.55)
    {
        double Path(double t)
        {
            // Nearness rises from 0 to 1 at top and then sinks to 0.25, not to 0, so the sound
            // ends higher than it began. Top must lie strictly between 0 and 1, since both sides
            // divide by it.
            double x = t / seconds, near = x < top ? x / top : 1 - 0.75 * (x - top) / (1 - top);
            // Nearness moves the pitch by ratio from low to high. With 350 and 1300 Hz it starts
            // at 350, peaks at 1300 and ends near 493. The clamp matters at the edges: a negative
            // base raised to 1.4 would be NaN.
            return low * Math.Pow(high / low, Math.Pow(Math.Sin(Math.PI / 2 * Math.Clamp(near, 0, 1)), 1.4));
        }
        return Clay.Noise(seconds, seed).Band(Path, q * 1.3).Band(Path, q);
    }

    /// <summary>
    /// Lays a second air at about half the pitch under the first, which gives the swing body; it
    /// peaks slightly sooner. It uses seed and seed + 9.
    /// </summary>
    public static Clay Swing(double seconds, double low, double high, double q, int seed, double top = 0.55) =>
        Air(seconds, low, high, q, seed, top).Hump(top, 1.5).Add(Air(seconds, low * 0.5, high * 0.45, 1.2, seed + 9, top).Hump(top * 0.9, 2), 0, 0.6);
}
