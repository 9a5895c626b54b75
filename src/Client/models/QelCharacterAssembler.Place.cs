namespace Client;

// Where the body is relative to its owner: on a saddle, or a little above the ground.
public sealed partial class QelCharacterAssembler
{
    bool _isMountedOffsetActive, _isPreviewStudio;
    float _flightHoverCurY;

    /// <summary>Lifts the rider into the saddle; zero ends the ride.</summary>
    public void SetMountedVisualOffset(Vector3 localPos)
    {
        _isMountedOffsetActive = localPos.LengthSquared() > 0.0001f;
        if (_isMountedOffsetActive)
        {
            _flightHoverCurY = 0;
            if (IsFemale) localPos.Y += 0.35f;
        }
        if (_charRoot && Vector3.DistanceSquared(_charRoot!.LocalPosition, localPos) > 0.0001f) _charRoot.LocalPosition = localPos;
    }

    void UpdateFlightHoverLift()
    {
        if (_isMountedOffsetActive) return;
        float target = _curActionStateName switch
        {
            "zuzazo_run" => _isPreviewStudio ? 1.4f : 2.8f,
            "avatar_fly" when IsFemale => _isPreviewStudio ? 1 : 2,
            _ => _isPreviewStudio ? 0 : 0.11f,
        };
        if (_flightHoverCurY == target) return;
        float step = Clock.UnscaledDelta > 0 ? 14 * MathF.Min(Clock.UnscaledDelta, 0.1f) : 0.224f;
        _flightHoverCurY = MathF.Abs(target - _flightHoverCurY) > 0.005f ? Angles.MoveTowards(_flightHoverCurY, target, step) : target;
        _charRoot!.LocalPosition = new(0, _flightHoverCurY, 0);
    }
}
