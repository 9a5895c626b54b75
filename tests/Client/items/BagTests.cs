/*
 * Tests where goods end up when space is short: in the hero's bag, with the pet or on a transport
 * animal. The tests fill the bag through Pockets, leave a chosen number of places free, and then
 * add, move or pick up entries through the world. What fits on an existing stack still goes in
 * when no place is free, and what does not fit must stay where it was.
 */
namespace Client.Tests;

public sealed class BagTests : IDisposable
{
    readonly Pockets _pockets = new();

    public void Dispose() => _pockets.Dispose();

    /// <summary>
    /// The bag starts at 32 places. In the second row 30 from quests count only as 22 and a
    /// negative number from the mall as nothing, so 32 + 22 = 54. The third row would come to 104
    /// and is held at 96.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 32)]
    [InlineData(30, -5, 54)]
    [InlineData(22, 50, 96)]
    public void TheBagGrowsWithinItsBounds(int fromQuests, int fromMall, int places) =>
        Assert.Equal(places, QelWorldManager.GetEffectiveMaxInventorySlots(new() { extraInvSlots = fromQuests, mallInvSlots = fromMall }));

    [Fact]
    public void AFullBagTakesOnlyWhatStacks()
    {
        _pockets.Put("ETC_HP_POTION_01", 3);
        _pockets.Fill();
        // A count of 0 is taken as one, so the stack grows from 3 to 4 although no place is free.
        Assert.True(_pockets.World.AddInventoryItemEntry(new() { itemId = Pockets.Item("ETC_HP_POTION_01").id, count = 0 }));
        Assert.False(_pockets.World.AddInventoryItemEntry(new() { itemId = Pockets.Item("ETC_MP_POTION_01").id }));
        Assert.Equal((4, 32), (_pockets.Count("ETC_HP_POTION_01"), _pockets.Hero.inventory.Count));
        Assert.Contains("Hành trang đã đầy (32/32)!", _pockets.Told);
    }

    [Fact]
    public void WhatThePetCarriesMovesAsFarAsItFits()
    {
        _pockets.Put("ETC_HP_POTION_01");
        _pockets.Fill(free: 1);
        foreach (string code in new[] { "CH_SWORD_01_A", "ETC_HP_POTION_01", "CH_SPEAR_01_A" })
            Assert.True(_pockets.World.AddPetInventoryItemEntry(new() { itemId = Pockets.Item(code).id }));
        // The potion joins its stack and the spear takes the one free place. The sword, though
        // first with the pet, stays behind, and the single move below is refused for it too.
        Assert.Equal(2, _pockets.World.MoveAllPetBagToPlayer());
        Assert.Equal((2, 1), (_pockets.Count("ETC_HP_POTION_01"), _pockets.Count("CH_SPEAR_01_A")));
        Assert.Single(_pockets.Hero.petInventory);
        Assert.False(_pockets.World.MovePetBagItemToPlayer(0));
        Assert.Single(_pockets.Hero.petInventory);
    }

    [Fact]
    public void LootIsTakenByHandAndByThePet()
    {
        var (world, hero) = (_pockets.World, _pockets.Hero);
        // Puts the drop among the active ones before it is picked up, so the test can see that
        // taking it also clears the list.
        QelWorldLootDrop Lay(QelWorldLootDrop? drop)
        {
            world.ActiveLootDrops.Add(drop!);
            return drop!;
        }

        var (sword, potion) = (Pockets.Item("CH_SWORD_01_A"), Pockets.Item("ETC_HP_POTION_01"));
        Assert.True(world.PickupLootDrop(Lay(QelWorldLootDrop.SpawnGoldDrop(null, default, 250)), byPet: false));
        Assert.Equal(100_250, hero.gold);
        _pockets.Fill();
        var left = Lay(QelWorldLootDrop.SpawnItemDrop(null, default, new() { itemId = sword.id, optLevel = 3 }, sword));
        Assert.False(world.PickupLootDrop(left, byPet: false));
        Assert.False(left.IsPickedUp);
        Assert.True(world.PickupLootDrop(left, byPet: true));
        Assert.Equal(3, Assert.Single(hero.petInventory).optLevel);
        Assert.False(world.PickupLootDrop(left, byPet: true));
        Assert.Empty(world.ActiveLootDrops);

        while (hero.petInventory.Count < QelWorldManager.MaxPetInventorySlots) hero.petInventory.Add(new() { itemId = sword.id });
        // With the pet full as well, what it picks up goes onto the hero's own stack: 1 + 2 = 3.
        hero.inventory[0] = new() { itemId = potion.id };
        Assert.True(world.PickupLootDrop(Lay(QelWorldLootDrop.SpawnItemDrop(null, default, new() { itemId = potion.id, count = 2 }, potion)),
            byPet: true));
        Assert.Equal(3, hero.inventory[0].count);
    }

    [Fact]
    public void ATransportAnimalTakesWhatItCanCarry()
    {
        var (world, hero) = (_pockets.World, _pockets.Hero);
        var goods = Pockets.Item("ETC_TRADE_CH_01");
        var drop = world.SpawnTradeCargoDropOnGround(default, goods, 80, 0, 0, isStolen: false);
        // Refused twice, first without a job suit and then with the suit but no animal to carry
        // the goods.
        Assert.False(world.PickupLootDrop(drop, byPet: false));
        hero.jobSuitId = Pockets.Item("CH_M_TRADE_THIEF_04").id;
        Assert.False(world.PickupLootDrop(drop, byPet: false));
        hero.activeTransportItemId = Pockets.Item("COS_T_HORSE1").id;
        int room = QelJobTradeSystem.GetTransportCargoCapacity(hero);
        // Leaves room for 30 of the 80. The pickup counts as done, yet the drop stays on the
        // ground with the other 50. The part taken becomes an entry of its own, marked stolen
        // although the drop was not.
        hero.tradeCargo.Add(new() { itemId = goods.id, count = room - 30 });
        Assert.True(world.PickupLootDrop(drop, byPet: false));
        Assert.Equal((30, true, goods.price), (hero.tradeCargo[1].count, hero.tradeCargo[1].isStolen, hero.tradeCargo[1].unitBuyPrice));
        Assert.Equal((false, 50), (drop!.IsPickedUp, drop.ItemEntry!.count));
    }

    [Fact]
    public void AFullBagIsToldOnceUntilItHasHadRoom()
    {
        _pockets.Fill();
        Assert.True(IsTold());
        Assert.False(IsTold());
        // With a place free nothing is told, and once the bag is full again the warning may come
        // anew.
        _pockets.Hero.inventory.RemoveAt(0);
        Assert.False(IsTold());
        _pockets.Fill();
        Assert.True(IsTold());

        bool IsTold()
        {
            Host.Current!.Seconds(5, 0.1);   // else it would be the same line
            int before = Lines();
            _pockets.World.TellFullBag(isAnythingLeft: true);
            return Lines() > before;
        }

        // Split yields one part more than there are matches, which does no harm because only the
        // growth between two counts is used.
        int Lines() => _pockets.Told.Split("nằm lại trên mặt đất").Length;
    }
}
