namespace Client;

/// <summary>Something that another player's stall sells, or the player's own as others would see it.</summary>
sealed class MarketOffer
{
    public int offerId, itemId, degree, reqLevel, count = 1, optLevel;
    public string seller = "", city = "", classKey = "", typeKey = "";
    public long goldPrice;   // for the whole lot
    public bool isPlayerStall, sold;
}
