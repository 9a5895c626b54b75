using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Behaviour on a <see cref="Engine.Node"/>. The engine calls, in this order: <see cref="Created"/> and <see cref="Enabled"/> inside
/// <c>Add</c> (or at the first activation of the node), <see cref="Started"/> once before the first tick, then <see cref="Tick"/> and
/// <see cref="LateTick"/> in every frame, <see cref="Disabled"/> whenever it stops counting as active, <see cref="Destroyed"/> at the end.
/// An exception in one of them is logged once and the next call goes on.
/// </summary>
public abstract class Component : EngineObject
{
    bool _enabled = true;
    bool _created;
    CallbackKinds _calls = null!;
    internal bool Running, StartQueued, HasStarted;
    internal int TickSlot = -1, LateSlot = -1;

    public Node Node { get; private set; } = null!;

    public sealed override string Name
    {
        get => Node.Name;
        set => Node.Name = value;
    }

    /// <summary>The component's own switch; it runs while this is set and its node is active.</summary>
    public bool IsEnabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            Refresh();
        }
    }

    /// <summary>Enabled, on a node that is active in the hierarchy, and not destroyed.</summary>
    public bool IsRunning => Running;

    /// <summary>Late ticks run from low to high: −100 the world camera, −50 scroll views, 0 the rest. A component keeps its number.</summary>
    protected internal virtual int LateOrder => 0;

    protected virtual void Created() { }
    protected virtual void Enabled() { }
    protected internal virtual void Started() { }
    protected internal virtual void Tick() { }
    protected internal virtual void LateTick() { }
    protected virtual void Disabled() { }
    protected virtual void Destroyed() { }

    /// <summary>For what there is only one of. False where another is known already: then this one's node goes.</summary>
    protected bool IsTheOnly<T>(ref T? known) where T : Component
    {
        if (known) Destroy(Node);
        else known = (T)this;
        return known == this;
    }

    internal void Attach(Node node)
    {
        Node = node;
        _calls = CallbackKinds.Of(GetType());
        Attached();
        Refresh();
    }

    /// <summary>It stands on its node, active or not; no callback has run yet.</summary>
    internal virtual void Attached() { }

    internal virtual void LayerChanged() { }

    /// <summary>Brings the callbacks in line with the switches. Callbacks may change the switches again: each step looks anew.</summary>
    internal void Refresh()
    {
        if (!_created)
        {
            if (Gone || !Node.IsActive) return;
            _created = true;
            Call(Callback.Created);
        }
        bool should = _enabled && !Gone && Node.IsActive;
        if (should == Running) return;
        Running = should;
        if (should)
        {
            Ticker.Enter(this, _calls);
            Call(Callback.Enabled);
        }
        else
        {
            Ticker.Leave(this);
            Call(Callback.Disabled);
        }
    }

    internal override void Vanish()
    {
        if (Gone) return;
        base.Vanish();
        Ticker.Leave(this);
        Routines.Abandon(Node, this);
    }

    internal override void Finish()
    {
        Vanish();   // as with nodes
        Node.Forget(this);
        Routines.DisposeAbandoned(Node, this);
        if (Running)
        {
            Running = false;
            Call(Callback.Disabled);
        }
        if (_created)
        {
            _created = false;
            Call(Callback.Destroyed);
        }
        base.Finish();
    }

    enum Callback { Created, Enabled, Disabled, Destroyed }

    void Call(Callback which)
    {
        try
        {
            if (which == Callback.Created) Created();
            else if (which == Callback.Enabled) Enabled();
            else if (which == Callback.Disabled) Disabled();
            else Destroyed();
        }
        catch (Exception e)
        {
            Log.Caught(e, $"{GetType().Name}.{which}");
        }
    }

    /// <summary>Which callbacks a type overrides: only those are called.</summary>
    internal sealed class CallbackKinds
    {
        static readonly ConcurrentDictionary<Type, CallbackKinds> Known = new();
        public bool Started, Tick, LateTick;

        public static CallbackKinds Of(Type type) => Known.GetOrAdd(type, static t => new()
        {
            Started = Overrides(t, nameof(Component.Started)),
            Tick = Overrides(t, nameof(Component.Tick)),
            LateTick = Overrides(t, nameof(Component.LateTick)),
        });

        static bool Overrides(Type type, string method) =>
            type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
    }
}
