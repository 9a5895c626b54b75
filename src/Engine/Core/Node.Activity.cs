using System.Buffers;

namespace Engine;

// Whether the node counts. An inactive one gets no callbacks, is not drawn and not hit, but searches find it.
public partial class Node
{
    bool _activeSelf = true;
    bool _active;
    internal int RoutineCount;

    /// <summary>Its own switch.</summary>
    public bool IsActiveSelf => _activeSelf;

    /// <summary>Its own switch and those of all above.</summary>
    public bool IsActive => _active && !Gone;

    /// <summary>Runs Enabled or Disabled through the subtree inside the call. May be called again from these.</summary>
    public void SetActive(bool active)
    {
        if (_activeSelf == active) return;
        _activeSelf = active;
        ApplyActivity();
    }

    private protected virtual void ActivityChanged() { }

    void ApplyActivity()
    {
        bool now = _activeSelf && !Gone && _parent is { _active: true };
        if (now == _active) return;
        _active = now;
        if (!now) Routines.StopAll(this);
        ActivityChanged();
        for (int i = 0; i < _components.Count; i++) _components[i].Refresh();
        if (_children.Count == 0) return;

        // Callbacks may add and remove children, so a copy is walked.
        int count = _children.Count;
        var copy = ArrayPool<Node>.Shared.Rent(count);
        _children.CopyTo(copy);
        for (int i = 0; i < count; i++) if (ReferenceEquals(copy[i]._parent, this)) copy[i].ApplyActivity();
        ArrayPool<Node>.Shared.Return(copy, clearArray: true);
    }
}
