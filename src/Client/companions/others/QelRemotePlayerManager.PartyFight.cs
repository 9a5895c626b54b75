namespace Client;

// Friends help against whoever is after one of the party, and whom the hero goes for; who is too strong for one is fought by all who are near. Each
// client has monsters of its own: the others' blows hurt them here too.
public sealed partial class QelRemotePlayerManager
{
    const float HelpsWithin = 200, FightsOnWithin = 320;   // of the hero; a great blow may drive him far off
    const float HandReach = 15, ShotReach = 72, Settled = 6, Astray = 26;   // from a foe's skin, and from the own place around him
    const float Together = 110;
    const float BlowPower = 2.1f;   // of the hero's plain attack: his skills hit harder than his weapon alone. All share it when the foe is no great one
    const double BlowPause = 1.7, Lull = 5;   // who steps out of danger still fights

    static readonly Walker Friend = new(WalkRules.OnFoot);
    static readonly LocalPath Ways = new(most: 300);

    readonly List<Vector3> _friendsWay = [];
    readonly Dictionary<string, double> _nextBlows = [];   // of those who stand where they can strike
    readonly HashSet<string> _company = [];   // those who came; a great blow may drive them far off
    QelMonsterAI? _partyFoe, _lastFoe;
    float _firstPlace;

    void ChooseFoe()
    {
        var former = _partyFoe;
        if (!former || !IsForParty(former) || !IsGreat(former))
            _partyFoe = _world.ActiveMobs.Find(foe => IsForParty(foe) && IsGreat(foe)) is var great && great ? great
                : former && IsForParty(former) ? former : _world.ActiveMobs.Find(IsForParty);
        foreach (var foe in _world.ActiveMobs) if (foe && IsAfterFriend(foe) && !IsNearHero(foe)) foe.GoHome();   // they held it for him, and he is gone
        if (_partyFoe == former || !_partyFoe) return;
        if (_partyFoe != _lastFoe)
        {
            _nextBlows.Clear();
            _company.Clear();
        }
        _lastFoe = _partyFoe;
        var way = _world.PlayerGo.Position - _partyFoe.Node.Position;
        _firstPlace = MathF.Atan2(way.Z, way.X);
    }

    bool IsForParty(QelMonsterAI foe) => foe && !foe.IsDead && !foe.IsReturning && foe.Node.IsActive && IsNearHero(foe)
        && (foe.IsAfter(_world.PlayerGo) || IsAfterFriend(foe) || foe == _partyFoe && foe.IsEngaged || IsHerosAim(foe));

    bool IsNearHero(QelMonsterAI foe) =>
        FlatWay.Distance(foe.Node.Position, _world.PlayerGo.Position) < (IsAfterFriend(foe) ? FightsOnWithin : HelpsWithin);

    /// <summary>He goes for it and hasn't struck yet. Nobody wakes a great boss for him.</summary>
    bool IsHerosAim(QelMonsterAI foe) => _world.PlayerCtrl is var player && player.SelectedMonster == foe && player.IsFighting && !foe.IsUniqueBoss;

    bool IsAfterFriend(QelMonsterAI foe) => _remoteRoot && foe.Victim is var victim && victim && victim.Parent == _remoteRoot;

    static bool IsGreat(QelMonsterAI foe) => foe.IsUniqueBoss || foe.IsAnyPartyGrade;

    /// <summary>Whom the foe fights in the hero's place: always the same while he holds it. Nobody when all have left.</summary>
    public Node? WhoHolds(QelMonsterAI foe, Node former)
    {
        if (!_partyFoe) return null;
        var here = foe.Node.Position;
        RemoteAvatar? nearest = null;
        foreach (var (name, avatar) in _avatars)
        {
            bool fights = _friends.Contains(name) || _nextBlows.TryGetValue(name, out double next) && Clock.Now < next + Lull;
            if (!fights || !avatar.IsHere || avatar.HasFallen || avatar.DistanceTo(here) > HelpsWithin) continue;
            if (avatar.Node == former) return former;
            if (nearest == null || avatar.DistanceTo(here) < nearest.DistanceTo(here)) nearest = avatar;
        }
        return nearest?.Node;
    }

