namespace Client;

// What its body shows: a clip for everything it does, in steps that fit the ground.
public sealed partial class QelMonsterAI
{
    const float SlowestSteps = 0.55f;
    const float Fallen = 0.58f;   // the part of a death after which the body lies: who lies already doesn't get up for it

    const float Small = 0.2f;   // height or girth against the distance from the eye

    [AllowNull] MonsterClips _clips;
    MonsterClips? _riderClips;
    [AllowNull] QelCharacterAssembler _humanoidAsm;
    string _curAnim = "";
    (string Hint, float Speed, bool StepsBack) _loopShown;
    double _animLockUntil;
    float _moveSpeed;
    bool _animFrozen, _stepsBack;

    /// <summary>A blow or a flinch under way: the feet stay where they are until it is nearly over.</summary>
    bool IsActing => Clock.Now < _animLockUntil - 0.14;

    static bool IsAttack(string hint) => hint.StartsWith("attack", StringComparison.Ordinal) || hint == "skill";
    static bool IsHeavy(string hint) => hint is "die" or "down" or "downdamage";

    bool IsRefused(string hint) => _animFrozen && hint != "die" || Clock.Now < _animLockUntil && hint switch
    {
        "stand" => true,
        "hit" => IsUniqueBoss || _humanoidAsm,   // nothing stops a boss in its blow
        "walk" or "run" => IsActing,
        _ => false,
    };

    /// <summary>Goes over to what it does now. A loop that runs already runs on.</summary>
    /// <returns>The seconds that it takes; 0 when it doesn't begin now.</returns>
    float PlayAnim(string hint, bool loop = false)
    {
        var shown = (hint, _moveSpeed, _stepsBack);
        if (loop && shown == _loopShown || IsRefused(hint)) return 0;
        _loopShown = loop ? shown : default;
        if (_humanoidAsm) return PlayHumanoid(hint, loop);
        if (_clips == null) return 0;
        float speed = 1;
        string clip = loop ? GaitFor(hint, out speed) : hint;
        var state = _clips.For(clip, out _);
        (state.Loops, state.Speed) = (loop, speed);
        if (loop && _curAnim == clip) return state.Length;
        _curAnim = loop ? clip : "";
        float fade = IsAttack(hint) ? 0.09f : hint == "hit" ? 0.07f : hint == "die" ? 0.12f : 0.22f;
        _clips.Player.CrossFade(state.Name, fade);
        if (hint == "die" && ActiveStatusEffect == "knockdown") state.NormalizedTime = Fallen;
        PlayRiderAnim(hint, loop);
        if (loop || IsHeavy(hint)) return state.Length;
        float length = Math.Clamp(state.Length, 0.35f, 1.85f);
        _animLockUntil = Clock.Now + (hint == "hit" ? MathF.Min(0.65f * length, 0.28f) : 0.85f * length);
        var idle = _clips.For("stand", out _);
        idle.Loops = true;
        _clips.Player.CrossFadeQueued(idle.Name, 0.2f);
        return state.Length;
    }

    /// <summary>
    /// The clip and its pace for which the feet stay where they touch the ground.
    /// The great take long steps: what is a run to others is a walk to them.
    /// </summary>
    string GaitFor(string hint, out float speed)
    {
        speed = 1;
        if (hint is not ("walk" or "run") || _moveSpeed <= 0.5f) return hint;
        speed = ComputeNonHumanoidLocoClipSpeed(hint) ?? 1;
        if (hint == "run" && speed < SlowestSteps && ComputeNonHumanoidLocoClipSpeed("walk") is { } walk) (hint, speed) = ("walk", walk);
        speed = Math.Clamp(speed, 0.4f, 2) * (_stepsBack ? -1 : 1);
        return hint;
    }

    /// <summary>Null for steps that nobody has measured.</summary>
    float? ComputeNonHumanoidLocoClipSpeed(string hint)
    {
        _clips.For(hint, out float ground);
        return ground > 0 ? _moveSpeed / (ground * Node.LocalScale.X) : null;
    }

    /// <summary>Small in the picture, it takes a new pose in every other frame, unless the player has chosen it.</summary>
    void SparePoses()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera || _clips == null) return;
        bool isSmall = !IsSelected && MathF.Max(HeadTop, Girth) < Small * Vector3.Distance(camera.Node.Position, Node.Position);
        _clips.Player.FramesPerPose = isSmall ? 2 : 1;
    }

    /// <summary>Somebody who sits on it. Called before <see cref="Init"/>.</summary>
    public void SetMountedRider(Node rider)
    {
        _riderClips = MonsterClips.Of(rider, isRider: true);
        rider.GetOrAdd<QelMobGraphicsEnhancer>().Initialize(rider.Name, IsUniqueBoss, isFurred: false, _mobBreathPhase + 0.8f, isRider: true);
    }

    void PlayRiderAnim(string hint, bool loop)
    {
        if (_riderClips?.For(hint, out _) is not { } state) return;
        state.Loops = loop;
        _riderClips.Player.CrossFade(state.Name, 0.14f);
    }

    void SetAnimFrozen(bool frozen)
    {
        if (_animFrozen == frozen) return;
        (_animFrozen, _loopShown) = (frozen, default);
        if (_humanoidAsm) _humanoidAsm.SetAnimFrozen(frozen);
        else _clips?.Freeze(frozen);
    }
}
