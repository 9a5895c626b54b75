/*
 * Gives props without collision a shape to bump into. Ordinary props go through Add, which prefers
 * their own meshes and falls back to a capsule around an animated body. Trees go through AddTrunk,
 * which puts one capsule in place of their mesh colliders. The result tells the caller whether its
 * kept list of colliders is out of date.
 */
namespace Client;

/// <summary>Colliders for props that came without. True where one was added.</summary>
static class MissingSolids
{
    const float TrunkHeight = 26, TrunkMiddle = 13, TrunkZone = 18;

    public static bool Add(Node prop)
    {
        // One collider anywhere below the prop is enough to leave it all as it is.
        if (SolidKinds.IsSmallNonSolidFoliageName(prop.Name) || prop.GetInChildren<Collider>(alsoInactive: true)) return false;
        List<MeshRenderer> shapes = [];
        prop.Collect(shapes, alsoInactive: true);
        bool isAdded = false;
        foreach (var shape in shapes)
        {
            // Meshes of up to seven points, such as a flat quad with four, get no collider.
            if (!shape.Mesh || shape.Mesh.Positions.Length <= 7) continue;
            var collider = shape.Node.Add<Collider>();
            collider.Shape = ColliderShape.Mesh;
            collider.SetMesh(shape.Mesh);
            isAdded = true;
        }
        var body = isAdded ? null : prop.GetInChildren<SkinnedRenderer>(alsoInactive: true);
        return isAdded || body && AddAround(prop, body.LocalBounds);
    }

    static bool AddAround(Node prop, Bounds bounds)
    {
        var (centre, half) = (bounds.Centre, bounds.Extents);
        if (half.Y < 2 || MathF.Max(half.X, half.Z) < 1.25f) return false;
        // Half sizes of (5, 20, 4) give a centre 12 above the bottom, a radius of 4 * 0.72 = 2.88
        // and a height of 40 cut to 30.
        prop.Add<Collider>().SetCapsule(new(centre.X, centre.Y - half.Y + MathF.Min(half.Y, 12), centre.Z),
            Math.Clamp(MathF.Min(half.X, half.Z) * 0.72f, 1.8f, 6.5f), Math.Clamp(2 * half.Y, 12, 30));
        return true;
    }

    /// <summary>One walks under the leaves of a tree, but not through its trunk.</summary>
    public static bool AddTrunk(Node tree)
    {
        // A tree that already has its trunk is left alone, so a repeated call adds no second one.
        if (tree.Find(SolidWords.TrunkCollider)) return false;
        List<Collider> solids = [];
        tree.Collect(solids, alsoInactive: true);
        // Mesh colliders would make the crown solid too. Other shapes stay.
        foreach (var solid in solids) if (solid.Shape == ColliderShape.Mesh) EngineObject.Destroy(solid);
        var (centre, radius) = TrunkOf(tree);
        new Node(SolidWords.TrunkCollider, tree).Add<Collider>().SetCapsule(centre, radius, TrunkHeight);
        return true;
    }

    /// <summary>
    /// Works from the points within TrunkZone of the lowest one: their average is the middle, and
    /// 0.92 of their average distance from it the radius. A ring 4 wide around the middle gives
    /// 3.68. TrunkMiddle is half of TrunkHeight, so the capsule is centred to start at the lowest
    /// point.
    /// </summary>
    static (Vector3 Centre, float Radius) TrunkOf(Node tree)
    {
        var skin = tree.GetInChildren<SkinnedRenderer>(alsoInactive: true);
        var plain = tree.GetInChildren<MeshRenderer>(alsoInactive: true);
        var mesh = skin ? skin.Mesh : plain ? plain.Mesh : null;
        if (!mesh) return (new(0, 12, 0), 2.6f);
        float lowest = mesh.Positions.Min(p => p.Y);
        Vector3[] low = [.. mesh.Positions.Where(p => p.Y <= lowest + TrunkZone)];
        if (low.Length >= 4)
        {
            var middle = new Vector3(low.Average(p => p.X), lowest + TrunkMiddle, low.Average(p => p.Z));
            return (middle, Math.Clamp(0.92f * low.Average(p => new Vector2(p.X - middle.X, p.Z - middle.Z).Length()), 2, 6.2f));
        }
        // With fewer than four low points the width of the whole tree has to do. A half width of
        // 20 gives 4.8 for a big or old tree and 3.8 for others; the radius ends between 2.1 and
        // 6.
        var bounds = Bounds.Empty;
        foreach (var p in mesh.Positions) bounds.Include(p);
        bool isOld = tree.Name.Has("big") || tree.Name.Has("old");
        float half = MathF.Min(bounds.Extents.X, bounds.Extents.Z), radius = isOld ? MathF.Max(half * 0.24f, 3.2f) : MathF.Max(half * 0.19f, 2.1f);
        return (new(0, bounds.Min.Y + TrunkMiddle, 0), MathF.Min(radius, 6));
    }
}
