namespace Client.Tests;

/// <summary>Who goes on after a login, row by row. Two machines, and a service that forgets, falls back or moves.</summary>
public sealed class LoginTests : Machines
{
    const string Saves = "/api/characters/sync", Logins = "/api/auth/login";

    /// <summary>A hero of level 5 with 100 experience, played at home and then taken over elsewhere.</summary>
    void StartElsewhere()
    {
        Login();
        Create("Konrad", 5);
        Play("Konrad", 100);
        At("elsewhere");
        Login();
    }

    void LoseKonrad()
    {
        Client.DeleteCharacterCloud("Konrad");
        Until(() => !File.ReadAllText(ServiceFile).Contains("Konrad"));
    }

    [Fact]
    public void TheCopyLastTakenOverIsKnownHoweverMuchIsPlayed()
    {
        StartElsewhere();
        string backup = File.ReadAllText(ServiceFile);
        for (int i = 0; i < 40; i++) Play("Konrad", exp: 0, gold: 5);   // in town
        File.WriteAllText(ServiceFile, backup);
        RestartService();
        Login();
        Assert.Equal(200, Hero("Konrad").gold);
        At("new");
        Login();
        Assert.Equal(200, Hero("Konrad").gold);
    }

    [Fact]
    public void WhoWasCalledBackElsewhereIsFreeHereToo()
    {
        StartElsewhere();
        QelSaveProfileStore.RequestDelete(Hero("Konrad"));
        Settle();
        At("home");
        Login();
        QelSaveProfileStore.RestoreCharacter(Hero("Konrad"));
        Settle();
        At("elsewhere");
        Login();
        Assert.False(Hero("Konrad").IsPendingDelete);
    }

    /// <summary>The service would let the weak one replace the strong one. He isn't sent before the player has chosen, and then at once.</summary>
    [Theory]
    [InlineData("Kunz")]
    [InlineData("Konrad2")]
    public void WhoWasNeverSentMakesRoomForANamesake(string name)
    {
        StartElsewhere();
        At("new");
        Service.Troubles[Logins] = (503, false);
        Login();
        Create("Konrad");
        Play("Konrad", gold: 7);
        Service.Troubles.Clear();
        Login();
        Assert.Equal((5, 0), (Hero("Konrad").level, Hero("Konrad").gold));
        Assert.Equal(7, Hero("Konrad2").gold);
        Assert.NotNull(Client.ObjectionTo(Hero("Konrad2")));
        Play("Konrad2");
        Assert.DoesNotContain("Konrad2", File.ReadAllText(ServiceFile));
        if (name != "Konrad2") QelSaveProfileStore.Rename(Hero("Konrad2"), name);
        Client.TakeObjectionTo(Hero(name));
        Settle();
        At("home");
        Login();
        Assert.Equal(["Konrad", name], Heroes.Select(hero => hero.characterName).Order());
    }

    [Fact]
    public void WhoWasPlayedOnElsewhereComesWithoutAWord()
    {
        StartElsewhere();
        Play("Konrad");
        At("home");
        Login();
        Assert.Equal(110, Hero("Konrad").exp);
        Assert.Empty(Client.HeroNews);
        Assert.Empty(Directory.GetFiles(DataFiles.Folder, "*.before-login-*"));
    }

    /// <summary>The last save at home never arrived, and he was played on elsewhere.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhereBothWerePlayedThePlayerChooses(bool isOurs)
    {
        Login();
        Create("Konrad", 5);
        Service.Troubles[Saves] = (401, false);
        Play("Konrad", gold: 500);
        Service.Troubles.Clear();
        At("elsewhere");
        Login();
        Play("Konrad", gold: 7);
        At("home");
        Login(answer: isOurs);
        Assert.Equal(isOurs ? 500 : 7, Hero("Konrad").gold);
        string file = Assert.Single(Directory.GetFiles(DataFiles.Folder, "*.before-login-*"));
        Assert.Contains($"\"gold\":{(isOurs ? 7 : 500)}", File.ReadAllText(file));
        Assert.Contains(Path.GetFileName(file), Assert.Single(Client.HeroNews));
        Login();
        Assert.Equal(isOurs ? 500 : 7, Hero("Konrad").gold);
        At("elsewhere");
        Login();
        Assert.Equal(isOurs ? 500 : 7, Hero("Konrad").gold);
    }

