/*
 * Plays one Part into a Ring of samples. Render takes the notes in order, gives each a slightly
 * uneven time and loudness, and lets Articulate turn it into one or more Strikes according to the
 * player's Touch, with Pluck and Sing carrying out the ornaments written as marks. Sampler.Play
 * then adds each strike to the ring. The random source and _lastPitch carry over from note to
 * note, so the order of notes and of random draws shapes the result.
 */
namespace Music;

/// <summary>Turns written notes into strikes the way a player of that instrument would.</summary>
sealed class Performer(Song song, SoundFont font)
{
    /// <summary>
    /// Seeded from the song's name with a fixed sum, since string.GetHashCode differs between runs.
    /// The same score is thus played alike each time, but one more draw anywhere shifts the ones
    /// after it.
    /// </summary>
    readonly Random _random = new(song.Name.Aggregate(17, (h, c) => h * 31 + c));

    /// <summary>
    /// Normally distributed with spread 1, made from two even draws. Taking 1 - NextDouble keeps
    /// zero out of the logarithm.
    /// </summary>
    double Gauss() => Math.Sqrt(-2 * Math.Log(1 - _random.NextDouble())) * Math.Cos(2 * Math.PI * _random.NextDouble());

    /// <summary>The next tone of the mode above or below, for ornaments.</summary>
    int Neighbour(int pitch, int way)
    {
        // Steps by semitones until the mode has the tone, so the mode must not be empty. In E
        // minor, e goes up past f to f#, two semitones.
        int p = pitch + way;
        while (!song.Mode.Contains((p % 12 + 12) % 12)) p += way;
        return p;
    }

    public Ring Render(Part part)
    {
        var p = part.Player;
        var zones = font.Zones(p.Bank, p.Program);
        var ring = new Ring((int)(song.Length * Sampler.Rate));
        double drift = 0;
        for (int i = 0; i < part.Notes.Count; i++)
        {
            var note = part.Notes[i];
            var next = i + 1 < part.Notes.Count ? part.Notes[i + 1] : null;
            // Nine tenths of the last drift stay, so neighbouring notes lean the same way, as when
            // a player hurries or drags. It settles at a spread of about 5 ms times Looseness.
            drift = drift * 0.9 + Gauss() * 0.0022 * p.Looseness;
            double start = song.Seconds(note.Beat) + drift + Gauss() * 0.0035 * p.Looseness;
            // The difference of two times, so a change of tempo within the note is counted.
            double length = song.Seconds(note.Beat + note.Length) - song.Seconds(note.Beat);
            // Rolls a chord: each note waits 16 ms for every one listed before it on the same
            // beat, so the third comes 32 ms late. Notes of a chord must stand together in the
            // list.
            if (note.Mark.Contains('=')) start += 0.016 * part.Notes.Take(i).Reverse().TakeWhile(n => n.Beat == note.Beat).Count();
            float loud = (float)Math.Clamp(note.Loud * (1 + Gauss() * 0.035), 0.05, 1);
            foreach (var strike in Articulate(p, note, next, start, length, loud))
            {
                // Takes out the recording's own mistuning, in cents, hence the division by 100.
                // Struck instruments keep their pitch.
                if (p.Touch != Touch.Strike)
                    strike.Pitch -= (float)(Tuning.Error(font, p.Bank, p.Program, (int)Math.Round(strike.Pitch), 0.6f) / 100);
                Sampler.Play(font, zones, strike, ring, p.Dark);
                if (p.Layer is not { } layer) continue;
                // The layer reuses the same strike, corrected pitch included, so its gain may be
                // set only after the main sound has been played. Level is in decibels: -20 gives
                // 0.1.
                strike.Gain = Math.Pow(10, layer.Level / 20);
                if (strike.Skip > 0) strike.Skip = 0.45;
                Sampler.Play(font, font.Zones(layer.Bank, layer.Program), strike, ring, p.Dark);
            }
        }
        return ring;
    }

