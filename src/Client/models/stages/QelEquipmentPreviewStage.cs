/*
 * Builds the stage on first need and keeps its camera, turntable and visibility in step
 * afterwards. EnsureStage has to come before whatever touches _cam, _asm or _rt; setters such as
 * SetVisible may be called earlier, as they store their value and check _stageRoot. While visible,
 * Tick eases _yawDeg towards _targetYawDeg, which buttons and drags move, and _view towards
 * _wantedView, which Frame sets. What is put on the turntable goes through TakeIn, or the stage's
 * camera does not draw it.
 */
namespace Client;

/// <summary>
/// A turntable far from the world, with a camera and lamps of its own, on which windows show the character or a companion. It stands still and
/// costs nothing while its window is closed.
/// </summary>
public sealed partial class QelEquipmentPreviewStage : Component
{
    public const int PreviewLayer = 29;
    const float HeldTurnSpeed = 135, EaseRate = 14;   // degrees a second; a second
    const float CompanionYaw = 32;

    sealed class Slots
    {
        public int Next;
    }

    Vector2 _size = new(768, 1152);
    Node _stageRoot = null!, _turntableRoot = null!, _charGo = null!;
    Camera _cam = null!;
    RenderTexture _rt = null!;
    QelCharacterAssembler _asm = null!;
    UiNode? _boundWindow;
    /// <summary>
    /// Shared by SyncCharacter and SyncItemMallPreview, so that each notices when the other has
    /// changed the picture; null equals no signature, so the first call builds.
    /// </summary>
    int? _lastSig;
    float _yawDeg, _targetYawDeg;
    bool _visible, _holdLeft, _holdRight;

    public Texture PreviewTexture
    {
        get
        {
            EnsureStage();
            return _rt;
        }
    }

    /// <summary>The size of the picture on the screen; the texture is twice as fine.</summary>
    public void ConfigureViewportSize(int width, int height)
    {
        // Each side is limited on its own: 200 by 700 becomes 400 by 1280.
        var size = Vector2.Clamp(new Vector2(width, height) * 2, new(320), new(1280));
        if (size == _size) return;
        _size = size;
        if (_stageRoot) _rt.Resize((int)size.X, (int)size.Y);
    }

    /// <summary>The stage ends with the window, however that closes.</summary>
    public void BindWindow(UiNode window) => _boundWindow = window;

    public void SetVisible(bool visible)
    {
        _visible = visible;
        // A button held while the window closes may never report its release, and the stage would
        // go on turning when shown again.
        if (!visible) (_holdLeft, _holdRight) = (false, false);
        if (_stageRoot) _stageRoot.SetActive(visible);
    }

    public void SetHoldRotateLeft(bool held) => _holdLeft = held;
    public void SetHoldRotateRight(bool held) => _holdRight = held;

    /// <summary>Turns smoothly.</summary>
    public void NudgeYaw(float deltaDeg) => _targetYawDeg += deltaDeg;

    /// <summary>Turns with the finger.</summary>
    public void DragYaw(float deltaDeg)
    {
        // Target and angle become equal, so Tick has nothing left to ease.
        _targetYawDeg += deltaDeg;
        Turn(_targetYawDeg);
    }

    public void ResetRotation() => _targetYawDeg = IsShowingPet ? CompanionYaw : 0;

    void Turn(float yaw)
    {
        _yawDeg = yaw;
        if (_turntableRoot) _turntableRoot.LocalAngles = new(0, yaw, 0);
    }

    void FaceWith(float yaw)
    {
        _targetYawDeg = yaw;
        Turn(yaw);
    }

    protected override void Tick()
    {
        if (!_visible) return;
        if (_boundWindow && !_boundWindow.IsActive)
        {
            SetVisible(false);
            return;
        }
        // A long frame counts as 0.05 seconds, so a held button moves the target by 6.75 degrees
        // at most in one step.
        float seconds = MathF.Min(Clock.UnscaledDelta, 0.05f);
        _targetYawDeg += ((_holdLeft ? 1 : 0) - (_holdRight ? 1 : 0)) * HeldTurnSpeed * seconds;
        // The share grows with the time passed, so the motion looks alike at any frame rate: 1/60
        // second covers about 0.21 of what is left.
        float share = 1 - MathF.Exp(-EaseRate * seconds);
        if (MathF.Abs(_targetYawDeg - _yawDeg) > 0.01f) Turn(_yawDeg + (_targetYawDeg - _yawDeg) * share);
        if (Vector2.Distance(_wantedView, _view) > 0.01f) LookFrom(Vector2.Lerp(_view, _wantedView, share));
    }

    void EnsureStage()
    {
        if (_stageRoot) return;
        int slot = HostState<Slots>.Value.Next++;
        // Stages stand 420 apart, beyond the camera's reach of 180, so that none shows in
        // another's picture: slot 2 is at X -6040.
        _stageRoot = new Node($"QelEquipPreviewStudio_{slot}") { Position = new(-5200 - 420 * slot, -250, -5200) };
        _rt = new RenderTexture($"QelEquipPreviewRT_{slot}", (int)_size.X, (int)_size.Y);
        _cam = new Node("EquipPreviewCam", _stageRoot).Add<Camera>();
        _cam.Clear = CameraClear.Transparent;
        _cam.LayerMask = 1 << PreviewLayer;
        _cam.HasPostProcess = false;
        _cam.Target = _rt;
        _cam.Near = 0.5f;
        _cam.Far = 180;
        _cam.Depth = -22;
        StageLamp.Add(_stageRoot, "EquipKeyLight", Angles.Euler(26, 22, 0), new(1, 0.96f, 0.9f), 1.42f, PreviewLayer);
        StageLamp.Add(_stageRoot, "EquipRimLight", Angles.Euler(14, 195, 0), new(0.72f, 0.84f, 1), 0.72f, PreviewLayer);
        _turntableRoot = new Node("PreviewTurntable", _stageRoot);
        _charGo = new Node("EquipPreviewChar", _turntableRoot);
        _asm = _charGo.Add<QelCharacterAssembler>();
        _stageRoot.SetActive(_visible);
    }

    void LookFrom(Vector3 eye, Vector3 at, float fieldOfView)
    {
        _cam.FieldOfView = fieldOfView;
        _cam.Node.LocalPosition = eye;
        _cam.Node.LocalRotation = Angles.LookRotation(at - eye);
    }

    /// <summary>What was built belongs to this stage's camera and lamps, its effects included.</summary>
    void TakeIn()
    {
        _turntableRoot.SetLayerDeep(PreviewLayer);
        QelEfpRuntime.SetLayerAndCamRecursive(_turntableRoot, PreviewLayer, _cam);
    }

    protected override void Destroyed()
    {
        // The stage root was made without a parent, so it does not go with this component's node
        // and is destroyed here.
        Destroy(_stageRoot);
        Destroy(_rt);
    }
}
