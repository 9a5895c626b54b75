namespace Client.Tests;

/// <summary>Whom the hero means, and what keeps him from fighting.</summary>
public sealed class HeroAmongFoesTests(Adventure adventure) : IClassFixture<Adventure>, IDisposable
{
    readonly QelWorldManager _world = adventure.World;

    public void Dispose() => adventure.BringBackMonsters();

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("lullaby", true)]   // whom it sends to sleep is left alone
    [InlineData("ground", false)]
    [InlineData("escape", false)]
    [InlineData("walk", false)]
    public void WhoseFoeHasFallenTurnsToTheNextUnlessThePlayerWantsSomethingElse(string order, bool fightsOn)
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var (player, hero) = (_world.PlayerCtrl, adventure.Hero);
        hero.hp = hero.maxHp;
        QelMonsterAI first = adventure.PutMonster(1106, new(9, 0, 0)), next = adventure.PutMonster(1106, new(-9, 0, 0));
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
    }

    [Fact]
    public void OneKeyRunsOnAndAnotherFollowsWhomIsChosen()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var (player, from) = (_world.PlayerCtrl, _world.PlayerGo.Position);
        adventure.Robot.Keys(QelKeybindStore.GetKey("autorun"));
        adventure.Seconds(1);
        Assert.True(Vector3.Distance(from, player.Node.Position) > 20);
        adventure.Robot.Keys(QelKeybindStore.GetKey("autorun"));

        var led = adventure.PutMonster(1101, player.VisualForward * 90);
        player.SelectMonster(led);
        adventure.Robot.Keys(QelKeybindStore.GetKey("follow"));
        for (int i = 0; i < 2; i++, led.Node.Position += player.VisualForward * 60)
        {
            led.ApplyStatusEffect("sleep", 20, player.Node);
            adventure.Seconds(3);
            Assert.InRange(QelPlayerController.HorizontalDist(led.Node.Position, player.Node.Position), 10, 40);
        }
        Assert.Equal(led.EffectiveMaxHp, led.CurrentHp);
    }

    [Fact]
    public void TheKeyChoosesWhomOneSeesBeforeANearerOneBehindTheEye()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var player = _world.PlayerCtrl;
        var ahead = FlatWay.Of(QelGameFlowManager.GetCachedMainCamera()!.Node.Forward);
        QelMonsterAI behind = adventure.PutMonster(1101, ahead * -130), seen = adventure.PutMonster(1101, ahead * 170);
        player.ClearTarget();
        player.ChooseNextMonster(380);
        Assert.Same(seen, player.SelectedMonster);
        adventure.Remove(seen);
        player.ClearTarget();
        player.ChooseNextMonster(380);
        Assert.Same(behind, player.SelectedMonster);
    }

    [Fact]
    public void TheKeyChoosesOneAfterTheOtherAndThenTheFirstAgain()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var player = _world.PlayerCtrl;
        QelMonsterAI near = adventure.PutMonster(1101, new(20, 0, 0)), far = adventure.PutMonster(1101, new(-60, 0, 0)),
            middle = adventure.PutMonster(1101, new(0, 0, 40)), beyond = adventure.PutMonster(1101, new(0, 0, -500));
        player.ClearTarget();
        List<QelMonsterAI?> chosen = [];
        for (int i = 0; i < 5; i++) Press();
        Assert.Equal([near, middle, far, near, middle], chosen);
        far.TakeDamage(int.MaxValue, isCrit: false, null);
        player.SelectMonster(beyond);
        chosen.Clear();
        for (int i = 0; i < 3; i++) Press();
        Assert.Equal([near, middle, near], chosen);
        beyond.Node.Position = far.Node.Position;   // and fights, as one of the others does
        beyond.NotifyAggroOnly(_world.PlayerGo);
        near.NotifyAggroOnly(_world.PlayerGo);
        chosen.Clear();
        for (int i = 0; i < 4; i++) Press();
        Assert.Equal([beyond, near, beyond, near], chosen);

        void Press()
        {
            player.ChooseNextMonster(380);
            chosen.Add(player.SelectedMonster);
        }
    }

    /// <summary>They stand nearer and before him.</summary>
    [Fact]
    public void ABossIsFoundAmongHisFollowers()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var player = _world.PlayerCtrl;
        var ahead = FlatWay.Of(QelGameFlowManager.GetCachedMainCamera()!.Node.Forward);
        QelMonsterAI boss = adventure.PutMonster(5872, ahead * 60), cub = adventure.PutMonster(1980, ahead * 34),
            other = adventure.PutMonster(1980, ahead * 40);
        foreach (var foe in new[] { boss, cub, other })
        {
            foe.NotifyAggroOnly(player.Node);
            foe.ApplyStatusEffect("stun", 5, null);
        }
        player.SelectMonster(cub);
        player.ChooseNextMonster(380);
        Assert.Same(boss, player.SelectedMonster);
        player.ChooseNextMonster(380);
        Assert.Same(other, player.SelectedMonster);

        adventure.Seconds(0.3);
        adventure.Robot.Click(boss.RoomOfName.Centre);
        Assert.Same(boss, player.SelectedMonster);

        adventure.Hero.hp = 0;
        _world.HandlePlayerDeath(cub);
        Assert.Null(player.SelectedMonster);
        _world.RespawnAtCurrentSpot();
        Assert.Same(boss, player.SelectedMonster);
        foreach (var foe in new[] { boss, cub, other }) adventure.Remove(foe);
    }

    [Fact]
    public void WhomTheKeyChoseFromAfarIsAttacked()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var fox = adventure.PutMonster(1101, new(300, 0, 0));
        _world.PlayerCtrl.ClearTarget();
        adventure.Robot.Keys(Key.T).Keys(Key.Space);
        Assert.Equal(fox, _world.PlayerCtrl.SelectedMonster);
    }

    [Fact]
    public void ThatNobodyIsNearStandsInOneLineUntilSomebodyComes()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var player = _world.PlayerCtrl;
        player.ClearTarget();
        adventure.Seconds(13);   // what was said at the beginning is gone
        int strike = QelWorldDatabase.Instance.Skills.First(one => one is { skillType: "attack", targetRequired: true } &&
            _world.Combat.IsWeaponValidForSkill(one)).id;
        player.ChooseNextMonster(380);
        adventure.Seconds(0.3);
        adventure.Robot.Keys(Key.Space);
        adventure.Seconds(0.3);
        _world.Combat.TryCastSkill(strike, null, silent: false);
        adventure.Seconds(0.3);
        int told = Lines();
        adventure.PutMonster(1101, new(50, 0, 0));
        adventure.Seconds(0.1);
        Assert.Equal((1, 0), (told, Lines()));

        int Lines() => Enumerable.Range(0, 4).Count(line => _world.Hud.HudRoot.FindDeep($"SysLine_{line}")!.IsActive);
    }

    [Fact]
    public void WhoHasFledInFearReturnsToTheFoeHeHadChosen()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var (player, hero) = (_world.PlayerCtrl, adventure.Hero);
        QelMonsterAI chosen = adventure.PutMonster(1106, new(12, 0, 0)), other = adventure.PutMonster(1106, new(-9, 0, 0));
        foreach (var imp in new[] { chosen, other }) imp.NotifyAggroOnly(player.Node);
        player.SelectMonster(chosen);
        _world.Combat.TryNormalAttack(chosen);
        player.TargetNearestAndAttack(60, null);
        player.SelectMonster(chosen);
        adventure.Seconds(0.3);
        Assert.True(_world.Stats.ApplyBadStatus("fear", 2, sourcePos: chosen.Node.Position));
        for (int i = 0; i < 40 && !chosen.IsDead; i++)
        {
            hero.hp = hero.maxHp;
            adventure.Seconds(0.2);
            if (!chosen.IsDead) Assert.Equal(chosen, player.SelectedMonster);
        }
        Assert.True(chosen.CurrentHp < chosen.EffectiveMaxHp);
    }

    /// <summary>Who is chosen from afar may be meant as a goal.</summary>
    [Theory]
    [InlineData(60, 250, true)]
    [InlineData(60, 300, false)]
    [InlineData(270, 300, true)]
    [InlineData(350, 400, true)]
    [InlineData(350, 470, false)]
    public void AFoeLeftFarBehindIsNoTargetAnyMore(float chosenFrom, float leftTo, bool staysChosen)
    {
        adventure.GoOut();
        var imp = adventure.PutMonster(1106, new(chosenFrom, 0, 0));
        _world.PlayerCtrl.SelectMonster(imp);
        adventure.Seconds(0.1);
        imp.Node.Position = _world.PlayerGo.Position + new Vector3(leftTo, 0, 0);
        adventure.Host.Frame(0.02);
        Assert.Equal(staysChosen, _world.PlayerCtrl.SelectedMonster == imp);
    }

    [Fact]
    public void AClickGoesThroughAGiantThatGivesWay()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var (hero, camera) = (_world.PlayerCtrl, Camera.Main!);
        var ahead = FlatWay.Between(camera.Node.Position, hero.Node.Position);
        var giant = adventure.PutMonster(1106, -14 * ahead, QelMonsterGrade.Giant);
        var fox = adventure.PutMonster(1101, 20 * ahead);
        foreach (var one in new[] { giant, fox }) one.ApplyStatusEffect("stun", 20, hero.Node);
        adventure.Seconds(1);
        Assert.True(giant.IsSeenThrough);
        var at = camera.WorldToScreen((fox.Node.Position + fox.Crown) / 2);
        adventure.Robot.Click(new Vector2(at.X, at.Y));
        Assert.Same(fox, hero.SelectedMonster);
    }

    [Fact]
    public void WhoKeepsAStallFightsNobody()
    {
        adventure.GoOut();
        var (player, imp) = (_world.PlayerCtrl, adventure.PutMonster(1106, new(9, 0, 0)));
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
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("stun", false)]
    [InlineData("fear", false)]
    public void OnlyABodyThatObeysTakesThingsUpAndSitsDown(string status, bool obeys)
    {
        adventure.GoOut();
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
        adventure.GoOut();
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
        adventure.GoOut();
        var (player, imp) = (_world.PlayerCtrl, adventure.PutMonster(1106, new(120, 0, 0)));
        player.ApproachTarget(imp, 5, null);
        adventure.Seconds(0.1);
        Assert.True(player.IsFighting);
        adventure.Hero.hp = 0;
        _world.HandlePlayerDeath();
        adventure.Seconds(0.1);
        _world.RespawnAtCurrentSpot();
        Assert.False(player.IsFighting);
    }

    [Fact]
    public void WhoIsRootedDoesNotFightAFoeHeCannotReach()
    {
        adventure.GoOut();
        var (player, imp) = (_world.PlayerCtrl, adventure.PutMonster(1106, new(120, 0, 0)));
        Assert.True(_world.Stats.ApplyBadStatus("root", 2));
        player.ApproachTarget(imp, 5, null);
        adventure.Seconds(0.1);
        Assert.False(player.IsFighting);
        _world.Stats.ClearAllBadStatuses();
    }

    [Fact]
    public void ACriticalBlowStopsBothForABlink()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var kind = QelWorldDatabase.Instance.GetMob(1101)! with { blockRatio = 0 };
        var (player, fox) = (_world.PlayerCtrl, adventure.PutMonster(kind, new(10, 0, 0), QelMonsterGrade.Giant));
        player.SelectMonster(fox);
        adventure.Seconds(0.5);
        var chance = Rng.Source;
        Rng.Source = () => 0;
        player.FightOn(fox);
        for (int i = 0; i < 100 && fox.CurrentHp == fox.EffectiveMaxHp; i++) adventure.Seconds(0.03);
        Assert.True(fox.CurrentHp < fox.EffectiveMaxHp);
        var before = Poses();
        adventure.Seconds(0.03);
        Assert.Equal(before, Poses());
        adventure.Seconds(0.1);
        Assert.All(Poses().Zip(before), pose => Assert.NotEqual(pose.First, pose.Second));
        Rng.Source = chance;

        float[] Poses() => [.. new[] { player.Node, fox.Node }.Select(body => body.GetInChildren<ClipPlayer>()!.Current!.Time)];
    }
}
