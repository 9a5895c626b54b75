namespace Client;

// Who is here. A player of another city is kept, unseen, until it comes back.
public sealed partial class QelRemotePlayerManager
{
    const float EndOfTheWorld = 1e6f;
    const int InFront = 8;
    const double DetailSeconds = 0.5, Arriving = 5;
    const float ElbowRoom = 15;

    readonly Dictionary<string, RemoteAvatar> _avatars = new(StringComparer.OrdinalIgnoreCase);
    readonly List<(float Distance, RemoteAvatar Avatar)> _byDistance = [];
    double _nextDetailAt;
    Node? _remoteRoot;

    /// <summary>Holds all of them; nothing while nobody has come.</summary>
    public Node? Figures => _remoteRoot;

    public void ClearAllRemotePlayers()
    {
        foreach (var avatar in _avatars.Values) avatar.Leave();
        _avatars.Clear();
    }

    void HandleSnapshot(int cityId, List<QelRemotePlayerState> players)
    {
        _lastNewsAt = Clock.UnscaledNow;
        KeepOnly(players.Select(static player => player.characterName));
        foreach (var state in players) SpawnOrUpdateAvatar(state);   // after a short cut those who are still there don't vanish for a moment
        if (Clock.UnscaledNow - _arrivedAt > Arriving || !_world.PlayerGo) return;
        _world.StepAside();
    }

    /// <summary>And the friends of the party, of whom no service knows.</summary>
    void KeepOnly(IEnumerable<string> players)
    {
        foreach (string name in _avatars.Keys.Except(players.Concat(_friends.Keys), _avatars.Comparer).ToList()) HandlePlayerLeft(name);
    }

    /// <summary>After a change of the language.</summary>
    public void RefreshNameplateText()
    {
        foreach (var avatar in _avatars.Values) avatar.Plate?.FormatNameplateLabel(avatar.State);
    }

    public bool IsHere(string characterName) => _avatars.ContainsKey(characterName);

    /// <summary>So near that the two would touch.</summary>
    public bool IsSomebodyAt(Vector3 place)
    {
        foreach (var avatar in _avatars.Values) if (avatar.IsHere && avatar.DistanceTo(place) < ElbowRoom) return true;
        return false;
    }

    void HandlePlayerJoined(QelRemotePlayerState st)
    {
        _lastNewsAt = Clock.UnscaledNow;
        SpawnOrUpdateAvatar(st);
    }

    /// <summary>Tells nothing of what is done in the new clothes: who changes his hat while he sits stays seated.</summary>
    void HandlePlayerEquipChanged(QelRemotePlayerState st)
    {
        _lastNewsAt = Clock.UnscaledNow;
        if (_avatars.TryGetValue(st.characterName, out var avatar))
        {
            st.anim = avatar.State.anim;
            st.hp = avatar.State.hp;
            st.maxHp = avatar.State.maxHp;
        }
        SpawnOrUpdateAvatar(st);
    }

    void HandlePlayerLeft(string characterName)
    {
        if (_avatars.Remove(characterName, out var avatar)) avatar.Leave();
    }

    internal void HandlePlayerMoved(QelRemotePlayerState st)
    {
        _lastNewsAt = Clock.UnscaledNow;
        if (HasPlace(st) && _avatars.TryGetValue(st.characterName, out var avatar)) avatar.TakeMove(st);
    }

    internal void SpawnOrUpdateAvatar(QelRemotePlayerState? st)
    {
        if (Hero is not { } hero || st is not { characterName.Length: > 0 } || !HasPlace(st)
            || st.characterName.Is(hero.characterName)) return;
        if (!_remoteRoot) _remoteRoot = new("OnlineRemotePlayers");
        if (_avatars.TryGetValue(st.characterName, out var avatar)) avatar.Take(st);
        else _avatars.Add(st.characterName, new(st, _remoteRoot, _world.WorldNameplateLayer));
    }

    static bool HasPlace(QelRemotePlayerState st) =>
        MathF.Abs(st.x) < EndOfTheWorld && MathF.Abs(st.y) < EndOfTheWorld && MathF.Abs(st.z) < EndOfTheWorld && float.IsFinite(st.yaw);

    /// <summary>One figure a frame is dressed: a crowd that arrives at once must not stop the game.</summary>
    void MoveAvatars(double now)
    {
        if (_avatars.Count == 0) return;
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (camera && now >= _nextDetailAt) ChooseDetail(camera.Node.Position, now);
        int city = _world.CurrentCity?.id ?? 0;
        bool mayDress = true;
        foreach (var avatar in _avatars.Values)
        {
            bool isHere = avatar.State.cityId == city || avatar.State.cityId == 0;
            avatar.Show(isHere);
            if (!isHere) continue;
            if (avatar.IsUndressed && mayDress)
            {
                mayDress = false;
                avatar.Dress();
            }
            avatar.Move();
        }
    }

    protected override void LateTick()
    {
        if (_avatars.Count == 0) return;
        var camera = QelGameFlowManager.GetCachedMainCamera();
        foreach (var avatar in _avatars.Values) avatar.Follow(camera);
    }

    void ChooseDetail(Vector3 eye, double now)
    {
        _nextDetailAt = now + DetailSeconds;
        _byDistance.Clear();
        foreach (var avatar in _avatars.Values) _byDistance.Add((avatar.DistanceTo(eye), avatar));
        _byDistance.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        for (int i = 0; i < _byDistance.Count; i++) _byDistance[i].Avatar.ShowDetail(i < InFront, _byDistance[i].Distance);
    }
}
