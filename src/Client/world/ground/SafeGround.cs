/*
 * Searches for ground to stand on and measures how far a dash gets. A search tries points on rings
 * round its target and puts them through TryEvalCandidate, which finds a floor with TryFindFloor
 * and then tests slope, water, walls and ways out. A dash goes forward in short steps, judged by
 * TryDashStep against the navigation grid and the walking rules. Solid colliders round the target
 * are flushed before candidates are tested, and that order must stay.
 * RescueSavedSpawnIfTrappedInWall tests a saved place first and searches only when it fails.
 */
namespace Client;

/// <summary>Places to put somebody: flat, open and dry; and how far a dash gets.</summary>
sealed partial class SafeGround(QelWorldManager world)
{
    /// <summary>
    /// Must rise, as the search stops at the first radius beyond its limit; the 0 tries the target
    /// itself first.
    /// </summary>
    static readonly float[] SearchRadii = [0, 22, 46, 76, 112, 155, 205, 260];
    const float DashStep = 2.5f;

    static WalkRules Walking => GameSurroundings.Walking;

    /// <summary>Always an answer: where nothing better is found, the target on the land under it.</summary>
    public Vector3 FindSafeFlatGroundNear(Vector3 targetPos, float maxSearchRadius, bool allowSafeZone, bool preferNearRefY)
    {
        world.Regions.FlushSolidCollidersAround(targetPos, maxSearchRadius + 80);
        // The strict pass goes through the rings to the limit before the lax one starts, so a good
        // place far out wins over a poor one close by.
        foreach (bool strict in stackalloc[] { true, false })
        {
            foreach (float radius in SearchRadii)
            {
                if (radius > maxSearchRadius) break;
                // At radius 0 all directions give the same point. Twelve points at 46 lie about 24
                // apart, sixteen at 260 about 102.
                int count = radius <= 0.01f ? 1 : radius <= 50 ? 12 : 16;
                for (int k = 0; k < count; k++)
                {
                    var at = targetPos + FlatWay.At(MathF.Tau * k / count) * radius;
                    if (TryEvalCandidate(at.X, at.Z, targetPos.Y, strict, allowSafeZone, preferNearRefY, out var place)) return place;
                }
            }
        }
        // This place has passed none of the tests, and the caller is not told so.
        return targetPos with { Y = Walking.Height(targetPos, targetPos.Y, onlyLand: true) };
    }

