namespace Client;

// Friends who fight are hurt, mended and struck down like the hero. Who has a healer beside him saves his potions and trusts in her.
public sealed partial class QelRemotePlayerManager
{
    const float Faint = 0.001f;   // less health is none
    const float StaysWithin = 200;   // of a boss's home
    const float Reckless = 2.2f;   // times what a hero would feel from ordinary monsters: so a healer has work every few seconds
    const float PotionBelow = 0.45f, LastPotionBelow = 0.15f, Potion = 0.2f;
    const float LatePotionBelow = 0.3f;   // beside a healer, against one of the great: his next blow may be the last
    const double PotionPause = 4, LastPotionPause = 6, Peace = 5;
    const float RestASecond = 0.03f, HealthAfterFight = 0.3f;
    const float WordsAbove = 6;
    const float LongArm = 50;   // no sword reaches so far

    static readonly Color WoundColor = new(1, 0.62f, 0.5f), HealColor = new(0.35f, 1, 0.55f);

    readonly Dictionary<string, PartyBody> _bodies = [];
    readonly Dictionary<string, double> _nextPotions = [];
    double _foughtAt;

    /// <summary>The hero carries a staff that heals.</summary>
    internal bool IsHeroHealer => QelWorldDatabase.Instance.GetItem(Hero?.weaponId ?? 0) is { subType: "c_rod" };

    /// <summary>Whose figure that is; null for everybody whom no party simulates.</summary>
    internal QelPartyMemberInfo? FriendAt(Node? figure)
    {
        if (!figure || !_remoteRoot || figure.Parent != _remoteRoot) return null;
        foreach (var friend in _party)
            if (_friends.Contains(friend.name) && _avatars.TryGetValue(friend.name, out var avatar) && avatar.Node == figure) return friend;
        return null;
    }

    /// <summary>Null for who isn't here.</summary>
    internal Node? FigureOf(string name) => _avatars.TryGetValue(name, out var avatar) && avatar.IsHere ? avatar.Node : null;

    public bool HasFriends => _friends.Count > 0;

    public int FriendsHere => InReach.Count();

    /// <summary>One of them stands there, wherever the hero is.</summary>
    internal bool HoldsOut(Vector3 place) => _party.Any(friend => friend.name != Hero?.characterName && friend.hpPct >= Faint && friend.hasWorldPos
        && friend.city == _world.CurrentCity && FlatWay.Distance(friend.patrolHomePos, place) < StaysWithin);

    internal bool IsOfParty(Node figure) => figure == _world.PlayerGo || FriendAt(figure) != null;

    internal bool HasFallen(Node figure) => FriendAt(figure) is { hpPct: < Faint };

    internal bool CanBeFought(Node figure) => figure == _world.PlayerGo ? _world.CanPlayerBeFought : FriendAt(figure) is { hpPct: >= Faint };

    internal bool FightsHandToHand(Node figure) => FriendAt(figure) is { } friend ? !PartyGear.ShootsFromAfar(friend)
        : QelWorldDatabase.Instance.GetItem(Hero?.weaponId ?? 0) is not { range: > LongArm };

    bool IsInGreatFight => _partyFoe && IsGreat(_partyFoe);

    PartyBody BodyOf(QelPartyMemberInfo friend)
    {
        if (!_bodies.TryGetValue(friend.name, out var body)) _bodies[friend.name] = body = PartyBody.Of(friend, _avatars[friend.name].State);
        return body;
    }

    /// <summary>A monster's blow, before his armour.</summary>
    internal void Wound(Node figure, int damage, bool isMagic, bool isCrit)
    {
        if (FriendAt(figure) is not { } friend || friend.hpPct < Faint) return;
        var body = BodyOf(friend);
        int hurt = Scalar.Round((IsInGreatFight ? 1 : Reckless) * DamageRules.AfterDefence(damage, isMagic ? body.MagDef : body.PhyDef, 0, 0));
        friend.hpPct -= hurt / body.MaxHp;
        QelEfpRuntime.SpawnPhaseEfp(QelEfpRuntime.Blood, figure.Position + new Vector3(0, 10, 0), Quaternion.Identity, Color.White, 0.65f,
            scaleMult: isCrit ? 1.25f : 0.92f);
        QelVfxPlayer.SpawnFloatingDamage(figure.Position + new Vector3(0, WordsAbove, 0), $"-{hurt:N0}", WoundColor, isCrit);
        if (friend.hpPct < Faint) Fall(friend);
    }

    void Fall(QelPartyMemberInfo friend)
    {
        friend.hpPct = 0;
        ShowLife(friend);
        var hud = Hud;
        if (hud) hud.ShowToast($"{PlayerText.Name(friend.name)} đã gục ngã! Hồi sinh, hoặc đánh xong trận để bạn ấy đứng dậy.", logToChat: true);
    }

