namespace Client.Tests;

/// <summary>Monsters among others, with a player to hunt.</summary>
public sealed class MonsterFightTests(Adventure adventure) : IClassFixture<Adventure>
{
    readonly QelWorldManager _world = adventure.World;

    QelMonsterAI Put(int id, Vector3 aside) => adventure.PutMonster(QelWorldDatabase.Instance.GetMob(id)!, aside);

    void GoOut()
    {
        _world.DespawnAllBossSummons();
        _world.RespawnAtCurrentSpot();
        _world.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.Seconds(6);
    }

    [Fact]
    public void AHungryOneHuntsThePlayerUntilTheyReachTheTown()
    {
        GoOut();
        var imp = Put(1106, new(40, 0, 0));
        adventure.Seconds(1);
        Assert.True(imp.IsEngaged);
        float before = adventure.Hero.hp, least = before;
        for (int i = 0; i < 12; i++)
        {
            adventure.Seconds(1);
            least = MathF.Min(least, adventure.Hero.hp);
            adventure.Hero.hp = before;   // nobody hunts the dead
        }
        Assert.True(least < before);
        _world.PlayerGo.Position = QelWorldDatabase.GetCityStarterSpawn(_world.CurrentCity);
        adventure.Seconds(0.1);
        Assert.True(imp.IsReturning);
        EngineObject.Destroy(imp.Node);
    }

    /// <summary>It gives up 220 from home.</summary>
    [Theory]
    [InlineData("will", false)]
    [InlineData("fear", true)]
    [InlineData("knock-back", true)]
    [InlineData("steps", true)]
    public void ItFollowsWhomTheFightItselfLeadsAway(string what, bool fightsOn)
    {
        GoOut();
        while (_world.IsReviveUntouchable) adventure.Seconds(0.5);
        var imp = Put(1106, new(20, 0, 0));
        var home = imp.Home;
        imp.NotifyAggroOnly(_world.PlayerGo);
        LeadTo(190);
        if (what == "fear") Assert.True(_world.Stats.ApplyBadStatus("fear", 3));
        if (what == "knock-back") _world.PlayerCtrl.ApplyKnockback(Vector3.UnitX, 8);
        if (what == "steps") for (int away = 195; away < 240; away += 5) LeadTo(away);
        LeadTo(240);
        Assert.Equal(fightsOn, imp.IsEngaged);
        _world.Stats.ClearAllBadStatuses();
        adventure.Seconds(0.2);
        if (fightsOn) LeadTo(300);   // now by his own will
        Assert.False(imp.IsEngaged);
        adventure.Remove(imp);

        void LeadTo(float away)
        {
            _world.PlayerGo.Position = home + new Vector3(away + 10, 0, 0);
            imp.Node.Position = home + new Vector3(away, 0, 0);
            adventure.Seconds(0.1);
        }
    }

    [Fact]
    public void ItFollowsWhomItMeetsOnTheWayBackToItsHome()
    {
        GoOut();
        while (_world.IsReviveUntouchable) adventure.Seconds(0.5);
        var imp = Put(1106, new(20, 0, 0));
        var home = imp.Home;
        imp.NotifyAggroOnly(_world.PlayerGo);
        for (int away = 300; away > 240; away -= 2)
        {
            _world.PlayerGo.Position = home + new Vector3(away, 0, 0);
            imp.Node.Position = home + new Vector3(MathF.Min(500 - away, away - 10), 0, 0);
            adventure.Seconds(0.03);
        }
        Assert.True(imp.IsEngaged);
        adventure.Seconds(0.2);   // he stops before it is home
        Assert.False(imp.IsEngaged);
        adventure.Remove(imp);
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("lullaby", true)]   // whom it sends to sleep is left alone
    [InlineData("ground", false)]
    [InlineData("escape", false)]
    [InlineData("walk", false)]
    public void WhoseFoeHasFallenTurnsToTheNextUnlessThePlayerWantsSomethingElse(string order, bool fightsOn)
    {
        GoOut();
        foreach (var other in _world.ActiveMobs) other.Node.SetActive(false);
        var (player, hero) = (_world.PlayerCtrl, adventure.Hero);
        hero.hp = hero.maxHp;
        QelMonsterAI first = Put(1106, new(9, 0, 0)), next = Put(1106, new(-9, 0, 0));
        foreach (var imp in new[] { first, next }) imp.NotifyAggroOnly(player.Node);
        adventure.Seconds(1);
        player.SelectMonster(first);
        player.TargetNearestAndAttack(60, null);
        adventure.Seconds(0.5);
        if (order == "lullaby") first.ApplyStatusEffect("sleep", 20, player.Node);
        else first.TakeDamage(int.MaxValue, isCrit: false, player.Node);
        if (order == "ground") player.SetMoveDestination(player.Node.Position + new Vector3(0, 0, 6));
        else if (order == "escape") adventure.Robot.Keys(Key.Escape);
        else if (order == "walk") player.MobileMoveInput = Vector2.UnitY;
        adventure.Seconds(0.3);
        player.MobileMoveInput = default;
        for (int i = 0; i < 6; i++)
        {
            hero.hp = hero.maxHp;
            adventure.Seconds(1);
        }
        Assert.Equal(fightsOn, player.SelectedMonster == next);
        Assert.Equal(fightsOn, next.IsDead || next.CurrentHp < next.EffectiveMaxHp);
        Assert.Equal(order == "lullaby", first.IsAsleep);
        EngineObject.Destroy(first.Node);
        EngineObject.Destroy(next.Node);
        foreach (var other in _world.ActiveMobs) if (other) other.Node.SetActive(true);
    }

