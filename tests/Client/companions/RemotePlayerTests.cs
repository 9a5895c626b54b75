using System.Net.WebSockets;
using System.Text;
using TestService;

namespace Client.Tests;

/// <summary>The game and another client at one service.</summary>
public sealed class RemotePlayerTests(Adventure adventure) : IClassFixture<Adventure>
{
    const string Name = "Minh";

    /// <summary>The other client, as bare as can be.</summary>
    sealed class Neighbour : IDisposable
    {
        readonly ClientWebSocket _socket = new();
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

    void Until(Func<bool> isTrue) => adventure.Host.Until(isTrue, 0.02);

    static Node? Avatar(string name = Name)
    {
        foreach (var node in Scene.Roots) if (node && node.Name == "OnlineRemotePlayers") return node.Find("RemotePlayer_" + name);
        return null;
    }

    static string Doing() => Avatar()!.Need<QelCharacterAssembler>().CurrentAction;

    string PlateText(string part) => adventure.World.WorldNameplateLayer!.FindDeep("NP_Remote_" + Name)!.FindDeep(part)!.Need<TextBlock>().Text;

    [Fact]
    public void TwoPlayersSeeEachOther()
    {
        using var service = new GameService();
        QelPatchUpdater.ConfigText = () => $$"""{"enabled":false,"gameServerApiUrl":"{{service.Address}}"}""";
        var online = QelOnlineClient.Instance;
        var hero = adventure.Hero;
        online.LoginAsync("lan", "secret", null);
        Until(() => online.IsAuthenticated);
        var place = adventure.World.PlayerGo.Position;
        int city = adventure.World.CurrentCity.id;
        online.EnterOnlineWorld(hero, city, place, 0);
        Until(() => online.IsWebSocketConnected);

        using var neighbour = new Neighbour(service.Address, service.LogIn("minh", "secret"));
        var minh = new QelWsEnterOutgoing
        {
            characterName = Name, cityId = city, x = place.X + 20, y = place.Y, z = place.Z, weaponId = hero.weaponId,
            guildName = "<b>A</b>", level = 0, bodyIndex = 2,
        };
        neighbour.Say(minh);
        Until(() => Avatar() && Avatar()!.GetInChildren<SkinnedRenderer>());
        Assert.Equal(QelDatabase.Instance.GetCreateChars(0, 0)[2].bsr, Avatar()!.GetInChildren<QelModelMetadata>()!.sourceBsr);
        Assert.Equal("<color=#ffcf68><\u200D<\u200Db>A<\u200D/b>></color>", PlateText("Name").Split('\n')[0]);
        Assert.Contains("[Lv.1]", PlateText("Name"));
        Until(() => neighbour.HasHeard(hero.characterName));

        // Gliding, then far away at once
        neighbour.Say(new QelWsMoveOutgoing { cityId = city, x = place.X + 40, y = place.Y, z = place.Z, level = 7 });
        Until(() => Avatar()!.Position.X > place.X + 21);
        Assert.True(Avatar()!.Position.X < place.X + 39);
        Until(() => Avatar()!.Position.X > place.X + 39.9f);
        Assert.Contains("[Lv.7]", PlateText("Name"));
        var taken = Avatar()!.Position;
        Assert.True(Vector3.Distance(adventure.World.BesideOthers(taken), taken) > 14);   // nobody arrives inside somebody
        neighbour.Send($$"""{"type":"move","cityId":{{city}},"x":1e39,"y":0,"z":0}""");
        neighbour.Say(new QelWsChatOutgoing { text = new string('x', 49) });
        Until(() => PlateText("BubbleTxt") == new string('x', 48) + "...");
        Assert.True(Avatar()!.Position.X < place.X + 41);

        // Who strolls is told to run, in short steps
        for (float x = 40; x < 41.5f; x += 0.3f)
        {
            neighbour.Say(new QelWsMoveOutgoing { cityId = city, x = place.X + x, y = place.Y, z = place.Z, level = 7, anim = "run" });
            Until(() => Avatar()!.Position.X > place.X + x - 0.02f);
        }
        Assert.Equal("walk", Doing());

        // New clothes don't make somebody stand up
        neighbour.Say(new QelWsMoveOutgoing { cityId = city, x = place.X + 40, y = place.Y, z = place.Z, level = 7, anim = "sit" });
        Until(() => Doing() == "sit");
        (minh.type, minh.x, minh.guildName) = ("equip", place.X + 40, "B");
        neighbour.Say(minh);
        Until(() => PlateText("Name").Contains('B'));
        adventure.Host.Frame();
        Assert.Equal("sit", Doing());

        // A gesture is seen once, by both
        neighbour.Say(new QelWsMoveOutgoing { cityId = city, x = place.X + 40, y = place.Y, z = place.Z, level = 7, anim = "dance" });
        Until(() => Doing() == "dance");
        Assert.True(Avatar()!.Need<QelCharacterAssembler>().IsPlayingOneShotClip);
        adventure.World.PlayerCtrl.Assembler.PlayActionState("greeting", hero.weaponId, loop: false);
        Until(() => neighbour.HasHeard("greeting"));

        // Neither a whisper that the hero does not want nor somebody he has blocked
        QelWorldWindowsUI.OptCommWhisper = false;
        neighbour.Say(new QelWsChatOutgoing { channel = ChatChannel.Whisper, text = "psst", target = hero.characterName });
        neighbour.Say(new QelWsMoveOutgoing { cityId = city, x = place.X + 40, y = place.Y, z = place.Z, level = 8 });
        Until(() => PlateText("Name").Contains("[Lv.8]"));
        QelWorldWindowsUI.OptCommWhisper = true;
        hero.blockedPlayers = [Name.ToUpperInvariant()];
        neighbour.Say(new QelWsChatOutgoing { text = "psst" });
        neighbour.Say(new QelWsMoveOutgoing { cityId = city, x = place.X + 40, y = place.Y, z = place.Z, level = 9 });
        Until(() => PlateText("Name").Contains("[Lv.9]"));
        Assert.DoesNotContain("psst", PlateText("BubbleTxt"));

        // Whoever has wings flies here too
        minh.avatarDressId = QelWorldDatabase.Instance.Items.First(item => item.code.Contains("ANGEL_WING", StringComparison.Ordinal)).id;
        neighbour.Say(minh);
        Until(() => Avatar()!.Need<QelCharacterAssembler>().HasAnimatedAvatarWings);
        neighbour.Say(new QelWsMoveOutgoing { cityId = city, x = place.X + 60, y = place.Y, z = place.Z, level = 9 });
        Until(() => Doing() == "avatar_fly");
        Until(() => Doing() == "idle");

        // Who comes to talk makes room for another player who stands there
        var world = adventure.World;
        var person = world.ActiveNpcs.Find(npc => !npc.IsTeleportGate)!;
        var spot = person.Node.Position - person.Node.Forward * 22;
        world.PlayerGo.Position = spot;
        neighbour.Say(new QelWsMoveOutgoing { cityId = city, x = spot.X, y = spot.Y, z = spot.Z, level = 9 });
        Until(() => Apart() < 1);
        world.PlayerCtrl.GoAndTalk(person, spot, 6);
        Until(() => adventure.Robot.TryFind("Win_NpcTalk"));
        Assert.True(Apart() > 12);
        world.Hud.CloseAllModals();
        world.PlayerGo.Position = place;

        // The hero turns, arms and speaks
        adventure.World.PlayerGo.Rotation *= Angles.Yaw(90);
        Until(() => neighbour.HasHeard("\"type\":\"move\""));
        online.SendEquipUpdate(hero, city, place, 0);
        online.SendChat(0, "Chào");
        Until(() => neighbour.HasHeard("equip") && neighbour.HasHeard("Ch\\u00E0o"));

        neighbour.Say(new QelWsMoveOutgoing { cityId = city + 1, x = 1 });
        Until(() => !Avatar()!.IsActive);
        neighbour.Dispose();
        Until(() => !Avatar());

        // Back without its memory: the session is over, and what is said reaches nobody
        int port = new Uri(service.Address).Port;
        service.Dispose();
        using var forgetful = new GameService(port);
        Until(() => !online.IsAuthenticated);
        var hud = adventure.World.Hud;
        var line = hud.HudRoot.FindDeep("ChatInputField")!.Need<InputField>();
        hud.SubmitChatInput("Còn ai không?");
        Assert.Equal("Còn ai không?", line.Value);

        // The whisper button answers
        adventure.Robot.Click("BtnChatWhisper");
        Assert.Equal("$Tên ", line.Value);
        hud.AppendRemoteChat(ChatChannel.Whisper, Name, "", "psst");
        adventure.Robot.Click("BtnChatWhisper");
        Assert.Equal($"${Name} ", line.Value);

        float Apart() => Vector3.Distance(adventure.World.PlayerGo.Position, Avatar()!.Position);
    }

