using System.Globalization;

namespace Music;

enum Touch { Pluck, Strike, Blow, Bow, Pad }

/// <summary>An instrument in its place on the stage. Levels in dB, pan and width from -1 to 1.</summary>
sealed record Player(string Name, int Bank, int Program, Touch Touch)
{
    public double Gain, Pan, Width = 0.6, Room = -9, LowCut = 60, Bright, BrightFrom = 4000, Vibrato = 1, Looseness = 1, Fade, Dark = 1;

    /// <summary>Seconds of the recording that a slurred note leaves out, and that a first note leaves out.</summary>
    public double SlurSkip = 0.2, Bite;

    /// <summary>Beats after which the bow turns or the tongue strikes anew; 0 slurs whole phrases.</summary>
    public double Stroke;

    /// <summary>A second recording played along, in dB below the first: breath behind a flute.</summary>
    public (int Bank, int Program, double Level)? Layer;
}

/// <summary>Beats and quarter notes; Mark holds the ornaments as written.</summary>
sealed record Note(double Beat, double Length, int Pitch, double Loud, string Mark = "", bool Slurred = false);

sealed class Part(Song song, Player player, bool melody)
{
    public readonly Player Player = player;
    public readonly bool Melody = melody;
    public readonly List<Note> Notes = [];

    static readonly Dictionary<char, double> Lengths = new() { ['w'] = 4, ['h'] = 2, ['q'] = 1, ['e'] = 0.5, ['s'] = 0.25, ['t'] = 1 / 3.0 };

    /// <summary>
    /// Notation: "d4q. a4e | r:h &lt;d4 f4>h" = pitch, octave, length (w h q e s t, dots, sums as in w+h), then ornaments: ^ grace from above, v
    /// mordent, / scoop, \ fall, ~ pressed or shaken, * tremolo, &amp; trill, ' accent, , breath, = rolled.
    /// </summary>
    public Part Play(int bar, string notation, double loud = 0.7, int shift = 0, double arc = 0.12)
    {
        var bars = notation.Split('|');
        double beat = (bar - 1) * song.Beats, start = beat, total = bars.Length * song.Beats;
        for (int b = 0; b < bars.Length; b++)
        {
            double expected = start + (b + 1) * song.Beats;
            foreach (string word in Words(bars[b]))
            {
                var (pitches, length, mark) = Read(word);
                double along = (beat - start) / total, swell = loud * (1 + arc * (Math.Sin(Math.PI * Math.Pow(along, 0.8)) - 0.5));
                double strong = beat % song.Beats == 0 ? 1.04 : beat % 1 == 0 ? 1 : 0.93;
                foreach (int p in pitches)
                {
                    bool slurred = Notes.Count > 0 && Notes[^1] is var last && Math.Abs(last.Beat + last.Length - beat) < 0.01
                        && !last.Mark.Contains(',') && last.Pitch != p + shift && Math.Abs(last.Pitch - p - shift) <= 9 && !mark.Contains('\'');
                    Notes.Add(new(beat, length, p + shift, Math.Min(1, swell * strong * (mark.Contains('\'') ? 1.15 : 1)), mark, slurred));
                }
                beat += length;
            }
            if (Math.Abs(beat - expected) > 0.02)
                throw new($"{song.Name}, {Player.Name}: bar {bar + b} is {beat - expected:+0.##;-0.##} beats off: {bars[b]}");
        }
        return this;
    }

