/*
 * Renders a song into one finished stereo loop. Mix plays the parts in parallel, filters and
 * places each, and measures it to find the gain that brings it to its wanted loudness. The parts
 * are then added to a dry ring and, weighted by their share of room, to a send ring that feeds the
 * reverberation. Room and dry sound are joined, mastered and at last turned so that the file
 * starts shortly before the first beat. The order matters, since each gain rests on a measurement
 * of what came before.
 */
namespace Music;

/// <summary>
/// Puts the parts on a stage in one room. Player.Gain is the loudness that a part shall have in LUFS, so the balance is written down and doesn't
/// depend on how loud a recording happens to be.
/// </summary>
static class Mixer
{
    public const double Target = -18;

    public static Ring Mix(Song song, SoundFont font, Action<string>? log = null)
    {
        int length = (int)(song.Length * Sampler.Rate);
        var dry = new Ring(length);
        var send = new Ring(length);
        var levels = new Dictionary<Part, double[]>();
        var parts = song.Parts.Where(p => p.Notes.Count > 0).ToArray();
        // One slot per part, so the threads need no lock here; only the levels dictionary is
        // shared and locked.
        var played = new (Ring Ring, float Gain)[parts.Length];
        Parallel.For(0, parts.Length, new ParallelOptions { MaxDegreeOfParallelism = 4 }, i =>
        {
            var part = parts[i];
            var p = part.Player;
            var ring = new Performer(song, font).Render(part);
            Biquad.Run(ring, () => Biquad.HighPass(p.LowCut));
            if (p.Bright != 0) Biquad.Run(ring, () => Biquad.Shelf(p.BrightFrom, p.Bright, true));
            Place(ring, Math.Clamp(p.Pan * song.Stage, -0.75, 0.75), p.Width);
            // Measured after filters and placing, as both change the loudness. A part at -26 that
            // shall have -20 gets 6 dB, a gain of 2.0.
            double had = Loudness.Integrated(Sampler.Rate, ring.L, ring.R);
            float gain = (float)Math.Pow(10, (p.Gain - had) / 20);
            if (log != null)
            {
                // Shifted by the gain in dB instead of measuring again. All rings have one length,
                // so index i means the same second in every part.
                var level = Loudness.Windows([ring.L, ring.R], Sampler.Rate, 1).Select(l => l + p.Gain - had).ToArray();
                lock (levels) levels[part] = level;
            }
            played[i] = (ring, gain);
        });
        // Added up in a fixed order, so that every build gives the same bytes.
        for (int i = 0; i < parts.Length; i++)
        {
            dry.Add(played[i].Ring, played[i].Gain);
            send.Add(played[i].Ring, played[i].Gain * (float)Math.Pow(10, parts[i].Player.Room / 20));
        }
        // Without a log the dictionary is empty and the loop doesn't run, hence log! below. The
        // 1e-9 sets the rest to -90 when a part plays alone.
        foreach (var (part, own) in levels.OrderBy(l => l.Key.Player.Name))
        {
            // How far a part stands above the sum of all others while it plays.
            var above =
                own.Select((l, i) => (l, rest: 10 * Math.Log10(levels.Where(o => o.Key != part).Sum(o => Math.Pow(10, o.Value[i] / 10)) + 1e-9)))
                .Where(x => x.l > part.Player.Gain - 12).Select(x => x.l - x.rest).Order().ToArray();
            // Prints the 20th, 50th and 80th percentile: entries 2, 5 and 8 of 10. A part with no
            // window within 12 dB of its goal is left out.
            if (above.Length > 0)
                log!($"  {part.Player.Name,-16} {part.Notes.Count,4} notes at {part.Player.Gain} LUFS, over the rest {above[above.Length / 5]:0} "
                    + $"{above[above.Length / 2]:0} {above[above.Length * 4 / 5]:0} dB{(part.Melody ? " *" : "")}");
        }
        // Keeps the lows out of the room, where they would ring on and blur the bass; the dry
        // sound keeps them.
        Biquad.Run(send, () => Biquad.HighPass(160));
        var room = new Room(song.RoomTime, song.RoomSize).Apply(send);
        // How loud the room comes out against the dry sound by itself. song.Wet is the wanted
        // distance in dB: with natural at -4 and Wet at -12 the room is turned down by 8 dB, a
        // gain of 0.4.
        double natural = Loudness.Integrated(Sampler.Rate, room.L, room.R) - Loudness.Integrated(Sampler.Rate, dry.L, dry.R);
        dry.Add(room, (float)Math.Pow(10, (song.Wet - natural) / 20));
        Master(dry);
        return Turn(dry, (int)(Upbeat * Sampler.Rate));
    }

    /// <summary>
    /// The file starts this long before the first beat: grace notes and early strings stay whole, and the seam lies where nothing strikes.
    /// </summary>
    public const double Upbeat = 0.1;

