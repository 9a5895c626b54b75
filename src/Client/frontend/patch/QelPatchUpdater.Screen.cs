namespace Client;

// The patcher's own screen. It stands before everything else of the game and therefore needs no layout data.
public sealed partial class QelPatchUpdater
{
    const float CardWidth = 760, PlainCard = 102, CardWithActions = 232;
    const float ButtonBeside = 128;   // from the middle, when there are two

    static readonly Color Gold = new(1, 0.86f, 0.42f), Pale = new(0.92f, 0.92f, 0.92f, 0.92f);
    static readonly Vector2 TopCentre = new(0.5f, 1), Middle = new(0.5f), TopLeft = new(0, 1);

    UiNode _canvasRt = null!, _cardRt = null!, _actionRow = null!, _urlEditRow = null!;
    TextBlock _statusTxt = null!, _pctTxt = null!, _detailTxt = null!, _versionTxt = null!;
    Image _progressFillImg = null!;
    Button _primaryBtn = null!, _secondaryBtn = null!;
    TextBlock _primaryBtnTxt = null!, _secondaryBtnTxt = null!;
    InputField? _urlInput;

    void BuildPatcherUi()
    {
        _canvasRt = QelScreenScaler.CreateFullCanvas("QelPatchUpdaterCanvas", 980, Node);
        FrontEnd.Show(UiNode.Fill(_canvasRt, "BgBase"), null, new(0.05f, 0.04f, 0.05f));
        if (Resources.Load<Sprite>("QEL/UI/patcher_bg_jangan_dragon") is { } art)
        {
            var picture = new UiNode("JanganDragonArt", _canvasRt);
            FrontEnd.Show(picture, art, Color.White, takesHits: false);
            picture.Add<ParentCover>().Aspect = art.Rect.Z / MathF.Max(art.Rect.W, 1);
            var scrim = UiNode.Fill(_canvasRt, "BottomScrim");
            scrim.AnchorMax = new(1, 0.22f);
            FrontEnd.Show(scrim, null, new(0, 0, 0, 0.24f), takesHits: false);
        }
        var safe = QelScreenScaler.CreateSafeAreaContainer(_canvasRt, "SafeContent");
        BuildBrandBadge(safe);
        BuildCard(safe);
        BuildHomePageButton(safe);
        var footer = UiNode.Hang(safe, "VersionFooter", new(1, 0), new(-24, 16), new(700, 34));
        _versionTxt = Dress(footer, $"Client v{SystemCalls.Version}  •  Nền tảng: {SystemCalls.Platform.ToUpperInvariant()}", 17, false,
            new(0.92f, 0.9f, 0.84f, 0.92f), TextAlign.LowerRight);
    }

    static void BuildBrandBadge(UiNode safe)
    {
        var badge = Box(UiNode.Hang(safe, "TopBrandBadge", TopLeft, new(24, -20), new(410, 80)), new(0, 0, 0, 0.56f), 0.16f);
        badge.TakesHits = false;
        var logo = Resources.Load<Sprite>("QEL/UI/qel_vosk_logo");
        if (logo != null)
        {
            var node = UiNode.Hang(badge.Rect, "BrandLogo", new(0, 0.5f), new(10, 0), new(66));
            FrontEnd.Show(node, logo, Color.White, keepsAspect: true, takesHits: false);
        }
        float x = logo != null ? 42 : 0;
        CreateText(badge.Rect, "Title", Middle, new(x, 12), new(310, 30), "QEL VOSK 3D", 23, true, new(1, 0.87f, 0.45f), TextAlign.MiddleLeft);
        CreateText(badge.Rect, "SubServer", Middle, new(x, -15), new(310, 24), "Máy chủ Orvane  •  Open 1x", 15, false, Pale, TextAlign.MiddleLeft);
    }

