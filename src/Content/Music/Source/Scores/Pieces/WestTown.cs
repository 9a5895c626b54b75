/*
 * Builds a 68-bar dance and returns it as a Song. Its tunes are constants of four or eight bars,
 * placed again and again at different bars, loudnesses and instruments. The chords repeat along
 * with them, and they are entered before the parts because Pattern and Hold read them when called.
 * After four bars of introduction the sections are eight bars long, starting at bar 5, and the
 * parts enter and leave at those borders.
 */
using static Music.Players;

namespace Music.Pieces;

/// <summary>Western town: a round dance in D dorian, two beats of three.</summary>
static class WestTown
{
    /// <summary>
    /// Four bars that end on e and lead into Dance2, which ends on d. Played at bar 5, it is
    /// followed by Dance2 at bar 9.
    /// </summary>
    const string Dance1 = "d4q a4e a4q b4e | a4q g4e f4q. | g4q f4e e4q c4e | e4q. e4q r:e";
    const string Dance2 = "d4q a4e a4q b4e | c5q b4e a4q g4e | a4q f4e e4q c4e | d4q. d4q r:e";

    /// <summary>
    /// Eight bars, so it fills a section alone: cittern at bar 21, fiddle at bar 29.
    /// </summary>
    const string Second =
        "d5q d5e d5q b4e | c5q a4e a4q. | b4q b4e b4q g4e | a4q e4e e4q. | d5q e5e f5q e5e | d5q c5e b4q g4e | a4q g4e e4q c4e | d4q. d4q r:e";

