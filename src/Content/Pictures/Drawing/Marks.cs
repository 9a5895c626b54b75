/*
 * Holds ready-made outlines, drawn roughly in a square of 100 units, that callers place, size and
 * turn through At, as Mark and Put in Art do. They are built once, when the class is first used,
 * and then shared, so a caller must not change or dispose one. Fields are filled in the order they
 * are written and some build on earlier ones: Times on Cross, Clover on Heart, Pair and Crowd on
 * Person. Moved above its source, such a sign would read null, and one failing sign makes the
 * whole class unusable.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Bold signs of one outline each: seals, stones, badges, buttons and glyphs all draw from here.</summary>
static class Marks
{
    /// <summary>
    /// Joins the parts from left to right into one sign. A single part comes back as it is, and an
    /// empty list throws, since Aggregate has no seed here. Turning the result turns the sign as a
    /// whole, as the arms do by 45 degrees, while turning a part first moves only that part: Snow
    /// joins twelve parts, a bar and a barb at 0, 60 and so on up to 300 degrees.
    /// </summary>
    static SKPath All(params SKPath[] parts) => parts.Aggregate((a, b) => a.And(b));
    /// <summary>
    /// Cuts the holes out of p one after another; with no holes p itself comes back. Only what is
    /// already in p gets cut, so a part that must stand inside a hole is joined afterwards. Eye
    /// cuts a disc of radius 21 and then adds one of 12, which leaves an open ring 9 units wide
    /// around the pupil; put into p beforehand, the pupil would vanish with the hole. Globe
    /// likewise gets its rim back after the lines are cut through it.
    /// </summary>
    static SKPath Hole(SKPath p, params SKPath[] holes) => holes.Aggregate(p, (a, b) => a.Less(b));

    // Signs
    public static readonly SKPath Heart = Twin("M49.8 28 C56 12 88 10 90 38 C90 62 66 78 49.8 94 Z"),
        Cross = Svg("M35 4 L65 4 L65 35 L96 35 L96 65 L65 65 L65 96 L35 96 L35 65 L4 65 L4 35 L35 35 Z"),
        Times = Cross.Turned(45),
        Check = Svg("M2 54 L20 36 L40 56 L80 8 L98 26 L40 94 Z"),
        Alert = Svg("M34 0 L66 0 L59 64 L41 64 Z").And(Disc(50, 84, 13)),
        Ask = Svg("M18 32 C16 8 36 0 50 0 C72 0 86 12 84 32 C82 50 60 52 60 66 L40 66 C40 44 62 42 62 30 C62 16 38 16 38 34 Z").And(Disc(50, 86, 12)),
        Up = Svg("M50 0 L96 52 L68 52 L68 98 L32 98 L32 52 L4 52 Z"),
        Right = Up.Turned(90),
        Down = Up.Turned(180),
        Left = Up.Turned(270),
        Back = All(Ring(50, 54, 42, 27).Less(Svg("M50 54 L50 0 L0 0 L0 60 Z")), Svg("M52 -8 L52 42 L16 18 Z"));

    // Nature
    public static readonly SKPath Sun = All(Shapes.Star(50, 50, 8, 50, 30), Disc(50, 50, 26)),
        Moon = Disc(46, 50, 44).Less(Disc(66, 40, 37)),
        Star = Shapes.Star(50, 52, 5, 50, 22),
        Spark = Shapes.Star(50, 50, 4, 50, 14),
        Snow = All([.. Enumerable.Range(0, 6)
            .SelectMany(i => new[] { Box(45.5f, 2, 9, 48).Turned(i * 60), Svg("M50 26 L68 8 L74 14 L50 38 L26 14 L32 8 Z").Turned(i * 60) })]),
        Flame = Svg("M50 98 C24 98 14 78 20 60 C24 48 34 42 34 26 C46 32 50 42 50 50 C58 42 60 22 52 4 C74 18 88 44 84 68 C82 88 70 98 50 98 Z"),
        Drop = Twin("M49.8 4 C56 26 80 44 80 66 C80 84 66 96 49.8 96 Z"),
        Teardrop = Drop.Scaled(0.6f),
        Bolt = Svg("M60 0 L22 54 L46 54 L32 100 L80 38 L54 40 Z"),
        Leaf = Svg("M10 90 C6 40 40 6 92 8 C96 60 62 96 20 84 Z"),
        Clover = All(Heart.At(50, 26, 0.48f), Heart.At(74, 50, 0.48f, 90), Heart.At(50, 74, 0.48f, 180), Heart.At(26, 50, 0.48f, 270),
            Stroke(4, 6, 4, 50, 50, 64, 76, 84, 94)),
        Lotus = All(Svg("M50 6 C70 30 70 62 50 84 C30 62 30 30 50 6 Z"), Svg("M14 26 C40 36 52 58 50 84 C24 80 10 56 14 26 Z"),
            Svg("M86 26 C60 36 48 58 50 84 C76 80 90 56 86 26 Z"), Svg("M-2 58 C20 52 40 62 50 86 C28 98 8 84 -2 58 Z"),
            Svg("M102 58 C80 52 60 62 50 86 C72 98 92 84 102 58 Z")),
        Spiral = Stroke(4, 15, 8, 50, 50, 62, 44, 60, 64, 36, 66, 28, 42, 48, 20, 78, 28, 88, 58, 68, 88, 32, 92);

    // Beasts and people
    public static readonly SKPath Paw =
        All(Soft(50, 52, 72, 68, 70, 88, 50, 84, 30, 88, 28, 68), Oval(20, 48, 9, 13), Oval(38, 26, 9, 13), Oval(62, 26, 9, 13), Oval(80, 48, 9, 13)),
        Claws = All(Stroke(2, 13, 1, 34, 2, 22, 46, 4, 92), Stroke(2, 15, 1, 62, 0, 50, 48, 30, 100), Stroke(2, 13, 1, 90, 6, 78, 50, 60, 96)),
        Fang = Svg("M20 8 C44 -4 70 0 84 14 C80 56 62 86 32 98 C44 66 40 34 20 8 Z"),
        Horn = All(Svg("M2 38 L28 36 C48 32 66 22 82 4 C96 30 96 70 82 96 C66 78 48 68 28 64 L2 62 Z"), Svg("M20 60 L37 64 L43 94 L27 94 Z")),
        Wing =
            Svg("M4 78 C4 34 40 6 98 2 C96 16 88 26 76 30 C84 30 90 32 94 36 C88 50 76 54 64 54 C72 56 76 58 80 62 C70 76 52 78 42 76 C32 88 14 92 4 "
            + "78 Z"),
        Feather = Svg("M50 0 C60 10 64 30 58 56 L52 80 L48 80 L42 56 C36 30 40 10 50 0 Z"),
        Horse = Svg("M30 98 C34 78 30 66 22 62 C10 68 0 62 2 50 C8 34 22 22 36 14 L40 0 L52 10 C78 16 96 46 96 98 Z").Less(Disc(32, 34, 5)),
        Skull = Hole(Twin("M49.8 4 C78 4 92 24 90 46 C88 60 80 64 76 68 L74 84 L62 86 L62 96 L49.8 96 Z"), Disc(32, 50, 12), Disc(68, 50, 12),
            Svg("M50 62 L57 76 L43 76 Z")),
        Eye = Hole(Svg("M0 50 C24 14 76 14 100 50 C76 86 24 86 0 50 Z"), Disc(50, 50, 21)).And(Disc(50, 50, 12)),
        Hand = All(Box(22, 16, 13, 50, 6.5f), Box(36.5f, 4, 13, 60, 6.5f), Box(51, 6, 13, 60, 6.5f), Box(65.5f, 18, 12, 50, 6),
            Box(22, 46, 55.5f, 48, 16), Stroke(14, 14, 9, 70, 82, 86, 66, 92, 50)),
        Fist = Hole(
            Svg("M16 42 C14 26 28 20 36 28 C38 16 52 16 54 26 C58 18 70 20 70 30 C78 24 88 32 87 44 L84 70 C80 86 68 95 50 95 C30 95 20 82 18 66 Z"),
            Box(35, 28, 3, 22, 1), Box(53, 26, 3, 24, 1), Box(69, 30, 3, 20, 1),
            Svg("M18 58 C34 54 50 54 58 60 C62 66 58 72 50 72 L50 68 C54 68 55 64 52 62 C42 58 30 60 18 62 Z")),
        Mask = Hole(Svg("M0 34 C20 20 36 30 50 36 C64 30 80 20 100 34 C100 62 84 78 66 74 C58 72 54 64 50 62 C46 64 42 72 34 74 C16 78 0 62 0 34 Z"),
            Oval(28, 50, 10, 6), Oval(72, 50, 10, 6)),
        Person = All(Disc(50, 24, 22), Svg("M6 98 C6 66 28 52 50 52 C72 52 94 66 94 98 Z")),
        Pair = All(Person.At(32, 46, 0.66f), Person.At(70, 58, 0.72f)),
        Crowd = All(Person.At(22, 44, 0.52f), Person.At(78, 44, 0.52f), Person.At(50, 58, 0.76f));

    // Arms
    public static readonly SKPath Sword =
        All(Svg("M50 -6 L60 10 L57 62 L43 62 L40 10 Z"), Svg("M24 60 L76 60 L78 71 L22 71 Z"), Box(44, 70, 12, 24, 2), Disc(50, 97, 8)).Turned(45),
        Swords = All(Sword, Sword.Flipped()),
        Sabre = All(Svg("M44 66 C40 40 44 12 70 -8 C74 24 70 48 58 66 Z"), Svg("M32 64 L70 64 L70 74 L32 74 Z"), Box(45, 72, 12, 26, 3)).Turned(38),
        Greatsword = All(Svg("M50 -24 L64 0 L61 58 L39 58 L36 0 Z"), Svg("M14 54 L86 54 L90 68 L10 68 Z"), Box(43, 66, 14, 38, 3), Disc(50, 104, 9))
            .Turned(45),
        Dirk = All(Svg("M50 2 C62 22 62 44 58 58 L42 58 C38 44 38 22 50 2 Z"), Svg("M26 56 L74 56 L74 67 L26 67 Z"), Box(43, 66, 14, 30, 4)),
        Axe = All(Box(44, 2, 11, 96, 3), Svg("M52 10 L72 4 C90 -4 92 62 72 48 L52 42 Z"), Svg("M46 14 L24 26 L46 38 Z")).Turned(24),
        Pole = All(Box(45, 26, 10, 90, 2), Svg("M50 -14 L66 12 L58 34 L42 34 L34 12 Z")).Turned(45),
        Glaive = All(Box(41, 46, 8, 78, 2), Box(33, 42, 24, 7, 2),
            Svg("M37 42 L38 22 L24 8 L42 10 C46 0 50 -12 50 -28 C70 -12 76 22 55 42 Z")).Turned(40),
        Bow = All(Ring(36, 50, 50, 39).Within(Box(42, 0, 60, 100)), Box(41, 3, 5, 94), Box(0, 46, 84, 8), Svg("M100 50 L78 36 L78 64 Z")).Turned(-45),
        Crossbow = All(Box(45, 4, 10, 98, 3), Svg("M50 -18 L64 8 L36 8 Z"), Stroke(6, 12, 6, 2, 46, 24, 26, 50, 20, 76, 26, 98, 46),
            Stroke(2, 4, 4, 5, 45, 50, 66), Stroke(2, 4, 4, 95, 45, 50, 66)).Turned(45),
        Staff = All(Box(45, 36, 10, 80, 3), Ring(50, 16, 24, 13), Disc(50, 16, 8)).Turned(45),
        Skullstaff = All(Box(45, 40, 10, 80, 3),
            Svg("M50 -12 C72 -12 76 10 70 22 L64 38 L36 38 L30 22 C24 10 28 -12 50 -12 Z").Less(Disc(41, 12, 6)).Less(Disc(59, 12, 6))).Turned(45),
        Rod = All(Box(45, 34, 10, 66, 3), Cross.At(50, 18, 0.42f)).Turned(45),
        Harp = Hole(Svg("M16 4 C40 20 64 18 92 4 L98 16 C92 54 66 84 30 98 L12 98 Z"), Svg("M28 24 L38 27 L38 76 L28 84 Z"),
            Svg("M44 28 L54 28 L54 64 L44 72 Z"), Svg("M60 27 L70 25 L70 46 L60 58 Z")),
        Hammer = Svg("M12 14 L66 8 L70 20 L92 28 L90 44 L70 42 L68 50 L58 50 L58 98 L42 98 L42 50 L12 44 Z");

    // Worn
    public static readonly SKPath Shield = Twin("M49.8 6 C60 12 74 15 88 14 C90 48 80 78 49.8 97 Z"),
        Helmet = Twin("M49.8 12 C74 12 84 30 84 52 L82 84 C78 90 72 92 66 92 L62 66 L49.8 60 Z"),
        Pauldron = Svg("M8 74 C6 40 30 16 62 14 C84 14 94 28 94 44 C80 40 70 46 66 56 C56 50 46 56 42 68 C32 62 18 64 8 74 Z"),
        Mail = Twin("M49.8 20 L62 4 L80 10 L100 42 L82 54 L80 98 L49.8 100 Z"),
        Gown = Twin("M49.8 10 L58 5 C66 8 74 12 80 20 L98 56 L82 64 L72 44 C72 62 78 82 86 96 C74 100 62 100 49.8 100 Z"),
        Glove =
            Svg("M30 96 L28 56 C18 50 12 40 16 32 C22 30 28 36 34 42 L34 12 C36 6 44 6 46 12 L47 8 C49 2 57 2 59 8 L60 14 C62 8 70 10 71 16 L72 24 "
            + "C74 20 82 22 82 28 L80 60 L72 74 L72 96 Z"),
        Trousers = Twin("M49.8 8 L76 8 L84 92 L62 94 L54 44 L49.8 40 Z"),
        Boots = Svg("M34 4 L66 8 C64 26 62 42 64 56 C72 64 86 70 94 80 C96 88 94 92 88 93 L32 93 C26 92 24 86 26 78 C32 54 34 30 34 4 Z"),
        Earring = All(Ring(50, 26, 20, 13), Drop.At(50, 71, 0.5f)),
        Necklace = All(Svg("M10 8 C14 50 34 66 50 66 C66 66 86 50 90 8 L82 6 C78 42 62 57 50 57 C38 57 22 42 18 6 Z"), Disc(50, 78, 15)),
        Ringlet = Hole(All(Disc(50, 64, 34), Poly(Corners(50, 20, 6, 20, 18, 0))), Disc(50, 64, 21)),
        Crown = Svg("M10 90 L0 24 L28 50 L50 6 L72 50 L100 24 L90 90 Z"),
        Saddle = Svg("M6 34 C10 14 24 12 30 26 C42 40 60 40 74 26 C80 14 92 18 94 34 C92 52 80 58 68 60 L66 86 L44 92 L40 60 C22 58 8 50 6 34 Z");

    // Things and places
    public static readonly SKPath Bag = Svg("M34 4 L66 4 L60 24 C86 38 98 62 92 82 C88 96 70 98 50 98 C30 98 12 96 8 82 C2 62 14 38 40 24 Z"),
        Book = Svg("M47 22 C34 10 14 8 0 14 L0 84 C16 78 34 80 47 92 Z M53 22 C66 10 86 8 100 14 L100 84 C84 78 66 80 53 92 Z"),
        Coin = Ring(50, 50, 48, 20).And(Ring(50, 50, 30, 0)).Less(Box(37, 37, 26, 26)),
        Chain = All(Ring(32, 50, 26, 14), Ring(68, 50, 26, 14)),
        Gear = Hole(All(Shapes.Star(50, 50, 8, 54, 36).Within(Disc(50, 50, 48)), Disc(50, 50, 37)), Disc(50, 50, 16)),
        Hourglass =
            Svg("M10 0 L90 0 L90 14 L84 14 C84 36 62 42 58 50 C62 58 84 64 84 86 L90 86 L90 100 L10 100 L10 86 L16 86 C16 64 38 58 42 50 C38 42 16 "
            + "36 16 14 L10 14 Z"),
        Flag = Svg("M10 0 L22 0 L22 8 C44 -4 60 22 96 6 L88 32 L96 58 C62 72 44 48 22 60 L22 100 L10 100 Z"),
        Anchor = All(Ring(50, 14, 14, 6), Box(45, 24, 10, 68), Box(26, 34, 48, 9, 3),
            Svg("M4 60 L22 52 C24 74 36 84 50 86 C64 84 76 74 78 52 L96 60 C92 86 72 100 50 100 C28 100 8 86 4 60 Z")),
        Globe = Hole(Disc(50, 50, 48), Svg("M46 2 L46 98 L42 98 L42 2 Z"), Ring(50, 50, 60, 0).Less(Disc(50, 50, 50)), Box(0, 30, 100, 4),
            Box(0, 66, 100, 4)).And(Ring(50, 50, 48, 42)),
        Note = Svg("M34 12 L90 2 L90 72 C90 88 62 92 62 74 C62 60 76 58 79 60 L79 30 L45 36 L45 84 C45 100 14 102 14 86 C14 72 28 70 34 72 Z"),
        Bubble = Hole(Svg(
            "M14 10 L86 10 C96 10 100 16 100 24 L100 58 C100 68 94 72 86 72 L54 72 L26 98 L30 72 L14 72 C6 72 0 68 0 58 L0 24 C0 16 6 10 14 10 Z"),
            Disc(27, 41, 7), Disc(50, 41, 7), Disc(73, 41, 7)),
        Gate = Svg("M-2 14 C30 26 70 26 102 14 L96 36 L84 36 L86 96 L66 96 L66 62 C66 44 34 44 34 62 L34 96 L14 96 L16 36 L4 36 Z"),
        House = Svg("M50 4 L100 48 L86 48 L86 94 L60 94 L60 62 L40 62 L40 94 L14 94 L14 48 L0 48 Z"),
        Ship = Svg(
            "M2 68 L98 68 C92 88 82 96 70 96 L30 96 C18 96 8 86 2 68 Z M54 2 C82 14 90 36 88 60 L54 60 Z M46 12 L46 60 L12 60 C18 38 28 22 46 12 Z");
}
