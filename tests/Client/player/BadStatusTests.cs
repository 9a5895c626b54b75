namespace Client.Tests;

public class BadStatusTests
{
    [Theory]
    [InlineData("stun", 10, 3.2f)]
    [InlineData("Stun ", 0.5f, 1.5f)]
    [InlineData("poison", 30, 14)]
    [InlineData("fear", 1, 2)]
    public void EachHoldsForItsTime(string key, float asked, float expected)
    {
        using var player = new PlayerBench();
        Assert.True(player.Stats.ApplyBadStatus(key, asked));
        Assert.Equal(expected, player.Stats.ActiveBadStatuses[0].remainingSec);
    }

    [Fact]
    public void SixAtOnceAndTheNewestIsCuredFirst()
    {
        using var player = new PlayerBench();
        var stats = player.Stats;
        stats.ApplyBadStatus("poison", 5, 20);
        stats.ApplyBadStatus("poison", 4, 10);
        var poison = Assert.Single(stats.ActiveBadStatuses);
        Assert.Equal((5f, 20), (poison.remainingSec, poison.dotDmgPerSec));
        foreach (string key in new[] { "burn", "slow", "decay", "root", "blind", "stun" }) stats.ApplyBadStatus(key, 5);
        Assert.Equal(["burn", "slow", "decay", "root", "blind", "stun"], stats.ActiveBadStatuses.Select(status => status.key));
        Assert.Equal("stun", stats.GetPrimaryVisualBadStatus());
        Assert.Equal((1, 1, 0), (stats.CureBadStatuses(1), stats.CureBadStatuses(5, "SLOW"), stats.CureBadStatuses(0)));
        Assert.Equal(["burn", "decay", "root", "blind"], stats.ActiveBadStatuses.Select(status => status.key));
    }

    [Fact]
    public void ResistanceHelpsAgainstAllButAFall()
    {
        using var player = new PlayerBench();
        player.With(new() { statusResistPct = 90 });
        Rng.Source = () => 0.5;
        Assert.False(player.Stats.ApplyBadStatus("stun", 3));
        Assert.True(player.Stats.ApplyBadStatus("knockdown", 3));
        player.Stats.ClearAllBadStatuses();
        Rng.Source = () => 0.95;
        Assert.True(player.Stats.ApplyBadStatus("stun", 3));
    }

    [Fact]
    public void WhoIsHeldCanBeHeldAgain()
    {
        using var player = new PlayerBench();
        var stats = player.Stats;
        Assert.True(stats.ApplyBadStatus("freeze", 3));
        player.Seconds(2);
        Assert.True(stats.ApplyBadStatus("stun", 3) && stats.ApplyBadStatus("freeze", 4));
        Assert.Equal([4, 3], stats.ActiveBadStatuses.Select(status => status.remainingSec));
    }

    [Theory]
    [InlineData("burn", 7.5f)]
    [InlineData("frostbite", 8)]
    [InlineData("poison", 10)]
    public void GearShortensWhatItResists(string key, float expected)
    {
        using var player = new PlayerBench();
        List<QelItemMagicOpt> resists = [new() { statKey = "res_burn", value = 25 }, new() { statKey = "res_freeze", value = 20 }];
        player.Hero.equippedMeta.Add(new() { magicOpts = resists });
        player.Stats.ApplyBadStatus(key, 10);
        Assert.Equal(expected, player.Stats.ActiveBadStatuses[0].remainingSec);
    }

    [Fact]
    public void PoisonHurtsEverySecondButNeverKills()
    {
        using var player = new PlayerBench();
        player.Hero.hp = 12;
        player.Stats.ApplyBadStatus("poison", 14);
        player.Seconds(1.05);
        Assert.Equal(4, player.Hero.hp);
        player.Seconds(0.95);
        Assert.Equal(1, player.Hero.hp);
        player.Seconds(12.1);
        Assert.Empty(player.Stats.ActiveBadStatuses);
    }
}
