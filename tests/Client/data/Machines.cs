using TestService;

namespace Client.Tests;

/// <summary>Machines with a data folder each, and a service with a file between them. The player sits at one machine at a time.</summary>
public abstract class Machines : IDisposable
{
    readonly string _disk = Directory.CreateTempSubdirectory("machines-").FullName;
    Host _host = null!;

    protected GameService Service { get; set; }
    protected string ServiceFile => Path.Combine(_disk, "service");
    protected QelOnlineClient Client { get; private set; } = null!;
    protected static List<QelSavedCharacter> Heroes => QelSaveProfileStore.Store.characters;

    protected Machines()
    {
        Service = new(0, ServiceFile);
        At("home");
    }

    public void Dispose()
    {
        _host.Dispose();
        Service.Dispose();
        Directory.Delete(_disk, true);
        GC.SuppressFinalize(this);
    }

    /// <summary>The program starts there with what it left behind.</summary>
    protected void At(string machine)
    {
        _host?.Dispose();
        _host = Host.Headless();
        DataFiles.Use(Path.Combine(_disk, machine));
        QelPatchUpdater.ConfigText = () => $$"""{"enabled":false,"gameServerApiUrl":"{{Service.Address}}","allowOfflineFallback":true}""";
        Client = QelOnlineClient.Instance;
    }

    /// <summary>The service starts again, with its file as it is by now.</summary>
    protected void RestartService(bool elsewhere = false)
    {
        Service.Dispose();
        Service = new(elsewhere ? 0 : new Uri(Service.Address).Port, ServiceFile);
    }

    protected void Until(Func<bool> isTrue)
    {
        for (long until = Environment.TickCount64 + 20_000; !isTrue() && Environment.TickCount64 < until; Thread.Sleep(1)) _host.Frame(0.001);
        Assert.True(isTrue());
    }

    /// <param name="answer">To the question that must come; null = none may come.</param>
    protected void Login(string name = "lan", bool? answer = null)
    {
        bool? outcome = null;
        Client.LoginAsync(name, name, (ok, _) => outcome = ok);
        Until(() => outcome != null || Client.Question != null);
        Assert.Equal(answer != null, Client.Question != null);
        Client.Question?.Answer = answer;
        Until(() => outcome != null);
        Assert.True(outcome);
        QelSaveProfileStore.Store.lastLoginId = name;   // as the login screen does it
        QelSaveProfileStore.SaveLocalOnly();
        Settle();
    }

    /// <summary>Whatever waits to be sent is sent.</summary>
    protected void Settle()
    {
        _host.Frame(0.001);   // a purse that changed is saved at the next frame
        Client.SendPendingSyncs();
        Until(() => Client.IsSynced);
    }

    protected static QelSavedCharacter Hero(string name) => Assert.Single(Heroes, hero => hero.characterName == name);

    protected void Create(string name, int level = 1)
    {
        QelSaveProfileStore.AddCharacter(new() { characterName = name, level = level });
        Settle();
    }

    /// <summary>The hero hunts a bit, and is saved.</summary>
    protected void Play(string name, int exp = 10, int gold = 0)
    {
        var hero = Hero(name);
        hero.exp += exp;
        hero.Gold += gold;
        QelSaveProfileStore.Save(hero);
        Settle();
    }
}
