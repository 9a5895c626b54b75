namespace Client;

// The cards of the mall, two in a row, and the question before something is bought.
sealed partial class MallWindow
{
    void DrawMallCards()
    {
        var panel = Pic(Content, "MallBackWnd", new(144, -32), new(444, 496), MallArt + "mall_back_wnd.png", new(0.055f, 0.06f, 0.072f, 0.96f));
        var listed = new List<(QelItemMallEntryDef Entry, QelGameItemDef Item)>();
        foreach (var entry in QelWorldDatabase.Instance.ItemMallEntries)
            if (QelWorldDatabase.Instance.GetItem(entry.itemId) is { } item && _mallSearch.Finds(entry, item)) listed.Add((entry, item));
        string heading = Array.Find(MallTabs, tab => tab.Key == _mallSearch.Tab).Heading ?? "Cửa hàng Lam Vũ",
            gender = _mallSearch.Gender switch { 0 => " • Nam", 1 => " • Nữ", _ => "" };
        Words(panel, "CatSummary", new(10, -4), new(416, 16),
            $"<b>{heading}{gender}</b>  <color=#8899aa>({listed.Count} vật phẩm)</color>", PaleGold, 9);

        var view = _owner.CreateSharedScrollList(panel, new(6, -22), new(432, 466), out var list, addScrollbar: true);
        view.Need<Image>().Color = new(0, 0, 0, 0.001f);
        (list.Need<Column>().Spacing, list.Need<Column>().Padding) = (3, new(2, 2, 2, 4));
        for (int i = 0; i < listed.Count; i += 2)
        {
            var pair = new UiNode("MallPair_" + i, list);
            pair.Add<LayoutHints>().PreferredSize = new(-1, 84);
            DrawCard(pair, 0, listed[i].Entry, listed[i].Item);
            if (i + 1 < listed.Count) DrawCard(pair, 205, listed[i + 1].Entry, listed[i + 1].Item);
        }
        if (listed.Count > 0) return;
        var empty = Words(list, "Emp", default, new(390, 48), "Không tìm thấy vật phẩm phù hợp trong Cửa hàng.", Soft, 11, TextAlign.MiddleCentre);
        empty.Node.Add<LayoutHints>().PreferredSize = new(-1, 52);
    }

    void DrawCard(UiNode pair, float x, QelItemMallEntryDef entry, QelGameItemDef item)
    {
        bool isActive = IsMallItemActiveInTryOn(item), isWorn = MallGoods.IsWorn(item);
        var card = Pic(pair, "Card_" + item.id, new(x, 0), new(202, 84), MallArt + (isActive ? "mall_item_wnd_focus.png" : "mall_item_wnd.png"),
            isActive ? new(0.16f, 0.2f, 0.14f, 0.96f) : new(0.1f, 0.1f, 0.12f, 0.96f));
        if (isActive) AddGoldBorder(card, new(1, 0.88f, 0.34f, 0.98f));
        Icon(card, "IcSlot", new(9, -9), new(42, 42), QelWorldWindowsUI.IconOf(item));
        if (MallGoods.GetMallBadgeSpec(item) is { } badge)
        {
            Icon(card, "Bdg", new(9, -59), new(13, 13), UiSp(badge.Icon));
            Words(card, "BdgLbl", new(24, -58), new(30, 15), badge.Label, badge.Color, 8, bold: true);
        }
        Words(card, "Nm", new(60, -5), new(136, 28), ItemTitles.Many(item.name, entry.count), new(1, 0.95f, 0.72f), 9, TextAlign.UpperLeft,
            bold: true).BestFit = (7, 9);
        var coin = Icon(card, "Orim", new(60, -36), new(14, 14), UiSp(MallArt + "mall_orim_icon.png"));
        Words(card, "Pr", new(coin ? 77 : 60, -35), new(118, 16), $"{entry.orimPrice:N0} Orim", new(0.48f, 0.92f, 1), 10, bold: true);
        MakeTz4Btn(card, "BtnTry", new(60, -56), new(65, 20), isWorn ? isActive ? "Đang thử" : "Thử" : isActive ? "Đang xem" : "Chi tiết", () =>
        {
            ToggleMallTryOnItem(item);
            RefreshWindow("mall");
        }, isActive ? new(0.76f, 1, 0.84f) : new(0.86f, 0.92f, 1), 9, MallArt + "mall_button.png");
        MakeTz4Btn(card, "BtnBuy", new(129, -56), new(67, 20), "Mua", () =>
        {
            if (!World.IsMallOpen()) return;   // it has said why
            (_mallTryOn.ItemId, _mallConfirmBuyEntry) = (item.id, entry);
            RefreshWindow("mall");
        }, new(1, 0.92f, 0.62f), 9, MallArt + "mall_button.png");
        Hint(card, () => $"{ItemTitles.Many(item.name, entry.count)} ({entry.orimPrice:N0} Orim)", () =>
            $"<color=#99ccff>Loại: {MallGoods.KindOf(item)}"
            + $"{MallGoods.GenderOf(item) switch { 0 => " • Giới tính: Nam", 1 => " • Giới tính: Nữ", _ => "" }}</color>\n"
            + AboutGoods(item) + "\n<color=#ffd87a>Nhấn Thử/Chi tiết để xem mẫu 3D • Nhấn Mua để sở hữu</color>");
    }

