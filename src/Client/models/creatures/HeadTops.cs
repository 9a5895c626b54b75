namespace Client;

/// <summary>
/// Where heads end: above, for names, though spears, wings and tails may reach higher (the knees of spiders count too), and before, for bites.
/// </summary>
static class HeadTops
{
    /// <summary>Over the feet of whoever stands there, with ears and feathers; 0 without a head. A rider's counts too.</summary>
    public static float Over(Node feet, IEnumerable<Renderer> parts)
    {
        float top = 0;
        foreach (var part in parts)
        {
            var body = part as SkinnedRenderer;
            if (body && body.Mesh && Highest(body.Mesh, Array.ConvertAll(body.Bones, IsOfTop)) is { } highest)
                top = MathF.Max(top, Vector3.Transform(new(0, highest, 0), body.Node.WorldMatrix).Y - feet.Position.Y);
        }
        return top;
    }

    /// <summary>
    /// How far body, legs or muzzle stand out before the middle, in the model's own size. Arms, and the clubs and pincers at their ends, count only
    /// on whoever walks on them.
    /// </summary>
    /// <param name="below">What is higher doesn't count.</param>
    public static float Muzzle(IEnumerable<Renderer> parts, float below = float.MaxValue)
    {
        float longest = 0;
        foreach (var part in parts)
        {
            var skin = part as SkinnedRenderer;   // alone: wings and tails that reach as far aside are no head
            if (!skin || !skin.Mesh || -skin.Mesh.Bounds.Min.Z <= longest) continue;
            var (corners, weights) = (skin.Mesh.Positions, skin.Mesh.Weights);
            bool walksOnArms = Array.Exists(skin.Bones, IsToe);
            bool[] isOfArm = Array.ConvertAll(skin.Bones, bone => !walksOnArms && IsOfArm(bone));
            for (int i = 0; i < corners.Length; i++)
                if (corners[i].Y < below && (i >= weights.Length || !isOfArm[weights[i].A]))
                    longest = MathF.Max(longest, -corners[i].Z);   // models look along -z
        }
        return longest;
    }

    static float? Highest(Mesh mesh, bool[] ofTop)
    {
        float? highest = null;
        for (int i = 0; i < mesh.Weights.Length; i++)
            if (mesh.Weights[i] is { Share.X: > 0.5f } weight && ofTop[weight.A])
                highest = MathF.Max(highest ?? float.MinValue, mesh.Positions[i].Y);
        return highest;
    }

    /// <summary>Forelegs are built like arms, but end in toes.</summary>
    static bool IsToe(Node? bone) => bone && bone.Name.Has("Finger");

    static bool IsOfArm(Node? bone) => bone && (bone.Name.Has("UpperArm") || bone.Name.Has("Forearm") || bone.Name.Has("Hand"));

    static bool IsOfTop(Node? bone)
    {
        for (; bone; bone = bone.Parent) if (bone.Name.Has("Head") || bone.Name.Has(" Leg")) return true;
        return false;
    }
}
