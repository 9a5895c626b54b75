/*
 * Writes a score of 40 bars: four of introduction, two rounds of the tune, a middle part from 21
 * to 28, a third round from 29 and four bars to close. The flute plays the plain tune and the pipa
 * an ornamented form of it, first in turn and then together from bar 29. The tune strings are
 * shared by several Play calls, so an edit to one changes more than one place. Chords, pace and
 * parts are matched by bar number alone.
 */
using static Music.Players;

namespace Music.Pieces;

/// <summary>Eastern town: C pentatonic, plucked strings that decorate the flute's tune each in its own way.</summary>
static class EastTown
{
    /// <summary>
    /// Four bars of four beats, as in the three strings below; a bar that doesn't add up would put
    /// what follows out of step with the chords.
    /// </summary>
    const string Tune1 = "c5q g5q^ a5e g5e e5q | d5e e5e g5q e5h, | a5q g5e e5e d5q e5e g5e | d5h.^ r:q";
    const string Tune2 = "c5q g5q^ a5e g5e e5q | g5e a5e c6q a5h, | g5q. a5e g5e e5e d5e e5e | c5h. r:q";
    /// <summary>
    /// Each of the 16 notes of Tune1 comes here on its own beat at its own pitch, with quick notes
    /// between. When both play from bar 29, Critic.Doubled therefore takes the octaves and unisons
    /// for a doubling.
    /// </summary>
    const string Flowers1 = "c5e c5s c5s g5e e5s g5s a5e g5e e5q | d5e e5e g5e a5e e5h* | a5e c6e g5e e5e d5q e5e g5e | d5h.* g4e a4e";
    /// <summary>
    /// Keeps to Tune2 in bars 1, 2 and 4 and goes its own way in bar 3.
    /// </summary>
    const string Flowers2 = "c5e c5s c5s g5e e5s g5s a5e g5e e5q | g5e a5e c6e d6e a5h* | g5e e5e a5e g5e e5e d5e c5e d5e | c5h.* r:q";

