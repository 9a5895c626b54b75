namespace Client;

/// <summary>Something that another player's stall sells, or the player's own as others would see it.</summary>
sealed class MarketOffer
{
    public int offerId, itemId, degree, reqLevel, count = 1, optLevel;
    public string seller = "", city = "", classKey = "", typeKey = "";
    public long goldPrice;   // for the whole lot
    public bool isPlayerStall, sold;

    /// <summary>Empty when he can.</summary>
    public string WhyNotBuy(QelSavedCharacter ch, QelGameItemDef item) =>
        ch.gold < goldPrice ? $"Không đủ Vàng để mua [{item.name}] (cần {goldPrice:N0} Vàng)!"
        : QelWorldManager.HasRoomFor(ch, item.id) ? ""
        : $"Hành trang đã đầy ({ch.inventory.Count}/{QelWorldManager.GetEffectiveMaxInventorySlots(ch)}), không thể mua thêm!";

    /// <summary>All or nothing: what stood against it is given back, empty when it is the hero's.</summary>
    public string Buy(QelWorldManager world, QelGameItemDef item)
    {
        var hero = world.Stats.CharData;
        if (WhyNotBuy(hero, item) is { Length: > 0 } why) return why;
        if (!hero.Purse.Pay(goldPrice)) return WhyNotBuy(hero, item);
        world.AddInventoryItemEntry(MakePiece(item) ?? new() { itemId = item.id, count = count });
        QelCompanionController.BeginRental(hero, item);
        sold = true;
        QelSaveProfileStore.Save();
        return "";
    }

    /// <summary>Gear is a piece of its own, with values that luck gives it now. Null for what lies in heaps.</summary>
    QelInvItemEntry? MakePiece(QelGameItemDef item)
    {
        bool isGear = optLevel > 0 || item.sealTier > 0 || item.slot.Length > 0 && item.slot != "consumable" && item.maxStack < 2;
        return isGear ? QelWorldDatabase.Instance.RollItemInstance(item, fromMobDrop: false, forcedOptLevel: optLevel,
            minWhitePct: item.sealTier > 0 ? 75 : 55) : null;
    }
}
