/*
 * Builds a small studio for the model: a camera for layer 30, two lamps and a shade, rendered into
 * a texture that the window's RawImage shows over the landscape. The rig is kept and switched on
 * and off, while the stage with its assembler is made anew by SetUpStage and dropped by
 * CleanupStage. EnsurePreviewRig has to run before SetUpStage, which hangs the stage under the
 * rig. After that the Refresh methods dress the model from the current choices.
 */
namespace Client;

// The model on a stage of its own, with lamps of its own, drawn between the landscape and the windows.
public sealed partial class Step4CharCreateUI
{
    public const int PreviewLayer = 30;
    const float PanPitch = 0.08f, PanYaw = 0.391f, PanSeconds = 30;   // seconds for a radian
    const float Floor = 0.5f;

    static readonly Vector3 ModelPlace = new(3, Floor, 0), KeyLight = new(0.4506f, -0.3505f, 0.8211f);

    [AllowNull] Node _charStageGo, _previewRigRoot;
    QelCharacterAssembler? _assembler;
    Camera _previewCam = null!;
    RenderTexture? _previewRt;
    Vector3 _panTarget;
    float _panElapsed;

    void EnsurePreviewRig()
    {
        if (!_previewRigRoot) BuildPreviewRig();
        EnsurePreviewRenderTexture();
        _previewRigRoot.SetActive(true);
    }

    void BuildPreviewRig()
    {
        _previewRigRoot = new Node("Step4_CharPreviewStudio", Node);
        _previewCam = new Node("CharPreviewCamera", _previewRigRoot).Add<Camera>();
        _previewCam.Clear = CameraClear.Transparent;
        _previewCam.LayerMask = 1 << PreviewLayer;
        _previewCam.HasPostProcess = false;
        _previewCam.Near = 0.35f;
        _previewCam.Far = 120;
        AddLamp("PreviewKeyLight", KeyLight, new(1, 0.97f, 0.92f), 1.38f);
        AddLamp("PreviewFillLight", new(-0.6066f, -0.1011f, 0.7886f), new(0.82f, 0.88f, 1), 0.68f);
        StandingShade.Add(_previewRigRoot, ModelPlace, KeyLight);
        _previewRigRoot.SetLayerDeep(PreviewLayer);
    }

    void AddLamp(string name, Vector3 facing, Color color, float intensity) =>
        StageLamp.Add(_previewRigRoot, name, Angles.LookRotation(facing), color, intensity, PreviewLayer);

    void EnsurePreviewRenderTexture()
    {
        // At least 64 a side, so a window of no size still gives a usable texture; 1920 by 1080
        // stays as it is.
        int width = Math.Max(64, Screen.Width), height = Math.Max(64, Screen.Height);
        if (!_previewRt) _previewRt = new RenderTexture("CharPreview", width, height);
        else if (_previewRt.Width != width || _previewRt.Height != height) _previewRt.Resize(width, height);
        (_previewCam.Target, _previewRawImg.Texture) = (_previewRt, _previewRt);
    }

    void SetUpStage()
    {
        Destroy(_charStageGo);
        (_isFaceZoom, _stageYawDeg, _yawVelocityDeg, _panElapsed) = (false, 0, 0, 0);
        (_rotLeftHeld, _rotRightHeld, _draggingViewport) = (false, false, false);
        _charStageGo = new Node("CharCreateStage_" + _race, _previewRigRoot) { Position = ModelPlace };
        _assembler = _charStageGo.Add<QelCharacterAssembler>();
        _panTarget = IsEurope ? new(-3505, 140, 1460) : new(960.419f, 52, 458.26f);
        PanBackground();
    }

    /// <summary>
    /// Seconds is capped, so a radian takes 30 seconds of counted time, a full circle about 188,
    /// and the turn falls behind the clock when frames are long.
    /// </summary>
    void PanBackground()
    {
        _panElapsed += Seconds;
        _flow.CameraCtrl.SetImmediateQelTarget(_panTarget, PanPitch, PanYaw + _panElapsed / PanSeconds, 0, 0.1f, 60);
    }

    void RefreshCharacterModel()
    {
        if (!_assembler || Body is not { } body) return;
        _assembler.ApplyCharacter(body.id, _race, _gender, ArmorTier, Weapon?.id ?? 0, ShieldId, _heightIdx, _volumeIdx);
        // Comes after the assembler, whose new parts may not be on the preview layer yet: the
        // camera would not see them.
        _charStageGo.SetLayerDeep(PreviewLayer);
        ReframeModel();
    }

    void RefreshArmorAndWeapons()
    {
        if (!_assembler) return;
        _assembler.ApplyArmor(_race, _gender, ArmorTier);
        _assembler.ApplyWeaponAndShield(_gender, Weapon?.id ?? 0, ShieldId, 0, 0);
        _assembler.PlayWeaponOrPoseIdle(Weapon?.id ?? 0);
        // Or-ed, so a snap already asked for is not lost; the face view asks for none.
        _snapVerticalFrameNext |= !_isFaceZoom;
        _charStageGo.SetLayerDeep(PreviewLayer);
    }

    void CleanupStage()
    {
        if (!_charStageGo) return;
        Destroy(_charStageGo);
        (_charStageGo, _assembler) = (null, null);
        _previewRigRoot.SetActive(false);
    }

    protected override void Destroyed()
    {
        // The rig goes with this screen's node, being its child; the texture hangs in no tree and
        // is destroyed by hand.
        Destroy(_previewRt);
    }
}
