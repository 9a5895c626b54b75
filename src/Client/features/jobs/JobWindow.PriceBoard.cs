namespace Client;

// What each city sells, and what it would bring in the others.
sealed partial class JobWindow
{
    int _jobTradeSelectedCityId;

    static string SpecialtiesOf(int cityId) => "Đặc sản " + QelJobTradeSystem.GetCityShortName(cityId);

    void DrawPriceBoard(UiNode body, JobView view)
    {
        var ch = view.Ch;
        int stars = Math.Max(1, view.Stars), level = Math.Max(1, ch.traderLevel);
        var left = Square("GDR_TRADEINFO_BLACKSQUARE_STORENAME", 10, 184);
        MakeColHdr(left, "GDR_TRADEINFO_STORE_NAME", 5, 158, "Cửa hàng đặc sản");
        Pic(left, "GDR_TRADEINFO_STORE_NAME_DUMMY", new(163, -5), new(16, 23), "interface/guild/gil_shape.png", takesHits: false);
        for (int i = 0; i < QelJobTradeSystem.VanTorraCityOrder.Length; i++) CityRow(i);
        DrawCargoEstimate(left, view);

        var right = Square("GDR_TRADEINFO_BLACKSQUARE_QUOTATION", 200, 366);
        MakeColHdr(right, "GDR_TRADEINFO_SPECIALTY_NAME", 5, 140, "Hàng đặc sản");
        MakeColHdr(right, "GDR_TRADEINFO_STORE_NAME_SELL", 145, 146, "Nơi bán đặc sản");
        MakeColHdr(right, "GDR_TRADEINFO_STORE_CONDITION", 291, 62, "Thị trường");
        Pic(right, "GDR_TRADEINFO_SLOT_DUMMY", new(353, -5), new(16, 23), "interface/guild/gil_shape.png", takesHits: false);
        _owner.CreateSharedScrollList(right, new(5, -30), new(356, 236), out var list, addScrollbar: true);
        var goods = QelJobTradeSystem.GetCitySpecialtyGoods(_jobTradeSelectedCityId);
        for (int i = 0; i < goods.Count; i++) DrawGood(list, i, goods[i], view, stars, level);
        DrawPriceButtons(body, view);

        UiNode Square(string name, float x, float width)
        {
            var box = Box(body, name, new(x, -10), new(width, 272), new(0.045f, 0.05f, 0.06f, 0.96f));
            AddFrame(box, 7, Common + "com_blacksquare");
            return box;
        }

        void CityRow(int i)
        {
            int id = QelJobTradeSystem.VanTorraCityOrder[i];
            bool isChosen = id == _jobTradeSelectedCityId, isHere = id == view.CityId;
            float shade = isChosen ? 1.25f : 0.92f;
            var row = Pic(left, "GDR_TRADEINFO_STORE_NAME_SLOT_0" + i, new(5, -30 - 25 * i), new(174, 24), Common + "com_bar01_mid.png",
                tint: new(shade, shade, shade));
            if (isChosen) AddGoldBorder(row, new(0.95f, 0.82f, 0.36f, 0.92f));
            Words(row, "CN", new(8, -2), new(158, 19), (isHere ? "★ " : "") + SpecialtiesOf(id),
                isHere ? GoodColor : isChosen ? new(1, 0.94f, 0.66f) : Color.White, 9);
            Press(row, () =>
            {
                _jobTradeSelectedCityId = id;
                RefreshJobTrade();
            });
        }
    }

    static void MakeColHdr(UiNode box, string name, float x, float width, string label) =>
        Words(Pic(box, name, new(x, -5), new(width, 23), Common + "com_bar02_mid.png", new(0.14f, 0.16f, 0.2f, 0.96f), takesHits: false), "T",
            new(3, -2), new(width - 6, 19), label, new(1, 0.93f, 0.64f), 9, TextAlign.MiddleCentre);

