/*
 * Finds a place to put somebody down, and how far a dash gets before something stops it.
 * FindSafeFlatGroundNear goes around the target in widening rings and gives each point to
 * TryEvalCandidate, which takes a floor from TryFindFloor and then tests slope, water, room and
 * ways out. ResolveSafeDashPath goes forward through TryDashStep, where each step begins at the
 * place and height the last one reached. Both consult the baked grid only if the world has one.
 */
namespace Client;

// Places to put somebody: flat, open and dry; and how far a dash gets.
public sealed partial class QelWorldManager
{
    /// <summary>
    /// Must ascend, since the search stops at the first radius above the caller's limit: a limit of
    /// 100 tries 0, 22, 46 and 76. The leading 0 tries the target itself first.
    /// </summary>
    static readonly float[] SearchRadii = [0, 22, 46, 76, 112, 155, 205, 260];
    const float DashStep = 2.5f;

    /// <summary>Always an answer: where nothing better is found, the target on the land under it.</summary>
    public Vector3 FindSafeFlatGroundNear(Vector3 targetPos, float maxSearchRadius, bool allowSafeZone, bool preferNearRefY)
    {
        Regions.FlushSolidCollidersAround(targetPos, maxSearchRadius + 80);
        // The strict pass covers all the rings before the lax one begins, so a strict place far
        // out wins over a merely tolerable one at the target.
        foreach (bool strict in stackalloc[] { true, false })
        {
            foreach (float radius in SearchRadii)
            {
                if (radius > maxSearchRadius) break;
                // At radius 0 all directions are the same point, so one is enough. Wider rings get
                // more points, or the gaps between them would grow too large: one every 30 degrees
                // up to 50, then one every 22.5.
                int count = radius <= 0.01f ? 1 : radius <= 50 ? 12 : 16;
                for (int k = 0; k < count; k++)
                {
                    var at = targetPos + FlatWay.At(MathF.Tau * k / count) * radius;
                    if (TryEvalCandidate(at.X, at.Z, targetPos.Y, strict, allowSafeZone, preferNearRefY, out var place)) return place;
                }
            }
        }
        return targetPos with { Y = SampleTerrainY(targetPos, targetPos.Y, terrainOnly: true) };
    }

    bool TryEvalCandidate(float wx, float wz, float refY, bool strict, bool allowSafeZone, bool preferNearRefY, out Vector3 outPos)
    {
        // Gate, bush and safe zone are asked at the reference height, before a floor is known. On
        // a refusal this unproven place is what stays in outPos.
        outPos = new(wx, refY, wz);
        if (!allowSafeZone && QelWorldDatabase.IsInsideSafeZone(CurrentCity, outPos)) return false;
        if (strict && (IsNearTeleportGateCenter(wx, wz, 22) || Regions.IsInBush(outPos))) return false;
        if (!TryFindFloor(wx, wz, refY, preferNearRefY, out var ground)) return false;
        bool isLand = ground.Collider.Is(SolidKind.Terrain);
        // The grid has a say only over land: a deck or bridge may well stand above a blocked cell.
        // Flag 0, also given outside the grid, fails both passes; flag 1 passes only the lax one.
        if (isLand && ActiveNavGrid is { } grid && grid.GetCellFlag(wx, wz) < (strict ? 2 : 1)) return false;
        // The upward part of the normal is the cosine of the slope: about 33 degrees are allowed
        // when strict, about 44 otherwise.
        if (ground.Normal.Y < (strict ? 0.84f : 0.72f)) return false;
        if (strict && preferNearRefY && MathF.Abs(ground.Point.Y - refY) > 14) return false;
        if (isLand && GameSurroundings.Walking.IsUnderWater(ground.Point, 3.2f)) return false;
        if (!IsSpawnClearOfSolidObstacles(ground.Point, 3)) return false;
        if (strict && !HasOpenWalkableEgress(ground.Point, 14, 4)) return false;
        outPos = ground.Point;
        return true;
    }

