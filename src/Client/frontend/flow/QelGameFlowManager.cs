namespace Client;

/// <summary>
/// The spine of the program: makes everything that lives from the start to the end, leads the player from screen to screen and into the world,
/// and keeps what was played when the program is left.
/// </summary>
public sealed partial class QelGameFlowManager : Component
{
    static QelGameFlowManager? _instance;

    /// <summary>What stands on the stages of windows has cameras and lamps of its own.</summary>
    const int PreviewLayers = 1 << Step4CharCreateUI.PreviewLayer | 1 << QelEquipmentPreviewStage.PreviewLayer;

    [AllowNull] QelWorldManager _worldManager;
    [AllowNull] QelWorldHudUI _worldHud;

    /// <summary>Null before the program has started, and in tests of single parts.</summary>
    public static QelGameFlowManager? Instance => _instance ? _instance : null;

    public QelFlowState State
    {
        get;
        internal set
        {
            if (field != value) Log.Info($"[QelFlow] {value}");
            field = value;
        }
    }

    /// <summary>Drives the camera outside the world's play.</summary>
    public QelSplineCamera CameraCtrl { get; private set; } = null!;

    public Light SunLight { get; private set; } = null!;

    /// <summary>Who is being taken into the world, or plays there.</summary>
    public QelSavedCharacter? ActiveCharacter { get; private set; }

    /// <summary>The camera through which the player looks.</summary>
    public static Camera? GetCachedMainCamera() => _instance ? _instance.CameraCtrl.Cam : Camera.Main;

    protected override void Created()
    {
        if (!IsTheOnly(ref _instance)) return;
        double begun = Clock.Live;
        ApplyStableFramePacing(Preferences.Get(VsyncKey, 1) == 1);
        EnsureCoreSingletons();
        EnsureSceneSystems();
        CreateFadeOverlay();
        App.Paused += SaveWhenPaused;
        App.Focused += SaveWhenLeft;
        App.Quitting += SaveForGood;
        Log.Info($"[QelBoot] Core objects after {(Clock.Live - begun) * 1000:F0} ms, {SinceStart:F2}s from the start");
    }

    protected override void Started() => Routines.Start(this, BootWithAutoPatcherCoroutine());

    /// <summary>Seconds since the process began.</summary>
    static double SinceStart => (Clock.LocalNow - System.Diagnostics.Process.GetCurrentProcess().StartTime).TotalSeconds;

    /// <summary>Each is made when it is first asked for: now, not when the player waits for it.</summary>
    static void EnsureCoreSingletons()
    {
        _ = QelDatabase.Instance;
        _ = QelSaveProfileStore.Store;
        _ = QelAudioManager.Instance;
    }

    void EnsureSceneSystems()
    {
        var cam = Camera.Main;
        if (!cam) cam = new Node("Main Camera").Add<Camera>();
        cam.MakeMain();
        cam.IsEnabled = false;   // black until the first scenery stands: the sky alone is bright
        cam.Near = 0.75f;
        cam.LayerMask &= ~PreviewLayers;
        CameraCtrl = cam.Node.GetOrAdd<QelSplineCamera>();
        SunLight = new Node("Directional Light", Node).Add<Light>();
        (SunLight.Shadow, SunLight.ShadowStrength) = (ShadowKind.Soft, 0.62f);
        SunLight.LayerMask &= ~PreviewLayers;
        BuildSkyRig();
    }

    /// <summary>Made when the world is entered for the first time, and kept.</summary>
    void BuildInWorldSystems()
    {
        if (!_worldManager) _worldManager = new Node("QelWorldManager", Node).Add<QelWorldManager>();
        if (_worldHud) return;
        _worldHud = QelWorldHudUI.Create(Node);
        _worldHud.Node.SetActive(false);   // until the world is there
    }
}
