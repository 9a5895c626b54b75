/*
 * Makes a new ItemDescription for each tooltip, because its text only grows; no item gives an
 * empty string.
 */
namespace Client;

// The tooltip that an item has wherever it lies.
public sealed partial class QelWorldWindowsUI
{
    internal static string BuildItemTooltipBody(QelSavedCharacter? ch, QelGameItemDef? d, bool isEquipped, in ItemPiece piece) =>
        d == null ? "" : new ItemDescription(ch, d).Build(isEquipped, piece);

    /// <summary>
    /// Without a record the piece counts as +0 with a WhitePct of 50.
    /// </summary>
    public static string BuildItemTooltipBody(QelSavedCharacter? ch, QelGameItemDef? d, bool isEquipped) =>
        BuildItemTooltipBody(ch, d, isEquipped, ItemPiece.Of(default(QelItemInstanceMeta)));
}
