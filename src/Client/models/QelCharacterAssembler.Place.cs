namespace Client;

// Where the body is relative to its owner: on a saddle, a little above the ground, or further from a wall.
public sealed partial class QelCharacterAssembler
{
    const float StepRate = 14, HighestStep = 8, AsideRate = 9;

    bool _isMountedOffsetActive, _isPreviewStudio;
    float _flightHoverCurY, _behindFeet;
    Vector3 _lastPlace, _aside, _wantedAside;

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

    /// <summary>So far away from its owner, in the world.</summary>
    public void StandAside(Vector3 way) => _wantedAside = way;

    /// <summary>False for who stands, and stays, where its owner is.</summary>
    bool StepAside()
    {
        if (_aside == default && _wantedAside == default) return false;
        _aside = Vector3.Distance(_aside, _wantedAside) > 0.02f
            ? Vector3.Lerp(_wantedAside, _aside, MathF.Exp(-AsideRate * Clock.Delta)) : _wantedAside;
        return true;
    }

    void UpdateFlightHoverLift()
    {
        bool isStepping = FollowStep() | StepAside() | FollowBed();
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
        var aside = Vector3.Transform(_aside, Quaternion.Inverse(Node.Rotation));
        var bed = _bed * Scalar.SmoothStep(0, 1, _lies);
        _charRoot.SetLocalPose(aside with { Y = _flightHoverCurY + _behindFeet + bed.Lift }, bed.Turn);
    }
}
