/*
 * Plays the guild jobs in a running world: a hunter's patrol, a trader's hired guards, and the
 * loss of cargo on death. The Adventure is shared by the tests of the class, so the constructor
 * runs before each of them and brings hero, place, gold and job back to a known state. Tests put
 * on a job with Wear, call QelJobTradeSystem, let time pass through the adventure and count who is
 * there with People. Whatever a test changes in the shared world beyond that, such as cargo, it
 * has to clear itself.
 */
namespace Client.Tests;

/// <summary>Thieves, hunters and escorts around somebody who works for a guild.</summary>
public sealed class JobPeopleTests : IClassFixture<Adventure>
{
    readonly Adventure _adventure;
    readonly QelWorldManager _world;
    readonly QelJobTradeSystem _jobs;

    QelSavedCharacter Hero => _adventure.Hero;
    /// <summary>
    /// Destroyed monsters are skipped before their fields are read. The result is a new list, so a
    /// test can keep it and compare it with a later one.
    /// </summary>
    List<QelMonsterAI> People => _world.ActiveMobs.FindAll(monster => monster && monster.JobNpcRole > 0 && !monster.IsDead);

    public JobPeopleTests(Adventure adventure)
    {
        (_adventure, _world) = (adventure, adventure.World);
        _jobs = _world.JobTrade;
        _world.RespawnAtCurrentSpot();
        // Away from the town, because bandits and guards find no place inside its safe zone.
        _world.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        (Hero.level, Hero.Gold) = (25, 100_000);
        Wear(QelJobTradeSystem.JobNone);
        // Leaves time for the people of the test before to go, now that the hero has no job.
        adventure.Seconds(6);
        Assert.Empty(People);   // nobody stays when the work is done
    }

    void Wear(int job)
    {
        Hero.jobType = job;
        // Without a job there is no suit to look up, so the id is 0.
        Hero.jobSuitId = job == 0 ? 0 : QelWorldDatabase.Instance.GetItemByCode(QelJobTradeSystem.GetStarterSuitCode(0, Hero.gender, job))!.id;
    }

    [Fact]
    public void AHunterIsPaidForEachBanditOfAPatrol()
    {
        // Refused while the hero has no job.
        Assert.False(_jobs.TryStartHunterPatrol(out _));
        Wear(QelJobTradeSystem.JobHunter);
        Assert.True(_jobs.TryStartHunterPatrol(out string told), told);
        Assert.False(_jobs.TryStartHunterPatrol(out _));   // not twice in a row
        var bandits = People;
        Assert.InRange(bandits.Count, 1, 4);
        Assert.All(bandits, bandit =>
        {
            Assert.True(bandit.IsEngaged);
            Assert.False(QelWorldDatabase.IsInsideSafeZone(_world.CurrentCity, bandit.Node.Position));
            Assert.True(bandit.Node.Need<QelCharacterAssembler>().EquippedWeaponId > 0);
            Assert.Equal(2, bandit.Def.skills.Length);
        });
        // Read after the patrol has begun, so that just the reward is measured: at least 25 * 1450
        // = 36250 at level 25.
        long gold = Hero.gold;
        bandits[0].TakeDamage(int.MaxValue, false, _world.PlayerGo);
        Assert.True(Hero.gold >= gold + 25 * 1450);
        Assert.Equal(bandits.Count - 1, _jobs.ActiveMissionThievesRemaining);
        // Puts the bandits who are left inside the safe zone, where they have to vanish.
        foreach (var bandit in People) bandit.Node.Position = QelWorldDatabase.GetCityStarterSpawn(_world.CurrentCity);
        _adventure.Seconds(0.1);
        Assert.Empty(People.Intersect(bandits));   // nobody fights in the streets; others may come at once
    }

