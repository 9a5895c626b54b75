namespace Engine;

// Finding nodes by name. Inactive ones are found, destroyed ones are not.
public partial class Node
{
    /// <summary>A direct child by name, or a deeper one by its path: "Header/Title".</summary>
    public Node? Find(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        var first = slash < 0 ? path : path[..slash];
        foreach (var child in _children)
        {
            if (child.Gone || !first.SequenceEqual(child._name)) continue;
            if (slash < 0) return child;
            if (child.Find(path[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }

    /// <summary>One that is certainly there, because whoever made this node put it there.</summary>
    public Node Need(string path) => Find(path) ?? throw new InvalidOperationException($"The node {Name} has no {path}.");

    /// <summary>The first node of that name, this one included, depth first.</summary>
    public Node? FindDeep(ReadOnlySpan<char> name, StringComparison comparison = StringComparison.Ordinal)
    {
        if (Gone) return null;
        if (name.Equals(_name, comparison)) return this;
        foreach (var child in _children) if (child.FindDeep(name, comparison) is { } found) return found;
        return null;
    }

    /// <summary>Whether this node is the other one or lies below it.</summary>
    public bool IsWithin(Node other)
    {
        for (var node = this; node is not null; node = node._parent) if (ReferenceEquals(node, other)) return true;
        return false;
    }

    public void SetLayerDeep(int layer)
    {
        Layer = layer;
        foreach (var child in _children) child.SetLayerDeep(layer);
    }
}
