/*
 * Runs the screen on which a character is chosen, from its building to its input in each frame.
 * Initialize must come first, since the rest reaches camera and flow through _flow;
 * EnterCharSelect then starts each visit. The canvas is built once and kept, while the stage with
 * its characters is built anew at every visit. Tick gives input either to the race selection or to
 * the row of characters, as _inRaceSelect says, and LateTick fits names and fading to the camera.
 */
namespace Client;

/// <summary>
/// The characters of a server on a shore, up to four. From here the player enters the world, deletes and restores, or goes to make a new one
/// before the two idols of the races.
/// </summary>
public sealed partial class Step2CharSelectUI : Component
{
    internal const int MostCharacters = 4;
    const float FieldOfView = 60;

    /// <summary>
    /// Must stand above Arrival: static fields are set in the order of the text, and Arrival takes
    /// its last frame from this one.
    /// </summary>
    static readonly QelCameraKeyframe Overview = View(2, new(60, -15, 660), 0.1f, 3);
    static readonly QelCameraKeyframe[] Arrival = [View(0, new(60, -15, 700), 0.1f, 3), Overview];

    QelGameFlowManager _flow = null!;
    UiNode _charSelectUi = null!;
    UiNode _root = null!, _raceSelectUi = null!;
    bool _inRaceSelect;

    static QelCameraKeyframe View(float time, Vector3 target, float pitch, float yaw) => new(time, target, pitch, yaw, 0, FieldOfView, 30);

    public void Initialize(QelGameFlowManager flow)
    {
        _flow = flow;
        Node.SetActive(false);
    }

    void EnsureUiBuilt()
    {
        // This layer doubles as the mark that the canvas is built. It has to be made before the
        // info window, which hangs in it.
        if (_charSelectUi) return;
        _root = QelScreenScaler.CreateFullCanvas("Step2_CharSelectCanvas", 25, Node);
        EdgeBars.Create(_root, "TopBar", true, "interface/outer/blackbar_up_europe.ddj", "interface/outer/blackbar_up.ddj");
        EdgeBars.Create(_root, "BottomBar", false, "interface/outer/blackbar_down_europe.ddj", "interface/outer/blackbar_down.ddj");
        _charSelectUi = UiNode.Fill(_root, "CharSelectUI");
        BuildTitle(_charSelectUi, "TitleCharSelect", 368, "interface/outer/text-characterselect", "Chọn nhân vật");
        BuildInfoWindow();
        BuildRemainWindow();
        BuildActionBar();
        BuildDeleteModal();
        BuildRenameModal();
        BuildRaceLayer();
    }

    static void BuildTitle(UiNode layer, string name, float width, string picture, string words)
    {
        var title = QelScreenScaler.CreatePanel(layer, name, 47, 104, width, 36);
        title.Add<CarvedHeading>().Show(picture, words);
        QelScreenScaler.ScaleHudWidget(title, QelScreenScaler.HudTitleScale);
    }

    public void EnterCharSelect(bool playArrival)
    {
        // The node must be active before the stage is built, since
        // StartBackgroundPrewarmForCharacter does nothing on an inactive one.
        Node.SetActive(true);
        EnsureUiBuilt();
        _inRaceSelect = _hasLooked = false;
        _flow.ActivateMapCluster("outer_west", QelFlowState.CharSelect);
        QelAudioManager.Instance.PlayBgm("maintheme_cut.ogg", 0.8f);
        QelAudioManager.Instance.PlayAmbientProfile("sea_wave1.wav", 0.11f, ["day_bird02.wav", "day_bird03.wav"]);
        SpawnOuterStagePropsAndPodiums();
        _raceSelectUi.SetActive(false);
        _deleteModal.SetActive(false);
        _renameModal.SetActive(false);
        _charSelectUi.SetActive(true);
        var camera = _flow.CameraCtrl;
        if (playArrival) camera.PlaySpline(Arrival, false, RefreshButtons);
        else camera.SetImmediateQelTarget(Overview.worldPos, Overview.pitchRad, Overview.yawRad, 0, Overview.boomDist, Overview.fovDeg);
        RefreshButtons();
    }

    protected override void Tick()
    {
        if (_inRaceSelect)
        {
            FitCards();
            HandleRaceTaps();
            HandleRaceKeys();
        }
        else if (!ShowRemainingTime())
        {
            AskForOtherName();
            HandlePodiumTaps();
            HandleKeys();
        }
    }

    protected override void LateTick()
    {
        // Set before the plates and the fading, which both project places through this camera.
        // GiveWay runs in the race selection too, because the way to the idols leads through the
        // row.
        _flow.CameraCtrl.Cam.FieldOfView = EdgeBars.Widen(FieldOfView);
        if (!_inRaceSelect) PlacePlates();
        GiveWay();
    }

    /// <summary>
    /// What the player just pressed on the stage, not on the screen before it. The shapes are made for thick fingers and overlap: whose middle is
    /// nearest to the press is meant.
    /// </summary>
    Node? TappedOnStage()
    {
        if (UiEvents.IsPointerOverUi || _flow.CameraCtrl.IsCameraBusy || _flow.IsTransitioning || !FrontEnd.PressedAnywhere(out var at)) return null;
        var (origin, direction) = _flow.CameraCtrl.Cam.ScreenRay(at);
        Span<Hit> hits = new Hit[8];
        int count = Physics.Ray(origin, direction, 500, hits);
        Node? meant = null;
        float nearest = float.PositiveInfinity;
        foreach (ref readonly var hit in hits[..count])
        {
            if (hit.Collider.Shape == ColliderShape.Mesh) break;   // the rest lies behind the scenery
            // The cross product with a direction of length 1 gives the distance of the middle from
            // the ray: from (0, 0, 0) along (0, 0, 1), a middle at (3, 4, 50) gives (4, -3, 0), so
            // 5. How far off the character stands does not count.
            float distance = Vector3.Cross(hit.Collider.Node.PointToWorld(hit.Collider.Centre) - origin, direction).Length();
            if (distance < nearest) (meant, nearest) = (hit.Collider.Node, distance);
        }
        return meant;
    }
}
