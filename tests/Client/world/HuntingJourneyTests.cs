namespace Client.Tests;

/// <summary>The hero travels to monsters, and away from them.</summary>
public sealed class HuntingJourneyTests(Adventure adventure) : IClassFixture<Adventure>, IDisposable
{
    const int TigerQueen = 1954;

    readonly QelWorldManager _world = adventure.World;

    public void Dispose() => adventure.BringBackMonsters();

    [Fact]
    public void TheHuntLeadsToEqualsAndToWhomTheFollowedQuestNames()
    {
        var hero = adventure.Hero;
        var (level, database) = (hero.level, QelWorldDatabase.Instance);
        hero.level = 9;
        var first = Hunted();
        Assert.InRange(first.Def.level, 7, 9);
        Assert.DoesNotContain(first, _world.PackOf(Hunted()));   // he stands among the first

        var quest = database.Quests.First(one => one.questType != "talk" && database.GetMob(one.targetMobId) is { level: < 7 }
            && database.GetCityMobSpawns(_world.CurrentCity.id).Any(spawn => spawn.mobId == one.targetMobId));
        hero.quests.Add(new() { questId = quest.id, state = QuestState.Taken });
        hero.trackedQuestId = quest.id;
        Assert.Equal(quest.targetMobId, Hunted().Def.id);
        hero.quests.RemoveAt(hero.quests.Count - 1);
        (hero.level, hero.trackedQuestId) = (level, 0);

        QelMonsterAI Hunted()
        {
            Assert.True(_world.TeleportToHuntingGround());
            return _world.PlayerCtrl.SelectedMonster!;
        }
    }

    /// <summary>Their model is read while he comes.</summary>
    [Fact]
    public void WhoWalksFarMeetsMonstersOfNewKinds()
    {
        var home = _world.PlayerGo.Position;
        var spawn = QelWorldDatabase.Instance.GetCityMobSpawns(_world.CurrentCity.id).First(one =>
            QelWorldDatabase.Instance.GetMob(one.mobId) is { rarity: QelMonsterGrade.Normal } && !_world.ActiveMobs.Exists(IsOfKind(one.mobId)));
        _world.PlayerGo.Position = new(spawn.pos[0], spawn.pos[1], spawn.pos[2]);
        adventure.Host.Until(() => _world.ActiveMobs.Exists(IsOfKind(spawn.mobId)));
        _world.PlayerGo.Position = home;

        static Predicate<QelMonsterAI> IsOfKind(int kind) => monster => monster && monster.Def.id == kind;
    }

    [Fact]
    public void TheFirstBossIsAnnouncedWithTheMountainWhereItLives()
    {
        var home = QelWorldDatabase.Instance.GetCityMobSpawns(Towns.Jangan).First(spawn => spawn.mobId == TigerQueen);
        Assert.Contains(home.zoneName, QelWorldManager.FormatUniqueAppearNotice(QelWorldDatabase.Instance.GetMob(TigerQueen)));
    }

    [Fact]
    public void WhoTravelsToADeadBossHearsWhenItReturns()
    {
        QelWorldManager.RecordBossKilled(TigerQueen, 630);
        Assert.True(_world.TeleportToBossById(TigerQueen, showToast: true));
        adventure.Seconds(0.1);
        Assert.True(adventure.Robot.Sees("đã bị hạ — Hồi sinh sau 10:"));
    }

    [Fact]
    public void WhoTravelsToABossDoesNotStandAtItsFeet()
    {
        Assert.True(_world.TeleportToBossById(TigerQueen, showToast: false));
        var boss = _world.ActiveMobs.Find(monster => monster && monster.Def.id == TigerQueen)!;
        Assert.True(FlatWay.Distance(boss.Node.Position, _world.PlayerGo.Position) > 2 * boss.BiteLength);
    }

    [Fact]
    public void AWayHomeIsHeardOnceAndEndsWithTheTownsMusic()
    {
        adventure.GoOut();
        Mixer.Current.Played.Clear();
        Assert.True(_world.TeleportToCity(_world.CurrentCity.id));
        adventure.Seconds(1);
        string[] heard = [.. Mixer.Current.Played.Select(sound => sound.Clip)];
        Assert.Single(heard, "gatein");
        Assert.Contains("jangan_town", heard);
    }

