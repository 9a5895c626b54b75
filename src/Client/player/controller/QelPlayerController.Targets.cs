namespace Client;

// Whom the player means: one monster or one person, with a ring on the ground.
public sealed partial class QelPlayerController
{
    static readonly Color MonsterRing = new(1, 0.3f, 0.24f, 0.85f), GreatRing = new(1, 0.78f, 0.22f, 0.92f), PersonRing = new(0.45f, 0.88f, 1, 0.8f);
    const int GreatHp = 45000;
    const float FarewellToPerson = 160, FarewellToFoe = 280, LongWayRound = 100;   // a foe's name is read as far

    QelMonsterAI? _autoAttackTarget;
    bool _letsItCome;
    bool _wakes;   // it slept when the player ordered the attack
    GroundCloth? _targetRing;
    Node? _lastRingTarget;
    float _ringSize = 16.5f, _ringTurn, _nearestToTarget;

    public QelMonsterAI? SelectedMonster { get; private set; }
    public QelNpcInteractable? SelectedNpc { get; private set; }

    public event Action? OnTargetChanged;

    static bool IsAlive([NotNullWhen(true)] QelMonsterAI? monster) => monster && !monster.IsDead && monster.Node.IsActive;

    void Select(QelMonsterAI? monster, QelNpcInteractable? npc)
    {
        (SelectedMonster, SelectedNpc) = (monster, npc);
        UpdateTargetRing();
        OnTargetChanged?.Invoke();
    }

    public void SelectMonster(QelMonsterAI monster)
    {
        if (SelectedMonster != monster)
        {
            if (!IsAlive(SelectedMonster)) _chosenInTurn.Clear();
            _chosenInTurn.Remove(monster);
            _chosenInTurn.Add(monster);
            EndFight();
            _nearestToTarget = float.MaxValue;
        }
        Select(monster, null);
    }

    public void SelectNpc(QelNpcInteractable npc)
    {
        EndFight();
        _nearestToTarget = float.MaxValue;
        Select(null, npc);
    }

    public void ClearTarget()
    {
        if (SelectedMonster && SelectedMonster.IsDead) _autoAttackTarget = null;   // nobody's wish: others may still bite
        else EndFight();
        Select(null, null);
    }

    /// <summary>What the player does himself: the way to the target ends too.</summary>
    void LetGoOfTarget()
    {
        if (_approachTargetNpc || _approachTargetMob) Halt();
        ClearTarget();
        EndFight();
    }

    /// <summary>
    /// Whoever goes on has done with the person talked to, and with a foe that stays behind. One who is far from the beginning is a goal until the
    /// way leads elsewhere.
    /// </summary>
    void LeaveTargetBehind()
    {
        var target = SelectedNpc ? SelectedNpc.Node : SelectedMonster ? SelectedMonster.Node : null;
        if (!target) return;
        float away = HorizontalDist(target.Position, Node.Position), farewell = SelectedNpc ? FarewellToPerson : FarewellToFoe;
        _nearestToTarget = MathF.Min(_nearestToTarget, away);
        if (_approachTargetNpc || _approachTargetMob) return;
        if (away > MathF.Max(farewell, _nearestToTarget + LongWayRound)) ClearTarget();   // one that strolls at the brink stays chosen
    }

    bool CanBeHunted(QelMonsterAI monster) => IsAlive(monster) && (!monster.IsReturning || World.IsReviveUntouchable) && !monster.IsAlliedJobNpc
        && (!IsLeftAlone(monster) || IsAtItsThroat(monster)) && !QelWorldDatabase.IsInsideSafeZone(World.CurrentCity, monster.Node.Position);

    static bool IsPillar(QelMonsterAI monster) => monster.IsUniqueBoss
        || monster.Def.code.Has("PILLAR") || monster.Def.code.Has("DIMENSION");

    /// <summary>
    /// One who fights already comes before a nearer one who does not, and a pillar before all if the bot is told so. Of those who bite the bot
    /// takes the one that falls first.
    /// </summary>
    public void SelectNearestMonster(float radius, Vector3? anchor)
    {
        if (NearestMonster(radius, anchor, isFair: !IsCombatAssistActive) is var nearest && nearest) SelectMonster(nearest);
    }

