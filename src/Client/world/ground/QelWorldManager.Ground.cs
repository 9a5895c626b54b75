namespace Client;

// Heights: how high the ground is, and how much room there is above it. All queries share their buffers, so none may run inside another that
// still reads its hits.
public sealed partial class QelWorldManager
{
    const float SkyHeight = 8500, BelowSea = 3000;
    const float Absurd = 50000;   // no ground is so high or low: it was asked for from a damaged place

    static readonly Hit[] _wmHeadroomRayBuf = new Hit[16];
    static readonly Hit[] _wmTerrainRayBuf = new Hit[64];
    static readonly Hit[] _wmStepRayBuf = new Hit[64];
    static readonly Collider[] _wmOvBuf = new Collider[32];

    static ReadOnlySpan<Hit> Down(float x, float y, float z, float length, Hit[] buffer) =>
        buffer.AsSpan(0, Physics.Ray(new(x, y, z), -Vector3.UnitY, length, buffer));

    /// <summary>
    /// The ground under a point, looked for from the sky: the topmost thing that is flat enough, else land of any slope, else the baked height,
    /// else the fallback. The point's own height doesn't count.
    /// </summary>
    public static float SampleTerrainY(Vector3 worldPos, float fallbackY, bool terrainOnly)
    {
        float top = MathF.Max(fallbackY + 800, SkyHeight);
        float? steepLand = null;
        foreach (ref readonly var hit in Down(worldPos.X, top, worldPos.Z, top + BelowSea, _wmTerrainRayBuf))
        {
            bool isLand = hit.Collider.Is(SolidKind.Terrain);
            if (isLand) steepLand ??= hit.Point.Y;
            else if (terrainOnly) continue;
            if (!hit.Collider.Is(SolidKind.Actor) && hit.Normal.Y >= 0.45f) return hit.Point.Y;
        }
        if (steepLand is { } land) return land;
        return Grid is { } grid && grid.TryGetBakedTerrainY(worldPos.X, worldPos.Z, out float baked) ? baked : fallbackY;
    }

    internal static bool IsGroundHeight(float y) => MathF.Abs(y) < Absurd;

    /// <summary>The grid of the running world, for queries that need no world.</summary>
    static QelWorldNavGrid? Grid => Instance ? Instance.ActiveNavGrid : null;

    internal static bool HasWalkableHeadroom(Vector3 surfacePoint, float requiredClearHeight)
    {
        int count = Physics.Ray(surfacePoint + new Vector3(0, 1.4f, 0), Vector3.UnitY, requiredClearHeight, _wmHeadroomRayBuf);
        foreach (ref readonly var hit in _wmHeadroomRayBuf.AsSpan(0, count)) if (!hit.Collider.Is(SolidKind.Actor)) return false;
        return true;
    }

    public bool IsNearTeleportGateCenter(float wx, float wz, float minClearRadius)
    {
        bool IsNear(Vector3 gate) => Vector2.Distance(new(gate.X, gate.Z), new(wx, wz)) < minClearRadius;
        foreach (var npc in ActiveNpcs) if (npc && npc.IsTeleportGate && IsNear(npc.Node.Position)) return true;
        return CurrentCity != null && IsNear(QelWorldDatabase.GetGateInteractPosition(CurrentCity));
    }
}
