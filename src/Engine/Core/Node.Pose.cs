using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Told once when the pose of its node becomes old, and again only after it has read the new one.</summary>
interface INodeWatcher
{
    void NodeChanged();
}

// Where the node is. World values are worked out when asked for and kept until something above moves.
public partial class Node
{
    // While a node is marked, everything below it is too: moving it again costs nothing.
    bool _moved = true;
    NodePose _ownPose = NodePose.AtRest;
    int _bone, _poseNumber;
    List<INodeWatcher>? _watchers;

    /// <summary>Of a body that moves: there the poses of its nodes lie.</summary>
    internal Skeleton? Skeleton { get; private set; }

    ref NodePose Pose => ref Skeleton is null ? ref _ownPose : ref Skeleton.Poses[_bone];

    /// <summary>Counts up whenever the world pose changes; compare it to keep what was worked out from the pose.</summary>
    internal int PoseNumber => Skeleton is null ? _poseNumber : Skeleton.PoseNumber;

    public Vector3 LocalPosition
    {
        get => Pose.LocalPosition;
        set
        {
            Pose.LocalPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => Pose.LocalRotation;
        set
        {
            Pose.LocalRotation = value;
            MarkMoved();
        }
    }

    /// <summary>Pitch, yaw and roll in degrees.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.ToEuler(LocalRotation);
        set => LocalRotation = Angles.Euler(value);
    }

    public Vector3 LocalScale
    {
        get => Pose.LocalScale;
        set
        {
            Pose.LocalScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => Settled.Position;
        set => LocalPosition = _parent is null || _parent.IsRoot ? value : _parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Settled.Rotation;
        set => LocalRotation = _parent is null || _parent.IsRoot ? value : Quaternion.Conjugate(_parent.Rotation) * value;
    }

    /// <summary>The product of all scales above. A turned child of an unevenly scaled parent is not sheared.</summary>
    public Vector3 WorldScale => Settled.Scale;

    public Vector3 WorldAngles => Angles.ToEuler(Rotation);

    /// <summary>Its own +z. Models look the other way.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 PointToWorld(Vector3 local)
    {
        ref readonly var pose = ref Settled;
        return Vector3.Transform(local * pose.Scale, pose.Rotation) + pose.Position;
    }

    public Vector3 PointToLocal(Vector3 world)
    {
        ref readonly var pose = ref Settled;
        return Unscaled(Vector3.Transform(world - pose.Position, Quaternion.Conjugate(pose.Rotation)), pose.Scale);
    }

    public Vector3 DirectionToWorld(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 DirectionToLocal(Vector3 world) => Vector3.Transform(world, Quaternion.Conjugate(Rotation));

    /// <summary>Turns +z to a point.</summary>
    public void LookAt(Vector3 target) => Rotation = Angles.LookRotation(target - Position);

    public void SetLocalPose(Vector3 position, Quaternion rotation)
    {
        ref var pose = ref Pose;
        (pose.LocalPosition, pose.LocalRotation) = (position, rotation);
        MarkMoved();
    }

    public void SetLocalPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Pose.LocalScale = scale;
        SetLocalPose(position, rotation);
    }

    /// <summary>What grows out of nothing has size 0 for a moment; who is placed in it then must be found when it has grown.</summary>
    static Vector3 Unscaled(Vector3 v, Vector3 scale) => scale.X * scale.Y * scale.Z != 0
        ? v / scale
        : new(scale.X == 0 ? 0 : v.X / scale.X, scale.Y == 0 ? 0 : v.Y / scale.Y, scale.Z == 0 ? 0 : v.Z / scale.Z);

    void SetWorldPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        LocalScale = _parent!.IsRoot ? scale : Unscaled(scale, _parent.WorldScale);
    }

    public Matrix4x4 WorldMatrix => Settled.Matrix;

    internal void Watch(INodeWatcher watcher)
    {
        (_watchers ??= []).Add(watcher);
        Skeleton?.NoteWatcher(_bone);
    }

    internal void Unwatch(INodeWatcher watcher) => _watchers?.Remove(watcher);

    internal void MarkMoved()
    {
        if (Skeleton != null)
        {
            Skeleton.MarkMoved(_bone);
            return;
        }
        if (_moved) return;
        _moved = true;
        _poseNumber++;
        TellWatchers();
        foreach (var child in CollectionsMarshal.AsSpan(_children)) child.MarkMoved();
    }

    internal void TellWatchers()
    {
        if (_watchers != null) foreach (var watcher in _watchers) watcher.NodeChanged();
    }

    internal ref readonly NodePose Settled
    {
        get
        {
            if (Skeleton != null) return ref Skeleton.Settled(_bone);
            if (_moved) FollowParent(ref _ownPose);
            _moved = false;
            return ref _ownPose;
        }
    }

    internal void FollowParent(ref NodePose pose)
    {
        if (_parent is null || _parent.IsRoot)
        {
            pose.StandAlone();
            return;
        }
        pose.Follow(_parent.Settled);
        _parent.Skeleton?.NoteFollower(_parent._bone, this);
    }

    internal void Join(Skeleton skeleton, int bone)
    {
        skeleton.Poses[bone] = _ownPose;
        (Skeleton, _bone) = (skeleton, bone);
    }

    internal void LeaveSkeleton(bool moved)
    {
        (_ownPose, _moved, _poseNumber) = (Pose, moved, PoseNumber + 1);
        (Skeleton, _bone) = (null, 0);
    }
}
