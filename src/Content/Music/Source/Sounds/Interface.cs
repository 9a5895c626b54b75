/*
 * Builds the short sounds of windows, buttons and notices from plucked notes and knocks. Each
 * method starts a new Clay and adds notes at set seconds, so the start times make the rhythm and
 * the keys the tune. Some end without Place and so stay dry and close.
 */
using static Music.Sounds.Matter;

namespace Music.Sounds;

/// <summary>Windows, buttons and notices: wood and zither, with the first steps of the shared motif.</summary>
static class Interface
{
    public static Clay Click() => Wood(1250, 0.05).Add(Clay.Note(0, 115, 79, 0.4, 0.05, 0.05), 0, 0.4);
    public static Clay Hover() => Wood(820, 0.06, 2).Low(3500);

    public static Clay Open() =>
        Swing(0.16, 900, 3200, 1, 4).Scale(0.12).Add(Koto(74, 0.5, 0.1, 0.35), 0.03, 0.8).Add(Koto(81, 0.6, 0.1, 0.45), 0.1).Place(0.1, 0.2);

    /// <summary>
    /// The two keys of Open in reverse order, so closing falls where opening rises.
    /// </summary>
    public static Clay Close() => Koto(81, 0.5, 0.08, 0.25).Add(Koto(74, 0.5, 0.08, 0.3), 0.075).Low(5000).Place(0.08, 0.2);

    /// <summary>
    /// The second note is one key lower, and each has its own knock at the same start time; shift
    /// them together.
    /// </summary>
    public static Clay Error() =>
        Lute(53, 0.7, 0.07, 0.08).Add(Lute(52, 0.7, 0.08, 0.12), 0.11).Add(Wood(210, 0.08), 0, 0.3).Add(Wood(200, 0.08), 0.11, 0.3);

    public static Clay Refuse() => Thud(190, 85, 0.16).Add(Wood(330, 0.06), 0, 0.35).Place(0.06, 0.25);

    public static Clay Quest() => Koto(62, 0.6).Add(Koto(69, 0.65), 0.13).Add(Koto(72, 0.65), 0.26).Add(Koto(69, 0.6, 0.5, 0.7), 0.39)
        .Add(Bar(93, 0.4), 0.39, 0.35).Place(0.2, 0.3);

    public static Clay Gate() =>
        Swing(0.9, 250, 1600, 1.2, 7).Scale(0.25).Add(Gong(50), 0.32, 0.8).Add(Harp(74, 0.5), 0.36).Add(Harp(81, 0.5), 0.46).Place(0.3, 0.35);

    public static Clay Count() => Wood(900, 0.09).Add(Koto(74, 0.5, 0.05, 0.2), 0, 0.5);
    /// <summary>
    /// The same pair of keys twice, 0.36 s apart, with 0.14 s between the notes of each pair.
    /// </summary>
    public static Clay Alarm() => Bar(81, 0.7, 0.4).Add(Bar(86, 0.7, 0.5), 0.14).Add(Bar(81, 0.7, 0.4), 0.36).Add(Bar(86, 0.7, 0.6), 0.5);

    /// <summary>A stall opens: the lid of a chest, its hinge, things inside.</summary>
    public static Clay Chest() => Wood(310, 0.09, 5).Scale(0.7).Add(Clay.Recorded(2, 124, 1.5, 0.3).Hump(0.4), 0.05, 0.16)
        .Add(Thud(170, 90, 0.12), 0.3, 0.7).Add(Wood(230, 0.12, 6), 0.3, 0.6).Add(Jingle(0.16, 4, 1500, 3200, 0.07, 7), 0.33, 0.12).Place(0.08, 0.2);
}
