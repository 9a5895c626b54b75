namespace Client;

// Where the body is relative to its owner: on a saddle, or a little above the ground.
public sealed partial class QelCharacterAssembler
{
    const float StepRate = 14, HighestStep = 8;

    bool _isMountedOffsetActive, _isPreviewStudio;
    float _flightHoverCurY, _behindFeet;
    Vector3 _lastPlace;

    /// <summary>Lifts the rider into the saddle; zero ends the ride.</summary>
    public void SetMountedVisualOffset(Vector3 localPos)
    {
        _isMountedOffsetActive = localPos.LengthSquared() > 0.0001f;
        if (_isMountedOffsetActive)
        {
            _flightHoverCurY = 0;
            if (IsFemale) localPos.Y += 0.35f;
        }
        if (_charRoot && Vector3.DistanceSquared(_charRoot.LocalPosition, localPos) > 0.0001f) _charRoot.LocalPosition = localPos;
    }

    /// <summary>A foot is on a kerb at once, the body follows. A slope is no step.</summary>
    bool FollowStep()
    {
        var moved = Node.Position - _lastPlace;
        _lastPlace += moved;
        float rise = MathF.Abs(moved.Y);
        if (rise > HighestStep) _behindFeet = 0;
        else if (rise > 0.3f + 1.2f * new Vector2(moved.X, moved.Z).Length()) _behindFeet -= moved.Y;
        if (_behindFeet == 0) return false;
        _behindFeet = MathF.Abs(_behindFeet) > 0.02f ? _behindFeet * MathF.Exp(-StepRate * Clock.Delta) : 0;
        return true;
    }

    void UpdateFlightHoverLift()
    {
        bool isStepping = FollowStep();
        if (_isMountedOffsetActive) return;
        float target = _curActionStateName switch
        {
            "zuzazo_run" => _isPreviewStudio ? 1.4f : 2.8f,
            "avatar_fly" when IsFemale => _isPreviewStudio ? 1 : 2,
            _ => _isPreviewStudio ? 0 : 0.11f,
        };
        if (_flightHoverCurY == target && !isStepping) return;
        float step = Clock.UnscaledDelta > 0 ? 14 * MathF.Min(Clock.UnscaledDelta, 0.1f) : 0.224f;
        _flightHoverCurY = MathF.Abs(target - _flightHoverCurY) > 0.005f ? Scalar.MoveTowards(_flightHoverCurY, target, step) : target;
        _charRoot.LocalPosition = new(0, _flightHoverCurY + _behindFeet, 0);
    }
}
