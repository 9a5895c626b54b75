namespace Client.Tests;

public sealed class PeopleTests(Adventure adventure) : IClassFixture<Adventure>
{
    /// <summary>Somebody whom the town knows until he is removed.</summary>
    QelNpcInteractable PutPerson(Vector3 place, int id = 0)
    {
        var person = new Node("Somebody") { Position = place }.Add<QelNpcInteractable>();
        person.InitNpc(new() { objId = id, code = "NPC_TEST", name = "General Store" }, adventure.World.WorldNameplateLayer);
        adventure.World.ActiveNpcs.Add(person);
        return person;
    }

    void Remove(QelNpcInteractable person)
    {
        adventure.World.ActiveNpcs.Remove(person);
        EngineObject.Destroy(person.Node);
    }

    /// <summary>Names hang at three heights, the highest above the body that a click finds.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void AClickOnANameIsForWhoBearsIt(int id)
    {
        var (world, hero) = (adventure.World, adventure.World.PlayerCtrl);
        world.Hud.CloseAllModals();
        var eye = QelGameFlowManager.GetCachedMainCamera()!;
        var ahead = Vector3.Normalize(eye.Node.Forward with { Y = 0 });
        var person = PutPerson(hero.Node.Position + ahead * 60, id);
        adventure.Seconds(0.4);
        var name = eye.WorldToScreen(person.Node.Position + new Vector3(0, 21.5f + 1.6f * id, 0));
        adventure.Robot.Click(new Vector2(name.X, name.Y));
        Assert.Same(person, hero.SelectedNpc);
        Remove(person);
    }

    [Fact]
    public void TreesGiveWayBeforeWhomOneTalksWith()
    {
        var hero = adventure.World.PlayerCtrl;
        var eye = QelGameFlowManager.GetCachedMainCamera()!;
        var person = PutPerson(hero.Node.Position + new Vector3(25, 0, 0));
        hero.SelectNpc(person);
        adventure.Seconds(1);
        Assert.Equal(1, eye.Opponent.Weight);
        Assert.InRange(Vector3.Distance(eye.Opponent.Middle, person.Node.Position), 5, 15);
        person.Node.Position += new Vector3(40, 0, 0);   // chosen, but out of hearing
        adventure.Seconds(1);
        Assert.Equal(0, eye.Opponent.Weight);
        hero.ClearTarget();
        Remove(person);
    }

    [Fact]
    public void AGateLeavesClicksToWhoIsSeenThroughItAndToThePavingAroundIt()
    {
        var (world, hero) = (adventure.World, adventure.World.PlayerCtrl);
        world.RespawnInCurrentCity();   // on the open square
        adventure.Arrive();
        world.Hud.CloseAllModals();
        var eye = QelGameFlowManager.GetCachedMainCamera()!;
        var ahead = Vector3.Normalize(eye.Node.Forward with { Y = 0 });
        var gate = new Node("Gate") { Position = hero.Node.Position + ahead * 70 }.Add<QelNpcInteractable>();
        gate.IsTeleportGate = true;
        gate.Node.Add<Collider>().SetCapsule(new(0, 41, 0), 46, 82);
        var person = PutPerson(gate.Node.Position + ahead * 60);
        var paving = new Node("plaza_floor") { Position = gate.Node.Position - ahead * 55 };
        paving.Add<Collider>().Size = new(30, 1, 30);
        world.ActiveNpcs.Add(gate);
        adventure.Seconds(0.4);
        Click(person.Node.Position + new Vector3(0, 12, 0));
        Assert.Same(person, hero.SelectedNpc);
        hero.ClearTarget();
        Click(paving.Position + Vector3.Cross(ahead, Vector3.UnitY) * 12);
        Assert.Null(hero.SelectedNpc);
        hero.CancelMovement();
        Remove(gate);
        Remove(person);
        EngineObject.Destroy(paving);

        void Click(Vector3 place)
        {
            var at = eye.WorldToScreen(place);
            adventure.Robot.Click(new Vector2(at.X, at.Y));
        }
    }

