namespace Client;

/// <summary>
/// A Vietnamese sentence that was told, with the names in it in the language of that moment: whoever shows it after every change of the language
/// has both in the new one.
/// </summary>
sealed class ToldText(string line)
{
    int _namesLanguage = QelLocalization.CurrentLanguageId;

    public string Line { get; private set; } = line;

    public string Translated
    {
        get
        {
            Line = QelWorldDatabase.Instance.WithNewNames(Line, ref _namesLanguage);
            return QelLocalization.TranslateUiText(Line);
        }
    }
}
