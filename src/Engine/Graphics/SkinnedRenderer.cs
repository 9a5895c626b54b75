namespace Engine;

/// <summary>
/// A mesh that follows bones, its own or those of another body: armour hangs on the wearer's skeleton. Renderers with equal bones and bind
/// poses share one palette.
/// </summary>
public sealed class SkinnedRenderer : FormRenderer
{
    Node[] _bones = [];

    /// <summary>One a bind pose of the mesh.</summary>
    public Node[] Bones
    {
        get => _bones;
        set => Change(ref _bones, value);
    }

    public Node? RootBone;

    /// <summary>Room that the body needs in any pose, relative to the root bone (else the node).</summary>
    public Bounds LocalBounds = Bounds.Empty;

    internal override bool IsMirrored => false;

    /// <summary>Nothing without bones to hang on.</summary>
    internal override Mesh? FormAt(float distance) => _bones.Length == 0 ? null : base.FormAt(distance);

    public override Bounds Bounds
    {
        get
        {
            var anchor = RootBone ? RootBone : Node;
            var local = !LocalBounds.IsEmpty ? LocalBounds : Mesh ? Mesh.Bounds : new(Vector3.Zero, Vector3.Zero);
            return local.Transformed(anchor.WorldMatrix);
        }
    }

    private protected override BonePalette PaletteOf(Mesh mesh, BonePalettes palettes) => palettes.Of(_bones, mesh);
}
