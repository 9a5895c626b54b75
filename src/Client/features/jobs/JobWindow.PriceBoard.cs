namespace Client;

// What each city sells, and what it would bring in the others.
sealed partial class JobWindow
{
    static readonly Color Warning = new(1, 0.62f, 0.36f);

    int _jobTradeSelectedCityId;

    static string SpecialtiesOf(int cityId) => "Đặc sản " + QelJobTradeSystem.GetCityShortName(cityId);

    void DrawPriceBoard(UiNode body, JobView view)
    {
        var ch = view.Ch;
        var left = Square("GDR_TRADEINFO_BLACKSQUARE_STORENAME", 10, 184);
        MakeColHdr(left, "GDR_TRADEINFO_STORE_NAME", 5, 158, "Cửa hàng đặc sản");
        Pic(left, "GDR_TRADEINFO_STORE_NAME_DUMMY", new(163, -5), new(16, 23), "interface/guild/gil_shape.png", takesHits: false);
        for (int i = 0; i < QelJobTradeSystem.Markets.Length; i++) CityRow(i);
        DrawCargoEstimate(left, view);

        var right = Square("GDR_TRADEINFO_BLACKSQUARE_QUOTATION", 200, 366);
        MakeColHdr(right, "GDR_TRADEINFO_SPECIALTY_NAME", 5, 140, "Hàng đặc sản");
        Hint(MakeColHdr(right, "GDR_TRADEINFO_STORE_NAME_SELL", 145, 142, "Nơi bán đặc sản"), () => "Nơi bán đặc sản",
            () => "Thành nào cũng mua, nhưng thành ghi ở đây cần nhất và trả cao nhất. Chỉ quán trọ sa mạc trả hơn: đường tới đó gian nan.\n"
                + "Con số sau tên thành: đầy xe thì lãi bấy nhiêu Vàng, đã trừ phí đường.\n"
                + "Cổng và tàu chỉ đưa thú thồ tới rìa thành: đoạn cuối phải đi bộ.");
        Hint(MakeColHdr(right, "GDR_TRADEINFO_STORE_CONDITION", 287, 62, "Thị trường"), () => "Thị trường",
            () => "Giá bán so với giá mua: 150% nghĩa là mua 100 Vàng, bán được 150 Vàng.\n"
                + "Hàng quý lãi ít phần trăm hơn, nhưng cả xe lãi nhiều Vàng hơn.\n"
                + "Thừa: bạn vừa bán nhiều hàng này ở đó. Chuyến sau hãy chở hàng khác, hoặc tới thành khác.");
        _owner.CreateSharedScrollList(right, new(5, -30), new(356, 236), out var list, addScrollbar: true);
        var goods = QelJobTradeSystem.GetCitySpecialtyGoods(_jobTradeSelectedCityId);
        var best = QelJobTradeSystem.BestRun(ch, _jobTradeSelectedCityId, QelJobTradeSystem.VanTorraCityOrder)?.Good;
        for (int i = 0; i < goods.Count; i++) DrawGood(list, i, goods[i], goods[i] == best, view);
        DrawPriceButtons(body, view);

        UiNode Square(string name, float x, float width)
        {
            var box = Box(body, name, new(x, -10), new(width, 272), new(0.045f, 0.05f, 0.06f, 0.96f));
            QelWorldHudUI.AddFrame(box, 7, Common + "com_blacksquare");
            return box;
        }

        void CityRow(int i)
        {
            int id = QelJobTradeSystem.Markets[i];
            bool isChosen = id == _jobTradeSelectedCityId, isHere = id == view.CityId;
            float shade = isChosen ? 1.25f : 0.92f;
            var row = Pic(left, "GDR_TRADEINFO_STORE_NAME_SLOT_0" + i, new(5, -30 - 21.6f * i), new(174, 21), Common + "com_bar01_mid.png",
                tint: new(shade, shade, shade));
            if (isChosen) QelWorldHudUI.AddGoldBorder(row, new(0.95f, 0.82f, 0.36f, 0.92f));
            Words(row, "CN", new(8, -1), new(158, 19), (isHere ? "★ " : "") + SpecialtiesOf(id),
                isHere ? GoodColor : isChosen ? new(1, 0.94f, 0.66f) : Color.White, 9);
            Press(row, () =>
            {
                _jobTradeSelectedCityId = id;
                RefreshJobTrade();
            });
        }
    }

