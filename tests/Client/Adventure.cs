using Gallery;

namespace Client.Tests;

/// <summary>
/// A hero in the running world, without a picture: time moves when the test says so. It takes some seconds, so share one among tests.
/// </summary>
public sealed class Adventure : IDisposable
{
    readonly List<QelMonsterAI> _put = [], _hidden = [];
    readonly Dictionary<int, Vector3> _meadows = [];   // by the city

    public Host Host { get; } = Host.Headless();
    public UiRobot Robot { get; }
    public QelWorldManager World => QelWorldManager.Instance;
    public QelSavedCharacter Hero => World.Stats.CharData;

    public Adventure() : this(QelRace.China)
    {
    }

    internal Adventure(QelRace race, int level = 1, int city = 0)
    {
        Robot = new(Host);
        try
        {
            RealContent.Use();
            GameStart.Prepare();
            SampleHero.Enter(() => SampleHero.Create(race, level, city));
            Arrive();
            GC.Collect();   // only now nobody knows the last world any more: left to itself the runtime would keep both
        }
        catch
        {
            Dispose();   // else every later test fails, too, because this host still runs
            throw;
        }
    }

    public void Arrive() => Host.Until(() => SampleHero.HasArrived, 0.03);

    public void Seconds(double duration) => Host.Seconds(duration, 0.03);

    /// <summary>
    /// The hero, whole again, comes to a meadow of monsters: the same one each time, and with the dice begun anew, so that no test changes the luck
    /// of those after it. Right after that nobody could fight him.
    /// </summary>
    public void GoOut()
    {
        Rng.Source = new Random(1).NextDouble;
        World.Hud.CloseAllModals();
        World.DespawnAllBossSummons();
        World.RespawnAtCurrentSpot();
        if (_meadows.TryGetValue(World.CurrentCity.id, out var meadow)) World.TeleportToPositionInCurrentCity(meadow, focusMonsterId: 0, toast: "");
        else
        {
            World.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
            _meadows[World.CurrentCity.id] = World.PlayerGo.Position;
        }
        Seconds(6);
    }

    public QelMonsterAI PutMonster(int kind, Vector3 aside, int grade = QelMonsterGrade.Normal) =>
        PutMonster(QelWorldDatabase.Instance.GetMob(kind)!, aside, grade);

    /// <summary>So far from the hero.</summary>
    public QelMonsterAI PutMonster(QelMobDef kind, Vector3 aside, int grade = QelMonsterGrade.Normal)
    {
        var place = World.PlayerGo.Position + aside;
        var monster = QelDatabase.Instance.Catalog.GetModelPrefab(kind.bsr)!.Instantiate().Add<QelMonsterAI>();
        monster.Node.Position = place;
        monster.Init(kind, place, 30, World.WorldNameplateLayer, grade, 10, "", null);
        World.ActiveMobs.Add(monster);
        _put.Add(monster);
        return monster;
    }

    public void Remove(QelMonsterAI monster)
    {
        World.ActiveMobs.Remove(monster);
        if (monster) EngineObject.Destroy(monster.Node);
    }

    /// <summary>Nobody else stands around.</summary>
    public void HideMonsters(QelMonsterAI? except = null)
    {
        foreach (var monster in World.ActiveMobs)
        {
            if (!monster || monster == except || !monster.Node.IsActive) continue;
            _hidden.Add(monster);
            monster.Node.SetActive(false);
        }
    }

    /// <summary>The meadow as it was: without those that tests put there, and with all that they hid.</summary>
    public void BringBackMonsters()
    {
        foreach (var monster in _put) Remove(monster);
        foreach (var monster in _hidden) if (monster) monster.Node.SetActive(true);
        _put.Clear();
        _hidden.Clear();
    }

    public void Dispose() => Host.Dispose();
}
