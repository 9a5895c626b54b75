using World;

namespace Atlas;

/// <summary>Something that stops a body: a mesh that its copies share, or the trunk of a tree.</summary>
public sealed class Solid
{
    public readonly string Name;
    public readonly SolidKind Kind;
    public readonly SolidShape Shape;
    public int Id;

    /// <summary>What the mesh was made of, if it is land.</summary>
    public Land.Tile? Land { get; init; }

    public Solid(string name, SolidKind kind, SolidShape shape)
    {
        shape.Measure();
        (Name, Kind, Shape) = (name, kind, shape);
    }

    public bool Ray(Vector3 from, Vector3 way, float length, bool backFaces, out Engine.Hit hit) =>
        Land is { } land && way == -Vector3.UnitY ? Under(land, from, length, out hit) : Shape.Ray(from, way, length, backFaces, out hit);

    /// <summary>Land is mostly asked from above, and then there is nothing to search.</summary>
    bool Under(Land.Tile land, Vector3 from, float length, out Engine.Hit hit)
    {
        hit = default;
        var place = from - Shape.Position;
        if (place.X < 0 || place.Z < 0 || place.X > World.Land.Region || place.Z > World.Land.Region) return false;
        var (y, alongX, alongZ) = land.At(place.X, place.Z);
        hit.Distance = place.Y - y;
        hit.Point = from - new Vector3(0, hit.Distance, 0);
        hit.Normal = Vector3.Normalize(new(-alongX, World.Land.Region / land.Cells, -alongZ));
        return hit.Distance >= 0 && hit.Distance <= length;
    }

    public static SolidShape Mesh(ReadOnlySpan<Vector3> soup) => new() { Kind = ColliderShape.Mesh, Tree = MeshTree.Build(soup) };
}

public struct Hit { public float Distance; public Vector3 Point, Normal; public Solid Solid; }
