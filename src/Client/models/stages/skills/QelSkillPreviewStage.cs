namespace Client;

/// <summary>
/// An arena far from the world, in which a skill is shown again and again: on training monsters, or on friends when it helps. It has a camera,
/// lamps and a layer of its own, and costs nothing while its window is closed.
/// </summary>
public sealed partial class QelSkillPreviewStage : Component
{
    public const int PreviewLayer = 30;
    const float LongestStep = 0.04f;   // a slow frame does not throw the camera

    QelSkillDef? _currentSkill;
    UiNode? _boundWindow;
    Handle? _simCo;
    bool _visible;

    public Texture PreviewTexture
    {
        get
        {
            EnsureStage();
            return _rt;
        }
    }

    /// <summary>The stage ends with the window, however that closes.</summary>
    public void BindWindow(UiNode window) => _boundWindow = window;

    public void SetVisible(bool visible)
    {
        _snapCameraNext |= visible && !_visible;   // its window says so again with every change
        _visible = visible;
        if (visible)
        {
            EnsureStage();
            _stageRoot.SetActive(true);
            if (_currentSkill != null && _simCo is not { IsRunning: true }) RestartSimulation();
        }
        else if (_stageRoot)
        {
            StopSimulationAndClearVfx();
            _stageRoot.SetActive(false);
        }
    }

    /// <param name="ch">Who uses it; without one it is somebody of the skill's race.</param>
    public void ShowSkill(QelSavedCharacter? ch, QelSkillDef? sk)
    {
        if (sk == null) return;
        EnsureStage();
        bool isSame = _currentSkill?.id == sk.id;
        _currentSkill = sk;
        SetupCasterForSkill(ch, sk);
        if (!_visible || isSame && _simCo is { IsRunning: true }) return;
        _snapCameraNext = !isSame;
        RestartSimulation();
    }

    public void ReplayNow()
    {
        if (_visible && _currentSkill != null) RestartSimulation();
    }

    protected override void Tick()
    {
        if (!_visible) return;
        if (_boundWindow && !_boundWindow.IsActive)
        {
            SetVisible(false);
            return;
        }
        float seconds = MathF.Min(Clock.Delta, LongestStep);
        MoveCamera(seconds);
        MoveDummies(seconds);
        MoveLabels(seconds);
    }

    protected override void Destroyed()
    {
        if (_stageRoot) StopSimulationAndClearVfx();
        Destroy(_stageRoot);
        Destroy(_rt);
    }
}
