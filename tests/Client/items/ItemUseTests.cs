/*
 * Uses goods from a small catalog written here and checks which are used up, which are refused and
 * what they do. Goods holds one entry for each UsableKind in the order of the enum, so an index
 * serves as kind, as bag place and, plus one, as item id. World turns that table into a catalog,
 * to which a test can add items of its own, and opens a Pockets on it. The tests then use places
 * of the bag and read counts, buffs and the state of the hero.
 */
namespace Client.Tests;

public sealed class ItemUseTests
{
    // What a player may find in the bag, one of each kind; codes as the game has them.
    static readonly (string Code, string SubType)[] Goods =
    [
        ("ETC_AMMO_ARROW_01", "arrow"), ("ETC_ARCHEMY_RONDO_01", ""), ("COS_P_RECOVERY_01", ""), ("COS_P_HGP_POTION_01", ""), ("COS_P_REVIVAL", ""),
        ("COS_P_CURE_ALL_01", ""), ("MALL_PET_GROWTH_POTION", "pet_extend"), ("MALL_COS_P_EXTENSION", ""), ("ETC_REVERSE_RETURN_SCROLL", ""),
        ("MALL_DAMAGE_INC_20P", ""), ("MALL_DAMAGE_ABS_10P", ""), ("MALL_HP_INC_2800", ""), ("MALL_MP_INC_430", ""), ("MALL_RESURRECTION_100P", ""),
        ("MALL_GLOBAL_CHATTING", ""), ("ETC_SCROLL_RETURN_01", ""), ("ETC_MOVE_SPEED_UP_100", ""), ("ETC_DETECT_SCROLL", ""),
        ("ETC_SECOND_HWAN_SCROLL_02", ""), ("ETC_HWAN_POTION_01", ""), ("ETC_CURE_RANDOM_01", ""), ("MALL_BALLOON_DMG_UP", ""),
        ("MALL_PREMIUM_GOLD_4W", ""), ("MALL_HP_SUPERSET_1", ""), ("MALL_REPAIR_HAMMER", ""), ("MALL_ZUZAZO_EXTENSION", ""), ("MALL_GACHA_CARD", ""),
        ("MALL_SKILL_RESTORATION", ""), ("MALL_INVENTORY_ADDITION", ""), ("ETC_HP_POTION_01", "hp"),
    ];

    /// <summary>
    /// The text in more is pasted right behind the last of the goods, so it has to begin with a
    /// comma. Its ids must lie above those of Goods, which run from 1 to 30; the tests take 90 and
    /// up.
    /// </summary>
    static Pockets World(string more = "", QelRace race = QelRace.China, int level = 1)
    {
        string goods = string.Join(",\n", Goods.Select((item, at) => $$"""
            {"id":{{at + 1}},"code":"ITEM_{{item.Code}}","name":"Món {{at + 1}}","slot":"consumable","subType":"{{item.SubType}}","maxStack":50}
            """));
        return new(new(("items_shops_catalog", $$"""{"items":[{{goods}}{{more}}]}""")), race, level);
    }

    /// <summary>
    /// Compares the whole sequence, so a new kind needs an entry in Goods at the same position, or
    /// the casts from kind to index in the next test go wrong.
    /// </summary>
    [Fact]
    public void EveryKindIsKnown() =>
        Assert.Equal(Enum.GetValues<UsableKind>(),
            Goods.Select(item => UsableKinds.Of(new() { code = "ITEM_" + item.Code, subType = item.SubType })));

    [Fact]
    public void WhatIsRefusedStaysInTheBag()
    {
        using var pockets = World();
        // Two of each, so that using one never empties a place and shifts the ones behind it:
        // index and kind go on matching through both rounds.
        for (int i = 0; i < Goods.Length; i++) pockets.Put(Goods[i].Code, 2);
        // Slots at their most and rage already full leave nothing to add.
        pockets.Hero.mallInvSlots = QelWorldManager.MostMallSlots;
        pockets.Hero.berserkPoints = 500;
        pockets.Hero.hp = 0;
        string before = pockets.Written;
        // The hero is dead. Resurrection is left out because it is the one that works then, as the
        // next step shows.
        for (int i = 0; i < Goods.Length; i++) if (i != (int)UsableKind.Resurrection) pockets.World.UseOrEquipInventoryIndex(i);
        Assert.Equal(before, pockets.Written);   // the dead drink nothing

        pockets.World.UseOrEquipInventoryIndex((int)UsableKind.Resurrection);
        Assert.Equal((false, 1), (pockets.World.Stats.IsDead, pockets.Count("MALL_RESURRECTION_100P")));
        // Now that the hero lives, each place is used once more. What still counts two afterwards
        // was refused both times.
        for (int i = 0; i < Goods.Length; i++) pockets.World.UseOrEquipInventoryIndex(i);
        UsableKind[] refused =
        [
            UsableKind.Nothing, UsableKind.Alchemy, UsableKind.PetPotion, UsableKind.PetFood, UsableKind.PetRevival,
            UsableKind.PetCure, UsableKind.PetGrowth,
            UsableKind.PetTime, UsableKind.ReverseReturn, UsableKind.Return, UsableKind.RageTime, UsableKind.Rage,
            UsableKind.RepairHammer, UsableKind.SpiritStone, UsableKind.Utility,
        ];
        Assert.Equal(refused, Enum.GetValues<UsableKind>().Where(kind => pockets.Count(Goods[(int)kind].Code) == 2));
    }

