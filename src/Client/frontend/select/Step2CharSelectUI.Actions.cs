/*
 * Builds the action bar and the hint of the character selection and keeps them in step with the
 * chosen character. RefreshButtons works everything out anew from Selected, the podiums, the
 * camera and IsAsking, so whatever changes one of these has to call it again. The click handlers
 * hand over to _flow, move the camera or open a question.
 */
namespace Client;

// The buttons at the bottom: into the world, delete, restore, back.
public sealed partial class Step2CharSelectUI
{
    Button _startBtn = null!, _createBtn = null!, _deleteBtn = null!, _restoreBtn = null!, _backBtn = null!;

    TextBlock _choiceHint = null!;

    void BuildActionBar()
    {
        var place = UiNode.Hang(_charSelectUi, "ChoiceHint", new(0.5f, 0), new(0, 86), new(420, 24), new(0.5f));
        QelScreenScaler.ScaleHudWidget(place, QelScreenScaler.HudScale);
        _choiceHint = QelUiFactory.CreateCrispQelText3x(place, "Words", 0, 0, 420, 24, "", 13, TextAlign.MiddleCentre, new(0.95f, 0.86f, 0.6f));
        _choiceHint.TakesHits = false;
        var bar = UiNode.Hang(_charSelectUi, "ActionBar", new(1, 0), new(-24, 86), new(360, 48), new(1, 0.5f));
        QelScreenScaler.ScaleHudWidget(bar, QelScreenScaler.HudScale);
        // Each button is 92 wide and the places lie 104 apart, which leaves gaps of 12 and ends at
        // 268 + 92 = 360, the width of the bar.
        _startBtn = ActionButton(bar, "BtnStart", 60, "UIO_SELCHAR_CTL_START", "Vào game", OnStartClicked);
        _createBtn = ActionButton(bar, "BtnCreate", 164, "UIO_COMMON_CTL_CREATE", "Tạo mới", OnCreateClicked);
        _deleteBtn = ActionButton(bar, "BtnDelete", 164, "UIO_SELCHAR_CTL_DELETE", "Xóa", OnDeleteClicked);
        _restoreBtn = ActionButton(bar, "BtnRestore", 164, "UIO_STT_CHAR_RECOVERY", "Khôi phục", OnRestoreClicked);
        _backBtn = ActionButton(bar, "BtnBack", 268, "UIO_COMMON_CTL_CANCEL", "Quay lại", OnBackClicked);
    }

    static Button ActionButton(UiNode bar, string name, float x, string key, string vietnamese, Action onClick) =>
        QelUiFactory.CreateCrispQelButton3x(bar, name, x, 4, 92, 40, FrontEnd.Picture(FrontEnd.EuropeButton, FrontEnd.Button),
            FrontEnd.Text(key, vietnamese), onClick, 12, bold: true);

    /// <summary>Create, delete and restore share one place: at most one of them fits the moment.</summary>
    void RefreshButtons()
    {
        // A moving camera or an open question locks the buttons and the plates, but which buttons
        // are visible depends on the choice alone.
        bool isFree = !_flow.CameraCtrl.IsCameraBusy && !IsAsking, isChosen = Selected != null,
            leaves = Selected is { Character.IsPendingDelete: true };
        _infoWindow.SetActive(isChosen);
        _remainWindow.SetActive(leaves);
        if (Selected is { } podium) ShowInfo(podium.Character);
        Show(_startBtn, isChosen && !leaves, isFree);
        Show(_deleteBtn, isChosen && !leaves, isFree);
        Show(_restoreBtn, leaves, isFree);
        _choiceHint.Text = isChosen || !isFree ? "" : _podiums.Count > 0 ? "Nhấn vào một nhân vật để chọn"
            : "Bạn chưa có nhân vật nào: hãy bấm Tạo mới";
        // At MostCharacters the button stays visible and merely cannot be pressed.
        Show(_createBtn, !isChosen, isFree && _podiums.Count < MostCharacters);
        Show(_backBtn, true, isFree);
        foreach (var one in _podiums) one.Plate.Need<Button>().IsInteractive = isFree;
    }

    static void Show(Button button, bool isShown, bool isUsable)
    {
        button.Node.SetActive(isShown);
        button.IsInteractive = isUsable;
    }

    void OnStartClicked()
    {
        if (Selected is not { Character: var character } || _flow.IsTransitioning) return;
        // The start button is hidden for a character who waits for deletion; the check here holds
        // even if the handler is reached another way.
        if (character.IsPendingDelete)
        {
            QelMessageBox.Instance.ShowAlert("Không thể vào game", "Nhân vật này đang trong thời gian chờ xóa.");
            return;
        }
        _flow.GoToLoadingToWorld(character);
        _startBtn.IsInteractive = false;
    }

    /// <summary>
    /// Goes back one level at a time: a choice is dropped first, and only without one does the
    /// screen leave for the login.
    /// </summary>
    void OnBackClicked()
    {
        var camera = _flow.CameraCtrl;
        if (Selected == null)
        {
            // Hidden before the flight so that nothing on it can be clicked; the login follows
            // when the flight has ended.
            _charSelectUi.SetActive(false);
            camera.PlaySpline(Arrival, true, _flow.GoBackToLogin);
            return;
        }
        QelAudioManager.Instance.PlayUiClose();
        _selectedIndex = -1;
        RefreshPodiumLabels();
        foreach (var podium in _podiums) podium.Label.Color = new(0.85f, 0.85f, 0.85f, 0.9f);
        // The refresh handed to the camera unlocks the buttons on arrival, while the one below
        // swaps them at once for the lost choice.
        camera.LerpToQelTarget(Overview.worldPos, Overview.pitchRad, Overview.yawRad, 0, Overview.boomDist, Overview.fovDeg, 2, RefreshButtons);
        RefreshButtons();
    }

    /// <summary>Whoever leads here hides the screen in the dark; only then the stage may go.</summary>
    protected override void Disabled() => ClearStage();
}
