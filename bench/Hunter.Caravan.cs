using Client;
using Gallery;

namespace Bench;

/// <summary>What a caravan brought when everything was paid, and how long it was on the road.</summary>
record Trip(double Seconds, long Gold, int Stars, int Deaths);

// He leads goods from the town where he stands to another one, as a trader does: bought, through the gate, along the road, sold.
sealed partial class Hunter
{
    const double LongestWay = 1200;
    const float AtHisHeels = 130;

    /// <summary>Seconds of plenty that are left where he sold the same goods twenty minutes ago: who varies his runs comes back no sooner.</summary>
    const float LeftOfLastRun = 600;

    /// <summary>A trader of that rank, with the largest animal that he may lead, in the town of his goods.</summary>
    public static void Employ(QelSavedCharacter hero, int town, int rank)
    {
        var world = QelWorldDatabase.Instance;
        hero.cityId = town;
        hero.hasWorldPos = false;
        hero.gold = Plenty;
        hero.jobType = QelJobTradeSystem.JobTrader;
        hero.jobAlias = "Bench";
        hero.traderLevel = rank;
        hero.jobSuitId = world.GetItemByCode(QelJobTradeSystem.GetStarterSuitCode(hero.race, hero.gender, hero.jobType))!.id;
        hero.activeTransportItemId = world.Items.Where(item => QelCompanionController.IsTransportPetItem(item) && item.reqLevel <= hero.level)
            .MaxBy(item => QelJobTradeSystem.GetTransportItemCapacity(item.code))!.id;
    }

    /// <param name="town">Where the goods are sold.</param>
    /// <param name="fee">For the gate or ship.</param>
    /// <param name="runs">From thieves, in place of fighting them.</param>
    public Trip Lead(int town, int fee, bool runs)
    {
        var (jobs, player, gold) = (World.JobTrade, World.PlayerCtrl, Hero.gold);
        player.SetCombatAssistActive(false);   // he still drinks
        foreach (var good in QelJobTradeSystem.GetCitySpecialtyGoods(World.CurrentCity.id))
            QelSaveProfileStore.Store.gluts.Add(new() { characterName = Hero.characterName, itemId = good.id, cityId = town, seconds = LeftOfLastRun });
        var best = QelJobTradeSystem.BestLoad(Hero, World.CurrentCity.id, town)!.Value.Good;
        if (!jobs.TryBuyTradeGood(best.id, Plenty, out string told)) throw new InvalidOperationException(told);
        int stars = QelJobTradeSystem.GetTradeStarRating(QelJobTradeSystem.GetTotalCargoUnits(Hero)), deaths = 0;
        World.TeleportToCity(town, fee, by: Passage.Gate);
        _host.Until(() => SampleHero.HasArrived && World.CurrentCity.id == town);
        var goal = QelWorldDatabase.GetCityStarterSpawn(World.CurrentCity);
        double clock = 0;
        bool wasDead = false, fights = false;
        for (; clock < LongestWay && !World.IsInSafeZoneNow; clock += Frame)
        {
            // Only thieves at his heels stop him, not the beasts beside the road. The dead are brought back by the bot.
            bool mustFight = World.Stats.IsDead || !runs && World.ActiveMobs.Exists(static monster => IsAround(monster) && monster.IsEngaged
                && monster.JobNpcRole != JobRole.None && FlatWay.Distance(monster.Node.Position, World.PlayerGo.Position) < AtHisHeels);
            if (fights != mustFight)
            {
                player.SetCombatAssistActive(fights = mustFight);
                player.CancelMovement();
            }
            if (!fights && !player.HasActiveDestination) player.SetMoveDestination(goal);
            _host.Frame(Frame);
            bool isDead = World.Stats.IsDead;
            if (isDead && !wasDead) deaths++;
            wasDead = isDead;
        }
        jobs.TrySellAllCargo(atThiefDen: false, out _, out _, out _);
        return new(clock, Hero.gold - gold, stars, deaths);
    }
}
