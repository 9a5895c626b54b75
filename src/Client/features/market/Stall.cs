namespace Client;

/// <summary>The hero's own stall: ten places for things that stay in his bag until somebody takes them. It sells only while it is open.</summary>
sealed class Stall
{
    public const int Places = 10;
    const int TalkLines = 14, FirstOfferId = 900_000;

    public readonly List<StallListing> Listings = [];
    public readonly List<string> Talk = [], Visitors = [];

    public string Title = "";   // empty = the usual one
    public string? Greeting;   // null = the usual one

    public bool IsOpen { get; private set; }

    public static string NameOf(string? keeper) =>
        string.IsNullOrWhiteSpace(keeper) ? QelLocalization.TranslateUiText("Gian hàng cá nhân") : PlayerText.Around(keeper, "Gian hàng của {0}");

    public string TitleOf(string? keeper) => Title.Length > 0 ? Title : NameOf(keeper);

    public StallListing? At(int place) => Listings.Find(listing => listing.Slot == place);

    /// <summary>Empty when it may lie there.</summary>
    public string WhyNotLay(QelInvItemEntry entry) =>
        IsOpen ? "Hãy nhấn 'Sửa đổi' để tạm dừng Gian hàng trước khi thêm vật phẩm!"
        : Listings.Exists(listing => listing.Entry == entry) ? "Vật phẩm này đã được bày trên quầy rồi!"
        : Listings.Count >= Places ? "Gian hàng đã đạt tối đa 10 vật phẩm!"
        : "";

    /// <summary>What has left the bag has left the stall.</summary>
    public void Count(QelSavedCharacter keeper)
    {
        Listings.RemoveAll(listing => !keeper.inventory.Contains(listing.Entry) || listing.Entry.itemId != listing.ItemId);
        foreach (var listing in Listings) listing.Count = Math.Clamp(listing.Count, 1, Math.Max(1, listing.Entry.count));   // some were used
    }

    /// <summary>As others would see on the market what is sold here.</summary>
    public List<MarketOffer> Offers(QelSavedCharacter keeper, string city)
    {
        List<MarketOffer> offers = [];
        if (!IsOpen) return offers;
        Count(keeper);
        foreach (var listing in Listings)
        {
            if (QelWorldDatabase.Instance.GetItem(listing.ItemId) is not { } item) continue;
            var (classKey, typeKey) = MarketKinds.ClassifyItemForStallNetwork(item);
            offers.Add(new()
            {
                offerId = FirstOfferId + offers.Count, seller = keeper.characterName, city = city, classKey = classKey,
                typeKey = typeKey, itemId = item.id, degree = Math.Max(1, item.degree), reqLevel = Math.Max(1, item.reqLevel),
                goldPrice = listing.Price, count = listing.Count, optLevel = listing.Entry.optLevel, isPlayerStall = true,
            });
        }
        return offers;
    }

    public void Open(string keeper)
    {
        IsOpen = true;
        Visitors.Clear();
        Visitors.Add($"{keeper} {QelLocalization.TranslateUiText("(Chủ)")}");
        Say($"[Gian hàng] Đã mở bán \"{PlayerText.Name(TitleOf(keeper))}\" ({Listings.Count} vật phẩm).");
    }

    /// <summary>What lies there can be changed again.</summary>
    public void Close()
    {
        IsOpen = false;
        Visitors.Clear();
    }

    public void Say(string line)
    {
        Talk.Add(line);
        if (Talk.Count > TalkLines) Talk.RemoveAt(0);
    }
}
