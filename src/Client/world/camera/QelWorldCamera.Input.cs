/*
 * Mouse, touch and keys all end in the same few values: the yaw, the pitch and the zoom. Drags of
 * mouse or finger go through Orbit, which scales pixels to degrees, while arrow keys change the
 * yaw directly. Wheel, pinch and page keys pass a signed distance to AdjustZoom, negative for
 * nearer. Between frames only the drag flag and the finger's id are kept.
 */
namespace Client;

// Turning and zooming by mouse, fingers and keys.
public sealed partial class QelWorldCamera
{
    const float YawPerPixel = 0.28f, PitchPerPixel = 0.22f, LowestPitch = -8, HighestPitch = CameraReach.Pitch;   // degrees
    const float UnitsPerNotch = 24, UnitsPerPinchPixel = 0.35f;

    bool _orbitDragging;
    int _touchOrbitFingerId = -1;

    void Orbit(Vector2 pixels, float sensitivity, bool tilts)
    {
        YawDeg += pixels.X * YawPerPixel * sensitivity;
        // Only the pitch is bounded; the yaw may run past a full turn.
        if (tilts) PitchDeg = Math.Clamp(PitchDeg - pixels.Y * PitchPerPixel * sensitivity, LowestPitch, HighestPitch);
    }

    void HandleMouse()
    {
        bool isOverUi = UiEvents.IsPointerOverUi;
        // A drag must begin off the UI, but then goes on over it until the button is released.
        if (Input.WasPressed(MouseButton.Right) && !isOverUi) _orbitDragging = true;
        if (!Input.IsHeld(MouseButton.Right)) _orbitDragging = false;
        if (_orbitDragging) Orbit(Input.MouseMovement, Math.Clamp(OrbitSensitivity, 0.35f, 2.5f), tilts: ViewMode != 2);
        if (isOverUi) return;
        if (!WheelControlsQuickSlot) Zoom(Input.Wheel);
        if (Input.WasPressed(MouseButton.Middle)) ResetView();
    }

    /// <summary>Some systems count a notch as 1, others as 120.</summary>
    void Zoom(float wheel)
    {
        // A wheel of 1 and one of 120 both give -24 units; 40 divides the two scales.
        if (MathF.Abs(wheel) > 0.001f) AdjustZoom(-UnitsPerNotch * (MathF.Abs(wheel) < 40 ? wheel : wheel / 120));
    }

    internal void HandleTouchInput()
    {
        Touch first = default, second = default;
        int count = 0;
        foreach (var touch in Input.Touches)
        {
            // A finger that began on the UI is skipped in that phase only, so its id is never
            // stored and alone it cannot turn the view.
            if (touch.Phase >= TouchPhase.Ended || touch is { Phase: TouchPhase.Began, BeganOverUi: true } || count == 2) continue;
            if (count++ == 0) first = touch;
            else second = touch;
        }
        if (count == 0)
        {
            _touchOrbitFingerId = -1;
        }
        else if (count == 2)
        {
            // Forgotten, so that the finger left after a pinch does not turn the view until it
            // touches anew.
            _touchOrbitFingerId = -1;
            float now = Vector2.Distance(first.Position, second.Position);
            // Rebuilt from this frame's movements: fingers spreading from 100 to 120 pixels give
            // -7 units.
            float before = Vector2.Distance(first.Position - first.Movement, second.Position - second.Movement);
            if (MathF.Abs(now - before) > 0.05f) AdjustZoom(-(now - before) * UnitsPerPinchPixel);
        }
        else if (first.Phase == TouchPhase.Began)
        {
            _touchOrbitFingerId = first.Id;
        }
        else if (first.Id == _touchOrbitFingerId)
        {
            Orbit(first.Movement, 1, tilts: true);
        }
    }

    void HandleKeys()
    {
        if (!QelPlayerController.HasKeys) return;
        float seconds = Clock.Delta;
        if (!Walker || !Walker.IsCommanding)
        {
            if (Input.IsHeld(Key.PageUp)) AdjustZoom(-150 * seconds);
            if (Input.IsHeld(Key.PageDown)) AdjustZoom(150 * seconds);
            if (Input.WasPressed(Key.Home)) ResetView();
        }
        if (QelWorldManager.Instance is var world && world && world.Hud.Windows.TakesArrows) return;
        if (Input.IsHeld(Key.LeftArrow)) YawDeg -= 95 * seconds;
        if (Input.IsHeld(Key.RightArrow)) YawDeg += 95 * seconds;
    }
}