    void BuildCard(UiNode safe)
    {
        _cardRt = UiNode.Hang(safe, "PatchGlassDock", new(0.5f, 0), new(0, 54), new(CardWidth, PlainCard));
        Box(_cardRt, new(0, 0, 0, 0.62f), 0.16f);
        var accent = UiNode.Fill(_cardRt, "TopAccentLine");
        accent.SetAnchors(TopLeft, Vector2.One);
        accent.SetOffsets(new(0, -1.5f), Vector2.Zero);
        FrontEnd.Show(accent, null, new(1, 0.84f, 0.4f, 0.52f), takesHits: false);

        _statusTxt = CreateText(_cardRt, "Status", TopCentre, new(-51, -24), new(610, 28), "Đang kết nối máy chủ cập nhật...", 18, true, Color.White,
            TextAlign.MiddleLeft);
        _pctTxt = CreateText(_cardRt, "Percent", TopCentre, new(308, -24), new(96, 28), "0%", 19, true, Gold, TextAlign.MiddleRight);
        var track = Box(UiNode.Hang(_cardRt, "BarTrack", TopCentre, new(0, -52), new(712, 11), Middle), new(0, 0, 0, 0.74f), 0.22f);
        _progressFillImg = UiNode.Fill(track.Rect, "BarFill", 1, 1, 1, 1).Add<Image>();
        _progressFillImg.Color = new(0.98f, 0.78f, 0.24f, 0.96f);
        _detailTxt = CreateText(_cardRt, "Detail", TopCentre, new(0, -80), new(712, 28), "", 15, false, Pale, TextAlign.MiddleLeft);

        BuildAddressBox();
        _actionRow = UiNode.Hang(_cardRt, "Actions", TopCentre, new(0, -190), new(540, 44), Middle);
        (_primaryBtn, _primaryBtnTxt) = CreateActionButton("BtnPrimary", -ButtonBeside, 236, new(0.62f, 0.16f, 0.12f, 0.92f), "Thử lại");
        (_secondaryBtn, _secondaryBtnTxt) = CreateActionButton("BtnSecondary", ButtonBeside, 216, new(0.14f, 0.14f, 0.15f, 0.88f), "Bỏ qua");
        _primaryBtn.Clicked += OnPrimaryClicked;
        _secondaryBtn.Clicked += () => _skipClicked = true;
        _actionRow.SetActive(false);
    }

    void BuildAddressBox()
    {
        _urlEditRow = UiNode.Hang(_cardRt, "UrlRow", TopCentre, new(0, -132), new(712, 38), Middle);
        Box(_urlEditRow, new(0, 0, 0, 0.82f), 0.25f);
        _urlEditRow.Add<Mask>();   // a long address runs on behind the edge
        var field = _urlInput = _urlEditRow.Add<InputField>();
        field.Text = CreateText(_urlEditRow, "InputText", Middle, Vector2.Zero, new(688, 32), "", 17, false, Color.White, TextAlign.MiddleLeft);
        field.Placeholder = CreateText(_urlEditRow, "Placeholder", Middle, Vector2.Zero, new(688, 32),
            $"Nhập URL Patch (vd: {_cfg.examplePatchUrl})", 17, false, new(0.6f, 0.6f, 0.6f), TextAlign.MiddleLeft);
        field.SetSilently(IsPlaceholderOrEmptyUrl(_effectiveBaseUrl) ? "" : _effectiveBaseUrl);
        _urlEditRow.SetActive(false);
    }

    void BuildHomePageButton(UiNode safe)
    {
        bool hasPage = Uri.TryCreate(_cfg.homePageUrl, UriKind.Absolute, out var page);
        var node = UiNode.Hang(safe, "BtnOfficialWebsite", Vector2.Zero, new(22, 12), new(284, 32));
        Box(node, new(0, 0, 0, 0.56f), 0.18f);
        var label = CreateText(node, "Label", Middle, Vector2.Zero, new(300, 32), hasPage ? "Trang chủ: " + page!.Host : "Trang chủ", 17, true,
            new(0.98f, 0.86f, 0.48f), TextAlign.MiddleCentre);
        node.Add<Button>().Clicked += () =>
        {
            if (hasPage) SystemCalls.OpenAddress(page!.AbsoluteUri);
            else label.Text = "Liên kết sẽ sớm được cập nhật.";
        };
    }

    static Image Box(UiNode node, Color color, float lineAlpha)
    {
        var image = node.Add<Image>();
        image.Color = color;
        node.AddEffect<Outline>(new(1, 1, 1, lineAlpha), new(1, -1));
        return image;
    }

    /// <summary>Hangs by its middle.</summary>
    static TextBlock CreateText(UiNode parent, string name, Vector2 anchor, Vector2 at, Vector2 size, string text, float fontSize, bool bold,
        Color color, TextAlign align) => Dress(UiNode.Hang(parent, name, anchor, at, size, Middle), text, fontSize, bold, color, align);

    static TextBlock Dress(UiNode node, string text, float fontSize, bool bold, Color color, TextAlign align) =>
        Label.Put(node, text, new(fontSize, color, align) { IsBold = bold, RunsOver = true, Shadow = Black(0.85f, 1.5f) });

    (Button, TextBlock) CreateActionButton(string name, float x, float width, Color color, string label)
    {
        var node = UiNode.Hang(_actionRow, name, Middle, new(x, 0), new(width, 42));
        node.Add<Image>().Color = color;
        node.AddEffect<Outline>(new(0.85f, 0.68f, 0.3f, 0.95f), new(2, -2));
        var button = node.Add<Button>();
        return (button, Dress(UiNode.Fill(node, "Label"), label, 22, true, new(1, 0.94f, 0.78f), TextAlign.MiddleCentre));
    }
}
