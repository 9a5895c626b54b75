using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Six pieces x three classes x two countries. A row names the outlines; class and degree bring the stuff.</summary>
static class Armour
{
    /// <summary>
    /// Roles: m main stuff with a metal edge, p main stuff plain, c cloth, l leather, t fitting metal, f fur, s skin, r red tassel, d darkness
    /// inside, e engraved line.
    /// </summary>
    sealed record Part(char Role, SKPath Shape, float Bevel = 5);

    /// <summary>Parts from back to front; where the emblem sits; where crests stick out (both sides unless `Lone`).</summary>
    sealed record Cut(Part[] Parts, (float X, float Y, float Size) Emblem, (float X, float Y, float Turn, float Size)[] Crests,
        bool Lone = false, bool Pair = false);

    static Part P(char role, string half, float bevel = 5) => new(role, Twin(half), bevel);
    static Part S(char role, string whole, float bevel = 5) => new(role, Svg(whole), bevel);
    static Part O(char role, SKPath shape, float bevel = 4) => new(role, shape, bevel);

    static Material Stuff(char role, string kind, Grade g)
    {
        bool china = kind.StartsWith("china"), heavy = kind.Contains("heavy"), light = kind.Contains("light");
        return role switch
        {
            't' => g.Fitting,
            'c' => Mat.Dyed(Mat.Hex(Rgb(g.Degree == 8 ? 0xb82830 : g.Dye) * (heavy ? 0.9f : 0.6f)), 0.15f) with
            {
                Grain = 2.5f,
                Weave = Weave.Folds,
                GrainSize = new(4, 4)
            },
            'l' => g.Leather,
            'f' => Mat.Fur,
            's' => Mat.Skin,
            'r' => Mat.Dyed(0xc02430, 0.1f, 0.6f),
            _ when heavy && china && !kind.EndsWith("_fa") => g.Metal with
            {
                Metal = g.Metal.Metal * 0.35f,
                Grain = 3.6f,
                Weave = Weave.Scales,
                GrainSize = new(12.5f, 10),
                Fall = 0.4f
            },
            _ when heavy => g.Metal with { Metal = g.Metal.Metal * 0.75f, Fall = 0.35f },
            _ when light && china => Mat.Dyed(g.Degree < 3 ? g.Dye : Mat.Hex(Rgb(g.Dye) * 0.85f), 0.2f) with
            {
                Grain = 3.2f,
                Weave = Weave.Quilt,
                GrainSize = new(15, 15)
            },
            _ when light => g.Leather with { Gloss = 0.4f, Grain = 1.2f },
            _ => g.Cloth with { Grain = 5, Weave = Weave.Folds, GrainSize = new(8, 10), Fall = 0.3f },
        };
    }

    static void Draw(Art a, string kind, Cut cut, Grade g)
    {
        bool legs = kind.EndsWith("_la");
        if (!legs) foreach (var (x, y, turn, size) in cut.Crests)
            if (cut.Lone) g.Crest(a, x, y, turn, size * 1.3f);
            else g.Crests(a, x, y, turn, size * 1.3f);
        if (g.Degree > 6 && !legs && !cut.Pair && cut.Crests.Length > 0) g.Crests(a, 66, 14, 20, 1.25f);   // the highest rise above the piece
        foreach (var part in cut.Parts)
        {
            if (part.Role == 'd')
            {
                a.Stroke(part.Shape, 0x06060a, 2).Fill(part.Shape, 0x0a0608);
                continue;
            }
            if (part.Role == 'e')
            {
                a.Engrave(part.Shape, 1.8f, 0.75f);
                continue;
            }
            var m = Stuff(part.Role, kind, g);
            a.Solid(part.Shape, part.Role == 'm' ? g.Trim(m) : m,
                part.Bevel > 8 ? Edge.Puff : Edge.Round, part.Bevel, 1.1f);
        }
        if (legs) g.Crests(a, 88, 13, 166, 1.9f);   // tassets over the hips
        if (cut.Emblem.Size > 0) g.Emblem(a, cut.Emblem.X, cut.Emblem.Y, cut.Emblem.Size);
    }

