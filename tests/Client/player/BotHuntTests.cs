namespace Client.Tests;

public sealed class BotHuntTests(Adventure adventure) : IClassFixture<Adventure>, IDisposable
{
    /// <summary>The next test finds a whole hero whom nobody leads, among all the monsters.</summary>
    public void Dispose()
    {
        var player = adventure.World.PlayerCtrl;
        player.SetCombatAssistActive(false);
        player.ClearTarget();
        adventure.Hero.hp = adventure.Hero.maxHp;
        adventure.BringBackMonsters();
    }

    void GoWhereNobodyIs()
    {
        adventure.World.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.Seconds(1);
        adventure.HideMonsters();
    }

    [Fact]
    public void TheBotLeavesTheTownsEdgeForAMonster()
    {
        var (world, hero) = (adventure.World, adventure.Hero);
        var player = world.PlayerCtrl;
        world.TeleportToPositionInCurrentCity(QelWorldDatabase.GetCityStarterSpawn(world.CurrentCity), 0, "");   // another test led him away
        world.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.Seconds(1);
        Assert.False(world.IsInSafeZoneNow);
        player.ClearTarget();
        player.ToggleCombatAssist();
        for (int i = 0; i < 40 && !player.SelectedMonster; i++) adventure.Seconds(0.5);
        Assert.True(player.SelectedMonster);
        var monster = player.SelectedMonster!;
        float before = QelPlayerController.HorizontalDist(monster.Node.Position, player.Node.Position);
        adventure.Seconds(8);   // right after a journey nobody can fight: it waits first
        Assert.True(monster.IsDead || QelPlayerController.HorizontalDist(monster.Node.Position, player.Node.Position) < MathF.Max(30, before));
        player.ToggleCombatAssist();
        Assert.False(player.HasActiveDestination);

        hero.hp = 0;
        world.HandlePlayerDeath();
        hero.autoHuntResurrectMode = 2;
        player.SetCombatAssistActive(true);
        adventure.Seconds(4);
        Assert.False(world.Stats.IsDead);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void DrinkingByHimselfStaysAsThePlayerLeftIt(bool drinks)
    {
        var player = adventure.World.PlayerCtrl;
        player.SetAutoPotionActive(drinks);
        player.SetCombatAssistActive(true);
        player.SetCombatAssistActive(false);
        bool now = player.IsAutoPotionActive, tomorrow = new QelPlayerController().IsAutoPotionActive;
        player.SetAutoPotionActive(false);
        Assert.Equal((drinks, drinks), (now, tomorrow));
    }

    [Fact]
    public void TheLastPotionIsMissedOnce()
    {
        var (player, hero) = (adventure.World.PlayerCtrl, adventure.Hero);
        GoWhereNobodyIs();
        var line = adventure.World.Hud.HudRoot.FindDeep("SysLine_0")!;
        var bag = hero.inventory.ToArray();
        hero.inventory.Clear();
        hero.inventory.Add(new() { itemId = Supplies.Usual(1).Health, count = 1 });
        player.SetAutoPotionActive(true);
        hero.hp = 0.3f * hero.maxHp;
        adventure.Seconds(0.3);
        string told = line.FindDeep("Txt")!.Need<TextBlock>().Text;
        adventure.Seconds(13);
        hero.hp = 0.3f * hero.maxHp;
        adventure.Seconds(0.3);
        bool isToldAgain = line.IsActive;
        player.SetAutoPotionActive(false);
        hero.inventory.Clear();
        hero.inventory.AddRange(bag);
        Assert.Contains("đã dùng hết", told);
        Assert.False(isToldAgain);
    }

    [Fact]
    public void AScrollThatIsSavedForLaterIsNotReplaced()
    {
        var (stats, player, hero) = (adventure.World.Stats, adventure.World.PlayerCtrl, adventure.Hero);
        GoWhereNobodyIs();
        var bag = hero.inventory.ToArray();
        int scroll = QelWorldDatabase.Instance.Items.First(item => item is { slot: "consumable", subType: "speed" }).id;
        hero.inventory.Insert(0, new() { itemId = scroll, count = 3 });
        hero.autoScrollSpeedDrug = true;
        player.SetAutoPotionActive(true);
        adventure.Seconds(5);
        var saved = stats.ActiveBuffs.Find(buff => buff.skillId is ItemBuffs.Speed or ItemBuffs.GreatSpeed)!;
        stats.ToggleBuffPaused(saved);
        adventure.Seconds(5);
        player.SetAutoPotionActive(false);
        hero.autoScrollSpeedDrug = false;
        hero.inventory.Clear();
        hero.inventory.AddRange(bag);
        bool isKept = stats.ActiveBuffs.Remove(saved);
        stats.Recalculate();
        Assert.True(isKept);
    }

    /// <summary>Its first step would end it.</summary>
    [Fact]
    public void TheBotRaisesAWallOnlyWhereItStandsAndFights()
    {
        var (world, player, hero) = (adventure.World, adventure.World.PlayerCtrl, adventure.Hero);
        adventure.GoOut();
        adventure.HideMonsters();
        var wall = new QelQuickSlotEntry { slot = 1, kind = "skill", refId = QelWorldDatabase.Instance.Skills.First(SkillBuffs.IsWall).id };
        hero.quickSlots.Insert(0, wall);
        hero.mp = hero.maxMp;
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        adventure.Seconds(2);
        bool isEarly = world.Stats.HasWallShield;
        var giant = adventure.PutMonster(1101, new(12, 0, 0), QelMonsterGrade.Giant);
        giant.NotifyAggroOnly(player.Node);
        for (int i = 0; i < 20 && !world.Stats.HasWallShield; i++) adventure.Seconds(0.25);
        hero.quickSlots.Remove(wall);
        Assert.False(isEarly);
        Assert.True(world.Stats.CancelActiveWallBuff(""));
    }

    [Fact]
    public void WhoChoseNoSkillsForTheBotGetsThoseOfTheQuickBar()
    {
        var (world, player, hero) = (adventure.World, adventure.World.PlayerCtrl, adventure.Hero);
        var skills = QelWorldDatabase.Instance.Skills.Where(skill => skill is { skillType: "attack", isBasic: false }).Take(2).ToArray();
        var (skill, later) = (skills[0], skills[1]);
        var slot = new QelQuickSlotEntry { slot = 1, kind = "skill", refId = skill.id };
        hero.quickSlots.Add(slot);
        hero.autoSupportSkillIds.Clear();
        foreach (int chosen in new[] { 0, int.MaxValue })
        {
            hero.autoAttackSkillIds = [chosen];
            player.SetCombatAssistActive(true);
            player.SetCombatAssistActive(false);
            Assert.Equal(chosen > 0 ? chosen : skill.id, hero.autoAttackSkillIds[0]);
            world.AssignQuickSlot(2, "skill", later.id);
            Assert.Equal(chosen == 0, hero.autoAttackSkillIds.Contains(later.id));
            world.ClearQuickSlot(2);
            BotSlots.LetBotFollowQuickBar(hero, false);
        }
        hero.autoAttackSkillIds.Clear();
        hero.quickSlots.Remove(slot);
    }

    /// <summary>Foxes stand around: they wait until nothing lies there any more.</summary>
    [Fact]
    public void TheBotTakesAllThatLiesThereBeforeItFightsAgain()
    {
        var (world, player, hero) = (adventure.World, adventure.World.PlayerCtrl, adventure.Hero);
        adventure.GoOut();
        hero.autoLootPriority = true;
        var bag = hero.inventory.ToArray();
        var tiger = QelWorldDatabase.Instance.Mobs.First(mob => mob.code.Contains("TIGER"));
        var boss = adventure.PutMonster(tiger, new(40, 0, 0), QelMonsterGrade.UniqueBoss);
        var chance = Rng.Source;
        Rng.Source = () => 0;   // all that may fall falls
        boss.TakeDamage(int.MaxValue, isCrit: false, player.Node);
        Rng.Source = chance;
        adventure.Seconds(0.2);
        Assert.True(world.ActiveLootDrops.Count > 10);
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        for (int i = 0; i < 80 && HasLoot(); i++)
        {
            adventure.Seconds(0.25);
            Assert.False(player.SelectedMonster && HasLoot());
        }
        Assert.False(HasLoot());
        player.SetCombatAssistActive(false);
        hero.inventory.RemoveAll(entry => !bag.Contains(entry));

        bool HasLoot() => world.ActiveLootDrops.Exists(drop => player.CanAutoPickupDrop(hero, drop));
    }

    [Fact]
    public void TheBotLetsBeWhoRanHome()
    {
        var (world, player) = (adventure.World, adventure.World.PlayerCtrl);
        adventure.GoOut();
        adventure.PutMonster(1101, new(60, 0, 0));
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        for (int i = 0; i < 40 && !player.SelectedMonster; i++) adventure.Seconds(0.5);
        var monster = player.SelectedMonster!;
        adventure.HideMonsters(except: monster);
        monster.TakeDamage(1, isCrit: false, player.Node);
        adventure.Seconds(0.1);
        monster.GoHome();
        adventure.Seconds(5);
        for (int i = 0; i < 40; i++)
        {
            adventure.Seconds(0.5);
            Assert.NotSame(monster, player.SelectedMonster);
        }
        Assert.Equal(monster.EffectiveMaxHp, monster.CurrentHp);
    }

    [Fact]
    public void TheBotGoesToAnotherMeadowWhenItHasLost()
    {
        var (world, player, hero) = (adventure.World, adventure.World.PlayerCtrl, adventure.Hero);
        adventure.GoOut();
        player.ClearTarget();
        hero.autoHuntResurrectMode = 2;
        player.SetCombatAssistActive(true);
        for (int i = 0; i < 40 && !player.SelectedMonster; i++) adventure.Seconds(0.5);
        var winners = world.PackOf(player.SelectedMonster!).ToArray();
        adventure.Seconds(0.1);
        hero.hp = 0;
        world.HandlePlayerDeath();
        adventure.Seconds(4);
        for (int i = 0; i < 60 && !player.SelectedMonster; i++) adventure.Seconds(0.5);
        Assert.True(player.SelectedMonster);
        Assert.DoesNotContain(player.SelectedMonster, winners);
    }

    [Fact]
    public void TheBotHuntsWhereAJourneyHasLedAndDoesNotRunBack()
    {
        var (world, player, hero) = (adventure.World, adventure.World.PlayerCtrl, adventure.Hero);
        world.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.Seconds(1);
        player.ClearTarget();
        (hero.autoHuntPartyRange, hero.autoHuntRadius) = (true, 150);
        player.SetCombatAssistActive(true);
        var from = player.Node.Position;
        var outwards = FlatWay.Between(QelWorldDatabase.GetCityStarterSpawn(world.CurrentCity), from);
        world.TeleportToPositionInCurrentCity(from + outwards * 900, 0, "");
        var place = player.Node.Position;
        Assert.True(FlatWay.Distance(from, place) > 500);
        for (int i = 0; i < 16; i++)
        {
            adventure.Seconds(0.5);
            Assert.InRange(FlatWay.Distance(place, player.Node.Position), 0, 200);
        }
        player.SetCombatAssistActive(false);
        (hero.autoHuntPartyRange, hero.autoHuntRadius) = (false, 180);
    }

    /// <summary>On a fast screen each step is short; that is no reason to give up before the goal.</summary>
    [Fact]
    public void WhoWalksSlowlyGoesAllTheWay()
    {
        var (world, player) = (adventure.World, adventure.World.PlayerCtrl);
        GoWhereNobodyIs();
        world.Stats.IsWalkMode = true;
        var goal = world.FindSafeFlatGroundNear(player.Node.Position + new Vector3(40, 0, 0), 30, allowSafeZone: false, preferNearRefY: true);
        float? away = null;
        player.ApproachTarget(goal, 5, () => away = FlatWay.Distance(goal, player.Node.Position));
        for (int i = 0; i < 3000 && away == null; i++) adventure.Host.Frame(1 / 240.0);
        world.Stats.IsWalkMode = false;
        Assert.InRange(away ?? float.MaxValue, 4, 5);
    }

    /// <summary>Hungry ones notice the hero and turn back at once, since nobody can hurt him yet.</summary>
    [Fact]
    public void TheBotKeepsItsTargetUntilItMayStrike()
    {
        var (world, player, hero) = (adventure.World, adventure.World.PlayerCtrl, adventure.Hero);
        world.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.HideMonsters();
        var imp = QelWorldDatabase.Instance.GetMob(1106)!;
        (int level, hero.level) = (hero.level, imp.level);
        foreach (int aside in new[] { 15, -20, 25 }) adventure.PutMonster(imp, new(aside, 0, 0), QelMonsterGrade.Champion);
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        adventure.Seconds(1);
        var first = player.SelectedMonster;
        while (world.IsReviveUntouchable)
        {
            Assert.Same(first, player.SelectedMonster);
            adventure.Seconds(0.1);
        }
        adventure.Seconds(3);
        hero.level = level;
        Assert.True(first!.CurrentHp < first.EffectiveMaxHp);
    }

    [Fact]
    public void WhoseSkillsAllNeedAnotherWeaponStrikesWithTheOneInHisHand()
    {
        var (player, hero) = (adventure.World.PlayerCtrl, adventure.Hero);
        adventure.GoOut();
        adventure.HideMonsters();
        var fox = adventure.PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, new(12, 0, 0), QelMonsterGrade.Giant);
        hero.autoAttackSkillIds = [Array.Find(QelWorldDatabase.Instance.Skills,
            skill => skill is { skillType: "attack", isBasic: false, masteryId: Mastery.Bow, reqWeapon1: < 255 })!.id];
        player.SelectMonster(fox);
        player.SetCombatAssistActive(true);
        adventure.Seconds(4);
        hero.autoAttackSkillIds.Clear();
        Assert.True(fox.CurrentHp < fox.EffectiveMaxHp);
    }

