namespace Client;

// Goods are worth more the farther they came; at home they only give most of the price back. The thieves' den takes what was robbed.
public sealed partial class QelJobTradeSystem
{
    const float SpecialSaleFactor = 1.35f;

    /// <summary>Nobody reckons a crate with less.</summary>
    const int LeastUnitWorth = 100;
    const string OnlyAtDen = "Hàng Cướp chỉ có thể bán tại Sào Huyệt Đạo Tặc!";

    /// <summary>What the selling of some lines brings.</summary>
    public readonly record struct Sale(long Gold, long Cost, bool IsProfitable)
    {
        public long Profit => Math.Max(0, Gold - Cost);

        public static Sale operator +(Sale a, Sale b) => new(a.Gold + b.Gold, a.Cost + b.Cost, a.IsProfitable || b.IsProfitable);
    }

    Sale Worth(QelTradeCargoEntry line, int cityId, int stars, int jobLevel)
    {
        long cost = (long)line.count * Math.Max(LeastUnitWorth, line.unitBuyPrice);
        float rate = GetRouteProfitMultiplier(line.originCityId, cityId, stars, jobLevel, line.isStolen)
            * (!line.isStolen && line.originCityId != cityId && IsSpecialSaleActive ? SpecialSaleFactor : 1);
        return new((long)MathF.Round(rate * cost), cost, line.isStolen || line.originCityId != cityId);
    }

    static int SellerLevel(QelSavedCharacter ch, bool atThiefDen) => Math.Max(1, atThiefDen ? ch.thiefLevel : ch.traderLevel);

    public bool TrySellSingleCargoEntry(int cargoIdx, bool atThiefDen, out long goldEarned, out long jobExpEarned, out string msg)
    {
        (goldEarned, jobExpEarned) = (0, 0);
        msg = "Kiện hàng không hợp lệ.";
        if (Member is not { } ch || _wm.CurrentCity is not { } city || cargoIdx < 0 || cargoIdx >= ch.tradeCargo.Count) return false;
        var line = ch.tradeCargo[cargoIdx];
        msg = !IsAtSafeOrSpecialtyNpc() ? "Hãy đưa xe hàng vào khu an toàn Thành phố hoặc cạnh Thương nhân đặc sản để bán!"
            : atThiefDen && city.id != Towns.ThiefDen ? OnlyAtDen
            : line.isStolen == atThiefDen ? ""
            : atThiefDen ? "Chỉ tiêu thụ Hàng Cướp tại Chợ Đen!" : OnlyAtDen;
        if (msg.Length > 0) return false;
        int stars = GetTradeStarRating(GetTotalCargoUnits(ch, atThiefDen));
        var sale = Worth(line, city.id, stars, SellerLevel(ch, atThiefDen));
        ch.tradeCargo.RemoveAt(cargoIdx);
        ch.Purse.Give(goldEarned = sale.Gold);
        if (sale.IsProfitable)
        {
            jobExpEarned = atThiefDen ? Math.Max(2000, sale.Gold / 2) : Math.Max(1500, sale.Profit + stars * 4000);
            AddJobExp(atThiefDen ? JobThief : JobTrader, jobExpEarned);
        }
        PlayCoins();
        QelSaveProfileStore.Save();
        string name = QelWorldDatabase.Instance.GetItem(line.itemId)?.name ?? "Đặc sản";
        msg = sale.IsProfitable
            ? $"Đã bán {line.count} [{name}] thu +{sale.Gold:N0} Vàng (Lãi +{sale.Profit:N0}) & +{jobExpEarned:N0} EXP Nghề!"
            : $"Đã hoàn trả {line.count} [{name}] tại thành mua (90% giá gốc): +{sale.Gold:N0} Vàng.";
        return true;
    }

    /// <summary>What selling all of a kind would bring in this city.</summary>
    public Sale WorthOfCargo(QelSavedCharacter ch, bool atThiefDen)
    {
        int stars = GetTradeStarRating(GetTotalCargoUnits(ch, atThiefDen)), level = SellerLevel(ch, atThiefDen);
        Sale sale = default;
        if (_wm.CurrentCity is { } city)
            foreach (var line in ch.tradeCargo) if (line.isStolen == atThiefDen && line.count > 0) sale += Worth(line, city.id, stars, level);
        return sale;
    }

    public bool TrySellAllCargo(bool atThiefDen, out long goldEarned, out long jobExpEarned, out string msg)
    {
        (goldEarned, jobExpEarned, msg) = (0, 0, "");
        if (Member is not { } ch || _wm.CurrentCity is not { } city) return false;
        int total = GetTotalCargoUnits(ch, atThiefDen), stars = GetTradeStarRating(total);
        msg = ch.tradeCargo.Count == 0 ? "Xe hàng hiện đang trống!"
            : total < 1 ? atThiefDen ? "Bạn không có Hàng Cướp nào để tiêu thụ tại Chợ Đen!" : "Bạn không có Hàng Buôn Thương Nhân nào để bán!"
            : atThiefDen && city.id != Towns.ThiefDen ? OnlyAtDen
            : IsAtSafeOrSpecialtyNpc() ? ""
            : atThiefDen ? "Hãy quay về nơi an toàn hoặc Sào Huyệt Đạo Tặc để tiêu thụ hàng cướp!"
            : "Hãy đưa xe hàng vào khu an toàn Thành phố đích hoặc cạnh Thương nhân đặc sản để bán hàng!";
        if (msg.Length > 0) return false;

        var sale = WorthOfCargo(ch, atThiefDen);
        ch.tradeCargo.RemoveAll(line => line.isStolen == atThiefDen);
        ch.Purse.Give(goldEarned = sale.Gold);
        if (atThiefDen) AddJobExp(JobThief, jobExpEarned = Math.Max(5000, sale.Gold / 2));
        else if (sale.IsProfitable)
        {
            ch.jobTradeRunsCompleted++;
            AddJobExp(JobTrader, jobExpEarned = Math.Max(4000, sale.Profit + stars * 18000));
        }
        QelAudioManager.Instance.PlayLevelUp();
        QelSaveProfileStore.Save();
        msg = TellSale(city, atThiefDen, total, stars, sale, jobExpEarned);
        return true;
    }

    string TellSale(QelCityDef city, bool atThiefDen, int total, int stars, Sale sale, long exp)
    {
        string text;
        if (atThiefDen)
            Announce(text = $"TẨU TÁN HÀNG CƯỚP THÀNH CÔNG! Bán {total:N0} kiện hàng cướp thu +{sale.Gold:N0} Vàng & +{exp:N0} EXP Đạo Tặc!", "job");
        else if (sale.IsProfitable)
            Announce(text = $"HOÀN THÀNH CHUYẾN BUÔN {FormatStars(stars)} tại {city.name}! "
                + $"Thu +{sale.Gold:N0} Vàng (Lãi +{sale.Profit:N0}) & +{exp:N0} EXP Thương Nhân!",
                stars >= 4 ? "trade" : "job");
        else
            Toast(text = $"Đã hoàn trả {total:N0} kiện hàng tại thành mua (90% giá gốc): +{sale.Gold:N0} Vàng. "
                + "Hãy đưa sang thành khác để thu lợi nhuận lớn!");
        return text;
    }
}
