/*
 * Turns the model by buttons or dragging and moves the preview camera between the whole body and
 * the face. Buttons feed _yawVelocityDeg, which TurnModel applies and lets die away, while a drag
 * changes _stageYawDeg directly. UpdateCameraTarget sets the camera's goal, MovePreviewCamera
 * glides there from the start values, and PlacePreviewCamera writes the result to the node. In the
 * body view FrameModel corrects the height through the same _curCamLook, _dstCamLook and
 * _autoFrameTargetY.
 */
namespace Client;

// Turning the model, and the eye that shows all of it or its face.
public sealed partial class Step4CharCreateUI
{
    const string ZoomInPicture = "interface/outer/zoomin.ddj", ZoomOutPicture = "interface/outer/zoomout.ddj";
    const float BodyPreviewPitchRad = 0.08f, FacePreviewPitchRad = 0.12f;
    const float HeldSpeed = 125, PressSpeed = 42, TopSpeed = 150, Acceleration = 480;   // degrees a second
    const float DegreesPerPixel = 0.45f;

    const float FieldOfView = 45, BodyPreviewBoom = 34, FacePreviewBoom = 9.2f;
    const float BodyLookX = 0.45f;
    static readonly Vector2 FaceFromHead = new(-0.35f, -0.15f);

    bool _isFaceZoom, _rotLeftHeld, _rotRightHeld, _draggingViewport, _previewCamLerping;
    float _stageYawDeg, _yawVelocityDeg, _previewCamLerpT, _curCamBoom, _dstCamBoom, _startCamBoom;
    Vector3 _curCamLook, _dstCamLook, _startCamLook;
    Vector2 _lastDragPos;

    /// <summary>A long frame must not make the model jump.</summary>
    static float Seconds => MathF.Min(Clock.Delta, 0.033f);

    float ViewPitch => _isFaceZoom ? FacePreviewPitchRad : BodyPreviewPitchRad;

    void HoldRotation(ref bool isHeld, bool held, int way)
    {
        // The press gives a push at once, 42 degrees a second from rest, so a short tap turns the
        // model too; release leaves the speed to run out in TurnModel.
        if (held) _yawVelocityDeg = Math.Clamp(_yawVelocityDeg + way * PressSpeed, -TopSpeed, TopSpeed);
        isHeld = held;
    }

    void TurnModel()
    {
        // Left wins when both are held. From the push of 42 the speed climbs at 480 to 125 in
        // about 0.17 seconds.
        if (_rotLeftHeld || _rotRightHeld)
            _yawVelocityDeg = Scalar.MoveTowards(_yawVelocityDeg, _rotLeftHeld ? HeldSpeed : -HeldSpeed, Acceleration * Seconds);
        DragModel();
        if (MathF.Abs(_yawVelocityDeg) > 0.05f) _stageYawDeg += _yawVelocityDeg * Seconds;
        // A power of the frame's time makes the decay independent of the frame rate: of 125
        // degrees a second, 6.25 are left after one second.
        if (!_rotLeftHeld && !_rotRightHeld) _yawVelocityDeg *= MathF.Pow(0.05f, Seconds);
        _charStageGo.Rotation = Angles.Yaw(_stageYawDeg);
    }

    void DragModel()
    {
        bool isFree = !_wCreateModal.IsActive && !UiEvents.IsPointerOverUi && !QelMessageBox.Instance.IsOpen;
        // A drag may start only away from the windows, but once begun it goes on over them until
        // release.
        if (isFree && FrontEnd.PressedAnywhere(out var pressed)) (_draggingViewport, _lastDragPos) = (true, pressed);
        if (!_draggingViewport) return;
        bool isDown = Input.IsHeld(MouseButton.Left);
        var now = Input.MousePosition;
        // An active touch outranks the mouse; with several, the last in the list counts.
        foreach (var touch in Input.Touches) if (touch.Phase < TouchPhase.Ended) (isDown, now) = (true, touch.Position);
        _draggingViewport = isDown;
        if (!isDown) return;
        _stageYawDeg -= (now.X - _lastDragPos.X) * DegreesPerPixel;
        _lastDragPos = now;
    }

    void OnToggleZoom()
    {
        _isFaceZoom = !_isFaceZoom;
        UpdateZoomVisuals();
        UpdateCameraTarget(immediate: false);
    }

    void UpdateZoomVisuals()
    {
        bool hasZoomOut = FrontEnd.Picture(ZoomOutPicture) != null;
        QelUiFactory.ApplyButtonSpriteState(_zoomBtn, _isFaceZoom && hasZoomOut ? ZoomOutPicture : ZoomInPicture);
    }

    /// <summary>After a change of the body the face view follows the head, and the other one shows all of it again.</summary>
    void ReframeModel()
    {
        if (_isFaceZoom) UpdateCameraTarget(immediate: false);
        else _snapVerticalFrameNext = true;
    }

    void UpdateCameraTarget(bool immediate)
    {
        // A jump to the body view forgets the height found for the former model; FrameModel then
        // measures anew and snaps.
        if (immediate && !_isFaceZoom) (_autoFrameTargetY, _snapVerticalFrameNext) = (UsualLookY, true);
        (_dstCamLook, _dstCamBoom) = _isFaceZoom ? (FaceLook(), FacePreviewBoom) : (new(BodyLookX, _autoFrameTargetY, 0), BodyPreviewBoom);
        // Must come before the start values are copied from the current ones: after a jump, start,
        // current and goal are equal and no glide runs.
        if (immediate) (_curCamLook, _curCamBoom) = (_dstCamLook, _dstCamBoom);
        (_startCamLook, _startCamBoom, _previewCamLerpT, _previewCamLerping) = (_curCamLook, _curCamBoom, 0, !immediate);
        PlacePreviewCamera();
    }

    Vector3 FaceLook()
    {
        if (_assembler && _assembler.GetHeadWorldPosition() is { } head) return new(head.X + FaceFromHead.X, head.Y + FaceFromHead.Y, 0);
        // Without a head to ask, the height is estimated: at a scale of 1 a man gives 15.8 + 0.5 =
        // 16.3.
        float height = _gender == QelGender.Male ? 15.8f : 14.8f;
        return new(2.65f, QelDatabase.Instance.GetHeightScale(_heightIdx) * height + Floor, 0);
    }

    void MovePreviewCamera()
    {
        if (_previewCamLerping)
        {
            // Counted in capped seconds, so a glide lasts one second, or longer when frames are
            // slow.
            _previewCamLerpT = Math.Clamp(_previewCamLerpT + Seconds, 0, 1);
            float s = Scalar.SmoothStep(0, 1, _previewCamLerpT);
            (_curCamLook, _curCamBoom) = (Vector3.Lerp(_startCamLook, _dstCamLook, s), Scalar.Lerp(_startCamBoom, _dstCamBoom, s));
            _previewCamLerping = _previewCamLerpT < 1;
        }
        PlacePreviewCamera();
    }

    void PlacePreviewCamera()
    {
        _previewCam.FieldOfView = EdgeBars.Widen(FieldOfView);
        var rotation = QelSplineCamera.QelAnglesToQuaternion(ViewPitch, 0, 0);
        _previewCam.Node.SetLocalPose(QelSplineCamera.ComputeQelEyePosition(_curCamLook, rotation, _curCamBoom), rotation);
    }
}