    void GetUp(QelPartyMemberInfo friend, float health)
    {
        friend.hpPct = MathF.Min(health, 1);
        ShowLife(friend);
        if (_avatars.TryGetValue(friend.name, out var avatar)) avatar.State.anim = "idle";
    }

    void ShowLife(QelPartyMemberInfo friend)
    {
        if (_avatars.TryGetValue(friend.name, out var avatar)) (avatar.State.hp, avatar.State.maxHp) = (friend.hpPct < Faint ? 0 : 1, 1);
    }

    /// <summary>Between fights all recover, and whoever was struck down gets up; in a fight they drink, the last moment if a healer looks after them.</summary>
    void Recover()
    {
        if (_partyFoe) _foughtAt = Clock.Now;
        bool isPeace = Clock.Now > _foughtAt + Peace, saves = IsHeroHealer;
        float drinksBelow = !saves ? PotionBelow : _partyFoe && _partyFoe.HasGreatBlows ? LatePotionBelow : LastPotionBelow;
        foreach (var friend in _party)
        {
            if (!_friends.Contains(friend.name)) continue;
            if (friend.hpPct < Faint)
            {
                ShowLife(friend);   // also when he has just come into sight
                if (isPeace) GetUp(friend, HealthAfterFight);
            }
            else if (isPeace) friend.hpPct = MathF.Min(friend.hpPct + RestASecond * (float)PartyPause, 1);
            else if (friend.hpPct < drinksBelow && Clock.Now > _nextPotions.GetValueOrDefault(friend.name))
                (friend.hpPct, _nextPotions[friend.name]) = (friend.hpPct + Potion, Clock.Now + (saves ? LastPotionPause : PotionPause));
        }
    }

    IEnumerable<QelPartyMemberInfo> InReach => _party.Where(friend => friend.isNear && _friends.Contains(friend.name));

    /// <summary>Somebody near has less than this part of his health, and stands.</summary>
    public bool IsSomebodyHurt(float below) => InReach.Any(friend => friend.hpPct >= Faint && friend.hpPct < below);

    public bool HasSomebodyFallen => InReach.Any(static friend => friend.hpPct < Faint);

    /// <summary>Whose wound a spell for one closes; null for the hero's own. What somebody lacks whom he chose counts double.</summary>
    public QelPartyMemberInfo? WhoNeedsHealing()
    {
        string chosen = Hud!.MenuFeatures.SelectedQuickPartyMember;
        float own = 1 - Hero!.hp / MathF.Max(Hero.maxHp, 1);
        return InReach.Where(friend => friend.hpPct >= Faint && Need(friend) > own).MaxBy(Need);

        float Need(QelPartyMemberInfo friend) => (1 - friend.hpPct) * (friend.name == chosen ? 2 : 1);
    }

    public void Heal(QelPartyMemberInfo friend, int health, QelSkillDef spell)
    {
        friend.hpPct = MathF.Min(friend.hpPct + health / BodyOf(friend).MaxHp, 1);
        ShowHelp(friend, $"+{health:N0}", spell.hitEfp);
        if (friend.hpPct > WellAgain && _badlyHurt.Remove(friend.name)) MeanToSay(FriendWords.Saved, friend, BeforeThanks);
    }

    /// <summary>What a spell for the party does for the hero it does for all friends near him, too.</summary>
    public void HealAll(int health, QelSkillDef spell)
    {
        if (!spell.targetScope.Is("party")) return;
        foreach (var friend in InReach) if (friend.hpPct is >= Faint and < 1) Heal(friend, health, spell);
    }

    /// <summary>Whom he chose, else the nearest of those who lie on the ground.</summary>
    /// <returns>The name of who stands again; null when nobody lay there.</returns>
    public string? Raise(int health, QelSkillDef spell)
    {
        string chosen = Hud!.MenuFeatures.SelectedQuickPartyMember;
        if (InReach.Where(static friend => friend.hpPct < Faint).MinBy(friend => (friend.name != chosen, friend.distanceToPlayer)) is not { } fallen) return null;
        GetUp(fallen, MathF.Max(health / BodyOf(fallen).MaxHp, HealthAfterFight));
        ShowHelp(fallen, $"+{health:N0}", spell.hitEfp);
        _badlyHurt.Remove(fallen.name);
        MeanToSay(FriendWords.Risen, fallen, BeforeThanks);
        return fallen.name;
    }

    void ShowHelp(QelPartyMemberInfo friend, string words, string effect)
    {
        var figure = _avatars[friend.name].Node;
        QelEfpRuntime.SpawnPhaseEfp(effect, figure.Position, Quaternion.Identity, Color.White, 1.05f, figure);
        QelVfxPlayer.SpawnFloatingDamage(figure.Position + new Vector3(0, WordsAbove, 0), words, HealColor);
    }
}
