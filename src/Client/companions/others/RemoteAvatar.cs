namespace Client;

/// <summary>Another player as seen here: a figure that glides after the last place that was told.</summary>
sealed class RemoteAvatar
{
    const float JumpsFrom = 30, RunsFrom = 0.5f;
    const float WalksBelow = 18;   // units a second
    const float Arrived = 0.05f, Turned = 0.999999f;   // whoever stands costs nothing then
    const float SimpleFrom = 95;
    const float NameHeight = 22.5f;   // above the feet
    const double LostAfter = 5;   // seconds; every client shows life twice in that time
    const int PartsWithShadow = 2, FarPause = 2, LightPause = 2, FarLightPause = 4;   // frames

    readonly Node _root;
    readonly QelCharacterAssembler _figure;
    readonly SeenThrough _seenThrough = new();
    ToldWay _way;
    string _currentAnim = "";
    double _heardAt;
    readonly List<Renderer> _parts = [];
    readonly List<QelEfpGraphInstance> _lights = [];
    bool _isInFront = true;

    public QelRemotePlayerState State { get; private set; }
    public RemotePlate? Plate { get; }

    /// <summary>Its looks have changed: <see cref="Dress"/> builds them.</summary>
    public bool IsUndressed { get; private set; } = true;

    public RemoteAvatar(QelRemotePlayerState state, Node parent, UiNode? plates)
    {
        State = state;
        _way = new(new(state.x, state.y, state.z));
        _root = new("RemotePlayer_" + state.characterName, parent) { Position = _way.End, Rotation = Angles.Yaw(state.yaw) };
        _figure = _root.Add<QelCharacterAssembler>();
        _figure.SharesSurfaces = true;
        if (plates) Plate = new(state, plates);
    }

    /// <summary>A whole record: place, clothes, guild.</summary>
    public void Take(QelRemotePlayerState state)
    {
        (State, IsUndressed) = (state, true);
        GoTo(new(state.x, state.y, state.z));
        Plate?.FormatNameplateLabel(state);
    }

    /// <summary>Where it is and what it does.</summary>
    public void TakeMove(QelRemotePlayerState move)
    {
        var s = State;
        s.cityId = move.cityId;
        s.x = move.x;
        s.y = move.y;
        s.z = move.z;
        s.yaw = move.yaw;
        s.anim = move.anim;
        (s.hp, s.maxHp) = (move.hp, move.maxHp);
        GoTo(new(s.x, s.y, s.z));
        if (s.level == move.level) return;
        s.level = move.level;
        Plate?.FormatNameplateLabel(s);
    }

    void GoTo(Vector3 place)
    {
        _heardAt = Clock.UnscaledNow;
        if (Vector3.Distance(place, _way.End) > JumpsFrom) (_way, _root.Position) = (new(place), place);
        else _way.GoTo(place, Clock.Now);
    }

    public void Dress()
    {
        IsUndressed = false;
        _figure.ApplyCharacterFromSaved(CharacterOf(State));
        _currentAnim = "";
        _lights.Clear();
        _root.Collect(_lights);
        foreach (var light in _lights) light.ThinOut();
        _parts.Clear();
        _root.Collect(_parts);
        _parts.RemoveAll(part => !part.CastsShadow);   // lights and sparkles
        _parts.Sort((a, b) => SizeOf(b).CompareTo(SizeOf(a)));
        _isInFront = true;
    }

    internal static QelSavedCharacter CharacterOf(QelRemotePlayerState state)
    {
        var character = state.ToCharacter();
        var bodies = QelDatabase.Instance.GetCreateChars(state.race, state.gender);   // of which the player chose one when he made his hero
        if (bodies.Count > 0) character.charRefId = bodies[Faces.BodyOf(Math.Clamp(state.bodyIndex, 0, Faces.Count - 1), bodies.Count)].id;
        return character;
    }

