/*
 * Writes a score of 26 bars in stretches that start at bars 1, 3, 11, 15 and 19. The flute leads
 * from 3 and from 19, the zither takes the tune at 11, and the fiddle has the climax from 15 to
 * 18. Parts name their bars by number, so moving a stretch means moving its chords, pace and every
 * part together.
 */
using static Music.Players;

namespace Music.Pieces;

/// <summary>Eastern fields: E minor, few notes, a flute that wanders and a zither that answers.</summary>
static class EastField
{
    public static Song Write()
    {
        var s = new Song("field-east", 64, 4, 26, "e f# g a b c d") { RoomTime = 3.2, RoomSize = 1.7, Wet = -7.5 };
        s.Pace((6, 0.96), (10, 0.95), (14, 0.97), (18, 0.93), (25, 0.95), (26, 0.95));
        s.Chords(1, "Esus2 Em");
        s.Chords(3, "Em G C Em G C D Em");
        // Fmaj7 in bar 17 brings f natural, which the mode lacks; a melody's f there passes
        // Critic.Read because the chord has it.
        s.Chords(11, "C G/B Am Em C D Fmaj7 Em");
        s.Chords(19, "Em G,D C G Em/G C Em Esus2");

        // The doubled backslash is one mark in the score, a fall, and the comma after it adds a
        // breath.
        s.Add(Xiao, true).Play(3, "e4h/ b4h | d5e b4q.~ a4h, | r:h g4q a4q | b4w~, | r:q b4q/ d5q e5q | g5h.^ e5q | d5q. b4e a4h\\, | b4h.~ r:q",
            0.62).Play(19, "e4h/ b4q. d5e | b4h a4h, | r:q g4q a4q b4q | d5h.~ b4q, | e5q.^ d5e b4q a4q | g4h. a4q | e4w~, | r:w", 0.58);
        s.Add(Zheng, true).Play(1, "e4q b4q e5h~ | r:q d5e b4e a4h~", 0.5).Play(4, "r:h. d5e e5e", 0.4).Play(6, "r:h e5e g5e a5e b5e", 0.42)
            .Play(10, "r:q e4e b4e d5q.~ b4e", 0.5).Play(11, "c5q. d5e e5q g5q | d5h.~ b4q | a4q. b4e c5q e5q | b4h.~ r:q", 0.62)
            .Play(15, "r:h c4e e4e g4e c5e | r:h d4e f#4e a4e d5e | r:h f4e a4e c5e e5e | r:q e4e b4e e5h~", 0.45).Play(22, "r:h. g5e d5e", 0.4)
            .Play(25, "r:h e5e d5e b4e a4e | e4q b4q e5h~", 0.45);
        s.Add(Erhu, true).Play(15, "e5h/ g5h | f#5h. d5q, | a5h./ g5q | e5h.~ r:q", 0.6);

        s.Add(Harp).Pattern(3, 10, "1---4---|1---5---", "e2", 0.45).Pattern(11, 14, "1-3-4-3-", "e2", 0.5).Pattern(15, 18, "1-3-5-4-", "e2", 0.52)
            .Pattern(19, 25, "1---4---|1---5---", "e2", 0.45);
        // Two voices grow to four for the climax, then drop to three.
        s.Add(Strings).Hold(3, 10, "b3", "b4", 2, 0.4).Hold(11, 14, "g3", "b4", 3, 0.42).Hold(15, 18, "e3", "c5", 4, 0.58)
            .Hold(19, 26, "g3", "b4", 3, 0.42);
        // These basses are written out to match the chords, b1 under G/B and g2 then d2 in the
        // split bar 20, so a changed chord needs a changed note here.
        s.Add(Celli).Play(11, "c2w | b1w | a1w | e2w | c2w | d2w | f2w | e2w", 0.5)
            .Play(19, "e2w | g2h d2h | c2w | g2w | g2w | c2w | e2w | e2w", 0.42);
        s.Add(Choir with { Gain = -31 }).Hold(15, 18, "a3", "e5", 3, 0.5);
        s.Add(Chimes).Play(2, "r:h c6h", 0.5).Play(10, "r:h. c6q", 0.4).Play(18, "r:h c6h", 0.5).Play(26, "r:h c6h", 0.4);
        s.Add(Bell).Play(1, "e4w", 0.5).Play(11, "b4w", 0.35).Play(19, "e4w", 0.45);
        s.Add(Taiko with { Gain = -31 }).Beat(3, 10, "o.......|........", 48, 0.4).Beat(15, 18, "x.....o.", 48, 0.5);
        return s;
    }
}
