namespace Client.Tests;

public sealed class WindowTests(Adventure adventure) : IClassFixture<Adventure>
{
    QelWorldHudUI Hud => adventure.World.Hud;

    bool IsOpen(string name) => Hud.HudRoot.FindDeep(name)!.IsActive;

    [Fact]
    public void OneWindowIsOpenAtATimeExceptPairs()
    {
        Hud.CloseAllModals();
        Hud.ToggleWindow("char");
        Hud.ToggleWindow("GUILD");
        Assert.False(IsOpen("Win_Character"));
        Hud.ToggleWindow("inv");
        Hud.ToggleWindow("alchemy");
        Assert.True(IsOpen("Win_Inventory") && IsOpen("Win_Menu_alchemy"));

        Assert.True(Hud.CloseTopWindowIfAny());
        Assert.True(IsOpen("Win_Inventory") && !IsOpen("Win_Menu_alchemy"));
        Assert.True(Hud.CloseTopWindowIfAny());
        Assert.False(Hud.CloseTopWindowIfAny());
        Hud.ToggleWindow("no such window");
        Assert.False(Hud.CloseTopWindowIfAny());
    }

    [Fact]
    public void TheOpenJournalCountsWhatIsKilled()
    {
        Hud.CloseAllModals();
        var hunt = QelWorldDatabase.Instance.GetQuest(303)!;
        adventure.Hero.quests.Add(new() { questId = hunt.id, state = QuestState.Taken });
        Hud.ToggleWindow("quest");
        adventure.Robot.Click("Win_Quest/…/QTab_0");
        var monster = new Node("Monster").Add<QelMonsterAI>();
        monster.Init(QelWorldDatabase.Instance.GetMob(hunt.targetMobId)!, default, 0, null, 0, 10, "", []);
        adventure.World.OnMonsterKilled(monster);
        Assert.Contains($"(1/{hunt.targetCount})", adventure.Robot.TextOf($"Win_Quest/…/QRow_{hunt.id}/T"));
        EngineObject.Destroy(monster.Node);
        adventure.Hero.quests.Clear();
    }

    [Fact]
    public void TheCharacterWindowFollowsTheHerosHealth()
    {
        Hud.CloseAllModals();
        Hud.ToggleWindow("char");
        adventure.Hero.hp = 50;
        adventure.Seconds(0.3);
        string shown = adventure.Robot.TextOf("Win_Character/…/HpVal");
        Assert.InRange(float.Parse(shown[..shown.IndexOf(' ')]), 50, MathF.Round(adventure.Hero.hp));   // he recovers meanwhile
    }

    [Fact]
    public void TheActionWindowFollowsTheKeysOfTheHerosGait()
    {
        Hud.CloseAllModals();
        Hud.ToggleWindow("action");
        string offered = FirstAction();
        adventure.Robot.Keys(Key.R);
        Assert.NotEqual(offered, FirstAction());
        adventure.Robot.Keys(Key.R);
        Assert.Equal(offered, FirstAction());
        Hud.CloseAllModals();

        string FirstAction()
        {
            adventure.Seconds(0.1);
            return adventure.Robot.TextOf("CmdGrid/Slot");
        }
    }

    [Fact]
    public void NobodyWalksAwayFromAQuestion()
    {
        Hud.CloseAllModals();
        QelMessageBox.Instance.ShowConfirm("?", "?", null);
        Input.Report(new(InputKind.KeyDown, Key.W));
        Assert.Equal(0, Walked());
        QelMessageBox.Instance.Hide();
        Assert.True(Walked() > 1);
        Input.Report(new(InputKind.KeyUp, Key.W));

        float Walked()
        {
            var place = adventure.World.PlayerGo.Position;
            adventure.Seconds(0.4);
            return Vector3.Distance(place, adventure.World.PlayerGo.Position);
        }
    }

    [Theory]
    [InlineData("inv")]
    [InlineData("guild")]
    public void EscapeClosesWhatLiesOnTop(string window)
    {
        Hud.CloseAllModals();
        Hud.ToggleMainMenuPanel();
        Hud.ToggleWindow(window);
        Assert.True(Hud.CloseTopWindowIfAny());
        Assert.True(IsOpen("MainMenuPanel"));
        Hud.CloseAllModals();
        Hud.ToggleWindow(window);
        Hud.ToggleMainMenuPanel();
        Assert.True(Hud.CloseTopWindowIfAny());
        Assert.False(IsOpen("MainMenuPanel"));
        Assert.True(Hud.CloseTopWindowIfAny());
    }

