namespace Client.Tests;

public sealed class AdventureItemTests(Adventure adventure) : IClassFixture<Adventure>
{
    QelWorldManager World => adventure.World;
    QelSavedCharacter Hero => adventure.Hero;

    int Put(string code, int count = 1)
    {
        Hero.inventory.Insert(0, new() { itemId = Pockets.Item(code).id, count = count });
        return 0;
    }

    [Fact]
    public void ASlowPotionGoesOnHealing()
    {
        var potion = Pockets.Item("ETC_HP_POTION_01");
        Hero.hp = 1;
        World.UseOrEquipInventoryIndex(Put("ETC_HP_POTION_01"));
        float first = Hero.hp;
        World.QueuePotionHoT(isHp: false, 30, 5, 0.5f);   // mana does not take the place of health
        Assert.InRange(first - 1, potion.hpRestore / 6f - 0.1f, potion.hpRestore / 6f + 0.1f);
        adventure.Seconds(1.1);
        Assert.InRange(Hero.hp - first, potion.hpRestore / 3f - 0.1f, potion.hpRestore);
    }

    [Fact]
    public void ASecondBattlePetHasTheLevelOfTheFirst()
    {
        (Hero.attackPetLevel, Hero.petExpPct) = (30, 5000);
        var pets = QelWorldDatabase.Instance.Items.Where(item => item.subType == "attack_pet").Take(2).ToArray();
        foreach (var pet in pets) World.ExecuteToggleSummonPetOrMountImmediate(pet, forceUnsummon: false);
        Assert.Equal((pets[1].id, 30, 5000), (Hero.activeAttackPetItemId, Hero.attackPetLevel, Hero.petExpPct));
        World.ExecuteToggleSummonPetOrMountImmediate(pets[1], forceUnsummon: false);
    }

    [Fact]
    public void ACompanionIsCalledInSeconds()
    {
        Hero.level = 20;
        var (horse, camel) = (Pockets.Item("COS_C_HORSE1"), Pockets.Item("COS_T_CAMEL1"));
        World.RespawnInCurrentCity();
        adventure.Arrive();
        adventure.Seconds(1);   // elsewhere nobody comes right after a fight
        Assert.True(World.ToggleSummonPetOrMount(horse));
        adventure.Seconds(1);
        float left = World.CosCastRemaining;
        Assert.True(World.ToggleSummonPetOrMount(horse));
        Assert.Equal(left, World.CosCastRemaining);
        World.NotifyPlayerTookDamage(1);
        adventure.Seconds(3);
        Assert.Equal((false, 0), (World.IsCastingCos, Hero.activeMountItemId));
        Assert.True(World.ToggleSummonPetOrMount(camel));
        Assert.True(World.ToggleSummonPetOrMount(horse));
        adventure.Seconds(3.1);
        Assert.Equal((0, horse.id), (Hero.activeTransportItemId, Hero.activeMountItemId));
        Assert.True(World.ToggleSummonPetOrMount(horse));
        Assert.Equal(0, Hero.activeMountItemId);
        World.ToggleSummonPetOrMount(camel);
        World.UseOrEquipInventoryIndex(Put("ETC_SCROLL_RETURN_01"));   // it would take the animal along, which it refuses
        Assert.Equal((true, false), (World.IsCastingReturn, World.IsCastingCos));
        World.CancelReturnCast("");
        World.ToggleSummonPetOrMount(horse);
        World.PlayerCtrl.SetPkCombatMode(QelPkCombatMode.Murder, showToast: false);   // no animal carries murderers
        adventure.Seconds(3.1);
        World.PlayerCtrl.SetPkCombatMode(QelPkCombatMode.Peace, showToast: false);
        Assert.Equal(0, Hero.activeMountItemId);
    }

    [Fact]
    public void WhoTurnsToMurderInTheSaddleMayGetOff()
    {
        Hero.level = 20;
        var horse = Pockets.Item("COS_C_HORSE1");
        World.ExecuteToggleSummonPetOrMountImmediate(horse, forceUnsummon: false);
        World.PlayerCtrl.SetPkCombatMode(QelPkCombatMode.Murder, showToast: false);
        bool getsOff = World.ToggleSummonPetOrMount(horse);
        World.PlayerCtrl.SetPkCombatMode(QelPkCombatMode.Peace, showToast: false);
        World.Summoning.LoseMount();
        Assert.True(getsOff);
    }

