/*
 * Plans the way to a goal and follows it frame by frame. PlanMovePathTo asks the grid for coarse
 * corners, replaces the first of them with a leg searched among the walls, and appends the rest to
 * _navWaypoints. FollowRoute then keeps up with a chased monster, moves _moveDest on through that
 * list and reports direction or arrival. Once the searched leg is walked, AdvanceWaypoints plans
 * afresh from where he stands, so walls are always searched near him. ResetRoute must come before
 * a new route is filled in, since all these methods share the same lists and indexes.
 */
namespace Client;

// The way to a goal: a first stretch that knows every wall, then the waypoints of the map's own grid.
public sealed partial class QelPlayerController
{
    const float LongestLeg = 760, FarLeg = 560, BridgeFrom = 70, NearGoal = 18, Detour = 1.6f;
    const float AtCorner = 2, CutCornerRoom = 2.25f;
    const double ReplanPause = 0.8, ProgressPause = 1.45, LookPause = 0.25;

    static readonly LocalPath Paths = new();

    /// <summary>
    /// In order: the corners he walks, the grid's coarse corners, and a scratch list for the second
    /// search in BuildFirstLeg.
    /// </summary>
    readonly List<Vector3> _navWaypoints = new(64), _navMacroWaypoints = new(64), _wideWay = new(64);
    /// <summary>
    /// _navLocalLegEndIdx is the last waypoint of the searched leg, -1 for none; _navMacroNextIdx
    /// is the first coarse corner which that leg doesn't cover.
    /// </summary>
    int _navWaypointIdx, _navLocalLegEndIdx, _navMacroNextIdx, _navEscapeFails;
    bool _navUsesLocalPath;
    Vector3 _moveDest;
    Vector3 _navFinalDest, _navProgressAnchorPos;
    double _navReplanCooldownAt, _navProgressCheckAt, _looksAheadAt;
    float _navProgressBestDist, _navStuckTimer;

    static QelWorldNavGrid? Grid => World.ActiveNavGrid;
    internal static bool IsMounted => World.CompanionCtrl.IsMounted;
    /// <summary>
    /// False at the last waypoint and also for an empty list (0 &lt; -1), which is how GoStraightTo
    /// leaves it.
    /// </summary>
    bool HasMoreWaypoints => _navWaypointIdx < _navWaypoints.Count - 1;

    /// <summary>
    /// Leaves _moveDest, the replan cooldown and the count of escape failures alone: the caller
    /// sets the new _moveDest itself.
    /// </summary>
    void ResetRoute(Vector3 goal)
    {
        _navWaypoints.Clear();
        _navMacroWaypoints.Clear();
        (_navWaypointIdx, _navMacroNextIdx, _navLocalLegEndIdx, _navUsesLocalPath, _navStuckTimer) = (0, 0, -1, false, 0);
        (_navProgressAnchorPos, _navProgressCheckAt, _navFinalDest, _nearest) = (Node.Position, Clock.Now + ProgressPause, goal, float.MaxValue);
    }

    /// <summary>
    /// With no waypoints left, _moveDest alone leads him, and FollowRoute treats it as the last
    /// stretch.
    /// </summary>
    void GoStraightTo(Vector3 place)
    {
        ResetRoute(place);
        _moveDest = place;
        _navProgressBestDist = HorizontalDist(Node.Position, place);
    }

    void PlanMovePathTo(Vector3 goal, bool resetEscapeCount)
    {
        var (start, grid) = (Node.Position, Grid);
        if (resetEscapeCount) _navEscapeFails = 0;
        // A goal in a closed cell moves to open ground close by; if none is found it stays as it
        // was.
        if (grid != null && grid.GetCellFlag(goal.X, goal.Z) == 0 && grid.TryFindNearestWalkableWorldPos(goal, out var open, 22))
            goal = open with { Y = Obstacles.SampleLocalNavGroundY(open.X, open.Z, goal.Y, grid) };
        ResetRoute(goal);
        float distance = HorizontalDist(start, goal);
        if (grid != null && distance > 20) grid.FindPath(start, goal, _navMacroWaypoints);
        // Without a grid, within 20 units or when the grid finds nothing, the goal is the only
        // coarse corner. The code below relies on there being at least one.
        if (_navMacroWaypoints.Count == 0) _navMacroWaypoints.Add(goal);
        if (distance <= 8) _navWaypoints.Add(goal);
        else
        {
            BuildFirstLeg(start, EndOfFirstLeg(start, grid), distance, grid);
            // A searched leg much longer than the coarse stretch it replaces is given up for one
            // to the first corner only: where the corners measure 200, a leg of over 320 is too
            // long.
            if (_navMacroNextIdx > 1 && LengthOf(_navWaypoints, _navWaypoints.Count) > Detour * LengthOf(_navMacroWaypoints, _navMacroNextIdx))
            {
                _navMacroNextIdx = 1;   // its cells missed narrow stairs or a gate: it sees them from their foot
                BuildFirstLeg(start, _navMacroWaypoints[0], distance, grid);
            }
        }
        // Taken before the coarse corners are added, so that AdvanceWaypoints can tell where the
        // searched part ends.
        _navLocalLegEndIdx = _navWaypoints.Count - 1;
        for (int i = _navMacroNextIdx; i < _navMacroWaypoints.Count; i++) _navWaypoints.Add(_navMacroWaypoints[i]);
        _moveDest = _navWaypoints.Count > 0 ? _navWaypoints[0] : goal;
        _navProgressBestDist = HorizontalDist(start, _moveDest);
    }

