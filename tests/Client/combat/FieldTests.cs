namespace Client.Tests;

/// <summary>What skills leave on the ground and on the player.</summary>
public sealed class FieldTests : IDisposable
{
    const int Harmony = 2, Trap = 3, Chaos = 4;

    readonly Arena _arena = new(
        """{"id":2,"name":"Harmony","skillType":"heal","masteryId":276,"baseCode":"SKILL_CH_WATER_HARMONY_A","healAmount":40}""",
        """{"id":3,"name":"Trap","skillType":"attack"}""",
        """
        {"id":4,"name":"Chaos","code":"SKILL_EU_WARLOCK_SOULA_CHAOS_A_01","skillType":"buff","buffDurationSec":60,
            "dotDmgPerSec":50,"dotIntervalMs":2000}
        """);

    QelSkillDef Skill(int id) => QelWorldDatabase.Instance.GetSkill(id)!;
    QelActiveBuff? Buff(int id) => _arena.World.Stats.ActiveBuffs.Find(buff => buff.skillId == id);
    Node Hero => _arena.World.PlayerGo;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void WhoComesBackIntoTheCircleHasTheTimeThatIsLeft()
    {
        var field = new Node("Circle").Add<QelHarmonyFieldBehaviour>();
        field.Init(_arena.World, Skill(Harmony), Vector3.Zero, 30, 60, Color.White, null);
        _arena.Seconds(5);
        Assert.Equal(55, Buff(Harmony)!.remainingSec, 0.2f);
        Hero.Position = new(31, 0, 0);
        _arena.Seconds(5);
        Assert.Null(Buff(Harmony));
        Hero.Position = new(29.9f, 50, 0);   // height does not count
        _arena.Seconds(0.1);
        Assert.Equal(50, Buff(Harmony)!.remainingSec, 0.3f);
        _arena.Hero.hp = 0;
        _arena.Seconds(0.1);
        Assert.Null(QelHarmonyFieldBehaviour.ActiveInstance);
    }

    [Theory]
    [InlineData(0, 22, 1)]   // it reaches 8 farther than its radius
    [InlineData(0, 23, 0)]
    [InlineData(300, 14, 1)]
    [InlineData(300, 15, 0)]
    public void ATrapArmsFirst(float leash, float distance, int expected)
    {
        int sprung = 0;
        _arena.Monster(distance);
        var trap = new Node("Trap").Add<QelGroundTrapBehaviour>();
        trap.Init(Skill(Trap), 5, (_, _, _) => sprung++, leashDist: leash);
        _arena.Seconds(0.4);
        Assert.Equal(0, sprung);
        _arena.Seconds(1);
        Assert.Equal((expected, expected == 0), (sprung, (bool)trap));
        Hero.Position = new(0, 0, 301);
        _arena.Seconds(0.1);
        Assert.Equal(leash == 0 && expected == 0, (bool)trap);
    }

    [Fact]
    public void AnAuraCastAgainHurtsNoMoreOften()
    {
        var monster = _arena.Monster(20);
        for (int i = 0; i < 3; i++) _arena.Combat.ApplyBuffEntry(_arena.World, Skill(Chaos));
        _arena.Seconds(2.1);
        int first = 1000 - monster.CurrentHp;
        _arena.Seconds(2);
        Assert.InRange(first, 50, 99);
        Assert.Equal(2 * first, 1000 - monster.CurrentHp);
    }
}
