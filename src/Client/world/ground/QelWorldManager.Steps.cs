namespace Client;

// Steps: whether somebody at one place can put a foot on another. The numbers belong together with the maps: steps of up to 7 units are climbed,
// walls are not.
public sealed partial class QelWorldManager
{
    const float HighestStep = 12.5f;

    /// <summary>The monsters' step, which also places them: how high and low they go is the caller's choice.</summary>
    public static bool TrySampleEntityWalkableGroundY(Vector3 nextXZ, float refY, out float outY, out bool onBridgeOrDeck,
        float maxStepUp, float maxDrop)
    {
        (outY, onBridgeOrDeck) = (refY, false);
        foreach (ref readonly var hit in Down(nextXZ.X, refY + maxStepUp + 5, nextXZ.Z, maxStepUp + maxDrop + 32, _wmStepRayBuf))
        {
            var kind = SolidKinds.Of(hit.Collider);
            if ((kind & SolidKind.Actor) != 0) continue;
            if ((kind & SolidKind.Terrain) != 0)
            {
                if (hit.Normal.Y < 0.38f) continue;
                onBridgeOrDeck = false;
            }
            else
            {
                bool isBridge = (kind & SolidKind.Bridge) != 0;
                if (isBridge
                    ? hit.Normal.Y < 0.34f : (kind & SolidKind.Obstacle) != 0 || hit.Normal.Y < 0.72f || !HasWalkableHeadroom(hit.Point, 9.5f))
                    continue;
                onBridgeOrDeck = true;
            }
            if (hit.Point.Y < refY - maxDrop || hit.Point.Y > refY + maxStepUp) continue;
            outY = hit.Point.Y;
            return true;
        }
        float land = SampleTerrainY(nextXZ, refY, terrainOnly: true);
        if (land - refY > maxStepUp || refY - land > maxDrop) return false;
        outY = land;
        return true;
    }

    public static bool TrySampleEntityWalkableGroundY(Vector3 nextXZ, float refY, out float outY, float maxStepUp, float maxDrop) =>
        TrySampleEntityWalkableGroundY(nextXZ, refY, out outY, out _, maxStepUp, maxDrop);

    /// <summary>Whether a surface that stands in the way is low and flat enough to step onto.</summary>
    public static bool CanStepOntoWalkableLip(in Hit h, Vector3 refPos, float maxLipHeight)
    {
        var kind = SolidKinds.Of(h.Collider);
        if ((kind & (SolidKind.Terrain | SolidKind.Bridge)) != 0) return true;
        return (kind & SolidKind.Obstacle) == 0 && h.Normal.Y >= 0.72f && h.Point.Y <= refPos.Y + maxLipHeight;
    }

    struct Footing
    {
        public float? Lip;
        public float Height, Slope;   // slope: the y of the normal
        public bool IsFound, IsLand, IsBridge;
    }

    /// <summary>The step of the player, companions and skill movements. On a refusal the height stays that of the current place.</summary>
    public bool TrySampleWalkableStep(Vector3 curPos, Vector3 nextXZ, out float outY, out bool isBridge)
    {
        (outY, isBridge) = (curPos.Y, false);
        var footing = FindFooting(curPos.Y, nextXZ);
        if (footing.IsBridge)
        {
            (outY, isBridge) = (footing.Height, true);
            return true;
        }

        // Caught under a low surface: climb onto it.
        if (footing.Lip is { } lip && !HasWalkableHeadroom(curPos, 11))
        {
            outY = lip;
            return true;
        }
        bool isDeck = footing.IsFound && !footing.IsLand && footing.Slope >= 0.5f && footing.Height <= curPos.Y + HighestStep
            && footing.Height >= curPos.Y - 14 && HasWalkableHeadroom(nextXZ with { Y = footing.Height }, 9.5f);
        if (!TryGroundHeight(curPos, nextXZ, footing, isDeck, out float height)) return false;
        height = RaisedByEdges(nextXZ, height);
        if (footing.IsFound && footing.Slope < 0.5f && MathF.Abs(height - footing.Height) < 1) return false;
        if (!isDeck && (IsTooSteep(curPos, nextXZ, height) || IsUnderWater(nextXZ, height))) return false;
        outY = height;
        return true;
    }