    [Fact]
    public void AnEscortFollowsAndFightsThieves()
    {
        Wear(QelJobTradeSystem.JobTrader);
        long gold = Hero.gold;
        Assert.True(_jobs.TryHireAlliedHunterEscort(out string told), told);
        // One guard costs 400 for each level of the hero, here 10000.
        Assert.Equal(gold - 25 * 400, Hero.gold);
        Assert.False(_jobs.TryHireAlliedHunterEscort(out _));
        var escort = Assert.Single(People);
        // A blow from the hero must do nothing to his own guard.
        escort.TakeDamage(1000, true, _world.PlayerGo);
        Assert.Equal(escort.EffectiveMaxHp, escort.CurrentHp);
        Assert.DoesNotContain(escort, QelCombatSystem.Around(_world, escort.Node.Position, 20));   // the hero's ice must not hold him
        var thief = _world.SpawnDynamicJobNpc(0, "", 20, 0, JobRole.Ambusher, 2, false, 0)!;
        for (int i = 0; i < 600 && thief.CurrentHp == thief.EffectiveMaxHp; i++)   // a minute
        {
            // The hero is healed in each round, since his death would send the guard away before
            // the fight is decided.
            Hero.hp = Hero.maxHp;
            _adventure.Seconds(0.1);
        }
        // The thief is hurt but alive: the loop ends with the first wound.
        Assert.InRange(thief.CurrentHp, 1, thief.EffectiveMaxHp - 1);
        // Too far to run in a tenth of a second, so the guard has to be brought along.
        _world.PlayerGo.Position += new Vector3(360, 0, 0);
        _adventure.Seconds(0.1);
        Assert.True(QelPlayerController.HorizontalDist(escort.Node.Position, _world.PlayerGo.Position) < 40);

        // Setting the health doesn't start the death by itself, so it is reported by hand.
        Hero.hp = 0;
        _world.HandlePlayerDeath();
        _adventure.Seconds(0.1);
        _world.RespawnAtCurrentSpot();
        _adventure.Seconds(1.2);
        Assert.DoesNotContain(People, monster => monster.JobNpcRole == JobRole.Escort);   // he served who fell
    }

    /// <summary>Also while its window is open.</summary>
    [Fact]
    public void TheButtonForGuardsNamesHowManyWouldCome()
    {
        const string Enough = "Đã đủ Bảo Tiêu Hộ Tống";
        Wear(QelJobTradeSystem.JobTrader);
        _world.Hud.MenuFeatures.Jobs.OpenJobTab(2);
        Assert.Equal("Thuê 1 NPC Bảo Tiêu Hộ Tống", Label());
        // This cargo raises the number of guards from one to four.
        Hero.tradeCargo.Add(new() { itemId = 1, originCityId = 1, count = 2200, unitBuyPrice = 2 });
        Assert.Equal("Thuê 4 NPC Bảo Tiêu Hộ Tống", Label());
        Assert.True(_jobs.TryHireAlliedHunterEscort(out string told), told);
        Assert.Equal(Enough, Label());
        // With three of four left, the button offers the one who is missing.
        People[0].TakeDamage(int.MaxValue, isCrit: false, attacker: null);
        Assert.Equal("Thuê 1 NPC Bảo Tiêu Hộ Tống", Label());
        // Without cargo three are more than needed, so nobody else is offered.
        Hero.tradeCargo.Clear();
        Assert.Equal(Enough, Label());
        _world.Hud.CloseAllModals();

        string Label()
        {
            // The open window needs a moment to renew its text.
            _adventure.Seconds(0.1);
            return _adventure.Robot.TextOf("Win_Menu_job/…/BtnHireHunterEscort");
        }
    }

    /// <summary>The hero, who has goods for four, is in the town again when the first has come.</summary>
    [Fact]
    public void OnlyGuardsWhoFoundAPlaceArePaid()
    {
        Wear(QelJobTradeSystem.JobTrader);
        Hero.tradeCargo.Add(new() { itemId = 1, originCityId = 1, count = 2200, unitBuyPrice = 2 });
        var (place, chance) = (_world.PlayerGo.Position, Rng.Source);
        // Hiring draws its places by chance, so this runs in the middle of it. Once the first
        // guard stands there, the hero is moved into the town, where the others find no place.
        Rng.Source = () =>
        {
            if (People.Count > 0) _world.PlayerGo.Position = QelWorldDatabase.GetCityStarterSpawn(_world.CurrentCity);
            return chance();
        };
        bool isHired = _jobs.TryHireAlliedHunterEscort(out string told);
        (Rng.Source, _world.PlayerGo.Position) = (chance, place);
        // Chance and place are put back before anything is asserted, so that a failure doesn't
        // spoil the tests that follow.
        Hero.tradeCargo.Clear();
        Assert.True(isHired, told);
        Assert.InRange(People.Count, 1, 3);
        // The price is taken for those who came, not for the four who were wanted.
        Assert.Equal(100_000 - 25 * 400 * People.Count, Hero.gold);
    }

