namespace Client.Tests;

/// <summary>How a hero comes by each thing: bought, given, left by a monster or made. What several ways lead to is had by the first.</summary>
sealed class WaysToThings
{
    const int Plenty = 1_000_000_000, Enough = 9_999;

    readonly Adventure _adventure;
    readonly QelWorldManager _world;
    readonly Dictionary<int, Action> _ways = [];

    static QelWorldDatabase Data => QelWorldDatabase.Instance;
    QelSavedCharacter Hero => _world.Stats.CharData;

    public WaysToThings(Adventure adventure)
    {
        var world = adventure.World;
        (_adventure, _world) = (adventure, world);
        AddShops();
        foreach (var entry in Data.ItemMallEntries) Add(entry.itemId, () => world.TryBuyItemMall(entry));
        foreach (var quest in Data.Quests.Where(quest => QelWorldDatabase.IsQuestEligibleForRace(quest, Hero)))
            foreach (var reward in quest.itemRewards) Add(reward.itemId, () => HandIn(quest.id));
        AddLoot();
        AddMade();
        AddGuilds();
        foreach (var (page, theme) in Data.CollectionBooks.Index())
            foreach (var talisman in theme.items ?? []) Add(talisman.itemId, () => Search(page, theme, talisman.itemId));
    }

    /// <summary>Of a lost place for the last talisman that he lacks.</summary>
    void Search(int page, QelCollectionBookThemeDef theme, int talisman)
    {
        Preferences.Delete("qel_day_of_talisman_" + Hero.characterName);   // tomorrow
        Hero.collectedTalismans = [.. theme.items.Select(other => other.itemId).Where(other => other != talisman)];
        _world.Hud.MenuFeatures.SetOpen("collection", true);
        foreach (string button in new[] { $"ColTab_{page}", "BtnHuntTal" })
        {
            _adventure.Host.Frame();
            _adventure.Robot.Find($"Win_Menu_collection/…/{button}").Need<Button>().Press();
        }
        _world.Hud.MenuFeatures.SetOpen("collection", false);
        Hero.collectedTalismans.Clear();
    }

    /// <summary>False when no way leads to it, or the way is closed.</summary>
    public bool Get(QelGameItemDef item)
    {
        Hero.inventory.Clear();
        Hero.Gold = Plenty;
        Hero.guildPoints = Enough;
        Hero.honorPoints = Enough;
        Hero.orimBalance = Enough;
        if (!_ways.TryGetValue(item.id, out var way)) return false;
        way();
        return item.subType == "trade" && item.slot != "job_suit" ? Hero.gold > Plenty - 100
            : Hero.inventory.Exists(entry => entry.itemId == item.id);
    }

    /// <summary>Nobody else gets it.</summary>
    public static bool IsForCaptains(QelGameItemDef item) => item.slot == "job_suit" && item.code[^1] == (item.race == 0 ? '5' : '2');

    /// <summary>They do nothing; who has some keeps them.</summary>
    public static bool IsNoLongerSold(QelGameItemDef item) => item.subType is "pet_cure" or "global_chat";

    void Add(int item, Action way) => _ways.TryAdd(item, way);

    static int IdOf(string code) => Data.GetItemByCode("ITEM_" + code)!.id;

    void AddShops()
    {
        var kept = Data.NpcSpawns.Select(person => Data.GetShop(person.shopGroup)).ToHashSet();
        foreach (var shop in Data.Shops.Where(kept.Contains)) foreach (var tab in shop.tabs) foreach (var offer in tab.goods)
            if (Data.GetItem(offer.itemId) is { } item)
            {
                if (item.subType == "trade") Add(item.id, () => Trade(item));
                else Add(item.id, () => _world.BuyShopItem(item.id, offer.price > 0 ? offer.price : item.price, 1, offer.paymentDevice));
            }
    }

