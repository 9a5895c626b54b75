namespace Client;

/// <summary>A view on a path: the eye stands back from a target by its boom.</summary>
public record struct QelCameraKeyframe(float timeSec, Vector3 worldPos, float pitchRad, float yawRad, float rollRad, float fovDeg, float boomDist);

/// <summary>
/// Drives the camera outside the world's play: it stands where it is told, eases from one view to another, or flies along keys. Angles are in
/// radians; a positive pitch looks down, a positive yaw turns toward +x. Fields of view of 5° and less leave the present one.
/// </summary>
public sealed class QelSplineCamera : Component
{
    const float LongestStep = 0.033f, NarrowestView = 5;

    readonly List<QelCameraKeyframe> _frames = [];
    bool _playingSpline, _reverse, _lerpQelOrbit;
    float _t, _duration, _lerpTime = 1, _lerpElapsed;
    Action? _onSplineComplete, _onOrbitComplete;
    QelCameraKeyframe _now, _startOrbit, _dstOrbit;

    /// <summary>The camera that it drives, on the same node.</summary>
    public Camera Cam { get; private set; } = null!;
    public bool IsSplinePlaying => _playingSpline;
    public bool IsCameraBusy => _playingSpline || _lerpQelOrbit;

    protected override void Created() => Cam = Node.GetOrAdd<Camera>();

    public void SetImmediateQelTarget(Vector3 targetPos, float pitchRad, float yawRad, float rollRad, float boomDist, float fov)
    {
        Halt();
        Place(new(0, targetPos, pitchRad, yawRad, rollRad, fov, boomDist));
    }

    /// <summary>An ease that follows starts from the view before this one.</summary>
    public void SetImmediateLookAt(Vector3 eyePos, Vector3 lookAtPos, float fov)
    {
        Halt();
        var direction = lookAtPos - eyePos;
        Node.SetLocalPose(eyePos, direction.LengthSquared() > 0.0001f ? Angles.LookRotation(direction) : Quaternion.Identity);
        Cam.FieldOfView = fov;
    }

    void Halt()
    {
        _playingSpline = _lerpQelOrbit = false;
        _onSplineComplete = _onOrbitComplete = null;
    }

    public void LerpToQelTarget(Vector3 targetPos, float pitchRad, float yawRad, float rollRad, float boomDist, float fov, float durationSec,
        Action? onComplete)
    {
        _playingSpline = false;
        _startOrbit = _now with { fovDeg = Cam.FieldOfView };
        _dstOrbit = Unwrapped(new(0, targetPos, pitchRad, yawRad, rollRad, fov, boomDist), near: _now);
        (_onOrbitComplete, _lerpElapsed, _lerpTime, _lerpQelOrbit) = (onComplete, 0, MathF.Max(durationSec, 0.05f), true);
    }

    /// <summary>Flies along the keys, or back from the last to the first. Fewer than two make no path: that is over at once.</summary>
    public void PlaySpline(IReadOnlyList<QelCameraKeyframe>? keyframes, bool reverse, Action? onComplete)
    {
        _frames.Clear();
        if (keyframes is not { Count: >= 2 })
        {
            _playingSpline = false;
            onComplete?.Invoke();
            return;
        }
        foreach (var key in keyframes) _frames.Add(_frames.Count == 0 ? key : Unwrapped(key, near: _frames[^1]));
        float length = _frames[^1].timeSec - _frames[0].timeSec;
        _duration = length > 0.01f ? length : 1;
        (_reverse, _onSplineComplete, _onOrbitComplete) = (reverse, onComplete, null);
        _t = reverse ? _duration : 0;
        (_lerpQelOrbit, _playingSpline) = (false, true);
        EvaluateSplineAt(_frames[0].timeSec + _t);
    }

    public void SkipSplineToEnd()
    {
        if (!_playingSpline) return;
        _t = _reverse ? 0 : _duration;
        EndSpline();
    }

    void EndSpline()
    {
        EvaluateSplineAt(_frames[0].timeSec + _t);
        _playingSpline = false;
        Finish(ref _onSplineComplete);
    }

    /// <summary>Forgets a callback before it runs: it may start the next flight with its own.</summary>
    static void Finish(ref Action? callback)
    {
        var ended = callback;
        callback = null;
        ended?.Invoke();
    }