    public static Song Write()
    {
        // The f matters for ornaments: with it, Neighbour goes from e to f, one semitone, and
        // without it to g, three.
        var s = new Song("town-east", 108, 4, 40, "c d e g a b f") { RoomTime = 1.5, RoomSize = 0.8, Wet = -11, Stage = 1.9 };
        s.Pace((20, 0.97), (28, 0.95), (36, 0.98));
        s.Chords(1, "C Am7 C G");
        s.Chords(5, "C Am F G C F C,G C");
        s.Chords(13, "C Am F G C F C,G C");
        // D and Bm bring f#, which the mode lacks, so a melody can use it over these chords
        // without a complaint from Critic.Read.
        s.Chords(21, "Em G D Bm C G,D G/B Dm7,G");
        s.Chords(29, "C Am F G C F,C/E Dm7,G C");
        s.Chords(37, "C Am7 F G");

        // The entries at bars 16 and 20 fill the pipa's long tremolos at the ends of its phrases.
        s.Add(Dizi, true).Play(5, Tune1, 0.66).Play(9, Tune2, 0.68).Play(16, "r:h d6e^ c6e a5e g5e", 0.5).Play(20, "r:q c6e d6e e6q~ d6e c6e", 0.52)
            .Play(29, Tune1, 0.74).Play(33, "c5q g5q^ a5e g5e e5q | g5e a5e c6q d6q e6q^ | d6q. c6e a5e g5e e5e d5e | c5h. r:q", 0.8);
        s.Add(Pipa, true)
            .Play(1, "c5e r:e g4e a4e c5e r:e g4e a4e | c5e r:e g4e a4e c5e e5e d5e c5e | c5e r:e g4e a4e c5e r:e e5e g5e | d5h* r:q g4e a4e", 0.55)
            .Play(13, Flowers1, 0.68).Play(17, Flowers2, 0.7).Play(29, Flowers1, 0.6)
            .Play(33, "c5e c5s c5s g5e e5s g5s a5e g5e e5q | g5e a5e c6e a5e d6e c6e e6q | d6e c6e a5e c6e a5e g5e e5e d5e | c5h.* r:q", 0.64)
            .Play(37, "c5e r:e g4e a4e c5e r:e g4e a4e | c5e r:e g4e a4e c5e e5e d5e c5e | a4e r:e c5e d5e a4e r:e c5e a4e | g4h* r:h", 0.55);
        // Leads the middle part at 0.7, then drops to 0.45 with longer notes under flute and pipa.
        s.Add(Erhu, true).Play(21,
            "e5h/ d5q b4q | g4q. a4e b4h~, | a4q. b4e d5q e5q | b4h.~ r:q | e5h/ g5q e5q | d5q. b4e a4h~, | g4q a4q b4q d5q | a4h./ g4q,", 0.7)
            .Play(29, "e4h g4h | e4w | f4h a4h | g4h. r:q | e4h g4h | a4h c5h | a4h g4h | e4h. r:q", 0.45);

        s.Add(Yangqin).Pattern(3, 4, "4.56.465", "c4", 0.5).Pattern(5, 12, ".4.5.4.6", "c4", 0.46).Pattern(13, 20, "4.56.465|4.57.465", "c4", 0.5)
            .Pattern(21, 28, "4...6...", "c4", 0.42).Pattern(29, 36, "45654657|45754645", "c4", 0.52).Pattern(37, 39, "4.56.465", "c4", 0.46);
        // The pattern stops at bar 27 because bar 28 has a written run, two quarters and eight
        // sixteenths, that leads into the last round.
        s.Add(Zheng with
        {
            Gain = -24
        }).Play(4, "r:h g4s a4s c5s d5s e5s g5s a5s c6s", 0.5).Pattern(5, 12, "1.3.4.3.", "c3", 0.5).Pattern(13, 20, "1.34.3.4", "c3", 0.5)
            .Pattern(21, 27, "13456543|13465643", "c3", 0.6).Play(28, "d3q a3q g4s a4s b4s d5s e5s g5s a5s b5s", 0.55)
            .Pattern(29, 36, "1.34.354", "c3", 0.55);
        s.Add(Bass).Pattern(5, 20, "1.3.|1.31|1.3.|1.2.", "c2", 0.55, 0.8).Pattern(21, 28, "1---|1-3-", "c2", 0.5)
            .Pattern(29, 36, "1.3.|1.31|1.3.|1.2.", "c2", 0.62, 0.8).Pattern(37, 40, "1...", "c2", 0.5);
        s.Add(Strings with { Gain = -29 }).Hold(21, 28, "e3", "b4", 4, 0.5).Hold(29, 36, "e3", "c5", 4, 0.45);
        s.Add(Blocks).Beat(1, 4, "x..x..x.", 72, 0.5).Beat(5, 20, "x..x..x.|x..x.xx.", 72, 0.45).Beat(29, 39, "x..x..x.|x..x.xx.", 72, 0.5)
            .Beat(40, 40, "x.x.xxxx", 72, 0.45);
        // Bars 12, 20 and 36 have a fill of their own to close a round, which is why the ranges
        // before them end one bar early.
        s.Add(Hand with
        {
            Gain = -26
        }).Beat(3, 4, "X..ox.o.", 64, 0.5, 62).Beat(5, 11, "X..ox.o.|X..ox.oo", 64, 0.5, 62).Beat(12, 12, "X.oxooxx", 64, 0.5, 62)
            .Beat(13, 19, "X..ox.o.|X.oox.oo", 64, 0.52, 62).Beat(20, 20, "X.xoxxoX", 64, 0.5, 62).Beat(21, 28, "x.......|x.....o.", 64, 0.42, 62)
            .Beat(29, 35, "X.ooX.o.|X..ox.xx", 64, 0.58, 62).Beat(36, 36, "X.x.X...", 64, 0.55, 62).Beat(37, 40, "X..ox.o.", 64, 0.5, 62);
        // Joins the two rounds where the pipa has the tune and stays out of the middle part.
        s.Add(Taiko with { Gain = -30 }).Beat(13, 20, "x.......", 50, 0.5).Beat(29, 36, "X.....x.", 50, 0.6);
        return s;
    }
}
