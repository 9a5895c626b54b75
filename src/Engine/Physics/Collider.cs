namespace Engine;

/// <summary>
/// Something solid: a triangle mesh, or a box, sphere or capsule around <see cref="Centre"/>. It may be changed, moved and switched at any
/// time: the next query sees it as it is then.
/// </summary>
public sealed class Collider : Component, INodeWatcher
{
    Vector3 _centre;
    int _kind, _kindFor = -1;

    /// <summary>As the queries read it; its pose is brought up to date by Physics.</summary>
    internal SolidShape Solid = new();

    /// <summary>Known: it answers queries. Listed: something changed that the next query takes over.</summary>
    internal bool IsKnown, IsListed, IsOld = true;

    /// <summary>Where queries find it; null until the first one after it came.</summary>
    internal ColliderGrid? Grid;
    internal bool IsMover, IsWide;
    internal int Stamp;
    internal GroundCells Cells;

    /// <summary>Never reported by a query.</summary>
    public bool IsTrigger;

    /// <summary>The mesh bulges outward everywhere, so its closest point can be trusted.</summary>
    public bool IsConvex;

    public ColliderShape Shape
    {
        get => Solid.Kind;
        set
        {
            Solid.Kind = value;
            Note();
        }
    }

    public Vector3 Centre
    {
        get => _centre;
        set
        {
            _centre = value;
            Note();
        }
    }

    /// <summary>Box: half extents; sphere: radius; capsule: radius and half the length of its middle line.</summary>
    public Vector3 Size
    {
        get => Solid.Size;
        set
        {
            Solid.Size = value;
            Note();
        }
    }

    /// <summary>The triangles of a mesh collider, shared with all others of the same mesh.</summary>
    public MeshTree? Tree
    {
        get => Solid.Tree;
        set
        {
            Solid.Tree = value;
            if (value != null) Solid.Kind = ColliderShape.Mesh;
            Note();
        }
    }

    /// <summary>An upright one, as high as that from end to end.</summary>
    public void SetCapsule(Vector3 centre, float radius, float height) =>
        (Shape, Centre, Size) = (ColliderShape.Capsule, centre, new(radius, MathF.Max(height / 2 - radius, 0), 0));

    /// <summary>Takes the triangles of a mesh; their tree is made once for each mesh.</summary>
    public void SetMesh(Mesh mesh) => Tree = MeshTree.Of(mesh);

    public Bounds Bounds
    {
        get
        {
            Follow();
            return new(Solid.Min, Solid.Max);
        }
    }

    /// <summary>A post, a brazier, or several of them in one mesh.</summary>
    public bool IsPosts => Hiding.IsPost(Bounds.Size)
        || Solid is { Kind: ColliderShape.Mesh, Tree: { } tree } && Hiding.IsPost(tree.Stoutest * Vector3.Abs(Solid.Scale));

    /// <summary>
    /// A number in which the game keeps what the thing is (ground, tree, monster …), so that names are read once. Back to 0 when the node or
    /// one above is renamed, moved to another parent, or gains or loses a component.
    /// </summary>
    public int Kind
    {
        get => _kindFor == Node.ChangeNumber ? _kind : 0;
        set => (_kind, _kindFor) = (value, Node.ChangeNumber);
    }

    /// <summary>The point of the solid nearest to another; the point itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        Follow();
        return Solid.ClosestPoint(point);
    }

    protected override void Created() => Node.Watch(this);
    protected override void Enabled() => Physics.Add(this);
    protected override void Disabled() => Physics.Remove(this);

    internal override void Vanish()
    {
        if (Gone) return;
        Physics.Remove(this);
        Node.Unwatch(this);
        base.Vanish();
    }

    void INodeWatcher.NodeChanged() => Note();

    void Note()
    {
        IsOld = true;
        if (IsKnown) Physics.Note(this);
    }

    /// <summary>Takes over the node's pose and works out the bounds.</summary>
    internal void Follow()
    {
        if (!IsOld) return;
        IsOld = false;
        Solid.Position = Node.PointToWorld(_centre);
        Solid.Rotation = Node.Rotation;
        Solid.Scale = Node.WorldScale;
        Solid.Measure();
    }
}
