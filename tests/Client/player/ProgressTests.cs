/*
 * Checks what a hero gains over time: rewards for kills, levels, the berserk gauge and the
 * spirit's awakening. Each test has its own PlayerBench and works on the hero's fields directly,
 * then reads the results from the hero and his stats. Effects that wear off need
 * PlayerBench.Seconds, which runs frames.
 */
namespace Client.Tests;

public class ProgressTests
{
    /// <summary>
    /// A mastery 9 levels behind turns 150 exp and 15 SP exp into 15 and 150. Twelve levels above
    /// the monster, he gets 1 exp out of 100, but from a boss 1000 out of 10000.
    /// </summary>
    [Theory]
    [InlineData(30, 30, 35, 100, false, 150, 15)]
    [InlineData(30, 21, 35, 100, false, 15, 150)]
    [InlineData(50, 50, 38, 100, false, 1, 1)]
    [InlineData(50, 50, 38, 10000, true, 1000, 100)]
    public void KillsPayByLevelAndMastery(int level, int mastery, int monster, int worth, bool isBoss, long exp, int spExp)
    {
        using var player = new PlayerBench(hero: new() { level = level, masteries = [new() { masteryId = 1, level = mastery }] });
        player.Stats.CalculateKillRewards(new() { level = monster, exp = worth }, isBoss, out long gained, out int spGained, out int gap);
        Assert.Equal((exp, spExp, level - mastery), (gained, spGained, gap));
    }

    [Fact]
    public void TwoLevelsAtOnce()
    {
        using var player = new PlayerBench();
        var (hero, told) = (player.Hero, new List<(int, int)>());
        player.Stats.OnLeveledUp += (level, levels) => told.Add((level, levels));
        (hero.hp, hero.Gold) = (1, 30);
        // What levels 1 and 2 cost together; the 5 on top must be left over.
        long two = hero.maxExp + QelWorldDatabase.Instance.GetExpForLevel(2);
        player.Stats.AddRewards(two + 5, 850, -50, out int points, out int levels);
        Assert.Equal((3, 5L, 22, 22, 6), (hero.level, hero.exp, hero.strPoints, hero.intPoints, hero.statPoints));
        // 850 SP exp make 2 points at 400 each and leave 50. Gold of 30 less 50 stops at 0, and
        // the new level heals him.
        Assert.Equal((2, 2, 50, 0L, hero.maxHp), (points, levels, hero.spExp, hero.gold, hero.hp));
        Assert.Equal([(3, 2)], told);
        hero.spExp = 399;
        player.Stats.AddRewards(0, int.MaxValue, 0, out points, out _);
        // 399 + 2147483647 no longer fits an int. Divided by 400 it gives 5368710 points and
        // leaves 46.
        Assert.Equal((5368710, 46), (points, hero.spExp));
        hero.level = 80;
        player.Stats.AddRewards(1000000, 0, 0);
        Assert.Equal((80, 0L), (hero.level, hero.exp));
    }

    [Fact]
    public void OnlyAFullGaugeMakesBerserk()
    {
        using var player = new PlayerBench();
        var (hero, stats) = (player.Hero, player.Stats);
        (hero.honorPoints, hero.berserkPoints) = (250, 480);
        stats.AddBerserkPoints(1);
        stats.AddBerserkPoints(10);
        // The 11 points given count as 13 with this honour. The gauge is read before the attempt,
        // which fails below 500.
        Assert.Equal((493, false), (hero.berserkPoints, stats.TryActivateBerserk()));
        stats.AddBerserkPoints(100);
        Assert.Equal((500, 5), (hero.berserkPoints, stats.BerserkOrbs));
        (int attack, int defence) = (stats.PhyAtkMin, stats.PhyDef);
        Assert.True(stats.TryActivateBerserk());
        Assert.Equal((2 * attack, defence, 0), (stats.PhyAtkMin, stats.PhyDef, hero.berserkPoints));
        Assert.Equal(68 * 1.2f, stats.EffectiveMoveSpeed);
        stats.AddBerserkPoints(10);
        player.Seconds(60.1);
        // The 10 points given during berserk were not kept.
        Assert.Equal((false, attack, 0), (stats.IsBerserkActive, stats.PhyAtkMin, hero.berserkPoints));
    }

    [Fact]
    public void TheSpiritLeavesWithItsClothes()
    {
        using var player = new PlayerBench("""{"id":9,"code":"SPIRIT"}""");
        Assert.False(player.Stats.TryToggleZuzazoAwakening(out _, out _));
        player.Hero.avatarSpiritId = 9;
        Assert.True(player.Stats.TryToggleZuzazoAwakening(out bool activated, out _) && activated);
        Assert.Equal((18, 10f, 230f), (player.Stats.PhyAtkMin, player.Stats.MoveSpeedBonusPct, player.Hero.maxHp));
        player.Hero.avatarSpiritId = 0;
        // One frame without the spirit's clothes is enough to end it.
        player.Seconds(0.05);
        Assert.Equal((false, 15), (player.Stats.IsZuzazoAwakened, player.Stats.PhyAtkMin));
    }
}
