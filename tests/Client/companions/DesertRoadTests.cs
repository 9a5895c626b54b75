namespace Client.Tests;

/// <summary>Whether the way through the sand is worth its robbers.</summary>
public sealed class DesertRoadTests
{
    public DesertRoadTests() => RealContent.Use();

    /// <summary>People tell traders that it earns twice what a gate brings; its own gates had eaten that up.</summary>
    [Theory]
    [InlineData(32, 3, "CAMEL2")]
    [InlineData(60, 5, "CAMEL3")]
    [InlineData(80, 7, "COW1")]
    public void GoodsLedThroughTheDesertEarnTwiceWhatTheGateBrings(int level, int rank, string animal)
    {
        QelSavedCharacter trader = new()
        {
            level = level, traderLevel = rank, gold = 1_000_000,
            activeTransportItemId = QelWorldDatabase.Instance.GetItemByCode("ITEM_COS_T_" + animal)!.id,
        };
        foreach (int town in new[] { Towns.Donwhang, Towns.Hotan })
        {
            long byGate = QelJobTradeSystem.BestRun(trader, town, QelJobTradeSystem.VanTorraCityOrder)!.Value.Gain,
                onFoot = QelJobTradeSystem.BestRun(trader, town, Towns.Desert)!.Value.Gain;
            Assert.InRange(onFoot / (double)byGate, 1.75, 2.25);
        }
    }
}
