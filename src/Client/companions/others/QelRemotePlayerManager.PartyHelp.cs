namespace Client;

// Who lies on the ground and waits for help is helped up by one of his party: a healer from afar, or else whoever is nearest comes to him.
public sealed partial class QelRemotePlayerManager
{
    const double HealerTakes = 3, OthersTake = 7;   // seconds from the call for help

    QelPartyMemberInfo? _helper;
    double _helpsAt;

    void ChooseHelper(IReadOnlyList<QelPartyMemberInfo> party, double now)
    {
        var (hud, hero) = (Hud, _world.PlayerGo.Position);
        if (!hud || !hud.IsWaitingForHelp || !_world.Stats.IsDead) _helper = null;
        else if (_helper == null || !party.Contains(_helper) || _helper.hpPct < Faint || !IsInSight(_helper, HelpsWithin))
        {
            _helper = party.Where(member => member.name != Hero?.characterName && member.hpPct >= Faint && IsInSight(member, HelpsWithin))
                .OrderByDescending(PartyGear.Heals).ThenBy(member => FlatWay.Distance(member.patrolHomePos, hero)).FirstOrDefault();
            if (_helper != null) _helpsAt = now + (PartyGear.Heals(_helper) ? HealerTakes : OthersTake);
        }
    }

    /// <returns>False when he has something else to do, or the ground there warns him.</returns>
    bool HelpsUp(QelPartyMemberInfo member, RemoteAvatar avatar)
    {
        var hero = _world.PlayerGo.Position;
        if (member != _helper || _partyFoe && (_partyFoe.IsMenaced(hero) || _partyFoe.IsMenaced(member.patrolHomePos))) return false;
        float reach = PartyGear.Heals(member) ? ShotReach : ElbowRoom;
        if (FlatWay.Distance(member.patrolHomePos, hero) > reach + Settled)
        {
            MoveOn(member, avatar, hero + FlatWay.Between(hero, member.patrolHomePos) * reach, hero);
            return true;
        }
        Stand(member, avatar, "idle", hero);
        if (Clock.UnscaledNow < _helpsAt) return true;
        _helper = null;
        _world.BeHelpedUp(member.name);
        return true;
    }
}
