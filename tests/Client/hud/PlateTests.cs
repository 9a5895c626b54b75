namespace Client.Tests;

public sealed class PlateTests(Adventure adventure) : HudTest(adventure)
{
    static readonly PlateFacts An = new() { Name = "An", Alias = "Bóng Đêm", Guild = "Rồng", Level = 20, Title = "" };
    static readonly PlateFacts General = An with { HwanLevel = 3, Title = "Đại Tướng" };

    public static TheoryData<string, string, string> Names => new()
    {
        { "An", "1 1 1", "plain" },
        { "<color=#FFE65B>[Đại Tướng]</color> An", "1 0.22 0.22", "murderer" },
        { "[Đại Tướng] An", "0.47 0.84 1", "raging" },
        { "[Đại Tướng] An", "1 0.68 0.32", "raging with a friend" },
        { "*Bóng Đêm", "1 0.85 0.48", "trader" },
        { "*Bóng Đêm", "1 0.38 0.38", "thief with a star" },
        { "*An", "0.1 0.73 1", "hunter without alias" },
        { "Lữ Khách", "1 1 1", "nameless" },
    };

    static PlateFacts Of(string who) => who switch
    {
        "murderer" => General with { Pk = QelPkCombatMode.Murder },
        "raging" => General with { Rage = Rage.Alone, Pk = QelPkCombatMode.Murder },
        "raging with a friend" => General with { Rage = Rage.Linked },
        "trader" => General with { Suit = QelJobTradeSystem.JobTrader, Pk = QelPkCombatMode.Murder },
        "thief with a star" => An with { Suit = QelJobTradeSystem.JobThief, Alias = "*Bóng Đêm" },
        "hunter without alias" => An with { Suit = QelJobTradeSystem.JobHunter, Alias = " " },
        "nameless" => An with { Name = " " },
        _ => An,
    };

    [Theory]
    [MemberData(nameof(Names))]
    public void ANameSaysWhoSomebodyIs(string text, string color, string who)
    {
        var facts = Of(who);
        Assert.Equal((text, color), (facts.Text, $"{facts.Color.R:0.##} {facts.Color.G:0.##} {facts.Color.B:0.##}"));
        bool isDisguised = facts.Suit > 0;
        Assert.Equal((!isDisguised, !isDisguised), (facts.HasGuild, facts.IsBeginner));
    }

    [Theory]
    [InlineData(9, 0)]
    [InlineData(10, 4)]
    [InlineData(499, 2)]
    [InlineData(500, 1)]
    public void HonourEarnsAMedal(int points, int tier)
    {
        Assert.Equal(tier, (An with { HonorPoints = points }).HonorTier);
        Assert.Equal(0, (An with { HonorPoints = points, Suit = QelJobTradeSystem.JobThief }).HonorTier);
    }

    [Fact]
    public void SmallBadgesAreCutToWhatCanBeSeen()
    {
        var texture = new Texture("ranks", 64, 64);
        var small = new Sprite(texture, new(8, 4, 28, 28));
        var cut = TightBadges.GetTightRankIconSprite(small, 2, out var size)!;
        Assert.Equal((new(13, 14), new(13, 8, 18, 20)), (size, cut.Rect));
        Assert.Same(cut, TightBadges.GetTightRankIconSprite(small, 2, out _));
        var large = new Sprite(texture, new(0, 0, 48, 48));
        Assert.Same(large, TightBadges.GetTightRankIconSprite(large, 2, out size));
        Assert.Null(TightBadges.GetTightRankIconSprite(small, 0, out _));
    }

