/*
 * Handles bag items that change what the character has equipped, chosen or collected. EquipPet
 * swaps an item with the worn one in a single bag deal, ChooseBooth only switches a saved id and
 * takes nothing from the bag, and TryRegisterTalisman consumes the item and keeps its id. Each
 * saves the profile once its change is made.
 */
namespace Client;

// Things in the bag that are used without being used up, or that go into a collection.
public sealed partial class QelWorldManager
{
    void EquipPet(QelSavedCharacter character, QelInvItemEntry entry, QelGameItemDef item)
    {
        // A reference to the field itself, so the single assignment below reaches the right slot.
        // Every subtype other than claw, scale and saddle goes to the tattoo slot.
        ref int worn = ref character.petEquipTattoId;
        if (item.subType == "pet_claw") worn = ref character.petEquipClawId;
        else if (item.subType == "pet_scale") worn = ref character.petEquipScaleId;
        else if (item.subType == "pet_saddle") worn = ref character.petEquipSaddleId;
        var change = new BagDeal(character);
        change.Take(entry);
        // Here worn still holds the old id, so this must come before the assignment. When the deal
        // does not fit, the method leaves with the old piece still worn.
        change.Give(QelWorldDatabase.Instance.GetItem(worn), 1);
        if (!change.Fits)
        {
            Toast(BagFullText);
            return;
        }
        change.Close();
        worn = item.id;
        CompanionCtrl.SyncAttackPetHpBounds(character);
        QelAudioManager.Instance.PlayUiOpen();
        Toast($"Đã trang bị [{item.name}] cho Thú chiến đấu!");
        ShowBagChanged();
        RefreshOpenWindows();
        QelSaveProfileStore.Save();
    }

    /// <summary>The same booth again brings back the plain one.</summary>
    void ChooseBooth(QelSavedCharacter character, QelGameItemDef item)
    {
        // With 501 chosen, using 501 again stores 0, and using 502 stores 502.
        character.stallBoothItemId = character.stallBoothItemId == item.id ? 0 : item.id;
        QelAudioManager.Instance.PlayUiOpen();
        Toast(character.stallBoothItemId > 0 ? $"Đã chọn mẫu Gian hàng 3D: [{item.name}]!" : "Đã chuyển về mẫu Gian hàng Cổ Điển mặc định.");
        if (PlayerCtrl.IsInPersonalStall) Hud.MenuFeatures.RefreshStallBoothVisual();
        QelSaveProfileStore.Save();
        RefreshOpenWindows();
    }

    /// <summary>Puts a talisman into the collection. False when it stays in the bag.</summary>
    public bool TryRegisterTalisman(int invIdx)
    {
        // An index without an item, or an item of another slot, gives false without a word; only a
        // duplicate is explained to the player.
        if (CharData is not { } character || At(character.inventory, invIdx) is not var (entry, item) || item.slot != "talisman") return false;
        if (character.collectedTalismans.Contains(item.id)) return Decline($"Bùa [{item.name}] đã có trong Bộ sưu tập rồi!");
        character.collectedTalismans.Add(item.id);
        // Reached only for an id that was not yet collected, so a duplicate is not consumed.
        Consume(character, entry);
        QelAudioManager.Instance.PlayUiOpen();
        BurstOverPlayer(9, new(1, 0.85f, 0.35f), 8);
        Toast($"Đã ghi nhận Bùa [{item.name}] vào Bộ sưu tập!");
        ShowBagChanged();
        QelSaveProfileStore.Save();
        return true;
    }
}