    /// <summary>What brings a trader to his next sale.</summary>
    string NextStep(JobView view)
    {
        var ch = view.Ch;
        if (ch.jobType != QelJobTradeSystem.JobTrader) return "Muốn đi buôn, hãy gia nhập Thương Nhân ở thẻ Hồ sơ Nghề.";
        if (!QelJobTradeSystem.IsWearingJobSuit(ch, QelJobTradeSystem.JobTrader)) return "Bước tiếp theo: vào thành và mặc Áo Nghề.";
        if (ch.activeTransportItemId < 1) return "Bước tiếp theo: mở Khoang Thú Thồ và triệu hồi thú thồ.";
        if (view.BoughtUnits == 0)
        {
            if (QelJobTradeSystem.BestRun(ch, view.CityId, QelJobTradeSystem.VanTorraCityOrder) is not { } best)
                return "Bước tiếp theo: đi tới một thành có Cửa hàng Đặc sản.";
            return $"Bước tiếp theo: mở Cửa hàng Đặc sản, chất {best.Count:N0} kiện [{best.Good.name}]. "
                + $"Bán ở {QelJobTradeSystem.GetCityShortName(best.City)} lãi {best.Gain:N0} Vàng sau phí đường.";
        }
        if (ch.tradeCargo.Where(line => !line.isStolen && line.originCityId == view.CityId).MaxBy(line => line.count) is { } load)
            return WayOut(ch, load);
        return view.IsSafe ? "Bước tiếp theo: bấm Bán tất cả, rồi chất hàng mới cho chuyến sau." : $"Bước tiếp theo: dẫn thú thồ vào thành {view.CityName} và bán hàng.";
    }

    /// <summary>To the town that pays best for each road, with a word on the one that pays more.</summary>
    static string WayOut(QelSavedCharacter ch, QelTradeCargoEntry load)
    {
        var markets = QelJobTradeSystem.OtherMarkets(ch, load, load.originCityId).ToArray();
        var towns = Array.FindAll(markets, market => market.City != Towns.Desert);
        if (towns.Length == 0) return "Bước tiếp theo: đi tới một thành có Cửa hàng Đặc sản.";
        var (near, dear) = (towns.MaxBy(town => town.Gain / QelJobTradeSystem.RoadsTo(ch, load.originCityId, town.City)), markets[0]);
        string town = $"{QelJobTradeSystem.GetCityShortName(near.City)} ({near.Gain:+#,0;−#,0;0})";
        return near == dear ? $"Bước tiếp theo: qua cổng dịch chuyển tới {town}, rồi dẫn thú thồ theo đường vào thành."
            : $"Bước tiếp theo: qua cổng tới {town}, rồi dẫn thú thồ vào thành. {GainIn(dear)}, nhưng đường vất vả hơn.";
    }

    static UiNode MakeColHdr(UiNode box, string name, float x, float width, string label)
    {
        var header = Pic(box, name, new(x, -5), new(width, 23), Common + "com_bar02_mid.png", new(0.14f, 0.16f, 0.2f, 0.96f));
        Words(header, "T", new(3, -2), new(width - 6, 19), label, new(1, 0.93f, 0.64f), 9, TextAlign.MiddleCentre);
        return header;
    }