    /// <summary>
    /// Counts from where he stands now through the first so many corners; the list must hold at
    /// least one.
    /// </summary>
    float LengthOf(List<Vector3> way, int corners)
    {
        float length = HorizontalDist(Node.Position, way[0]);
        for (int i = 1; i < corners; i++) length += HorizontalDist(way[i - 1], way[i]);
        return length;
    }

    /// <summary>As far as the search for walls reaches, or just beyond the first bridge.</summary>
    Vector3 EndOfFirstLeg(Vector3 start, QelWorldNavGrid? grid)
    {
        var end = _navMacroWaypoints[0];
        _navMacroNextIdx = 1;
        for (int i = 0; i < _navMacroWaypoints.Count; i++)
        {
            var point = _navMacroWaypoints[i];
            float away = HorizontalDist(start, point);
            // The leg ends at the last corner before one that is out of range. If even the first
            // is too far, say 900 away, the leg ends 560 towards it, and index 0 keeps that corner
            // in the route.
            if (away > LongestLeg)
            {
                if (i > 0) break;
                end = start + FlatWay.Of(point - start) * FarLeg;
                end.Y = Obstacles.SampleLocalNavGroundY(end.X, end.Z, start.Y, grid);
                _navMacroNextIdx = 0;
                break;
            }
            (end, _navMacroNextIdx) = (point, i + 1);
            // A bridge corner closer than 70 doesn't end the leg, as he may already be at that
            // bridge. The first one farther off does, or the corner after it if that is off the
            // bridge and in range.
            if (grid == null || away < BridgeFrom || !grid.IsBridgeArea(point.X, point.Z)) continue;
            if (i + 1 < _navMacroWaypoints.Count && _navMacroWaypoints[i + 1] is var beyond && !grid.IsBridgeArea(beyond.X, beyond.Z)
                && HorizontalDist(start, beyond) <= LongestLeg) (end, _navMacroNextIdx) = (beyond, i + 2);
            break;
        }
        if (grid == null || !grid.IsBridgeArea(end.X, end.Z)) return end;
        // Its own height: near that of the start, another deck may lie beside it, out of reach.
        return TrySnapToBridgeDeck(end, grid.TryGetBakedTerrainY(end.X, end.Z, out float height) ? height : start.Y, out var deck) ? deck : end;
    }

    /// <summary>
    /// Tries the place itself, then rings 8 to 64 units out in steps of 30 degrees. The first deck
    /// found wins, so a nearer ring goes before a farther one; on failure the place comes back
    /// unchanged.
    /// </summary>
    static bool TrySnapToBridgeDeck(Vector3 place, float refY, out Vector3 snapped)
    {
        for (int ring = 0; ring <= 8; ring++)
            for (int i = 0; i < (ring == 0 ? 1 : 12); i++)
            {
                snapped = place + FlatWay.At(i * MathF.PI / 6) * (8 * ring);
                if (Obstacles.TrySampleBridgeGroundY(snapped.X, snapped.Z, refY, out snapped.Y)) return true;
            }
        snapped = place;
        return false;
    }

