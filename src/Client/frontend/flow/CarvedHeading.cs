namespace Client;

/// <summary>A screen's heading in the chosen language: a carved picture, or plain golden letters for writings that nobody carved.</summary>
sealed class CarvedHeading : Component
{
    string _picture = "";
    TextBlock _letters = null!;

    /// <summary>The picture's name without the language and without an ending, and the same words as a text.</summary>
    public void Show(string picture, string words, TextAlign align = TextAlign.MiddleLeft)
    {
        _picture = picture;
        var node = (UiNode)Node;
        _letters = QelUiFactory.CreateSharpChildText(node, words, node.Size.Y * 0.72f, align, new(0.94f, 0.8f, 0.5f), bold: true);
        Read(QelLocalization.CurrentLanguageId);
        QelLocalization.OnLanguageChanged += Read;
    }

    void Read(int language)
    {
        string code = QelLocalization.Languages[language].code;
        var carved = FrontEnd.Picture(code == "VI" ? $"{_picture}.ddj" : $"{_picture}_{code.ToLowerInvariant()}.ddj");
        FrontEnd.Show((UiNode)Node, carved, default, keepsAspect: true, takesHits: false);
        _letters.Node.SetActive(carved == null);
    }

    protected override void Destroyed() => QelLocalization.OnLanguageChanged -= Read;
}
