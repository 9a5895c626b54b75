namespace Atlas;

/// <summary>What the game lets people do with a solid thing. It reads that from words in names.</summary>
public enum Manner { Plain, Land, Walkway, Obstacle, Trunk }

/// <summary>Something that stops a body: a mesh that its copies share, or the trunk of a tree.</summary>
public sealed class Solid
{
    public required string Name;
    public required Manner Manner;
    public int Id;
    public MeshTree? Mesh;   // none = an upright trunk round Position
    public float Radius, Half;   // of a trunk: its radius, and half the length of its middle line
    public Vector3 Position, Scale = Vector3.One;
    public Quaternion Rotation = Quaternion.Identity;
    public Vector3 Min, Max;

    public Vector3 ToLocal(Vector3 p) => DirectionToLocal(p - Position);
    public Vector3 DirectionToLocal(Vector3 d) => Vector3.Transform(d, Quaternion.Conjugate(Rotation)) / Scale;
    public Vector3 ToWorld(Vector3 p) => Vector3.Transform(p * Scale, Rotation) + Position;

    public (Vector3, Vector3) BoxToLocal(Vector3 min, Vector3 max)
    {
        var half = (max - min) * 0.5f;
        var centre = ToLocal((min + max) * 0.5f);
        var size = Vector3.Abs(DirectionToLocal(new(half.X, 0, 0))) + Vector3.Abs(DirectionToLocal(new(0, half.Y, 0)))
            + Vector3.Abs(DirectionToLocal(new(0, 0, half.Z)));
        return (centre - size, centre + size);
    }

    public void Measure()
    {
        if (Mesh == null)
        {
            var r = new Vector3(Radius, Radius + Half, Radius);
            (Min, Max) = (Position - r, Position + r);
            return;
        }
        var centre = ToWorld((Mesh.Min + Mesh.Max) * 0.5f);
        var half = (Mesh.Max - Mesh.Min) * 0.5f * Vector3.Abs(Scale);
        var size = Vector3.Abs(Vector3.Transform(new(half.X, 0, 0), Rotation)) + Vector3.Abs(Vector3.Transform(new(0, half.Y, 0), Rotation))
            + Vector3.Abs(Vector3.Transform(new(0, 0, half.Z), Rotation));
        (Min, Max) = (centre - size, centre + size);
    }
}

public struct Hit { public float Distance; public Vector3 Point, Normal; public Solid Solid; }

/// <summary>An upright capsule given by its lower centre; height 0 makes it a ball.</summary>
public readonly struct Body(Vector3 foot, float height, float radius)
{
    public readonly Vector3 Foot = foot;
    public readonly float Height = height, Radius = radius;
    public Vector3 Min => Foot - new Vector3(Radius);
    public Vector3 Max => Foot + new Vector3(Radius, Radius + Height, Radius);
}
