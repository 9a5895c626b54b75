namespace Client;

// The player's bag: how much it holds, and how things get in. Whatever stacks does so without an end; everything else lies alone.
public sealed partial class QelWorldManager
{
    public const int MaxInventorySlots = 32, MaxPetInventorySlots = 28;
    public const int MostQuestSlots = 22, MostMallSlots = 42;

    /// <summary>How many entries the character's bag may hold.</summary>
    public static int GetEffectiveMaxInventorySlots(QelSavedCharacter? ch) => ch == null ? MaxInventorySlots
        : MaxInventorySlots + Math.Clamp(ch.extraInvSlots, 0, MostQuestSlots) + Math.Clamp(ch.mallInvSlots, 0, MostMallSlots);

    internal static bool IsBagFull(QelSavedCharacter ch) => ch.inventory.Count >= GetEffectiveMaxInventorySlots(ch);

    /// <summary>A full bag still takes more of what it holds in a stack.</summary>
    internal static bool HasRoomFor(QelSavedCharacter ch, int itemId) =>
        !IsBagFull(ch) || QelWorldDatabase.Instance.HasStack(ch.inventory, itemId);

    /// <summary>An entry of the bag with its kind; null for a place without one, or with something that the game does not know.</summary>
    static (QelInvItemEntry Entry, QelGameItemDef Item)? At(List<QelInvItemEntry>? bag, int index) =>
        bag != null && index >= 0 && index < bag.Count && QelWorldDatabase.Instance.GetItem(bag[index].itemId) is { } item ? (bag[index], item)
            : null;

    /// <summary>
    /// Keys, quick slots and the Auto Bot know only the kind. Of its pieces they mean the one with the highest plus, then with the most magic
    /// options, then the last.
    /// </summary>
    /// <returns>Its place; −1 when there is none.</returns>
    static int BestOf(List<QelInvItemEntry> bag, int itemId)
    {
        var kind = bag.Where(entry => entry.itemId == itemId);
        return kind.OrderBy(entry => entry.optLevel).ThenBy(entry => entry.magicOpts.Count).LastOrDefault() is { } best ? bag.IndexOf(best) : -1;
    }

    internal static string TextOfFullBag(QelSavedCharacter ch) => $"Hành trang đã đầy ({ch.inventory.Count}/{GetEffectiveMaxInventorySlots(ch)})!";
    string BagFullText => TextOfFullBag(CharData);

    /// <summary>The caller saves.</summary>
    public void AddInventoryItem(int itemId, int count)
    {
        if (count > 0) AddInventoryItemEntry(new() { itemId = itemId, count = count });
    }

    /// <summary>The entry belongs to the bag afterwards. False when it does not fit. The caller saves.</summary>
    public bool AddInventoryItemEntry(QelInvItemEntry? entry)
    {
        if (entry == null || CharData is not { } character || QelWorldDatabase.Instance.GetItem(entry.itemId) == null) return false;
        if (!HasRoomFor(character, entry.itemId))
        {
            Toast(BagFullText);
            return false;
        }
        QelWorldDatabase.Instance.Put(character.inventory, entry);
        RefreshQuickBar();
        return true;
    }

    internal static void Consume(QelSavedCharacter character, QelInvItemEntry entry)
    {
        if (--entry.count < 1) character.inventory.Remove(entry);
    }

    internal void RefreshQuickBar()
    {
        Hud.RefreshQuickBar();
    }

    /// <summary>Whatever shows the bag or the gear shows it anew.</summary>
    internal void ShowBagChanged()
    {
        Hud.NotifyEquipmentChanged();
        RefreshQuickBar();
    }
}
