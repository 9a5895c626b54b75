/*
 * Keeps which character is chosen on the shore and makes labels, camera, loading and buttons
 * follow that choice. In a frame where the row takes input, Tick calls HandlePodiumTaps and then
 * HandleKeys, and both choose through SelectPodium. The choice is an index into _podiums, so it
 * holds only until ClearStage empties that list and sets it back to -1. BuildInfoWindow must have
 * run before ShowInfo, which writes into the widgets made there.
 */
namespace Client;

// Who is chosen, and the window that tells about them.
public sealed partial class Step2CharSelectUI
{
    const float LookAtStanding = 10.2f, LookAtKneeling = 5.8f, CloseBy = 23.5f;

    int _selectedIndex = -1;

    /// <summary>A hero has been chosen since the screen opened. Before that, Enter chooses one: hardly anybody comes to make another.</summary>
    bool _hasLooked;
    UiNode _infoWindow = null!;
    Image _hpFill = null!, _mpFill = null!;
    TextBlock _infoNameText = null!, _expText = null!, _spText = null!, _levelText = null!;
    Handle? _bgPrewarmCo;
    /// <summary>
    /// ClearStage leaves this key alone, so building the stage again for the same race and city
    /// does not load again.
    /// </summary>
    string _lastPrewarmedKey = "";

    /// <summary>
    /// Checks the range at each reading, so an index of -1 or an emptied list gives null instead of
    /// an exception.
    /// </summary>
    Podium? Selected => _selectedIndex >= 0 && _selectedIndex < _podiums.Count ? _podiums[_selectedIndex] : null;

    void BuildInfoWindow()
    {
        _infoWindow = UiNode.Hang(_charSelectUi, "InfoWindow", Vector2.One, new(-61.32f, -212), new(228, 140));
        FrontEnd.Show(_infoWindow, FrontEnd.Picture("interface/outer/info_europe.ddj", "interface/outer/info.ddj"), new(0.1f, 0.08f, 0.07f, 0.88f));
        QelScreenScaler.ScaleHudWidget(_infoWindow, QelScreenScaler.HudScale);
        _infoNameText = QelUiFactory.CreateCrispQelText3x(_infoWindow, "CharName", 20, 23, 188, 20, "", 13, TextAlign.MiddleCentre,
            new(1, 0.93f, 0.68f), bold: true, effectColor: new(0, 0, 0, 0.95f), effectDist: new(1.4f, -1.4f));
        _infoNameText.Node.Add<QelSkipLocalizationTag>();
        _hpFill = Gauge(_infoWindow, "HpGauge", 46, 50, 136, "interface/outer/hp.ddj", new(0.8f, 0.16f, 0.1f));
        _mpFill = Gauge(_infoWindow, "MpGauge", 46, 62, 136, "interface/outer/mp.ddj", new(0.16f, 0.36f, 0.85f));
        Color label = new(0.95f, 0.86f, 0.6f);
        Info("LblExp", 28, 79, 32, FrontEnd.Text("UIO_CHARINFO_STT_EXP", "KN"), 11, label);
        _expText = Info("ValExp", 60, 79, 56, "0%", 11, Color.White);
        Info("LblSp", 118, 79, 32, FrontEnd.Text("UIO_CHARINFO_STT_SP", "Điểm"), 11, label);
        _spText = Info("ValSp", 150, 79, 60, "0", 11, Color.White);
        Info("LblLv", 66, 101, 52, FrontEnd.Text("UIO_CHARINFO_STT_LEVEL", "Cấp độ"), 12, label);
        _levelText = Info("ValLv", 120, 101, 54, "1", 12, new(1, 0.91f, 0.48f));
    }

    TextBlock Info(string name, float x, float y, float w, string words, float size, Color color)
    {
        var text = QelUiFactory.CreateCrispQelText3x(_infoWindow, name, x, y, w, 16, words, size, TextAlign.MiddleLeft, color);
        text.Wraps = false;
        return text;
    }

    static Image Gauge(UiNode parent, string name, float x, float y, float w, string picture, Color otherwise)
    {
        var fill = FrontEnd.Show(QelScreenScaler.CreatePanel(parent, name, x, y, w, 8), FrontEnd.Picture(picture), otherwise, takesHits: false);
        fill.Kind = ImageKind.FilledFromLeft;
        return fill;
    }

    void HandlePodiumTaps()
    {
        var tapped = IsAsking || QelMessageBox.Instance.IsOpen ? null : TappedOnStage();
        int index = tapped ? _podiums.FindIndex(podium => tapped.IsWithin(podium.Go)) : -1;
        if (index < 0) return;
        QelAudioManager.Instance.PlayUiClick();
        SelectPodium(index, zoomCamera: true);
    }

