/*
 * Checks trade with the shop, the warehouse, repairs and the mall: what is paid, what arrives and
 * what a refusal leaves untouched. The hero starts with 100,000 gold and an empty bag of 32
 * places, from which the expected sums follow. Items are sold and stored by their place in the
 * bag, so the order of such calls matters: taking one out shifts those behind it. Where a refusal
 * must change nothing, the written form of the whole character is compared.
 */
namespace Client.Tests;

public sealed class ShopTests : IDisposable
{
    const int InGold = 1, InGuildPoints = 8, InHonour = 32, InCoins = 256;

    readonly Pockets _pockets = new();

    QelWorldManager World => _pockets.World;
    QelSavedCharacter Hero => _pockets.Hero;

    public void Dispose() => _pockets.Dispose();

    /// <summary>
    /// Price and count count as at least 1, so 0 and 0 buy one potion for 1 gold. Coins are taken
    /// from gold: 5 × 10 leaves 99,950. The 50 honour points just suffice, while 49 guild points
    /// are one short. Swords take a place each, so 33 are refused as a whole instead of 32 being
    /// sold.
    /// </summary>
    [Theory]
    [InlineData("ETC_HP_POTION_01", 10, 7, InGold, 99_930, 7)]
    [InlineData("ETC_HP_POTION_01", 0, 0, InGold, 99_999, 1)]
    [InlineData("ETC_HP_POTION_01", 100_000, 2, InGold, 100_000, 0)]
    [InlineData("ETC_HP_POTION_01", 10, 5, InCoins, 99_950, 5)]
    [InlineData("ETC_HP_POTION_01", 10, 5, InHonour, 100_000, 5)]
    [InlineData("ETC_HP_POTION_01", 10, 5, InGuildPoints, 100_000, 0)]
    [InlineData("CH_SWORD_01_A", 10, 32, InGold, 99_680, 32)]
    [InlineData("CH_SWORD_01_A", 10, 33, InGold, 100_000, 0)]
    public void WhatIsPaidForIsInTheBag(string code, int price, int count, int device, long goldLeft, int bought)
    {
        (Hero.honorPoints, Hero.guildPoints) = (50, 49);
        // Taken after the points are set, so that it can be compared with the state after a
        // refusal.
        string before = _pockets.Written;
        Assert.Equal(bought > 0, World.BuyShopItem(Pockets.Item(code).id, price, count, device));
        Assert.Equal((goldLeft, bought), (Hero.gold, _pockets.Count(code)));
        if (bought == 0) Assert.Equal(before, _pockets.Written);
        else Assert.Equal(device == InHonour ? 0 : 50, Hero.honorPoints);
    }

    [Fact]
    public void TheLastFiveSalesCanBeUndone()
    {
        // Six swords that differ in optLevel, so the order of the history can be read from it. The
        // one at index 5 also gets options and a stone, to show that they come back.
        for (int i = 1; i <= 6; i++) _pockets.Put("CH_SWORD_01_A", optLevel: i);
        Hero.inventory[5].magicOpts.Add(new() { statKey = "str", value = 3 });
        (Hero.inventory[5].socketSlotCount, Hero.inventory[5].socketStones) = (2, [new() { slotIndex = 1, statKey = "hp", value = 50 }]);
        while (Hero.inventory.Count > 0) Assert.True(World.SellInventoryItem(0));
        // Sold from 1 to 6 and listed newest first; the sixth sale pushed out the first.
        Assert.Equal([6, 5, 4, 3, 2], World.ShopBuybackHistory.Select(sold => sold.Sold.optLevel));
        long gold = Hero.gold;
        Assert.True(World.BuybackShopItem(0));
        // The entry bought back has left the list, so this reads the price of the next sword,
        // which is the same.
        Assert.Equal(gold - World.ShopBuybackHistory[0].totalSellPrice, Hero.gold);
        var back = Assert.Single(Hero.inventory);
        Assert.Equal((6, 3, 2, 50), (back.optLevel, back.magicOpts[0].value, back.socketSlotCount, back.socketStones.Single().value));
        _pockets.Fill();
        Assert.False(World.BuybackShopItem(0));
        // Five less the one bought back: the refused attempt keeps its entry.
        Assert.Equal(4, World.ShopBuybackHistory.Count);
    }

    [Fact]
    public void WhatOneHeroSoldTheNextCannotBuyBack()
    {
        Assert.True(World.SellInventoryItem(_pockets.Put("CH_SWORD_01_A", optLevel: 7)));
        // The next hero enters the same world object, so the history has to go with the old one.
        World.CleanupWorld();
        World.BuildAvatar(new() { characterName = "Bình", Gold = 100_000 });
        Assert.False(World.BuybackShopItem(0));
    }

    [Fact]
    public void AFullBagTakesBackWhatJoinsAStack()
    {
        Assert.True(World.SellInventoryItem(_pockets.Put("ETC_HP_POTION_01", 5)));
        _pockets.Put("ETC_HP_POTION_01", 2);
        // No place is free, but the five returning potions join the two in the bag and need none.
        _pockets.Fill();
        Assert.True(World.BuybackShopItem(0));
        Assert.Equal(7, _pockets.Count("ETC_HP_POTION_01"));
    }

