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
    SimplerForm[] _simplerForms = [];

    public Mesh? Mesh
    {
        get => _mesh;
        set => Change(ref _mesh, value);
    }

    /// <summary>The mesh was made for this renderer alone and goes with it. The driver would keep one that is merely forgotten.</summary>
    public bool OwnsMesh;

    /// <summary>Nearest first.</summary>
    public SimplerForm[] SimplerForms
    {
        get => _simplerForms;
        set => Change(ref _simplerForms, value);
    }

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
    void INodeWatcher.NodeChanged() => HostState<Candidates>.Value.NoteChange(this);

    /// <summary>What a list needs of it until it tells of a change. False: it fades or has values of its own, and is asked in each frame.</summary>
    internal bool TryStandStill(float distance, out StillThing still)
    {
        still = new() { To = float.PositiveInfinity };
        if (Opacity.HasValue || Opened > 0 || OverridesOrNull != null) return false;
        foreach (var form in SimplerForms)
        {
            if (distance < form.From) still.To = MathF.Min(still.To, form.From);
            else still.From = MathF.Max(still.From, form.From);
        }
        if (FormAt(distance) is not { Gone: false } mesh || Materials.Length == 0) return true;
        if (!mesh.TellsOfChanges()) return false;
        (still.Look, still.Instance) = (Look.Of(mesh, Materials, IsMirrored), new(this, mesh, GivingWay.Wall));
        return true;
    }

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
