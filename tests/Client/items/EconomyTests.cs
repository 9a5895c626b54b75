using GameData;

namespace Client.Tests;

/// <summary>Looks for ways to grow rich between the counters, without a single hunt.</summary>
public sealed class EconomyTests : IDisposable
{
    readonly Pockets _pockets = new();
    readonly Worth _worth = new(item => QelWorldManager.SellPriceOf(QelWorldDatabase.Instance.GetItem(item.id)!));

    public void Dispose() => _pockets.Dispose();

    /// <summary>
    /// Everything that somebody sells for gold: shops, also those that send it, other players' stalls, and what a recipe makes of gold alone.
    /// </summary>
    static IEnumerable<(QelGameItemDef Item, int Plus, double Price, string Seller)> Offers()
    {
        var world = QelWorldDatabase.Instance;
        foreach (var shop in world.Shops) foreach (var tab in shop.tabs) foreach (var offer in tab.goods)
            if (offer.paymentDevice <= 1 && world.GetItem(offer.itemId) is { } item)
                yield return (item, 0, offer.price > 0 ? offer.price : item.price, shop.shopGroup);
        foreach (var item in Enumerable.Range(0, RemoteGoods.Categories.Length).SelectMany(RemoteGoods.Of)) yield return (item, 0, item.price, "bot");
        foreach (var offer in MarketStock.Make())
            yield return (world.GetItem(offer.itemId)!, offer.optLevel, offer.goldPrice / (double)offer.count, "stall of " + offer.seller);
        foreach (var recipe in world.CraftRecipes)
            yield return (world.GetItem(recipe.resultItemId)!, 0, recipe.goldCost / (double)recipe.resultCount, "workbench");
    }

    [Fact]
    public void NothingBoughtBringsMoreThanItCost()
    {
        var chains = new List<string>();
        foreach (var (item, plus, price, seller) in Offers().DistinctBy(offer => (offer.Item.id, offer.Plus, offer.Price)))
        {
            if (_worth.Of(item.id) > price) chains.Add($"{item.code} costs {price:0} at the {seller} and brings {_worth.Of(item.id):0}");
            if (item is { degree: > 0, slot: not ("consumable" or "alchemy") } && TakenApart(item, plus) is var parts && parts > price)
                chains.Add($"{item.code} +{plus} costs {price:0} at the {seller}, its parts bring {parts:0}");
        }
        Assert.True(chains.Count == 0, string.Join('\n', chains));
    }

    /// <summary>A thousand skill points make as many of a guild; a gift of 100,000 gold brings five of honour.</summary>
    [Theory]
    [InlineData(8, 30)]
    [InlineData(32, 20_000)]
    public void WhatIsSoldForPointsIsNotBoughtToBeSold(int device, int mostGoldForPoint)
    {
        var offers = QelWorldDatabase.Instance.Shops.SelectMany(shop => shop.tabs).SelectMany(tab => tab.goods)
            .Where(offer => offer.paymentDevice == device).ToArray();
        Assert.NotEmpty(offers);
        Assert.All(offers, offer => Assert.InRange(_worth.Of(offer.itemId) / offer.price, 0, mostGoldForPoint));
    }

    /// <summary>Two clicks in the journal finish each: a hero who took none on his way finds them all at once.</summary>
    [Theory]
    [InlineData(QelRace.China, 20)]
    [InlineData(QelRace.China, 62)]
    [InlineData(QelRace.China, 80)]
    [InlineData(QelRace.Europe, 62)]
    public void AllTalksTogetherBringLessThanTenMinutesHunting(QelRace race, int level)
    {
        var hero = _pockets.Hero;
        (hero.race, hero.level) = ((int)race, level);
        double gold = 0;
        while (Array.Find(QelWorldDatabase.Instance.Quests, quest => quest.questType == "talk" && QelWorldManager.CanAccept(quest, hero)) is { } talk)
        {
            hero.quests.Add(new() { questId = talk.id, state = QuestState.Done });
            gold += talk.goldReward + talk.itemRewards.Sum(thing => thing.count * _worth.Of(thing.itemId));
        }
        Assert.InRange(gold, 1, GameData.Curve.GoldAnHour(level) / 6);
    }

    [Theory]
    [InlineData("MALL_HP_SUPERSET_01", 0)]
    [InlineData("MALL_MP_SUPERSET_01", 0)]
    [InlineData("MALL_GACHA_CARD", 0)]   // an elixir
    [InlineData("MALL_GACHA_CARD", 0.9)]   // potions
    public void NothingIsWorthMoreOpened(string code, double chance)
    {
        Pockets.Dice(chance);
        _pockets.World.UseOrEquipInventoryIndex(_pockets.Put(code));
        Assert.Equal(0, _pockets.Count(code));
        Assert.InRange(_pockets.Hero.inventory.Sum(entry => entry.count * _worth.Of(entry.itemId)), 1, Pockets.Item(code).price);
    }

    /// <summary>What the elements and the stone or tablet of a piece bring on average, without what taking it apart costs.</summary>
    double TakenApart(QelGameItemDef item, int plus)
    {
        const string Rondo = "ETC_ARCHEMY_RONDO_02";
        _pockets.Hero.inventory.Clear();
        var piece = new QelInvItemEntry { itemId = item.id, optLevel = plus };
        int rondos = Alchemist.RondosToDismantle(item, piece);
        _pockets.Put(Rondo, rondos);
        _pockets.Hero.inventory.Add(piece);
        Pockets.Dice(0.5, 0.5, 0.5, 0.5, 0.99999);   // as many elements as usual; the stone is counted by its chance
        var outcome = _pockets.World.Work(alchemist => alchemist.Dismantle(piece));
        Assert.True(outcome.IsDone, outcome.Message);
        double elements = _pockets.Hero.inventory.Where(part => QelWorldDatabase.Instance.GetItem(part.itemId)!.code.Contains("_ELEMENT_"))
            .Sum(part => part.count * _worth.Of(part.itemId));
        double part = Enumerable.Range(0, 12).Average(kind => _worth.Of(Pockets.Item($"ETC_ARCHEMY_{(kind < 8 ? "MAGIC" : "ATTR")}"
            + $"{(kind % 2 == 0 ? "TABLET" : "STONE")}_{new[] { "STR", "INT", "HP", "LUCK", "PA", "MA" }[kind / 2]}_{item.degree:00}").id));
        return elements + part * Alchemist.PartChance(item, piece) - rondos * Pockets.Item(Rondo).price;
    }
}