    [Fact]
    public void TheQuestionBeforeThrowingAwayEndsWithEscapeAndWithTheBag()
    {
        Hud.CloseAllModals();
        var entry = new QelInvItemEntry { itemId = Pockets.Item("CH_SWORD_01_A").id, count = 1 };
        adventure.Hero.inventory.Add(entry);
        Hud.ToggleWindow("inv");
        Hud.Windows.ShowInvDiscardModal(entry);
        Assert.True(Hud.CloseTopWindowIfAny());
        Assert.True(IsOpen("Win_Inventory") && !Hud.HudRoot.FindDeep("InvDiscardModal"));
        Hud.Windows.ShowInvDiscardModal(entry);
        Hud.CloseAllModals();
        adventure.Seconds(0.1);
        Assert.False(Hud.HudRoot.FindDeep("InvDiscardModal"));
        Assert.Contains(entry, adventure.Hero.inventory);
    }

    [Fact]
    public void GearDroppedOnTheFigureIsWorn()
    {
        Hud.CloseAllModals();
        var hero = adventure.Hero;
        hero.inventory.Add(new() { itemId = Pockets.Item("CH_SWORD_01_A").id, count = 1 });
        hero.weaponId = 0;
        Hud.ToggleWindow("inv");
        adventure.Seconds(0.1);
        Hud.Windows.DropOutside(hero.inventory[^1], UiRobot.CentreOf((UiNode)Hud.HudRoot.FindDeep("PaperdollSlots")!));
        Assert.Equal(Pockets.Item("CH_SWORD_01_A").id, hero.weaponId);

        int ring = Pockets.Item("CH_RING_01_A").id;
        (hero.ring1ItemId, hero.ring2ItemId) = (ring, 0);
        foreach (string slot in new[] { "Eq_shield", "Eq_ring1" })
        {
            hero.inventory.Add(new() { itemId = ring, count = 1 });
            Hud.Windows.DropOutside(hero.inventory[^1], UiRobot.CentreOf((UiNode)Hud.HudRoot.FindDeep(slot)!));
            Assert.Equal((ring, 0, ring), (hero.ring1ItemId, hero.ring2ItemId, hero.inventory[^1].itemId));   // only into the slot that was aimed at
        }
        Hud.CloseAllModals();
    }

    [Fact]
    public void TheWholeBagIsOnlyThrownAwayAfterAQuestionOfItsOwn()
    {
        Hud.CloseAllModals();
        var bag = adventure.Hero.inventory;
        bag.Add(new() { itemId = Pockets.Item("CH_SWORD_01_A").id, count = 1 });
        int count = bag.Count;
        Hud.Windows.ShowInvDiscardModal(bag[^1]);
        Press("BtnDelAll");
        Assert.Equal(count, bag.Count);
        Press("BtnDelAllOnly");
        Assert.Empty(bag);

        void Press(string name) => Hud.HudRoot.FindDeep(name)!.Need<Button>().Press();
    }

    [Fact]
    public void TheWorldMapGrowsAroundThePointer()
    {
        Hud.CloseAllModals();
        Hud.ToggleWindow("map");
        adventure.Seconds(0.1);
        var map = (UiNode)Hud.HudRoot.FindDeep("MapImg")!;
        var pointer = UiRobot.CentreOf((UiNode)Hud.HudRoot.FindDeep("MapFrame")!) + new Vector2(90, -40);
        float width = map.Size.X;
        var share = map.FromScreen(pointer) / map.Size;
        adventure.Robot.Wheel(pointer, 4);
        Assert.True(map.Size.X > width * 1.3f);
        Assert.True(Vector2.Distance(share, map.FromScreen(pointer) / map.Size) < 0.001f);

        width = map.Size.X;
        Vector2 hand = new(100, 0);
        foreach (var (kind, spread) in new[] { (InputKind.TouchBegan, 1f), (InputKind.TouchMoved, 0.8f), (InputKind.TouchMoved, 0.4f),
            (InputKind.TouchEnded, 0.4f) })
        {
            Input.Report(new(kind, Finger: 1, Position: pointer - hand * spread));
            Input.Report(new(kind, Finger: 2, Position: pointer + hand * spread));
            adventure.Seconds(0.05);
        }
        Assert.InRange(map.Size.X / width, 0.35f, 0.65f);   // two fingers come together
        Hud.CloseAllModals();
    }

