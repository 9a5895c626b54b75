/*
 * Turns notes into stereo sound and mixes them into a ring, where a tail running past the end
 * lands at the beginning. Play picks the zones that cover a note's key and velocity, and PlayZone
 * adds each of them on top of what the ring already holds. PlayZone works in blocks of 32 samples:
 * envelopes, bend and filter are set once per block, then each sample is read at a fractional
 * position, filtered, scaled and added. The interpolation table is built once and shared by all
 * calls.
 */
namespace Music;

/// <summary>Stereo sound whose end runs into its beginning, so that a loop keeps its tails.</summary>
sealed class Ring(int length)
{
    public readonly float[] L = new float[length], R = new float[length];
    public int Length => L.Length;

    /// <summary>
    /// The other ring must be at least as long as this one, since this length drives the loop.
    /// </summary>
    public void Add(Ring other, float gain)
    {
        for (int i = 0; i < Length; i++)
        {
            L[i] += other.L[i] * gain;
            R[i] += other.R[i] * gain;
        }
    }
}

/// <summary>One sounding note, in seconds and semitones; curves take the time since its start.</summary>
sealed class Strike
{
    public double Start, Length;
    public float Pitch, Velocity;
    /// <summary>
    /// Skip counts seconds of the recording, not of the output. A FadeOut of 0 leaves the ending to
    /// the zone's own release.
    /// </summary>
    public double Skip, FadeIn, FadeOut, Gain = 1;
    public Func<double, double>? Bend, Swell;
}

/// <summary>Plays notes of a sound font into a ring.</summary>
static class Sampler
{
    public const int Rate = 44100;
    const int Block = 32, Taps = 8, Phases = 512;
    static readonly float[] Kernel = MakeKernel();

    static float[] MakeKernel()
    {
        // One row of eight weights per fraction of a sample: a sinc under a cosine window. Row 0
        // has x = 0 at tap 3, so it returns that sample practically unchanged.
        var table = new float[(Phases + 1) * Taps];
        for (int p = 0; p <= Phases; p++)
        {
            double sum = 0;
            for (int t = 0; t < Taps; t++)
            {
                double x = t - (Taps / 2 - 1) - p / (double)Phases, w = x / (Taps / 2);
                double v = Math.Abs(w) >= 1 ? 0 : (x == 0 ? 1 : Math.Sin(Math.PI * x) / (Math.PI * x)) * (0.5 + 0.5 * Math.Cos(Math.PI * w));
                table[p * Taps + t] = (float)v;
                sum += v;
            }
            // Scaling each row to a sum of 1 keeps the loudness the same whatever the fraction.
            for (int t = 0; t < Taps; t++) table[p * Taps + t] /= (float)sum;
        }
        return table;
    }

    /// <summary>
    /// 1200 timecents double the time: 0 gives 1 s, 1200 gives 2 s, -1200 gives 0.5 s. From -12000
    /// down the stage is left out.
    /// </summary>
    static double Seconds(int timecents) => timecents <= -12000 ? 0 : Math.Pow(2, timecents / 1200.0);

    public static void Play(SoundFont font, Zone[] zones, Strike note, Ring into, double brightness = 1)
    {
        // Velocity 0.7 becomes 88; the lower bound of 1 lets even a silent note find a zone.
        int key = Math.Clamp((int)Math.Round(note.Pitch), 0, 127), velocity = Math.Clamp((int)(note.Velocity * 127), 1, 127);
        foreach (var zone in zones)
            if (key >= zone.KeyLow && key <= zone.KeyHigh && velocity >= zone.VelLow && velocity <= zone.VelHigh)
                PlayZone(font.Wave(zone.Sample), zone, note, key, into, brightness);
    }

