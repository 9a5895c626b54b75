/*
 * Checks whom the hero takes as his target and what keeps him from fighting, walking on, sitting
 * or picking things up, all in a running world. The class shares one Adventure, so the tests start
 * with GoOut, and many hide the monsters around before placing their own with PutMonster, whose
 * offset counts from the hero. Orders come through keys, buttons or the controller, then time is
 * run and the state is read. Whatever a test leaves on the shared hero or world, such as a status,
 * has to be cleared before the next one.
 */
namespace Client.Tests;

/// <summary>Whom the hero means, and what keeps him from fighting.</summary>
public sealed class HeroAmongFoesTests(Adventure adventure) : IClassFixture<Adventure>, IDisposable
{
    readonly QelWorldManager _world = adventure.World;

    /// <summary>
    /// xUnit makes a new instance for each test and disposes it afterwards, while the fixture lives
    /// on. Hidden monsters therefore have to come back here.
    /// </summary>
    public void Dispose() => adventure.BringBackMonsters();

    [Fact]
    public void WhoseFoeHasFallenStandsUntilThePlayerWantsTheNext()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var player = _world.PlayerCtrl;
        QelMonsterAI first = adventure.PutMonster(1106, new(9, 0, 0)), next = adventure.PutMonster(1106, new(-9, 0, 0));
        player.ClearTarget();
        player.SelectMonster(first);
        adventure.Robot.Keys(Key.Space);
        adventure.Seconds(0.5);
        // Makes sure that the fight has begun; otherwise the false at the end would prove nothing.
        Assert.Same(first, _world.Combat.NormalAttackTarget);
        // The second foe is angry and as near as the first, so it would be the obvious next
        // target. Its full health at the end shows that he left it alone.
        next.NotifyAggroOnly(player.Node);
        first.TakeDamage(int.MaxValue, isCrit: false, player.Node);
        adventure.Seconds(3);
        Assert.Equal((false, next.EffectiveMaxHp), (_world.Combat.IsNormalAttacking, next.CurrentHp));
    }

    /// <summary>
    /// One key only chooses, the other also strikes: whom he has chosen when that one is in reach, else whoever fights, else the nearest.
    /// </summary>
    [Fact]
    public void BothKeysMeanWhoFightsAndThenTheNearest()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var player = _world.PlayerCtrl;
        QelMonsterAI near = adventure.PutMonster(1303, new(40, 0, 0)), far = adventure.PutMonster(1101, new(-90, 0, 0));
        player.ClearTarget();
        // Pressing twice gives the same monster: the key does not step on to the next one.
        Assert.Equal([near, near], [Chosen(Key.T), Chosen(Key.T)]);   // however strong it is
        far.NotifyAggroOnly(player.Node);
        // Stunned, it cannot run up to him, so it stays the farther one and is chosen purely
        // because it fights.
        far.ApplyStatusEffect("stun", 20, null);
        Assert.Equal(far, Chosen(Key.T));
        player.SelectMonster(near);
        Assert.Equal(near, Chosen(Key.Space));
        // At 270 the chosen one is out of reach for the striking key, so the choice falls back to
        // the one that fights.
        near.Node.Position = player.Node.Position + new Vector3(270, 0, 0);
        Assert.Equal(far, Chosen(Key.Space));

        QelMonsterAI? Chosen(Key key)
        {
            adventure.Robot.Keys(key);
            return player.SelectedMonster;
        }
    }

    /// <summary>"Choose a target first!" would be no answer for who has just done so; it is when he presses again.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("BtnMainAttack")]
    public void WhoseTargetIsTooFarIsToldSo(string button)
    {
        adventure.GoOut();
        adventure.HideMonsters();
        _world.PlayerCtrl.SelectMonster(adventure.PutMonster(1101, new(310, 0, 0)));
        Assert.Contains("ngoài tầm", Told());
        Assert.Equal(QelCombatSystem.NobodyNear, Told());

        string Told()
        {
            if (button.Length > 0) adventure.Robot.Click(button);
            else adventure.Robot.Keys(Key.Space);
            // A refused attack also drops the selection. That is why the second press gets the
            // other answer.
            Assert.Null(_world.PlayerCtrl.SelectedMonster);
            return adventure.Robot.TextOf("SysLine_0");
        }
    }

    [Fact]
    public void HeRunsOnByHimselfAndFollowsWhomIsChosen()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var (player, from) = (_world.PlayerCtrl, _world.PlayerGo.Position);
        player.ToggleAutoRun();
        adventure.Seconds(1);
        Assert.True(Vector3.Distance(from, player.Node.Position) > 20);
        player.ToggleAutoRun();

        var led = adventure.PutMonster(1101, player.VisualForward * 90);
        player.SelectMonster(led);
        player.ToggleFollowTarget();
        // After each round the monster is set 60 farther on, so in the second round he has to
        // start again from where he had halted.
        for (int i = 0; i < 2; i++, led.Node.Position += player.VisualForward * 60)
        {
            // Sleep keeps the monster where it was put, so the distance depends on the hero alone.
            led.ApplyStatusEffect("sleep", 20, player.Node);
            adventure.Seconds(3);
            Assert.InRange(QelPlayerController.HorizontalDist(led.Node.Position, player.Node.Position), 10, 40);
        }
        // Following is not attacking: it has lost no health.
        Assert.Equal(led.EffectiveMaxHp, led.CurrentHp);
    }

    [Fact]
    public void AClickGoesThroughAGiantThatGivesWay()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var (hero, camera) = (_world.PlayerCtrl, Camera.Main!);
        var ahead = FlatWay.Between(camera.Node.Position, hero.Node.Position);
        // The giant stands 14 from the hero on the side of the camera and the fox 20 beyond him,
        // so the line of sight to the fox leads past the giant.
        var giant = adventure.PutMonster(1106, -14 * ahead, QelMonsterGrade.Giant);
        var fox = adventure.PutMonster(1101, 20 * ahead);
        foreach (var one in new[] { giant, fox }) one.ApplyStatusEffect("stun", 20, hero.Node);
        adventure.Seconds(1);
        Assert.True(giant.IsSeenThrough);
        // Halfway between feet and crown, so that the click meets the body and not the ground
        // beside it.
        var at = camera.WorldToScreen((fox.Node.Position + fox.Crown) / 2);
        adventure.Robot.Click(new Vector2(at.X, at.Y));
        Assert.Same(fox, hero.SelectedMonster);
    }

    [Fact]
    public void WhoKeepsAStallFightsNobody()
    {
        adventure.GoOut();
        var (player, imp) = (_world.PlayerCtrl, adventure.PutMonster(1106, new(9, 0, 0)));
        // Rooted, the imp stays 9 away, so distance can be no reason for the fight not to start.
        imp.ApplyStatusEffect("root", 60, null);
        _world.Hud.ToggleWindow("stall");
        player.SelectMonster(imp);
        player.TargetNearestAndAttack(60, null);
        player.ToggleCombatAssist();
        // A skill that fits the weapon in hand, so that a refusal is not due to the weapon.
        int skill = QelWorldDatabase.Instance.Skills.First(one => one is { skillType: "attack", isBasic: false } &&
            _world.Combat.IsWeaponValidForSkill(one)).id;
        Assert.False(_world.Combat.TryCastSkill(skill, imp, silent: true));
        adventure.Seconds(1.5);
        // Read before the stall is closed, because the attack that follows may already lower it.
        int health = imp.CurrentHp;
        _world.Hud.ToggleWindow("stall");
        adventure.Seconds(0.1);
        // The same call as before now starts the attack, which proves that it was the stall that
        // held him back. Combat assist stays off, so the toggle made behind the stall was not
        // merely put off.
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
        // The gold lies at his feet, so no walk is needed and the status alone decides.
        var gold = QelWorldLootDrop.SpawnGoldDrop(null, _world.PlayerGo.Position, 5)!;
        _world.ActiveLootDrops.Add(gold);
        stats.ApplyBadStatus(status, 3);
        _world.PlayerCtrl.RequestPickupLoot(gold);
        _world.PlayerCtrl.ToggleSit();
        Assert.Equal((obeys, obeys), (gold.IsPickedUp, stats.IsSitting));
        // Hero and world are shared, so gold, status and sitting are cleared for the tests that
        // follow, whichever way this row went.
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
            // This comes after 41 frames, at 1.23 seconds. A freeze of 2.2 seconds then lasts
            // until about 3.4, well past the end of the knockdown at 2.1, and still he must be
            // seen getting up. The empty name in the first row changes nothing.
            if (i == 40) _world.Stats.ApplyBadStatus(alsoHeldBy, 2.2f);
        }
        // The 150 frames cover 4.5 seconds; whatever he does after rising does not matter.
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
        // He rises on the same spot with the imp still there, so a kept order would make him set
        // out again.
        _world.RespawnAtCurrentSpot();
        Assert.False(player.IsFighting);
    }

    [Fact]
    public void WhoIsRootedDoesNotFightAFoeHeCannotReach()
    {
        adventure.GoOut();
        var (player, imp) = (_world.PlayerCtrl, adventure.PutMonster(1106, new(120, 0, 0)));
        // Asserted because a resisted root would let him walk, and the test would then fail for
        // another reason.
        Assert.True(_world.Stats.ApplyBadStatus("root", 2));
        player.ApproachTarget(imp, 5, null);
        adventure.Seconds(0.1);
        Assert.False(player.IsFighting);
        _world.Stats.ClearAllBadStatuses();
    }
}
