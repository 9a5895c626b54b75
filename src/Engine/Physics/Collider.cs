namespace Engine;

/// <summary>
/// Something solid: a triangle mesh, or a box, sphere or capsule around <see cref="Centre"/>. It may be changed, moved and switched at any
/// time: the next query sees it as it is then.
/// </summary>
public sealed class Collider : Component, IPoseWatcher
{
    Vector3 _centre, _size = new(0.5f);
    ColliderShape _shape = ColliderShape.Box;
    MeshTree? _tree;
    int _kind, _kindFor = -1;

    // As the queries read it; brought up to date by Physics.
    internal Vector3 Position, Scale = Vector3.One;
    internal Quaternion Rotation = Quaternion.Identity;
    internal Vector3 Min, Max;

    /// <summary>−1 where a mirrored scale turned the triangles inside out.</summary>
    internal float Side = 1;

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
        get => _shape;
        set
        {
            _shape = value;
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
        get => _size;
        set
        {
            _size = value;
            Note();
        }
    }

    /// <summary>The triangles of a mesh collider, shared with all others of the same mesh.</summary>
    public MeshTree? Tree
    {
        get => _tree;
        set
        {
            _tree = value;
            if (value != null) _shape = ColliderShape.Mesh;
            Note();
        }
    }

    /// <summary>Takes the triangles of a mesh; their tree is made once for each mesh.</summary>
    public void SetMesh(Mesh mesh) => Tree = MeshTree.Of(mesh);

    public Bounds Bounds
    {
        get
        {
            Follow();
            return new(Min, Max);
        }
    }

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
        switch (_shape)
        {
            case ColliderShape.Box:
                return ToWorld(Vector3.Clamp(ToLocal(point), -_size, _size));
            case ColliderShape.Mesh:
                return _tree?.Nearest(this, point) ?? Position;
            default:
                Core(out var p, out var q, out float radius);
                Distances.Between(point, point, p, q, out _, out var near);
                var way = point - near;
                float far = way.Length();
                return far <= radius ? point : near + way * (radius / far);
        }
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

    void IPoseWatcher.PoseChanged() => Note();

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
        (Rotation, Scale) = (Node.Rotation, Node.WorldScale);
        Position = Node.PointToWorld(_centre);
        Side = Scale.X * Scale.Y * Scale.Z < 0 ? -1 : 1;
        if (_shape is ColliderShape.Sphere or ColliderShape.Capsule)
        {
            Core(out var p, out var q, out float radius);
            (Min, Max) = (Vector3.Min(p, q) - new Vector3(radius), Vector3.Max(p, q) + new Vector3(radius));
            return;
        }
        var (low, high) = _shape == ColliderShape.Box ? (-_size, _size) : _tree == null ? default : (_tree.Min, _tree.Max);
        var middle = ToWorld((low + high) * 0.5f);
        var half = (high - low) * 0.5f * Vector3.Abs(Scale);
        var reach = Vector3.Abs(Vector3.Transform(new(half.X, 0, 0), Rotation)) + Vector3.Abs(Vector3.Transform(new(0, half.Y, 0), Rotation))
            + Vector3.Abs(Vector3.Transform(new(0, 0, half.Z), Rotation));
        (Min, Max) = (middle - reach, middle + reach);
    }

    internal Vector3 ToLocal(Vector3 p) => DirectionToLocal(p - Position);
    internal Vector3 DirectionToLocal(Vector3 d) => Vector3.Transform(d, Quaternion.Conjugate(Rotation)) / Scale;
    internal Vector3 ToWorld(Vector3 p) => Vector3.Transform(p * Scale, Rotation) + Position;
    internal bool Holds(Vector3 point) => Vector3.LessThanAll(Vector3.Abs(ToLocal(point)), _size);

    /// <summary>The middle line and radius of a sphere or capsule: they stay round when they are stretched.</summary>
    internal void Core(out Vector3 p, out Vector3 q, out float radius)
    {
        bool isCapsule = _shape == ColliderShape.Capsule;
        float widest = MathF.Max(MathF.Abs(Scale.X), MathF.Abs(Scale.Z));
        radius = _size.X * (isCapsule ? widest : MathF.Max(widest, MathF.Abs(Scale.Y)));
        var half = isCapsule ? Vector3.Transform(new(0, _size.Y * Scale.Y, 0), Rotation) : default;
        (p, q) = (Position - half, Position + half);
    }

    /// <summary>For a box that meets the bounds. A town wall has bounds as wide as the town: there the boxes of its parts are asked.</summary>
    internal bool MayReachInto(Vector3 min, Vector3 max)
    {
        if (_shape != ColliderShape.Mesh) return true;
        if (_tree == null) return false;
        (min, max) = BoxToLocal(min, max);
        return _tree.MayReachInto(min, max);
    }

    internal (Vector3 Min, Vector3 Max) BoxToLocal(Vector3 min, Vector3 max)
    {
        var half = (max - min) * 0.5f;
        var middle = ToLocal((min + max) * 0.5f);
        var size = Vector3.Abs(DirectionToLocal(new(half.X, 0, 0))) + Vector3.Abs(DirectionToLocal(new(0, half.Y, 0)))
            + Vector3.Abs(DirectionToLocal(new(0, 0, half.Z)));
        return (middle - size, middle + size);
    }
}
