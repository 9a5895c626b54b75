namespace Client;

/// <summary>
/// Goods that were ordered for the premium currency. It stands in the profile from before the service is asked until the service has the hero with
/// them: neither the end of the program nor another account in between loses them, nor a hero who was played on elsewhere without them.
/// </summary>
public sealed class QelPurchase
{
    public string account = "", characterName = "";

    /// <summary>Of the service, as <see cref="QelOnlineClient.AddressOf"/> tells it: only that one's balance says whether it is paid.</summary>
    public string address = "";
    public int itemId, count, price;

    /// <summary>The last balance from which nothing was taken for it.</summary>
    public int balanceBefore;

    /// <summary>In seconds since 1970.</summary>
    public long sentAt;

    /// <summary>The service has taken the money.</summary>
    public bool isPaid;

    /// <summary>They lie in the bag, and only this machine knows.</summary>
    public bool isDelivered;

    /// <summary>Not paid for longer than anybody waits: it never arrived, or is booked much later. The player may buy again.</summary>
    public bool isGivenUp;

    public bool IsOf(string account, string address) => this.account.Is(account) && this.address == address;

    /// <summary>
    /// The service cannot be asked about an order, only for the balance: those are paid whose prices are missing, exactly and together. Where a
    /// top-up came in between that was not announced, nobody can tell; the player then gets what still waits for its answer, rather than lose
    /// his money. An order that was given up hardly ever arrived: it needs its exact price.
    /// </summary>
    /// <param name="unpaid">All orders of the account that nobody has confirmed, given up or not, the oldest first.</param>
    /// <param name="balance">As the service has told it.</param>
    /// <param name="toppedUp">What has just been added to it.</param>
    public static void Hear(List<QelPurchase> unpaid, int balance, int toppedUp = 0)
    {
        if (unpaid.Count == 0) return;
        int missing = unpaid[^1].balanceBefore + Math.Max(toppedUp, 0) - balance;
        foreach (var paid in Worth(missing, unpaid) ?? unpaid.FindAll(order => !order.isGivenUp).TakeLast(1)) paid.isPaid = true;
        foreach (var order in unpaid) order.balanceBefore = balance;
    }

    /// <summary>Those that cost so much together, rather the newer ones.</summary>
    static List<QelPurchase>? Worth(int price, List<QelPurchase> orders)
    {
        if (price == 0) return [];
        if (price < 0 || orders is not [.. var older, var newest]) return null;
        return Worth(price - newest.price, older) is { } others ? [.. others, newest] : Worth(price, older);
    }
}