    public static Song Write()
    {
        // Strong would be 3 by default; 1.5 splits the bar into two halves of three eighths.
        var s = new Song("town-west", 141, 3, 68, "d e f g a b c") { Strong = 1.5, RoomTime = 1.6, RoomSize = 0.9, Wet = -11, Stage = 1.9 };
        s.Pace((44, 0.95), (60, 0.97));
        s.Chords(1, "Dm % C Dm");
        // Eight words for eight bars. In the seventh, the comma puts C one and a half beats after
        // Dm.
        foreach (int bar in new[] { 5, 13, 45, 53 }) s.Chords(bar, "Dm F C Am/C Dm Am Dm,C Dm");
        foreach (int bar in new[] { 21, 29 }) s.Chords(bar, "G F/A G/B Am/C Dm G F,C Dm");
        s.Chords(37, "Bb % C % Bb,C Dm C/E A");
        s.Chords(61, "Dm C Dm C F C Dm,C Dm");

        s.Add(Lute, true).Play(1, "d4e a3e d4e f4e e4e c4e | d4e a3e d4e a4q. | c4e g3e c4e e4e d4e c4e | d4q. d4q.", 0.55).Play(5, Dance1, 0.68)
            .Play(9, Dance2, 0.7).Play(13, Dance1, 0.62).Play(17, Dance2, 0.62).Play(45, Dance1, 0.7).Play(49, Dance2, 0.7).Play(53, Dance1, 0.72)
            .Play(57, Dance2, 0.72).Play(61,
            "d4e a3e d4e f4e e4e c4e | c4e g3e c4e e4e d4e c4e | d4e a3e d4e f4e e4e c4e | c4e g3e c4e e4q. | f4e c4e f4e g4e a4e f4e | g4e e4e "
            + "c4e d4e e4e c4e | d4e a3e d4e c4q e4e | d4q. d4q.",
            0.52);
        // The middle passage is shifted by 12, so its written b4 sounds as b5, a sixth above the
        // d5 that the fiddle plays with it.
        s.Add(Recorder, true).Play(13,
            "d5q a5e a5q b5e^ | a5e b5e a5e f5q., | g5q f5e e5q c5e | e5q.v r:q. | d5q a5e a5q b5e^ | c6q b5e a5e b5e g5e | a5q f5e e5e d5e c5e "
            + "| d5q.+q r:e",
            0.62).Play(29,
            "b4q b4e b4q g4e | a4q f4e f4q., | g4q g4e g4q e4e | e4q c4e c4q., | f4q g4e a4q g4e | g4q a4e g4q d4e | a4q g4e g4q e4e | f4q.+q r:e",
            0.5, 12).Play(53,
            "d5q a5e a5q b5e^ | a5e b5e a5e f5q., | g5e a5e f5e e5q c5e | e5q.v e5e f5e g5e | a5q d6e d6q b5e | c6q b5e a5e b5e g5e | a5q f5e "
            + "e5e d5e c5e | d5q.+q r:e",
            0.7);
        s.Add(Fiddle, true).Play(29, Second, 0.66).Play(37, "f5h./ | d5q. f5q. | e5h. | c5q. e5q., | f5q. g5q. | a5h.~ | g5q. e5q. | e5q. c#5q.,",
            0.66).Play(45, "f4h. | c5q. a4q. | g4h. | c5q. a4q r:e | f4h. | e4q. a4q. | f4q. e4q. | f4q.+q r:e", 0.5)
            .Play(53, "f4h. | c5q. a4q. | g4h. | c5q. a4q r:e | f4h. | e4q. a4q. | f4q. e4q. | f4q.+q r:e", 0.56);
        s.Add(Cittern, true).Play(21, Second, 0.66);

        // A second part beside the tune, from a renamed copy. A bracket counts as one step, so the
        // pattern has six steps of half a beat.
        s.Add(Cittern with
        {
            Name = "strum",
            Gain = -29,
            Bright = -4,
            Pan = 0.4
        }).Pattern(13, 20, "[135].[46][35].[46]", "d3", 0.45).Pattern(29, 36, "[135].[46][35].[46]", "d3", 0.48)
            .Pattern(45, 60, "[135].[46][35].[46]", "d3", 0.52);
        s.Add(Harp with
        {
            Gain = -26
        }).Pattern(21, 28, "134543", "d3", 0.5).Pattern(37, 44, "134564", "d3", 0.58).Pattern(61, 68, "1.3.4.", "d3", 0.42);
        s.Add(Drone).Hold(1, 4, "d3", "a3", 2, 0.45).Hold(13, 20, "c3", "c4", 2, 0.45).Hold(45, 60, "c3", "c4", 2, 0.5);
        s.Add(Strings with { Gain = -28 }).Hold(37, 44, "f3", "a4", 4, 0.55);
        // The held "1-----" still follows a change inside a bar. In bar 41 the C arrives at beat
        // 121.5, the fourth step, so the bass strikes twice, for 1.5 beats each.
        s.Add(Bass).Pattern(5, 12, "1.....", "d2", 0.5).Pattern(13, 36, "1..3..", "d2", 0.55).Pattern(37, 44, "1-----", "d2", 0.55)
            .Pattern(45, 60, "1..3..|1..3.1", "d2", 0.6).Pattern(61, 68, "1.....", "d2", 0.48);
        // The last argument sends 'o' to key 62, while 'x' and 'X' strike 64. Bars 12, 20, 36 and
        // 60 are written apart as fills, which keeps them out of the alternating patterns.
        s.Add(Hand with
        {
            Name = "frame drum",
            Gain = -26
        }).Beat(1, 4, "X..o.o", 64, 0.5, 62).Beat(5, 11, "X..x.o|X.ox.o", 64, 0.5, 62).Beat(12, 12, "X.oxox", 64, 0.52, 62)
            .Beat(13, 19, "X..xoo|X.ox.o", 64, 0.54, 62).Beat(20, 20, "X.xxxX", 64, 0.55, 62).Beat(21, 28, "x..o..|x..o.o", 64, 0.46, 62)
            .Beat(29, 35, "X.ox.o|X.ox.x", 64, 0.56, 62).Beat(36, 36, "X..X..", 64, 0.55, 62).Beat(37, 44, "x.....|x..o..", 64, 0.42, 62)
            .Beat(45, 59, "X.ox.x|X.ox.o", 64, 0.62, 62).Beat(60, 60, "X.xxxx", 64, 0.6, 62).Beat(61, 68, "X..o.o", 64, 0.45, 62);
        s.Add(Small with { Name = "tambourine" }).Beat(13, 20, "...x..", 54, 0.4).Beat(29, 36, "...x.o", 54, 0.45).Beat(45, 60, "..ox.o", 54, 0.5);
        return s;
    }
}
