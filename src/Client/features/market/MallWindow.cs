/*
 * Runs the mall window: tabs, gender filter, search, cards, try-on panel, wallet and the question
 * before a purchase. What is shown follows from _mallSearch and _mallConfirmBuyEntry; DrawMall
 * empties Content and builds it anew from them. ShowMall changes the search and draws, while
 * RefreshItemMall draws the same list and puts the saved interface state back. Entered must have
 * made the try-on stage before the window is drawn or closed, because DrawTryOn and Closed both
 * use it.
 */
namespace Client;

/// <summary>The mall, which takes Orim: categories at the left, cards in the middle, the character that tries things on at the right.</summary>
sealed partial class MallWindow : FeatureWindow
{
    const string MallArt = "interface/mall/";

    /// <summary>
    /// The order of the rows is the order of the buttons. Key is what _mallSearch.Tab is compared
    /// with, and it also ends the name of the button's node, so it has to be unique.
    /// </summary>
    static readonly (string Key, string Label, string Icon, string Heading)[] MallTabs =
    [
        ("hot", "Nổi bật", "mall_hot_icon.png", "Vật phẩm Nổi bật"), ("all", "Tất cả", "mall_bundle_icon.png", "Tất cả Vật phẩm"),
        ("support", "Hỗ trợ", "mall_consum_icon.png", "Dịch Chuyển Ngược & Cuộn Hỗ Trợ"),
        ("avatar", "Thời trang", "mall_avatar_icon.png", "Thời trang & Đá Quỷ"),
        ("pet", "Thú nuôi", "mall_pet_icon.png", "Thú nuôi & Thú cưỡi"), ("alchemy", "Giả kim thuật", "mall_alchemy_icon.png", "Giả kim thuật"),
    ];

    MallSearch _mallSearch = new();
    /// <summary>
    /// Null means that no question is open. While it is set, each DrawMall shows the purchase
    /// again.
    /// </summary>
    QelItemMallEntryDef? _mallConfirmBuyEntry;

    public override void Forget() => (_mallSearch, _mallConfirmBuyEntry) = (new(), null);
    public override bool DropQuestion() => Drop(ref _mallConfirmBuyEntry);

    /// <summary>Paid money is asked for anew each time, however the window was closed.</summary>
    public override void Opened() => DropQuestion();

    /// <summary>
    /// The stage is not part of Content, so it has to be hidden here; the next DrawTryOn shows it
    /// again.
    /// </summary>
    public override void Closed() => _mallPreviewStage.SetVisible(false);

    /// <summary>
    /// An earlier gender filter is lifted, while the search text stays as it was.
    /// </summary>
    public void OpenMallTab(string tab)
    {
        (_mallSearch.Tab, _mallSearch.Gender) = (tab, MallSearch.Anybody);
        SetOpen("mall", true);
    }

    /// <summary>Another list, from its top.</summary>
    void ShowMall(string? tab = null, int? gender = null, string? search = null)
    {
        // Null keeps a value and an empty string replaces it: a call with only search: "" clears
        // the text and leaves tab and gender alone.
        _mallSearch.Tab = tab ?? _mallSearch.Tab;
        _mallSearch.Gender = gender ?? _mallSearch.Gender;
        _mallSearch.Text = search ?? _mallSearch.Text;
        DrawMall();
    }

    /// <summary>The list stays where it was, also when the mall opens again.</summary>
    public void RefreshItemMall()
    {
        // Saved before DrawMall, which clears the nodes that the state is read from. Typed text is
        // left out, so the search box comes back with _mallSearch.Text.
        var kept = UiState.Save(Content, alsoTyped: false);
        DrawMall();
        kept.Restore(Content);
    }

