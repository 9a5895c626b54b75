namespace Client;

/// <summary>
/// Keeps its node level at the brow of a head, wherever clips carry it: animals have theirs far before their middle. What hangs there is as large
/// as the head.
/// </summary>
sealed class HeadAnchor : Component
{
    const string Head = "Bip01 Head";
    const float Brow = 0.8f;   // over its middle, in radii
    const float HeadOfEffects = 3, Smallest = 0.36f;   // the radius that effects are made for; what can still be seen

    Node _bone = null!;
    Vector3 _middle;   // as the bone sees it
    float _radius;

    protected override int LateOrder => 10;

    /// <summary>Null for a body without a head.</summary>
    public static HeadAnchor? On(Node body, Node parent)
    {
        List<SkinnedRenderer> parts = [];
        body.Collect(parts);
        List<Vector3> corners = [];
        Node? bone = null;
        foreach (var part in parts)
        {
            int head = Array.FindIndex(part.Bones, one => one && one.Name == Head);
            if (head < 0 || !part.Mesh || bone && bone != part.Bones[head]) continue;
            bone = part.Bones[head];
            for (int i = 0; i < part.Mesh.Weights.Length; i++)
                if (part.Mesh.Weights[i] is { Share.X: > 0.5f } weight && weight.A == head)
                    corners.Add(Vector3.Transform(part.Mesh.Positions[i], part.Mesh.BindPoses[head]));
        }
        if (!bone || corners.Count == 0) return null;
        var anchor = new Node("Head", parent).Add<HeadAnchor>();
        anchor._bone = bone;
        foreach (var corner in corners) anchor._middle += corner / corners.Count;
        anchor._radius = corners.Average(corner => Vector3.Distance(corner, anchor._middle)) * bone.WorldScale.X;   // horns and muzzles count little
        anchor.Node.LocalScale = new Vector3(MathF.Max(anchor._radius / HeadOfEffects, Smallest)) / parent.WorldScale;
        anchor.LateTick();
        return anchor;
    }

    /// <returns>False when the effect is missing.</returns>
    public bool Play(in StatusLook look, float seconds)
    {
        var effect = QelEfpRuntime.SpawnPhaseEfpHandle(look.Effect, Node.Position, Quaternion.Identity, look.Color, seconds, Node,
            loopUntilExpiry: true);
        if (effect) effect.LocalScale = Vector3.One;
        return effect;
    }

    protected override void LateTick()
    {
        if (_bone) Node.Position = _bone.PointToWorld(_middle) + new Vector3(0, Brow * _radius, 0);
    }
}
