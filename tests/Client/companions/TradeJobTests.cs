namespace Client.Tests;

public sealed class TradeJobTests : IDisposable
{
    const string Things = """
        {"id":1,"code":"ITEM_CH_M_TRADE_TRADER_04","slot":"job_suit","name":"Áo","reqGender":-1},{"id":2,"code":"ITEM_COS_T_CAMEL1","name":"Lạc đà"},
        {"id":3,"code":"ITEM_ETC_TRADE_CH_02","name":"Lụa","price":100},{"id":4,"code":"ITEM_ETC_TRADE_CH_01","price":60},
        {"id":5,"code":"ITEM_CH_M_TRADE_THIEF_04","slot":"job_suit","reqGender":-1},{"id":6,"code":"ITEM_COS_T_BUFFALO"},
        {"id":7,"code":"ITEM_CH_M_TRADE_THIEF_05","slot":"job_suit","reqGender":-1}
        """;

    readonly PlayerBench _player = new(Things, hero: new() { level = 20, gold = 50_000, characterName = "An" });
    readonly QelWorldManager _world = new Node("World").Add<QelWorldManager>();
    readonly QelJobTradeSystem _jobs = new Node("Jobs").Add<QelJobTradeSystem>();

    QelSavedCharacter Hero => _player.Hero;

    public TradeJobTests()
    {
        _world.Stats = _player.Stats;
        _world.PlayerGo = _player.Stats.Node;
        _world.CurrentCity = new() { id = 1, name = "Trường An" };
        _jobs.Bind(_world);
    }

    public void Dispose() => _player.Dispose();

    [Fact]
    public void AGuildTakesInAndLetsGo()
    {
        Hero.level = 19;
        Assert.False(_jobs.TryJoinJob(QelJobTradeSystem.JobTrader, "", out _));
        Hero.level = 20;
        int places = QelWorldManager.GetEffectiveMaxInventorySlots(Hero);
        while (Hero.inventory.Count < places - 1) Hero.inventory.Add(new() { itemId = 3 });
        Assert.False(_jobs.TryJoinJob(QelJobTradeSystem.JobTrader, "", out _));   // suit and animal would not fit
        Hero.inventory.Clear();
        Assert.True(_jobs.TryJoinJob(QelJobTradeSystem.JobTrader, " Một bí danh dài hơn hai mươi chữ ", out string told));
        Assert.Contains("(Tặng kèm Áo) + Lạc đà", told);
        Assert.Equal((40_000L, 20, 1), (Hero.gold, Hero.jobAlias.Length, Hero.traderLevel));
        Assert.True(_jobs.TryJoinJob(QelJobTradeSystem.JobTrader, "", out told));   // costs nothing and gives nothing twice
        Assert.Equal((40_000L, false), (Hero.gold, told.Contains("Tặng")));
        Assert.False(_jobs.TryJoinJob(QelJobTradeSystem.JobThief, "", out _));
        Hero.tradeCargo.Add(new() { itemId = 3, count = 1 });
        Assert.False(_jobs.TryLeaveJob(out _));
        Hero.tradeCargo.Clear();
        Assert.True(_jobs.TryLeaveJob(out _));
        Assert.True(_jobs.TryJoinJob(QelJobTradeSystem.JobThief, "", out _));
    }

    [Theory]
    [InlineData(4, 5)]
    [InlineData(QelJobTradeSystem.FinerSuitFrom, 7)]
    public void WhoHasRisenInAGuildWearsItsFinerSuit(int level, int suit)
    {
        Assert.True(_jobs.TryJoinJob(QelJobTradeSystem.JobThief, "", out _));
        Hero.thiefLevel = level;
        Assert.True(_jobs.TryToggleJobSuitEquip(out string why), why);
        Assert.Equal(suit, Hero.jobSuitId);
    }

    [Fact]
    public void AnAliasCostsOnlyWhenItChanges()
    {
        _jobs.TryJoinJob(QelJobTradeSystem.JobTrader, "Bình", out _);
        Assert.False(_jobs.TryCreateOrModifyAlias(" Bình ", out _));
        Assert.Equal(40_000, Hero.gold);
        Assert.True(_jobs.TryCreateOrModifyAlias("Minh", out _));
        Assert.Equal((20_000L, "Minh"), (Hero.gold, Hero.jobAlias));
    }