    void DrawMall()
    {
        // Leaves before Clear, so without a character the old content stays as it is.
        if (CharData is not { } ch) return;
        Clear(Content);
        DrawMallTabs();
        DrawMallSearch();
        DrawMallCards();
        DrawTryOn(ch);
        string bagKey = QelKeybindStore.LabelOf("inv");
        Button("AvBtn1", $"Túi Avatar ({bagKey})", new(594, -349), 30, "mall_avata_button.png", () => _owner.OpenInventory(true));
        Button("AvBtn2", "Quản lý Thú", new(706, -349), 30, "mall_avata_button.png", () => SetOpen("pet", true));
        DrawWallet(ch);
        Button("BtnTopUp", "Nạp Orim\n(mã QR)", new(594, -478), 44, "mall_big_button.png", TopUp);
        Button("BtnMallBag", $"Hành trang\n(Phím {bagKey})", new(706, -478), 44, "mall_big_button.png", () => _owner.OpenInventory(false));
        // The question comes after the panels and depends on two things: the entry is set, and its
        // item is in the database. An unknown item draws no question, though the field stays set.
        if (_mallConfirmBuyEntry is { } entry && QelWorldDatabase.Instance.GetItem(entry.itemId) is { } item) DrawPurchase(ch, entry, item);

        void Button(string name, string label, Vector2 place, float height, string picture, Action act) =>
            MakeTz4Btn(Content, name, place, new(108, height), label, act, fontSize: 9, spritePath: MallArt + picture);
    }

    void DrawMallTabs()
    {
        var column = Box(Content, "MallLeft", new(2, -2), new(138, 526), new(0.06f, 0.065f, 0.08f, 0.96f));
        AddInnerFrame(column);
        var mark = Pic(column, "MallMark", new(7, -8), new(124, 44), MallArt + "mall_mallmark.png", new(0.3f, 0.2f, 0.1f));
        mark.Need<Image>().KeepsAspect = true;
        // The question has to go before ShowMall, which draws at once and would show it again. All
        // three parts of the search are given, so nothing of the old filter is kept.
        QelUiFactory.ApplyButtonSpriteState(Press(mark, () =>
        {
            _mallConfirmBuyEntry = null;
            ShowMall("hot", MallSearch.Anybody, "");
        }), MallArt + "mall_mallmark.ddj");
        Hint(mark, () => "Trang chủ Cửa hàng Lam Vũ", () => "Nhấn để quay về mục Nổi bật và đặt lại toàn bộ bộ lọc tìm kiếm.");
        // Six rows at steps of 32 run from -56 down to -246, and the gender box starts at -254. A
        // seventh would start at -248 and run into it, so a new tab means moving the box and the
        // note.
        for (int i = 0; i < MallTabs.Length; i++)
        {
            var (key, label, icon, _) = MallTabs[i];
            bool isOn = key == _mallSearch.Tab;
            var tab = Pic(column, "MCat_" + key, new(7, -56 - 32 * i), new(124, 30), $"{MallArt}mall_item_tab_{(isOn ? "on" : "off")}.png",
                isOn ? new(0.28f, 0.22f, 0.12f) : new(0.11f, 0.11f, 0.13f, 0.96f));
            Icon(tab, "Icon", new(8, -6), new(18, 18), UiSp(MallArt + icon));
            Words(tab, "Lbl", new(35, -1), new(84, 28), label, isOn ? new(1, 0.98f, 0.8f) : new(0.84f, 0.86f, 0.9f), bold: isOn);
            // A tab for everybody lifts the gender filter; the others pass null and keep it.
            // Together with Choice this holds such tabs at Anybody, a rule that ShowMall itself
            // does not enforce.
            Press(tab, () => ShowMall(key, MallSearch.IsForEverybody(key) ? MallSearch.Anybody : null));
        }
        DrawGenderFilter(column);
        Words(column, "Note", new(9, -356), new(120, 160),
            "• Bấm <b>Thử</b> để xem 3D Thời trang, Cánh, Mũ, Đá Quỷ & Thú nuôi.\n\n• Kéo chuột trên khung 3D để xoay 360°.\n\n"
            + $"• Vật phẩm mua vào thẳng <b>Hành trang ({QelKeybindStore.LabelOf("inv")})</b>.",
            new(0.78f, 0.82f, 0.88f), 9, TextAlign.UpperLeft).LineSpacing = 1.18f;
    }

    void DrawGenderFilter(UiNode column)
    {
        var box = Framed(column, "GenBox", new(7, -254), new(124, 96));
        Words(box, "T", new(0, -4), new(124, 18), "Lọc Giới tính", PaleGold, 10, TextAlign.MiddleCentre, bold: true);
        Choice("GAll", "Tất cả", MallSearch.Anybody, -25, new(0.76f, 1, 0.84f), new(0.85f, 0.95f, 0.5f, 0.95f));
        Choice("GM", "Trang phục Nam", 0, -49, new(0.72f, 0.92f, 1), new(0.55f, 0.88f, 1, 0.95f));
        Choice("GF", "Trang phục Nữ", 1, -73, new(1, 0.78f, 0.92f), new(1, 0.68f, 0.88f, 0.95f));

        void Choice(string name, string label, int gender, float y, Color tint, Color edge)
        {
            bool isOn = gender == _mallSearch.Gender;
            // Picking male or female on a tab for everybody moves to avatar, where the choice has
            // a meaning. Elsewhere the tab stays, and Anybody never moves it.
            var button = MakeTz4Btn(box, name, new(8, y), new(108, 21), label,
                () => ShowMall(gender != MallSearch.Anybody && MallSearch.IsForEverybody(_mallSearch.Tab) ? "avatar" : null, gender),
                isOn ? tint : null, 9, MallArt + "mall_button.png");
            if (isOn) AddGoldBorder(button.Rect, edge);
        }
    }

