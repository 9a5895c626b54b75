namespace Client;

// Heights: how high the ground is, and how much room there is above it. All queries share their buffers, so none may run inside another that
// still reads its hits.
public sealed partial class QelWorldManager
{
    const float Absurd = 50000;   // no ground is so high or low: it was asked for from a damaged place

    static readonly Hit[] GroundHits = new Hit[64];
    static readonly Hit[] StepHits = new Hit[64];

    static ReadOnlySpan<Hit> Down(float x, float y, float z, float length, Hit[] buffer) =>
        buffer.AsSpan(0, Physics.Ray(new(x, y, z), -Vector3.UnitY, length, buffer, (int)SolidKind.Actor));

    /// <inheritdoc cref="WalkRules.Height"/>
    public static float SampleTerrainY(Vector3 worldPos, float fallbackY, bool terrainOnly) =>
        GameSurroundings.Walking.Height(worldPos, fallbackY, terrainOnly);

    internal static bool IsGroundHeight(float y) => MathF.Abs(y) < Absurd;

    /// <summary>The grid of the running world, for queries that need no world.</summary>
    internal static QelWorldNavGrid? Grid => Instance ? Instance.ActiveNavGrid : null;

    internal static bool HasWalkableHeadroom(Vector3 surfacePoint, float requiredClearHeight) =>
        GameSurroundings.Walking.HasHeadroom(surfacePoint, requiredClearHeight);

    public bool IsNearTeleportGateCenter(float wx, float wz, float minClearRadius)
    {
        bool IsNear(Vector3 gate) => Vector2.Distance(new(gate.X, gate.Z), new(wx, wz)) < minClearRadius;
        foreach (var npc in ActiveNpcs) if (npc && npc.IsTeleportGate && IsNear(npc.Node.Position)) return true;
        return CurrentCity != null && IsNear(QelWorldDatabase.GetGateInteractPosition(CurrentCity));
    }
}
