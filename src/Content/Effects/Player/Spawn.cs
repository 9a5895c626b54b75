using Studio;

namespace EffectArt;

public readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public Vector3 Point(Vector3 p) => Position + Vector3.Transform(p, Rotation);
    public static Pose At(Vector3 p) => new(p, Quaternion.Identity);
    public static Pose At(float x, float y, float z) => At(new Vector3(x, y, z));
}

/// <summary>How an effect is started: where it is at any time, how long, how large. Without a life it ends when its last particle does.</summary>
public sealed record Spawn(Func<float, Pose> Host, float Life = 0, bool Loop = false, float Scale = 1, bool Parented = false, bool OnBone = false)
{
    public Vector4 Tint = Vector4.One;
    public float? SlashRoll;
    public (Vector3 From, Vector3 To)? Blade;
}

public readonly record struct View(Vector3 Eye, Vector3 Target);

/// <summary>What all pieces of an effect need to know when they are drawn.</summary>
readonly record struct Moment(float Time, Pose Pose, Quaternion Camera, View View, EffectDrawList List);
