/*
 * Buys from the mall through a fake service, to check who pays and who gets the goods when the
 * answer is late, the session ends or the service is down. The constructor makes the world, points
 * the configuration at the fake service, prepares its answers and only then logs in, so a test
 * starts signed in with two characters and 100 orim. Results come later, so tests run the host
 * with Until before they check them.
 */
namespace Client.Tests;

public sealed class MallTests : IDisposable
{
    readonly FakeService _service = new();
    readonly Pockets _pockets;

    public MallTests()
    {
        _pockets = new();
        QelPatchUpdater.ConfigText = () => $$"""{"enabled":false,"gameServerApiUrl":"{{_service.Address}}","allowOfflineFallback":true}""";
        _service.LogsIn("t", """[{"characterName":"Lan Anh"},{"characterName":"Minh"}]""", orim: 100);
        // 70 is what remains of 100 after the offer's price of 30.
        _service.Answers["/api/orim/spend"] = (200, """{"ok":true,"orimBalance":70}""");
        LogIn();
    }

    static void LogIn()
    {
        bool isIn = false;
        // The callback sets the flag whatever it is told, so a failed login ends the wait too.
        QelOnlineClient.Instance.LoginAsync("lan", "secret", (_, _) => isIn = true);
        Until(() => isIn);
        QelSaveProfileStore.Store.lastLoginId = "lan";
    }

    public void Dispose()
    {
        _pockets.Dispose();
        _service.Dispose();
    }

    static void Until(Func<bool> isTrue) => Host.Current!.Until(isTrue, 0.001);

    [Fact]
    public void WhatIsPaidForReachesItsBuyer()
    {
        var (world, characters) = (_pockets.World, QelSaveProfileStore.Store.characters);
        var potion = Pockets.Item("ETC_HP_POTION_01");
        var offer = new QelItemMallEntryDef { itemId = potion.id, orimPrice = 30, count = 5 };
        world.Stats.Bind(characters[0]);
        characters[0].inventory.Clear();
        // Holds the answer back, so the purchase stays pending and the balance must still be 100.
        _service.MayAnswer.Reset();
        Assert.True(world.TryBuyItemMall(offer));
        Host.Current!.Until(() => Texts().Exists(text => text.Text.Contains("Đang chờ máy chủ", StringComparison.Ordinal)), 0.05);
        Assert.Equal(100, characters[0].orimBalance);
        // The answer may come now, but before the host runs again the buyer's bag is filled to 32
        // and the other character is bound.
        _service.MayAnswer.Set();
        while (characters[0].inventory.Count < 32) characters[0].inventory.Add(new() { itemId = Pockets.Item("CH_SWORD_01_A").id });
        world.Stats.Bind(characters[1]);
        int before = characters[1].inventory.Sum(entry => entry.count);
        Until(() => characters[0].orimBalance == 70);
        // With no room in the bag, the five potions go to the buyer's storage, not to the
        // character bound at that moment.
        Assert.Equal([(potion.id, 5)], characters[0].storageItems.Select(entry => (entry.itemId, entry.count)));
        Assert.Equal(before, characters[1].inventory.Sum(entry => entry.count));

        QelOnlineClient.Instance.EnterOnlineWorld(characters[1], 1, default, 0);
        // The kick can only arrive once the connection stands.
        Until(() => _service.Connections > 0);
        _service.Send("""{"type":"kicked"}""");
        Until(() => !QelOnlineClient.Instance.IsAuthenticated);
        Assert.False(world.TryBuyItemMall(offer));   // no longer signed in: not the moment for free goods
        Assert.Equal(before, characters[1].inventory.Sum(entry => entry.count));

        List<TextBlock> Texts()
        {
            var texts = new List<TextBlock>();
            world.Hud.HudRoot.Collect(texts);
            return texts;
        }
    }

    /// <summary>While the service is away its account's balance can't be asked: who is made now may not spend it either.</summary>
    [Fact]
    public void WhoseAccountIsKnownToAServicePaysOnlyThere()
    {
        // The constructor has already logged in once, so the account is known when this second
        // login fails.
        _service.Answers["/api/auth/login"] = (503, "");
        LogIn();
        QelSavedCharacter hoa = new() { characterName = "Hoa", orimBalance = 100 };
        // Added after the failed login: her 100 orim are only local and must not pay, although
        // offline fallback is allowed.
        QelSaveProfileStore.AddCharacter(hoa);
        _pockets.World.Stats.Bind(hoa);
        Assert.False(_pockets.World.TryBuyItemMall(new() { itemId = Pockets.Item("ETC_HP_POTION_01").id, orimPrice = 30, count = 5 }));
        Assert.Equal(100, hoa.orimBalance);
    }
}
