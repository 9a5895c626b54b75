using TestService;

namespace Client.Tests;

/// <summary>A fresh hero, two machines, two players and a service that has its moods: nothing that was played or paid is lost.</summary>
public sealed class ServiceJourneyTests : Journey
{
    const string Saves = "/api/characters/sync", Payments = "/api/orim/spend", Logins = "/api/auth/login";

    readonly GameService _service = new();
    readonly string _machines = Directory.CreateTempSubdirectory("machines-").FullName;

    static List<QelSavedCharacter> Heroes => QelSaveProfileStore.Store.characters;

    public override void Dispose()
    {
        base.Dispose();
        _service.Dispose();
        Directory.Delete(_machines, true);
    }

    void Start(string machine, string account)
    {
        StartProgram(Path.Combine(_machines, machine));
        QelPatchUpdater.ConfigText = () => $$"""{"enabled":false,"gameServerApiUrl":"{{_service.Address}}"}""";
        LogIn(account);
        Assert.Empty(QelOnlineClient.Instance.HeroNews);
    }

    /// <summary>As the button does it: the game says goodbye, and waits no longer than a player would.</summary>
    void Quit()
    {
        App.RaiseQuitting();
        Host.Dispose();
    }

    /// <summary>What the Auto Bot brings in a while, among the weakest.</summary>
    void Hunt()
    {
        var world = QelWorldManager.Instance;
        long had = Heroes[0].exp;
        var (kind, place) = QelWorldDatabase.Instance.GetCityMobSpawns(world.CurrentCity.id)
            .Select(pack => (Kind: QelWorldDatabase.Instance.GetMob(pack.mobId)!, Place: new Vector3(pack.pos[0], pack.pos[1], pack.pos[2])))
            .MinBy(pack => pack.Kind.level);
        world.TeleportToPositionInCurrentCity(place, kind.id, toast: "");
        world.PlayerCtrl.SetCombatAssistActive(true);
        Host.Until(() => Heroes[0].exp > had, 0.03);
        world.PlayerCtrl.SetCombatAssistActive(false);
    }

    void Buy()
    {
        QelWorldManager.Instance.Hud.ToggleWindow("mall");
        foreach (string button in new[] { "BtnBuy", "BtnConfirmOk" })
        {
            Host.Seconds(0.5, 0.03);
            Robot.Click("Win_Menu_mall/…/" + button);
        }
        UntilAnswered(() => QelSaveProfileStore.Store.purchases.Count > 0);
    }

    static (long, long, int) Wealth(QelSavedCharacter hero) => (hero.exp, hero.gold, hero.inventory.Sum(had => had.count));

    [Fact]
    public void TheQuestionForAnotherNameGoesWhenTheServiceTakesTheHero()
    {
        Start("home", "lan");
        _service.Troubles[Saves] = (200, false);
        QelSaveProfileStore.AddCharacter(new() { characterName = "Mai" });
        UntilAnswered(() => Robot.TryFind("RenameModal") != null);
        _service.Troubles.Clear();
        QelSaveProfileStore.Save();
        UntilAnswered(() => Robot.TryFind("RenameModal") == null);
    }

    [Fact]
    public void NothingIsLostBetweenMachinesPlayersAndOutages()
    {
        Start("elsewhere", "minh");
        Create("ChinaCard", "Mai");
        Quit();

        _service.Troubles[Logins] = (503, false);
        Start("home", "lan");
        if (QelMessageBox.Instance.IsOpen) Robot.Keys(Key.Enter);   // plays alone; the login's second Enter may have said so already
        Create("ChinaCard", "Mai");
        Choose(0, 1);
        EnterWorld();
        Hunt();
        var played = Wealth(Heroes[0]);
        Quit();

        _service.Troubles.Clear();
        Start("home", "lan");
        UntilAnswered(() => Robot.TryFind("RenameModal") != null);
        Robot.Click("EditNewName").Keys(Key.End).Type("_An").Keys(Key.Enter);
        UntilAnswered(() => QelOnlineClient.Instance.IsSynced);
        Assert.Equal(("Mai_An", played), (Heroes[0].characterName, Wealth(Heroes[0])));
        Settle();   // she stands behind the field: a click at once would be the second of a double one
        Choose(0, 1);
        EnterWorld();
        _service.Troubles[Saves] = (401, false);
        Hunt();
        played = Wealth(Heroes[0]);
        _service.Troubles[Payments] = (0, true);   // the money is taken, and nobody says so
        Buy();
        Quit();

        Start("home", "binh");
        Assert.Empty(Heroes);
        Quit();

        _service.Troubles.Clear();
        Start("home", "lan");
        UntilAnswered(() => Wealth(Heroes[0]).Item3 > played.Item3);
        Assert.Equal((played.Item1, played.Item2), (Heroes[0].exp, Heroes[0].gold));
        Assert.True(Heroes[0].orimBalance < 1000);
        played = Wealth(Heroes[0]);
        Quit();

        Start("elsewhere", "lan");
        Assert.Equal(played, Wealth(Heroes[0]));
        Heroes[0].Gold += 500;
        QelSaveProfileStore.Save();
        Quit();

        Start("home", "lan");
        Assert.Equal(played.Item2 + 500, Heroes[0].gold);
        Assert.Equal(played.Item3, Wealth(Heroes[0]).Item3);
    }
}
