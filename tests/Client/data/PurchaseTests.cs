namespace Client.Tests;

/// <summary>What was ordered arrives exactly when it was paid, whatever happens before the service has answered.</summary>
public sealed class PurchaseTests : IDisposable
{
    const int Potion = 8005;

    readonly FakeService _service = new();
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
        _service.Answers["/api/auth/login"] = (200, $$"""{"ok":true,"username":"{{account}}","token":"{{Guid.NewGuid()}}","orimBalance":{{balance}},"""
            + $$""" "characters":[{"characterName":"{{hero}}","level":{{level}} }]}""");
        _service.Answers["/api/characters/sync"] = (200, $$"""{"ok":true,"orimBalance":{{balance}}}""");
        bool isIn = false;
        QelOnlineClient.Instance.LoginAsync(account, "secret", (_, _) => isIn = true);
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
        Until(() => QelSaveProfileStore.Store.purchases.Count == 0);
        Assert.Equal(arrived, Potions);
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

    /// <summary>Balances as they are heard, those after a "+" with a top-up of 500.</summary>
    [Theory]
    [InlineData("70", true)]
    [InlineData("100", false)]
    [InlineData("+600 600", false)]
    [InlineData("+600 570", true)]
    [InlineData("+570", true)]
    public void TheBalanceTellsWhatWasPaid(string heard, bool isPaid)
    {
        var purchase = new QelPurchase { price = 30, balanceBefore = 100 };
        foreach (string balance in heard.Split(' ')) purchase.Hear(int.Parse(balance), balance[0] == '+' ? 500 : 0);
        Assert.Equal(isPaid, purchase.isPaid);
    }
}