    /// <summary>What lies under the next place, from the top down.</summary>
    static Footing FindFooting(float curY, Vector3 next)
    {
        var footing = new Footing();
        foreach (ref readonly var hit in Down(next.X, curY + 20, next.Z, 220, _wmStepRayBuf))
        {
            var kind = SolidKinds.Of(hit.Collider);
            if ((kind & SolidKind.Actor) != 0) continue;
            float y = hit.Point.Y;
            bool isObstacle = (kind & SolidKind.Obstacle) != 0;
            if (y > curY + 10.5f && y <= curY + 18.5f && hit.Normal.Y >= 0.65f && !isObstacle && HasWalkableHeadroom(hit.Point, 10))
            {
                footing.Lip ??= y;
                continue;
            }
            if (y > curY + HighestStep || isObstacle) continue;
            if ((kind & SolidKind.Bridge) != 0)
            {
                if (hit.Normal.Y < 0.32f || y < curY - 26) continue;
                return footing with { Height = y, IsBridge = true };
            }
            if (footing.IsFound || hit.Normal.Y < 0.48f) continue;
            (footing.Height, footing.Slope, footing.IsFound, footing.IsLand) = (y, hit.Normal.Y, true, (kind & SolidKind.Terrain) != 0);
        }
        return footing;
    }

    static bool TryGroundHeight(Vector3 cur, Vector3 next, in Footing footing, bool isDeck, out float height)
    {
        float under = SampleTerrainY(cur, cur.Y, terrainOnly: true);
        float from = under > cur.Y && under <= cur.Y + 35 ? under : cur.Y;
        float land = SampleTerrainY(next, from, terrainOnly: true);
        if (isDeck)
        {
            height = land > footing.Height && land <= footing.Height + 2.5f ? land : footing.Height;
            return true;
        }
        height = footing.IsFound && footing.Height > land ? footing.Height : land;
        return land <= from + HighestStep && height <= from + HighestStep && height >= from - HighestStep;
    }

    /// <summary>A flat edge just beside the foot lifts it a little.</summary>
    static float RaisedByEdges(Vector3 next, float height)
    {
        const float Beside = 1.05f;
        float most = height + 1.45f;
        foreach (var (dx, dz) in stackalloc (float, float)[] { (Beside, 0), (-Beside, 0), (0, Beside), (0, -Beside) })
        {
            foreach (ref readonly var hit in Down(next.X + dx, height + 4.5f, next.Z + dz, 8, _wmHeadroomRayBuf))
            {
                var kind = SolidKinds.Of(hit.Collider);
                if ((kind & (SolidKind.Actor | SolidKind.Obstacle)) != 0) continue;
                if (hit.Normal.Y >= 0.72f && hit.Point.Y > height && hit.Point.Y <= most) height = hit.Point.Y;
                break;
            }
        }
        return height;
    }

    static bool IsTooSteep(Vector3 cur, Vector3 next, float height)
    {
        float along = FlatWay.Distance(cur, next), rise = height - cur.Y;
        if (along <= 0.35f) return false;
        return rise > 7.8f && rise / along > 2.25f || -rise > 7.5f && -rise / along > 2.35f;
    }

    static bool IsUnderWater(Vector3 place, float height, float depth = 4.8f) =>
        Grid is { } grid && grid.TryGetWaterLevel(place.X, place.Z, out float water) && water > height + depth;

    /// <summary>Whether one can walk away from a place in so many of eight directions.</summary>
    public bool HasOpenWalkableEgress(Vector3 groundPos, float probeDist, int minOpenDirs)
    {
        int open = 0;
        for (int i = 0; i < 8 && open < minOpenDirs; i++)
        {
            var way = FlatWay.At(i * MathF.PI / 4);
            if (IsWallAhead(groundPos + new Vector3(0, 8, 0), way, probeDist)) continue;
            var next = groundPos + way * probeDist;
            if (TrySampleWalkableStep(groundPos, next, out float y, out _) && MathF.Abs(y - groundPos.Y) <= 7.5f) open++;
        }
        return open >= minOpenDirs;
    }

    static bool IsWallAhead(Vector3 from, Vector3 way, float length)
    {
        int count;
        using (Physics.BackFaces()) count = Physics.Ray(from, way, length, _wmHeadroomRayBuf);
        foreach (ref readonly var hit in _wmHeadroomRayBuf.AsSpan(0, count))
            if (!hit.Collider.Is(SolidKind.Terrain | SolidKind.Bridge | SolidKind.Actor) && hit.Normal.Y < 0.55f) return true;
        return false;
    }
}
