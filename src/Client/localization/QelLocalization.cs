using System.Globalization;

namespace Client;

/// <summary>
/// Every text of the game is written in Vietnamese and shown in one of eight languages. Ask <see cref="T"/> for a text by its key and
/// <see cref="TranslateUiText"/> for anything else; a text without a translation is shown as it is written. Texts on the screen follow by
/// themselves. Main thread only.
/// </summary>
public static partial class QelLocalization
{
    /// <summary>Vietnamese, the language that all texts are written in.</summary>
    internal const int SourceLanguage = 5;

    const string LanguageKey = "qel_opt_lang", QualityKey = "qel_opt_qual";

    /// <summary>A language id is the row's index here and the place of its text in every array of eight texts.</summary>
    public readonly record struct LanguageInfo(int id, string code, string nativeName);

    /// <summary>The language that this run of the program shows; begins with the one that the player left.</summary>
    sealed class Choice
    {
        public int Language = Math.Clamp(Preferences.Has(LanguageKey) ? Preferences.Get(LanguageKey)
            : TryReadLanguageFromOrimCfg(out int stored) ? stored : SourceLanguage, 0, Languages.Length - 1);
        public Action<int>? Changed;
        public int UiDirtyFrame = -1;

        /// <summary>Since the last frame.</summary>
        public readonly List<TextBlock> Written = [];

        public Choice()
        {
            UseSignsOf(Language);
            TextBlock.Written += text =>
            {
                if (Language != SourceLanguage) Written.Add(text);
            };
        }
    }

    static Choice Now => HostState<Choice>.Value;

    /// <summary>Says the new language when it has really changed.</summary>
    public static event Action<int>? OnLanguageChanged { add => Now.Changed += value; remove => Now.Changed -= value; }

    public static int CurrentLanguageId => Now.Language;

    public static LanguageInfo CurrentLanguageInfo => Languages[Now.Language];

    /// <summary>What each language calls itself, in the order of the ids.</summary>
    public static string[] GetLanguageDisplayNames() => Array.ConvertAll(Languages, language => language.nativeName);

    /// <summary>Shows this language from now on, or the nearest id that there is.</summary>
    /// <param name="langId">See <see cref="Languages"/>.</param>
    /// <param name="persist">The next start begins with it.</param>
    public static void SetLanguage(int langId, bool persist)
    {
        var now = Now;
        int before = now.Language;
        langId = now.Language = Math.Clamp(langId, 0, Languages.Length - 1);
        if (persist)
        {
            Preferences.Set(LanguageKey, langId);
            Preferences.Save();
            bool isFullScreen = Host.Current?.Window is { IsFullScreen: true };
            WriteOrimCfgDat(Screen.Width, Screen.Height, isFullScreen, langId, Preferences.Get(QualityKey, 2));
        }
        if (langId == before) return;
        UseSignsOf(langId);
        now.Changed?.Invoke(langId);
    }

    /// <summary>Han letters look a little different from country to country; Germans and Turks write 1.234,5.</summary>
    static void UseSignsOf(int langId)
    {
        Font.HanStyle = langId switch
        {
            0 => HanStyle.Korean,
            2 => HanStyle.Traditional,
            3 => HanStyle.Japanese,
            _ => HanStyle.Simplified,
        };
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        if (langId is 6 or 7) (culture.NumberFormat.NumberGroupSeparator, culture.NumberFormat.NumberDecimalSeparator) = (".", ",");
        CultureInfo.CurrentCulture = culture;
    }
}
