namespace Client;

// Things out of the bag, as the windows show them.
abstract partial class FeatureWindow
{
    protected static QelGameItemDef? ItemOf(QelInvItemEntry? entry) => entry == null ? null : QelWorldDatabase.Instance.GetItem(entry.itemId);

    protected static int CountItemByCode(QelSavedCharacter? ch, string code) => AlchemySupplies.Count(ch, code);

    protected static int CountOf(QelSavedCharacter ch, int itemId)
    {
        int count = 0;
        foreach (var entry in ch.inventory) if (entry.itemId == itemId) count += Math.Max(1, entry.count);
        return count;
    }

    /// <summary>Fills a cell with something that a right click or a double click takes back.</summary>
    protected void ShowEntry(UiNode cell, QelSavedCharacter ch, QelInvItemEntry entry, QelGameItemDef item, Action takeBack, string hint)
    {
        QelWorldWindowsUI.AddItemIcon(cell, item, 3);
        QelWorldWindowsUI.AddAmount(cell, entry.count, entry.optLevel);
        Press(cell, null);
        var pointer = cell.Add<QelPointerRightClick>();
        pointer.OnRightClick = pointer.OnDoubleClick = takeBack;
        DescribeEntry(cell, ch, entry, item, hint);
    }

    /// <summary>The tooltip of something in the bag, of a part of that stack, or of what he wears.</summary>
    protected void DescribeEntry(UiNode node, QelSavedCharacter ch, QelInvItemEntry entry, QelGameItemDef item, string after = "",
        int? count = null, bool isWorn = false) =>
        node.Add<QelHudSimpleTooltip>().Configure(_hud,
            () => QelWorldWindowsUI.BuildItemTooltipTitle(item, entry.optLevel, count ?? entry.count, entry.magicOpts is { Count: > 0 }),
            () => QelWorldWindowsUI.BuildItemTooltipBody(ch, item, isWorn, ItemPiece.Of(entry)) + after,
            () => QelWorldWindowsUI.GetItemSignSpritePath(item, entry.optLevel, entry.magicOpts));
}