    static string AboutGoods(QelGameItemDef item)
    {
        string bonus = MallGoods.GetMallItemBonusSummary(item);
        return $"<color=#88ff99>{bonus}</color>" + (item.desc.Length > 0 && item.desc != bonus ? "\n\n" + item.desc : "");
    }

    void DrawPurchase(QelSavedCharacter ch, QelItemMallEntryDef entry, QelGameItemDef item)
    {
        bool canPay = ch.orimBalance >= entry.orimPrice;
        string bonus = MallGoods.GetMallItemBonusSummary(item);
        string misfit = MallGoods.GenderOf(item) is { } gender && gender != ch.gender
            ? $"\n<color=#ff7777>{(gender == 0 ? "Chỉ dành cho Nam" : "Chỉ dành cho Nữ")}</color>"
            : ch.level < item.reqLevel ? $"\n<color=#ff7777>Yêu cầu cấp độ: {item.reqLevel}</color>" : "";
        var dialog = Dialog(Content, "MallConfirmDim", "MallConfirmBox", new(360, 232), new(0.82f, 0.68f, 0.3f, 0.96f), darkness: 0.62f);
        AddInnerFrame(dialog);
        Words(dialog, "MHdr", new(12, -10), new(336, 20), "Xác nhận mua vật phẩm (Item Mall)", PaleGold, 11, TextAlign.MiddleCentre, bold: true);
        Icon(Framed(dialog, "MIc", new(16, -38), new(46, 46)), "Ic", new(3, -3), new(40, 40), QelWorldWindowsUI.IconOf(item));
        Words(dialog, "MNm", new(72, -36), new(272, 52),
            $"<color=#ffd866><b>{ItemTitles.Many(item.name, entry.count)}</b></color>\n<color=#99e8a8>{bonus}</color>{misfit}",
            Color.White, 10, TextAlign.UpperLeft).BestFit = (8, 10);
        Words(dialog, "MDesc", new(16, -90), new(328, 38), item.desc.Length > 0 ? item.desc : bonus, Soft, 9, TextAlign.UpperLeft).BestFit = (8, 9);
        var sum = Framed(dialog, "MCalc", new(16, -132), new(328, 48));
        Words(sum, "CT", new(8, 0), new(312, 48), canPay
            ? $"Giá mua: <color=#66e6ff><b>{entry.orimPrice:N0} Orim</b></color>\n"
                + $"Số dư sau mua: <color=#88ff99><b>{ch.orimBalance - entry.orimPrice:N0} Orim</b></color>  (Hiện có: {ch.orimBalance:N0})"
            : $"Giá mua: <color=#ff6666><b>{entry.orimPrice:N0} Orim</b></color>\n<color=#ff7777>Không đủ Orim! "
                + $"(Hiện có: {ch.orimBalance:N0} Orim)</color>", Color.White, 10);
        MakeTz4Btn(dialog, "BtnConfirmOk", new(54, -190), new(120, 26), "Xác nhận mua", () =>
        {
            if (!World.TryBuyItemMall(entry)) return;   // it has said why
            _mallConfirmBuyEntry = null;
            _owner.RefreshOpenWindows();
        }, fontSize: 10).IsInteractive = canPay;
        MakeTz4Btn(dialog, "BtnConfirmCancel", new(186, -190), new(120, 26), "Hủy bỏ", () =>
        {
            _mallConfirmBuyEntry = null;
            RefreshWindow("mall");
        }, fontSize: 10);
    }
}