    [Fact]
    public void OnlyASecondPressLeavesLootOrAFight()
    {
        adventure.GoOut();
        var place = _world.PlayerGo.Position;
        var gold = QelWorldLootDrop.SpawnGoldDrop(null, place + new Vector3(30, 0, 0), 500)!;
        _world.ActiveLootDrops.Add(gold);
        Assert.False(Leaves());
        gold.MarkPickedUp();
        Assert.True(Leaves());   // the second press in time

        adventure.Seconds(6);
        _world.NotifyPlayerTookDamage(1);
        Assert.False(Leaves());
        adventure.Seconds(4.5);
        _world.NotifyPlayerTookDamage(1);
        Assert.False(Leaves());   // too late
        Assert.True(Leaves());

        _world.NotifyPlayerTookDamage(1);
        _world.TeleportToPositionInCurrentCity(QelWorldDatabase.GetCityStarterSpawn(_world.CurrentCity), 0, "");
        Assert.True(Leaves());   // the fight ended with the journey

        bool Leaves()
        {
            var before = _world.PlayerGo.Position;
            adventure.Robot.Keys(Key.G);
            adventure.Seconds(0.1);
            return Vector3.Distance(before, _world.PlayerGo.Position) > 20;
        }
    }

    [Fact]
    public void OnlyASecondPressLeadsToABossWhoIsFarTooStrong()
    {
        adventure.GoOut();
        Assert.False(Leaves());
        Assert.True(Leaves());
        adventure.Arrive();
        _world.TeleportToCity(Towns.Jangan);
        adventure.Arrive();

        bool Leaves()
        {
            adventure.Robot.Keys(Key.F8);
            adventure.Seconds(0.1);
            return _world.IsOnJourney;
        }
    }

