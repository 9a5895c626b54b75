namespace Client;

/// <summary>
/// The camera of the world: it circles the player on a boom that walls and hills shorten. Runs before all other late work, so that plates and
/// labels stand still on the picture.
/// </summary>
public sealed partial class QelWorldCamera : Component
{
    public const float MinBoom = 16, MaxBoom = CameraReach.Boom;
    const float RestingPitch = 22, RestingBoom = 78, TopPitch = 44, FieldOfView = 56;

    // How fast it follows, a second: the player's hand, the ground under the hero, and the hero's back where the player wants to see it.
    const float EaseRate = 20, StepRate = 12, BackRate = 4.5f;

    const float HighestStep = 14, PivotHeight = 13.5f;

    Camera _cam = null!;
    float _smoothYaw, _smoothPitch, _floor;

    /// <summary>What it circles; usually the player's avatar.</summary>
    [AllowNull] public Node Target { get; set; }

    /// <summary>The way the player faces when seen from behind, as the avatar's own yaw.</summary>
    public float YawDeg { get; set; }

    /// <summary>Looks down when above 0.</summary>
    public float PitchDeg { get; set; } = RestingPitch;
    public float TargetBoom { get; set; } = RestingBoom;
    public float CurrentBoom { get; private set; } = RestingBoom;
    public float OrbitSensitivity { get; set; } = 1;

    /// <summary>0 free, 1 follows the player's back, 2 from above.</summary>
    public int ViewMode { get; set; }
    public bool WheelControlsQuickSlot { get; set; }

    protected override int LateOrder => -100;

    QelPlayerController? Walker => Target ? Target.Get<QelPlayerController>() : null;

    public void Initialize(Camera cam, Node target, float initialYawDeg)
    {
        (_cam, Target) = (cam, target);
        YawDeg = initialYawDeg;
        (PitchDeg, TargetBoom) = (RestingPitch, RestingBoom);
        (_orbitDragging, _touchOrbitFingerId) = (false, -1);
        SnapNow();
    }

    public void SnapNow()
    {
        if (_cam && Target) ApplyTransform(immediate: true);
    }

    public void ApplyViewMode(int mode)
    {
        ViewMode = Math.Clamp(mode, 0, 2);
        if (ViewMode == 1 && Target) (YawDeg, PitchDeg) = (Target.WorldAngles.Y, 20);
        else if (ViewMode == 2) PitchDeg = TopPitch;
        else if (PitchDeg > 40) PitchDeg = RestingPitch;
    }

    public void AdjustZoom(float deltaBoom) => TargetBoom = Math.Clamp(TargetBoom + deltaBoom, MinBoom, MaxBoom);

    public void ResetView()
    {
        if (Target) YawDeg = Target.WorldAngles.Y;
        (PitchDeg, TargetBoom) = (RestingPitch, RestingBoom);
    }

    protected override void LateTick()
    {
        if (!_cam || !Target) return;
        float calm = MathF.Min(Clock.Delta, 0.05f);
        HandleMouse();
        if (ViewMode == 1 && !_orbitDragging) YawDeg += Angles.Difference(YawDeg, Target.WorldAngles.Y) * Eased(BackRate, calm);
        if (ViewMode == 2) PitchDeg = TopPitch;
        HandleTouchInput();
        HandleKeys();
        ApplyTransform(immediate: false);
    }

    protected override void Destroyed()
    {
        if (_cam)
        {
            _cam.Subject = null;
            _cam.Opponent = default;
            _cam.Opening = 0;
        }
        foreach (var house in _opened) house.Opened = 0;
    }

    static float Eased(float rate, float seconds) => Math.Clamp(1 - MathF.Exp(-rate * seconds), 0, 1);

    internal void ApplyTransform(bool immediate)
    {
        float k = immediate ? 1 : Eased(EaseRate, MathF.Min(Clock.Delta, 0.05f));
        _smoothYaw += Angles.Difference(_smoothYaw, YawDeg) * k;
        _smoothPitch += (PitchDeg - _smoothPitch) * k;
        var pivot = Target.Position;
        bool isStep = !immediate && MathF.Abs(pivot.Y - _floor) < HighestStep;
        _floor += (pivot.Y - _floor) * (isStep ? Eased(StepRate, Clock.Delta) : 1);
        pivot.Y = _floor + PivotHeight;
        ReachBack(pivot, immediate);
        var place = pivot + Back * CurrentBoom + NextShake();
        _cam.Node.SetLocalPose(place, Angles.LookRotation(pivot - place));
        _cam.FieldOfView = FieldOfView;
        _cam.Subject = pivot;
        _cam.FloorBelow = PivotHeight;
        ShowOpponent(immediate);

        // On its shortest boom it may stand in a wall or behind it: that opens before him.
        _cam.Opening = Math.Clamp((CurrentBoom - _wall + Thickness) * 1.14f, 0, CurrentBoom);
        OpenHouses(pivot, immediate);
    }
}