    [Fact]
    public void TheMapCountsTheSecondsUntilADeadBossReturns()
    {
        Hud.CloseAllModals();
        var known = QelWorldDatabase.Instance.AuthenticWorldMap.guideMonsters.First(mob => mob.isBoss && mob.cityId == adventure.World.CurrentCity.id);
        adventure.World.ActiveMobs.RemoveAll(mob => mob && mob.Def.id == known.mobId);
        var boss = adventure.PutMonster(QelWorldDatabase.Instance.GetMob(known.mobId)!, new(0, 0, 40), QelMonsterGrade.UniqueBoss);
        boss.TakeDamage(int.MaxValue, false, null);
        Hud.ToggleWindow("map");
        string state = Told();
        Assert.Contains("Hồi sinh sau", state);
        adventure.Seconds(2);
        Assert.NotEqual(state, Told());
        adventure.BringBackMonsters();
        Hud.CloseAllModals();

        string Told()
        {
            Hud.HudRoot.FindDeep("WorldBoss_" + known.code)!.Need<QelHudSimpleTooltip>().RefreshHoverTooltip(default);
            return adventure.Robot.TextOf("HoverTooltip/…/Body");
        }
    }

    [Fact]
    public void TheButtonOfAnAwakenedDemonCountsDownToItsEnd()
    {
        Hud.CloseAllModals();
        var stats = adventure.World.Stats;
        adventure.Hero.avatarSpiritId = QelWorldDatabase.Instance.Items.First(item => item.code.Contains("ZUZAZO")).id;
        Hud.ToggleWindow("inv");
        adventure.Seconds(0.1);
        adventure.Robot.Click("EquipModeIcon");
        string asleep = Tag();
        Assert.True(adventure.World.TryToggleZuzazoAwakening());
        adventure.Seconds(2);
        Assert.StartsWith("9:5", Tag());
        stats.ForceCancelZuzazoAwakening();
        adventure.Seconds(0.1);
        Assert.Equal(asleep, Tag());
        adventure.Robot.Click("EquipModeIcon");
        adventure.Hero.avatarSpiritId = 0;
        Hud.CloseAllModals();

        string Tag() => adventure.Robot.TextOf("ZuzazoAwakenBtn/Tag");
    }

    [Fact]
    public void AHeldPlusGivesPointAfterPointUntilItIsLetGo()
    {
        var hero = adventure.Hero;
        Hud.CloseAllModals();
        hero.statPoints = 40;
        Hud.ToggleWindow("char");
        adventure.Seconds(0.1);
        const string Plus = "Win_Character/…/StrHpRow/PlusBtnHit";
        adventure.Robot.Click(Plus);
        Assert.Equal(39, hero.statPoints);
        var place = UiRobot.CentreOf(adventure.Robot.Find(Plus));
        adventure.Robot.Press(place);
        Language.Speaking("EN", () =>
        {
            for (int i = 0; i < 60; i++)
            {
                adventure.Seconds(0.025);
                Assert.Equal("Trader Lv.1", adventure.Robot.TextOf("Win_Character/…/JName_0"));
            }
        });
        adventure.Robot.Release(place);
        int left = hero.statPoints;
        Assert.InRange(left, 10, 34);
        adventure.Seconds(1);
        Assert.Equal(left, hero.statPoints);
        hero.statPoints = 0;
        Hud.CloseAllModals();
    }

    [Fact]
    public void SideTabsChangeTheWindow()
    {
        Hud.CloseAllModals();
        Hud.ToggleWindow("char");
        adventure.Seconds(0.1);
        adventure.Robot.Click("Win_Character/…/SideTab_party");
        Assert.True(IsOpen("Win_Menu_party") && !IsOpen("Win_Character"));
        adventure.Robot.Click("Win_Menu_party/…/BtnCloseHit");
        Assert.False(IsOpen("Win_Menu_party"));
    }

    [Fact]
    public void ADarkerPictureIsAppliedAndTakenBack()
    {
        Hud.CloseAllModals();
        Hud.ToggleWindow("option");
        adventure.Seconds(0.1);
        foreach (var (brightness, veil) in new[] { (0, 0.34f), (2, 0) })
        {
            adventure.Robot.Wheel(Middle, 50).Click("CB_bright").Click("OptDDPop/O_" + brightness).Wheel(Middle, -50).Click("BtnOptApply");
            Assert.Equal(veil, Hud.HudRoot.FindDeep("BrightnessVeil")!.Need<Image>().Color.A, 0.01f);
        }
    }

