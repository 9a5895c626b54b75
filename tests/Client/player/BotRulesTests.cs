/*
 * Checks the rules of automatic play: which drops are looted, which bag entry serves as potion,
 * pill or scroll, when the hero gives up the hunt, and what a job suit does to the combat modes.
 * The loot test works on plain objects. The other tests first build a PlayerBench from JSON text,
 * because bag entries hold nothing but an item id, which has to be looked up. What Supplies.Find
 * returns is an index into the bag, not an item id, and -1 when nothing serves.
 */
namespace Client.Tests;

public class BotRulesTests
{
    [Theory]
    [InlineData("weapon", "", 0, 3, false, "autoLootWeapon")]
    [InlineData("ring", "", 0, 3, false, "autoLootAccessory")]
    [InlineData("chest", "", 0, 3, false, "autoLootNormalEquip")]
    [InlineData("chest", "", 0, 3, true, "autoLootBlueEquip")]
    [InlineData("chest", "", 2, 3, true, "autoLootSealEquip")]
    [InlineData("consumable", "pet_food", 0, 0, false, "autoLootMisc")]
    [InlineData("consumable", "return", 0, 0, false, "autoLootPillScroll")]
    [InlineData("consumable", "hp", 0, 0, false, "autoLootPotion")]
    [InlineData("alchemy", "", 0, 0, false, "autoLootAlchemy")]
    [InlineData("quest", "", 0, 0, false, "autoLootMisc")]
    public void EachDropHasItsSwitch(string slot, string subType, int seal, int degree, bool isBlue, string setting)
    {
        // The minimum equals the degree of the gear rows, so they just pass at first. The rows of
        // degree 0 pass as well, which shows that the minimum does not count for what is not gear.
        var player = new QelSavedCharacter { autoLootMinDegree = 3 };
        var item = new QelGameItemDef { slot = slot, subType = subType, sealTier = seal, degree = degree };
        Assert.True(LootFilter.Wants(player, item, isBlue));
        // The switch is reached by its name, so a setting in the rows must be a public field of
        // QelSavedCharacter. After a renaming GetField gives null and the row fails here.
        typeof(QelSavedCharacter).GetField(setting)!.SetValue(player, false);
        Assert.False(LootFilter.Wants(player, item, isBlue));
        if (degree == 0) return;
        typeof(QelSavedCharacter).GetField(setting)!.SetValue(player, true);
        // One degree below the minimum, plain and blue gear is refused, while the row with seal 2
        // is still wanted. That is why the expected value is seal > 0.
        item.degree = 2;
        Assert.Equal(seal > 0, LootFilter.Wants(player, item, isBlue));
    }

    const string Potions = """
        {"id":1,"code":"SMALL","slot":"consumable","hpRestore":100},{"id":2,"code":"GREAT","slot":"consumable","hpRestorePct":20},
        {"id":3,"code":"MANA","slot":"consumable","mpRestore":100},{"id":4,"code":"X_COS_HP","slot":"consumable","hpRestore":9999},
        {"id":5,"code":"BOTH","slot":"consumable","hpRestore":50,"mpRestore":50},
        {"id":6,"code":"COS_P_CURE_ALL","slot":"consumable","subType":"pet_cure"},{"id":7,"code":"ETC_CURE_ALL","slot":"consumable","subType":"pill"},
        {"id":8,"code":"REVERSE_RETURN","slot":"consumable","subType":"reverse_return"},
        {"id":9,"code":"RETURN_THIEFDEN","slot":"consumable","subType":"return"},
        {"id":10,"code":"RETURN_01","slot":"consumable","subType":"return"}
        """;

