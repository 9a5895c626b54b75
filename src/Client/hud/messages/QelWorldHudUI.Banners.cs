namespace Client;

// The ribbon at the top for what matters. One is shown at a time; others wait, and urgent ones don't.
public sealed partial class QelWorldHudUI
{
    const int MostWaiting = 10;
    const double RepeatLeft = 0.6, ReplaceLeft = 1, CutAfter = 1.1;
    const float FadeIn = 0.22f, FadeOut = 0.65f;
    const float RibbonWidth = 600, RibbonEnds = 110, WordsScale = 0.5f, SmallestWords = 19, UsualWords = 24;   // the ends carry a jewel each
    const float RibbonHeight = 30, LowestRibbon = 22, RibbonGap = 8, SecondRibbonRow = 14;

    const float MostRows = 1.85f;   // two, as words don't break where the row ends

    const string TypedKind = "global";   // players' words stay as they are

    static readonly char[] SentenceEnds = ['!', '！', '。'];
    static readonly Color BlueTint = new(0.62f, 0.84f, 1.35f);

    readonly List<(ToldText Told, string Kind)> _noticeQueue = [];
    readonly Image[] _toastNoticeParts = new Image[3];
    UiNode _toastGo = null!;
    Group _toastCg = null!;
    TextBlock _toastText = null!;
    double _toastStartAt, _toastHideAt;
    string _toastActiveKind = "system";
    ToldText _toastTold = new("");

    /// <summary>Tells the player something, given in Vietnamese. The words decide whether it is a banner or a line.</summary>
    public void ShowToast(string? msg, bool logToChat)
    {
        if (string.IsNullOrWhiteSpace(msg)) return;
        if (MessageKinds.TellsReinforcing(msg))
        {
            if (IsAnnounced("alchemy")) return;   // a great success, with the name of the hero
            ForgetBanners("alchemy");
        }
        if (MessageKinds.BannerFor(msg) is { } kind) ShowNoticeBanner(msg, kind, logToChat);
        else ShowSystemFeed(msg, MessageKinds.LineFor(msg), logToChat);
    }

    /// <summary>In this very frame.</summary>
    bool IsAnnounced(string kind) => _toastGo.IsActiveSelf && _toastActiveKind == kind && _toastStartAt == _readTime;

    internal void ForgetBanners(string kind)
    {
        _noticeQueue.RemoveAll(waiting => waiting.Kind == kind);
        if (_toastActiveKind == kind) _toastGo.SetActive(false);
    }

    public void ShowNoticeBanner(string? msg, string? kind, bool logToChat)
    {
        if (string.IsNullOrWhiteSpace(msg)) return;
        kind = (kind ?? "").Trim().ToLowerInvariant();
        var look = BannerLook.Of(kind);
        bool isTyped = kind == TypedKind;
        string prefix = isTyped ? QelLocalization.TranslateUiText(look.Prefix) : look.Prefix;
        bool isShown = _toastGo.IsActiveSelf, waits = _noticeQueue.Any(waiting => waiting.Told.Line == msg);
        double left = _toastHideAt - _readTime;
        bool isRepeat = isShown && _toastTold.Line == msg && left > RepeatLeft;
        string line = $"<color={look.ChatColor}>{prefix}</color> <color={look.ChatColor}>{msg}</color>";
        bool isSaidAgain = (isRepeat || waits) && Chat.HasJustTold(msg);
        if (logToChat && !isSaidAgain) AppendChatEntry("all", "system", line, isTyped);
        if (isRepeat || !QelWorldWindowsUI.OptDispNotice && !look.IsAlwaysShown) return;
        bool cuts = look.IsUrgent && !BannerLook.Of(_toastActiveKind).IsUrgent && _readTime - _toastStartAt > CutAfter;
        bool isNewerOutcome = kind == "alchemy" && _toastActiveKind == kind;   // who tries again and again wants to know the last one
        bool isFree = !isShown && look.IsWarning || _noticeQueue.Count == 0 && (!isShown || left <= ReplaceLeft);
        if ((cuts || isNewerOutcome || isFree) && (!IsRegionNamed || look.IsWarning)) DisplayNoticeBannerImmediate(new(msg), kind);
        else if (_noticeQueue.Count < MostWaiting && !waits) _noticeQueue.Add((new(msg), kind));
    }

    void BuildNoticeBanner()
    {
        _toastGo = UiNode.Hang(_hudRoot, "NoticeBanner", new(0.5f, 1), new(0, -130), new(RibbonWidth, RibbonHeight));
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
        var words = new UiNode("Text", _toastGo) { Size = new(1100, 52), Scale = new(WordsScale) };
        _toastText = words.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(_toastText, UsualWords, new(1, 0.957f, 0.824f));
        (_toastText.HasTags, _toastText.BestFit) = (true, (SmallestWords, UsualWords));
        _toastGo.SetActive(false);
    }