    static Ring Turn(Ring ring, int by)
    {
        var turned = new Ring(ring.Length);
        for (int i = 0; i < ring.Length; i++)
        {
            // With 10 samples turned by 3, sample 0 goes to 3 and sample 9 to 2: the end of the
            // loop becomes the start of the file.
            int to = (i + by) % ring.Length;
            turned.L[to] = ring.L[i];
            turned.R[to] = ring.R[i];
        }
        return turned;
    }

    /// <summary>Narrows or widens around the middle, then leans to one side.</summary>
    static void Place(Ring ring, double pan, double width)
    {
        // The squares of both gains add up to 2, so the power stays even across the stage and the
        // middle has a gain of 1. At 0.75, the furthest Mix allows, left is 0.28 and right 1.39.
        double left = Math.Cos((pan + 1) * Math.PI / 4) * 1.414, right = Math.Sin((pan + 1) * Math.PI / 4) * 1.414;
        for (int i = 0; i < ring.Length; i++)
        {
            // Width 0 gives mono, 1 leaves the sound as it is. Both values are taken before either
            // channel is overwritten.
            double mid = (ring.L[i] + ring.R[i]) / 2, side = (ring.L[i] - ring.R[i]) / 2 * width;
            ring.L[i] = (float)((mid + side) * left);
            ring.R[i] = (float)((mid - side) * right);
        }
    }

    static void Master(Ring ring)
    {
        Biquad.Run(ring, () => Biquad.HighPass(34));
        // Brings each song to the same level first, so that the fixed threshold bites equally.
        // Compressing lowers the level, hence the second pass; the limiter comes last because that
        // pass lifts the peaks again.
        Normalise(ring, Target);
        Compress(ring, -17, 1.7);
        Normalise(ring, Target);
        Limit(ring, 0.72f);
    }

    public static void Normalise(Ring ring, double target)
    {
        float gain = (float)Math.Pow(10, (target - Loudness.Integrated(Sampler.Rate, ring.L, ring.R)) / 20);
        for (int i = 0; i < ring.Length; i++)
        {
            ring.L[i] *= gain;
            ring.R[i] *= gain;
        }
    }

    static void Compress(Ring ring, double threshold, double ratio)
    {
        double power = 0, cut = 0, fast = 1 - Math.Exp(-1 / (0.03 * Sampler.Rate)), attack = 1 - Math.Exp(-1 / (0.02 * Sampler.Rate)),
            release = 1 - Math.Exp(-1 / (0.3 * Sampler.Rate));
        // Starts 3 s early on the end of the ring, so that power and cut have settled when sample
        // 0 comes. Those samples are only read. The ring must be at least that long for the index
        // to stay positive.
        for (int i = -3 * Sampler.Rate; i < ring.Length; i++)
        {
            int at = (i + ring.Length) % ring.Length;
            double e = (ring.L[at] * (double)ring.L[at] + ring.R[at] * (double)ring.R[at]) / 2;
            power += (e - power) * fast;
            // Between 4 dB below and above the threshold the curve bends softly: 0 at -4, 1 at 0
            // and 4 at +4, where it meets the straight line.
            double over = 10 * Math.Log10(power + 1e-12) - threshold, knee = over <= -4 ? 0 : over >= 4 ? over : (over + 4) * (over + 4) / 16;
            // At a ratio of 1.7, 10 dB over the threshold asks for a cut of 4.1 dB.
            double want = knee * (1 - 1 / ratio);
            cut += (want - cut) * (want > cut ? attack : release);
            if (i < 0) continue;
            float g = (float)Math.Pow(10, -cut / 20);
            ring.L[i] *= g;
            ring.R[i] *= g;
        }
    }

    static void Limit(Ring ring, float ceiling)
    {
        const int window = 220;
        int n = ring.Length;
        var need = new float[n];
        for (int i = 0; i < n; i++)
        {
            float peak = Math.Max(Math.Abs(ring.L[i]), Math.Abs(ring.R[i]));
            float g = peak > ceiling ? ceiling / peak : 1;
            // Spreads the cut 220 samples to both sides, the strongest winning, so that the
            // average below reaches the full cut at the peak itself. A peak of 0.9 under 0.72
            // needs 0.2 on 441 samples, which averages to a gain of 0.8 there.
            if (g < 1) for (int k = -window; k <= window; k++)
            {
                int j = (i + k + n) % n;
                need[j] = Math.Max(need[j], 1 - g);
            }
        }
        double sum = 0;
        for (int k = -window; k <= window; k++) sum += need[(k + n) % n];
        for (int i = 0; i < n; i++)
        {
            float g = (float)(1 - sum / (2 * window + 1));
            ring.L[i] *= g;
            ring.R[i] *= g;
            // Moves the window on by one: the entry ahead comes in, the oldest goes out.
            sum += need[(i + window + 1) % n] - need[(i - window + n) % n];
        }
    }
}
