namespace Client.Tests;

/// <summary>What was ordered arrives exactly when it was paid, whatever happens before the service has answered.</summary>
public sealed class PurchaseTests : IDisposable
{
    const int Potion = 8005;

    FakeService _service = new();
    readonly string _disk = Directory.CreateTempSubdirectory("purchase-").FullName;
    Host _host = null!;

    public PurchaseTests() => StartProgram();

    public void Dispose()
    {
        _host.Dispose();
        _service.Dispose();
        Directory.Delete(_disk, true);
    }

    void StartProgram()
    {
        _host = Host.Headless();
        if (Directory.GetFiles(_disk) is [var profile]) File.Copy(profile, QelSaveProfileStore.SavePath);
        QelPatchUpdater.ConfigText = () => $$"""{"enabled":false,"gameServerApiUrl":"{{_service.Address}}"}""";
    }

    /// <summary>The time of the game may run faster than that of the service.</summary>
    void Until(Func<bool> isTrue) => _host.Until(isTrue, 0.05);

    void Login(string account, string hero, int balance, int level = 1)
    {
        _service.Answers["/api/auth/login"] =
            (200, $$"""{"ok":true,"username":"{{account}}","token":"{{Guid.NewGuid()}}","orimBalance":{{balance}},"""
            + $$""" "characters":[{"characterName":"{{hero}}","level":{{level}} }]}""");
        _service.Answers["/api/characters/sync"] = (200, $$"""{"ok":true,"orimBalance":{{balance}}}""");
        bool isIn = false;
        QelOnlineClient.Instance.LoginAsync(account, "secret", (_, _) => isIn = true);
        Until(() => isIn || QelOnlineClient.Instance.Question != null);
        QelOnlineClient.Instance.Question?.Answer = false;   // the service's
        Until(() => isIn);
    }

    static int Potions => QelSaveProfileStore.Store.characters.Sum(hero => hero.inventory.Where(had => had.itemId == Potion).Sum(had => had.count));

    /// <summary>The balance was 100, the price 30.</summary>
    [Theory]
    [InlineData(70, 5)]
    [InlineData(100, 0)]
    [InlineData(570, 5)]   // topped up since
    public void TheProgramEndsBeforeTheAnswer(int balance, int arrived)
    {
        Login("lan", "Lan", 100);
        _service.MayAnswer.Reset();
        QelOnlineClient.Instance.SpendOrimOnline(30, "Mua Bình x5", Potion, null, 5);
        Until(() => _service.Requests.Any(request => request.Path.EndsWith("spend")));
        File.Copy(QelSaveProfileStore.SavePath, Path.Combine(_disk, "profile"));   // as a crash leaves it
        _host.Dispose();
        _service.MayAnswer.Set();

        StartProgram();
        Login("minh", "Minh", 1000);
        _host.Seconds(20, 0.05);
        Assert.Equal(0, Potions);
        Login("lan", "Lan", balance);
        Until(() => QelSaveProfileStore.Store.purchases.TrueForAll(one => one.isGivenUp));
        Assert.Equal(arrived, Potions);
    }

    /// <summary>An account of the same name, with 30 less from the beginning.</summary>
    [Fact]
    public void TheBalanceAtAnotherServiceSaysNothing()
    {
        Login("lan", "Lan", 100);
        _service.Answers["/api/orim/spend"] = _service.Answers["/api/characters/sync"] = (-1, "");
        QelOnlineClient.Instance.SpendOrimOnline(30, "Mua Bình x5", Potion, null, 5);
        Until(() => _service.Requests.Any(request => request.Path.EndsWith("spend")));
        using var first = _service;
        _service = new();
        Login("lan", "Lan", 70);
        _host.Seconds(5, 0.05);
        Assert.Equal(0, Potions);
        _service.Dispose();
        _service = first;
        Login("lan", "Lan", 70);
        Until(() => Potions == 5);
    }

    /// <summary>The player was told that nothing was paid, and bought something for 50 meanwhile.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsBookedMuchLaterComesAllTheSame(bool staysIn)
    {
        Login("lan", "Lan", 100);
        _service.Answers["/api/orim/spend"] = (-1, "");
        string? told = null;
        Buy(30, 5);
        Until(() => told != null);
        Assert.StartsWith("Không thể kết nối", told);
        _service.Answers["/api/orim/spend"] = (200, """{"ok":true,"orimBalance":50}""");
        _service.Answers["/api/characters/sync"] = (200, """{"ok":true,"orimBalance":50}""");
        Buy(50, 1);
        Until(() => QelOnlineClient.Instance.IsSynced && Potions > 0);
        _host.Seconds(5, 0.05);
        Assert.Equal(1, Potions);
        if (staysIn)
        {
            _service.Answers["/api/characters/sync"] = (200, """{"ok":true,"orimBalance":20}""");
            QelSaveProfileStore.Save();
        }
        else Login("lan", "Lan", 20);
        Until(() => Potions >= 5);

        void Buy(int price, int count) =>
            QelOnlineClient.Instance.SpendOrimOnline(price, "Mua Bình", Potion, (_, message, _) => told = message, count);
    }

