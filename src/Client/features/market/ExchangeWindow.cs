namespace Client;

/// <summary>What the lower part of the exchange shows.</summary>
enum ExchangePage { Log, Items, Gold }

/// <summary>The exchange between two players. So far nobody sits on the other side: what is offered never leaves the bag.</summary>
sealed class ExchangeWindow : FeatureWindow
{
    readonly ExchangeTable _table = new();
    ExchangePage _tradePanelMode;

    public void RefreshTrade()
    {
        if (CharData is not { } ch) return;
        Clear(Content);
        _table.Tidy(ch);
        DrawExchangeSubframe("OtherSub", 2, QelLocalization.TranslateUiText("Đối phương"), null);
        DrawExchangeSubframe("MySub", 148, ch.characterName, ch);
        var box = Box(Content, "ExchMsgBox", new(3, -296), new(346, 128), new(0.05f, 0.055f, 0.068f, 0.96f));
        Stone(box, "Tile", 0, Color.White, UiSp(Common + "bg_tile/com_bg_tile_e.png"));
        AddFrame(box, 7, "interface/frame/frame_msg");
        if (_tradePanelMode == ExchangePage.Items) DrawOfferPicker(box, ch);
        else if (_tradePanelMode == ExchangePage.Gold) DrawOfferGold(box, ch);
        else DrawExchangeLog(box);
        MakeTz4Btn(Content, "BtnExConfirm", new(86, -434), new(82, 24), _table.IsLocked ? "Chấp nhận" : "Xác nhận", ConfirmOffer, fontSize: 10);
        MakeTz4Btn(Content, "BtnExCancel", new(184, -434), new(82, 24), "Hủy bỏ", () =>
        {
            _table.Clear();
            _tradePanelMode = ExchangePage.Log;
            SetOpen("trade", false);
            Tell("Đã hủy giao dịch.");
        }, fontSize: 10);
    }

    /// <summary>While the offer is locked nothing changes it.</summary>
    void ShowExchange(ExchangePage page)
    {
        if (!_table.IsLocked) _tradePanelMode = page;
        RefreshTrade();
    }

    /// <param name="name">Of the half.</param>
    /// <param name="y">How far down.</param>
    /// <param name="title">Whose half.</param>
    /// <param name="ch">The player; null for the other side.</param>
    void DrawExchangeSubframe(string name, float y, string title, QelSavedCharacter? ch)
    {
        bool isSelf = ch != null;
        var half = Box(Content, name, new(3, -y), new(346, 142), new(0.055f, 0.06f, 0.072f, 0.98f));
        Stone(UiNode.TopLeftUp(half, "Ground", 12, -24, 226, 108), "Tile", 0, Color.White);
        AddFrame(half, 7, "interface/frame/sframe_wnd");
        Typed(Words(half, "Hdr", new(14, -5), new(220, 18), "", isSelf ? new(1, 0.94f, 0.68f) : new(0.82f, 0.88f, 0.94f), bold: true), title);
        Words(half, "StTag", new(240, -5), new(96, 18), !isSelf ? "Đang chờ" : _table.IsLocked ? "Đã khóa ✓" : "Chưa khóa",
            isSelf && _table.IsLocked ? new(0.58f, 1, 0.68f) : new(0.76f, 0.78f, 0.82f),
            9, TextAlign.MiddleCentre);
        var lattice = Box(half, "LatOut", new(10, -25), new(224, 80), new(0.03f, 0.032f, 0.04f, 0.96f));
        QelWorldWindowsUI.AddLatticeOutline(lattice);
        for (int i = 0; i < ExchangeTable.Slots; i++)
        {
            string piece = $"{(i % 2 == 0 ? "left" : "right")}_{(i < 6 ? "up" : "down")}";
            var cell = Pic(lattice, "Slot_" + i, new(4 + 36 * (i % 6), -4 - 36 * (i / 6)), new(36, 36),
                $"{Common}lattice_window/com_lattice_{piece}.png", new(0.06f, 0.065f, 0.075f, 0.96f));
            if (isSelf) FillOfferSlot(cell, ch!, i);
        }
        DrawTrader(half, ch);
        Pic(half, "HLine", new(10, -108), new(224, 4), "interface/exchange/exc_sub_window_line.png", takesHits: false);
        var purse = Pic(half, "MoneyBtn", new(28, -114), new(20, 20),
            Common + (isSelf && !_table.IsLocked ? "com_moneybutton.png" : "com_moneybutton_disable.png"));
        if (isSelf)
        {
            Press(purse, () => ShowExchange(_tradePanelMode == ExchangePage.Gold ? ExchangePage.Log : ExchangePage.Gold));
            Hint(purse, () => "Nhập số Vàng giao dịch", () => "Nhấn để nhập số Vàng muốn trao đổi.");
        }
        var gold = Pic(half, "GoldBox", new(56, -114), new(108, 20), "interface/exchange/exc_box.png", takesHits: false);
        Words(gold, "GoldVal", new(4, 0), new(98, 20), isSelf ? $"{_table.Gold:N0}" : "0", new(1, 0.9f, 0.46f), 10, TextAlign.MiddleRight);
        Words(half, "GoldLbl", new(170, -116), new(50, 16), "Vàng", Soft);
    }

