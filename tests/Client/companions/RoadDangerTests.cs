namespace Client.Tests;

public class RoadDangerTests
{
    /// <summary>The second of those who come; the first wait until a newcomer has found his way.</summary>
    [Theory]
    [InlineData(QelJobTradeSystem.JobTrader, 1, 10, 0)]   // nobody robs so little
    [InlineData(QelJobTradeSystem.JobTrader, 2, 0, 105)]
    [InlineData(QelJobTradeSystem.JobTrader, 5, 0, 68)]
    [InlineData(QelJobTradeSystem.JobTrader, 5, 10, 62)]   // 32 metres farther
    [InlineData(QelJobTradeSystem.JobTrader, 5, 60, 44)]   // on horseback
    [InlineData(QelJobTradeSystem.JobThief, 1, 0, 100)]
    [InlineData(QelJobTradeSystem.JobHunter, 1, 0, 127)]
    [InlineData(QelJobTradeSystem.JobNone, 5, 60, 0)]
    public void MoreGoodsAndALongerWayBringThemSooner(int suit, int stars, int speed, int second)
    {
        var danger = new RoadDanger();
        danger.Begin(0);
        List<int> came = [];
        for (int now = 0; now < 200; now++)
        {
            danger.Walk(suit, new(speed * now, 0, 0));
            if (danger.Comes(now, suit, stars)) came.Add(now);
        }
        Assert.Equal(second, came.ElementAtOrDefault(1));
    }

    [Fact]
    public void BehindTheGateTheRoadIsQuiet()
    {
        var danger = new RoadDanger();
        danger.Begin(0);
        danger.Rest(1000);
        danger.SetOut(1010);
        Assert.False(danger.Comes(1039, QelJobTradeSystem.JobTrader, 5));
        Assert.True(danger.Comes(1040, QelJobTradeSystem.JobTrader, 5));
    }
}
