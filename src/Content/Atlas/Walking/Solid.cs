namespace Atlas;

/// <summary>What the game lets people do with a solid thing. It reads that from words in names.</summary>
public enum Manner { Plain, Land, Walkway, Obstacle, Trunk }

/// <summary>Something that stops a body: a mesh that its copies share, or the trunk of a tree.</summary>
public sealed class Solid
{
    public readonly string Name;
    public readonly Manner Manner;
    public readonly SolidShape Shape;
    public int Id;

    public Solid(string name, Manner manner, SolidShape shape)
    {
        shape.Measure();
        (Name, Manner, Shape) = (name, manner, shape);
    }

    public static SolidShape Mesh(ReadOnlySpan<Vector3> soup) => new() { Kind = ColliderShape.Mesh, Tree = MeshTree.Build(soup) };
}

public struct Hit { public float Distance; public Vector3 Point, Normal; public Solid Solid; }
