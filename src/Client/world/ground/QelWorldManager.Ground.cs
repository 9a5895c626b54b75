/*
 * Passes questions about heights, steps and places to stand on to the code that answers them.
 * Heights and steps go to the walking rules in GameSurroundings or to Floors; room for a body,
 * ways out, places to put somebody and dashes go to SafeGround. The only rule decided here is
 * which heights are too absurd to be ground. The static members can be called without a manager at
 * hand, the others work for the manager they are called on.
 */
namespace Client;

// Heights and places, as others ask for them.
public sealed partial class QelWorldManager
{
    const float Absurd = 50000;   // no ground is so high or low: it was asked for from a damaged place

    /// <summary>
    /// Made on first use and then kept, so one manager goes on using the same helper.
    /// </summary>
    internal SafeGround SafeGround => field ??= new(this);

    /// <summary>The grid of the running world, for queries that need no world.</summary>
    internal static QelWorldNavGrid? Grid => Instance ? Instance.ActiveNavGrid : null;

    /// <summary>
    /// The bound itself is excluded and both signs count alike: 49999 and -49999 pass, 50000
    /// doesn't. NaN fails too, because comparing it with anything gives false.
    /// </summary>
    internal static bool IsGroundHeight(float y) => MathF.Abs(y) < Absurd;

    /// <inheritdoc cref="WalkRules.Height"/>
    public static float SampleTerrainY(Vector3 worldPos, float fallbackY, bool terrainOnly) =>
        GameSurroundings.Walking.Height(worldPos, fallbackY, terrainOnly);

    /// <summary>Everybody's step, by <see cref="WalkRules"/>. On a refusal the height stays that of the current place.</summary>
    public bool TrySampleWalkableStep(Vector3 curPos, Vector3 nextXZ, out float outY, out bool isBridge) =>
        GameSurroundings.Walking.TryStep(curPos, nextXZ, out outY, out isBridge);

    public static float SampleLowSurfaceY(Vector3 worldPos, float expectedY) => Floors.SampleLowSurfaceY(worldPos, expectedY);
    public static float SampleNpcFloorY(Vector3 worldPos, float expectedY) => Floors.SampleNpcFloorY(worldPos, expectedY);
    public static float SampleDockOrGroundY(Vector3 worldPos, float expectedY) => Floors.SampleDockOrGroundY(worldPos, expectedY);
    public static Vector3 SampleDockOrGroundPos(Vector3 worldPos, float expectedY) => Floors.SampleDockOrGroundPos(worldPos, expectedY);
    public static float SampleSavedPlayerPosY(Vector3 worldPos, float savedY) => Floors.SampleSavedPlayerPosY(worldPos, savedY);

    public static bool TrySampleEntityWalkableGroundY(Vector3 nextXZ, float refY, out float outY, out bool onBridgeOrDeck,
        float maxStepUp, float maxDrop) =>
        Floors.TrySampleEntityWalkableGroundY(nextXZ, refY, out outY, out onBridgeOrDeck, maxStepUp, maxDrop);

    /// <summary>
    /// The same limits and height for callers to whom a bridge is as good as land; that answer is
    /// dropped.
    /// </summary>
    public static bool TrySampleEntityWalkableGroundY(Vector3 nextXZ, float refY, out float outY, float maxStepUp, float maxDrop) =>
        Floors.TrySampleEntityWalkableGroundY(nextXZ, refY, out outY, out _, maxStepUp, maxDrop);

    /// <summary>
    /// In a static method the name SafeGround means the type, not the property above, so this call
    /// creates no helper.
    /// </summary>
    public static bool IsSpawnClearOfSolidObstacles(Vector3 pos, float radius) => SafeGround.IsSpawnClearOfSolidObstacles(pos, radius);

    public bool HasOpenWalkableEgress(Vector3 groundPos, float probeDist, int minOpenDirs) =>
        SafeGround.HasOpenWalkableEgress(groundPos, probeDist, minOpenDirs);

    public Vector3 FindSafeFlatGroundNear(Vector3 targetPos, float maxSearchRadius, bool allowSafeZone, bool preferNearRefY) =>
        SafeGround.FindSafeFlatGroundNear(targetPos, maxSearchRadius, allowSafeZone, preferNearRefY);

    public bool ResolveSafeDashPath(Vector3 startPos, Vector3 flatDir, float desiredDist, out Vector3 safeDest, out float actualDist,
        bool isMonster) =>
        SafeGround.ResolveSafeDashPath(startPos, flatDir, desiredDist, out safeDest, out actualDist, isMonster);
}
