namespace Client;

public static partial class QelLocalization
{
    /// <summary>The texts that code asks for by key; keys ignore case.</summary>
    internal static Dictionary<string, string[]> _dict;

    /// <summary>
    /// Whole Vietnamese texts, ignoring case. Of two keys that differ only in case the later one's texts hold, at the place of the first:
    /// the substring index takes the entries in this order.
    /// </summary>
    internal static Dictionary<string, string[]> _viPhraseMap;

    /// <summary>Those of the texts above that have places for names and numbers.</summary>
    static TextPatterns _patterns;

    /// <summary>Any of these makes a text without a Vietnamese letter Vietnamese all the same.</summary>
    internal static string[] _asciiViTokens;

    // Pieces of longer texts, for what the phrase map does not hold
    internal static (string from, string to)[] _subRepsEN;
    internal static (string from, string to)[] _subRepsKR;
    internal static (string from, string to)[] _subRepsCN;
    internal static (string from, string to)[] _subRepsTW;
    internal static (string from, string to)[] _subRepsJP;
    internal static (string from, string to)[] _subRepsDE;
    internal static (string from, string to)[] _subRepsTR;

    /// <summary>Fills everything that the translation reads, once, before the first use of this class.</summary>
    [MemberNotNull(nameof(Languages), nameof(_dict), nameof(_viPhraseMap), nameof(_patterns), nameof(_trCache), nameof(_asciiViTokens))]
    [MemberNotNull(nameof(_subRepsEN), nameof(_subRepsKR), nameof(_subRepsCN), nameof(_subRepsTW))]
    [MemberNotNull(nameof(_subRepsJP), nameof(_subRepsDE), nameof(_subRepsTR))]
    static void BuildTables()
    {
        Languages =
        [
            new(0, "KR", "한국어 (Korean)"),
            new(1, "CN", "简体中文 (Chinese)"),
            new(2, "TW", "繁體中文 (Taiwanese)"),
            new(3, "JP", "日本語 (Japanese)"),
            new(4, "EN", "English"),
            new(5, "VI", "Tiếng Việt"),
            new(6, "DE", "Deutsch"),
            new(7, "TR", "Türkçe"),
        ];

        _dict = TextTables.Keys("keys.tsv");
        _viPhraseMap = TextTables.Phrases(Languages);
        _patterns = new(_viPhraseMap.Values);
        _trCache = new(2048, StringComparer.Ordinal);
        _trCacheLang = -1;
        _asciiViTokens =
        [
            "[Xong]", "Lv.",
            "NPC Giao", "Trang ", "Trang:", "Kho ", "Mua ", "Auto ", "CB ", "• Nam", "(Nam)",
            "Vua (", "(Xa)", "● Xa", "Bang:", "Bang ", ">Mua<", ">Xem<", ">Bang<", ">Nam<", "(B.",
        ];
        _subRepsEN = TextTables.Fragments("EN");
        _subRepsKR = TextTables.Fragments("KR");
        _subRepsCN = TextTables.Fragments("CN");
        _subRepsTW = TextTables.Fragments("TW");
        _subRepsJP = TextTables.Fragments("JP");
        _subRepsDE = TextTables.Fragments("DE");
        _subRepsTR = TextTables.Fragments("TR");
    }
}