    [Fact]
    public void TheBotFightsWhoeverBitesBeforeItGoesOnWithAGiant()
    {
        var (world, player) = (adventure.World, adventure.World.PlayerCtrl);
        adventure.GoOut();
        adventure.HideMonsters();
        var fox = QelWorldDatabase.Instance.GetMob(1101)!;
        var giant = adventure.PutMonster(fox, new(20, 0, 0), QelMonsterGrade.Giant);
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        adventure.Seconds(1);
        Assert.Null(player.SelectedMonster);   // a beginner would strike at it for minutes
        player.SetCombatAssistActive(false);
        int level = adventure.Hero.level;
        adventure.Hero.level = 6;
        player.SetCombatAssistActive(true);
        adventure.Seconds(3);
        adventure.Hero.level = level;
        Assert.Same(giant, player.SelectedMonster);
        var small = adventure.PutMonster(fox, new(-10, 0, 0));
        small.TakeDamage(1, isCrit: false, player.Node);
        adventure.Seconds(0.2);
        Assert.Same(small, player.SelectedMonster);
    }

    [Fact]
    public void TheBotFinishesTheWoundedWhoBiteBeforeAFreshChampion()
    {
        var (world, player) = (adventure.World, adventure.World.PlayerCtrl);
        adventure.GoOut();
        adventure.HideMonsters();
        adventure.Hero.hp = adventure.Hero.maxHp;
        var imp = QelWorldDatabase.Instance.GetMob(1106)!;
        var champion = adventure.PutMonster(imp, new(8, 0, 0), QelMonsterGrade.Champion);
        QelMonsterAI fresh = adventure.PutMonster(imp, new(-10, 0, 0)), wounded = adventure.PutMonster(imp, new(0, 0, 14));
        wounded.TakeDamage(wounded.CurrentHp * 4 / 5, isCrit: false, player.Node);
        foreach (var foe in new[] { champion, fresh }) foe.NotifyAggroOnly(player.Node);
        player.SelectMonster(champion);
        player.SetCombatAssistActive(true);
        adventure.Seconds(0.6);
        Assert.Same(wounded, player.SelectedMonster);
        wounded.TakeDamage(int.MaxValue, isCrit: false, player.Node);
        for (int i = 0; i < 20 && (player.SelectedMonster is not { } next || next == wounded); i++)   // what it drops may be picked up first
        {
            adventure.Hero.hp = adventure.Hero.maxHp;   // three of them bite
            adventure.Seconds(0.25);
        }
        Assert.Same(fresh, player.SelectedMonster);
    }

