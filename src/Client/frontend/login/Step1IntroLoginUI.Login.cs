namespace Client;

// Account, password and what follows from them.
public sealed partial class Step1IntroLoginUI
{
    const float KeysSleepFor = 0.4f;   // the press that skipped the intro must not also log in
    static readonly Color LabelColor = new(0.95f, 0.9f, 0.75f), ValueColor = new(1, 0.93f, 0.64f);

    UiNode _loginWindow = null!, _anyNameHint = null!;
    InputField _idInput = null!, _pwInput = null!;
    TextBlock _serverValueText = null!, _lblIdText = null!, _lblPwText = null!, _lblSrvText = null!;
    Button _connectBtn = null!, _exitBtn = null!;
    bool _authBusy;
    double _loginShownAtRealtime;

    static QelSaveAccountStore Account => QelSaveProfileStore.Store;

    void BuildLoginWindow()
    {
        _loginWindow = QelScreenScaler.CreateCenteredPanel(_titleLoginGroup, "LoginWindow", 420.48f, 204.4f);
        _loginWindow.AnchoredPosition = new(0, -56);
        FrontEnd.Show(_loginWindow, FrontEnd.Picture("interface/outer/login_window_europe.ddj", "interface/outer/login_window.ddj"),
            new(0.1f, 0.08f, 0.07f, 0.9f));
        _lblIdText = Label("LblID", 45.26f);
        _idInput = QelUiFactory.CreateSharpQelInput(_loginWindow, "EditID", 156.95f, 47.45f, 201.48f, 27.01f, 20, false, 24, "Tên tài khoản");
        _lblPwText = Label("LblPW", 86.14f);
        _pwInput = QelUiFactory.CreateSharpQelInput(_loginWindow, "EditPW", 156.95f, 88.33f, 201.48f, 27.01f, 20, true, 24, "Mật khẩu");
        _lblSrvText = Label("LblSrv", 127.02f);
        _serverValueText = QelUiFactory.CreateSharpQelText(_loginWindow, "ServerValue", 162.06f, 128.48f, 124.1f, 27.74f, "", 19,
            TextAlign.MiddleLeft, ValueColor, bold: true);
        var list = FrontEnd.Picture("interface/outer/list_button.ddj");
        QelUiFactory.CreateSharpQelButton(_loginWindow, "BtnServer", 295.65f, 124.83f, 70.08f, 35.04f, list, list != null ? "" : "...",
            OnOpenServerSelect, 18, bold: true);
        var connect = FrontEnd.Picture(FrontEnd.EuropeButton, FrontEnd.Button);
        _connectBtn = QelUiFactory.CreateCrispQelButton3x(_loginWindow, "BtnConnect", 76, 219, 128, 58, connect, " ", OnConnectClicked, 20,
            bold: true);
        _exitBtn = QelUiFactory.CreateCrispQelButton3x(_loginWindow, "BtnExit", 216, 219, 128, 58, FrontEnd.Picture(FrontEnd.Button) ?? connect, " ",
            OnExitClicked, 20, bold: true);
        _anyNameHint = UiNode.Hang(_titleLoginGroup, "AnyNameHint", new(0.5f, 0), new(0, 86), new(620, 24), new(0.5f));
        QelScreenScaler.ScaleHudWidget(_anyNameHint, QelScreenScaler.HudScale);
        QelUiFactory.CreateCrispQelText3x(_anyNameHint, "Words", 0, 0, 620, 24,
            "Không cần tài khoản: tên và mật khẩu nào cũng được. Mỗi tên có nhân vật riêng.", 13, TextAlign.MiddleCentre,
                LabelColor).TakesHits = false;
    }

    /// <summary>Where the bars leave less room than logo and window need, both become smaller, the logo more so; and so does the list.</summary>
    void FitBetweenBars()
    {
        const float gap = 8, logoHigh = 210, windowHigh = 277, windowMiddle = 102;   // the buttons hang below the window
        const float listHigh = 538, listMiddle = 234.6f;   // with its buttons too
        float half = _root.LocalRect.Size.Y / 2 - EdgeBars.BarHeight - gap, missing = logoHigh + windowHigh + 2 * gap - 2 * half;
        bool isLow = missing > 0;
        float window = isLow ? 1 - 0.4f * missing / windowHigh : 1, logo = isLow ? (2 * half - gap - window * windowHigh) / logoHigh : 1;
        (_smallLogoCg.Rect.Scale, _loginWindow.Scale) = (new(logo), new(window));
        _smallLogoCg.Rect.AnchoredPosition = new(0, isLow ? half - logo * logoHigh / 2 : 168);
        _loginWindow.AnchoredPosition = new(0, isLow ? -half + window * (windowHigh - windowMiddle) : -56);
        float list = MathF.Min(1, 2 * half / listHigh);
        _serverWindow.Scale = new(list);
        _serverWindow.AnchoredPosition = new(0, list < 1 ? half - list * listMiddle : 30);
    }

