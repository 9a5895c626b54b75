/*
 * Runs the trade in specialties, goods that travel on a transport animal and are bought and sold
 * through World.JobTrade. OpenCurrentCitySpecialtyShop finds the city's merchant and opens the
 * shop at once or after a walk. While such a shop is open, ShowStore draws ShowCargoPanel in place
 * of the buyback strip, and asks AskHowMuchToLoad when _shopBuy holds a trade good. That question
 * keeps its count in _shopBuy, so a redraw brings it back as it stood. Purchases and sales alike
 * end in AfterCargoDeal, which tells the outcome and refreshes the transport window too.
 */
namespace Client;

// Merchants of specialties: what the animal carries, what it brings here, and how much more to load.
sealed partial class NpcWindow
{
    /// <summary>
    /// Serves the right click on a good, the "+40" button and the count first offered in the
    /// question. The question limits it to the room left, while the right click passes it on as it
    /// is.
    /// </summary>
    const int QuickLoad = 40;

    /// <summary>
    /// Depends on the window's present mode, so OpenNpcStoreMode reads it only after OpenNpcWindow
    /// has run.
    /// </summary>
    public bool IsSpecialtyShopOpen =>
        IsStore && Person is { } npc && new NpcKind(npc).SellsSpecialties;
    /// <summary>
    /// Goes both to the worth shown in the cargo panel and to the sale itself, so that the two are
    /// reckoned on the same terms.
    /// </summary>
    public bool IsThiefSpecialtyNpcActive => Person is { } npc && new NpcKind(npc).FencesLoot;

    public static bool IsTradeGood(QelGameItemDef item) => item.code.Begins("ITEM_ETC_TRADE_");

    /// <summary>Opens the store of the city's merchant. Outside the walls the hero walks there first, and the answer is false.</summary>
    public bool OpenCurrentCitySpecialtyShop()
    {
        // False does not mean that no shop will open: it is also the answer when the walk has
        // begun and Open is still to come.
        if (World.CurrentCity is not { } city) return false;
        // Takes the first spawn of this city whose code ends in "_SPECIAL", in upper or lower
        // case.
        if (Array.Find(QelWorldDatabase.Instance.NpcSpawns,
            npc => npc.cityId == city.id && npc.code.EndsWith("_SPECIAL", StringComparison.OrdinalIgnoreCase)) is not { } merchant)
        {
            Tell($"Thành {city.name} không có Thương nhân đặc sản.");
            return false;
        }
        var player = World.PlayerCtrl;
        // If no place can be made of the merchant's position, the walk is left out and the shop
        // opens from where the hero stands.
        if (!World.IsInSafeZoneNow && QelWorldDatabase.Position(merchant.pos) is { } place)
        {
            if (!player.CanSetOut) return false;
            // Open is handed over, not called, so the shop waits for the approach while the
            // message below is told at once.
            player.ApproachTarget(place, 28, Open);
            Tell($"Đang tự di chuyển tới {merchant.name} ({city.name})...");
            return false;
        }
        player.CancelMovement();   // whoever ran on would leave the shop
        Open();
        return true;

        void Open()
        {
            // Meet comes before the look at Talk.Shop, which should be this merchant's. One
            // without shop tabs gets the dialogue instead.
            _owner.Talk.Meet(merchant);
            if (_owner.Talk.Shop is { tabs.Length: > 0 }) OpenNpcStoreMode(0);
            else _owner.OpenNpcDialogue(merchant);
        }
    }

