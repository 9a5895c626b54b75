namespace Client;

// How much a character can carry.
public sealed partial class QelWorldDatabase
{
    internal const int StoragePage = 30;

    /// <summary>The ticket for one page more leaves its number among the hero's talismans, which follow him to every machine.</summary>
    internal static int StoragePagesOf(QelSavedCharacter ch) =>
        ch.storageItems.Count > 5 * StoragePage || Instance.StorageTicket is { } ticket && ch.collectedTalismans.Contains(ticket.id) ? 6 : 5;

    QelGameItemDef? StorageTicket => GetItemByCode("ITEM_MALL_WAREHOUSE_ADDITION");

    /// <summary>It once left only his name, on the machine where it was used.</summary>
    internal void NoteStorageTicket(QelSavedCharacter ch)
    {
        if (StorageTicket is { } ticket && QelSaveProfileStore.Store.largeStorages.Contains(ch.characterName)
            && !ch.collectedTalismans.Contains(ticket.id)) ch.collectedTalismans.Add(ticket.id);
    }

    internal static int StorageSizeOf(QelSavedCharacter ch) => StoragePage * StoragePagesOf(ch);

    /// <summary>Counts the bag slots that completed quests have brought, and keeps the bag within its size.</summary>
    public void SyncExpandedInventorySlots(QelSavedCharacter? ch)
    {
        if (ch == null) return;
        if (KnowsQuests)
        {
            long brought = 0;
            foreach (var entry in ch.quests)
                if (entry.state == QuestState.Done && GetQuest(entry.questId) is { } quest) brought += Math.Max(quest.invSlotExpansion, 0);
            ch.extraInvSlots = (int)Math.Min(brought, QelWorldManager.MostQuestSlots);
        }
        EnforceUnlockedInventoryCapacity(ch);
    }

    /// <summary>Joins stacks, then moves what is too much into the storage. What finds no room there stays in the bag.</summary>
    void EnforceUnlockedInventoryCapacity(QelSavedCharacter ch)
    {
        var bag = ch.inventory;
        for (int i = 0; i < bag.Count; i++)
        {
            if (!Stacks(bag[i].itemId)) continue;
            for (int later = bag.Count - 1; later > i; later--)
            {
                if (bag[later].itemId != bag[i].itemId) continue;
                Join(bag[i], bag[later]);
                bag.RemoveAt(later);
            }
        }
        for (int last = bag.Count - 1; last >= QelWorldManager.GetEffectiveMaxInventorySlots(ch); last--)
        {
            var entry = bag[last];
            if (ch.storageItems.Count >= StorageSizeOf(ch) && !HasStack(ch.storageItems, entry.itemId)) continue;
            Put(ch.storageItems, entry);
            bag.RemoveAt(last);
        }
    }

    internal bool Stacks(int itemId) => GetItem(itemId) is { maxStack: > 1 };

    /// <summary>Whether more of the item needs no entry of its own.</summary>
    internal bool HasStack(List<QelInvItemEntry> bag, int itemId) => Stacks(itemId) && bag.Exists(entry => entry.itemId == itemId);

    /// <summary>Onto the first stack of the same, else behind the others. There must be room.</summary>
    internal void Put(List<QelInvItemEntry> bag, QelInvItemEntry entry)
    {
        if (HasStack(bag, entry.itemId)) Join(bag.Find(had => had.itemId == entry.itemId)!, entry);
        else bag.Add(entry);
    }

    static void Join(QelInvItemEntry stack, QelInvItemEntry more) =>
        stack.count = (int)Math.Min((long)stack.count + Math.Max(more.count, 1), int.MaxValue);

    static int FreePlaces(QelSavedCharacter ch) =>
        Math.Max(QelWorldManager.GetEffectiveMaxInventorySlots(ch) - ch.inventory.Count, 0) + Math.Max(StorageSizeOf(ch) - ch.storageItems.Count, 0);

    /// <summary>Puts a worn piece, with all that is special about it, into the bag or the storage. There must be room.</summary>
    static void TakeOff(QelSavedCharacter ch, string slot, int usualQuality)
    {
        ref int id = ref WornItems.IdAt(ch, slot);
        var entry = WornItems.Unpack(ch, id, slot, usualQuality);
        bool fitsBag = ch.inventory.Count < QelWorldManager.GetEffectiveMaxInventorySlots(ch);
        (fitsBag ? ch.inventory : ch.storageItems).Add(entry);
        id = 0;
    }
}
