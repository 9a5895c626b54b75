/*
 * Drives the character creation screen from entry to cleanup. EnterCreate resets the choices,
 * switches map and sound to the race, dresses the model and fills the sliders, so it has to follow
 * Initialize, which stores the flow manager and hides the node. While the stage exists, Tick
 * handles keys, turning and the camera, and LateTick frames the model. Hiding the node clears the
 * stage away, and EnterCreate sets it up again.
 */
namespace Client;

/// <summary>A new character: name, sex, body, armour and weapon, seen at once on a model that can be turned.</summary>
public sealed partial class Step4CharCreateUI : Component
{
    QelGameFlowManager _flow = null!;
    QelRace _race;
    QelGender _gender;
    UiNode? _root;

    bool IsEurope => _race == QelRace.Europe;

    public void Initialize(QelGameFlowManager flow)
    {
        _flow = flow;
        Node.SetActive(false);
    }

    public void EnterCreate(QelRace race)
    {
        if (!_root) BuildUi();
        (_race, _gender) = (race, QelGender.Male);
        (_weaponIdx, _figIdx, _heightIdx, _volumeIdx, _armorSlotIdx) = (0, 0, 2, 2, 1);
        _nameInput.SetSilently("");
        Light(null);
        _wCreateModal.SetActive(false);
        SetWaiting(false);
        Node.SetActive(true);
        EnsurePreviewRig();
        // Any race other than Europe gets the Chinese map, state and music.
        _flow.ActivateMapCluster(IsEurope ? "outer_west" : "create_china", IsEurope ? QelFlowState.CreateEurope : QelFlowState.CreateChina);
        QelAudioManager.Instance.PlayBgm(IsEurope ? "easterneurope_town.ogg" : "jangan_town.ogg", 1);
        QelAudioManager.Instance.PlayAmbientProfile("day_wind.wav", 0.12f, ["day_bird02.wav", "day_bird03.wav"]);
        DressForRace();
        SetUpStage();
        _availWeapons = QelDatabase.Instance.GetCreateWeapons((int)race);
        // With no weapons the upper end would be -1, so it is held at 0; five weapons give 0 to 4.
        _weaponSlider.SetRange(0, Math.Max(0, _availWeapons.Count - 1), 0, false);
        _heightSlider.SetValue(2, false);
        _volumeSlider.SetValue(2, false);
        SetGender(QelGender.Male);
        UpdateZoomVisuals();
        UpdateCameraTarget(immediate: true);
    }

    void OnCancelCreateClicked()
    {
        if (_isWaiting || _flow.IsTransitioning) return;
        _flow.GoToCharSelect(playIntroSpline: false);
    }

    protected override void Tick()
    {
        if (!_charStageGo) return;
        HandleKeys();
        TurnModel();
        PanBackground();
        EnsurePreviewRenderTexture();
        MovePreviewCamera();
    }

    protected override void LateTick()
    {
        // Framing waits while the face is zoomed or the camera still travels.
        if (_charStageGo && !_isFaceZoom && !_previewCamLerping) FrameModel();
    }

    /// <summary>The screen is hidden in the dark; the stage is not needed before the next visit.</summary>
    protected override void Disabled() => CleanupStage();
}
