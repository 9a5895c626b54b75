/*
 * Checks that a market purchase and a talisman book, both refused for want of gold or room, leave
 * the hero untouched, by comparing the `_pockets.Written` text from before the two attempts with
 * the text after them.
 */
namespace Client.Tests;

public sealed class WholeDeedTests : IDisposable
{
    readonly Pockets _pockets = new();
    public void Dispose() => _pockets.Dispose();

    /// <summary>No gold goes without the goods, and no goods come without the gold.</summary>
    [Theory]
    [InlineData(100_000_000, 0)]   // a full bag
    [InlineData(10, 5)]
    public void WhatCannotBePaidOrCarriedChangesNothing(long gold, int places)
    {
        _pockets.Hero.Gold = gold;
        _pockets.Fill(free: places);
        // Has to be read after the gold and the free places are set, or the set-up itself would
        // count as a change.
        string before = _pockets.Written;
        var (offer, item) = MarketStock.Make().Select(offer => (offer, QelWorldDatabase.Instance.GetItem(offer.itemId)!))
            .First(sold => sold.Item2.slot == "weapon");
        Assert.NotEqual("", offer.Buy(_pockets.World, item));
        Assert.Null(TalismanChest.Open(_pockets.World, QelWorldDatabase.Instance.CollectionBooks[0], out string why));
        Assert.NotEqual("", why);
        Assert.Equal((before, false), (_pockets.Written, offer.sold));
    }
}