    /// <summary>
    /// A boss is the hero's own: they strike it in his name as long as he can answer for it. Only for a healer do they hold the lesser ones.
    /// </summary>
    Node StrikerFor(RemoteAvatar friend, QelMonsterAI foe) =>
        foe.IsUniqueBoss && _world.CanPlayerBeFought && (foe.HasGreatBlows || !IsHeroHealer) ? _world.PlayerGo : friend.Node;

    /// <summary>Real players lead themselves; whoever swings his weapon beside the foe strikes him.</summary>
    void FeelOthers()
    {
        var foe = _partyFoe;
        if (!foe || !IsGreat(foe)) return;   // beside an ordinary monster they fight one of their own
        foreach (var avatar in _avatars.Values)
            if (avatar.IsHere && avatar.State is { anim: "attack" or "skill" } state
                && avatar.DistanceTo(foe.Node.Position) < foe.Bulk + ShotReach + Astray)
                Strike(foe, _world.CanPlayerBeFought ? _world.PlayerGo : avatar.Node, state.characterName, state.level, new(state.x, state.y, state.z));
    }

    /// <summary>A friend whom no player leads surrounds the foe with the others, and steps aside when the ground warns him.</summary>
    /// <returns>False when there is nothing to fight for him.</returns>
    bool FightAlong(QelPartyMemberInfo member, RemoteAvatar avatar)
    {
        var (here, state, foe) = (member.patrolHomePos, avatar.State, _partyFoe);
        if (!foe || FlatWay.Distance(here, foe.Node.Position) > HelpsWithin && !_company.Contains(member.name))
        {
            if (state.anim != "attack") return false;
            state.anim = "idle";
            avatar.TakeMove(state);
            return false;
        }
        _company.Add(member.name);
        var (boss, (number, all)) = (foe, PlaceInRing(member));
        var own = !IsGreat(foe) || IsHeroHealer && !foe.HasGreatBlows ? OwnFoe(member, avatar) : number % 2 == 1 ? FollowerFor(avatar) : null;
        if (own) foe = own;
        var there = foe.Node.Position;
        // Shooters stay on the hero's side: behind the foe they would be out of each other's reach.
        float share = (float)number / all;
        var place = there + (PartyGear.ShootsFromAfar(member) ? FlatWay.At(_firstPlace + (share - 0.5f) * MathF.PI) * (foe.Bulk + ShotReach)
            : FlatWay.At(_firstPlace + share * MathF.Tau) * (foe.Bulk + HandReach));
        // Whom it follows stays where he is, or it would come along, and leads it back to the others when they have strayed.
        if (foe.IsAfter(avatar.Node) && foe.DistanceTo(here) < foe.Bulk + ReachOf(member) + Astray) place = BackToHero(here);
        bool isMenaced = boss.IsMenaced(here);
        if (isMenaced || boss.IsMenaced(place)) place = isMenaced ? boss.SafeNear(here) : here;
        float away = FlatWay.Distance(here, place);
        if (away > (state.anim == "attack" && !isMenaced ? Astray : Settled)) MoveOn(member, avatar, place, there);
        else
        {
            Stand(member, avatar, "attack", there);
            Strike(foe, StrikerFor(avatar, foe), member.name, member.level, here);
        }
        return true;
    }

    Vector3 BackToHero(Vector3 here)
    {
        var hero = _world.PlayerGo.Position;
        return FlatWay.Distance(here, hero) > Together ? hero + FlatWay.Between(hero, here) * (Together / 2) : here;
    }

    static float ReachOf(QelPartyMemberInfo friend) => PartyGear.ShootsFromAfar(friend) ? ShotReach : HandReach;

    /// <summary>As far as he runs until the next look, and round what stands between.</summary>
    void MoveOn(QelPartyMemberInfo friend, RemoteAvatar avatar, Vector3 place, Vector3 looksAt, float speed = QelPlayerStats.BaseRunSpeed)
    {
        const float Step = 3;
        var here = friend.patrolHomePos;
        Ways.TryBuildLocalPhysicsPath(here, place, _world.ActiveNavGrid, isWide: false, isMounted: false, _friendsWay, out _);
        float left = (float)PartyPause * speed;
        foreach (var corner in _friendsWay)
            for (; left > 0 && FlatWay.Distance(here, corner) is var away and > 0.1f; left -= Step)
                if (!Friend.TryGo(here, corner - here, MathF.Min(MathF.Min(left, Step), away), out here)) left = 0;
        friend.patrolHomePos = here;
        Stand(friend, avatar, "run", looksAt);
    }

