namespace Client;

/// <summary>The first screen: logo, flight over the lake, then the title with the login, the choice of a server and of a language.</summary>
public sealed partial class Step1IntroLoginUI : Component
{
    QelGameFlowManager _flow = null!;
    UiNode _root = null!, _titleLoginGroup = null!;
    Group _smallLogoCg = null!;
    Handle? _bgPrewarmCo;

    public void Initialize(QelGameFlowManager flow)
    {
        _flow = flow;
        BuildUi();
        Node.SetActive(false);
    }

    void BuildUi()
    {
        _root = QelScreenScaler.CreateFullCanvas("Step1_IntroLoginCanvas", 20, Node);
        BuildIntro();
        _titleLoginGroup = UiNode.Fill(_root, "TitleLoginGroup");
        var badge = QelScreenScaler.CreatePanel(_titleLoginGroup, "TitleBadge", 47, 104, 243, 48);
        badge.Add<CarvedHeading>().Show("interface/outer/text-connect", "Đăng nhập");
        var logo = QelScreenScaler.CreateCenteredPanel(_titleLoginGroup, "SmallLogo", 619.76f, 209.84f);
        logo.AnchoredPosition = new(0, 168);
        ShowLogo(logo, FrontEnd.Picture("interface/outer/logo.ddj"));
        _smallLogoCg = logo.Add<Group>();
        BuildLoginWindow();
        BuildTz4LanguageSelector();
        BuildOfficialWebsiteButton();
        BuildServerWindow();
        QelLocalization.OnLanguageChanged += OnLanguageChangedRefresh;
        OnLanguageChangedRefresh(QelLocalization.CurrentLanguageId);
    }

    protected override void Destroyed() => QelLocalization.OnLanguageChanged -= OnLanguageChangedRefresh;

    /// <summary>For who comes back from the characters: everything looks as it does at the end of the flight.</summary>
    public void EnterLoginDirectly()
    {
        Node.SetActive(true);
        EndIntro();
        ShowLoginUi();
        SpawnAllRocSmokesImmediately();
    }

    void ShowLoginUi()
    {
        _loginShownAtRealtime = Clock.UnscaledNow;
        _flow.ActivateMapCluster("roc_intro", QelFlowState.TitleLogin);
        PlayNightSounds(0.8f);
        var view = IntroScript.TitleView;
        _flow.CameraCtrl.SetImmediateQelTarget(view.worldPos, view.pitchRad, view.yawRad, view.rollRad, view.boomDist, view.fovDeg);
        _titleLoginGroup.SetActive(true);
        ShowWindow(servers: false);
        PrefillLogin();
        _smallLogoCg.Alpha = 1;
        _bgPrewarmCo?.Stop();
        _bgPrewarmCo = Routines.Start(this, PrewarmNextScreensQuietly());
    }

    /// <summary>The login with its logo, or the list of servers in their place.</summary>
    void ShowWindow(bool servers)
    {
        _loginWindow.SetActive(!servers);
        _smallLogoCg.Node.SetActive(!servers);
        _serverWindow.SetActive(servers);
    }

    protected override void Tick()
    {
        FitBetweenBars();
        PassOnQuestion();
        HandleKeys();
    }
}
