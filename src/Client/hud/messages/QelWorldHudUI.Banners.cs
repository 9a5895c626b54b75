/*
 * Shows one ribbon at a time at the top of the HUD and keeps up to ten more waiting. ShowToast
 * chooses between ribbon and line, and ShowNoticeBanner writes to the chat and then shows, queues
 * or drops the text. DisplayNoticeBannerImmediate sets text, pictures, times and sound;
 * TickNoticeBanner, called by TickMessages, fades and hides the ribbon and brings up the next.
 * Times are in seconds of _readTime. BuildNoticeBanner and the building of the line stack must
 * come before the first message. The region banner and the lines use AddFader from here too.
 */
namespace Client;

// The ribbon at the top for what matters. One is shown at a time; others wait, and urgent ones don't.
public sealed partial class QelWorldHudUI
{
    const int MostWaiting = 10;
    /// <summary>
    /// Seconds: a repeat is dropped while more than RepeatLeft remains, another text may take over
    /// once ReplaceLeft or less remains, and an urgent one may cut in after CutAfter.
    /// </summary>
    const double RepeatLeft = 0.6, ReplaceLeft = 1, CutAfter = 1.1;
    const float FadeIn = 0.22f, FadeOut = 0.65f;
    const string TypedKind = "global";   // players' words stay as they are

    static readonly Color BlueTint = new(0.62f, 0.84f, 1.35f);

    readonly List<(ToldText Told, string Kind)> _noticeQueue = [];
    readonly Image[] _toastNoticeParts = new Image[3];
    UiNode _toastGo = null!;
    Group _toastCg = null!;
    TextBlock _toastText = null!;
    /// <summary>
    /// Set together when a ribbon is shown. The end stays in the past once it is hidden, so the
    /// time left means something only while the node is active.
    /// </summary>
    double _toastStartAt, _toastHideAt;
    string _toastActiveKind = "system";
    ToldText _toastTold = new("");

    /// <summary>Tells the player something, given in Vietnamese. The words decide whether it is a banner or a line.</summary>
    public void ShowToast(string? msg, bool logToChat)
    {
        if (string.IsNullOrWhiteSpace(msg)) return;
        // No kind from BannerFor means that the text is no banner and goes to the lines.
        if (MessageKinds.BannerFor(msg) is { } kind) ShowNoticeBanner(msg, kind, logToChat);
        else ShowSystemFeed(msg, MessageKinds.LineFor(msg), logToChat);
    }

    public void ShowNoticeBanner(string? msg, string? kind, bool logToChat)
    {
        if (string.IsNullOrWhiteSpace(msg)) return;
        // Null, blanks and capitals are evened out first, because the kind is compared with
        // TypedKind and looked up in BannerLook.
        kind = (kind ?? "").Trim().ToLowerInvariant();
        var look = BannerLook.Of(kind);
        bool isTyped = kind == TypedKind;
        string prefix = isTyped ? QelLocalization.TranslateUiText(look.Prefix) : look.Prefix;
        string line = $"<color={look.ChatColor}>{prefix}</color> <color={look.ChatColor}>{msg}</color>";
        if (logToChat) AppendChatEntry("all", "system", line, isTyped);
        // Comes after the chat entry on purpose of order: the option silences the ribbon, not the
        // chat. Kinds marked IsAlwaysShown pass even so.
        if (!QelWorldWindowsUI.OptDispNotice && !look.IsAlwaysShown) return;
        bool isShown = _toastGo.IsActiveSelf;
        double left = _toastHideAt - _readTime;
        if (isShown && _toastTold.Line == msg && left > RepeatLeft) return;
        // Only a ribbon that is not itself urgent can be cut off, so two urgent ones do not chase
        // each other away.
        bool cuts = look.IsUrgent && !BannerLook.Of(_toastActiveKind).IsUrgent && _readTime - _toastStartAt > CutAfter;
        // With 0.8 s left a new text takes the ribbon directly; with 2 s left it waits, unless it
        // cuts in, the same text waits already or ten are waiting.
        if (!isShown || cuts || left <= ReplaceLeft) DisplayNoticeBannerImmediate(new(msg), kind);
        else if (_noticeQueue.Count < MostWaiting && !_noticeQueue.Exists(waiting => waiting.Told.Line == msg)) _noticeQueue.Add((new(msg), kind));
    }