    /// <summary>Never in the way of the pointer.</summary>
    static Group AddFader(UiNode node)
    {
        var group = node.Add<Group>();
        (group.IsInteractive, group.BlocksHits) = (false, false);
        return group;
    }

    void SayBanner() => _toastText.Text = RewardList.Join(_toastActiveKind == TypedKind ? _toastTold.Line : _toastTold.Translated);

    /// <summary>After a change of the language.</summary>
    void SayBannersAgain()
    {
        SayBanner();
        SayRegion();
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
            var picture = (look.IsWarning ? UiSp($"interface/ifcommon/com_warning_{part}.png") : null)
                ?? AuthUiSp("com_notice_" + part) ?? UiSp($"interface/ifcommon/com_notice_{part}.png");
            var tint = look.IsBlue ? BlueTint : Color.White;
            _toastNoticeParts[i].Sprite = picture;
            _toastNoticeParts[i].Color = picture != null ? tint : new(tint.R * 0.5f, tint.G * 0.176f, tint.B * 0.263f, 0.5f);
        }
        _toastCg.Alpha = 0.05f;
        (_toastStartAt, _toastHideAt) = (_readTime, _readTime + look.Seconds);
        _toastGo.SetActive(true);
        _toastGo.MoveToFront();
        _sysFeedStackRt.MoveToFront();
        _tooltipRt.MoveToFront();
        if (look.Sound == BannerSound.Alarm) QelAudioManager.Instance.PlayAlarmSound();
        else if (look.Sound == BannerSound.Notice) QelAudioManager.Instance.PlayNoticeBanner(false);
    }

    void TickNoticeBanner()
    {
        if (_toastGo.IsActiveSelf)
        {
            double now = _readTime;
            bool givesWay = IsRegionNamed && !IsWarningShown || !IsRoomForBoth && _sysFeedSlots[0].go.IsActiveSelf;
            if (givesWay && now - _toastStartAt < CutAfter)   // nobody has read it yet
            {
                _toastStartAt += _readDelta;
                _toastHideAt += _readDelta;
            }
            if (now >= _toastHideAt) _toastGo.SetActive(false);
            else _toastCg.Alpha = givesWay ? 0 : Faded(now - _toastStartAt, _toastHideAt - now, FadeIn, FadeOut);
        }
        if (_toastGo.IsActiveSelf || _noticeQueue.Count == 0 || IsRegionNamed) return;
        var (told, kind) = _noticeQueue[0];
        _noticeQueue.RemoveAt(0);
        DisplayNoticeBannerImmediate(told, kind);
    }

    /// <summary>The only kind that doesn't wait until a land is named.</summary>
    bool IsWarningShown => _toastGo.IsActiveSelf && BannerLook.Of(_toastActiveKind).IsWarning;

    /// <summary>From its top to what comes below.</summary>
    float BelowRibbon => RibbonHeight + RibbonGap + (_toastText.Wraps && float.IsInfinity(QelMobileWindowFitter.FreeAbove) ? SecondRibbonRow : 0);

    /// <summary>Long words get a little smaller, then take two rows on a higher ribbon, where no window stands below.</summary>
    void PlaceNoticeBanner(float x, float width)
    {
        if (!_toastGo.IsActiveSelf) return;
        float words = _toastText.PreferredWidth * WordsScale, room = width - RibbonEnds;
        float rows = words * SmallestWords / UsualWords / room;
        if (rows > MostRows) _toastText.Text = BeginningOf(_toastText.Text, MostRows / rows);
        bool isLong = rows > 1;
        _toastText.Wraps = isLong;
        float height = BelowRibbon - RibbonGap;
        _toastText.Rect.Size = new(room / WordsScale, (height - 4) / WordsScale);
        const float Shrinks = SmallestWords / UsualWords;
        bool hasRoom = _toastText.PreferredHeightAt(_toastText.Rect.Width / Shrinks) * Shrinks <= _toastText.Rect.Height;
        if (!hasRoom) _toastText.Text = RewardList.Loosen(_toastText.Text);
        _toastGo.AnchoredPosition = new(x, -NoticeTop);
        _toastGo.Size = new(Math.Clamp(words + RibbonEnds, MathF.Min(RibbonWidth, width), width),
            Math.Clamp(QelMobileWindowFitter.FreeAbove, isLong ? RibbonHeight : LowestRibbon, height));
    }

    /// <summary>As many sentences as have room; the chat tells the rest.</summary>
    static string BeginningOf(string text, float share)
    {
        int end = text.Length;
        while (end > share * text.Length && text.LastIndexOfAny(SentenceEnds, end - 2) is > 0 and var last) end = last + 1;
        return text[..end];
    }

    static float Faded(double since, double left, float fadeIn, float fadeOut) =>
        (float)Math.Min(Math.Clamp(since / fadeIn, 0, 1), Math.Clamp(left / fadeOut, 0, 1));
}
