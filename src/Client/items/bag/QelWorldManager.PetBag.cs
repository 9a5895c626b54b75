namespace Client;

// What the pick-up pet carries.
public sealed partial class QelWorldManager
{
    internal static bool HasPetRoomFor(QelSavedCharacter ch, int itemId) =>
        ch.petInventory.Count < MaxPetInventorySlots || QelWorldDatabase.Instance.HasStack(ch.petInventory, itemId);

    /// <summary>False, without a word, when the pet's bag is full. The caller saves.</summary>
    public bool AddPetInventoryItemEntry(QelInvItemEntry? entry)
    {
        var world = QelWorldDatabase.Instance;
        if (entry == null || CharData is not { } owner || world.GetItem(entry.itemId) == null || !HasPetRoomFor(owner, entry.itemId)) return false;
        world.Put(owner.petInventory, entry);
        return true;
    }

    public bool MovePetBagItemToPlayer(int petBagIdx)
    {
        var bag = CharData?.petInventory;
        if (At(bag, petBagIdx) is not var (entry, item) || !AddInventoryItemEntry(entry)) return false;
        bag!.Remove(entry);
        TellMoved($"Đã chuyển [{item.name}] từ Hành trang Thú về túi nhân vật.");
        return true;
    }

    /// <summary>How many entries have moved.</summary>
    public int MoveAllPetBagToPlayer()
    {
        if (CharData?.petInventory is not { Count: > 0 } bag) return 0;
        int moved = 0;
        for (int i = bag.Count - 1; i >= 0; i--)
        {
            if (!AddInventoryItemEntry(bag[i])) continue;   // it has said why
            bag.RemoveAt(i);
            moved++;
        }
        if (moved > 0) TellMoved($"Đã chuyển {moved} vật phẩm từ Hành trang Thú về túi nhân vật!");
        else Toast($"Hành trang nhân vật đã đầy ({CharData.inventory.Count}/{GetEffectiveMaxInventorySlots(CharData)}), không thể chuyển thêm!");
        return moved;
    }

    void TellMoved(string what)
    {
        QelAudioManager.Instance.PlayItemPickup(isGold: false);
        Toast(what);
        ShowBagChanged();
        QelSaveProfileStore.Save();
    }
}
