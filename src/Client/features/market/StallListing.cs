namespace Client;

/// <summary>Something of the bag that lies on the player's stall. It leaves when it leaves the bag.</summary>
sealed class StallListing(int slot, QelInvItemEntry entry)
{
    public const long HighestPrice = 1_000_000_000_000;

    public readonly int Slot = slot;
    public readonly QelInvItemEntry Entry = entry;
    public readonly int ItemId = entry.itemId;
    public long Price;
    public int Count = 1;

    /// <summary>What the stall proposes, for one piece or many.</summary>
    public static long Propose(QelGameItemDef? item) =>
        Math.Max(1000, (long)(item is { price: > 0 } ? item.price : 10_000) * (item is { sealTier: > 0 } ? 5 : 2));
}