    static bool TryFindFloor(float wx, float wz, float refY, bool preferNearRefY, out Hit floor)
    {
        // Starts 24 above the reference and reaches 96 below it, so a roof higher up isn't taken
        // for the floor: for 100 it looks from 124 down to 4.
        var hits = preferNearRefY ? Down(wx, refY + 24, wz, 120, StepHits) : default;
        float top = MathF.Max(refY + 800, WalkRules.SkyHeight);
        // Looks from the sky only if the short probe hit nothing at all. Hits that are then
        // refused as floor don't lead here.
        if (hits.IsEmpty) hits = Down(wx, top, wz, top + WalkRules.BelowSea, StepHits);
        foreach (ref readonly var hit in hits)
        {
            var kind = SolidKinds.Of(hit.Collider);
            if ((kind & SolidKind.Actor) != 0) continue;
            // Land and bridges count at any slope, which the caller judges afterwards. Other
            // solids must be no obstacle, nearly level, near the reference if that is asked for,
            // and have headroom.
            bool isFloor = (kind & (SolidKind.Terrain | SolidKind.Bridge)) != 0
                || (kind & SolidKind.Obstacle) == 0 && hit.Normal.Y >= 0.78f && (!preferNearRefY || MathF.Abs(hit.Point.Y - refY) <= 24)
                && HasWalkableHeadroom(hit.Point, 9.5f);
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
        // Has to come before normalizing, which would turn a zero direction into NaN.
        if (desiredDist <= 0.5f || way.LengthSquared() < 0.0001f) return false;
        way = Vector3.Normalize(way);
        var cur = startPos;
        float travelled = 0;
        // A distance of 6 makes three steps, ending at 2.5, 5 and 6. Each end is computed from i,
        // so rounding doesn't add up.
        for (int i = 1; i <= (int)MathF.Ceiling(desiredDist / DashStep); i++)
        {
            float reached = MathF.Min(i * DashStep, desiredDist), part = reached - travelled;
            if (part <= 0.05f || !TryDashStep(cur, way, part, startPos.Y, isMonster, out var next)) break;
            (cur, travelled) = (next, reached);
        }
        // Stopped well short of the goal, the dash backs off a little from what stopped it: 10
        // wanted and 5 reached gives 3.8. If the step back is refused, it stays where it got to.
        if (travelled > 2.5f && travelled < desiredDist - 1)
        {
            var back = cur - way * 1.2f;
            if (TrySampleWalkableStep(cur, back, out float y, out _)) (cur, travelled) = (back with { Y = y }, MathF.Max(travelled - 1.2f, 0));
        }
        (safeDest, actualDist) = (cur, travelled);
        return travelled > 0.5f;
    }

    bool TryDashStep(Vector3 cur, Vector3 way, float part, float startY, bool isMonster, out Vector3 next)
    {
        next = cur + way * part;
        if (ActiveNavGrid is { } grid && grid.GetCellFlag(next.X, next.Z) == 0) return false;
        if (isMonster && QelWorldDatabase.IsInsideSafeZone(CurrentCity, next)) return false;
        var beyond = next + way * 1.2f;
        // Asks for 1.2 more than the step. If the answer lies elsewhere than straight ahead,
        // something is in the way, and the dash ends instead of sliding along it.
        bool isWall = FlatWay.Distance(beyond, GameSurroundings.Walking.ApplyWallSlide(cur, way, part + 1.2f, isMounted: false)) > 0.1f;
        if (isWall || !TrySampleWalkableStep(cur, next, out float y, out _)) return false;
        // A rise is limited both per step and in total from the start, so a long stair can't carry
        // a dash ever higher. A drop is measured per step.
        if (y - cur.Y > 4.6f || y - startY > 18 || cur.Y - y > 12) return false;
        next.Y = y;
        return true;
    }

    /// <summary>Whether there is room for a body. What is stepped over leaves room.</summary>
    public static bool IsSpawnClearOfSolidObstacles(Vector3 pos, float radius) =>
        !GameSurroundings.Walking.IsBlocked(pos, radius) && !GameSurroundings.Walking.IsInRock(pos);
}
