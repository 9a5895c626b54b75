/*
 * Draws a shop and carries out its purchases, its buyback and the way to repairs. OpenNpcStoreMode
 * picks a group of tabs, and ShowStore then narrows the shop down from group to tab to page,
 * limiting each remembered number to what exists. Clicks either buy at once or put an offer into
 * _shopBuy and rebuild, whereupon ShowStore asks for the amount. Specialty merchants use the same
 * goods lattice, with a cargo panel below it instead of buyback and repair.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

// A shop: its goods by tabs and pages, and what it would give back.
sealed partial class NpcWindow
{
    /// <summary>
    /// These outlive a redraw and may not fit the shop now open, so TabsOf, ShowStore and ShowGoods
    /// clamp them before use.
    /// </summary>
    int _activeShopGroupIdx, _activeShopTab, _activeShopPage;

    /// <summary>Shops in one: each is a line of its own in the talk.</summary>
    internal static List<(string Name, string Label)> CollectShopGroups(QelShopDef? shop)
    {
        // Groups keep the order in which their tabs first appear, and the first tab of each gives
        // the label. No shop gives an empty list.
        var groups = new List<(string Name, string Label)>();
        foreach (var tab in shop?.tabs ?? [])
        {
            string name = GroupOf(tab);
            if (!groups.Exists(group => group.Name == name))
                groups.Add((name, tab.groupMenuLabel.Length > 0 ? tab.groupMenuLabel : $"Mua / Bán ({name})"));
        }
        return groups;
    }

    /// <summary>
    /// Tabs without a group name fall together into one group. CollectShopGroups and TabsOf must
    /// both name groups through this, or the filter would miss those tabs.
    /// </summary>
    static string GroupOf(QelShopTabDef tab) => tab.groupName.Length > 0 ? tab.groupName : "Cửa hàng";

    public void OpenNpcStoreMode(int groupIdx)
    {
        if (Person == null) return;
        Forget();
        // Only the lower bound is applied here; the upper one needs the shop's groups and waits
        // for TabsOf.
        _activeShopGroupIdx = Math.Max(0, groupIdx);
        OpenNpcWindow(NpcWinMode.Store);
        // Beside it: what takes the goods, or what to sell.
        if (IsSpecialtyShopOpen) MenuFeatures.Transport.OpenTransportBesideSpecialtyShop();
        else if (IsOpen) OpenInventoryBesideNpc();
    }

    /// <summary>Those of the chosen shop.</summary>
    QelShopTabDef[] TabsOf(QelShopDef shop)
    {
        // The shop needs at least one tab: with no groups the upper bound would be -1, and
        // Math.Clamp throws when it lies below the lower.
        var groups = CollectShopGroups(shop);
        _activeShopGroupIdx = Math.Clamp(_activeShopGroupIdx, 0, groups.Count - 1);
        return Array.FindAll(shop.tabs, tab => GroupOf(tab) == groups[_activeShopGroupIdx].Name);
    }

    void ShowStore(QelNpcSpawnDef npc, QelShopDef shop, QelSavedCharacter ch)
    {
        // Not empty, since the chosen group was named by at least one of these tabs; tabs[0] below
        // relies on that.
        var tabs = TabsOf(shop);
        Title.Text = $"{npc.name} — {GroupOf(tabs[0])}";
        _activeShopTab = Math.Clamp(_activeShopTab, 0, tabs.Length - 1);

        AddEdgeFrame(Plate("GDR_STORE_FRAME", new(12.15f, -35.1f), new(318.6f, 295.65f), "com_bg_tile_d.png"), InnerFrame, 12);
        // Tabs share 310.5 less the gaps of 2.7, up to 102.6 each. Two would get 153.9 and are
        // held to 102.6, three get 101.7, four 75.6.
        float width = MathF.Min(102.6f, (310.5f - 2.7f * (tabs.Length - 1)) / tabs.Length);
        for (int i = 0; i < tabs.Length; i++)
        {
            var (index, tab) = (i, tabs[i]);
            // Another tab starts at its first page and drops the purchase being asked about, which
            // belonged to the old one.
            var button = PageTab("StoreTab_" + i, new(16.2f + i * (width + 2.7f), -5.4f), new(width, 32.4f), tab.tabName, i == _activeShopTab,
                () => (_activeShopTab, _activeShopPage, _shopBuy) = (index, 0, null));
            button.Node.Add<QelHudSimpleTooltip>().Configure(_hud, () => tab.tabName, () => $"Gian hàng {tab.tabName} ({tab.goods.Length} vật phẩm)");
        }
        ShowGoods(tabs[_activeShopTab], ch);
        Plate("GDR_STORE_DETAIL_BGTILE", new(12.15f, -332.1f), new(318.6f, 67.5f), "com_bg_tile_a.png");
        if (IsSpecialtyShopOpen) ShowCargoPanel(npc, ch);
        else
        {
            ShowBuyback(ch);
            StoreButtons(npc);
        }
        // The question is made anew from _shopBuy at each drawing, so clearing that field is what
        // closes it for good.
        if (_shopBuy is { } buy)
        {
            if (IsTradeGood(buy.Offer.Item)) AskHowMuchToLoad(buy, ch);
            else AskHowMany(buy, ch);
        }
        if (_shopRepairPickerOpen) AskWhatToRepair(ch);
    }

    void ShowGoods(QelShopTabDef tab, QelSavedCharacter ch)
    {
        int last = 0;
        var goods = tab.goods;
        // The highest slot, not the number of goods, decides the pages, because slots may have
        // gaps. A highest slot equal to CellsPerPage already needs a second page; an empty tab
        // still has one.
        for (int i = 0; i < goods.Length; i++) last = Math.Max(last, SlotOf(goods[i], i));
        int pages = last / CellsPerPage + 1;
        _activeShopPage = Math.Clamp(_activeShopPage, 0, pages - 1);
        var shown = new QelShopGoodsEntry?[CellsPerPage];
        for (int i = 0; i < goods.Length; i++)
        {
            int slot = SlotOf(goods[i], i);
            // Where two goods claim one slot, the first in the list keeps it.
            if (slot / CellsPerPage == _activeShopPage) shown[slot % CellsPerPage] ??= goods[i];
        }
        LatticeFrame("GDR_STORE_STRETCH");
        for (int i = 0; i < CellsPerPage; i++)
        {
            var cell = LatticeCell("GDR_STORE_SLOT_" + i, i);
            // A good whose item is unknown leaves a gap, and the others keep their places.
            if (shown[i] is { } offer && QelWorldDatabase.Instance.GetItem(offer.itemId) is { } item) ShowOffer(cell, new(item, offer), ch);
        }
        Plate("GDR_STORAGE_BGTILE", new(33.75f, -294.3f), new(275.4f, 24.3f), "com_bg_tile_c.png");
        BuildTz4SpinControl(Content, new(137.7f, -297), Native, _activeShopPage, pages, page =>
        {
            _activeShopPage = page;
            Rebuild();
        });

        // A negative slotIndex means that the good has no place of its own and takes its position
        // in the list.
        static int SlotOf(QelShopGoodsEntry offer, int index) => offer.slotIndex >= 0 ? offer.slotIndex : index;
    }

    /// <summary>A thing with its price.</summary>
    readonly record struct Offer(QelGameItemDef Item, int Price, int Device)
    {
        /// <summary>
        /// A shop price of zero or less gives way to the item's own, and a paymentDevice below 1
        /// becomes 1.
        /// </summary>
        public Offer(QelGameItemDef item, QelShopGoodsEntry goods) : this(item, goods.price > 0 ? goods.price : item.price,
            Math.Max(1, goods.paymentDevice)) { }

        public string Currency => QelWorldManager.GetCurrencyNameVi(Device);
        /// <summary>
        /// Stays within 1 to 250 even if maxStack is 0, so an amount can always be asked for.
        /// </summary>
        public int Most => Math.Clamp(Item.maxStack, 1, 250);

        public string NameOf(int count) => ItemTitles.Many(Item.name, count);

        /// <summary>As many as one usually takes.</summary>
        public int Usual => Item.slot == "consumable" ? Math.Min(Most, 10) : 1;
    }

    void ShowOffer(UiNode cell, Offer offer, QelSavedCharacter ch)
    {
        var item = offer.Item;
        var icon = AddItemIcon(cell, item, 3);
        if (icon && !GearRules.IsForSuch(ch, item)) icon.Color = new(1, 0.52f, 0.52f, 0.92f);
        // All makes of a degree have one picture; of other things it is only told why they are red
        if (item.reqLevel > (LootLook.IsGear(item) ? 0 : ch.level))
            AddToCorner(cell, "Level", QelLocalization.LevelMark + item.reqLevel, new(0.94f, 0.92f, 0.84f), TextAlign.UpperRight);
        // The colour compares the price of a single piece with the balance in the offer's own
        // currency.
        AddToCorner(cell, "Price", Shortened(offer.Price), QelWorldManager.BalanceOf(ch, offer.Device) >= offer.Price ? PriceColor : TooDearColor);
        string note = IsTradeGood(item) ? "\n<color=#88ff99>Hàng Đặc Sản Thương Đoàn (Chất lên Khoang Thú Thồ)</color>"
            : offer.Device == 1 ? "\n<color=#88d8ff>Thuế Thành thị: 5%</color>" : "";
        // These three cases must match the click handlers below, or the tooltip would promise
        // something else.
        string hint = IsTradeGood(item) ? "<color=#ffe46b>Nhấp trái: Mở bảng Mua Đặc Sản • Chuột phải: Mua nhanh +40</color>"
            : item.maxStack > 1 ? "<color=#88ff99>Nhấp trái: Chọn số lượng mua • Chuột phải: Mua nhanh</color>"
            : "<color=#88ff99>Nhấp trái hoặc chuột phải: Mua ngay</color>";
        cell.Add<QelHudSimpleTooltip>().Configure(_hud, () => BuildItemTooltipTitle(item, 0, 1, false),
            () => $"{AboutGoods(ch, item)}\n\n<color=#ffe46b>Giá mua: <b>{offer.Price:N0} {offer.Currency}</b></color>{note}\n{hint}",
            () => GetItemSignSpritePath(item, 0, null));
        // What does not stack needs no question and is bought on the spot. For the rest the first
        // count is set here: a trade good with room for 25 starts at 25, with room for 90 at 40.
        if (item.maxStack <= 1 && !IsTradeGood(item)) Press(cell, () => Buy(offer, 1)).IsOnce = true;
        else Press(cell, () =>
        {
            _shopBuy = (offer, IsTradeGood(item) ? Math.Min(QuickLoad, RoomFor(ch)) : offer.Usual);
            Rebuild();
        });
        var second = cell.Add<QelPointerRightClick>();
        second.OnRightClick = () =>
        {
            // Trade goods go through BuyTradeGood and onto the animal; Buy handles ordinary shop
            // items.
            if (IsTradeGood(item)) BuyTradeGood(item, QuickLoad);
            else Buy(offer, offer.Usual);
        };
        second.IsOnce = !IsTradeGood(item);   // a caravan is loaded by many quick ones
    }

    /// <summary>As a cell has room for it: "125,000", "1.25M".</summary>
    static string Shortened(int price) => price < 1_000_000 ? $"{price:N0}" : $"{price / 1_000_000.0:0.##}M";

    /// <summary>
    /// Goods on offer have no entry with upgrades or options behind them, so the body gets a piece
    /// of zeros and nulls.
    /// </summary>
    static string AboutGoods(QelSavedCharacter ch, QelGameItemDef item) => BuildItemTooltipBody(ch, item, false, new(0, 0, null, null, 0, null));

    bool Buy(Offer offer, int count, string? name = null)
    {
        if (!World.BuyShopItem(offer.Item.id, offer.Price, count, offer.Device)) return false;   // it has said why
        // The sum is widened to long first, as 250 pieces at 10,000,000 would overflow an int.
        Tell($"Đã mua {name ?? offer.NameOf(count)} (-{(long)offer.Price * count:N0} {offer.Currency})!");
        AfterDeal();
        return true;
    }

    void ShowBuyback(QelSavedCharacter ch)
    {
        Words(Content, "GDR_STORE_CHARGY_STATIC", new(5.4f, -353.7f), new(67.5f, 24.3f), "Mua lại",
            new(1, 0.94f, 0.72f), 10, TextAlign.MiddleRight, bold: true);
        var strip = UiNode.TopLeftUp(Content, "GDR_STORE_STRETCH_REDEEM", 76.95f, -338.85f, 253.8f, 54);
        Dress(strip, new(0.04f, 0.045f, 0.055f, 0.96f), "interface/ifcommon/com_redeem_window.png");
        var sold = World.ShopBuybackHistory;
        // Shows the first five of the history; with eight sold, numbers 0 to 4 appear.
        for (int i = 0; i < Math.Min(5, sold.Count); i++)
        {
            // The index is kept for BuyBack, since World finds the sale by its place in the
            // history.
            var (index, (entry, price)) = (i, sold[i]);
            // Cells are placed by i, so a skipped entry leaves its place in the strip empty.
            if (QelWorldDatabase.Instance.GetItem(entry.itemId) is not { } item) continue;
            var cell = UiNode.TopLeftUp(Content, "GDR_STORE_ICON_SLOT_0" + (i + 1), Native * (61 + 35 * i), -344.25f, 43.2f, 43.2f);
            cell.Add<Image>().Color = new(0, 0, 0, 0.001f);
            AddItemIcon(cell, item, 2);
            AddAmount(cell, entry.count, entry.optLevel);
            cell.Add<QelHudSimpleTooltip>().Configure(_hud,
                () => "[Mua lại] " + BuildItemTooltipTitle(item, entry.optLevel, entry.count, entry.magicOpts.Count > 0),
                () => $"{BuildItemTooltipBody(ch, item, false, ItemPiece.Of(entry))}\n\n<color=#ffe46b>Giá mua lại: <b>{price:N0} Vàng</b></color>\n"
                    + "<color=#88ff99>Nhấp để mua lại vật phẩm này</color>");
            Press(cell, BuyBack);
            cell.Add<QelPointerRightClick>().OnRightClick = BuyBack;

            void BuyBack()
            {
                if (World.BuybackShopItem(index)) AfterDeal();
            }
        }
    }

    void StoreButtons(QelNpcSpawnDef npc)
    {
        // States other than 1 and 2 give no mark and the plain colour.
        var (mark, color) = World.GetNpcQuestBadgeState(npc.code) switch
        {
            2 => (" [?]", new Color(0.55f, 1, 0.68f)),
            1 => (" [!]", new Color(1, 0.88f, 0.34f)),
            _ => ("", new Color(1, 0.96f, 0.82f)),
        };
        MakeTz4ComButton(Content, "BtnStoreTalk", new(10.8f, -402.3f), new(99.9f, 32.4f), "Đối thoại" + mark, () => _owner.OpenNpcDialogue(npc),
            10).Label!.Color = color;
        // Works as a switch, so a second press closes the picker. It also drops a pending
        // purchase, so that opening the picker does not leave two questions at once.
        MakeTz4ComButton(Content, "GDR_STORE_BTN_REPAIR", new(116.1f, -402.3f), new(102.6f, 32.4f), "Sửa chữa", () =>
        {
            (_shopRepairPickerOpen, _shopBuy) = (!_shopRepairPickerOpen, null);
            Rebuild();
        }, 10);
        MakeTz4ComButton(Content, "GDR_STORE_BTN_REPAIRALL", new(224.1f, -402.3f), new(102.6f, 32.4f), "Sửa tất cả",
            () => World.RepairAllEquipment(silentToast: false, isRemoteAuto: false), 10);
    }
}
