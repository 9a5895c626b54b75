/*
 * Sorts messages into ribbons and short lines and shows one ribbon at a time. Tell asks
 * MessageKinds which it is; Announce writes the chat entry, then shows the ribbon at once, lets it
 * wait or drops it. DisplayNoticeBannerImmediate fills the ribbon and sets its start and end, and
 * TickNoticeBanner fades it, hides it and takes the next from the queue. Times count on _readTime,
 * which Tick advances by a limited step. Build must come first, as the nodes are null until then
 * and showing a ribbon also moves the stack of lines.
 */
namespace Client;

// The ribbon at the top for what matters. One is shown at a time; others wait, and urgent ones don't.
sealed partial class Messages
{
    const int MostWaiting = 10;
    const double RepeatLeft = 0.6, ReplaceLeft = 1, CutAfter = 1.1;
    const float BannerTop = 130, FadeIn = 0.22f, FadeOut = 0.65f;
    const string TypedKind = "global";   // players' words stay as they are

    static readonly Color BlueTint = new(0.62f, 0.84f, 1.35f);

    /// <summary>
    /// First in, first out, with no two waiting texts alike. The text as given is kept, so that it
    /// is put into the language only when shown.
    /// </summary>
    readonly List<(ToldText Told, string Kind)> _queue = [];
    readonly Image[] _bannerParts = new Image[3];
    UiNode _banner = null!;
    Group _bannerGroup = null!;
    TextBlock _bannerText = null!;
    double _bannerFrom, _bannerUntil;
    string _bannerKind = "system";
    ToldText _bannerTold = new("");

    /// <summary>Tells the player something, given in Vietnamese. The words decide whether it is a banner or a line.</summary>
    public void Tell(string? msg, bool logToChat)
    {
        if (string.IsNullOrWhiteSpace(msg)) return;
        if (MessageKinds.BannerFor(msg) is { } kind) Announce(msg, kind, logToChat);
        else ShowLine(msg, MessageKinds.LineFor(msg), logToChat);
    }

    public void Announce(string? msg, string? kind, bool logToChat)
    {
        if (string.IsNullOrWhiteSpace(msg)) return;
        kind = (kind ?? "").Trim().ToLowerInvariant();
        var look = BannerLook.Of(kind);
        bool isTyped = kind == TypedKind;
        string prefix = isTyped ? QelLocalization.TranslateUiText(look.Prefix) : look.Prefix;
        string line = $"<color={look.ChatColor}>{prefix}</color> <color={look.ChatColor}>{msg}</color>";
        if (logToChat) _hud.AppendChatEntry("all", "system", line, isTyped);
        // The chat entry is already written here, so a ribbon that is switched off, repeated or
        // crowded out can still be read in the chat.
        if (!QelWorldWindowsUI.OptDispNotice && !look.IsAlwaysShown) return;
        bool isShown = _banner.IsActiveSelf;
        double left = _bannerUntil - _readTime;
        // Compared as given, not as translated. The same text with 3 s left is dropped; with 0.5 s
        // left it passes, and as that is below ReplaceLeft the ribbon starts anew.
        if (isShown && _bannerTold.Line == msg && left > RepeatLeft) return;
        // An urgent text cuts off one that is not urgent after 1.1 s, and the one cut off does not
        // come back. At 0.8 s it joins the queue like others, unless the ribbon is about to end.
        bool cuts = look.IsUrgent && !BannerLook.Of(_bannerKind).IsUrgent && _readTime - _bannerFrom > CutAfter;
        if (!isShown || cuts || left <= ReplaceLeft) DisplayNoticeBannerImmediate(new(msg), kind);
        else if (_queue.Count < MostWaiting && !_queue.Exists(waiting => waiting.Told.Line == msg)) _queue.Add((new(msg), kind));
    }