    /// <summary>Else it would be used up when the scroll that is read has left the bag.</summary>
    [Fact]
    public void AStoneThatReturnsBlowsIsNoScroll()
    {
        using var pockets = new Pockets();
        var stone = Pockets.Item("ETC_SOCKET_STONE_DMRETURN_01");
        // The code of the stone contains RETURN as part of DMRETURN, so a plain search for that
        // word would take it for a scroll.
        Assert.False(ReturnCast.IsReturnScroll(stone.id));
        Assert.NotEqual("return", ItemCooldowns.GroupOf(stone, 0, null, out _));
    }

    /// <summary>
    /// Calls tells how often the spirit was toggled: not at all, woken, or woken and sent to rest.
    /// Two stones are tried each time, and at most one is taken, as after it there is no rest left
    /// to end.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 1)]   // it is awake, and would have to rest afterwards
    [InlineData(2, 1)]
    public void ASpiritTakesAStoneOnlyWhileItHasToRest(int calls, int left)
    {
        using var pockets = World();
        pockets.Hero.avatarSpiritId = 1;
        for (int i = 0; i < calls; i++) pockets.World.Stats.TryToggleZuzazoAwakening(out _, out _);
        pockets.Put("MALL_ZUZAZO_EXTENSION", 2);
        for (int i = 0; i < 2; i++)
        {
            pockets.World.UseOrEquipInventoryIndex(0);
            // Without the wait the second stone could be refused for its cooldown alone, which
            // would hide a stone taken needlessly.
            Host.Current!.Seconds(2, 0.05);   // until the next stone may follow
        }
        Assert.Equal(left, pockets.Count("MALL_ZUZAZO_EXTENSION"));
    }

    /// <summary>
    /// From 39 the pet reaches 40 and the potion is gone; at 40 it grows no further and the potion
    /// stays.
    /// </summary>
    [Theory]
    [InlineData(39, 0)]
    [InlineData(40, 1)]
    public void APetThatCannotGrowLeavesThePotion(int level, int left)
    {
        using var pockets = World();
        (pockets.Hero.activeAttackPetItemId, pockets.Hero.attackPetLevel) = (1, level);
        pockets.World.UseOrEquipInventoryIndex(pockets.Put("MALL_PET_GROWTH_POTION"));
        Assert.Equal((40, left), (pockets.Hero.attackPetLevel, pockets.Count("MALL_PET_GROWTH_POTION")));
    }

    [Fact]
    public void APetsNewGearBringsBackItsOldOne()
    {
        using var pockets = World(string.Concat(new[] { 90, 91 }.Select(id =>
            $$""",{"id":{{id}},"code":"ITEM_CLAW_{{id}}","slot":"pet_equip","subType":"pet_claw"}""")));
        // The old claw is worn without ever having been in the bag, so the single entry found
        // there at the end can only come from the exchange.
        pockets.Hero.petEquipClawId = 90;
        pockets.World.UseOrEquipInventoryIndex(pockets.Put("CLAW_91"));
        Assert.Equal((91, 90), (pockets.Hero.petEquipClawId, Assert.Single(pockets.Hero.inventory).itemId));
    }

