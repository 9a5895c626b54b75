/*
 * Takes the player from the character list to the two idols and on to character creation.
 * OnCreateClicked flies the camera along ToTheIdols and shows the cards on arrival; a card, an
 * idol or an arrow key then leads to OnPickRace, while the back button flies the same path in
 * reverse. The layers stay hidden during flights, so their buttons work only at either end. A
 * lizard crawls in and runs off alongside, with one routine at a time in _lizardCo.
 */
namespace Client;

// The two idols: who makes a new character chooses a race by its card or by its idol.
public sealed partial class Step2CharSelectUI
{
    /// <summary>
    /// Shared by the end of ToTheIdols and the short flight in OnPickRace, so the camera moves on
    /// to an idol without turning.
    /// </summary>
    const float IdolPitch = 0.62f, IdolYaw = 2.53f;

    /// <summary>
    /// The first value of each view is its time, so the flight takes five seconds. OnPickRace
    /// starts from the last view, which therefore has to remain the resting place before the idols.
    /// </summary>
    static readonly QelCameraKeyframe[] ToTheIdols =
    [
        View(0, new(60, -15, 660), 0.1f, 3), View(1.6666666f, new(100, -15, 625), -0.1f, 2.2f), View(3.3333333f, new(150, -10, 642), -0.01f, 1.8f),
        View(5, new(165.2f, -33.9f, 640.3f), IdolPitch, IdolYaw),
    ];

    /// <summary>
    /// Divided by the title scale because FitCards multiplies by the scale again: at full scale
    /// each card stands 335 from the middle.
    /// </summary>
    const float CardWidth = 440, CardAside = 335 / QelScreenScaler.HudTitleScale;   // from the middle, in the cards' own units

    Button _chinaCard = null!, _europeCard = null!, _raceBackBtn = null!;
    Handle? _lizardCo;

    void BuildRaceLayer()
    {
        _raceSelectUi = UiNode.Fill(_root, "RaceSelectUI");
        BuildTitle(_raceSelectUi, "TitleRaceSelect", 292, "interface/outer/text-region", "Chọn chủng tộc");
        _europeCard = CreateRaceCard("EuropeCard", 250, "europe", FrontEnd.Text("UIO_NEWCHAR_CTL_EUROPEAN", "Châu Âu"),
            FrontEnd.Text("UIO_NEWCHAR_CTL_EUROPEAN_TT", "Chủng tộc Châu Âu chuyên biệt theo vai trò tổ đội và ma pháp."), QelRace.Europe);
        _chinaCard = CreateRaceCard("ChinaCard", 318, "china", FrontEnd.Text("UIO_NEWCHAR_CTL_CHINESE", "Trung Hoa"),
            FrontEnd.Text("UIO_NEWCHAR_CTL_CHINESE_TT", "Chủng tộc Trung Hoa mạnh về võ học độc lập và nội công thâm hậu."), QelRace.China);
        var holder = UiNode.Hang(_raceSelectUi, "RaceBackHolder", new(1, 0), new(-24, 86), new(110, 48), new(1, 0.5f));
        QelScreenScaler.ScaleHudWidget(holder, QelScreenScaler.HudScale);
        _raceBackBtn = ActionButton(holder, "BtnRaceBack", 18, "UIO_COMMON_CTL_CANCEL", "Quay lại", OnBackToCharSelectClicked);
        _raceSelectUi.SetActive(false);
    }

    void FitCards()
    {
        // The pair reaches half a card beyond each card's centre, so it needs CardWidth + 2 *
        // CardAside units across.
        float scale = FrontEnd.ScaleToFit(_root, CardWidth + 2 * CardAside, QelScreenScaler.HudTitleScale);
        Place(_europeCard.Rect, -CardAside);
        Place(_chinaCard.Rect, CardAside);

        // The offset shrinks with the card, which keeps the gap between the two in proportion.
        void Place(UiNode card, float x) => (card.Scale, card.AnchoredPosition) = (new(scale), new(x * scale, -155));
    }

