namespace Client;

/// <summary>
/// Names of map objects are data: <see cref="SolidWords"/> in them decide what can be walked on, and the order of the tests matters. Worked out
/// once, then kept in the collider.
/// </summary>
public static class SolidKinds
{
    const int Levels = 3;   // the object and two above it

    // The camera would leap at each of them on a walk through a wood or a market.
    static readonly string[] Slight = ["trunkcollider", "lamp", "lantern", "banner", "stall", "brazier"];

    public static bool IsTreePropName(string name) => !name.HasAny(SolidWords.NotATree) && name.HasAny(SolidWords.Tree);
    public static bool IsSmallNonSolidFoliageName(string name) => name.HasAny(SolidWords.Soft);

    public static bool Is(this Collider collider, SolidKind kind) => (Of(collider) & kind) != 0;

    public static SolidKind Of(Collider collider)
    {
        var kind = (SolidKind)collider.Kind;
        if (kind != SolidKind.None) return kind;
        kind = SolidKind.Known | Classify(collider, collider.Node);
        collider.Kind = (int)kind;
        return kind;
    }

    /// <summary>
    /// Actors have round bodies; the stone of a teleport gate, which can be talked to as well, is a building, and gives way to the eye as a whole.
    /// </summary>
    static SolidKind Classify(Collider collider, Node node)
    {
        if (IsActor(node)) return collider.Shape == ColliderShape.Mesh ? SolidKind.Obstacle | SolidKind.Slight : SolidKind.Actor;
        if (node.Name.StartsWith("Region_", StringComparison.Ordinal)) return SolidKind.Terrain;
        if (IsBridgeOrWalkwayCollider(collider)) return SolidKind.Bridge | (node.Name.HasAny(SolidWords.Stair) ? SolidKind.Stair : 0);
        if (!IsObstacle(node)) return SolidKind.None;
        return SolidKind.Obstacle | (node.Name.HasAny(Slight) ? SolidKind.Slight : 0) | (node.Name.HasAny(SolidWords.Massive) ? SolidKind.Rock : 0)
            | (node.Name == SolidWords.TrunkCollider ? SolidKind.Trunk : 0);
    }

    static bool IsActor(Node node) => node.GetInParents<QelPlayerController>() != null || node.GetInParents<QelMonsterAI>() != null
        || node.GetInParents<QelNpcInteractable>() != null || node.GetInParents<QelCompanionActorMarker>() != null
        || node.GetInParents<QelCompanionController>() != null || node.GetInParents<QelWorldLootDrop>() != null;

    static bool IsBridgeOrWalkwayCollider(Collider collider)
    {
        Node? node = collider.Node;
        for (int level = 0; level < Levels && node != null; level++, node = node.Parent)
        {
            if (node.Name.HasAny(SolidWords.NotAWalkway)) return false;
            if (node.Name.HasAny(SolidWords.Walkway)) return true;
        }
        return false;
    }

    static bool IsObstacle(Node? node)
    {
        for (int level = 0; level < Levels && node != null; level++, node = node.Parent)
            if (node.Name.Has("trunkcollider") || IsTreePropName(node.Name) || node.Name.HasAny(SolidWords.Obstacle))
                return true;
        return false;
    }
}
