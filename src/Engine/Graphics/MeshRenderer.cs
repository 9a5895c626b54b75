namespace Engine;

/// <summary>A mesh that stands on its node. Equal meshes with equal materials are drawn together.</summary>
public sealed class MeshRenderer : FormRenderer, INodeWatcher
{
    int _pose = -1, _version = -1;
    Matrix4x4 _matrix;
    Bounds _bounds;
    Mesh? _boundsOf;

    /// <summary>The mesh was made for this renderer alone and goes with it. The driver would keep one that is merely forgotten.</summary>
    public bool OwnsMesh;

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

    void INodeWatcher.NodeChanged() => NoteChange();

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