    [Fact]
    public void TheBotPassesByWhoIsFarTooStrongButTheKeyTakesTheNearest()
    {
        var (world, player) = (adventure.World, adventure.World.PlayerCtrl);
        GoWhereNobodyIs();
        var yeti = adventure.PutMonster(1303, new(20, 0, 0));
        var fox = adventure.PutMonster(1101, new(-60, 0, 0));
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        adventure.Seconds(1);
        Assert.Same(fox, player.SelectedMonster);
        player.SetCombatAssistActive(false);
        player.ClearTarget();
        player.ChooseNextMonster(260);
        Assert.Same(yeti, player.SelectedMonster);
        player.SetCombatAssistActive(true);   // told to take this one
        adventure.Seconds(1);
        Assert.Same(yeti, player.SelectedMonster);
    }

    [Fact]
    public void TheBotPassesByWhoTeachesNothingUnlessAQuestWantsIt()
    {
        var (player, hero) = (adventure.World.PlayerCtrl, adventure.Hero);
        GoWhereNobodyIs();
        int level = hero.level, radius = hero.autoHuntRadius;
        (hero.level, hero.autoHuntRadius) = (12, 2000);
        var fox = adventure.PutMonster(1101, new(20, 0, 0));
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        adventure.Seconds(1);
        var first = player.SelectedMonster;
        var quest = QelWorldDatabase.Instance.Quests.First(quest => quest.targetMobId == fox.Def.id);
        var entry = new QelQuestProgressEntry { questId = quest.id, state = QuestState.Taken };
        hero.quests.RemoveAll(other => other.questId == quest.id);
        hero.quests.Add(entry);
        for (int i = 0; i < 10 && !player.SelectedMonster; i++) adventure.Seconds(1);   // nobody fights right after a journey
        var second = player.SelectedMonster;
        player.SetCombatAssistActive(false);
        hero.quests.Remove(entry);
        (hero.level, hero.autoHuntRadius) = (level, radius);
        Assert.NotSame(fox, first);
        Assert.Same(fox, second);
    }

