/*
 * Applies mall tickets by the words that use.Says finds in them. UseTicket takes the first branch
 * that fits; a branch either refuses with false or makes its change and may set the text and the
 * window. All that succeed share the end of the method: effect, sound, message and window.
 * CubeLuck reads the buff that the cube branch grants, and ChangeBody does the work of the body
 * tickets.
 */
namespace Client;

// Tickets of the mall: more room, luck at the workshop, straight arrows, new wares at the stalls, another body.
public sealed partial class QelWorldManager
{
    const int MostPlaces = MaxInventorySlots + MostQuestSlots + MostMallSlots, PlacesOfTicket = 32, CubePct = 15, ArrowHits = 20;

    bool UseTicket(ItemInUse use)
    {
        // This text stays for branches that set none of their own, such as the body tickets.
        string told = $"Đã kích hoạt vật phẩm: {use.Name}!", window = "";
        if (use.Says("INVENTORY_ADDITION"))
        {
            if (use.Owner.mallInvSlots >= MostMallSlots)
                return Decline($"Hành trang đã mở rộng tối đa {GetEffectiveMaxInventorySlots(use.Owner)}/{MostPlaces} ô!");
            // Only a full extension is refused above, so the last ticket may add less than 32:
            // with 20 places left it adds 20.
            use.Owner.mallInvSlots = Math.Clamp(use.Owner.mallInvSlots + PlacesOfTicket, 0, MostMallSlots);
            told = $"Đã mở rộng Hành trang lên {GetEffectiveMaxInventorySlots(use.Owner)}/{MostPlaces} ô!";
        }
        else if (use.Says("WAREHOUSE_ADDITION"))
        {
            // The larger storage is kept in the store under the character's name, and one has it
            // or not, so a second ticket is refused.
            var large = QelSaveProfileStore.Store.largeStorages;
            if (large.Contains(use.Owner.characterName)) return Decline("Kho cá nhân đã mở rộng tối đa!");
            large.Add(use.Owner.characterName);
            told = "Đã kích hoạt Vé Mở Rộng Kho Đồ (+30 ô kho)!";
        }
        else if (use.Says("MAGIC_CUBE_"))
        {
            if (!GrantPaid(use, new() { skillId = ItemBuffs.MagicCube, remainingSec = HalfHour, desc = use.Item.desc })) return false;
            (told, window) = ($"Đã kích hoạt {use.Name}: Mở Giả kim & tăng +{CubePct}% tỷ lệ thành công!", "alchemy");
        }
        else if (use.Says("OPEN_MARKET_TICKET"))
        {
            if (Hud) Hud.MenuFeatures.SeedMarketOffers();
            (told, window) = ("Đã kích hoạt Thẻ Thương Nhân VIP: Mở Mạng Lưới Gian Hàng!", "stallnet");
        }
        else if (use.Says("QUIVER") || use.Says("BOLT"))
        {
            // The pattern also fails on null, so a weapon id without an item is refused like a
            // wrong weapon.
            if (QelWorldDatabase.Instance.GetItem(use.Owner.weaponId) is not { typeId4: Arms.Bow or Arms.Crossbow })
                return Decline($"Hãy cầm cung hoặc nỏ trước khi dùng {use.Name}!");
            if (!GrantPaid(use, new() { skillId = ItemBuffs.GoodArrows, remainingSec = HalfHour, hitRateBonus = ArrowHits, desc = use.Item.desc }))
                return false;
            told = $"Đã nạp đầy đạn/tên: {use.Name}!";
        }
        else if (use.Says("TRANSGENDER") || use.Says("SKIN_CHANGE"))
        {
            if (!ChangeBody(use.Owner, changesSex: use.Says("TRANSGENDER"))) return false;
        }
        SpawnConsumableCharacterVfx("system/system_apear.efp", new(0.95f, 0.86f, 0.42f), 2, attachPelvis: false);
        QelAudioManager.Instance.PlayUiOpen();
        Toast(told);
        if (window.Length > 0 && Hud) Hud.OpenWindow(window);
        return true;
    }

    /// <summary>
    /// The bonus is 15 or 0; several cube buffs would not add up.
    /// </summary>
    internal static int CubeLuck(QelSavedCharacter character) => character.activeBuffs.Exists(buff => buff.skillId == ItemBuffs.MagicCube) ? CubePct : 0;

    /// <summary>The same build in the other sex, or the next face. Clothes of the old sex must be off before.</summary>
    bool ChangeBody(QelSavedCharacter owner, bool changesSex)
    {
        int gender = changesSex ? 1 - owner.gender : owner.gender;
        // All worn pieces are checked before anything changes, so a refusal leaves the character
        // as it was. Pieces whose reqGender is neither 0 nor 1 fit both.
        foreach (string slot in EquipSlot.All)
            if (QelWorldDatabase.Instance.GetItem(WornItems.IdAt(owner, slot)) is { reqGender: 0 or 1 } worn && worn.reqGender != gender)
                return Decline($"Hãy cởi [{worn.name}] trước: nó không hợp với cơ thể mới!");
        var bodies = QelDatabase.Instance.GetCreateChars(owner.race, gender);
        if (bodies.Count == 0) return false;
        // Another sex may have fewer bodies: index 5 with 4 bodies becomes 3. The next face wraps
        // round: after index 3 of 4 comes 0.
        int body = changesSex ? Math.Clamp(owner.bodyIndex, 0, bodies.Count - 1) : (owner.bodyIndex + 1) % bodies.Count;
        owner.gender = gender;
        owner.bodyIndex = body;
        // Sex, index and id must change together, since the id is the one found at that index in
        // the list for this race and sex. The figure is built from them afterwards.
        owner.charRefId = bodies[body].id;
        if (_playerGo && _playerGo.Get<QelCharacterAssembler>() is var figure && figure)
            ChangeClothes(() => figure.ApplyCharacterFromSaved(owner, zuzazoAwakened: Stats.IsZuzazoAwakened));
        RefreshPlayerEquipmentVisuals(updatePose: true);
        return true;
    }
}