    void DrawMallSearch()
    {
        var input = MakeInput(Content, "MallSearchInp", new(144, -2), new(326, 26),
            "Tìm vật phẩm (Dịch Chuyển Ngược, Cánh, Sói, Khỉ, Đá Bất Tử)...", _mallSearch.Text, MallArt + "mall_find_wnd.png", 60);
        // Typed text counts once it is submitted or the button is pressed; until then _mallSearch
        // keeps the old text.
        input.Submitted += _ => Search();
        MakeTz4Btn(Content, "BtnMallFind", new(474, -2), new(56, 26), "Tìm", Search, new(0.82f, 0.96f, 1), 10);
        // Clears text and gender but stays on the current tab, unlike the mark at the top left,
        // which also goes back to hot.
        MakeTz4Btn(Content, "BtnMallClr", new(534, -2), new(54, 26), QelLocalization.T("mall_clear", "Xóa"),
            () => ShowMall(gender: MallSearch.Anybody, search: ""), fontSize: 10);

        void Search() => ShowMall(search: Trimmed(input));
    }

    void DrawWallet(QelSavedCharacter ch)
    {
        var box = Pic(Content, "WalletBox", new(594, -383), new(220, 88), MallArt + "mall_charac_textbox.png", Ground, takesHits: false);
        Icon(box, "WOrimIc", new(10, -4), new(13, 13), UiSp(MallArt + "mall_orim_icon.png"));
        const int LargestBag = 96;
        int used = ch.inventory.Count;
        Line("WL1", 27, -2, $"<b>Orim hiện có:</b>  {ch.orimBalance:N0} Orim", new(0.48f, 0.92f, 1));
        Line("WL2", 10, -23, $"<b>Danh Dự:</b>  {ch.honorPoints:N0}", new(0.84f, 0.88f, 0.92f));
        Line("WL3", 10, -44, $"<b>Vàng túi:</b>  {ch.gold:N0}", new(1, 0.92f, 0.5f));
        // Red from 96 entries, amber from 90 to 95, pale below. Entries are counted, whatever
        // number of pieces one holds.
        Line("WL4", 10, -65, $"<b>Ô Hành trang:</b>  {used} / {LargestBag}", used >= LargestBag ? new(1, 0.42f, 0.38f)
            : used >= LargestBag - 6 ? new(1, 0.82f, 0.42f) : new(0.84f, 0.88f, 0.92f));

        // Lines end at 206 wherever they start: 27 leaves a width of 179, and 10 leaves 196.
        void Line(string name, float x, float y, string text, Color color) => Words(box, name, new(x, y), new(206 - x, 19), text, color, 9);
    }

    void TopUp()
    {
        // Without an online client there is no portal to ask, so the home page from the patch
        // settings is opened instead.
        string address = QelOnlineClient.Exists ? QelOnlineClient.Instance.GetTopUpPortalUrl() : QelPatchUpdater.LoadConfig().homePageUrl;
        bool opened = SystemCalls.OpenAddress(address);
        // This method knows only whether the address could be opened; it credits nothing itself.
        // On failure PaysService decides whether the player reads that the service is unavailable
        // or that he plays offline.
        QelMessageBox.Instance.ShowAlert("Cổng Nạp Orim — Qel Vosk 3D", opened
            ? $"Đã mở cổng nạp Orim tự động ({address}) trên trình duyệt.\nQuét mã QR xong, Orim sẽ tự động cộng thẳng vào nhân vật sau 5-15 giây!"
            : QelWorldManager.PaysService ? "Cổng nạp Orim hiện không khả dụng."
                : "Bạn đang chơi ngoại tuyến. Orim chỉ nạp được khi chơi trực tuyến.");
    }
}
