/*
 * Draws the item mall and decides which goods it lists. Tab, gender filter, search text and the
 * purchase awaiting an answer are kept in fields, and RefreshItemMall rebuilds the whole window
 * from them. Most controls change the fields through ShowMall, which keeps whatever it is not
 * given and then refreshes. IsListed applies tab, gender and search to one entry at a time. The
 * wallet and the top-up button stand below the try-on frame.
 */
namespace Client;

// The mall, which takes Orim: categories at the left, cards in the middle, the character that tries things on at the right.
public sealed partial class QelMenuFeatureWindowsUI
{
    const string MallArt = "interface/mall/";

    static readonly (string Key, string Label, string Icon, string Heading)[] MallTabs =
    [
        ("hot", "Nổi bật", "mall_hot_icon.png", "Vật phẩm Nổi bật"), ("all", "Tất cả", "mall_bundle_icon.png", "Tất cả Vật phẩm"),
        ("support", "Hỗ trợ", "mall_consum_icon.png", "Dịch Chuyển Ngược & Cuộn Hỗ Trợ"),
        ("avatar", "Thời trang", "mall_avatar_icon.png", "Thời trang & Đá Quỷ"),
        ("pet", "Thú nuôi", "mall_pet_icon.png", "Thú nuôi & Thú cưỡi"), ("alchemy", "Giả kim thuật", "mall_alchemy_icon.png", "Giả kim thuật"),
    ];

    /// <summary>
    /// Empty until the window is built; RefreshItemMall does nothing before then.
    /// </summary>
    UiNode _mallContent = null!;
    string _mallTab = "hot", _mallSearch = "";
    /// <summary>
    /// With -1 the gender is not filtered.
    /// </summary>
    int _mallGenderFilter = -1;   // 0 = male fashion, 1 = female
    /// <summary>
    /// While this is set, each refresh draws the purchase question again, so it must be cleared to
    /// make the question go away.
    /// </summary>
    QelItemMallEntryDef? _mallConfirmBuyEntry;

    /// <summary>
    /// Drops the gender filter, which could hide everything in the tab asked for, but keeps the
    /// search text.
    /// </summary>
    void OpenMallTab(string tab)
    {
        (_mallTab, _mallGenderFilter) = (tab, -1);
        SetOpen("mall", true);
    }

    /// <summary>Another list, from its top.</summary>
    void ShowMall(string? tab = null, int? gender = null, string? search = null)
    {
        (_mallTab, _mallGenderFilter, _mallSearch) = (tab ?? _mallTab, gender ?? _mallGenderFilter, search ?? _mallSearch);
        RefreshItemMall();
    }

    /// <summary>
    /// Clears and redraws everything, so handlers must keep their state in fields and not in the
    /// nodes.
    /// </summary>
    void RefreshItemMall()
    {
        if (CharData is not { } ch || !_mallContent) return;
        Clear(_mallContent);
        DrawMallTabs();
        DrawMallSearch();
        DrawMallCards(ch);
        DrawTryOn(ch);
        string bagKey = QelKeybindStore.LabelOf("inv");
        Button("AvBtn1", $"Túi Avatar ({bagKey})", new(594, -349), 30, "mall_avata_button.png", () => _owner.OpenInventory(true));
        Button("AvBtn2", "Quản lý Thú", new(706, -349), 30, "mall_avata_button.png", () => SetOpen("pet", true));
        DrawWallet(ch);
        Button("BtnTopUp", "Nạp Orim\n(mã QR)", new(594, -478), 44, "mall_big_button.png", TopUp);
        Button("BtnMallBag", $"Hành trang\n(Phím {bagKey})", new(706, -478), 44, "mall_big_button.png", () => _owner.OpenInventory(false));
        // Drawn last to lie over the rest. If the entry's item is not in the database, no question
        // appears.
        if (_mallConfirmBuyEntry is { } entry && QelWorldDatabase.Instance.GetItem(entry.itemId) is { } item) DrawPurchase(ch, entry, item);

        void Button(string name, string label, Vector2 place, float height, string picture, Action act) =>
            MakeTz4Btn(_mallContent, name, place, new(108, height), label, act, fontSize: 9, spritePath: MallArt + picture);
    }