    IEnumerable<Strike> Articulate(Player p, Note note, Note? next, double start, double length, float loud)
    {
        float pitch = (float)note.Pitch;
        // Distances to the neighbouring mode tones: up is positive, down negative.
        int up = Neighbour(note.Pitch, 1) - note.Pitch, down = Neighbour(note.Pitch, -1) - note.Pitch;
        return p.Touch switch
        {
            Touch.Pluck => Pluck(p, note, start, length, loud, pitch, up, down),
            Touch.Strike => [new() { Start = start, Length = length, Pitch = pitch + (float)Math.Clamp(Gauss() * 0.12, -0.4, 0.4), Velocity = loud }],
            Touch.Pad => [new()
            {
                // Starts 80 ms early because the slow fade would otherwise make the pad seem late,
                // and ends 40 ms after the written end.
                Start = start - 0.08, Length = length + 0.12, Pitch = pitch, Velocity = loud, FadeIn = 0.35 + p.Fade, FadeOut = 0.9 + p.Fade,
                Swell = Breathe(length)
            }],
            _ => [Sing(p, note, next, start, length, loud, pitch, up, down)],
        };
    }

    /// <summary>Held tones of a section rise and sink a little instead of standing still.</summary>
    Func<double, double> Breathe(double length)
    {
        // Drawn anew for each note, so that voices held together don't swell in step. The factor
        // stays between 0.90 and 1.14.
        double a = _random.NextDouble() * 6.28, b = 0.5 + _random.NextDouble() * 0.4;
        return t => 0.94 + 0.16 * Math.Sin(Math.PI * Math.Clamp(t / length, 0, 1)) + 0.04 * Math.Sin(a + t * b * 2);
    }

    IEnumerable<Strike> Pluck(Player p, Note note, double start, double length, float loud, float pitch, int up, int down)
    {
        double ring = length + (p.Fade > 0 ? p.Fade : 0.25);
        if (note.Mark.Contains('*'))
        {
            // Tremolo: slow to fast, swelling and sinking.
            double t = 0, gap = 0.15;
            // The gap shrinks by a twentieth per stroke, from 150 ms to the floor of 78 ms after
            // 13 strokes. Other marks on the note are ignored, as the method ends after the loop.
            while (t < length - 0.05)
            {
                double along = t / length;
                yield return new()
                {
                    Start = start + t, Length = gap + 0.08, Pitch = pitch,
                    Velocity = (float)(loud * (0.62 + 0.34 * Math.Sin(Math.PI * Math.Min(1, along * 1.1)) + 0.04 * Gauss()))
                };
                t += gap * (1 + 0.05 * Gauss());
                gap = Math.Max(0.078, gap * 0.95);
            }
            yield break;
        }
        // The grace note comes before the beat, so the main note keeps its time.
        if (note.Mark.Contains('^')) { yield return new() { Start = start - 0.07, Length = 0.08, Pitch = pitch + up, Velocity = loud * 0.7f }; }
        if (note.Mark.Contains('v'))
        {
            // Main tone and upper neighbour are plucked quickly, and the lasting note follows 130
            // ms late to make room.
            yield return new() { Start = start - 0.02, Length = 0.07, Pitch = pitch, Velocity = loud * 0.75f };
            yield return new() { Start = start + 0.06, Length = 0.07, Pitch = pitch + up, Velocity = loud * 0.65f };
            start += 0.13;
        }
        double wobble = 0.03 * Gauss();
        Func<double, double>? bend = null;
        // Starts up to two semitones low and reaches the pitch in 0.16 s. Of several bending marks
        // the last one tested wins, since each replaces bend.
        if (note.Mark.Contains('/')) bend = t => -Math.Min(2, -down) * Ease(1 - t / 0.16);
        if (note.Mark.Contains('~'))
        {
            // The left hand presses the string: up a step and back, or a slow shake.
            double press = Math.Min(2, up), from = Math.Min(0.35, length * 0.3), to = Math.Max(from + 0.3, length * 0.62);
            // A note of 2 s is pressed from 0.35 s to 1.24 s, then let go over 0.2 s.
            bend = t => press * (Ease((t - from) / 0.12) - Ease((t - to) / 0.2));
        }
        if (note.Mark.Contains('&')) bend = t => t < 0.15 ? 0 : 0.28 * Math.Sin((t - 0.15) * 2 * Math.PI * 5.4) * Math.Min(1, (t - 0.15) * 4);
        yield return new() { Start = start, Length = ring, Pitch = pitch, Velocity = loud, Bend = bend ?? (_ => wobble) };
    }

