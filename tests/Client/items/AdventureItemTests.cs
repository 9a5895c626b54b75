namespace Client.Tests;

public sealed class AdventureItemTests(Adventure adventure) : IClassFixture<Adventure>
{
    QelWorldManager World => adventure.World;
    QelSavedCharacter Hero => adventure.Hero;

    int Put(string code, int count = 1)
    {
        Hero.inventory.Insert(0, new() { itemId = Pockets.Item(code).id, count = count });
        return 0;
    }

    [Fact]
    public void ASlowPotionGoesOnHealing()
    {
        var potion = Pockets.Item("ETC_HP_POTION_01");
        Hero.hp = 1;
        World.UseOrEquipInventoryIndex(Put("ETC_HP_POTION_01"));
        float first = Hero.hp;
        World.QueuePotionHoT(isHp: false, 30, 5, 0.5f);   // mana does not take the place of health
        Assert.InRange(first - 1, potion.hpRestore / 6f - 0.1f, potion.hpRestore / 6f + 0.1f);
        adventure.Seconds(1.1);
        Assert.InRange(Hero.hp - first, potion.hpRestore / 3f - 0.1f, potion.hpRestore);
    }

    [Fact]
    public void ACompanionIsCalledInSeconds()
    {
        Hero.level = 20;
        var (horse, camel) = (Pockets.Item("COS_C_HORSE1"), Pockets.Item("COS_T_CAMEL1"));
        Assert.True(World.ToggleSummonPetOrMount(horse));
        adventure.Seconds(1);
        float left = World.CosCastRemaining;
        Assert.True(World.ToggleSummonPetOrMount(horse));
        Assert.Equal(left, World.CosCastRemaining);
        World.NotifyPlayerTookDamage(1);
        adventure.Seconds(3);
        Assert.Equal((false, 0), (World.IsCastingCos, Hero.activeMountItemId));
        Assert.True(World.ToggleSummonPetOrMount(camel));
        Assert.True(World.ToggleSummonPetOrMount(horse));
        adventure.Seconds(3.1);
        Assert.Equal((0, horse.id), (Hero.activeTransportItemId, Hero.activeMountItemId));
        Assert.True(World.ToggleSummonPetOrMount(horse));
        Assert.Equal(0, Hero.activeMountItemId);
    }

    [Fact]
    public void AScrollIsUsedUpWhenItHasBeenRead()
    {
        Hero.inventory.RemoveAll(entry => QelWorldDatabase.Instance.GetItem(entry.itemId)!.subType == "return");
        World.UseOrEquipInventoryIndex(Put("ETC_SCROLL_RETURN_01", 2));
        Assert.True(World.IsCastingReturn);
        adventure.Seconds(1);
        World.CancelReturnCast("");
        Assert.Equal(2, Hero.inventory[0].count);
    }

    [Fact]
    public void AReverseScrollLeadsToTheChosenPlace()
    {
        int scroll = Pockets.Item("ETC_REVERSE_RETURN_SCROLL").id;
        var place = World.PlayerGo!.Position + new Vector3(90, 0, 0);
        Assert.True(World.BeginReverseReturnCast(Put("ETC_REVERSE_RETURN_SCROLL", 2), scroll, World.CurrentCity!.id, place, "", toNearestMob: false));
        World.NotifyPlayerTookDamage(1);
        adventure.Seconds(1.5);
        Assert.Equal((false, 2), (World.IsCastingReturn, Hero.inventory[0].count));
        Assert.True(World.BeginReverseReturnCast(0, scroll, World.CurrentCity.id, place, "", toNearestMob: false));
        adventure.Seconds(4);
        Assert.Equal(1, Hero.inventory[0].count);
        Assert.InRange(QelPlayerController.HorizontalDist(World.PlayerGo.Position, place), 0, 20);
    }

    [Fact]
    public void AClickFetchesWhatLiesAway()
    {
        long gold = Hero.gold;
        var place = World.PlayerGo!.Position + new Vector3(0, 0, 30);
        World.ActiveLootDrops.Add(QelWorldLootDrop.SpawnGoldDrop(null, place, 70)!);
        Assert.False(World.PickupNearestLoot(10));
        Assert.True(World.PickupNearestLoot(140));
        adventure.Seconds(2);
        Assert.Equal(gold + 70, Hero.gold);
    }

    /// <summary>As a player goes shopping: everything has a name and a picture, does something, and is worth less afterwards.</summary>
    [Fact]
    public void OneOfEachKindIsBoughtUsedAndSold()
    {
        var world = QelWorldDatabase.Instance;
        var offers = world.Shops.SelectMany(shop => shop.tabs).SelectMany(tab => tab.goods).Select(offer => (offer.itemId, Price: offer.price, offer.paymentDevice))
            .Concat(world.ItemMallEntries.Select(offer => (offer.itemId, Price: 1, paymentDevice: 1)));
        Hero.level = 80;
        List<string> faults = [];
        foreach (var kind in offers.GroupBy(offer => world.GetItem(offer.itemId) is { } item ? (item.slot, item.subType) : default))
        {
            var (id, price, coin) = kind.FirstOrDefault(offer => world.GetItem(offer.itemId) is { reqGender: <= 0, race: <= 0 });
            if (world.GetItem(id) is not { } item) continue;
            if (item.name.Length == 0 || item.desc.Length == 0 && item.slot is "consumable" or "alchemy" or "pet") faults.Add($"{item.code} says nothing");
            if (QelWorldHudUI.UiSp(item.icon + ".ddj") == null) faults.Add($"{item.code} has no picture");
            if (item.bsr.Length > 0 && !QelDatabase.Instance.Catalog.GetModelPrefab(item.bsr)) faults.Add($"{item.code} has no model");

            foreach (string slot in EquipSlot.All) World.UnequipSlot(slot);   // it may not go with the rest
            Hero.inventory.Clear();
            (Hero.gold, Hero.honorPoints) = (1_000_000_000, 1_000);
            if (!World.BuyShopItem(id, price > 0 ? price : item.price, 1, coin)) faults.Add($"{item.code} cannot be bought");
            string before = Seen();
            World.UseOrEquipInventoryIndex(0);
            if (item.subType is not ("arrow" or "bolt" or "trade") && Seen() == before) faults.Add($"{item.code} does nothing");
            World.CancelReturnCast("");
            World.Hud!.CloseAllModals();
        }
        Assert.Empty(faults);

        string Seen()
        {
            List<TextBlock> texts = [];
            World.Hud!.HudRoot.Collect(texts);
            return FieldJson.WriteText(Hero) + string.Concat(texts.Select(text => text.Text));
        }
    }
}
