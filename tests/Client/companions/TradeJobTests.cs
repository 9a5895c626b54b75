namespace Client.Tests;

public sealed class TradeJobTests : IDisposable
{
    const string Things = """
        {"id":1,"code":"ITEM_CH_M_TRADE_TRADER_04","slot":"job_suit","name":"Áo","reqGender":-1},{"id":2,"code":"ITEM_COS_T_CAMEL1","name":"Lạc đà"},
        {"id":3,"code":"ITEM_ETC_TRADE_CH_02","name":"Lụa","price":100},{"id":4,"code":"ITEM_ETC_TRADE_CH_01","price":60},
        {"id":5,"code":"ITEM_CH_M_TRADE_THIEF_04","slot":"job_suit","reqGender":-1}
        """;

    readonly PlayerBench _player = new(Things, hero: new() { level = 20, Gold = 50_000, characterName = "An" });

    QelWorldManager World => _player.World;
    QelJobTradeSystem Jobs => World.JobTrade;
    QelSavedCharacter Hero => _player.Hero;

    public TradeJobTests()
    {
        World.CurrentCity = new() { id = 1, name = "Trường An" };
        Jobs.Bind();
    }

    public void Dispose() => _player.Dispose();

    [Fact]
    public void AGuildTakesInAndLetsGo()
    {
        Hero.level = 19;
        Assert.False(Jobs.TryJoinJob(QelJobTradeSystem.JobTrader, "", out _));
        Hero.level = 20;
        int places = QelWorldManager.GetEffectiveMaxInventorySlots(Hero);
        while (Hero.inventory.Count < places - 1) Hero.inventory.Add(new() { itemId = 3 });
        Assert.False(Jobs.TryJoinJob(QelJobTradeSystem.JobTrader, "", out _));   // suit and animal would not fit
        Hero.inventory.Clear();
        Assert.True(Jobs.TryJoinJob(QelJobTradeSystem.JobTrader, " Một bí danh dài hơn hai mươi chữ ", out string told));
        Assert.Contains("(Tặng kèm Áo) + Lạc đà", told);
        Assert.Equal((40_000L, 20, 1), (Hero.gold, Hero.jobAlias.Length, Hero.traderLevel));
        Assert.True(Jobs.TryJoinJob(QelJobTradeSystem.JobTrader, "", out told));   // costs nothing and gives nothing twice
        Assert.Equal((40_000L, false), (Hero.gold, told.Contains("Tặng")));
        Assert.False(Jobs.TryJoinJob(QelJobTradeSystem.JobThief, "", out _));
        Hero.tradeCargo.Add(new() { itemId = 3, count = 1 });
        Assert.False(Jobs.TryLeaveJob(out _));
        Hero.tradeCargo.Clear();
        Assert.True(Jobs.TryLeaveJob(out _));
        string alias = Hero.jobAlias;
        Assert.True(Jobs.TryJoinJob(QelJobTradeSystem.JobThief, "", out _));
        Assert.Equal(alias, Hero.jobAlias);
    }

    [Fact]
    public void OnlyTheFirstAliasIsFree()
    {
        Hero.jobType = QelJobTradeSystem.JobTrader;
        Assert.True(Jobs.TryCreateOrModifyAlias(" Bình ", out _));
        Assert.False(Jobs.TryCreateOrModifyAlias("B", out _));
        Assert.Equal((50_000L, "Bình"), (Hero.gold, Hero.jobAlias));
        Assert.False(Jobs.TryCreateOrModifyAlias("Bình", out _));   // as the second press of a double click would
        Assert.Equal(50_000, Hero.gold);
        Assert.True(Jobs.TryCreateOrModifyAlias("Bình An", out _));
        Assert.Equal(30_000, Hero.gold);
    }

    [Fact]
    public void ASuitTakenOffBindsForTenMinutes()
    {
        (Hero.lastDetachedJobType, Hero.jobPenaltyEndUtcTicks) = (QelJobTradeSystem.JobTrader, Clock.UtcNow.AddMinutes(10).Ticks);
        Assert.False(QelJobTradeSystem.IsInOppositeJobPenalty(Hero, QelJobTradeSystem.JobTrader, out _));
        Assert.True(QelJobTradeSystem.IsInOppositeJobPenalty(Hero, QelJobTradeSystem.JobThief, out var left) && left.TotalMinutes > 9);
        Hero.jobPenaltyEndUtcTicks = 1;
        Assert.False(QelJobTradeSystem.IsInOppositeJobPenalty(Hero, QelJobTradeSystem.JobThief, out _));
        Assert.Equal(0, Hero.lastDetachedJobType);
    }

    [Theory]
    [InlineData("2026-12-31T16:59", 202653, "0 giờ")]   // one minute to midnight at home, on a Thursday
    [InlineData("2026-12-31T17:00", 202753, "3 ngày 0 giờ 0 phút")]
    [InlineData("2027-01-03T17:00", 202701, "7 ngày 0 giờ 0 phút")]
    public void WeeksBeginOnMondayAndEndWithTheYear(string utc, int key, string left)
    {
        Clock.Source = new ManualTime(DateTime.Parse(utc, System.Globalization.CultureInfo.InvariantCulture));
        Assert.Equal(key, QelJobTradeSystem.GetCurrentWeeklyKey());
        Assert.Contains(left, QelJobTradeSystem.FormatDurationVi(QelJobTradeSystem.GetTimeUntilNextWeeklyReset()));
    }

