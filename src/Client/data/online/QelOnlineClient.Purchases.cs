namespace Client;

// What becomes of a purchase whose answer was lost: the balance tells, now or at the account's next login.
public sealed partial class QelOnlineClient
{
    const double UsualBooking = 15,   // seconds; an order that has not been booked by then hardly ever arrives
        LongestDoubt = 25,   // before the player is told that he has to wait
        LongestBooking = 3600,   // a login after that settles it for good
        QuestionPause = 3, LongestQuestionPause = 30;
    const int MostDoubtful = 12;

    /// <summary>For the player, as soon as he is in the world; put into words there, for whoever is played and in his language.</summary>
    readonly Queue<Func<string>> _purchaseNews = new();
    QelPurchase? _awaited;   // its buyer is told by the answer to his order
    bool _isAsking;
    int _balancesAnswered;

    static List<QelPurchase> Purchases => QelSaveProfileStore.Store.purchases;

    static long UnixNow => new DateTimeOffset(Clock.UtcNow, TimeSpan.Zero).ToUnixTimeSeconds();

    /// <summary>What this account has ordered and not got yet.</summary>
    QelPurchase? OpenPurchase => IsAuthenticated ? Purchases.Find(one => IsOpen(one) && IsOurs(one)) : null;

    bool IsOurs(QelPurchase purchase) => purchase.IsOf(Username, ServiceAddress);

    static bool IsOpen(QelPurchase purchase) =>
        !purchase.isDelivered && (purchase.isPaid || !purchase.isGivenUp) && Purchases.Contains(purchase);

    static void TellPurchases(string account, string address, int balance, int toppedUp = 0) =>
        QelPurchase.Hear([.. Purchases.Where(one => !one.isPaid && one.IsOf(account, address)).TakeLast(MostDoubtful)], balance, toppedUp);

    /// <summary>The balance as the service has just given it to who asked.</summary>
    void HearBalance(int balance)
    {
        _balancesAnswered++;
        bool isToppedUp = balance > OrimBalance && IsWebSocketConnected;   // the socket tells by how much, and with that what else was taken
        if (!isToppedUp) TellPurchases(Username, ServiceAddress, balance);
        ApplyAuthoritativeOrim(balance, 0, null);
    }

    void HearTopUp(int balance, int added, string message)
    {
        _balanceChanges++;
        TellPurchases(Username, ServiceAddress, balance, added);
        ApplyAuthoritativeOrim(balance, added, message);
    }

    /// <summary>The balance at a login: what is missing was ordered here, however late it was booked.</summary>
    void SettlePurchases(int balance)
    {
        foreach (var old in Purchases) if (old.IsOf(Username, "")) old.address = ServiceAddress;   // stored before there were several services
        TellPurchases(Username, ServiceAddress, balance);
        Purchases.RemoveAll(one => one is { isGivenUp: true, isPaid: false } && IsOurs(one) && IsOlderThan(one, LongestBooking));
    }

    static bool IsOlderThan(QelPurchase purchase, double seconds) => Math.Abs(UnixNow - purchase.sentAt) >= seconds;

    void KeepPurchases()
    {
        if (_purchaseNews.TryPeek(out var news) && QelWorldManager.TellOfPurchase(news)) _purchaseNews.Dequeue();
        if (_isPaying || OpenPurchase is not { } open) return;
        if (open.isPaid) Deliver(open);
        else if (!_isAsking) Routines.Start(this, AskAbout(open));
    }

    /// <summary>
    /// The goods reach their hero in the same write of the profile that notes it: never twice, never not at all. False while another account's
    /// heroes are here; they come with its next login then.
    /// </summary>
    bool Deliver(QelPurchase paid)
    {
        var store = QelSaveProfileStore.Store;
        if (IsLocalMode || !IsOurs(paid)) return false;
        var hero = store.characters.Find(one => one.characterName.Is(paid.characterName)) ?? QelSaveProfileStore.ActiveCharacter;
        if (hero == null || !IsOpen(paid)) return false;
        (paid.isDelivered, paid.characterName) = (true, hero.characterName);
        _purchaseNews.Enqueue(QelWorldManager.PutPaidGoods(hero, paid.itemId, paid.count, paid.price));
        QelSaveProfileStore.Save(hero);
        return true;
    }

    /// <summary>A hero who comes from the service does not have what its predecessor here had got.</summary>
    void DeliverAgainTo(QelSavedCharacter hero)
    {
        foreach (var purchase in Purchases)
            if (IsOurs(purchase) && purchase.characterName.Is(hero.characterName)) purchase.isDelivered = false;
    }

    /// <summary>
    /// The service has him with goods of which it never said so: from here, or because he had to buy them again elsewhere. Like an order that was
    /// given up long ago they come once more if exactly their price is missing, and are forgotten if not.
    /// </summary>
    void DoubtGoodsOf(QelSavedCharacter hero)
    {
        foreach (var had in Purchases.Where(one => one.isDelivered && IsOurs(one) && one.characterName.Is(hero.characterName)))
        {
            had.isDelivered = had.isPaid = false;
            had.isGivenUp = true;
            had.balanceBefore = hero.orimBalance;
            had.sentAt = 0;
        }
    }

    IEnumerator<Wait> AskAbout(QelPurchase open)
    {
        string token = AuthToken;
        _isAsking = true;
        try
        {
            for (int asked = 1; token == AuthToken && IsOpen(open) && !open.isPaid; asked++)
            {
                bool isLate = IsOlderThan(open, UsualBooking);
                int answers = _balancesAnswered;
                if (QelSaveProfileStore.ActiveCharacter is { } character) yield return Wait.For(Sync(character, null));
                if (isLate && _balancesAnswered > answers && !open.isPaid)
                {
                    open.isGivenUp = true;
                    QelSaveProfileStore.SaveLocalOnly();
                    if (_awaited != open) _purchaseNews.Enqueue(() =>
                        $"Lần mua [{QelWorldManager.GoodsOf(open.itemId, open.count)}] không được xác nhận. "
                        + "Bạn có thể mua lại; nếu Orim vẫn bị trừ cho lần này, hàng sẽ tới sau.");
                }
                else if (!open.isPaid) yield return Wait.Real(Math.Min(QuestionPause * asked, LongestQuestionPause));
            }
        }
        finally
        {
            _isAsking = false;
        }
    }
}