    [Fact]
    public void WhoStandsBehindAGateCanStillPressItsLight()
    {
        var (world, hero) = (adventure.World, adventure.World.PlayerCtrl);
        world.Hud.CloseAllModals();
        var eye = QelGameFlowManager.GetCachedMainCamera()!;
        var gate = world.ActiveNpcs.Find(static npc => npc && npc.IsTeleportGate)!;
        var ahead = Vector3.Normalize(eye.Node.Forward with { Y = 0 });
        for (int aside = -30; aside <= 30 && !gate.IsOpened; aside += 6)   // until one of its pillars hides him
        {
            hero.Node.Position = gate.Node.Position + ahead * 16 + Vector3.Cross(ahead, Vector3.UnitY) * aside;
            adventure.Seconds(0.6);
        }
        Assert.True(gate.IsOpened);
        Press(11.5f);
        hero.Node.Position = gate.Node.Position + ahead * 32;   // the eye stands close to it
        adventure.Seconds(1);
        Press(19);

        void Press(float height)
        {
            var at = eye.WorldToScreen(gate.Node.Position + new Vector3(0, height, 0));
            adventure.Robot.Click(new Vector2(at.X, at.Y));
            Assert.Same(gate, hero.SelectedNpc);
            world.Hud.CloseAllModals();
            hero.ClearTarget();
        }
    }

    [Fact]
    public void NobodyWalksThroughPeople()
    {
        var hero = adventure.World.PlayerCtrl;
        adventure.World.RespawnInCurrentCity();   // on the open square
        adventure.Seconds(1);
        Vector3 start = hero.Node.Position, way = Vector3.Normalize(hero.VisualForward with { Y = 0 });
        var person = PutPerson(start + way * 30);
        hero.SetMoveDestination(start + way * 60);
        float nearest = float.MaxValue;
        for (int i = 0; i < 100 && hero.HasActiveDestination; i++)
        {
            adventure.Seconds(0.05);
            nearest = MathF.Min(nearest, Vector3.Distance(hero.Node.Position with { Y = 0 }, person.Node.Position with { Y = 0 }));
        }
        Remove(person);
        Assert.InRange(nearest, 5, 10);
        Assert.InRange(Vector3.Distance(hero.Node.Position, start + way * 60), 0, 6);
    }

    /// <summary>As a whole: parts that were put on later fade too, and nothing stays faded once he has stepped aside.</summary>
    [Fact]
    public void WhoStandsBeforeTheHeroIsSeenThrough()
    {
        var (eye, hero) = (QelGameFlowManager.GetCachedMainCamera()!.Node, adventure.World.PlayerGo.Position);
        // As high as on a hill, since the eye looks over heads on even ground; with a name he would be set down
        var person = new Node("Somebody") { Position = Vector3.Lerp(eye.Position, hero, 0.5f) }.Add<QelNpcInteractable>();
        var body = person.Node.Add<SkinnedRenderer>();
        adventure.Seconds(0.6);
        var hat = new Node("Hat", person.Node).Add<SkinnedRenderer>();
        adventure.Seconds(0.1);
        Assert.Equal(body.Opacity, hat.Opacity);
        Assert.InRange(body.Opacity!.Value, 0.2f, 0.5f);
        person.Node.Position += eye.Right * 40;
        adventure.Seconds(0.6);
        Assert.Equal((1f, 1f), (body.Opacity, hat.Opacity));
        EngineObject.Destroy(person.Node);
    }

    [Fact]
    public void AJourneyToSomebodyEndsFaceToFaceAndInTalk()
    {
        var (world, robot) = (adventure.World, adventure.Robot);
        var (home, city) = (world.CurrentCity, QelWorldDatabase.Instance.GetCity(Towns.Hotan)!);
        var npc = QelWorldDatabase.Instance.GetCityNpcs(city.id).First(other => other.role == "shop");
        Assert.True(world.TravelTo(npc, city));
        adventure.Arrive();
        AssertTalkingTo(world.PersonHere(npc.code)!);

        world.Hud.CloseAllModals();
        adventure.Seconds(0.1);
        Assert.False(robot.TryFind("Win_NpcTalk"));
        world.TeleportToCity(home.id);
        adventure.Arrive();
    }