    Button CreateRaceCard(string name, float tabX, string picture, string title, string words, QelRace race)
    {
        var card = QelScreenScaler.CreateCenteredPanel(_raceSelectUi, name, CardWidth, 152);
        string path = $"interface/outer/{picture}.ddj";
        FrontEnd.Show(card, FrontEnd.Picture(path), new(0.12f, 0.1f, 0.08f, 0.9f));
        var button = card.Add<Button>();
        button.Tints = ButtonTints.Default with { Highlighted = new(1.15f, 1.12f, 1), Pressed = new(0.85f, 0.85f, 0.85f) };
        QelUiFactory.ApplyButtonSpriteState(button, path);
        button.Clicked += () =>
        {
            QelAudioManager.Instance.PlayUiClick();
            OnPickRace(race);
        };
        card.Add<QelUiHoverSound>();
        var backdrop = QelScreenScaler.CreatePanel(card, "BodyBackdrop", 20, 47, 399, 88);
        // Lies on top of the card, so it must let hits through or the card could not be clicked
        // there.
        FrontEnd.Show(backdrop, null, new(0.02f, 0.02f, 0.025f, 0.78f), takesHits: false);
        var heading = QelUiFactory.CreateCrispQelText3x(card, "Title", tabX, 8, 92, 17, title, 11, TextAlign.MiddleCentre, new(0.08f, 0.04f, 0.01f),
            bold: true, useOutline: false, effectColor: new(1, 0.94f, 0.74f, 0.6f), effectDist: new(1.2f, -1.2f));
        heading.Wraps = false;
        QelUiFactory.CreateCrispQelText3x(card, "Desc", 24, 49, 391, 84, words, 11, TextAlign.UpperLeft, new(0.98f, 0.96f, 0.91f),
            effectDist: new(1.4f, -1.4f));
        return button;
    }

    void OnCreateClicked()
    {
        // RefreshButtons already locks the button at this limit; the check also covers a call that
        // comes another way. The alert names the number 4 in its text, apart from MostCharacters.
        if (_podiums.Count >= MostCharacters)
        {
            QelMessageBox.Instance.ShowAlert("Giới hạn nhân vật", "Đã đạt tối đa 4 nhân vật trên máy chủ này.");
            return;
        }
        _inRaceSelect = true;
        _charSelectUi.SetActive(false);
        _raceSelectUi.SetActive(false);
        _flow.State = QelFlowState.RaceSelect;
        // Runs beside the flight instead of holding it up, to have the map ready sooner.
        Routines.Start(this, QelDatabase.Instance.Catalog.PrewarmMapClusterAsync("create_china"));
        // The cards and the lizard wait for the end of the flight.
        _flow.CameraCtrl.PlaySpline(ToTheIdols, false, () =>
        {
            _raceSelectUi.SetActive(true);
            QelAudioManager.Instance.PlayUiOpen();
            StartLizardCrawlIn();
        });
    }

    void OnBackToCharSelectClicked()
    {
        _raceSelectUi.SetActive(false);
        // Cleared at once, though the character list appears only when the camera is back.
        _inRaceSelect = false;
        StartLizardRunOff();
        _flow.State = QelFlowState.CharSelect;
        _flow.CameraCtrl.PlaySpline(ToTheIdols, true, () =>
        {
            _charSelectUi.SetActive(true);
            // Needed on arrival, because the buttons stay locked as long as the camera is busy.
            RefreshButtons();
            QelAudioManager.Instance.PlayUiOpen();
        });
    }

    void HandleRaceTaps()
    {
        var tapped = TappedOnStage();
        if (!tapped) return;
        // Counts whatever hangs below the idol, so a tap on the figure standing there picks the
        // race as well.
        if (_chinaIdolGo && tapped.IsWithin(_chinaIdolGo)) Pick(QelRace.China);
        else if (_europeIdolGo && tapped.IsWithin(_europeIdolGo)) Pick(QelRace.Europe);

        void Pick(QelRace race)
        {
            QelAudioManager.Instance.PlayUiClick();
            OnPickRace(race);
        }
    }

