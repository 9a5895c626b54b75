namespace Client;

// A merchant loads his transport: who may, and at which price.
public sealed partial class QelJobTradeSystem
{
    const int MerchantReach = 180;

    /// <summary>Of a load whose price the catalog does not tell.</summary>
    internal const int UsualPrice = 383;

    /// <summary>In the safe part of the city, or beside a merchant of specialties.</summary>
    public bool IsAtSafeOrSpecialtyNpc()
    {
        if (!_wm.IsWorldActive) return false;
        return _wm.IsInSafeZoneNow || _wm.Hud.Windows.IsSpecialtyShopOpen
            || _wm.ActiveNpcs.Nearest(_wm.PlayerGo.Position, MerchantReach, static npc => npc.NpcDef.code.Has("_SPECIAL"));
    }

    public bool TryBuyTradeGood(int itemId, int qty, out string msg)
    {
        msg = "";
        if (Member is not { } ch || _wm.CurrentCity is not { } city) return false;
        var good = QelWorldDatabase.Instance.GetItem(itemId);
        msg = ObstacleToBuying(ch, good, qty);
        if (msg.Length > 0 || good == null) return false;
        int units = UnitsOf(ch, qty);
        if (!ch.Purse.Pay(CostOf(good, units))) return false;
        msg = Load(ch, city, good, units);
        return true;
    }

    /// <summary>What the merchant would refuse a load for; empty when he sells it.</summary>
    internal string ObstacleToBuying(QelSavedCharacter ch, QelGameItemDef? good, int qty)
    {
        if (ch.jobType != JobTrader || !IsWearingJobSuit(ch, JobTrader))
            return "Hãy gia nhập Thương Nhân và mặc Trang phục Thương Nhân trước khi mua hàng buôn!";
        if (ch.activeTransportItemId < 1) return "Không thể mua đặc sản khi chưa triệu hồi Thú thồ hàng! Hãy triệu hồi Thú thồ hàng trước.";
        if (!IsAtSafeOrSpecialtyNpc()) return "Chỉ có thể mua Hàng Đặc Sản khi đang ở trong khu an toàn Thành phố hoặc cạnh Thương nhân đặc sản!";
        if (good == null) return "Vật phẩm đặc sản không hợp lệ.";
        int room = GetTransportCargoCapacity(ch), used = GetTotalCargoUnits(ch);
        if (used >= room) return $"Khoang hàng Thú Thồ đã đầy ({used:N0}/{room:N0})!";
        long cost = CostOf(good, UnitsOf(ch, qty));
        return ch.gold >= cost ? "" : $"Không đủ Vàng! Cần {cost:N0} Vàng (hiện có {ch.gold:N0}).";
    }

    internal static int PriceOf(QelGameItemDef good) => good.price < 1 ? UsualPrice : good.price;

    static long CostOf(QelGameItemDef good, int count) => (long)count * PriceOf(good);

    /// <summary>As many of those wanted as the animal still has room for.</summary>
    static int UnitsOf(QelSavedCharacter ch, int wanted) => Math.Clamp(wanted, 1, GetTransportCargoCapacity(ch) - GetTotalCargoUnits(ch));

    /// <summary>What is paid. Gives back what the merchant says.</summary>
    string Load(QelSavedCharacter ch, QelCityDef city, QelGameItemDef good, int qty)
    {
        if (ch.tradeCargo.Find(line => line.itemId == good.id && line.originCityId == city.id && !line.isStolen) is { } known) known.count += qty;
        else ch.tradeCargo.Add(new() { itemId = good.id, originCityId = city.id, count = qty, unitBuyPrice = PriceOf(good) });
        PlayCoins();
        QelSaveProfileStore.Save();
        int total = GetTotalCargoUnits(ch), stars = GetTradeStarRating(total);
        if (stars == 5)
            Announce($"THƯƠNG ĐOÀN 5 SAO! Thương Nhân [{PlayerText.Name(ch.jobAlias)}] đang khởi hành từ {city.name} với {total:N0} kiện hàng!",
                "trade");
        return $"Đã chất {qty} [{good.name}] lên xe buôn (-{CostOf(good, qty):N0} Vàng). "
            + $"Quy mô: {FormatStars(stars)} ({total:N0}/{GetTransportCargoCapacity(ch):N0})!";
    }

    static void PlayCoins() => QelAudioManager.Instance.PlayItemDrop(isGold: true, isRare: false, isAlchemy: false, isEquip: false);
}
