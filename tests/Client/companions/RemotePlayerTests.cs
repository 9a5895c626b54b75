using System.Net.WebSockets;
using System.Text;
using TestService;

namespace Client.Tests;

/// <summary>The game and another client at one service: Minh stands beside the hero.</summary>
public sealed class RemotePlayerTests : IClassFixture<Adventure>, IDisposable
{
    const string Name = "Minh";

    readonly Adventure _adventure;
    readonly GameService _service = new();
    readonly QelOnlineClient _online = QelOnlineClient.Instance;
    readonly Neighbour _neighbour;
    readonly QelWsEnterOutgoing _minh;
    readonly Vector3 _place;
    readonly int _city;

    public RemotePlayerTests(Adventure adventure)
    {
        _adventure = adventure;
        (_place, _city) = (World.PlayerGo.Position, World.CurrentCity.id);
        QelPatchUpdater.ConfigText = () => $$"""{"enabled":false,"gameServerApiUrl":"{{_service.Address}}"}""";
        bool isIn = false;
        _online.LoginAsync("lan", "secret", (_, _) => isIn = true);
        Until(() => isIn || _online.Question != null);
        _online.Question?.Answer = false;   // the hero was made under another name, and for each test the service is a new one
        Until(() => isIn);
        _online.EnterOnlineWorld(Hero, _city, _place, 0);
        Until(() => _online.IsWebSocketConnected);

        _neighbour = new(_service.Address, _service.LogIn("minh", "secret"));
        _minh = new()
        {
            characterName = Name, cityId = _city, x = _place.X + 20, y = _place.Y, z = _place.Z, weaponId = Hero.weaponId,
            guildName = "<b>A</b>", level = 0, bodyIndex = 2,
        };
        _neighbour.Say(_minh);
        Until(() => Avatar() && Avatar()!.GetInChildren<SkinnedRenderer>());
    }

    public void Dispose()
    {
        _neighbour.Dispose();
        Until(() => !Avatar());
        _service.Dispose();
    }

    /// <summary>The other client, as bare as can be.</summary>
    sealed class Neighbour : IDisposable
    {
        readonly ClientWebSocket _socket = new() { Options = { Proxy = null } };
        public readonly List<string> Heard = [];

        public Neighbour(string address, string token)
        {
            _socket.ConnectAsync(new($"ws{address[4..]}/ws?token={token}"), default).Wait();
            Task.Run(async () =>
            {
                byte[] buffer = new byte[1 << 16];
                while (_socket.State == WebSocketState.Open)
                {
                    var part = await _socket.ReceiveAsync(buffer, default);
                    lock (Heard) Heard.Add(Encoding.UTF8.GetString(buffer, 0, part.Count));
                }
            });
        }

        public void Say<T>(T message) where T : class => Send(FieldJson.WriteText(message));
        public void Send(string text) => _socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default).Wait();

        public bool HasHeard(string words)
        {
            lock (Heard) return Heard.Exists(text => text.Contains(words, StringComparison.Ordinal));
        }