    /// <param name="radius">Around the hero, or the anchor.</param>
    /// <param name="anchor">The middle of a hunting ground.</param>
    /// <param name="except">Who had his turn.</param>
    /// <param name="isSeen">Only in the picture.</param>
    /// <param name="isFair">Nobody far above the hero, unless he has begun: such a fight is the player's own choice.</param>
    QelMonsterAI? NearestMonster(float radius, Vector3? anchor, List<QelMonsterAI>? except = null, bool isSeen = false, bool isFair = false)
    {
        var world = World;
        if (!world) return null;
        QelMonsterAI? nearest = null, engaged = null, pillar = null;
        float nearestAway = radius, engagedAway = radius,
            pillarAway = IsCombatAssistActive && CharData is { autoHuntAttackPillars: true } ? radius : 0;
        foreach (var monster in world.ActiveMobs)
        {
            if (!monster || !CanBeHunted(monster) || anchor is { } centre && HorizontalDist(monster.Node.Position, centre) > radius) continue;
            if (except != null && except.Contains(monster) || isSeen && !IsPlain(monster)) continue;
            if (isFair && !monster.IsEngaged && monster.Def.level > StrongestFairFoe(CharData.level)) continue;
            float away = HorizontalDist(monster.Node.Position, Node.Position);
            if (away < nearestAway) (nearest, nearestAway) = (monster, away);
            if (monster.IsEngaged && away < engagedAway) (engaged, engagedAway) = (monster, away);
            if (away < pillarAway && IsPillar(monster)) (pillar, pillarAway) = (monster, away);
        }
        if (IsCombatAssistActive && except == null && WeakestBiter(anchor, radius) is var weakest && weakest) engaged = weakest;
        return pillar ? pillar : engaged ? engaged : nearest;
    }

    public bool TryTargetNearestAndAttack(float radius, Vector3? anchor)
    {
        if (IsDead) return false;
        var selected = SelectedMonster;
        if (!selected || !CanBeHunted(selected) || HorizontalDist(selected.Node.Position, anchor ?? Node.Position) > radius)
        {
            ClearTarget();
            SelectNearestMonster(radius, anchor);
        }
        if (!IsAlive(SelectedMonster)) return false;
        if (!IsCombatAssistActive) Attack(SelectedMonster);
        else
        {
            _autoAttackTarget = SelectedMonster;
            if (_isAutoPatrolWalk) CancelMovement();
        }
        return true;
    }

    // What the player orders himself is answered when there is nobody.

    public void TargetNearestAndAttack(float radius, Vector3? anchor)
    {
        if (TryTargetNearestAndAttack(radius, anchor))
        {
            if (IsCombatAssistActive) CancelMovement();   // also on the way to a new hunting ground
        }
        else if (!IsDead) TellNobodyNear(radius, toStrike: true);
    }

    /// <summary>After a skill the weapon goes on by itself. It leads nobody who casts from afar into a monster: that one has to come.</summary>
    public void FightOn(QelMonsterAI monster)
    {
        if (IsCombatAssistActive || monster != SelectedMonster || monster == _autoAttackTarget) return;
        (_autoAttackTarget, _letsItCome) = (monster, true);
    }

    /// <summary>Who was disturbed while he stood and read doesn't go on standing there, unless it is far too strong for him.</summary>
    public void StrikeBack(QelMonsterAI monster)
    {
        if (IsFighting || IsOnHisWay || monster.Def.level > StrongestFairFoe(CharData.level)) return;
        SelectMonster(monster);
        Attack(monster);
    }

    void Attack(QelMonsterAI monster)
    {
        if (monster.IsAlliedJobNpc || BlockIfInStall()) return;
        (_autoAttackTarget, _letsItCome, _wakes) = (monster, false, monster.IsAsleep);
        if (Combat) Combat.TryNormalAttack(monster);
    }

    /// <summary>Middle and radius of the ring under the chosen one; nothing without one. The grass lies down there.</summary>
    internal Vector4 RingOnGround => _targetRing is { Node.IsActiveSelf: true } ? new(_targetRing.Middle, _ringSize / 2) : default;

    void UpdateTargetRing()
    {
        var target = IsAlive(SelectedMonster) ? SelectedMonster.Node : SelectedNpc ? SelectedNpc.Node : null;
        if (!target)
        {
            _targetRing?.Node.SetActive(false);
            _lastRingTarget = null;
            return;
        }
        _targetRing ??= GroundCloth.Ring("QelTargetGroundRing", null,
            QelEfpRuntime.MakeEfpMaterial(QelEfpRuntime.ResolveVfxTexture("vfx/circle_double"), MonsterRing, additive: true, customBoost: 1.55f));
        if (!ReferenceEquals(target, _lastRingTarget)) FitRing(target);
        _ringTurn = (_ringTurn + 38 * Clock.Delta) % 360;
        float pulse = 1 + 0.05f * MathF.Sin((float)(4.5 * Clock.Now % Math.Tau));
        _targetRing.Lay(target.Position, Quaternion.Identity, new(_ringSize), _ringTurn, pulse);
    }

    void FitRing(Node target)
    {
        _lastRingTarget = target;
        var body = target.GetInChildren<Collider>();
        bool isMonster = IsAlive(SelectedMonster);
        _ringSize = isMonster && body ? Math.Clamp(MathF.Max(body.Bounds.Size.X, body.Bounds.Size.Z) * 1.45f, 14, 64) : 16.5f;
        _targetRing!.Node.Need<MeshRenderer>().Material!.Color =
            !isMonster ? PersonRing : SelectedMonster!.Def?.maxHp >= GreatHp ? GreatRing : MonsterRing;
    }

    protected override void Destroyed()
    {
        _targetRing?.Forget();
        _plate?.Leave();
    }
}
