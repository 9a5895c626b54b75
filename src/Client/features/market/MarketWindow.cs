/*
 * Shows the offers of many stalls as a filtered, sorted and paged table with a search bar, the
 * hero's gold and buttons to renew, whisper and buy. The state lives in a few fields: stock,
 * search, page, chosen offer and open filter list. Handlers change those fields and call
 * RefreshStallNetwork, which clears the content and draws everything again. Changes to the search
 * go through ShowOffers, which also returns to the first page; turning a page or choosing a row
 * leaves the search alone.
 */
namespace Client;

/// <summary>"Find a stall": what others sell, to filter, sort, and buy.</summary>
sealed partial class MarketWindow : FeatureWindow
{
    const int OffersPerPage = 15;
    /// <summary>
    /// Marks that no offer is chosen; the next refresh that finds offers replaces it with a real
    /// id.
    /// </summary>
    const int Nothing = -1;

    /// <summary>
    /// Places and widths are measured inside the table. A column without an order, here the
    /// picture, gets a plain heading that cannot be pressed.
    /// </summary>
    static readonly (string Label, float X, float Width, MarketOrder? Order)[] OfferColumns =
    [
        ("STT", 2, 44, MarketOrder.Arrival), ("Cấp độ", 46, 68, MarketOrder.Level), ("Vật phẩm", 114, 64, null),
        ("Tên vật phẩm", 178, 232, MarketOrder.Name), ("Số lượng", 410, 74, MarketOrder.Count), ("Giá", 484, 140, MarketOrder.Price),
    ];

    /// <summary>
    /// Holds only the stock from MarketStock. The hero's own offers are fetched at each refresh and
    /// never stored here.
    /// </summary>
    List<MarketOffer> _marketOffers = [];
    MarketSearch _marketSearch = new();
    int _stallNetPage, _stallNetSelectedOfferId = Nothing;

    protected override void Entered() => SeedMarketOffers();
    public override bool DropQuestion() => Drop(ref _stallNetOpenDropdown);

    /// <summary>
    /// Resets what the player chose but leaves the stock, which Entered replaces.
    /// </summary>
    public override void Forget() =>
        (_marketSearch, _stallNetPage, _stallNetSelectedOfferId, _stallNetOpenDropdown) = (new(), 0, Nothing, MarketFilter.None);

    public void SeedMarketOffers() => _marketOffers = MarketStock.Make();

    /// <summary>
    /// Rebuilds the window from the fields. Without a character it returns before clearing
    /// anything.
    /// </summary>
    public void RefreshStallNetwork()
    {
        if (CharData is not { } ch) return;
        if (_marketOffers.Count == 0) SeedMarketOffers();
        Clear(Content);
        var panel = UiNode.Fill(Content, "Panel");
        panel.Add<Image>().Color = new(0.08f, 0.085f, 0.095f, 0.98f);
        Stone(panel, "Tile", 0, Color.White);
        AddInnerFrame(panel);

        // What the hero sells himself stands among the rest.
        var offers = _marketSearch.Find([.. MenuFeatures.Stall.OffersOf(ch), .. _marketOffers.Where(offer => !offer.sold)]);
        // Rounds up, so 31 offers give 45 / 15 = 3 pages. No offers would give 0, hence the
        // minimum of one page, which also keeps the clamp below valid.
        int pages = Math.Max(1, (offers.Count + OffersPerPage - 1) / OffersPerPage);
        // The results may have shrunk since the last drawing, for instance when the only offer on
        // the last page was bought.
        _stallNetPage = Math.Clamp(_stallNetPage, 0, pages - 1);
        int first = _stallNetPage * OffersPerPage;
        // The choice survives as long as it is anywhere in the results, even on another page.
        // Otherwise the first offer of this page takes its place; with no results, selected below
        // is null and the buttons answer with a message.
        if (offers.Count > 0 && !offers.Exists(offer => offer.offerId == _stallNetSelectedOfferId))
            _stallNetSelectedOfferId = offers[first].offerId;
        var selected = offers.Find(offer => offer.offerId == _stallNetSelectedOfferId);

        DrawOfferFilters(panel);
        DrawOfferSearch(panel, selected);
        DrawOffers(panel, offers, first);
        Words(panel, "Count", new(14, -459), new(180, 20), $"Kết quả: {offers.Count} vật phẩm", new(0.78f, 0.84f, 0.9f));
        DrawOfferPages(panel, pages);
        Words(panel, "GoldLbl", new(14, -485), new(44, 24), "Vàng", new(0.94f, 0.86f, 0.64f), align: TextAlign.MiddleRight);
        var purse = Box(panel, "Gold", new(64, -485), new(148, 24), Color.White);
        AddBlackSquarePanel(purse, darkFill: true);
        Words(purse, "T", new(6, 0), new(136, 24), $"{ch.gold:N0}", PriceColors.GetVantorraPriceColor(ch.gold), 11, TextAlign.MiddleRight,
            bold: true);
        MarketButton(panel, "BtnRenew", "Làm mới", new(298, -485), 102, RenewOffers);
        MarketButton(panel, "BtnWhisper", "Nhắn riêng", new(408, -485), 108, () => WhisperToSeller(selected));
        MarketButton(panel, "BtnBuy", "Mua", new(524, -485), 110, () => ExecutePurchaseSelected(selected));
        // Drawn last so that the open list lies over the table and the buttons.
        if (_stallNetOpenDropdown != MarketFilter.None) DrawOfferChoices(panel);
    }

