/*
 * Puts a skill's ArenaLayout on the stage and moves the camera and the ground ring.
 * ConfigureArenaForSkill places everybody and sets _nextShot, the goal; MoveCamera brings _shot,
 * the one on show, nearer to it by the time passed, and UpdateCameraTransform writes _shot to the
 * scene. When _snapCameraNext is set, the goal is taken over at once instead.
 */
namespace Client;

// Everybody takes his place for a skill, and the camera finds them.
public sealed partial class QelSkillPreviewStage
{
    const float CameraRate = 8.5f, DummyRate = 9.5f;   // a second
    const float RingHeight = 0.14f, FirstYaw = 14;

    /// <summary>What the camera and the ring are like, now or soon.</summary>
    readonly record struct Shot(Vector3 Focus, float Distance, float Pitch, float RingX, float RingSize)
    {
        public static Shot Between(in Shot a, in Shot b, float t) => new(Vector3.Lerp(a.Focus, b.Focus, t), Scalar.Lerp(a.Distance, b.Distance, t),
            Scalar.Lerp(a.Pitch, b.Pitch, t), Scalar.Lerp(a.RingX, b.RingX, t), Scalar.Lerp(a.RingSize, b.RingSize, t));
    }

    ArenaLayout? _arena;
    Shot _shot, _nextShot;
    float _orbitYaw = FirstYaw, _orbitPhase;
    bool _snapCameraNext = true;

    ArenaLayout ConfigureArenaForSkill(QelSkillDef sk, bool isFirstLoop)
    {
        var arena = _arena = ArenaLayout.Of(sk);
        // The caster goes first, because FacingCaster measures from his position.
        _casterGo.SetLocalPose(arena.Caster, Angles.Yaw(arena.CasterYaw));
        _nextShot = new(arena.Focus, arena.Distance, arena.Pitch, arena.RingX, arena.RingSize);
        if (arena.Aim.IsSupport) EnsureAllyTargets(sk, arena.Targets.Length);
        PlaceAllies(arena);
        // _snapCameraNext is read here and cleared only below, so a snap reaches the dummies as
        // well as the camera.
        PlaceDummies(arena, isFirstLoop || _snapCameraNext, isFirstLoop);
        if (!_snapCameraNext) return arena;
        _snapCameraNext = false;
        (_shot, _orbitYaw, _orbitPhase) = (_nextShot, arena.Mode is ArenaLayout.Kind.SelfAoe or ArenaLayout.Kind.SelfOnly ? FirstYaw : 0, 0);
        UpdateCameraTransform();
        return arena;
    }

    /// <summary>The front of a model towards the caster.</summary>
    Quaternion FacingCaster(Vector3 place) => Angles.LookRotation((place - _casterGo.LocalPosition) with { Y = 0 });

    void MoveCamera(float seconds)
    {
        // Kinds centred on the caster are circled without end, a turn in about 33 or 24 seconds.
        // The others only sway by 4.2 degrees, about 12 seconds a cycle, so that caster and
        // targets keep their sides.
        if (_arena?.Mode is ArenaLayout.Kind.SelfAoe or ArenaLayout.Kind.SelfOnly)
            _orbitYaw += (_arena.Mode == ArenaLayout.Kind.SelfAoe ? 11 : 15) * seconds;
        else
        {
            _orbitPhase += 0.52f * seconds;
            _orbitYaw = 4.2f * MathF.Sin(_orbitPhase);
        }
        // The exponential makes the glide independent of the frame rate: 0.1 s covers 57% of the
        // way left, in one step or in ten.
        _shot = Shot.Between(_shot, _nextShot, 1 - MathF.Exp(-CameraRate * seconds));
        UpdateCameraTransform();
    }

    void UpdateCameraTransform()
    {
        (_arenaRingTf.LocalPosition, _arenaRingTf.LocalScale) = (new(_shot.RingX, RingHeight, 0), new(_shot.RingSize, _shot.RingSize, 1));
        var away = Vector3.Transform(new(0, 0, -_shot.Distance), Angles.Euler(_shot.Pitch, _orbitYaw, 0));
        _cam.Node.SetLocalPose(_shot.Focus + away, Angles.LookRotation(-away));
    }
}
