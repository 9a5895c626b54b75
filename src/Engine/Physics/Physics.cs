namespace Engine;

/// <summary>Where a query met a collider.</summary>
public struct Hit
{
    public float Distance;
    public Vector3 Point;

    /// <summary>Length 1, toward the query: that of the face a ray met, or the way in which the solid pushes a body back.</summary>
    public Vector3 Normal;
    public Collider Collider;
}

/// <summary>
/// Questions about what is solid. Results go into a buffer of the caller, nothing is allocated: one hit for each collider (its nearest),
/// nearest first, ties by id; a full buffer keeps the nearest. Triggers are never reported. Capsules stand upright.
/// </summary>
public static partial class Physics
{
    sealed class World
    {
        /// <summary>What moved once will move again: it stands in a grid of its own and leaves the other one alone.</summary>
        public readonly ColliderGrid Still = new(isFine: true), Movers = new(isFine: false);
        public readonly List<Collider> Changed = [];
        public Collider[] Near = new Collider[64];
        public int Stamp, BackFaces;
    }

    static World W => HostState<World>.Value;

    internal static void Add(Collider c)
    {
        if (c.IsKnown) return;
        c.IsKnown = true;
        Note(c);
    }

    internal static void Remove(Collider c)
    {
        if (!c.IsKnown) return;
        c.IsKnown = false;
        c.Grid?.Take(c);
        c.Grid = null;
    }

    /// <summary>The next query sees its new pose or shape.</summary>
    internal static void Note(Collider c)
    {
        if (c.IsListed) return;
        c.IsListed = true;
        W.Changed.Add(c);
    }

    /// <summary>Takes over all changes at once. Every query does this by itself.</summary>
    public static void SyncTransforms()
    {
        var w = W;
        if (w.Changed.Count == 0) return;
        foreach (var c in w.Changed)
        {
            c.IsListed = false;
            if (!c.IsKnown) continue;
            c.Follow();
            if (c.Grid == w.Movers && w.Movers.TryFollow(c)) continue;
            c.IsMover |= c.Grid != null;
            c.Grid?.Take(c);
            c.Grid = c.IsMover ? w.Movers : w.Still;
            c.Grid.Insert(c);
        }
        w.Changed.Clear();
    }

    static ReadOnlySpan<Collider> Near(Vector3 min, Vector3 max)
    {
        SyncTransforms();
        var w = W;
        int count = 0, stamp = ++w.Stamp;
        var cells = GroundCells.Under(min, max);
        w.Still.Collect(cells, min, max, stamp, ref w.Near, ref count);
        w.Movers.Collect(cells, min, max, stamp, ref w.Near, ref count);
        return w.Near.AsSpan(0, count);
    }

    /// <summary>While this is not disposed, back faces of meshes are met too: <c>using (Physics.BackFaces()) …</c></summary>
    public static BackFaceScope BackFaces() => new(W);

    public readonly struct BackFaceScope : IDisposable
    {
        readonly object _world;

        internal BackFaceScope(object world)
        {
            _world = world;
            ((World)world).BackFaces++;
        }

        public void Dispose() => ((World)_world).BackFaces--;
    }
}