    [Fact]
    public void WhoKeepsAStallFightsNobody()
    {
        GoOut();
        var (player, imp) = (_world.PlayerCtrl, Put(1106, new(9, 0, 0)));
        imp.ApplyStatusEffect("root", 60, null);
        _world.Hud.ToggleWindow("stall");
        player.SelectMonster(imp);
        player.TargetNearestAndAttack(60, null);
        player.ToggleCombatAssist();
        int skill = QelWorldDatabase.Instance.Skills.First(one => one is { skillType: "attack", isBasic: false } &&
            _world.Combat.IsWeaponValidForSkill(one)).id;
        Assert.False(_world.Combat.TryCastSkill(skill, imp, silent: true));
        adventure.Seconds(1.5);
        int health = imp.CurrentHp;
        _world.Hud.ToggleWindow("stall");
        adventure.Seconds(0.1);
        player.TargetNearestAndAttack(60, null);
        adventure.Seconds(0.1);
        Assert.Equal((imp.EffectiveMaxHp, true, false), (health, _world.Combat.IsNormalAttacking, player.IsCombatAssistActive));
        EngineObject.Destroy(imp.Node);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("stun", false)]
    [InlineData("fear", false)]
    public void OnlyABodyThatObeysTakesThingsUpAndSitsDown(string status, bool obeys)
    {
        GoOut();
        var stats = _world.Stats;
        var gold = QelWorldLootDrop.SpawnGoldDrop(null, _world.PlayerGo.Position, 5)!;
        _world.ActiveLootDrops.Add(gold);
        stats.ApplyBadStatus(status, 3);
        _world.PlayerCtrl.RequestPickupLoot(gold);
        _world.PlayerCtrl.ToggleSit();
        Assert.Equal((obeys, obeys), (gold.IsPickedUp, stats.IsSitting));
        gold.MarkPickedUp();
        stats.ClearAllBadStatuses();
        stats.IsSitting = false;
    }

    [Theory]
    [InlineData("")]
    [InlineData("freeze")]
    public void WhoFellGetsUpFromTheGround(string alsoHeldBy)
    {
        GoOut();
        var figure = _world.PlayerCtrl.Assembler;
        _world.Stats.ApplyBadStatus("knockdown", 2.1f);
        List<string> seen = [figure.CurrentAction];
        for (int i = 0; i < 150; i++)
        {
            adventure.Seconds(0.03);
            if (figure.CurrentAction != seen[^1]) seen.Add(figure.CurrentAction);
            if (i == 40) _world.Stats.ApplyBadStatus(alsoHeldBy, 2.2f);
        }
        Assert.Equal(["down", "downwait", "downup"], seen.Take(3));
    }

    [Fact]
    public void WhoFellOnHisWayToAFoeHasForgottenIt()
    {
        GoOut();
        var (player, imp) = (_world.PlayerCtrl, Put(1106, new(120, 0, 0)));
        player.ApproachTarget(imp, 5, null);
        adventure.Seconds(0.1);
        Assert.True(player.IsFighting);
        adventure.Hero.hp = 0;
        _world.HandlePlayerDeath();
        adventure.Seconds(0.1);
        _world.RespawnAtCurrentSpot();
        Assert.False(player.IsFighting);
        EngineObject.Destroy(imp.Node);
    }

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

