namespace Client;

// Nobody stays caught between a barrel and a wall.
public sealed partial class QelPlayerController
{
    const float StuckWindow = 5, WindowSeconds = 1.65f, NoProgressWithin = 9.5f;
    const float CrawlSpeed = 4.8f;   // slower than anybody walks: on fast screens a step is short
    const float Beside = 16;   // near enough to a goal that can't be reached
    const int MostFailures = 13, MostFreeings = 4;   // on one walk
    const int MostTries = 8;   // at one place, which small steps aside don't leave
    const float OnePlace = 40;
    const float NearlyLevel = 24;   // else he would be set on a roof, or down into a valley

    Vector3 _manualStuckAnchor, _triedAt;
    float _manualStuckTimer, _nearest, _noNearerFor;
    int _freeings, _tries;
    double _lastAutoUnstuckAt;

    void EscapeWhenStuck(QelWorldManager world, Vector3 direction)
    {
        if (HorizontalDist(Node.Position, _manualStuckAnchor) > StuckWindow)
        {
            (_manualStuckAnchor, _manualStuckTimer) = (Node.Position, 0);
            return;
        }
        if (Clock.Now < _lastAutoUnstuckAt || (_manualStuckTimer += Clock.Delta) < WindowSeconds) return;
        _manualStuckTimer = 0;
        if (!_hasDestination && (world.HasOpenWalkableEgress(Node.Position, 12, 2) || CanTurnBack(direction))) return;
        _lastAutoUnstuckAt = Clock.Now + 2.4;
        if (FreePlaceAhead(world, direction) is not { } free) return;
        Toast("Đã tự động thoát khỏi vị trí kẹt!");
        SetFree(free, resetEscapeCount: true);
    }

    /// <summary>He walks on from there; but whoever is caught again and again is on no way to his goal.</summary>
    void SetFree(Vector3 place, bool resetEscapeCount)
    {
        Node.Position = _manualStuckAnchor = place;
        if (!_hasDestination) return;
        if (++_freeings < MostFreeings) PlanMovePathTo(_navFinalDest, resetEscapeCount);
        else FindNoWay();
    }

    void FindNoWay()
    {
        CancelMovement();
        Toast("Không tìm được đường tới đó!");
    }

    /// <summary>Whoever leans on a wall, or on the end of a niche, isn't caught.</summary>
    bool CanTurnBack(Vector3 direction) =>
        Feet.TryStep(Node.Position, -direction, StuckWindow, out var back) && HorizontalDist(back, Node.Position) > StuckWindow / 2;

    Vector3? FreePlaceAhead(QelWorldManager world, Vector3 direction)
    {
        var here = Node.Position;
        foreach (float ahead in stackalloc float[] { 18, 30, 44, 60 })
        {
            if (FreePlaceNear(world, here + direction * ahead, 24, 4) is { } place && world.HasOpenWalkableEgress(place, 12, 4)) return place;
        }
        return FreePlaceNear(world, here + direction * 26, 95, 3.5f);
    }

    /// <param name="world">Where he is.</param>
    /// <param name="target">Where it would be best.</param>
    /// <param name="radius">So far from there at most.</param>
    /// <param name="least">So far from him at least.</param>
    Vector3? FreePlaceNear(QelWorldManager world, Vector3 target, float radius, float least)
    {
        var (here, place) = (Node.Position, world.FindSafeFlatGroundNear(target, radius, allowSafeZone: true, preferNearRefY: false));
        return HorizontalDist(place, here) >= least && MathF.Abs(place.Y - here.Y) <= NearlyLevel ? place : null;
    }

    /// <summary>False when the order has ended, or the body was set elsewhere.</summary>
    bool WatchProgress(QelWorldManager world, float moved)
    {
        var here = Node.Position;
        double now = Clock.Now;
        float away = HorizontalDist(here, _moveDest), goalAway = HorizontalDist(here, _navFinalDest);
        if (away < _navProgressBestDist - 8)
        {
            (_navProgressBestDist, _navProgressAnchorPos, _navProgressCheckAt) = (away, here, now + ProgressPause);
            _navEscapeFails = Math.Max(_navEscapeFails - 1, 0);
        }
        if (CirclesAroundGoal(goalAway))
        {
            Arrive();
            return false;
        }
        bool isDue = now >= _navProgressCheckAt, isIdle = isDue && HorizontalDist(here, _navProgressAnchorPos) <= NoProgressWithin && goalAway > 16;
        if (isDue) (_navProgressAnchorPos, _navProgressCheckAt) = (here, now + ProgressPause);
        if (!isIdle && moved >= MathF.Min(0.08f, CrawlSpeed * Clock.Delta))
        {
            _navStuckTimer = 0;
            return true;
        }
        _navStuckTimer += isIdle ? 0.55f : Clock.Delta;
        bool isNearEnough = _onArriveAction != null || IsMounted;   // a horse can't stand as close to a wall as he who clicked there
        if (isNearEnough && _navStuckTimer >= 0.25f && goalAway <= _approachStopDist + Beside)
        {
            _navStuckTimer = 0;
            Arrive();
            return false;
        }
        if (_navStuckTimer < 0.35f) return true;
        if (now >= _navReplanCooldownAt && goalAway > 14) return TryAnotherWay(world, isIdle);
        if (_navStuckTimer < 3.2f) return true;
        CancelMovement();
        return false;
    }

    /// <summary>Where his horse finds no room a rider would circle for ever: he halts as near as he came.</summary>
    bool CirclesAroundGoal(float away)
    {
        if (!IsMounted || HasMoreWaypoints || IsAlive(_approachTargetMob) || away > _approachStopDist + Beside) return false;
        if (away < _nearest - 0.5f) (_nearest, _noNearerFor) = (away, 0);
        return (_noNearerFor += Clock.Delta) > 0.5f;
    }

    bool TryAnotherWay(QelWorldManager world, bool isIdle)
    {
        var here = Node.Position;
        _navStuckTimer = 0;
        _navReplanCooldownAt = Clock.Now + 0.85;
        if (HorizontalDist(here, _triedAt) > OnePlace) (_triedAt, _tries) = (here, 0);
        if (++_tries > MostTries)
        {
            FindNoWay();
            return false;
        }
        int failures = ++_navEscapeFails;
        if (failures is 4 or 8 && FreePlaceNear(world, here + FlatWay.Of(_navFinalDest - here) * 28, 90, 4) is { } place)
        {
            SetFree(place, resetEscapeCount: false);
            return false;
        }
        if (failures >= MostFailures)
        {
            _navEscapeFails = 0;
            CancelMovement();
            return false;
        }
        PlanMovePathTo(_navFinalDest, resetEscapeCount: false);
        if (!isIdle && Obstacles.IsLocalEdgeClear(here, _moveDest, 1.35f, true, IsMounted)) return true;
        if (!TryFindOpenEscapePoint(here, _navFinalDest, out var escape)) return true;
        _navWaypoints.Insert(0, escape);
        _navLocalLegEndIdx++;
        (_navWaypointIdx, _moveDest, _navProgressBestDist) = (0, escape, HorizontalDist(here, escape));
        return true;
    }
}
