namespace Atlas;

/// <summary>Something that stops a body: a mesh that its copies share, or the trunk of a tree.</summary>
public sealed class Solid
{
    public readonly string Name;
    public readonly SolidKind Kind;
    public readonly SolidShape Shape;
    public int Id;

    public Solid(string name, SolidKind kind, SolidShape shape)
    {
        shape.Measure();
        (Name, Kind, Shape) = (name, kind, shape);
    }

    public static SolidShape Mesh(ReadOnlySpan<Vector3> soup) => new() { Kind = ColliderShape.Mesh, Tree = MeshTree.Build(soup) };
}

public struct Hit { public float Distance; public Vector3 Point, Normal; public Solid Solid; }
