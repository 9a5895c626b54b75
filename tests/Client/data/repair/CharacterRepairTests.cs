namespace Client.Tests;

public class CharacterRepairTests
{
    static string Written(QelSavedCharacter character) => FieldJson.WriteText(character);

    static void Repair(QelSavedCharacter character) => QelWorldDatabase.Instance.EnsureCharacterWorldInitialized(character);

    static int IdOf(string code) => QelWorldDatabase.Instance.GetItemByCode(code)!.id;

    [Theory]
    [InlineData(0, 1, 7)]
    [InlineData(1, 20, 6)]
    public void ANewCharacterGetsAllItNeeds(int race, int city, int masteries)
    {
        using var world = CatalogWorld.Real();
        var character = new QelSavedCharacter { race = race, maxHp = 0, strPoints = 0, exp = -5, maxExp = 7 };
        Repair(character);
        Assert.Equal(QelWorldDatabase.Instance.GetExpForLevel(1), character.maxExp);
        Assert.Equal((city, 20, 200f, 0, 1204),
            (character.cityId, character.strPoints, character.hp, character.exp, character.quickSlotsLayoutVersion));
        Assert.Equal(masteries, character.masteries.Count);
        Assert.Equal([20, 20, 5], character.inventory.Select(entry => entry.count));
        Assert.Equal([(8, "item"), (9, "item"), (10, "item")], character.quickSlots.Select(slot => (slot.slot, slot.kind)));
        Assert.Equal([3, 3, 3], new[] { character.chestItemId, character.legsItemId, character.feetItemId }
            .Select(id => QelWorldDatabase.Instance.GetItem(id)!.armorStyle));

        character.inventory.Clear();   // sold, as are his clothes
        character.chestItemId = character.legsItemId = character.feetItemId = 0;
        Repair(character);
        Assert.Equal((0, 0), (character.inventory.Count, character.chestItemId));
    }

    [Fact]
    public void EveryWeaponThatIsOfferedCanBeKeptInAnyArmor()
    {
        using var world = CatalogWorld.Real();
        foreach (int race in new[] { 0, 1 })
            foreach (var weapon in QelDatabase.Instance.GetCreateWeapons(race))
                for (int armor = 0; armor <= 3; armor++)
                    for (int gender = 0; gender <= 1; gender++)
                    {
                        var character = new QelSavedCharacter { race = race, gender = gender, armorIndex = armor, weaponId = weapon.id };
                        if (QelWorldManager.IsOneHandWeaponType(weapon.TypeId4)) character.shieldId = QelDatabase.Instance.GetStarterShield(race)!.id;
                        int shield = character.shieldId;
                        Repair(character);
                        Assert.Equal((weapon.id, shield, 3), (character.weaponId, character.shieldId, character.inventory.Count));
                        int[] clothes = [character.chestItemId, character.legsItemId, character.feetItemId];
                        Assert.All(clothes, id => Assert.NotEqual(0, id));
                        int lightest = CreateRules.ArmorsFor(race == 1, weapon.TypeId4).Max();
                        if (armor == 0) Assert.All(clothes, id => Assert.Equal(lightest, QelWorldDatabase.Instance.GetItem(id)!.armorStyle));
                        string once = Written(character);
                        Repair(character);
                        Assert.Equal(once, Written(character));
                    }
    }

    /// <summary>Has something of everything that the repair judges by the catalogs.</summary>
    static QelSavedCharacter Veteran(int bagEntries) => new()
    {
        race = 1, level = 60, cityId = 20, extraInvSlots = 10, weaponId = 77, chestItemId = 78,
        masteries = [new() { masteryId = 513, level = 60 }], learnedSkillIds = [5, 6], quests = [new() { questId = 9, state = 3 }],
        quickSlots = [new() { kind = "skill", refId = 5 }, new() { slot = 1, kind = "item", refId = 80 }],
        inventory = [.. Enumerable.Range(0, bagEntries).Select(i => new QelInvItemEntry { itemId = 80 + i, optLevel = i })],
    };

    [Fact]
    public void WithoutCatalogsNobodyLosesAnything()
    {
        using var world = new CatalogWorld(("world_mobs", "not json"), ("quests_catalog", """{"quests":[{"id":1}]}"""));
        var character = Veteran(bagEntries: 42);
        string before = Written(character);
        Repair(character);
        Assert.Equal(before, Written(character));
    }

    [Fact]
    public void WhatIsNotPartOfTheGameGoes()
    {
        using var world = CatalogWorld.Real();
        var character = Veteran(bagEntries: 3);
        character.cityId = 45;
        character.level = 95;
        character.exp = 7;
        int potion = IdOf("ITEM_ETC_HP_POTION_01");
        character.inventory.Add(new() { itemId = potion, count = 3 });
        character.quickSlots.Add(new() { slot = 2, kind = "item", refId = potion });
        Repair(character);
        Assert.Equal((20, 80, 0L), (character.cityId, character.level, character.exp));
        Assert.Equal(QelWorldDatabase.Instance.GetExpForLevel(80), character.maxExp);
        Assert.Equal((0, 0, 0), (character.weaponId, character.chestItemId, character.extraInvSlots));
        Assert.Equal(potion, Assert.Single(character.inventory).itemId);
        Assert.Equal(potion, Assert.Single(character.quickSlots).refId);
        Assert.Empty(character.learnedSkillIds);
        Assert.Empty(character.quests);
        string once = Written(character);
        Repair(character);
        Assert.Equal(once, Written(character));
    }

