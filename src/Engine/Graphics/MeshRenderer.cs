namespace Engine;

/// <summary>A simpler mesh that takes over beyond a distance. A null mesh: nothing is drawn from there on.</summary>
public readonly record struct SimplerForm(float From, Mesh? Mesh);

/// <summary>A mesh that stands on its node. Equal meshes with equal materials are drawn together.</summary>
public sealed class MeshRenderer : Renderer, INodeWatcher
{
    int _pose = -1, _version = -1;
    Matrix4x4 _matrix;
    Bounds _bounds;
    Mesh? _mesh, _boundsOf;

    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            _mesh = value;
            NoteChange();
        }
    }

    /// <summary>The mesh was made for this renderer alone and goes with it. The driver would keep one that is merely forgotten.</summary>
    public bool OwnsMesh;

    /// <summary>Nearest first.</summary>
    public SimplerForm[] SimplerForms = [];

    public override Bounds Bounds
    {
        get
        {
            Follow();
            return _bounds;
        }
    }

    internal override Matrix4x4 Matrix
    {
        get
        {
            Follow();
            return _matrix;
        }
    }

    internal override Mesh? FormAt(float distance) => FormAt(Mesh, SimplerForms, distance);

    internal override bool TellsOfChanges() => Mesh is null || Mesh.TellsOfChanges();
    void INodeWatcher.NodeChanged() => NoteChange();
    void NoteChange() => HostState<Candidates>.Value.NoteChange(this);

    protected override void Created() => Node.Watch(this);

    internal override void Vanish()
    {
        if (!Gone) Node.Unwatch(this);
        base.Vanish();
    }

    protected override void Destroyed()
    {
        if (OwnsMesh) Destroy(Mesh);
    }

    /// <summary>What stands still is worked out once.</summary>
    void Follow()
    {
        int version = Mesh is null ? 0 : Mesh.Version;
        if (_pose == Node.PoseNumber && _version == version && ReferenceEquals(_boundsOf, Mesh)) return;
        _matrix = Node.WorldMatrix;
        _bounds = Mesh ? Mesh.Bounds.Transformed(_matrix) : new(_matrix.Translation, _matrix.Translation);
        (_pose, _version, _boundsOf) = (Node.PoseNumber, version, Mesh);
    }
}