    static Button MarketButton(UiNode panel, string name, string label, Vector2 place, float width, Action act) =>
        MakeTz4Btn(panel, name, place, new(width, 24), label, act, fontSize: 10, spritePath: Common + "com_mid_button02.png");

    void DrawOfferSearch(UiNode panel, MarketOffer? selected)
    {
        Words(panel, "SellerLbl", new(14, -54), new(62, 24), "Người bán:", new(0.94f, 0.86f, 0.64f));
        // A dash stands in when nothing is selected.
        Typed(Words(panel, "Seller", new(78, -54), new(168, 24), "", Color.White, bold: true), selected == null ? "—"
            : $"{selected.seller} ({QelLocalization.TranslateUiText(selected.city)})").BestFit = (7, 10);
        var input = MakeInput(panel, "Search", new(252, -54), new(262, 24), "Nhập tên vật phẩm / người bán...", _marketSearch.Text, limit: 60);
        input.Node.Need<Image>().Color = new(0.02f, 0.025f, 0.035f, 0.98f);
        // Enter and the button share one path, and the text is read only when the search runs.
        input.Submitted += _ => Search();
        MarketButton(panel, "BtnSearch", "Tìm kiếm", new(522, -54), 112, Search);

        void Search() => ShowOffers(() => _marketSearch.Text = Trimmed(input));
    }

    /// <summary>Other offers, from their first page.</summary>
    void ShowOffers(Action change)
    {
        // The change must run before the open list is forgotten: a filter choice reads
        // _stallNetOpenDropdown to know which filter its key belongs to.
        change();
        (_stallNetPage, _stallNetOpenDropdown) = (0, MarketFilter.None);
        RefreshStallNetwork();
    }

    void DrawOffers(UiNode panel, List<MarketOffer> offers, int first)
    {
        var table = Box(panel, "Table", new(8, -84), new(626, 372), Color.White);
        AddBlackSquarePanel(table, darkFill: true);
        foreach (var (label, x, width, order) in OfferColumns)
        {
            var cell = Pic(table, "Col_" + label, new(x, -2), new(width, 24), order == null ? Common + "com_bar02_mid.png"
                : "interface/stall/stl_barwindow_button.png", new(0.18f, 0.22f, 0.3f));
            // Only the column sorted by carries an arrow. The picture column's null order equals
            // no real order, so it stays bare.
            string arrow = order != _marketSearch.Order ? "" : _marketSearch.Rises ? " ▲" : " ▼";
            Words(cell, "T", default, new(width, 24), label + arrow, new(0.95f, 0.96f, 0.98f), align: TextAlign.MiddleCentre);
            if (order is not { } column) continue;
            QelUiFactory.ApplyButtonSpriteState(Press(cell, () => ShowOffers(() => _marketSearch.SortBy(column))),
                "interface/stall/stl_barwindow_button.ddj");
        }
        // Stops at the page size or at the end of the results. With 31 offers the third page
        // starts at 30 and draws one row, numbered 31.
        for (int i = 0; i < OffersPerPage && first + i < offers.Count; i++) DrawOffer(table, i, first + i + 1, offers[first + i]);
        if (offers.Count == 0)
            Words(table, "Empty", new(20, -165), new(586, 44),
                "Không tìm thấy vật phẩm nào phù hợp với điều kiện lọc hiện tại.\nHãy thay đổi Loại lớn / Loại nhỏ / Cấp bậc hoặc bấm [Làm mới].",
                new(0.92f, 0.84f, 0.56f), 11, TextAlign.MiddleCentre);
    }

