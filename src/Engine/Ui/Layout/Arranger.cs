namespace Engine;

/// <summary>Something that places or sizes nodes, and does so again after a change.</summary>
public abstract class Arranger : UiComponent
{
    internal bool IsOld;

    /// <summary>Where it stands in the list of all; −1 = nowhere.</summary>
    internal int Place = -1;

    /// <summary>The size of the room for which it last did its work.</summary>
    internal Vector2 ArrangedFor;

    /// <summary>The size on which the work depends.</summary>
    internal virtual Vector2 Room => Rect.Size;

    private protected override void Changed()
    {
        if (Node.Gone) return;
        if (IsRunning) UiLayout.Join(this);
        else UiLayout.Leave(this);
        Rect.WantsOtherSize();
    }

    internal override void Vanish()
    {
        if (Gone) return;
        base.Vanish();
        UiLayout.Leave(this);
    }
}
