namespace Engine;

/// <summary>
/// A thing in the world or on the screen (the scene graph is made of them): a name, a place among its siblings, a pose, and components that make it
/// do something. Names are data: the game finds and classifies things by them.
/// </summary>
public partial class Node : EngineObject
{
    string _name = "";
    Node? _parent;
    int _layer;
    List<Node> _children = NoChildren;

    /// <summary>Of all who have none: a world has many thousand nodes, most of them bones, and what each frame passes over must be small.</summary>
    static readonly List<Node> NoChildren = [];

    public Node(string name = "", Node? parent = null)
    {
        _name = name;
        (parent ?? Scene.Root).Adopt(this, null);
    }

    private protected Node(bool isRoot)
    {
        _active = _activeSelf = isRoot;
    }

    public sealed override string Name
    {
        get => _name;
        set
        {
            _name = value;
            NoteChange();
        }
    }

    /// <summary>Number of the layer that cameras, lights and cull distances choose by.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            if (_layer == value) return;
            _layer = value;
            foreach (var component in _components) component.LayerChanged();
        }
    }

    public Node? Parent => _parent is null || _parent.IsRoot ? null : _parent;

    internal virtual bool IsRoot => false;

    /// <summary>Children from first to last. A destroyed child stays in the list until the end of the frame.</summary>
    public Siblings Children => new(this);

    public int ChildCount => _children.Count;

    /// <summary>The place among its siblings; on the screen later ones lie on top.</summary>
    public int SiblingIndex
    {
        get => _parent is null ? 0 : _parent._children.IndexOf(this);
        set
        {
            if (_parent is null) return;
            var siblings = _parent._children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            _parent.ChildrenChanged();
        }
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;
    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>Moves to another parent (null = to the top) and stays where it is, or keeps its local pose.</summary>
    public virtual void SetParent(Node? parent, bool keepWorldPose = true)
    {
        var target = parent ? parent : Scene.Root;
        if (ReferenceEquals(target, _parent)) return;
        for (var above = target; above is not null; above = above._parent)
            if (ReferenceEquals(above, this)) throw new InvalidOperationException($"\"{Name}\" cannot move below itself.");
        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        if (_bone > 0) Skeleton!.Dissolve();
        Detach();
        target.Adopt(this, keepWorldPose ? (position, rotation, scale) : null);
    }

    void Adopt(Node child, (Vector3 Position, Quaternion Rotation, Vector3 Scale)? worldPose)
    {
        if (ReferenceEquals(_children, NoChildren)) _children = [];
        _children.Add(child);
        child._parent = this;
        child.MarkMoved();
        if (worldPose is { } pose) child.SetWorldPose(pose.Position, pose.Rotation, pose.Scale);
        child.NoteChange();
        child.ApplyActivity();
        ChildrenChanged();
    }

    private protected void Detach()
    {
        var parent = _parent;
        if (parent is null) return;
        parent._children.Remove(this);
        parent.Skeleton?.Drop(parent._bone, this);
        _parent = null;
        parent.ChildrenChanged();
    }

    /// <summary>Children came, went or changed places.</summary>
    private protected virtual void ChildrenChanged() { }

    /// <summary>Counts up when this or a parent is renamed, moved to another parent or gains or loses a component.</summary>
    internal int ChangeNumber { get; private set; }

    void NoteChange()
    {
        ChangeNumber++;
        foreach (var child in _children) child.NoteChange();
    }

    internal override void Vanish()
    {
        if (Gone) return;
        base.Vanish();
        Routines.Abandon(this, null);
        for (int i = 0; i < _components.Count; i++) _components[i].Vanish();
        for (int i = 0; i < _children.Count; i++) _children[i].Vanish();
    }

    internal override void Finish()
    {
        Vanish();   // who came after the parent had vanished did not go with it
        _active = false;
        for (int i = _children.Count - 1; i >= 0; i--) if (i < _children.Count) _children[i].Finish();
        for (int i = _components.Count - 1; i >= 0; i--) if (i < _components.Count) _components[i].Finish();
        Routines.DisposeAbandoned(this, null);
        Detach();
        base.Finish();
    }

    /// <summary>Children without garbage in a foreach.</summary>
    public readonly struct Siblings(Node parent)
    {
        public int Count => parent._children.Count;
        public Node this[int index] => parent._children[index];
        public List<Node>.Enumerator GetEnumerator() => parent._children.GetEnumerator();
    }
}

/// <summary>All objects of the running host.</summary>
public static class Scene
{
    sealed class Top() : Node(true)
    {
        internal override bool IsRoot => true;
    }

    sealed class State
    {
        public readonly Node Root = new Top();
    }

    internal static Node Root => HostState<State>.Value.Root;

    /// <summary>Nodes without a parent.</summary>
    public static Node.Siblings Roots => Root.Children;

    internal static void DestroyAll()
    {
        while (Root.ChildCount > 0)
        {
            var last = Root.Children[Root.ChildCount - 1];
            last.Vanish();
            last.Finish();
        }
    }
}
