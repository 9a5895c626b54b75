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

    /// <param name="ch">The seller.</param>
    /// <param name="line">What is sold.</param>
    /// <param name="cityId">Where.</param>
    /// <param name="units">All that the animal carries of its kind.</param>
    Sale Worth(QelSavedCharacter ch, QelTradeCargoEntry line, int cityId, int units)
    {
        long cost = (long)line.count * Math.Max(1, line.isStolen ? Math.Min(line.unitBuyPrice, StolenPrice) : line.unitBuyPrice);
        float rate = line.isStolen ? GetRouteProfitMultiplier(line.originCityId, cityId, GetTradeStarRating(units), SellerLevel(ch, true), true)
            : RateNow(ch, line, cityId, units);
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
        var sale = Worth(ch, line, city.id, units);
        FillMarket(ch, line, city.id);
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

    /// <summary>What a load gains in another town, the way there paid, when nothing else lies on the animal.</summary>
    public static long GainOf(QelSavedCharacter ch, QelTradeCargoEntry load, int cityId)
    {
        long cost = (long)load.count * load.unitBuyPrice;
        return (long)MathF.Round(RateAt(ch, load, cityId, load.count) * cost) - cost
            - (CheapestWay(load.originCityId, cityId, ch.level)?.Fee ?? 0);
    }

    /// <summary>Where else a load can be sold, the best first.</summary>
    public static IEnumerable<(int City, long Gain)> OtherMarkets(QelSavedCharacter ch, QelTradeCargoEntry load, int cityId) =>
        from other in Markets
        where other != cityId && other != load.originCityId && CheapestWay(load.originCityId, other, ch.level) != null
        let gain = GainOf(ch, load, other)
        orderby gain descending
        select (other, gain);

    /// <summary>What gains most in a town. A wise trader puts no more than half of his gold on one animal.</summary>
    public static (QelGameItemDef Good, int Count, long Gain)? BestLoad(QelSavedCharacter ch, int originCityId, int cityId)
    {
        int room = GetTransportCargoCapacity(ch);
        return GetCitySpecialtyGoods(originCityId).Select(good =>
        {
            int count = (int)Math.Clamp(ch.gold / 2 / PriceOf(good), 1, room);
            return ((QelGameItemDef, int, long Gain)?)(good, count, GainOf(ch, LoadOf(good, originCityId, count), cityId));
        }).MaxBy(load => load!.Value.Gain);
    }

    /// <summary>
    /// Where goods of a town are worth leading, among some markets that he may go to: each gate or ship on the way has its walk, so the gain counts for
    /// each of them.
    /// </summary>
    public static (int City, QelGameItemDef Good, int Count, long Gain)? BestRun(QelSavedCharacter ch, int originCityId, params int[] markets) => (
        from market in markets
        where market != originCityId
        let roads = RoadsTo(ch, originCityId, market)
        let load = BestLoad(ch, originCityId, market)
        where roads > 0 && load != null
        orderby load.Value.Gain / roads descending
        select ((int, QelGameItemDef, int, long)?)(market, load.Value.Good, load.Value.Count, load.Value.Gain)).FirstOrDefault();

    /// <summary>Gates and ships on the way; 0 when none leads there.</summary>
    public static int RoadsTo(QelSavedCharacter ch, int fromCityId, int toCityId) =>
        CheapestWay(fromCityId, toCityId, ch.level) is { } way ? way.Through.Length + 1 : 0;

    /// <summary>What selling all of it would bring in this city.</summary>
    public long GetCargoWorth(QelSavedCharacter ch, bool atThiefDen)
    {
        int units = GetTotalCargoUnits(ch, atThiefDen);
        return _wm.CurrentCity is { } city
            ? ch.tradeCargo.Where(line => line.isStolen == atThiefDen).Sum(line => Worth(ch, line, city.id, units).Gold) : 0;
    }

    /// <summary>Why nobody here takes the whole load; empty when somebody does.</summary>
    internal string ReasonAgainstSelling(QelSavedCharacter ch, bool atThiefDen) =>
        ch.tradeCargo.Count == 0 ? "Xe hàng hiện đang trống!"
        : GetTotalCargoUnits(ch, atThiefDen) < 1
            ? atThiefDen ? "Bạn không có Hàng Cướp nào để tiêu thụ tại Chợ Đen!" : "Bạn không có Hàng Buôn Thương Nhân nào để bán!"
        : atThiefDen && _wm.CurrentCity.id != Towns.ThiefDen ? OnlyAtDen
        : HasLeftCarrier ? TooFarFromCarrier
        : IsAtSafeOrSpecialtyNpc() ? ""
        : atThiefDen ? "Hãy quay về nơi an toàn hoặc Sào Huyệt Đạo Tặc để tiêu thụ hàng cướp!"
        : "Hãy đưa xe hàng vào khu an toàn Thành phố đích hoặc cạnh Thương nhân đặc sản để bán hàng!";

    public bool TrySellAllCargo(bool atThiefDen, out long goldEarned, out long jobExpEarned, out string msg)
    {
        (goldEarned, jobExpEarned, msg) = (0, 0, "");
        if (Member is not { } ch || _wm.CurrentCity is not { } city) return false;
        msg = ReasonAgainstSelling(ch, atThiefDen);
        if (msg.Length > 0) return false;

        int total = GetTotalCargoUnits(ch, atThiefDen), stars = GetTradeStarRating(total);
        Sale sale = default;
        var sold = ch.tradeCargo.FindAll(line => line.isStolen == atThiefDen);
        foreach (var line in sold) if (line.count > 0) sale += Worth(ch, line, city.id, total);
        bool hadEnough = sold.Exists(line => GlutOf(ch, line.itemId, city.id) != null);
        foreach (var line in sold) FillMarket(ch, line, city.id);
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
        if (sale.IsProfitable && MerchantHere is var merchant && merchant)
            merchant.Say(atThiefDen ? "Suỵt! Tôi chưa thấy gì cả. Vàng của bạn đây."
                : hadEnough ? "Lại món này à? Kho tôi chật rồi. Lần sau mang thứ khác nhé!"
                : Thanks[GetCityRouteIndex(city.id) % Thanks.Length]);
        return true;
    }

    /// <summary>Neighbours on the road don't say the same.</summary>
    static readonly string[] Thanks =
    [
        "Cả thành đang chờ món này! Đếm vàng đi, rồi uống chén trà.",
        "Còn nguyên cả xe! Vàng đây, còn con thú của bạn đáng được một xô nước.",
        "Tôi nghe tiếng chuông từ ngoài cổng thành. Vàng đã đếm sẵn rồi đây!",
    ];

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
