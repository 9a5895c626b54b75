/*
 * Draws a title as one outline by joining simple strokes into letters. Words splits a character
 * into a plain letter and its marks, takes the strokes and width from Glyph, adds the marks, then
 * scales, places and merges the parts. Glyph in turn puts letters together from Stem, Bowl and
 * small fixed outlines. A letter runs from 0 at the top to 100 at the foot line, with y growing
 * downwards, so marks above have negative heights and those below exceed 100. Only capitals have
 * shapes; other characters leave a gap.
 */
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Carved capitals for titles: 100 units high, concave stems, pointed serifs, the marks of Vietnamese, German and Turkish.</summary>
static class Letters
{
    // Each row: a vowel without tone, then grave, acute, hook, tilde, dot.
    static readonly string[] Vowels =
        ["AÀÁẢÃẠ", "ĂẰẮẲẴẶ", "ÂẦẤẨẪẬ", "EÈÉẺẼẸ", "ÊỀẾỂỄỆ", "IÌÍỈĨỊ", "OÒÓỎÕỌ", "ÔỒỐỔỖỘ", "ƠỜỚỞỠỢ", "UÙÚỦŨỤ", "ƯỪỨỬỮỰ", "YỲÝỶỸỴ"];

    /// <summary>
    /// Draws a stroke from its head at (x0, y0) to its foot at (x1, y1). It is first drawn upright
    /// at the origin, with half width h at the ends, drawn in towards 0.8 h between them, and
    /// serifs out to s: the default 16 gives 8, 6.4 and 14.5. Head and foot take 16 units each, so
    /// a stroke should be longer than 32. The two ends must differ, because the slant is divided by
    /// the length.
    /// </summary>
    static SKPath Stem(float x0, float y0, float x1, float y1, float w = 16, float serif = 6.5f)
    {
        float dx = x1 - x0, dy = y1 - y0, len = MathF.Sqrt(dx * dx + dy * dy), h = w / 2, s = h + serif;
        var path =
            Svg($"M{-s} 0 L{s} 0 C{h + 1.5f} 3 {h} 7 {h * 0.94f} 16 C{h * 0.8f} {len * 0.4f} {h * 0.8f} {len * 0.6f} {h * 0.94f} {len - 16} C{h} "
            + $"{len - 7} {h + 1.5f} {len - 3} {s} {len} L{-s} {len} C{-h - 1.5f} {len - 3} {-h} {len - 7} {-h * 0.94f} {len - 16} C{-h * 0.8f} "
            + $"{len * 0.6f} {-h * 0.8f} {len * 0.4f} {-h * 0.94f} 16 C{-h} 7 {-h - 1.5f} 3 {-s} 0 Z");
        // sheared, not turned: the serifs stay level
        var m = new SKMatrix(1, dx / len, x0, 0, dy / len, y0, 0, 0, 1);
        // The point (0, len) lands on (x1, y1). A step in x changes no height, so widths are
        // measured level even on slanted strokes.
        path.Transform(in m);
        return path;
    }

