/*
 * Gives a level 20 hero a bag of goods and offers the game's item, trade, alchemy and quest calls
 * as steps and buttons. Hero fills the inventory before the world uses it, and Arrived builds the
 * BagPanel on the page. AddLines registers steps that work on the whole bag, while the panel's
 * buttons work on the piece clicked last, or on the last two. The steps change the inventory
 * without the panel knowing, so those that wear or use things call its Show themselves.
 */
using Client;

namespace Gallery;

/// <summary>A hero with a full bag: loot, gear, potions, companions, quests, trade and alchemy by plain buttons.</summary>
sealed class BagStage : WorldExhibit
{
    static readonly (string Code, int Count)[] Goods =
    [
        ("CH_SPEAR_01_A_RARE", 1), ("CH_SHIELD_01_A", 1), ("CH_M_HEAVY_01_HA_A", 1), ("CH_M_HEAVY_01_BA_A", 1), ("CH_M_HEAVY_01_SA_A", 1),
        ("ETC_MOVE_SPEED_UP_100", 5), ("MALL_RESURRECTION_100P", 5), ("COS_P_WOLF", 1), ("COS_C_HORSE1", 1), ("COS_T_CAMEL1", 1),
        ("ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B", 50), ("ETC_ARCHEMY_REINFORCE_PROB_UP_B_01", 50), ("ETC_ARCHEMY_MAGICSTONE_STR_01", 9),
        ("ETC_ARCHEMY_RONDO_01", 50), ("ETC_ARCHEMY_RONDO_02", 50), ("ETC_ARCHEMY_ETC_02", 9), ("ETC_SOCKET_STONE_CRITICAL_01", 3),
        ("ETC_ARCHEMY_MATERIAL_DEGREE_01", 20), ("ETC_ARCHEMY_MAGICTABLET_STR_01", 5),
        ("MALL_HP_INC_800", 5), ("MALL_BALLOON_STR", 5), ("MALL_PREMIUM_GOLD_1D", 5), ("MALL_INVENTORY_ADDITION", 1), ("MALL_GACHA_CARD", 5),
    ];

    /// <summary>
    /// Null until Arrived. The steps read the field only when they run, so they may be registered
    /// earlier but not run earlier.
    /// </summary>
    BagPanel _panel = null!;

    protected override QelSavedCharacter Hero()
    {
        var hero = SampleHero.Create(level: 20);
        // The codes lack the prefix "ITEM_", which is put on here; one that the database does not
        // know is skipped. Each count becomes a single entry, whatever its size.
        foreach (var (code, count) in Goods)
            if (QelWorldDatabase.Instance.GetItemByCode("ITEM_" + code) is { } item) hero.inventory.Add(new() { itemId = item.id, count = count });
        return hero;
    }

    protected override void AddLines()
    {
        Step("kill a boss", () => Drop(QelMonsterGrade.UniqueBoss));
        Step("pick up", () => World.PickupNearestLoot(140));
        Step("wear all", () =>
        {
            for (int i = World.Stats.CharData.inventory.Count - 1; i >= 0; i--)
                if (ItemAt(i) is { slot: not ("consumable" or "alchemy" or "pet") }) World.UseOrEquipInventoryIndex(i);
            _panel.Show();
        });
        Step("use all", () =>
        {
            for (int i = World.Stats.CharData.inventory.Count - 1; i >= 0; i--)
                if (ItemAt(i) is { slot: "consumable", subType: not "return" }) World.UseOrEquipInventoryIndex(i);
            _panel.Show();
        });
        Step("closer", () => (World.WorldCam.TargetBoom, World.WorldCam.PitchDeg) = (44, 32));
        Step("hide all panels", () =>
        {
            Page.SetActive(false);
            World.Hud.HudRoot.SetActive(false);
        });
        Step("level up", () => World.Stats.AddRewards(1_000_000, 0, 0));
        // Looks at the loot on the ground, so it needs "kill a boss" before it and "pick up" only
        // after.
        Check("a boss leaves a heap", () => World.ActiveLootDrops.Count > 8);
    }

    /// <summary>
    /// The place must be an index within the bag; null means that the database lacks the item.
    /// </summary>
    static QelGameItemDef? ItemAt(int place) => QelWorldDatabase.Instance.GetItem(World.Stats.CharData.inventory[place].itemId);