    /// <summary>The arrow that points at a card picks it.</summary>
    void HandleRaceKeys()
    {
        if (_flow.IsTransitioning || QelMessageBox.Instance.IsOpen) return;
        // Left is Europe because FitCards puts that card on the left. Press takes the same way as
        // a click, and if several keys come in one frame only the first match counts.
        if (Input.WasPressed(Key.LeftArrow)) _europeCard.Press();
        else if (Input.WasPressed(Key.RightArrow)) _chinaCard.Press();
        else if (Input.WasPressed(Key.Escape)) _raceBackBtn.Press();
    }

    void OnPickRace(QelRace race)
    {
        // Ignores a second pick while the flight to the first idol is under way.
        if (_flow.CameraCtrl.IsCameraBusy) return;
        _raceSelectUi.SetActive(false);
        StartLizardRunOff();
        Vector3 idol = race == QelRace.Europe ? new(168.5f, -34.9f, 639.1f) : new(165.8f, -35.1f, 636.7f);
        // The last view of ToTheIdols becomes the start at time 0, so the camera goes on from
        // where it rests, without a jump. Creation begins after this one second.
        _flow.CameraCtrl.PlaySpline([ToTheIdols[^1] with { timeSec = 0 }, View(1, idol, IdolPitch, IdolYaw)], false,
            () => _flow.GoToCharCreate(race));
    }

    void StartLizardCrawlIn() => StartLizard(CoLizardCrawlIn);

    void StartLizardRunOff()
    {
        // A lizard that is not there has nothing to run from, and the check keeps a pointless
        // routine from starting.
        if (_lizardGo && _lizardGo.IsActive) StartLizard(CoLizardRunOff);
    }

    void StartLizard(Func<Node, IEnumerator<Wait>> motion)
    {
        if (!_lizardGo) return;
        // Without the stop, a crawl still under way could put the lizard back to standing while it
        // runs off, or an old run could hide one just called in.
        _lizardCo?.Stop();
        _lizardCo = Routines.Start(this, motion(_lizardGo));
    }

    /// <summary>
    /// Looks the clip up by action number first and by name if that finds none. The clip is null
    /// when the model has no metadata or neither search succeeds, and callers then skip that
    /// motion.
    /// </summary>
    static (ClipPlayer Player, Clip? Clip) Motion(Node lizard, int action, string name)
    {
        var player = lizard.GetOrAdd<ClipPlayer>();
        var notes = lizard.Get<QelModelMetadata>();
        if (!notes) return (player, null);
        var clip = notes.GetActionClip("default", action);
        if (!clip) clip = notes.FindClip(name);
        return (player, clip);
    }

    static IEnumerator<Wait> CoLizardCrawlIn(Node lizard)
    {
        lizard.SetActive(true);
        var (player, crawl) = Motion(lizard, 1, "move");
        if (crawl)
        {
            // Played once, so that the wait for its length ends together with the motion.
            player.StateOf(crawl).Loops = false;
            player.Play(crawl.Name);
            yield return Wait.Seconds(crawl.Length);
        }
        var (_, stand) = Motion(lizard, 0, "stand");
        if (!stand) yield break;
        player.StateOf(stand).Loops = true;
        player.CrossFade(stand.Name, 0.2f);
    }

    static IEnumerator<Wait> CoLizardRunOff(Node lizard)
    {
        var (player, run) = Motion(lizard, 7, "run");
        if (run)
        {
            player.StateOf(run).Loops = false;
            player.CrossFade(run.Name, 0.12f);
            yield return Wait.Seconds(run.Length);
        }
        // Reached even without a run clip; the lizard then vanishes at once.
        lizard.SetActive(false);
    }
}