    /// <summary>Any answer may bring the new balance before the service says where it comes from.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATopUpIsNoPayment(bool isSeenBefore)
    {
        Login("lan", "Lan", 100);
        QelOnlineClient.Instance.EnterOnlineWorld(QelSaveProfileStore.Store.characters[0], 1, default, 0);
        Until(() => QelOnlineClient.Instance.IsWebSocketConnected);
        _service.Answers["/api/orim/spend"] = _service.Answers["/api/characters/sync"] = (503, "");
        bool isTold = false;
        QelOnlineClient.Instance.SpendOrimOnline(30, "Mua Bình x5", Potion, (_, _, _) => isTold = true, 5);
        Until(() => _service.Requests.Any(request => request.Path.EndsWith("spend")));
        if (isSeenBefore)
        {
            _service.Answers["/api/characters/sync"] = (200, """{"ok":true,"orimBalance":600}""");
            Until(() => QelOnlineClient.Instance.OrimBalance == 600);
        }
        _service.Send("""{"type":"orim_update","orimBalance":600,"addedOrim":500}""");
        Until(() => QelOnlineClient.Instance.OrimBalance == 600);
        _service.Answers["/api/characters/sync"] = (200, """{"ok":true,"orimBalance":600}""");
        Until(() => isTold);
        Assert.Equal(0, Potions);
    }

    /// <summary>The service booked and went away, for longer than anybody waits in front of a shop.</summary>
    [Fact]
    public void NobodyPaysTwiceWhileTheServiceIsAway()
    {
        Login("lan", "Lan", 100);
        _service.Answers["/api/orim/spend"] = _service.Answers["/api/characters/sync"] = (503, "");
        var told = new List<string>();
        Buy();
        Until(() => told.Count == 1);
        Assert.Contains("Đừng mua lại", told[0]);
        Buy();
        Assert.Contains("đang xử lý lần mua trước", told[1]);
        _service.Answers["/api/characters/sync"] = (200, """{"ok":true,"orimBalance":70}""");
        Until(() => Potions == 5);
        Assert.Single(_service.Requests, request => request.Path.EndsWith("spend"));

        void Buy() => QelOnlineClient.Instance.SpendOrimOnline(30, "Mua Bình x5", Potion, (_, message, _) => told.Add(message), 5);
    }

    /// <summary>The service takes no saves for a while, and the player goes on at another machine.</summary>
    [Fact]
    public void GoodsThatTheServiceNeverSawComeAgainToAHeroWhoWasPlayedElsewhere()
    {
        Login("lan", "Lan", 100);
        _service.Answers["/api/orim/spend"] = (200, """{"ok":true,"orimBalance":70}""");
        _service.Answers["/api/characters/sync"] = (401, "");
        QelOnlineClient.Instance.SpendOrimOnline(30, "Mua Bình x5", Potion, null, 5);
        Until(() => Potions == 5);
        Until(() => QelOnlineClient.Instance.IsSynced);
        Login("lan", "Lan", 70, level: 2);
        Until(() => Potions == 5);
        Assert.Equal(2, QelSaveProfileStore.Store.characters[0].level);
        Until(() => QelSaveProfileStore.Store.purchases.Count == 0);
        Login("lan", "Lan", 70, level: 3);   // the potions were drunk there
        _host.Seconds(1, 0.05);
        Assert.Equal(0, Potions);
    }

    /// <summary>
    /// Orders for 30, 40 and 30, some of them given up. Balances as they are heard, those after a "+" with a top-up of 500.
    /// </summary>
    [Theory]
    [InlineData("100", "")]
    [InlineData("70", "C")]
    [InlineData("60", "B")]
    [InlineData("40", "AC")]
    [InlineData("60 30", "BC")]
    [InlineData("+600 600", "")]
    [InlineData("+600 560", "B")]
    [InlineData("+570", "C")]
    [InlineData("560", "C")]   // topped up, and nobody said so
    [InlineData("560", "", "ABC")]
    [InlineData("560", "B", "AC")]
    [InlineData("600 530", "BC", "ABC")]
    [InlineData("40", "AC", "A")]
    public void TheBalanceTellsWhatWasPaid(string heard, string paid, string givenUp = "")
    {
        QelPurchase[] orders = [New("A", 30), New("B", 40), New("C", 30)];
        foreach (string balance in heard.Split(' '))
            QelPurchase.Hear([.. orders.Where(order => !order.isPaid)], int.Parse(balance), balance[0] == '+' ? 500 : 0);
        Assert.Equal(paid, string.Concat(orders.Where(order => order.isPaid).Select(order => order.characterName)));

        QelPurchase New(string name, int price) =>
            new() { characterName = name, price = price, balanceBefore = 100, isGivenUp = givenUp.Contains(name) };
    }
}