    /// <summary>
    /// Blows push both about, and whoever is frightened runs far; where a monster is too far from its home it gives up and heals.
    /// </summary>
    [Theory]
    [InlineData(10, false)]
    [InlineData(90, true)]   // it comes after him, and another one already bites
    public void TheBotLeadsBackWhoStrayedInALongFight(float apart, bool hasFox)
    {
        var (world, player) = (adventure.World, adventure.World.PlayerCtrl);
        GoWhereNobodyIs();
        var giant = adventure.PutMonster(1101, new(30, 0, 0), QelMonsterGrade.Giant);
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        adventure.Seconds(3);
        while (world.IsReviveUntouchable) adventure.Seconds(0.5);
        // Over open land.
        var away = Enumerable.Range(0, 24).Select(i => FlatWay.At(i * MathF.Tau / 24)).MaxBy(way => FromHome(way, 170 + apart).Far);
        (giant.Node.Position, player.Node.Position) = (FromHome(away, 170).Place, FromHome(away, 170 + apart).Place);
        if (hasFox)
        {
            giant.NotifyAggroOnly(player.Node);
            player.SelectMonster(adventure.PutMonster(1101, new(10, 0, 0), QelMonsterGrade.Party));
            player.TargetNearestAndAttack(50, null);
        }
        for (int i = 0; i < 15; i++)
        {
            adventure.Seconds(1);
            Assert.False(giant.IsReturning);
        }
        Assert.InRange(Vector3.Distance(giant.Node.Position, giant.Home), 0, 155);   // of 170

        (Vector3 Place, float Far) FromHome(Vector3 way, float wanted)
        {
            world.ResolveSafeDashPath(giant.Home, way, wanted, out var place, out float far, isMonster: true);
            return (place, far);
        }
    }