    void BuildNoticeBanner()
    {
        _toastGo = UiNode.Hang(_hudRoot, "NoticeBanner", new(0.5f, 1), new(0, -NoticeTop), new(600, 30));
        _toastCg = AddFader(_toastGo);
        _toastGo.Add<QelSkipLocalizationTag>();
        (string Name, float From, float To, float Left, float Right)[] parts = [("BgLeft", 0, 0, 0, 40), ("BgMid", 0, 1, 40, -40),
            ("BgRight", 1, 1, -40, 0)];
        for (int i = 0; i < parts.Length; i++)
        {
            var (name, from, to, left, right) = parts[i];
            var piece = new UiNode(name, _toastGo);
            piece.SetAnchors(new(from, 0), new(to, 1));
            piece.SetOffsets(new(left, 0), new(right, 0));
            if (i == 2) piece.Scale = new(-1, 1);
            _toastNoticeParts[i] = piece.Add<Image>();
            _toastNoticeParts[i].TakesHits = false;
        }
        // Laid out at double size and shown at half: 1100 by 52 covers 550 by 26 of the ribbon,
        // and letters of 24 look like 12.
        var words = new UiNode("Text", _toastGo) { Size = new(1100, 52), Scale = new(0.5f) };
        _toastText = words.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(_toastText, 24, new(1, 0.957f, 0.824f));
        (_toastText.HasTags, _toastText.BestFit) = (true, (19, 24));
        _toastText.Wraps = true;   // long ones take two rows
        _toastGo.SetActive(false);
    }

    /// <summary>Never in the way of the pointer.</summary>
    static Group AddFader(UiNode node)
    {
        // One alpha on the group fades the node with all that hangs on it, so the ticks need not
        // touch each picture and text.
        var group = node.Add<Group>();
        (group.IsInteractive, group.BlocksHits) = (false, false);
        return group;
    }

    /// <summary>
    /// Typed text is shown as given and the rest translated. Join then keeps the rewards in
    /// brackets from breaking in the middle.
    /// </summary>
    void SayBanner() => _toastText.Text = RewardList.Join(_toastActiveKind == TypedKind ? _toastTold.Line : _toastTold.Translated);

    /// <summary>After a change of the language.</summary>
    void SayBannersAgain()
    {
        SayBanner();
        SayRegion();
        // Waiting texts have no node yet. Translated is only read here, and SayBanner reads it
        // again when their turn comes.
        foreach (var (told, _) in _noticeQueue) _ = told.Translated;
    }

    void DisplayNoticeBannerImmediate(ToldText told, string kind)
    {
        var look = BannerLook.Of(kind);
        _toastActiveKind = kind;
        _toastTold = told;
        SayBanner();
        _toastText.Color = look.Text;
        for (int i = 0; i < _toastNoticeParts.Length; i++)
        {
            string part = i == 1 ? "edge" : "corner";
            // The first picture found counts. A warning without a picture of its own falls back on
            // the common notice, so it still gets a frame.
            var picture = (look.IsWarning ? UiSp($"interface/ifcommon/com_warning_{part}.png") : null)
                ?? AuthUiSp("com_notice_" + part) ?? UiSp($"interface/ifcommon/com_notice_{part}.png");
            var tint = look.IsBlue ? BlueTint : Color.White;
            _toastNoticeParts[i].Sprite = picture;
            _toastNoticeParts[i].Color = picture != null ? tint : new(tint.R * 0.5f, tint.G * 0.176f, tint.B * 0.263f, 0.5f);
        }
        // Nearly clear at the start, so that the ribbon does not flash at full strength before the
        // first tick sets its alpha.
        _toastCg.Alpha = 0.05f;
        (_toastStartAt, _toastHideAt) = (_readTime, _readTime + look.Seconds);
        _toastGo.SetActive(true);
        _toastGo.MoveToFront();
        _sysFeedStackRt.MoveToFront();
        _tooltipRt.MoveToFront();
        // Sounds when shown, not when announced: a waiting message is heard when its turn comes.
        if (look.Sound == BannerSound.Alarm) QelAudioManager.Instance.PlayAlarmSound();
        else if (look.Sound == BannerSound.Notice) QelAudioManager.Instance.PlayNoticeBanner(false);
    }

    void TickNoticeBanner()
    {
        if (_toastGo.IsActiveSelf)
        {
            double now = _readTime;
            if (now >= _toastHideAt) _toastGo.SetActive(false);
            else _toastCg.Alpha = Faded(now - _toastStartAt, _toastHideAt - now, FadeIn, FadeOut);
            PlaceMessages(_toastGo, NoticeTop);
        }
        if (_toastGo.IsActiveSelf || _noticeQueue.Count == 0) return;
        var (told, kind) = _noticeQueue[0];
        // Taken out before it is shown, so each waiting text comes up once.
        _noticeQueue.RemoveAt(0);
        DisplayNoticeBannerImmediate(told, kind);
    }

    /// <summary>
    /// The smaller of two ramps, each held between 0 and 1. With fades of 0.22 and 0.65, a ribbon
    /// is at half strength 0.11 s after its start and 0.325 s before its end.
    /// </summary>
    static float Faded(double since, double left, float fadeIn, float fadeOut) =>
        (float)Math.Min(Math.Clamp(since / fadeIn, 0, 1), Math.Clamp(left / fadeOut, 0, 1));
}
