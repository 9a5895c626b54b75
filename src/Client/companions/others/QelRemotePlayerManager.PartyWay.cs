namespace Client;

// Friends who stand near come along when the hero walks on. They tread in his footprints, so that no wall stops them; whoever is far off waits for a call.
public sealed partial class QelRemotePlayerManager
{
    const float SetsOutFrom = 66, StopsAt = 26, Lane = 7;

    Vector3 _heroWas;
    float _heroPace;

    void MeasurePace()
    {
        var here = _world.PlayerGo.Position;
        (_heroWas, _heroPace) = (here, (_heroPace + FlatWay.Distance(_heroWas, here) / (float)PartyPause) / 2);
    }

    /// <returns>False when he may stay where he is.</returns>
    bool ComeAlong(QelPartyMemberInfo friend, RemoteAvatar avatar)
    {
        var (here, hero, isOnTheWay) = (friend.patrolHomePos, _world.PlayerGo.Position, avatar.State.anim == "run");
        float away = FlatWay.Distance(here, hero);
        var (number, _) = PlaceInRing(friend);
        if (isOnTheWay ? away <= StopsAt + 5 * number : away <= SetsOutFrom || !friend.isNear)
        {
            if (isOnTheWay) Stand(friend, avatar, "idle", hero);
            return false;
        }
        float pace = Math.Clamp(1.3f * _heroPace, QelPlayerStats.BaseRunSpeed, 3 * QelPlayerStats.BaseRunSpeed);
        var next = _world.CompanionCtrl.Footprints.After(here, pace * (float)PartyPause)?.Print ?? hero;
        var aside = Vector3.Cross(FlatWay.Between(here, next), Vector3.UnitY) * (number % 2 == 0 ? Lane : -Lane);
        if (QelWorldManager.IsSpawnClearOfSolidObstacles(next + aside, ElbowRoom / 2)) next += aside;
        MoveOn(friend, avatar, next, next, pace);
        return true;
    }
}