    void BuildFirstLeg(Vector3 start, Vector3 end, float distance, QelWorldNavGrid? grid)
    {
        bool isMounted = IsMounted, isFound = Paths.TryBuildLocalPhysicsPath(start, end, grid, false, isMounted, _navWaypoints, out bool isExact);
        if (!isFound || !isExact && HorizontalDist(start, end) > 65)
        {
            // The second search wins if it is exact, if the first found nothing, or if it ends
            // over 25 units closer: ending 30 short beats 60 short, but 40 short doesn't.
            if (Paths.TryBuildLocalPhysicsPath(start, end, grid, true, isMounted, _wideWay, out bool isWideExact)
                && (isWideExact || !isFound || HorizontalDist(_navWaypoints[^1], end) > HorizontalDist(_wideWay[^1], end) + 25))
            {
                _navWaypoints.Clear();
                _navWaypoints.AddRange(_wideWay);
                isFound = true;
            }
        }
        if (isFound && _navWaypoints.Count > 0)
        {
            // Set for a way with corners, or for a single point clearly short of the goal. It
            // makes AdvanceWaypoints go closer to each corner and check before cutting it.
            _navUsesLocalPath = _navWaypoints.Count > 1 || HorizontalDist(start, _navWaypoints[0]) < distance - 6;
            return;
        }
        // Neither search helped: he first steps out to open ground, if there is some, then heads
        // straight for the end.
        _navWaypoints.Clear();
        if (TryFindOpenEscapePoint(start, end, out var escape)) _navWaypoints.Add(escape);
        _navWaypoints.Add(end);
    }

    /// <summary>Somewhere near with room around it, rather towards the goal.</summary>
    bool TryFindOpenEscapePoint(Vector3 start, Vector3 towardGoal, out Vector3 escape)
    {
        escape = start;
        var (grid, isMounted) = (Grid, IsMounted);
        var ahead = FlatWay.Of(towardGoal - start);
        if (ahead == default) ahead = FlatWay.Of(VisualForward);
        float best = float.MinValue;
        foreach (float turn in stackalloc float[] { 90, -90, 60, -60, 120, -120, 150, -150, 180, 30, -30, 0 })
        {
            var way = Vector3.Transform(ahead, Angles.Yaw(turn));
            Vector3? reached = null;
            float length = 0;
            // Each direction is felt out at 10, 18, 26 and 34 units, and the last place before the
            // first obstacle counts.
            for (float along = 10; along <= 34; along += 8)
            {
                var place = start + way * along;
                if (grid != null && grid.GetCellFlag(place.X, place.Z) == 0) break;
                place.Y = Obstacles.SampleLocalNavGroundY(place.X, place.Z, start.Y, grid);
                if (MathF.Abs(place.Y - start.Y) > 9 || !Obstacles.IsLocalEdgeClear(start, place, 1.35f, true, isMounted)
                    || Obstacles.IsLocalPointBlocked(place, 1.85f)) break;
                (reached, length) = (place, along);
            }
            if (reached is not { } last) continue;
            // Room outweighs direction: straight back with room at 34 units scores -6 + 34 + 18 =
            // 46, straight ahead without room 6 + 34 = 40. On a tie the earlier turn in the list
            // stays.
            float score = 6 * Vector3.Dot(ahead, way) + length + (Obstacles.IsLocalPointBlocked(last, 4.5f) ? 0 : 18);
            if (score > best) (best, escape) = (score, last);
        }
        return best > float.MinValue;
    }

    /// <summary>One frame of following. False when the way has ended; else where to go now, and how far at most.</summary>
    bool FollowRoute(out Vector3 direction, out float remaining)
    {
        (direction, remaining) = (default, 0);
        // Asks only whether a target was set, so one that has died since still gets in here and
        // ends the way.
        if (!ReferenceEquals(_approachTargetMob, null))
        {
            if (!IsAlive(_approachTargetMob))
            {
                CancelMovement();
                return false;
            }
            KeepUpWith(_approachTargetMob.Node.Position);
        }
        AdvanceWaypoints();
        float away = HorizontalDist(Node.Position, _moveDest);
        float stop = _approachStopDist;
        // With an action waiting, being near enough to the goal ends the way even if corners are
        // left; without one, only the last stretch can end it.
        if (HasReachedTarget(stop) || !HasMoreWaypoints && (away <= stop || IsBeforeBodyAtGoal))
        {
            Arrive();
            return false;
        }
        direction = away > 0.001f ? FlatWay.Of(_moveDest - Node.Position) : default;
        // Stays 0 while corners are left, though the result is true: that 0 doesn't mean arrival.
        if (!HasMoreWaypoints) remaining = away;
        return true;
    }

