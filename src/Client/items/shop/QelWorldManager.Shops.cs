namespace Client;

// Buying and selling. Nothing is taken before every check has passed.
public sealed partial class QelWorldManager
{
    const int GuildPoints = 8, HonorPoints = 32, Gold = 1;
    const int MostBuybacks = 5, MostRemoteGoods = 500;

    /// <summary>Something that was sold and can be had back as it was, at the same price.</summary>
    public sealed record QelBuybackEntry(QelInvItemEntry Sold, long totalSellPrice);

    /// <summary>The newest first, five at most.</summary>
    public readonly List<QelBuybackEntry> ShopBuybackHistory = [];

    /// <summary>What a shop takes. Coins are only names: they are paid in gold.</summary>
    public static string GetCurrencyNameVi(int paymentDevice) => paymentDevice switch
    {
        GuildPoints => "Điểm Bang hội",
        HonorPoints => "Điểm Danh dự",
        64 => "Xu Đồng",
        128 => "Xu Bạc",
        256 => "Xu Vàng",
        512 => "Xu Sắt",
        1024 => "Xu Đấu trường",
        _ => "Vàng",
    };

    internal static long BalanceOf(QelSavedCharacter character, int paymentDevice) =>
        paymentDevice switch { GuildPoints => character.guildPoints, HonorPoints => character.honorPoints, _ => character.gold };

    /// <summary>Shops sell the plainest piece of each kind.</summary>
    internal static QelInvItemEntry NewFromShop(int itemId) =>
        new() { itemId = itemId, whitePct = 0, whiteStats = [.. new int[QelItemVarianceUtil.StatCount]] };

    /// <param name="itemId">What is bought.</param>
    /// <param name="price">Of one piece.</param>
    /// <param name="qty">How many; what does not stack is bought one by one.</param>
    /// <param name="paymentDevice">8 guild points, 32 honour points, everything else gold.</param>
    public bool BuyShopItem(int itemId, int price, int qty, int paymentDevice)
    {
        if (CharData is not { } character || QelWorldDatabase.Instance.GetItem(itemId) is not { } item) return false;
        qty = Math.Max(qty, 1);
        long total = (long)qty * Math.Max(price, 1);
        var goods = new BagDeal(character);
        if (item.maxStack > 1) goods.Give(item, qty);
        else for (int i = 0; i < qty && goods.Fits; i++)
            goods.Give(NewFromShop(itemId));
        long balance = BalanceOf(character, paymentDevice);
        if (balance < total)
            return Decline(paymentDevice is GuildPoints or HonorPoints
                ? $"Không đủ {GetCurrencyNameVi(paymentDevice)} (cần {total:N0}, hiện có {balance:N0})!"
                : $"Không đủ Vàng (cần {total:N0} Vàng)!");
        if (!goods.Fits) return Decline("Hành trang đã đầy!");
        if (!Pay(character, total, paymentDevice)) return false;
        goods.Close();
        QelCompanionController.BeginRental(character, item);
        EndTrade("");
        return true;
    }

    /// <summary>False, and nothing is taken, when there is too little.</summary>
    static bool Pay(QelSavedCharacter character, long price, int paymentDevice)
    {
        if (paymentDevice is not (GuildPoints or HonorPoints)) return character.Purse.Pay(price);
        if (BalanceOf(character, paymentDevice) < price) return false;
        if (paymentDevice == GuildPoints) character.guildPoints -= (int)price;
        else character.honorPoints -= (int)price;
        return true;
    }

    /// <summary>What every deal ends with.</summary>
    void EndTrade(string told)
    {
        QelAudioManager.Instance.PlayUiClick();
        if (told.Length > 0) Toast(told);
        Stats.Recalculate();
        RefreshQuickBar();
        QelSaveProfileStore.Save();
    }

    /// <summary>For gold, from anywhere.</summary>
    public bool BuyRemoteItem(int itemId, int qty, bool silentToast)
    {
        if (QelWorldDatabase.Instance.GetItem(itemId) is not { } item) return false;
        int price = Math.Max(item.price, 1);
        qty = item.maxStack > 1 ? Math.Clamp(qty, 1, MostRemoteGoods) : 1;
        if (!BuyShopItem(itemId, price, qty, Gold)) return false;
        RefreshOpenWindows();
        if (!silentToast) Toast($"[Mua từ xa] Đã mua x{qty} {item.name} (-{(long)qty * price:N0} Vàng)!");
        return true;
    }

    /// <summary>For one piece.</summary>
    internal static long SellPriceOf(QelGameItemDef item) => item.sellPrice > 0 ? item.sellPrice : Math.Max(item.price / 4, 5);

    /// <summary>All of a stack.</summary>
    public bool SellInventoryItem(int idx)
    {
        if (CharData is not { } character || At(character.inventory, idx) is not var (entry, item) || !MayGiveAway(character, entry)) return false;
        int count = Math.Max(entry.count, 1);
        long gold = count * SellPriceOf(item);
        character.Purse.Give(gold);
        character.inventory.RemoveAt(idx);
        ShopBuybackHistory.Insert(0, new(entry, gold));
        if (ShopBuybackHistory.Count > MostBuybacks) ShopBuybackHistory.RemoveAt(MostBuybacks);
        EndTrade($"Đã bán {item.name} x{count} (+{gold:N0} Vàng)");
        return true;
    }

    public bool BuybackShopItem(int buybackIdx)
    {
        if (CharData is not { } character || buybackIdx < 0 || buybackIdx >= ShopBuybackHistory.Count) return false;
        var (sold, price) = ShopBuybackHistory[buybackIdx];
        if (QelWorldDatabase.Instance.GetItem(sold.itemId) is not { } item) return false;
        if (character.gold < price) return Decline($"Cần {price:N0} Vàng để mua lại!");
        if (!HasRoomFor(character, sold.itemId)) return Decline("Hành trang đã đầy!");
        if (!character.Purse.Pay(price)) return false;
        int count = Math.Max(sold.count, 1);
        AddInventoryItemEntry(sold);
        ShopBuybackHistory.RemoveAt(buybackIdx);
        EndTrade($"Đã mua lại {item.name} x{count} (-{price:N0} Vàng)!");
        return true;
    }
}
