namespace Client;

// The languages, and the tables that hold their texts.
public static partial class QelLocalization
{
    public static LanguageInfo[] Languages { get; } =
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

    /// <summary>The texts that code asks for by key; keys ignore case.</summary>
    internal static readonly Dictionary<string, string[]> _dict = TextTables.Keys("keys.tsv");

    /// <summary>Any of these makes a text without a Vietnamese letter Vietnamese all the same.</summary>
    internal static readonly string[] _asciiViTokens =
    [
        "[Xong]", "Lv.",
        "NPC Giao", "Trang ", "Trang:", "Kho ", "Mua ", "Auto ", "CB ", "• Nam", "(Nam)",
        "Vua (", "(Xa)", "● Xa", "Bang:", "Bang ", ">Mua<", ">Xem<", ">Bang<", ">Nam<", "(B.", " Orim", " EXP",
    ];

    static readonly LanguageTexts?[] Tables = new LanguageTexts?[Languages.Length];

    /// <summary>What a language says in place of the Vietnamese texts: read when it is first shown, then kept.</summary>
    internal static LanguageTexts TextsOf(int langId) => Tables[langId] ??= new(Languages[langId]);
}