    /// <summary>
    /// A monster moves on while he comes, often behind a rock: he goes round that, not against it. As soon as the way to it is open he takes it.
    /// </summary>
    void KeepUpWith(Vector3 place)
    {
        bool hasGone = HorizontalDist(place, _navFinalDest) > ChasedWithin;
        if (Clock.Now >= _looksAheadAt)
        {
            bool isOpen = IsOpenUpTo(place);
            if (isOpen && HasMoreWaypoints) GoStraightTo(place);
            // A closed line matters only on the last stretch; with corners left he is already
            // being led round something.
            hasGone |= !isOpen && !HasMoreWaypoints;
        }
        if (hasGone && Clock.Now >= _navReplanCooldownAt) Replan(place, resetEscapeCount: true);   // failures on the way to where it was don't count
        // On the last stretch the goal moves along each frame, so the monster's drift adds up
        // towards ChasedWithin only while corners are left.
        if (!HasMoreWaypoints) _moveDest = _navFinalDest = place;
    }

    /// <summary>Whether a straight line leads him to where he stops before a monster.</summary>
    bool IsOpenUpTo(Vector3 place)
    {
        _looksAheadAt = Clock.Now + LookPause;
        var (here, grid) = (Node.Position, Grid);
        float away = HorizontalDist(here, place), stop = _approachStopDist;
        // Looks only as far as he will walk: at 100 away with a stop of 20, the first 80 units.
        // Being within the stop already is settled first, which also keeps a zero distance out of
        // the division.
        return away <= stop || Obstacles.HasClearPhysicsLine(here, Vector3.Lerp(here, place, 1 - stop / away), CutCornerRoom, grid, IsMounted);
    }

    /// <summary>Who turns before the corner itself would be caught on the post or the wagon that it leads round.</summary>
    bool MayCutCorner(Vector3 place, QelWorldNavGrid? grid) => !_navUsesLocalPath || HorizontalDist(place, _moveDest) <= AtCorner
        || Obstacles.HasClearPhysicsLine(place, _navWaypoints[_navWaypointIdx + 1], CutCornerRoom, grid, IsMounted);

    /// <summary>
    /// A teleport gate counts as reached within 125 units of itself, whatever the stop distance.
    /// </summary>
    bool HasReachedTarget(float stop) => _onArriveAction != null && (HorizontalDist(Node.Position, _navFinalDest) <= stop
        || _approachTargetNpc && _approachTargetNpc.IsTeleportGate && HorizontalDist(Node.Position, _approachTargetNpc.Node.Position) <= 125);

    /// <summary>He was sent to where a monster stands, as from the map to a boss: he doesn't walk into it.</summary>
    bool IsBeforeBodyAtGoal => _onArriveAction == null && World.ActiveMobs.Exists(monster => IsAlive(monster)
        && HorizontalDist(monster.Node.Position, _navFinalDest) < monster.ToeToToe
        && HorizontalDist(monster.Node.Position, Node.Position) < monster.BiteLength);

    void Replan(Vector3 goal, bool resetEscapeCount)
    {
        _navReplanCooldownAt = Clock.Now + ReplanPause;
        PlanMovePathTo(goal, resetEscapeCount);
    }

    void AdvanceWaypoints()
    {
        var grid = Grid;
        var place = Node.Position;
        // Grid corners are coarse and may be passed widely, those on a bridge less so; corners of
        // a searched leg hug the walls.
        float reach = _navUsesLocalPath ? 6.5f : grid != null && grid.IsBridgeArea(_moveDest.X, _moveDest.Z) ? 14 : 26;
        while (HasMoreWaypoints && HorizontalDist(place, _moveDest) <= reach && MayCutCorner(place, grid))
        {
            _moveDest = _navWaypoints[++_navWaypointIdx];
            _navProgressBestDist = HorizontalDist(place, _moveDest);
            bool isLegWalked = _navLocalLegEndIdx >= 0 && _navWaypointIdx > _navLocalLegEndIdx;
            // A far corner behind something calls for a new plan, but only after the cooldown; a
            // walked leg doesn't wait for it.
            bool isBlocked = !isLegWalked && HorizontalDist(place, _moveDest) > 60 && Clock.Now >= _navReplanCooldownAt
                && !Obstacles.HasClearPhysicsLine(place, _moveDest, 2, grid, IsMounted);
            // Close to the goal he just walks on, or the end of each short leg would set off
            // another plan.
            if (!isLegWalked && !isBlocked || HorizontalDist(place, _navFinalDest) <= NearGoal) continue;
            Replan(_navFinalDest, resetEscapeCount: false);
            // Replan has refilled the list and reset the index, so this loop must not go on with
            // them.
            return;
        }
    }
}
