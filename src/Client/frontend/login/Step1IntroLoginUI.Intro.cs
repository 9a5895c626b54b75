namespace Client;

// The logo on black, then the flight with the big logo over it. One press skips both.
public sealed partial class Step1IntroLoginUI
{
    const float PreLogoSeconds = 1.5f, LogoFade = 3, LogoLeavesAt = 39.5f, SmokeSize = 0.24f;

    UiNode _preLogoGroup = null!, _introBarsGroup = null!;
    Group _bigLogoCg = null!;
    TextBlock _skipHintText = null!;
    readonly List<Node> _spawnedVfx = [];
    int _spawnedVfxCount;
    Handle? _introRoutine, _vfxRoutine;
    bool _introActive;

    void BuildIntro()
    {
        _preLogoGroup = UiNode.Fill(_root, "PreLogoGroup");
        _preLogoGroup.Add<Image>().Color = Color.Black;
        var splash = FrontEnd.Picture("interface/outer/pre_logo.ddj", "interface/outer/logo-big.ddj");
        bool isWide = splash?.Rect.Z > 1000, isHigh = splash?.Rect.W > 600;
        var card = QelScreenScaler.CreateCenteredPanel(_preLogoGroup, "PreLogoSplash", isWide ? 1600 : 896, isHigh ? 1200 : 300);
        ShowLogo(card, splash);

        _introBarsGroup = UiNode.Fill(_root, "LetterboxBars");
        EdgeBars.Create(_introBarsGroup, "TopBar", true, "interface/outer/blackbar_up_18_europe.ddj", "interface/outer/blackbar_up_18.ddj");
        EdgeBars.Create(_introBarsGroup, "BottomBar", false, "interface/outer/blackbar_down_copyright_europe.ddj",
            "interface/outer/blackbar_down_copyright.ddj");
        var logo = QelScreenScaler.CreateCenteredPanel(_introBarsGroup, "BigLogo", 967.68f, 324);
        logo.AnchoredPosition = new(0, 10);
        ShowLogo(logo, FrontEnd.Picture("interface/outer/logo-big.ddj"));
        _bigLogoCg = logo.Add<Group>();
        _bigLogoCg.Alpha = 0;

        var hint = UiNode.Hang(_introBarsGroup, "SkipHint", new(0.5f, 0), new(0, 192), new(720, 36));
        _skipHintText = QelUiFactory.AddTextComponent(hint, SkipText, 18, TextAlign.MiddleCentre, new(0.95f, 0.9f, 0.78f, 0.88f));
    }

    /// <summary>The game's name, and over it what it means in the player's language.</summary>
    static void ShowLogo(UiNode node, Sprite? picture)
    {
        FrontEnd.Show(node, picture, default, keepsAspect: true, takesHits: false);
        var line = UiNode.Hang(node, "Line", new(0.475f, 0.81f), default, node.Size * new Vector2(0.5f, 0.11f), pivot: new(0.5f));
        line.Add<CarvedHeading>().Show("interface/outer/logo-line", "Trên Con Đường Lam Vũ", TextAlign.MiddleCentre);
    }

    public void EnterPreLogoAndIntro()
    {
        Node.SetActive(true);
        CleanupVfx();
        _vfxRoutine?.Stop();
        _introRoutine?.Stop();
        _introRoutine = Routines.Start(this, RunPreLogoAndRocRoutine());
    }

    static void PlayNightSounds(float crossfadeSec)
    {
        QelAudioManager.Instance.PlayBgm("roc_bgm_total.ogg", crossfadeSec);
        QelAudioManager.Instance.PlayAmbientProfile("night_wind.wav", 0.13f, ["night_bird03.wav", "night_bird04.wav"]);
    }

