namespace Engine;

/// <summary>Finding and calling handlers.</summary>
static class UiHandlers
{
    static readonly Stack<List<Component>> Spare = new();

    /// <summary>The nearest node at or above this one with a running handler of that kind.</summary>
    public static UiNode? Nearest<T>(UiNode? from) where T : class
    {
        for (Node? node = from; node is UiNode ui; node = node.Parent) if (Has<T>(ui)) return ui;
        return null;
    }

    public static bool Has<T>(UiNode node) where T : class
    {
        for (int i = 0; i < node.ComponentCount; i++) if (node.ComponentAt(i) is T and Component { IsRunning: true, Gone: false }) return true;
        return false;
    }

    /// <summary>
    /// Calls all handlers that the node has at this moment, also when the first one destroys it. A node on its way out (<paramref name="last"/>)
    /// is called too.
    /// </summary>
    public static void Call<T>(UiNode? node, PointerEvent e, Action<T, PointerEvent> how, bool last = false) where T : class
    {
        if (node is null) return;
        var handlers = Spare.Count > 0 ? Spare.Pop() : [];
        for (int i = 0; i < node.ComponentCount; i++)
        {
            var component = node.ComponentAt(i);
            if (component is T && (last || component is { IsRunning: true, Gone: false })) handlers.Add(component);
        }
        foreach (var handler in handlers)
        {
            try { how((T)(object)handler, e); }
            catch (Exception error) { Log.Caught(error, $"{handler.GetType().Name}, {typeof(T).Name}"); }
        }
        handlers.Clear();
        Spare.Push(handlers);
    }

    /// <summary>Destroyed or hidden.</summary>
    public static bool IsLost(UiNode? node) => node is not null && (node.Gone || !node.IsActive);
}
