namespace Client.Tests;

/// <summary>The road of a new player through the real screens, without a picture: pointer and keys only.</summary>
public sealed class JourneyTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly UiRobot _robot;

    public JourneyTests()
    {
        RealContent.Use();
        GameStart.Prepare();
        _ = new Node("GameFlow").Add<QelGameFlowManager>();
        _robot = new(_host);
        _host.Frames(5);
    }

    public void Dispose() => _host.Dispose();

    static QelGameFlowManager Flow => QelGameFlowManager.Instance!;

    /// <summary>Until no fade runs and the camera stands.</summary>
    void Settle()
    {
        _host.Seconds(0.3, 0.03);
        _host.Until(() => !Flow.IsTransitioning && !Flow.CameraCtrl.IsCameraBusy, 0.03);
        _host.Seconds(0.2, 0.03);
    }

    void LogIn()
    {
        _robot.Keys(Key.Escape);
        _host.Seconds(0.6, 0.03);
        Assert.Equal(QelFlowState.TitleLogin, Flow.State);
        _robot.Click("EditID").Type("hero").Click("EditPW").Type("secret").Keys(Key.Enter).Keys(Key.Enter);
        UntilAnswered(() => Flow.State == QelFlowState.CharSelect);
        Settle();
        Assert.Equal(QelFlowState.CharSelect, Flow.State);
    }

    void Create(string card, string name)
    {
        _robot.Click("BtnCreate");
        Settle();
        _robot.Click(card);
        Settle();
        _robot.Click("EditName").Type(name[..^1]).Click("BtnConfirm").Click("EditName").Type(name[^1..]);   // a letter later than asked
        Assert.Equal(name, _robot.TextOf("WName"));
        _robot.Click("BtnWCreate");
        Settle();
        Assert.Equal(QelFlowState.CharSelect, Flow.State);
    }

    /// <summary>They stand close together, and each answers around itself too.</summary>
    void TapIdols()
    {
        foreach (var (name, screen) in new[] { ("interface_idol_china", QelFlowState.CreateChina),
            ("interface_idol_europe", QelFlowState.CreateEurope) })
        {
            _robot.Click("BtnCreate");
            Settle();
            Node idol = null!;
            foreach (var root in Scene.Roots) if (root.FindDeep(name) is { } found) idol = found;
            var at = Flow.CameraCtrl.Cam.WorldToScreen(idol.PointToWorld(idol.Need<Collider>().Centre));
            _robot.Click(new Vector2(at.X, at.Y));
            Settle();
            Assert.Equal(screen, Flow.State);
            _robot.Click("BtnBack");
            Settle();
        }
    }

    void Choose(int index, int count)
    {
        var place = Step2CharSelectUI.PlaceAt(Step2CharSelectUI.SlotOf(index, count)).Position;
        var at = Flow.CameraCtrl.Cam.WorldToScreen(place + new Vector3(0, 9, 0));
        _robot.Click(new Vector2(at.X, at.Y));
        Settle();
    }

    [Fact]
    public void KeysAloneMakeACharacterAndChooseIt()
    {
        void Press(params Key[] keys)
        {
            foreach (var key in keys) _robot.Keys(key);
            Settle();
        }
        Press(Key.Escape);
        _host.Seconds(0.6, 0.03);
        _robot.Click("BtnServer").Keys(Key.DownArrow);
        Assert.Null(_robot.TryFind("Tz4LanguageSelectFrame"));
        _robot.Keys(Key.Enter);
        _robot.Keys(Key.Tab).Type("hero").Keys(Key.Tab).Type("secret").Keys(Key.Enter);
        Settle();
        foreach (string name in new[] { "Lan", "Robert" })
        {
            Press(Key.Enter);
            Press(name == "Lan" ? Key.RightArrow : Key.LeftArrow);
            _robot.Keys(Key.DownArrow).Keys(Key.RightArrow).Keys(Key.Tab).Type(name);
            Press(Key.Enter, Key.Escape);
            Assert.Equal(QelFlowState.CreateChina + QelSaveProfileStore.Store.characters.Count, Flow.State);
            Press(Key.Enter, Key.Enter);
        }
        Assert.Equal([("Lan", 0, 1), ("Robert", 1, 1)], QelSaveProfileStore.Store.characters.Select(c => (c.characterName, c.race, c.gender)));
        Press(Key.RightArrow);
        Press(Key.RightArrow);
        Assert.Equal("Robert", _robot.TextOf("InfoWindow/CharName"));
        Press(Key.Escape);
        Press(Key.Escape);
        Assert.Equal(QelFlowState.TitleLogin, Flow.State);
    }

    /// <summary>He was made while the service was away.</summary>
    [Fact]
    public void AHeroWhoseNameIsTakenIsGivenAnother()
    {
        using var service = new FakeService();
        QelPatchUpdater.ConfigText = () => $$"""{"enabled":false,"gameServerApiUrl":"{{service.Address}}"}""";
        service.LogsIn("t");
        service.Answers["/api/characters/sync"] = (200, """{"ok":false}""");
        QelSaveProfileStore.AddCharacter(new() { characterName = "Mai" });
        QelSaveProfileStore.Store.serviceCopies.Add(new() { characterName = "Mai", account = "hero" });
        LogIn();
        UntilAnswered(() => _robot.TryFind("RenameModal") != null);
        Assert.True(_robot.Sees("Tên nhân vật đã có người sử dụng"));
        service.Answers["/api/characters/sync"] = (200, """{"ok":true}""");
        _robot.Click("EditNewName").Keys(Key.End).Type("_An").Keys(Key.Enter);
        UntilAnswered(() => QelOnlineClient.Instance.IsSynced);
        Assert.Contains("Mai_An", service.Requests.Last().Body);
        Assert.Null(_robot.TryFind("RenameModal"));
        Assert.Equal(QelFlowState.CharSelect, Flow.State);
    }

    /// <summary>Real requests need real time.</summary>
    void UntilAnswered(Func<bool> isTrue)
    {
        for (int i = 0; i < 2000 && !isTrue(); i++, Thread.Sleep(5)) _host.Frame(0.01);
        Assert.True(isTrue());
    }

    [Fact]
    public void FromTheTitleIntoTheWorldAndBack()
    {
        LogIn();
        TapIdols();
        Create("ChinaCard", "Lan_Anh");
        Create("EuropeCard", "Đức");
        var characters = QelSaveProfileStore.Store.characters;
        Assert.Equal([("Lan_Anh", 0, 1), ("Đức", 1, 20)], characters.Select(c => (c.characterName, c.race, c.cityId)));

        Choose(0, 2);
        _robot.Click("BtnDelete").Click("BtnBack").Click("BtnWAccept");   // nobody leaves before he has answered
        Settle();
        Assert.True(characters[0].IsPendingDelete);
        Assert.Null(_robot.TryFind("BtnStart"));
        _robot.Click("BtnRestore").Click("BtnWAccept");
        Settle();
        Assert.False(characters[0].IsPendingDelete);

        _robot.Click("BtnStart");
        _host.Until(() => Flow.State == QelFlowState.InWorld && QelWorldManager.Instance is { Hud.World: not null }, 0.03);
        _host.Seconds(1, 0.03);
        var world = QelWorldManager.Instance;
        Assert.Equal(1, world.CurrentCity.id);
        Assert.True(world.ActiveNpcs.Count > 5);
        Assert.True(_robot.Sees(world.CurrentCity.name));

        var before = world.PlayerGo.Position;
        Input.Report(new(InputKind.KeyDown, Key.W));
        _host.Seconds(2, 0.03);
        Input.Report(new(InputKind.KeyUp, Key.W));
        Assert.InRange(Vector3.Distance(before, world.PlayerGo.Position), 30, 75);

        Flow.GoToCharSelect(playIntroSpline: false);
        Settle();
        Assert.False(world.IsWorldActive);
        Assert.True(Vector3.Distance(before, new(characters[0].posX, characters[0].posY, characters[0].posZ)) > 30);
    }
}