    [Fact]
    public void WhoStrikesFromTheSaddleStaysThere()
    {
        Hero.level = 20;
        adventure.GoOut();
        adventure.HideMonsters();
        World.ExecuteToggleSummonPetOrMountImmediate(Pockets.Item("COS_C_HORSE1"), forceUnsummon: false);
        var monster = adventure.PutMonster(1101, new(12, 0, 0));
        Assert.True(World.Combat.TryNormalAttack(monster));
        adventure.Seconds(0.5);
        var ridden = (World.CompanionCtrl.IsMounted, World.PlayerCtrl.Assembler.CurrentAction, monster.IsEngaged);
        World.Summoning.LoseMount();
        adventure.BringBackMonsters();
        Assert.Equal((true, "ride_idle", true), ridden);
    }

    [Fact]
    public void WhoCallsAHorseLetsTheFarFoeBe()
    {
        Hero.level = 20;
        adventure.GoOut();
        adventure.HideMonsters();
        World.PlayerCtrl.SelectMonster(adventure.PutMonster(1101, new(120, 0, 0)));
        World.PlayerCtrl.TargetNearestAndAttack(260, null);
        adventure.Seconds(0.5);
        World.ToggleSummonPetOrMount(Pockets.Item("COS_C_HORSE1"));
        adventure.Seconds(3.1);
        bool rides = World.CompanionCtrl.IsMounted;
        World.Summoning.LoseMount();
        adventure.BringBackMonsters();
        Assert.True(rides);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoFallsLosesHorseAndStallAndLiesThere(bool keepsStall)
    {
        Hero.level = 20;
        if (keepsStall) World.Hud.OpenWindow("stall");
        else World.ExecuteToggleSummonPetOrMountImmediate(Pockets.Item("COS_C_HORSE1"), forceUnsummon: false);
        Hero.hp = 0;
        World.HandlePlayerDeath();
        World.RefreshPlayerEquipmentVisuals(updatePose: true);
        adventure.Seconds(0.1);
        Assert.Equal((false, false, "die"), (World.CompanionCtrl.IsMounted, World.PlayerCtrl.IsInPersonalStall, Figure.CurrentAction));
        World.RespawnAtCurrentSpot();
    }

    [Fact]
    public void WhoFallsWithGoodsIsAskedAtOnceAndWakesUpWhereHeChose()
    {
        int here = World.CurrentCity.id;
        World.DesignateResurrectCity(QelWorldDatabase.Instance.GetCity(Towns.Hotan));
        World.DesignateResurrectCity(QelWorldDatabase.Instance.GetCity(Towns.Desert));   // nobody lives there
        Hero.tradeCargo.Add(new() { itemId = Pockets.Item("ETC_TRADE_CH_01").id, originCityId = Towns.Donwhang, count = 5 });
        Hero.hp = 0;
        World.HandlePlayerDeath();
        var choice = adventure.Robot.Find("DeathModal_Rebirth/BtnRebirthPoint");
        Assert.True(choice.IsActive);
        adventure.Seconds(1);
        adventure.Robot.Click("DeathModal_Rebirth/BtnRebirthPoint");
        adventure.Arrive();
        Hero.tradeCargo.Clear();
        var woke = (World.CurrentCity.id, World.Stats.IsDead, World.IsReviveUntouchable);
        World.TeleportToCity(Hero.resurrectCityId = here);
        adventure.Arrive();
        Assert.Equal((Towns.Hotan, false, false), woke);   // the town itself protects him
    }

    [Fact]
    public void TheDeadGetUpWholeByAScroll()
    {
        Hero.hp = 0;
        World.HandlePlayerDeath();
        adventure.Seconds(6);
        World.UseOrEquipInventoryIndex(Put("MALL_RESURRECTION_100P"));
        Assert.Equal((Hero.maxHp, false), (Hero.hp, World.Stats.IsDead));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGuardianCharmThatWaitsIsNotSpent(bool waits)
    {
        World.UseOrEquipInventoryIndex(Put("MALL_RESURRECTION_100P"));
        var charm = World.Stats.ActiveBuffs.Find(buff => buff.skillId == ItemBuffs.ResurrectionCharm)!;
        if (waits) World.Stats.ToggleBuffPaused(charm);
        Hero.hp = 0;
        World.HandlePlayerDeath();
        Assert.Equal((waits, waits), (World.Stats.IsDead, World.Stats.ActiveBuffs.Remove(charm)));
        World.RespawnAtCurrentSpot();
    }

    [Theory]
    [InlineData(16, "Trường An, Đôn Hoàng")]
    [InlineData(52, "Samarkand")]
    [InlineData(76, null)]   // there is no ninth degree
    public void WhoMayWearBetterGearHearsWhichTownsSellIt(int level, string? towns)
    {
        Hero.level = level - 1;
        World.Stats.Recalculate();
        World.Stats.DebugTriggerLevelUp();
        List<TextBlock> texts = [];
        World.Hud.HudRoot.Collect(texts);
        Assert.Equal(towns != null, texts.Exists(text => text.Text.Contains($"(Cấp {level}) tại các NPC")));
        if (towns != null) Assert.Contains(texts, text => text.Text.Contains($"Có bán ở {towns}."));
    }

    QelCharacterAssembler Figure => World.PlayerCtrl.Assembler;

    [Fact]
    public void WhoIsHiddenChangesClothesUnderTheVeil()
    {
        var chest = Figure.Node.FindDeep("__Armor_BA")!.Need<SkinnedRenderer>();
        string Picture() => chest.Material!.MainTexture!.Name;
        string before = Picture();
        QelEfpRuntime.ApplyStealthVisual(World, 60);
        Hero.chestItemId = Pockets.Item("CH_M_HEAVY_04_BA_A").id;
        World.RefreshPlayerEquipmentVisuals(updatePose: false);
        string veiled = Picture();
        Assert.NotEqual(before, veiled);
        Assert.Equal("QEL/VfxAlpha", chest.Material!.Shader.Name);
        QelEfpRuntime.ClearStealthVisual(World);
        Assert.Equal(("QEL/Model", veiled), (chest.Material.Shader.Name, Picture()));
    }

    [Fact]
    public void AFlamingWeaponHandsItsFlamesOn()
    {
        int flames = QelWorldDatabase.Instance.GetSkillByCode("SKILL_CH_FIRE_GIGONGTA_A_01")!.id;
        World.Stats.ActiveBuffs.Add(new() { skillId = flames, remainingSec = 100, totalSec = 100 });
        QelEfpRuntime.EnsureLoopingBuffEfp(World);
        Node? Flames() => Figure.Node.FindDeep("BuffLayer_SKILL_CH_FIRE_GIGONGTA_A_0");
        var before = Flames();
        Assert.True(before);
        Take(0);
        Take(Pockets.Item("CH_SWORD_02_A").id);
        adventure.Host.Until(() => !before && Flames() is var now && now && now.IsWithin(Figure.GetWeaponOrHandTransform(false)));

        var player = World.PlayerGo;
        QelGameFlowManager.Instance!.GoToLoadingToWorld(Hero);
        adventure.Host.Until(() => World.PlayerGo is var now && now && now != player && Figure, 0.03);
        adventure.Host.Until(() => Flames() is var flame && flame && flame.IsWithin(Figure.GetWeaponOrHandTransform(false)));
        World.Stats.ActiveBuffs.Clear();

        void Take(int weapon)
        {
            Hero.weaponId = weapon;
            World.RefreshPlayerEquipmentVisuals(updatePose: false);
            adventure.Host.Until(() => Flames());
        }
    }

    [Fact]
    public void AShieldThatIsTakenOffTakesItsGuardAlong()
    {
        int guard = QelWorldDatabase.Instance.GetSkillByCode("SKILL_CH_SWORD_SHIELDPD_A_01")!.id;
        Hero.shieldId = Pockets.Item("CH_SHIELD_01_A").id;
        World.Stats.ActiveBuffs.Add(new() { skillId = guard, remainingSec = 100, totalSec = 100 });
        QelEfpRuntime.EnsureLoopingBuffEfp(World);
        Node? Guard() => Figure.Node.FindDeep("BuffLayer_SKILL_CH_SWORD_SHIELDPD_A");
        Assert.True(Guard());
        Assert.True(World.UnequipSlot(EquipSlot.Shield));
        adventure.Seconds(0.1);
        Assert.Equal((false, false), (World.Stats.HasBuff(guard), Guard()));
    }

    [Fact]
    public void WhoWasHiddenComesBackHidden()
    {
        int stealth = QelWorldDatabase.Instance.Skills.First(skill => skill is { skillType: "buff", subKind: "stealth", reqWeaponStay: false }).id;
        World.Stats.ActiveBuffs.Add(new() { skillId = stealth, remainingSec = 100, totalSec = 100 });
        var before = World.PlayerGo;
        var (write, level, log) = (Log.Write, Quality.Current.Level, new System.Collections.Concurrent.ConcurrentQueue<string>());
        Log.Write = log.Enqueue;
        Quality.Current.Level = 0;   // everybody has a shadow of cloth, also who is still on his way in
        QelGameFlowManager.Instance!.GoToLoadingToWorld(Hero);
        adventure.Host.Until(HasComeBackHidden, 0.03);
        adventure.Seconds(1);
        (Log.Write, Quality.Current.Level) = (write, level);
        QelEfpRuntime.ClearStealthVisual(World);
        Assert.DoesNotContain(log, line => line.Contains("Exception"));

        bool HasComeBackHidden() => World.PlayerGo is var now && now && now != before && now.Get<QelStealthBehaviour>();
    }

    [Fact]
    public void AnAwakenedSpiritIsSeenAbroad()
    {
        Hero.avatarSpiritId = QelWorldDatabase.Instance.Items.First(item => item.code.Contains("ZUZAZO")).id;
        Assert.True(World.TryToggleZuzazoAwakening());
        int home = World.CurrentCity.id;
        World.TeleportToCity(QelWorldDatabase.Instance.Cities.First(city => city.id != home).id);
        adventure.Arrive();
        Assert.NotEqual(home, World.CurrentCity.id);
        Assert.True(Figure.Node.FindDeep("__Avatar_Spirit")!.IsActive);
        World.TeleportToCity(home);
        adventure.Arrive();
    }

    [Fact]
    public void AScrollIsUsedUpWhenItHasBeenRead()
    {
        Hero.inventory.RemoveAll(entry => QelWorldDatabase.Instance.GetItem(entry.itemId)!.subType == "return");
        World.UseOrEquipInventoryIndex(Put("ETC_SCROLL_RETURN_01", 2));
        Assert.True(World.IsCastingReturn);
        adventure.Seconds(1);
        World.TeleportToPositionInCurrentCity(World.PlayerGo.Position, 0, "");   // nobody reads on while he travels
        Assert.Equal((false, 2), (World.IsCastingReturn, Hero.inventory[0].count));
    }

    [Fact]
    public void WhoHasSetOutArrivesWhateverHappens()
    {
        adventure.Seconds(5);   // the protection of a journey or revival before this one ends
        int scroll = Pockets.Item("ETC_REVERSE_RETURN_SCROLL").id;
        World.BeginReverseReturnCast(Put("ETC_REVERSE_RETURN_SCROLL", 2), scroll, World.CurrentCity.id, default, "", toNearestMob: false);
        while (World.ReturnCastRemaining > 0.04f) adventure.Seconds(0.03);
        float health = Hero.hp;
        Assert.True(World.TeleportToCity(World.CurrentCity.id));
        while (World.IsOnJourney)
        {
            World.Stats.TakeDamage(1_000_000, isMagic: false, attackerHitRate: 10_000, out _, null);
            adventure.Robot.Keys(Key.G);
        }
        Assert.True(World.IsInSafeZoneNow);   // the key leads to a hunting ground
        Assert.Equal(2, Hero.inventory[0].count);
        Assert.InRange(Hero.hp, health, Hero.maxHp);
    }

    [Fact]
    public void AReverseScrollLeadsToTheChosenPlace()
    {
        int scroll = Pockets.Item("ETC_REVERSE_RETURN_SCROLL").id;
        var place = World.PlayerGo.Position + new Vector3(90, 0, 0);
        Hero.hp = 0;   // he would go nowhere, and the scroll be gone
        Assert.False(World.BeginReverseReturnCast(Put("ETC_REVERSE_RETURN_SCROLL", 2), scroll, World.CurrentCity.id, place, "", toNearestMob: false));
        Hero.hp = Hero.maxHp;
        Assert.True(World.BeginReverseReturnCast(0, scroll, World.CurrentCity.id, place, "", toNearestMob: false));
        World.NotifyPlayerTookDamage(1);
        adventure.Seconds(1.5);
        Assert.Equal((false, 2), (World.IsCastingReturn, Hero.inventory[0].count));
        Assert.True(World.BeginReverseReturnCast(0, scroll, World.CurrentCity.id, place, "", toNearestMob: false));
        adventure.Seconds(4);
        Assert.Equal(1, Hero.inventory[0].count);
        Assert.InRange(QelPlayerController.HorizontalDist(World.PlayerGo.Position, place), 0, 25);   // or beside what stands there
    }

    [Fact]
    public void AClickFetchesWhatLiesAway()
    {
        long gold = Hero.gold;
        var place = World.PlayerGo.Position + new Vector3(0, 0, 30);
        World.ActiveLootDrops.Add(QelWorldLootDrop.SpawnGoldDrop(null, place, 70)!);
        Assert.False(World.PickupNearestLoot(10));
        Assert.True(World.PickupNearestLoot(140));
        adventure.Seconds(2);
        Assert.Equal(gold + 70, Hero.gold);
    }

    [Fact]
    public void WhoHasHeardThatHisBagIsFullReachesTheGold()
    {
        var bag = Hero.inventory.ToArray();
        var sword = Pockets.Item("CH_SWORD_01_A");
        while (!QelWorldManager.IsBagFull(Hero)) Put("CH_SWORD_01_A");
        var place = World.PlayerGo.Position;
        QelWorldLootDrop[] drops =
            [LaySword(new(4, 0, 0)), LaySword(new(-6, 0, 0)), QelWorldLootDrop.SpawnGoldDrop(null, place + new Vector3(0, 0, 30), 70)!];
        World.ActiveLootDrops.AddRange(drops);
        long gold = Hero.gold;
        var presses = new[] { Press(), Press(), Press() };
        Hero.inventory.RemoveAt(0);
        Press();
        int lying = drops.Count(drop => drop);
        foreach (var drop in drops) if (drop) drop.MarkPickedUp();
        Hero.inventory.Clear();
        Hero.inventory.AddRange(bag);
        Assert.Equal([(0L, true), (70L, false), (70L, true)], presses);
        Assert.Equal(1, lying);   // as soon as there is room again he takes what he was refused

        QelWorldLootDrop LaySword(Vector3 aside) => QelWorldLootDrop.SpawnItemDrop(null, place + aside, new() { itemId = sword.id }, sword)!;

        (long Gold, bool IsTold) Press()
        {
            World.Hud.SubmitChatInput("/clear");
            adventure.Robot.Keys(QelKeybindStore.GetKey("pickup"));
            adventure.Seconds(2);
            return (Hero.gold - gold, adventure.Robot.Sees("Hành trang đã đầy ("));
        }
    }

    [Fact]
    public void APressTakesOneThingHoweverLongItIs()
    {
        long gold = Hero.gold;
        var drops = Enumerable.Range(0, 3)
            .Select(i => QelWorldLootDrop.SpawnGoldDrop(null, World.PlayerGo.Position + new Vector3(8 * i, 0, 5), 70)!).ToArray();
        World.ActiveLootDrops.AddRange(drops);
        var key = QelKeybindStore.GetKey("pickup");
        Input.Report(new(InputKind.KeyDown, key));
        adventure.Seconds(4);
        Input.Report(new(InputKind.KeyUp, key));
        adventure.Seconds(2);
        foreach (var drop in drops) if (drop) drop.MarkPickedUp();
        Assert.Equal(gold + 70, Hero.gold);
    }

    [Fact]
    public void WhatFadesIsForgotten()
    {
        var drop = QelWorldLootDrop.SpawnGoldDrop(null, World.PlayerGo!.Position + new Vector3(0, 0, 200), 70)!;
        World.ActiveLootDrops.Add(drop);
        adventure.Seconds(76);
        Assert.DoesNotContain(drop, World.ActiveLootDrops);
    }

    [Fact]
    public void EachNameInAHeapCanBeClicked()
    {
        const int Pieces = 16;
        var heap = World.PlayerGo!.Position + new Vector3(15, 0, 30);
        var drops = Enumerable.Range(0, Pieces).Select(_ => QelWorldLootDrop.SpawnGoldDrop(null, heap, 4000)!).ToArray();
        adventure.Seconds(0.2);
        var names = new List<UiNode>();
        foreach (var node in World.Hud!.NameplateLayer.Children) if (node is UiNode { Name: "LootLabel", IsActive: true } name) names.Add(name);
        var corner = names[0].Size * names[0].ToScreenMatrix.M11 / 2 - Vector2.One;
        Assert.Equal(drops.ToHashSet(), names.Select(name => QelWorldLootDrop.FindDropAtScreenPos(name.ScreenPosition - corner)!).ToHashSet());
        Assert.Equal(drops.ToHashSet(), names.Select(name => QelWorldLootDrop.FindDropAtScreenPos(name.ScreenPosition + corner)!).ToHashSet());
        foreach (var drop in drops) drop.MarkPickedUp();
    }

    /// <summary>A blue piece beside a long fight was gone before it was over.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void ThePlayerHearsOfMagicThingsBeforeTheyFade(int options, bool isTold)
    {
        var sword = QelWorldDatabase.Instance.Items.First(item => item is { slot: "weapon", sealTier: 0 });
        var entry = new QelInvItemEntry { itemId = sword.id };
        for (int i = 0; i < options; i++) entry.magicOpts.Add(new());
        var drop = QelWorldLootDrop.SpawnItemDrop(null, World.PlayerGo.Position, entry, sword)!;
        World.Hud.SubmitChatInput("/clear");
        adventure.Seconds(58);
        Assert.False(IsTold());
        adventure.Seconds(4);
        Assert.Equal(isTold, IsTold());
        drop.MarkPickedUp();

        bool IsTold() => adventure.Robot.Sees($"[{sword.name}] còn nằm trên đất");
    }

    [Fact]
    public void SealedGearOfABossIsCheeredWhereItFalls()
    {
        var boss = QelWorldDatabase.Instance.GetMob(1954)!;
        var chance = Rng.Source;
        Rng.Source = () => 0.02;   // a moon
        World.ScatterLoot(World.PlayerGo.Position, new(boss, KillGrade.Of(boss, QelMonsterGrade.UniqueBoss), Hero, Towns.Jangan));
        Rng.Source = chance;
        bool isCheered = adventure.Robot.Sees("★ Chúc mừng! Nhặt được trang bị hiếm [Nguyệt Ấn]");
        foreach (var drop in World.ActiveLootDrops.ToArray()) drop.MarkPickedUp();
        World.Hud.SubmitChatInput("/clear");
        Assert.True(isCheered);
    }

    /// <summary>He would be told why not, again and again.</summary>
    [Theory]
    [InlineData("a sword")]
    [InlineData("trade goods")]   // no animal carries them
    [InlineData("potions")]       // from the shop
    public void WhatFindsNoRoomIsLeftInSilence(string what)
    {
        var (player, hero) = (World.PlayerCtrl, Hero);
        var (bag, gold, sword) = (hero.inventory.ToArray(), hero.gold, QelWorldDatabase.Instance.Items.First(item => item.slot == "weapon"));
        hero.inventory.RemoveAll(entry => what == "potions");
        while (what != "trade goods" && !QelWorldManager.IsBagFull(hero)) hero.inventory.Add(new() { itemId = sword.id });
        var drop = what == "trade goods" ? QelWorldLootDrop.SpawnTradePackDrop(null, player.Node.Position, sword, 5, 1, 50, false)!
            : QelWorldLootDrop.SpawnItemDrop(null, player.Node.Position, new() { itemId = sword.id }, sword)!;
        World.ActiveLootDrops.Add(drop);
        QelWorldWindowsUI.OptAutoPickup = what != "potions";
        (hero.autoBuyPotions, hero.Gold) = (what == "potions", 1_000_000);
        player.SetAutoPotionActive(true);
        adventure.Seconds(13);   // what was said at the beginning is gone
        bool isTold = World.Hud.HudRoot.FindDeep("SysLine_0")!.IsActive, botTries = player.CanAutoPickupDrop(hero, drop);
        player.SetAutoPotionActive(false);
        (QelWorldWindowsUI.OptAutoPickup, hero.autoBuyPotions, hero.Gold) = (false, false, gold);
        drop.MarkPickedUp();
        hero.inventory.Clear();
        hero.inventory.AddRange(bag);
        Assert.Equal((false, false), (isTold, botTries));
    }
}
