namespace Client;

// Goods are worth more the farther they came; at home they only give most of the price back. The thieves' den takes what was robbed.
public sealed partial class QelJobTradeSystem
{
    const string OnlyAtDen = "Hàng Cướp chỉ có thể bán tại Sào Huyệt Đạo Tặc!";

    /// <summary>What the selling of some lines brings.</summary>
    readonly record struct Sale(long Gold, long Cost, bool IsProfitable)
    {
        public long Profit => Math.Max(0, Gold - Cost);

        public static Sale operator +(Sale a, Sale b) => new(a.Gold + b.Gold, a.Cost + b.Cost, a.IsProfitable || b.IsProfitable);
    }

    /// <param name="line">What is sold.</param>
    /// <param name="cityId">Where.</param>
    /// <param name="units">All that the animal carries of its kind.</param>
    /// <param name="jobLevel">Of the seller.</param>
    Sale Worth(QelTradeCargoEntry line, int cityId, int units, int jobLevel)
    {
        long cost = (long)line.count * Math.Max(1, line.isStolen ? Math.Min(line.unitBuyPrice, StolenPrice) : line.unitBuyPrice);
        float rate = line.isStolen ? GetRouteProfitMultiplier(line.originCityId, cityId, GetTradeStarRating(units), jobLevel, true)
            : RateNow(line, cityId, units, jobLevel);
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
            : HasLeftCarrier ? TooFarFromCarrier   // nobody pays for what robbers are about to carry off
            : line.isStolen == atThiefDen ? ""
            : atThiefDen ? "Chỉ tiêu thụ Hàng Cướp tại Chợ Đen!" : OnlyAtDen;
        if (msg.Length > 0) return false;
        int units = GetTotalCargoUnits(ch, atThiefDen), stars = GetTradeStarRating(units);
        var sale = Worth(line, city.id, units, SellerLevel(ch, atThiefDen));
        ch.tradeCargo.RemoveAt(cargoIdx);
        ch.gold += goldEarned = sale.Gold;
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

    /// <summary>What a load gains in another town when nothing else lies on the animal.</summary>
    public long GainOf(QelSavedCharacter ch, QelTradeCargoEntry load, int cityId)
    {
        var sale = Worth(load, cityId, load.count, SellerLevel(ch, false));
        return sale.Gold - sale.Cost;
    }

    /// <summary>What gains most in a town. A wise trader puts no more than half of his gold on one animal.</summary>
    public (QelGameItemDef Good, long Gain)? BestLoad(QelSavedCharacter ch, int originCityId, int cityId)
    {
        int room = GetTransportCargoCapacity(ch);
        var goods = GetCitySpecialtyGoods(originCityId);
        return goods.Count == 0 ? null : goods.Select(good => (good, GainOf(ch, LoadOf(good, originCityId,
            (int)Math.Clamp(ch.gold / 2 / PriceOf(good), 1, room)), cityId))).MaxBy(load => load.Item2);
    }

    /// <summary>What selling all of it would bring in this city.</summary>
    public long GetCargoWorth(QelSavedCharacter ch, bool atThiefDen)
    {
        int units = GetTotalCargoUnits(ch, atThiefDen), level = SellerLevel(ch, atThiefDen);
        return _wm.CurrentCity is { } city
            ? ch.tradeCargo.Where(line => line.isStolen == atThiefDen).Sum(line => Worth(line, city.id, units, level).Gold) : 0;
    }

    public bool TrySellAllCargo(bool atThiefDen, out long goldEarned, out long jobExpEarned, out string msg)
    {
        (goldEarned, jobExpEarned, msg) = (0, 0, "");
        if (Member is not { } ch || _wm.CurrentCity is not { } city) return false;
        int total = GetTotalCargoUnits(ch, atThiefDen);
        msg = ch.tradeCargo.Count == 0 ? "Xe hàng hiện đang trống!"
            : total < 1 ? atThiefDen ? "Bạn không có Hàng Cướp nào để tiêu thụ tại Chợ Đen!" : "Bạn không có Hàng Buôn Thương Nhân nào để bán!"
            : atThiefDen && city.id != Towns.ThiefDen ? OnlyAtDen
            : HasLeftCarrier ? TooFarFromCarrier
            : IsAtSafeOrSpecialtyNpc() ? ""
            : atThiefDen ? "Hãy quay về nơi an toàn hoặc Sào Huyệt Đạo Tặc để tiêu thụ hàng cướp!"
            : "Hãy đưa xe hàng vào khu an toàn Thành phố đích hoặc cạnh Thương nhân đặc sản để bán hàng!";
        if (msg.Length > 0) return false;

        int stars = GetTradeStarRating(total), level = SellerLevel(ch, atThiefDen);
        Sale sale = default;
        foreach (var line in ch.tradeCargo) if (line.isStolen == atThiefDen && line.count > 0) sale += Worth(line, city.id, total, level);
        ch.tradeCargo.RemoveAll(line => line.isStolen == atThiefDen);
        ch.gold += goldEarned = sale.Gold;
        if (atThiefDen) AddJobExp(JobThief, jobExpEarned = Math.Max(5000, sale.Gold / 2));
        else if (sale.IsProfitable)
        {
            ch.jobTradeRunsCompleted++;
            AddJobExp(JobTrader, jobExpEarned = LessonOf(sale.Profit, stars));
        }
        QelAudioManager.Instance.PlayLevelUp();
        QelSaveProfileStore.Save();
        msg = TellSale(city, atThiefDen, total, stars, sale, jobExpEarned);
        return true;
    }

    /// <summary>What a trader learns from a whole load.</summary>
    internal static long LessonOf(long profit, int stars) => Math.Max(4000, profit + stars * 18000);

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
