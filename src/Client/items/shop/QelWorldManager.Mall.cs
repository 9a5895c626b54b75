namespace Client;

// The item mall, which takes the premium currency. Signed in, the service takes the money first; the goods follow its answer.
public sealed partial class QelWorldManager
{
    const double SlowAnswer = 1;   // second

    /// <summary>Else the hero's own balance pays.</summary>
    internal static bool PaysService => QelOnlineClient.Exists && !QelOnlineClient.Instance.IsLocalMode;

    /// <summary>Whose account a service has let in cannot pay without it: the true balance lies there. Tells so.</summary>
    public bool IsMallOpen() => PaysService || !ServiceCopies.PaysAtService(QelSaveProfileStore.Store, CharData)
        || Decline("Vui lòng đăng nhập trực tuyến để giao dịch Item Mall.");

    /// <summary>True when it is bought or, signed in, when the service has been asked.</summary>
    public bool TryBuyItemMall(QelItemMallEntryDef? entry)
    {
        if (entry == null || CharData is not { } buyer || QelWorldDatabase.Instance.GetItem(entry.itemId) is not { } item) return false;
        int price = entry.orimPrice, count = Math.Max(entry.count, 1);
        if (buyer.orimBalance < price) return Decline($"Không đủ Orim (cần {price:N0} Orim)!");
        int places = GetEffectiveMaxInventorySlots(buyer);
        bool joins = item.maxStack > 1 && buyer.inventory.Exists(had => had.itemId == item.id && had.count < item.maxStack);
        if (!joins && buyer.inventory.Count >= places)
            return Decline($"Hành trang đã đầy ({buyer.inventory.Count}/{places}), hãy dọn bớt ô trống trước khi mua!");

        if (!IsMallOpen()) return false;
        if (!PaysService)
        {
            buyer.orimBalance -= price;
            TellOfPurchase(PutPaidGoods(buyer, item.id, count, price));
            QelSaveProfileStore.Save(buyer);
            return true;
        }
        var service = QelOnlineClient.Instance;
        bool isAnswered = false;
        service.SpendOrimOnline(price, $"Mua {item.name} x{count}", item.id, (isPaid, message, _) =>
        {
            isAnswered = true;
            if (!isPaid) Toast(message.Length > 0 ? message : "Thanh toán Orim thất bại!");
        }, count);
        Routines.Start(this, TellIfSlow());
        return service.IsAuthenticated;

        IEnumerator<Wait> TellIfSlow()
        {
            yield return Wait.Real(SlowAnswer);
            if (!isAnswered) Toast("Đang chờ máy chủ xác nhận giao dịch mua của bạn...");
        }
    }

    /// <summary>What is paid for arrives, whoever is played by now and however full the bag has become. Gives what its buyer is to be told.</summary>
    internal static Func<string> PutPaidGoods(QelSavedCharacter buyer, int itemId, int count, int price)
    {
        bool fitsBag = HasRoomFor(buyer, itemId);
        QelWorldDatabase.Instance.Put(fitsBag ? buyer.inventory : buyer.storageItems, new() { itemId = itemId, count = count });
        if (QelWorldDatabase.Instance.GetItem(itemId) is { } item) QelCompanionController.BeginRental(buyer, item);
        return () =>
        {
            string bought = $"Đã mua [{GoodsOf(itemId, count)}] (-{price:N0} Orim)";
            return Hero.characterName != buyer.characterName ? $"{bought} cho {PlayerText.Name(buyer.characterName)}!"
                : $"{bought} — kiểm tra trong {(fitsBag ? $"Hành trang ({QelKeybindStore.LabelOf("inv")})" : "Kho chứa")}!";
        };
    }

    internal static string GoodsOf(int itemId, int count) =>
        ItemTitles.Many(QelWorldDatabase.Instance.GetItem(itemId)?.name ?? "Vật phẩm", count);

    /// <summary>False while nobody plays.</summary>
    internal static bool TellOfPurchase(Func<string> news)
    {
        if (Hero == null || !(ActiveHud is var hud && hud && hud.Node.IsActive)) return false;
        QelAudioManager.Instance.PlayUiOpen();
        Instance.Toast(news());
        Instance.ShowBagChanged();
        return true;
    }
}