    [Fact]
    public void SoundThatWasOnlyTriedEndsWithTheWindow()
    {
        var audio = QelAudioManager.Instance;
        Hud.CloseAllModals();
        Hud.ToggleWindow("option");
        adventure.Seconds(0.1);
        float kept = audio.BgmVolume;
        Push("OptMainTab_1");
        Push("AudBox_0/…/Prev");
        Assert.NotEqual(kept, audio.BgmVolume);
        Push("OptMainTab_0");
        Assert.True(Hud.CloseTopWindowIfAny());
        adventure.Seconds(0.1);
        Assert.Equal(kept, audio.BgmVolume);

        void Push(string path)
        {
            adventure.Robot.Find(path).Need<Button>().Press();
            adventure.Seconds(0.1);
        }
    }

    [Fact]
    public void AListStaysWhereItWasScrolledWhenSomethingIsChosenOrChanges()
    {
        Hud.CloseAllModals();
        Hud.ToggleWindow("option");
        adventure.Seconds(0.1);
        adventure.Robot.Click("OptMainTab_2");
        adventure.Seconds(0.1);
        Keys().Position = 0;
        adventure.Seconds(0.1);
        float end = Keys().Offset;
        Assert.True(end > 0);
        adventure.Robot.Find("KeySlot_" + QelKeybindStore.Entries[^1].id).Need<Button>().Press();
        adventure.Seconds(0.1);
        Assert.Equal(end, Keys().Offset, 1f);
        Hud.Windows.RefreshOpenWindows();
        adventure.Seconds(0.1);
        Assert.Equal(end, Keys().Offset, 1f);
        adventure.Robot.Click("OptMainTab_0");
        Hud.CloseAllModals();

        ScrollView Keys() => adventure.Robot.Find("KeyFrame/ScrollList").Need<ScrollView>();
    }

    [Fact]
    public void AWindowsKeyIsNeverOneThatWalksAndItsTitleNamesTheNewOne()
    {
        Hud.CloseAllModals();
        Hud.ToggleWindow("option");
        adventure.Seconds(0.1);
        adventure.Robot.Click("OptMainTab_2");
        adventure.Robot.Find("KeyFrame/ScrollList").Need<ScrollView>().Position = 1;
        adventure.Seconds(0.1);
        adventure.Robot.Click("KeySlot_char").Keys(Key.W);
        Assert.Equal(Key.C, QelKeybindStore.GetKey("char"));
        adventure.Robot.Keys(Key.V);   // it still waits
        Assert.Equal("Thông tin Nhân vật (V)", Title());
        Language.Speaking("EN", () => Assert.Equal("Character Info (V)", Title()));
        adventure.Robot.Click("BtnResetKeys");
        Assert.Equal("Thông tin Nhân vật (C)", Title());
        adventure.Robot.Click("OptMainTab_0");
        Hud.CloseAllModals();

        string Title() => Hud.HudRoot.FindDeep("Win_Character")!.Need("Header/Title").Need<TextBlock>().Text;
    }

    [Fact]
    public void ASkillOfNoPlaceIsLeftOutOfItsWindow()
    {
        Hud.CloseAllModals();
        var skill = QelWorldDatabase.Instance.Skills.First(skill => skill is { spCost: > 0, uiRow: >= 0, uiCol: >= 0 });
        int row = skill.uiRow;
        skill.uiRow = int.MaxValue;
        Hud.ToggleWindow("skill");
        skill.uiRow = row;
        Assert.True(Hud.HudRoot.FindDeep("SkillRow_0"));
        Hud.CloseAllModals();
    }

    static Vector2 Middle => new(Screen.Width / 2, Screen.Height / 2);

    [Theory]
    [InlineData(1000, 22, true, 0.06)]
    [InlineData(200, 22, true, 0.11)]
    [InlineData(60, 22, true, 0.24)]
    [InlineData(200, 22, false, 0.1265)]
    public void ThumbKeepsItsLength(float track, float length, bool scrolls, float share) =>
        Assert.Equal(share, QelCompactScrollbarThumb.ShareOf(track, length, scrolls), 4);
}