    [Theory]
    [InlineData(0, 0), InlineData(1, 1), InlineData(510, 1), InlineData(511, 2), InlineData(2142, 4), InlineData(2143, 5), InlineData(10000, 5)]
    public void StarsRateTheCargo(int units, int stars) => Assert.Equal(stars, QelJobTradeSystem.GetTradeStarRating(units));

    void Work()
    {
        Hero.jobType = QelJobTradeSystem.JobTrader;
        Hero.traderLevel = 1;
        Hero.jobSuitId = 1;
        Hero.activeTransportItemId = 2;
        Hero.jobAlias = "An";
    }

    [Fact]
    public void BoughtHereAndSoldElsewhere()
    {
        Assert.False(Jobs.TryBuyTradeGood(3, 5, out _));
        Work();
        Assert.Equal([4, 3], QelJobTradeSystem.GetCitySpecialtyGoods(1).Select(good => good.id));
        Assert.True(Jobs.TryBuyTradeGood(3, 0, out _));
        Assert.True(Jobs.TryBuyTradeGood(3, 9, out _));
        var line = Assert.Single(Hero.tradeCargo);
        Assert.Equal((10, 49_000L), (line.count, Hero.gold));
        Assert.True(Jobs.TrySellSingleCargoEntry(0, false, out long gold, out long exp, out _));
        Assert.Equal((900L, 0L, 49_900L), (gold, exp, Hero.gold));

        Hero.tradeCargo = [new() { itemId = 3, originCityId = 1, count = 1000, unitBuyPrice = 50 }, new() { itemId = 3, isStolen = true, count = 7 }];
        World.CurrentCity = new() { id = 2 };
        Assert.Equal(236_250, Jobs.WorthOfCargo(Hero, atThiefDen: false).Gold);
        Assert.True(Jobs.TrySellAllCargo(false, out gold, out exp, out _));
        Assert.Equal((236_250L, 136_250L + 3 * 18_000), (gold, exp));   // 1.75 for the way, 1.35 for three stars, and no crate counts less than 100
        Assert.Equal((1, 1), (Hero.jobTradeRunsCompleted, Hero.tradeCargo.Count));

        Assert.False(Jobs.TrySellSingleCargoEntry(0, false, out _, out _, out _));
        Assert.False(Jobs.TrySellSingleCargoEntry(0, true, out _, out _, out _));   // the job window asks so in every town
        Assert.False(Jobs.TrySellAllCargo(true, out _, out _, out _));
        World.CurrentCity = new() { id = Towns.ThiefDen };
        Assert.True(Jobs.TrySellAllCargo(true, out gold, out _, out _));
        Assert.Equal(6434, gold);   // 7 crates at 383, 2.4 times
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RobbedGoodsStayRobbedWhenWhoLedThemFalls(bool isStolen)
    {
        Work();
        Hero.tradeCargo = [new() { itemId = 3, originCityId = 1, count = 1000, isStolen = isStolen }];
        Jobs.OnPlayerDiedWithCargo();
        Hero.tradeCargo.Clear();
        Assert.True(World.PickupLootDrop(Assert.Single(World.ActiveLootDrops), byPet: false));
        Assert.Equal(isStolen, Assert.Single(Hero.tradeCargo).isStolen);
    }

    [Theory]
    [InlineData(2, 1.35)]
    [InlineData(1, 1)]   // bought here
    public void ASpecialSaleBringsMoreForGoodsFromElsewhere(int origin, double factor)
    {
        Hero.tradeCargo = [new() { itemId = 3, originCityId = origin, count = 100, unitBuyPrice = 100 }];
        long usual = Jobs.WorthOfCargo(Hero, atThiefDen: false).Gold;
        _player.Seconds(901);   // the last five minutes of each twenty
        Assert.Equal(usual * factor, Jobs.WorthOfCargo(Hero, atThiefDen: false).Gold, 1.0);
    }

    /// <summary>From, to, stars, level in the trade.</summary>
    [Theory]
    [InlineData(1, 2, 1, 1, 1.75f)]
    [InlineData(1, 20, 1, 1, 5.25f)]
    [InlineData(25, 2, 2, 1, 2.65f * 1.15f)]
    [InlineData(5, 25, 5, 6, 1.3f * 1.75f * 1.95f)]
    [InlineData(5, 5, 5, 7, 0.9f)]
    [InlineData(2, 30, 1, 1, 1.75f)]   // a place off the road counts as the first town
    public void TheFartherTheMoreStarsAndTheBetterTheTraderTheMoreItBrings(int from, int to, int stars, int level, float rate) =>
        Assert.Equal(rate, QelJobTradeSystem.GetRouteProfitMultiplier(from, to, stars, level, isStolen: false), 0.0001f);

    [Fact]
    public void HuntersArePaidOnceAWeek()
    {
        (Hero.jobType, Hero.hunterLevel, Hero.jobThievesKilled, Hero.jobWeeklyContributionPts) = (QelJobTradeSystem.JobHunter, 2, 3, 40);
        Assert.True(Jobs.TryClaimHunterWeeklyReward(out _));
        Assert.Equal(50_000 + 3 * 15_000 + 2 * 25_000 + 40 * 50, Hero.gold);
        Assert.False(Jobs.TryClaimHunterWeeklyReward(out _));
    }
}