    void DrawTrader(UiNode half, QelSavedCharacter? ch)
    {
        Pic(half, "VLine", new(236, -20), new(8, 114), "interface/exchange/ch_line.png", takesHits: false);
        var box = Framed(half, "VisualBox", new(246, -26), new(92, 106));
        if (ch == null)
        {
            Icon(box, "OtherIcon", new(26, -18), new(40, 40), UiSp("icon/action/icon_cha_exchange.png"));
            Words(box, "WaitT", new(4, -66), new(84, 34), "Chưa có\nđối tác", Dim, 9, TextAlign.MiddleCentre);
            return;
        }
        Icon(box, "SelfPort", new(18, -12), new(56, 56), GetCharacterPortraitSprite(ch));
        Words(box, "SelfLv", new(4, -76), new(84, 24), $"Cấp {ch.level}\n{Races.NameOf(ch.race)}", Soft, 9, TextAlign.MiddleCentre);
    }

    void FillOfferSlot(UiNode cell, QelSavedCharacter ch, int i)
    {
        if (i >= _table.Things.Count)
        {
            Press(cell, () => ShowExchange(ExchangePage.Items));
            return;
        }
        var entry = _table.Things[i];
        if (ItemOf(entry) is not { } item) return;
        ShowEntry(cell, ch, entry, item, () => ToggleOffered(entry),
            "\n<color=#ff9888>Nhấp chuột phải để rút vật phẩm khỏi bàn giao dịch.</color>");
    }

    void ToggleOffered(QelInvItemEntry entry)
    {
        if (_table.Toggle(entry) is { Length: > 0 } why) Tell(why);
        RefreshWindow("trade");
    }

    void DrawExchangeLog(UiNode box)
    {
        Words(box, "ExLog", new(10, -8), new(326, 82), string.Join('\n', _table.Log.TakeLast(4).Select(line => "• " + line)), new(0.86f, 0.9f, 0.94f),
            9, TextAlign.UpperLeft);
        MakeTz4Btn(box, "BtnPickBag", new(12, -96), new(104, 22), "Thêm vật phẩm", () => ShowExchange(ExchangePage.Items), fontSize: 9);
        MakeTz4Btn(box, "BtnPutGold", new(122, -96), new(96, 22), "Nhập Vàng", () => ShowExchange(ExchangePage.Gold), fontSize: 9);
        MakeTz4Btn(box, "BtnOpenStl", new(224, -96), new(110, 22), "Mở Gian hàng", () => SetOpen("stall", true), fontSize: 9);
    }

    void DrawOfferPicker(UiNode box, QelSavedCharacter ch)
    {
        Words(box, "PickHdr", new(10, -6), new(240, 16), $"<b>Chọn vật phẩm đặt lên ({_table.Things.Count}/{ExchangeTable.Slots}):</b>", PaleGold, 9);
        MakeTz4Btn(box, "BtnPickDone", new(276, -4), new(60, 19), "Đóng", () => ShowExchange(ExchangePage.Log), fontSize: 9);
        _owner.CreateSharedScrollList(box, new(8, -26), new(330, 94), out var list, addScrollbar: true);
        foreach (var entry in ch.inventory)
        {
            if (ItemOf(entry) is not { } item) continue;
            bool isIn = _table.Things.Contains(entry);
            _owner.CreateSharedRowAction(list, QelWorldWindowsUI.IconOf(item), ItemTitles.Many(item.name, entry.count),
                isIn ? "<color=#88ff99>Đang đặt trên bàn giao dịch</color>" : "Nhấn để đưa lên bàn giao dịch", isIn ? "Rút lại" : "Đặt lên",
                () => ToggleOffered(entry), compactWidth: true, isIn);
        }
    }

    void DrawOfferGold(UiNode box, QelSavedCharacter ch)
    {
        Words(box, "GoldHdr", new(12, -10), new(322, 18), $"Nhập số Vàng giao dịch (Hiện có: {ch.gold:N0} Vàng):", PaleGold);
        var input = MakeInput(box, "ExGoldInp", new(12, -34), new(226, 24), "Nhập số Vàng...", $"{_table.Gold}", limit: 15);
        input.IsWholeNumber = true;
        MakeTz4Btn(box, "BtnSetGold", new(246, -34), new(86, 24), "Đặt Vàng", () =>
        {
            string why = long.TryParse(Trimmed(input), out long gold) ? _table.Offer(gold, ch) : "";
            if (why.Length > 0) Tell(why);
            else ShowExchange(ExchangePage.Log);
        }, fontSize: 10).PressOnEnter(input);
        TypeHere(input);
        Quick("BtnG10k", 12, 78, $"+{10_000:N0}", () => Math.Min(ch.gold, _table.Gold + 10_000));
        Quick("BtnG100k", 96, 78, $"+{100_000:N0}", () => Math.Min(ch.gold, _table.Gold + 100_000));
        Quick("BtnGZero", 180, 68, "Đặt lại 0", () => 0);
        MakeTz4Btn(box, "BtnGBack", new(254, -68), new(78, 22), "Quay lại", () => ShowExchange(ExchangePage.Log), fontSize: 9);

        void Quick(string name, float x, float width, string label, Func<long> gold) =>
            MakeTz4Btn(box, name, new(x, -68), new(width, 22), label, () =>
        {
            _table.Put(gold());
            RefreshTrade();
        }, fontSize: 9);
    }

    void ConfirmOffer()
    {
        if (_table.IsLocked)
        {
            Tell("Chưa có người chơi đối tác trực tuyến — "
                + $"hãy dùng Gian hàng cá nhân hoặc Tìm gian hàng ({QelKeybindStore.LabelOf("stallnet")}) để giao dịch!");
            return;
        }
        _table.Lock();
        _tradePanelMode = ExchangePage.Log;
        Tell("Đã khóa vật phẩm giao dịch! Đang chờ đối phương xác nhận.");
        RefreshTrade();
    }
}