    [Fact]
    public void WhoWearsAWholeSetIsOnePieceFromAfar()
    {
        var figure = new Node("Somebody").Add<QelCharacterAssembler>();
        Wear(boots: "light_01");
        Assert.False(figure.ShowFromAfar(true));
        Assert.True(Shown() > 5);

        Wear(boots: "heavy_04");
        Assert.True(figure.ShowFromAfar(true));
        Assert.Equal(1, Shown());
        figure.ShowFromAfar(false);
        Assert.True(Shown() > 5);
        EngineObject.Destroy(figure.Node);

        void Wear(string boots) => figure.ApplyCharacterWithGear(0, QelRace.China, QelGender.Male, Piece("heavy_04_ha"), Piece("heavy_04_sa"),
            Piece("heavy_04_ba"), Piece("heavy_04_la"), Piece("heavy_04_aa"), Piece(boots + "_fa"), 0, 0, 0, 2, 2, 0, 0);

        static int Piece(string model) =>
            QelWorldDatabase.Instance.Items.First(item => item.bsr.EndsWith($"china/man_item/{model}.bsr", StringComparison.Ordinal)).id;

        int Shown()
        {
            var parts = new List<Renderer>();
            figure.Node.Collect(parts);
            return parts.Count(part => part.IsShown);
        }
    }
}