    void DrawCargoEstimate(UiNode left, JobView view)
    {
        var sale = World.JobTrade.WorthOfCargo(view.Ch, atThiefDen: false);
        double rate = sale.Cost > 0 ? (double)sale.Gold / sale.Cost : QelJobTradeSystem.Refund;
        string animal = QelWorldDatabase.Instance.GetItem(view.Ch.activeTransportItemId) is { } item ? $"<color=#7cff98>{item.name}</color>"
            : "<color=#ffb878>Chưa triệu hồi</color>";
        var box = Pic(left, "CargoMiniBox", new(5, -162), new(174, 104), "interface/mall/mall_blackbox01.png", new(0.03f, 0.035f, 0.045f, 0.96f),
            takesHits: false);
        Words(box, "DealInfo", new(7, -6), new(160, 92), $"<b>Thú Thồ:</b> {animal}\n"
            + $"<b>Khoang:</b> <color=#ffd866>{view.BoughtUnits:N0}/{view.Capacity:N0}</color> ({QelJobTradeSystem.FormatStars(view.Stars)})\n"
            + $"<b>Giá bán tại {view.CityName}:</b>\n"
            + $"<color=#88ff99>≈ {sale.Gold:N0} Vàng ({Math.Round(rate * 100)}%)</color>\n"
            + $"<color=#9ec8e8>Quy mô: 1★≤{QelJobTradeSystem.MostUnitsOf(1)} • 3★≤{QelJobTradeSystem.MostUnitsOf(3)} "
            + $"• 5★>{QelJobTradeSystem.MostUnitsOf(4)}</color>", new(0.92f, 0.92f, 0.88f), 8, TextAlign.UpperLeft);
    }

    void DrawGood(UiNode list, int i, QelGameItemDef good, JobView view, int stars, int level)
    {
        int destination = QelJobTradeSystem.UsualBuyer(good, _jobTradeSelectedCityId);
        float rate = QelJobTradeSystem.GetRouteProfitMultiplier(_jobTradeSelectedCityId, destination, stars, level, isStolen: false);
        int percent = (int)Math.Round((decimal)rate * 100), price = QelJobTradeSystem.PriceOf(good);
        string from = QelJobTradeSystem.GetCityShortName(_jobTradeSelectedCityId), to = SpecialtiesOf(destination);
        bool isHere = _jobTradeSelectedCityId == view.CityId;
        var row = new UiNode($"GDR_TRADEINFO_QUOTATION_SLOT_{i:00}", list);
        row.Add<LayoutHints>().PreferredSize = new(-1, 26);
        AddQelSprite(row, UiSp(Common + "com_bar01_mid.png"), Color.White, raycast: true);
        Icon(row, "Ic", new(4, -3), new(20, 20), QelWorldWindowsUI.IconOf(good));
        Words(row, "GDR_TRADEINFO_SLOT_SPECIALTY_NAME", new(27, -3), new(114, 20), good.name, new(1, 0.95f, 0.72f), 9).BestFit = (7, 9);
        Words(row, "GDR_TRADEINFO_SLOT_STORE_NAME_SELL", new(142, -3), new(138, 20), to, Color.White, 9).BestFit = (7, 9);
        Words(row, "GDR_TRADEINFO_SLOT_STORE_CONDITION", new(278, -3), new(52, 20), $"{percent}%", percent >= 260 ? GoodColor : new(1, 0.9f, 0.48f),
            9, TextAlign.MiddleRight);
        Hint(row, () => good.name, () =>
            $"Xuất xứ: <color=#82dcff>{from}</color>  •  Đơn giá mua: <color=#ffe46b>{price:N0} Vàng/kiện</color> ({good.maxStack}/ô)\n"
            + $"Bán tại <b>{to}</b>: <color=#7cff98><b>{percent}%</b> ({MathF.Round(rate * price):N0} Vàng/kiện)</color>\n\n"
            + (isHere ? "<color=#ffe46b>Nhấp để mở Cửa hàng Đặc sản (ifstore + ifspecialtydeal) mua/bán ngay!</color>"
                : $"<color=#d0d8e4>Hãy di chuyển sang {from} để mua đặc sản này.</color>"));
        if (isHere) Press(row, OpenSpecialtyStore);
    }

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
        Button("BtnOpenTrCargo", 332, 124, "Khoang Thú Thồ", new(0.82f, 0.94f, 1), () => SetOpen("pet_transport", true));
        Button("BtnSellAllSpec", 464, 104, "Bán tất cả", view.BoughtUnits > 0 ? new(0.76f, 1, 0.82f) : new(0.72f, 0.74f, 0.78f),
            () => SellAll(atThiefDen: false));

        void Button(string name, float x, float width, string label, Color? tint, Action act) =>
            MakeTz4Btn(body, name, new(x, -294), new(width, 26), label, act, tint, 9);
    }

    void SellAll(bool atThiefDen) =>
        DoJob((QelJobTradeSystem trade, out string message) => trade.TrySellAllCargo(atThiefDen, out _, out _, out message), Done, isBold: true);
}
