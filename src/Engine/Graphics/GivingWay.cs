namespace Engine;

/// <summary>
/// How readily what hides the camera's subject gives way. Walls do only where the eye stands in them, stalls and fences where they cover the
/// subject, posts and lines of flags also right before the eye. A tree, a lamp post or a stall fades as a whole.
/// </summary>
static class GivingWay
{
    public const float Wall = 0, Fence = 1, Post = 2, Tree = 3, Whole = 4;
    const float BeforeTheEye = 16;   // nearer than this it may fill the picture
    const float Flat = 16;   // up to this height nothing hides more than a part of the subject
    const float OwnThings = 32, AtHand = 5;   // so large, and so near the subject, is what it wears and holds
    const float LetsLightThrough = 0.2f;   // from this softness on a material is a leaf
    static readonly Prop Soft = Prop.Named("_SkinSubsurface"), Growth = Prop.Named("_Growth");

    /// <summary>
    /// Of a thing without bones that stands between the two, or close to it; how much of a whole is left; and whether it is cleared where it hides
    /// the subject.
    /// </summary>
    /// <param name="distance">From the eye.</param>
    public static (float Yields, float Opacity, bool IsVeiled) Of(Renderer renderer, Mesh mesh, in Bounds bounds, float distance, Vector3 eye,
        Vector3 subject)
    {
        if (renderer.Materials[0]?.Has(Growth) == true) return (Post, 1, true);   // corn bends by its corners: a wide leaf still hangs between them
        if (IsWorn(bounds, subject)) return (Wall, 1, false);
        bool isTall = bounds.Size.Y > Flat, hangs = bounds.Min.Y > subject.Y;
        var leaves = isTall ? LeavesOf(renderer, mesh) : Foliage.None;
        bool isClose = distance < BeforeTheEye;
        if (leaves != Foliage.None)
        {
            float trunk = renderer.Leaves.Trunk * renderer.Node.WorldScale.X;
            return (Tree, 1 - Hiding.OfTree(bounds, leaves, renderer.Node.Position, trunk, eye, subject), isClose);
        }
        float yields = BySize(bounds.Size);
        if (yields == Wall) yields = BySize(mesh.Stoutest * Vector3.Abs(renderer.Node.WorldScale));
        if ((isTall || hangs || isClose) && yields > Wall && (Hiding.StandsAlone(bounds.Size) || hangs && Hiding.IsLine(bounds.Size)))
        {
            float left = 1 - (isTall || hangs ? HidingOf(renderer.Node, mesh, eye, subject)
                : Hiding.RightBeforeTheEye(distance, Vector3.Distance(eye, subject), BeforeTheEye));
            return (Whole, left * left, left < 1);   // half of a lantern's light looks nearly whole; its flame can't fade with it
        }
        if (hangs && yields == Fence) yields = Post;
        return (yields, 1, isClose || (isTall || hangs) && yields > Wall);
    }

    /// <summary>How much is left of a tree that hides whom the subject fights or talks with; nothing else gives way for him.</summary>
    public static float LeftBefore(in Opponent opponent, Renderer renderer, Mesh mesh, in Bounds bounds, Vector3 eye)
    {
        if (bounds.Size.Y <= Flat || LeavesOf(renderer, mesh) is var leaves && leaves == Foliage.None) return 1;
        float trunk = renderer.Leaves.Trunk * renderer.Node.WorldScale.X;
        return 1 - opponent.Weight * Hiding.BehindTree(bounds, leaves, renderer.Node.Position, trunk, eye, opponent.Middle, opponent.Girth);
    }

    /// <summary>In the thing's own directions: around one that stands askew, the world's box has empty corners.</summary>
    static float HidingOf(Node thing, Mesh mesh, Vector3 eye, Vector3 subject)
    {
        var (place, size, back) = (thing.Position, thing.WorldScale, Quaternion.Inverse(thing.Rotation));
        var box = Bounds.Around(mesh.Bounds.Centre * size, mesh.Bounds.Size * Vector3.Abs(size));
        return Hiding.OfThing(box, Vector3.Transform(eye - place, back), Vector3.Transform(subject - place, back));
    }

    /// <summary>What the subject wears and holds stays before it.</summary>
    static bool IsWorn(in Bounds bounds, Vector3 subject) =>
        bounds.Size.LengthSquared() < OwnThings * OwnThings && bounds.SquaredDistance(subject) < AtHand * AtHand;

    static float BySize(Vector3 size) => MathF.Min(size.X, size.Z) > Hiding.Thin ? Wall : Hiding.IsPost(size) ? Post : Fence;

    static Foliage LeavesOf(Renderer renderer, Mesh mesh)
    {
        if (!ReferenceEquals(renderer.Leaves.Of, mesh))
        {
            var (leaves, trunk) = LeavesOf(mesh, renderer.Materials);
            renderer.Leaves = (mesh, leaves, trunk);
        }
        return renderer.Leaves.Answer;
    }

    /// <summary>Leaves are cut out, and light shines through them: what has few is no tree, but the giants of a wood are mostly trunk.</summary>
    static (Foliage Leaves, float Trunk) LeavesOf(Mesh mesh, Material?[] materials)
    {
        int leaves = 0, low = 0, all = 0;
        float crown = mesh.Bounds.Min.Y + Hiding.CrownFrom * mesh.Bounds.Size.Y;
        for (int part = 0; part < mesh.SubMeshes.Length; part++)
        {
            var (first, count) = mesh.SubMeshes[part];
            all += count;
            if (materials[Math.Min(part, materials.Length - 1)] is not { } material || material.GetNumber(Soft) <= LetsLightThrough
                || !material.IsOn("_ALPHATEST_ON")) continue;
            leaves += count;
            foreach (int corner in mesh.Indices.AsSpan(first, count)) if (mesh.Positions[corner].Y < crown) low++;
        }
        return leaves * 5 <= all ? (Foliage.None, 0) : low * 5 > leaves ? (Foliage.ToTheGround, 0) : (Foliage.Crown, TrunkOf(mesh));
    }

    /// <summary>Half of its thickness, measured over its roots.</summary>
    static float TrunkOf(Mesh mesh)
    {
        int around = 0;
        float thick = 0, from = mesh.Bounds.Min.Y + 0.08f * mesh.Bounds.Size.Y, to = mesh.Bounds.Min.Y + 0.2f * mesh.Bounds.Size.Y;
        foreach (var corner in mesh.Positions)
        {
            if (corner.Y < from || corner.Y > to) continue;
            thick += MathF.Sqrt(corner.X * corner.X + corner.Z * corner.Z);
            around++;
        }
        return thick / Math.Max(around, 1);
    }
}
