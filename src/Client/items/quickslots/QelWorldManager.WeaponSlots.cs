/*
 * Keeps item ids in the saved character, one for each of F1 to F4, where an id below 1 means an
 * empty key. Assigning, clearing and using first go through HasWeaponSlot, which brings the array
 * to four places and checks the index, so that they can read or write it directly. Changes end in
 * EndQuickSlotChange, shared with the quick bar.
 */
namespace Client;

// Keys F1 to F4 change the weapon or the shield.
public sealed partial class QelWorldManager
{
    const int WeaponSlots = 4;

    /// <summary>Old saves hold another number of keys.</summary>
    public static void EnsureWeaponQuickSlots(QelSavedCharacter? ch)
    {
        // Resize keeps the first ids, cuts off what lies beyond four and fills new places with 0,
        // an empty key. It puts a new array in the field.
        if (ch != null && ch.weaponQuickSlots.Length != WeaponSlots) Array.Resize(ref ch.weaponQuickSlots, WeaponSlots);
    }

    bool HasWeaponSlot(int slotIdx)
    {
        EnsureWeaponQuickSlots(CharData);
        return CharData != null && slotIdx is >= 0 and < WeaponSlots;
    }

    public void AssignWeaponQuickSlot(int slotIdx, int itemId)
    {
        if (!HasWeaponSlot(slotIdx)) return;
        if (QelWorldDatabase.Instance.GetItem(itemId) is not { slot: "weapon" or "shield" } item)
        {
            Toast($"Ô F{slotIdx + 1} chỉ dùng để gán Vũ khí hoặc Khiên!");
            return;
        }
        CharData.weaponQuickSlots[slotIdx] = itemId;
        QelAudioManager.Instance.PlayUiClick();
        Toast($"Đã gán [{item.name}] vào ô vũ khí F{slotIdx + 1}!");
        EndQuickSlotChange();
    }

    public void ClearWeaponQuickSlot(int slotIdx)
    {
        if (!HasWeaponSlot(slotIdx)) return;
        CharData.weaponQuickSlots[slotIdx] = 0;
        EndQuickSlotChange();
    }

    internal static string EmptyWeaponSlot(int slotIdx) =>
        $"Ô vũ khí F{slotIdx + 1} đang trống — kéo thả Vũ khí từ Hành trang ({QelKeybindStore.LabelOf("inv")}) vào để đổi nhanh!";

    public void UseWeaponQuickSlot(int slotIdx)
    {
        if (!HasWeaponSlot(slotIdx)) return;
        var character = CharData;
        // An id that the database does not know passes both branches, and nothing is told.
        int id = character.weaponQuickSlots[slotIdx];
        if (id < 1) Toast(EmptyWeaponSlot(slotIdx));
        else if (QelWorldDatabase.Instance.GetItem(id) is { } item)
        {
            int index = BestOf(character.inventory, id);
            if (IsWorn()) Toast($"Đang trang bị sẵn [{item.name}] (F{slotIdx + 1}).");
            else if (index < 0) Toast($"Không tìm thấy [{item.name}] trong Hành trang!");
            else
            {
                UseOrEquipInventoryIndex(index);
                // Asked again because the change may not have come about; success is told only
                // when the piece is now worn.
                if (IsWorn()) Toast($"[F{slotIdx + 1}] Đã chuyển nhanh sang [{item.name}]!");
            }
        }

        bool IsWorn() => character.weaponId == id || character.shieldId == id;
    }
}