    TextBlock Label(string name, float y) => QelUiFactory.CreateSharpQelText(_loginWindow, name, 49.64f, y, 102.2f, 30.66f, "", 18,
        TextAlign.MiddleLeft, LabelColor, bold: true);

    void PrefillLogin()
    {
        _anyNameHint.SetActive(QelOnlineClient.ResolveServerOrigin().Length == 0);   // nobody there who would ask
        _idInput.SetSilently(Account.lastLoginId);
        _pwInput.SetSilently(Secrets.Reveal(Account.lastPassword));
        var servers = QelDatabase.Instance.Servers;
        if (servers.Count > 0 && !servers.Contains(Account.selectedServer)) Account.selectedServer = servers[0];
        _pendingServer = _serverValueText.Text = Account.selectedServer;
    }

    void OnConnectClicked()
    {
        if (_authBusy || _flow.IsTransitioning) return;
        string id = _idInput.Value.Trim(), password = _pwInput.Value;
        if (id.Length == 0 || password.Length == 0)
        {
            var missing = id.Length == 0 ? _idInput : _pwInput;
            QelMessageBox.Instance.ShowAlert("Đăng nhập", id.Length == 0 ? "Vui lòng nhập Tên tài khoản." : "Vui lòng nhập Mật khẩu.",
                missing.FocusLine);
            return;
        }
        SetBusy(true);
        QelOnlineClient.Instance.LoginAsync(id, password, (ok, message) =>
        {
            SetBusy(false);
            if (ok) EnterWith(id, password);
            if (!ok) QelMessageBox.Instance.ShowAlert("Đăng nhập thất bại", message, _pwInput.FocusLine);
            else if (QelOnlineClient.Instance.IsLocalMode && QelOnlineClient.ResolveServerOrigin().Length > 0)
                QelMessageBox.Instance.ShowAlert("Thông báo", message, TellOfHeroes);   // who wanted to play with others must know
            else TellOfHeroes();
        });

        static void TellOfHeroes()
        {
            if (QelOnlineClient.Instance.HeroNews.TryDequeue(out string? news)) QelMessageBox.Instance.ShowAlert("Thông báo", news, TellOfHeroes);
        }
    }

    /// <summary>The login waits until the player has answered, also when another message takes the box meanwhile.</summary>
    void PassOnQuestion()
    {
        if (_authBusy && !QelMessageBox.Instance.IsOpen && QelOnlineClient.Instance.Question is { } asked)
            QelMessageBox.Instance.ShowChoice(asked.Title, asked.Words, asked.Yes, asked.No, answer => asked.Answer = answer);
    }

    void SetBusy(bool busy)
    {
        _authBusy = busy;
        _connectBtn.IsInteractive = !busy;
        OnLanguageChangedRefresh(QelLocalization.CurrentLanguageId);   // with the word on the button
    }

    void EnterWith(string id, string password)
    {
        Account.lastLoginId = id;
        Account.lastPassword = Secrets.Protect(password);
        Account.selectedServer = _serverValueText.Text;
        QelSaveProfileStore.SaveLocalOnly();
        CleanupVfx();
        _flow.GoToCharSelect(playIntroSpline: true);
    }

    static void OnExitClicked() =>
        QelMessageBox.Instance.ShowConfirm("Thoát trò chơi", "Bạn có muốn thoát Con Đường Lam Vũ không?", App.Quit);

    void HandleKeys()
    {
        if (_introActive || !_titleLoginGroup.IsActive || Clock.UnscaledNow - _loginShownAtRealtime < KeysSleepFor
            || QelMessageBox.Instance.IsOpen) return;
        if (!UiFocus.InTextField && (_langPopup.IsActive || !_serverWindow.IsActive) && HandleLanguageKeys()) return;
        if (Input.WasPressed(Key.Tab) && _loginWindow.IsActive && !UiFocus.InTextField) _idInput.FocusLine();
        if (Input.WasPressed(Key.Escape) && !UiFocus.InTextField) (_serverWindow.IsActive ? _srvCancelBtn : _exitBtn).Press();
        if (!Input.WasEnterPressed) return;
        if (_serverWindow.IsActive) OnConfirmServerSelect();
        else if (_loginWindow.IsActive) OnConnectClicked();
    }
}
