namespace Engine;

/// <summary>Keys of one bone relative to its parent. Places and scales may be empty: then the bone keeps those of its rest pose.</summary>
public sealed record Track(string Bone, float[] Times, Quaternion[] Turns, Vector3[] Places, Vector3[] Scales);

/// <summary>A movement of a skeleton. A track without a bone name moves the whole model. Shared by all who play it.</summary>
public sealed class Clip : EngineObject
{
    public float Length { get; }

    /// <summary>Whether it was made to go round; a player's own state decides whether it does.</summary>
    public bool Loops { get; }
    public Track[] Tracks { get; }

    /// <summary>Made when somebody plays it first.</summary>
    internal ClipKeys Keys => field ??= new(Tracks);

    public Clip(string name, float length, bool loops, Track[] tracks) => (Name, Length, Loops, Tracks) = (name, length, loops, tracks);
}
