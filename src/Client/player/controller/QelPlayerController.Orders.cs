namespace Client;

// Where the player is sent, and what happens on arrival.
public sealed partial class QelPlayerController
{
    const float PlainStop = 2.5f, ShortestApproach = 4, ChasedWithin = 65;
    const double Found = 5;

    bool _hasDestination, _isAutoPatrolWalk, _looksForTarget;
    float _approachStopDist = PlainStop;
    QelMonsterAI? _approachTargetMob, _found;
    double _foundUntil;
    QelNpcInteractable? _approachTargetNpc;
    Action? _onArriveAction;

    public bool IsAutoRunning { get; private set; }
    public bool IsFollowingTarget { get; private set; }

    /// <summary>The joystick on the screen: x to the right, y forward.</summary>
    public Vector2 MobileMoveInput { get; set; }

    /// <summary>The view turns along until the way is done: set for ways that the player cannot see, to a place on a map.</summary>
    public bool TurnsView { get; set; }

    /// <summary>Or on the way to the monster.</summary>
    public bool IsFighting => IsCombatAssistActive || IsAlive(_autoAttackTarget) || IsAlive(_approachTargetMob);

    public bool HasActiveDestination => _hasDestination;
    public Vector3 ActiveFinalDestination => _navFinalDest;
    public IReadOnlyList<Vector3> ActiveNavWaypoints => _navWaypoints;

    /// <summary>By the player's own wish, wherever it leads.</summary>
    internal bool IsOnHisWay => _hasDestination || IsAutoRunning || IsFollowingTarget || IsLedByHand;

    /// <summary>Who sells at a stall is told why not.</summary>
    internal bool CanTakeOrders => !IsDead && !BlockIfInStall();

    void Begin(float stopDist, Action? onArrive, Way? afterwards = null)
    {
        KeepWay(afterwards, untilPeace: true);
        if (Stats) Stats.IsSitting = false;
        (_approachTargetMob, _approachTargetNpc, _onArriveAction, _approachStopDist) = (null, null, onArrive, stopDist);
        (_isAutoPatrolWalk, _looksForTarget, TurnsView, _hasDestination) = (false, false, false, true);
    }

    public void SetMoveDestination(Vector3 goal)
    {
        if (!CanTakeOrders) return;
        EndFight();
        Begin(PlainStop, null, HorizontalDist(Node.Position, goal) < LongWay ? WayAfterFight : null);
        PlanMovePathTo(goal, resetEscapeCount: true);
    }

    public void SetAutoPatrolDestination(Vector3 goal)
    {
        SetMoveDestination(goal);
        _isAutoPatrolWalk = true;
    }

    public void ApproachTarget(Vector3 point, float stopDist, Action? onArrive)
    {
        if (!CanTakeOrders) return;
        Begin(MathF.Max(stopDist, ShortestApproach), onArrive);
        PlanMovePathTo(point, resetEscapeCount: true);
    }

    /// <param name="monster">To whom.</param>
    /// <param name="stopDist">How far from an ordinary one's middle; from the great farther.</param>
    /// <param name="onArrive">What is done there.</param>
    public void ApproachTarget(QelMonsterAI? monster, float stopDist, Action? onArrive)
    {
        if (!IsAlive(monster) || !CanTakeOrders) return;
        Begin(MathF.Max(stopDist, ShortestApproach) + monster.Bulk, onArrive, WayAfterFight);
        _approachTargetMob = monster;
        var place = monster.Node.Position;
        if (HorizontalDist(Node.Position, place) > ChasedWithin || !IsOpenUpTo(place)) PlanMovePathTo(place, resetEscapeCount: true);
        else GoStraightTo(place);
    }

    /// <summary>
    /// Whether he can shoot at it from here. Whoever strikes him can be struck as well, and who has looked for it doesn't begin again at once: no
    /// fight hangs at a tent.
    /// </summary>
    public bool Sees(QelMonsterAI monster) => monster.AiState == QelMonsterState.Attack || monster == _found && Clock.Now < _foundUntil
        || Sight.IsOpen(Node.Position, monster);

    /// <summary>Around what stands between, until the monster can be seen from so far away, or is right before him.</summary>
    /// <returns>False when he was on that way already.</returns>
    public bool LookFor(QelMonsterAI monster, float stopDist, Action onArrive)
    {
        bool isNew = !_hasDestination || !_looksForTarget || _approachTargetMob != monster;
        if (isNew && CanTakeOrders)
        {
            Begin(MathF.Max(stopDist, ShortestApproach) + monster.Bulk, onArrive: () =>
            {
                (_found, _foundUntil) = (monster, Clock.Now + Found);
                onArrive();
            }, WayAfterFight);
            (_approachTargetMob, _looksForTarget) = (monster, true);
            PlanMovePathTo(monster.Node.Position, resetEscapeCount: true);
        }
        return isNew;
    }

    /// <summary>Where the way to the target may end: out of sight only before its feet.</summary>
    float StopDistance => _looksForTarget && IsAlive(_approachTargetMob) && !Sees(_approachTargetMob)
        ? MathF.Min(_approachStopDist, PlainStop + _approachTargetMob.BiteLength)
        : _approachStopDist;

    public void CancelMovement()
    {
        _brokenWay = null;
        ForgetGoal();
        (_isAutoPatrolWalk, IsAutoRunning, IsFollowingTarget) = (false, false, false);
        _navWaypoints.Clear();
        (_navWaypointIdx, _navStuckTimer) = (0, 0);
    }

    void ForgetGoal()
    {
        _hasDestination = false;
        (_onArriveAction, _approachTargetMob, _approachTargetNpc) = (null, null, null);
    }

    void Arrive()
    {
        var action = _onArriveAction;
        ForgetGoal();
        _navWaypoints.Clear();
        _navWaypointIdx = 0;
        ResetFootstepTracking();
        if (action != null) action();
        else Play(StandingClip);
    }

    public void ToggleAutoRun()
    {
        if (!CanTakeOrders) return;
        IsAutoRunning = !IsAutoRunning;
        if (IsAutoRunning)
        {
            EndFight();
            ForgetGoal();
            IsFollowingTarget = false;
            if (Stats) Stats.IsSitting = false;
        }
        Toast(IsAutoRunning ? "Đã bật Tự chạy." : "Đã tắt Tự chạy.");
    }

    public void ToggleFollowTarget()
    {
        if (!CanTakeOrders) return;
        if (IsFollowingTarget)
        {
            IsFollowingTarget = false;
            Toast("Đã dừng Đi theo mục tiêu.");
        }
        else if (!Followed.Node) Toast("Hãy chọn một mục tiêu hoặc NPC trước khi Đi theo!");
        else
        {
            (IsAutoRunning, IsFollowingTarget) = (false, true);
            if (Stats) Stats.IsSitting = false;
            Toast($"Đang đi theo {Followed.Name}.");
        }
    }

    (Node? Node, string Name) Followed
    {
        get
        {
            if (IsAlive(SelectedMonster)) return (SelectedMonster.Node, SelectedMonster.Def?.name ?? "");
            return SelectedNpc ? (SelectedNpc.Node, SelectedNpc.NpcDef.name) : default;
        }
    }
}
