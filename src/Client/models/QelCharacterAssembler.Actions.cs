namespace Client;

// What somebody does, by name: "idle", "run", "hit" …
public sealed partial class QelCharacterAssembler
{
    /// <summary>A loop under way, by what was asked for. Asking for the same again changes nothing.</summary>
    readonly record struct LoopKey(string State, int WeaponId);

    LoopKey _curActionKey;
    string _curActionStateName = "idle", _curLocomotionClipName = "";
    float _curLocomotionWalkSpeed;
    bool _animFrozen;
    int _lastEquippedWeaponId;

    /// <summary>Where the steps of the present clip fit the ground, in units a second.</summary>
    public float CurrentLocomotionWalkSpeed => _curLocomotionWalkSpeed > 0.01f ? _curLocomotionWalkSpeed : UsualRunSpeed;

    public string CurrentAction => _curActionStateName;

    float UsualRunSpeed => _race == QelRace.Europe ? 40 : 33.3f;

    static bool IsDeath(string state) => state is "die" or "downdie";

    void ForgetActions()
    {
        _curActionKey = default;
        (_curLocomotionClipName, _curLocomotionWalkSpeed) = ("", 0);
    }

    /// <summary>The quiet stand with this weapon, from its first moment on.</summary>
    public void PlayWeaponOrPoseIdle(int weaponId)
    {
        if (!_charRoot || !_meta) return;
        _lastEquippedWeaponId = weaponId;
        int? kind = KindOfWeapon(weaponId);
        string group = GroupOfKind(kind);
        PlayClip(First(Exact(group, 0), group == "harf" ? Exact(group, 6) : null, Named("standcity"), _meta.GetActionClip(Default, 0),
            Named("pose"), Exact(group, 6), kind != null ? Named("standbattle") : null));
    }

    /// <summary>
    /// Plays the clip of a state. One that plays once has ended when <see cref="IsPlayingOneShotClip"/> says so: a routine waits for that.
    /// </summary>
    /// <param name="stateName">Each has a line in <see cref="ClipFor"/>.</param>
    /// <param name="weaponId">The item in the hand, which decides how one stands and strikes.</param>
    /// <param name="loop">Or once.</param>
    /// <param name="crossFade">Seconds; negative for the usual of the state.</param>
    public void PlayActionState(string? stateName, int weaponId, bool loop, float crossFade = -1)
    {
        if (!_charRoot || !_meta) return;
        stateName ??= "idle";
        string state = stateName.ToLowerInvariant();
        if (_animFrozen && !IsDeath(state)) return;
        if (_isMountedOffsetActive && !IsDeath(state) && state is not ("ride_idle" or "ride_walk" or "ride_run"))
        {
            stateName = state = state switch
            {
                "walk" => "ride_walk",
                "run" or "avatar_fly" or "zuzazo_run" => "ride_run",
                _ => "ride_idle",
            };
            (loop, weaponId) = (true, 0);
        }
        var key = new LoopKey(stateName, weaponId);
        if (loop && key == _curActionKey) return;
        var clip = ClipFor(state, GroupOfWeapon(weaponId), out float walkSpeed);
        if (!clip) clip = _meta.GetActionClip(Default, 0);
        if (!clip) clip = Named("stand");
        if (!clip) return;
        _curActionKey = loop ? key : default;
        _curActionStateName = state;
        (_curLocomotionClipName, _curLocomotionWalkSpeed) = state is "walk" or "run" ? (clip.Name, walkSpeed) : ("", 0);
        CryOut(state);
        if (!(crossFade >= 0)) crossFade = UsualFade(state);
        float speed = state == "ride_run" ? 1.38f : state == "avatar_fly" && IsFemale ? 1.05f : 1;
        PlayClipInternal(clip, loop, crossFade, speed);
    }

    void CryOut(string state)
    {
        if (state is "hit" or "hard_hit" or "down") OpenMouth(0.72f, 0.36f);
        else if (state is "attack" or "downdamage" or "zuzazo_shot") OpenMouth(0.52f, 0.36f);
        else if (state == "skill") OpenMouth(0.52f, 0.5f);
    }

    static float UsualFade(string state) => state switch
    {
        "pickup" or "hit" or "hard_hit" or "block" or "down" or "downdamage" => 0.05f,
        "run" => 0.1f,
        "avatar_fly" or "zuzazo_run" => 0.14f,
        "walk" => 0.2f,
        _ => 0.12f,
    };
}
