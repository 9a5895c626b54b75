/*
 * Holds the dragon as one closed shape, joined from separately drawn parts when the class is first
 * used. The drawing fills x up to 101 and y from 0 to 99, so it goes slightly over the right edge
 * of its square.
 */
namespace Humans;

/// <summary>The dragon of the golden flag and of its picture in the bag, in a square of 100: it looks to the left, y grows downwards.</summary>
public static class DragonSign
{
    const string Body = "M33 22 C37 20 47 10 55 9 C63 8 77 11 83 16 C89 22 93 36 91 43 C88 50 76 55 68 58 C59 60 48 57 41 58 C34 59 27 62 24 65 "
            + "C22 68 22 74 25 77 C28 80 37 83 44 82 C50 82 56 77 63 75 C70 74 79 72 85 74 C90 76 94 85 96 88 C94 87 89 79 83 78 C78 77 71 79 65 81 "
            + "C58 83 52 89 44 90 C37 90 24 88 19 83 C14 78 12 65 16 59 C19 53 31 49 39 46 C47 44 58 46 64 44 C71 43 76 40 77 37 C79 34 76 30 73 28 "
            + "C70 25 63 22 57 23 C51 23 42 30 39 32 Z",
        Head = "M44 18 C38 12 30 12 24 16 L6 20 C2 22 2 27 6 28 L20 28 L8 33 C6 37 10 40 14 39 L30 38 C38 38 44 34 46 28 Z",
        Horn = "M34 15 C38 8 46 4 56 4 C50 8 46 12 44 20 Z", OtherHorn = "M26 15 C28 8 32 4 40 0 C37 6 36 10 36 16 Z",
        Whisker = "M6 20 C0 16 0 8 6 4 C4 10 6 14 12 18 Z", Beard = "M32 36 L28 48 L36 42 L40 50 L44 38 Z",
        Comb = "M58 16 L65 3 L66 16 Z M75 19 L88 13 L81 25 Z M84 32 L98 37 L85 40 Z",
        Forefeet = "M81 45 L90 49 L94 57 L94 51 L101 52 L96 46 L101 42 L92 43 L83 39 Z "
            + "M53 52 L52 62 L45 67 L50 66 L52 73 L56 66 L61 70 L58 62 L59 52 Z",
        Hindfeet = "M19 63 L11 66 L3 63 L6 67 L2 71 L8 72 L7 77 L13 72 L21 69 Z M50 84 L50 91 L46 97 L50 95 L52 99 L54 94 L58 96 L55 91 L54 84 Z";

    /// <summary>
    /// A union, not a mere list of contours, so that parts which overlap, such as head and neck,
    /// fill as one area. A string that cannot be parsed makes the first use of the class throw. The
    /// path is shared and can be changed: copy it before transforming, and do not dispose of it.
    /// </summary>
    public static readonly SKPath Outline = new[] { Body, Head, Horn, OtherHorn, Whisker, Beard, Comb, Forefeet, Hindfeet }
        .Select(SKPath.ParseSvgPathData).Aggregate(static (whole, part) => whole.Op(part, SKPathOp.Union));
}