    /// <summary>As if an old fox of that rank had died right here.</summary>
    static void Drop(int grade)
    {
        var fox = QelWorldDatabase.Instance.GetMob(1101)!;
        World.ScatterLoot(World.PlayerGo.Position + new Vector3(16, 0, 10), new(fox, KillGrade.Of(fox, grade), World.Stats.CharData, 1));
    }

    protected override void Arrived()
    {
        _panel = new(Page);
        // One variable for all the alchemy buttons. Each call fills it through out before it is
        // read, so no button shows the words of another.
        string told;
        // The lambda asks for Place on each click, so the button follows the choice and not the
        // piece chosen when it was made.
        _panel.Add("use", () => World.UseOrEquipInventoryIndex(_panel.Place));
        _panel.Add("take off", () =>
        {
            foreach (string slot in EquipSlot.All) World.UnequipSlot(slot);
        });
        _panel.Add("sell", () => World.SellInventoryItem(_panel.Place));
        _panel.Add("buy back", () => World.BuybackShopItem(0));
        _panel.Add("store", () => World.StoreItemToWarehouse(_panel.Place));
        _panel.Add("withdraw", () => World.WithdrawItemFromWarehouse(0));
        _panel.Add("buy potion", () => World.BuyRemoteItem(5, 10, false));
        _panel.Add("repair", () => World.RepairAllEquipment(false, false));
        _panel.Add("from pet", () => World.MoveAllPetBagToPlayer());
        _panel.Add("F1 = this", () => World.AssignWeaponQuickSlot(0, ItemAt(_panel.Place)?.id ?? 0));
        _panel.Add("F1", () => World.UseWeaponQuickSlot(0));
        _panel.Add("mall", () => World.TryBuyItemMall(QelWorldDatabase.Instance.ItemMallEntries[0]));

        // Both branches give told on purpose: the expression drops the bool and makes the lambda
        // return a string, which picks the Add that shows the message, for success and failure
        // alike.
        _panel.Add("reinforce", () => World.TryAlchemyReinforce(_panel.Place, true, out _, out _, out told) ? told : told);
        // Takes two clicks in order: first the gear, which becomes the piece before, then the
        // stone, which is the choice. "awaken" and "fill hole" pass their places in the same
        // order.
        _panel.Add("set stone", () => World.TryAlchemyEnchantStone(_panel.PiecePlace, _panel.Place, out _, out told) ? told : told);
        _panel.Add("awaken", () => World.TryAlchemyAwakenOrClassUp(_panel.PiecePlace, _panel.Place, out _, out told) ? told : told);
        _panel.Add("disjoin", () => World.TryAlchemyDisjoint(_panel.Place, true, out told) ? told : told);
        _panel.Add("dismantle", () => World.TryAlchemyDismantle(_panel.Place, out told) ? told : told);
        _panel.Add("make stone", () => World.TryAlchemyManufacture(_panel.Place, out _, out told) ? told : told);
        _panel.Add("punch", () => World.TrySocketMakeHole(_panel.Place, out _, out told) ? told : told);
        _panel.Add("fill hole", () => World.TrySocketInsertStone(_panel.PiecePlace, _panel.Place, -1, out told) ? told : told);
        _panel.Add("empty hole", () => World.TrySocketRemoveStone(_panel.Place, 0, out told) ? told : told);
        // A fixed recipe, whatever is chosen; the database must hold at least two.
        _panel.Add("craft", () => World.TryCraftRecipe(QelWorldDatabase.Instance.CraftRecipes[1], 1));
        _panel.Add("learn", () => World.TryLearnAlchemyRecipe(QelWorldDatabase.Instance.CraftRecipes[0], out told) ? told : told);
        _panel.Add("collect", () => World.TryClaimCollectionTheme(QelWorldDatabase.Instance.CollectionBooks[0].themeCode));

        // Quest is worked out anew on each click, so after a quest is handed in and Done, these
        // four buttons move on to the next one.
        _panel.Add("quest", () => World.AcceptQuest(Quest));
        _panel.Add("go there", () => World.NavigateToQuestTarget(Quest));
        _panel.Add("hand in", () => World.CompleteQuest(Quest));
        _panel.Add("give up", () => World.AbandonQuest(Quest));
    }

    /// <summary>The first that is not done.</summary>
    static int Quest => QelWorldDatabase.Instance.Quests.First(quest => QelWorldDatabase.IsQuestEligibleForRace(quest, World.Stats.CharData)
        && !World.Stats.CharData.quests.Exists(entry => entry.questId == quest.id && entry.state == QuestState.Done)).id;
}