        public void Dispose() => _socket.Dispose();
    }

    QelWorldManager World => _adventure.World;
    QelSavedCharacter Hero => _adventure.Hero;

    void Until(Func<bool> isTrue) => _adventure.Host.Until(isTrue, 0.02);

    static Node? Avatar()
    {
        foreach (var node in Scene.Roots) if (node && node.Name == "OnlineRemotePlayers") return node.Find("RemotePlayer_" + Name);
        return null;
    }

    static string Doing() => Avatar()!.Need<QelCharacterAssembler>().CurrentAction;

    string PlateText(string part) => World.WorldNameplateLayer.FindDeep("NP_Remote_" + Name)!.FindDeep(part)!.Need<TextBlock>().Text;

    /// <summary>Minh is so far from the hero's first place.</summary>
    void Move(float aside, string anim = "", int level = 7) =>
        _neighbour.Say(new QelWsMoveOutgoing { cityId = _city, x = _place.X + aside, y = _place.Y, z = _place.Z, level = level, anim = anim });

    [Fact]
    public void TwoPlayersSeeEachOther()
    {
        Assert.Equal(QelDatabase.Instance.GetCreateChars(0, 0)[2].bsr, Avatar()!.GetInChildren<QelModelMetadata>()!.sourceBsr);
        Assert.Equal("<color=#ffcf68><\u200D<\u200Db>A<\u200D/b>></color>", PlateText("Name").Split('\n')[0]);
        Assert.Contains("[Lv.1]", PlateText("Name"));
        Language.Speaking("DE", () => Assert.Contains("[St.1]", PlateText("Name")));
        Until(() => _neighbour.HasHeard(Hero.characterName));

        World.Hud.SubmitChatInput("/help");   // whom the service pays for his fights may not call monsters
        Assert.True(_adventure.Robot.Sees("/clear"));
        Assert.False(_adventure.Robot.Sees("/testmob"));

        _neighbour.Say(new QelWsMoveOutgoing { cityId = _city + 1, x = 1 });
        Until(() => !Avatar()!.IsActive);
    }

    [Fact]
    public void SomebodyGlidesToWhereHeIsAndNowhereElse()
    {
        Move(40);
        Until(() => Avatar()!.Position.X > _place.X + 21);
        Assert.True(Avatar()!.Position.X < _place.X + 39);
        Until(() => Avatar()!.Position.X > _place.X + 39.9f);
        Assert.Contains("[Lv.7]", PlateText("Name"));
        var taken = Avatar()!.Position;
        Assert.True(Vector3.Distance(World.BesideOthers(taken), taken) > 14);   // nobody arrives inside somebody
        _neighbour.Send($$"""{"type":"move","cityId":{{_city}},"x":1e39,"y":0,"z":0}""");
        _neighbour.Say(new QelWsChatOutgoing { text = new string('x', 49) });
        Until(() => PlateText("BubbleTxt") == new string('x', 48) + "...");
        Assert.True(Avatar()!.Position.X < _place.X + 41);
    }

    /// <summary>He is told to run, in short steps.</summary>
    [Fact]
    public void WhoStrollsIsSeenToWalk()
    {
        for (float x = 20; x < 21.5f; x += 0.3f)
        {
            Move(x, "run");
            Until(() => Avatar()!.Position.X > _place.X + x - 0.02f);
        }
        Assert.Equal("walk", Doing());
    }

    [Theory]
    [InlineData("run")]
    [InlineData("attack")]
    public void WhoseConnectionIsLostStandsStill(string last)
    {
        Move(20, last);
        Until(() => Doing() is "walk" or "run" or "attack");
        Until(() => Doing() == "idle");
    }

    [Fact]
    public void NewClothesDontMakeSomebodyStandUp()
    {
        Move(20, "sit");
        Until(() => Doing() == "sit");
        (_minh.type, _minh.guildName) = ("equip", "B");
        _neighbour.Say(_minh);
        Until(() => PlateText("Name").Contains('B'));
        _adventure.Host.Frame();
        Assert.Equal("sit", Doing());
    }

    [Fact]
    public void WhoIsStillThereAfterAShortCutDoesNotVanish()
    {
        var before = Avatar();
        bool isToldAnew = false;
        _online.OnSnapshotReceived += (_, _) => isToldAnew = true;
        _online.DisconnectWebSocket();
        _online.EnterOnlineWorld(Hero, _city, _place, 0);
        Until(() => isToldAnew);
        Assert.Same(before, Avatar());
    }

    [Fact]
    public void AGestureIsSeenOnceByBoth()
    {
        Move(20, "dance");
        Until(() => Doing() == "dance");
        Assert.True(Avatar()!.Need<QelCharacterAssembler>().IsPlayingOneShotClip);
        World.PlayerCtrl.Assembler.PlayActionState("greeting", Hero.weaponId, loop: false);
        Until(() => _neighbour.HasHeard("greeting"));
    }

    [Fact]
    public void NeitherAnUnwantedWhisperNorSomebodyBlockedIsHeard()
    {
        QelWorldWindowsUI.OptCommWhisper = false;
        _neighbour.Say(new QelWsChatOutgoing { channel = ChatChannel.Whisper, text = "psst", target = Hero.characterName });
        Move(20, level: 8);
        Until(() => PlateText("Name").Contains("[Lv.8]"));
        QelWorldWindowsUI.OptCommWhisper = true;
        Hero.blockedPlayers = [Name.ToUpperInvariant()];
        _neighbour.Say(new QelWsChatOutgoing { text = "psst" });
        Move(20, level: 9);
        Until(() => PlateText("Name").Contains("[Lv.9]"));
        Hero.blockedPlayers = [];
        Assert.DoesNotContain("psst", PlateText("BubbleTxt"));
    }

    [Fact]
    public void WhoeverHasWingsFliesHereToo()
    {
        _minh.avatarDressId = QelWorldDatabase.Instance.Items.First(item => item.code.Contains("ANGEL_WING", StringComparison.Ordinal)).id;
        _neighbour.Say(_minh);
        Until(() => Avatar()!.Need<QelCharacterAssembler>().HasAnimatedAvatarWings);
        Move(40);
        Until(() => Doing() == "avatar_fly");
        Until(() => Doing() == "idle");
    }

    [Fact]
    public void WhoComesToTalkMakesRoomForAnotherWhoStandsThere()
    {
        var person = World.ActiveNpcs.Find(npc => !npc.IsTeleportGate)!;
        var spot = person.Node.Position - person.Node.Forward * 22;
        World.PlayerGo.Position = spot;
        _neighbour.Say(new QelWsMoveOutgoing { cityId = _city, x = spot.X, y = spot.Y, z = spot.Z, level = 9 });
        Until(() => Apart() < 1);
        World.PlayerCtrl.GoAndTalk(person, spot, 6);
        Until(() => _adventure.Robot.TryFind("Win_NpcTalk"));
        Assert.True(Apart() > 12);
        World.Hud.CloseAllModals();
        World.PlayerGo.Position = _place;

        float Apart() => Vector3.Distance(World.PlayerGo.Position, Avatar()!.Position);
    }

    [Fact]
    public void TheHeroIsSeenToTurnAndHeardToSpeak()
    {
        World.PlayerGo.Rotation *= Angles.Yaw(90);
        Until(() => _neighbour.HasHeard("\"type\":\"move\""));
        _online.SendEquipUpdate(Hero, _city, _place, 0);
        _online.SendChat(0, "Chào");
        Until(() => _neighbour.HasHeard("equip") && _neighbour.HasHeard("Ch\\u00E0o"));
    }

    [Fact]
    public void WordsThatNobodyCanHearStayInTheirLine()
    {
        _service.Dispose();
        Until(() => !_online.IsWebSocketConnected);
        var hud = World.Hud;
        var line = hud.HudRoot.FindDeep("ChatInputField")!.Need<InputField>();
        hud.SubmitChatInput("Còn ai không?");
        Assert.Equal("Còn ai không?", line.Value);
    }
}
