namespace Client.Tests;

public sealed class CastTests : IDisposable
{
    const int Slash = 2, Roar = 3, Pact = 4, Shield = 5, Bolt = 6, Rush = 7, Dash = 8, StrongerBolt = 9, Sweep = 10, Rite = 11;

    readonly Arena _arena = new(
        """
        {"id":2,"groupId":2,"name":"Slash","skillType":"attack","reqWeapon1":2,"reqWeapon2":3,"dmgFactorPct":100,"castMs":1000,"mpCost":50,
        "hpCostPct":10,"cooldownMs":5000}
        """,
        """{"id":3,"groupId":3,"name":"Roar","skillType":"buff","reqWeapon1":255,"castMs":500}""",
        """{"id":4,"groupId":4,"name":"Pact","skillType":"buff","reqWeapon1":255,"actionOverlap":true,"hpCostPct":30}""",
        """{"id":5,"groupId":5,"name":"Shield","skillType":"buff","reqWeapon1":6,"reqWeapon2":12,"reqShield":true}""",
        """{"id":6,"groupId":6,"name":"Bolt","skillType":"attack","reqWeapon1":255,"castMs":500,"range":200,"cooldownMs":60000}""",
        """{"id":7,"groupId":7,"masteryId":258,"skillType":"attack","subKind":"charge","reqWeapon1":255,"dmgFactorPct":100}""",
        """{"id":8,"groupId":8,"skillType":"buff","subKind":"teleport","actionOverlap":true,"reqWeapon1":255,"range":100}""",
        """{"id":9,"groupId":6,"name":"Bolt 2","skillType":"attack","reqWeapon1":255,"castMs":500,"range":200,"cooldownMs":60000}""",
        """
        {"id":10,"groupId":10,"name":"Sweep","skillType":"attack","reqWeapon1":255,"castMs":500,"dmgFactorPct":100,"targetRequired":true,
        "aoeRadius":30,"maxTargets":3,"cooldownMs":5000}
        """,
        """{"id":11,"groupId":11,"name":"Rite","skillType":"buff","reqWeapon1":255,"actionOverlap":true,"hpCostPct":60}""");

    QelCombatSystem Combat => _arena.Combat;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void ASkillIsPaidForAtTheEndOfItsCast()
    {
        var monster = _arena.Monster(10);
        monster.ApplyStatusEffect("stun", 5, null);   // it would bite back at once
        Assert.True(Combat.TryCastSkill(Slash, monster, silent: true));
        _arena.Seconds(0.9);
        var hero = _arena.Hero;
        Assert.Equal(("Slash", hero.maxMp, hero.maxHp), (Combat.ActiveCastLabel, hero.mp, hero.hp));
        Assert.InRange(Combat.CastProgress, 0.8f, 0.99f);
        _arena.Seconds(0.2);
        Assert.Equal(("", hero.maxMp - 50, hero.maxHp * 0.9f), (Combat.ActiveCastLabel, hero.mp, hero.hp));
        _arena.Seconds(1);
        Assert.False(Combat.IsCasting);
        Assert.False(Combat.TryCastSkill(Slash, null, silent: true));
        Assert.True(Combat.GetCooldownRemaining(QelWorldDatabase.Instance.GetSkill(Slash)) is > 2 and < 4);
    }

    [Theory]
    [InlineData(0.3f, 1)]
    [InlineData(0.25f, -1)]   // refused
    public void NobodyDiesOfASkillThatCostsBlood(float health, float left)
    {
        var hero = _arena.Hero;
        float before = hero.hp = health * hero.maxHp;
        Combat.TryCastSkill(Rite, null, silent: true);
        Assert.Equal(left < 0 ? before : left, hero.hp);
    }

    [Fact]
    public void AllLevelsOfASkillRestTogether()
    {
        var monster = _arena.Monster(10, hp: 100_000);
        Assert.True(Combat.TryCastSkill(Bolt, monster, silent: true));
        _arena.Seconds(3);
        Assert.False(Combat.TryCastSkill(StrongerBolt, monster, silent: true));
    }

    [Theory]
    [InlineData(Roar)]   // strengthens himself
    [InlineData(Slash)]
    public void WhoCastsIsInAFight(int skill)
    {
        Combat.TryCastSkill(skill, _arena.Monster(10), silent: true);
        _arena.Seconds(0.1);
        Assert.Equal((true, true), (Combat.IsCasting, _arena.World.CombatLockRemaining > 0));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(70)]   // from as far as every such skill reaches
    public void ASpearAlwaysRunsAsFar(float away)
    {
        Assert.True(Combat.TryCastSkill(Rush, _arena.Monster(away), silent: true));
        _arena.Seconds(1);
        Assert.Equal(24, _arena.World.PlayerCtrl.Node.Position.Length(), 0.1f);
    }