    protected override void Tick()
    {
        float seconds = MathF.Min(Clock.Delta, LongestStep);
        if (_playingSpline)
        {
            _t = Math.Clamp(_t + (_reverse ? -seconds : seconds), 0, _duration);
            if (_reverse ? _t <= 0 : _t >= _duration) EndSpline();
            else EvaluateSplineAt(_frames[0].timeSec + _t);
        }
        else if (_lerpQelOrbit)
        {
            _lerpElapsed += seconds;
            float s = Scalar.SmoothStep(0, 1, Math.Clamp(_lerpElapsed / _lerpTime, 0, 1));
            var view = Between(_startOrbit, _dstOrbit, s);
            Place(_dstOrbit.fovDeg > NarrowestView ? view : view with { fovDeg = 0 });
            if (_lerpElapsed < _lerpTime) return;
            _lerpQelOrbit = false;
            Finish(ref _onOrbitComplete);
        }
    }

    static QelCameraKeyframe Between(in QelCameraKeyframe a, in QelCameraKeyframe b, float s) => new(0, Vector3.Lerp(a.worldPos, b.worldPos, s),
        float.Lerp(a.pitchRad, b.pitchRad, s), float.Lerp(a.yawRad, b.yawRad, s), float.Lerp(a.rollRad, b.rollRad, s),
        float.Lerp(a.fovDeg, b.fovDeg, s), float.Lerp(a.boomDist, b.boomDist, s));

    void EvaluateSplineAt(float time)
    {
        int last = _frames.Count - 1;
        if (time <= _frames[0].timeSec || time >= _frames[last].timeSec)
        {
            Place(_frames[time <= _frames[0].timeSec ? 0 : last]);
            return;
        }
        int i = 0;
        while (time > _frames[i + 1].timeSec) i++;
        var (p0, p1, p2, p3) = (_frames[Math.Max(i - 1, 0)], _frames[i], _frames[i + 1], _frames[Math.Min(i + 2, last)]);
        float u = (time - p1.timeSec) / MathF.Max(p2.timeSec - p1.timeSec, 0.0001f);
        var turn = CatmullRom(Turn(p0), Turn(p1), Turn(p2), Turn(p3), u);
        float boom = CatmullRom(new(p0.boomDist), new(p1.boomDist), new(p2.boomDist), new(p3.boomDist), u).X;
        float fov = Scalar.Lerp(p1.fovDeg, p2.fovDeg, u);
        Place(new(time, CatmullRom(p0.worldPos, p1.worldPos, p2.worldPos, p3.worldPos, u), turn.X, turn.Y, turn.Z, fov, boom));
    }

    static Vector3 Turn(in QelCameraKeyframe key) => new(key.pitchRad, key.yawRad, key.rollRad);

    void Place(in QelCameraKeyframe view)
    {
        _now = view;
        var rotation = QelAnglesToQuaternion(view.pitchRad, view.yawRad, view.rollRad);
        Node.SetLocalPose(ComputeQelEyePosition(view.worldPos, rotation, view.boomDist), rotation);
        if (view.fovDeg > NarrowestView) Cam.FieldOfView = view.fovDeg;
    }

    static QelCameraKeyframe Unwrapped(in QelCameraKeyframe key, in QelCameraKeyframe near) => key with
    {
        pitchRad = UnwrapNear(key.pitchRad, near.pitchRad),
        yawRad = UnwrapNear(key.yawRad, near.yawRad),
        rollRad = UnwrapNear(key.rollRad, near.rollRad),
    };

    /// <summary>The same direction, told so that a turn from the reference goes the short way.</summary>
    static float UnwrapNear(float angle, float reference) => reference + MathF.IEEERemainder(angle - reference, MathF.Tau);

    public static Quaternion QelAnglesToQuaternion(float pitchRad, float yawRad, float rollRad) =>
        Quaternion.CreateFromYawPitchRoll(yawRad, pitchRad, rollRad);

    public static Vector3 ComputeQelEyePosition(Vector3 targetPos, Quaternion camRot, float boomDist) =>
        targetPos - Vector3.Transform(Vector3.UnitZ, camRot) * boomDist;

    public static Vector3 CatmullRom(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) =>
        Curve.Through(p0, p1, p2, p3, t);
}
