/*
 * Changes and uses the quick bar, kept in the saved character as a list of entries with slots 0 to
 * 35. Assigning, swapping and clearing check the slot, alter the list and end in
 * EndQuickSlotChange, which saves and redraws. Using a slot hands its entry to the fight or to the
 * bag instead, and only redraws the bar here.
 */
namespace Client;

// The quick bar: three pages of eight skills and four items.
public sealed partial class QelWorldManager
{
    public const int QuickSlotsPerPage = 12, QuickSkillSlotsPerPage = 8, QuickItemSlotsPerPage = 4, QuickSlotsPerRow = 4, MaxQuickSlotIndex = 35;
    public const int QuickSlotsLayoutVersionCurrent = 1204;

    /// <summary>
    /// The second remainder brings negative numbers into 0 to 11 as well. Slot 19 gives 7, a skill;
    /// slot 20 gives 8, an item.
    /// </summary>
    public static bool IsQuickSlotItemRow(int slot) => (slot % QuickSlotsPerPage + QuickSlotsPerPage) % QuickSlotsPerPage >= QuickSkillSlotsPerPage;
    static bool IsQuickSlot(int slot) => slot is >= 0 and <= MaxQuickSlotIndex;

    public static void NormalizeQuickSlotRows(QelSavedCharacter? ch)
    {
        // Saves only when Normalize reports a change, so a list already in order costs no writing.
        if (ch != null && QuickSlotRows.Normalize(ch)) QelSaveProfileStore.Save();
    }

    /// <summary>Nothing when the slot takes another kind: "item" or "skill".</summary>
    public void AssignQuickSlot(int slot, string kind, int refId)
    {
        bool isItem = kind.Is("item");
        if (CharData is not { } character || !IsQuickSlot(slot) || isItem != IsQuickSlotItemRow(slot)) return;
        // The old entry has to go first, as UseQuickSlot takes the first one it finds for a slot.
        character.quickSlots.RemoveAll(entry => entry.slot == slot);
        character.quickSlots.Add(new() { slot = slot, kind = kind, refId = refId });
        EndQuickSlotChange();
    }

    void EndQuickSlotChange()
    {
        QelSaveProfileStore.Save();
        RefreshQuickBar();
    }

    /// <summary>Either may be empty; skills and items do not change places.</summary>
    public void SwapQuickSlots(int fromSlot, int toSlot)
    {
        if (CharData is not { } character || !IsQuickSlot(fromSlot) || !IsQuickSlot(toSlot) || fromSlot == toSlot) return;
        if (IsQuickSlotItemRow(fromSlot) != IsQuickSlotItemRow(toSlot)) return;
        // Both are looked up before either moves; after the first move a search by slot could find
        // the wrong entry.
        var from = character.quickSlots.Find(entry => entry.slot == fromSlot);
        var to = character.quickSlots.Find(entry => entry.slot == toSlot);
        if (from == null && to == null) return;
        from?.slot = toSlot;
        to?.slot = fromSlot;
        EndQuickSlotChange();
    }

    public void ClearQuickSlot(int slot)
    {
        if (CharData is not { } character || !IsQuickSlot(slot)) return;
        character.quickSlots.RemoveAll(entry => entry.slot == slot);
        EndQuickSlotChange();
    }

    public void UseQuickSlot(int slot)
    {
        if (CharData is not { } character || character.quickSlots.Find(entry => entry.slot == slot) is not { } entry) return;
        if (entry.kind == "skill") Combat.TryCastSkill(entry.refId, PlayerCtrl.SelectedMonster, silent: false);
        else if (entry.kind == "item")
        {
            // Worn gear is asked about before this index is used, so a second copy in the bag is
            // not put on.
            int index = BestOf(character.inventory, entry.refId);
            if (Array.Exists(EquipSlot.All, key => WornItems.IdAt(character, key) == entry.refId))
                Toast($"Đang trang bị sẵn [{QelWorldDatabase.Instance.GetItem(entry.refId)?.name}].");
            else if (index >= 0) UseOrEquipInventoryIndex(index);
            else Toast("Đã hết vật phẩm!");
        }
        RefreshQuickBar();
    }
}
