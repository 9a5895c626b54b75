/*
 * Builds the title piece as one Song and returns it. The chords go in first, because Pattern and
 * Hold read them at the moment they are called, while Play and Beat need only the beats of a bar.
 * Add puts a Part into the song, and the calls chained to it append notes at places counted from
 * bar 1. Sections begin at bars 3, 11, 19, 27 and 31, and chords, tunes and accompaniment all rely
 * on these numbers, so a section has to be moved in every part at once.
 */
using static Music.Players;

namespace Music.Pieces;

/// <summary>Night road: D minor, the shared motif (first, fifth, neighbour, fifth) at its widest.</summary>
static class Title
{
    public static Song Write()
    {
        var s = new Song("title", 78, 4, 34, "d e f g a bb c") { RoomTime = 3.0, RoomSize = 1.5, Wet = -8 };
        // Bars 10, 18, 26, 30 and 34 close a section. A factor holds for its own bar only: bar 10
        // lasts 240 / (78 * 0.97) = 3.17 seconds instead of 3.08.
        s.Pace((10, 0.97), (18, 0.95), (26, 0.95), (30, 0.97), (33, 0.96), (34, 0.93));
        s.Chords(1, "Dsus2 % ");
        // Bar 9 starts at beat 32, and its comma puts Csus4 at 32 + 4 / 2 = 34.
        s.Chords(3, "Dm F Bb C Gm Dm/F Bb,Csus4 Dm");
        s.Chords(11, "Dm Dm/C Bb F/A Gm Dm/F Gm,C/E Asus4,A");
        s.Chords(19, "F Dm Bb/D C F/A Eb Gm A");
        s.Chords(27, "Dm F Bb C Gm Dm/F Bb,Csus4 Dsus2");

        // The theme: flute alone, then fiddle, then everybody an octave higher, then the flute again.
        s.Add(Xiao, true)
            .Play(3, "d4h/ a4q. c5e | a4h. g4q, | f4q. g4e a4q d5q | c5h.~ r:q | d5h.^ c5q | a4q. g4e f4q g4q | f4q. g4e f4q c4q | d4h. r:q", 0.66)
            .Play(31, "d5h.^ c5q | a4q. g4e f4q g4q | f4q. g4e f4q c4q | d4w~", 0.58);
        s.Add(Erhu, true).Play(11,
            "d4h/ a4q. c5e | a4h. g4e a4e | f4q. g4e a4q d5q^ | c5h.~ a4e c5e | d5h./ f5q | d5q. c5e a4q g4q, | g4q. a4e c5q d5q | a4h.~ r:q", 0.7);
        // The copy made by "with" leaves the shared Violins as they are. In bars 27 to 30 the
        // cello plays this same tune an octave lower.
        s.Add(Violins with
        {
            Gain = -17.5
        }, true).Play(19,
            "c5q f5q. g5e a5q | g5q f5e d5e f5h, | bb4q f5q. g5e a5q | g5h e5h, | c5q f5q. g5e a5q | bb5h. g5q | a5q g5q. f5e d5q | e5h. c#5q,", 0.72)
            .Play(27, "d5h a5q. c6e | a5h. g5q, | f5q. g5e a5q d6q | c6h. r:q", 0.85);
        s.Add(Cello, true).Play(11, "a3w | a3h f3h | d3h f3h | a3w | bb3h. a3q | a3h d4h | g3h. e3q | d3h c#3h,", 0.6)
            .Play(19, "a3h. bb3q | a3h f3h | d3h f3h | c4h g3h | a3h c4h | bb3h. g3q | g3h d4h | a3h. e3q,", 0.66)
            .Play(27, "d4h a4q. c5e | a4h. g4q, | f4q. g4e a4q d5q | c5h. r:q", 0.78).Play(31, "bb3h. a3q | f3w | d3h f3h | a3w", 0.5);

        // These are the bass notes of the chords above, written out by hand (f2 under Dm/F), so a
        // changed chord needs its note changed here too.
        s.Add(Celli).Play(3, "d2w | f2w | bb1w | c2w | g2w | f2w | bb1h c2h | d2w", 0.5)
            .Play(11, "d2w | c2w | bb1w | a1w | g1w | f2w | g2h e2h | a1w", 0.6).Play(19, "f2w | d2w | d2w | c2w | a1w | eb2w | g2w | a1h a2h", 0.7)
            .Play(27, "d2w | f2w | bb1w | c2w | g2w | f2w | bb1h c2h | d2w", 0.66);
        s.Add(Strings with
        {
            Gain = -27.5
        }).Hold(7, 10, "a3", "a4", 3, 0.4).Hold(11, 18, "f3", "a4", 4, 0.5).Hold(19, 30, "f3", "d5", 4, 0.66).Hold(31, 34, "f3", "a4", 3, 0.42);
        s.Add(Choir with { Gain = -29 }).Hold(19, 26, "a3", "d5", 3, 0.5).Hold(27, 30, "a3", "f5", 4, 0.62);

        // Each step takes its tone from the chord at its own beat: in bar 9 the 1 and 3 come from
        // Bb, the 5 and 4 from Csus4.
        s.Add(Harp).Pattern(1, 2, "1-3-5-4-", "d3", 0.5).Pattern(3, 10, "1-3-5-4-|1-3-5-6-", "d3", 0.5).Pattern(11, 18, "1.345.43|1.346.54", "d3",
            0.55).Pattern(19, 26, "13456765", "d3", 0.6).Pattern(27, 30, "13457865", "d3", 0.66).Pattern(31, 34, "1-3-5-4-|1-3-5-6-", "d3", 0.46);
        s.Add(Zheng).Play(1, "r:h. a4e d5e | a5h~ r:h", 0.5).Play(6, "r:h c6s a5s g5s f5s d5s c5s a4s g4s", 0.42)
            .Play(10, "r:q d5e f5e a5q~ f5q", 0.5).Play(14, "r:h. f5e a5e", 0.45).Play(18, "r:h a4s d5s e5s g5s a5s d6s e6s g6s", 0.5)
            .Play(22, "r:h g5s e5s d5s c5s g4s e4s d4s c4s", 0.45).Play(26, "r:h a4s c#5s e5s g5s a5s c#6s e6s g6s", 0.55)
            .Play(30, "r:h g5e e5e d5e c5e", 0.45).Play(34, "r:q d5e f5e a5h~", 0.42);
        s.Add(Chimes).Play(2, "r:h c6h", 0.5).Play(31, "c6w", 0.45);
        // The sums fill the bar exactly, 2.25 beats of rest and 1.75 of sound, so the note ends
        // where the crash of the next bar begins.
        s.Add(Rise).Play(18, "r:h+s c4q.+s", 0.55).Play(26, "r:h+s c4q.+s", 0.75);
        s.Add(Crash).Play(19, "a3w", 0.45).Play(27, "a3w", 0.7);
        s.Add(Bell).Play(1, "d4w", 0.5).Play(11, "d4w", 0.4).Play(19, "f4w", 0.5).Play(27, "d4w", 0.6);
        // No soft key is given, so 'o' strikes 48 as well, only at 0.62 of the loudness.
        s.Add(Taiko with
        {
            Gain = -24
        }).Beat(1, 2, "x......o", 48, 0.42).Beat(11, 17, "x.......|x.....o.", 48, 0.48).Beat(18, 18, "x...o.xx", 48, 0.55)
            .Beat(19, 25, "X...x.o.|X..x..x.", 48, 0.62).Beat(26, 26, "X.x.xxXX", 48, 0.7).Beat(27, 30, "X..x..x.|X...x.oo", 48, 0.75)
            .Beat(31, 34, "o.......", 48, 0.45);
        return s;
    }
}
