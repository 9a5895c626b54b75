using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Told once when the pose of its node becomes old, and again only after it has read the new one; and whenever the layer changes.</summary>
interface INodeWatcher
{
    void NodeChanged();
}

// Where the node is. World values are worked out when asked for and kept until something above moves.
public partial class Node
{
    Vector3 _localPosition, _localScale = Vector3.One;
    Quaternion _localRotation = Quaternion.Identity;

    // While a node is marked, everything below it is too: moving it again costs nothing.
    bool _moved = true;
    Vector3 _position, _scale = Vector3.One;
    Quaternion _rotation = Quaternion.Identity;
    List<INodeWatcher>? _watchers;

    /// <summary>Counts up whenever the world pose changes; compare it to keep what was worked out from the pose.</summary>
    internal int PoseNumber { get; private set; }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            _localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            MarkMoved();
        }
    }

    /// <summary>Pitch, yaw and roll in degrees.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.ToEuler(_localRotation);
        set => LocalRotation = Angles.Euler(value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get
        {
            Settle();
            return _position;
        }
        set => LocalPosition = _parent is null || _parent.IsRoot ? value : _parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Settle();
            return _rotation;
        }
        set => LocalRotation = _parent is null || _parent.IsRoot ? value : Quaternion.Conjugate(_parent.Rotation) * value;
    }

    /// <summary>The product of all scales above. A turned child of an unevenly scaled parent is not sheared.</summary>
    public Vector3 WorldScale
    {
        get
        {
            Settle();
            return _scale;
        }
    }

    public Vector3 WorldAngles => Angles.ToEuler(Rotation);

    /// <summary>Its own +z. Models look the other way.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 PointToWorld(Vector3 local)
    {
        Settle();
        return Vector3.Transform(local * _scale, _rotation) + _position;
    }

    public Vector3 PointToLocal(Vector3 world)
    {
        Settle();
        return Unscaled(Vector3.Transform(world - _position, Quaternion.Conjugate(_rotation)), _scale);
    }

    public Vector3 DirectionToWorld(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 DirectionToLocal(Vector3 world) => Vector3.Transform(world, Quaternion.Conjugate(Rotation));

    /// <summary>Turns +z to a point.</summary>
    public void LookAt(Vector3 target) => Rotation = Angles.LookRotation(target - Position);

    public void SetLocalPose(Vector3 position, Quaternion rotation)
    {
        _localPosition = position;
        _localRotation = rotation;
        MarkMoved();
    }

    public void SetLocalPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        _localScale = scale;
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

    public Matrix4x4 WorldMatrix
    {
        get
        {
            Settle();
            var m = Matrix4x4.CreateFromQuaternion(_rotation);
            (m.X, m.Y, m.Z, m.W) = (m.X * _scale.X, m.Y * _scale.Y, m.Z * _scale.Z, new(_position, 1));
            return m;
        }
    }

    internal void Watch(INodeWatcher watcher) => (_watchers ??= []).Add(watcher);
    internal void Unwatch(INodeWatcher watcher) => _watchers?.Remove(watcher);

    void MarkMoved()
    {
        if (_moved) return;
        _moved = true;
        PoseNumber++;
        TellWatchers();
        foreach (var child in CollectionsMarshal.AsSpan(_children)) child.MarkMoved();
    }

    void TellWatchers()
    {
        if (_watchers != null) foreach (var watcher in _watchers) watcher.NodeChanged();
    }

    void Settle()
    {
        if (!_moved) return;
        if (_parent is null || _parent.IsRoot)
        {
            (_position, _rotation, _scale) = (_localPosition, _localRotation, _localScale);
        }
        else
        {
            _parent.Settle();
            _position = Vector3.Transform(_localPosition * _parent._scale, _parent._rotation) + _parent._position;
            _rotation = _parent._rotation * _localRotation;
            _scale = _parent._scale * _localScale;
        }
        _moved = false;
    }
}