    bool TryEvalCandidate(float wx, float wz, float refY, bool strict, bool allowSafeZone, bool preferNearRefY, out Vector3 outPos)
    {
        // Set before the tests, so after a refusal it holds only the untested point. The safe zone
        // and the bush are judged at refY, as the floor is not known yet.
        outPos = new(wx, refY, wz);
        if (!allowSafeZone && QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, outPos)) return false;
        if (strict && (IsNearTeleportGateCenter(wx, wz, 22) || world.Regions.IsInBush(outPos))) return false;
        if (!TryFindFloor(wx, wz, refY, preferNearRefY, out var ground)) return false;
        bool isLand = ground.Collider.Is(SolidKind.Terrain);
        // The grid is asked only about land; a floor on something built is left to the other
        // tests.
        if (isLand && world.ActiveNavGrid is { } grid && grid.GetCellFlag(wx, wz) < (strict ? 2 : 1)) return false;
        // The y of the normal is the cosine of the slope: 0.84 allows about 33 degrees, 0.72 about
        // 44.
        if (ground.Normal.Y < (strict ? 0.84f : 0.72f)) return false;
        if (strict && preferNearRefY && MathF.Abs(ground.Point.Y - refY) > 14) return false;
        if (isLand && Walking.IsUnderWater(ground.Point, 3.2f)) return false;
        if (!IsSpawnClearOfSolidObstacles(ground.Point, 3)) return false;
        if (strict && !HasOpenWalkableEgress(ground.Point, 14, 4)) return false;
        outPos = ground.Point;
        return true;
    }

    static bool TryFindFloor(float wx, float wz, float refY, bool preferNearRefY, out Hit floor)
    {
        // Starting just above refY keeps roofs higher up out of the result. The search from the
        // sky follows only when nothing at all is hit, not when the hits turn out to be no floor.
        var hits = preferNearRefY ? Floors.Down(wx, refY + 24, wz, 120) : default;
        float top = MathF.Max(refY + 800, WalkRules.SkyHeight);
        if (hits.IsEmpty) hits = Floors.Down(wx, top, wz, top + WalkRules.BelowSea);
        foreach (ref readonly var hit in hits)
        {
            var kind = SolidKinds.Of(hit.Collider);
            if ((kind & SolidKind.Actor) != 0) continue;
            // The && binds before the ||: land and bridges pass at once, while the slope, the
            // distance from refY and the headroom are asked only of other things.
            bool isFloor = (kind & (SolidKind.Terrain | SolidKind.Bridge)) != 0
                || (kind & SolidKind.Obstacle) == 0 && hit.Normal.Y >= 0.78f && (!preferNearRefY || MathF.Abs(hit.Point.Y - refY) <= 24)
                && Walking.HasHeadroom(hit.Point, 9.5f);
            if (!isFloor) continue;
            floor = hit;
            return true;
        }
        floor = default;
        return false;
    }

    /// <summary>
    /// Walks a dash, blink or knockback along the ground in short steps, up to a wall, a cliff or, for monsters, a safe zone. True when it gets
    /// anywhere.
    /// </summary>
    public bool ResolveSafeDashPath(Vector3 startPos, Vector3 flatDir, float desiredDist, out Vector3 safeDest, out float actualDist, bool isMonster)
    {
        (safeDest, actualDist) = (startPos, 0);
        var way = new Vector3(flatDir.X, 0, flatDir.Z);
        if (desiredDist <= 0.5f || way.LengthSquared() < 0.0001f) return false;
        way = Vector3.Normalize(way);
        var cur = startPos;
        float travelled = 0;
        // A dash of 6 goes to 2.5, 5 and 6. Taking the distance from i keeps rounding errors from
        // adding up.
        for (int i = 1; i <= (int)MathF.Ceiling(desiredDist / DashStep); i++)
        {
            float reached = MathF.Min(i * DashStep, desiredDist), part = reached - travelled;
            if (part <= 0.05f || !TryDashStep(cur, way, part, startPos.Y, isMonster, out var next)) break;
            (cur, travelled) = (next, reached);
        }
        // Stopped well short, he backs off 1.2 from what stopped him: a dash of 20 refused at its
        // fourth step ends at 6.3 instead of 7.5. If the step back is refused, he stays where he
        // was stopped.
        if (travelled > 2.5f && travelled < desiredDist - 1)
        {
            var back = cur - way * 1.2f;
            if (Walking.TryStep(cur, back, out float y, out _)) (cur, travelled) = (back with { Y = y }, MathF.Max(travelled - 1.2f, 0));
        }
        (safeDest, actualDist) = (cur, travelled);
        return travelled > 0.5f;
    }

    /// <summary>
    /// Judges one step, cheapest questions first. A refusal may leave an untested place in next, so
    /// the caller must keep its old one.
    /// </summary>
    bool TryDashStep(Vector3 cur, Vector3 way, float part, float startY, bool isMonster, out Vector3 next)
    {
        next = cur + way * part;
        if (world.ActiveNavGrid is { } grid && grid.GetCellFlag(next.X, next.Z) == 0) return false;
        if (isMonster && QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, next)) return false;
        var beyond = next + way * 1.2f;
        // The slide is asked 1.2 farther than the step goes; if it ends anywhere but straight
        // ahead, a wall is near, and the dash stops before touching it.
        bool isWall = FlatWay.Distance(beyond, Walking.ApplyWallSlide(cur, way, part + 1.2f, isMounted: false)) > 0.1f;
        if (isWall || !Walking.TryStep(cur, next, out float y, out _)) return false;
        // The limit from startY stops a long climb of small rises: at 2.5 a step, the seventh
        // reaches 17.5 and passes, the eighth would reach 20 and is refused.
        if (y - cur.Y > 4.6f || y - startY > 18 || cur.Y - y > 12) return false;
        next.Y = y;
        return true;
    }

    /// <summary>Whether there is room for a body. What is stepped over leaves room.</summary>
    public static bool IsSpawnClearOfSolidObstacles(Vector3 pos, float radius) =>
        !Walking.IsBlocked(pos, radius) && !Walking.IsInRock(pos);

    /// <summary>Whether one can walk away from a place in so many of eight directions.</summary>
    public bool HasOpenWalkableEgress(Vector3 groundPos, float probeDist, int minOpenDirs)
    {
        int open = 0;
        // Stops as soon as enough ways are open; which directions they are, side by side or
        // opposite, makes no difference.
        for (int i = 0; i < 8 && open < minOpenDirs; i++)
        {
            var way = FlatWay.At(i * MathF.PI / 4);
            var next = groundPos + way * probeDist;
            if (Walking.IsClear(groundPos, next, 0, isStart: true, isMounted: false)
                && Walking.TryStep(groundPos, next, out float y, out _) && MathF.Abs(y - groundPos.Y) <= 7.5f) open++;
        }
        return open >= minOpenDirs;
    }

    bool IsNearTeleportGateCenter(float wx, float wz, float minClearRadius)
    {
        // Measured flat, so a gate far above or below counts as well.
        bool IsNear(Vector3 gate) => Vector2.Distance(new(gate.X, gate.Z), new(wx, wz)) < minClearRadius;
        foreach (var npc in world.ActiveNpcs) if (npc && npc.IsTeleportGate && IsNear(npc.Node.Position)) return true;
        // The city's own gate counts even when no person in the list stands for it.
        return world.CurrentCity != null && IsNear(QelWorldDatabase.GetGateInteractPosition(world.CurrentCity));
    }

    /// <summary>
    /// A place in a wall, under a gate or in deep water gives way to open ground nearby; one that no way leads out of, to the nearest open ground.
    /// </summary>
    public Vector3 RescueSavedSpawnIfTrappedInWall(Vector3 spawn)
    {
        bool isReached = IsReachedOnFoot(spawn);
        // The grid cannot be null here, because IsReachedOnFoot returns true without one.
        if (!isReached && world.ActiveNavGrid!.TryFindNearestWalkableWorldPos(spawn, out var open, int.MaxValue)) spawn = open;
        bool isFine = isReached && Walking.HasHeadroom(spawn, 9.5f) && !IsNearTeleportGateCenter(spawn.X, spawn.Z, 22)
            && HasOpenWalkableEgress(spawn, 14, 4) && !Walking.IsUnderWater(spawn, 3.2f)
            && !Walking.IsBlocked(spawn, 2.1f);
        // A spawn moved onto the grid comes here too, as isFine needs isReached; the search tries
        // that very place first.
        return isFine ? spawn : FindSafeFlatGroundNear(spawn, 240, allowSafeZone: true, preferNearRefY: true);
    }

    /// <summary>Maps change: where somebody left the game, a house or a mountain may stand now.</summary>
    bool IsReachedOnFoot(Vector3 place)
    {
        const int Cells = 16;   // so far from the grid's ways one still finds onto them
        const float Step = 1.5f;
        if (world.ActiveNavGrid is not { } grid || grid.GetCellFlag(place.X, place.Z) != 0) return true;
        if (!grid.TryFindNearestWalkableWorldPos(place, out var open, Cells)) return false;
        // Half as much again as the straight way leaves room for detours: 12 units away gives 18,
        // or twelve steps. The limit also ends a walk that gets nowhere.
        for (float left = 1.5f * FlatWay.Distance(place, open); left > 0; left -= Step)
        {
            // The direction is taken anew from each place reached, since a slide along a wall may
            // have led him aside.
            if (!Walker.Hero.TryStep(place, open - place, Step, out place)) return false;
            if (grid.GetCellFlag(place.X, place.Z) != 0) return true;
        }
        return false;
    }
}
