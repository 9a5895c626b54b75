namespace Client;

/// <summary>By what offers are sorted: when they came, or one of their columns.</summary>
enum MarketOrder { Arrival, Level, Name, Count, Price }

/// <summary>What the hero looks for among the offers of all stalls, and in which order he reads them.</summary>
sealed class MarketSearch
{
    public string Class = MarketKinds.All, Type = MarketKinds.All, Text = "";
    public int Degree;   // 0 = any

    public MarketOrder Order { get; private set; }
    public bool Rises { get; private set; } = true;

    public void Choose(MarketFilter filter, string key)
    {
        if (filter == MarketFilter.Class) (Class, Type) = (key, MarketKinds.All);
        else if (filter == MarketFilter.Type) Type = key;
        else Degree = int.Parse(key);
    }

    /// <summary>The same again turns it round. Prices begin with the highest.</summary>
    public void SortBy(MarketOrder order) => (Rises, Order) = (order == Order ? !Rises : order != MarketOrder.Price, order);

    public List<MarketOffer> Find(IEnumerable<MarketOffer> offers)
    {
        var found = offers.Where(IsAskedFor).ToList();
        found.Sort((a, b) =>
        {
            int order = Order switch
            {
                MarketOrder.Level => a.reqLevel.CompareTo(b.reqLevel),
                MarketOrder.Name => string.Compare(NameOf(a), NameOf(b), StringComparison.OrdinalIgnoreCase),
                MarketOrder.Count => a.count.CompareTo(b.count),
                MarketOrder.Price => a.goldPrice.CompareTo(b.goldPrice),
                _ => 0,
            };
            if (order == 0) order = a.offerId.CompareTo(b.offerId);
            return Rises ? order : -order;
        });
        return found;
    }

    static string? NameOf(MarketOffer offer) => QelWorldDatabase.Instance.GetItem(offer.itemId)?.name;

    bool IsAskedFor(MarketOffer offer)
    {
        if (Class != MarketKinds.All && Class != offer.classKey) return false;
        if (Type != MarketKinds.All && Type != offer.typeKey) return false;
        if (Degree > 0 && Degree != offer.degree) return false;
        return NameOf(offer) is { } name && (Says(name) || Says(offer.seller) || Says(QelLocalization.TranslateUiText(offer.city)));

        bool Says(string words) => words.IsFoundBy(Text);
    }
}
