namespace Client;

// Repair. One number stands for the state of all worn gear.
public sealed partial class QelWorldManager
{
    internal const string WholeGear = "Trang bị đang mặc còn nguyên vẹn, không cần sửa!";

    internal static int PriceToRepairOne(int level) => Math.Max(5 * level, 10);
    static int PriceToRepairAll(int level) => Math.Max(15 * level, 25);

    /// <param name="slotKey">Which piece was meant; all are repaired.</param>
    /// <param name="labelVi">Its name for the player.</param>
    public bool RepairSingleEquipment(string slotKey, string labelVi)
    {
        if (CharData is not { } character) return false;
        if (character.equipDurabilityPct == 100) return Decline(WholeGear);
        int cost = PriceToRepairOne(character.level);
        if (!character.Purse.Pay(cost)) return Decline($"Cần {cost:N0} Vàng để sửa {labelVi}!");
        QelAudioManager.Instance.PlayUiOpen();
        EndRepair(character, $"Đã sửa {labelVi} về 100% độ bền (-{cost:N0} Vàng)!");
        return true;
    }

    /// <param name="silentToast">Says nothing.</param>
    /// <param name="isRemoteAuto">From afar: a repair hammer in the bag is used up before gold is.</param>
    public bool RepairAllEquipment(bool silentToast, bool isRemoteAuto)
    {
        if (CharData is not { } character) return false;
        if (character.equipDurabilityPct == 100) return !silentToast && Decline(WholeGear);
        if (isRemoteAuto && character.inventory.Find(IsRepairHammer) is { } hammer)
        {
            Consume(character, hammer);
            EndRepair(character, silentToast ? "" : "[Auto Sửa Đồ] Đã dùng Búa sửa chữa — khôi phục 100% độ bền trang bị!");
            return true;
        }
        int cost = PriceToRepairAll(character.level);
        if (!character.Purse.Pay(cost))
        {
            if (!silentToast) Toast($"Cần {cost:N0} Vàng để sửa trang bị!");
            return false;
        }
        if (!isRemoteAuto) QelAudioManager.Instance.PlayUiOpen();
        EndRepair(character, silentToast ? ""
            : isRemoteAuto ? $"[Auto Sửa Đồ] Đã tự sửa toàn bộ trang bị về 100% (-{cost:N0} Vàng)!"
            : $"Đã sửa toàn bộ trang bị đang mặc (-{cost:N0} Vàng)!");
        return true;
    }

    /// <summary>A worn piece that can do so mends all gear, and has one time less left. False when there is none.</summary>
    internal bool MendItself()
    {
        if (CharData is not { } character) return false;
        foreach (string slot in EquipSlot.All)
        {
            if (QelWorldDatabase.Instance.GetItem(WornItems.IdAt(character, slot)) is not { } item) continue;
            if (WornItems.MetaAt(character, slot) is not { } piece || !piece.magicOpts.Spend("repair")) continue;
            EndRepair(character, $"[{item.name}] đã tự sửa chữa: toàn bộ trang bị trở lại 100% độ bền!");
            return true;
        }
        return false;
    }

    static bool IsRepairHammer(QelInvItemEntry entry) =>
        entry.count > 0 && QelWorldDatabase.Instance.GetItem(entry.itemId) is { slot: "consumable" } item
        && (item.code.Has("REPAIR") || item.code.Has("HAMMER"));

    void EndRepair(QelSavedCharacter character, string told)
    {
        character.equipDurabilityPct = 100;
        if (told.Length > 0) Toast(told);
        Stats.Recalculate();
        RefreshOpenWindows();
        QelSaveProfileStore.Save();
    }
}
