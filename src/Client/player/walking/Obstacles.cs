namespace Client;

/// <summary>What stops a body that walks, and which ground it finds under a place. All queries write into buffers that are kept.</summary>
static class Obstacles
{
    const SolidKind Ignored = SolidKind.Actor | SolidKind.Terrain;
    const float LowEnd = 5.8f, HighEnd = 13, LowWall = 5.2f;

    static readonly Hit[] HitBuf = new Hit[48];
    static readonly Collider[] OverlapBuf = new Collider[32];

    /// <summary>Something that a body touches: low things and decks are walked over.</summary>
    public static bool IsSolidObstacleCollider(Collider c, Vector3 feet)
    {
        if (c.Is(Ignored)) return false;
        return c.IsTrunk() || !c.Is(SolidKind.Bridge) && c.Bounds.Max.Y > feet.Y + LowWall;
    }

    /// <summary>Something that a ray or a sweep met. Slopes, low things and steps that can be climbed are no obstacles.</summary>
    public static bool IsSolidObstacleHit(in Hit h, Vector3 feet, Vector3 direction, bool isMounted)
    {
        if (h.Collider.Is(Ignored)) return false;
        if (h.Collider.IsTrunk()) return true;
        if (h.Collider.Is(SolidKind.Bridge)) return h.Distance > 0.001f && h.Normal.Y < 0.42f && h.Point.Y > feet.Y + 4.2f;
        if (h.Normal.Y >= 0.5f) return false;
        var (highestPoint, highestTop) = isMounted ? (5.2f, 5.6f) : (5.8f, 6.4f);
        if (h.Distance > 0.001f && h.Point.Y <= feet.Y + highestPoint || h.Collider.Bounds.Max.Y <= feet.Y + highestTop) return false;
        return !StepUp.CanStepUpObstacleHit(h, feet, direction);
    }

    public static bool IsLocalPointBlocked(Vector3 feet, float radius)
    {
        Vector3 low = feet + new Vector3(0, LowEnd, 0), high = feet + new Vector3(0, HighEnd, 0), reach = new(radius);
        if (!Physics.Anything(low - reach, high + reach, (int)(Ignored | SolidKind.Bridge))) return false;
        int count = Physics.CapsuleOverlap(low, high, radius, OverlapBuf);
        for (int i = 0; i < count; i++) if (IsSolidObstacleCollider(OverlapBuf[i], feet)) return true;
        return false;
    }

    /// <summary>Whether a body can pass straight from one place to another. At a start it may touch what it stands beside.</summary>
    public static bool IsLocalEdgeClear(Vector3 a, Vector3 b, float radius, bool isStart, bool isMounted)
    {
        var way = (b - a) with { Y = 0 };
        float length = way.Length(), feet = MathF.Min(a.Y, b.Y);
        if (length < 0.25f) return true;
        Vector3 from = a with { Y = feet }, to = b with { Y = feet }, reach = new(radius, 0, radius);
        var low = Vector3.Min(from, to) - reach + new Vector3(0, LowEnd - radius, 0);
        var high = Vector3.Max(from, to) + reach + new Vector3(0, HighEnd + radius, 0);
        if (!Physics.Anything(low, high, (int)Ignored)) return true;
        way /= length;
        if (IsRayPairBlocked(from, way, length, isMounted) || IsRayPairBlocked(to, -way, length, isMounted)) return false;
        if (radius <= 0.25f) return true;
        float skipped = isStart ? MathF.Min(0.25f * length, 0.85f) : 0;
        var start = from + way * skipped;
        int count = Physics.CapsuleSweep(start + new Vector3(0, LowEnd, 0), start + new Vector3(0, HighEnd, 0), radius, way,
            MathF.Max(length - skipped, 0.1f), HitBuf);
        for (int i = 0; i < count; i++)
            if ((!isStart || HitBuf[i].Distance > 0.001f) && IsSolidObstacleHit(HitBuf[i], start, default, isMounted)) return false;
        return true;
    }

    /// <summary>Thin walls are met at the height of the chest and of the head.</summary>
    static bool IsRayPairBlocked(Vector3 from, Vector3 way, float length, bool isMounted)
    {
        for (float height = 9.4f; height < 13; height += 3.4f)
        {
            int count = Physics.Ray(from + new Vector3(0, height, 0), way, length, HitBuf);
            for (int i = 0; i < count; i++) if (IsSolidObstacleHit(HitBuf[i], from, default, isMounted)) return true;
        }
        return false;
    }

    /// <summary>The ground near a height; land and decks before anything else at the same distance.</summary>
    public static float SampleLocalNavGroundY(float x, float z, float refY, QelWorldNavGrid? grid)
    {
        int count = Physics.Ray(new(x, refY + 14, z), -Vector3.UnitY, 55, HitBuf);
        float best = float.MaxValue, ground = refY;
        for (int i = 0; i < count; i++)
        {
            ref readonly var hit = ref HitBuf[i];
            float off = hit.Point.Y - refY;
            if (hit.Normal.Y < 0.48f || off is > 10 or < -32 || hit.Collider.Is(SolidKind.Actor)) continue;
            float score = MathF.Abs(off) + (hit.Collider.Is(SolidKind.Terrain | SolidKind.Bridge) ? 0 : 3.5f);
            if (score < best) (best, ground) = (score, hit.Point.Y);
        }
        if (best < float.MaxValue || grid == null) return ground;
        return grid.TryGetBakedTerrainY(x, z, out float baked) && MathF.Abs(baked - refY) < 40 ? baked : refY;
    }

    public static bool TrySampleBridgeGroundY(float x, float z, float refY, out float deck)
    {
        deck = refY;
        int count = Physics.Ray(new(x, refY + 26, z), -Vector3.UnitY, 78, HitBuf);
        float best = float.MaxValue;
        for (int i = 0; i < count; i++)
        {
            ref readonly var hit = ref HitBuf[i];
            float off = hit.Point.Y - refY;
            if (hit.Normal.Y < 0.34f || off is < -32 or > 24 || MathF.Abs(off) >= best || !hit.Collider.Is(SolidKind.Bridge)) continue;
            (best, deck) = (MathF.Abs(off), hit.Point.Y);
        }
        return best < float.MaxValue;
    }

    /// <summary>Whether the ground from one place to another can be walked in a straight line.</summary>
    public static bool HasClearPhysicsLine(Vector3 a, Vector3 b, float radius, QelWorldNavGrid? grid, bool isMounted)
    {
        float length = FlatWay.Distance(a, b);
        if (length < 1) return true;
        int steps = Math.Clamp((int)MathF.Ceiling(length / 18), 1, 64);
        var last = a;
        for (int i = 1; i <= steps; i++)
        {
            var place = Vector3.Lerp(a, b, (float)i / steps);
            float allowed = 16;
            if (!TrySampleBridgeGroundY(place.X, place.Z, last.Y, out place.Y))
            {
                if (grid != null && grid.GetCellFlag(place.X, place.Z) == 0) return false;
                place.Y = SampleLocalNavGroundY(place.X, place.Z, last.Y, grid);
                if (IsUnderWater(grid, place)) return false;
                allowed = 11.5f;
            }
            if (MathF.Abs(place.Y - last.Y) > allowed || !IsLocalEdgeClear(last, place, radius, i == 1, isMounted)) return false;
            last = place;
        }
        return true;
    }

    public static bool IsUnderWater(QelWorldNavGrid? grid, Vector3 place) =>
        grid != null && grid.TryGetWaterLevel(place.X, place.Z, out float water) && water > place.Y + 4.2f;
}