    /// <summary>It led one home, then the other, for minutes, and fought neither.</summary>
    [Fact]
    public void TheBotStaysWithAGiantThoughAnotherCameFromAfar()
    {
        var (world, player) = (adventure.World, adventure.World.PlayerCtrl);
        GoWhereNobodyIs();
        var giant = adventure.PutMonster(1101, new(30, 0, 0), QelMonsterGrade.Giant);
        var fox = adventure.PutMonster(1101, new(170, 0, 0), QelMonsterGrade.Party);
        player.ClearTarget();
        player.SetCombatAssistActive(true);
        while (world.IsReviveUntouchable) adventure.Seconds(0.5);
        fox.Node.Position = player.Node.Position + new Vector3(8, 0, 0);
        giant.NotifyAggroOnly(player.Node);
        fox.NotifyAggroOnly(player.Node);
        player.SelectMonster(fox);
        player.TargetNearestAndAttack(50, null);
        for (int i = 0; i < 8; i++)
        {
            adventure.Seconds(1);
            Assert.InRange(Vector3.Distance(player.Node.Position, giant.Home), 0, 80);
        }
    }

    /// <summary>A foe stands ahead; a step that is 124 long would end behind it.</summary>
    [Theory]
    [InlineData(false, 100, 1, 0, 30)]     // up to it
    [InlineData(false, 14, 0.2, 0, 40)]
    [InlineData(true, 14, 1, 0, 40)]
    [InlineData(true, 14, 0.2, 60, 200)]   // away, since a bow reaches far
    [InlineData(true, 14, 0.2, 50, 200, 1)]   // aside
    [InlineData(true, 14, 0.2, 0, 40, 3)]   // he is in a corner, and saves the step
    public void TheBotLeapsToAFoeOrAwayButNotPastIt(bool isArcher, float ahead, float health, float least, float most, int walls = 0)
    {
        var (world, player, hero) = (adventure.World, adventure.World.PlayerCtrl, adventure.Hero);
        world.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.HideMonsters();
        adventure.Host.Seconds(12, 0.05);   // until the step is ready again
        int weapon = hero.weaponId;
        var slot = new QelQuickSlotEntry
        {
            slot = 1, kind = "skill", refId = QelWorldDatabase.Instance.GetSkillByCode("SKILL_CH_LIGHTNING_TELEPORT_A_01")!.id,
        };
        hero.quickSlots.Insert(0, slot);
        if (isArcher) hero.weaponId = QelWorldDatabase.Instance.Items.First(item => item is { slot: "weapon", typeId4: Arms.Bow }).id;
        var start = player.Node.Position;
        var way = Enumerable.Range(0, 24).Select(i => FlatWay.At(i * MathF.Tau / 24)).MaxBy(way => MathF.Min(Free(way), Free(-way)));
        var foe = adventure.PutMonster(1101, way * ahead, QelMonsterGrade.Giant);
        var built = new[] { 0, 90, -90 }.Take(walls).Select(degrees => Wall(Vector3.Transform(-way, Angles.Yaw(degrees)))).ToList();
        player.FaceTowards(foe.Node.Position);
        player.SelectMonster(foe);
        foe.NotifyAggroOnly(player.Node);
        (hero.mp, hero.hp) = (hero.maxMp, health * hero.maxHp);
        player.SetCombatAssistActive(true);
        player.TargetNearestAndAttack(200, null);
        adventure.Seconds(0.9);
        player.SetCombatAssistActive(false);
        float away = MathF.Max(0, foe.DistanceTo(player.Node.Position));
        bool isBefore = Vector3.Dot(player.Node.Position - foe.Node.Position, start - foe.Node.Position) > 0;
        bool leapt = world.Combat.TryGetSkillCooldown(QelWorldDatabase.Instance.GetSkill(slot.refId), out _, out _);
        foreach (var wall in built) EngineObject.Destroy(wall);
        hero.quickSlots.Remove(slot);
        hero.weaponId = weapon;
        BotSlots.LetBotFollowQuickBar(hero, false);
        hero.autoAttackSkillIds.Clear();
        hero.autoSupportSkillIds.Clear();
        Assert.InRange(away, least, most);
        Assert.True(isBefore);
        Assert.Equal(most > 100 || ahead > 60, leapt);

        float Free(Vector3 way) => world.ResolveSafeDashPath(start, way, 130, out _, out float free, isMonster: false) ? free : 0;

        Node Wall(Vector3 aside)
        {
            var wall = new Node("wall_stone") { Position = start + 20 * aside, Rotation = Angles.LookRotation(aside) };
            wall.Add<Collider>().Size = new(36, 60, 1);
            return wall;
        }
    }

