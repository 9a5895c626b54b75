namespace Client;

// What was said and what happened: the last 80 lines, the newest at the bottom.
public sealed partial class QelWorldHudUI
{
    const int MostChatLines = 80;
    const float ChatLineSpacing = 1.12f, AroundChatLines = 63;   // the height of what else is in the window

    readonly List<ChatEntry> _chatEntries = [];
    string? _chatListener;
    UiNode _chatLines = null!;
    ScrollView _chatScrollRect = null!;
    bool _chatGoesToEnd;
    float _chatLineHeight;

    void BuildChatFeed(UiNode body)
    {
        var view = UiNode.Fill(body, "Viewport", 2, 2, 7, 2);
        view.Add<Canvas>();
        view.Add<Mask>();
        view.Add<Image>().Color = Color.Clear;   // to drag on
        _chatLines = new UiNode("Content", view) { Pivot = new(0, 1), Size = new(0, 96) };
        _chatLines.SetAnchors(new(0, 1), Vector2.One);
        _chatLines.Add<QelSkipLocalizationTag>();
        var column = _chatLines.Add<Column>();
        column.ControlsWidth = true;
        column.ControlsHeight = true;
        column.ExpandsWidth = true;
        column.Align = TextAlign.LowerLeft;
        _chatLines.Add<Fitter>().FitsHeight = true;
        _chatLines.Add<LayoutHints>();
        var sample = NewChatLine();
        _chatLineHeight = sample.PreferredHeight;
        EngineObject.Destroy(sample.Node);
        column.Spacing = _chatLineHeight * (ChatLineSpacing - 1);   // the same between two messages as within one
        _chatScrollRect = view.Add<ScrollView>();
        (_chatScrollRect.Content, _chatScrollRect.WheelStep) = (_chatLines, 2 * _chatLineHeight * ChatLineSpacing);
        _chatScrollRect.Bar = AddSlimBar(body, new(-4, 4), new(-1, -4));
    }

    /// <summary>A line that needs no label. Texts and names of players in it have gone through <see cref="PlayerText"/>.</summary>
    public void AppendChatEntry(string tabKey, string sysCat, string richLine, bool isPlayerChat)
    {
        if (string.IsNullOrEmpty(richLine)) return;
        var text = _chatEntries.Count < MostChatLines ? NewChatLine() : TakeOldestLine();
        var entry = new ChatEntry(tabKey, sysCat, richLine, isPlayerChat, text);
        _chatEntries.Add(entry);
        entry.Show(IsShown(entry));
        _chatGoesToEnd = true;
    }

    bool IsStillInChat(string msg)
    {
        const int Lines = 20;
        for (int i = Math.Max(0, _chatEntries.Count - Lines); i < _chatEntries.Count; i++)
            if (_chatEntries[i].Line.EndsWith(msg, StringComparison.Ordinal)) return true;
        return false;
    }

    TextBlock NewChatLine()
    {
        var text = new UiNode("Line", _chatLines).Add<TextBlock>();
        text.Font = QelUiFactory.DefaultFont;
        text.FontSize = 11;
        text.LineSpacing = ChatLineSpacing;
        text.Color = new(0.95f, 0.96f, 0.98f);
        text.TakesHits = false;
        text.RunsOver = true;
        text.Rect.AddEffect<Shadow>(new(0, 0, 0, 0.92f), new(1, -1.1f));
        return text;
    }

    TextBlock TakeOldestLine()
    {
        var text = _chatEntries[0].Text;
        _chatEntries.RemoveAt(0);
        text.Node.MoveToFront();   // the end of the column
        return text;
    }

    /// <summary>The nearest height of the chat that cuts no line in two.</summary>
    float WithWholeLines(float height)
    {
        float step = _chatLineHeight * ChatLineSpacing, gap = step - _chatLineHeight;
        return AroundChatLines + MathF.Round((height - AroundChatLines + gap) / step) * step - gap;
    }

    /// <summary>A message of the game, labelled by what it is about.</summary>
    public void AppendChatLog(string msg)
    {
        if (string.IsNullOrEmpty(msg)) return;
        string category = ChatEntry.ClassifySystemChatCategory(msg);
        string label = category switch
        {
            "party" => "<color=#72d4ff>[Tổ đội]</color>",
            "battle" => "<color=#ff9860>[Chiến đấu]</color>",
            "status" => "<color=#ffcf68>[Trạng thái]</color>",
            _ => "<color=#78e08f>[Hệ thống]</color>",
        };
        AppendChatEntry(category == "party" ? "party" : "all", category, $"{label} {msg}", false);
    }

    /// <param name="msg">Only for players who want to read such things.</param>
    /// <param name="hexColor">Such as "#ffe066".</param>
    public void AppendSystemLog(string msg, string hexColor)
    {
        if (string.IsNullOrEmpty(msg) || !QelWorldWindowsUI.OptCommSystemMsg) return;
        string category = msg.Contains("nhận được", StringComparison.Ordinal) ? "gain" : ChatEntry.ClassifySystemChatCategory(msg);
        AppendChatEntry("all", category, $"<color={hexColor}>{msg}</color>", false);
    }

    bool IsShown(ChatEntry entry)
    {
        int filter = Array.FindIndex(ChatFilters, f => f.Category == entry.Category);
        return (filter < 0 || _chatFilters[filter]) && entry.IsIn(ChatChannel.All[_chatActiveTab].Tab);
    }

    void RebuildChatLogDisplay()
    {
        foreach (var entry in _chatEntries) entry.Show(IsShown(entry));
        _chatGoesToEnd = true;
    }

    /// <summary>What one hero heard, or still wants to say, is not for the next.</summary>
    void ListenAs(string? name)
    {
        if (name == _chatListener) return;
        _chatListener = name;
        ClearChat();
        ForgetMessages();
        (_chatLastWhisperTarget, _hasWhispered) = ("", false);
        SetChatSendChannel(ChatChannel.General);
        _chatInputField.SetSilently("");
    }

    void ClearChat()
    {
        foreach (var entry in _chatEntries) entry.Remove();
        _chatEntries.Clear();
    }

    /// <summary>After all lines of the frame have come.</summary>
    void ShowNewestLine()
    {
        if (!_chatGoesToEnd) return;
        _chatGoesToEnd = false;
        UiLayout.LayoutNow(_chatLines);
        _chatScrollRect.JumpToEnd();
    }
}
