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

    Node? _rootBone;
    Bounds _localBounds = Bounds.Empty;

    public Node? RootBone
    {
        get => _rootBone;
        set => Change(ref _rootBone, value);
    }

    /// <summary>Room that the body needs in any pose, relative to the root bone (else the node).</summary>
    public Bounds LocalBounds
    {
        get => _localBounds;
        set
        {
            _localBounds = value;
            NoteChange();
        }
    }

    internal override bool IsMirrored => false;

    /// <summary>Nothing without bones to hang on.</summary>
    internal override Mesh? FormAt(float distance) => _bones.Length == 0 ? null : base.FormAt(distance);

    internal Candidates.BodyRoom Room =>
        new(!LocalBounds.IsEmpty ? LocalBounds : Mesh ? Mesh.Bounds : new(Vector3.Zero, Vector3.Zero), RootBone ? RootBone : Node);

    public override Bounds Bounds => Room.Now;

    private protected override BonePalette PaletteOf(Mesh mesh, BonePalettes palettes) => palettes.Of(_bones, mesh);
}
