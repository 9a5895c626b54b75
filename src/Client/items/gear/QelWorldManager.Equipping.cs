/*
 * Moves gear between the bag and the slots of the saved character. EquipFromBag and
 * TryAutoSwapWeapon check the rules and then share PutOn, which tests the room before it changes
 * anything; UnequipSlot checks for itself and uses TakeOff. Whatever comes off goes through
 * ReturnToBag. Afterwards the figure is dressed again, the stats are recalculated and the quick
 * bar is refreshed. EquipFromBag and UnequipSlot also save, while TryAutoSwapWeapon leaves that to
 * its caller.
 */
namespace Client;

// Putting gear on and taking it off. One piece goes on; whatever it replaces comes back into the bag, or nothing changes.
public sealed partial class QelWorldManager
{
    const string NoRoomForWorn = "Hành trang đã đầy, không thể tháo trang bị!";

    /// <summary>Where a piece goes by itself; empty for what nobody wears.</summary>
    internal static string SlotKeyFor(QelSavedCharacter character, string slot) => slot switch
    {
        "ring" => character.ring1ItemId > 0 && character.ring2ItemId < 1 ? EquipSlot.Ring2 : EquipSlot.Ring1,
        _ => Array.Find(EquipSlot.All, key => key == slot) ?? "",
    };

    void EquipFromBag(QelSavedCharacter character, QelInvItemEntry entry, QelGameItemDef item)
    {
        if (!ValidateEquipCompatibility(character, item, out string reason))
        {
            Toast(reason);
            return;
        }
        if (item.slot == "job_suit" && !MayWearJobSuit(character, item)) return;
        // A ring goes to the second slot only when the first is taken and the second is free. With
        // both taken, the first one is replaced.
        string key = SlotKeyFor(character, item.slot);
        // Must be worked out before PutOn, which needs it to count the room for the shield as
        // well.
        bool dropsShield = item.slot == "weapon" && character.shieldId > 0 && !IsOneHandWeaponType(item.typeId4);
        if (key.Length > 0)
        {
            if (!PutOn(character, entry, key, dropsShield))
            {
                Toast(NoRoomForWorn);
                return;
            }
            if (dropsShield) Toast("Đã tháo Khiên (đang trang bị vũ khí hai tay).");
            // Runs before the refresh and the save below, because it can also change the
            // character: the armour index or the trade.
            CelebrateNew(character, item);
        }
        EndGearChange(item);
        QelSaveProfileStore.Save();
    }

    /// <summary>False, and nothing has changed, when the bag has no room for what comes off.</summary>
    static bool PutOn(QelSavedCharacter character, QelInvItemEntry entry, string key, bool dropsShield)
    {
        // A reference into the character, so assigning to it changes what is worn.
        ref int worn = ref WornItems.IdAt(character, key);
        var bag = character.inventory;
        // Counts the entries that the bag would hold afterwards. With 40 of 40 used, a single
        // two-handed weapon that replaces a weapon and a shield gives 40 - 1 + 1 + 1 = 41 and is
        // refused. An entry with a count above 1 stays in the bag and frees no place.
        int entries = bag.Count - (entry.count > 1 ? 0 : 1) + (worn > 0 ? 1 : 0) + (dropsShield ? 1 : 0);
        // A bag that is already over its limit may still swap as long as it doesn't grow: 42
        // entries against a limit of 40 may stay at 42.
        if (entries > Math.Max(GetEffectiveMaxInventorySlots(character), bag.Count)) return false;
        int old = worn;
        worn = entry.itemId;
        Consume(character, entry);
        // The old piece is unpacked by its slot key, so this has to come before SetMeta writes the
        // new entry's data to the same slot.
        ReturnToBag(character, old, key);
        if (dropsShield) TakeOff(character, EquipSlot.Shield);
        WornItems.SetMeta(character, key, entry);
        return true;
    }

    static int TakeOff(QelSavedCharacter character, string key)
    {
        // Returns the id that was worn. For an empty slot that is no positive id, and ReturnToBag
        // then puts nothing in the bag.
        ref int worn = ref WornItems.IdAt(character, key);
        int old = worn;
        worn = 0;
        ReturnToBag(character, old, key);
        return old;
    }

    /// <summary>The caller has made sure of the room; nothing is lost if not.</summary>
    static void ReturnToBag(QelSavedCharacter ch, int itemId, string slotKey)
    {
        // An id below 1 stands for an empty slot, so callers needn't check whether anything was
        // worn.
        if (itemId > 0) QelWorldDatabase.Instance.Put(ch.inventory, WornItems.Unpack(ch, itemId, slotKey));
    }

