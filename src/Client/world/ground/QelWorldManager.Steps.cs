namespace Client;

// Steps: whether somebody at one place can put a foot on another, and where one is put down.
public sealed partial class QelWorldManager
{
    /// <summary>The floor for who is put down near a height: how far above and below it may be is the caller's choice.</summary>
    public static bool TrySampleEntityWalkableGroundY(Vector3 nextXZ, float refY, out float outY, out bool onBridgeOrDeck,
        float maxStepUp, float maxDrop)
    {
        (outY, onBridgeOrDeck) = (refY, false);
        foreach (ref readonly var hit in Down(nextXZ.X, refY + maxStepUp + 5, nextXZ.Z, maxStepUp + maxDrop + 32, StepHits))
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

    /// <summary>Everybody's step, by <see cref="WalkRules"/>. On a refusal the height stays that of the current place.</summary>
    public bool TrySampleWalkableStep(Vector3 curPos, Vector3 nextXZ, out float outY, out bool isBridge) =>
        GameSurroundings.Walking.TryStep(curPos, nextXZ, out outY, out isBridge);

    /// <summary>Whether one can walk away from a place in so many of eight directions.</summary>
    public bool HasOpenWalkableEgress(Vector3 groundPos, float probeDist, int minOpenDirs)
    {
        int open = 0;
        for (int i = 0; i < 8 && open < minOpenDirs; i++)
        {
            var way = FlatWay.At(i * MathF.PI / 4);
            var next = groundPos + way * probeDist;
            if (GameSurroundings.Walking.IsClear(groundPos, next, 0, isStart: true, isMounted: false)
                && TrySampleWalkableStep(groundPos, next, out float y, out _) && MathF.Abs(y - groundPos.Y) <= 7.5f) open++;
        }
        return open >= minOpenDirs;
    }
}
