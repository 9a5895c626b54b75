namespace Client;

/// <summary>A chest from the lost places, one a day: in it lies a talisman that the book still lacks.</summary>
static class TalismanChest
{
    const int Price = 50_000;

    /// <summary>Null when it stays closed.</summary>
    /// <param name="world">The hero's.</param>
    /// <param name="page">Of the book.</param>
    /// <param name="why">What keeps it closed; else empty.</param>
    public static QelCollectionBookItemDef? Open(QelWorldManager world, QelCollectionBookThemeDef page, out string why)
    {
        var hero = world.Stats.CharData;
        var missing = Array.FindAll(page.items ?? [], talisman => !hero.collectedTalismans.Contains(talisman.itemId));
        string chest = "talisman_" + hero.characterName;
        var found = missing.Length > 0 ? missing[Rng.Range(0, missing.Length)] : null;
        why = OnceADay.IsDone(chest) ? "Hôm nay bạn đã mở Hộp Báu rồi. Ngày mai dấu vết mới sẽ hiện ra!"
            : hero.gold < Price ? "Cần 50,000 Vàng để mở Hộp Báu Thế Giới Lãng Quên!"
            : found == null ? "Đã thu thập đủ 8/8 lá bùa của bộ này!"
            : QelWorldManager.HasRoomFor(hero, found.itemId) ? "" : QelWorldManager.TextOfFullBag(hero);
        if (why.Length > 0 || found == null) return null;
        if (!hero.Purse.Pay(Price)) return null;
        OnceADay.Do(chest);
        world.AddInventoryItem(found.itemId, 1);
        QelSaveProfileStore.Save();
        return found;
    }
}
