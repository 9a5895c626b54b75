/*
 * Checks how a blow turns into lost health. The first test calls the armour formula directly; the
 * others go through TakeDamage, where walls, blocks, misses, sleep and the mana shield have their
 * say. TakeDamage answers twice, with a number and with an outcome word, and both are needed to
 * read the result. Rng.Source is replaced where a roll must be known.
 */
namespace Client.Tests;

public class DamageTests
{
    /// <summary>
    /// Defence takes 0.32 of its value: 100 leaves 68. Gear of 20 takes 8 more, then 10 percent of
    /// the remaining 60 makes 54. Against 500 defence 1 point still comes through.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 0, 0, 68)]
    [InlineData(100, 100, 20, 0, 60)]
    [InlineData(100, 100, 20, 10, 54)]
    [InlineData(10, 500, 0, 0, 1)]
    public void ArmourTakesItsShare(int raw, int defence, float gear, int percent, int left) =>
        Assert.Equal(left, DamageRules.AfterDefence(raw, defence, gear, percent));

    [Fact]
    public void AWallTakesWhatItIsMadeFor()
    {
        using var player = new PlayerBench();
        QelActiveBuff ice = new() { isWallShield = true, isPhysicalWall = true, wallShieldHp = 50, defBonus = 20 };
        player.With(ice);
        int hurt = 100 - (int)MathF.Round(0.32f * player.Stats.MagDef);
        // A magical blow passes a physical wall, which keeps its 50.
        Assert.Equal(hurt, player.Stats.TakeDamage(100, true, 0, out _, null));
        Assert.Equal(50, ice.wallShieldHp);
        int through = 41 - (int)MathF.Round(0.32f * 8);   // of 91 it takes 50, and falls with its own defence
        // Defence of 8 + 20 takes 9 of the 100. Once the wall has fallen, its 20 no longer count,
        // so 3 more come off the 41 and 38 get through.
        Assert.Equal(through, player.Stats.TakeDamage(100, false, 0, out string outcome, null));
        Assert.Equal(("hit", 0), (outcome, player.Stats.ActiveBuffs.Count));

        player.With(new() { isWallShield = true, isPhysicalWall = true, wallShieldHp = 50 });
        // The number is the full 30 although the wall took the blow, so the outcome has to be read
        // too.
        Assert.Equal(30, player.Stats.TakeDamage(30, false, 0, out outcome, null));
        Assert.Equal("wall_absorb", outcome);
    }

    [Fact]
    public void OnlyAShieldBlocks()
    {
        using var player = new PlayerBench("""{"id":3,"slot":"shield","code":"S"}""");
        player.With(new() { blockBonus = 75 });
        Rng.Source = () => 0.5;
        Assert.Equal("hit", Strike());
        player.Hero.shieldId = 3;
        Assert.Equal("block", Strike());
        player.Hero.shieldId = 0;
        // The buff in overlapSlot 82 lets him block without a shield.
        player.With(new() { blockBonus = 1, overlapSlot = 82 });
        Assert.Equal("block", Strike());
        // Nothing but the roll has changed, and a roll this low would also block, so the miss is
        // decided first.
        Rng.Source = () => 0.02;
        Assert.Equal("miss", Strike());

        string Strike()
        {
            player.Stats.TakeDamage(20, false, 0, out string outcome, null);
            return outcome;
        }
    }

    [Fact]
    public void ABlowWakesAndManaPaysForHalf()
    {
        using var player = new PlayerBench();
        player.With(new() { mpShieldPct = 50 });
        player.Stats.ApplyBadStatus("sleep", 4);
        (player.Hero.mp, player.Stats.IsSitting) = (10, true);
        // Half of the remaining 60 would go to mana, but there are just 10, so health bears 50.
        Assert.Equal(50, player.Stats.TakeDamage(63, false, 0, out _, null));   // armour takes 3
        Assert.Equal((0f, 150f, false, false), (player.Hero.mp, player.Hero.hp, player.Stats.IsSleeping, player.Stats.IsSitting));
        player.Stats.TakeDamage(5000, false, 0, out _, null);
        Assert.True(player.Stats.IsDead);
        Assert.Equal(0, player.Stats.TakeDamage(50, false, 0, out _, null));
        player.Seconds(3);
        Assert.Equal(0, player.Hero.hp);
        player.Stats.Bind(player.Hero);   // the next session
        Assert.Equal(140, player.Hero.hp);
    }
}
