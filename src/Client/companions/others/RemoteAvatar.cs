namespace Client;

/// <summary>Another player as seen here: a figure that glides after the last place that was told.</summary>
sealed class RemoteAvatar
{
    const float JumpsFrom = 30, RunsFrom = 0.5f;
    const int PartsWithShadow = 2;

    readonly Node _root;
    readonly QelCharacterAssembler _figure;
    Vector3 _targetPos;
    string _currentAnim = "";
    readonly List<Renderer> _parts = [];
    bool _hasWholeShadow = true;

    public QelRemotePlayerState State { get; private set; }
    public RemotePlate? Plate { get; }

    /// <summary>Its looks have changed: <see cref="Dress"/> builds them.</summary>
    public bool IsUndressed { get; private set; } = true;

    public RemoteAvatar(QelRemotePlayerState state, Node parent, UiNode? plates)
    {
        State = state;
        _targetPos = new(state.x, state.y, state.z);
        _root = new("RemotePlayer_" + state.characterName, parent) { Position = _targetPos, Rotation = Angles.Yaw(state.yaw) };
        _figure = _root.Add<QelCharacterAssembler>();
        if (plates) Plate = new(state, plates!);
    }

    /// <summary>A whole record: place, clothes, guild.</summary>
    public void Take(QelRemotePlayerState state)
    {
        (State, IsUndressed) = (state, true);
        _targetPos = new(state.x, state.y, state.z);
        Plate?.FormatNameplateLabel(state);
    }

    /// <summary>Where it is and what it does.</summary>
    public void TakeMove(QelRemotePlayerState move)
    {
        var s = State;
        (s.cityId, s.x, s.y, s.z, s.yaw, s.anim) = (move.cityId, move.x, move.y, move.z, move.yaw, move.anim);
        _targetPos = new(s.x, s.y, s.z);
        if (s.level == move.level) return;
        s.level = move.level;
        Plate?.FormatNameplateLabel(s);
    }

    public void Dress()
    {
        IsUndressed = false;
        var s = State;
        _figure.ApplyCharacterFromSaved(new()
        {
            characterName = s.characterName,
            race = s.race,
            gender = s.gender,
            bodyIndex = s.bodyIndex,
            heightIndex = s.heightIndex,
            volumeIndex = s.volumeIndex,
            armorIndex = s.armorIndex,
            weaponId = s.weaponId,
            shieldId = s.shieldId,
            headItemId = s.headItemId,
            shoulderItemId = s.shoulderItemId,
            chestItemId = s.chestItemId,
            legsItemId = s.legsItemId,
            handsItemId = s.handsItemId,
            feetItemId = s.feetItemId,
            avatarHatId = s.avatarHatId,
            avatarDressId = s.avatarDressId,
            jobSuitId = s.jobSuitId,
            jobType = s.jobType,
            level = s.level,
        });
        _currentAnim = "";
        _parts.Clear();
        _root.Collect(_parts);
        _parts.Sort((a, b) => b.Bounds.Size.LengthSquared().CompareTo(a.Bounds.Size.LengthSquared()));
        _hasWholeShadow = true;
    }

    public float DistanceTo(Vector3 eye) => Vector3.Distance(_root.Position, eye);

    /// <summary>In a crowd only those in front are drawn with everything: behind them trunk and coat throw the shadow of all.</summary>
    public void ShowDetail(bool isInFront)
    {
        if (isInFront == _hasWholeShadow) return;
        _hasWholeShadow = isInFront;
        for (int i = PartsWithShadow; i < _parts.Count; i++) if (_parts[i]) _parts[i].CastsShadow = isInFront;
    }

    public void Show(bool isHere)
    {
        if (_root.IsActiveSelf == isHere) return;
        _root.SetActive(isHere);
        _currentAnim = "";
    }

    public void Move(Camera? camera, double now)
    {
        float away = Vector3.Distance(_root.Position, _targetPos), dt = Clock.Delta;
        if (away > JumpsFrom) _root.Position = _targetPos;
        else if (away > 0) _root.Position = Vector3.Lerp(_root.Position, _targetPos, Math.Clamp(dt * 11, 0, 1));
        var turn = Angles.Yaw(State.yaw);
        if (_root.Rotation != turn) _root.Rotation = Quaternion.Slerp(_root.Rotation, turn, Math.Clamp(dt * 12, 0, 1));
        string anim = away > RunsFrom ? "run" : State.anim.Length > 0 ? State.anim : "idle";
        if (anim != _currentAnim)
        {
            _currentAnim = anim;
            _figure.PlayActionState(anim, State.weaponId, anim != "attack");
        }
        Plate?.UpdateNameplateScreenPos(_root, camera, now);
    }

    public void Leave()
    {
        EngineObject.Destroy(_root);
        Plate?.Leave();
    }
}
