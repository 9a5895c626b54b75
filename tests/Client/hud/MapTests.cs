namespace Client.Tests;

public sealed class MapTests(Adventure adventure) : HudTest(adventure)
{
    [Fact]
    public void APlaceIsFoundAgainOnEveryMap()
    {
        foreach (var city in QelWorldDatabase.Instance.Cities)
        {
            var place = World.CurrentCity == city ? World.PlayerGo.Position : MapProjection.CityMapUvToWorld(city, new(0.3f, 0.6f));
            var back = MapProjection.CityMapUvToWorld(city, QelWorldHudUI.WorldToCityMapUv(city, place, useBlueprint: false));
            Assert.True(QelPlayerController.HorizontalDist(place, back) < 2, $"{city.name}: {place} became {back}");
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void AClickOnTheMapLeadsThere(int zooms)
    {
        for (int i = 0; i < zooms; i++) Robot.Click("BtnZoomIn");
        Seconds(0.2);
        var map = Find("MapTex");
        var from = World.PlayerGo.Position;
        var pixel = UiRobot.CentreOf(Find("PlayerArrow")) + new Vector2(25, 18);
        var uv = (map.FromScreen(pixel) - map.LocalRect.Min) / map.Size;
        var wanted = MapProjection.CityMapUvToWorld(World.CurrentCity, uv);
        Robot.Click(pixel);
        var goal = World.PlayerCtrl.ActiveFinalDestination;
        Assert.True(World.PlayerCtrl.HasActiveDestination);
        Assert.True(QelPlayerController.HorizontalDist(goal, from) > 20);
        Assert.True(QelPlayerController.HorizontalDist(goal, wanted) < 130, $"{goal} instead of {wanted}");   // as near as one can stand
        for (int i = 0; i < zooms; i++) Robot.Click("BtnZoomOut");
    }

    /// <summary>He won't go, not even afterwards.</summary>
    [Fact]
    public void WhoIsStunnedIsNotToldThatHeGoesThere()
    {
        Assert.True(World.Stats.ApplyBadStatus("stun", 3));
        Robot.Click(UiRobot.CentreOf(Find("PlayerArrow")) + new Vector2(25, 18));
        World.Stats.ClearAllBadStatuses();
        Assert.Equal("Lúc này không thể di chuyển!", Robot.TextOf("SysLine_0"));
    }

    [Fact]
    public void AnOpenMapFollowsAJourneyToTheMonsters()
    {
        var home = World.PlayerGo.Position;
        Hud.ToggleWindow("map");
        Assert.True(World.TeleportToNearestMobCluster(selectNearest: false, showToast: false));
        Seconds(0.1);
        Assert.EndsWith(QelWorldDatabase.Instance.GetZoneNameAtWorldPos(World.CurrentCity, World.PlayerGo.Position), Robot.TextOf("MapInfo"));
        World.TeleportToPositionInCurrentCity(home, 0, "");
    }

    [Fact]
    public void TheMapNamesEachHuntingGroundWithItsLevel()
    {
        Hud.ToggleWindow("map");
        Seconds(0.2);
        List<string> shown = [];
        foreach (var name in Find("GroundNames").Children) if (name.Get<TextBlock>() is { } text) shown.Add(text.Text);
        foreach (var ground in QelWorldDatabase.Instance.GroundsOf(World.CurrentCity)) Assert.Contains($"{ground.Name} (Lv.{ground.Level}+)", shown);
        Assert.True(shown.Count > 4);
    }

    /// <summary>The letters stand beside it, some of them in another land.</summary>
    [Fact]
    public void AClickOnTheNameOfAGroundLeadsToItsMonsters()
    {
        Hud.ToggleWindow("map");
        Seconds(0.2);
        List<TextBlock> names = [];
        Find("GroundNames").Collect(names);
        int clicked = 0;
        foreach (var name in names)
        {
            if (name.Node.Name != "Ground") continue;
            var middle = name.Rect.LocalRect.Centre;
            Robot.Click(name.Rect.ToScreen(middle with { X = middle.X * name.PreferredWidth / name.Rect.Width }));
            var goal = World.PlayerCtrl.ActiveFinalDestination;
            string reached = QelWorldDatabase.Instance.GetZoneNameAtWorldPos(World.CurrentCity, goal);
            var pack = World.Packs.All.MinBy(pack => FlatWay.Distance(pack.centerPos, goal))!;
            Assert.Equal(name.Text, $"{reached} (Lv.{pack.mobDef.level}+)");
            Assert.InRange(FlatWay.Distance(pack.centerPos, goal), 0, 30);
            clicked++;
        }
        Assert.True(clicked > 4);
        Hud.ToggleWindow("map");
    }

    /// <summary>"Dịch chuyển" leads to its lair only until the player turns to a town or opens the map anew.</summary>
    [Fact]
    public void ABossThatIsChosenOnTheMapIsWalkedToAndForgottenForATown()
    {
        var boss = QelWorldDatabase.Instance.AuthenticWorldMap.guideMonsters.First(mob => mob.isBoss && mob.cityId == World.CurrentCity.id);
        Hud.ToggleWindow("map");
        Seconds(0.2);
        Robot.Click("WorldBoss_" + boss.code);
        var alive = World.ActiveMobs.Find(mob => mob && mob.Def.id == boss.mobId);
        var lair = alive ? alive.Node.Position : new Vector3(boss.worldPos[0], 0, boss.worldPos[2]);
        Assert.InRange(QelPlayerController.HorizontalDist(World.PlayerCtrl.ActiveFinalDestination, lair), 0, 30);
        World.PlayerCtrl.CancelMovement();
        Assert.True(IsChosen());
        Robot.Click("BtnGo_" + World.CurrentCity.code);
        Assert.False(IsChosen());
        Robot.Click("WorldBoss_" + boss.code);
        Assert.True(IsChosen());
        Hud.ToggleWindow("map");
        Hud.ToggleWindow("map");
        Assert.False(IsChosen());
        Hud.ToggleWindow("map");

        bool IsChosen()
        {
            Seconds(0.1);
            return Find("MapImg").FindDeep("SelectedMobHuntPin");
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    public void NoBossLiesOverADrawnTown(int steps)
    {
        Hud.ToggleWindow("map");
        for (int i = 0; i < 9; i++) Robot.Click("BtnMapZoomOut");
        for (int i = 0; i < steps; i++) Robot.Click("BtnMapZoomIn");
        Seconds(0.1);
        List<UiNode> bosses = [], towns = [];
        foreach (var sign in Find("MapImg").FindDeep("Markers")!.Children)
            if (sign.Name.StartsWith("WorldBoss_")) bosses.Add((UiNode)sign);
            else if (sign.Find("Town")) towns.Add((UiNode)sign);
        Assert.True(bosses.Count > 5 && towns.Count > 5);
        foreach (var boss in bosses) foreach (var town in towns) Assert.False(town.Covers(UiRobot.CentreOf(boss)), $"{boss.Name} on {town.Name}");
        Hud.ToggleWindow("map");
    }

    /// <summary>A trader saw no sign of the inn to which he led his goods.</summary>
    [Fact]
    public void TheMapShowsTheInnInTheDesert()
    {
        Hud.ToggleWindow("map");
        Seconds(0.1);
        Robot.Click("BtnGo_TAKLAMAKAN");
        Seconds(0.1);
        Assert.False(IsSeen("WMapLbl_" + Towns.Desert));   // it lay across the names of the grounds
        string merchant = QelWorldDatabase.Instance.GetCityNpcs(Towns.Desert).Find(npc => new NpcKind(npc).SellsSpecialties)!.code;
        Assert.True(IsSeen("Pin_" + merchant));
        Hud.ToggleWindow("map");
    }

    /// <summary>On the map of the whole land the sign is smaller than the town that is drawn below it.</summary>
    [Fact]
    public void AClickOnADrawnTownOpensItsPlan()
    {
        Hud.ToggleWindow("map");
        Seconds(0.2);
        var sign = Find("WMapIc_1");
        Robot.Click(sign.ToScreen(new(sign.Width / 2 + 6, 0)));
        Seconds(0.2);
        Assert.True(IsSeen("Pin_Gate"));
        Assert.False(World.PlayerCtrl.HasActiveDestination);

        Robot.Click(UiRobot.CentreOf((UiNode)Find("MapImg").FindDeep("PlayerArrow")!) + new Vector2(24, 16));
        Seconds(0.1);
        Assert.True(World.PlayerCtrl.HasActiveDestination);
        Assert.True(IsSeen("WaypointPin"));
        World.PlayerCtrl.SetMoveDestination(World.PlayerGo.Position - new Vector3(60, 0, 60));   // changed his mind
        Seconds(0.1);
        Assert.False(IsSeen("WaypointPin"));
        World.PlayerCtrl.CancelMovement();
        Hud.ToggleWindow("map");
    }

    /// <summary>In Dunhuang all of them stand close around the gate, and signs of quests stand over some.</summary>
    [Theory]
    [InlineData("VN")]
    [InlineData("EN")]
    [InlineData("DE")]
    public void NoNameOnATownsPlanCoversAPinOrAnotherName(string language)
    {
        int level = Hero.level;
        Hero.level = 40;
        Hud.ToggleWindow("map");
        Language.Speaking(language, () =>
        {
            Robot.Click("BtnGo_DONWHANG");
            Seconds(0.1);
            Robot.Click("BtnMapCityDetail");
            Seconds(0.1);
            List<UiNode> pins = [], names = [], signs = [];
            foreach (var node in Find("Win_WorldMap").FindDeep("Markers")!.Children) if (node.Name.StartsWith("Pin_")) pins.Add((UiNode)node);
            foreach (var pin in pins)
            {
                names.Add((UiNode)pin.Find("MapNameBg")!);
                if (pin.Find("Q") is UiNode sign) signs.Add(sign);
            }
            Assert.True(names.Count > 10 && signs.Count > 0);
            foreach (var name in names)
                foreach (var other in (UiNode[])[.. pins, .. names, .. signs])
                {
                    var both = Place(name).CutBy(Place(other));
                    Assert.True(name == other || both.Width < 2 || both.Height < 2, $"{name.Parent!.Name}: {other.Name} of {other.Parent!.Name}");
                }
        });
        Hud.ToggleWindow("map");
        Hero.level = level;

        static UiRect Place(UiNode node) => node.LocalRect.Transformed(node.ToScreenMatrix);
    }

    /// <summary>Also those who live far off and come last.</summary>
    [Fact]
    public void EverybodyInTownHasAPin()
    {
        Assert.NotEmpty(World.ActiveNpcs);
        foreach (var npc in World.ActiveNpcs) Assert.True(Find("Markers").Find("Pin_" + npc.NpcDef.code), npc.NpcDef.code);
    }

    [Fact]
    public void ACrowdOfMonstersFitsTheMap()
    {
        var monsters = new List<QelMonsterAI>();
        var before = World.ActiveMobs.ToArray();
        World.ActiveMobs.Clear();
        for (int i = 0; i < 130; i++)
        {
            var monster = new Node("Crowd") { Position = World.PlayerGo.Position + new Vector3(i % 10, 0, i / 10) }.Add<QelMonsterAI>();
            monster.Init(new() { maxHp = 10, level = 1 }, monster.Node.Position, 0, null, 0, 10, "", null);
            World.ActiveMobs.Add(monster);
        }
        Hud.Minimap.UpdateMinimapEntityMarkers(World.CurrentCity, World.PlayerGo.Position);
        int shown = 0;
        foreach (var mark in Find("MapTex").Children) if (mark.Name.StartsWith("MmMobDot") && mark.IsActive) shown++;
        Assert.Equal(128, shown);
        foreach (var monster in World.ActiveMobs) EngineObject.Destroy(monster.Node);
        World.ActiveMobs.Clear();
        World.ActiveMobs.AddRange(before);
    }
}
