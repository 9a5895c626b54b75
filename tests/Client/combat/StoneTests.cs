/*
 * Puts a stone into the hero's weapon and checks what it does in a fight: skills that cost no mana
 * and blocked damage that returns. Each test has its own arena, and luck is fixed through
 * Rng.Source before the blow.
 */
namespace Client.Tests;

/// <summary>What is promised by the stones in a hero's gear.</summary>
public sealed class StoneTests : IDisposable
{
    readonly Arena _arena = new("""{"id":2,"name":"Slash","skillType":"attack","reqWeapon1":255,"dmgFactorPct":100,"mpCost":50}""");

    public void Dispose() => _arena.Dispose();

    void Set(string kind, int value)
    {
        // The stone counts only after the stats are worked out again.
        _arena.Hero.equippedMeta.Add(new() { slotKey = EquipSlot.Weapon, socketStones = [new() { statKey = kind, value = value }] });
        _arena.World.Stats.Recalculate();
    }

    [Theory]
    [InlineData(0.29, 0)]
    [InlineData(0.31, 50)]
    public void SomeSkillsAreFree(double luck, int price)
    {
        // A stone of 30 frees the cast when luck is below 0.30: 0.29 costs nothing, 0.31 the full
        // 50.
        Set("sock_mental", 30);
        Rng.Source = () => luck;
        Assert.True(_arena.Combat.TryCastSkill(2, _arena.Monster(10), silent: true));
        _arena.Seconds(1);
        Assert.Equal(_arena.Hero.maxMp - price, _arena.Hero.mp);
    }

    [Fact]
    public void ABlockedBlowComesBack()
    {
        Set("sock_dmreturn", 40);
        var stats = _arena.World.Stats;
        stats.ActiveBuffs.Add(new() { blockBonus = 75, overlapSlot = 82, remainingSec = 60 });
        stats.Recalculate();
        Rng.Source = () => 0.5;
        var monster = _arena.Monster(10);
        stats.TakeDamage(103, false, 0, out string outcome, monster);   // armour takes 3
        // 103 less 3 for armour is 100, and 40 percent of that hits the monster.
        Assert.Equal(("block", monster.EffectiveMaxHp - 40), (outcome, monster.CurrentHp));
    }
}