    static void PlayZone(float[] wave, Zone zone, Strike note, int key, Ring into, double brightness)
    {
        var s = zone.Sample;
        int root = zone[Gen.RootKey] is >= 0 and < 128 and var k ? k : s.Key;
        double tune = zone[Gen.CoarseTune] + (zone[Gen.FineTune] + s.Correction) / 100.0;
        double scale = zone[Gen.ScaleTuning] / 100.0, speed = s.Rate / (double)Rate;
        // The result is in semitones despite the name: pitch 62 on root 60 with normal scaling
        // gives 2.
        double cents(double bend) => (note.Pitch - root) * scale + tune + bend;

        // Loop points are stored as positions in the whole sample chunk, so the sample's start is
        // taken off to index its own waveform.
        int loop0 = s.LoopStart - s.Start + zone[Gen.LoopStartOffset] + zone[Gen.LoopStartCoarse] * 32768;
        int loop1 = s.LoopEnd - s.Start + zone[Gen.LoopEndOffset] + zone[Gen.LoopEndCoarse] * 32768;
        int end = wave.Length + zone[Gen.EndOffset] + zone[Gen.EndCoarse] * 32768;
        bool loops = zone[Gen.SampleModes] is 1 or 3 && loop1 > loop0 + 8 && loop1 <= wave.Length;
        double at = zone[Gen.StartOffset] + zone[Gen.StartCoarse] * 32768 + note.Skip * s.Rate;

        double delay = Seconds(zone[Gen.VolDelay]), attack = Math.Max(0.001, Seconds(zone[Gen.VolAttack]));
        // Key 60 is neutral. With 100 timecents per key, key 72 gets 1200 less and so half the
        // time.
        double hold = Seconds(zone[Gen.VolHold] + (60 - key) * zone[Gen.KeyToHold]);
        double decay = Math.Max(0.001, Seconds(zone[Gen.VolDecay] + (60 - key) * zone[Gen.KeyToDecay]));
        double sustain = Math.Clamp(zone[Gen.VolSustain] / 10.0, 0, 144), release = Math.Max(0.02, Seconds(zone[Gen.VolRelease]));
        // A note that starts inside the recording must sound at once, so the delay goes and only a
        // 1 ms ramp is left against a click.
        if (note.Skip > 0)
        {
            attack = 0.001;
            delay = 0;
        }
        // Attenuation is in tenths of a decibel and counts for 0.4 of its value: 100 lowers the
        // sound by 4 dB, not 10.
        double level = Math.Pow(10, -zone[Gen.Attenuation] * 0.4 / 200) * Math.Pow(note.Velocity, 1.5) * note.Gain;

        double modAttack = Math.Max(0.001, Seconds(zone[Gen.ModAttack])), modDecay = Math.Max(0.001, Seconds(zone[Gen.ModDecay]));
        double modSustain = 1 - Math.Clamp(zone[Gen.ModSustain] / 1000.0, 0, 1);
        // Softer notes are duller: velocity 0.5 at brightness 1 lowers the cutoff by 1300 cents.
        double cutoff = Math.Min(13500, zone[Gen.FilterCutoff]) - 2600 * (1 - note.Velocity) * brightness;
        double q = Math.Pow(10, Math.Max(0, zone[Gen.FilterQ] / 10.0 - 3.01) / 20) * 0.7071;

        double pan = Math.Clamp(zone[Gen.Pan] / 1000.0, -0.5, 0.5) + 0.5;
        // Cosine and sine keep the power equal across the stereo field; the centre gives 0.707 on
        // both sides.
        float left = (float)(Math.Cos(pan * Math.PI / 2) * level), right = (float)(Math.Sin(pan * Math.PI / 2) * level);

        int first = (int)(note.Start * Rate), n = 0;
        float gain = 0, y1 = 0, y2 = 0, x1 = 0, x2 = 0;
        double releasedAt = 0;
        for (; ; n += Block)
        {
            // The envelope is taken at the block's end, because the gain ramps towards it during
            // the block. Attack is linear in amplitude, with 1e-7 keeping the logarithm finite;
            // decay falls 100 dB per decay time until it meets the sustain level.
            double t = (n + Block) / (double)Rate, db;
            if (t < delay) db = -144;
            else if (t < delay + attack) db = 20 * Math.Log10((t - delay) / attack + 1e-7);
            else if (t < delay + attack + hold) db = 0;
            else db = -Math.Min(sustain, (t - delay - attack - hold) / decay * 100);
            // While the note is held its last level is remembered, and the release falls from
            // there. The minimum stops an unfinished attack from rising on. A FadeOut of 1.2 s
            // falls 50 dB each second.
            if (t <= note.Length) releasedAt = db;
            else
            {
                double fade = note.FadeOut > 0 ? note.FadeOut : release;
                db = Math.Min(db, releasedAt) - (t - note.Length) / fade * (note.FadeOut > 0 ? 60 : 100);
            }
            double target = db < -90 ? 0 : Math.Pow(10, db / 20);
            if (note.FadeIn > 0 && t < note.FadeIn) target *= 0.5 - 0.5 * Math.Cos(Math.PI * t / note.FadeIn);
            if (note.Swell != null) target *= note.Swell(t);
            if (t > note.Length && db < -90) break;
            // A zone that decays to nothing ends early; the time check keeps the silent delay and
            // attack from ending it.
            if (db <= -100 && t > delay + attack) break;

            double mod = t < modAttack ? t / modAttack : Math.Max(modSustain, 1 - (t - modAttack) / modDecay * (1 - modSustain));
            // Source samples per output sample: a 22050 Hz recording played an octave up gives 0.5
            // * 2 = 1.
            double step = speed * Math.Pow(2, (cents(note.Bend?.Invoke(t) ?? 0) + mod * zone[Gen.ModEnvToPitch] / 100.0) / 12);
            // Cutoff 13500 is about 19900 Hz. The cap keeps the filter below half the sample rate.
            double hz = Math.Min(8.176 * Math.Pow(2, (cutoff + mod * zone[Gen.ModEnvToCutoff]) / 1200), 20000);
            double w = 2 * Math.PI * hz / Rate, alpha = Math.Sin(w) / (2 * q), cos = Math.Cos(w), a0 = 1 + alpha;
            float b0 = (float)((1 - cos) / 2 / a0), b1 = 2 * b0, a1 = (float)(-2 * cos / a0), a2 = (float)((1 - alpha) / a0);

            float rise = ((float)target - gain) / Block;
            bool over = false;
            for (int i = 0; i < Block; i++)
            {
                int whole = (int)at;
                int phase = (int)((at - whole) * Phases) * Taps;
                float x = 0;
                // The short path needs all eight taps inside the sound. Otherwise taps past the
                // loop end are taken from the loop's start, and those outside the recording count
                // as silence.
                if (whole >= 3 && whole + 5 < (loops ? loop1 : end)) for (int tap = 0; tap < Taps; tap++)
                    x += wave[whole + tap - 3] * Kernel[phase + tap];
                else for (int tap = 0; tap < Taps; tap++)
                {
                    int j = whole + tap - 3;
                    if (loops && j >= loop1) j -= loop1 - loop0;
                    if (j >= 0 && j < end) x += wave[j] * Kernel[phase + tap];
                }
                float y = b0 * x + b1 * x1 + b0 * x2 - a1 * y1 - a2 * y2;
                x2 = x1;
                x1 = x;
                y2 = y1;
                y1 = y;
                gain += rise;
                // The remainder is negative for a note that starts before 0, so it is lifted back
                // into the ring.
                int o = (first + n + i) % into.Length;
                if (o < 0) o += into.Length;
                into.L[o] += y * gain * left;
                into.R[o] += y * gain * right;
                at += step;
                if (loops)
                {
                    // Subtracting the loop length instead of jumping to its start keeps the
                    // fraction, and with it the pitch.
                    if (at >= loop1) at -= loop1 - loop0;
                }
                else if (at >= end)
                {
                    // The break leaves only the inner loop; the flag ends the outer one.
                    over = true;
                    break;
                }
            }
            if (over) break;
        }
    }
}
