using System.Numerics;

namespace Engine;

/// <summary>
/// The nodes of a body whose bones move in every frame. Their poses lie side by side, and a bit of each says whether it has moved: what is
/// worked out for all of them then passes through memory once, and through none of the nodes.
/// </summary>
sealed class Skeleton
{
    public const int MostNodes = 64;

    public readonly Node[] Nodes;
    public readonly NodePose[] Poses;
    readonly int[] _parents;

    /// <summary>A bit for each node that is this one or below it.</summary>
    readonly ulong[] _within;

    /// <summary>While a node is marked, everything below it is too, as with single nodes.</summary>
    ulong _moved = ulong.MaxValue;

    /// <summary>Who has watchers, and whom something follows.</summary>
    ulong _watched, _followed;

    /// <summary>Children that are not of the skeleton, from when they have read the pose of their node until that moves.</summary>
    readonly List<(int Node, Node Thing)> _followers = [];

    /// <summary>Of all its nodes: they seldom move alone.</summary>
    public int PoseNumber { get; private set; }

    /// <summary>It still has the poses of its nodes.</summary>
    public bool IsWhole { get; private set; } = true;

    /// <param name="nodes">Just made, parents before their children; the first is the root.</param>
    public Skeleton(Node[] nodes)
    {
        Nodes = nodes;
        (Poses, _parents, _within) = (new NodePose[nodes.Length], new int[nodes.Length], new ulong[nodes.Length]);
        for (int i = 0; i < nodes.Length; i++)
        {
            nodes[i].Join(this, i);
            _parents[i] = i == 0 ? -1 : Array.IndexOf(nodes, nodes[i].Parent, 0, i);
            for (int above = i; above >= 0; above = _parents[above]) _within[above] |= 1UL << i;
        }
    }

    /// <summary>One of its nodes leaves for another parent: from now on all stand for themselves.</summary>
    public void Dissolve()
    {
        IsWhole = false;
        for (int i = 0; i < Nodes.Length; i++) Nodes[i].LeaveSkeleton((_moved & 1UL << i) != 0);
    }

    public void NoteWatcher(int node) => _watched |= 1UL << node;

    public void NoteFollower(int node, Node thing)
    {
        if (_followers.Contains((node, thing))) return;   // it has moved by itself
        _followers.Add((node, thing));
        _followed |= 1UL << node;
    }

    public void Drop(int node, Node thing) => _followers.Remove((node, thing));

    /// <summary>Where these follow each other; negative when they do not.</summary>
    public int PlaceOf(ReadOnlySpan<Node> nodes) => Nodes.AsSpan().IndexOf(nodes);

    public void SetLocalPose(int node, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        ref var pose = ref Poses[node];
        pose.LocalPosition = position;
        pose.LocalRotation = rotation;
        pose.LocalScale = scale;
        MarkMoved(node);
    }

    public void MarkMoved(int node)
    {
        if ((_moved & 1UL << node) != 0) return;
        ulong marked = _within[node] & ~_moved;
        _moved |= marked;
        PoseNumber++;
        for (ulong rest = marked & _watched; rest != 0; rest &= rest - 1) Nodes[BitOperations.TrailingZeroCount(rest)].TellWatchers();
        if ((marked & _followed) == 0) return;
        _followed &= ~marked;
        for (int i = _followers.Count - 1; i >= 0; i--)
        {
            var (followed, thing) = _followers[i];
            if ((marked & 1UL << followed) == 0) continue;
            _followers.RemoveAt(i);
            thing.MarkMoved();
        }
    }

    /// <summary>The pose with its place in the world.</summary>
    public ref readonly NodePose Settled(int node)
    {
        ref var pose = ref Poses[node];
        if ((_moved & 1UL << node) == 0) return ref pose;
        if (node == 0) Nodes[0].FollowParent(ref pose);
        else pose.Follow(Settled(_parents[node]));
        _moved &= ~(1UL << node);
        return ref pose;
    }
}
