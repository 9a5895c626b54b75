/*
 * Checks by measurement how the sampler renders a sound font: notes are played into a ring, then
 * analysed for pitch, attack, decay and spectrum. Report prints a table for a fixed list of
 * instruments, Compare sets the sampler beside fluidsynth, and Used lists the off-pitch notes of
 * given songs. Error is the measurement behind Used and returns a correction-sized value in cents,
 * cached in Known. Pitch and Error both look at the first four harmonics, but Pitch takes the
 * highest peak and Error the average over a band.
 */
namespace Music;

/// <summary>Measures pitch, attack and decay of the instruments as our sampler plays them.</summary>
static class Tuning
{
    public static void Report(SoundFont main)
    {
        (string, int, int, int[])[] list =
        [
            ("koto", 0, 107, [50, 62, 74]), ("taisho koto", 8, 107, [50, 62, 74]), ("shamisen", 0, 106, [50, 62, 74]),
            ("dulcimer", 0, 15, [50, 62, 74, 86]),
            ("shakuhachi", 0, 77, [62, 69, 74, 81]), ("pan flute", 0, 75, [62, 69, 74, 81]), ("flute", 0, 73, [62, 69, 74, 81]),
            ("recorder", 0, 74, [62, 69, 74, 81]), ("ocarina", 0, 79, [62, 69, 74, 81]),
            ("fiddle", 0, 110, [57, 62, 69, 74]), ("violin", 0, 40, [57, 62, 69, 74]), ("cello", 0, 42, [38, 45, 57]),
            ("harp", 0, 46, [38, 50, 62, 74]), ("nylon", 0, 24, [40, 50, 62, 74]), ("mandolin", 16, 25, [55, 62, 74]),
            ("strings slow", 0, 49, [50, 62, 74]), ("strings fast", 0, 48, [50, 62, 74]), ("celli slow", 40, 49, [38, 45, 57]),
            ("basses slow", 50, 49, [28, 38]), ("choir", 0, 52, [50, 62, 74]), ("oohs", 0, 53, [50, 62, 74]), ("pizz", 0, 45, [38, 50, 62, 74]),
            ("oboe", 0, 68, [62, 74]), ("engl horn", 0, 69, [55, 62, 74]), ("clarinet", 0, 71, [55, 62, 74]), ("horns", 0, 60, [45, 50, 62]),
            ("celesta", 0, 8, [74, 86]), ("tinker bell", 0, 112, [62, 74, 86]), ("kalimba", 0, 108, [62, 74]), ("ac bass", 0, 32, [28, 38, 45]),
            ("vibraphone", 0, 11, [62, 74]), ("bagpipe", 0, 109, [50, 62, 74]), ("sitar", 0, 104, [50, 62]), ("shenai", 0, 111, [62, 74]),
            ("taiko", 0, 116, [48, 60]), ("bass drum", 8, 116, [36, 48, 60]), ("timpani", 0, 47, [38, 45]), ("temple blocks", 1, 115, [60, 65, 70]),
            ("woodblock", 0, 115, [60, 72]),
        ];
        foreach (var (name, bank, program, keys) in list)
        {
            Console.Write($"{name,-13}");
            foreach (int key in keys)
            {
                // Four seconds for a note of two leave room for the release, which would otherwise
                // wrap round into the attack being measured.
                var ring = new Ring(Sampler.Rate * 4);
                Sampler.Play(main, main.Zones(bank, program), new() { Length = 2, Pitch = key, Velocity = 0.7f }, ring);
                // Attack, drop and pitch are taken from the left channel alone; loudness uses
                // both.
                var (attack, drop) = Shape(ring.L);
                Console.Write(
                    $" | {key} {Pitch(ring.L, key):+0;-0;0}c atk {attack * 1000:0}ms 1s {drop:0}dB "
                    + $"{Loudness.Integrated(Sampler.Rate, ring.L, ring.R):0}");
            }
            Console.WriteLine();
        }
    }

