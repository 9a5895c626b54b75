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
    public void NamesStandWhereHeadsAreSeenAlsoInACrowdAndBehindWalls()
    {
        var eye = QelGameFlowManager.GetCachedMainCamera()!;
        var ahead = FlatWay.Of(eye.Node.Forward);
        var wall = new Node("House") { Position = World.PlayerGo.Position + ahead * 45, Rotation = Angles.Yaw(eye.Node.WorldAngles.Y) };
        wall.Add<Collider>().Size = new(60, 60, 4);
        var crowd = Enumerable.Range(0, 4).Select(i => PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, ahead * (60 + 2 * i))).ToArray();
        Seconds(0.5);
        foreach (var fox in crowd)
        {
            Assert.True(fox.Plate!.IsActive);
            Assert.InRange(Vector2.Distance(OverheadPlate.WholePixel(eye.WorldToScreen(fox.PlateAnchor)), fox.Plate.ScreenPosition), 0, 0.5f);
        }
        EngineObject.Destroy(wall);
        foreach (var fox in crowd) Remove(fox);
    }

    [Fact]
    public void WithoutNamesOnlyTheChosenMonsterHasOne()
    {
        var fox = PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, World.PlayerCtrl.VisualForward * 30);
        fox.TakeDamage(1, isCrit: false, null);
        QelWorldWindowsUI.OptShowMonsterNames = false;
        Seconds(0.1);
        Assert.False(fox.Plate!.IsActive);
        World.PlayerCtrl.SelectMonster(fox);
        Seconds(0.1);
        Assert.True(fox.Plate.IsActive);
        QelWorldWindowsUI.OptShowMonsterNames = true;
        World.PlayerCtrl.ClearTarget();
        Remove(fox);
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
        float crown = eye.WorldToScreen(head + new Vector3(0, 2.5f, 0)).Y, size = crown - eye.WorldToScreen(head).Y;
        float name = ((UiNode)Hud.NameplateLayer.Find("PlayerOverheadNameplate")!).ScreenPosition.Y;
        camera.TargetBoom = boom;
        camera.SnapNow();
        Assert.InRange(name, crown, crown + 3 * size);
    }

    [Fact]
    public void AFollowedQuestStaysUntilItsRewardIsTaken()
    {
        var hunts = QelWorldDatabase.Instance.Quests.Where(quest => quest.questType == "kill").Take(2).ToArray();
        foreach (var hunt in hunts) Hero.quests.Add(new() { questId = hunt.id, state = QuestState.Ready });
        Hero.trackedQuestId = hunts[0].id;
        Assert.Equal(hunts[0].title, Followed());
        Hero.ProgressOf(hunts[0].id)!.state = QuestState.Done;
        Assert.Equal(hunts[1].title, Followed());
        Hero.quests.RemoveAll(quest => hunts.Any(hunt => hunt.id == quest.questId));
        Hero.trackedQuestId = 0;
        Hud.RefreshQuestTracker();

        string Followed()
        {
            Hud.RefreshQuestTracker();
            return Robot.TextOf("QuestTracker/Quest").Split("<b>")[1].Split("</b>")[0];
        }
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