    // two of a kind, ten seconds apart: whether the second is used, and how long it or the first goes on
    [Theory]
    [InlineData("DAMAGE_INC_20P", "DAMAGE_INC_20P", true, 3590)]
    [InlineData("DAMAGE_INC_10P", "DAMAGE_INC_20P", true, 1800)]
    [InlineData("DAMAGE_INC_20P", "DAMAGE_INC_10P", false, 1790)]
    [InlineData("HP_INC_2800", "HP_INC_430", false, 1790)]
    [InlineData("MOVE_SPEED_UP_50", "MOVE_SPEED_UP_100", true, 3600)]
    [InlineData("MOVE_SPEED_UP_100", "MOVE_SPEED_UP_50", false, 3590)]
    [InlineData("BALLOON_STR", "BALLOON_STR", true, 7190)]
    [InlineData("BALLOON_STR", "BALLOON_DMG_UP", false, 3590)]
    [InlineData("RESURRECTION_100P", "RESURRECTION_100P", false, 1790)]
    [InlineData("PREMIUM_GOLD_2W", "PREMIUM_GOLD_1W", true, 21 * 86400 - 10)]
    [InlineData("PREMIUM_SILVER_1D", "PREMIUM_SILVER_4W", true, 29 * 86400 - 10)]
    [InlineData("PREMIUM_SILVER_1D", "PREMIUM_GOLD_4W", false, 86400 - 10)]
    [InlineData("PREMIUM_GOLD_1D", "PREMIUM_SILVER_4W", false, 86400 - 10)]
    public void NothingThatWasPaidForEndsForAWeakerOne(string first, string second, bool isUsed, float seconds)
    {
        string[] codes = ["MALL_" + first, "MALL_" + second];
        // Distinct keeps a code used twice from being listed twice. The icon is set to the code,
        // so that the buff later tells which good it came from.
        using var pockets = World(string.Concat(codes.Distinct().Select((code, at) =>
            $$""",{"id":{{90 + at}},"code":"ITEM_{{code}}","icon":"{{code}}","name":"{{code}}","slot":"consumable","maxStack":50}""")));
        // The first good has run ten seconds when the second is used. With 1800 seconds each, the
        // same kind adds up to 1790 + 1800 = 3590, a stronger one starts afresh at 1800, and a
        // weaker one is refused and leaves 1790.
        foreach (string code in codes)
        {
            Host.Current!.Seconds(10, 0.05);
            pockets.World.UseOrEquipInventoryIndex(pockets.Put(code));
        }
        // Never two side by side: the second good lengthens the first, replaces it or is refused.
        var buff = Assert.Single(pockets.World.Stats.ActiveBuffs);
        Assert.Equal((codes[isUsed ? 1 : 0], isUsed ? 0 : 1), (buff.icon, pockets.Count(codes[1])));
        Assert.Equal(seconds, buff.remainingSec, 1f);
    }

    // what it restores, status, health of 200 that was 40, seconds until the next
    [Theory]
    [InlineData("\"hpRestore\":60", "", 50, 1)]
    [InlineData("\"hpRestore\":60", "combust", 45, 5)]
    [InlineData("\"hpRestore\":60", "zombie", 13, 1)]
    [InlineData("\"hpRestore\":60", "", 50, 15, QelRace.Europe)]
    [InlineData("\"hpRestorePct\":50", "", 140, 4)]
    [InlineData("\"hpRestore\":60,\"mpRestore\":5", "", 100, 1)]
    [InlineData("\"mpRestore\":60", "", 40, 1)]
    [InlineData("\"mpRestore\":0", "", 190, 1)]
    public void PotionsHealByTheirKind(string restores, string status, float health, float cooldown, QelRace race = QelRace.China)
    {
        // A plain potion of 60 gives only 10 at once, or 5 under combust, and a zombie loses
        // health by it. A share of 50 gives 100 of 200 at once, and one that restores health and
        // mana gives its full 60. With mana alone health stays at 40, but an amount of 0 still
        // brings 150.
        using var pockets =
            World($$""",{"id":99,"code":"ITEM_ETC_POTION","name":"Bình","slot":"consumable","subType":"hp",{{restores}}}""");
        var (world, hero) = (pockets.World, pockets.Hero);
        while (status.Length > 0 && !world.Stats.HasBadStatus(status)) world.Stats.ApplyBadStatus(status, 30);   // some are resisted
        (hero.hp, hero.race) = (40, (int)race);
        var item = Pockets.Item("ETC_POTION");
        world.UseOrEquipInventoryIndex(pockets.Put("ETC_POTION", 2));
        Assert.Equal(health, hero.hp, 0.01f);
        // Total is the full length of the cooldown, not what is left of it, so the moment of
        // asking does not matter.
        Assert.True(world.TryGetItemCooldown(item, out _, out float total));
        Assert.Equal(cooldown, total, 0.01f);
        // Used again at once, while the cooldown runs: the second potion has to stay.
        world.UseOrEquipInventoryIndex(0);
        Assert.Equal(1, pockets.Count("ETC_POTION"));
    }
}
