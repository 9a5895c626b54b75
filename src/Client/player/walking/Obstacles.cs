/*
 * Answers what ground lies under a place, whether water stands over it and whether a straight line
 * can be walked. Tests of points, edges and single hits go to the walking rules in
 * GameSurroundings, while the ground queries cast rays straight down and choose among the hits.
 * HasClearPhysicsLine joins the two, taking heights step by step, a deck before other ground, and
 * testing the edge between neighbouring samples. Both ground queries fill one shared buffer, so
 * they must not run at the same time on two threads.
 */
namespace Client;

/// <summary>What stops a body that walks, and which ground it finds under a place. All queries write into buffers that are kept.</summary>
static class Obstacles
{
    const SolidKind NoBridge = SolidKind.Terrain | SolidKind.Obstacle | SolidKind.Actor;
    const float Headroom = 9.5f;

    static readonly Hit[] HitBuf = new Hit[48];

    /// <inheritdoc cref="WalkRules.IsSolidObstacleHit"/>
    public static bool IsSolidObstacleHit(in Hit h, Vector3 feet, Vector3 direction, bool isMounted) =>
        !h.Collider.Is(SolidKind.Actor) && GameSurroundings.Walking.IsSolidObstacleHit(GameSurroundings.ContactOf(h), feet, direction, isMounted);

    public static bool IsLocalPointBlocked(Vector3 feet, float radius) => GameSurroundings.Walking.IsBlocked(feet, radius);

    /// <inheritdoc cref="WalkRules.IsClear"/>
    public static bool IsLocalEdgeClear(Vector3 a, Vector3 b, float radius, bool isStart, bool isMounted) =>
        GameSurroundings.Walking.IsClear(a, b, radius, isStart, isMounted);

    /// <summary>The ground near a height; land and decks before anything else at the same distance, but no land close under a floor.</summary>
    public static float SampleLocalNavGroundY(float x, float z, float refY, QelWorldNavGrid? grid)
    {
        // The ray runs from 14 above refY to 41 below it. Hits outside +10 to -32 can't win, but
        // land among them is remembered as a fallback.
        int count = Physics.Ray(new(x, refY + 14, z), -Vector3.UnitY, 55, HitBuf);
        float best = float.MaxValue, ground = refY, floor = float.MaxValue;
        float? land = null;   // of any height
        for (int i = 0; i < count; i++)   // from the top down
        {
            ref readonly var hit = ref HitBuf[i];
            float off = hit.Point.Y - refY;
            if (hit.Normal.Y < 0.48f || hit.Collider.Is(SolidKind.Actor)) continue;
            if (hit.Collider.Is(SolidKind.Terrain)) land ??= hit.Point.Y;
            if (off is > 10 or < -32) continue;
            // Remembers the lowest such floor so far. Land less than Headroom under it is passed
            // over, as nobody could stand between: with a floor at 20, land at 12 is skipped and
            // land at 10 may count.
            if (!hit.Collider.Is(SolidKind.Terrain | SolidKind.Bridge | SolidKind.Obstacle)) floor = hit.Point.Y;
            else if (hit.Collider.Is(SolidKind.Terrain) && floor - hit.Point.Y < Headroom) continue;
            // Other surfaces pay 3.5 extra: an obstacle's top 1 above refY scores 4.5 and loses to
            // land 3 below, which scores 3.
            float score = MathF.Abs(off) + (hit.Collider.Is(SolidKind.Terrain | SolidKind.Bridge) ? 0 : 3.5f);
            if (score < best) (best, ground) = (score, hit.Point.Y);
        }
        if (best < float.MaxValue) return ground;
        if (land is { } height) return height;
        if (grid == null) return refY;
        return grid.TryGetBakedTerrainY(x, z, out float baked) && MathF.Abs(baked - refY) < 40 ? baked : refY;
    }

    /// <summary>
    /// Picks the deck nearest to refY, from 24 above to 32 below. Without one, deck is refY itself,
    /// so the result must be checked before the height is used.
    /// </summary>
    public static bool TrySampleBridgeGroundY(float x, float z, float refY, out float deck)
    {
        deck = refY;
        int count = Physics.Ray(new(x, refY + 26, z), -Vector3.UnitY, 78, HitBuf, (int)NoBridge);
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
        // A line of 100 gets 6 steps of about 16.7. Beyond 1152 the cap of 64 makes the steps
        // longer than 18.
        int steps = Math.Clamp((int)MathF.Ceiling(length / 18), 1, 64);
        var last = a;
        bool wasDeck = TrySampleBridgeGroundY(a.X, a.Z, a.Y, out _);
        for (int i = 1; i <= steps; i++)
        {
            var place = Vector3.Lerp(a, b, (float)i / steps);
            float allowed = 16;
            // Searches around the last sample's height, not the lerped one, so the line follows
            // slopes and the height of b plays no part. A deck skips the grid and water tests,
            // since it may span blocked cells or deep water.
            bool isDeck = TrySampleBridgeGroundY(place.X, place.Z, last.Y, out place.Y);
            if (!isDeck)
            {
                if (grid != null && grid.GetCellFlag(place.X, place.Z) == 0) return false;
                place.Y = SampleLocalNavGroundY(place.X, place.Z, last.Y, grid);
                if (IsUnderWater(grid, place)) return false;
                allowed = 11.5f;
            }
            if (MathF.Abs(place.Y - last.Y) > allowed || !IsLocalEdgeClear(last, place, radius, i == 1, isMounted)) return false;
            if (isDeck != wasDeck && !IsJoined(last, place, grid)) return false;
            (last, wasDeck) = (place, isDeck);
        }
        return true;
    }

    /// <summary>Whether there is ground between a shore and a deck: who comes aslant to a pier would walk into the water beside it.</summary>
    static bool IsJoined(Vector3 shore, Vector3 deck, QelWorldNavGrid? grid)
    {
        const float Uneven = 7;
        // The ground may stray at most 7 from the straight line between the two ends: from 10 up
        // to 14, the middle must lie between 5 and 19.
        foreach (float part in stackalloc[] { 0.25f, 0.5f, 0.75f })
        {
            var place = Vector3.Lerp(shore, deck, part);
            if (!TrySampleBridgeGroundY(place.X, place.Z, place.Y, out float y)) y = SampleLocalNavGroundY(place.X, place.Z, place.Y, grid);
            if (MathF.Abs(y - place.Y) > Uneven) return false;
        }
        return true;
    }

    /// <summary>
    /// Water up to 4.2 above the ground can be waded through; without a grid no place counts as
    /// under water.
    /// </summary>
    public static bool IsUnderWater(QelWorldNavGrid? grid, Vector3 place) =>
        grid != null && grid.TryGetWaterLevel(place.X, place.Z, out float water) && water > place.Y + 4.2f;
}