    /// <summary>Of the part itself: the bounds of a skin are those of the whole body, and a spear is long but thin.</summary>
    static float SizeOf(Renderer part) =>
        part is SkinnedRenderer skin && skin.Mesh && skin.Mesh.Bounds.Size is var size ? size.X * size.Y * size.Z : 0;

    public bool IsHere => _root.IsActiveSelf;

    public float DistanceTo(Vector3 eye) => Vector3.Distance(_root.Position, eye);

    /// <summary>
    /// In a crowd only those in front are drawn with everything. Farther off who wears a whole set is one piece; of all others trunk and coat throw
    /// the shadow, and far away bones and lights move in fewer frames.
    /// </summary>
    public void ShowDetail(bool isInFront, float distance)
    {
        bool isFar = !isInFront && distance > SimpleFrom * Quality.Current.DetailDistance;
        _figure.ShowFromAfar(isFar);
        _figure.FramesPerPose = isFar ? FarPause : 1;
        foreach (var light in _lights) if (light) light.LeastPause = isFar ? FarLightPause : LightPause;
        if (isInFront == _isInFront) return;
        _isInFront = isInFront;
        for (int i = PartsWithShadow; i < _parts.Count; i++) if (_parts[i]) _parts[i].CastsShadow = isInFront;
    }

    public void Show(bool isHere)
    {
        if (_root.IsActiveSelf == isHere) return;
        _root.SetActive(isHere);
        _currentAnim = "";
    }

    public void Move()
    {
        float dt = Clock.Delta, away = Vector3.Distance(_root.Position, _way.End);
        if (away > 0) _root.Position = away < Arrived ? _way.End : Vector3.Lerp(_root.Position, _way.At(Clock.Now), Math.Clamp(dt * 11, 0, 1));
        var turn = Angles.Yaw(State.yaw);
        float alike = MathF.Abs(Quaternion.Dot(_root.Rotation, turn));
        if (alike < Turned) _root.Rotation = Quaternion.Slerp(_root.Rotation, turn, Math.Clamp(dt * 12, 0, 1));
        string told = State.anim.Length > 0 ? State.anim : "idle";
        if (told is "run" or "attack" or "skill" && Clock.UnscaledNow - _heardAt > LostAfter) told = "idle";   // or he would run on the spot
        bool strolls = told == "walk", isOnTheWay = away > RunsFrom || strolls || told == "run";   // who is slow is never far behind
        string anim = State is { hp: <= 0, maxHp: > 0 } ? "die" : isOnTheWay ? strolls || _way.Speed < WalksBelow ? "walk" : "run" : told;
        bool flies = anim == "run" && _figure.HasAnimatedAvatarWings;
        if (flies) anim = "avatar_fly";   // as he sees himself
        bool strikesAgain = anim == "attack" && !_figure.IsPlayingOneShotClip;
        if (anim != _currentAnim || strikesAgain)
        {
            _currentAnim = anim;
            _figure.PlayActionState(anim, State.weaponId, anim is not ("attack" or "die") && !QelCharacterAssembler.IsGesture(anim));
            _figure.SyncAvatarWingLocomotion(flies);
        }
        if (anim is "walk" or "run") _figure.SetLocomotionSpeedScale(_way.Speed / _figure.CurrentLocomotionWalkSpeed);
    }

    /// <summary>After the camera has moved.</summary>
    public void Follow(Camera? camera)
    {
        if (_root.IsActiveSelf)
        {
            bool isUpright = _currentAnim != "die";
            _seenThrough.Update(_root, isUpright: isUpright);
            var above = _root.Position + new Vector3(0, NameHeight, 0);
            Plate?.UpdateNameplateScreenPos(isUpright ? above : _figure.AboveLying() ?? above, camera);
        }
        else Plate?.Show(false);
    }

    public void Leave()
    {
        EngineObject.Destroy(_root);
        Plate?.Leave();
    }
}