    void DrawMallTabs()
    {
        var column = Box(_mallContent, "MallLeft", new(2, -2), new(138, 526), new(0.06f, 0.065f, 0.08f, 0.96f));
        AddInnerFrame(column);
        var mark = Pic(column, "MallMark", new(7, -8), new(124, 44), MallArt + "mall_mallmark.png", new(0.3f, 0.2f, 0.1f));
        mark.Need<Image>().KeepsAspect = true;
        QelUiFactory.ApplyButtonSpriteState(Press(mark, () =>
        {
            // Must come before ShowMall, whose refresh would otherwise draw the pending question
            // again.
            _mallConfirmBuyEntry = null;
            ShowMall("hot", -1, "");
        }), MallArt + "mall_mallmark.ddj");
        Hint(mark, () => "Trang chủ Cửa hàng Lam Vũ", () => "Nhấn để quay về mục Nổi bật và đặt lại toàn bộ bộ lọc tìm kiếm.");
        for (int i = 0; i < MallTabs.Length; i++)
        {
            var (key, label, icon, _) = MallTabs[i];
            bool isOn = key == _mallTab;
            // Tabs stand 32 apart, so the sixth ends at 56 + 32 * 5 + 30 = 246, just above the
            // gender box at 254. A seventh tab would run into that box.
            var tab = Pic(column, "MCat_" + key, new(7, -56 - 32 * i), new(124, 30), $"{MallArt}mall_item_tab_{(isOn ? "on" : "off")}.png",
                isOn ? new(0.28f, 0.22f, 0.12f) : new(0.11f, 0.11f, 0.13f, 0.96f));
            Icon(tab, "Icon", new(8, -6), new(18, 18), UiSp(MallArt + icon));
            Words(tab, "Lbl", new(35, -1), new(84, 28), label, isOn ? new(1, 0.98f, 0.8f) : new(0.84f, 0.86f, 0.9f), bold: isOn);
            // Tabs without gendered goods drop the filter; the others pass null and so keep the
            // one chosen.
            Press(tab, () => ShowMall(key, IsForEverybody(key) ? -1 : null));
        }
        DrawGenderFilter(column);
        Words(column, "Note", new(9, -356), new(120, 160),
            "• Bấm <b>Thử</b> để xem 3D Thời trang, Cánh, Mũ, Đá Quỷ & Thú nuôi.\n\n• Kéo chuột trên khung 3D để xoay 360°.\n\n"
            + $"• Vật phẩm mua vào thẳng <b>Hành trang ({QelKeybindStore.LabelOf("inv")})</b>.",
            new(0.78f, 0.82f, 0.88f), 9, TextAlign.UpperLeft).LineSpacing = 1.18f;
    }

    /// <summary>
    /// The tabs where a gender filter makes no sense: entering one clears the filter, and choosing
    /// a gender inside one leads away to fashion.
    /// </summary>
    static bool IsForEverybody(string tab) => tab is "pet" or "alchemy" or "support";

    void DrawGenderFilter(UiNode column)
    {
        var box = Framed(column, "GenBox", new(7, -254), new(124, 96));
        Words(box, "T", new(0, -4), new(124, 18), "Lọc Giới tính", PaleGold, 10, TextAlign.MiddleCentre, bold: true);
        Choice("GAll", "Tất cả", -1, -25, new(0.76f, 1, 0.84f), new(0.85f, 0.95f, 0.5f, 0.95f));
        Choice("GM", "Trang phục Nam", 0, -49, new(0.72f, 0.92f, 1), new(0.55f, 0.88f, 1, 0.95f));
        Choice("GF", "Trang phục Nữ", 1, -73, new(1, 0.78f, 0.92f), new(1, 0.68f, 0.88f, 0.95f));

        void Choice(string name, string label, int gender, float y, Color tint, Color edge)
        {
            bool isOn = gender == _mallGenderFilter;
            // IsListed lets only fashion through a gender filter, so choosing a gender in one of
            // these tabs moves to "avatar". "Tất cả" passes -1 and stays in the tab.
            var button = MakeTz4Btn(box, name, new(8, y), new(108, 21), label,
                () => ShowMall(gender >= 0 && IsForEverybody(_mallTab) ? "avatar" : null, gender),
                isOn ? tint : null, 9, MallArt + "mall_button.png");
            if (isOn) QelWorldHudUI.AddGoldBorder(button.Rect, edge);
        }
    }

    void DrawMallSearch()
    {
        var input = MakeInput(_mallContent, "MallSearchInp", new(144, -2), new(326, 26),
            "Tìm vật phẩm (Dịch Chuyển Ngược, Cánh, Sói, Khỉ, Đá Bất Tử)...", _mallSearch, MallArt + "mall_find_wnd.png", 60);
        input.Submitted += _ => Search();
        MakeTz4Btn(_mallContent, "BtnMallFind", new(474, -2), new(56, 26), "Tìm", Search, new(0.82f, 0.96f, 1), 10);
        // Passes -1 and an empty text because null would mean "keep as it is". The tab stays.
        MakeTz4Btn(_mallContent, "BtnMallClr", new(534, -2), new(54, 26), QelLocalization.T("mall_clear", "Xóa"),
            () => ShowMall(gender: -1, search: ""), fontSize: 10);

        void Search() => ShowMall(search: Trimmed(input));
    }