    void ShowCargoPanel(QelNpcSpawnDef npc, QelSavedCharacter ch)
    {
        int units = QelJobTradeSystem.GetTotalCargoUnits(ch), stars = QelJobTradeSystem.GetTradeStarRating(units);
        // Without a known transport item the panel is still drawn, with a red warning where the
        // animal's name would be.
        string animal = QelWorldDatabase.Instance.GetItem(ch.activeTransportItemId) is { } item ? $"<color=#7cff98>{item.name}</color>"
            : "<color=#ff8870>Chưa triệu hồi Thú thồ hàng!</color>";
        var panel = Box(Content, "SpecCargoSummary", new(18.9f, -337.5f), new(305.1f, 56.7f), new(0.04f, 0.046f, 0.058f, 0.96f));
        AddGoldBorder(panel, new(0.6f, 0.5f, 0.26f, 0.85f));
        Words(panel, "T", new(8, -3), new(289.1f, 50.7f),
            $"Thú thồ: {animal}\nKhoang hàng: <color=#ffe46b><b>{units:N0}/{QelJobTradeSystem.GetTransportCargoCapacity(ch):N0}</b></color> "
            + $"({QelJobTradeSystem.FormatStars(stars)})  •  Bán tại đây: "
            + $"<color=#88ff99><b>{World.JobTrade.WorthOfCargo(ch, IsThiefSpecialtyNpcActive).Gold:N0} Vàng</b></color>", Color.White, 9);
        MakeTz4ComButton(Content, "BtnStoreTalk", new(10.8f, -402.3f), new(97.2f, 32.4f), "Đối thoại", () => _owner.OpenNpcDialogue(npc), 10);
        MakeTz4ComButton(Content, "BtnOpenTransportCargo", new(113.4f, -402.3f), new(108, 32.4f), "Khoang Thú Thồ",
            MenuFeatures.Transport.OpenTransportBesideSpecialtyShop, 10);
        MakeTz4ComButton(Content, "BtnSpecialtySellAll", new(226.8f, -402.3f), new(99.9f, 32.4f), "Bán tất cả", () =>
        {
            // The result and both figures are dropped, since the message alone tells the player
            // how it went, whether or not anything was sold.
            World.JobTrade.TrySellAllCargo(IsThiefSpecialtyNpcActive, out _, out _, out string message);
            AfterCargoDeal(message);
        }, 10);
    }

    /// <summary>
    /// Runs after refused deals as well, and an empty message is simply not told.
    /// </summary>
    void AfterCargoDeal(string message)
    {
        if (message.Length > 0) Tell(message);
        MenuFeatures.RefreshWindow("pet_transport");
        AfterDeal();
    }

    /// <summary>One at least, for whom the merchant then says that there is none.</summary>
    static int RoomFor(QelSavedCharacter ch) =>
        Math.Max(1, QelJobTradeSystem.GetTransportCargoCapacity(ch) - QelJobTradeSystem.GetTotalCargoUnits(ch));

    /// <summary>
    /// The count is not limited here, so TryBuyTradeGood has the last word. _shopBuy is cleared
    /// before AfterCargoDeal, or the next drawing of the store would ask again; after a refusal it
    /// stays, and the question with it.
    /// </summary>
    bool BuyTradeGood(QelGameItemDef item, int count)
    {
        bool isBought = World.JobTrade.TryBuyTradeGood(item.id, count, out string message);
        if (isBought) _shopBuy = null;
        AfterCargoDeal(message);
        return isBought;
    }

