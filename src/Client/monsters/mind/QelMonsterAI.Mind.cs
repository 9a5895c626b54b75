namespace Client;

// What it does in a frame. Nothing is planned: each frame looks anew at what holds it, whom it is after, and where its home is.
public sealed partial class QelMonsterAI
{
    const float SleepsBeyond = 680, EndOfLand = 40;

    public QelMonsterState AiState { get; private set; }

    /// <summary>The player's avatar, or nothing outside the world.</summary>
    static Node? Player => World is var world && world && world.PlayerCtrl ? world.PlayerCtrl.Node : null;

    bool IsFighting => _chaseTarget || _allyCombatMob;
    bool IsHeld => IsStationary || ActiveStatusEffect == "root";
    float Haste => (IsSlowed ? 0.5f : 1) * _speedBuff.Now;

    void Live()
    {
        if (JobNpcRole > 0 && !LiveAsJobNpc()) return;
        if (!_checkedInitialGroundLift)
        {
            _checkedInitialGroundLift = true;
            RiseToGround(14, 18, 0.5f);
            if (JobNpcRole > 0) _homePos = Node.Position;
        }
        if (IsFarFromAll) return;
        float dt = Clock.Delta;
        _atkCooldown = MathF.Max(_atkCooldown - dt, 0);
        CountDownDebuffs(dt);
        if (!SufferStatus(dt)) return;
        UpdateMonsterStatusVisualOverlay(dt);
        CarryOutStrike();
        if (ObeyStatus()) return;
        if (_chaseTarget && IsBeaten(_chaseTarget)) _chaseTarget = null;
        if (IsReturning) WalkHome();
        else if (_chaseTarget) Hunt(_chaseTarget);
        else LookAround();
    }

    bool IsFarFromAll => !IsUniqueBoss && !IsEngaged && !IsReturning && Player is var player && player
        && FlatWay.Distance(player.Position, Node.Position) > SleepsBeyond;

    static bool IsBeaten(Node target)
    {
        var monster = target.Get<QelMonsterAI>();
        return monster && monster.IsDead;
    }

    /// <summary>True when a status decides what it does.</summary>
    bool ObeyStatus()
    {
        string status = ActiveStatusEffect;
        if (status == "charm") return AttackItsOwn();
        if (status is not ("freeze" or "stone" or "stun" or "sleep" or "knockdown") && (status != "fear" || !Player)) return false;
        AiState = QelMonsterState.Controlled;
        if (status == "fear") Flee(Player!.Position);
        else if (status == "knockdown" && (_kdEnterTimer -= Clock.Delta) <= 0) PlayAnim("downwait", loop: true);
        else if (status is "stun" or "sleep") Stand();
        return true;
    }

    /// <summary>Up to where its land ends: beyond, it would forget the fight and be whole again.</summary>
    void Flee(Vector3 from)
    {
        float speed = Def.runSpeed > 5 ? Math.Clamp(0.55f * Def.runSpeed, 14, 28) : 22;
        var way = FlatWay.Between(from, Node.Position);
        bool isAtEnd = Vector3.Distance(Node.Position + way * EndOfLand, _homePos) > LongestWay;
        if (IsStationary || isAtEnd || !TryGo(way, speed, "run", out _)) Stand();
    }

    /// <summary>Charmed, it goes for whoever of the others stands nearest. False when there is nobody.</summary>
    bool AttackItsOwn()
    {
        const float Sight = 90, Reach = 16, Hit = 1.6f;
        var world = World;
        if (!world) return false;
        var victim = world.ActiveMobs.Nearest(Node.Position, Sight,
            other => QelCombatSystem.IsLiving(other) && other != this && other.Node.IsActive);
        if (!victim) return false;
        var place = victim.Node.Position;
        if (FlatWay.Distance(place, Node.Position) > Reach)
        {
            if (IsHeld || !TryGo(FlatWay.Between(Node.Position, place), 26, "run", out _)) Stand();
            return true;
        }
        Face(place);
        Stand();
        if (_atkCooldown > 0) return true;
        _atkCooldown = Hit;
        PlayAnim("attack");
        victim.TakeDamage(Math.Max(5, (Def.minAtk + Def.maxAtk) / 2), false, Node);
        return true;
    }

    float _leftToHome, _noNearerFor;   // seconds in which it could walk

    void WalkHome()
    {
        AiState = QelMonsterState.Returning;
        if (IsActing) return;
        float away = FlatWay.Distance(_homePos, Node.Position);
        float speed = Def.runSpeed > 5 ? Math.Clamp(0.78f * Def.runSpeed, 24, 64) : 34;
        var way = FlatWay.Between(Node.Position, _homePos);
        bool isHome = away <= 6.5f;
        _noNearerFor += Clock.Delta;
        if (away < _leftToHome - LeastProgress) (_leftToHome, _noNearerFor) = (away, 0);
        bool isShutOut = _noNearerFor > Patience;   // it would run to and fro before a wall, where nothing hurts it
        if (!isHome && !isShutOut && TryGo(way, speed, "run", out _, intoSafeZone: true, most: away)) return;
        Node.Position = _homePos;
        if (isHome) ForgetDebuffs();
        (IsReturning, AiState, _chaseStuckTime) = (false, QelMonsterState.Idle, 0);
        (CurrentHp, _bossSummonWaveIdx) = (EffectiveMaxHp, 0);
        Stand();
        PickNewPatrolPoint();
    }
}