    void Trade(QelGameItemDef good)
    {
        Hero.jobType = QelJobTradeSystem.JobTrader;
        Hero.jobSuitId = IdOf(QelJobTradeSystem.GetStarterSuitCode(Hero.race, Hero.gender, Hero.jobType)[5..]);
        Hero.activeTransportItemId = IdOf("COS_T_CAMEL1");
        _world.JobTrade.TryBuyTradeGood(good.id, 1, out _);
        if (!_world.JobTrade.TrySellAllCargo(atThiefDen: false, out _, out _, out _)) Hero.Gold = 0;
        (Hero.jobSuitId, Hero.activeTransportItemId) = (0, 0);
    }

    void HandIn(int quest)
    {
        Hero.quests = [new() { questId = quest, state = QuestState.Ready }];
        _world.CompleteQuest(quest);
    }

    void AddLoot()
    {
        var chance = new Random(1);
        HashSet<(int Level, int City)> levels = [];
        var hunted = Data.Cities.SelectMany(city => Data.GetCityMobSpawns(city.id).Select(pack => (Mob: Data.GetMob(pack.mobId)!, City: city.id)));
        var called = Data.Mobs.Select(mob => (Mob: mob, City: Towns.Jangan));   // by bosses
        foreach (var (mob, city) in hunted.Concat(called).DistinctBy(meeting => (meeting.Mob, meeting.City)))
        {
            if (levels.Add((mob.level, city)))
                foreach (double seal in new[] { 0, 0.0002, 0.001, 0.5 }) for (double which = 0; which < 1; which += 0.004)
            {
                int next = 0;
                double[] dice = [seal, which, 0.5];
                Rng.Source = () => dice[Math.Min(next++, 2)];
                Found(Data.RollMonsterDropEquipment(mob, city, Hero.race, 0));
            }
            Rng.Source = () => chance.NextDouble() * (chance.Next(2) == 0 ? 1 : 0.001);   // what falls seldom falls too
            var grade = KillGrade.Of(mob, QelMonsterGrade.Normal);
            for (int i = grade.IsUnique ? 500 : 50; i > 0; i--) foreach (var entry in new KillLoot(mob, grade, Hero, city).Items()) Found(entry);
        }
        Rng.Source = chance.NextDouble;
    }

    void Found(QelInvItemEntry? entry)
    {
        if (entry != null && Data.GetItem(entry.itemId) is { } item) Add(item.id, () => _world.PickupLootDrop(
            QelWorldLootDrop.SpawnItemDrop(_world.Node, _world.PlayerGo.Position, entry, item), byPet: false));
    }

    void AddMade()
    {
        foreach (var recipe in Data.CraftRecipes) Add(recipe.resultItemId, () =>
        {
            _world.TryLearnAlchemyRecipe(recipe, out _);
            _world.TryCraftRecipe(recipe, 1);
        });
        foreach (string element in new[] { "EARTH", "WATER", "FIRE", "WIND" })
            for (int degree = 1; degree <= QelWorldDatabase.ActiveMaxDegree; degree++)
        {
            int remains = IdOf($"ETC_ARCHEMY_MATERIAL_DEGREE_{degree:00}");
            Add(IdOf($"ETC_ARCHEMY_ELEMENT_{element}_{degree:00}"), () =>
            {
                Hero.inventory = [new() { itemId = remains, count = 50 }, new() { itemId = IdOf("ETC_ARCHEMY_RONDO_01"), count = Enough }];
                _world.Work(alchemist => alchemist.Separate(Hero.inventory[0], all: false));
            });
        }
        foreach (var tablet in Data.Items.Where(QelWorldManager.IsManufactureTablet))
            if (Data.GetTabletFormula(tablet.code) is { } formula) Add(formula.resultItemId, () =>
            {
                Hero.inventory = [new() { itemId = tablet.id, count = 1 }, .. Workbench.Elements(tablet.degree)];
                _world.Work(alchemist => alchemist.MakeStone(Hero.inventory[0]));
            });
    }

    /// <summary>Each gives its members a suit.</summary>
    void AddGuilds()
    {
        foreach (var suit in Data.Items.Where(item => item.slot == "job_suit" && item.race == Hero.race && !IsForCaptains(item))) Add(suit.id, () =>
        {
            Hero.jobType = 0;
            Hero.jobSuitId = 0;
            _world.JobTrade.TryJoinJob(QelJobTradeSystem.GetSuitJobType(suit), "", out _);
        });
    }
}
