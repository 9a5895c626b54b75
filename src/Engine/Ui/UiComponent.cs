namespace Engine;

/// <summary>A component that stands on a rectangle.</summary>
public abstract class UiComponent : Component
{
    /// <summary>Its node as what it is: a rectangle.</summary>
    public UiNode Rect => Node as UiNode ?? throw new InvalidOperationException($"{GetType().Name} needs a UiNode: \"{Node.Name}\" is none.");

    protected override void Enabled() => Changed();
    protected override void Disabled() => Changed();

    /// <summary>It looks or counts differently from now on.</summary>
    private protected virtual void Changed()
    {
        if (!Node.Gone) Rect.Redraw();
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    internal override void Vanish()
    {
        if (Gone) return;
        base.Vanish();
        Rect.Forget(this);
        Changed();
    }
}
