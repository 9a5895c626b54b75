namespace Client;

/// <summary>A square of the map with its ground and what stands on it, which come and go with the player's distance (streaming).</summary>
public sealed class QelRegionStreamBucket
{
    public const int Size = QelWorldNavGrid.RegionSize;

    public int rx, ry;
    public float minX, minZ;
    public Node? terrainGo, propsGo;

    /// <summary>The ground is there, and what stands on it.</summary>
    public bool isActive, propsActive;

    /// <summary>What stands there is solid.</summary>
    public bool collidersActive = true;

    /// <summary>Work that each region needs once.</summary>
    public bool propsOptimized, solidCollidersEnsured, solidCollidersAddedAny;

    /// <summary>The next child that may still need a collider.</summary>
    public int solidColliderCursor;

    /// <summary>Null before anybody needed them.</summary>
    public List<Collider>? propColliders;
    internal List<(Vector3 Middle, float Reach)>? bushes;

    /// <summary>On the ground plane; 0 inside.</summary>
    public float DistanceTo(Vector3 place)
    {
        float x = MathF.Max(MathF.Max(minX - place.X, place.X - minX - Size), 0), z = MathF.Max(MathF.Max(minZ - place.Z, place.Z - minZ - Size), 0);
        return MathF.Sqrt(x * x + z * z);
    }
}
