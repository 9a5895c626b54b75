using System.Diagnostics;
using Client;

namespace Bench;

/// <summary>
/// The real game from the characters into the first town, and a minute's walk through it and out to its monsters. With GALLIUM_NOOP=1 it is our
/// own cost.
/// </summary>
sealed class TownWalk : ITopic
{
    const double Frame = 1 / 60.0;

    readonly List<double> _frames = new(4000);

    public void Run(Table table)
    {
        using var host = OpenWindow();
        var (_, character, seconds) = Enter(host);
        table.Figure("into the town", 3, seconds, "s");

        var world = QelWorldManager.Instance!;
        Walk(host, 15);   // what is needed once
        _frames.Clear();
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        Walk(host, 30);
        if (world.TeleportToNearestMobCluster(selectNearest: true, showToast: false)) Walk(host, 15);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"  {world.ActiveNpcs.Count} people, {world.ActiveMobs.Count} monsters");
        _frames.Sort();
        table.Figure("a frame of the walk", 4, _frames.Average(), "ms", bytes / _frames.Count);
        table.Figure("the slowest of a hundred", 8, _frames[_frames.Count * 99 / 100], "ms");
        table.Figure("the slowest", 16, _frames[^1], "ms");

        double calm = Stay(host, world, out _);
        Surround(world, 40);
        Stay(host, world, out _);
        table.Figure("40 monsters who fight", 1.5, Stay(host, world, out long fightBytes) - calm, "ms", fightBytes);

        foreach (var monster in world.ActiveMobs) monster.Node.SetActive(false);
        calm = Stay(host, world, out _);
        var guests = Invite(world, 40);
        (character.activeAttackPetItemId, character.activeGrabPetItemId) = (Pet("COS_P_WOLF"), Pet("COS_P_RABBIT"));
        Stay(host, world, out _, Stroll);
        table.Figure("40 other players, 2 pets", 1, Stay(host, world, out long guestBytes, Stroll) - calm, "ms", guestBytes);

        void Stroll(int frame)
        {
            var guest = guests[frame % guests.Count];
            guest.x += frame / guests.Count % 2 == 0 ? 15 : -15;
            world.RemotePlayers!.HandlePlayerMoved(guest);
        }

        static int Pet(string code) => QelWorldDatabase.Instance.Items.First(item => item.code.Contains(code, StringComparison.Ordinal)).id;
    }

    public static Host OpenWindow()
    {
        if (Environment.GetEnvironmentVariable("DISPLAY") == null) Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", "offscreen");
        return Host.Windowed("bench", size: (1280, 720));
    }

    /// <summary>A new character in the first town, and how long the way from its choice took.</summary>
    public static (QelGameFlowManager Flow, QelSavedCharacter Character, double Seconds) Enter(Host host)
    {
        GameStart.Prepare();
        var flow = new Node("GameFlow").Add<QelGameFlowManager>();
        Until(host, () => flow.State != QelFlowState.PreLogo);
        var character = new QelSavedCharacter { characterName = "Bench", cityId = 1, charRefId = QelDatabase.Instance.GetCreateChars(0, 0)[0].id };
        QelSaveProfileStore.AddCharacter(character);
        flow.GoToCharSelect(playIntroSpline: false);
        Until(host, () => !flow.IsTransitioning);
        long start = Stopwatch.GetTimestamp();
        flow.GoToLoadingToWorld(character);
        Until(host, () => QelWorldManager.Instance is { Hud.World: not null });
        return (flow, character, Stopwatch.GetElapsedTime(start).TotalSeconds);
    }

    /// <summary>They stand around, each in other clothes.</summary>
    static List<QelRemotePlayerState> Invite(QelWorldManager world, int count)
    {
        List<QelRemotePlayerState> guests = [];
        var clothes = Array.FindAll(QelWorldDatabase.Instance.Items, item => item.slot == "chest");
        var place = world.PlayerGo!.Position;
        for (int i = 0; i < count; i++)
        {
            guests.Add(new()
            {
                characterName = "Guest" + i, x = place.X + i % 8 * 10 - 35, y = place.Y, z = place.Z + i / 8 * 10 + 20,
                chestItemId = clothes[i % clothes.Length].id,
            });
            world.RemotePlayers!.SpawnOrUpdateAvatar(guests[i]);
        }
        return guests;
    }

    /// <summary>All at once, on a hero who doesn't fall.</summary>
    static void Surround(QelWorldManager world, int count)
    {
        var hero = world.PlayerGo!;
        var kinds = Array.FindAll(QelWorldDatabase.Instance.Mobs, mob => mob.rarity == 0 && mob.walkSpeed > 1 && mob.level < 20);
        for (int i = 0; i < count; i++)
        {
            var kind = kinds[i % kinds.Length];
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var place = hero.Position + new Vector3(cos, 0, sin) * (40 + 2 * i);
            place.Y = QelWorldManager.SampleTerrainY(place, place.Y, terrainOnly: true);
            var monster = QelDatabase.Instance.Catalog.GetModelPrefab(kind.bsr)!.Instantiate().Add<QelMonsterAI>();
            monster.Node.Position = place;
            monster.Init(kind, place, 30, world.WorldNameplateLayer, 0, 10, "", null);
            monster.NotifyAggroOnly(hero);
            world.ActiveMobs.Add(monster);
        }
    }

    /// <summary>Milliseconds and bytes a frame while the hero stands there for some seconds.</summary>
    double Stay(Host host, QelWorldManager world, out long bytes, Action<int>? meanwhile = null)
    {
        _frames.Clear();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 600; i++)
        {
            world.Stats!.CharData!.hp = world.Stats.CharData.maxHp;
            meanwhile?.Invoke(i);
            long start = Stopwatch.GetTimestamp();
            host.Frame(Frame);
            _frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / _frames.Count;
        return _frames.Average();
    }

    public static void Until(Host host, Func<bool> isSo)
    {
        while (!isSo())
        {
            host.Frame(Frame);
            Thread.Sleep(1);
        }
    }

    /// <summary>Ahead, and every few seconds in another direction.</summary>
    void Walk(Host host, double seconds)
    {
        Key[] ways = [Key.W, Key.D, Key.W, Key.A, Key.S];
        for (int i = 0; i * Frame < seconds; i++)
        {
            int turn = i / 240 % ways.Length;
            if (i % 240 == 0)
            {
                Input.Report(new(InputKind.KeyUp, ways[(turn + ways.Length - 1) % ways.Length]));
                Input.Report(new(InputKind.KeyDown, ways[turn]));
            }
            long start = Stopwatch.GetTimestamp();
            host.Frame(Frame);
            _frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        foreach (var key in ways) Input.Report(new(InputKind.KeyUp, key));
    }
}
