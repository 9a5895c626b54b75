namespace Client;

// What was said and what happened: the last 80 lines, the newest at the bottom.
sealed partial class ChatBox
{
    const int MostLines = 80;
    const float LineSpacing = 1.12f;

    readonly List<ChatEntry> _entries = [];
    UiNode _lines = null!;
    ScrollView _scroll = null!;
    bool _goesToEnd;

    void BuildLog(UiNode body)
    {
        var view = UiNode.Fill(body, "Viewport", 2, 2, 7, 2);
        view.Add<Canvas>();
        view.Add<Mask>();
        view.Add<Image>().Color = Color.Clear;   // to drag on
        _lines = new UiNode("Content", view) { Pivot = new(0, 1), Size = new(0, 96) };
        _lines.SetAnchors(new(0, 1), Vector2.One);
        _lines.Add<QelSkipLocalizationTag>();
        var column = _lines.Add<Column>();
        column.ControlsWidth = true;
        column.ControlsHeight = true;
        column.ExpandsWidth = true;
        column.Align = TextAlign.LowerLeft;
        _lines.Add<Fitter>().FitsHeight = true;
        _lines.Add<LayoutHints>();
        var sample = NewLine();
        float lineHeight = sample.PreferredHeight;
        EngineObject.Destroy(sample.Node);
        column.Spacing = lineHeight * (LineSpacing - 1);   // the same between two messages as within one
        _scroll = view.Add<ScrollView>();
        (_scroll.Content, _scroll.WheelStep) = (_lines, 2 * lineHeight * LineSpacing);
        var bar = AddSlimBar(body, new(-4, 4), new(-1, -4), _scroll, thumb: 18);
        (bar.Node.Need<Image>().Color, bar.Thumb!.Need<Image>().Color) = (new(1, 1, 1, 0.08f), new(0.92f, 0.82f, 0.54f, 0.58f));
    }

    /// <summary>A line that needs no label. Texts and names of players in it have gone through <see cref="PlayerText"/>.</summary>
    public void Add(string tabKey, string sysCat, string richLine, bool isPlayerChat)
    {
        if (string.IsNullOrEmpty(richLine)) return;
        var text = _entries.Count < MostLines ? NewLine() : TakeOldestLine();
        var entry = new ChatEntry(tabKey, sysCat, richLine, isPlayerChat, text);
        _entries.Add(entry);
        entry.Show(IsShown(entry));
        _goesToEnd = true;
    }

    TextBlock NewLine() => Label.Put(new("Line", _lines), "", new(11, new(0.95f, 0.96f, 0.98f), TextAlign.UpperLeft)
    {
        LineSpacing = LineSpacing, RunsOver = true, Shadow = Black(0.92f, 1, 1.1f),
    });

    TextBlock TakeOldestLine()
    {
        var text = _entries[0].Text;
        _entries.RemoveAt(0);
        text.Node.MoveToFront();   // the end of the column
        return text;
    }

    /// <summary>A message of the game, labelled by what it is about.</summary>
    public void Tell(string msg)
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
        Add(category == "party" ? "party" : "all", category, $"{label} {msg}", false);
    }

    /// <param name="msg">Only for players who want to read such things.</param>
    /// <param name="hexColor">Such as "#ffe066".</param>
    public void Note(string msg, string hexColor)
    {
        if (string.IsNullOrEmpty(msg) || !QelWorldWindowsUI.OptCommSystemMsg) return;
        string category = msg.Contains("nhận được", StringComparison.Ordinal) ? "gain" : ChatEntry.ClassifySystemChatCategory(msg);
        Add("all", category, $"<color={hexColor}>{msg}</color>", false);
    }

    bool IsShown(ChatEntry entry)
    {
        int filter = Array.FindIndex(Filters, f => f.Category == entry.Category);
        return (filter < 0 || _filters[filter]) && entry.IsIn(ChatChannel.All[_tab].Tab);
    }

    void RebuildChatLogDisplay()
    {
        foreach (var entry in _entries) entry.Show(IsShown(entry));
        _goesToEnd = true;
    }

    /// <summary>After a change of the language.</summary>
    public void Translate()
    {
        for (int i = 0; i < _tabs.Length; i++) _tabs[i].Label.Text = NameOf(i);
        SetChatSendChannel(_channel);
        RebuildChatLogDisplay();
    }

    void Clear()
    {
        foreach (var entry in _entries) entry.Remove();
        _entries.Clear();
    }

    /// <summary>After all lines of the frame have come.</summary>
    public void ShowNewestLine()
    {
        if (!_goesToEnd) return;
        _goesToEnd = false;
        UiLayout.LayoutNow(_lines);
        _scroll.JumpToEnd();
    }
}