    [Fact]
    public void TheQuestionTellsCopiesApartThatDifferOnlyInTheirThings()
    {
        Login();
        Create("Konrad");
        Service.Troubles[Saves] = (401, false);
        Hero("Konrad").inventory.Add(new() { itemId = 5, count = 3 });
        Play("Konrad", exp: 0);
        Service.Troubles.Clear();
        At("elsewhere");
        Login();
        Hero("Konrad").inventory.Add(new() { itemId = 5, count = 7 });
        Play("Konrad", exp: 0);
        At("home");
        Client.LoginAsync("lan", "lan", (_, _) => { });
        Until(() => Client.Question != null);
        string[] lines = Client.Question!.Words.Split('\n');
        Assert.Contains("3 vật phẩm", lines[1]);
        Assert.Contains("7 vật phẩm", lines[2]);
    }

    /// <summary>The service has lost him, or everybody, which may be a mistake.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhomTheServiceHasLostIsSentAgain(bool isAlone)
    {
        Login();
        Create("Konrad", 5);
        if (!isAlone) Create("Lan");
        LoseKonrad();
        Login();
        Assert.Equal(5, Hero("Konrad").level);
        Play("Konrad");
        Assert.Equal(!isAlone, File.ReadAllText(ServiceFile).Contains("Konrad"));
        Login();
        At("elsewhere");
        Login();
        Assert.Equal(10, Hero("Konrad").exp);
    }

    /// <summary>He plays on while the new address doesn't answer yet, and has an order open that only the balance can settle.</summary>
    [Fact]
    public void AServiceThatMovesTakesItsPlayersAlong()
    {
        StartElsewhere();
        Service.Troubles[Saves] = (401, false);
        Play("Konrad");
        QelSaveProfileStore.Store.purchases.Add(new() { account = "lan", address = Client.ServiceAddress, itemId = 8005, count = 1, price = 30 });
        RestartService(elsewhere: true);
        Service.Troubles[Logins] = (503, false);
        At("elsewhere");
        Login();
        Play("Konrad");
        Service.Troubles.Clear();
        Login();
        Assert.Equal(120, Hero("Konrad").exp);
        Until(() => QelSaveProfileStore.Store.purchases.Count == 0);
    }

    /// <summary>Any name did while there was no service. He is asked once for each, and told once what becomes of others.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HeroesMadeAloneFindTheirPlayer(bool areHis)
    {
        Service.Troubles[Logins] = (503, false);
        Login("anybody");
        Create("Konrad");
        Service.Troubles.Clear();
        Login(answer: areHis);
        Assert.Equal(areHis, Heroes.Count == 1);
        Assert.Equal(areHis, Client.HeroNews.Count == 0);
        Login();
        Assert.Empty(Client.HeroNews);
        Login("binh", answer: areHis ? null : false);
    }

    /// <summary>They name no address: whoever comes first may not take them to his service.</summary>
    [Fact]
    public void HeroesOfOldFilesGoWhereTheirOwnAccountGoes()
    {
        Login();
        Create("Konrad", 5);
        QelSaveProfileStore.Store.serviceCopies[0].address = "";
        Login("binh");
        File.Delete(ServiceFile);
        RestartService(elsewhere: true);
        Login();
        Assert.Equal(5, Hero("Konrad").level);
    }

    /// <summary>The service keeps whoever was deleted. He was seen off here once, and takes nobody's place.</summary>
    [Fact]
    public void WhoseTimeIsOverStaysAway()
    {
        Login();
        foreach (string name in new[] { "Mai", "Hoa", "Thu", "Lan" }) Create(name);
        QelSaveProfileStore.RequestDelete(Hero("Mai"));
        Settle();
        ((ManualTime)Clock.Source).Utc += TimeSpan.FromDays(8);
        Login();
        Create("Konrad");
        for (int i = 0; i < 3; i++)
        {
            ((ManualTime)Clock.Source).Utc += TimeSpan.FromDays(1);
            Login();
            Assert.Equal(["Hoa", "Konrad", "Lan", "Thu"], Heroes.Select(hero => hero.characterName).Order());
            Assert.Empty(Client.HeroNews);
            Assert.Single(Directory.GetFiles(DataFiles.Folder, "*.before-deletion-*"));
        }
    }
}
