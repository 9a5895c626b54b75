namespace Client.Tests;

/// <summary>One monster by itself on an endless plain.</summary>
public sealed class MonsterTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    static QelMonsterAI Put(QelMobDef kind, int grade = 0, Vector3 at = default, float respawnSec = 10)
    {
        var monster = new Node("Monster") { Position = at }.Add<QelMonsterAI>();
        monster.Init(kind, at, 20, null, grade, respawnSec, "", null);
        return monster;
    }

    static QelMobDef Kind(int rarity = 0, string code = "MOB_FOX") =>
        new() { id = 7, code = code, rarity = rarity, maxHp = 1000, minAtk = 10, maxAtk = 12, phyDef = 100, walkSpeed = 14, runSpeed = 30,
            collisionRadius = 6 };

    [Theory]
    [InlineData(0, 0, "MOB_FOX", "Thường", 1000, 10, 12, 100, 1)]
    [InlineData(0, 1, "MOB_FOX", "Thủ lĩnh", 2000, 12, 14, 110, 1.5f)]
    [InlineData(20, 1, "MOB_FOX", "Khổng lồ (Nhóm)", 200_000, 16, 20, 132, 3)]   // the higher rank wins
    [InlineData(0, 4, "MOB_Unique_FOX", "Đặc biệt", 1000, 10, 12, 100, 1)]
    public void ARankDecidesNameNumbersAndSize(int rarity, int grade, string code, string label, int hp, int min, int max, int defence, float size)
    {
        var monster = Put(Kind(rarity, code), grade);
        Assert.Equal((label, hp, min, max, defence, size), (monster.TargetGradeLabelVi, monster.EffectiveMaxHp, monster.EffectiveMinAtk,
            monster.EffectiveMaxAtk, monster.EffectivePhyDef, monster.Node.LocalScale.X));
    }

    [Theory]
    [InlineData("stun", 1, 0, 2)]
    [InlineData("stun", 9, 0, 5)]
    [InlineData("burn", 0.3f, 0, 1)]
    [InlineData("knockdown", 9, 1200, 1.8f)]
    [InlineData("knockdown", 9, 800, 4)]
    public void StatusesKeepTheirLimits(string status, float wanted, int koRecoverMs, float expected)
    {
        var kind = Kind();
        kind.koRecoverMs = koRecoverMs;
        var monster = Put(kind);
        monster.ApplyStatusEffect(status, wanted, null);
        Assert.Equal((status, expected), (monster.ActiveStatusEffect, monster.ActiveStatusRemainingSec));
    }

    [Fact]
    public void DebuffsStackBesideOneStatus()
    {
        var monster = Put(Kind());
        monster.ApplyStatusEffect("Decay ", 6, null, magnitude: 152);
        monster.ApplyStatusEffect("stun", 3, null);
        monster.ApplyStatusEffect("decay", 10, null, magnitude: 90);
        monster.ApplyStatusEffect("division", 20, null);
        monster.ApplyStatusEffect("parry_down", 20, null);
        Assert.Equal("stun", monster.ActiveStatusEffect);
        Assert.Equal(1.35f * 1.14f * 1.182f, monster.PhyDamageTakenMult, 0.001f);
        _host.Seconds(7);
        Assert.Equal(("", 152), (monster.ActiveStatusEffect, monster.DecayPhyDefPenalty));
        _host.Seconds(4);
        Assert.Equal(0, monster.DecayPhyDefPenalty);
        Assert.True(monster.HasDebuff("division"));
    }

    [Fact]
    public void ANewWoundDoesNotEndThePainOfAStrongerFire()
    {
        var monster = Put(Kind());
        monster.ApplyStatusEffect("burn", 10, null, dotDmgPerSec: 300);
        monster.ApplyStatusEffect("bleed", 10, null, dotDmgPerSec: 20);
        _host.Seconds(1.5);
        Assert.Equal(("bleed", 700), (monster.ActiveStatusEffect, monster.CurrentHp));
    }

    /// <summary>Blows make it jerk, and dying it doesn't stand up to fall once more.</summary>
    [Fact]
    public void WhoWasKnockedDownStaysDown()
    {
        var node = new Node("Monster");
        var clips = node.Add<QelModelMetadata>().clips;
        foreach (string name in new[] { "stand", "fox_down", "downwait", "downdamage", "damage", "die" }) clips.Add(new(name, 1, false, []));
        var monster = node.Add<QelMonsterAI>();
        monster.Init(Kind(), default, 20, null, 0, 10, "", null);
        monster.ApplyStatusEffect("knockdown", 4, null);
        _host.Seconds(1);
        Assert.Equal("downwait", Shown());
        monster.TakeDamage(100, false, null);
        _host.Seconds(0.3);
        Assert.Equal("downdamage", Shown());
        _host.Seconds(0.3);
        Assert.Equal("downwait", Shown());
        monster.TakeDamage(900, false, null);
        Assert.Equal("die", Shown());
        Assert.True(node.Need<ClipPlayer>().Current!.NormalizedTime > 0.5f);

        string? Shown() => node.Need<ClipPlayer>().Current?.Name;
    }

    [Fact]
    public void BossesResistControlAndGoForWhoTried()
    {
        var boss = Put(Kind(rarity: 3));
        boss.ApplyStatusEffect("freeze", 5, new Node("Hero"));
        Assert.Equal(("", true), (boss.ActiveStatusEffect, boss.IsEngaged));
    }

    [Fact]
    public void ABossTakesItsRingOfLightAlong()
    {
        var boss = Put(Kind(rarity: 3), respawnSec: 10);
        var ring = boss.Node.Find("GradeGroundAura")!;
        boss.TakeDamage(1000, false, null);
        _host.Seconds(7);
        Assert.False(ring.IsActive);
        _host.Seconds(4);
        Assert.True(ring.IsActive);
    }

    [Fact]
    public void PoisonKillsAndTheDeadComeBackWhole()
    {
        var monster = Put(Kind(), respawnSec: 10);
        monster.ApplyStatusEffect("poison", 30, null, dotDmgPerSec: 500);
        _host.Seconds(1.5);
        Assert.Equal(500, monster.CurrentHp);
        _host.Seconds(1);
        Assert.True(monster.IsDead);
        monster.TakeDamage(1, false, new Node("Hero"));
        _host.Seconds(8.5);
        Assert.True(monster.IsDead);
        _host.Seconds(1.5);
        Assert.Equal((false, 1000, "", false), (monster.IsDead, monster.CurrentHp, monster.ActiveStatusEffect, monster.IsEngaged));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]   // it ran to and fro before a wall for ever, and nothing could hurt it
    public void WhoIsLedTooFarGoesHomeUnhurtAndHeals(bool isShutOut)
    {
        var monster = Put(Kind());
        var hero = new Node("Hero") { Position = new(30, 0, 0) };
        monster.TakeDamage(600, false, hero);
        for (int i = 0; i < 1000 && !monster.IsReturning; i++)
        {
            hero.Position = monster.Node.Position + new Vector3(40, 0, 0);
            _host.Frame(0.03);
        }
        Assert.InRange(monster.Node.Position.X, 219, 222);
        if (isShutOut) new Node("House") { Position = new(110, 10, 0) }.Add<Collider>().Size = new(2, 10, 400);
        monster.TakeDamage(300, false, hero);
        Assert.Equal(400, monster.CurrentHp);
        monster.ApplyStatusEffect("stun", 5, null);
        _host.Seconds(5.1);
        Assert.InRange(monster.Node.Position.X, 200, 222);   // it was held, not shut out
        _host.Seconds(12);
        Assert.Equal((1000, false), (monster.CurrentHp, monster.IsEngaged));
        Assert.True(monster.Node.Position.Length() < 30);
    }

    /// <summary>It would leave its land little by little, give up there and be whole again.</summary>
    [Theory]
    [InlineData(100, 3, true)]
    [InlineData(120, 3, false)]
    [InlineData(120, -3, true)]   // the way home is free
    public void FarFromHomeNobodyStepsFurtherAwayForRoom(float fromHome, float outwards, bool makesRoom)
    {
        var monster = Put(Kind());
        monster.Node.Position = new(fromHome, 0, 0);
        monster.NotifyAggroOnly(new Node("Hero") { Position = new(fromHome - outwards, 0, 0) });
        _host.Seconds(2);
        Assert.Equal(makesRoom, MathF.Abs(monster.Node.Position.X - fromHome) > 1);
    }

    [Fact]
    public void WhoIsFrightenedStaysInItsLandAndGoesOnFighting()
    {
        var monster = Put(Kind());
        var world = BareWorld.With(new());
        monster.Node.Position = new(170, 0, 0);
        world.PlayerGo.Position = new(160, 0, 0);
        monster.TakeDamage(300, false, world.PlayerGo);
        monster.ApplyStatusEffect("fear", 5, null);
        _host.Seconds(6);
        Assert.InRange(monster.Node.Position.X, 172, 200);
        Assert.Equal((700, true), (monster.CurrentHp, monster.IsEngaged));
    }

    /// <summary>A fox meets a wall, and what is behind it.</summary>
    [Theory]
    [InlineData(12, true)]     // it gets past a short one by trying the sides
    [InlineData(400, false)]   // and knows no way round a long one
    public void WallsArePassedByWhoMeetsTheirEnd(float width, bool arrives)
    {
        var wall = new Node("House") { Position = new(30, 10, 0) }.Add<Collider>();
        wall.Size = new(2, 10, width);
        var monster = Put(Kind());
        monster.NotifyAggroOnly(new Node("Hero") { Position = new(70, 0, 0) });
        bool hasArrived = false;
        for (int i = 0; i < 600 && !hasArrived; i++)
        {
            _host.Frame(1 / 60.0);
            hasArrived = monster.AiState == QelMonsterState.Attack;
            Assert.False(wall.Bounds.Contains(monster.Node.Position + new Vector3(0, 5, 0)));
        }
        Assert.Equal(arrives, hasArrived);
    }

    /// <summary>Its slopes are gentle and it has room within.</summary>
    [Fact]
    public void NobodyIsInsideABigRock()
    {
        var rock = new Node("boulder") { Position = new(60, 0, 3), LocalScale = new(70, 44, 70) }.Add<Collider>();
        rock.SetMesh(Primitives.Sphere);
        Assert.False(QelWorldManager.IsSpawnClearOfSolidObstacles(rock.Node.Position, 3));
        var half = rock.Bounds.Size / 2;
        var monster = Put(Kind());
        monster.NotifyAggroOnly(new Node("Hero") { Position = new(60 + half.X + 20, 0, 0) });
        for (int i = 0; i < 600; i++)
        {
            _host.Frame(1 / 60.0);
            Assert.True(((monster.Node.Position + new Vector3(0, 4, 0) - rock.Node.Position) / half).Length() > 1);
        }
        Assert.True(monster.Node.Position.X > 5);
    }
}
