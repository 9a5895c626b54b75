/*
 * Moves stacks and gold between the bag and the warehouse of the current character. Each move
 * makes its checks first, then takes from one side, puts on the other and ends with a save, so a
 * refusal moves nothing. Items end in EndMove; gold ends in EndTrade, which also recalculates the
 * stats.
 */
namespace Client;

// What a character keeps in the warehouse.
public sealed partial class QelWorldManager
{
    public bool StoreItemToWarehouse(int invIdx)
    {
        if (CharData is not { } character || At(character.inventory, invIdx) is not var (entry, item) || !MayGiveAway(character, entry)) return false;
        if (!HasStorageFor(character, item.id)) return false;
        // Asked before Put, because afterwards the entry itself would count as a stack there. A
        // stack that joins another moves without the click.
        bool joins = QelWorldDatabase.Instance.HasStack(character.storageItems, item.id);
        character.inventory.RemoveAt(invIdx);
        QelWorldDatabase.Instance.Put(character.storageItems, entry);
        EndMove(isHeard: !joins);
        return true;
    }

    /// <summary>Tells the player when it is full.</summary>
    internal bool HasStorageFor(QelSavedCharacter character, int itemId) => character.storageItems.Count < QelWorldDatabase.StorageSizeOf(character)
        || QelWorldDatabase.Instance.HasStack(character.storageItems, itemId)
        || Decline($"Kho chứa đã đầy ({character.storageItems.Count}/{QelWorldDatabase.StorageSizeOf(character)} ô)!");

    public bool WithdrawItemFromWarehouse(int storeIdx)
    {
        if (CharData is not { } character || At(character.storageItems, storeIdx) is not var (entry, item)) return false;
        // Comes before RemoveAt, so that a full bag leaves the stack in the warehouse.
        if (!HasRoomFor(character, item.id)) return Decline("Hành trang đã đầy!");
        character.storageItems.RemoveAt(storeIdx);
        AddInventoryItemEntry(entry);
        EndMove();
        return true;
    }

    void EndMove(bool isHeard = true)
    {
        if (isHeard) QelAudioManager.Instance.PlayUiClick();
        RefreshQuickBar();
        QelSaveProfileStore.Save();
    }

    public bool DepositGoldToWarehouse(long amount)
    {
        if (CharData is not { } character || amount < 1 || character.gold < amount) return Decline("Không đủ Vàng!");
        if (!character.Purse.Pay(amount)) return false;
        character.storageGold += amount;
        EndTrade("");
        return true;
    }

    public bool WithdrawGoldFromWarehouse(long amount)
    {
        // The lower bound matters: a negative amount would pass the comparison with storageGold
        // and then raise it.
        if (CharData is not { } character || amount < 1 || character.storageGold < amount) return Decline("Không đủ Vàng trong Kho!");
        character.storageGold -= amount;
        character.Purse.Give(amount);
        EndTrade("");
        return true;
    }
}