    void DrawCargoEstimate(UiNode left, JobView view)
    {
        long worth = World.JobTrade.GetCargoWorth(view.Ch, atThiefDen: false),
            cost = view.Ch.tradeCargo.Where(line => !line.isStolen).Sum(line => (long)line.count * line.unitBuyPrice);
        double share = cost > 0 ? (double)worth / cost : QelJobTradeSystem.Refund;
        string animal = QelWorldDatabase.Instance.GetItem(view.Ch.activeTransportItemId) is { } item ? $"<color=#7cff98>{item.name}</color>"
            : "<color=#ffb878>Chưa triệu hồi</color>";
        var box = Pic(left, "CargoMiniBox", new(5, -162), new(174, 104), "interface/mall/mall_blackbox01.png", new(0.03f, 0.035f, 0.045f, 0.96f));
        Hint(box, () => "Xe hàng của bạn", () => "Giá bán: cả xe hàng đổi được bao nhiêu Vàng ngay tại đây, và bằng mấy phần trăm giá đã mua.\n"
            + "Nơi đã bán hàng cho bạn chỉ trả lại 90%.\nQuy mô: càng nhiều kiện càng nhiều sao, càng được giá. Từ 2★, Đạo Tặc sẽ tìm đến.\n"
            + "Chúng nhắm vào bạn: bạn gục ngã thì bốn phần mười số kiện rơi lại trên đường.\n"
            + "Chuồng ngựa Hòa Điền và Samarkand có thú thồ chở được 5★.");
        Words(box, "DealInfo", new(7, -6), new(160, 92), $"<b>Thú Thồ:</b> {animal}\n"
            + $"<b>Khoang:</b> <color=#ffd866>{view.BoughtUnits:N0}/{view.Capacity:N0}</color> ({QelJobTradeSystem.FormatStars(view.Stars)})\n"
            + $"<b>Giá bán tại {view.CityName}:</b>\n"
            + $"<color=#88ff99>≈ {worth:N0} Vàng ({Math.Round(share * 100)}%)</color>\n"
            + $"<color=#9ec8e8>Quy mô: 1★≤{QelJobTradeSystem.MostUnitsOf(1)} • 3★≤{QelJobTradeSystem.MostUnitsOf(3):N0} "
            + $"• 5★>{QelJobTradeSystem.MostUnitsOf(4):N0}</color>", new(0.92f, 0.92f, 0.88f), 8, TextAlign.UpperLeft);
    }