    [Fact]
    public void AHunterIsNotCalledAfterTheGuildBefore()
    {
        Assert.True(_jobs.TryJoinJob(QelJobTradeSystem.JobThief, "", out _));
        Assert.True(_jobs.TryLeaveJob(out _));
        Assert.True(_jobs.TryJoinJob(QelJobTradeSystem.JobHunter, Hero.jobAlias, out _));   // as the window offers it
        Assert.Equal("Bảo Tiêu_An", Hero.jobAlias);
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

    [Fact]
    public void WhoLeadsGoodsThroughTheDesertEarnsMoreThanByGate()
    {
        static float Gain(int from, int to) => QelJobTradeSystem.RateAt(from, to, 2, 1) - 1;
        foreach (var (here, there) in new[] { (Towns.Donwhang, Towns.Hotan), (Towns.Hotan, Towns.Donwhang), (Towns.Jangan, Towns.Hotan) })
            Assert.True(Gain(here, Towns.Desert) > Gain(here, there) && Gain(Towns.Desert, there) > 0);
        Assert.True(Gain(Towns.Desert, Towns.Desert) < 0);
    }

    [Fact]
    public void EachStarBringsABetterPrice()
    {
        QelTradeCargoEntry silk = new() { itemId = 3, originCityId = Towns.Jangan, unitBuyPrice = 20 };
        float[] rates = [.. new[] { 500, 900, 1400, 2100, 2480 }.Select(crates => QelJobTradeSystem.RateAt(Hero, silk, Towns.Donwhang, crates))];
        Assert.Equal(rates.Distinct().Order(), rates);
    }

    /// <summary>Where it is wanted, or a dear one for who can afford to lose it.</summary>
    [Theory]
    [InlineData(1_000_000, Towns.Donwhang, 4)]
    [InlineData(1_000_000, Towns.Hotan, 3)]
    [InlineData(1_000_000, Towns.Samarkand, 3)]
    [InlineData(20_000, Towns.Hotan, 4)]
    public void TheBestLoadIsOneForTheTownAndThePurse(int gold, int town, int good)
    {
        (Hero.gold, Hero.activeTransportItemId) = (gold, 2);
        Assert.Equal(good, QelJobTradeSystem.BestLoad(Hero, Towns.Jangan, town)!.Value.Good.id);
    }

    /// <summary>The second run was the first run again.</summary>
    [Fact]
    public void ATownThatHasJustGotALoadPaysLessForMoreOfIt()
    {
        _jobs.TryJoinJob(QelJobTradeSystem.JobTrader, "", out _);
        _world.CurrentCity = new() { id = Towns.Donwhang };
        var (silk, pots) = (Load(3), Load(4));
        long before = Gain(silk), other = Gain(pots), elsewhere = Gain(silk, Towns.Hotan);
        Hero.tradeCargo = [Load(3)];
        Assert.True(_jobs.TrySellAllCargo(false, out _, out _, out string why), why);
        Assert.True(Gain(silk) < 0.8f * before && Gain(silk) > 0, $"{before} became {Gain(silk)}");
        Assert.Equal((other, elsewhere), (Gain(pots), Gain(silk, Towns.Hotan)));
        QelSaveProfileStore.Rename(Hero, "Bình");   // nobody gets rid of it
        Assert.True(Gain(silk) < before);
        Clock.Source = new ManualTime(Clock.UtcNow.AddDays(2));   // he plays another day
        Assert.True(Gain(silk) < before);
        _player.Seconds(QelJobTradeSystem.GlutLeft(Hero, 3, Towns.Donwhang).TotalSeconds + 1);
        Assert.Equal(before, Gain(silk));

        QelTradeCargoEntry Load(int id) => new() { itemId = id, originCityId = Towns.Jangan, count = 1000, unitBuyPrice = 10 };
        long Gain(QelTradeCargoEntry load, int town = Towns.Donwhang) => QelJobTradeSystem.GainOf(Hero, load, town);
    }

    /// <summary>Three refusals, one after the other, told him only the next step.</summary>
    [Fact]
    public void OnePressLeadsFromOneGuildIntoAnother()
    {
        Work();
        Hero.tradeCargo = [new() { itemId = 3, count = 1 }];
        long gold = Hero.gold;
        Hero.gold = 0;
        Assert.False(_jobs.TryChangeJob(QelJobTradeSystem.JobThief, "", out string why));
        Assert.Equal(2, why.Split(" • ").Length);   // both at once
        (Hero.gold, Hero.tradeCargo) = (gold, []);
        Assert.True(_jobs.TryChangeJob(QelJobTradeSystem.JobThief, "", out why), why);
        Assert.Equal((QelJobTradeSystem.JobThief, 0, 0), (Hero.jobType, Hero.jobSuitId, Hero.activeTransportItemId));
    }

    /// <summary>Since he was saved his guild asks for less.</summary>
    [Fact]
    public void WhoHasEnoughExperienceComesBackWithTheRankThatItIsWorth()
    {
        (Hero.traderLevel, Hero.traderExp) = (1, QelJobTradeSystem.GetJobExpRequired(1) + 5);
        _jobs.Bind(_world);
        Assert.Equal((2, 5L), (Hero.traderLevel, Hero.traderExp));
    }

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
        Assert.False(_jobs.TryBuyTradeGood(3, 5, out _));
        Work();
        Assert.Equal([4, 3], QelJobTradeSystem.GetCitySpecialtyGoods(1).Select(good => good.id));
        Assert.True(_jobs.TryBuyTradeGood(3, 0, out _));
        Assert.True(_jobs.TryBuyTradeGood(3, 9, out _));
        var line = Assert.Single(Hero.tradeCargo);
        Assert.Equal((10, 49_000L), (line.count, Hero.gold));
        Assert.True(_jobs.TrySellSingleCargoEntry(0, false, out long gold, out long exp, out _));
        Assert.Equal((900L, 0L, 49_900L), (gold, exp, Hero.gold));

        Hero.tradeCargo = [new() { itemId = 3, originCityId = 1, count = 1000, unitBuyPrice = 50 }, new() { itemId = 3, isStolen = true, count = 7 }];
        _world.CurrentCity = new() { id = 2 };
        Assert.True(_jobs.TrySellAllCargo(false, out gold, out exp, out _));
        Assert.Equal((51_429L, 1_429L + 3 * 18_000), (gold, exp));   // 1.75 for the way, 1.35 for three stars, less what the duties take of the gain
        Assert.Equal((1, 1), (Hero.jobTradeRunsCompleted, Hero.tradeCargo.Count));

        Assert.False(_jobs.TrySellSingleCargoEntry(0, false, out _, out _, out _));
        Assert.False(_jobs.TrySellSingleCargoEntry(0, true, out _, out _, out _));   // the job window asks so in every town
        Assert.False(_jobs.TrySellAllCargo(true, out _, out _, out _));
        _world.CurrentCity = new() { id = Towns.ThiefDen };
        Assert.True(_jobs.TrySellAllCargo(true, out _, out _, out _));
    }
}