    /// <summary>The journey would end on the town's side of the monster, where something stands already.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AJourneyEndsInNobodysBodyAndBehindNoWall(bool isWall)
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var toTown = FlatWay.Between(_world.PlayerGo.Position, QelWorldDatabase.GetCityStarterSpawn(_world.CurrentCity));
        var foe = adventure.PutMonster(1101, toTown * -3);
        var between = adventure.PutMonster(1101, toTown * 23);
        var wall = new Node("wall_stone") { Position = foe.Node.Position + toTown * 13, Rotation = Angles.LookRotation(toTown) };
        if (isWall)
        {
            between.Node.SetActive(false);
            wall.Add<Collider>().Size = new(60, 40, 2);
        }
        Assert.True(_world.TeleportToNearestMobCluster(selectNearest: true, showToast: false));
        var place = _world.PlayerGo.Position;
        Assert.Same(foe, _world.PlayerCtrl.SelectedMonster);
        Assert.InRange(FlatWay.Distance(place, foe.Node.Position), foe.BiteLength, 60);
        Assert.True(FlatWay.Distance(place, between.Node.Position) > between.BiteLength || isWall);
        Assert.True(!isWall || Vector3.Dot(place - wall.Position, toTown) < 0);
        EngineObject.Destroy(wall);
    }

    [Fact]
    public void WhoTravelsToAMonsterSeesIt()
    {
        adventure.GoOut();
        Assert.True(_world.TeleportToHuntingGround());
        Assert.True(_world.IsReviveUntouchable);   // as after any other journey among monsters
        adventure.Seconds(0.1);
        var (hero, foe, camera) = (_world.PlayerCtrl, _world.PlayerCtrl.SelectedMonster!, Camera.Main!);
        foreach (var place in new[] { foe.Crown, (foe.Crown + foe.Node.Position) / 2 })
        {
            var at = camera.WorldToScreen(place);
            Assert.InRange(at.X, 0, Screen.Width);
            Assert.False(hero.Hides(new(new(at.X, at.Y), new(at.X + 1, at.Y + 1)), at.Z));
        }
    }

    [Fact]
    public void ARiderArrivesWithRoomForHisHorse()
    {
        adventure.GoOut();
        adventure.Hero.activeMountItemId = QelWorldDatabase.Instance.Items.First(QelCompanionController.IsMountPetItem).id;
        adventure.Seconds(1);
        bool travels = QelPlayerController.IsMounted && _world.TeleportToHuntingGround();
        var (rider, foe) = (_world.PlayerCtrl, _world.PlayerCtrl.SelectedMonster!);
        var muzzle = rider.Node.Position + QelPlayerController.Muzzle * rider.VisualForward;
        adventure.Hero.activeMountItemId = 0;
        adventure.Seconds(1);
        Assert.True(travels);
        Assert.InRange(FlatWay.Distance(muzzle, foe.Node.Position), foe.BiteLength, 60);
    }

    /// <summary>It led to the giant, who is one man's work for half an hour.</summary>
    [Fact]
    public void AQuestLeadsPastAGiantToOneOfTheOrdinaryOnes()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var quest = QelWorldDatabase.Instance.Quests.First(quest => quest.targetMobId == 1101);
        QelQuestProgressEntry taken = new() { questId = quest.id, state = QuestState.Taken };
        adventure.Hero.quests.Add(taken);
        var giant = adventure.PutMonster(1101, new(30, 0, 0), QelMonsterGrade.Giant);
        var fox = adventure.PutMonster(1101, new(90, 0, 0));
        Assert.True(_world.NavigateToQuestTarget(quest.id));
        var first = _world.PlayerCtrl.SelectedMonster;
        adventure.Remove(fox);
        Assert.True(_world.NavigateToQuestTarget(quest.id));
        var second = _world.PlayerCtrl.SelectedMonster;
        adventure.Hero.quests.Remove(taken);
        adventure.BringBackMonsters();
        Assert.Equal((fox, giant), (first, second));
    }

    [Fact]
    public void AQuestWhoseTargetIsInReachBeginsTheFight()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var quest = QelWorldDatabase.Instance.Quests.First(quest => quest.targetMobId == 1101);
        QelQuestProgressEntry taken = new() { questId = quest.id, state = QuestState.Taken };
        adventure.Hero.quests.Add(taken);
        var fox = adventure.PutMonster(1101, new(12, 0, 0));
        Assert.True(_world.NavigateToQuestTarget(quest.id));
        adventure.Seconds(0.1);
        bool strikes = _world.Combat.IsNormalAttacking;
        adventure.Remove(fox);
        adventure.Hero.quests.Remove(taken);
        adventure.BringBackMonsters();
        Assert.True(strikes);
    }

    [Fact]
    public void TheUnconsciousTravelNowhere()
    {
        adventure.GoOut();
        var place = _world.PlayerGo.Position;
        adventure.Hero.hp = 0;
        Assert.False(_world.TeleportToNearestMobCluster(selectNearest: false, showToast: false));
        Assert.False(_world.TeleportToPositionInCurrentCity(place + new Vector3(200, 0, 0), 0, ""));
        Assert.False(_world.TeleportToCity(_world.CurrentCity.id));
        var giver = _world.ActiveNpcs.MaxBy(npc => Vector3.Distance(npc.Node.Position, place) * (QuestOf(npc) == null ? 0 : 1))!;
        Assert.False(_world.NavigateToQuestTarget(QuestOf(giver)!.id));
        Assert.Equal(place, _world.PlayerGo.Position);
        _world.RespawnAtCurrentSpot();
        Assert.True(_world.TeleportToPositionInCurrentCity(place, 0, ""));
    }

    [Fact]
    public void ADashDoesNotBringATravellerBack()
    {
        adventure.GoOut();
        adventure.Hero.mp = adventure.Hero.maxMp;
        int dash = QelWorldDatabase.Instance.GetSkillByCode("SKILL_CH_LIGHTNING_TELEPORT_A_01")!.id;
        Assert.True(_world.Combat.TryCastSkill(dash, null, silent: false));
        adventure.Seconds(0.1);
        Assert.True(_world.TeleportToPositionInCurrentCity(_world.PlayerGo.Position + new Vector3(500, 0, 0), 0, ""));
        var place = _world.PlayerGo.Position;
        adventure.Seconds(1);
        Assert.True(Vector3.Distance(place, _world.PlayerGo.Position) < 20);
    }

    static QelQuestDef? QuestOf(QelNpcInteractable npc) =>
        QelWorldDatabase.Instance.Quests.FirstOrDefault(quest => quest.giverNpcCode == npc.NpcDef.code);
}
