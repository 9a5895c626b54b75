namespace Client;

// Without a service nobody tells where the others of the party are: they stand about where the party has them, and fight along.
public sealed partial class QelRemotePlayerManager
{
    const double PartyPause = 0.25;
    const float SeenFrom = 450, SeenUpTo = 520;   // who stands between the two neither comes nor goes
    const float WidestGlance = 50, LooksAround = 0.03f;   // degrees; how often at a pause

    readonly HashSet<string> _friends = [];
    IReadOnlyList<QelPartyMemberInfo> _party = [];
    double _nextPartyAt;

    void ShowParty(double now)
    {
        if (now < _nextPartyAt || _world.IsTeleporting || !_world.PlayerGo) return;
        _nextPartyAt = now + PartyPause;
        bool isServed = QelOnlineClient.Exists && !QelOnlineClient.Instance.IsLocalMode;
        ChooseFoe();
        if (isServed) FeelOthers();
        var hud = Hud;
        _party = hud && !isServed ? hud.MenuFeatures.ActivePartyMembers : [];
        ChooseHelper(_party, now);
        if (_party.Count == 0 && _friends.Count == 0) return;
        MeasurePace();
        Show(_party);
        Recover();
        Talk();
    }

    void Show(IReadOnlyList<QelPartyMemberInfo> party)
    {
        _friends.RemoveWhere(name =>
        {
            bool isGone = !party.Any(member => member.name == name && IsInSight(member, SeenUpTo));
            if (isGone) HandlePlayerLeft(name);
            return isGone;
        });
        foreach (var member in party) if (member.name != Hero?.characterName && IsInSight(member, SeenUpTo)) ShowFriend(member);
    }

    bool IsInSight(QelPartyMemberInfo member, float within) => member.hasWorldPos && member.city == _world.CurrentCity
        && FlatWay.Distance(member.patrolHomePos, _world.PlayerGo.Position) < within;

    void ShowFriend(QelPartyMemberInfo member)
    {
        bool isHere = _avatars.TryGetValue(member.name, out var avatar);
        if (!isHere && !IsInSight(member, SeenFrom)) return;
        if (isHere && (member.hpPct < Faint || HelpsUp(member, avatar!) || FightAlong(member, avatar!) || ComeAlong(member, avatar!))) return;
        var state = isHere ? avatar!.State : PartyGear.Dress(member);
        bool hasMoved = !isHere || member.patrolHomePos != new Vector3(state.x, state.y, state.z);
        if (hasMoved)
        {
            avatar?.Show(false);   // for this search only: he is not in his own way
            var place = member.patrolHomePos = FreePlaceAt(member.patrolHomePos);
            state.x = place.X;
            state.y = place.Y;
            state.z = place.Z;
            state.cityId = member.city!.id;
        }
        else if (!Rng.Hits(LooksAround)) return;
        var toPlayer = QelPlayerController.LookRotationVisual(_world.PlayerGo.Position - member.patrolHomePos);
        state.yaw = Angles.ToEuler(toPlayer).Y + Rng.Range(-WidestGlance, WidestGlance);
        if (isHere) avatar!.TakeMove(state);
        else SpawnOrUpdateAvatar(state);
        _friends.Add(member.name);
        _lastNewsAt = 0;   // nobody waits for news of them
    }

    /// <summary>On open ground, beside all others and the hero.</summary>
    Vector3 FreePlaceAt(Vector3 home)
    {
        const int Tries = 8;
        var place = home;
        for (int i = 0; i < Tries; i++)
        {
            var aside = Rng.InCircle() * ElbowRoom * i;
            var ground = _world.FindSafeFlatGroundNear(home + new Vector3(aside.X, 0, aside.Y), 240, allowSafeZone: true, preferNearRefY: true);
            place = _world.BesideOthers(ground);
            if (FlatWay.Distance(place, _world.PlayerGo.Position) > ElbowRoom) break;
        }
        return place;
    }
}
