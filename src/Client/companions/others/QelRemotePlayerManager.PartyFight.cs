namespace Client;

// Friends help against whoever is after the hero; who is too strong for one is fought by all who are near. Each client has monsters of its own: the
// others' blows hurt them here too.
public sealed partial class QelRemotePlayerManager
{
    const float HelpsWithin = 200;
    const float HandReach = 15, ShotReach = 72, Settled = 6, Astray = 26;   // from a foe's skin, and from the own place around him
    const float BlowPower = 2.1f;   // of the hero's plain attack: his skills hit harder than his weapon alone. All share it when the foe is no great one
    const double BlowPause = 1.7, Lull = 5;   // who steps out of danger still fights

    readonly Dictionary<string, double> _nextBlows = [];   // of those who stand where they can strike
    readonly HashSet<string> _company = [];   // those who came; a great blow may drive them far off
    QelMonsterAI? _partyFoe, _lastFoe;
    float _firstPlace;

    void ChooseFoe()
    {
        var (hero, former) = (_world.PlayerGo, _partyFoe);
        if (!former || !IsForParty(former) || !IsGreat(former))
            _partyFoe = _world.ActiveMobs.Find(foe => IsForParty(foe) && IsGreat(foe)) is var great && great ? great
                : former && IsForParty(former) ? former : _world.ActiveMobs.Find(IsForParty);
        if (_partyFoe == former) return;
        if (former && former.IsEngaged && !former.IsAfter(hero)) former.GoHome();   // they held it for him, and he is gone
        if (!_partyFoe) return;
        if (_partyFoe != _lastFoe)
        {
            _nextBlows.Clear();
            _company.Clear();
        }
        _lastFoe = _partyFoe;
        var way = hero.Position - _partyFoe.Node.Position;
        _firstPlace = MathF.Atan2(way.Z, way.X);

        bool IsForParty(QelMonsterAI foe) => foe && !foe.IsDead && foe.Node.IsActive
            && (foe.IsAfter(hero) || foe == former && foe.IsEngaged) && FlatWay.Distance(foe.Node.Position, hero.Position) < HelpsWithin;
    }

    static bool IsGreat(QelMonsterAI foe) => foe.IsUniqueBoss || foe.IsAnyPartyGrade;

    /// <summary>Whom the foe, or who came at its call, fights in the hero's place: always the same while he holds it. Nobody when all have left.</summary>
    public Node? WhoHolds(QelMonsterAI foe, Node former)
    {
        if (!_partyFoe || foe != _partyFoe && !foe.IsBossSummon) return null;
        var here = foe.Node.Position;
        RemoteAvatar? nearest = null;
        foreach (var (name, avatar) in _avatars)
        {
            bool fights = _friends.Contains(name) || _nextBlows.TryGetValue(name, out double next) && Clock.Now < next + Lull;
            if (!fights || !avatar.IsHere || avatar.DistanceTo(here) > HelpsWithin) continue;
            if (avatar.Node == former) return former;
            if (nearest == null || avatar.DistanceTo(here) < nearest.DistanceTo(here)) nearest = avatar;
        }
        return nearest?.Node;
    }

    /// <summary>They strike in the hero's name as long as he can answer for it.</summary>
    Node StrikerFor(RemoteAvatar friend) => _world.CanPlayerBeFought ? _world.PlayerGo : friend.Node;

    /// <summary>Real players lead themselves; whoever swings his weapon beside the foe strikes him.</summary>
    void FeelOthers()
    {
        var foe = _partyFoe;
        if (!foe || !IsGreat(foe)) return;   // beside an ordinary monster they fight one of their own
        foreach (var avatar in _avatars.Values)
            if (avatar.IsHere && avatar.State is { anim: "attack" or "skill" } state
                && avatar.DistanceTo(foe.Node.Position) < foe.Bulk + ShotReach + Astray)
                Strike(foe, StrikerFor(avatar), state.characterName, state.level, new(state.x, state.y, state.z));
    }

    /// <summary>A friend whom no player leads surrounds the foe with the others, and steps aside when the ground warns him.</summary>
    /// <returns>False when there is nothing to fight for him.</returns>
    bool FightAlong(QelPartyMemberInfo member, RemoteAvatar avatar)
    {
        var (here, state, foe) = (member.patrolHomePos, avatar.State, _partyFoe);
        if (!foe || FlatWay.Distance(here, foe.Node.Position) > HelpsWithin && !_company.Contains(member.name))
        {
            if (state.anim is not ("attack" or "run")) return false;
            state.anim = "idle";
            avatar.TakeMove(state);
            return false;
        }
        _company.Add(member.name);
        var (boss, (number, all)) = (foe, PlaceInRing(member));
        var called = number % 2 == 1 ? FollowerFor(avatar) : null;
        if (called) foe = called;
        var there = foe.Node.Position;
        // Shooters stay on the hero's side: behind the foe they would be out of each other's reach.
        float share = (float)number / all;
        var place = there + (PartyGear.ShootsFromAfar(member) ? FlatWay.At(_firstPlace + (share - 0.5f) * MathF.PI) * (foe.Bulk + ShotReach)
            : FlatWay.At(_firstPlace + share * MathF.Tau) * (foe.Bulk + HandReach));
        if (boss.IsAfter(avatar.Node) && boss.DistanceTo(here) < ShotReach + Astray) place = here;   // else it would follow him out of the fight
        bool isMenaced = boss.IsMenaced(here);
        if (isMenaced || boss.IsMenaced(place)) place = isMenaced ? boss.SafeNear(here) : here;
        float away = FlatWay.Distance(here, place);
        if (away > (state.anim == "attack" && !isMenaced ? Astray : Settled)) MoveOn(member, avatar, place, there);
        else
        {
            Stand(member, avatar, "attack", there);
            Strike(foe, called ? avatar.Node : StrikerFor(avatar), member.name, member.level, here);
        }
        return true;
    }

    /// <summary>As far as he runs until the next look.</summary>
    static void MoveOn(QelPartyMemberInfo friend, RemoteAvatar avatar, Vector3 place, Vector3 looksAt)
    {
        var here = friend.patrolHomePos;
        here += FlatWay.Between(here, place) * MathF.Min(FlatWay.Distance(here, place), (float)PartyPause * QelPlayerStats.BaseRunSpeed);
        friend.patrolHomePos = here with { Y = QelWorldManager.SampleLowSurfaceY(here, here.Y) };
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
        foreach (var other in Hud!.MenuFeatures.ActivePartyMembers)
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
        float power = IsGreat(foe) || foe.IsBossSummon ? BlowPower : BlowPower / Math.Max(Hud!.MenuFeatures.ActivePartyMembers.Count, 2);
        foe.TakeDamage(Blows.Damage(power * asHero * asHero * attack, 1, Guard.Of(foe, isMagic)), isCrit: false, striker, helper: from);
    }
}
