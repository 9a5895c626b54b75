namespace Client;

// The choice of a language, the labels that follow it, and the way to the home page.
public sealed partial class Step1IntroLoginUI
{
    const string SkipText = "Nhấn chuột hoặc phím Space / Enter để bỏ qua đoạn mở đầu";
    static readonly Color CornerLabel = new(1, 0.94f, 0.72f), CornerGround = new(0.14f, 0.12f, 0.09f, 0.94f), Contour = new(0, 0, 0, 0.96f);

    readonly List<(int Language, Image Row, TextBlock Text)> _langRows = [];
    TextBlock _langBtnText = null!, _langHeader = null!;
    UiNode _langPopup = null!;
    TextBlock _homePageText = null!;
    string _homePageHost = "";

    /// <summary>Each label with the keys of its text and its words in Vietnamese.</summary>
    (TextBlock? Text, string Key, string UiKey, string Vietnamese)[] Labels =>
    [
        (_lblIdText, "login_id", "UIO_CTL_ID", "Tài khoản"),
        (_lblPwText, "login_pw", "UIO_CTL_PASSWORD", "Mật khẩu"),
        (_lblSrvText, "login_server", "UIO_CTL_SELECT_SERVER", "Máy chủ"),
        _authBusy ? (_connectBtn.Label as TextBlock, "", "", "Đang kết nối...")
            : (_connectBtn.Label as TextBlock, "login_connect", "UIO_CTL_CONNECT", "Kết nối"),
        (_exitBtn.Label as TextBlock, "login_exit", "UIO_CTL_EXIT", "Thoát"),
        (_srvSelectBtn.Label as TextBlock, "login_select", "UIO_CTL_SELECT", "Chọn"),
        (_srvCancelBtn.Label as TextBlock, "login_cancel", "UIO_COMMON_CTL_CANCEL", "Quay lại"),
        (_langHeader, "lang_select", "", "Chọn ngôn ngữ"),
        (_skipHintText, "login_skip", "", SkipText),
    ];

    void BuildTz4LanguageSelector()
    {
        var button = CornerButton("BtnTz4Language", Vector2.One, new(-36, -108), new(178, 38), out _langBtnText);
        button.Clicked += () => ShowLanguages(!_langPopup.IsActiveSelf);
        _langPopup = UiNode.Hang(_titleLoginGroup, "Tz4LanguageSelectFrame", Vector2.One, new(-36, -150), new(224, 286));
        FrontEnd.Show(_langPopup, FrontEnd.Picture("interface/outer/sf_language_select_frame.ddj"), new(0.06f, 0.065f, 0.08f, 0.96f));
        _langHeader = QelUiFactory.CreateCrispQelText3x(_langPopup, "LangHdr", 10, 8, 204, 24, "", 14, TextAlign.MiddleCentre, new(1, 0.88f, 0.45f),
            bold: true);
        _langHeader.TakesHits = false;
        for (int i = 0; i < QelLocalization.Languages.Length; i++) AddLanguageRow(QelLocalization.Languages[i], 36 + 29.5f * i);
        _langPopup.SetActive(false);
    }

    void ShowLanguages(bool shown)
    {
        QelAudioManager.Instance.PlayUiClick();
        _langPopup.SetActive(shown);
        _langPopup.MoveToFront();
    }

    /// <summary>
    /// Up and down open the list and choose at once: who cannot read the screen sees when the words are theirs. Enter or Escape closes it.
    /// </summary>
    bool HandleLanguageKeys()
    {
        int step = FrontEnd.ArrowStep(Key.UpArrow, Key.DownArrow);
        if (step != 0)
        {
            if (_langPopup.IsActive) QelLocalization.SetLanguage(QelLocalization.CurrentLanguageId + step, persist: true);
            ShowLanguages(true);
            return true;
        }
        if (!_langPopup.IsActive || !Input.WasEnterPressed && !Input.WasPressed(Key.Escape)) return false;
        ShowLanguages(false);
        return true;
    }

    void AddLanguageRow(QelLocalization.LanguageInfo language, float y)
    {
        var row = UiNode.TopLeft(_langPopup, "LangRow_" + language.code, 12, y, 200, 27);
        var ground = row.Add<Image>();
        var inset = UiNode.Fill(row, "Inset", left: 10);
        var text = QelUiFactory.CreateCrispChildText3x(inset, $"[{language.code}]  {language.nativeName}", 13, TextAlign.MiddleLeft, Color.White,
            bold: true);
        text.Node.Add<QelSkipLocalizationTag>();
        row.Add<Button>().Clicked += () =>
        {
            QelAudioManager.Instance.PlayUiClick();
            QelLocalization.SetLanguage(language.id, persist: true);
            _langPopup.SetActive(false);
        };
        row.Add<QelUiHoverSound>();
        _langRows.Add((language.id, ground, text));
    }

    void BuildOfficialWebsiteButton()
    {
        string page = QelPatchUpdater.LoadConfig().homePageUrl;
        _homePageHost = Uri.TryCreate(page, UriKind.Absolute, out var address) ? " • " + address.Host : "";
        const float BesideLanguage = -226;   // the left corner has the heading
        var button = CornerButton("BtnOfficialWebsite", Vector2.One, new(BesideLanguage, -108), new(204, 38), out _homePageText);
        button.Clicked += () =>
        {
            QelAudioManager.Instance.PlayUiClick();
            if (address != null) SystemCalls.OpenAddress(page);
            else QelMessageBox.Instance.ShowAlert("Trang chủ", "Liên kết sẽ sớm được cập nhật.");
        };
    }

    Button CornerButton(string name, Vector2 corner, Vector2 at, Vector2 size, out TextBlock label)
    {
        var node = UiNode.Hang(_titleLoginGroup, name, corner, at, size);
        FrontEnd.Show(node, FrontEnd.Picture(FrontEnd.EuropeButton, "interface/ifcommon/com_mid_button02.ddj"), CornerGround);
        var button = node.Add<Button>();
        QelUiFactory.ApplyButtonSpriteState(button, FrontEnd.EuropeButton);
        node.Add<QelUiHoverSound>();
        label = QelUiFactory.CreateCrispChildText3x(UiNode.Fill(node, "Inset", left: 8, right: 8), "", 13, TextAlign.MiddleCentre, CornerLabel,
            bold: true, effectColor: Contour, effectDist: new(1.4f, -1.4f));
        (label.Wraps, label.BestFit) = (false, (18, label.FontSize));
        label.Node.Add<QelSkipLocalizationTag>();
        return button;
    }

    void OnLanguageChangedRefresh(int langId)
    {
        foreach (var (text, key, uiKey, vietnamese) in Labels)
            if (text) text.Text = QelLocalization.T(key, uiKey.Length > 0 ? FrontEnd.Text(uiKey, vietnamese) : vietnamese);
        _homePageText.Text = QelLocalization.TranslateUiText("Trang chủ") + _homePageHost;
        var now = QelLocalization.CurrentLanguageInfo;
        _langBtnText.Text = $"{now.code} • {now.nativeName} ▾";
        foreach (var (language, row, text) in _langRows)
        {
            bool isChosen = language == langId;
            row.Color = isChosen ? new(0.85f, 0.68f, 0.24f, 0.36f) : new(1, 1, 1, 0.06f);
            text.Color = isChosen ? new(1, 0.94f, 0.54f) : new(0.92f, 0.93f, 0.95f);
        }
        QelLocalization.MarkUiDirty();
    }
}
