namespace Engine;

// Components of the node and ways to find some.
public partial class Node
{
    static readonly List<Component> NoComponents = [];   // as with children

    List<Component> _components = NoComponents;

    /// <summary>Created and Enabled have run when this returns; the caller fills the fields afterwards.</summary>
    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    void Attach(Component component)
    {
        if (ReferenceEquals(_components, NoComponents)) _components = [];
        _components.Add(component);
        NoteChange();
        component.Attach(this);
    }

    internal void Forget(Component component)
    {
        _components.Remove(component);
        NoteChange();
    }

    public int ComponentCount => _components.Count;
    public Component ComponentAt(int index) => _components[index];

    /// <summary>The first component that is a T, or null. T may be an interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components) if (component is T wanted && !component.Gone) return wanted;
        return null;
    }

    /// <summary>One that is certainly here, because whoever made the node gave it.</summary>
    public T Need<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"The node {Name} has no {typeof(T).Name}.");

    public T GetOrAdd<T>() where T : Component, new()
    {
        var found = Get<T>();
        return found ? found : Add<T>();
    }

    /// <summary>On this node or the nearest one above that has it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var node = this; node is not null; node = node._parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>On this node or below, depth first.</summary>
    public T? GetInChildren<T>(bool alsoInactive = false) where T : class
    {
        if (!alsoInactive && !IsActive) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in _children) if (child.GetInChildren<T>(alsoInactive) is { } found) return found;
        return null;
    }

    /// <summary>Adds all that are on this node or below to a list of the caller.</summary>
    public void Collect<T>(List<T> into, bool alsoInactive = false) where T : class
    {
        if (Gone || (!alsoInactive && !IsActive)) return;
        foreach (var component in _components) if (component is T wanted && !component.Gone) into.Add(wanted);
        foreach (var child in _children) child.Collect(into, alsoInactive);
    }
}