    [Fact]
    public void WithoutNamesAWoundedMonsterStillShowsItsHealth()
    {
        var fox = PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, World.PlayerCtrl.VisualForward * 30);
        QelWorldWindowsUI.OptShowMonsterNames = false;
        Seconds(0.1);
        Assert.False(fox.Plate!.IsActive);
        fox.TakeDamage(1, isCrit: false, null);
        Seconds(0.1);
        Assert.Equal((true, false), (fox.Plate.Need("HpBg").IsActive, fox.Plate.Need("Name").IsActive));
        QelWorldWindowsUI.OptShowMonsterNames = true;
        Remove(fox);
    }

    [Fact]
    public void NamesInACrowdStandOneAboveTheOther()
    {
        var fox = QelWorldDatabase.Instance.GetMob(1101)!;
        var ahead = Vector3.Transform(FlatWay.Of(QelGameFlowManager.GetCachedMainCamera()!.Node.Forward), Angles.Yaw(30));   // beside the hero
        var monsters = new[] { 0f, 1, 2 }.Select(x => PutMonster(fox, ahead * 30 + new Vector3(ahead.Z, 0, -ahead.X) * x)).ToArray();
        World.PlayerCtrl.SelectMonster(monsters[2]);
        monsters[0].Node.SetActive(false);   // it comes back last
        monsters[0].Node.SetActive(true);
        Seconds(0.1);
        for (int step = 0; step < 4; step++)
        {
            foreach (var monster in monsters) monster.Node.Position += ahead * (step % 2 == 0 ? 25 : -25);
            Seconds(0.03);
            var plates = monsters.Select(monster => monster.Plate!.ScreenPosition.Y).ToArray();
            Assert.Equal(plates.Min(), plates[2]);
            Array.Sort(plates);
            for (int i = 1; i < plates.Length; i++) Assert.True(plates[i] - plates[i - 1] >= 15, $"{step}: {string.Join(' ', plates)}");
        }
        monsters[2].Node.SetActive(false);   // left behind: so is its name
        Assert.False(monsters[2].Plate!.IsActiveSelf);
        foreach (var monster in monsters) Remove(monster);
    }

    [Fact]
    public void InACrowdTheChosenAndTheNearestAreNamedAndNoNameLiesOnAnother()
    {
        var fox = QelWorldDatabase.Instance.GetMob(1101)!;
        var ahead = FlatWay.Between(QelGameFlowManager.GetCachedMainCamera()!.Node.Position, World.PlayerGo.Position);
        var crowd = Enumerable.Range(0, 9).Select(i => PutMonster(fox, ahead * (60 + 2 * i))).ToArray();
        World.PlayerCtrl.SelectMonster(crowd[8]);
        Seconds(0.2);
        var rooms = crowd.Select(monster => monster.RoomOfName).Where(room => !room.IsEmpty).ToArray();
        Assert.False(crowd[0].RoomOfName.IsEmpty || crowd[8].RoomOfName.IsEmpty);
        Assert.InRange(rooms.Length, 2, 8);
        for (int i = 0; i < rooms.Length; i++) for (int j = 0; j < i; j++) Assert.True(rooms[i].CutBy(rooms[j]).IsEmpty);
        World.PlayerCtrl.ClearTarget();
        foreach (var monster in crowd) Remove(monster);
    }

    [Theory]
    [InlineData(14)]
    [InlineData(60)]
    public void OnesOwnNameStandsOverTheHair(float fromEye)
    {
        var (camera, hero) = (World.WorldCam, World.PlayerCtrl);
        float boom = camera.TargetBoom;
        camera.TargetBoom = fromEye;
        camera.SnapNow();
        Seconds(0.1);
        var eye = QelGameFlowManager.GetCachedMainCamera()!;
        var head = hero.Assembler.GetHeadWorldPosition()!.Value;
        float crown = eye.WorldToScreen(head + new Vector3(0, 2.5f, 0)).Y, size = crown - eye.WorldToScreen(head).Y, name = hero.RoomOfOwnName.Min.Y;
        camera.TargetBoom = boom;
        camera.SnapNow();
        Assert.InRange(name, crown, crown + 3 * size);
    }

    [Fact]
    public void NamesDoNotShineThroughHouses()
    {
        var eye = QelGameFlowManager.GetCachedMainCamera()!.Node;
        var ahead = Vector3.Normalize(eye.Forward with { Y = 0 });
        var fox = PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, ahead * 60);
        Seconds(0.5);
        Assert.True(fox.Plate!.IsActiveSelf);
        var house = new Node("House") { Position = fox.Node.Position - ahead * 15, Rotation = Angles.Yaw(eye.WorldAngles.Y) };
        house.Add<Collider>().Size = new(60, 60, 4);
        Seconds(0.6);
        Assert.False(fox.Plate.IsActiveSelf);
        World.PlayerCtrl.SelectMonster(fox);
        Seconds(0.1);
        Assert.True(fox.Plate.IsActiveSelf);
        World.PlayerCtrl.ClearTarget();
        EngineObject.Destroy(house);
        Seconds(0.5);
        Assert.True(fox.Plate.IsActiveSelf);
        Remove(fox);
    }

    [Fact]
    public void AFinishedHuntNamesWhoWaitsForTheHero()
    {
        var hunt = QelWorldDatabase.Instance.Quests.First(quest => quest.questType == "kill" && World.PersonHere(quest.deliverNpcCode));
        Hero.quests.Add(new() { questId = hunt.id, state = QuestState.Ready });
        Hero.trackedQuestId = hunt.id;
        Hud.RefreshQuestTracker();
        Assert.Contains(World.NameOf(hunt.deliverNpcCode), Robot.TextOf("QuestTracker/Quest"));
        Hero.quests.RemoveAll(quest => quest.questId == hunt.id);
        Hero.trackedQuestId = 0;
        Hud.RefreshQuestTracker();
    }

    [Theory]
    [InlineData("QuestTracker")]
    [InlineData("TopBarV2_Skill")]
    [InlineData("MinimapColumn")]
    public void NamesOfPeopleAreReadBesideTheHud(string part)
    {
        var solid = Find(part);
        var cover = solid.LocalRect.Transformed(solid.ToScreenMatrix);
        var name = new UiRect(new(-60, -12), new(60, 12));
        var at = Hud.BesideHud(cover.Centre, name);
        Assert.True(new UiRect(at + name.Min, at + name.Max).CutBy(cover).IsEmpty);
        var free = new Vector2(Screen.Width, Screen.Height) / 2;
        Assert.Equal(free, Hud.BesideHud(free, name));
        Assert.Equal(60, Hud.BesideHud(free with { X = 5 }, name).X);   // at the screen's edge
    }

    /// <summary>Close to the eye a head reaches up to the row of buttons, which pushes its name down.</summary>
    [Fact]
    public void ANameThatMakesWayForTheHudLeavesTheFaceFree()
    {
        var solid = Find("TopBarV2_Skill");
        var cover = solid.LocalRect.Transformed(solid.ToScreenMatrix);
        var name = new UiRect(new(-40, -9), new(40, 9));
        var face = new UiRect(new(cover.Centre.X - 30, cover.Min.Y - 90), new(cover.Centre.X + 30, cover.Min.Y));
        var at = Hud.BesideHud(cover.Centre, name, face);
        var taken = new UiRect(at + name.Min, at + name.Max);
        Assert.True(taken.CutBy(cover).IsEmpty && taken.CutBy(face).IsEmpty, at.ToString());
    }

    string Said => Find("BubbleTxt").Need<TextBlock>().Text;

    [Fact]
    public void WordsAreCutBetweenLettersAndGoByThemselves()
    {
        var player = World.PlayerCtrl;
        player.ShowChatBubble(new('a', 76), 1);
        Assert.Equal(new('a', 76), Said);
        player.ShowChatBubble(new string('a', 75) + "👍🏽", 1);   // 79 characters, four of them one letter
        Assert.Equal(new string('a', 75) + "...", Said);
        Assert.Equal(48, Find("OverheadChatBubble").Height);
        player.ShowChatBubble("ừ", 1);
        Assert.Equal(new(44, 28), Find("OverheadChatBubble").Size);
        Seconds(2.6);
        Assert.True(IsSeen("OverheadChatBubble"));
        Seconds(0.3);
        Assert.False(IsSeen("OverheadChatBubble"));
    }

    [Fact]
    public void AStallKeeperDoesNothingElse()
    {
        var player = World.PlayerCtrl;
        player.SetCombatAssistActive(true);
        Hero.activeMountItemId = Array.Find(QelWorldDatabase.Instance.Items, QelCompanionController.IsMountPetItem)!.id;
        Hero.inventory.Insert(0, new() { itemId = Pockets.Item("ETC_SCROLL_RETURN_01").id });
        World.UseOrEquipInventoryIndex(0);
        Assert.True(World.IsCastingReturn);
        Hud.ToggleWindow("stall");
        Seconds(0.4);
        Assert.True(player.IsInPersonalStall && IsSeen("StallOverheadSign"));
        Assert.Equal((false, 0, false), (player.IsCombatAssistActive, Hero.activeMountItemId, World.IsCastingReturn));
        var booth = player.Node.Find("PersonalStallBooth_0");
        Assert.True(booth);
        player.SyncPersonalStallVisuals(true, true, "<b>Kiếm", 0, 9);
        Assert.Same(booth, player.Node.Find("PersonalStallBooth_0"));
        Assert.Equal("<\u200Db>Kiếm", Find("StallTitle").Need<TextBlock>().Text);
        Assert.Equal(QelPlayerController.AuthenticStallSignColors[7], Find("StallOverheadSign").Need<Image>().Color);
        player.SetMoveDestination(player.Node.Position + Vector3.UnitX * 50);
        Assert.False(World.RunTo(World.ActiveNpcs.Find(npc => !player.IsInReachOf(npc))!));
        Assert.False(player.HasActiveDestination);
        Assert.False(World.Combat.TryCastSkill(QelWorldDatabase.Instance.GetSkillByCode("SKILL_CH_LIGHTNING_TELEPORT_A_01")!.id, null,
            silent: false));
        Hero.inventory.RemoveAt(0);
        Hud.CloseAllModals();
        Seconds(0.2);
        Assert.False(player.IsInPersonalStall || IsSeen("StallOverheadSign") || player.Node.Find("PersonalStallBooth_0"));
    }
}