    static void Piece(Art a, string kind, Cut cut, Grade g)
    {
        if (!cut.Pair)
        {
            a.Placed(50, 50, 0, g.Degree < 4 ? 0.96f : g.Degree < 7 ? 0.87f : 0.82f, () => Draw(a, kind, cut, g));
            return;
        }
        // At 24 px only one boot can be read: the other is its shadow behind.
        a.Placed(74, 38, 0, 0.64f, () =>
        {
            Draw(a, kind, cut with { Emblem = default, Crests = [] }, g);
            using var all = new SKPathBuilder();
            foreach (var p in cut.Parts) all.AddPath(p.Shape);
            using var shade = all.Detach();
            a.Fill(shade, 0x0a0604, 0.64f);
        });
        a.Placed(41, 54, 0, 0.96f, () => Draw(a, kind, cut, g));
    }

    const string Boot = "M34 4 L66 6 C64 26 62 42 64 56 C72 64 86 70 94 80 C96 88 94 92 88 93 L32 93 C26 92 24 86 26 78 C32 54 34 30 34 4 Z";
    const string Sole = "M27 86 L95 84 C98 92 95 96 88 96 L62 95 L58 91 L50 95 L32 95 C26 94 26 90 27 86 Z";

    static readonly SKPath Fingers = Box(28, 12, 11, 40, 5).And(Box(39.5f, 4, 11, 46, 5)).And(Box(51, 6, 11, 44, 5)).And(Box(62.5f, 14, 10, 38, 5)),
        Thumb = Stroke(13, 13, 9, 70, 66, 82, 54, 88, 40);

    static readonly SKPath Knuckles = Svg("M28 30 L73 30 M28 40 L73 40 M39.4 16 L39.4 50 M51 12 L51 50 M62.4 18 L62.4 50");

