namespace Client.Tests;

static class Language
{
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