    /// <summary>The blow that he has begun doesn't turn him back to his foe.</summary>
    [Fact]
    public void WhoIsCalledAwayFromAFightLooksAtWhomHeTalksTo()
    {
        var (world, player) = (adventure.World, adventure.World.PlayerCtrl);
        var quest = QelWorldDatabase.Instance.Quests.First(quest => world.PersonHere(quest.giverNpcCode));
        world.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.Seconds(6);
        var foe = adventure.PutMonster(QelWorldDatabase.Instance.GetMob(1106)!, new(9, 0, 0));
        player.SelectMonster(foe);
        player.TargetNearestAndAttack(60, null);
        for (int i = 0; i < 100 && !world.Combat.IsNormalAttacking; i++) adventure.Seconds(0.03);
        Assert.True(world.Combat.IsNormalAttacking);
        Assert.True(world.NavigateToQuestTarget(quest.id));
        for (int i = 0; i < 100 && !adventure.Robot.TryFind("Win_NpcTalk"); i++) adventure.Seconds(1);   // all the way into the town
        AssertTalkingTo(world.PersonHere(quest.giverNpcCode)!);
        world.Hud.CloseAllModals();
        EngineObject.Destroy(foe.Node);
    }

    [Fact]
    public void WhoHasDoneWhatAQuestWantsIsLedToWhomHeDidItFor()
    {
        var (world, hero) = (adventure.World, adventure.Hero);
        world.RespawnInCurrentCity();
        adventure.Arrive();
        var quest = QelWorldDatabase.Instance.Quests.First(quest => quest.questType == "kill" && world.PersonHere(quest.deliverNpcCode));
        QelQuestProgressEntry done = new() { questId = quest.id, state = QuestState.Ready };
        hero.quests.Add(done);
        world.NavigateToQuestTarget(quest.id);
        for (int i = 0; i < 60 && !adventure.Robot.TryFind("Win_NpcTalk"); i++) adventure.Seconds(1);
        hero.quests.Remove(done);
        Assert.Equal(QuestState.Ready, done.state);
        AssertTalkingTo(world.PersonHere(quest.deliverNpcCode)!);
        world.Hud.CloseAllModals();
    }

    /// <summary>Whom he is led to doesn't offer it yet, but perhaps another quest.</summary>
    [Theory]
    [InlineData(3, "Cấp 4")]
    [InlineData(4, "Đứa trẻ đi lạc")]
    public void WhoIsLedToALargerBagTooEarlyReadsWhy(int level, string why)
    {
        var (world, hero, robot) = (adventure.World, adventure.Hero, adventure.Robot);
        int before = hero.level;
        hero.level = level;
        world.Hud.OpenNpcModal(QelWorldDatabase.Instance.GetCityNpcs(Towns.Jangan).First(npc => npc.code.Has("WAREHOUSE")));
        adventure.Seconds(0.6);
        robot.Click("Win_NpcTalk/…/TalkLink");
        Assert.Matches($"^Mở rộng Túi đồ: .*{why}", robot.TextOf("SysLine_0"));
        Assert.Contains("gặp", robot.TextOf("SysLine_1"));
        hero.level = before;
        world.PlayerCtrl.CancelMovement();
        world.Hud.CloseAllModals();
    }

    [Fact]
    public void OnTheWayToSomebodyOneMayReadOrThinkBetterOfIt()
    {
        var (world, robot, player) = (adventure.World, adventure.Robot, adventure.World.PlayerCtrl);
        world.Hud.CloseAllModals();
        var person = world.ActiveNpcs.First(one => !one.IsTeleportGate && !player.IsInReachOf(one));
        player.InteractWithNpcOrGate(person);
        adventure.Seconds(0.4);
        Assert.True(player.HasActiveDestination);
        robot.Keys(Key.Escape);
        adventure.Seconds(0.1);
        Assert.False(player.HasActiveDestination || player.SelectedNpc);

        player.InteractWithNpcOrGate(person);
        adventure.Seconds(0.4);
        world.Hud.ToggleWindow("skill");
        adventure.Seconds(20);
        Assert.False(player.HasActiveDestination);
        AssertTalkingTo(person);

        robot.Keys(Key.Escape).Keys(Key.Escape);   // the talk is over, then he lets go of the person
        Assert.False(player.SelectedNpc || world.Hud.Windows.IsOpen("system"));
        robot.Keys(Key.Escape);
        Assert.True(world.Hud.Windows.IsOpen("system"));
        world.Hud.CloseAllModals();
    }

    void AssertTalkingTo(QelNpcInteractable person)
    {
        var way = person.Node.Position - adventure.World.PlayerGo.Position;
        Assert.InRange((way with { Y = 0 }).Length(), 10, 42);
        Assert.True(Vector3.Dot(adventure.World.PlayerCtrl.VisualForward, Vector3.Normalize(way)) > 0.9f);
        Assert.True(adventure.Robot.TryFind("Win_NpcTalk"));
    }
}
