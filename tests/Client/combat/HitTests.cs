namespace Client.Tests;

public sealed class HitTests : IDisposable
{
    readonly Arena _arena = new(
        """{"id":2,"groupId":2,"skillType":"attack","reqWeapon1":255,"dmgFactorPct":100,"projEfp":"bolt","subKind":"hp_drain"}""",
        """{"id":3,"groupId":3,"skillType":"buff","reqWeapon1":255,"subKind":"stealth"}""",
        """{"id":4,"groupId":4,"skillType":"imbue","statusEffect":"burn","statusChancePct":100,"dotDmgPerSec":37}""",
        """{"id":5,"groupId":5,"skillType":"attack","reqWeapon1":255,"range":100,"dmgFactorPct":100,"statusChancePct":100,"knockbackDist":20}""");

    public HitTests() => Rng.Source = () => 0.5;   // every blow lands, none is critical

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void AClickHurtsWhenTheBladeArrives()
    {
        var monster = _arena.Monster(15);
        Assert.True(_arena.Combat.TryNormalAttack(monster));
        _arena.Seconds(0.4);
        Assert.Equal(monster.EffectiveMaxHp, monster.CurrentHp);
        _arena.Seconds(0.1);
        Assert.True(monster.CurrentHp < monster.EffectiveMaxHp);
        Assert.False(_arena.Combat.TryNormalAttack(monster));   // the sword is not yet back
        _arena.Seconds(0.6);
        Assert.True(_arena.Combat.TryNormalAttack(monster));
    }

    [Fact]
    public void WhoCannotBeStruckDoesNotStrike()
    {
        var monster = _arena.Monster(10);
        _arena.World.ActivateReviveUntouchable(2, isResurrection: true);
        Assert.False(_arena.Combat.TryNormalAttack(monster));
        _arena.Seconds(2);
        Assert.True(_arena.Combat.TryNormalAttack(monster));
    }

    [Fact]
    public void TheFirstBlowOutOfHidingIsTheHeavyOne()
    {
        var monster = _arena.Monster(10, hp: 100_000);
        _arena.Combat.TryNormalAttack(monster);
        _arena.Seconds(1.1);
        int usual = monster.EffectiveMaxHp - monster.CurrentHp;
        _arena.World.Stats.ActiveBuffs.Add(new() { skillId = 3, remainingSec = 9 });
        List<int> blows = [];
        for (int i = 0, hp = monster.CurrentHp; i < 2; i++, hp = monster.CurrentHp)
        {
            _arena.Combat.TryNormalAttack(monster);
            _arena.Seconds(1.1);
            blows.Add(hp - monster.CurrentHp);
        }
        Assert.Equal([(int)MathF.Round(usual * 1.85f), usual], blows);
        Assert.Empty(_arena.World.Stats.ActiveBuffs);
    }

    [Fact]
    public void AWeaponOnFireBurnsAsHotAsItsFire()
    {
        var monster = _arena.Monster(10, hp: 100_000);
        _arena.World.Stats.ActiveBuffs.Add(new() { skillId = 4, isImbue = true, remainingSec = 9 });
        _arena.Combat.TryNormalAttack(monster);
        _arena.Seconds(0.6);
        int struck = monster.CurrentHp;
        _arena.Seconds(1);
        Assert.Equal(struck - 37, monster.CurrentHp);
    }

    [Fact]
    public void AFestiveDressPassesByAHundredthOfTheDefence()
    {
        var monster = _arena.Monster(10, new QelMobDef { maxHp = 1000, phyDef = 1000 });
        float defence = Guard.Of(monster, isMagic: false).Defence;
        _arena.Hero.avatarDressId = 1;
        Assert.Equal(0.99f * defence, Guard.Of(monster, isMagic: false).Defence, 1f);
    }

    /// <summary>Further out it would give up the fight, and be whole again.</summary>
    [Theory]
    [InlineData(-85, true)]
    [InlineData(-105, false)]
    [InlineData(135, true)]   // towards its home
    public void NobodyIsThrownOutOfItsLand(float homeAhead, bool isThrown)
    {
        var monster = _arena.Monster(homeAhead, hp: 1_000_000);
        monster.Node.Position = new(0, 0, -15);
        _arena.Combat.TryCastSkill(5, monster, silent: true);
        _arena.Seconds(2);
        Assert.True(monster.CurrentHp < monster.EffectiveMaxHp);
        Assert.Equal(isThrown, monster.Node.Position.Z < -25);
    }

    /// <summary>Neither ice on a boss that resists it nor sleep on somebody whom a blow has woken.</summary>
    [Fact]
    public void AStatusIsSeenOnlyWhileItHolds()
    {
        var boss = _arena.Monster(40, new QelMobDef { maxHp = 1000, rarity = QelMonsterGrade.UniqueBoss });
        var sleeper = _arena.Monster(80);
        QelCombatSystem.Afflict(_arena.World, boss, "freeze", 6);
        QelCombatSystem.Afflict(_arena.World, sleeper, "sleep", 6);
        Assert.True(sleeper.Node.Find("StatusVfx_sleep"));
        sleeper.TakeDamage(1, isCrit: false, null);
        _arena.Seconds(0.1);
        Assert.False(boss.Node.Find("StatusVfx_freeze") || sleeper.Node.Find("StatusVfx_sleep"));
    }

    /// <summary>One pulse of an aura fells a boss; whoever it had called is gone then, and dies no second time.</summary>
    [Fact]
    public void WhoIsGoneCannotBeKilled()
    {
        var minion = _arena.Monster(10);
        EngineObject.Destroy(minion.Node);
        minion.TakeDamage(5000, isCrit: false, null);
        Assert.False(minion.IsDead);
    }

    /// <summary>Whoever died while it flew is neither hurt nor drained, and drains nobody's life back.</summary>
    [Fact]
    public void AShotThatComesTooLateDoesNothing()
    {
        var monster = _arena.Monster(100, hp: 1000);
        _arena.Combat.TryCastSkill(2, monster, silent: true);
        _arena.Seconds(0.1);
        _arena.Hero.hp = 0;
        _arena.Seconds(1);
        Assert.Equal(0, _arena.Hero.hp);
    }

    [Theory]
    [InlineData(100, 0, 0, false, 100)]
    [InlineData(100, 100, 0, false, 70)]
    [InlineData(100, 0, 100, false, 69)]
    [InlineData(100, 380, 0, true, 4)]
    [InlineData(5, 400, 0, false, 4)]
    public void DefenceNeverHeals(int raw, int defence, int absorb, bool isBoss, int damage)
    {
        var monster = _arena.Monster(10, new QelMobDef { phyDef = defence, phyAbsorb = absorb, rarity = isBoss ? QelMonsterGrade.UniqueBoss : 0 });
        Assert.Equal(damage, Blows.SkillDamage(raw, Guard.Of(monster, isMagic: false)));
    }
}
