namespace Client;

/// <summary>One piece of a stack that is being used. It leaves the bag, and what it brings comes in, when the use has succeeded.</summary>
sealed class ItemInUse
{
    public readonly QelSavedCharacter Owner;
    public readonly QelInvItemEntry Entry;
    public readonly QelGameItemDef Item;
    public readonly BagDeal Deal;

    /// <summary>Seconds until the next of its kind.</summary>
    public float Cooldown;

    public ItemInUse(QelSavedCharacter owner, QelInvItemEntry entry, QelGameItemDef item)
    {
        (Owner, Entry, Item, Deal) = (owner, entry, item, new(owner));
        Deal.Take(entry);
    }

    public string Name => Item.name;
    public bool Says(string word) => Item.code.Has(word);
    public bool EndsWith(string word) => Item.code.Ends(word);
}
