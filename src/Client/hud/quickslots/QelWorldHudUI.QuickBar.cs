namespace Client;

// The quick bar, as others speak to it.
public sealed partial class QelWorldHudUI
{
    internal readonly QuickBar QuickBar = new();

    public int CurrentQuickPage => QuickBar.Page;

    public void SetQuickPage(int page) => QuickBar.ShowPage(page);

    /// <summary>After any change of what lies in the slots or in the bag.</summary>
    public void RefreshQuickBar() => QuickBar.Refresh();

    public static int CountInventoryItemTotal(QelSavedCharacter? ch, int itemId) => QuickBar.CountOf(ch, itemId);

    public static QelQuickSlotEntry? FindQuickSlotEntry(QelSavedCharacter? ch, int slotIdx) => QuickBar.EntryAt(ch, slotIdx);

    /// <summary>The look of a slot that cools down for an item in a window, which brings its own mask, hand and text.</summary>
    public void UpdateItemCooldownVisual(QelGameItemDef? item, Image? cdMask, UiNode? cdHand, TextBlock? cdText) =>
        QuickBar.ShowItemCooldown(item, cdMask, cdHand, cdText);

    public bool IsScreenPointOverQuickBar(Vector2 screenPos) => QuickBar.Covers(screenPos);

    /// <summary>Whoever begins a drag of an item or skill asks this when it ends and nobody has taken the drop.</summary>
    public bool TryCompleteFallbackDrop(Vector2 screenPos) => QuickBar.TakesDrop(screenPos);

    public void ResetAllQuickBarDragHighlights() => QuickBar.Darken();

    /// <summary>The character wears something else.</summary>
    public void NotifyEquipmentChanged()
    {
        Windows.NotifyEquipmentChanged();
        QuickBar.RefreshMainAttackWeaponIcon();
    }
}