    static readonly Dictionary<string, Cut> Cuts = new()
    {
        ["china/heavy_ha"] = new([
            S('d', "M32 46 L68 46 L66 88 L34 88 Z"), P('m', "M49.8 40 L80 44 L92 76 C86 88 78 92 68 92 L64 62 L49.8 58 Z", 6),
            S('r', "M50 2 C66 -6 86 4 92 30 C80 18 66 14 52 16 Z", 5), P('t', "M49.8 14 C68 16 82 32 82 50 L49.8 52 Z", 14),
            P('p', "M49.8 20 L57 22 L63 48 L49.8 50 Z", 5), P('t', "M49.8 -4 L53 4 L56 17 L49.8 18 Z", 3),
            P('t', "M49.8 41 C62 41 76 43 88 50 L85 58 C72 52 60 51 49.8 51 Z", 3)
        ], (50, 38, 0.8f), [(78, 36, 52, 1.2f)]),
        ["europe/heavy_ha"] = new([
            P('m', "M49.8 8 C72 8 83 24 83 44 L84 74 C78 88 66 94 49.8 99 Z", 14),
            P('p', "M49.8 36 C62 38 76 38 85 42 L80 66 C70 76 60 84 49.8 90 Z", 6),
            S('d', "M20 48 L45 53 L45 58 L22 55 Z M80 48 L55 53 L55 58 L78 55 Z"),
            S('e', "M50 58 L50 88 M34 66 L40 68 M34 72 L41 75 M60 68 L66 66 M59 75 L66 72"), P('t', "M49.8 4 L54 8 L54 38 L49.8 44 Z", 3)
        ], (50, 30, 0.7f), [(80, 34, 56, 1.2f), (54, 12, 14, 1)]),
        ["china/light_ha"] = new([
            P('l', "M62 44 L86 46 L88 78 C82 88 72 88 68 80 Z", 6), P('m', "M49.8 12 C70 14 81 30 81 52 L49.8 56 Z", 12),
            P('f', "M49.8 42 C66 40 82 42 91 48 L89 64 C76 60 62 58 49.8 58 Z", 7), O('t', Disc(50, 12, 6))
        ], (50, 50, 0.9f), [(74, 26, 40, 1.1f)]),
        ["europe/light_ha"] = new([
            S('r', "M62 50 C66 24 84 4 104 2 C100 28 90 46 70 58 Z", 6), S('p', "M26 56 C22 28 42 12 64 18 C78 22 80 40 78 56 Z", 13),
            S('m', "M-2 62 C18 48 40 54 56 54 C76 54 92 44 101 36 C102 58 82 74 54 76 C28 78 10 72 -2 62 Z", 6),
            S('t', "M25 50 C42 56 62 56 78 48 L79 56 C62 63 40 63 25 58 Z", 3)
        ], (50, 57, 0.75f), [(34, 22, -34, 1.1f), (20, 38, -60, 0.9f)], true),
        ["china/clothes_ha"] = new([
            P('c', "M70 34 C82 26 98 28 106 38 C98 50 82 50 70 48 Z", 4), P('c', "M66 62 L82 66 L82 98 L72 90 Z", 4),
            P('p', "M49.8 8 C62 8 68 12 70 22 L75 64 L49.8 68 Z", 12), P('m', "M49.8 46 L76 44 L78 68 L49.8 72 Z", 6),
            P('t', "M49.8 6 C58 6 62 10 62 16 L49.8 18 Z", 3)
        ], (50, 58, 0.8f), [(64, 18, 26, 1.1f)]),
        ["europe/clothes_ha"] = new([
            P('m', "M49.8 0 C76 4 88 24 88 48 C88 68 92 82 99 94 C84 100 66 100 49.8 99 Z", 13),
            P('t', "M49.8 20 C70 20 79 35 79 53 C79 70 69 84 49.8 91 Z", 3), P('d', "M49.8 27 C64 28 71 39 71 53 C71 66 64 77 49.8 83 Z"),
            S('e', "M14 58 C12 74 10 84 6 92 M86 58 C88 74 90 84 94 92 M30 12 C22 20 17 30 16 42 M70 12 C78 20 83 30 84 42")
        ], (50, 14, 0.7f), [(80, 26, 48, 1.1f)]),

        ["china/heavy_sa"] = new([
            P('c', "M49.8 22 L62 18 L64 42 L49.8 50 Z"), P('m', "M64 58 C76 52 92 58 99 70 L95 94 C86 82 74 80 64 84 Z"),
            P('m', "M58 40 C74 32 94 40 101 54 L97 74 C86 62 72 60 60 64 Z"), P('m', "M54 20 C70 10 92 18 99 36 L97 56 C86 44 70 42 56 46 Z", 6)
        ], (50, 34, 0.8f), [(80, 24, 34, 1.5f)]),
        ["europe/heavy_sa"] = new([
            S('l', "M18 26 C36 38 60 38 84 20 L88 30 C62 48 36 48 16 36 Z", 3), S('m', "M40 66 C58 56 80 60 96 72 L88 98 C76 88 58 86 44 92 Z"),
            S('m', "M28 50 C50 36 82 42 100 58 L95 80 C78 66 54 64 34 74 Z"),
            S('m', "M10 46 C10 14 44 -4 76 10 C96 20 104 40 100 62 C80 44 44 42 20 62 Z", 12),
            S('p', "M10 46 C6 28 12 10 26 0 C28 16 26 30 22 44 Z", 4)
        ], (56, 28, 1), [(84, 18, 34, 1.7f), (62, 8, 8, 1.4f)], true),
        ["china/light_sa"] = new([
            P('l', "M49.8 30 L62 26 L62 36 L49.8 40 Z", 3), P('m', "M52 24 C66 12 86 18 93 34 L101 72 C92 82 80 84 71 78 L62 50 L53 46 Z", 11)
        ], (50, 35, 0.7f), [(82, 22, 38, 1.4f)]),
        ["europe/light_sa"] = new([
            S('m', "M34 54 C56 46 82 56 96 74 L84 100 C74 88 56 82 40 84 Z", 8), S('m', "M20 40 C46 28 82 38 101 58 L93 82 C76 64 48 58 28 66 Z", 8),
            S('f', "M2 30 C18 4 58 -2 86 14 C96 22 98 34 94 44 C70 30 38 34 14 54 C4 50 0 40 2 30 Z", 10),
            S('l', "M8 50 L18 48 L34 92 L24 96 Z", 3)
        ], (60, 52, 0.9f), [(86, 20, 44, 1.5f), (62, 8, 10, 1.2f)], true),
        ["china/clothes_sa"] = new([O('m', Twin("M49.8 14 L58 14 C64 2 80 4 82 18 C96 18 102 34 92 46 C100 60 88 74 75 70 C73 84 62 88 49.8 99 Z")
            .Less(Disc(50, 36, 13)), 12)], (50, 68, 1), [(90, 36, 78, 1)]),
        ["europe/clothes_sa"] = new([
            P('m', "M49.8 14 L62 8 C80 16 94 38 101 66 C92 80 82 74 76 84 C67 76 58 84 49.8 92 Z", 12),
            P('c', "M49.8 8 L64 6 C68 14 64 22 49.8 30 Z", 6)
        ], (50, 32, 0.9f), [(82, 28, 46, 1.3f)]),

        ["china/heavy_ba"] = new([
            P('m', "M49.8 24 L62 8 L80 12 L98 40 L81 50 L78 66 L90 97 L49.8 101 Z", 7), O('t', Ring(50, 46, 17, 11), 4), O('p', Disc(50, 46, 11), 8),
            P('c', "M49.8 68 L79 66 L80 77 L49.8 80 Z", 4), P('t', "M49.8 22 L62 8 L67 9 L56 28 L49.8 30 Z", 3)
        ], (50, 46, 0.8f), [(90, 30, 62, 1.3f)]),
        ["europe/heavy_ba"] = new([
            P('m', "M49.8 80 L78 76 L87 97 C74 101 62 102 49.8 102 Z"), P('m', "M49.8 66 L74 62 L80 80 L49.8 88 Z"),
            P('m', "M49.8 22 C56 22 60 16 63 6 L79 11 C80 26 85 32 88 42 C84 58 76 66 70 72 L49.8 78 Z", 13),
            P('t', "M49.8 20 C57 20 61 14 63 6 L69 8 C66 20 60 28 49.8 28 Z", 3)
        ], (50, 47, 1), [(80, 16, 44, 1.3f)]),
        ["china/light_ba"] = new([
            P('m', "M49.8 14 L60 6 L80 14 L102 48 L84 60 L75 44 L80 90 L49.8 94 Z", 10), S('l', "M38 9 L47 6 L72 48 L72 58 Z", 3),
            P('l', "M49.8 56 L76 54 L77 65 L49.8 68 Z", 4)
        ], (50, 61, 0.8f), [(86, 22, 52, 1.3f)]),
        ["europe/light_ba"] = new([
            S('c', "M36 14 L64 14 L60 90 L40 90 Z", 6), P('m', "M56 38 L60 5 L75 9 C75 24 79 34 87 40 L81 66 L90 97 L55 99 Z", 9),
            S('e', "M43 40 L57 48 M57 40 L43 48 M43 52 L57 60 M57 52 L43 60 M43 76 L57 84 M57 76 L43 84"),
            P('l', "M49.8 64 L81 62 L82 73 L49.8 76 Z", 4)
        ], (50, 70, 0.75f), [(76, 12, 40, 1.3f)]),
        ["china/clothes_ba"] = new([
            P('m', "M49.8 8 L60 3 L77 12 L106 66 L80 82 L72 50 L82 101 L49.8 103 Z", 10), S('t', "M39 4 L47 2 L58 48 L54 102 L46 102 L49 50 Z", 3),
            P('c', "M49.8 50 L74 48 L75 60 L49.8 63 Z", 4)
        ], (50, 56, 0.75f), [(84, 22, 50, 1.2f)]),
        ["europe/clothes_ba"] = new([
            P('m', "M66 30 L80 36 L101 76 L86 88 L66 60 Z", 7), P('m', "M49.8 26 L68 24 C80 38 84 66 92 101 L49.8 103 Z", 11),
            P('m', "M49.8 0 C66 2 75 16 72 32 C64 40 56 42 49.8 42 Z", 8), P('d', "M49.8 10 C60 12 64 20 61 30 C58 34 54 36 49.8 36 Z"),
            S('e', "M50 46 L50 100")
        ], (50, 46, 0.8f), [(76, 34, 56, 1.2f)]),

        ["china/heavy_aa"] = new([
            O('l', Thumb), O('l', Fingers, 4), O('e', Knuckles), S('t', "M27 42 L74 42 L72 68 L31 68 Z", 8),
            S('m', "M32 62 L70 62 L88 99 L14 99 Z", 8), S('t', "M33 60 L69 60 L73 69 L29 69 Z", 3)
        ], (51, 53, 0.7f), [(82, 88, 66, 1.1f), (20, 88, -66, 1.1f)], true),
        ["europe/heavy_aa"] = new([
            O('p', Thumb), O('p', Fingers, 3), O('e', Knuckles), S('p', "M28 48 L74 48 L72 70 L32 70 Z", 7),
            S('m', "M34 66 L68 66 L84 99 L18 99 Z", 7)
        ], (51, 59, 0.85f), [(80, 90, 66, 1.1f), (22, 90, -66, 1.1f)], true),
        ["china/light_aa"] = new([
            O('l', Thumb), O('l', Fingers, 4), S('m', "M27 40 L74 40 L69 68 L80 98 L22 98 L33 68 Z", 11), S('l', "M30 64 L72 64 L72 72 L30 72 Z", 3),
            S('l', "M25 84 L77 84 L79 92 L23 92 Z", 3)
        ], (51, 52, 0.75f), [(78, 76, 62, 1.1f), (24, 76, -62, 1.1f)], true),
        ["europe/light_aa"] = new([
            O('p', Thumb), O('p', Fingers, 4), S('p', "M27 42 L74 42 L70 74 L32 74 Z", 12), S('m', "M26 68 L76 68 L80 98 L22 98 Z", 8),
            S('e', "M39.4 20 L39.4 52 M51 16 L51 52 M62.4 22 L62.4 52")
        ], (51, 83, 0.8f), [(78, 76, 62, 1.1f), (24, 76, -62, 1.1f)], true),
        ["china/clothes_aa"] = new([
            O('s', Thumb), O('s', Fingers, 5), S('s', "M28 44 L73 44 L70 70 L32 70 Z", 8), S('p', "M26 46 L75 50 L74 62 L27 58 Z", 4),
            S('m', "M30 64 L72 64 C76 80 88 90 100 96 C76 106 26 106 2 96 C14 90 26 80 30 64 Z", 10)
        ], (51, 82, 0.8f), [(80, 74, 60, 1.1f), (22, 74, -60, 1.1f)], true),
        ["europe/clothes_aa"] = new([
            O('p', Thumb), O('p', Fingers.Scaled(0.9f, 1, 50, 50), 4), S('p', "M30 42 L71 42 L66 78 L36 78 Z", 12),
            S('t', "M32 70 L70 70 L71 78 L31 78 Z", 3), S('m', "M30 76 L72 76 L84 90 L74 101 L62 93 L51 102 L40 93 L28 101 L18 90 Z", 5)
        ], (51, 58, 0.8f), [(72, 64, 66, 1), (30, 64, -66, 1)], true),

        ["china/heavy_la"] = new([
            S('c', "M42 18 L58 18 L60 90 L40 90 Z", 5), P('m', "M55 16 L85 16 L98 94 C84 100 68 100 56 95 Z", 7),
            S('t', "M14 6 L86 6 L88 21 L12 21 Z", 4)
        ], (50, 14, 0.9f), []),
        ["europe/heavy_la"] = new([
            P('m', "M54 4 L85 4 L85 44 L55 42 Z", 9), P('m', "M56 52 L84 52 L80 98 L60 98 Z", 9), O('t', Disc(30, 48, 11).And(Disc(70, 48, 11)), 8),
            S('l', "M14 2 L86 2 L86 11 L14 11 Z", 3)
        ], (50, 7, 0.7f), []),
        ["china/light_la"] = new([
            P('m', "M49.8 10 L77 10 C95 38 97 62 86 80 L62 80 C56 64 54 52 49.8 42 Z", 11), P('l', "M62 78 L86 78 L84 98 L64 98 Z", 5),
            S('c', "M22 4 L78 4 L80 17 L20 17 Z", 4), S('c', "M50 14 L62 14 L66 54 L56 48 Z", 3)
        ], (50, 11, 0.8f), []),
        ["europe/light_la"] = new([
            P('m', "M49.8 8 L77 8 L82 42 L80 98 L58 98 L56 52 L49.8 36 Z", 10), S('l', "M22 3 L78 3 L79 13 L21 13 Z", 4),
            O('l', Box(16, 30, 14, 20, 3), 3), S('e', "M62 52 L79 52 M62 66 L79 66 M21 52 L38 52 M21 66 L38 66")
        ], (50, 9, 0.8f), []),
        ["china/clothes_la"] = new([
            P('m', "M49.8 8 L69 8 L97 92 C82 102 66 96 49.8 102 Z", 10), S('t', "M43 14 L57 14 L60 80 L50 88 L40 80 Z", 3),
            S('c', "M29 3 L71 3 L74 17 L26 17 Z", 4)
        ], (50, 12, 0.85f), []),
        ["europe/clothes_la"] = new([
            P('c', "M62 68 L80 68 L76 101 L63 101 Z", 5), P('m', "M49.8 9 L76 9 C101 32 98 60 84 72 L60 72 L56 52 L49.8 44 Z", 12),
            P('t', "M58 68 L85 68 L84 76 L59 76 Z", 3), S('l', "M23 3 L77 3 L78 13 L22 13 Z", 4)
        ], (50, 9, 0.75f), []),

        ["china/heavy_fa"] = new([
            S('l', Sole, 3), S('m', "M34 4 L66 6 L63 56 C74 64 88 62 98 50 C102 68 98 90 88 92 L32 92 C26 91 24 86 26 78 C32 54 34 30 34 4 Z", 9),
            S('t', "M30 34 L66 36 L65 44 L29 42 Z", 3)
        ], (50, 20, 0.9f), [(34, 14, -62, 1.5f)], true, true),
        ["europe/heavy_fa"] = new([
            S('l', Sole, 3), S('m', "M32 4 L68 6 L63 54 C78 62 94 76 104 90 L98 94 L32 94 C25 92 24 86 26 78 C32 54 33 30 32 4 Z", 10),
            S('e', "M64 62 L48 76 M74 68 L60 84 M84 76 L72 90 M30 50 L62 52"), O('t', Disc(50, 12, 13), 8)
        ], (50, 12, 0.7f), [(34, 16, -60, 1.5f)], true, true),
        ["china/light_fa"] = new([
            S('l', Sole, 3), S('m', "M35 14 L67 16 L64 56 C74 66 88 68 95 78 C98 87 94 92 88 92 L32 92 C25 91 24 86 26 78 C32 54 34 34 35 14 Z", 11),
            S('f', "M30 8 C44 14 58 14 72 10 L72 26 C56 30 42 30 29 26 Z", 6), S('c', "M30 50 L64 58 L63 66 L28 58 Z", 3)
        ], (48, 38, 0.8f), [(34, 30, -66, 1.4f)], true, true),
        ["europe/light_fa"] = new([
            S('l', Sole, 3), S('p', Boot, 11), S('m', "M26 0 C42 6 58 6 76 2 L71 28 C56 32 42 30 29 26 Z", 5),
            S('t', "M28 56 L65 58 L68 66 L27 64 Z", 3)
        ], (48, 61, 0.7f), [(32, 38, -66, 1.4f)], true, true),
        ["china/clothes_fa"] = new([
            S('c', Sole, 3),
            S('m', "M22 50 C34 42 46 46 52 56 C64 64 78 62 82 48 C94 38 106 50 98 68 C95 84 84 91 74 92 L28 92 C18 89 18 66 22 50 Z", 12),
            S('d', "M27 50 C36 46 44 50 46 58 C40 62 30 60 27 50 Z")
        ], (70, 74, 0.8f), [(26, 56, -56, 1.5f)], true, true),
        ["europe/clothes_fa"] = new([
            S('l', Sole, 3), S('m',
                "M26 -2 L48 14 L74 0 C66 20 62 40 63 56 C72 66 88 74 104 74 C100 88 94 92 86 92 L32 92 C25 91 24 84 27 76 C34 52 34 24 26 -2 Z", 12),
            S('t', "M30 44 L64 50 L64 58 L29 52 Z", 3)
        ], (48, 50, 0.8f), [(30, 26, -62, 1.4f)], true, true),
    };

    public static readonly Dictionary<string, Action<Art, Grade>> All =
        Cuts.ToDictionary(c => c.Key, c => (Action<Art, Grade>)((a, g) => Piece(a, c.Key, c.Value, g)));
}