    static IEnumerable<string> Words(string bar)
    {
        while (bar.Contains('<') && bar.IndexOf(' ', bar.IndexOf('<')) is var s && s > 0 && s < bar.IndexOf('>', bar.IndexOf('<')))
            bar = bar[..s] + "_" + bar[(s + 1)..];
        return bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>One word of the notation: no pitch for a rest, several for a chord.</summary>
    static (int[] Pitches, double Length, string Mark) Read(string word)
    {
        int i = 0;
        int[] pitches = [];
        if (word[0] == '<')
        {
            i = word.IndexOf('>') + 1;
            pitches = [.. word[1..(i - 1)].Split('_').Select(Pitch)];
        }
        else if (word[0] == 'r') i = word[1] == ':' ? 2 : 1;
        else pitches = [Pitch(word, ref i)];
        double length = 0;
        while (true)
        {
            double one = Lengths[word[i++]];
            for (double dot = one / 2; i < word.Length && word[i] == '.'; i++, dot /= 2) one += dot;
            length += one;
            if (i >= word.Length || word[i] != '+') return (pitches, length, word[i..]);
            i++;
        }
    }

    static int Pitch(string word)
    {
        int i = 0;
        return Pitch(word, ref i);
    }

    /// <param name="i">Where it begins in the word; then where it ends.</param>
    static int Pitch(string word, ref int i)
    {
        int p = Chord.Class(word[i..(i + 1)]);
        i++;
        if (word[i] == '#')
        {
            p++;
            i++;
        }
        else if (word[i] == 'b')
        {
            p--;
            i++;
        }
        return p + 12 * (word[i++] - '0' + 1);
    }

    /// <summary>Chord tones by number, one sign a step: 1 is the bass, 2.. the tones above it, '-' holds, '.' rests, [135] together.</summary>
    public Part Pattern(int from, int to, string patterns, string floor, double loud = 0.55, double ring = 1)
    {
        int low = Pitch(floor);
        var cycle = patterns.Split('|');
        for (int bar = from; bar <= to; bar++)
        {
            var p = cycle[(bar - from) % cycle.Length].Trim();
            var steps = new List<string>();
            for (int i = 0; i < p.Length; i++)
                if (p[i] == '[')
                {
                    int e = p.IndexOf(']', i);
                    steps.Add(p[(i + 1)..e]);
                    i = e;
                }
                else steps.Add(p[i].ToString());
            double step = song.Beats / (double)steps.Count;
            for (int s = 0; s < steps.Count; s++)
            {
                if (steps[s] is "." or "-") continue;
                int hold = 1;
                double beat = (bar - 1) * song.Beats + s * step;
                while (s + hold < steps.Count && steps[s + hold] == "-")
                {
                    // A tone held into a new chord is struck again there, at its place in that chord.
                    if (song.At(beat + hold * step) != song.At(beat))
                    {
                        steps[s + hold] = steps[s];
                        break;
                    }
                    hold++;
                }
                var ladder = song.At(beat).Ladder(low);
                double strong =
                    (s == 0 ? 1.1 : beat % 1 < 0.01 ? 1 : 0.88) * (0.95 + 0.1 * Math.Sin(Math.PI * ((bar - from) % 4 + s / (double)steps.Count) / 4));
                foreach (char c in steps[s])
                    Notes.Add(new(beat, step * hold * ring, ladder[char.IsDigit(c) ? c - '1' : c - 'a' + 9], loud * strong,
                        steps[s].Length > 1 ? "=" : ""));
            }
        }
        return this;
    }

    /// <summary>Held chords; a tone that stays in the next chord is not struck again.</summary>
    public Part Hold(int from, int to, string low, string high, int voices, double loud = 0.5, double arc = 0.2)
    {
        int lo = Pitch(low), hi = Pitch(high);
        int[]? before = null;
        var open = new (double Beat, int Pitch)[voices];
        double begin = (from - 1) * song.Beats, end = to * song.Beats;
        void Close(int v, double beat)
        {
            double along = ((open[v].Beat + beat) / 2 - begin) / (end - begin);
            Notes.Add(new(open[v].Beat, beat - open[v].Beat, open[v].Pitch, loud * (1 + arc * (Math.Sin(Math.PI * along) - 0.5))));
        }
        foreach (var (beat, chord) in song.Changes(begin, end))
        {
            var next = Voicing.Next(chord, before, lo, hi, voices);
            for (int v = 0; v < voices; v++)
                if (before is null) open[v] = (beat, next[v]);
                else if (next[v] != before[v])
                {
                    Close(v, beat);
                    open[v] = (beat, next[v]);
                }
            before = next;
        }
        for (int v = 0; v < voices; v++) Close(v, end);
        return this;
    }

    /// <summary>Drums: X accent, x stroke, o soft, one sign a step, bars apart by '|' in turn.</summary>
    public Part Beat(int from, int to, string patterns, int key, double loud = 0.7, int soft = 0)
    {
        var cycle = patterns.Split('|');
        for (int bar = from; bar <= to; bar++)
        {
            var p = cycle[(bar - from) % cycle.Length].Trim();
            for (int s = 0; s < p.Length; s++)
                if (p[s] != '.')
                    Notes.Add(new((bar - 1) * song.Beats + s * song.Beats / (double)p.Length, 1, soft > 0 && p[s] == 'o' ? soft : key,
                        loud * (p[s] == 'X' ? 1.2 : p[s] == 'x' ? 0.95 : 0.62)));
        }
        return this;
    }
}

sealed class Song(string name, double tempo, double beats, int bars, string mode)
{
    public readonly string Name = name;
    public readonly double Beats = beats;
    public readonly int Bars = bars;
    public readonly int[] Mode = [.. mode.Split(' ').Select(Chord.Class)];
    public readonly List<Part> Parts = [];
    readonly SortedList<double, Chord> _chords = [];
    readonly double[] _pace = [.. Enumerable.Repeat(1.0, bars)];
    public double Strong = beats == 4 ? 2 : beats;
    public double RoomTime = 2.4, RoomSize = 1, Wet = -9, Stage = 1.5;

    public Part Add(Player player, bool melody = false)
    {
        var part = new Part(this, player, melody);
        Parts.Add(part);
        return part;
    }

    /// <summary>One word a bar; two chords in a bar are joined by a comma, '%' repeats.</summary>
    public void Chords(int bar, string text)
    {
        foreach (var word in text.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries))
        {
            var names = word.Split(',');
            for (int i = 0; i < names.Length; i++) if (names[i] != "%") _chords[(bar - 1) * Beats + i * Beats / names.Length] = Chord.Parse(names[i]);
            bar++;
        }
    }

    public Chord At(double beat) => _chords.Last(c => c.Key <= beat + 0.01 || c.Key == _chords.Keys[0]).Value;

    public IEnumerable<(double, Chord)> Changes(double from, double to) =>
        _chords.Where(c => c.Key > from && c.Key < to).Select(c => (c.Key, c.Value)).Prepend((from, At(from)));

    /// <summary>Slows (below 1) or hurries single bars.</summary>
    public void Pace(params (int Bar, double Factor)[] changes)
    {
        foreach (var (bar, f) in changes) _pace[bar - 1] = f;
    }

    public double Seconds(double beat)
    {
        double t = 0;
        int bar = 0;
        for (; bar < Bars && beat >= Beats; bar++, beat -= Beats) t += Beats * 60 / (tempo * _pace[bar]);
        return t + beat * 60 / (tempo * _pace[Math.Min(bar, Bars - 1)]);
    }

    public double Length => Seconds(Bars * Beats);
}