    [Fact]
    public void ARunOutOfADashLeadsOnlyForward()
    {
        var monster = _arena.Monster(40);
        _arena.World.Stats.IsSitting = true;
        Combat.TryCastSkill(Dash, monster, silent: true);
        Assert.False(_arena.World.Stats.IsSitting);
        Combat.TryCastSkill(Rush, monster, silent: true);
        for (float last = 0, away; last < 20; last = away)
        {
            _arena.Seconds(0.02);
            away = -_arena.World.PlayerGo.Position.Z;
            Assert.True(away >= last && away - last < 8, $"from {last} to {away}");
        }
        _arena.Seconds(0.5);
        Assert.Equal(4.8f + 24, -_arena.World.PlayerGo.Position.Z, 0.5f);   // from where the dash had brought him
    }

    [Fact]
    public void AStepLeadsUpToTheFoeWhereverHeRuns()
    {
        var (player, monster) = (_arena.World.PlayerCtrl, _arena.Monster(40));
        player.FaceTowards(new(0, 0, 50));
        player.ToggleAutoRun();
        Combat.TryCastSkill(Dash, monster, silent: true);
        _arena.Seconds(0.7);
        Assert.InRange(player.Node.Position.Z, -40, -20);
    }

    [Fact]
    public void AJourneyEndsARun()
    {
        var elsewhere = new Vector3(900, 0, 0);
        Combat.TryCastSkill(Rush, _arena.Monster(42), silent: true);
        while (_arena.World.PlayerGo.Position == default) _arena.Seconds(0.02);
        Combat.BreakOff();   // as every landing does
        _arena.World.PlayerGo.Position = elsewhere;
        _arena.Seconds(1);
        Assert.Equal(elsewhere, _arena.World.PlayerGo.Position);
    }

    /// <summary>Neither a key pressed meanwhile nor the price outlives a cast that was cut off.</summary>
    [Theory]
    [InlineData("death")]
    [InlineData("out of the world")]
    [InlineData("a journey")]
    [InlineData("another weapon")]
    public void ACastThatIsCutOffCostsNothing(string how)
    {
        Combat.TryCastSkill(Slash, _arena.Monster(10), silent: true);
        if (how != "another weapon") Combat.TryCastSkill(Roar, null, silent: true);
        _arena.Seconds(0.5);
        if (how == "another weapon") _arena.Hero.weaponId = 0;
        else if (how == "death") _arena.Hero.hp = 0;
        else if (how == "a journey") Combat.BreakOff();
        else Combat.Node.SetActive(false);
        _arena.Seconds(0.1);
        Assert.Equal((false, "", 0), (Combat.IsCasting, Combat.ActiveCastLabel, Combat.CastProgress));
        Combat.Node.SetActive(true);
        _arena.Hero.hp = 50;
        _arena.Seconds(2);
        Assert.Equal((_arena.Hero.maxMp, false), (_arena.Hero.mp, Combat.IsCasting));
        Assert.Equal(0, Combat.GetCooldownRemaining(QelWorldDatabase.Instance.GetSkill(Slash)));
    }

    /// <summary>The blow is paid, and falls on whoever stands where the skill reaches.</summary>
    [Theory]
    [InlineData(Slash, 50, false)]
    [InlineData(Sweep, 0, true)]
    public void ACastGoesOnWhenItsTargetFalls(int skill, int price, bool hitsAnother)
    {
        var (first, other) = (_arena.Monster(10), _arena.Monster(15, hp: 100_000));
        Combat.TryCastSkill(skill, first, silent: true);
        first.TakeDamage(int.MaxValue, isCrit: false, null);
        _arena.Seconds(1.1);
        Assert.Equal((_arena.Hero.maxMp - price, hitsAnother), (_arena.Hero.mp, other.CurrentHp < other.EffectiveMaxHp));
        Assert.True(Combat.GetCooldownRemaining(QelWorldDatabase.Instance.GetSkill(skill)) > 0);
    }

    [Fact]
    public void TheLastKeyPressedDuringACastFollowsIt()
    {
        Combat.TryCastSkill(Roar, null, silent: true);
        Combat.TryCastSkill(Pact, null, silent: true);   // needs no cast of its own
        Assert.Equal(_arena.Hero.maxHp * 0.7f, _arena.Hero.hp);
        Combat.TryCastSkill(Roar, null, silent: true);
        Combat.TryCastSkill(Slash, _arena.Monster(10), silent: true);
        _arena.Seconds(1.2);
        Assert.Equal("Slash", Combat.ActiveCastLabel);
        Assert.Contains(_arena.World.Stats.ActiveBuffs, buff => buff.skillId == Roar);
    }

    [Fact]
    public void TheWrongWeaponIsNamed()
    {
        var shield = QelWorldDatabase.Instance.GetSkill(Shield);
        Combat.ValidateWeaponAndShield(shield, out string why);
        Assert.Equal("Cần trang bị Khiên để sử dụng Shield.", why);
        _arena.Hero.shieldId = 2;
        Combat.ValidateWeaponAndShield(shield, out why);
        Assert.Equal("Cần trang bị Cung/Nỏ để sử dụng Shield.", why);
    }
}
