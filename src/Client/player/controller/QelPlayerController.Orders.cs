/*
 * Keeps the hero's current order: a walk, an approach with something to do at its end, auto-run or
 * following. A new walk checks CanTakeOrders, calls Begin to wipe what the last order left, and
 * then plans a path or goes straight. Movement reads _hasDestination each frame, and Arrive ends
 * the walk and runs the arrival action. CancelMovement drops all of it without running that
 * action. Fights are kept apart: EndFight is called only where the order is meant to replace the
 * fight.
 */
namespace Client;

// Where the player is sent, and what happens on arrival.
public sealed partial class QelPlayerController
{
    /// <summary>
    /// ShortestApproach is the least stopping distance of an approach, whatever the caller asks
    /// for. Beyond ChasedWithin a monster is reached by a planned path even over open ground.
    /// </summary>
    const float PlainStop = 2.5f, ShortestApproach = 4, ChasedWithin = 65;

    bool _hasDestination, _isAutoPatrolWalk;
    float _approachStopDist = PlainStop;
    QelMonsterAI? _approachTargetMob;
    QelNpcInteractable? _approachTargetNpc;
    Action? _onArriveAction;

    public bool IsAutoRunning { get; private set; }
    public bool IsFollowingTarget { get; private set; }

    /// <summary>The joystick on the screen: x to the right, y forward.</summary>
    public Vector2 MobileMoveInput { get; set; }

    /// <summary>Or on the way to the monster.</summary>
    public bool IsFighting => IsCombatAssistActive || IsAlive(_autoAttackTarget) || IsAlive(_approachTargetMob);

    public bool HasActiveDestination => _hasDestination;
    public Vector3 ActiveFinalDestination => _navFinalDest;
    public IReadOnlyList<Vector3> ActiveNavWaypoints => _navWaypoints;

    /// <summary>Who sells at a stall is told why not.</summary>
    bool CanTakeOrders => !IsDead && !BlockIfInStall();

    /// <summary>To be asked before he is told where he is going. Who is stunned, or the like, is told that he can't.</summary>
    internal bool CanSetOut => CanTakeOrders && (!Stats.IsHardControlled || World.Decline("Lúc này không thể di chuyển!"));

    /// <summary>
    /// Must come before the target fields are set and the path is planned, since it clears the
    /// targets and the counters of the previous order.
    /// </summary>
    void Begin(float stopDist, Action? onArrive)
    {
        Stats.IsSitting = false;
        (_approachTargetMob, _approachTargetNpc, _onArriveAction, _approachStopDist) = (null, null, onArrive, stopDist);
        (_isAutoPatrolWalk, _hasDestination, _freeings, _tries) = (false, true, 0, 0);
    }

    public void SetMoveDestination(Vector3 goal)
    {
        if (!CanTakeOrders) return;
        EndFight();
        Begin(PlainStop, null);
        PlanMovePathTo(goal, resetEscapeCount: true);
    }

    public void SetAutoPatrolDestination(Vector3 goal)
    {
        SetMoveDestination(goal);
        // Set last, because Begin, called by the line above, resets it.
        _isAutoPatrolWalk = true;
    }

    /// <summary>
    /// Unlike SetMoveDestination this leaves the fight alone, so an approach that belongs to a
    /// fight doesn't end it.
    /// </summary>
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
        // Bulk is added after the minimum: a wish of 2 and a bulk of 5 give 4 + 5 = 9.
        Begin(MathF.Max(stopDist, ShortestApproach) + monster.Bulk, onArrive);
        _approachTargetMob = monster;
        var place = monster.Node.Position;
        // A near monster in plain reach needs no path; the straight way is taken only if both
        // conditions hold.
        if (HorizontalDist(Node.Position, place) > ChasedWithin || !IsOpenUpTo(place)) PlanMovePathTo(place, resetEscapeCount: true);
        else GoStraightTo(place);
    }

    /// <summary>
    /// Ends walking, auto-run and following, but not the fight: _autoAttackTarget and _fightsOn
    /// stay as they are.
    /// </summary>
    public void CancelMovement()
    {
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
        // Taken out before ForgetGoal clears it, and run last, because the action may itself set a
        // new goal that the clearing would destroy.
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
            // ChooseDirection asks for a route before it looks at auto-run, so a goal left
            // standing would keep him on his old way.
            ForgetGoal();
            IsFollowingTarget = false;
            Stats.IsSitting = false;
        }
        Toast(IsAutoRunning ? "Đã bật Tự chạy." : "Đã tắt Tự chạy.");
    }

    public void ToggleFollowTarget()
    {
        if (!CanTakeOrders) return;
        // Switching off needs no target, so following can be ended even when the one he followed
        // is gone.
        if (IsFollowingTarget)
        {
            IsFollowingTarget = false;
            Toast("Đã dừng Đi theo mục tiêu.");
        }
        else if (!Followed.Node) Toast("Hãy chọn một mục tiêu hoặc NPC trước khi Đi theo!");
        else
        {
            (IsAutoRunning, IsFollowingTarget) = (false, true);
            Stats.IsSitting = false;
            Toast($"Đang đi theo {Followed.Name}.");
        }
    }

    (Node? Node, string Name) Followed
    {
        get
        {
            // Read afresh each time, so a new selection changes whom he follows. A living monster
            // comes before an NPC. With neither, Node is null, and TowardsFollowed ends the
            // following.
            if (IsAlive(SelectedMonster)) return (SelectedMonster.Node, SelectedMonster.Def?.name ?? "");
            return SelectedNpc ? (SelectedNpc.Node, SelectedNpc.NpcDef.name) : default;
        }
    }
}
