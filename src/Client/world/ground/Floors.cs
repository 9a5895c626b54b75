namespace Client;

/// <summary>
/// Heights for what is put down: people, whoever stands on a dock, and the place where a player left the game. All queries share a buffer, so none
/// may run inside another that still reads its hits.
/// </summary>
static class Floors
{
    static readonly Hit[] Hits = new Hit[64];

    static WalkRules Walking => GameSurroundings.Walking;

    public static ReadOnlySpan<Hit> Down(float x, float y, float z, float length) =>
        Hits.AsSpan(0, Physics.Ray(new(x, y, z), -Vector3.UnitY, length, Hits, (int)SolidKind.Actor));

    /// <summary>The floor for who is put down near a height: how far above and below it may be is the caller's choice.</summary>
    public static bool TrySampleEntityWalkableGroundY(Vector3 nextXZ, float refY, out float outY, out bool onBridgeOrDeck,
        float maxStepUp, float maxDrop)
    {
        (outY, onBridgeOrDeck) = (refY, false);
        foreach (ref readonly var hit in Down(nextXZ.X, refY + maxStepUp + 5, nextXZ.Z, maxStepUp + maxDrop + 32))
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
                    ? hit.Normal.Y < 0.34f : (kind & SolidKind.Obstacle) != 0 || hit.Normal.Y < 0.72f || !Walking.HasHeadroom(hit.Point, 9.5f))
                    continue;
                onBridgeOrDeck = true;
            }
            if (hit.Point.Y < refY - maxDrop || hit.Point.Y > refY + maxStepUp) continue;
            outY = hit.Point.Y;
            return true;
        }
        float land = Walking.Height(nextXZ, refY, onlyLand: true);
        if (land - refY > maxStepUp || refY - land > maxDrop) return false;
        outY = land;
        return true;
    }

    /// <summary>The first walkable surface at or just above an expected height.</summary>
    public static float SampleLowSurfaceY(Vector3 worldPos, float expectedY)
    {
        foreach (ref readonly var hit in Down(worldPos.X, expectedY + 12, worldPos.Z, 120))
            if (!hit.Collider.Is(SolidKind.Actor) && hit.Normal.Y >= 0.45f && hit.Point.Y <= expectedY + 10) return hit.Point.Y;
        return Walking.Height(worldPos, expectedY, onlyLand: true);
    }

    /// <summary>The floor for a person near a height, one with room for the head if there is any.</summary>
    public static float SampleNpcFloorY(Vector3 worldPos, float expectedY) =>
        Walking.Floor(worldPos, expectedY, out _) ?? SampleLowSurfaceY(worldPos, expectedY);

    static bool IsDock(Collider collider)
    {
        var parent = collider.Node.Parent;
        string above = parent ? parent.Name : "";
        return collider.Name.HasAny(SolidWords.Dock) || above.HasAny(SolidWords.Dock);
    }

    static float? WaterAt(Vector3 place) =>
        QelWorldManager.Grid is { } grid && grid.TryGetWaterLevel(place.X, place.Z, out float water) ? water : null;

    /// <summary>For who stands on a dock, pier or bridge: never in the water.</summary>
    public static float SampleDockOrGroundY(Vector3 worldPos, float expectedY)
    {
        float? water = WaterAt(worldPos), dock = null, ground = null;
        foreach (ref readonly var hit in Down(worldPos.X, expectedY + 45, worldPos.Z, 95))
        {
            float y = hit.Point.Y, gap = MathF.Abs(y - expectedY);
            if (hit.Collider.Is(SolidKind.Actor) || hit.Normal.Y < 0.48f || y < water + 1.2f) continue;
            if (gap <= 32 && IsDock(hit.Collider)) dock = MathF.Max(dock ?? y, y);
            else if (gap <= 18 && (ground == null || gap < MathF.Abs(ground.Value - expectedY))) ground = y;
        }
        return dock ?? ground ?? (water is { } surface ? MathF.Max(surface + 2.5f, expectedY) : expectedY);
    }

    /// <summary>The same with a place nearby where there is no floor under the point itself.</summary>
    public static Vector3 SampleDockOrGroundPos(Vector3 worldPos, float expectedY)
    {
        float own = SampleDockOrGroundY(worldPos, expectedY);
        if (FloorAbove(worldPos, own + 12, 18, 0.48f, 1.2f, onlyDocks: false) is { } here) return worldPos with { Y = here };
        foreach (float radius in stackalloc float[] { 8, 16, 24, 34 })
        {
            for (int j = 0; j < 12; j++)
            {
                var place = worldPos + FlatWay.At(j * MathF.PI / 6) * radius;
                if (FloorAbove(place, expectedY + 45, 95, 0.52f, 1.8f, onlyDocks: true) is { } y) return place with { Y = y };
            }
        }
        return worldPos with { Y = own };
    }

    static float? FloorAbove(Vector3 place, float from, float length, float slope, float overWater, bool onlyDocks)
    {
        float? water = WaterAt(place);
        foreach (ref readonly var hit in Down(place.X, from, place.Z, length))
            if (hit.Normal.Y >= slope && !hit.Collider.Is(SolidKind.Actor) && !(hit.Point.Y < water + overWater)
                && (!onlyDocks || IsDock(hit.Collider)))
                return hit.Point.Y;
        return null;
    }

    /// <summary>The height at which a player returns to a saved place: on the deck where they stood, never under the land.</summary>
    public static float SampleSavedPlayerPosY(Vector3 worldPos, float savedY)
    {
        float land = Walking.Height(worldPos, savedY, onlyLand: true);
        bool hasLand = QelWorldManager.IsGroundHeight(land);
        bool wasNeverSaved = !float.IsFinite(savedY) || hasLand && MathF.Abs(land) > 15 && MathF.Abs(savedY) < 0.001f;
        if (wasNeverSaved) return hasLand ? land : 0;
        float? deck = null, closest = null;
        foreach (ref readonly var hit in Down(worldPos.X, savedY + 28, worldPos.Z, 100))
        {
            var kind = SolidKinds.Of(hit.Collider);
            float y = hit.Point.Y;
            if ((kind & SolidKind.Actor) != 0 || hit.Normal.Y < 0.45f || y > savedY + 24) continue;
            bool hasRoom = Walking.HasHeadroom(hit.Point, 10.5f);
            if ((kind & (SolidKind.Terrain | SolidKind.Bridge)) == 0 && (!hasRoom || hasLand && y > land + 38)) continue;
            if ((kind & SolidKind.Terrain) == 0 && hasRoom && y >= savedY - 2 && y <= savedY + 22) deck ??= y;
            if (y <= savedY + 12 && (closest == null || MathF.Abs(y - savedY) < MathF.Abs(closest.Value - savedY))) closest = y;
        }
        float? chosen = deck != null && (closest == null || deck > closest + 3) ? deck : closest;
        if (chosen is not { } height) return hasLand ? land : savedY;
        return hasLand ? MathF.Max(height, land) : height;
    }
}
