namespace Client;

/// <summary>What a character wears, by the keys of <see cref="EquipSlot"/>.</summary>
public static class WornItems
{
    internal const int UnknownQuality = 50;

    /// <summary>A festive dress brings a little luck in reinforcing, and lets blows pass by as much of a monster's defence.</summary>
    internal static int DressGiftPct(QelSavedCharacter wearer) => wearer.avatarDressId > 0 ? 1 : 0;

    /// <summary>The id of the piece at a slot, to read and to write; 0 = nothing.</summary>
    public static ref int IdAt(QelSavedCharacter character, string slotKey)
    {
        switch (slotKey)
        {
            case EquipSlot.Weapon: return ref character.weaponId;
            case EquipSlot.Shield: return ref character.shieldId;
            case EquipSlot.Head: return ref character.headItemId;
            case EquipSlot.Shoulder: return ref character.shoulderItemId;
            case EquipSlot.Chest: return ref character.chestItemId;
            case EquipSlot.Legs: return ref character.legsItemId;
            case EquipSlot.Hands: return ref character.handsItemId;
            case EquipSlot.Feet: return ref character.feetItemId;
            case EquipSlot.Earring: return ref character.earringItemId;
            case EquipSlot.Necklace: return ref character.necklaceItemId;
            case EquipSlot.Ring1: return ref character.ring1ItemId;
            case EquipSlot.Ring2: return ref character.ring2ItemId;
            case EquipSlot.AvatarHat: return ref character.avatarHatId;
            case EquipSlot.AvatarDress: return ref character.avatarDressId;
            case EquipSlot.AvatarAttach: return ref character.avatarAttachId;
            case EquipSlot.AvatarSpirit: return ref character.avatarSpiritId;
            case EquipSlot.AvatarFlag: return ref character.avatarFlagId;
            case EquipSlot.JobSuit: return ref character.jobSuitId;
            default: throw new ArgumentException($"Nothing is worn at '{slotKey}': take a key of {nameof(EquipSlot)}.");
        }
    }

    /// <summary>What is special about the piece at a slot; null when nothing was ever noted.</summary>
    public static QelItemInstanceMeta? MetaAt(QelSavedCharacter character, string slotKey)
    {
        foreach (var meta in character.equippedMeta) if (meta.slotKey.Is(slotKey)) return meta;
        return null;
    }

    /// <summary>The same, taken away.</summary>
    public static QelItemInstanceMeta? TakeMeta(QelSavedCharacter character, string slotKey)
    {
        var meta = MetaAt(character, slotKey);
        if (meta != null) character.equippedMeta.Remove(meta);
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
    public static void SetMeta(QelSavedCharacter ch, string slotKey, QelInvItemEntry? source)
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
    public static QelInvItemEntry Unpack(QelSavedCharacter ch, int itemId, string slotKey, int usualQuality = UnknownQuality) =>
        EntryOf(itemId, TakeMeta(ch, slotKey), usualQuality);

    public static QelInvItemEntry EntryOf(int itemId, QelItemInstanceMeta? worn, int usualQuality = UnknownQuality) =>
        worn == null ? new() { itemId = itemId, whitePct = usualQuality } : new()
        {
            itemId = itemId, optLevel = worn.optLevel, whitePct = worn.whitePct, whiteStats = worn.whiteStats, magicOpts = worn.magicOpts,
            socketSlotCount = worn.socketSlotCount, socketStones = worn.socketStones,
        };
}
