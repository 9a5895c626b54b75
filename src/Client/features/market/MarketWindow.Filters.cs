/*
 * Draws the three filter fields above the offer list and the one list of choices that may hang
 * below them. A click on a field only records which list is open and redraws the window, whose
 * refresh then calls DrawOfferChoices. A choice goes through ShowOffers, which applies it to the
 * search, closes the list and returns to the first page.
 */
namespace Client;

/// <summary>Which list of the market's filters hangs open.</summary>
enum MarketFilter { None, Class, Type, Degree }

// Class, type and degree of what is looked for.
sealed partial class MarketWindow
{
    /// <summary>
    /// One value for all three fields, so two lists cannot be open at once.
    /// </summary>
    MarketFilter _stallNetOpenDropdown;

    void DrawOfferFilters(UiNode panel)
    {
        var bar = Box(panel, "Filters", new(8, -8), new(626, 40), new(0.11f, 0.115f, 0.125f, 0.96f));
        Stone(bar, "Tile", 0, new(0.9f, 0.92f, 0.94f));
        AddFrame(bar, 7, "interface/frame/frameg_wnd");
        DrawComboField(bar, "Loại lớn", 8, 64, 154, MarketKinds.GetStallNetClassLabel(_marketSearch.Class), MarketFilter.Class);
        DrawComboField(bar, "Loại nhỏ", 224, 280, 146, MarketKinds.GetStallNetTypeLabel(_marketSearch.Class, _marketSearch.Type), MarketFilter.Type);
        DrawComboField(bar, "Cấp bậc", 432, 488, 126, _marketSearch.Degree < 1 ? "Tất cả" : $"Bậc {_marketSearch.Degree}", MarketFilter.Degree);
    }

    void DrawComboField(UiNode bar, string label, float labelX, float x, float width, string value, MarketFilter filter)
    {
        Words(bar, "L_" + label, new(labelX, -10), new(52, 20), label, new(0.94f, 0.86f, 0.64f), align: TextAlign.MiddleRight);
        var box = Box(bar, "Combo_" + filter, new(x, -9), new(width, 22), Color.White);
        AddBlackSquarePanel(box, darkFill: true);
        Words(box, "T", new(6, 0), new(width - 24, 22), value, new(0.95f, 0.96f, 0.98f)).BestFit = (7, 10);
        Icon(box, "Arrow", new(width - 19, -3), new(16, 16), UiSp(Common + "com_qst_downarrow_button.png"));
        // A click on the field whose list is already open closes it.
        Press(box, () => OpenFilter(_stallNetOpenDropdown == filter ? MarketFilter.None : filter));
    }

    void OpenFilter(MarketFilter filter)
    {
        _stallNetOpenDropdown = filter;
        RefreshStallNetwork();
    }

    void DrawOfferChoices(UiNode panel)
    {
        // A nearly invisible sheet over the whole panel takes clicks beside the list and closes
        // it. It is made before the list so that the list lies on top.
        var behind = UiNode.Fill(panel, "Behind");
        behind.Add<Image>().Color = new(0, 0, 0, 0.01f);
        behind.Add<Button>().Clicked += () => OpenFilter(MarketFilter.None);
        // Each x is the field's place in the bar plus the bar's own 8, so the list hangs under its
        // field: 64 becomes 72, 280 becomes 288, 488 becomes 496. Move both together. Degree 0
        // stands for no limit.
        var (x, width, options, current) = _stallNetOpenDropdown switch
        {
            MarketFilter.Class => (72f, 154f, MarketKinds.StallNetClasses, _marketSearch.Class),
            MarketFilter.Type => (288, 146, MarketKinds.GetStallNetTypesForClass(_marketSearch.Class), _marketSearch.Type),
            _ => (496, 126, Enumerable.Range(0, 12).Select(degree => ($"{degree}", degree == 0 ? "Tất cả" : $"Bậc {degree}")).ToArray(),
                $"{_marketSearch.Degree}"),
        };
        // Each row takes 21 and the frame 6: the twelve degrees need 258 and fit, while thirteen
        // rows would need 279 and are held at 260.
        var list = Framed(panel, "Choices", new(x, -39), new(width, MathF.Min(21 * options.Length + 6, 260)), new(0.045f, 0.052f, 0.068f, 0.99f),
            new(0.76f, 0.66f, 0.36f, 0.96f));
        for (int i = 0; i < options.Length; i++)
        {
            var (key, label) = options[i];
            bool isOn = key == current;
            var option = Box(list, "Option_" + key, new(3, -3 - 21 * i), new(width - 6, 20),
                isOn ? new(0.22f, 0.36f, 0.52f, 0.96f) : new(0.06f, 0.07f, 0.09f, 0.88f));
            Words(option, "T", new(6, 0), new(width - 14, 20), label, isOn ? new(1, 0.94f, 0.58f) : new(0.92f, 0.94f, 0.96f));
            Press(option, () => ShowOffers(() => _marketSearch.Choose(_stallNetOpenDropdown, key)));
        }
    }

    /// <summary>
    /// A fresh search drops filters, text and sorting together, before the stock is made anew.
    /// </summary>
    void RenewOffers() => ShowOffers(() =>
    {
        _marketSearch = new();
        SeedMarketOffers();
        Tell("Đã làm mới dữ liệu Mạng lưới Gian hàng!");
    });
}
