namespace Client;

// What is special about a worn piece lies beside its id: it comes there from the bag's entry and goes back with it.
public sealed partial class QelWorldManager
{
    internal const int UnknownQuality = 50;

    public static QelItemInstanceMeta? GetEquipMeta(QelSavedCharacter? ch, string? slotKey) =>
        ch == null || string.IsNullOrEmpty(slotKey) ? null : WornItems.MetaAt(ch, slotKey);

    /// <summary>The same, taken out.</summary>
    public static QelItemInstanceMeta? ExtractEquipMeta(QelSavedCharacter? ch, string? slotKey)
    {
        if (GetEquipMeta(ch, slotKey) is not { } meta) return null;
        ch!.equippedMeta.Remove(meta);
        return meta;
    }

    public static List<QelItemSocketOpt> CloneSocketList(List<QelItemSocketOpt>? source) =>
        [.. (source ?? []).Where(stone => stone != null).Select(stone => new QelItemSocketOpt
    {
        slotIndex = stone.slotIndex, stoneItemId = stone.stoneItemId, stoneCode = stone.stoneCode, skillLevel = stone.skillLevel,
        statKey = stone.statKey, nameVi = stone.nameVi, effectVi = stone.effectVi, value = stone.value,
    })];

    /// <summary>Stones spend and raise options in place, so two pieces never share one.</summary>
    static List<QelItemMagicOpt> CloneOptions(List<QelItemMagicOpt> source) => source.ConvertAll(option => new QelItemMagicOpt
    {
        statKey = option.statKey, nameVi = option.nameVi, fmtVi = option.fmtVi, value = option.value,
    });

    /// <summary>Remembers what is special about the piece that is put on.</summary>
    public static void StoreEquipMeta(QelSavedCharacter ch, string slotKey, QelInvItemEntry? source)
    {
        ch.equippedMeta.RemoveAll(meta => meta.slotKey.Is(slotKey));
        if (source == null) return;
        ch.equippedMeta.Add(new()
        {
            slotKey = slotKey, optLevel = source.optLevel, whitePct = source.whitePct, whiteStats = [.. source.whiteStats],
            magicOpts = CloneOptions(source.magicOpts), socketSlotCount = source.socketSlotCount, socketStones = CloneSocketList(source.socketStones),
        });
    }

    /// <summary>The worn piece as an entry for the bag. The slot itself is the caller's.</summary>
    internal static QelInvItemEntry UnpackWorn(QelSavedCharacter ch, int itemId, string slotKey, int usualQuality = UnknownQuality) =>
        EntryOf(itemId, ExtractEquipMeta(ch, slotKey), usualQuality);

    internal static QelInvItemEntry EntryOf(int itemId, QelItemInstanceMeta? worn, int usualQuality = UnknownQuality) =>
        worn == null ? new() { itemId = itemId, whitePct = usualQuality } : new()
        {
            itemId = itemId, optLevel = worn.optLevel, whitePct = worn.whitePct, whiteStats = worn.whiteStats, magicOpts = worn.magicOpts,
            socketSlotCount = worn.socketSlotCount, socketStones = worn.socketStones,
        };

    public void ReturnEquippedToBag(QelSavedCharacter ch, int itemId, string slotKey)
    {
        ReturnToBag(ch, itemId, slotKey);
        RefreshQuickBar();
    }

    /// <summary>The caller has made sure of the room; nothing is lost if not.</summary>
    static void ReturnToBag(QelSavedCharacter ch, int itemId, string slotKey)
    {
        if (itemId > 0) QelWorldDatabase.Instance.Put(ch.inventory, UnpackWorn(ch, itemId, slotKey));
    }
}