    /// <summary>
    /// With the even-odd rule the inner oval becomes a hole. The ring is w thick at the sides but
    /// only 6.5 at top and bottom: the bowl of O, 47 by 52, has a hole of 31 by 45.5.
    /// </summary>
    static SKPath Bowl(float x, float y, float rx, float ry, float w = 16)
    {
        using var b = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        b.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry));
        b.AddOval(new SKRect(x - rx + w, y - ry + 6.5f, x + rx - w, y + ry - 6.5f));
        return b.Detach();
    }

    /// <summary>Keeps what lies between two heights: a stem without its head or foot.</summary>
    static SKPath Between(SKPath p, float top, float foot) => p.Op(Box(-60, top, 360, foot - top), SKPathOp.Intersect);

    /// <summary>
    /// The box ends 300 units to the right and covers heights from -50 to 250, enough for the bowls
    /// drawn here.
    /// </summary>
    static SKPath RightHalf(SKPath p, float x) => p.Op(Box(x, -50, 300, 300), SKPathOp.Intersect);

    /// <summary>
    /// Gives the strokes of a plain capital and the width it takes up. The paths are made anew on
    /// each call, which Words relies on because it moves them in place. Đ is D with a bar, and G
    /// takes the first two parts of C and closes with a foot of its own. A space or an unknown
    /// character has no parts and a width of 34.
    /// </summary>
    static (SKPath[] Parts, float Width) Glyph(char c)
    {
        // The arms are shared by E, F and L. They start at x = 10, inside a stem that stands at
        // 14, so the union leaves no gap.
        const string topArm = "M10 0 L52 0 L55 24 C51 11 45 7.5 34 7.5 L10 7.5 Z",
            midArm = "M10 46 L36 46 C40 46 42 42 43 37 L43 62 C42 57 40 53 36 53 L10 53 Z",
            lowArm = "M10 100 L55 100 L59 74 C54 88 48 92.5 36 92.5 L10 92.5 Z";
        SKPath s(string d) => Svg(d);
        return c switch
        {
            'A' => ([Stem(40, 0, 8, 100, 7), Stem(40, 0, 72, 100, 16), s("M24 62 L58 62 L60 69 L22 69 Z")], 80),
            'B' => ([
                Stem(14, 0, 14, 100), RightHalf(Bowl(28, 24, 28, 27, 14), 14), RightHalf(Bowl(28, 73, 34, 27, 15), 14),
                s("M14 0 L30 0 L30 6.5 L14 6.5 Z M14 93.5 L30 93.5 L30 100 L14 100 Z")
            ], 66),
            'C' => ([
                Bowl(46, 50, 45, 52).Op(s("M46 50 L110 4 L110 96 Z"), SKPathOp.Difference), s("M74 -1 L80 30 C74 15 66 9 56 4 Z"),
                s("M82 70 C76 86 66 93 54 97 L60 101 C70 99 80 92 86 78 Z")
            ], 88),
            'D' => ([
                Stem(14, 0, 14, 100), RightHalf(Bowl(32, 50, 50, 50), 14), s("M14 0 L34 0 L34 6.5 L14 6.5 Z M14 93.5 L34 93.5 L34 100 L14 100 Z")
            ], 86),
            'Đ' => ([.. Glyph('D').Parts, s("M-4 46 L38 46 L38 53 L-4 53 Z")], 86),
            'E' => ([Stem(14, 0, 14, 100), s(topArm), s(midArm), s(lowArm)], 62),
            'F' => ([Stem(14, 0, 14, 100), s(topArm), s(midArm)], 58),
            'G' => ([
                .. Glyph('C').Parts[..2], Between(Stem(76, 54, 76, 120, 15), 54, 90),
                s("M46 95.5 C58 96 66 93 71 86 L82.4 86 L82.4 92 C72 100 60 102 46 102 Z")
            ], 92),
            'H' => ([Stem(14, 0, 14, 100), Stem(70, 0, 70, 100), s("M14 46 L70 46 L70 53 L14 53 Z")], 84),
            'I' => ([Stem(14, 0, 14, 100)], 28),
            'J' => ([Stem(26, 0, 26, 84), s("M18 78 L34 78 C34 100 22 114 4 112 C14 108 18 96 18 78 Z")], 40),
            'K' => ([Stem(14, 0, 14, 100), Between(Stem(64, 0, 14, 66, 7, 5), 0, 56), Between(Stem(14, 10, 72, 100, 16), 43, 100)], 80),
            'L' => ([Stem(14, 0, 14, 100), s(lowArm)], 62),
            'M' => ([Stem(14, 0, 10, 100, 8), Stem(16, 0, 50, 96, 15, 2), Stem(84, 0, 50, 96, 7, 2), Stem(86, 0, 90, 100)], 102),
            'N' => ([Stem(12, 0, 12, 100, 8), Stem(14, 0, 70, 100, 16, 2), Stem(72, 0, 72, 100, 8)], 84),
            'O' => ([Bowl(48, 50, 47, 52)], 96),
            'P' => ([Stem(14, 0, 14, 100), RightHalf(Bowl(28, 28, 34, 28, 15), 14), s("M14 0 L30 0 L30 6.5 L14 6.5 Z")], 64),
            'Q' => ([Bowl(48, 50, 47, 52), s("M44 88 C60 88 68 114 96 112 C84 122 62 118 50 104 Z")], 96),
            'R' => ([
                Stem(14, 0, 14, 100), RightHalf(Bowl(28, 27, 33, 27, 15), 14),
                s("M14 0 L30 0 L30 6.5 L14 6.5 Z M28 50 C42 50 50 60 58 74 C66 90 74 100 88 103 C72 108 58 102 48 86 C40 72 36 60 26 56 Z")
            ], 78),
            'S' => ([
                Stroke(6, 18, 6, 52, 11, 36, 3, 17, 10, 13, 29, 34, 47, 54, 65, 52, 89, 30, 97, 11, 88), s("M50 1 L57 26 C52 15 47 10 38 7 Z"),
                s("M13 99 L6 73 C11 84 17 90 26 93 Z")
            ], 66),
            'T' => ([Stem(38, 0, 38, 100), s("M4 0 L72 0 L76 26 C71 11 64 7.5 54 7.5 L22 7.5 C12 7.5 5 11 0 26 Z")], 76),
            'U' =>
                ([Between(Stem(14, 0, 14, 120), -1, 67), Between(Stem(73, 0, 73, 120), -1, 67), Between(Bowl(43.5f, 66, 36, 36, 13), 66, 110)], 86),
            'V' => ([Stem(8, 0, 42, 100, 16), Stem(76, 0, 42, 100, 7)], 84),
            'W' => ([Stem(8, 0, 34, 100, 15), Stem(58, 0, 34, 100, 7, 3), Stem(58, 0, 84, 100, 15, 3), Stem(110, 0, 84, 100, 7)], 116),
            'X' => ([Stem(10, 0, 70, 100, 16), Stem(68, 0, 12, 100, 7)], 80),
            'Y' => ([
                Between(Stem(40, 10, 40, 100), 52, 100), Between(Stem(8, 0, 48, 74, 15, 5), -1, 56), Between(Stem(74, 0, 32, 78, 7, 5), -1, 54)
            ], 80),
            'Z' => ([
                Stem(66, 2, 12, 98, 15, 0), s("M6 0 L72 0 L72 7.5 L30 7.5 C16 7.5 8 12 4 26 Z M6 100 L72 100 L76 72 C70 88 62 92.5 50 92.5 L6 92.5 Z")
            ], 78),
            _ => ([], 34),
        };
    }

    /// <summary>The words as one outline; capitals of words may stand taller.</summary>
    public static SKPath Words(string text, float first = 1.22f, float space = 9)
    {
        SKPath all = new();
        float x = 0;
        bool start = true;
        foreach (char c in text)
        {
            char letter = c;
            int tone = 0;
            // The place in the row is the tone: Ấ is found in the row of Â at index 2, so letter
            // becomes Â and tone 2, the acute. The first of a row has tone 0, and characters in no
            // row keep their own letter.
            var row = Vowels.FirstOrDefault(v => v.Contains(c));
            if (row != null) (letter, tone) = (row[0], row.IndexOf(c));
            // The second step takes off the mark that belongs to the letter, so Â asks for the
            // strokes of A and Ş for those of S. The variable letter keeps the mark for the tests
            // below. Đ passes through, having its own entry in Glyph.
            char plain = "ĂÂÄ".Contains(letter) ? 'A' : letter == 'Ê' ? 'E' : "ÔƠÖ".Contains(letter) ? 'O' : "ƯÜ".Contains(letter) ? 'U'
                : "ÇĞİŞ".IndexOf(letter) is >= 0 and var at ? "CGIS"[at] : letter;
            var (parts, width) = Glyph(plain);
            float mid = plain == 'E' ? 30 : width / 2;
            var marks = new List<SKPath>(parts);
            // Tone marks hang from this height. A circumflex or breve lifts it to -32, so that in
            // Ấ the acute sits above the circumflex and not in it.
            float roof = -12;
            if ("ÂÊÔ".Contains(letter))
            {
                marks.Add(Svg($"M{mid - 22} -8 C{mid - 10} -14 {mid - 4} -22 {mid} -32 C{mid + 4} -22 {mid + 10} -14 {mid + 22} -8 C{mid + 10} -10 "
                    + $"{mid + 4} -14 {mid} -19 C{mid - 4} -14 {mid - 10} -10 {mid - 22} -8 Z"));
                roof = -32;
            }
            if ("ÄÖÜ".Contains(letter)) marks.AddRange([Star(mid - 15, -16, 4, 9, 6), Star(mid + 15, -16, 4, 9, 6)]);
            if (letter == 'İ') marks.Add(Star(mid, -16, 4, 10, 6));
            // The hook starts at 98, just above the foot line, so that it grows out of the letter.
            if ("ÇŞ".Contains(letter)) marks.Add(Stroke(4, 8, 3, mid, 98, mid + 2, 108, mid + 10, 114, mid + 4, 123, mid - 9, 122));
            if ("ĂĞ".Contains(letter))
            {
                marks.Add(Svg($"M{mid - 20} -30 C{mid - 12} -8 {mid + 12} -8 {mid + 20} -30 C{mid + 10} -18 {mid - 10} -18 {mid - 20} -30 Z"));
                roof = -32;
            }
            if ("ƠƯ".Contains(letter))
                marks.Add(Svg($"M{width - 20} 12 C{width - 4} 10 {width + 4} 0 {width - 2} -16 C{width + 14} -12 {width + 18} 6 {width + 4} 18 "
                    + $"C{width - 2} 23 {width - 8} 24 {width - 12} 24 Z"));
            if (tone == 1)
                marks.Add(Svg($"M{mid - 20} {roof - 18} C{mid - 10} {roof - 20} {mid - 4} {roof - 16} {mid + 12} {roof + 2} C{mid - 2} {roof - 3} "
                    + $"{mid - 12} {roof - 8} {mid - 20} {roof - 18} Z"));
            // This is the grave mirrored about mid; a change to one curve belongs in both.
            if (tone == 2)
                marks.Add(Svg($"M{mid + 20} {roof - 18} C{mid + 10} {roof - 20} {mid + 4} {roof - 16} {mid - 12} {roof + 2} C{mid + 2} {roof - 3} "
                    + $"{mid + 12} {roof - 8} {mid + 20} {roof - 18} Z"));
            if (tone == 3) marks.Add(Stroke(3, 7, 4, mid - 9, roof - 16, mid + 2, roof - 22, mid + 8, roof - 12, mid, roof - 4, mid, roof + 3));
            if (tone == 4) marks.Add(Stroke(2, 8, 2, mid - 20, roof - 4, mid - 8, roof - 14, mid + 8, roof - 4, mid + 20, roof - 14));
            // The dot hangs below the foot line, so roof does not matter to it.
            if (tone == 5) marks.Add(Star(mid, 117, 4, 10, 6));
            float size = start ? first : 1;
            // Scaling keeps the foot line in place: y = 100 stays 100 at any size, while at 1.22
            // the top moves from 0 to -22. Tall first letters thus stand on the same line as the
            // rest.
            var m = new SKMatrix(size, 0, x, 0, size, 100 - 100 * size, 0, 0, 1);
            foreach (var part in marks)
            {
                // The part itself is changed, which is fine only because its path was made for
                // this one character.
                part.Transform(in m);
                // A true union melts overlapping strokes together, so the outline shows no inner
                // lines where they cross.
                all = all.Op(part, SKPathOp.Union);
            }
            // An A moves on by 89 units, or 108.58 as a first letter. The horn of Ơ and Ư reaches
            // past the letter's width and gets 8 more.
            x += (width + space) * size + ("ƠƯ".Contains(letter) ? 8 : 0);
            // Only a space starts a new word; a letter after a hyphen keeps the normal size.
            start = c == ' ';
        }
        return all;
    }
}
