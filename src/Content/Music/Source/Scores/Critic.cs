/*
 * Checks a finished Song and returns its findings as lines of text, changing nothing. Read goes
 * through the melody parts three times: single notes against the mode, then strong beats against
 * the chord and the other melodies, then pairs of voices for parallel fifths and octaves. Doubled
 * keeps deliberate doublings out of that last list. Density is separate and counts how busy the
 * song is over time.
 */
namespace Music;

/// <summary>Reads the score like a strict teacher: wrong notes, clashes, parallels, empty or crowded stretches.</summary>
static class Critic
{
    static readonly string[] Names = ["c", "c#", "d", "eb", "e", "f", "f#", "g", "g#", "a", "bb", "b"];
    /// <summary>
    /// Pitch 60 is c4: 60 % 12 gives c and 60 / 12 - 1 gives 4. Likewise 66 is f#4.
    /// </summary>
    static string Name(int p) => Names[p % 12] + (p / 12 - 1);

    public static List<string> Read(Song song)
    {
        var found = new List<string>();
        var lines = song.Parts.Where(p => p.Melody).ToList();
        // Bars and beats are counted from 1: with four beats to the bar, beat 9 becomes bar 3.2.
        string Where(double beat) => $"bar {(int)(beat / song.Beats) + 1}.{beat % song.Beats + 1:0.#}";

        // A tone outside the mode passes if the chord under it contains it, such as bb over Gm in
        // D major.
        foreach (var part in lines) foreach (var n in part.Notes)
            if (!song.Mode.Contains(n.Pitch % 12) && !song.At(n.Beat).Tones.Contains(n.Pitch % 12))
                found.Add($"outside the mode: {part.Player.Name} {Name(n.Pitch)} {Where(n.Beat)} over {song.At(n.Beat).Name}");

        var sounding = song.Parts.Where(p => p.Player.Touch != Touch.Strike).ToList();
        for (double beat = 0; beat < song.Bars * song.Beats; beat += song.Strong)
        {
            var chord = song.At(beat);
            // Picks the notes that start on this strong beat; the margin of 0.01 absorbs rounding
            // in the beats.
            foreach (var part in lines) foreach (var n in part.Notes.Where(n => Math.Abs(n.Beat - beat) < 0.01))
            {
                if (chord.Tones.Contains(n.Pitch % 12)) continue;
                // One semitone above a chord tone gives 1, one below gives 11. Over C, f against e
                // is 5 - 4 = 1 and a clash, while d is two away from both c and e and passes.
                foreach (int t in chord.Tones.Where(t => (n.Pitch % 12 - t + 12) % 12 is 1 or 11))
                    found.Add($"clash: {part.Player.Name} {Name(n.Pitch)} against {Names[t]} of {chord.Name} {Where(beat)}");
            }
            // Held notes count as well as new ones, but a note that ends on this beat is already
            // gone.
            var now =
                lines.SelectMany(p => p.Notes.Where(n => n.Beat <= beat + 0.01 && n.Beat + n.Length > beat + 0.01).Select(n => (p, n))).ToList();
            // The test for the lower pitch makes a pair show up once and not twice. The remainder
            // also catches wider spacings: b4 under c6 is 13 semitones, which leaves 1.
            foreach (var (p, n) in now) foreach (var (q, m) in now)
                if (p != q && n.Pitch < m.Pitch && (m.Pitch - n.Pitch) % 12 is 1 or 11)
                    found.Add($"rub: {p.Player.Name} {Name(n.Pitch)} and {q.Player.Name} {Name(m.Pitch)} {Where(beat)} over {chord.Name}");
        }

        // Parallels between every pair of written lines, the bass included, from one bar's head to the next.
        var voices = song.Parts.Where(p => p.Melody || p.Player.Name is "low strings" or "bass").ToList();
        // Null when the part is silent at that beat; of several notes sounding together, the last
        // in the list counts.
        int? At(Part p, double beat) => p.Notes.LastOrDefault(n => n.Beat <= beat + 0.01 && n.Beat + n.Length > beat + 0.01)?.Pitch;
        for (int a = 0; a < voices.Count; a++)
            for (int b = a + 1; b < voices.Count; b++)
                for (double beat = 0; beat < song.Bars * song.Beats - 2;
                    beat += Math.Max(2, song.Strong * (song.Beats == 3 && song.Strong < 2 ? 2 : 1)))
                {
                    // In four the two moments lie half a bar apart, otherwise three beats.
                    double next = beat + (song.Beats == 4 ? 2 : 3);
                    if (At(voices[a], beat) is not { } a1 || At(voices[b], beat) is not { } b1 || At(voices[a], next) is not { } a2
                        || At(voices[b], next) is not { } b2)
                        continue;
                    // Remainders fold wide intervals together, so a twelfth of 19 semitones counts
                    // as a fifth, 7. From c4-g4 to d4-a4 both give 7 and both voices rise, which
                    // is reported; a voice that stays put is no parallel.
                    int first = Math.Abs(a1 - b1) % 12, second = Math.Abs(a2 - b2) % 12;
                    if (a1 != a2 && Math.Sign(a2 - a1) == Math.Sign(b2 - b1) && first == second && first is 7 or 0
                        && !Doubled(voices[a], voices[b], next))
                        found.Add(
                            $"parallel {(first == 7 ? "fifths" : "octaves")}: {voices[a].Player.Name} {Name(a1)}-{Name(a2)}, "
                            + $"{voices[b].Player.Name} {Name(b1)}-{Name(b2)} {Where(next)}");
                }
        return found;
    }

    /// <summary>Two players on one tune, at the unison or the octave, are a colour and no fault.</summary>
    static bool Doubled(Part a, Part b, double beat)
    {
        var near = a.Notes.Where(n => Math.Abs(n.Beat - beat) < 8).ToList();
        // More than half of a's notes within eight beats must meet a note of b at the same moment
        // and in the same pitch class. With no notes nearby, 0 > 0 is false and the parallel is
        // reported.
        return near.Count(n => b.Notes.Any(m => Math.Abs(m.Beat - n.Beat) < 0.01 && (m.Pitch - n.Pitch) % 12 == 0)) > near.Count * 0.5;
    }

    /// <summary>Notes a second in windows of five seconds, and the leading parts over time.</summary>
    public static string Density(Song song)
    {
        int windows = (int)Math.Ceiling(song.Length / 5);
        var count = new int[windows];
        // Pads are left out, as their long notes don't make the music busier. The Min keeps a note
        // at the very end in the last window.
        foreach (var n in song.Parts.Where(p => p.Player.Touch != Touch.Pad).SelectMany(p => p.Notes))
            count[Math.Min(windows - 1, (int)(song.Seconds(n.Beat) / 5))]++;
        return string.Join(" ", count.Select(c => (c / 5.0).ToString("0.0")));
    }
}
