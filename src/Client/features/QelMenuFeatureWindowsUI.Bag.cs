namespace Client;

// What the windows ask about the bag.
public sealed partial class QelMenuFeatureWindowsUI
{
    internal static int CountItemByCode(QelSavedCharacter? ch, string code) =>
        ch != null && QelWorldDatabase.Instance.GetItemByCode(code) is { } item ? CountOf(ch, item.id) : 0;

    static int CountOf(QelSavedCharacter ch, int itemId)
    {
        int count = 0;
        foreach (var entry in ch.inventory) if (entry.itemId == itemId) count += Math.Max(1, entry.count);
        return count;
    }

    /// <summary>The first of the highest rank, with how many of it there are. Without a rank the required level counts.</summary>
    static (QelGameItemDef? Item, int Count) FindBestConsumable(QelSavedCharacter? ch, Predicate<QelGameItemDef> predicate, Func<QelGameItemDef, int>? rankScore = null)
    {
        var (best, bestScore) = (default(QelGameItemDef), int.MinValue);
        foreach (var entry in ch?.inventory ?? [])
        {
            if (entry.count < 1 || QelWorldDatabase.Instance.GetItem(entry.itemId) is not { } item || !predicate(item)) continue;
            int score = rankScore?.Invoke(item) ?? item.reqLevel;
            if (best == null || score > bestScore) (best, bestScore) = (item, score);
        }
        return best == null ? (null, 0) : (best, CountOf(ch!, best.id));
    }
}
