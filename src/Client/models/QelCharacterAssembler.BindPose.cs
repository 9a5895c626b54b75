namespace Client;

// How the bones lay when the meshes were tied to them, whatever they do now.
public sealed partial class QelCharacterAssembler
{
    /// <summary>The bone's number among the bind poses, or −1.</summary>
    int BindIndexOf(Node? bone)
    {
        int index = bone && _meta ? Array.IndexOf(_meta.skeletonBones, bone) : -1;
        return index >= 0 && index < _meta.bindposes.Length ? index : -1;
    }

    /// <summary>From the space of one bone into that of another.</summary>
    Matrix4x4 BindBetween(Node? from, Node? to)
    {
        int source = BindIndexOf(from), target = BindIndexOf(to);
        if (source < 0 || target < 0 || source == target) return Matrix4x4.Identity;
        return Matrix4x4.Invert(_meta.bindposes[source], out var back) ? back * _meta.bindposes[target] : Matrix4x4.Identity;
    }

    static Quaternion TurnOf(in Matrix4x4 pose) => TryTurnOf(pose) ?? Quaternion.Identity;

    static Quaternion? TryTurnOf(in Matrix4x4 pose)
    {
        const float shortest = 0.01f;
        var forward = new Vector3(pose.M31, pose.M32, pose.M33);
        var up = new Vector3(pose.M21, pose.M22, pose.M23);
        return forward.Length() < shortest || up.Length() < shortest ? null : Angles.LookRotation(forward, up);
    }

    Quaternion GetBindLocalRotation(Node? bone, Quaternion fallback)
    {
        var parent = bone ? bone.Parent : null;
        if (BindIndexOf(bone) < 0 || BindIndexOf(parent) < 0) return fallback;
        return TryTurnOf(BindBetween(bone, parent)) ?? fallback;
    }

    /// <summary>Without a bind pose the place where the bone is now.</summary>
    Vector3 GetBindLocalPosition(Node? bone, out bool found)
    {
        found = bone;
        if (!bone) return default;
        var parent = bone.Parent;
        return BindIndexOf(bone) < 0 || BindIndexOf(parent) < 0 ? bone.LocalPosition : BindBetween(bone, parent).Translation;
    }
}
