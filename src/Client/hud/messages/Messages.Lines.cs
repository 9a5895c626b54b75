/*
 * Keeps four bars with short texts that move down as new ones come. ShowLine translates the text,
 * holds back quick repeats, copies each line's content one bar down and writes the new one on top;
 * the nodes themselves keep their order. StackBars then sets heights and places, and TickLines
 * fades and hides what has run out. BuildLines must run before either, because ShowLine takes the
 * first bar without asking.
 */
namespace Client;

// Four short lines under the ribbon, the newest on top.
sealed partial class Messages
{
    const float LinesTop = 132, BelowBanner = 36, LineLife = 3.6f, LineFade = 0.75f;
    const double RepeatWithin = 1.25;
    const float BarHeight = 24, TallBarHeight = 38, BarGap = 1, Margin = 1;
    const float SmallLetters = 20, Letters = 24;

    sealed class Line(UiNode node, Group group, TextBlock text)
    {
        public readonly UiNode Node = node;
        public readonly Group Group = group;
        public readonly TextBlock Text = text;
        public double Until;
    }

    readonly List<Line> _lines = [];
    UiNode _stack = null!;
    string _lastLine = "";
    double _lastLineAt = -10;

    void BuildLines()
    {
        _stack = UiNode.Hang(_hud.HudRoot, "SystemNotifyStack", new(0.5f, 1), new(0, -LinesTop), new(680, 108));
        _stack.Add<QelSkipLocalizationTag>();
        for (int i = 0; i < 4; i++)
        {
            var line = UiNode.Hang(_stack, $"SysLine_{i}", new(0.5f, 1), default, new(660, BarHeight));
            var bar = MobileHudSp("qel_notice_feed_bar");
            FrontEnd.Show(line, bar, new(0.05f, 0.055f, 0.08f, 0.56f), takesHits: false);
            if (bar != null) line.Need<Image>().Color = new(1, 1, 1, 0.94f);
            var words = MakeSharpText(line, "Txt", new(14, -Margin), new(632, BarHeight - 2 * Margin), Letters / 2, TextAlign.MiddleCentre,
                new(1, 0.95f, 0.68f), bold: true);
            (words.HasTags, words.BestFit) = (true, (SmallLetters, Letters));
            _lines.Add(new(line, AddFader(line), words));
            line.SetActive(false);
        }
        StackBars();
    }

    /// <summary>One below the other. A text that is too long for one row has a taller bar.</summary>
    void StackBars()
    {
        float top = 0;
        foreach (var line in _lines)
        {
            var words = line.Text.Rect;
            // Measured as if in the smallest letters, a factor of 20/24: a width of 1500 counts as
            // 1250. Only what is still too wide gets the tall bar.
            float height = line.Text.PreferredWidth * SmallLetters / Letters > words.Size.X ? TallBarHeight : BarHeight;
            (line.Node.AnchoredPosition, line.Node.Size) = (new(0, -top), line.Node.Size with { Y = height });
            // The text node has a scale of its own, so the height is divided by it: 22 units
            // inside a bar of 24 are 44 at a scale of 0.5.
            words.Size = words.Size with { Y = (height - 2 * Margin) / words.Scale.Y };
            top += height + BarGap;
        }
    }

    public void ShowLine(string? msg, string kind, bool logToChat)
    {
        if (string.IsNullOrWhiteSpace(msg)) return;
        string text = QelLocalization.TranslateUiText(msg);
        double now = _readTime;
        var top = _lines[0];
        // A repeat renews the top line but not _lastLineAt. After a first showing at 0 s, a repeat
        // at 1 s only prolongs it, and one at 1.3 s makes a new line.
        if (text == _lastLine && now - _lastLineAt < RepeatWithin)
        {
            if (top.Node.IsActiveSelf) (top.Until, top.Group.Alpha) = (now + LineLife, 1);
            return;
        }
        (_lastLine, _lastLineAt) = (text, now);
        if (logToChat) _hud.AppendChatLog(msg);
        // From the bottom up, so that each line is copied before it is overwritten. The other way
        // round the top text would fill all four.
        for (int i = _lines.Count - 1; i > 0; i--)
        {
            var (line, above) = (_lines[i], _lines[i - 1]);
            (line.Text.Text, line.Text.Color, line.Until, line.Group.Alpha) = (above.Text.Text, above.Text.Color, above.Until, above.Group.Alpha);
            line.Node.SetActive(above.Node.IsActiveSelf && above.Until > now);
        }
        (top.Text.Text, top.Text.Color, top.Until, top.Group.Alpha) = (text, MessageKinds.LineColor(kind), now + LineLife, 1);
        top.Node.SetActive(true);
        // Needs the new texts, since the heights follow from them.
        StackBars();
        _stack.MoveToFront();
        _hud.RaiseTooltip();
    }

    void TickLines()
    {
        // Runs after TickNoticeBanner, so it sees whether the ribbon stands in this frame: 132
        // down without it, 168 with it.
        Place(_stack, LinesTop + (_banner.IsActiveSelf ? BelowBanner : 0));
        foreach (var line in _lines)
        {
            if (!line.Node.IsActiveSelf) continue;
            double left = line.Until - _readTime;
            if (left <= 0) line.Node.SetActive(false);
            else line.Group.Alpha = (float)Math.Clamp(left / LineFade, 0, 1);
        }
    }
}