    [Fact]
    public void OnlyASecondPressLeavesLootOrAFight()
    {
        GoOut();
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

    /// <summary>By the rules a weapon strikes giants from farther than it is long.</summary>
    [Fact]
    public void WhoStrikesAGiantStepsUpToItsLegs()
    {
        GoOut();
        foreach (var other in _world.ActiveMobs) other.Node.SetActive(false);
        var steed = adventure.PutMonster(QelWorldDatabase.Instance.GetMob(1302)!, new(0, 0, 46), QelMonsterGrade.Giant);
        steed.ApplyStatusEffect("root", 10, _world.PlayerGo);
        bool strikes = _world.Combat.TryNormalAttack(steed);
        adventure.Seconds(0.4);
        var (hero, wound) = (_world.PlayerGo.Position, steed.MetFrom(_world.PlayerGo.Position));
        EngineObject.Destroy(steed.Node);
        foreach (var other in _world.ActiveMobs) other.Node.SetActive(true);
        Assert.True(strikes);
        Assert.InRange(FlatWay.Distance(hero, wound), 4, 14);
        Assert.InRange(wound.Y - hero.Y, 2, 26);   // its legs move, and the field slopes
    }

    /// <summary>The journey would end on the town's side of the monster, where something stands already.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AJourneyEndsInNobodysBodyAndBehindNoWall(bool isWall)
    {
        GoOut();
        var others = _world.ActiveMobs.FindAll(other => other.Node.IsActive);
        foreach (var other in others) other.Node.SetActive(false);
        var toTown = FlatWay.Between(_world.PlayerGo.Position, QelWorldDatabase.GetCityStarterSpawn(_world.CurrentCity));
        var foe = Put(1101, toTown * -3);
        var between = Put(1101, toTown * 23);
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
        foreach (var one in new[] { foe, between }) EngineObject.Destroy(one.Node);
        foreach (var other in others) other.Node.SetActive(true);
    }

    [Fact]
    public void WhoStrollsStopsBeforeTheHero()
    {
        GoOut();
        var others = _world.ActiveMobs.FindAll(other => other.Node.IsActive);
        foreach (var other in others) other.Node.SetActive(false);
        QelMonsterAI[] foxes = [Put(1101, new(28, 0, 0)), Put(1101, new(-28, 0, 0)), Put(1101, new(0, 0, 28)), Put(1101, new(0, 0, -28))];
        var (nearest, walked) = (float.MaxValue, 0f);
        for (int i = 0; i < 120; i++)
        {
            adventure.Seconds(0.3);
            foreach (var fox in foxes)
            {
                nearest = MathF.Min(nearest, FlatWay.Distance(fox.Node.Position, _world.PlayerGo.Position) - fox.BiteLength);
                walked = MathF.Max(walked, FlatWay.Distance(fox.Node.Position, fox.Home));
            }
        }
        foreach (var fox in foxes) EngineObject.Destroy(fox.Node);
        foreach (var other in others) other.Node.SetActive(true);
        Assert.InRange(nearest, 3, 20);
        Assert.True(walked > 10);
    }

    [Fact]
    public void AClickGoesThroughAGiantThatGivesWay()
    {
        GoOut();
        var others = _world.ActiveMobs.FindAll(other => other.Node.IsActive);
        foreach (var other in others) other.Node.SetActive(false);
        var (hero, camera) = (_world.PlayerCtrl, Camera.Main!);
        var ahead = FlatWay.Between(camera.Node.Position, hero.Node.Position);
        var giant = adventure.PutMonster(QelWorldDatabase.Instance.GetMob(1106)!, -14 * ahead, QelMonsterGrade.Giant);
        var fox = Put(1101, 20 * ahead);
        foreach (var one in new[] { giant, fox }) one.ApplyStatusEffect("stun", 20, hero.Node);
        adventure.Seconds(1);
        Assert.True(giant.IsSeenThrough);
        var at = camera.WorldToScreen((fox.Node.Position + fox.Crown) / 2);
        adventure.Robot.Click(new Vector2(at.X, at.Y));
        Assert.Same(fox, hero.SelectedMonster);
        foreach (var one in new[] { giant, fox }) EngineObject.Destroy(one.Node);
        foreach (var other in others) other.Node.SetActive(true);
    }

    [Fact]
    public void WhoTravelsToAMonsterSeesIt()
    {
        GoOut();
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
        GoOut();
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

    /// <summary>A fox has its head far before its middle, and much lower than a man.</summary>
    [Fact]
    public void StarsCircleAroundTheHeadOfWhomIsStunned()
    {
        GoOut();
        var fox = Put(1101, new(40, 0, 0));
        fox.ApplyStatusEffect("stun", 3, _world.PlayerGo);
        adventure.Seconds(0.2);
        var stars = fox.Node.Find("StatusVfx_stun")!.GetInChildren<QelEfpGraphInstance>()!.Node;
        var (head, place, size) = (fox.Node.FindDeep("Bip01 Head")!.Position, stars.Position, stars.WorldScale.X);
        adventure.Remove(fox);
        Assert.InRange(Vector3.Distance(head, place), 0, 3);
        Assert.InRange(size, 0.3f, 0.8f);
    }

    [Fact]
    public void TheUnconsciousTravelNowhere()
    {
        GoOut();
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
        GoOut();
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

    [Fact]
    public void OneBlowThatReachesManyCallsAllWavesOfABoss()
    {
        GoOut();
        var boss = Put(1954, new(60, 0, 0));
        boss.TakeDamage((int)(0.65 * boss.EffectiveMaxHp), true, _world.PlayerGo);
        var called = _world.ActiveMobs.FindAll(monster => monster.IsBossSummon);
        Assert.Equal(10, called.Count);   // three waves of four, but never more than ten
        Assert.All(called, minion => Assert.True(minion.IsEngaged));
        called[0].TakeDamage(int.MaxValue, false, _world.PlayerGo);
        adventure.Seconds(9);
        Assert.Equal(9, _world.ActiveMobs.Count(monster => monster.IsBossSummon));
        Assert.True(QelWorldManager.GetBossRespawnRemaining(boss.Def.id) == 0);
        boss.TakeDamage(int.MaxValue, true, _world.PlayerGo);
        Assert.InRange(QelWorldManager.GetBossRespawnRemaining(boss.Def.id), 9, 10);
    }

    [Fact]
    public void AGreatBossIsStruckFromBeforeItsBody()
    {
        GoOut();
        var boss = Put(1954, new(70, 0, 0));
        _world.PlayerCtrl.SelectMonster(boss);
        for (int i = 0; i < 20 && boss.CurrentHp == boss.EffectiveMaxHp; i++)
        {
            _world.Stats.ActiveBadStatuses.Clear();
            _world.Stats.CharData.hp = _world.Stats.CharData.maxHp;
            _world.Combat.TryNormalAttack(boss);
            adventure.Seconds(0.5);
        }
        Assert.True(boss.CurrentHp < boss.EffectiveMaxHp);
        float body = boss.Node.GetInChildren<Collider>()!.Size.X * boss.Node.LocalScale.X;
        Assert.True(QelPlayerController.HorizontalDist(_world.PlayerGo.Position, boss.Node.Position) > body);
        EngineObject.Destroy(boss.Node);
    }

    [Fact]
    public void EveryStatusOfASkillHampersAMonster()
    {
        var statuses = QelWorldDatabase.Instance.Skills.Select(skill => skill.statusEffect).Distinct()
            .Where(status => status is not ("" or "knockback"));
        Assert.All(statuses, status =>
        {
            var monster = Put(1106, new(60, 0, 0));
            monster.ApplyStatusEffect(status, 5, null);
            bool isWeaker = monster.OutgoingDamageMult < 1 || monster.ExtraMissChance > 0 || monster.PhyDamageTakenMult > 1;
            EngineObject.Destroy(monster.Node);
            Assert.True(isWeaker || MonsterStatuses.TakesControl(status) || MonsterStatuses.Slows(status) || BadStatusRules.Hurts(status));
        });
    }

    [Fact]
    public void TheDeadLoseTheColourOfWhatAiledThem()
    {
        GoOut();
        var imp = Put(1106, new(60, 0, 0));
        imp.ApplyStatusEffect("shock", 20, null);
        adventure.Seconds(0.1);
        Assert.True(Tint() > 0);
        imp.TakeDamage(int.MaxValue, isCrit: false, _world.PlayerGo);
        adventure.Seconds(0.5);   // the flash of the blow is over
        Assert.Equal(0, Tint());
        EngineObject.Destroy(imp.Node);

        float Tint() => imp.Node.GetInChildren<SkinnedRenderer>()!.Overrides.TryGet(Prop.Named("_StatusTint"), out var tint) ? tint.W : 0;
    }

    /// <summary>Who is chosen from afar may be meant as a goal.</summary>
    [Theory]
    [InlineData(60, 250, true)]
    [InlineData(60, 300, false)]
    [InlineData(350, 400, true)]
    [InlineData(350, 470, false)]
    public void AFoeLeftFarBehindIsNoTargetAnyMore(float chosenFrom, float leftTo, bool staysChosen)
    {
        GoOut();
        var imp = Put(1106, new(chosenFrom, 0, 0));
        _world.PlayerCtrl.SelectMonster(imp);
        adventure.Seconds(0.1);
        imp.Node.Position = _world.PlayerGo.Position + new Vector3(leftTo, 0, 0);
        adventure.Host.Frame(0.02);
        Assert.Equal(staysChosen, _world.PlayerCtrl.SelectedMonster == imp);
        EngineObject.Destroy(imp.Node);
    }
}