    void BuildNoticeBanner()
    {
        _banner = UiNode.Hang(_hud.HudRoot, "NoticeBanner", new(0.5f, 1), new(0, -BannerTop), new(600, 30));
        _bannerGroup = AddFader(_banner);
        _banner.Add<QelSkipLocalizationTag>();
        (string Name, float From, float To, float Left, float Right)[] parts = [("BgLeft", 0, 0, 0, 40), ("BgMid", 0, 1, 40, -40),
            ("BgRight", 1, 1, -40, 0)];
        // Both ends are 40 wide and the middle hangs on both edges, so at a width of 600 it takes
        // 520.
        for (int i = 0; i < parts.Length; i++)
        {
            var (name, from, to, left, right) = parts[i];
            var piece = new UiNode(name, _banner);
            piece.SetAnchors(new(from, 0), new(to, 1));
            piece.SetOffsets(new(left, 0), new(right, 0));
            // Mirrored, because the right end uses the same corner picture as the left.
            if (i == 2) piece.Scale = new(-1, 1);
            _bannerParts[i] = piece.Add<Image>();
            _bannerParts[i].TakesHits = false;
        }
        var words = new UiNode("Text", _banner) { Size = new(1100, 52), Scale = new(0.5f) };
        _bannerText = words.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(_bannerText, 24, new(1, 0.957f, 0.824f));
        (_bannerText.HasTags, _bannerText.BestFit) = (true, (19, 24));
        _bannerText.Wraps = true;   // long ones take two rows
        _banner.SetActive(false);
    }

    void SayBanner() => _bannerText.Text = RewardList.Join(_bannerKind == TypedKind ? _bannerTold.Line : _bannerTold.Translated);

    void DisplayNoticeBannerImmediate(ToldText told, string kind)
    {
        var look = BannerLook.Of(kind);
        _bannerKind = kind;
        _bannerTold = told;
        // Reads the kind and the text from the fields, so both must be set before.
        SayBanner();
        _bannerText.Color = look.Text;
        for (int i = 0; i < _bannerParts.Length; i++)
        {
            string part = i == 1 ? "edge" : "corner";
            var picture = (look.IsWarning ? UiSp($"interface/ifcommon/com_warning_{part}.png") : null)
                ?? AuthUiSp("com_notice_" + part) ?? UiSp($"interface/ifcommon/com_notice_{part}.png");
            var tint = look.IsBlue ? BlueTint : Color.White;
            _bannerParts[i].Sprite = picture;
            // Without a picture the piece is a half-clear dark red, (0.5, 0.176, 0.263), or with
            // the blue tint about (0.31, 0.15, 0.36).
            _bannerParts[i].Color = picture != null ? tint : new(tint.R * 0.5f, tint.G * 0.176f, tint.B * 0.263f, 0.5f);
        }
        _bannerGroup.Alpha = 0.05f;
        (_bannerFrom, _bannerUntil) = (_readTime, _readTime + look.Seconds);
        _banner.SetActive(true);
        // The order counts: each call puts its node over the one before, so the lines lie over the
        // ribbon and the tooltip over both.
        _banner.MoveToFront();
        _stack.MoveToFront();
        _hud.RaiseTooltip();
        if (look.Sound == BannerSound.Alarm) QelAudioManager.Instance.PlayAlarmSound();
        else if (look.Sound == BannerSound.Notice) QelAudioManager.Instance.PlayNoticeBanner(false);
    }

    void TickNoticeBanner()
    {
        if (_banner.IsActiveSelf)
        {
            double now = _readTime;
            if (now >= _bannerUntil) _banner.SetActive(false);
            else _bannerGroup.Alpha = Faded(now - _bannerFrom, _bannerUntil - now, FadeIn, FadeOut);
            Place(_banner, BannerTop);
        }
        // Asked again after the hiding above, so the next ribbon follows in the same frame in
        // which the last one ends.
        if (_banner.IsActiveSelf || _queue.Count == 0) return;
        var (told, kind) = _queue[0];
        _queue.RemoveAt(0);
        DisplayNoticeBannerImmediate(told, kind);
    }
}