    /// <summary>
    /// The same notes by our sampler and by a known synthesiser: difference of the third-octave spectra and of the loudness curves.
    /// </summary>
    public static void Compare(SoundFont font)
    {
        string folder = Directory.CreateTempSubdirectory().FullName, midi = Path.Combine(folder, "one.mid"), wave = Path.Combine(folder, "one.wav");
        foreach (var (name, program, key) in new[]
            { ("koto", 107, 62), ("shamisen", 106, 67), ("dulcimer", 15, 74), ("harp", 46, 62), ("nylon guitar", 24, 57), ("pan flute", 75, 69),
            ("flute", 73, 74), ("violin", 40, 69), ("strings", 49, 62), ("choir", 52, 64), ("celesta", 8, 86), ("taiko", 116, 48) })
        {
            // Program change, note on at velocity 89, then note off after 0x8F 0x00 = 15 * 128 =
            // 1920 ticks, and as many again before the end. At 960 ticks a beat and the default
            // 120 beats a minute that is one second each. The length must stay below 256, as the
            // header below gives it a single byte.
            byte[] track = [0, 0xC0, (byte)program, 0, 0x90, (byte)key, 89, 0x8F, 0x00, 0x80, (byte)key, 0, 0x8F, 0x00, 0xFF, 0x2F, 0];
            File.WriteAllBytes(midi, [.. "MThd"u8, 0, 0, 0, 6, 0, 0, 0, 1, 0x03, 0xC0, .. "MTrk"u8, 0, 0, 0, (byte)track.Length, .. track]);
            // Reverb and chorus are switched off, because the sampler adds neither and they would
            // show up as differences.
            Wave.Tool("fluidsynth", "-ni", "-q", "-R", "0", "-C", "0", "-g", "0.5", "-r", "44100", "-F", wave, font.Path, midi);
            var theirs = Wave.Read(wave).Channels;
            var ring = new Ring(Sampler.Rate * 3);
            // Length, key and velocity must match the notes in the midi bytes above.
            Sampler.Play(font, font.Zones(0, program), new() { Length = 1, Pitch = key, Velocity = 89 / 127f }, ring);
            // Both are mixed to mono; theirs is padded with silence and cut, so that the two have
            // equal length.
            float[] a = [.. ring.L.Zip(ring.R, (l, r) => l + r)],
                b = [.. theirs[0].Zip(theirs[1], (l, r) => l + r).Concat(new float[Sampler.Rate * 3]).Take(a.Length)];
            var (sa, sb) = (Thirds(a), Thirds(b));
            // Bands more than 45 dB below our strongest are left out. Taking off the mean removes
            // a plain level difference: gaps of 2, 4 and 6 dB have mean 4 and give (2 + 0 + 2) / 3
            // = 1.3 dB.
            double mean = sa.Zip(sb).Where(p => p.First > -45).Average(p => p.First - p.Second),
                spectrum = sa.Zip(sb).Where(p => p.First > -45).Average(p => Math.Abs(p.First - p.Second - mean));
            var ((attackA, dropA), (attackB, dropB)) = (Shape(a), Shape(b));
            Console.WriteLine(
                $"{name,-13} spectrum differs {spectrum:0.0} dB on average; attack {attackA * 1000:0}/{attackB * 1000:0} ms, after 1 s "
                + $"{dropA:0}/{dropB:0} dB (ours/theirs)");
        }
        Directory.Delete(folder, true);
    }

    public static double[] Thirds(float[] x, double rate = Sampler.Rate)
    {
        // About three seconds at 44100 Hz; shorter sound is padded with zeros, longer sound is
        // cut.
        int size = 1 << 17;
        var re = new double[size];
        var im = new double[size];
        for (int i = 0; i < Math.Min(size, x.Length); i++) re[i] = x[i];
        Fourier.Run(re, im);
        var bands = new double[24];
        for (int b = 1; b < size / 2; b++)
        {
            // Band 0 starts at 63 Hz and three bands make an octave: 440 Hz gives 3 * log2(6.98) =
            // 8.4, so band 8. The 24 bands end near 16 kHz.
            int band = (int)Math.Floor(3 * Math.Log2(b * rate / size / 63));
            if (band >= 0 && band < 24) bands[band] += re[b] * re[b] + im[b] * im[b];
        }
        double top = bands.Max();
        // Levels are relative to the strongest band, which is 0 dB; 1e-9 sets a floor of -90 dB.
        // The input must not be silent, or there is nothing to divide by.
        return [.. bands.Select(v => 10 * Math.Log10(v / top + 1e-9))];
    }

    /// <summary>
    /// Loudness is keyed in fifths, so 0.61 and 0.75 share one entry, measured at whichever came
    /// first.
    /// </summary>
    static readonly System.Collections.Concurrent.ConcurrentDictionary<(SoundFont, int, int, int, int), double> Known = [];

