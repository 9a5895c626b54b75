namespace Client;

// What the windows ask about the bag.
public sealed partial class QelMenuFeatureWindowsUI
{
    static QelGameItemDef? ItemOf(QelInvItemEntry? entry) => entry == null ? null : QelWorldDatabase.Instance.GetItem(entry.itemId);

    internal static int CountItemByCode(QelSavedCharacter? ch, string code) => QelWorldManager.CountInventoryByCode(ch, code);

    static int CountOf(QelSavedCharacter ch, int itemId)
    {
        int count = 0;
        foreach (var entry in ch.inventory) if (entry.itemId == itemId) count += Math.Max(1, entry.count);
        return count;
    }

    /// <summary>What the bot would take, with how many of it there are.</summary>
    static (QelGameItemDef? Item, int Count) FindBestConsumable(QelSavedCharacter ch, Supplies.Kind kind)
    {
        int place = Supplies.Find(ch.inventory, kind, 0, static _ => true);
        return place >= 0 && ItemOf(ch.inventory[place]) is { } item ? (item, CountOf(ch, item.id)) : (null, 0);
    }
}