    /// <summary>No spell reaches anybody but the hero; only the bot's own care raises a friend's bar.</summary>
    [Theory]
    [InlineData(0.5f, 0.3f)]
    [InlineData(0.78f, 0.2f)]   // whole again
    [InlineData(0.8f, 0)]
    public void TheBotHealsANearFriendWhoIsHurt(float health, float mended)
    {
        var (world, player, hero) = (adventure.World, adventure.World.PlayerCtrl, adventure.Hero);
        GoWhereNobodyIs();
        int spell = QelWorldDatabase.Instance.GetSkillByCode("SKILL_CH_WATER_HEAL_A_01")!.id;
        var room = new PartyRoom();
        var friend = new QelPartyMemberInfo { name = "Lan" };
        room.members.AddRange([new() { name = hero.characterName }, friend]);
        world.Hud.MenuFeatures.Join(room);
        world.Hud.MenuFeatures.GatherPartyMembersNearPlayer();
        (hero.autoPartyBuffEnabled, hero.autoPartyBuffPriority, hero.autoSupportSkillIds) = (true, ["Lan"], [spell]);
        hero.mp = hero.maxMp;

        friend.hpPct = health;
        AwaitSpell();
        Assert.True(world.Combat.TryCastSkill(spell, null, silent: true));
        float byHand = Watch();
        AwaitSpell();
        world.Hud.SubmitChatInput("/clear");
        player.SetCombatAssistActive(true);
        float byBot = Watch();
        player.SetCombatAssistActive(false);
        bool isTold = adventure.Robot.Sees("cho [Lan]!");
        world.Hud.MenuFeatures.Join(null);
        hero.autoSupportSkillIds.Clear();
        hero.autoPartyBuffPriority.Clear();
        Assert.Equal((0, mended, mended > 0), (byHand, byBot, isTold));

        void AwaitSpell() => adventure.Host.Until(() => !world.Combat.IsCasting
            && !world.Combat.TryGetSkillCooldown(QelWorldDatabase.Instance.GetSkill(spell)!, out _, out _), 0.03);

        float Watch()
        {
            float most = 0;
            for (int i = 0; i < 100; i++)
            {
                friend.hpPct = health;   // it drifts
                adventure.Seconds(0.03);
                if (friend.hpPct - health > 0.1f) most = MathF.Round(friend.hpPct - health, 1);
            }
            return most;
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void ABowmanStandsWhereHisArrowsReachAndSoDoesHisBot(bool isBot)
    {
        var (player, hero) = (adventure.World.PlayerCtrl, adventure.Hero);
        adventure.GoOut();
        adventure.HideMonsters();
        (int weapon, int radius) = (hero.weaponId, hero.autoHuntRadius);
        (hero.weaponId, hero.autoHuntRadius) = (Pockets.Item("CH_BOW_01_A").id, 400);
        var fox = adventure.PutMonster(1101, new(230, 0, 0), QelMonsterGrade.Giant);
        player.SelectMonster(fox);
        if (isBot) player.SetCombatAssistActive(true);
        else player.TargetNearestAndAttack(400, null);
        for (int i = 0; i < 200 && fox.CurrentHp == fox.EffectiveMaxHp; i++) adventure.Seconds(0.1);
        (hero.weaponId, hero.autoHuntRadius) = (weapon, radius);
        Assert.True(fox.CurrentHp < fox.EffectiveMaxHp);
        Assert.InRange(fox.DistanceTo(player.Node.Position), 130, 200);
    }
}
