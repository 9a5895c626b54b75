namespace Client;

/// <summary>One line of the log, with its own text on the screen: whatever stands in it, the others look as they should.</summary>
/// <param name="tab">The tab that shows it besides the first one, which shows all.</param>
/// <param name="category">"gain", "battle", "status", "party" or "system", which the player can switch off, or "none".</param>
/// <param name="line">In Vietnamese, or as a player typed it.</param>
/// <param name="isPlayerChat">Never translated.</param>
/// <param name="text">Where it is shown.</param>
sealed class ChatEntry(string tab, string category, string line, bool isPlayerChat, TextBlock text)
{
    /// <summary>In the order in which they count.</summary>
    static readonly (string Category, string[] Words)[] Words =
    [
        ("gain", ["kinh nghiệm", "nhặt được", "Vàng"]),
        ("party", ["Tổ đội", "đồng đội"]),
        ("battle", ["Cuồng Nộ", "sát thương", "Auto Bot", "Auto Sửa Đồ", "Hỗ trợ chiến đấu", "tấn công", "hạ gục"]),
        ("status", ["Trói", "Choáng", "HGP", "dị trạng", "Xác Sống", "tốc độ"]),
    ];

    const string LabelEnd = "]</color> ";

    public readonly string Category = category;
    public readonly TextBlock Text = text;
    int _namesLanguage = QelLocalization.CurrentLanguageId;

    public string Line { get; private set; } = line;

    public bool IsIn(string chosenTab) => chosenTab == "all" || chosenTab == tab;

    public void Show(bool isShown)
    {
        if (!isPlayerChat) Line = QelWorldDatabase.Instance.WithNewNames(Line, ref _namesLanguage);
        int message = Line.IndexOf(LabelEnd, StringComparison.Ordinal) is >= 0 and var end
            ? end + LabelEnd.Length : 0;   // known as a whole, without its label
        Text.Text = isPlayerChat ? Line : QelLocalization.TranslateUiText(Line[..message]) + QelLocalization.TranslateUiText(Line[message..]);
        Text.Node.SetActive(isShown);
    }

    public void Remove() => EngineObject.Destroy(Text.Node);

    /// <summary>What a message of the game is about, by its words.</summary>
    public static string ClassifySystemChatCategory(string message)
    {
        foreach (var (category, words) in Words) foreach (string word in words) if (message.Contains(word, StringComparison.Ordinal)) return category;
        return "system";
    }
}
