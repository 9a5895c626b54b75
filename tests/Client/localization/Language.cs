namespace Client.Tests;

public static class Language
{
    /// <summary>Codes of all that the game is translated into.</summary>
    public static IEnumerable<object[]> Others =>
        QelLocalization.Languages.Where(language => language.id != QelLocalization.SourceLanguage).Select(language => new object[] { language.code });

    /// <summary>The player chooses a language for a while.</summary>
    public static void Speaking(string code, Action act)
    {
        QelLocalization.SetLanguage(Array.FindIndex(QelLocalization.Languages, language => language.code == code), persist: false);
        try
        {
            act();
        }
        finally
        {
            QelLocalization.SetLanguage(QelLocalization.SourceLanguage, persist: false);
        }
    }
}
