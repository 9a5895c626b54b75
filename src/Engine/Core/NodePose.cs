/*
 * Keeps a node's local pose beside the world pose worked out from it. Matrix reads the world half
 * alone, so StandAlone or Follow must run after a change to the local half.
 */
namespace Engine;

/// <summary>Where a node is: under its parent, and in the world as it was worked out last.</summary>
struct NodePose
{
    public Vector3 LocalPosition, LocalScale;
    public Quaternion LocalRotation;
    public Vector3 Position, Scale;
    public Quaternion Rotation;

    public static readonly NodePose AtRest = new() { LocalScale = Vector3.One, LocalRotation = Quaternion.Identity };

    public void StandAlone() => (Position, Rotation, Scale) = (LocalPosition, LocalRotation, LocalScale);

    public void Follow(in NodePose parent)
    {
        // Scale, then turn, then shift: local (1,0,0) under an unturned parent of scale 2 at
        // (5,0,0) lands at (7,0,0).
        Position = Vector3.Transform(LocalPosition * parent.Scale, parent.Rotation) + parent.Position;
        Rotation = parent.Rotation * LocalRotation;
        Scale = parent.Scale * LocalScale;
    }

    public readonly Matrix4x4 Matrix
    {
        get
        {
            var m = Matrix4x4.CreateFromQuaternion(Rotation);
            m.X = m.X * Scale.X;
            m.Y = m.Y * Scale.Y;
            m.Z = m.Z * Scale.Z;
            m.W = new(Position, 1);
            return m;
        }
    }
}