    [Theory]
    [InlineData("ITEM_CH_SWORD_11_A_RARE", "ITEM_CH_SWORD_08_A_RARE")]
    [InlineData("ITEM_EU_SWORD_12", "ITEM_EU_SWORD_08")]
    [InlineData("ITEM_09_X_15_Y", "ITEM_09_X_08_Y")]
    [InlineData("ITEM_CH_SWORD_08_A", "ITEM_CH_SWORD_08_A")]
    public void GearOfHigherDegreesHasACounterpart(string code, string capped) =>
        Assert.Equal(capped, QelWorldDatabase.DowngradeCodeToActiveMaxDegree(code));

    [Fact]
    public void WornGearOfHigherDegreesIsSwappedForIt()
    {
        using var world = new CatalogWorld(("items_shops_catalog", """
            {"items":[{"id":1,"code":"ITEM_CH_BOW_11_A_RARE","degree":11,"sealTier":1},{"id":2,"code":"ITEM_CH_BOW_08_A","degree":8},
            {"id":3,"code":"ITEM_CH_RING_09_A","degree":9}]}
            """));
        var character = new QelSavedCharacter { weaponId = 1, ring1ItemId = 3, headItemId = 2 };
        Repair(character);
        Assert.Equal((2, 0, 2), (character.weaponId, character.ring1ItemId, character.headItemId));
    }

    [Fact]
    public void ABagThatIsTooFullLosesNothing()
    {
        using var world = new CatalogWorld(("items_shops_catalog", """{"items":[{"id":1},{"id":2,"maxStack":50}]}"""));
        var character = new QelSavedCharacter
        {
            inventory = [new() { itemId = 2, count = 5 }, .. Gear(1, 39), new() { itemId = 2, count = 0 }],
            storageItems = [.. Gear(100, 145)],
        };
        static IEnumerable<QelInvItemEntry> Gear(int from, int count) =>
            Enumerable.Range(from, count).Select(mark => new QelInvItemEntry { itemId = 1, optLevel = mark });

        Repair(character);
        Assert.Equal((35, 150), (character.inventory.Count, character.storageItems.Count));   // 32 fit, the storage took five
        Assert.Equal(6, character.inventory[0].count);
        Assert.Equal(Enumerable.Range(1, 39).Concat(Enumerable.Range(100, 145)),
            character.inventory.Skip(1).Concat(character.storageItems).Select(entry => entry.optLevel).Order());
        string once = Written(character);
        Repair(character);
        Assert.Equal(once, Written(character));
    }

    [Fact]
    public void CompletedQuestsWidenTheBag()
    {
        using var world = new CatalogWorld(("world_mobs", """{"mobs":[{"id":1}]}"""),
            ("quests_catalog", """{"quests":[{"id":1,"invSlotExpansion":10},{"id":2,"invSlotExpansion":5},{"id":3,"invSlotExpansion":10}]}"""));
        var character = new QelSavedCharacter { quests = [new() { questId = 1, state = 3 }, new() { questId = 2, state = 2 }] };
        Repair(character);
        Assert.Equal(10, character.extraInvSlots);
        foreach (var quest in character.quests) quest.state = 3;
        character.quests.Add(new() { questId = 3, state = 3 });
        QelWorldDatabase.Instance.SyncExpandedInventorySlots(character);
        Assert.Equal(22, character.extraInvSlots);
    }

    [Fact]
    public void EuropeansKeepWhatTheyCannotWearTogether()
    {
        using var world = new CatalogWorld(("items_shops_catalog", """
            {"items":[{"id":11,"typeId3":11},{"id":10,"typeId3":10},{"id":9,"typeId3":9},{"id":3,"typeId4":10},{"id":4},
            {"id":5,"code":"ITEM_EU_SWORD_08_A_RARE","typeId4":7}]}
            """));
        QelSavedCharacter Knight() => new()
        {
            race = 1, level = 5, chestItemId = 11, handsItemId = 9, feetItemId = 10, weaponId = 3, shieldId = 4,
            equippedMeta = [new() { slotKey = "WEAPON", optLevel = 7, magicOpts = [new() { statKey = "str" }] }],
            inventory = [new() { itemId = 4 }],
        };
        var knight = Knight();
        Repair(knight);
        Assert.Equal((11, 0, 10, 5, 4), (knight.chestItemId, knight.handsItemId, knight.feetItemId, knight.weaponId, knight.shieldId));
        Assert.Equal([(4, 0, 50), (9, 0, 60), (3, 7, 50)], knight.inventory.Select(entry => (entry.itemId, entry.optLevel, entry.whitePct)));
        Assert.Single(knight.inventory[2].magicOpts);
        Assert.Empty(knight.equippedMeta);

        var full = Knight();
        full.inventory = [.. Enumerable.Range(0, 32).Select(_ => new QelInvItemEntry { itemId = 4 })];
        full.storageItems = [.. Enumerable.Range(0, 150).Select(_ => new QelInvItemEntry { itemId = 4 })];
        Repair(full);
        Assert.Equal((9, 3), (full.handsItemId, full.weaponId));   // no room: it stays on
    }
}