    /// <summary>
    /// An entry must pass the tab, then the gender, then the search.
    /// </summary>
    bool IsListed(QelItemMallEntryDef entry, QelGameItemDef item)
    {
        // The "hot" tab is a short selection only while nothing is filtered. As soon as there is a
        // search text or a gender, it lets every entry through, so a search from the front page
        // covers the whole mall. Other tabs always hold to their own entries.
        bool isInTab = _mallTab == "all" || (_mallTab != "hot" ? entry.tab.Is(_mallTab)
            : _mallSearch.Length > 0 || _mallGenderFilter >= 0 || MallGoods.IsCuratedHotMallItem(item) || entry.tab.Is("hot"));
        if (!isInTab) return false;
        // Under a gender filter only fashion remains, and pieces made for no particular gender
        // stay in both lists. With filter 1, a piece of gender 0 drops out, while one whose gender
        // is null is kept.
        if (_mallGenderFilter >= 0 && (!item.IsFashion() || MallGoods.GenderOf(item) is { } gender && gender != _mallGenderFilter))
            return false;
        // The bonus summary is searched in its translated form, the language the player reads and
        // types.
        return _mallSearch.Length == 0 || Says(item.name) || Says(item.desc)
            || Says(QelLocalization.TranslateUiText(MallGoods.GetMallItemBonusSummary(item)));

        bool Says(string text) => text.IsFoundBy(_mallSearch);
    }

    void DrawWallet(QelSavedCharacter ch)
    {
        var box = Pic(_mallContent, "WalletBox", new(594, -383), new(220, 88), MallArt + "mall_charac_textbox.png", Ground, takesHits: false);
        Icon(box, "WOrimIc", new(10, -5), new(13, 13), UiSp(MallArt + "mall_orim_icon.png"));
        // The bag's size is asked of the world manager for this character, not taken as a
        // constant.
        int used = ch.inventory.Count, room = QelWorldManager.GetEffectiveMaxInventorySlots(ch);
        Line("WL1", 27, -2, $"<b>Orim hiện có:</b>  {ch.orimBalance:N0} Orim", new(0.48f, 0.92f, 1));
        Line("WL2", 10, -23, $"<b>Danh Dự:</b>  {ch.honorPoints:N0}", new(0.84f, 0.88f, 0.92f));
        Line("WL3", 10, -44, $"<b>Vàng túi:</b>  {ch.gold:N0}", new(1, 0.92f, 0.5f));
        // Red when the bag is full, amber when six slots or fewer are left. With room for 48,
        // amber runs from 42 to 47 and red starts at 48.
        Line("WL4", 10, -65, $"<b>Ô Hành trang:</b>  {used} / {room}", used >= room ? new(1, 0.42f, 0.38f)
            : used >= room - 6 ? new(1, 0.82f, 0.42f) : new(0.84f, 0.88f, 0.92f));

        // The width shrinks as x grows, so each line ends at 206 whether or not it is indented.
        void Line(string name, float x, float y, string text, Color color) => Words(box, name, new(x, y), new(206 - x, 19), text, color, 9);
    }

    /// <summary>
    /// Opens the top-up page of the online client if there is one, otherwise the home page from the
    /// patch configuration. An alert follows in either case: it shows the address if the browser
    /// opened, and otherwise picks its words by whether the service takes payments.
    /// </summary>
    void TopUp()
    {
        string address = QelOnlineClient.Exists ? QelOnlineClient.Instance.GetTopUpPortalUrl() : QelPatchUpdater.LoadConfig().homePageUrl;
        bool opened = SystemCalls.OpenAddress(address);
        QelMessageBox.Instance.ShowAlert("Cổng Nạp Orim — Qel Vosk 3D", opened
            ? $"Đã mở cổng nạp Orim tự động ({address}) trên trình duyệt.\nQuét mã QR xong, Orim sẽ tự động cộng thẳng vào nhân vật sau 5-15 giây!"
            : QelWorldManager.PaysService ? "Cổng nạp Orim hiện không khả dụng." : "Bạn đang chơi ngoại tuyến. Orim chỉ nạp được khi chơi trực tuyến.");
    }
}