    /// <summary>
    /// The index i places the row on the page, while number counts through all results.
    /// </summary>
    void DrawOffer(UiNode table, int i, int number, MarketOffer offer)
    {
        // The offer's item must be in the database, for title, level and picture are read from it
        // without a check.
        var item = QelWorldDatabase.Instance.GetItem(offer.itemId)!;
        bool isSelected = offer.offerId == _stallNetSelectedOfferId;
        bool isEven = i % 2 == 0;
        // Rows stand 23 apart. The fifteenth starts at 27 + 23 * 14 = 349 and ends at 371.5, just
        // inside the table's 372, so more rows per page need a taller table.
        var (name, place, size) = ("Row_" + i, new Vector2(2, -27 - 23 * i), new Vector2(622, 22.5f));
        var row = isSelected ? Framed(table, name, place, size, new(0.14f, 0.28f, 0.44f, 0.96f), new(0.95f, 0.84f, 0.4f, 0.94f))
            : Pic(table, name, place, size, Common + "com_bar01_mid.png", new(0.05f, 0.058f, 0.068f, 0.94f),
                isEven ? new(0.96f, 0.96f, 0.96f, 0.94f) : new(0.84f, 0.86f, 0.9f, 0.94f));
        Press(row, () =>
        {
            (_stallNetOpenDropdown, _stallNetSelectedOfferId) = (MarketFilter.None, offer.offerId);
            RefreshStallNetwork();
        });
        string title = item.WithPlusAndSeal(offer.optLevel);
        // A required level above 1 wins, then a degree above 1. An item of level 1 and degree 3
        // reads "Bậc 3"; with neither it reads "1".
        string level = item.reqLevel > 1 ? $"{item.reqLevel}" : offer.degree > 1 ? $"Bậc {offer.degree}" : "1";
        Cell("No", 0, 44, $"{number}", isSelected ? new(1, 0.95f, 0.68f) : new(0.84f, 0.86f, 0.9f));
        Cell("Lv", 44, 68, level, new(0.9f, 0.92f, 0.95f));
        var icon = Icon(row, "Ic", new(134, -1.25f), new(20, 20), QelWorldWindowsUI.IconOf(item));
        if (icon) QelWorldWindowsUI.AttachSealSlotEffect(icon.Rect, item);
        // A seal decides the colour before the plus does; only unsealed goods at +3 or more get
        // the light blue.
        Cell("Nm", 180, 226, title + (offer.isPlayerStall ? " [Của bạn]" : ""), item.sealTier switch
        {
            1 => new(0.54f, 0.92f, 1),
            2 => new(0.92f, 0.62f, 1),
            > 2 => new(1, 0.86f, 0.34f),
            _ => offer.optLevel > 2 ? new(0.62f, 0.88f, 1) : new(0.95f, 0.95f, 0.95f),
        }, TextAlign.MiddleLeft);
        Cell("Ct", 408, 74, $"{offer.count}", new(0.92f, 0.94f, 0.96f));
        Cell("Pr", 484, 132, $"{offer.goldPrice:N0}", PriceColors.GetVantorraPriceColor(offer.goldPrice), TextAlign.MiddleRight);
        Hint(row, () => ItemTitles.Many(title, offer.count), () => AboutOffer.BuildStallNetTooltipBody(offer, item));

        void Cell(string name, float x, float width, string text, Color color, TextAlign align = TextAlign.MiddleCentre) =>
            Words(row, name, new(x, 0), new(width, 22.5f), text, color, 10, align).BestFit = (7, 10);
    }

    void DrawOfferPages(UiNode panel, int pages)
    {
        // Shows at most seven page numbers with the current one in the middle where possible. Of
        // 20 pages, index 10 gives 7 to 13, index 0 gives 0 to 6 and index 19 gives 13 to 19.
        int last = Math.Min(pages - 1, Math.Max(0, _stallNetPage - 3) + 6), first = Math.Max(0, last - 6), count = last - first + 1;
        // Centres the pager on a width of 642: seven numbers and two arrows take 24 * 7 + 48 =
        // 216, so it starts at 213.
        float x = (642 - (24 * count + 48)) / 2f;
        Arrow("Prev", x, "com_qst_lefttarrow_button", -1);
        for (int i = 0; i < count; i++)
        {
            int page = first + i;
            bool isOn = page == _stallNetPage;
            var box = Box(panel, "Page_" + page, new(x + 22 + 24 * i, -460), new(22, 18),
                isOn ? new(0.28f, 0.24f, 0.12f, 0.95f) : new(0, 0, 0, 0.001f));
            if (isOn) AddGoldBorder(box, new(0.88f, 0.76f, 0.36f, 0.9f));
            Words(box, "T", default, new(22, 18), $"{page + 1}", isOn ? new(1, 0.92f, 0.45f) : new(0.82f, 0.85f, 0.9f), align: TextAlign.MiddleCentre,
                bold: isOn);
            if (!isOn) Press(box, () => Turn(page));
        }
        Arrow("Next", x + 24 * count + 24, "com_qst_rightarrow_button", 1);

        void Arrow(string name, float at, string picture, int way)
        {
            var arrow = Pic(panel, name, new(at, -460), new(18, 18), $"{Common}{picture}.png", new(0.14f, 0.14f, 0.16f, 0.95f));
            // The arrow's picture is always drawn, but it can be pressed only when there is a page
            // in that direction.
            if (_stallNetPage + way >= 0 && _stallNetPage + way < pages)
                QelUiFactory.ApplyButtonSpriteState(Press(arrow, () => Turn(_stallNetPage + way)), $"{Common}{picture}.ddj");
        }

        void Turn(int page)
        {
            (_stallNetPage, _stallNetOpenDropdown) = (page, MarketFilter.None);
            RefreshStallNetwork();
        }
    }
}
