namespace Client;

// The book of talismans rewards who has filled a page.
public sealed partial class QelWorldManager
{
    const int RewardHonour = 100, RewardGold = 2_000_000;

    public bool TryClaimCollectionTheme(string? themeCode)
    {
        var world = QelWorldDatabase.Instance;
        if (CharData is not { } character || string.IsNullOrEmpty(themeCode)) return false;
        if (character.claimedCollectionThemes.Contains(themeCode)) return Decline("Đã nhận phần thưởng bộ sưu tập này rồi!");
        if (Array.Find(world.CollectionBooks, book => book.themeCode == themeCode) is not { items.Length: > 0 } theme) return false;
        if (!Array.TrueForAll(theme.items, talisman => character.collectedTalismans.Contains(talisman.itemId)))
            return Decline("Chưa đủ 8 lá bùa trong bộ sưu tập này!");
        int degree = theme.degree < 1 ? QelWorldDatabase.ActiveMaxDegree : Math.Min(theme.degree, QelWorldDatabase.ActiveMaxDegree);
        string land = Races.IsEuropean(character.race) ? "EU" : "CH";
        var reward = new BagDeal(character);
        if (world.GetItemByCode($"ITEM_{land}_SWORD_{degree:00}_C_RARE") is { } sword)
            reward.Give(world.RollItemInstance(sword, fromMobDrop: false, forcedOptLevel: 5, minWhitePct: 80));
        if (!reward.Fits) return Decline(BagFullText);

        reward.Close();
        character.claimedCollectionThemes.Add(themeCode);
        Stats.AddHonor(RewardHonour);
        character.Purse.Give(RewardGold);
        QelAudioManager.Instance.PlayLevelUp();
        Toast($"Hoàn thành Bộ sưu tập [{theme.title}]! Nhận +2,000,000 Vàng & Vũ khí Nhật Ấn!");
        ShowBagChanged();
        QelSaveProfileStore.Save();
        return true;
    }
}
