namespace Music;

/// <summary>A chord by its usual short name: Dm7, Gsus4, F/A, Bbmaj7, C6, Dadd9.</summary>
sealed record Chord(string Name, int Root, int Bass, int[] Tones)
{
    static readonly (string Suffix, int[] Steps)[] Kinds =
    [
        ("maj7", [0, 4, 7, 11]), ("maj9", [0, 4, 7, 11, 2]), ("madd9", [0, 3, 7, 2]), ("add9", [0, 4, 7, 2]), ("m7", [0, 3, 7, 10]),
        ("m6", [0, 3, 7, 9]), ("m9", [0, 3, 7, 10, 2]),
        ("7sus4", [0, 5, 7, 10]), ("sus4", [0, 5, 7]), ("sus2", [0, 2, 7]), ("dim", [0, 3, 6]), ("6", [0, 4, 7, 9]), ("7", [0, 4, 7, 10]),
        ("5", [0, 7]), ("m", [0, 3, 7]), ("", [0, 4, 7]),
    ];

    /// <summary>The number of a tone in its octave, c = 0; what follows its name does not count.</summary>
    public static int Class(string name) =>
        ("c d ef g a b".IndexOf(char.ToLower(name[0])) + (name.Length < 2 ? 0 : name[1] == '#' ? 1 : name[1] == 'b' ? 11 : 0)) % 12;

    public static Chord Parse(string text)
    {
        var parts = text.Split('/');
        int letters = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        int root = Class(parts[0]);
        var kind = Kinds.First(k => k.Suffix == parts[0][letters..]);
        return new(text, root, parts.Length > 1 ? Class(parts[1]) : root, [.. kind.Steps.Select(s => (root + s) % 12)]);
    }

    /// <summary>The bass, then every chord tone above it, upwards.</summary>
    public int[] Ladder(int floor)
    {
        int bass = floor + ((Bass - floor) % 12 + 12) % 12;
        return [bass, .. Enumerable.Range(bass + 1, 48).Where(p => Tones.Contains(p % 12))];
    }
}

static class Voicing
{
    /// <summary>The placing of `count` voices in a range that moves least from the previous one and keeps clear of parallel fifths.</summary>
    public static int[] Next(Chord chord, int[]? before, int low, int high, int count)
    {
        int[] best = [];
        double cost = double.MaxValue;
        void Grow(List<int> notes)
        {
            if (notes.Count == count)
            {
                double c = Cost(chord, notes, before, low, high);
                if (c < cost)
                {
                    cost = c;
                    best = [.. notes];
                }
                return;
            }
            int from = notes.Count == 0 ? low : notes[^1] + 2, to = notes.Count == 0 ? high : Math.Min(high, notes[^1] + 12);
            for (int p = from; p <= to; p++)
                if (chord.Tones.Contains(p % 12))
                {
                    notes.Add(p);
                    Grow(notes);
                    notes.RemoveAt(notes.Count - 1);
                }
        }
        Grow([]);
        return best;
    }

    static double Cost(Chord chord, List<int> notes, int[]? before, int low, int high)
    {
        double cost = 0;
        var classes = notes.Select(n => n % 12).ToHashSet();
        // the fifth may go, the third not
        foreach (int i in Enumerable.Range(0, chord.Tones.Length)) if (!classes.Contains(chord.Tones[i])) cost += i == 2 ? 2 : i == 0 ? 4 : 9;
        if (notes[0] < 55 && notes.Count > 1 && notes[1] - notes[0] < 5) cost += 5;   // no mud
        if (before is null) return cost + Math.Abs(notes.Average() - (low + high) / 2.0);
        for (int i = 0; i < notes.Count; i++)
        {
            cost += Math.Abs(notes[i] - before[i]);
            for (int j = i + 1; j < notes.Count; j++)
                if ((notes[j] - notes[i]) % 12 is 7 or 0 && (before[j] - before[i]) % 12 == (notes[j] - notes[i]) % 12 && notes[i] != before[i])
                    cost += 6;
        }
        return cost + Math.Abs(notes.Average() - (low + high) / 2.0) * 0.3;
    }
}
