namespace Client;

/// <summary>What a slot of the workshop shows and does.</summary>
sealed class AlchemySlot
{
    public QelGameItemDef? Item;

    /// <summary>The item's, or that of a closed slot, when no other is given.</summary>
    public Sprite? Icon;
    public string Count = "", Tag = "", Label = "", Hint = "";
    public Func<string>? Title;
    public bool IsClosed, IsLit, Invites;
    public Action? Pressed, RightPressed;

    /// <summary>A slot that cannot be used now, and why.</summary>
    public static AlchemySlot Closed(string title, string hint) => new() { IsClosed = true, Title = () => title, Hint = hint };
}