    static void Stand(QelPartyMemberInfo friend, RemoteAvatar avatar, string doing, Vector3 looksAt)
    {
        var (here, state) = (friend.patrolHomePos, avatar.State);
        state.x = here.X;
        state.y = here.Y;
        state.z = here.Z;
        state.anim = doing;
        state.yaw = Angles.ToEuler(QelPlayerController.LookRotationVisual(looksAt - here)).Y;
        avatar.TakeMove(state);
    }

    /// <summary>Who fights hand to hand draws off whoever is after somebody else, then strikes what is after him; shooters help the hero with his.</summary>
    QelMonsterAI? OwnFoe(QelPartyMemberInfo member, RemoteAvatar avatar)
    {
        var (friend, aim) = (avatar.Node, _world.PlayerCtrl.SelectedMonster);
        bool isAimOurs = aim && IsForParty(aim);
        if (PartyGear.ShootsFromAfar(member)) return isAimOurs ? aim : null;
        var loose = Nearest(foe => !foe.IsAfter(friend) && !IsHeldByFighter(foe));
        return loose ? loose : isAimOurs && aim!.IsAfter(friend) ? aim : Nearest(foe => foe.IsAfter(friend));

        QelMonsterAI? Nearest(Func<QelMonsterAI, bool> isMeant) =>
            _world.ActiveMobs.Nearest(friend.Position, HelpsWithin, foe => IsForParty(foe) && isMeant(foe));
    }

    bool IsHeldByFighter(QelMonsterAI foe) => FriendAt(foe.Victim) is { } friend && !PartyGear.ShootsFromAfar(friend);

    /// <summary>Every second of them draws off whom the boss has called: first the one who is after him, then one who is after the hero.</summary>
    QelMonsterAI? FollowerFor(RemoteAvatar friend)
    {
        var (hero, here) = (_world.PlayerGo, friend.Node);
        return Nearest(here) is var own && own ? own : Nearest(hero);

        QelMonsterAI? Nearest(Node victim) => _world.ActiveMobs.Nearest(here.Position, HelpsWithin,
            monster => QelCombatSystem.IsLiving(monster) && monster.IsBossSummon && monster.IsAfter(victim));
    }

    /// <summary>They divide the ring round a foe among them; place 0 is the hero's.</summary>
    (int Number, int All) PlaceInRing(QelPartyMemberInfo member)
    {
        int number = 1, all = 1;
        foreach (var other in _party)
        {
            if (other.name == Hero?.characterName) continue;
            if (other == member) number = all;
            all++;
        }
        return (number, all);
    }

    /// <summary>As hard as the hero would at that level.</summary>
    void Strike(QelMonsterAI foe, Node striker, string name, int level, Vector3 from)
    {
        bool isFirst = !_nextBlows.TryGetValue(name, out double next);
        if (!isFirst && Clock.Now < next) return;
        _nextBlows[name] = Clock.Now + (isFirst ? Rng.Range(0, (float)BlowPause) : BlowPause);   // they don't strike as one
        if (isFirst) return;
        var stats = _world.Stats;
        bool isMagic = stats.BaseMagAtkMax > stats.BasePhyAtkMax;
        int attack = isMagic ? Rng.Range(stats.BaseMagAtkMin, stats.BaseMagAtkMax + 1) : Rng.Range(stats.BasePhyAtkMin, stats.BasePhyAtkMax + 1);
        float asHero = Math.Clamp((float)level / Math.Max(stats.CharData.level, 1), 0.2f, 1.5f);
        float power = IsGreat(foe) || foe.IsBossSummon ? BlowPower : BlowPower / Math.Max(Hud!.MenuFeatures.ActivePartyMembers.Count - 1, 1);
        foe.TakeDamage(Blows.Damage(power * asHero * asHero * attack, 1, Guard.Of(foe, isMagic)), isCrit: false, striker, helper: from);
    }
}
