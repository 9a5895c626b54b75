namespace Client;

// Friends who stand near come along when the hero walks on. They tread in his footsteps, so that no wall stops them; whoever is far off waits for a call.
public sealed partial class QelRemotePlayerManager
{
    const float Footstep = 12, Leap = 110;
    const int LongestWay = 64;   // footsteps
    const float SetsOutFrom = 66, StopsAt = 26, Lane = 9;

    readonly List<Vector3> _footsteps = [];
    Vector3 _heroWas;
    float _heroPace;

    void MarkWay()
    {
        var here = _world.PlayerGo.Position;
        float step = FlatWay.Distance(_heroWas, here);
        (_heroWas, _heroPace) = (here, (_heroPace + step / (float)PartyPause) / 2);
        if (step > Leap) _footsteps.Clear();
        if (_footsteps.Count > 0 && FlatWay.Distance(_footsteps[^1], here) < Footstep) return;
        _footsteps.Add(here);
        if (_footsteps.Count > LongestWay) _footsteps.RemoveAt(0);
    }

    /// <returns>False when he may stay where he is.</returns>
    bool ComeAlong(QelPartyMemberInfo friend, RemoteAvatar avatar)
    {
        var (here, hero, isOnTheWay) = (friend.patrolHomePos, _world.PlayerGo.Position, avatar.State.anim == "run");
        float away = FlatWay.Distance(here, hero);
        var (number, _) = PlaceInRing(friend);
        bool comes = isOnTheWay ? away > StopsAt + 5 * number : away > SetsOutFrom && friend.isNear;
        if (!comes || _footsteps.Count == 0)
        {
            if (isOnTheWay) Stand(friend, avatar, "idle", hero);
            return false;
        }
        int nearest = 0;
        for (int i = 1; i < _footsteps.Count; i++)
            if (FlatWay.Distance(_footsteps[i], here) <= FlatWay.Distance(_footsteps[nearest], here)) nearest = i;
        var next = _footsteps[Math.Min(nearest + 1, _footsteps.Count - 1)];
        var aside = Vector3.Cross(FlatWay.Between(here, next), Vector3.UnitY) * (number % 2 == 0 ? Lane : -Lane);
        if (QelWorldManager.IsSpawnClearOfSolidObstacles(next + aside, ElbowRoom / 2)) next += aside;
        float pace = Math.Clamp(1.3f * _heroPace, QelPlayerStats.BaseRunSpeed, 3 * QelPlayerStats.BaseRunSpeed);
        MoveOn(friend, avatar, next, next, pace);
        return true;
    }
}