    void DrawGood(UiNode list, int i, QelGameItemDef good, bool isBest, JobView view)
    {
        int destination = QelJobTradeSystem.UsualBuyer(good, _jobTradeSelectedCityId);
        var load = QelJobTradeSystem.LoadOf(good, _jobTradeSelectedCityId, view.Capacity);
        float rate = QelJobTradeSystem.RateAt(view.Ch, load, destination, load.count);
        int percent = Scalar.Round(rate * 100), price = load.unitBuyPrice;
        string from = QelJobTradeSystem.GetCityShortName(_jobTradeSelectedCityId), to = SpecialtiesOf(destination);
        bool isHere = _jobTradeSelectedCityId == view.CityId;
        int fee = QelJobTradeSystem.CheapestWay(_jobTradeSelectedCityId, destination, view.Ch.level)?.Fee ?? 0;
        long gain = QelJobTradeSystem.GainOf(view.Ch, load, destination);
        var glut = QelJobTradeSystem.GlutLeft(view.Ch, good.id, destination);
        bool isGlutted = glut > TimeSpan.Zero;
        var row = new UiNode($"GDR_TRADEINFO_QUOTATION_SLOT_{i:00}", list);
        row.Add<LayoutHints>().PreferredSize = new(-1, 26);
        QelWorldHudUI.AddQelSprite(row, UiSp(Common + "com_bar01_mid.png"), Color.White, raycast: true);
        Icon(row, "Ic", new(4, -3), new(20, 20), QelWorldWindowsUI.IconOf(good));
        Words(row, "GDR_TRADEINFO_SLOT_SPECIALTY_NAME", new(27, -3), new(114, 20), good.name, new(1, 0.95f, 0.72f), 9).BestFit = (7, 9);
        Words(row, "GDR_TRADEINFO_SLOT_STORE_NAME_SELL", new(142, -3), new(138, 20),
            $"{to} <color={(gain > 0 ? "#8cff99" : "#ff8278")}>{gain:+#,0;−#,0;0}</color>", Color.White, 9).BestFit = (7, 9);
        Words(row, "GDR_TRADEINFO_SLOT_STORE_CONDITION", new(278, -3), new(52, 20),
            isGlutted ? $"thừa {percent}%" : $"{percent}%", isGlutted ? Warning : isBest ? GoodColor : new(1, 0.9f, 0.48f), 9,
            TextAlign.MiddleRight).BestFit = (7, 9);
        Hint(row, () => good.name, () =>
            $"Xuất xứ: <color=#82dcff>{from}</color>  •  Đơn giá mua: <color=#ffe46b>{price:N0} Vàng/kiện</color> ({good.maxStack}/ô)\n"
            + $"Bán tại <b>{to}</b>: <color=#7cff98><b>{percent}%</b> ({MathF.Round(rate * price):N0} Vàng/kiện)</color>\n"
            + (isGlutted ? GlutLine(destination, glut) : "")
            + $"Đầy xe: mua hết {(long)load.count * price:N0} Vàng, lãi {gain:N0} Vàng sau phí đường {fee:N0}\n"
            + $"Nơi khác cũng mua: {string.Join(" • ", QelJobTradeSystem.OtherMarkets(view.Ch, load, destination).Select(GainIn))}\n"
            + "Càng nhiều sao và cấp nghề càng cao, hàng càng được giá.\n\n"
            + (isHere ? "<color=#ffe46b>Nhấp để mở Cửa hàng Đặc sản (ifstore + ifspecialtydeal) mua/bán ngay!</color>"
                : $"<color=#d0d8e4>Hãy di chuyển sang {from} để mua đặc sản này.</color>"));
        if (isHere) Press(row, OpenSpecialtyStore);
    }

    static string GlutLine(int city, TimeSpan left) => $"<color=#ffa060>{QelJobTradeSystem.GetCityShortName(city)} còn thừa hàng này: "
        + $"{QelJobTradeSystem.FormatDurationVi(left)} nữa mới trả đủ giá.</color>\n";

    static string GainIn((int City, long Gain) market) => $"{QelJobTradeSystem.GetCityShortName(market.City)} {market.Gain:+#,0;−#,0;0}";

    void OpenSpecialtyStore()
    {
        SetOpen("job", false);
        _owner.OpenCurrentCitySpecialtyShop();
    }

    void DrawPriceButtons(UiNode body, JobView view)
    {
        Button("GDR_TRADEINFO_UPDATE_BTN", 14, 114, "Làm mới", null, () =>
        {
            _jobLastMsg = "<color=#88e8ff>Đã cập nhật bảng giá đặc sản liên thành mới nhất!</color>";
            RefreshJobTrade();
        });
        Button("BtnOpenSpecNpcShop", 138, 184, $"Mở Cửa hàng Đặc sản ({view.CityName})", new(1, 0.9f, 0.5f), OpenSpecialtyStore);
        Button("BtnOpenTrCargo", 332, 124, "Khoang Thú Thồ", new(0.82f, 0.94f, 1), MenuFeatures.Transport.OpenCargo);
        Button("BtnSellAllSpec", 464, 104, "Bán tất cả", view.BoughtUnits > 0 ? new(0.76f, 1, 0.82f) : new(0.72f, 0.74f, 0.78f),
            () => SellAll(atThiefDen: false));

        void Button(string name, float x, float width, string label, Color? tint, Action act) =>
            MakeTz4Btn(body, name, new(x, -294), new(width, 26), label, act, tint, 9);
    }

    /// <summary>At the merchant's, who has waited for it. What nobody here would buy is refused at once.</summary>
    void SellAll(bool atThiefDen)
    {
        if (CharData is { } ch && World.JobTrade.ReasonAgainstSelling(ch, atThiefDen).Length == 0)
        {
            SetOpen("job", false);
            _owner.SellLoadToMerchant(atThiefDen);
        }
        else DoJob((QelJobTradeSystem trade, out string message) => trade.TrySellAllCargo(atThiefDen, out _, out _, out message), Done, isBold: true);
    }
}
