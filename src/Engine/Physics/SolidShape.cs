namespace Engine;

/// <summary>
/// Something solid in its place. A <see cref="Collider"/> is one that follows its node; whoever keeps shapes of his own may ask them on any
/// thread.
/// </summary>
public partial struct SolidShape()
{
    public ColliderShape Kind = ColliderShape.Box;

    /// <summary>Box: half extents; sphere: radius; capsule: radius and half the length of its middle line.</summary>
    public Vector3 Size = new(0.5f);

    /// <summary>The triangles of a mesh.</summary>
    public MeshTree? Tree;
    public Vector3 Position, Scale = Vector3.One;
    public Quaternion Rotation = Quaternion.Identity;

    /// <summary>As <see cref="Measure"/> found them.</summary>
    public Vector3 Min { get; private set; }
    public Vector3 Max { get; private set; }

    /// <summary>−1 where a mirrored scale turned the triangles inside out.</summary>
    internal float Side { get; private set; } = 1;

    /// <summary>To be called after changes, before anything is asked.</summary>
    public void Measure()
    {
        Side = Scale.X * Scale.Y * Scale.Z < 0 ? -1 : 1;
        if (Kind is ColliderShape.Sphere or ColliderShape.Capsule)
        {
            Core(out var p, out var q, out float radius);
            (Min, Max) = (Vector3.Min(p, q) - new Vector3(radius), Vector3.Max(p, q) + new Vector3(radius));
            return;
        }
        var (low, high) = Kind == ColliderShape.Box ? (-Size, Size) : Tree == null ? default : (Tree.Min, Tree.Max);
        var middle = ToWorld((low + high) * 0.5f);
        var half = (high - low) * 0.5f * Vector3.Abs(Scale);
        var reach = Vector3.Abs(Vector3.Transform(new(half.X, 0, 0), Rotation)) + Vector3.Abs(Vector3.Transform(new(0, half.Y, 0), Rotation))
            + Vector3.Abs(Vector3.Transform(new(0, 0, half.Z), Rotation));
        (Min, Max) = (middle - reach, middle + reach);
    }

    internal readonly Vector3 ToLocal(Vector3 p) => DirectionToLocal(p - Position);
    internal readonly Vector3 DirectionToLocal(Vector3 d) => Vector3.Transform(d, Quaternion.Conjugate(Rotation)) / Scale;
    internal readonly Vector3 ToWorld(Vector3 p) => Vector3.Transform(p * Scale, Rotation) + Position;

    internal readonly (Vector3 Min, Vector3 Max) BoxToLocal(Vector3 min, Vector3 max)
    {
        var half = (max - min) * 0.5f;
        var middle = ToLocal((min + max) * 0.5f);
        var size = Vector3.Abs(DirectionToLocal(new(half.X, 0, 0))) + Vector3.Abs(DirectionToLocal(new(0, half.Y, 0)))
            + Vector3.Abs(DirectionToLocal(new(0, 0, half.Z)));
        return (middle - size, middle + size);
    }

    /// <summary>The middle line and radius of a sphere or capsule: they stay round when they are stretched.</summary>
    readonly void Core(out Vector3 p, out Vector3 q, out float radius)
    {
        bool isCapsule = Kind == ColliderShape.Capsule;
        float widest = MathF.Max(MathF.Abs(Scale.X), MathF.Abs(Scale.Z));
        radius = Size.X * (isCapsule ? widest : MathF.Max(widest, MathF.Abs(Scale.Y)));
        var half = isCapsule ? Vector3.Transform(new(0, Size.Y * Scale.Y, 0), Rotation) : default;
        (p, q) = (Position - half, Position + half);
    }
}
