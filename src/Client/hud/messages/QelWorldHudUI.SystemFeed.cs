namespace Client;

// Four short lines under the ribbon, the newest on top.
public sealed partial class QelWorldHudUI
{
    const float WidestMessage = 680, LineHeight = 25, SecondRow = 12, LineLife = 3.6f, LineFade = 0.75f;
    const double RepeatWithin = 1.25;
    const int LongLine = 60;   // letters; said with every trap, it would push the loot out of the chat

    sealed class SysFeedSlot(UiNode go, Group cg, TextBlock txt)
    {
        public readonly UiNode go = go;
        public readonly Group cg = cg;
        public readonly TextBlock txt = txt;
        public double expireAt;
    }

    readonly List<SysFeedSlot> _sysFeedSlots = [];
    UiNode _sysFeedStackRt = null!;
    string _lastFeedMsg = "";
    double _lastFeedAt = -10;
    float _linesHeight;

    void BuildSystemFeed()
    {
        _sysFeedStackRt = UiNode.Hang(_hudRoot, "SystemNotifyStack", new(0.5f, 1), new(0, -132), new(WidestMessage, 108));
        _sysFeedStackRt.Add<QelSkipLocalizationTag>();
        for (int i = 0; i < 4; i++)
        {
            var line = UiNode.Hang(_sysFeedStackRt, $"SysLine_{i}", new(0.5f, 1), new(0, -LineHeight * i), new(WidestMessage, 24));
            var bar = MobileHudSp("qel_notice_feed_bar");
            FrontEnd.Show(line, bar, new(0.05f, 0.055f, 0.08f, 0.56f), takesHits: false);
            if (bar != null) line.Need<Image>().Color = new(1, 1, 1, 0.94f);
            var words = MakeSharpText(line, "Txt", new(14, -1), new(632, 22), 12, TextAlign.MiddleCentre, new(1, 0.95f, 0.68f), bold: true);
            (words.HasTags, words.BestFit) = (true, (16, 24));   // long ones take two smaller rows
            words.Rect.SetAnchors(new(0.5f, 1), new(0.5f, 1));
            (words.Rect.Pivot, words.Rect.AnchoredPosition) = (new(0.5f, 1), new(0, -1));
            _sysFeedSlots.Add(new(line, AddFader(line), words));
            line.SetActive(false);
        }
    }

    public void ShowSystemFeed(string? msg, string kind, bool logToChat)
    {
        if (string.IsNullOrWhiteSpace(msg)) return;
        string text = QelLocalization.TranslateUiText(msg);
        double now = _readTime;
        var top = _sysFeedSlots[0];
        if (text == _lastFeedMsg && now - _lastFeedAt < RepeatWithin)
        {
            if (top.go.IsActiveSelf) (top.expireAt, top.cg.Alpha) = (now + LineLife, 1);
            return;
        }
        (_lastFeedMsg, _lastFeedAt) = (text, now);
        if (kind == "error" && !MessageKinds.TellsReinforcing(msg)
            && _sysFeedSlots.Find(line => line.go.IsActiveSelf && IsSameButForNumbers(line.txt.Text, text)) is { } counted)
        {
            (counted.txt.Text, counted.expireAt) = (text, now + LineLife);   // who presses a key again and again sees one line count down
            return;
        }
        if (logToChat && !(msg.Length >= LongLine && Chat.IsStillThere(msg))) AppendChatLog(msg);
        for (int i = _sysFeedSlots.Count - 1; i > 0; i--)
        {
            var (line, above) = (_sysFeedSlots[i], _sysFeedSlots[i - 1]);
            (line.txt.Text, line.txt.Color, line.expireAt, line.cg.Alpha) = (above.txt.Text, above.txt.Color, above.expireAt, above.cg.Alpha);
            line.go.SetActive(above.go.IsActiveSelf && above.expireAt > now);
        }
        (top.txt.Text, top.txt.Color, top.expireAt, top.cg.Alpha) = (text, MessageKinds.LineColor(kind), now + LineLife, 1);
        top.go.SetActive(true);
        _sysFeedStackRt.MoveToFront();
        _tooltipRt.MoveToFront();
    }

    /// <summary>Takes a line away that is no longer true, whatever numbers it told.</summary>
    public void WithdrawLine(string msg)
    {
        string text = QelLocalization.TranslateUiText(msg);
        foreach (var line in _sysFeedSlots) if (IsSameButForNumbers(line.txt.Text, text)) line.expireAt = 0;
    }

    /// <summary>Neither lines nor banners are left, nor any that wait.</summary>
    internal void ForgetMessages()
    {
        foreach (var line in _sysFeedSlots) line.go.SetActive(false);
        _noticeQueue.Clear();
        _toastGo.SetActive(false);
    }

    static bool IsSameButForNumbers(string a, string b) => a.Where(c => !char.IsDigit(c)).SequenceEqual(b.Where(c => !char.IsDigit(c)));

    void TickSystemFeed()
    {
        float y = -NoticeTop - BelowHead, top = 0, room = MessagesEnd + y;   // before the lines cover a window
        foreach (var line in _sysFeedSlots)
        {
            if (!line.go.IsActiveSelf) continue;
            bool isNewest = top == 0;
            if (!isNewest && LineHeight - top > room) line.expireAt = 0;
            line.go.AnchoredPosition = new(0, top);   // one that lives on moves up to where others were
            top -= line.go.Height + 1;
            double left = line.expireAt - _readTime;
            if (left <= 0) line.go.SetActive(false);
            else line.cg.Alpha = (float)Math.Clamp(left / LineFade, 0, 1);
        }
        _linesHeight = -top;
        bool isLate = _readTime - _lastFeedAt > 1 && float.IsInfinity(room);   // what comes forward later covers old news, but no window does
        if (isLate || _sysFeedStackRt.SiblingIndex >= _hudRoot.ChildCount - 2) return;
        _toastGo.MoveToFront();
        _sysFeedStackRt.MoveToFront();
        _tooltipRt.MoveToFront();
    }

    void PlaceSystemFeed(float x, float width)
    {
        _sysFeedStackRt.AnchoredPosition = new(x, -NoticeTop - BelowHead);
        foreach (var line in _sysFeedSlots)
        {
            if (!line.go.IsActiveSelf) continue;
            float words = line.txt.PreferredWidth / 2, extra = words * 16 / 24 > width - 28 ? SecondRow : 0;
            line.txt.Rect.Size = new((width - 28) * 2, 44 + 2 * extra);
            line.go.Size = new(MathF.Min(words + 80, width), 24 + extra);
        }
    }
}
