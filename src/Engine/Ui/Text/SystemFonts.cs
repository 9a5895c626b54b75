/*
 * Finds faces by looking up font file names in the machine's font folders, which are listed once.
 * Default gives the face for texts without a font, For one for a character that their own face
 * lacks; both go mainly through Face, which opens a file at the first request. Answers, null
 * included, are kept in static dictionaries without a lock, so calls must not overlap. Style
 * decides which East Asian face wins.
 */
using SkiaSharp;

namespace Engine;

/// <summary>
/// The fonts of the machine, for texts without a font of their own and for characters that a font lacks. Found by file name, since not
/// every system offers a search; its own search comes after that.
/// </summary>
static class SystemFonts
{
    static readonly string[] Plain = ["tahoma", "segoeui", "arial", "DejaVuSans", "NotoSans-Regular", "LiberationSans-Regular", "Roboto-Regular"];

    /// <summary>Far Eastern letters. Collections hold a face for each country's habits; the number picks it.</summary>
    static readonly (HanStyle Style, string File, int Index)[] EastAsian =
    [
        (HanStyle.Simplified, "msyh", 0), (HanStyle.Traditional, "msjh", 0), (HanStyle.Korean, "malgun", 0),
        (HanStyle.Japanese, "YuGothM", 0), (HanStyle.Japanese, "YuGothR", 0), (HanStyle.Japanese, "meiryo", 0), (HanStyle.Japanese, "msgothic", 0),
        (HanStyle.Simplified, "NotoSansCJK-Regular", 2), (HanStyle.Traditional, "NotoSansCJK-Regular", 3),
        (HanStyle.Japanese, "NotoSansCJK-Regular", 0), (HanStyle.Korean, "NotoSansCJK-Regular", 1),
        (HanStyle.Simplified, "NotoSansCJKsc-Regular", 0), (HanStyle.Traditional, "NotoSansCJKtc-Regular", 0),
        (HanStyle.Japanese, "NotoSansCJKjp-Regular", 0), (HanStyle.Korean, "NotoSansCJKkr-Regular", 0),
        (HanStyle.Simplified, "DroidSansFallbackFull", 0), (HanStyle.Simplified, "wqy-microhei", 0),
    ];

    static readonly string[] Signs = ["seguisym", "DejaVuSans", "NotoSansSymbols2-Regular", "NotoSansSymbols-Regular"];

    static readonly Dictionary<string, string> Files = FindFiles();
    /// <summary>
    /// Faces by file and index, as in "arial 0", or by family and weight if the system's search
    /// found them. Null stands for one that is absent or did not load, so that it is not tried
    /// again.
    /// </summary>
    static readonly Dictionary<string, FontFace?> Open = [];
    static readonly Dictionary<int, FontFace?> StandIns = [];
    static FontFace? _default;
    static HanStyle _style;

    public static HanStyle Style
    {
        get => _style;
        set
        {
            _style = value;
            // These answers were found under the former style and would go on showing its letter
            // forms. The faces in Open do not depend on the style and stay.
            StandIns.Clear();
        }
    }

    public static FontFace Default => _default ??= FindDefault();

    /// <summary>A face that has this character, or null.</summary>
    public static FontFace? For(int character)
    {
        if (StandIns.TryGetValue(character, out var known)) return known;
        return StandIns[character] = Search(character);
    }

    static FontFace? Search(int character)
    {
        // The present style comes first, then the others, since a letter in another country's form
        // still beats none. Signs skip this step and so never come from the EastAsian list.
        if (!IsSign(character) && (EastAsianFace(character, true) ?? EastAsianFace(character, false)) is { } eastern) return eastern;
        foreach (var file in Signs) if (Face(file) is { } face && face.Has(character)) return face;
        foreach (var file in Plain) if (Face(file) is { } face && face.Has(character)) return face;
        var found = SKFontManager.Default.MatchCharacter(character);
        // These tables hold letters as bitmaps rather than outlines. Such a match counts as none,
        // and the null is kept like any other answer.
        bool isPictures = found != null && (found.GetTableSize(Tag("CBDT")) > 0 || found.GetTableSize(Tag("sbix")) > 0);
        if (found == null || isPictures) return null;
        string name = $"{found.FamilyName} {found.FontStyle.Weight}";
        if (!Open.TryGetValue(name, out var system)) Open[name] = system = FontFace.FromSystem(found);
        return system;
    }

    static FontFace? EastAsianFace(int character, bool ofOwnStyle)
    {
        // Reads as (style == _style) == ofOwnStyle: true takes the rows of the present style,
        // false all the others. Rows are tried from the top, so for Japanese YuGothM goes before
        // msgothic.
        foreach (var (style, file, index) in EastAsian)
            if (style == _style == ofOwnStyle && Face(file, index) is { } face && face.Has(character)) return face;
        return null;
    }

    static bool IsSign(int character) => character is >= 0x2000 and < 0x2E00 or >= 0x1F000 and < 0x20000;

    /// <summary>
    /// Packs four letters with the first in the highest byte, as font tables are named: CBDT
    /// becomes 0x43424454.
    /// </summary>
    static uint Tag(string name) => (uint)(name[0] << 24 | name[1] << 16 | name[2] << 8 | name[3]);

    static FontFace FindDefault()
    {
        foreach (var file in Plain) if (Face(file) is { } face) return face;
        foreach (var path in Files.Values) if (FontFace.FromFile(path) is { } any) return any;
        return FontFace.FromSystem(SKTypeface.Default)
            ?? throw new InvalidOperationException("No font was found on this machine. Install one, such as DejaVu Sans or Noto Sans.");
    }

    static FontFace? Face(string file, int index = 0)
    {
        string key = $"{file} {index}";
        if (Open.TryGetValue(key, out var face)) return face;
        return Open[key] = Files.TryGetValue(file, out var path) ? FontFace.FromFile(path, index) : null;
    }

    static Dictionary<string, string> FindFiles()
    {
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var folder in Folders())
        {
            if (!Directory.Exists(folder)) continue;
            // The pattern is a coarse sieve that lets .stl through too, hence the test of the
            // extension. TryAdd keeps the first path for a name, so the order of Folders decides
            // between duplicates.
            foreach (var path in Directory.EnumerateFiles(folder, "*.?t?", options))
                if (Path.GetExtension(path) is ".ttf" or ".otf" or ".ttc" or ".TTF" or ".OTF" or ".TTC")
                    found.TryAdd(Path.GetFileNameWithoutExtension(path), path);
        }
        return found;
    }

    static IEnumerable<string> Folders()
    {
        yield return Environment.GetFolderPath(Environment.SpecialFolder.Fonts);
        yield return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts");
        yield return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.CommonApplicationData), "fonts");
    }
}