    [Fact]
    public void NobodyGrowsRichByUndoingAHugeSale()
    {
        int stack = _pockets.Put("ETC_ALL_POTION_05", 50_000_000);
        Assert.True(World.SellInventoryItem(stack));
        // The sale brings more than a 32-bit number can hold. Buying back has to cost the same
        // full sum, or selling and undoing would leave a profit; hence exactly 100,000 at the end.
        Assert.InRange(Hero.gold, int.MaxValue, long.MaxValue);
        Assert.True(World.BuybackShopItem(0));
        Assert.Equal(100_000, Hero.gold);
    }

    [Fact]
    public void TheWarehouseKeepsWhatItGets()
    {
        int stack = _pockets.Put("ETC_HP_POTION_01", 5), swords = _pockets.Put("CH_SWORD_01_A", 3, optLevel: 7);
        // The later place goes first, so that the index of the potions stays right. The swords
        // thereby become entry 0 of the warehouse, which the withdrawal takes.
        Assert.True(World.StoreItemToWarehouse(swords));
        Assert.True(World.StoreItemToWarehouse(stack));
        Assert.True(World.WithdrawItemFromWarehouse(0));
        Assert.Equal((3, 7), (Hero.inventory[0].count, Hero.inventory[0].optLevel));
        while (Hero.storageItems.Count < 150) Hero.storageItems.Add(new() { itemId = Pockets.Item("CH_SPEAR_01_A").id });
        // At 150 entries the swords find no place, while two potions still join the five stored:
        // 7.
        Assert.False(World.StoreItemToWarehouse(0));
        Assert.True(World.StoreItemToWarehouse(_pockets.Put("ETC_HP_POTION_01", 2)));
        Assert.Equal(7, Hero.storageItems[0].count);

        Assert.False(World.DepositGoldToWarehouse(0));
        Assert.False(World.DepositGoldToWarehouse(100_001));
        Assert.True(World.DepositGoldToWarehouse(100_000));
        Assert.False(World.WithdrawGoldFromWarehouse(100_001));
        Assert.True(World.WithdrawGoldFromWarehouse(1));
        // 100,000 went in and 1 came out.
        Assert.Equal((1, 99_999L), (Hero.gold, Hero.storageGold));
    }

    [Fact]
    public void ALoadedAnimalStays()
    {
        int camel = _pockets.Put("COS_T_CAMEL1");
        Hero.tradeCargo.Add(new() { itemId = 1, count = 1 });
        // False only if all three ways of parting with the animal refuse while it carries cargo;
        // emptying the cargo frees it again.
        Assert.False(World.StoreItemToWarehouse(camel) || World.SellInventoryItem(camel) || World.MayGiveAway(Hero, entry: null));
        Hero.tradeCargo.Clear();
        Assert.True(World.StoreItemToWarehouse(camel));
    }

    [Fact]
    public void OnlyAHammerRepairsForFree()
    {
        Hero.equipDurabilityPct = 10;
        _pockets.Put("ETC_ARCHEMY_MAGICSTONE_STR_01");   // not the hammer, whatever its code may hold
        Assert.True(World.RepairAllEquipment(silentToast: false, isRemoteAuto: true));
        // Repairing everything costs 25 here, and the single repair below 10.
        Assert.Equal((99_975, 100), (Hero.gold, Hero.equipDurabilityPct));
        Assert.False(World.RepairSingleEquipment("weapon", "Vũ khí"));   // nothing to repair, nothing to pay
        Hero.equipDurabilityPct = 99;
        Assert.True(World.RepairSingleEquipment("weapon", "Vũ khí"));
        Assert.Equal(99_965, Hero.gold);
        Hero.equipDurabilityPct = 99;
        // One gold less than the repair cost above.
        Hero.Gold = 24;
        Assert.False(World.RepairAllEquipment(silentToast: false, isRemoteAuto: false));
    }

    [Fact]
    public void APieceMendsAllGearAsOftenAsItCan()
    {
        Hero.weaponId = Pockets.Item("CH_SWORD_01_A").id;
        // Only the weapon carries the option, but durability is one percentage for all gear, so
        // mending raises that from 35 to 100.
        Hero.equippedMeta.Add(new() { slotKey = EquipSlot.Weapon, magicOpts = [new() { statKey = "repair", value = 1 }] });
        Hero.equipDurabilityPct = 35;
        Assert.True(World.MendItself());
        Assert.Equal(100, Hero.equipDurabilityPct);
        Assert.False(World.MendItself());
    }

    [Fact]
    public void WhatTheMallSoldArrivesEvenInAFullBag()
    {
        (Hero.orimBalance, var offer) = (50, new QelItemMallEntryDef { itemId = Pockets.Item("ETC_HP_POTION_01").id, orimPrice = 30, count = 5 });
        Assert.True(World.TryBuyItemMall(offer));
        // 50 - 30 leaves 20, too little for a second purchase.
        Assert.False(World.TryBuyItemMall(offer));
        Assert.Equal((20, 5), (Hero.orimBalance, _pockets.Count("ETC_HP_POTION_01")));
        Hero.orimBalance = 30;
        _pockets.Fill();
        // The bag holds potions of the other kind only, so these need a place of their own;
        // without one the purchase is refused and costs nothing.
        offer.itemId = Pockets.Item("ETC_MP_POTION_01").id;
        Assert.False(World.TryBuyItemMall(offer));
        Assert.Equal(30, Hero.orimBalance);
    }
}
