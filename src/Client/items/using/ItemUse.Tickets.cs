/*
 * Applies mall tickets according to words in the item's code: more bag or warehouse room, timed
 * buffs, market offers or a changed body. UseTicket takes the first branch that matches, and a
 * refusal returns false before the shared ending, so effect, sound and message come only with
 * success. True lets Begin start the cooldown, close the deal and save. ChangeBody does the work
 * of the body tickets, and CubeLuck reads back the buff that a cube ticket granted.
 */
namespace Client;

// Tickets of the mall: more room, luck at the workshop, straight arrows, new wares at the stalls, another body.
sealed partial class ItemUse
{
    const int MostPlaces = QelWorldManager.MaxInventorySlots + QelWorldManager.MostQuestSlots + QelWorldManager.MostMallSlots;
    const int PlacesOfTicket = 32, CubePct = 15, ArrowHits = 20;

    bool UseTicket()
    {
        string told = $"Đã kích hoạt vật phẩm: {Name}!", window = "";
        if (Says("INVENTORY_ADDITION"))
        {
            if (_owner.mallInvSlots >= QelWorldManager.MostMallSlots)
                return Decline($"Hành trang đã mở rộng tối đa {QelWorldManager.GetEffectiveMaxInventorySlots(_owner)}/{MostPlaces} ô!");
            // Only the room left below the limit is added: 10 places short of it, a ticket of 32
            // gives 10.
            _owner.mallInvSlots = Math.Clamp(_owner.mallInvSlots + PlacesOfTicket, 0, QelWorldManager.MostMallSlots);
            told = $"Đã mở rộng Hành trang lên {QelWorldManager.GetEffectiveMaxInventorySlots(_owner)}/{MostPlaces} ô!";
        }
        else if (Says("WAREHOUSE_ADDITION"))
        {
            // The ticket's own id in collectedTalismans is the record of the larger warehouse, so
            // a second ticket with that id is refused.
            if (_owner.collectedTalismans.Contains(_item.id)) return Decline("Kho cá nhân đã mở rộng tối đa!");
            _owner.collectedTalismans.Add(_item.id);
            told = "Đã kích hoạt Vé Mở Rộng Kho Đồ (+30 ô kho)!";
        }
        else if (Says("MAGIC_CUBE_"))
        {
            // Grant compares bonuses that this buff leaves at zero, so a second cube adds its
            // time: 600 s left become 2400 s.
            if (!Grant(new() { skillId = ItemBuffs.MagicCube, remainingSec = HalfHour, desc = _item.desc })) return false;
            (told, window) = ($"Đã kích hoạt {Name}: Mở Giả kim & tăng +{CubePct}% tỷ lệ thành công!", "alchemy");
        }
        else if (Says("OPEN_MARKET_TICKET"))
        {
            Hud.MenuFeatures.SeedMarketOffers();
            (told, window) = ("Đã kích hoạt Thẻ Thương Nhân VIP: Mở Mạng Lưới Gian Hàng!", "stallnet");
        }
        else if (Says("QUIVER") || Says("BOLT"))
        {
            // An empty hand is refused too, since a missing item does not match the pattern.
            if (QelWorldDatabase.Instance.GetItem(_owner.weaponId) is not { typeId4: Arms.Bow or Arms.Crossbow })
                return Decline($"Hãy cầm cung hoặc nỏ trước khi dùng {Name}!");
            if (!Grant(new() { skillId = ItemBuffs.GoodArrows, remainingSec = HalfHour, hitRateBonus = ArrowHits, desc = _item.desc })) return false;
            told = $"Đã nạp đầy đạn/tên: {Name}!";
        }
        else if (Says("TRANSGENDER") || Says("SKIN_CHANGE"))
        {
            if (!ChangeBody(changesSex: Says("TRANSGENDER"))) return false;
        }
        Show("system/system_apear.efp", new(0.95f, 0.86f, 0.42f), 2);
        QelAudioManager.Instance.PlayUiOpen();
        Tell(told);
        if (window.Length > 0) Hud.OpenWindow(window);
        return true;
    }

    internal static int CubeLuck(QelSavedCharacter character) =>
        character.activeBuffs.Exists(buff => buff.skillId == ItemBuffs.MagicCube) ? CubePct : 0;

    /// <summary>The same build in the other sex, or the next face. Clothes of the old sex must be off before.</summary>
    bool ChangeBody(bool changesSex)
    {
        int gender = changesSex ? 1 - _owner.gender : _owner.gender;
        // Clothes with a reqGender other than 0 or 1 fit both bodies. The slots are checked before
        // anything is written, so a refusal leaves the character unchanged.
        foreach (string slot in EquipSlot.All)
            if (QelWorldDatabase.Instance.GetItem(WornItems.IdAt(_owner, slot)) is { reqGender: 0 or 1 } worn && worn.reqGender != gender)
                return Decline($"Hãy cởi [{worn.name}] trước: nó không hợp với cơ thể mới!");
        var bodies = QelDatabase.Instance.GetCreateChars(_owner.race, gender);
        if (bodies.Count == 0) return false;
        // A new sex keeps the index as far as its list reaches: index 12 with 10 bodies becomes 9.
        // The next face wraps round: index 9 of 10 goes to 0.
        int body = changesSex ? Math.Clamp(_owner.bodyIndex, 0, bodies.Count - 1) : (_owner.bodyIndex + 1) % bodies.Count;
        _owner.gender = gender;
        _owner.bodyIndex = body;
        _owner.charRefId = bodies[body].id;
        // The figure is rebuilt from the saved character, so the fields above must be set first.
        if (_world.PlayerGo is var hero && hero && hero.Get<QelCharacterAssembler>() is var figure && figure)
            _world.ChangeClothes(() => figure.ApplyCharacterFromSaved(_owner, zuzazoAwakened: Stats.IsZuzazoAwakened));
        _world.RefreshPlayerEquipmentVisuals(updatePose: true);
        return true;
    }
}