    [Fact]
    public void TheBestPotionThatIsReadyIsDrunk()
    {
        using var player = new PlayerBench(Potions);
        List<QelInvItemEntry> bag = [new() { itemId = 5 }, new() { itemId = 1 }, new() { itemId = 4 }, new() { itemId = 2 }, new() { itemId = 2 },
            new() { itemId = 3 }];
        // Health gives index 3, the first of two entries of item 2, ahead of the flat 100 of item
        // 1; the 9999 of item 4 is passed over. A chosen id of 1 overrides that ranking. For mana,
        // the 100 of item 3 at index 5 beats the 50 of item 5 at index 0.
        Assert.Equal((3, 1, 0, 5), (Find(Supplies.Health), Find(Supplies.Health, 1), Find(Supplies.Vigor), Find(Supplies.Mana)));
        Assert.Equal(1, Supplies.Find(bag, Supplies.Health, 0, item => item.id != 2));
        Assert.Equal(-1, Supplies.Find(bag, Supplies.Health, 2, item => item.id != 2));   // waits for the one that was chosen

        int Find(Supplies.Kind kind, int chosen = 0) => Supplies.Find(bag, kind, chosen, _ => true);
    }

    [Fact]
    public void MedicineForPetsAndScrollsForOtherWaysStayInTheBag()
    {
        using var player = new PlayerBench(Potions);
        // Ids 6 to 10 in order, so an index is the id less 6.
        List<QelInvItemEntry> bag = [.. Enumerable.Range(6, 5).Select(id => new QelInvItemEntry { itemId = id })];
        Assert.Equal(1, Supplies.Find(bag, Supplies.Pill, 0, _ => true));
        // Item 10 is preferred although item 9 stands before it in the bag. Item 9 serves once 10
        // is gone, and the reverse scroll at index 2 is passed over both times.
        Assert.Equal(4, Supplies.Find(bag, Supplies.ReturnScroll, 0, _ => true));
        bag.RemoveAt(4);
        Assert.Equal(3, Supplies.Find(bag, Supplies.ReturnScroll, 0, _ => true));
    }

    [Theory]
    [InlineData(0, true, false, 9, 20, "Thuốc HP/MP dưới 10 bình")]
    [InlineData(0, true, true, 9, 20, null)]
    [InlineData(1, false, false, 1, 20, null)]
    [InlineData(3, false, false, 0, 20, "Đã hết thuốc HP/MP")]
    [InlineData(2, false, false, 0, 32, "Hành trang đã đầy (32/32)")]
    public void TheBotKnowsWhenToGoHome(int mode, bool whenLow, bool buys, int potions, int entries, string? reason)
    {
        using var player = new PlayerBench(Potions);
        var hero = new QelSavedCharacter { autoHuntReturnMode = mode, autoHuntReturnLowPot10 = whenLow, autoBuyPotions = buys };
        // Both kinds get the same count: with 9 of each there are 18 bottles, yet the first row
        // reports fewer than 10, so the kinds are not added up. Id 99 is no potion and merely
        // fills the bag, for instance with 30 entries to reach 32.
        hero.inventory.AddRange([new() { itemId = 1, count = potions }, new() { itemId = 3, count = potions }]);
        while (hero.inventory.Count < entries) hero.inventory.Add(new() { itemId = 99 });
        Assert.Equal(reason, QelPlayerController.WhyGoHome(hero));
    }

    [Fact]
    public void NobodyKillsInTheSuitOfAGuild()
    {
        using var player = new PlayerBench("""{"id":9,"code":"ITEM_CH_M_TRADE_TRADER_04","slot":"job_suit"}""",
            hero: new() { jobSuitId = 9, activeAttackPetItemId = 5 });
        var controller = player.World.PlayerCtrl;
        controller.Initialize(controller.Node.Need<QelCharacterAssembler>(), player.Stats, player.World.Combat);
        controller.SetPkCombatMode(QelPkCombatMode.Murder, false);
        // The suit refuses the change without an exception, so the mode has to be read back to
        // learn whether it was taken.
        Assert.Equal(QelPkCombatMode.Peace, controller.PkCombatMode);
        player.Hero.jobSuitId = 0;
        controller.SetPkCombatMode(QelPkCombatMode.FreePvp, false);
        Assert.Equal((true, false, 0), (controller.IsFreePvpActive, controller.IsMurderModeActive, player.Hero.activeAttackPetItemId));
    }
}
