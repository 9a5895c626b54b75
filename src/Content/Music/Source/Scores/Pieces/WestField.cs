/*
 * Builds a 44-bar piece in three and returns it as a Song. Four bars of introduction are followed
 * by five blocks of eight, starting at bars 5, 13, 21, 29 and 37, and each block has its own line
 * of chords. Those lines must stay ahead of the parts, since Pattern and Hold look the chords up
 * while they write their notes. The tunes are passed from part to part at the block borders.
 */
using static Music.Players;

namespace Music.Pieces;

/// <summary>Western fields: G major in slow three, with one step into a darker key.</summary>
static class WestField
{
    public static Song Write()
    {
        var s = new Song("field-west", 86, 3, 44, "g a b c d e f#") { RoomTime = 2.4, RoomSize = 1.3, Wet = -9 };
        s.Pace((12, 0.95), (20, 0.95), (28, 0.93), (36, 0.94), (44, 0.93));
        s.Chords(1, "G Cmaj7 G D");
        s.Chords(5, "G Em Am D G/B C D7 G");
        s.Chords(13, "G Em Am D/F# Em C G/D D");
        // The F in bar 25 lies outside the mode given to the song; the violins play f natural
        // there.
        s.Chords(21, "Em/G C Am G/B F C/G Am D");
        s.Chords(29, "G Em Am G/B C G/D D7 G");
        s.Chords(37, "G F C G Em C Am D");

        s.Add(Oboe, true).Play(5, "g4h d5q | e5q. d5e b4q, | c5q b4q a4q | a4h., | g4h d5q | g5q. f#5e e5q, | d5q c5q a4q | g4h.", 0.62)
            .Play(29, "g4h d5q | e5q. d5e b4q, | c5q b4q a4q | b4h. | g5h d5q | e5q. d5e b4q, | a4q. b4e a4q | g4h.", 0.6);
        // Play doesn't apply the mode, so each sharp has to be written: f#5 in bar 14 is sharp,
        // the plain f5 in bar 25 is not.
        s.Add(Violins, true).Play(13, "g4h d5q | e5q. f#5e g5q | c5q d5e c5e a4q | d5h., | g5h d5q | e5q. d5e c5q | b4q d5q a4q | a4h.,", 0.64)
            .Play(21, "b4q d5q g5q | e5q. d5e c5q, | a4q c5q e5q | d5h., | c5q f5q a5q | g5h e5q, | e5q. d5e c5q | d5h a4q,", 0.72);
        // The opening rest of 2 + 1 beats adds no note but moves the place on, so the clarinet
        // enters a bar after the violins.
        s.Add(Clarinet, true).Play(13, "r:h. | g4h b4q | a4h e4q | a4h f#4q | b4h g4q | e4h g4q | d4h. | f#4h.,", 0.5)
            .Play(29, "r:h. | g4h. | e4h. | g4h f#4q | e4h g4q | b4h g4q | f#4h. | b3h.", 0.48);
        s.Add(Horn, true).Play(21, "g3h b3q | g3h. | a3h c4q | b3h., | c4h a3q | g3h c4q | e4h c4q | f#3h.,", 0.5)
            .Play(37, "g3h d4q | f4q. e4e c4q | e4h c4q | d4h., | g3h b3q | e4h. | c4q b3q a3q | a3h.,", 0.55);

        s.Add(Lute with
        {
            Gain = -24
        }).Pattern(1, 4, "134543", "g2", 0.5).Pattern(5, 12, "1.345.|134.54", "g2", 0.5).Pattern(13, 20, "134543|134654", "g2", 0.52)
            .Pattern(21, 28, "134565", "g2", 0.52).Pattern(29, 44, "1.345.|134.54", "g2", 0.5);
        s.Add(Rise).Play(20, "r:q c4h", 0.55);
        s.Add(Crash).Play(21, "a3h.", 0.45);
        s.Add(Harp with { Gain = -26 }).Pattern(21, 28, "1.4.6.", "g2", 0.5).Pattern(37, 44, "146864", "g2", 0.46);
        // Written to match the bass of each chord, such as f#2 under D/F#; it doesn't follow when
        // the chords change.
        s.Add(Celli).Play(13, "g2h. | e2h. | a2h. | f#2h. | e2h. | c2h. | d2h. | d2h.", 0.5).Play(21,
            "g2h. | c2h. | a2h. | b1h. | f2h. | g2h. | a2h. | d2h.", 0.6).Play(29, "g2h. | e2h. | a2h. | b1h. | c2h. | d2h. | d2h. | g2h.", 0.48);
        s.Add(Strings).Hold(9, 12, "b3", "b4", 3, 0.38).Hold(13, 20, "g3", "a4", 3, 0.42).Hold(21, 28, "g3", "c5", 4, 0.58)
            .Hold(29, 44, "g3", "b4", 3, 0.44);
        // The rest on each first beat leaves a gap of one beat, so the note after it is never
        // slurred to the bar before.
        s.Add(Recorder, true).Play(41, "r:q b5e a5e g5q | r:q g5e e5e d5q | r:q c6e b5e a5q | r:q a5e f#5e d5q", 0.45);
        return s;
    }
}