    /// <summary>How far a recording's mean pitch is off, in cents; vibrato is averaged out.</summary>
    public static double Error(SoundFont font, int bank, int program, int key, float loud) =>
        Known.GetOrAdd((font, bank, program, key, (int)(loud * 5)), _ =>
    {
        var ring = new Ring(Sampler.Rate * 2);
        Sampler.Play(font, font.Zones(bank, program), new() { Length = 1.8, Pitch = key, Velocity = loud }, ring);
        const int size = 65536;
        var re = new double[size];
        var im = new double[size];
        // Starting 6000 samples in, about 0.14 s, skips the attack, and the window ends before the
        // note's 1.8 s are over. The cosine window keeps strong partials from leaking into other
        // bands.
        for (int i = 0; i < size; i++) re[i] = (ring.L[i + 6000] + ring.R[i + 6000]) * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size));
        Fourier.Run(re, im);
        double hz = 440 * Math.Pow(2, (key - 69) / 12.0), best = 0, cents = 0;
        for (int h = 1; h <= 4; h++)
        {
            double sum = 0, weighted = 0;
            // Four percent either way is about 70 cents, wide enough to take in vibrato.
            for (int b = (int)(hz * h * 0.96 * size / Sampler.Rate); b <= hz * h * 1.04 * size / Sampler.Rate; b++)
            {
                double e = re[b] * re[b] + im[b] * im[b];
                sum += e;
                // Each bin's distance from the exact harmonic, weighted by its energy; positive
                // means the recording is sharp.
                weighted += e * 1200 * Math.Log2(b * (double)Sampler.Rate / size / (hz * h));
            }
            // The harmonic with the most energy decides, since the fundamental can be weak.
            if (sum > best)
            {
                best = sum;
                cents = weighted / sum;
            }
        }
        // Up to 4 cents counts as in tune, and 45 or more as a failed measurement; both give 0.
        return Math.Abs(cents) is > 4 and < 45 ? cents : 0;
    });

    /// <summary>Every note that the pieces use, where a recording is more than 8 cents off.</summary>
    public static void Used(SoundFont main, IEnumerable<Song> songs)
    {
        // Struck instruments are left out. Players that share a bank and program are measured
        // together under the first one's name.
        foreach (var group in songs.SelectMany(s => s.Parts).Where(p => p.Player.Touch != Touch.Strike)
            .GroupBy(p => (p.Player.Bank, p.Player.Program)))
        {
            // Each pitch is measured once at loudness 0.6. A group needs at least one note,
            // because its first and last are printed.
            var off = group.SelectMany(p => p.Notes).Select(n => n.Pitch).Distinct().Order()
                .Select(k => (k, c: Error(main, group.Key.Bank, group.Key.Program, k, 0.6f))).ToArray();
            Console.WriteLine($"{group.First().Player.Name,-12} {off.First().k}-{off.Last().k}: "
                + string.Join(" ", off.Where(o => Math.Abs(o.c) > 8).Select(o => $"{o.k}:{o.c:+0;-0}")));
        }
    }

    /// <summary>Cents off the wanted key, from the strongest peak near one of the first harmonics.</summary>
    static double Pitch(float[] data, int key)
    {
        int size = 65536;
        var re = new double[size];
        var im = new double[size];
        // Skips the first 0.1 s; the data must hold at least 65536 + 4410 samples.
        for (int i = 0; i < size; i++) re[i] = data[i + 4410] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size));
        Fourier.Run(re, im);
        // 999 comes back when no peak is found.
        double best = 0, cents = 999, hz = 440 * Math.Pow(2, (key - 69) / 12.0);
        for (int h = 1; h <= 4; h++) for (int b = (int)(hz * h * 0.95 * size / Sampler.Rate); b < hz * h * 1.05 * size / Sampler.Rate; b++)
        {
            double Mag(int k) => Math.Sqrt(re[k] * re[k] + im[k] * im[k]);
            double m = Mag(b), l = Mag(b - 1), r = Mag(b + 1);
            if (m > best && m > l && m > r)
            {
                best = m;
                // A parabola through the peak and its neighbours finds the place between bins: 6,
                // 10, 8 gives 2 / (2 * 6) = 0.17 bins up. Bins are 0.67 Hz apart, too coarse for
                // low notes without this.
                cents = 1200 * Math.Log2((b + (r - l) / (2 * (2 * m - l - r))) * Sampler.Rate / size / (hz * h));
            }
        }
        return cents;
    }

    /// <summary>Time from a tenth to nine tenths of the peak, and how far the sound has fallen after one second.</summary>
    public static (double Attack, double Drop) Shape(float[] data)
    {
        // A hop is about 2.5 ms, so 400 hops make one second.
        const int hop = 110;
        var level = new double[data.Length / hop];
        for (int i = 0; i < level.Length; i++)
        {
            double e = 0;
            // Each level covers four hops, about 10 ms, which evens out single waves.
            for (int k = 0; k < hop * 4 && i * hop + k < data.Length; k++) e += data[i * hop + k] * data[i * hop + k];
            level[i] = Math.Sqrt(e / hop / 4);
        }
        // The peak is sought in the first second only, so a later swell doesn't count.
        int peak = Array.IndexOf(level, level.Take(400).Max()), a = Array.FindIndex(level, l => l > level[peak] * 0.1),
            b = Array.FindIndex(level, l => l > level[peak] * 0.9);
        // Eight hops between the two marks give 880 / 44100 = 20 ms. The drop is read one second
        // after the peak, or at the last level if the data ends sooner.
        return ((b - a) * hop / (double)Sampler.Rate, 20 * Math.Log10((level[Math.Min(level.Length - 1, peak + 400)] + 1e-9) / level[peak]));
    }
}