    /// <summary>The arrows choose a character as a click on it does.</summary>
    void HandleKeys()
    {
        // The last check leaves out the frame noted in _renamedInFrame, so that a key pressed in
        // it is not used a second time here.
        if (_flow.IsTransitioning || _flow.CameraCtrl.IsCameraBusy || UiFocus.InTextField || _renamedInFrame == Clock.Frame) return;
        if (_deleteModal.IsActive)
        {
            FrontEnd.PressByKeys(_deleteModalYes, _deleteModalNo);
            return;
        }
        if (_renameModal.IsActive)
        {
            FrontEnd.PressByKeys(_renameYes, _renameNo);
            return;
        }
        int step = FrontEnd.ArrowStep(Key.LeftArrow, Key.RightArrow);
        // From -1 a step of 1 leads to index 0, the first character. The left arrow gets there
        // too, as -2 is clamped to 0.
        if (!_hasLooked && _podiums.Count > 0 && Input.WasEnterPressed) step = 1;
        // An empty row must end in this branch: the clamp below would get -1 as its upper limit
        // and throw. At the end of a row of four, 3 + 1 is clamped back to 3, so neither sound nor
        // flight starts.
        if (step == 0 || _podiums.Count == 0 || QelMessageBox.Instance.IsOpen)
            FrontEnd.PressByKeys(Selected == null ? _createBtn : _startBtn, _backBtn);
        else if (Math.Clamp(_selectedIndex + step, 0, _podiums.Count - 1) is var next && next != _selectedIndex)
        {
            QelAudioManager.Instance.PlayUiClick();
            SelectPodium(next, zoomCamera: true);
        }
    }

    /// <summary>
    /// Any index outside the row clears the choice. The index is set first because the labels,
    /// Selected and ZoomTo all read it.
    /// </summary>
    void SelectPodium(int index, bool zoomCamera)
    {
        _selectedIndex = index >= 0 && index < _podiums.Count ? index : -1;
        _hasLooked |= _selectedIndex >= 0;
        RefreshPodiumLabels();
        if (Selected is { } podium)
        {
            if (zoomCamera) ZoomTo(podium, 1);
            StartBackgroundPrewarmForCharacter(podium.Character);
        }
        RefreshButtons();
    }

    /// <summary>
    /// Turns by the slot of _selectedIndex, not of the podium given, so that podium must already be
    /// the chosen one.
    /// </summary>
    void ZoomTo(Podium podium, float seconds)
    {
        var target = podium.Go.Position + new Vector3(1.5f, podium.Character.IsPendingDelete ? LookAtKneeling : LookAtStanding, 1.5f);
        // With four characters the first has slot 0.125 and a yaw of 3.21875 + 0.3925 = 3.61125,
        // the last has slot 0.875 and 3.72375.
        float yaw = Scalar.Lerp(3.2f, 3.35f, SlotOf(_selectedIndex, _podiums.Count)) + 0.3925f;
        _flow.CameraCtrl.LerpToQelTarget(target, 0.08f, yaw, 0, CloseBy, FieldOfView, seconds, RefreshButtons);
    }

    void RefreshPodiumLabels()
    {
        for (int i = 0; i < _podiums.Count; i++)
        {
            var podium = _podiums[i];
            bool isSelected = i == _selectedIndex, leaves = podium.Character.IsPendingDelete;
            podium.Ring.SetActive(isSelected);
            podium.Label.Text = PlayerText.Clean(podium.Character.characterName)
                + (leaves ? " " + QelLocalization.TranslateUiText("[Đang xóa]") : "");
            // Measured after the text is set, or the plate would keep the width of the former
            // words.
            podium.Plate.Size = new(podium.Label.PreferredWidth * podium.Label.Rect.Scale.X, PlateHeight);
            podium.Label.Color = (isSelected, leaves) switch
            {
                (true, false) => new(1, 0.92f, 0.48f),
                (true, true) => new(1, 0.62f, 0.46f),
                (false, false) => new(0.9f, 0.9f, 0.9f, 0.94f),
                (false, true) => new(0.95f, 0.46f, 0.4f, 0.92f),
            };
        }
    }

    void ShowInfo(QelSavedCharacter character)
    {
        _infoNameText.Text = PlayerText.Clean(character.characterName);
        // A maximum of zero or less shows a full gauge instead of dividing by it.
        _hpFill.Fill = character.maxHp > 0 ? Math.Clamp(character.hp / character.maxHp, 0, 1) : 1;
        _mpFill.Fill = character.maxMp > 0 ? Math.Clamp(character.mp / character.maxMp, 0, 1) : 1;
        _expText.Text = QelWorldHudUI.LevelProgress(character);
        _spText.Text = character.sp.ToString();
        _levelText.Text = character.level.ToString();
    }

    /// <summary>While the player still looks at a character, what their city needs is opened.</summary>
    void StartBackgroundPrewarmForCharacter(QelSavedCharacter character)
    {
        string key = $"{character.race}_{character.cityId}";
        // An inactive screen returns before the key is noted, so a later call can still start the
        // loading.
        if (!Node.IsActive || key == _lastPrewarmedKey) return;
        _lastPrewarmedKey = key;
        // One loading routine runs at a time. Since just the last key is kept, going from one city
        // to another and back starts the first again.
        _bgPrewarmCo?.Stop();
        _bgPrewarmCo = Routines.Start(this, Prewarm(character));
    }

    static IEnumerator<Wait> Prewarm(QelSavedCharacter character)
    {
        var world = QelWorldDatabase.Instance;
        for (int step = 0; step < 3; step++)
        {
            world.PreloadSection(step);
            yield return Wait.Frame;
        }
        var city = world.GetCity(character.cityId) ?? world.GetStarterCity(character.race);
        // The pattern fails for no city as well as for a null or empty cluster, and then the race
        // decides.
        string cluster = city is { cluster.Length: > 0 } ? city.cluster
            : Races.IsEuropean(character.race) ? "constantinople_world" : "jangan_world";
        var catalog = QelDatabase.Instance.Catalog;
        yield return Wait.For(catalog.PrewarmMapClusterAsync(cluster));
        yield return Wait.For(catalog.PreloadBundlesAsync([.. WorldBundles.For(character.race, city)]));
    }
}
