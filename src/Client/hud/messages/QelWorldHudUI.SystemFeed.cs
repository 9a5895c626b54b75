/*
 * Shows up to four short lines in fixed places, each for 3.6 seconds after it was written.
 * ShowSystemFeed moves texts, colours and times down from slot to slot and writes the new line
 * into the first. WithdrawLine ends lines early by their wording, and TickSystemFeed places the
 * stack, fades the lines and hides those whose time is over. BuildSystemFeed has to fill the slots
 * before the first line comes.
 */
namespace Client;

// Four short lines under the ribbon, the newest on top.
public sealed partial class QelWorldHudUI
{
    const float LineLife = 3.6f, LineFade = 0.75f;
    const double RepeatWithin = 1.25;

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

    void BuildSystemFeed()
    {
        _sysFeedStackRt = UiNode.Hang(_hudRoot, "SystemNotifyStack", new(0.5f, 1), new(0, -LinesTop), new(680, 108));
        _sysFeedStackRt.Add<QelSkipLocalizationTag>();
        for (int i = 0; i < 4; i++)
        {
            // A step of 25 for bars of 24 leaves a gap of 1; the last bar ends at 99 of the 108.
            var line = UiNode.Hang(_sysFeedStackRt, $"SysLine_{i}", new(0.5f, 1), new(0, -25 * i), new(660, 24));
            var bar = MobileHudSp("qel_notice_feed_bar");
            FrontEnd.Show(line, bar, new(0.05f, 0.055f, 0.08f, 0.56f), takesHits: false);
            if (bar != null) line.Need<Image>().Color = new(1, 1, 1, 0.94f);
            var words = MakeSharpText(line, "Txt", new(14, -1), new(632, 22), 12, TextAlign.MiddleCentre, new(1, 0.95f, 0.68f), bold: true);
            (words.HasTags, words.BestFit) = (true, (16, 24));   // long ones take two smaller rows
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
        // Counted from when the line was first written, as the time is not renewed here. The
        // repeat prolongs the top line and adds nothing to the chat.
        if (text == _lastFeedMsg && now - _lastFeedAt < RepeatWithin)
        {
            if (top.go.IsActiveSelf) (top.expireAt, top.cg.Alpha) = (now + LineLife, 1);
            return;
        }
        (_lastFeedMsg, _lastFeedAt) = (text, now);
        if (logToChat) AppendChatLog(msg);
        // Starts at the bottom, since each slot takes over the one above it before that one
        // changes. The content of the fourth is lost.
        for (int i = _sysFeedSlots.Count - 1; i > 0; i--)
        {
            var (line, above) = (_sysFeedSlots[i], _sysFeedSlots[i - 1]);
            (line.txt.Text, line.txt.Color, line.expireAt, line.cg.Alpha) = (above.txt.Text, above.txt.Color, above.expireAt, above.cg.Alpha);
            // A line that has run out but is not yet hidden by the tick is not carried on.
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
        // The slots hold translated text, so the message must be translated in the same way to be
        // found.
        string text = QelLocalization.TranslateUiText(msg);
        // Time zero lies behind _readTime, so the next tick hides the line without a fade.
        foreach (var line in _sysFeedSlots) if (IsSameButForNumbers(line.txt.Text, text)) line.expireAt = 0;
    }

    /// <summary>
    /// Leaves out digits only: "+200 EXP" equals "+35 EXP", but "1.000" and "200" differ by the
    /// point.
    /// </summary>
    static bool IsSameButForNumbers(string a, string b) => a.Where(c => !char.IsDigit(c)).SequenceEqual(b.Where(c => !char.IsDigit(c)));

    void TickSystemFeed()
    {
        PlaceMessages(_sysFeedStackRt, LinesTop + (_toastGo.IsActiveSelf ? BelowNotice : 0));
        foreach (var line in _sysFeedSlots)
        {
            if (!line.go.IsActiveSelf) continue;
            double left = line.expireAt - _readTime;
            // Full until 0.75 s before the end, then down evenly: 0.3 s left gives 0.4.
            if (left <= 0) line.go.SetActive(false);
            else line.cg.Alpha = (float)Math.Clamp(left / LineFade, 0, 1);
        }
    }
}