    /// <summary>How much to load, with what it would bring in the next city.</summary>
    void AskHowMuchToLoad((Offer Offer, int Count) buy, QelSavedCharacter ch)
    {
        // An Offer has already fallen back from the shop's price to the item's own, so UsualPrice
        // counts only when neither is above zero.
        var (item, price) = (buy.Offer.Item, buy.Offer.Price > 0 ? buy.Offer.Price : QelJobTradeSystem.UsualPrice);
        // Here room is the whole capacity, shown in the grade row, and most is what still fits.
        // With 30 of 100 loaded most is 70; with 100 of 100 it is 1, and ObstacleToBuying has to
        // refuse.
        int loaded = QelJobTradeSystem.GetTotalCargoUnits(ch), room = QelJobTradeSystem.GetTransportCargoCapacity(ch),
            most = RoomFor(ch), count = 0;
        Color gold = new(1, 0.9f, 0.5f), refused = new(1, 0.42f, 0.38f);
        // Outside any city the route is reckoned as if it began in Jangan.
        int here = World.CurrentCity?.id ?? Towns.Jangan, next = QelJobTradeSystem.NextTown(here);
        var box = Question("GDR_SPECIALTY_DEAL", new(316, 294), "interface/messagebox/msgbox_window", "Mua Đặc Sản Thương Đoàn");
        ShowGoods(box, "IconSlot", new(18, -38), 38, 4, item);
        Words(box, "GDR_SPECIALTY_DEAL_ITEM_NAME", new(64, -38), new(236, 38),
            $"{item.name}\n<color=#ffe46b>Đơn giá: {price:N0} Vàng / kiện</color>", Color.White, 11, bold: true);
        Label("GDR_SPECIALTY_DEAL_STA_COUNT", -86, "Số lượng");
        var input = MakeInput(box, "GDR_SPECIALTY_DEAL_COUNT_EDIT", new(122, -86), new(76, 22), "", "", "interface/mall/mall_blackbox01.png", 4);
        var (cost, profit, sale, grade) = (Row("BUY", -118, "Tổng mua", gold), Row("PROF", -148, "Lợi nhuận", new(0.55f, 1, 0.65f)),
            Row("SELL", -178, "Tổng bán", new(0.75f, 0.92f, 1)), Row("GRADE", -208, "Quy mô giao thương", new(1, 0.86f, 0.42f)));
        var notice = Words(box, "Notice", new(18, -231), new(278, 20), "", Color.White, 10, TextAlign.MiddleRight);
        notice.BestFit = (7, 10);
        // The rows and the notice must exist by now, because SyncDealLive writes into them.
        FollowAmount(input, most, SyncDealLive);
        // The count is read at the click, so presses add up: 40, 80, 120, until most stops them.
        MakeTz4Btn(box, "BtnQ40", new(202, -86), new(44, 22), "+40", () => Load(count + QuickLoad), fontSize: 9);
        MakeTz4Btn(box, "BtnQMax", new(249, -86), new(48, 22), "Đầy xe", () => Load(most), fontSize: 9);
        DealOnEnter(input, MakeTz4ComButton(box, "GDR_SPECIALTY_DEAL_BTN_OK", new(54, -252), new(96, 26), "Xác nhận",
            () => BuyTradeGood(item, count), 10));
        MakeTz4ComButton(box, "GDR_SPECIALTY_DEAL_BTN_CANCEL", new(166, -252), new(96, 26), "Hủy bỏ", () => DropQuestion(), 10);
        SyncDealLive(buy.Count, rewrite: true);
        TypeHere(input);

        void Load(int wanted)
        {
            SyncDealLive(wanted, rewrite: true);
            if (!Input.WasEnterPressed) TypeHere(input);   // the next Enter would buy
        }

        // The one place where the count changes; rewrite also puts the limited number back into
        // the input. As most is at least 1, the clamp has a valid range.
        void SyncDealLive(int wanted, bool rewrite)
        {
            count = Math.Clamp(wanted, 1, most);
            // Keeps the count outside this method, so a rebuilt window asks again with the same
            // amount.
            _shopBuy = (buy.Offer, count);
            if (rewrite) input.SetSilently($"{count}");
            // The stars are those of the load after buying, so a larger count can change the
            // multiplier as well as the sum.
            int stars = QelJobTradeSystem.GetTradeStarRating(loaded + count);
            // Widened before multiplying: 2,000 pieces at 2,000,000 make 4,000,000,000, more than
            // an int holds.
            long paid = (long)count * price;
            // With a multiplier of 1.5, 40 pieces at 1,000 cost 40,000 and sell for 60,000, a
            // profit of 20,000. A trader level below 1 counts as 1.
            long sold = (long)MathF.Round(QelJobTradeSystem.GetRouteProfitMultiplier(here, next, stars, Math.Max(1, ch.traderLevel),
                isStolen: false) * paid);
            (cost.Text, sale.Text, profit.Text) = ($"{paid:N0} Vàng", $"{sold:N0} Vàng", $"+{Math.Max(0, sold - paid):N0} Vàng");
            // An empty obstacle means that the purchase may go ahead, and the notice then names
            // the next town and the gold in hand.
            string obstacle = World.JobTrade.ObstacleToBuying(ch, item, count);
            (notice.Text, notice.Color) = obstacle.Length > 0 ? (obstacle, refused)
                : ($"{QelJobTradeSystem.GetCityShortName(next)}  •  Vàng: {ch.gold:N0}", gold);
            cost.Color = paid > ch.gold ? refused : gold;
            grade.Text = $"{QelJobTradeSystem.FormatStars(stars)} ({loaded + count:N0}/{room:N0})";
        }

        void Label(string name, float y, string words) =>
            Words(box, name, new(18, y), new(96, 22), words, new(0.92f, 0.9f, 0.8f), 10, TextAlign.MiddleRight);

        // Returns the text of the value, left empty here for SyncDealLive to fill.
        TextBlock Row(string id, float y, string words, Color color)
        {
            Label("L_" + id, y, words);
            var value = UiNode.TopLeftUp(box, "B_" + id, 122, y, 174, 22);
            Dress(value, new(0.03f, 0.035f, 0.045f, 0.96f), "interface/mall/mall_blackbox01.png");
            return Words(value, "V", new(6, 0), new(162, 22), "", color, 10, TextAlign.MiddleRight, bold: true);
        }
    }
}
