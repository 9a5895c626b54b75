namespace Client;

// The others of the party are no players, so no service tells of them: they stand where the party has them, and walk their small round there.
public sealed partial class QelRemotePlayerManager
{
    const double PartyPause = 0.25;
    const float SeenFrom = 450, SeenUpTo = 520;   // who stands between the two neither comes nor goes
    const float WidestGlance = 50, LooksAround = 0.03f;   // degrees; how often at a pause
    const float SetsOutFrom = 5, Pace = 10;   // the round is so slow that he takes a few steps at a time; units a second

    readonly Dictionary<string, Vector3> _friends = [];   // where each has his place
    double _nextPartyAt;

    void ShowParty(double now)
    {
        if (now < _nextPartyAt || _world.IsTeleporting) return;
        _nextPartyAt = now + PartyPause;
        var party = Hud.MenuFeatures.ActivePartyMembers;
        if (party.Count > 0 || _friends.Count > 0) Show(party);
    }

    void Show(IReadOnlyList<QelPartyMemberInfo> party)
    {
        foreach (string name in _friends.Keys)
        {
            if (party.Any(member => member.name == name && IsInSight(member, SeenUpTo))) continue;
            _friends.Remove(name);
            HandlePlayerLeft(name);
        }
        foreach (var member in party) if (member.name != Hero?.characterName && IsInSight(member, SeenUpTo)) ShowFriend(member);
    }

    bool IsInSight(QelPartyMemberInfo member, float within) => member.hasWorldPos && member.city == _world.CurrentCity
        && FlatWay.Distance(member.patrolHomePos, _world.PlayerGo.Position) < within;

    void ShowFriend(QelPartyMemberInfo member)
    {
        bool isHere = _avatars.TryGetValue(member.name, out var avatar), isKnown = _friends.TryGetValue(member.name, out var home);
        if (isHere ? !isKnown : !IsInSight(member, SeenFrom)) return;   // a player may have the same name
        if (isHere && home == member.patrolHomePos)
        {
            WalkRound(member, avatar!);
            return;
        }
        avatar?.Show(false);   // for this search only: he is not in his own way
        var place = _friends[member.name] = member.patrolHomePos = FreePlaceAt(member.patrolHomePos);
        var state = isHere ? avatar!.State : PartyGear.Dress(member);
        state.cityId = member.city!.id;
        Stand(state, place, "idle", LookAtHero(place));
        if (isHere) avatar!.TakeMove(state);
        else SpawnOrUpdateAvatar(state);
    }

    void WalkRound(QelPartyMemberInfo member, RemoteAvatar avatar)
    {
        const float Step = Pace * (float)PartyPause;
        var state = avatar.State;
        var here = new Vector3(state.x, state.y, state.z);
        bool isWalking = state.anim == "walk";
        float away = FlatWay.Distance(here, member.worldPos);
        if (away > (isWalking ? Step : SetsOutFrom) && Walker.Hero.TryStep(here, member.worldPos - here, Step, out var place) && place != here)
            Stand(state, place, "walk", Angles.ToEuler(QelPlayerController.LookRotationVisual(place - here)).Y);
        else if (isWalking || Rng.Hits(LooksAround)) Stand(state, here, "idle", isWalking ? state.yaw : LookAtHero(here));
        else return;
        avatar.TakeMove(state);
    }

    float LookAtHero(Vector3 from) =>
        Angles.ToEuler(QelPlayerController.LookRotationVisual(_world.PlayerGo.Position - from)).Y + Rng.Range(-WidestGlance, WidestGlance);

    static void Stand(QelRemotePlayerState state, Vector3 place, string doing, float yaw)
    {
        state.x = place.X;
        state.y = place.Y;
        state.z = place.Z;
        state.anim = doing;
        state.yaw = yaw;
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