    /// <summary>After a piece was put on, taken off, or worked on where it is.</summary>
    internal void ShowGear(QelGameItemDef? changed)
    {
        // The pose depends on what is held, so it is taken anew only for a weapon or a shield. An
        // item that is null leaves it alone.
        RefreshPlayerEquipmentVisuals(updatePose: changed?.slot is "weapon" or "shield");
        Stats.Recalculate();
    }

    void EndGearChange(QelGameItemDef? item)
    {
        ShowGear(item);
        QelAudioManager.Instance.PlayItemEquipSfx(item);
        RefreshQuickBar();
    }

    void CelebrateNew(QelSavedCharacter character, QelGameItemDef item)
    {
        switch (item.slot)
        {
            // More than show: the style of the chest piece is stored on the character. A style of
            // 0 keeps the index that was there.
            case "chest" when item.armorStyle > 0:
                character.armorIndex = item.armorStyle;
                break;
            case EquipSlot.AvatarHat or EquipSlot.AvatarDress:
                Toast($"Đã trang bị Thời trang: {item.name}!");
                break;
            case EquipSlot.AvatarAttach:
                Toast($"Đã trang bị Phụ kiện Thời trang: {item.name}!");
                break;
            case EquipSlot.AvatarFlag:
                Toast($"Đã gắn Chiến Kỳ: {item.name}!");
                break;
            case EquipSlot.AvatarSpirit:
                SpawnConsumableCharacterVfx("system/avatar_zuzazo01_equip01.efp", SpiritColor(item, new(1, 0.28f, 0.32f)), 1.8f, attachPelvis: true);
                Toast($"Đã trang bị {item.name} (+15% HP/MP bị động • Bấm phím {QelKeybindStore.LabelOf("zuzazo")} để kích hoạt Ác Quỷ Giáng Thế)!");
                break;
            case EquipSlot.JobSuit:
                CelebrateJobSuit(character, item);
                break;
        }
    }

    /// <summary>True when that weapon is in the hand. The caller saves.</summary>
    public bool TryAutoSwapWeapon(int targetWeaponItemId, bool silent)
    {
        if (CharData is not { } character || targetWeaponItemId < 1) return false;
        // Already in the hand counts as success, with no refresh and no sound.
        if (character.weaponId == targetWeaponItemId) return true;
        int place = BestOf(character.inventory, targetWeaponItemId);
        if (At(character.inventory, place) is not var (entry, weapon) || weapon.slot != "weapon") return false;
        bool fits = ValidateEquipCompatibility(character, weapon, out string reason),
            dropsShield = character.shieldId > 0 && !IsOneHandWeaponType(weapon.typeId4);
        // PutOn runs only if the rules allow the weapon. So when fits is true in the message
        // below, the lack of room was the cause.
        if (!fits || !PutOn(character, entry, EquipSlot.Weapon, dropsShield))
        {
            if (!silent) Toast(fits ? NoRoomForWorn : reason);
            return false;
        }
        RefreshPlayerEquipmentVisuals(updatePose: true);
        Stats.Recalculate();
        RefreshQuickBar();
        if (!silent) QelAudioManager.Instance.PlayItemEquipSfx(weapon);
        return true;
    }

    public bool UnequipSlot(string? slotKey)
    {
        if (CharData is not { } character || string.IsNullOrEmpty(slotKey)) return false;
        // Taking off always adds an entry, so unlike a swap it needs a free place.
        if (character.inventory.Count >= GetEffectiveMaxInventorySlots(character)) return Decline(NoRoomForWorn);
        // The key is checked against the known slots before IdAt is asked for it.
        if (!EquipSlot.All.Contains(slotKey) || WornItems.IdAt(character, slotKey) < 1) return false;
        // Has to stay the last check: when it agrees, it has already noted the trade and started
        // the penalty.
        if (slotKey == EquipSlot.JobSuit && !MayTakeOffJobSuit(character)) return false;
        var item = QelWorldDatabase.Instance.GetItem(TakeOff(character, slotKey));
        if (slotKey == EquipSlot.AvatarSpirit)
        {
            // The awakening ends before EndGearChange, because dressing the figure reads that
            // state.
            Stats.ForceCancelZuzazoAwakening();
            SpawnConsumableCharacterVfx("system/avatar_zuzazo01_unequip01.efp", new(0.95f, 0.42f, 0.35f), 1.6f, attachPelvis: true);
        }
        EndGearChange(item);
        QelSaveProfileStore.Save();
        Toast($"Đã tháo {item?.name} về hành trang.");
        return true;
    }
}
