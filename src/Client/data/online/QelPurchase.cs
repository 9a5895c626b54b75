namespace Client;

/// <summary>
/// Goods that were ordered for the premium currency. It stands in the profile from before the service is asked until the service has the hero with
/// them: neither the end of the program nor another account in between loses them, nor a hero who was played on elsewhere without them.
/// </summary>
public sealed class QelPurchase
{
    public string account = "", characterName = "";
    public int itemId, count, price;

    /// <summary>The last balance from which nothing was taken for it.</summary>
    public int balanceBefore;

    /// <summary>In seconds since 1970.</summary>
    public long sentAt;

    /// <summary>The service has taken the money.</summary>
    public bool isPaid;

    /// <summary>They lie in the bag, and only this machine knows.</summary>
    public bool isDelivered;

    /// <summary>
    /// The service cannot be asked about a purchase, only for the balance: one that nobody touched says that nothing was taken. Where a top-up
    /// came in between that was not announced, both may be; the player then gets what he ordered, rather than lose his money.
    /// </summary>
    /// <param name="balance">As the service has told it.</param>
    /// <param name="toppedUp">What has just been added to it.</param>
    public void Hear(int balance, int toppedUp = 0)
    {
        if (balance - Math.Max(toppedUp, 0) == balanceBefore) balanceBefore = balance;
        else isPaid = true;
    }
}