    /// <summary>
    /// Makes a single strike where Pluck makes several: a bowed or blown note doesn't start afresh
    /// for an ornament, so ornaments are added up in the bend.
    /// </summary>
    Strike Sing(Player p, Note note, Note? next, double start, double length, float loud, float pitch, int up, int down)
    {
        // The slur carries on only if the next note begins where this one ends; a rest between
        // them breaks it.
        bool bow = p.Touch == Touch.Bow, slurred = Slurs(p, note),
            slurOut = next != null && Slurs(p, next) && Math.Abs(next.Beat - note.Beat - note.Length) < 0.01;
        double rate = (bow ? 5.7 : 5.0) * (1 + 0.05 * Gauss()), depth = (bow ? 0.2 : 0.11) * p.Vibrato, wait = 0.28 + 0.08 * _random.NextDouble();
        double phase = _random.NextDouble() * 0.5, off = 0.03 * Gauss();
        bool grace = note.Mark.Contains('^'), mordent = note.Mark.Contains('v'), scoop = note.Mark.Contains('/'), fall = note.Mark.Contains('\\'),
            shake = note.Mark.Contains('~'), trill = note.Mark.Contains('&');
        if (shake)
        {
            depth *= 2.1;
            wait = 0.1;
        }
        // A slurred bow glides in from the previous pitch, at most three semitones: from e4 to b4,
        // -7 is cut to -3. This has to be worked out before _lastPitch is overwritten.
        double scoopTime = bow ? 0.17 : 0.12, glide = Math.Min(0.055, length * 0.16),
            from = slurred && bow ? Math.Clamp(_lastPitch - pitch, -3, 3) : 0;
        _lastPitch = pitch;
        double Bend(double t)
        {
            // A small error of pitch dies away while the vibrato, after its wait, grows over 0.45
            // s.
            double b = off * Math.Exp(-t * 4) + depth * Math.Min(1, Math.Max(0, t - wait) / 0.45) * Math.Sin(2 * Math.PI * (rate * t + phase));
            if (from != 0) b += from * Ease(1 - t / glide);
            // The upper tone takes the first 85 ms of the note itself, unlike the plucked grace
            // before the beat.
            if (grace) b += up * Ease((0.085 - t) / 0.022 + 0.5);
            if (mordent) b += up * (Ease((t - 0.085) / 0.02) - Ease((t - 0.16) / 0.02));
            if (scoop) b -= Math.Min(2, -down) * Ease(1 - t / scoopTime);
            // Begins 0.16 s before the end and has done about nine tenths of its way there.
            if (fall) b += Math.Max(-2, down) * Ease((t - length + 0.16) / 0.2);
            if (trill && t > 0.12 && t < length - 0.1) b += up * Ease(Math.Sin(2 * Math.PI * 7.2 * t) * 2.5 + 0.5);
            return b;
        }
        double sag = length > 0.9 ? 1 : 0, breath = note.Mark.Contains(',') ? Math.Min(0.16, length * 0.22) : 0;
        double Swell(double t)
        {
            // Notes over 0.9 s swell to a peak before their middle and end at 0.88; shorter ones
            // stay level.
            double along = Math.Clamp(t / length, 0, 1), v = 1 + sag * (0.2 * Math.Sin(Math.PI * Math.Pow(along, 0.75)) - 0.12 * along);
            return v * (1
                + (bow ? 0.03 : 0.07) * p.Vibrato * Math.Min(1, Math.Max(0, t - wait) / 0.45) * Math.Sin(2 * Math.PI * (rate * t + phase) + 0.6));
        }
        // A slurred note starts 20 ms early while the one before fades over 0.13 s, so the two
        // overlap without a gap.
        return new()
        {
            Start = start - (slurred ? 0.02 : 0), Length = length - breath + (slurOut ? 0.02 : -0.01), Pitch = pitch, Velocity = loud,
            Bend = Bend, Swell = Swell,
            Skip = slurred ? p.SlurSkip : p.Bite, FadeIn = slurred ? 0.05 : p.Bite > 0 ? 0.03 : 0.012,
            FadeOut = slurOut ? 0.13 : Math.Min(0.32, 0.1 + length * 0.25),
        };
    }

    /// <summary>
    /// With a Stroke of 2, a note on beat 4 takes a new stroke and one on beat 5 is slurred. With
    /// 0, the written slur alone decides.
    /// </summary>
    static bool Slurs(Player p, Note note) =>
        note.Slurred && (p.Stroke == 0 || note.Beat % p.Stroke is var rest && rest > 0.01 && rest < p.Stroke - 0.01);

    /// <summary>
    /// The written pitch of the note Sing handled last, without the tuning correction.
    /// </summary>
    float _lastPitch;

    /// <summary>
    /// A smooth step, flat outside 0 to 1, so callers can pass times before or after the movement:
    /// 0.25 gives 0.156.
    /// </summary>
    static double Ease(double x) => x <= 0 ? 0 : x >= 1 ? 1 : x * x * (3 - 2 * x);
}