    IEnumerator<Wait> RunPreLogoAndRocRoutine()
    {
        _introActive = false;
        _preLogoGroup.SetActive(true);
        _introBarsGroup.SetActive(false);
        _titleLoginGroup.SetActive(false);
        _bigLogoCg.Alpha = 0;
        _flow.ActivateMapCluster("roc_intro", QelFlowState.IntroRoc);
        PlayNightSounds(0.6f);
        for (float t = Clock.Delta; t < PreLogoSeconds && !IsSkipPressed(); t += Clock.Delta) yield return Wait.Frame;

        _preLogoGroup.SetActive(false);
        _introBarsGroup.SetActive(true);
        _skipHintText.Node.SetActive(true);
        _introActive = true;
        _flow.CameraCtrl.PlaySpline(IntroScript.ParseRocCameraFrames(IntroScript.Load()), false, OnRocSplineFinished);
        _vfxRoutine = Routines.Start(this, RunRocScriptEffects());
        for (float flown = 0; _introActive && _flow.CameraCtrl.IsSplinePlaying;)
        {
            flown += Clock.Delta;
            _bigLogoCg.Alpha = Math.Clamp(flown >= LogoLeavesAt ? 1 - (flown - LogoLeavesAt) / LogoFade : flown / LogoFade, 0, 1);
            if (IsSkipPressed()) _flow.CameraCtrl.SkipSplineToEnd();
            else yield return Wait.Frame;
        }

        EndIntro(keepsRoutine: true);
        SpawnAllRocSmokesImmediately();
        ShowLoginUi();
        QelAudioManager.Instance.PlayUiOpen();
        for (float f = Clock.Delta; f < 0.5f; f += Clock.Delta)
        {
            _smallLogoCg.Alpha = Math.Clamp(2 * f, 0, 1);
            yield return Wait.Frame;
        }
        _smallLogoCg.Alpha = 1;
    }

    void OnRocSplineFinished() => _introActive = false;

    /// <summary>Only the bars of the intro stay on the title.</summary>
    void EndIntro(bool keepsRoutine = false)
    {
        if (!keepsRoutine)
        {
            CleanupVfx();
            _introRoutine?.Stop();
        }
        _vfxRoutine?.Stop();
        _introActive = false;
        _preLogoGroup.SetActive(false);
        _introBarsGroup.SetActive(true);
        _bigLogoCg.Alpha = 0;
        _skipHintText.Node.SetActive(false);
    }

    static bool IsSkipPressed() => Input.WasPressed(Key.Space) || Input.WasPressed(Key.Enter) || Input.WasPressed(Key.Escape)
        || FrontEnd.PressedAnywhere(out _);

    IEnumerator<Wait> RunRocScriptEffects()
    {
        var events = IntroScript.ParseRocSmokeEvents(IntroScript.Load());
        for (float s = 0; _spawnedVfxCount < events.Count;)
        {
            s += Clock.Delta;
            while (_spawnedVfxCount < events.Count && events[_spawnedVfxCount].Time <= s) SpawnRocSmokeAt(events[_spawnedVfxCount++]);
            yield return Wait.Frame;
        }
    }

    void SpawnAllRocSmokesImmediately()
    {
        var events = IntroScript.ParseRocSmokeEvents(IntroScript.Load());
        while (_spawnedVfxCount < events.Count) SpawnRocSmokeAt(events[_spawnedVfxCount++]);
    }

    void SpawnRocSmokeAt(in IntroScript.Smoke smoke)
    {
        var template = QelDatabase.Instance.Catalog.GetFxPrefab("roc_smoke");
        if (!template) return;
        var node = template.Instantiate(_flow.ActiveMapRoot);
        node.Position = smoke.At;
        node.LocalScale = new(SmokeSize * smoke.Scale);
        _spawnedVfx.Add(node);
    }

    void CleanupVfx()
    {
        foreach (var smoke in _spawnedVfx) Destroy(smoke);
        _spawnedVfx.Clear();
        _spawnedVfxCount = 0;
    }

    /// <summary>While the player types a password, what the next screens need is opened.</summary>
    static IEnumerator<Wait> PrewarmNextScreensQuietly()
    {
        yield return Wait.Real(0.25);
        var catalog = QelDatabase.Instance.Catalog;
        yield return Wait.For(catalog.PrewarmMapClusterAsync("outer_west"));
        yield return Wait.For(catalog.PreloadBundlesAsync(["ui_hud", "models_npcs_cos"]));
    }
}