    [Fact]
    public void ABossNeitherCountsGuardsAmongHisHelpersNorTakesThemAlong()
    {
        Wear(QelJobTradeSystem.JobTrader);
        Assert.True(_jobs.TryHireAlliedHunterEscort(out string told), told);
        var boss = _adventure.PutMonster(1954, new(60, 0, 0));
        // Takes 65 percent of his health, enough to make him call his helpers.
        boss.TakeDamage((int)(0.65 * boss.EffectiveMaxHp), true, _world.PlayerGo);
        // A guard carries the flag IsBossSummon as well, so the role has to tell the two apart.
        Assert.Equal(10, _world.ActiveMobs.Count(monster => monster.IsBossSummon && monster.JobNpcRole == JobRole.None));
        // His helpers go with him. The guard has to be the one summon left.
        boss.TakeDamage(int.MaxValue, true, _world.PlayerGo);
        Assert.Same(Assert.Single(People), _world.ActiveMobs.Single(monster => monster.IsBossSummon));
        _adventure.Remove(boss);
    }

    [Fact]
    public void EscortsRunBesideOneAnother()
    {
        Wear(QelJobTradeSystem.JobTrader);
        Hero.tradeCargo.Add(new() { itemId = 1, originCityId = 1, count = 2200, unitBuyPrice = 2 });
        Assert.True(_jobs.TryHireAlliedHunterEscort(out string told), told);
        Hero.tradeCargo.Clear();   // calls no thieves
        // The hero covers 150 in five seconds, long enough for guards to bunch up if nothing held
        // them apart.
        for (int i = 0; i < 50; i++)
        {
            _world.PlayerGo.Position += new Vector3(3, 0, 0);
            _adventure.Seconds(0.1);
        }
        var escorts = People.FindAll(monster => monster.JobNpcRole == JobRole.Escort);
        Assert.Equal(4, escorts.Count);
        foreach (var one in escorts) foreach (var other in escorts)
            Assert.True(one == other || QelPlayerController.HorizontalDist(one.Node.Position, other.Node.Position) > 6);
    }

    /// <summary>But for one whose time ends on the way. Not all find room on the jetty: they stand still, and don't run on the spot.</summary>
    [Fact]
    public void GuardsComeAlongIntoAnotherLand()
    {
        Wear(QelJobTradeSystem.JobTrader);
        Hero.tradeCargo.Add(new() { itemId = 1, originCityId = 1, count = 2200, unitBuyPrice = 2 });
        Assert.True(_jobs.TryHireAlliedHunterEscort(out string told), told);
        Hero.tradeCargo.Clear();
        var guards = People;
        var first = guards[0].Node.Need<QelCharacterAssembler>();
        // A life of 45 seconds, of which 44.8 pass here, runs out during the journey.
        guards[0].SetHumanoidAssembler(first, first.EquippedWeaponId, null, maxLifeSec: 45);
        _adventure.Seconds(44.8);
        Assert.Equal(guards, People);

        Assert.True(_world.TravelByFerryDock(null, QelWorldDatabase.Instance.GetFerryDockByTpId(920), fee: 0, minLevel: 0));
        _adventure.Host.Until(() => _world.CurrentCity.id == Towns.Constantinople && !_world.IsOnJourney, 0.03);
        // The same guards in the same order, without the first.
        Assert.Equal(guards[1..], People);
        _adventure.Seconds(3);
        Assert.All(People, guard =>
        {
            Assert.True(QelPlayerController.HorizontalDist(guard.Node.Position, _world.PlayerGo.Position) < 60);
            Assert.Equal(QelMonsterState.Idle, guard.AiState);
        });
    }

    [Fact]
    public void WhoFallsWithMuchCargoLosesPartOfIt()
    {
        Hero.tradeCargo.Clear();
        // Of 510 pieces 306 stay, which is 60 percent. Of 3 there remain 2, and a line with a
        // single piece disappears.
        foreach (int count in new[] { 510, 3, 1 }) Hero.tradeCargo.Add(new() { itemId = count, originCityId = 1, count = count, unitBuyPrice = 383 });
        _jobs.OnPlayerDiedWithCargo();
        Assert.Equal([306, 2], Hero.tradeCargo.Select(line => line.count));
        // The 514 pieces were worth 196862 at 383 each; the 308 that are left are worth 117964,
        // and a second death takes nothing from them.
        _jobs.OnPlayerDiedWithCargo();   // what is left is too little to matter
        Assert.Equal([306, 2], Hero.tradeCargo.Select(line => line.count));
        Hero.tradeCargo.Clear();
    }

    /// <summary>
    /// Exact values, so that a change in rounding shows as well as one in the formula.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 450)]
    [InlineData(20, 0, 1031)]
    [InlineData(40, 1, 2809)]
    [InlineData(80, 2, 16563)]
    public void TheirHealthGrowsWithTheirLevel(int level, int archetype, int expected) =>
        Assert.Equal(expected, JobNpcKind.ComputeAuthenticJobNpcHp(level, archetype));
}
