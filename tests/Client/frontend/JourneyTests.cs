namespace Client.Tests;

/// <summary>The road of a new player through the real screens.</summary>
public sealed class JourneyTests : Journey
{
    public JourneyTests() => StartProgram();

    /// <summary>Both are seen whole above the cards; they stand close together, and each answers around itself too.</summary>
    void TapIdols()
    {
        foreach (var (name, screen) in new[] { ("interface_idol_china", QelFlowState.CreateChina),
            ("interface_idol_europe", QelFlowState.CreateEurope) })
        {
            Robot.Click("BtnCreate");
            Settle();
            Node idol = null!;
            foreach (var root in Scene.Roots) if (root.FindDeep(name) is { } found) idol = found;
            Vector3 middle = idol.PointToWorld(idol.Need<Collider>().Centre), half = new(0, idol.Need<Collider>().Size.Y / 1.4f, 0);
            var camera = Flow.CameraCtrl.Cam;
            UiNode bar = Robot.Find("TopBar"), card = Robot.Find("ChinaCard");
            Assert.InRange(camera.WorldToScreen(middle + half).Y, 0, bar.ToScreen(bar.LocalRect.Min).Y);
            Assert.True(camera.WorldToScreen(middle - half).Y > card.ToScreen(card.LocalRect.Max).Y);
            var at = camera.WorldToScreen(middle);
            Robot.Click(new Vector2(at.X, at.Y));
            Settle();
            Assert.Equal(screen, Flow.State);
            Robot.Click("BtnBack");
            Settle();
        }
    }

    [Fact]
    public void KeysAloneMakeACharacterAndChooseIt()
    {
        void Press(params Key[] keys)
        {
            foreach (var key in keys) Robot.Keys(key);
            Settle();
        }
        Press(Key.Escape);
        Host.Seconds(0.6, 0.03);
        Robot.Click("BtnServer").Keys(Key.DownArrow);
        Assert.Null(Robot.TryFind("Tz4LanguageSelectFrame"));
        Robot.Keys(Key.Enter);
        Robot.Keys(Key.Tab).Type("hero").Keys(Key.Tab).Type("secret").Keys(Key.Enter);
        Settle();
        foreach (string name in new[] { "Lan", "Robert" })
        {
            if (name == "Robert")
            {
                Assert.Null(Robot.TryFind("InfoWindow"));   // nobody is chosen yet: the first Enter looks at her
                Press(Key.Enter);
                Press(Key.Escape);
            }
            Press(Key.Enter);
            Press(name == "Lan" ? Key.RightArrow : Key.LeftArrow);
            Robot.Keys(Key.DownArrow).Keys(Key.RightArrow);
            // a wider body, and no armour
            if (name == "Lan") Press(Key.DownArrow, Key.DownArrow, Key.DownArrow, Key.RightArrow, Key.DownArrow, Key.LeftArrow);
            Robot.Keys(Key.Tab).Type(name);
            Press(Key.Enter, Key.Escape);
            Press(Key.Enter, Key.Enter);   // a hasty one isn't the answer
            Assert.Equal(QelFlowState.CreateChina + QelSaveProfileStore.Store.characters.Count, Flow.State);
            Press(Key.Enter);
        }
        Assert.Equal([("Lan", 0, 1, 3, 0), ("Robert", 1, 1, 2, 1)],
            QelSaveProfileStore.Store.characters.Select(c => (c.characterName, c.race, c.gender, c.volumeIndex, c.armorIndex)));
        Press(Key.LeftArrow);
        Assert.Equal("Lan", Robot.TextOf("InfoWindow/CharName"));
        Press(Key.RightArrow);
        Assert.Equal("Robert", Robot.TextOf("InfoWindow/CharName"));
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
        service.LogsIn("t", """[{"characterName":"Hoa"}]""");
        service.Answers["/api/characters/sync"] = (200, """{"ok":false}""");
        QelSaveProfileStore.AddCharacter(new() { characterName = "Mai" });
        QelSaveProfileStore.Store.serviceCopies.Add(new() { characterName = "Mai", account = "hero" });
        LogIn();
        UntilAnswered(() => Robot.TryFind("RenameModal") != null);
        Assert.True(Robot.Sees("Tên nhân vật đã có người sử dụng"));
        service.Answers["/api/characters/sync"] = (200, """{"ok":true}""");
        Robot.Click("EditNewName").Keys(Key.End).Type("_An").Keys(Key.Enter);
        UntilAnswered(() => QelOnlineClient.Instance.IsSynced);
        Assert.Contains("Mai_An", service.Requests.Last().Body);
        Assert.Null(Robot.TryFind("RenameModal"));
        Assert.Equal(QelFlowState.CharSelect, Flow.State);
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
        Robot.Click("BtnDelete").Click("BtnBack").Click("BtnWAccept");   // nobody leaves before he has answered
        Settle();
        Assert.True(characters[0].IsPendingDelete);
        Assert.Null(Robot.TryFind("BtnStart"));
        Robot.Click("BtnRestore").Click("BtnWAccept");
        Settle();
        Assert.False(characters[0].IsPendingDelete);

        characters[0].inventory.Add(new() { itemId = int.MaxValue });   // paid for elsewhere, and newer than the data
        EnterWorld();
        Assert.Single(ServiceCopies.Of(QelSaveProfileStore.Store, "Lan_Anh").setAside.items);
        var world = QelWorldManager.Instance;
        Assert.Equal(1, world.CurrentCity.id);
        Assert.True(world.ActiveNpcs.Count > 5);
        Assert.True(Robot.Sees(world.CurrentCity.name));

        var before = world.PlayerGo.Position;
        Input.Report(new(InputKind.KeyDown, Key.W));
        Host.Seconds(2, 0.03);
        Input.Report(new(InputKind.KeyUp, Key.W));
        Assert.InRange(Vector3.Distance(before, world.PlayerGo.Position), 30, 75);

        var party = world.Hud.MenuFeatures;
        party.JoinPartyRoomInternal(party.Parties.Rooms[0], characters[0]);
        Flow.GoToCharSelect(playIntroSpline: false);
        Settle();
        Assert.False(world.IsWorldActive);
        Assert.False(party.HasActiveParty);   // the next hero's monsters would come as to a party
        Assert.True(Vector3.Distance(before, new(characters[0].posX, characters[0].posY, characters[0].posZ)) > 30);
    }
}
