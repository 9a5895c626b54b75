/*
 * Writes a score of 34 bars: two of introduction, then four stretches of eight. The melody passes
 * from flute to oboe at bar 11 and to violins at 19, and comes back to the flute at 27. That
 * return starts with a thin accompaniment and fills out at bar 31. Patterns, held chords and
 * written notes all rely on the chord lists standing at the same bars.
 */
using static Music.Players;

namespace Music.Pieces;

/// <summary>Character select: the title's theme in major, daylight and a lighter step.</summary>
static class Morning
{
    public static Song Write()
    {
        var s = new Song("select", 88, 4, 34, "d e f# g a b c#") { RoomTime = 2.0, RoomSize = 1.1, Wet = -10 };
        s.Pace((18, 0.96), (26, 0.95), (33, 0.97), (34, 0.94));
        s.Chords(1, "D Gmaj7");
        s.Chords(3, "D D/F# G Em Bm D/F# Em7,A7 D");
        s.Chords(11, "D D/F# G Em Bm Gmaj7 D/A A");
        // C in bar 25 and Gm/Bb in bar 31 lie outside D major; the violins' c5 and the flute's bb5
        // pass Critic.Read as tones of those chords.
        s.Chords(19, "G Bm Em7 A G Bm7 C Asus4,A");
        s.Chords(27, "D Bm7 G G/B Gm/Bb D/A Em7,A7 D");

        // A changed copy, so the Dizi used elsewhere stays as it is. The solo command must ask for
        // it as flute, and with Stroke at 0 the written slurs alone decide what is tied.
        s.Add(Dizi with
        {
            Name = "flute",
            Bright = 0,
            Stroke = 0
        }, true).Play(3, "d5h a5q. b5e | a5h. f#5q, | e5q. f#5e a5q d6q | b5h. r:q | d6h.^ b5q | a5q. f#5e e5q f#5q | e5q. f#5e e5q b4q | d5h. r:q",
            0.62).Play(14, "r:q g5q. f#5e e5q | f#5h b5h | b5q. a5e g5h | f#5h d5h | c#5h e5q a5q,", 0.48)
            .Play(27, "d5h a5q. b5e | a5h. f#5q, | e5q. f#5e a5q d6q | b5h. a5q, | d6h.^ bb5q | a5q. f#5e e5q f#5q | e5q. f#5e e5q b4q | d5w", 0.68);
        // Opens with the flute's first bar an octave lower, while the flute adds a second line
        // from bar 14.
        s.Add(Oboe, true).Play(11,
            "d4h a4q. b4e | a4q b4e a4e f#4h, | e4q. f#4e a4q d5q | b4h. a4e b4e | d5h. e5q | f#5q. e5e d5q b4q, | a4q. b4e a4q f#4q | e4h. r:q",
            0.62);
        s.Add(Violins, true).Play(19,
            "b4q. d5e e5q d5q | f#5h. e5e d5e | e5q. d5e b4q d5q | c#5h a4h, | b4q. d5e e5q g5q | a5h. f#5q, | g5q e5q c5q d5q | e5h a4h,", 0.66)
            .Play(27, "f#4h d5h | d5h. b4q | b4h d5h | g4h. b4q | bb4h. d5q | f#4h. a4q | g4h g4h | f#4w", 0.5);
        // In bar 26 d3 goes to c#3 just as Asus4 resolves to A at half-bar, so the two must change
        // together.
        s.Add(Cello, true).Play(19, "d3h b3h | b3h. f#3q | g3h b3h | a3h e3h | b3h d4h | d4h. b3q | g3h e3h | d3h c#3h,", 0.55)
            .Play(27, "a3w | f#3w | g3h b3h | d4h g3h | g3h. d4q | a3w | b3h c#4h | d4w", 0.5);

        s.Add(Lute with
        {
            Gain = -24,
            Room = -9
        }).Pattern(1, 2, "1.345.43", "d3", 0.5).Pattern(3, 10, "1.345.43|1.346.54", "d3", 0.5).Pattern(11, 18, "13454343|13465454", "d3", 0.52)
            .Pattern(19, 26, "1.3456.4|1.345.64", "d3", 0.5).Pattern(27, 33, "13456543|13465643", "d3", 0.56).Pattern(34, 34, "1.345---", "d3", 0.5);
        // The runs in bars 2 and 26 wait two beats, then climb in eight sixteenths to the head of
        // the next stretch.
        s.Add(Harp with
        {
            Gain = -26
        }).Play(2, "r:h d5s e5s f#5s a5s b5s d6s e6s f#6s", 0.4).Pattern(11, 18, "4---6---", "d3", 0.5).Pattern(19, 26, "4-6-8-6-", "d3", 0.52)
            .Pattern(27, 34, "4-6-8-6-|4-5-7-6-", "d3", 0.5).Play(26, "r:h a4s b4s c#5s e5s a5s b5s c#6s e6s", 0.42);
        // Silent from 27 to 30, so that its return at 31 helps the last bars to grow, together
        // with the fuller strings and the drum.
        s.Add(Pizzicato with
        {
            Gain = -26
        }).Pattern(11, 18, "1.3.", "d2", 0.55, 0.6).Pattern(19, 26, "1..3|1.3.", "d2", 0.58, 0.6).Pattern(31, 33, "1.3.", "d2", 0.6, 0.6)
            .Pattern(34, 34, "1...", "d2", 0.5);
        s.Add(Bass).Pattern(3, 10, "1---|1--3", "d2", 0.5).Pattern(11, 26, "1--3|1---", "d2", 0.55).Pattern(27, 30, "1---", "d2", 0.42)
            .Pattern(31, 34, "1--3|1---", "d2", 0.55);
        s.Add(Strings with
        {
            Gain = -27
        }).Hold(7, 10, "a3", "b4", 3, 0.36).Hold(11, 18, "f#3", "a4", 4, 0.44).Hold(19, 26, "f#3", "b4", 4, 0.58).Hold(27, 30, "a3", "b4", 3, 0.4)
            .Hold(31, 33, "f#3", "b4", 4, 0.6).Hold(34, 34, "f#3", "a4", 3, 0.42);
        // The same figure in bars 1, 10 and 34 frames the piece and closes the first tune.
        s.Add(Celesta).Play(1, "r:q d6e a6q. b6e a6e", 0.5).Play(6, "r:h b6e a6e f#6e e6e", 0.5).Play(10, "r:q d6e a6q. b6e a6e", 0.5).Play(18,
            "r:h e6e a6e c#7q", 0.5).Play(22, "r:q a6e e6e c#6q e6q", 0.45).Play(30, "r:h. b6e d7e", 0.5).Play(34, "r:q d6e a6q. b6e a6e", 0.5);
        s.Add(Chimes).Play(2, "r:h c6h", 0.5).Play(27, "c6w", 0.45);
        // Both entries fall in the second half of the bar, before bars 19 and 31, where the music
        // grows.
        s.Add(Rise).Play(18, "r:h c4h", 0.5).Play(30, "r:h c4h", 0.6);
        s.Add(Small with { Gain = -38 }).Beat(11, 18, "..x...x.", 70, 0.4).Beat(19, 26, "..x...xo", 70, 0.45).Beat(31, 33, "..x...xo", 70, 0.45);
        return s;
    }
}
