namespace Client.Tests;

/// <summary>As a player goes shopping: one of each kind is bought, used, and sold again.</summary>
public sealed class ShopStory(Adventure adventure) : Story, IClassFixture<Adventure>
{
    protected override Adventure Adventure => adventure;

    [Fact]
    public void OneOfEachKindIsBoughtUsedAndSold()
    {
        var data = QelWorldDatabase.Instance;
        Hero.level = 80;
        var offers = data.Shops.SelectMany(shop => shop.tabs).SelectMany(tab => tab.goods)
            .Select(offer => (offer.itemId, offer.price, Coin: offer.paymentDevice))
            .Concat(data.ItemMallEntries.Select(offer => (offer.itemId, price: 1, Coin: 1)));
        foreach (var kind in offers.GroupBy(offer => data.GetItem(offer.itemId) is { } item ? (item.slot, item.subType) : default))
        {
            var (id, price, coin) = kind.FirstOrDefault(offer => data.GetItem(offer.itemId) is { reqGender: <= 0, race: <= 0 });
            if (data.GetItem(id) is { } item) Try(item, price > 0 ? price : item.price, coin);
        }
        End();
    }

    void Try(QelGameItemDef item, int price, int coin)
    {
        string name = item.code;
        Ask(item.name.Length > 0 && (item.desc.Length > 0 || item.slot is not ("consumable" or "alchemy" or "pet")), name + " says nothing");
        Ask(QelWorldHudUI.UiSp(item.icon + ".ddj") != null, name + " has no picture");
        Ask(item.bsr.Length == 0 || QelDatabase.Instance.Catalog.GetModelPrefab(item.bsr), name + " has no model");

        foreach (string slot in EquipSlot.All) World.UnequipSlot(slot);   // it may not go with the rest
        Hero.inventory.Clear();
        Hero.gold = 1_000_000_000;
        Hero.honorPoints = Hero.guildPoints = 1_000;
        Ask(World.BuyShopItem(item.id, price, 1, coin), name + " cannot be bought");
        string before = Seen();
        World.UseOrEquipInventoryIndex(0);
        Ask(item.subType is "arrow" or "bolt" or "trade" || Seen() != before, name + " does nothing");
        World.CancelReturnCast("");
        Hud.CloseAllModals();

        Hero.inventory = [new() { itemId = item.id, count = 1 }];
        long gold = Hero.gold;
        Ask(World.SellInventoryItem(0) && Hero.gold - gold <= Math.Max(item.price, 5), name + " is sold for more than it cost");
        Ask(Hero.gold > gold || QelJobTradeSystem.IsWelcomeGift(item), name + " is worth nothing");
    }

    string Seen()
    {
        List<TextBlock> texts = [];
        Hud.HudRoot.Collect(texts);
        return FieldJson.WriteText(Hero) + string.Concat(texts.Select(text => text.Text));
    }
}
